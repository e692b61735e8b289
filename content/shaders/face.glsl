// Faces differ in jaw and nose; hair and beards follow.
uniform float _Jaw = 0.0;       // -1 to 1
uniform float _Nose = 0.0;      // -1 to 1

vec3 face(vec3 p)
{
    if (p.y < 1.53) return p;
    p.x *= 1.0 + 0.09 * _Jaw * smoothstep(1.69, 1.59, p.y) * smoothstep(1.53, 1.57, p.y);
    p.z += 0.006 * _Nose * smoothstep(0.028, 0.006, length(p.xy - vec2(0.0, 1.650))) * smoothstep(0.07, 0.10, p.z);
    return p;
}
