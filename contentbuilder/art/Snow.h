#pragma once
#include "contentbuilder/art/Shape.h"

namespace content {

// What lies on roofs and other high places in winter: it has slipped away so far from their edges and ridges,
// and hangs down in waves where there is room. Roofs too small for that, such as those of dormers, stay free,
// or keep more of it.
Shape SnowOn(const Shape& building, float bare = 0.5f, bool onDormers = false);

}  // namespace content
