#include "space.glsl"
#include "body.glsl"
uniform vec4 _Color = vec4(0.16, 0.10, 0.06, 1.0);

void main()
{
    vec3 p = rest;
    float strand = sin(p.x * 900.0 + 4.0 * sin(p.z * 70.0)) * sin(p.z * 330.0 + p.y * 160.0 + 3.0 * sin(p.x * 80.0)) * fine();
    finish(_Color.rgb * (1.0 + 0.13 * strand), 0.00022 * strand, 0.06, 16.0, 0.0);
}
