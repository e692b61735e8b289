// The dark of the ground right below something.
in vec2 spot;
in vec4 tint;
out vec4 color;

void main()
{
    vec2 at = spot * 2.0 - 1.0;
    float near = max(0.0, 1.0 - dot(at, at));
    color = vec4(0.0, 0.0, 0.0, tint.a * near * near);
}
