// The shop of real furniture: what its hall is put together from. Walls are drawn with their back at z = 0,
// looking towards +z, and repeat every four units.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "contentbuilder/art/shapes/Shape.h"

namespace content::landmarks {

std::vector<std::string> ShopPieces();
Shape DrawShopPiece(const std::string& name);

// In one colour what players would paint.
Shape Painted(const Shape& shape, std::string_view color);

// Stripes of cloth that end in waves, sloping down towards +z from the middle of its upper edge.
void Awning(Shape& shape, float width, const Vector3& top, float drop, float deep);

}  // namespace content::landmarks
