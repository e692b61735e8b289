// Bare skin, and the face on it. On the head, spot tells the metres above the hairline and inside the beard.
#include "space.glsl"
#include "body.glsl"
uniform vec4 _Color = vec4(0.79, 0.56, 0.40, 1.0);
uniform vec4 _HairColor = vec4(0.15, 0.11, 0.08, 1.0);
uniform vec4 _BeardColor = vec4(0.15, 0.11, 0.08, 1.0);
uniform vec4 _EyeColor = vec4(0.29, 0.18, 0.11, 1.0);
uniform float _Scalp = 1.0;     // how much clipped hair covers it, 0 to 1
uniform float _Stubble = 0.0;   // 0 to 1
uniform float _Brow = 0.0;      // -1 to 1, like the next five
uniform float _Eyes = 0.0;
uniform float _EyesApart = 0.0;
uniform float _Smile = 0.0;
uniform float _Mouth = 0.0;
uniform float _Lips = 0.0;
uniform vec2 expression;        // how far the mouth is open, and the mood from -1 to 1

const vec2 EYE = vec2(0.0320, 1.6780), BROW = vec2(0.0335, 1.6985), MOUTH = vec2(0.0, 1.6138);
const float BLINK_EVERY = 4.3, BLINK_SECONDS = 0.16;

// 1 while the eyes are open. Each face has its own moment.
float eyesOpen()
{
    float since = mod(time + 2.0 + 1.7 * _Brow, BLINK_EVERY + _Eyes);
    return min(1.0, abs(since / BLINK_SECONDS * 2.0 - 1.0));
}

vec3 eyeball(vec2 e)
{
    vec2 fromPupil = e - vec2(-0.0004, 0.0014);
    float away = length(fromPupil);
    vec3 iris = _EyeColor.rgb * (0.95 - 70.0 * fromPupil.y) * (1.0 - 0.7 * smoothstep(0.0048, 0.0068, away));
    vec3 white = mix(vec3(0.92, 0.90, 0.87), vec3(0.80, 0.64, 0.60), smoothstep(0.008, 0.016, abs(e.x)));
    return mix(mix(white, iris, inside(away - 0.0068)), vec3(0.02), inside(away - 0.0030));
}

vec3 eyes(vec3 c)
{
    vec2 e = vec2(abs(rest.x) - 0.0022 * _EyesApart, rest.y) - EYE;
    float arch = 1.0 - e.x * e.x / (0.0158 * 0.0158), slant = e.x * (0.06 + 0.07 * _Brow);
    // The cheeks push the lower lids up when he laughs; grief makes the upper ones heavy.
    float lower = (-0.0048 - 0.0008 * _Eyes + 0.0030 * max(expression.y, 0.0)) * arch + slant;
    float wide = (0.0070 + 0.0013 * _Eyes + 0.0022 * min(expression.y, 0.0)) * arch * (1.0 - 14.0 * e.x) + slant;
    float upper = arch > 0.0 ? mix(lower, wide, eyesOpen()) : wide;
    float within = fall(0.0145, 0.0175, abs(e.x));

    c *= mix(vec3(1.0), vec3(0.84, 0.78, 0.78), fall(0.3, 1.0, length((e - vec2(-0.002, 0.003)) / vec2(0.025, 0.016))));
    c *= 1.0 - 0.24 * line(e.y - wide - 0.0034, 0.0005) * within;
    vec3 ball = eyeball(e) * (0.62 + 0.38 * smoothstep(0.0, 0.005, upper - e.y));
    ball = mix(ball, vec3(1.0), 0.9 * inside(length(vec2(sign(rest.x) * e.x, e.y) - vec2(0.0022, 0.0032)) - 0.0011));
    c = mix(c, ball, inside(max(e.y - upper, lower - e.y)));
    c *= 1.0 - 0.28 * line(e.y - lower, 0.0004) * within;
    return mix(c, vec3(0.08, 0.05, 0.04), line(e.y - upper, 0.0005 + 0.0005 * smoothstep(-0.016, 0.004, e.x)) * within);
}

vec3 brows(vec3 c)
{
    vec2 b = vec2(abs(rest.x) - 0.0022 * _EyesApart, rest.y - 0.0020 * _Brow - 0.0045 * max(expression.y, 0.0)) - BROW;
    // In a bad mood the inner ends go up while he keeps quiet, and down when he shouts.
    float knit = max(-expression.y, 0.0) * (0.62 * sqrt(expression.x) - 0.30);
    float tail = max(0.0, b.x - 0.004);
    float middle = 0.0016 + (0.08 - 0.07 * _Brow + knit) * b.x - 20.0 * tail * tail;
    float halfWidth = (0.0039 + 0.0013 * _Lips) * (1.0 - 0.62 * smoothstep(0.0, 0.024, b.x));
    float soft = 0.0007 + 0.5 * pixel;
    float cover = fall(-soft, soft, abs(b.y - middle) - halfWidth) * smoothstep(-0.0235, -0.0175, b.x) * fall(0.021, 0.025, b.x);
    float hairs = noise((b.x - 1.4 * b.y) * 1100.0) * visible(0.0012);
    return mix(c, min(_HairColor.rgb * 0.7, c * 0.5), cover * (0.86 + 0.14 * hairs));
}

