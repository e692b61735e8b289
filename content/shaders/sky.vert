#include "frame.glsl"
layout(location = 0) in vec3 corner;
out vec3 way;

void main()
{
    vec4 farthest = vec4(corner.xy, 1.0, 1.0) * pixels;
    way = farthest.xyz / farthest.w - eye;
    // A hair before the depth of a wiped picture, which it must pass.
    gl_Position = vec4(corner.xy, 0.999999, 1.0);
}
