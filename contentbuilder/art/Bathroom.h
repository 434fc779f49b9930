// What water runs through: baths, basins and toilets of all levels of plumbing.
#pragma once
#include "contentbuilder/art/Shape.h"

namespace content {

// Along a side wall, which lies at -z; origin at the wall's foot, in its middle.
Shape Plumbing(int level);
Shape RoundMirror(float radius);  // looks towards +z
Shape BathroomMirror(int level);  // on the wall over the basin

}  // namespace content
