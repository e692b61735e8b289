// The avatar's whole body: the skin of a match with a picture on it, and parts that can be switched off.
#define BARE
#include "skin.frag"
uniform sampler2D _MainTex;     // he is seen from the front in it: see TattooArt.cs
uniform float _UseHead = 1.0;   // 1 is drawn and 0 is not, like the next nine
uniform float _UseChest = 1.0;
uniform float _UseUpperArm = 1.0;
uniform float _UseLowerArm = 1.0;
uniform float _UseHand = 1.0;
uniform float _UseUpperLeg = 1.0;
uniform float _UseKnees = 1.0;
uniform float _UseLowerLeg = 1.0;
uniform float _UseAnkle = 1.0;
uniform float _UseFoot = 1.0;

const vec2 SHOULDER = vec2(0.180, 1.405), ARM_WAY = vec2(0.669, -0.743);
const vec2 BODY_MIDDLE = vec2(0.0, 0.78), BODY_SIZE = vec2(1.56), HEAD_MIDDLE = vec2(0.0, 1.63), HEAD_SIZE = vec2(0.4);
const vec3 UNDERWEAR = vec3(0.20, 0.23, 0.34);

bool isArm() { return abs(rest.x) > 0.19 + 0.45 * max(0.0, 1.28 - rest.y) && rest.y > 0.8; }

float isUsed()
{
    if (part() == HEAD) return _UseHead;
    float along = dot(vec2(abs(rest.x), rest.y) - SHOULDER, ARM_WAY);
    if (isArm()) return along < 0.14 ? _UseUpperArm : along < 0.49 ? _UseLowerArm : _UseHand;
    if (rest.y > 0.97) return _UseChest;
    return rest.y > 0.70 ? _UseUpperLeg : rest.y > 0.44 ? _UseKnees : rest.y > 0.14 ? _UseLowerLeg : rest.y > 0.08 ? _UseAnkle : _UseFoot;
}

vec3 bare(vec3 c)
{
    if (isUsed() < 0.5) discard;
    bool isHead = part() == HEAD;
    vec2 at = (isHead ? (rest.xy - HEAD_MIDDLE) / HEAD_SIZE : (rest.xy - BODY_MIDDLE) / BODY_SIZE) * -1.0 + 0.5;
    // The back of the head has no face: it takes what is beside it.
    vec3 front = texture(_MainTex, at).rgb, back = texture(_MainTex, vec2(0.02, at.y)).rgb;
    c *= isHead ? mix(back, front, smoothstep(-0.01, 0.02, rest.z)) : front;
    float underwear = isHead || isArm() ? 0.0 : line(rest.y - 0.86, 0.125);
    return mix(c, UNDERWEAR + 0.6 * line(rest.y - 0.972, 0.013), underwear);
}
