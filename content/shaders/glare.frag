// A hot core, a wide halo and a level streak. It only adds light.
in vec2 spot;
in float strength;
uniform vec4 _Color = vec4(0.72, 0.82, 1.0, 1.0);
out vec4 color;

void main()
{
    float halo = max(0.0, 1.0 - length(spot));
    float core = max(0.0, 1.0 - length(spot * vec2(2.4, 3.6)));
    float streak = max(0.0, 1.0 - abs(spot.y) * 16.0) * (1.0 - abs(spot.x));
    color = vec4((_Color.rgb * (halo * halo * 0.62 + streak * streak * 0.35) + core * core * 0.9) * strength, 0.0);
}
