// The glare around a floodlight faces the camera, and is strongest for whoever the lamp shines at.
#include "frame.glsl"
layout(location = 0) in vec3 corner;
layout(location = 1) in vec3 shining;
layout(location = 2) in vec2 spread;    // metres from the lamp
uniform mat4 place;
out vec2 spot;
out float strength;

void main()
{
    vec3 lamp = (vec4(corner, 1.0) * place).xyz;
    vec3 towards = normalize(eye - lamp);
    vec3 right = normalize(cross(towards, vec3(0.0, 1.0, 0.0)) + 1e-5);
    spot = sign(spread);
    strength = smoothstep(-0.35, 0.8, dot(towards, shining));
    // From close by, the glare would lie behind the camera, and shine at whoever looks away from the lamp.
    strength *= smoothstep(12.0, 24.0, distance(eye, lamp));
    // Well before the lamp, or the roof would cut it.
    vec3 world = lamp + towards * 7.0 + right * spread.x + cross(right, towards) * spread.y * 0.75;
    gl_Position = vec4(world, 1.0) * view;
}
