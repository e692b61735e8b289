// Faces differ in jaw and nose.
#include "corner.glsl"
#include "build.glsl"
#include "jaw.glsl"
uniform float _Jaw = 0.0;       // -1 to 1
uniform float _Nose = 0.0;      // -1 to 1

void main()
{
    vec3 p = corner;
    float jaw = smoothstep(1.54, 1.58, p.y) - smoothstep(1.59, 1.66, p.y);
    float nose = (1.0 - smoothstep(0.008, 0.026, length(p.xy - vec2(0.0, 1.653)))) * smoothstep(0.07, 0.10, p.z);
    p.x *= 1.0 + 0.11 * _Jaw * jaw - 0.30 * _Nose * nose;
    p.z += 0.006 * _Nose * nose;
    put(withJaw(built(p)));
}
