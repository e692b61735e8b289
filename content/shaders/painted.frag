// What has its light painted into its corners' colours, as the stands have.
#include "space.glsl"
in vec3 world;
in vec2 spot;
in vec4 tint;
uniform vec4 _Color = vec4(1.0);
uniform sampler2D _MainTex;
out vec4 color;

void main()
{
    color = vec4(framed(texture(_MainTex, spot).rgb * tint.rgb * _Color.rgb, world), 1.0);
}
