#pragma once
#include "contentbuilder/art/Shape.h"

namespace content {

// Takes triangles away until about so many are left, the least visible first.
void Simplify(Shape& shape, int triangles);

// Rounds what is meant to be round: neighbouring faces share a normal unless they meet at a sharper edge.
void SmoothNormals(Shape& shape, float sharpestDegrees = 40);

}  // namespace content
