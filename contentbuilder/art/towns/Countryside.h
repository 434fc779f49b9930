// What closes the view from a visited house: hills with fields and groves, and woods.
#pragma once
#include "contentbuilder/art/shapes/Shape.h"

namespace content::towns {

inline constexpr int kHillRanges = 8;  // around the street
// A few hills side by side, from the middle of the street.
Shape DrawHills(std::string_view color);
inline constexpr size_t kGroveKinds = 4;
Shape DrawGrove(size_t kind);
Shape DrawWoods();  // a row of them

// What makes one outlook differ from the next.
enum class Crop { Groves, Apples, Vines, Wheat, Woods };
Shape DrawHill(Crop crop);
Shape DrawChurch();
Shape DrawWindmill();
Shape DrawVilla();
Shape DrawLake();
Shape DrawMesa();

}  // namespace content::towns
