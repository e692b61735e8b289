// One colour or picture in the scene's light. What has no normals shines by itself.
#include "space.glsl"
in vec3 world;
in vec3 normal;
in vec2 spot;
in vec4 tint;
uniform vec4 _Color = vec4(1.0);
uniform sampler2D _MainTex;
uniform vec4 _MainTex_ST = vec4(1.0, 1.0, 0.0, 0.0);    // repeats across and down, then where it begins
uniform float _Gloss = 0.05;
out vec4 color;

void main()
{
    vec4 c = texture(_MainTex, spot * _MainTex_ST.xy + _MainTex_ST.zw) * tint * _Color;
    if (c.a < 0.02) discard;
    c.rgb /= max(texture(_MainTex, spot * _MainTex_ST.xy + _MainTex_ST.zw).a, 0.02);   // painted pictures carry their colour times their opacity
    if (normal == vec3(0.0)) { color = vec4(c.rgb * c.a, c.a); return; }
    vec3 n = normalize(normal);
    color = vec4(seen(lit(c.rgb, n, world, _Gloss, 16.0, 0.0, 1.0), world) * c.a, c.a);
}
