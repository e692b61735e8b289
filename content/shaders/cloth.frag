// The avatar's street clothes, hats and shoes: one colour, with a print in a second.
#include "space.glsl"
#include "body.glsl"
uniform vec4 _Color = vec4(0.9, 0.9, 0.9, 1.0);
uniform vec4 _PrintColor = vec4(1.0);
uniform float _Print = 0.0;
uniform float _Gloss = 0.03;    // 0.03 is cotton, 0.3 leather, 1 metal

const int HOOPS = 1, FLOWERS = 2, DENIM = 3, SIDE_STRIPES = 4, SPIRAL = 5, MIRROR = 6;

// Five petals round a yellow heart, in rows that are out of step, with a leaf between them.
vec3 flowers(vec3 c)
{
    const float APART = 0.085;
    vec2 at = vec2(rest.x + 0.35 * rest.z * smoothstep(0.05, 0.2, abs(rest.x)), rest.y) / APART;
    at.x += 0.5 * floor(at.y);
    float turn = 6.0 * chance(floor(at.x) + 7.0 * floor(at.y));
    vec2 p = (fract(at) - 0.5) * APART, corner = (fract(at + vec2(0.5, 0.0)) - 0.5) * APART;
    vec2 leaf = vec2(corner.x + 0.5 * corner.y * sign(turn - 3.0), corner.y);
    c = mix(c, c * 0.55, inside(abs(leaf.x) - 0.011 + 12.0 * leaf.y * leaf.y));
    c = mix(c, _PrintColor.rgb, inside(length(p) - 0.014 - 0.015 * sqrt(abs(sin(2.5 * atan(p.y, p.x) + turn)))));
    return mix(c, vec3(1.0, 0.78, 0.2), inside(length(p) - 0.006));
}

// Worn pale on the thighs, and stitched at pockets, fly and sides.
vec3 denim(vec3 c)
{
    float worn = fall(0.0, 0.2, length((vec2(abs(rest.x), rest.y) - vec2(0.115, 0.66)) * vec2(3.0, 1.0)));
    c *= 1.0 + 0.35 * worn + 0.07 * grain(rest * vec3(260.0, 70.0, 260.0));
    float pockets = line(length(vec2(abs(rest.x), rest.y) - vec2(0.15, 0.975)) - 0.075, 0.0012);
    float fly = line(rest.x - 0.012, 0.001) * step(0.85, rest.y);
    return mix(c, _PrintColor.rgb, 0.7 * min(1.0, (pockets + fly) * step(0.0, rest.z) + line(rest.z, 0.001)));
}

vec3 printed(vec3 c)
{
    int print = int(_Print + 0.5);
    float isOutside = step(0.09 + 0.105 * (0.93 - rest.y), abs(rest.x));
    if (print == FLOWERS) return flowers(c);
    if (print == DENIM) return denim(c);
    if (print == HOOPS) return mix(c, _PrintColor.rgb, line(mod(rest.y, 0.046) - 0.023, 0.009) * step(rest.y, 1.38));
    if (print == SIDE_STRIPES) return mix(c, _PrintColor.rgb, line(rest.z - 0.016, 0.013) * isOutside);
    if (print == SPIRAL) return mix(c, _PrintColor.rgb, line(mod(rest.y + 0.5 * rest.x, 0.036) - 0.018, 0.008));
    if (print == MIRROR) return mix(c, _PrintColor.rgb, fall(1.655, 1.695, rest.y));
    return c;
}

void main()
{
    measurePixel();
    show(floodlit(mix(vec3(0.055), vec3(0.95), printed(_Color.rgb)), _Gloss, 10.0 + 30.0 * _Gloss));
}
