// Shirt, shorts and socks in a side's colours, which count for all of its footballers, with a name and number of his own.
#include "space.glsl"
#include "body.glsl"
uniform float _Side = 0.0;          // 0 the user's team, 1 the rival, 2 a goalkeeper, 3 the referee
uniform float _IsAllyGoalkeeper = 0.0;
uniform vec4 _Shirt1 = vec4(0.78, 0.13, 0.17, 1.0);
uniform vec4 _Shirt2 = vec4(0.96, 0.96, 0.96, 1.0);
uniform vec4 _Pants = vec4(0.11, 0.16, 0.33, 1.0);
uniform vec4 _NameColor = vec4(0.92, 0.92, 0.92, 0.84);
uniform sampler2D _ShirtTex;        // see ShirtPatterns.cs
uniform sampler2D _AllyDetailTex;   // the crest
uniform vec4 _EnemyShirt1 = vec4(0.95, 0.77, 0.18, 1.0);
uniform vec4 _EnemyShirt2 = vec4(0.08, 0.36, 0.23, 1.0);
uniform vec4 _EnemyPants = vec4(0.08, 0.36, 0.23, 1.0);
uniform vec4 _EnemyNameColor = vec4(0.05, 0.05, 0.05, 0.78);
uniform sampler2D _EnemyShirtTex;
uniform sampler2D _EnemyDetailTex;
uniform vec4 _GoalkeeperColor1 = vec4(1.0, 0.25, 0.7, 1.0);
uniform vec4 _RefereeColor = vec4(0.1, 0.1, 0.12, 1.0);
uniform sampler2D _NameTex;         // his name over his number

const int ALLY = 0, ENEMY = 1, GOALKEEPER = 2, REFEREE = 3;
const vec3 CHARCOAL = vec3(0.11, 0.115, 0.15);
// Where the pictures lie on the sculpture, in metres.
const vec2 PATTERN_MIDDLE = vec2(0.0, 1.20), PATTERN_SIZE = vec2(0.46, 0.64);
const vec2 BACK_MIDDLE = vec2(0.0, 1.245), BACK_SIZE = vec2(0.27, 0.31);
const vec2 CREST_MIDDLE = vec2(-0.078, 1.345), CREST_SIZE = vec2(0.062);

struct Kit { vec3 first, second, shorts; vec4 letters; };

Kit kitOf(int side)
{
    if (side == ALLY) return Kit(_Shirt1.rgb, _Shirt2.rgb, _Pants.rgb, _NameColor);
    if (side == ENEMY) return Kit(_EnemyShirt1.rgb, _EnemyShirt2.rgb, _EnemyPants.rgb, _EnemyNameColor);
    if (side == GOALKEEPER) return Kit(_GoalkeeperColor1.rgb, CHARCOAL, _GoalkeeperColor1.rgb * 0.86, vec4(CHARCOAL, 0.9));
    return Kit(_RefereeColor.rgb, _RefereeColor.r + _RefereeColor.g < 0.4 ? vec3(0.9) : CHARCOAL, CHARCOAL, vec4(0.0));
}

// A texture that nobody has set is one white pixel.
bool isSet(sampler2D picture) { return textureSize(picture, 0).x > 1; }

vec2 placeIn(vec2 middle, vec2 size, vec2 point) { return (point - middle) / size * vec2(1.0, -1.0) + 0.5; }

vec4 print(sampler2D picture, vec2 at)
{
    vec2 within = step(abs(at - 0.5), vec2(0.5));
    return isSet(picture) ? texture(picture, at) * within.x * within.y : vec4(0.0);
}

// The cloth goes on round his sides, where a flat picture would be smeared.
vec3 pattern(int side)
{
    float wrap = 0.55 * max(0.0, 0.105 - abs(rest.z)) * smoothstep(0.08, 0.17, abs(rest.x));
    vec2 at = placeIn(PATTERN_MIDDLE, PATTERN_SIZE, vec2(rest.x + sign(rest.x) * wrap, rest.y));
    if (side == ALLY && isSet(_ShirtTex)) return texture(_ShirtTex, at).rgb;
    if (side == ENEMY && isSet(_EnemyShirtTex)) return texture(_EnemyShirtTex, at).rgb;
    return vec3(0.0);
}

vec4 crest(int side)
{
    vec2 at = placeIn(CREST_MIDDLE, CREST_SIZE * vec2(-1.0, 1.0), rest.xy);
    if (side == REFEREE) return vec4(0.92, 0.92, 0.92, 1.0) * inside(length(at - 0.5) - 0.36);
    return side == ALLY || _IsAllyGoalkeeper > 0.5 ? print(_AllyDetailTex, at) : print(_EnemyDetailTex, at);
}

// A soft picture gets a sharp edge again.
float sharp(float share) { return clamp((share - 0.5) / clamp(fwidth(share), 0.02, 1.0) + 0.5, 0.0, 1.0); }

vec3 shirt(Kit kit, int side)
{
    vec3 marks = pattern(side);
    float isBack = step(rest.z, -0.02);
    float sleeve = inside(0.182 - 0.22 * max(0.0, rest.y - 1.32) - abs(rest.x)) * step(1.20, rest.y);
    vec2 fromBack = abs(rest.xy - BACK_MIDDLE) - BACK_SIZE * 0.5;
    float calm = isSet(_NameTex) ? marks.b * isBack * inside(length(max(fromBack + 0.02, 0.0)) - 0.026) : 0.0;
    vec3 c = mix(kit.first, kit.second, mix(sharp(marks.r) * (1.0 - calm), sharp(marks.g), sleeve));

    float collar = inside(length(vec2(rest.x, rest.z + 0.020)) - 0.082) * step(1.42, rest.y);
    float cuffs = side == GOALKEEPER ? 0.0 : inside(0.155 - alongArm()) * sleeve;
    c = mix(c, kit.second, collar);
    c = mix(c, marks.g > 0.5 && marks.b < 0.5 ? kit.first : kit.second, cuffs);

    float letters = print(_NameTex, placeIn(BACK_MIDDLE, BACK_SIZE, rest.xy)).a * isBack;
    c = mix(c, kit.letters.rgb, min(1.0, letters * kit.letters.a * 1.2));
    vec4 badge = crest(side) * (1.0 - isBack);
    return c * (1.0 - badge.a) + badge.rgb;
}

vec3 shorts(Kit kit)
{
    vec3 trim = distance(kit.second, kit.shorts) < 0.2 ? kit.first : kit.second;
    return mix(kit.shorts, trim, line(rest.z + 0.005, 0.010) * step(0.12, abs(rest.x)));
}

void main()
{
    int side = int(_Side + 0.5);
    Kit kit = kitOf(side);
    vec3 c;
    if (part() == SHIRT) c = shirt(kit, side);
    else if (part() == SHORTS) c = shorts(kit);
    else if (part() == SOCKS) c = mix(side == REFEREE ? CHARCOAL : kit.first, kit.second, line(rest.y - 0.398, 0.011));
    else if (part() == SLEEVES) c = kit.first;
    else c = mix(vec3(0.95), CHARCOAL, line(alongArm() - 0.53, 0.018));
    finish(c, 0.0, 0.05, 16.0, 0.0);
}
