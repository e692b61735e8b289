in vec3 way;
uniform vec4 _Top = vec4(0.10, 0.13, 0.33, 1.0);
uniform vec4 _Horizon = vec4(0.44, 0.36, 0.55, 1.0);
uniform vec4 _Bottom = vec4(0.05, 0.07, 0.15, 1.0);
out vec4 color;

void main()
{
    float height = normalize(way).y;
    vec3 above = mix(_Horizon.rgb, _Top.rgb, pow(max(height, 1e-4), 0.55));
    color = vec4(mix(above, _Bottom.rgb, clamp(-height * 6.0, 0.0, 1.0)), 1.0);
}
