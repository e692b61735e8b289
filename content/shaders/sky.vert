layout(location = 0) in vec3 corner;
uniform mat4 pixels;
uniform vec3 eye;
out vec3 way;

void main()
{
    vec4 far = vec4(corner.xy, 1.0, 1.0) * pixels;
    way = far.xyz / far.w - eye;
    gl_Position = vec4(corner.xy, 1.0, 1.0);
}
