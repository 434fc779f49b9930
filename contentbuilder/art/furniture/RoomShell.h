// What furniture meets in a room.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "contentbuilder/Houses.h"
#include "contentbuilder/art/shapes/Building.h"

namespace content::furniture {

// One staging set serves all rooms of a kind, width and arrangement in a row. This is what it meets in any of
// them: the room's middle lies at 0, its outer wall at -z.
struct RoomShell {
  std::string kind;
  float seen = seenSide;         // at which side the wall is that one looks at
  int arrangement = 0;           // 0: below the windows; 1: along the wall that one sees; 2: in a corner
  float half = 0, deep = 0;      // from the middle to the faces of the walls
  std::vector<Area> taken;       // doorways, stairs, baths and fireplaces
  std::vector<float> fires;      // at which sides fireplaces stand
  std::vector<Area> ways;        // that those who come in take: better left free
  std::vector<Area> bright;      // before windows: nothing tall stands there
  std::vector<Opening> windows;  // of the outer wall
  bool hasStair = false;         // that comes up here

  struct Face {
    WallPiece wall;
    bool isBack;
  };
  std::vector<Face> seenWalls;  // the one that one looks at, of each of these rooms

  bool IsNarrow() const { return half < 2; }  // one looks across such a room
  bool IsWide() const { return half > 3.5f; }
};
RoomShell ShellOf(const Lists& lists, const PlanRoom& room);

// Stairs lead up towards the street, and come up there.
inline constexpr Area kStairHole{0.05f, -1.9f, 1.4f, 1.4f};
inline constexpr int kSteps = 13;
inline constexpr float kStepRise = storeyHeight / (kSteps + 1),
                       kStepRun = (kStairHole.front - kStairHole.back) / kSteps;

// Kinds of rooms where one sits, eats and sleeps, and where one cooks and washes.
constexpr bool IsQuiet(std::string_view kind) {
  return kind == "LR" || kind == "DR" || kind == "BDR";
}
constexpr bool IsWet(std::string_view kind) {
  return kind == "KT" || kind == "BTH" || kind == "LD";
}

// How something is turned that has its back to the wall at a side.
constexpr float TurnAt(float side) {
  return 180 + 90 * side;
}

}  // namespace content::furniture
