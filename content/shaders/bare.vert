#include "skin.vert"
