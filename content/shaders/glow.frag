// Shines in its own colour over what is behind.
in vec2 spot;
in vec4 tint;
uniform vec4 _TintColor = vec4(1.0);
uniform sampler2D _MainTex;
uniform float _Additive = 0.0;  // 1 adds its light to what is behind instead of covering it
out vec4 color;

void main()
{
    vec4 paint = tint * _TintColor, picture = texture(_MainTex, spot);
    color = vec4(picture.rgb * paint.rgb * paint.a, picture.a * paint.a * (1.0 - _Additive));
}
