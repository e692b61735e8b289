#define FAR
#include "hair.frag"
