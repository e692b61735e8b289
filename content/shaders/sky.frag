in vec3 way;
uniform vec4 _Top = vec4(0.10, 0.13, 0.33, 1.0);
uniform vec4 _Horizon = vec4(0.44, 0.36, 0.55, 1.0);
uniform vec4 _Bottom = vec4(0.05, 0.07, 0.15, 1.0);
out vec4 color;

void main()
{
    float height = normalize(way).y;
    color = vec4(height > 0.0 ? mix(_Horizon.rgb, _Top.rgb, pow(height, 0.55)) : mix(_Horizon.rgb, _Bottom.rgb, min(1.0, -height * 6.0)), 1.0);
}
