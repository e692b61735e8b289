// Bare skin with its face. A goalkeeper wears long sleeves and gloves.
#include "space.glsl"
#include "body.glsl"
uniform vec4 _Color = vec4(0.79, 0.56, 0.40, 1.0);
uniform vec4 _HairColor = vec4(0.16, 0.10, 0.06, 1.0);
uniform vec4 _EyeColor = vec4(0.29, 0.18, 0.11, 1.0);
uniform float _Stubble = 0.0;   // 0 to 1
uniform float _Brow = 0.0;      // -1 to 1
uniform float _Eyes = 0.0;
uniform float _Smile = 0.0;

vec3 eyes(vec3 c, vec3 p)
{
    vec2 e = (vec2(abs(p.x), p.y) - vec2(0.0330, 1.6715)) / 1.08;
    float arch = 1.0 - e.x * e.x / (0.0165 * 0.0165);
    float upper = 0.0098 * arch + e.x * 0.10, lower = -0.0064 * arch + e.x * 0.08;
    vec2 pupil = e - vec2(-0.0005, 0.0012);
    vec3 ball = mix(vec3(0.93, 0.93, 0.92), _EyeColor.rgb, inside(length(pupil) - 0.0074));
    ball = mix(ball, _EyeColor.rgb * 0.25, line(length(pupil) - 0.0072, 0.0007));
    ball = mix(ball, vec3(0.03), inside(length(pupil) - 0.0036));
    ball = mix(ball, vec3(1.0), inside(length(p.xy - vec2(sign(p.x) * 0.0325 + 0.002, 1.6755)) - 0.0017));
    ball *= 0.70 + 0.30 * smoothstep(0.0, 0.006, upper - e.y);                                     // shade of the lid
    c = mix(c, c * 0.72, line(e.y - upper - 0.0042, 0.0006) * step(abs(e.x), 0.014));              // fold over the eye
    c = mix(c, ball, inside(max(e.y - upper, lower - e.y)));
    return mix(c, vec3(0.07, 0.045, 0.035), line(e.y - upper, 0.0005 + 0.0011 * smoothstep(-0.016, 0.006, e.x)) * smoothstep(0.0175, 0.0165, abs(e.x)));
}

vec3 brows(vec3 c, vec3 p)
{
    vec2 b = vec2(abs(p.x), p.y - 0.0025 * _Brow) - vec2(0.034, 1.6935);
    float height = b.y - 0.0030 + (0.05 + 0.09 * _Brow) * b.x + 8.0 * (b.x - 0.002) * (b.x - 0.002);
    float taper = 1.0 - pow(abs(b.x + 0.004) / 0.0235, 3.0);
    return mix(c, _HairColor.rgb * 0.75, 0.88 * smoothstep(0.0012, -0.0012, abs(height) - 0.0042 * taper));
}

vec3 mouth(vec3 c, vec3 p)
{
    float side = abs(p.x), smile = p.y - 1.6070 - 7.0 * side * side;
    float lip = 1.0 - side * side / (0.0235 * 0.0235);
    c = mix(c, c * vec3(0.95, 0.66, 0.63), 0.75 * smoothstep(0.0010, -0.0015, max(smile - 0.0062 * lip, -smile - 0.0085 * lip)));
    return mix(c, vec3(0.24, 0.08, 0.07), line(smile, 0.0009) * smoothstep(0.0265, 0.022, side));
}

vec3 face(vec3 c, vec3 p)
{
    c *= mix(vec3(1.0), vec3(1.06, 0.86, 0.82), 0.55 * smoothstep(0.030, 0.0, length(p - vec3(sign(p.x) * 0.043, 1.640, 0.068))));   // cheeks
    c *= mix(vec3(1.0), vec3(1.05, 0.88, 0.84), 0.5 * smoothstep(0.020, 0.0, length(p - vec3(0.0, 1.645, 0.112))));                  // nose
    float jaw = smoothstep(1.640, 1.60, p.y) * smoothstep(1.545, 1.575, p.y) * smoothstep(-0.01, 0.05, p.z);
    c = mix(c, _HairColor.rgb * 0.6 + c * 0.25, _Stubble * jaw);
    return mouth(brows(eyes(c, p), p), p);
}

void main()
{
    vec3 c = _Color.rgb;
    if (rest.y > 1.50 && rest.z > 0.02) c = face(c, rest);
    finish(c, 0.0, 0.10, 16.0, 1.0);
}
