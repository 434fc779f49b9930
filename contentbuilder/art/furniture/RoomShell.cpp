/*
 * Gathers what one staging set has to respect in all the rooms that it serves. ShellOf fills in
 * the size from the room it is given, then goes through the rooms of all plans and lets a Survey
 * of each match add its walls, sets and stair to the same shell. Positions are first brought into
 * the room's own frame, so that findings from different houses can lie on top of each other. Most
 * lists grow from room to room, but the windows are replaced.
 */
#include "contentbuilder/art/furniture/RoomShell.h"

#include <cmath>

namespace content::furniture {
namespace {

constexpr float kPlaster = 0.12f;  // from the room's edge to the wall's face

// What one room adds to the shell that it shares, in the frame of its furniture.
class Survey {
 public:
  Survey(const Plan& plan, int number, RoomShell& shell)
      : plan_(plan), number_(number), sign_(RoomAt().front ? -1.f : 1.f), shell_(shell) {}

  void AddWalls() {
    // Without this, windows would pile up with each matching room; as it is, those of the last one
    // remain.
    shell_.windows.clear();
    for (const WallPiece& wall : Walls(plan_)) {
      if (wall.ahead != number_ && wall.behind != number_) continue;
      const Vector3 at = Own(wall.position);
      const bool isSide = wall.turn == 90;
      if (isSide && at.x * shell_.seen > 0) shell_.seenWalls.push_back({wall, wall.behind == number_});
      if (wall.kind == WallPiece::Kind::Door) {
        shell_.taken.push_back(Before(at, 0.62f, 0.85f, isSide));
        shell_.ways.push_back(Before(at, 0.62f, 2.2f, isSide));
      }
      if (wall.kind != WallPiece::Kind::Window) continue;
      for (Opening window : WindowsIn(wall.length)) {
        const Vector3 away = isSide ? Vector3{0, 0, window.at} : Vector3{window.at, 0, 0};
        // Uses the place along the wall piece, so it must come before the next line shifts that
        // place. A window 1.2 wide gives 0.6 + 0.1 = 0.7 along the wall.
        shell_.bright.push_back(Before(at + away, window.width / 2 + 0.1f, 0.9f, isSide));
        window.at += at.x;
        if (!isSide) shell_.windows.push_back(window);
      }
    }
  }

  void AddSets(const RoomKind& kind) {
    constexpr float deep = 1.05f;
    for (const FurnitureSet& set : kind.sets) {
      const bool isFireplace = set.name == "Fireplace", isWholeWall = set.name == "Plumbing";
      if (!isFireplace && !isWholeWall) continue;
      const Vector3 at = Own(PlaceOf(plan_, number_, set).position);
      if (isFireplace) shell_.fires.push_back(std::copysign(1.f, at.x));
      shell_.taken.push_back(Before(at, isWholeWall ? 9 : 1.05f, deep, true));
    }
  }

  void AddStair() {
    if (!FloorTile(plan_, RoomAt()).ends_with("Open")) return;
    shell_.hasStair = true;
    shell_.taken.push_back({.left = -1.5f, .back = -1.5f, .right = 0, .front = 2});
  }

 private:
  const PlanRoom& RoomAt() const { return plan_.rooms[size_t(number_ - 1)]; }

  Vector3 Own(const Vector3& at) const {
    const Vector3 middle = PlaceOf(plan_, number_, {.name = "Staging"}).position;
    // Turning both x and z is half a turn, not a mirror image. In a front room, a point 1 to the
    // right of the middle and 2 ahead ends up at -1, -2.
    return {(at.x - middle.x) * sign_, 0, (at.z - middle.z) * sign_};
  }

  // So far along a wall and into the room.
  static Area Before(const Vector3& at, float along, float reach, bool isSide) {
    return isSide ? AreaAround(at, reach, along) : AreaAround(at, along, reach);
  }

  const Plan& plan_;
  const int number_;
  // Must stay declared below the plan and the number: members are set up in this order, and RoomAt
  // reads both to find the sign.
  const float sign_;
  RoomShell& shell_;
};

}  // namespace

RoomShell ShellOf(const Lists& lists, const PlanRoom& room) {
  // A width of 4 gives a half of 1.88, which already counts as narrow.
  RoomShell shell{.kind = room.kind,
                  .seen = SeenSideOf(room),
                  .arrangement = room.arrangement,
                  .half = float(room.width) / 2 - kPlaster,
                  .deep = roomDepth / 2 - kPlaster};
  for (const Plan& plan : lists.plans)
    for (size_t i = 0; i < plan.rooms.size(); ++i) {
      const PlanRoom& other = plan.rooms[i];
      if (other.kind != room.kind || other.width != room.width || other.front != room.front ||
          other.arrangement != room.arrangement || other.isTurned != room.isTurned)
        continue;
      // Surveys count rooms from 1, and RoomAt takes the 1 off again.
      Survey survey(plan, int(i) + 1, shell);
      survey.AddWalls();
      survey.AddSets(lists.Room(room.kind));
      survey.AddStair();
    }
  return shell;
}

}  // namespace content::furniture
