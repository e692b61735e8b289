// White cord. Far away the meshes melt into a thin veil.
in vec2 spot;
uniform vec4 _Color = vec4(0.88, 0.91, 1.0, 0.8);
uniform float _Cord = 0.07;     // as a share of a mesh
out vec4 color;

void main()
{
    vec2 soft = max(fwidth(spot), vec2(1e-4)), part = abs(fract(spot) - 0.5);
    vec2 cord = clamp((part - 0.5 + _Cord) / soft + 0.5, 0.0, 1.0) * clamp(1.0 - soft * 1.2, 0.0, 1.0) + 2.0 * _Cord * clamp(soft * 1.2, 0.0, 1.0);
    float alpha = _Color.a * max(cord.x, cord.y);
    color = vec4(_Color.rgb * alpha, alpha);
}
