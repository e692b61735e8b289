// The air behind the ball: a bright core in a soft sheath, which turns from the ball's white to warm gold as it fades.
in vec2 spot;       // from the tail to the ball, and across
in vec4 tint;
uniform vec4 _Tail = vec4(1.0, 0.62, 0.30, 1.0);
out vec4 color;

void main()
{
    float middle = 1.0 - abs(spot.y * 2.0 - 1.0);
    float alpha = min(1.0, tint.a * (smoothstep(0.0, 0.5, middle) * 0.75 + middle * middle * 0.7));
    vec3 paint = mix(_Tail.rgb, tint.rgb, clamp(spot.x * 0.8 + middle * 0.45, 0.0, 1.0));
    color = vec4(paint * alpha, alpha);
}
