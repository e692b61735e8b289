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
    vec4 picture = texture(_MainTex, spot * _MainTex_ST.xy + _MainTex_ST.zw);
    picture.rgb /= max(picture.a, 0.02);    // painted pictures carry their colour times their opacity
    vec4 paint = picture * tint * _Color;
    vec3 inLight = seen(lit(paint.rgb, normalize(normal + 1e-6), world, _Gloss, 16.0, 0.25, 1.0), world);
    if (paint.a < 0.02) discard;
    color = vec4((normal == vec3(0.0) ? paint.rgb : inLight) * paint.a, paint.a);
}
