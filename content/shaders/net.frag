// White cord. Far away the meshes melt into a thin veil.
in vec2 spot;
in float strain;
uniform vec4 _Color = vec4(0.90, 0.93, 1.0, 0.85);
uniform float _Cord = 0.055;    // its thickness as a share of a mesh
out vec4 color;

void main()
{
    vec2 pixel = max(fwidth(spot), vec2(1e-4)), drawn = max(vec2(_Cord), pixel);
    vec2 toCord = abs(fract(spot + 0.5) - 0.5);
    vec2 cord = clamp((drawn * 0.5 - toCord) / pixel + 0.5, 0.0, 1.0) * _Cord / drawn;
    cord = mix(cord, vec2(_Cord), smoothstep(0.3, 0.6, pixel));
    // Cord under strain catches the light, which shows the bulge from the front too.
    float alpha = min(1.0, _Color.a * (cord.x + cord.y - cord.x * cord.y) * (1.1 + strain * 2.5));
    color = vec4(_Color.rgb * alpha, alpha);
}
