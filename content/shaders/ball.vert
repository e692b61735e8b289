#include "corner.glsl"
uniform vec3 eye;
// Metres by which the ball counts as nearer than it is. It keeps its place and size in the picture, and shows through a leg.
uniform float _Nearer = 0.0;

void main()
{
    put(corner);
    if (_Nearer > 0.0) gl_Position = vec4(world + normalize(eye - world) * _Nearer, 1.0) * view;
}
