#include "space.glsl"
#include "body.glsl"
uniform vec4 _Color = vec4(0.13, 0.14, 0.17, 1.0);
uniform vec4 _SecondColor = vec4(0.95, 0.95, 0.95, 1.0);
uniform sampler2D _MainTex;     // colours it, unless it is plain white

void main()
{
    vec3 p = rest, c = _Color.rgb * texture(_MainTex, vec2(p.z * 4.0 + 0.4, 1.0 - p.y * 9.0)).rgb;
    if (p.y < 0.020) c = mix(_SecondColor.rgb, c, 0.35);                                                                        // sole
    c = mix(c, _SecondColor.rgb, line(p.z - 0.050 - p.y * 0.5, 0.006) * step(0.028, p.y) * step(p.y, 0.062));                  // side mark
    finish(c, 0.0, 0.35, 40.0, 0.0);
}
