#include "corner.glsl"
#include "face.glsl"

void main() { put(face(corner)); }
