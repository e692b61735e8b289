// Some footballers are wiry and some sturdy. Skin and kit swell alike; head, hands and ankles stay as they are.
uniform float _Build = 0.0;     // -1 to 1

const float MOST_SWELL = 0.0055;

vec3 built(vec3 p)
{
    float fromFeet = smoothstep(0.12, 0.30, p.y);
    float fromHands = 1.0 - smoothstep(0.36, 0.48, abs(p.x));
    float fromNeck = 1.0 - smoothstep(1.38, 1.43, p.y - 0.4 * max(0.0, abs(p.x) - 0.08));
    return p + cornerNormal * MOST_SWELL * _Build * fromFeet * fromHands * fromNeck;
}
