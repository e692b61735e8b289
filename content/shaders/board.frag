// A lit board. It shows one frame of a strip: the one that the game sets, or one after the other, rolling upwards.
#include "space.glsl"
in vec3 world;
in vec2 spot;
in vec4 tint;                               // red: how many frames this board is ahead
uniform sampler2D _MainTex;
uniform vec2 _MainTex_Offset = vec2(0.0);   // downwards is negative
uniform float _Frames = 1.0;
uniform float _Rolls = 0.0;                 // how many frames it has rolled on
uniform float _MainTexBias = -0.85;
out vec4 color;

void main()
{
    float rolled = floor(_Rolls) + smoothstep(0.0, 1.0, fract(_Rolls));
    float frame = floor(tint.r * 255.0 + 0.5) + floor(0.5 - _MainTex_Offset.y * _Frames) + mod(rolled, _Frames);
    // A little inside the frame, or its neighbours would show at the edges.
    vec2 at = vec2(spot.x, (frame + mix(0.04, 0.96, spot.y)) / _Frames);
    color = vec4(framed(texture(_MainTex, at, _MainTexBias).rgb, world), 1.0);
}
