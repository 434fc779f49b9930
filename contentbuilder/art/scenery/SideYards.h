// What people grow and enjoy beside their houses, where lawns would lie bare. It is seen from above.
#pragma once
#include "contentbuilder/art/shapes/Shape.h"

namespace content::scenery {

inline constexpr float kSideYard = 4.8f;  // its width; it is three times as long, along z

enum class SideYard { Flowers, Pool, Lavender, Rink, Igloo, Snowmen, kCount };  // the last ones in winter
Shape DrawSideYard(SideYard kind);

// Where somebody went through the snow between two places.
void AddFootprints(Shape& ground, const Vector3& from, const Vector3& to);

}  // namespace content::scenery
