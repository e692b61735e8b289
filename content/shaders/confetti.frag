// A scrap of paper. Close to the lens it would be a slab, and is not shown.
in vec2 spot;
in vec4 tint;
out vec4 color;

const float NEAREST = 7.0, NEAR = 10.0;     // metres

void main()
{
    float alpha = tint.a * step(abs(spot.y - 0.5), 0.34) * smoothstep(NEAREST, NEAR, 1.0 / gl_FragCoord.w);
    color = vec4(tint.rgb * alpha, alpha);
}
