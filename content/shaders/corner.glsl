layout(location = 0) in vec3 corner;
layout(location = 1) in vec3 cornerNormal;
layout(location = 2) in vec2 cornerSpot;
layout(location = 3) in vec4 cornerColor;
layout(location = 4) in vec4 cornerBones;
layout(location = 5) in vec4 cornerWeights;
uniform mat4 view;
uniform mat4 place;
uniform vec4 bones[192];    // three rows each
out vec3 rest;              // the corner as it was modelled
out vec3 world;
out vec3 normal;
out vec2 spot;
out vec4 tint;

// Puts a corner where it belongs. Shaders may reshape it before.
void put(vec3 shaped)
{
    rest = corner;
    spot = cornerSpot;
    tint = cornerColor;
#ifdef BONES
    vec4 x = vec4(0.0), y = vec4(0.0), z = vec4(0.0);
    float pull = 0.0;
    for (int i = 0; i < BONES; i++)
    {
        int bone = int(cornerBones[i] + 0.5) * 3;
        x += bones[bone] * cornerWeights[i];
        y += bones[bone + 1] * cornerWeights[i];
        z += bones[bone + 2] * cornerWeights[i];
        pull += cornerWeights[i];
    }
    vec4 point = vec4(shaped, 1.0) / pull;
    world = vec3(dot(x, point), dot(y, point), dot(z, point));
    normal = vec3(dot(x.xyz, cornerNormal), dot(y.xyz, cornerNormal), dot(z.xyz, cornerNormal));
#else
    world = (vec4(shaped, 1.0) * place).xyz;
    normal = cornerNormal * mat3(place);
#endif
    gl_Position = vec4(world, 1.0) * view;
}
