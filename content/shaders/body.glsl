// What all parts of a footballer have in common. They are painted from the place where a point was on the sculpture, so edges are sharp at any size.
in vec3 rest;
in vec3 world;
in vec3 normal;
in vec4 tint;               // red tells the part, green how much sky the point sees
out vec4 color;

const int SKIN = 0, SHIRT = 1, SHORTS = 2, SOCKS = 3, SLEEVES = 4, GLOVES = 5;
const vec2 SHOULDER = vec2(0.180, 1.405), ARM_WAY = vec2(0.669, -0.743);

int part() { return int(tint.r * 255.0 + 0.5); }

// The edge of a painted shape, as sharp as the picture allows.
float inside(float distance) { return clamp(0.5 - distance / max(fwidth(distance), 1e-5), 0.0, 1.0); }
float line(float distance, float width) { return inside(abs(distance) - width); }

// How far down the arm a point is, in metres from the shoulder.
float alongArm() { return dot(vec2(abs(rest.x), rest.y) - SHOULDER, ARM_WAY); }

// Thin detail fades out before it flickers.
float fine() { return clamp(1.6 - length(fwidth(rest)) * 250.0, 0.0, 1.0); }

// Bends the normal as if the surface had the given height in metres.
vec3 emboss(vec3 n, float height)
{
    vec3 dx = dFdx(world), dy = dFdy(world), rx = cross(dy, n), ry = cross(n, dx);
    float area = dot(dx, rx);
    return normalize(abs(area) * n - sign(area) * (dFdx(height) * rx + dFdy(height) * ry));
}

void finish(vec3 c, float height, float gloss, float sharpness, float warmth)
{
    vec3 n = normalize(normal);
    // The inside of sleeves and shorts.
    if (dot(n, eye - world) < 0.0 && !gl_FrontFacing) { n = -n; c *= 0.45; }
    if (height != 0.0) n = emboss(n, height);
    vec3 light = lit(c, n, world, gloss, sharpness, 0.30, tint.g);
    light += c * c * vec3(0.22, 0.06, 0.03) * warmth * tint.g;
    color = vec4(seen(light, world), 1.0);
}
