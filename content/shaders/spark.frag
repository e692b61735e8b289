// A round soft grain.
in vec2 spot;
in vec4 tint;
uniform vec4 _TintColor = vec4(1.0);
uniform float _Softness = 0.6;
uniform float _Additive = 0.0;
out vec4 color;

void main()
{
    vec4 paint = tint * _TintColor;
    float alpha = paint.a * smoothstep(0.0, _Softness, 1.0 - length(spot * 2.0 - 1.0));
    color = vec4(paint.rgb * alpha, alpha * (1.0 - _Additive));
}
