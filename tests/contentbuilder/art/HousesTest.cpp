// Whether houses, rooms and furniture fit each other, for all plans.
#include <gtest/gtest.h>

#include <map>
#include <set>

#include "contentbuilder/Houses.h"
#include "contentbuilder/art/furniture/Furnishings.h"
#include "contentbuilder/art/furniture/Items.h"
#include "contentbuilder/art/houses/Decor.h"
#include "contentbuilder/art/houses/Exteriors.h"
#include "contentbuilder/art/rooms/StagingLayout.h"
#include "contentbuilder/art/shapes/Models.h"
#include "contentbuilder/art/shapes/Snow.h"
#include "contentbuilder/art/shapes/SnowySlopes.h"
#include "contentbuilder/art/shapes/Sources.h"
#include "contentbuilder/art/towns/Square.h"
#include "engine/base/SourceFile.h"

namespace content {
namespace {

class HousesTest : public testing::Test {
 protected:
  const Lists lists_ = Lists::Load(engine::SourceFile("content/lists"));
};

TEST_F(HousesTest, StandOnTheirLotsAndGrowSimpleFromAfar) {
  for (const Plan& plan : lists_.plans) {
    SCOPED_TRACE(plan.File());
    // The same plan drawn for close by and, with true, for a distance.
    houses::Exterior near = houses::DrawExterior(plan), far = houses::DrawExterior(plan, true);
    float middle = float(plan.Width()) / 2;
    size_t nearTriangles = 0, farTriangles = 0;
    // Pointers to members let one loop take the same part from both drawings.
    for (Shape houses::Exterior::*part :
         {&houses::Exterior::walls, &houses::Exterior::roofing, &houses::Exterior::siding,
          &houses::Exterior::pillars, &houses::Exterior::windows, &houses::Exterior::driveway,
          &houses::Exterior::ground}) {
      Bounds extent = (near.*part).Extent();
      // The lot is centred on the middle of the house, not on x 0. Its sides and its front are
      // checked, with a hundredth to spare for rounding; the back is not.
      EXPECT_GT(extent.min.x, middle - houses::kLotHalfWidth - 0.01f);
      EXPECT_LT(extent.max.x, middle + houses::kLotHalfWidth + 0.01f);
      EXPECT_LT(extent.max.z, houses::kLotFront + 0.01f);
      nearTriangles += (near.*part).Triangles();
      farTriangles += (far.*part).Triangles();
    }
    // Both limits hold for the sum of the parts: a near house of 2000 triangles allows fewer than
    // 1200 from afar, and one of 4000 still no more than 1800.
    EXPECT_LT(farTriangles, nearTriangles * 0.6f);
    EXPECT_LE(farTriangles, 1800u);
    // Each set that players renew has a surface to colour.
    EXPECT_TRUE(near.walls.Find(kWall) && near.roofing.Find(kRoof) && near.siding.Find(kSiding) &&
                near.windows.Find(kFrame) && near.driveway.Find(kPaving));
    for (const Shape& level : near.yard) EXPECT_FALSE(level.Empty());
  }
}

TEST_F(HousesTest, NothingStandsBeforeTheirFrontDoors) {
  for (const Plan& plan : lists_.plans) {
    SCOPED_TRACE(plan.File());
    // A point just before the door, a little beside and above its position. Greater z is nearer to
    // the street.
    const Vector3 door = FrontDoor(Walls(plan)).position, leaf = door + Vector3{0.2f, 0.7f, 0.05f};
    const houses::Exterior house = houses::DrawExterior(plan);
    for (Shape houses::Exterior::*piece :
         {&houses::Exterior::walls, &houses::Exterior::siding, &houses::Exterior::pillars,
          &houses::Exterior::porch, &houses::Exterior::oldPorch, &houses::Exterior::windows})
      for (const Part& part : (house.*piece).parts)
        for (size_t i = 0; i + 2 < part.corners.size(); i += 3) {
          // Counts edges in the plane of x and y. A triangle covers the leaf if the leaf lies on
          // the same side of all three edges, so the count is 3 or 0 depending on which way round
          // the corners go. For corners (0, 0), (2, 0), (0, 2) and a leaf at (0.5, 0.5) it is 3; a
          // leaf outside gives 1 or 2.
          int left = 0;  // edges that have the leaf on their left, seen from the street
          float nearest = 100;
          for (size_t k = 0; k < 3; ++k) {
            const Vector3 &from = part.corners[i + k].position, &to = part.corners[i + (k + 1) % 3].position;
            left += (to.x - from.x) * (leaf.y - from.y) > (to.y - from.y) * (leaf.x - from.x);
            // The smallest z of the three corners, the one farthest from the street.
            nearest = std::min(nearest, from.z);
          }
          // Fails only for triangles that lie wholly before the leaf and cover it. One that
          // reaches back behind the leaf is not counted.
          EXPECT_FALSE(nearest > leaf.z && left % 3 == 0) << part.material << " at " << nearest;
        }
  }
}

TEST_F(HousesTest, NoPlantsStandInPlacesForDecor) {
  // Corners up to this height are ignored, whatever they belong to.
  constexpr float radius = 0.8f, low = houses::kLawn + 0.3f;  // daisies may stay
  for (const Plan& plan : lists_.plans) {
    const houses::Exterior house = houses::DrawExterior(plan);
    // Joins the neglected growth with the first two levels of the yard and the border, so that a
    // place is tested against all of them at once.
    Shape plants = house.neglect;
    for (const Shape& level : {house.yard[0], house.yard[1], house.border}) plants.Add(level);
    for (const Prefab& place : houses::DecorAnchors(plan)) {
      SCOPED_TRACE(plan.File() + " " + place.name);
      // Stays at 100 if nothing tall grows there, and the place passes.
      float nearest = 100;
      // Distance is measured on the ground, without height, and from the corners of the triangles
      // only.
      for (const Part& part : plants.parts)
        for (const Vertex& corner : part.corners)
          if (const Vector3 away = corner.position - place.at; corner.position.y > low)
            nearest = std::min(nearest, std::hypot(away.x, away.z));
      EXPECT_GT(nearest, radius);
    }
  }
}

TEST_F(HousesTest, SnowLiesWithinTheEdgesOfTheirRoofs) {
  for (const Plan& plan : lists_.plans) {
    SCOPED_TRACE(plan.File());
    Shape roof;
    // Takes the roof's surface alone, without other materials of the roofing. Find gives a pointer
    // that is used unchecked, so every plan needs a part of kRoof.
    roof.parts.push_back(*houses::DrawExterior(plan, true).roofing.Find(kRoof));
    const Bounds below = roof.Extent(), snow = SnowOnRoof(roof).Extent();
    EXPECT_GT(snow.min.x, below.min.x);
    EXPECT_GT(snow.min.z, below.min.z);
    EXPECT_LT(snow.max.x, below.max.x);
    EXPECT_LT(snow.max.z, below.max.z);
    // Keeps the test from passing with a mere patch of snow: over a roof of 10 by 12 the snow's
    // extent must exceed 42 of the 120. Extents are compared, not the surfaces themselves.
    EXPECT_GT(snow.Size().x * snow.Size().z, 0.35f * below.Size().x * below.Size().z);
  }
}

// Or else it tears along the line between them.
TEST_F(HousesTest, SlopesUnderSnowMeetAtTheSameCorners) {
  // Corners closer than this are meant to be one and the same.
  constexpr float beside = 0.06f;
  for (const Plan& plan : lists_.plans) {
    SCOPED_TRACE(plan.File());
    Shape roof;
    roof.parts.push_back(*houses::DrawExterior(plan).roofing.Find(kRoof));
    // Corners that SnowCornerOf holds to be equal share a key, and only the first position is
    // kept. Two entries close together would thus be one corner of the roof that got two keys.
    std::map<SnowCorner, Vector3> corners;
    for (const Slope& slope : SnowySlopes(roof, 0.28f, 0.35f))
      for (const Vector3& corner : slope.outline) corners.emplace(SnowCornerOf(corner), corner);
    // Compares each pair once, starting behind the first of the two.
    for (auto one = corners.begin(); one != corners.end(); ++one)
      for (auto other = std::next(one); other != corners.end(); ++other)
        EXPECT_GT((one->second - other->second).Length(), beside) << one->second.x << ", " << one->second.z;
  }
}

TEST_F(HousesTest, SquaresHaveRoomForTreesBetweenTheBuildings) {
  constexpr float radius = 2.5f;
  for (const City& city : lists_.cities) {
    SCOPED_TRACE(city.key);
    // The square remembers what was taken, so the trees have to share one object.
    towns::Square square(city);
    std::vector<Vector2> trees;
    for (int i = 0; i < 4; ++i) {
      // Every tree asks for the same spot, so the later ones must be moved aside. Circles of
      // radius 2.5 that do not overlap have middles at least 5 apart.
      const std::optional<Vector2> at = square.Take({0, 9}, radius);
      // Stops the test here, because the place is read right below.
      ASSERT_TRUE(at);
      for (const Vector2& other : trees) EXPECT_GE((other - *at).Length(), 2 * radius);
      for (const Prefab& building : towns::Landmarks(city).children)
        for (const Part& part : building.shape.parts)
          for (const Vertex& corner : part.corners) {
            // Low corners do not get in the way of a tree.
            if (corner.position.y < 1) continue;
            const Vector3 place = building.at + corner.position;
            // The y of a place on the square is the z of the world.
            EXPECT_GT(std::hypot(place.x - at->x, place.z - at->y), radius);
          }
      trees.push_back(*at);
    }
  }
}

TEST_F(HousesTest, FurnitureOfSkillsStaysInTheRoom) {
  for (int width : {5, 6}) {
    for (int level = 1; level <= 4; ++level) {
      // The last argument of Cabinets alternates with the level, so each of its two values is
      // tried at two levels.
      for (const Shape& shape :
           {furniture::Cabinets(width, level, level % 2), furniture::Countertop(width)}) {
        // Rooms are centred on 0: a width of 5 allows x from -2.5 to 2.5, and the back wall is at
        // minus half the depth.
        Bounds extent = shape.Extent();
        EXPECT_GE(extent.min.x, -float(width) / 2);
        EXPECT_LE(extent.max.x, float(width) / 2);
        EXPECT_GE(extent.min.z, -roomDepth / 2);
        EXPECT_LT(extent.max.y, storeyHeight);
      }
      EXPECT_LE(furniture::KitchenAppliances(level).Extent().max.x, applianceWidth);
    }
  }
}

TEST_F(HousesTest, BathsStandAtTheWallThatOneLooksAt) {
  for (const Plan& plan : lists_.plans) {
    for (int number = 1; number <= int(plan.rooms.size()); ++number) {
      const PlanRoom& room = plan.rooms[size_t(number - 1)];
      if (room.kind != "BTH") continue;
      // Positive if the plumbing is on the side of greater x from the middle of the staging.
      const float away = PlaceOf(plan, number, {.name = "Plumbing"}).position.x -
                         PlaceOf(plan, number, {.name = "Staging"}).position.x;
      // The sign is reversed for front rooms, which face the other way. With away at 1.5 in a
      // front room, SeenSideOf must be negative: 1.5 * -1 * -1 is above 0. Plumbing right in the
      // middle fails too.
      EXPECT_GT(away * SeenSideOf(room) * (room.front ? -1.f : 1.f), 0) << plan.File();
    }
  }
}

TEST_F(HousesTest, StagingFillsEveryRoom) {
  std::set<std::string> known;
  for (const Plan& plan : lists_.plans) {
    for (const PlanRoom& room : plan.rooms) {
      // Kind, width, side and arrangement tell rooms apart, as in "BTH5 north 2". Rooms alike in
      // these are furnished only once, which saves repeating the work for every house and style.
      const std::string name = room.kind + std::to_string(room.width) + (room.front ? " north " : " south ") +
                               std::to_string(room.arrangement);
      if (!known.insert(name).second) continue;
      const auto items = lists_.ItemsOf(lists_.Room(room.kind).items);
      for (const Style& style : lists_.styles) {
        SCOPED_TRACE(name + " " + style.name);
        std::set<const Item*> placed;
        for (const rooms::Placed& piece : rooms::Furnish(items, furniture::ShellOf(lists_, room), style)) {
          placed.insert(piece.item);
          // Tests the middle of each piece, not its edges.
          EXPECT_LT(std::abs(piece.at.x), float(room.width) / 2);
          EXPECT_LT(std::abs(piece.at.z), roomDepth / 2);
        }
        // Items are compared by address, so the pieces must point to the very items that were
        // handed to Furnish. An item placed more than once is fine.
        for (const Item* item : items) EXPECT_TRUE(placed.contains(item)) << "no room for " << item->Base();
      }
    }
  }
}

TEST_F(HousesTest, ItemsStandOnTheFloorAndTakeColour) {
  for (const Item& item : lists_.items) {
    for (const Style& style : lists_.styles) {
      const Shape& shape = furniture::ItemShape(item, style);
      SCOPED_TRACE(item.Base() + " " + style.name);
      EXPECT_TRUE(shape.Find(kTint));
      EXPECT_LE(shape.Triangles(), 2200u);
      // Things that hang have no need to reach the floor and count as standing on it.
      float lowest = item.place == "hung" ? 0 : shape.Extent().min.y;
      EXPECT_NEAR(lowest, 0, 0.02f);
    }
  }
}

}  // namespace
}  // namespace content
