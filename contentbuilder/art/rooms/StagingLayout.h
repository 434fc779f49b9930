// Furnishes a room by rule: beds and sofas under the windows, tall pieces at the wall that one sees on
// entering, tables with chairs around them, and a way left free in front of every door.
#pragma once
#include <vector>

#include "contentbuilder/art/furniture/RoomShell.h"

namespace content::rooms {

struct Placed {
  const Item* item;
  Vector3 at;
  float turn = 0;
  int belongsTo = -1;  // for decor: the number of the piece that it stands on
};

Area GroundBelow(const Placed& piece, const Style& style);

// Items without room are left out. Where an arrangement has no room for all, the first one is taken.
std::vector<Placed> Furnish(const std::vector<const Item*>& items, const furniture::RoomShell& shell,
                            const Style& style);

}  // namespace content::rooms
