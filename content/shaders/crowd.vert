// One spectator: chooses his person, clothes and pose from his own dice and the crowd's mood, and turns his picture to the camera.
#include "frame.glsl"
#include "visitors.glsl"
layout(location = 0) in vec3 corner;
layout(location = 1) in vec3 facing;
layout(location = 2) in vec2 side;      // 0 or 1: from the left, from the bottom
layout(location = 3) in vec4 traits;    // two dice, light, fervour
uniform mat4 place;
uniform vec4 _ColorA = vec4(1.0);
uniform vec4 _ColorB = vec4(1.0);
uniform vec3 _Mood = vec3(0.0);         // the shares of people who stand, leap, and hold their heads
uniform vec3 _VisitorsMood = vec3(0.0);
out vec2 spot;
flat out vec3 shirt;
flat out vec3 skin;
flat out vec3 trim;
flat out vec3 shade;

const float RESTING = 0.0, CLAPPING = 1.0, CHEERING = 2.0, WAVING = 3.0, DISMAYED = 4.0;
const vec2 CELLS = vec2(16.0, 5.0), CELL_METRES = vec2(1.1, 2.2);
const float MESH_HEIGHT = 2.0, SEAT_DROP = 0.42;
const vec3 UP = vec3(0.0, 1.0, 0.0), NIGHT = vec3(0.035, 0.04, 0.10), HAIR = vec3(0.16, 0.13, 0.11);

vec4 roll(vec2 seed)
{
    vec4 p = fract(seed.xyxy * 255.0 * vec4(0.1031, 0.1030, 0.0973, 0.1099));
    p += dot(p, p.wzxy + 33.33);
    return fract((p.xxyz + p.yzzw) * p.zywx);
}

void dress(vec4 dice, bool isSteward, bool isVisitor, float light)
{
    vec3 first = isVisitor ? _VisitorsA.rgb : _ColorA.rgb, second = isVisitor ? _VisitorsB.rgb : _ColorB.rgb;
    vec3 coat = mix(vec3(0.13, 0.15, 0.26), vec3(0.36, 0.42, 0.56), dice.y * dice.y);
    bool wearsSecond = dice.x > 0.50 && dice.x < 0.66;
    shirt = dice.x < 0.66 ? (wearsSecond ? second : first) * (0.76 + 0.24 * dice.y) : coat;
    trim = dice.x < 0.50 ? second * 0.9 : first;
    if (isSteward) shirt = trim = vec3(0.95, 0.55, 0.12);
    skin = mix(vec3(0.93, 0.74, 0.62), vec3(0.42, 0.27, 0.19), dice.z * dice.z);
    shirt *= light;
    trim *= light;
    skin *= light;
}

void main()
{
    vec3 feet = (vec4(corner - UP * side.y * MESH_HEIGHT, 1.0) * place).xyz;
    vec3 mood = isVisitors(feet) ? _VisitorsMood : _Mood;
    vec4 dice = roll(traits.rg);
    bool isSteward = traits.a > 0.99;
    float fervour = isSteward ? 0.0 : traits.a, slowness = dice.w * 0.85;
    vec3 joins = isSteward ? vec3(1.0, 0.0, 0.0) : smoothstep(slowness, slowness + 0.15, mood);
    bool sings = fervour > 0.5;
    float standing = sings || dice.w < fervour ? 1.0 : joins.x;
    float beat = gameTime * (1.7 + traits.r * 0.8) + traits.g * 7.0;

    float pose = RESTING;
    if (!isSteward && standing > 0.5 && traits.g > 0.45) pose = CLAPPING;
    if (sings && fract(gameTime * 0.07 + dice.z) < 0.6) pose = CHEERING;
    if (joins.z > 0.5) pose = traits.g < 0.7 ? DISMAYED : RESTING;
    if (joins.y > 0.5) pose = fract(beat) < 0.5 ? CHEERING : WAVING;

    // Only as much of the picture as the pose fills is drawn. Legs are hidden by the row in front, but for those on the ground.
    float lowest = feet.y < 0.1 ? (1.0 - standing) * SEAT_DROP : 0.62;
    vec2 reach = pose >= CHEERING ? vec2(0.48, 2.08) : vec2(0.35, 1.82);
    vec2 at = vec2((side.x * 2.0 - 1.0) * reach.x, mix(lowest, reach.y, side.y));
    float person = floor(traits.r * 15.99);
    spot = vec2(person + 0.5 + (dice.y < 0.5 ? at.x : -at.x) / CELL_METRES.x, pose + 1.0 - at.y / CELL_METRES.y) / CELLS;

    float bounce = sings ? 0.07 * abs(sin(gameTime * 6.3 + feet.x * 0.2)) : 0.0;
    float leap = mix(bounce, 0.34 * abs(sin(beat * 3.1416)), joins.y);
    float sway = sin(gameTime * 1.5 + (sings ? feet.x * 0.35 : traits.g * 40.0)) * (sings ? 0.09 : 0.03);
    at = (at + vec2(sway * at.y, leap - (1.0 - standing) * SEAT_DROP)) * (0.93 + 0.15 * fract(dice.z * 7.0));

    vec3 towards = normalize(normalize(eye - feet) + facing * 0.35);
    vec3 right = normalize(cross(towards, UP) + 1e-5);
    vec3 world = feet + right * at.x + normalize(UP + cross(right, towards)) * at.y;
    gl_Position = vec4(world, 1.0) * view;

    vec4 middle = vec4(feet, 1.0) * view;
    float corners = vignette(clamp(middle.xy / max(middle.w, 0.1), -1.0, 1.0)), hidden = haze(feet);
    dress(dice, isSteward, isVisitors(feet), traits.b * 0.92 * (1.0 + 0.18 * mood.y) * (1.0 - hidden) * corners);
    // He watches the pitch, so a camera behind him sees hair in the place of his face.
    if (dot(eye - feet, facing) < 0.0) skin *= HAIR;
    shade = (NIGHT + fogColor * hidden) * corners;
}
