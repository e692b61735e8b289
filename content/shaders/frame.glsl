// What the renderer tells every shader. In all of them the point comes first: "point * matrix".
uniform mat4 view;          // from the world into the picture
uniform mat4 pixels;        // and back
uniform vec3 eye;
uniform float time;         // real seconds
uniform float gameTime;     // seconds that stand still with the match
uniform vec3 sun;           // the direction to the light
uniform vec3 sunLight;
uniform vec3 skyLight;
uniform vec3 groundLight;
uniform vec3 fogColor;
uniform vec2 fogRange;      // metres from the eye: none before the first, nothing else after the second
uniform vec3 lens;          // the size of a pixel as a share of the picture (x, y), and how dark the corners are

float haze(vec3 place) { return clamp((length(eye - place) - fogRange.x) / (fogRange.y - fogRange.x), 0.0, 1.0); }

// How much light is left at a place in the picture, which runs from -1 to 1.
float vignette(vec2 at) { return 1.0 - lens.z * 0.5 * dot(at, at); }
