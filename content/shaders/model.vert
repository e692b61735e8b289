#include "corner.glsl"

void main() { put(corner); }
