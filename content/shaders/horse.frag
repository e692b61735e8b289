// A racehorse and its jockey, painted by the place that a point has on the sculpture.
#include "space.glsl"
#include "body.glsl"
uniform vec4 _Coat = vec4(0.48, 0.26, 0.14, 1.0);
uniform vec4 _Hair = vec4(0.1, 0.08, 0.09, 1.0);
uniform vec4 _Silks = vec4(1.0);
uniform vec4 _Trim = vec4(1.0);
uniform float _Blaze = 0.0;
uniform float _Number = 1.0;
uniform sampler2D _Numbers;

// As in tools/Forge/Sculpting/Racehorse.cs.
const int COAT = 0, MANE = 1, TAIL = 2, REINS = 3, RIDING_BOOTS = 4, BREECHES = 5, SILKS = 6, FACE = 7, CAP = 8;
const vec3 WHITE = vec3(0.94, 0.92, 0.88), LEATHER = vec3(0.13, 0.09, 0.08);

vec3 horse()
{
    vec3 c = _Coat.rgb * (0.86 + 0.14 * smoothstep(0.9, 1.4, rest.y));
    c = mix(c, mix(c * 0.4, WHITE, _Blaze * fall(0.33, 0.36, rest.y)), fall(0.4, 0.7, rest.y));
    c = mix(c, LEATHER * 1.6, inside(rest.y - 0.085));

    // Along the head from the poll, and up from its middle.
    vec2 head = mat2(0.785, 0.62, -0.62, 0.785) * (rest.xy - vec2(1.17, 1.9));
    c = mix(c, c * 0.45, smoothstep(0.4, 0.52, head.x) * step(1.2, rest.x));
    c = mix(c, WHITE, _Blaze * inside(abs(rest.z) - 0.032) * step(0.02, head.x) * step(0.0, head.y));
    float straps = max(line(head.x - 0.36, 0.014), line(head.x + 0.01, 0.012)) * step(1.08, rest.x) * step(rest.y, 2.03);
    c = mix(c, _Silks.rgb, straps);
    c = mix(c, vec3(0.03), inside(distance(head, vec2(0.11, 0.05)) - 0.022));

    vec2 cloth = (rest.xy - vec2(-0.2, 1.28)) / vec2(0.36, 0.36) * vec2(rest.z < 0.0 ? 1.0 : -1.0, -1.0) + 0.5;
    float digit = texture(_Numbers, vec2((clamp(cloth.x, 0.0, 1.0) + _Number - 1.0) / 6.0, cloth.y)).a;
    c = mix(c, mix(_Silks.rgb, _Trim.rgb, digit), inside(max(abs(rest.x + 0.07) - 0.35, 1.08 - rest.y)));
    return mix(c, LEATHER, inside(min(length((rest.xy - vec2(0.14, 1.58)) * vec2(1.0, 1.2)) - 0.2, abs(rest.x - 0.2) - 0.025)));
}

void main()
{
    measurePixel();
    int what = part();
    vec3 c = horse();
    if (what == MANE || what == TAIL) c = _Hair.rgb;
    if (what == REINS || what == RIDING_BOOTS) c = LEATHER;
    if (what == BREECHES) c = WHITE;
    if (what == SILKS) c = mix(_Silks.rgb, _Trim.rgb, line(rest.x + 0.3 * rest.y - 0.88, 0.045));
    if (what == FACE) c = mix(vec3(0.86, 0.64, 0.5), LEATHER, line(rest.y - 2.165, 0.02));
    if (what == CAP) c = _Silks.rgb;
    show(floodlit(c, 0.2, 22.0));
}
