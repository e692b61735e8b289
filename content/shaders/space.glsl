// What the renderer tells every shader. In all of them the point comes first: "point * matrix".
uniform mat4 view;          // from the world into the picture
uniform mat4 pixels;        // and back
uniform vec3 eye;
uniform float time;         // real seconds
uniform vec3 sun;           // the direction to the light
uniform vec3 sunLight;
uniform vec3 skyLight;
uniform vec3 groundLight;
uniform vec3 fogColor;
uniform vec2 fogRange;      // metres from the eye: none before the first, nothing else after the second
uniform float shadows;      // how dark they are, 0 to 1
uniform mat4 shadowView;
uniform sampler2D shadowMap;

// How much of the sun reaches a place: 1 in the open. It is asked a little outside, or surfaces would shade themselves.
float sunlight(vec3 place, vec3 normal)
{
    if (shadows == 0.0) return 1.0;
    place += normal * 0.035;
    vec3 seen = (vec4(place, 1.0) * shadowView).xyz * vec3(0.5, 0.5, 1.0) + vec3(0.5, 0.5, 0.0);
    if (any(greaterThan(abs(seen.xy - 0.5), vec2(0.499)))) return 1.0;
    vec2 texel = seen.xy * vec2(textureSize(shadowMap, 0)) - 0.5, part = fract(texel);
    ivec2 at = ivec2(floor(texel));
    vec4 nearest = vec4(texelFetch(shadowMap, at, 0).r, texelFetch(shadowMap, at + ivec2(1, 0), 0).r, texelFetch(shadowMap, at + ivec2(0, 1), 0).r, texelFetch(shadowMap, at + ivec2(1, 1), 0).r);
    vec4 open = step(vec4(seen.z - 0.0006), nearest);
    return 1.0 - shadows * (1.0 - mix(mix(open.x, open.y, part.x), mix(open.z, open.w, part.x), part.y));
}

// A colour in the light of this place. "wrap" lets soft things catch light from the side, "openness" is how much of the sky a place sees.
vec3 lit(vec3 color, vec3 normal, vec3 place, float gloss, float sharpness, float wrap, float openness)
{
    vec3 towards = normalize(eye - place);
    float light = max(0.0, (dot(normal, sun) + wrap) / (1.0 + wrap)) * smoothstep(-0.1, 0.4, openness);
    if (light > 0.0) light *= sunlight(place, normal);
    vec3 around = mix(groundLight, skyLight, normal.y * 0.5 + 0.5) * openness;
    float spark = gloss > 0.0 ? pow(max(dot(normal, normalize(sun + towards)), 0.0), sharpness) : 0.0;
    float edge = pow(1.0 - max(dot(normal, towards), 0.0), 4.0);
    color *= color;
    return color * (around + sunLight * light) + gloss * spark * light * sunLight + edge * 0.10 * openness * around;
}

// Bright places keep their details, and light becomes colour again.
vec3 seen(vec3 light, vec3 place)
{
    light *= 1.12 * (1.0 + 0.10 * light) / (1.0 + 0.68 * light);
    float fog = clamp((length(eye - place) - fogRange.x) / (fogRange.y - fogRange.x), 0.0, 1.0);
    return mix(sqrt(light), fogColor, fog);
}
