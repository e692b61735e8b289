// The net gives way to the ball. Seen from the front a bulge hides,
// so it is also drawn together around the ball, and swings in its own plane.
layout(location = 0) in vec3 corner;
layout(location = 1) in vec3 outwards;  // the way in which it gives, or nothing where it is tied
layout(location = 2) in vec2 cornerSpot;
uniform mat4 view;
uniform mat4 place;
uniform vec4 _Pocket = vec4(0.0);   // where the ball is in the goal, from the middle of its line, and how deep it lies in the net
uniform float _Reach = 0.0;         // from the ball's middle to the cord around it
uniform vec4 _Wave = vec4(0.0);     // where it was hit first (x, y), how strongly, and how long ago
out vec2 spot;
out float strain;

void main()
{
    vec3 knot = corner;
    float loose = smoothstep(0.0, 0.6, knot.z) * smoothstep(-0.05, 0.2, knot.y) * (1.0 - smoothstep(3.35, 3.7, abs(knot.x)));
    vec2 fromBall = knot.xy - _Pocket.xy, fromHit = knot.xy - _Wave.xy;
    float pocket = _Pocket.w * exp(-dot(fromBall, fromBall) / 0.7);
    float swing = _Wave.z * sin(_Wave.w * 15.0 - length(fromHit) * 3.5) * exp(-length(fromHit) * 0.5 - _Wave.w * 2.6);
    knot.z += loose * (pocket + swing);
    knot.xy += loose * (normalize(fromHit + 1e-4) * swing * 0.4 - fromBall * min(pocket, 0.5));
    // Near posts and bar the net is tight, but the ball stays inside there too.
    vec3 toBall = _Pocket.xyz - knot;
    float ahead = dot(toBall, outwards);
    knot += outwards * max(0.0, ahead + _Reach) * (1.0 - smoothstep(0.2, 1.0, length(toBall - outwards * ahead)));
    spot = cornerSpot;
    strain = loose * (pocket + abs(swing));
    gl_Position = vec4((vec4(knot, 1.0) * place).xyz, 1.0) * view;
}
