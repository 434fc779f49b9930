// What closes the view from a visited house: hills with fields and groves, and woods.
#pragma once
#include "contentbuilder/art/Shape.h"

namespace content {

inline constexpr int kHillRanges = 8;  // around the street
// A few hills side by side, from the middle of the street.
Shape DrawHills(std::string_view color);
Shape DrawWoods();  // before them, and behind the house

}  // namespace content
