// The jaw drops when he shouts, and a beard goes with it. The lips are drawn apart, and skin.frag paints the mouth between them.
uniform vec2 expression;    // how far the mouth is open, and the mood from -1 to 1

const float WIDEST_DROP = 0.019;

vec3 withJaw(vec3 p)
{
    float belowLip = 1.0 - smoothstep(1.604, 1.624, p.y - 0.5 * max(0.0, abs(p.x) - 0.02));
    float beforeThroat = smoothstep(0.0, 0.07, p.z) * smoothstep(1.50, 1.55, p.y);
    return p - vec3(0.0, 1.0, 0.3) * WIDEST_DROP * expression.x * belowLip * beforeThroat;
}
