// Letters on cloth, with a rim in the opposite shade: they can be read on any shirt.
#include "space.glsl"
in vec3 world;
in vec3 normal;
in vec2 spot;
uniform vec4 _Color = vec4(1.0);
uniform sampler2D _MainTex;
out vec4 color;

const vec2 RIM = vec2(0.008, 0.036);

void main()
{
    float letter = texture(_MainTex, spot).a, rim = letter;
    for (float turn = 0.0; turn < 6.28; turn += 0.785) rim = max(rim, texture(_MainTex, spot + RIM * vec2(cos(turn), sin(turn))).a);
    vec3 ink = mix(1.0 - _Color.rgb, _Color.rgb, letter);
    color = vec4(seen(lit(ink, normalize(normal), world, 0.0, 16.0, 0.35, 1.0) * 1.15, world), 1.0) * rim;
}
