// What rain, wind and years do to the outside of a house.
#pragma once
#include "contentbuilder/art/Shape.h"

namespace content {

// Moss and leaves on the upper sides of these parts of a roof.
Shape MossyRoof(const Shape& roofing, std::string_view material);

// Gaps between its shingles; on metal rust, and sheets that somebody has nailed on it.
Shape WornRoof(const Shape& roofing, std::string_view material, bool isMetal);

// Where rain came through: a hole with its laths, and a sheet. On a slope that one sees from the street.
Shape PatchedRoof(const Shape& roofing, std::string_view material);

// Where plaster has fallen from a wall. Looks towards +z, around its middle.
Shape BareBricks(float wide, float high, unsigned seed);

}  // namespace content
