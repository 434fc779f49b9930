// What fills the alcove below the stairs. It runs along x towards their top, with its open front at z = 0.
#pragma once
#include "contentbuilder/art/shapes/Shape.h"

namespace content::signatures {

// Where it begins, where coats would hang, and its end; how deep it is, and how high its floor lies.
inline constexpr float kAlcoveFrom = -1.1f, kAlcoveMiddle = -0.36f, kAlcoveHigh = 0.4f, kAlcoveTo = 1.365f,
                       kAlcoveDepth = 0.42f, kAlcoveFloor = 0.1f;
float AlcoveHeight(float x);

Shape CoatsBelowStairs();
Shape PianoBelowStairs();
Shape AquariumBelowStairs();
Shape BedBelowStairs();  // with a lamp for reading, and a cat

}  // namespace content::signatures
