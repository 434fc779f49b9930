// Furnishes a room by rule: beds and sofas along the outer wall, tables in the middle with chairs around
// them, plants in the corners, and a way left free in front of every door.
#pragma once
#include <string>
#include <vector>

#include "contentbuilder/Lists.h"
#include "contentbuilder/art/Shape.h"

namespace content {

struct Placed {
  const Item* item;
  Vector3 at;
  float turn = 0;
  int belongsTo = -1;  // for decor: the number of the piece that it stands on
};

// The room's middle lies at 0, its outer wall at -z. Items without room are left out.
std::vector<Placed> Furnish(const std::vector<const Item*>& items, const std::string& roomKind, int roomWidth,
                            int look);

}  // namespace content
