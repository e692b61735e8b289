// Cloth in two colours. Left of the picture lies the pole.
#include "space.glsl"
#include "visitors.glsl"
in vec3 world;
in vec2 spot;
in float light;
uniform vec4 _ColorA = vec4(1.0);
uniform vec4 _ColorB = vec4(1.0);
uniform sampler2D _MainTex;     // red is the share of the second colour
out vec4 color;

void main()
{
    float second = texture(_MainTex, spot).r;
    vec3 cloth = isVisitors(world) ? mix(_VisitorsA.rgb, _VisitorsB.rgb, second) : mix(_ColorA.rgb, _ColorB.rgb, second);
    color = vec4(framed((spot.x < -0.5 ? vec3(0.92) : cloth) * light + vec3(0.02, 0.02, 0.05), world), 1.0);
}
