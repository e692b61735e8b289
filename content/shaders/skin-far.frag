#define FAR
#include "skin.frag"
