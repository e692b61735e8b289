// Leather in white with dark panels. The ball's mesh has a diameter of 1.
#include "space.glsl"
in vec3 rest;
in vec3 world;
in vec3 normal;
uniform vec4 _Color = vec4(0.97, 0.97, 0.97, 1.0);
uniform vec4 _PanelColor = vec4(0.09, 0.10, 0.14, 1.0);
out vec4 color;

void main()
{
    vec3 q = abs(normalize(rest));
    float panel = min(min(length(q - vec3(0.0, 0.526, 0.851)), length(q - vec3(0.526, 0.851, 0.0))), length(q - vec3(0.851, 0.0, 0.526)));
    float soft = max(fwidth(panel), 0.01);
    vec3 c = mix(_PanelColor.rgb, _Color.rgb, smoothstep(0.30 - soft, 0.30 + soft, panel));
    color = vec4(seen(lit(c, normalize(normal), world, 0.25, 40.0, 0.15, 1.0), world), 1.0);
}
