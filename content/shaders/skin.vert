#include "corner.glsl"
#include "face.glsl"
uniform float _Gloves = 0.0;

void main()
{
    bool isHand = int(cornerColor.r * 255.0 + 0.5) == 1;
    put(face(corner) + (isHand ? cornerNormal * 0.006 * _Gloves : vec3(0.0)));
}
