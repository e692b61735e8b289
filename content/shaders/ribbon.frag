// The band of light along the balcony: arrows in the home colours that drift by, and race at a goal.
#include "space.glsl"
in vec3 world;
in vec2 spot;               // arrows across, 0 to 1 down
uniform vec4 _ColorA = vec4(0.78, 0.13, 0.17, 1.0);
uniform vec4 _ColorB = vec4(0.96, 0.96, 0.96, 1.0);
uniform float _Party = 0.0;
out vec4 color;

void main()
{
    float fromMiddle = abs(spot.y - 0.5);
    float along = spot.x + fromMiddle * 0.7 - gameTime * (_Party > 0.5 ? 3.0 : 0.35);
    float arrow = clamp((0.14 - abs(fract(along) - 0.5)) / max(fwidth(along), 1e-4) + 0.5, 0.0, 1.0);
    float pulse = 0.5 + 0.5 * sin((world.x + world.z) * 0.12 - gameTime * (_Party > 0.5 ? 7.0 : 1.1));
    vec3 paint = mix(_ColorA.rgb, _ColorB.rgb, arrow * mix(0.25 + 0.5 * pulse, 1.0, _Party));
    paint *= mix(0.70 + 0.15 * pulse, 0.85 + 0.35 * pulse, _Party) * (1.1 - fromMiddle * fromMiddle * 1.6);
    color = vec4(framed(paint + vec3(0.03, 0.03, 0.07), world), 1.0);
}
