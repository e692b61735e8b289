// Cloth flutters along its normal, and whoever holds the pole swings it from side to side.
#include "frame.glsl"
layout(location = 0) in vec3 corner;
layout(location = 1) in vec3 facing;
layout(location = 2) in vec2 cornerSpot;
layout(location = 3) in vec4 motion;    // its own rhythm, light, flutter and swing
uniform mat4 place;
out vec3 world;
out vec2 spot;
out float light;

const float MOST_FLUTTER = 0.4, MOST_SWING = 1.2;   // metres

void main()
{
    float rhythm = motion.r * 6.283;
    float wave = cornerSpot.x * 7.0 + cornerSpot.y * 2.0 - gameTime * (4.0 + motion.r * 2.0) + rhythm;
    float flutter = motion.b * MOST_FLUTTER;
    float swing = sin(gameTime * (1.7 + motion.r) + rhythm * 3.0 - max(cornerSpot.x, 0.0) * 0.9) * motion.a * MOST_SWING;
    vec3 moved = corner + (facing + vec3(0.0, 0.45, 0.0)) * sin(wave) * flutter + cross(facing, vec3(0.0, 1.0, 0.0)) * swing;
    moved.y -= swing * swing * 0.3;
    world = (vec4(moved, 1.0) * place).xyz;
    spot = cornerSpot;
    light = motion.g * (0.92 + cos(wave) * min(flutter * 3.0, 0.2));
    gl_Position = vec4(world, 1.0) * view;
}
