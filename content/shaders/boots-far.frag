#define FAR
#include "boots.frag"
