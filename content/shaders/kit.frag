// Shirt, shorts and socks in a side's colours, which count for all of its footballers, with a name and number of his own.
#include "space.glsl"
#include "body.glsl"
uniform float _Side = 0.0;          // 0 the user's team, 1 the rival, 2 a goalkeeper, 3 the referee
uniform vec4 _Shirt1 = vec4(0.78, 0.13, 0.17, 1.0);
uniform vec4 _Shirt2 = vec4(0.96, 0.96, 0.96, 1.0);
uniform vec4 _Pants = vec4(0.11, 0.16, 0.33, 1.0);
uniform vec4 _NameColor = vec4(0.92, 0.92, 0.92, 0.84);
uniform vec4 _EnemyShirt1 = vec4(0.95, 0.77, 0.18, 1.0);
uniform vec4 _EnemyShirt2 = vec4(0.08, 0.36, 0.23, 1.0);
uniform vec4 _EnemyPants = vec4(0.08, 0.36, 0.23, 1.0);
uniform vec4 _EnemyNameColor = vec4(0.05, 0.05, 0.05, 0.78);
uniform vec4 _GoalkeeperColor1 = vec4(1.0, 0.25, 0.7, 1.0);
uniform vec4 _RefereeColor = vec4(0.1, 0.1, 0.12, 1.0);
uniform sampler2D _PatternTex;      // see ShirtPatterns.cs
uniform sampler2D _CrestTex;
uniform sampler2D _NameTex;         // his name over his number

const int ALLY = 0, ENEMY = 1, GOALKEEPER = 2, REFEREE = 3;
const vec3 CHARCOAL = vec3(0.11, 0.115, 0.15);
// Where the pictures lie on the sculpture, in metres.
const vec2 PATTERN_MIDDLE = vec2(0.0, 1.20), PATTERN_SIZE = vec2(0.46, 0.64);
const vec2 BACK_MIDDLE = vec2(0.0, 1.245), BACK_SIZE = vec2(0.27, 0.31);
const vec2 CREST_MIDDLE = vec2(-0.078, 1.352), CREST_SIZE = vec2(-0.062, 0.062);      // seen from the front, x runs leftwards
const vec2 LEG_NUMBER_MIDDLE = vec2(-0.135, 0.715), LEG_NUMBER_SIZE = vec2(-0.075, 0.085);
const vec2 SHOULDER = vec2(0.180, 1.405), ARM_WAY = vec2(0.669, -0.743);
// Prints are read from far away, and would blur too early.
const float SHARPER = -0.7;
// The share of _NameTex from which on it holds only the number.
const float BELOW_NAME = 0.26;

struct Kit { vec3 first, second, shorts; vec4 letters; };

Kit kitOf(int side)
{
    if (side == ALLY) return Kit(_Shirt1.rgb, _Shirt2.rgb, _Pants.rgb, _NameColor);
    if (side == ENEMY) return Kit(_EnemyShirt1.rgb, _EnemyShirt2.rgb, _EnemyPants.rgb, _EnemyNameColor);
    if (side == GOALKEEPER) return Kit(_GoalkeeperColor1.rgb, CHARCOAL, CHARCOAL, vec4(CHARCOAL, 0.9));
    return Kit(_RefereeColor.rgb, _RefereeColor.r + _RefereeColor.g < 0.4 ? vec3(0.9) : CHARCOAL, CHARCOAL, vec4(0.0));
}

// A texture that nobody has set is one white pixel.
bool isSet(sampler2D picture) { return textureSize(picture, 0).x > 1; }

vec2 placeIn(vec2 middle, vec2 size, vec2 point) { return (point - middle) / size * vec2(1.0, -1.0) + 0.5; }

vec4 print(sampler2D picture, vec2 at)
{
    vec2 within = step(abs(at - 0.5), vec2(0.5));
    return isSet(picture) ? texture(picture, at, SHARPER) * within.x * within.y : vec4(0.0);
}

// The cloth goes on round his sides, where a flat picture would be smeared.
vec3 pattern()
{
    float sine = normalize(vec2(rest.x * 0.80, rest.z + 0.004)).x;
    float around = 0.146 * sine * (1.0 + 0.57 * sine * sine * sine * sine);
    vec2 at = placeIn(PATTERN_MIDDLE, PATTERN_SIZE, vec2(mix(around, rest.x, smoothstep(1.18, 1.40, rest.y)), rest.y));
    return isSet(_PatternTex) ? texture(_PatternTex, at).rgb : vec3(0.0);
}

