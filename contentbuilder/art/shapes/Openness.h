#pragma once
#include "contentbuilder/art/shapes/Shape.h"

namespace content {

// Finds how much light gets to each corner: less in folds, under things and near the ground that a shape
// stands on. Normals are shorter where it is dark, which the game's shader reads.
void FindOpenness(Shape& shape);

}  // namespace content
