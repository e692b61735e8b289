#include "corner.glsl"
#include "jaw.glsl"

void main() { put(withJaw(corner)); }
