// What water runs through: baths, basins and toilets of all levels of plumbing.
#pragma once
#include "contentbuilder/art/shapes/Shape.h"

namespace content::furniture {

// Along a side wall, which lies at -z; origin at the wall's foot, in its middle.
Shape Plumbing(int level);
constexpr std::string_view kReflection = "art/mirror";  // has a breath of the wall behind it

// Bent like a swan's neck towards +z.
void AddTap(Shape& shape, const Vector3& foot, float height, float reach);

// Looks towards +z. It is of glass, or of a material that shows what it reflects.
Shape RoundMirror(float radius, std::string_view reflection = "#C5E4EE");
Shape BathroomMirror(int level);  // on the wall over the basin

}  // namespace content::furniture
