// The picture of a spectator holds no colours, only how much of shirt, skin and trim each pixel shows.
in vec2 spot;
flat in vec3 shirt;
flat in vec3 skin;
flat in vec3 trim;
flat in vec3 shade;
uniform sampler2D _People;
out vec4 color;

void main()
{
    vec4 share = texture(_People, spot, -0.4);
    color = vec4(shirt * share.r + skin * share.g + trim * share.b + shade * share.a, share.a);
}
