// Shirt, shorts and socks in a team's colours, which count for all of its footballers, with a name and number of his own.
#include "space.glsl"
#include "body.glsl"
uniform float _IsEnemy = 0.0;
uniform float _IsGoalkeeper = 0.0;
uniform vec4 _Shirt1 = vec4(0.78, 0.13, 0.17, 1.0);
uniform vec4 _Shirt2 = vec4(0.96, 0.96, 0.96, 1.0);
uniform vec4 _Pants = vec4(0.11, 0.16, 0.33, 1.0);
uniform vec4 _NameColor = vec4(0.92, 0.92, 0.92, 0.84);
uniform sampler2D _ShirtTex;        // where the second colour goes: the front in its left half, the back in its right half
uniform sampler2D _AllyDetailTex;   // the crest
uniform vec4 _EnemyShirt1 = vec4(0.95, 0.77, 0.18, 1.0);
uniform vec4 _EnemyShirt2 = vec4(0.08, 0.36, 0.23, 1.0);
uniform vec4 _EnemyPants = vec4(0.08, 0.36, 0.23, 1.0);
uniform vec4 _EnemyNameColor = vec4(0.05, 0.05, 0.05, 0.78);
uniform sampler2D _EnemyShirtTex;
uniform sampler2D _EnemyDetailTex;
uniform vec4 _GoalkeeperColor1 = vec4(0.95, 0.8, 0.1, 1.0);
uniform sampler2D _NameTex;         // his name over his number, as wide as high

const vec2 SHIRT_CORNER = vec2(-0.44, 1.54), SHIRT_SIZE = vec2(0.88, 0.68), BACK_CORNER = vec2(-0.135, 1.405), BACK_SIZE = vec2(0.27, 0.29);

// A soft picture gets a sharp edge again.
float sharp(float share) { return clamp((share - 0.5) / max(fwidth(share), 0.02) + 0.5, 0.0, 1.0); }

// One picture over the whole: it may have no crest or name at all, and is then plain white.
vec4 print(sampler2D picture, vec2 at)
{
    if (textureSize(picture, 0).x < 2 || any(lessThan(at, vec2(0.0))) || any(greaterThan(at, vec2(1.0)))) return vec4(0.0);
    return texture(picture, at);
}

void main()
{
    bool isEnemy = _IsEnemy > 0.5, isGoalkeeper = _IsGoalkeeper > 0.5;
    vec3 first = isGoalkeeper ? _GoalkeeperColor1.rgb : isEnemy ? _EnemyShirt1.rgb : _Shirt1.rgb;
    vec3 second = isGoalkeeper ? vec3(0.12, 0.13, 0.18) : isEnemy ? _EnemyShirt2.rgb : _Shirt2.rgb;
    vec3 pants = isGoalkeeper ? vec3(0.12, 0.13, 0.18) : isEnemy ? _EnemyPants.rgb : _Pants.rgb;
    vec3 p = rest, c;
    float height, side = abs(p.x);
    if (part() == SHIRT)
    {
        bool isBack = p.z < 0.0;
        vec2 at = vec2((p.x - SHIRT_CORNER.x) / SHIRT_SIZE.x * 0.5 + (isBack ? 0.5 : 0.0), (SHIRT_CORNER.y - p.y) / SHIRT_SIZE.y);
        float share = isEnemy ? texture(_EnemyShirtTex, at).r : texture(_ShirtTex, at).r;
        if (isGoalkeeper || (isEnemy ? textureSize(_EnemyShirtTex, 0).x : textureSize(_ShirtTex, 0).x) < 2) share = 0.0;
        c = mix(first, second, sharp(share));
        c = mix(c, second, inside(length(vec2(p.x, p.z + 0.020)) - 0.082) * step(1.42, p.y));      // collar
        c = mix(c, second, inside(0.160 - alongArm()) * step(0.2, side));                           // cuffs
        if (isBack)
        {
            vec4 name = print(_NameTex, vec2(p.x - BACK_CORNER.x, BACK_CORNER.y - p.y) / BACK_SIZE);
            c = mix(c, isEnemy ? _EnemyNameColor.rgb : _NameColor.rgb, name.a);
        }
        else
        {
            vec2 spot = (vec2(p.x, -p.y) - vec2(-0.092, -1.372)) / 0.052;
            vec4 crest = isEnemy ? print(_EnemyDetailTex, spot) : print(_AllyDetailTex, spot);
            c = c * (1.0 - crest.a) + crest.rgb;
        }
        // Soft folds, deeper towards the waist.
        height = 0.0030 * smoothstep(1.32, 0.95, p.y) * sin(p.y * 46.0 + 5.0 * sin(p.x * 11.0 + p.z * 17.0)) + 0.0012 * sin(p.x * 38.0 + p.y * 21.0 + p.z * 30.0);
    }
    else if (part() == SHORTS)
    {
        c = mix(pants, second == pants ? first : second, line(p.z + 0.005, 0.010) * step(0.12, side));
        height = 0.0022 * sin(p.y * 40.0 + 4.0 * sin(p.x * 25.0 + p.z * 13.0));
    }
    else
    {
        c = mix(first, second, line(p.y - 0.398, 0.011));
        height = 0.0002 * sin(p.y * 420.0) * fine();
    }
    finish(c, height, 0.05, 16.0, 0.0);
}
