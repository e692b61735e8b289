// A racehorse's gallop. It looks along x. Joints are turned from the hoof upwards, at the places of tools/Forge/Sculpting/Racehorse.cs.
#include "corner.glsl"
uniform float gameTime;
uniform vec2 _Gait = vec2(0.0);     // how far through a stride it is, and from standing (0) to full gallop (1)
uniform float _Number = 1.0;

const float TURN = 6.2832;
const int TAIL = 2, REINS = 3;

vec3 at, facing;

// Anticlockwise, seen from its right: what hangs from the joint swings forward.
void bend(vec2 joint, float angle)
{
    mat2 turn = mat2(cos(angle), sin(angle), -sin(angle), cos(angle));
    at.xy = joint + turn * (at.xy - joint);
    facing.xy = turn * facing.xy;
}

float below(float height, float soft) { return 1.0 - smoothstep(height - soft, height + soft, corner.y); }

// The hooves land one after the other, hind before fore, and then all are in the air.
void leg(float share)
{
    bool isFore = corner.x > 0.0;
    float lands = (isFore ? 0.36 : 0.0) + (corner.z > 0.0 ? 0.0 : 0.13);
    float beat = (_Gait.x - lands) * TURN, lifted = smoothstep(-0.35, 1.0, -cos(beat + 0.3));
    bend(vec2(isFore ? 0.5 : -0.78, 0.18), share * below(0.18, 0.04) * lifted * -1.0);
    bend(isFore ? vec2(0.5, 0.53) : vec2(-0.79, 0.58), share * below(0.55, 0.07) * lifted * (isFore ? -1.75 : 1.05));
    float swing = isFore ? 0.06 - 0.74 * sin(beat) + 0.55 * lifted : 0.06 - 0.62 * sin(beat) - 0.1 * lifted;
    bend(isFore ? vec2(0.5, 1.08) : vec2(-0.56, 1.18), share * swing);
}

void main()
{
    at = corner;
    facing = cornerNormal;
    int part = int(cornerColor.r * 255.0 + 0.5);
    float effort = _Gait.y, beat = _Gait.x * TURN, idle = gameTime * 1.3 + _Number * 2.1;

    leg(cornerSpot.x * effort);
    if (part == TAIL)
    {
        float along = clamp(distance(corner.xy, vec2(-0.88, 1.47)) / 0.85, 0.0, 1.0);
        bend(vec2(-0.88, 1.47), effort * smoothstep(0.0, 0.6, along) * (-0.95 + 0.22 * sin(beat - along * 4.0)));
        at.z += (1.0 - effort) * along * along * 0.14 * sin(idle * 1.7);
    }
    float nod = mix(0.05 * sin(idle) * sin(idle * 0.37), -0.27 + 0.11 * cos(beat), effort);
    if (part <= REINS)
    {
        bend(vec2(1.12, 1.86), smoothstep(1.0, 1.22, corner.x) * effort * 0.42);
        bend(vec2(0.55, 1.42), smoothstep(0.55, 0.95, corner.x) * smoothstep(1.1, 1.4, corner.y) * nod);
    }
    // The jockey rides the movement out with his knees, and crouches lower in the race.
    else at.xy += smoothstep(1.5, 1.95, corner.y) * effort * vec2(0.04 - 0.05 * cos(beat), -0.07 - 0.045 * cos(beat - 5.0));

    bend(vec2(0.0, 1.2), effort * 0.075 * cos(beat));
    at.y += effort * (0.07 * cos(beat - 5.0) - 0.01);
    put(at);
    normal = facing * mat3(place);
}
