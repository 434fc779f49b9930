// The slopes of roofs on which snow lies.
#pragma once
#include <array>
#include <vector>

#include "contentbuilder/art/shapes/Shape.h"

namespace content {

using SnowCorner = std::array<int, 3>;  // corners that lie as close as this are one
SnowCorner SnowCornerOf(const Vector3& at);

// One even side of a roof.
struct Slope {
  std::vector<Vector3> outline;
  Vector3 up, middle;
  float width = 0;

  const Vector3& After(size_t corner) const { return outline[(corner + 1) % outline.size()]; }
  bool HasSide(const Vector3& from, const Vector3& to) const;

  // Seen from above.
  bool Covers(const Vector3& at) const;
  float Away(const Vector3& at) const;

  Vector3 At(float x, float z) const;
};

// Whatever looks up that much and is so wide, without skylights and the lowest tiles of bent roofs.
std::vector<Slope> SnowySlopes(const Shape& building, float steepest, float narrowest);

}  // namespace content
