// The net gives way to the ball. Seen from the front a bulge hides, so the net is also drawn together around the ball, and swings in its own plane.
layout(location = 0) in vec3 corner;
layout(location = 2) in vec2 cornerSpot;
uniform mat4 view;
uniform mat4 place;
uniform vec4 _Pocket = vec4(0.0);   // where the ball lies in it, from the middle of the goal line, and how deep
uniform vec4 _Wave = vec4(0.0);     // where it was hit first (x, y), how strongly, and how long ago
out vec2 spot;
out vec3 world;

void main()
{
    vec3 p = corner;
    float loose = smoothstep(0.0, 0.5, p.z) * smoothstep(0.0, 0.4, p.y) * smoothstep(3.68, 3.2, abs(p.x));
    vec2 away = p.xy - _Pocket.xy, from = p.xy - _Wave.xy;
    float near = exp(-dot(away, away) / 0.4);
    float swing = _Wave.z * sin(length(from) * 3.5 - _Wave.w * 15.0) * exp(-length(from) * 0.5 - _Wave.w * 2.6);
    p.z += loose * (_Pocket.w * near + swing);
    p.xy += loose * (normalize(from + 1e-4) * swing * 0.6 - away * min(_Pocket.w * 1.3, 0.6) * near);
    spot = cornerSpot;
    world = (vec4(p, 1.0) * place).xyz;
    gl_Position = vec4(world, 1.0) * view;
}
