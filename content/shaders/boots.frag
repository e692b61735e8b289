#include "space.glsl"
#include "body.glsl"
uniform vec4 _Color = vec4(1.0);
uniform sampler2D _MainTex;     // the boot from the side: see BootsDesign.cs

const float HEEL = -0.08, LENGTH = 0.28, HEIGHT = 0.115, MIDDLE = 0.179;

void main()
{
    measurePixel();
    vec3 c = _Color.rgb * texture(_MainTex, vec2((rest.z - HEEL) / LENGTH, 1.0 - rest.y / HEIGHT)).rgb;
#ifndef FAR
    float tongue = inside(abs(abs(rest.x) - MIDDLE) - 0.013) * line(rest.z - 0.072, 0.036) * step(0.04, rest.y);
    float laces = smoothstep(0.0, 0.4, sin(rest.z * 480.0)) * visible(0.008);
    c = mix(c, mix(c * 0.6, c * 0.5 + 0.45, laces), tongue);
#endif
    show(floodlit(c, 0.30, 40.0));
}
