/*
 * Lays flat pieces on slopes and walls: a Spot turns local x, y and lift into points, and the
 * faces are turned towards its up.
 */
#include "contentbuilder/art/houses/Patches.h"

#include <cmath>

#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Building.h"

namespace content::houses {

void AddRectangle(Shape& all, const Spot& spot, const Vector2& from, const Vector2& to, float lift) {
  FaceToward(all,
             {spot.Beside(from.x, from.y, lift), spot.Beside(to.x, from.y, lift),
              spot.Beside(to.x, to.y, lift), spot.Beside(from.x, to.y, lift)},
             spot.up);
}

void AddBlotch(Shape& all, const Spot& spot, float wide, float deep, float lift, unsigned seed) {
  constexpr unsigned corners = 9;
  auto Rim = [&](unsigned i) {
    // i % corners lets Rim(9) take the same reach as Rim(0), so the uneven outline closes.
    const float angle = 6.2832f * float(i) / corners,
                reach = 0.88f + 0.16f * Noise::Random(seed, i % corners);
    return spot.Beside(wide * reach * std::cos(angle), deep * reach * std::sin(angle), lift);
  };
  for (unsigned i = 0; i < corners; ++i)
    FaceToward(all, {Rim(i), Rim(i + 1), spot.Beside(0, 0, lift)}, spot.up);
}

bool IsWithin(const Vector2& a, const Vector2& b, const Vector2& c, const Vector2& at) {
  auto Side = [&](const Vector2& from, const Vector2& to) {
    return (to.x - from.x) * (at.y - from.y) - (to.y - from.y) * (at.x - from.x);
  };
  const float first = Side(a, b), second = Side(b, c), third = Side(c, a);
  // Accepting all signs positive or all negative makes the winding of a, b and c irrelevant. Zero
  // fits both, so points on an edge count as within.
  return (first >= 0 && second >= 0 && third >= 0) || (first <= 0 && second <= 0 && third <= 0);
}

}  // namespace content::houses
