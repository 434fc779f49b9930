// Green things in pots, for rooms: each style has a kind and a pot of its own.
#pragma once
#include "contentbuilder/Craft.h"
#include "contentbuilder/art/shapes/Shape.h"

namespace content::furniture {

// So wide that it fits where others have stood.
Shape HousePlant(const Craft& craft, float width);
Shape SecondPlant(const Craft& craft, float width);  // another kind, for who has one already

Shape CutFlowers(const Craft& craft);  // for a table
void Leaves(Shape& shape, std::string_view color, const Vector3& middle, float size, unsigned seed = 1);

}  // namespace content::furniture
