// The last light of the day behind thin clouds, the first stars, and the lamps of a town below the horizon.
#include "frame.glsl"
in vec3 way;
uniform vec4 _Top = vec4(0.05, 0.07, 0.22, 1.0);
uniform vec4 _Middle = vec4(0.20, 0.22, 0.50, 1.0);
uniform vec4 _Sunset = vec4(1.0, 0.50, 0.34, 1.0);
uniform vec4 _Ground = vec4(0.035, 0.04, 0.10, 1.0);
uniform sampler2D _Clouds;
out vec4 color;

const vec2 WEST = vec2(-0.45, 0.89);

// A few bright points on a grid.
float sparks(vec2 at, float share, float size)
{
    vec3 dice = fract(floor(at).xyx * vec3(0.1031, 0.1030, 0.0973));
    dice += dot(dice, dice.yxz + 33.33);
    dice = fract((dice.xxy + dice.yzz) * dice.zyx);
    return step(dice.z, share) * max(0.0, 1.0 - length(fract(at) - 0.2 - dice.xy * 0.6) / size);
}

void main()
{
    vec3 ray = normalize(way);
    float height = abs(ray.y);
    vec2 overhead = ray.xz / (height + 0.22);
    float low = 1.0 - height, westward = 0.5 + 0.5 * dot(ray.xz, WEST);
    float afterglow = pow(max(low, 0.0), 6.0) * (0.25 + westward * westward * 1.2);
    vec3 sky = mix(mix(_Top.rgb, _Middle.rgb, low * low), _Sunset.rgb, min(afterglow, 1.0));
    float cloud = smoothstep(0.48, 0.74, texture(_Clouds, overhead * vec2(0.07, 0.16) + gameTime * 0.0008).r);
    float points = sparks(overhead * 26.0, ray.y > 0.0 ? 0.12 : 0.4, ray.y > 0.0 ? 0.075 : 0.13);
    sky += points * height * (1.0 - cloud) * 1.4;
    sky = mix(sky, mix(_Middle.rgb * 1.15, _Sunset.rgb * 1.1, min(afterglow * 1.9, 1.0)), cloud * 0.7);
    vec3 town = _Ground.rgb + _Middle.rgb * low * low * 0.4 + points * vec3(1.0, 0.7, 0.4) * (0.15 + cloud * 1.3);
    color = vec4(mix(town, sky, smoothstep(-0.07, 0.01, ray.y)) * vignette(gl_FragCoord.xy * lens.xy * 2.0 - 1.0), 1.0);
}
