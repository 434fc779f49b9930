#pragma once
#include <functional>

#include "contentbuilder/art/shapes/Shape.h"

namespace content {

// Takes triangles away until about so many are left, the least visible first.
void Simplify(Shape& shape, int triangles);

// Takes away the faces that are meant, told by their three corners.
using WhichFaces = std::function<bool(const Vertex* face)>;
void TakeFaces(Part& part, const WhichFaces& areMeant);
void TakeFaces(Shape& shape, const WhichFaces& areMeant);
// Those all of whose corners lie there.
void TakeFacesWithin(Shape& shape, const std::function<bool(const Vertex& corner)>& liesThere);

// Rounds what is meant to be round: neighbouring faces share a normal unless they meet at a sharper edge.
void SmoothNormals(Shape& shape, float sharpestDegrees = 40);

}  // namespace content
