// Grass with its mown bands and all lines, in metres from the centre spot. The goals stand along z.
#include "space.glsl"
in vec3 world;
uniform vec4 _Size = vec4(29.0, 45.0, 0.0, 0.0);       // half the width and half the length
uniform vec4 _Box = vec4(17.0, 13.65, 7.8, 4.7);       // penalty and goal area: half their width, and how deep they are
uniform float _Circle = 7.8;
uniform float _Spot = 9.4;                              // from the goal line
uniform vec4 _Light = vec4(0.270, 0.520, 0.225, 1.0);
uniform vec4 _Dark = vec4(0.215, 0.445, 0.190, 1.0);
uniform float _Band = 4.5;
out vec4 color;

float box(vec2 p, vec2 size) { vec2 d = abs(p) - size; return length(max(d, 0.0)) + min(max(d.x, d.y), 0.0); }

float hash(vec2 p) { p = fract(p * vec2(123.34, 456.21)); p += dot(p, p + 45.32); return fract(p.x * p.y); }

float noise(vec2 p)
{
    vec2 cell = floor(p), part = fract(p);
    part = part * part * (3.0 - 2.0 * part);
    return mix(mix(hash(cell), hash(cell + vec2(1.0, 0.0)), part.x), mix(hash(cell + vec2(0.0, 1.0)), hash(cell + vec2(1.0, 1.0)), part.x), part.y);
}

float lines(vec2 place)
{
    vec2 p = abs(place);
    float d = abs(box(place, _Size.xy));
    d = min(d, max(p.y, p.x - _Size.x));
    d = min(d, abs(length(place) - _Circle));
    d = min(d, abs(box(vec2(place.x, p.y - _Size.y + _Box.y / 2.0), vec2(_Box.x, _Box.y / 2.0))));
    d = min(d, abs(box(vec2(place.x, p.y - _Size.y + _Box.w / 2.0), vec2(_Box.z, _Box.w / 2.0))));
    vec2 spot = vec2(place.x, p.y - _Size.y + _Spot);
    d = min(d, max(abs(length(spot) - _Circle), p.y - _Size.y + _Box.y));
    return min(d, min(length(place), length(spot)) - 0.08);
}

void main()
{
    vec2 place = world.xz;
    float soft = length(fwidth(place));
    float band = smoothstep(-0.03, 0.03, sin(place.y * 3.14159 / _Band)) ;
    vec3 c = mix(_Dark.rgb, _Light.rgb, band);
    // Worn patches, tufts and blades, each while it is large enough to be seen.
    float grain = (noise(place * 0.55) - 0.5) * 0.10 + (noise(place * 7.0) - 0.5) * 0.16 * clamp(1.5 - soft * 7.0, 0.0, 1.0)
        + (noise(place * vec2(38.0, 24.0)) - 0.5) * 0.28 * clamp(1.5 - soft * 30.0, 0.0, 1.0);
    c *= 1.0 + grain;
    float white = clamp((0.055 - lines(place)) / soft + 0.5, 0.0, 1.0) * min(1.0, 0.11 / soft + 0.35);
    c = mix(c, vec3(0.92, 0.95, 0.90), white * (0.92 + grain));
    color = vec4(seen(lit(c, vec3(0.0, 1.0, 0.0), world, 0.0, 1.0, 0.0, 1.0), world), 1.0);
}