// Teeth above, the tongue below.
vec3 insideMouth(float belowLip, float aboveLip)
{
    vec3 c = mix(vec3(0.20, 0.05, 0.06), vec3(0.62, 0.22, 0.24), fall(0.0, 0.005, aboveLip) * fall(0.008, 0.018, abs(rest.x)));
    return mix(c, vec3(0.95, 0.93, 0.88), inside(belowLip - 0.0036) * fall(0.018, 0.026, abs(rest.x)));
}

vec3 mouth(vec3 c)
{
    float open = expression.x, mood = expression.y;
    float side = abs(rest.x) / (1.0 + 0.12 * _Mouth + 0.20 * max(mood, 0.0));
    float above = rest.y - MOUTH.y - (4.0 + 2.6 * _Smile + 9.0 * mood - 3.0 * open) * side * side;
    float full = 1.0 - side * side / (0.0235 * 0.0235);
    // The lips part quickly at first, so that a grin shows teeth.
    float gap = sqrt(open * max(full, 0.0));
    float belowUpper = 0.0048 * gap - above, aboveLower = above + 0.0090 * gap;
    float thickness = (1.0 + 0.30 * _Lips) * (1.0 - 0.6 * sqrt(open));
    float bow = 0.0064 * full - 0.0012 * fall(0.0, 0.005, side);
    float lips = fall(-0.0010, 0.0008 + pixel * 0.5, max(-belowUpper - bow * thickness, -aboveLower - 0.0085 * full * thickness));
    c = mix(c, c * vec3(0.93, 0.72, 0.72) * (above > 0.0 ? 0.92 : 1.03), 0.8 * lips);
    c = mix(c, c * vec3(0.36, 0.22, 0.22), line(above, 0.0006) * fall(0.021, 0.0265, side));
    return mix(c, insideMouth(belowUpper, aboveLower), inside(-min(belowUpper, aboveLower)) * min(1.0, gap * 6.0));
}

vec3 face(vec3 c)
{
    vec2 p = vec2(abs(rest.x), rest.y);
    float blush = fall(0.0, 0.030, length(p - vec2(0.044, 1.648))) + fall(0.0, 0.018, length(p - vec2(0.0, 1.650)));
    c *= mix(vec3(1.0), vec3(1.03, 0.88, 0.86), 0.55 * blush);
    c *= 1.0 - 0.55 * fall(0.5, 1.3, length((p - vec2(0.0085, 1.6395)) / vec2(0.0042, 0.0020)));
    return mouth(brows(eyes(c)));
}

// From afar a face is two dark marks under the brows and one for the mouth.
vec3 distantFace(vec3 c)
{
    float side = abs(rest.x);
    float eye = line(side - EYE.x, 0.012) * line(rest.y - EYE.y, 0.005);
    float brow = line(side - BROW.x, 0.020) * line(rest.y - BROW.y, 0.003);
    float lips = line(rest.x, 0.021) * line(rest.y - MOUTH.y, 0.002 + 0.006 * expression.x);
    return c * (1.0 - 0.75 * (eye + brow + 0.6 * lips));
}

// Hair that is too short to have a shape. It thins out towards its border.
vec3 clipped(vec3 c, float specks)
{
    float scalp = _Scalp * smoothstep(-0.003, 0.005, spot.x) * (0.50 + 0.50 * smoothstep(1.63, 1.705, rest.y - 0.26 * rest.z));
    float beard = _Stubble * smoothstep(-0.004, 0.007, spot.y);
    c = mix(c, _HairColor.rgb * 0.85, min(1.0, scalp * (1.0 + specks)));
    return mix(c, _BeardColor.rgb * 0.85, min(1.0, beard * (1.0 + 1.5 * specks)));
}

#ifdef BARE
vec3 bare(vec3 c);
#endif

void main()
{
    measurePixel();
    vec3 c = _Color.rgb;
#ifdef BARE
    c = bare(c);
#endif
    bool isHead = part() == HEAD, isFace = isHead && rest.z > 0.04;
#ifdef FAR
    if (isHead) c = clipped(c, 0.0);
    if (isFace) c = distantFace(c);
#else
    if (isHead) c = clipped(c, 0.16 * grain(rest * 700.0) * visible(0.002));
    if (isFace) c = face(c);
#endif
    // Light that has been under the skin comes out red, most where the sky does not reach.
    vec3 glow = c * c * vec3(0.16, 0.035, 0.015) * (1.5 - tint.g);
    show(floodlit(c, 0.085 * smoothstep(0.0, 0.2, distance(c, _HairColor.rgb)), 22.0) + glow);
}
