// What one sees in the windows of houses.
#pragma once
#include "contentbuilder/art/shapes/Building.h"

namespace content::houses {

enum class PaneHour { Day, Evening };

// One looks into a warm room, out of focus. By day something stands on its sill, and a little sky lies on the
// glass. It covers a window whose wall is at z = 0.
void RoomBehind(Shape& window, const Opening& opening, unsigned number, PaneHour hour, float lift);

// The light of lamps and windows on what is around them, soft and strongest in its middle. The game shows it
// in the evening.
inline constexpr std::string_view kInEvening = "art/pool";
void PoolOnGround(Shape& light, const Vector3& middle, float halfWidth, float halfDepth);
void PoolOnWall(Shape& light, const Vector3& middle, float halfWidth, float halfHeight, float strength = 1);

}  // namespace content::houses
