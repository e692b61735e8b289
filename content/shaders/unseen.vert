// Draws nothing: all corners fall into one point outside the picture.
#include "corner.glsl"

void main()
{
    put(corner);
    gl_Position = vec4(2.0, 2.0, 2.0, 1.0);
}
