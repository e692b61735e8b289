#include "space.glsl"
#include "body.glsl"
uniform vec4 _Color = vec4(1.0);
uniform sampler2D _MainTex;     // the boot from the side: see BootsDesign.cs

const float HEEL = -0.08, LENGTH = 0.28, HEIGHT = 0.115;

void main()
{
    vec3 c = _Color.rgb * texture(_MainTex, vec2((rest.z - HEEL) / LENGTH, 1.0 - rest.y / HEIGHT)).rgb;
    finish(c, 0.0, 0.35, 40.0, 0.0);
}
