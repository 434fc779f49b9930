// Flat pieces that lie on slopes and walls.
#pragma once
#include "contentbuilder/art/shapes/Shape.h"

namespace content::houses {

// A place with its directions; down is along the slope.
struct Spot {
  Vector3 at, up, across, down;

  Vector3 Beside(float x, float y, float lift) const { return at + across * x + down * y + up * lift; }
};
// On a wall that looks towards +z, upright.
inline constexpr Spot kOnWall{{}, Vector3::Forward(), Vector3::Right(), Vector3::Up()};

void AddRectangle(Shape& all, const Spot& spot, const Vector2& from, const Vector2& to, float lift);
// Uneven and round.
void AddBlotch(Shape& all, const Spot& spot, float wide, float deep, float lift, unsigned seed);

bool IsWithin(const Vector2& a, const Vector2& b, const Vector2& c, const Vector2& at);

}  // namespace content::houses
