// A line in its own colour. Its outermost pixel fades, or flat curves would show steps.
in vec2 spot;       // along, and across
in vec4 tint;
uniform vec4 _TintColor = vec4(1.0);
out vec4 color;

void main()
{
    vec4 paint = tint * _TintColor;
    float pixel = clamp(fwidth(spot.y), 1e-4, 0.35);
    float alpha = paint.a * clamp((0.5 - abs(spot.y - 0.5)) / pixel, 0.0, 1.0);
    color = vec4(paint.rgb * alpha, alpha);
}
