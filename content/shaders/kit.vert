#include "corner.glsl"
#include "build.glsl"

void main() { put(built(corner)); }
