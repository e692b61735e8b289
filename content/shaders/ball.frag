// Leather of twelve dark and twenty white panels. Two opposite ones are coloured, so that the eye can follow the spin.
#include "space.glsl"
in vec3 rest;
in vec3 world;
in vec3 normal;
uniform vec4 _Color = vec4(1.0);
uniform vec4 _PanelColor = vec4(0.08, 0.09, 0.17, 1.0);
uniform vec4 _MarkColor = vec4(1.0, 0.33, 0.18, 1.0);
out vec4 color;

// The middles of the panels in one eighth of the ball. The others are their mirror images.
const vec3 PENTAGON = vec3(0.0, 0.5257, 0.8507), HEXAGON = vec3(0.3568, 0.0, 0.9342), DIAGONAL = vec3(0.5774);
// A pentagon's plane lies farther out than a hexagon's.
const float PENTAGON_SHARE = 0.9742;

vec3 nearness(vec3 way, vec3 middle) { return vec3(dot(way, middle), dot(way, middle.yzx), dot(way, middle.zxy)); }
float most(vec3 values) { return max(values.x, max(values.y, values.z)); }

void main()
{
    vec3 way = abs(normalize(rest));
    vec3 pentagons = nearness(way, PENTAGON) * PENTAGON_SHARE;
    float side = most(nearness(way, HEXAGON)), diagonal = dot(way, DIAGONAL);
    float inPentagon = most(pentagons) - max(side, diagonal);
    float soft = max(length(fwidth(rest)) * 0.8, 0.002);
    float toSeam = min(abs(inPentagon), min(abs(side - diagonal), min(way.x, min(way.y, way.z)) * 0.7 + step(side, diagonal)));
    vec3 leather = _Color.rgb * (1.0 - 0.35 * (1.0 - smoothstep(0.0, 0.006 + soft, toSeam)) * min(1.0, 0.012 / soft));
    bool isMarked = pentagons.x == most(pentagons) && rest.y * rest.z > 0.0;
    vec3 paint = mix(leather, isMarked ? _MarkColor.rgb : _PanelColor.rgb, smoothstep(-soft, soft, inPentagon));
    // A little light of its own: it must never be lost before the crowd.
    color = vec4(seen(lit(paint, normalize(normal), world, 0.3, 40.0, 0.3, 1.0) + paint * paint * 0.16, world), 1.0);
}
