// What rain, wind and years do to the outside of a house.
#pragma once
#include "contentbuilder/art/shapes/Shape.h"

namespace content::houses {

// Bare laths where shingles have slipped away, moss along the eaves and, where no quilt lies over the leak,
// shingles of another roof. Its own are a part of the material kRoof, whose corners tell how their tones
// differ from its paint. All of it keeps clear of what lies there already.
Shape WornShingles(const Shape& roofing, const std::vector<Bounds>& taken, bool isQuilted);
// Rust, and sheets that somebody has nailed on it.
Shape WornMetal(const Shape& roofing, const std::vector<Bounds>& taken);

// Where rain came through, so far aside as a share of the width, on a slope that one sees from the street.
Shape QuiltOnRoof(const Shape& roofing, float aside);

// With a stork and its young.
Shape StorkNest();

// Wide patches of bare boards where the paint has come off these parts of walls, and a loose one. They keep
// clear of doors and windows.
Shape PeeledWalls(const Shape& walls, std::string_view material, const std::vector<Bounds>& openings);

// One such place. Looks towards +z, around its middle, which lies between two boards.
Shape PeeledPaint(float wide, float high, unsigned seed);

// Hangs over the top of a wall, with its upper edge at 0. Looks towards +z.
Shape HangingQuilt(float wide, float high);

// Some of its balusters are missing, others hang askew.
Shape BrokenRailing(const Vector3& from, const Vector3& to, std::string_view color);

// Rain has splashed earth against whatever stands on the ground.
void SoilFeet(Shape& shape);

// Where plaster has fallen from a wall. Looks towards +z, around its middle.
Shape BareBricks(float wide, float high, unsigned seed);

}  // namespace content::houses
