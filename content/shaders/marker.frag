// A bright ring on the grass with a glow inside it.
in vec2 spot;
uniform vec4 _Color = vec4(1.0, 0.83, 0.42, 1.0);
out vec4 color;

const float RING = 0.74, HALF_WIDTH = 0.06;

void main()
{
    float away = length(spot * 2.0 - 1.0), soft = fwidth(away);
    float ring = 1.0 - smoothstep(HALF_WIDTH - soft, HALF_WIDTH + soft, abs(away - RING));
    float glow = 0.4 * smoothstep(0.2, RING, away) * (1.0 - smoothstep(RING, 1.0, away));
    float cover = max(ring, glow) * _Color.a;
    color = vec4(_Color.rgb * cover, cover);
}
