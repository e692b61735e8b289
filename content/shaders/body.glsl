// What all parts of a footballer have in common. They are painted by the place that a point has on the sculpture, in metres,
// so edges are sharp at any size.
// Software drawing pays for every branch in every pixel, so with FAR defined each shader leaves out what would be too small to see.
in vec3 rest;
in vec3 world;
in vec3 normal;
in vec2 spot;
in vec4 tint;               // red tells the part, green how much sky the point sees
out vec4 color;

// As in tools/Forge/Sculpting/Piece.cs.
const int SKIN = 0, SHIRT = 1, SHORTS = 2, SOCKS = 3, SLEEVES = 4, GLOVES = 5, BOOTS = 6, HEAD = 7, HAIR = 8, CURLS = 9;

// Metres of the sculpture in one pixel. Every shader measures it first.
float pixel;
void measurePixel() { pixel = max(0.5 * (length(dFdx(rest)) + length(dFdy(rest))), 1e-5); }

int part() { return int(tint.r * 255.0 + 0.5); }

// From 1 at the first value down to 0 at the second.
float fall(float from, float to, float x) { return 1.0 - smoothstep(from, to, x); }

// The edge of a painted shape, as sharp as the picture allows.
float inside(float distance) { return clamp(0.5 - distance / pixel, 0.0, 1.0); }
float line(float distance, float halfWidth) { return inside(distance - halfWidth) - inside(distance + halfWidth); }

// Detail of this size fades out before it flickers.
float visible(float size) { return fall(0.35 * size, size, pixel); }

float chance(float n) { return fract(sin(n * 12.9898) * 437.585); }

// Smooth noise from -1 to 1, about one bump for each unit.
float noise(float x) { return 2.0 * mix(chance(floor(x)), chance(floor(x) + 1.0), smoothstep(0.0, 1.0, fract(x))) - 1.0; }
float grain(vec3 p)
{
    vec3 waves = sin(p * 3.1 + 1.9 * sin(p.yzx * 2.3 + 1.7 * sin(p.zxy * 1.3)));
    return (waves.x + waves.y + waves.z) / 3.0;
}

// Floodlights stand all round the pitch: whichever way he faces, some light him from the front and others draw his outline.
vec3 floodlit(vec3 c, float gloss, float sharpness)
{
    const float WRAP = 0.35;
    vec3 n = normalize(normal), towards = normalize(eye - world);
    vec3 front = normalize(towards + vec3(0.0, 0.75, 0.0) + 0.6 * vec3(-towards.z, 0.0, towards.x));
    float openness = tint.g * tint.g;
#ifdef FAR
    float direct = max(0.0, (dot(n, sun) + WRAP) / (1.0 + WRAP));
    vec3 light = c * c * (mix(groundLight, skyLight, n.y * 0.5 + 0.5) * openness + sunLight * direct);
    float spark = 0.12 * gloss;
#else
    // The inside of sleeves and shorts.
    if (!gl_FrontFacing && dot(n, towards) < -0.2) openness *= 0.25;
    vec3 light = lit(c, n, world, gloss * 0.6, sharpness, WRAP, openness);
    float spark = 0.5 * gloss * pow(max(dot(n, normalize(front + towards)), 1e-4), sharpness);
#endif
    float fill = max(dot(n, front), 0.0) * fall(-0.4, 1.3, dot(n, sun));
    float grazing = 1.0 - clamp(dot(n, towards), 0.0, 1.0);
    float outline = grazing * grazing * grazing * smoothstep(-0.5, 0.6, n.y);
    return light * 0.92 + sunLight * openness * (c * c * fill + spark + outline * (0.07 + 0.36 * c * c));
}

void show(vec3 light) { color = vec4(seen(light, world), 1.0); }
