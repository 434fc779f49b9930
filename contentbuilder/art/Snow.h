#pragma once
#include "contentbuilder/art/Shape.h"

namespace content {

inline constexpr Color kSnow{0.925f, 0.97f, 1, 1};

// What lies on roofs and other high places in winter, thick and soft. It has slipped away so far from their
// edges, more here and less there. It is made of squares so wide.
Shape SnowOn(const Shape& building, float bare = 0.5f, float step = 1);

// The same for a roof that one stands before.
Shape ThickSnow(const Shape& roofing);

}  // namespace content
