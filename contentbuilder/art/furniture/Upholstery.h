// The soft furniture, in which one knows a style first.
#pragma once
#include "contentbuilder/Craft.h"
#include "contentbuilder/art/shapes/Shape.h"

namespace content::furniture {

Shape Seat(float width, int places, const Craft& craft);  // armchair or sofa
Shape Bed(const Craft& craft);
// Lies on a seat, with a cord in its seam.
void AddPad(Shape& shape, std::string_view color, std::string_view piping, const Vector3& min,
            const Vector3& max);
Shape Rug(float width, float depth, Craft::Rug pattern);  // some are round
Shape RoundRug(float radius, std::string_view color, std::string_view ring);
Shape Pile(const Shape& rug);  // the loops of its wool, to lie over it
Shape WithPile(Shape rug);

}  // namespace content::furniture
