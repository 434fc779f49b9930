// Walks through every house: all rooms can be reached, and no furniture stands in a doorway.
#include <gtest/gtest.h>

#include <set>

#include "contentbuilder/Houses.h"
#include "contentbuilder/art/furniture/Items.h"
#include "contentbuilder/art/rooms/StagingLayout.h"
#include "engine/base/SourceFile.h"

namespace content {
namespace {

using engine::Bounds;
using engine::Quaternion;

class DoorsTest : public testing::Test {
 protected:
  // What a door needs on either side.
  static Bounds Doorway(const WallPiece& door) {
    // Half the width and half the depth of the space. A door with turn 0 at x 3, z 6 keeps x from
    // 2.55 to 3.45 and z from 5.3 to 6.7 free. The depth reaches into the rooms on both sides, so
    // one box serves for both.
    constexpr float way = 0.45f, reach = 0.7f;
    const Vector3 half = door.turn == 0 ? Vector3(way, 1, reach) : Vector3(reach, 1, way);
    return {door.position - half, door.position + half};
  }

  // The number counts from 1 and must belong to a room, because it is used as an index right away.
  void ExpectFree(const Plan& plan, int number, const WallPiece& door, const Style& style) {
    const PlanRoom& room = plan.rooms[number - 1];
    // Pieces are placed relative to the middle of their room. Front rooms are turned by half a
    // circle, so a piece at x 1, z -2 stands at x -1, z 2 from the middle there.
    const Vector3 middle(room.x + room.width / 2.0f, room.floor * storeyHeight, room.front ? 9 : 3);
    const Quaternion turn = Quaternion::FromEuler({0, room.front ? 180.0f : 0.0f, 0});
    const Bounds doorway = Doorway(door);
    // Any floor other than the plain tile of the room's size is taken for one with a stair, and
    // doors more than half a unit to the right of the middle then count as blocked.
    const bool hasStair = FloorTile(plan, room) != "Tile" + room.Size();
    EXPECT_FALSE(hasStair && door.position.x > middle.x + 0.5f) << "a stair at the door of room " << number;
    for (const rooms::Placed& piece : rooms::Furnish(lists_.ItemsOf(lists_.Room(room.kind).items),
                                                     furniture::ShellOf(lists_, room), style)) {
      const std::string& place = piece.item->place;
      // Pieces that belong to another, and those below, hung or on a counter, take no floor of
      // their own.
      if (piece.belongsTo >= 0 || place == "below" || place == "hung" || place == "counter") continue;
      const Vector3 at = middle + turn * piece.at;
      const Vector3 size = furniture::ItemShape(*piece.item, style).Extent().Size();
      // An odd number of quarter turns swaps width and depth: a piece of 1 by 0.5 turned by 90
      // reaches 0.25 along x and 0.5 along z. Comparing with 0 rather than 1 keeps this right for
      // negative turns, where the remainder is -1.
      const bool across = std::lround(piece.turn / 90) % 2 != 0;
      const float x = (across ? size.z : size.x) / 2, z = (across ? size.x : size.z) / 2;
      // The two rectangles are apart if a gap lies between them along x or z. Touching counts as
      // free, and height is not compared.
      const bool isFree = at.x + x <= doorway.min.x || at.x - x >= doorway.max.x ||
                          at.z + z <= doorway.min.z || at.z - z >= doorway.max.z;
      EXPECT_TRUE(isFree) << piece.item->Base() << " in room " << number << ", door at " << door.position.x
                          << ", " << door.position.z;
    }
  }

  const Lists lists_ = Lists::Load(engine::SourceFile("content/lists"));
};

TEST_F(DoorsTest, LeadEverywhere) {
  for (const Plan& plan : lists_.plans) {
    SCOPED_TRACE(plan.File());
    // One set of room numbers per floor. Stairs are not followed, so each floor must hang together
    // by its own doors.
    std::vector<std::set<int>> reached(plan.Floors());
    const std::vector<WallPiece> walls = Walls(plan);
    // Starts each floor at its first room; numbers count from 1, as in the walls.
    for (int floor = 0; floor < plan.Floors(); ++floor)
      for (size_t i = 0; i < plan.rooms.size() && reached[floor].empty(); ++i)
        if (plan.rooms[i].floor == floor) reached[floor].insert(static_cast<int>(i) + 1);
    // A pass in which anything is still to be found adds at least one room, so as many passes as
    // there are rooms are enough, whatever the order of the walls.
    for (size_t pass = 0; pass < plan.rooms.size(); ++pass)
      for (const WallPiece& wall : walls)
        if (wall.kind == WallPiece::Kind::Door && !wall.IsOutside())
          for (std::set<int>& rooms : reached)
            if (rooms.contains(wall.ahead) || rooms.contains(wall.behind))
              rooms.insert({wall.ahead, wall.behind});
    // The sets hold distinct rooms, so the sum matches the plan only if none is left out.
    size_t rooms = 0;
    for (const std::set<int>& floor : reached) rooms += floor.size();
    EXPECT_EQ(rooms, plan.rooms.size());
  }
}

TEST_F(DoorsTest, AreNotBlocked) {
  for (const Plan& plan : lists_.plans)
    for (const WallPiece& wall : Walls(plan)) {
      SCOPED_TRACE(plan.File());
      if (wall.kind != WallPiece::Kind::Door) continue;
      // A door is checked from both sides and with every style, since furniture may differ in
      // size. A side without a room has no positive number and is skipped.
      for (int number : {wall.ahead, wall.behind})
        for (const Style& style : lists_.styles)
          if (number > 0) ExpectFree(plan, number, wall, style);
    }
}

}  // namespace
}  // namespace content
