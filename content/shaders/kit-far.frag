#define FAR
#include "kit.frag"
