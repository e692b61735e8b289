// Grass with its mown bands, worn places and all lines, in metres from the centre spot. The goals stand along z.
#include "space.glsl"
in vec3 world;
uniform vec2 _Size = vec2(29.0, 45.0);                  // half the width and half the length
uniform vec2 _Lawn = vec2(33.3, 52.0);                  // the same for the grass: beyond it runs a dark track
uniform vec4 _Box = vec4(17.0, 13.65, 7.8, 4.7);        // penalty and goal area: half their width, and how deep they are
uniform float _Circle = 7.8;
uniform float _Spot = 9.4;                              // from the goal line
uniform float _Band = 4.5;
uniform vec4 _Light = vec4(0.300, 0.545, 0.205, 1.0);
uniform vec4 _Dark = vec4(0.205, 0.440, 0.180, 1.0);
uniform vec4 _Worn = vec4(0.470, 0.470, 0.250, 1.0);
uniform vec4 _Track = vec4(0.130, 0.160, 0.250, 1.0);
uniform sampler2D _Blades;
uniform sampler2D _Clouds;
uniform float _MainTexBias = -0.85;
out vec4 color;

const float LINE = 0.11, FAR = 1000.0;

// How much of a pixel a line covers, from the distance to its middle and the pixel's size across it. Far lines keep a little more.
float cover(float toLine, float pixel)
{
    float drawn = max(LINE, pixel);
    return clamp((drawn * 0.5 - toLine) / pixel + 0.5, 0.0, 1.0) * sqrt(LINE / drawn);
}

// The distance to a straight line that ends somewhere.
float toStraight(float across, float beyondEnd) { return beyondEnd > LINE * 0.5 ? FAR : abs(across); }

// All lines, in a quarter of the pitch: "at" is measured from the middle of the goal line, into the field.
float lines(vec2 at, vec2 pixel)
{
    float along = min(toStraight(at.x - _Size.x, -at.y), toStraight(at.x - _Box.x, max(-at.y, at.y - _Box.y)));
    along = min(along, toStraight(at.x - _Box.z, max(-at.y, at.y - _Box.w)));
    float across = toStraight(min(abs(at.y), _Size.y - at.y), at.x - _Size.x);
    across = min(across, min(toStraight(at.y - _Box.y, at.x - _Box.x), toStraight(at.y - _Box.w, at.x - _Box.z)));

    // Of the round lines only the nearest counts: the centre circle, a corner's arc, or the arc around the penalty spot.
    bool isCentre = at.y > _Size.y * 0.6, isCorner = at.x > _Box.x;
    vec2 from = at - (isCorner ? vec2(_Size.x, 0.0) : vec2(0.0, isCentre ? _Size.y : _Spot));
    float radius = max(length(from), 1e-3);
    float curved = isCorner ? (from.x < 0.0 && from.y > 0.0 ? abs(radius - 0.9) : FAR)
                            : min(at.y > _Box.y ? abs(radius - _Circle) : FAR, max(radius - 0.07, 0.0));
    return max(max(cover(along, pixel.x), cover(across, pixel.y)), cover(curved, length(pixel * from) / radius + 1e-4));
}

// 1 in the middle of an oval, 0 from its rim on.
float oval(vec2 from, vec2 size) { return max(0.0, 1.0 - dot(from / size, from / size)); }

// 0 and 1 by turns, with edges as soft as a mower leaves them.
float bands(float metres, float pixel)
{
    float fromEdge = (abs(fract(metres / (2.0 * _Band) + 0.25) - 0.5) - 0.25) * 2.0 * _Band;
    return clamp(fromEdge / (pixel + 0.10) + 0.5, 0.0, 1.0);
}

void main()
{
    vec2 ground = world.xz, at = vec2(abs(ground.x), _Size.y - abs(ground.y));
    vec2 dx = dFdx(ground), dy = dFdy(ground), pixel = sqrt(dx * dx + dy * dy) + 1e-5;
    float blades = texture(_Blades, ground * 0.42, _MainTexBias).r - 0.5;
    float patches = textureLod(_Clouds, ground * 0.045, 0.0).r - 0.5;

    vec3 grass = mix(_Dark.rgb, _Light.rgb, bands(ground.y, pixel.y) * 0.72 + bands(ground.x + _Band * 0.5, pixel.x) * 0.22);
    float trodden = oval(at - vec2(0.0, 1.0), vec2(4.2, 2.4)) + 0.7 * oval(at - vec2(0.0, _Spot), vec2(1.1, 1.5))
        + 0.36 * oval(at - vec2(0.0, 7.0), vec2(11.0, 9.0)) + 0.45 * oval(at - vec2(0.0, _Size.y), vec2(4.0));
    grass = mix(grass, _Worn.rgb, clamp(trodden * (0.45 + patches * 1.9 - blades * 0.7), 0.0, 0.8));
    grass = mix(grass, vec3(0.93, 0.96, 0.92), lines(at, pixel) * 0.92);
    vec2 beyond = (abs(ground) - _Lawn) / pixel;
    grass = mix(grass, _Track.rgb, clamp(max(beyond.x, beyond.y), 0.0, 1.0)) * (1.0 + blades * 0.40 + patches * 0.22);

    // The floodlights are aimed at the field, and leave its surroundings dimmer.
    vec2 outwards = ground / _Lawn;
    outwards *= outwards;
    float pool = 1.08 - 0.22 * dot(outwards, outwards);
    vec3 light = skyLight + sunLight * max(sun.y, 0.0) * sunlight(world, vec3(0.0, 1.0, 0.0));
    color = vec4(seen(grass * grass * light * pool, world), 1.0);
}
