// The racecourse's ground: a harrowed track of sand between mown lawns, and the chequered finish line. In the course's own metres.
#include "space.glsl"
in vec3 rest;
in vec3 world;
uniform sampler2D _Blades;
uniform sampler2D _Clouds;
out vec4 color;

// As in tools/Forge/Building/Racecourse.cs and FinishJudge.cs.
const float HALF_WIDTH = 5.6, FINISH = 169.5231, SQUARE = 0.4;

void main()
{
    vec2 ground = rest.xz, pixel = fwidth(ground) + 1e-5;
    float grains = texture(_Blades, ground * 0.3, -0.5).r - 0.5;
    float streaks = textureLod(_Clouds, ground * vec2(0.02, 0.55), 0.0).r - 0.5;

    float band = clamp((abs(fract(ground.x / 10.0) - 0.5) - 0.25) * 10.0 / (pixel.x + 0.1) + 0.5, 0.0, 1.0);
    vec3 lawn = mix(vec3(0.18, 0.39, 0.17), vec3(0.25, 0.48, 0.19), band) * (1.0 + grains * 0.4);
    vec3 sand = vec3(0.70, 0.52, 0.35) * (1.0 + grains * 0.25 + streaks * 0.3);

    vec2 square = floor(vec2(ground.x - FINISH, ground.y) / SQUARE);
    if (square.x >= 0.0 && square.x < 3.0) sand = mix(vec3(0.95), vec3(0.12), mod(square.x + square.y, 2.0));

    vec3 c = mix(sand, lawn, clamp((abs(ground.y) - HALF_WIDTH + grains * 0.3) / pixel.y + 0.5, 0.0, 1.0));
    // The floodlights are aimed at the track.
    float pool = 1.0 - 0.72 * smoothstep(6.0, 45.0, abs(ground.y));
    color = vec4(framed(c * pool, world), 1.0);
}