vec4 crest(int side)
{
    vec2 at = placeIn(CREST_MIDDLE, CREST_SIZE, rest.xy);
    if (side == REFEREE) return vec4(0.92, 0.92, 0.92, 1.0) * inside(distance(rest.xy, CREST_MIDDLE) - 0.022);
    return print(_CrestTex, at);
}

// A soft picture gets a sharp edge again.
float sharp(float share) { return clamp((share - 0.5) * max(1.0, 0.002 / pixel) + 0.5, 0.0, 1.0); }

// How far down the arm a point is, in metres from the shoulder.
float alongArm() { return dot(vec2(abs(rest.x), rest.y) - SHOULDER, ARM_WAY); }

vec3 printed(vec3 c, Kit kit, float letters) { return mix(c, kit.letters.rgb, min(1.0, letters * kit.letters.a * 1.2)); }

vec3 shirt(Kit kit, int side)
{
    vec3 marks = pattern();
    float isBack = step(rest.z, -0.02);
    float pastSeam = min(abs(rest.x) - 0.172 + 0.10 * (rest.y - 1.30), rest.y - 1.20);
    float sleeve = inside(-pastSeam);
    vec2 pastPanel = abs(rest.xy - BACK_MIDDLE) - BACK_SIZE * 0.5;
    float calm = isSet(_NameTex) ? marks.b * isBack * inside(length(max(pastPanel + 0.02, 0.0)) - 0.028) : 0.0;
    vec3 c = mix(kit.first, kit.second, mix(sharp(marks.r) * (1.0 - calm), sharp(marks.g), sleeve));

    bool hasOtherSleeves = marks.g > 0.5 && marks.b < 0.5;
    float cuffs = side == GOALKEEPER ? 0.0 : inside(0.143 - alongArm()) * sleeve;
    float collar = inside(length(vec2(rest.x, (rest.z + 0.012) * 0.90)) - 0.079) * inside(1.440 - 0.40 * rest.z - rest.y);
    c = mix(c, hasOtherSleeves ? kit.first : kit.second, cuffs);
    c = mix(c, kit.second, collar);
    c = printed(c, kit, print(_NameTex, placeIn(BACK_MIDDLE, BACK_SIZE, rest.xy)).a * isBack);
#ifndef FAR
    c *= 1.0 - 0.16 * (line(pastSeam, 0.0009) * step(1.22, rest.y) + line(rest.y - 0.935, 0.0008));
    vec4 badge = crest(side) * (1.0 - isBack);
    c = c * (1.0 - badge.a) + badge.rgb;
#endif
    return c;
}

// A stripe down each side, and his number again on the left leg.
vec3 shorts(Kit kit)
{
    vec3 trim = distance(kit.second, kit.shorts) < 0.3 ? kit.first : kit.second;
    float marks = line(rest.z, 0.010) * step(0.12, abs(rest.x));
#ifndef FAR
    vec2 at = placeIn(LEG_NUMBER_MIDDLE, LEG_NUMBER_SIZE, rest.xy);
    marks += print(_NameTex, at).a * step(BELOW_NAME, at.y) * step(0.0, rest.z);
#endif
    return mix(kit.shorts, trim, marks);
}

vec3 socks(Kit kit, int side)
{
    vec3 c = side == REFEREE ? CHARCOAL : kit.first;
    return mix(c, kit.second, line(rest.y - 0.424, 0.0065) + line(rest.y - 0.403, 0.0045));
}

// White latex, with a dark strap and the shirt's colour on the back of the hand.
vec3 gloves(Kit kit)
{
    float outwards = dot(vec2(abs(rest.x), rest.y) - SHOULDER, vec2(-ARM_WAY.y, ARM_WAY.x));
    vec3 c = mix(vec3(0.95), kit.first, line(alongArm() - 0.570, 0.024) * inside(0.012 - outwards));
    return mix(c, CHARCOAL, inside(alongArm() - 0.520));
}

void main()
{
    measurePixel();
    int side = int(_Side + 0.5);
    Kit kit = kitOf(side);
    vec3 c = kit.first;
    if (part() == SHIRT) c = shirt(kit, side);
    else if (part() == SHORTS) c = shorts(kit);
    else if (part() == SOCKS) c = socks(kit, side);
    else if (part() == GLOVES) c = gloves(kit);
    // No cloth is as black or as white as a team's colour may be, and folds would not show on it.
    show(floodlit(mix(vec3(0.055), vec3(0.95), c), 0.035, 10.0));
}
