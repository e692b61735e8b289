// Hair and beards. Spot tells the strand that a point is on, and the metres above the skin.
#include "space.glsl"
#include "body.glsl"
uniform vec4 _Color = vec4(0.16, 0.10, 0.06, 1.0);

// Lighter and darker strands, from -1 to 1.
float strands()
{
    if (part() == CURLS) return grain(rest * vec3(420.0, 260.0, 420.0)) * visible(0.003);
    float waver = 0.012 * sin(rest.y * 70.0 + rest.z * 55.0);
    return 0.55 * noise((spot.x + waver) * 30.0) * visible(0.006) + 0.5 * noise((spot.x - waver) * 95.0) * visible(0.002);
}

void main()
{
    measurePixel();
#ifdef FAR
    float strand = 0.0;
#else
    float strand = strands();
#endif
    // Dark at the roots, bleached at the tips.
    vec3 c = _Color.rgb * (0.88 + 0.22 * smoothstep(0.002, 0.026, spot.y)) * (1.0 + 0.17 * strand);
    float gloss = part() == CURLS ? 0.012 : 0.05;
    show(floodlit(c, gloss * (1.0 + 0.9 * strand), 14.0));
}
