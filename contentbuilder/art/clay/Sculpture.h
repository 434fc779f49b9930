// Meshes of what is modelled from soft solids, for things that stand in a room as well as in pictures.
#pragma once
#include "contentbuilder/art/clay/Clay.h"
#include "contentbuilder/art/shapes/Shape.h"

namespace content::clay {

// Faces +z as its photograph does, with darker colours where parts meet. Triangles are about as long as a
// `detail`th of their part. Where it may have only so many triangles, what is too small to be seen is left
// out.
Shape Sculpture(const clay::Model& model, float detail = 14, int triangles = 0);
// For what is looked at from near: it keeps its form and whatever is drawn on it.
Shape FineSculpture(const clay::Model& model, int triangles, float detail = 60);

}  // namespace content::clay
