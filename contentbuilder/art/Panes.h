// What one sees in the windows of houses.
#pragma once
#include <string_view>

#include "contentbuilder/art/Building.h"

namespace content {

enum class Hour { Day, Evening };

// By day the sky and trees lie on the glass, and in the evening one looks into a warm room, out of focus. It
// covers a window whose wall is at z = 0.
void Room(Shape& window, const Opening& opening, unsigned number, Hour hour, float lift);

// The light of lamps and windows on what is around them: soft, and strongest in its middle.
void PoolOnGround(Shape& light, const Vector3& middle, float halfWidth, float halfDepth, float turn = 0);
void PoolOnWall(Shape& light, const Vector3& middle, float halfWidth, float halfHeight, float strength = 1);

}  // namespace content
