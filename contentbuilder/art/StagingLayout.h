// Furnishes a room by rule: beds and sofas under the windows, tall pieces at the wall that one sees on
// entering, tables with chairs around them, and a way left free in front of every door.
#pragma once
#include <string>
#include <vector>

#include "contentbuilder/Houses.h"
#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Shape.h"

namespace content {

struct Ground {
  float left, right, back, front;

  bool Overlaps(const Ground& o) const {
    return left < o.right && o.left < right && back < o.front && o.back < front;
  }
};

// One staging set serves all rooms of a kind, width and arrangement in a row. This is what it meets in any of
// them: the room's middle lies at 0, its outer wall at -z.
struct RoomShell {
  std::string kind;
  float seen = seenSide;         // at which side the wall is that one looks at
  int arrangement = 0;           // 0: below the windows; 1: along the wall that one sees; 2: in a corner
  float half = 0, deep = 0;      // from the middle to the faces of the walls
  std::vector<Ground> taken;     // doorways, stairs, baths and fireplaces
  std::vector<float> fires;      // at which sides fireplaces stand
  std::vector<Ground> ways;      // that those who come in take: better left free
  std::vector<Ground> bright;    // before windows: nothing tall stands there
  std::vector<Opening> windows;  // of the outer wall
  bool hasStair = false;         // that comes up here
};
RoomShell ShellOf(const Lists& lists, const PlanRoom& room);

struct Placed {
  const Item* item;
  Vector3 at;
  float turn = 0;
  int belongsTo = -1;  // for decor: the number of the piece that it stands on
};

Ground GroundBelow(const Placed& piece, const Style& style);

// Items without room are left out. Where an arrangement has no room for all, the first one is taken.
std::vector<Placed> Furnish(const std::vector<const Item*>& items, const RoomShell& shell,
                            const Style& style);

}  // namespace content
