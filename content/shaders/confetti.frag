// A scrap of paper.
in vec2 spot;
in vec4 tint;
out vec4 color;

void main()
{
    float alpha = tint.a * step(abs(spot.y - 0.5), 0.34);
    color = vec4(tint.rgb * alpha, alpha);
}
