// Light, shadow and haze, for the pixels of all that stands in space.
#include "frame.glsl"
uniform float shadows;      // how dark they are, 0 to 1
uniform float shadowBlur;   // as a share of the map
uniform mat4 shadowView;
uniform sampler2DShadow shadowMap;

// How much of the sun reaches a place: 1 in the open. It is asked a little outside, or surfaces would shade themselves.
float sunlight(vec3 place, vec3 normal)
{
#ifdef SHADOWS
    vec3 at = (vec4(place + normal * 0.045, 1.0) * shadowView).xyz * vec3(0.5, 0.5, 1.0) + vec3(0.5, 0.5, -0.0006);
#ifdef SOFT_SHADOWS
    vec3 a = vec3(0.92, 0.38, 0.0) * shadowBlur, b = vec3(-a.y, a.x, 0.0);
    float open = 0.25 * (texture(shadowMap, at + a) + texture(shadowMap, at - a) + texture(shadowMap, at + b) + texture(shadowMap, at - b));
#else
    float open = texture(shadowMap, at);
#endif
    float isInMap = step(max(abs(at.x - 0.5), abs(at.y - 0.5)), 0.499);
    return 1.0 - shadows * (1.0 - open) * isInMap;
#else
    return 1.0;
#endif
}

// A colour in the light of this place. "wrap" lets soft things catch light from the side, "openness" is how much of the sky a place sees.
vec3 lit(vec3 color, vec3 normal, vec3 place, float gloss, float sharpness, float wrap, float openness)
{
    vec3 towards = normalize(eye - place);
    float light = max(0.0, (dot(normal, sun) + wrap) / (1.0 + wrap)) * smoothstep(-0.1, 0.4, openness) * sunlight(place, normal);
    vec3 around = mix(groundLight, skyLight, normal.y * 0.5 + 0.5) * openness;
    float spark = pow(max(dot(normal, normalize(sun + towards)), 1e-4), sharpness);
    float edge = 1.0 - clamp(dot(normal, towards), 0.0, 1.0);
    edge *= edge;
    return color * color * (around + sunLight * light) + gloss * spark * light * sunLight + edge * edge * 0.10 * openness * around;
}

// A finished colour behind the haze, and darker towards the picture's corners.
vec3 framed(vec3 color, vec3 place)
{
    return mix(color, fogColor, haze(place)) * vignette(gl_FragCoord.xy * lens.xy * 2.0 - 1.0);
}

// Bright places keep their details, and light becomes colour again.
vec3 seen(vec3 light, vec3 place)
{
    light *= 1.12 * (1.0 + 0.10 * light) / (1.0 + 0.68 * light);
    return framed(sqrt(max(light, 0.0)), place);
}
