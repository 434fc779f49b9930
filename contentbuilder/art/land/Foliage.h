// Masses of leaves: few large clumps, light above and deep between them.
#pragma once
#include <vector>

#include "contentbuilder/art/shapes/Shape.h"

namespace content::land {

struct Lump {
  Vector3 at, radii;
  float straight = 0;  // a hedge with leaves goes on so far to both sides, along x
};

// Each clump is round with so many sides: 12 from afar, 14 from near, 18 before the sky. With less than 10 it
// is smooth. It is open below, unless somebody may look up at it.
void AddFoliage(Shape& shape, const std::vector<Lump>& lumps, const Color& color, int sides,
                bool isOpen = true, bool hasLeaves = true);
void AddBlossom(Shape& shape, const Vector3& at, const Vector3& facing, float size, const Color& color);
// Flowers on what looks up, one on each of so many corners.
void AddBlossoms(Shape& shape, const Shape& leaves, const Color& color, float size, int apart);

// A long leaf that hangs over, seen from both sides: light shines through it. It has a half width at each
// point of its spine.
struct Blade {
  std::vector<Vector3> spine;
  std::vector<float> half;
};
void AddBlade(Shape& shape, const Blade& blade, const Color& color);
void AddFrond(Shape& shape, const Blade& blade, const Color& color);  // the same, folded along its rib

}  // namespace content::land
