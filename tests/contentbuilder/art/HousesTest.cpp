// Whether houses, rooms and furniture fit each other, for all plans.
#include <gtest/gtest.h>

#include <set>

#include "contentbuilder/Houses.h"
#include "contentbuilder/art/Exteriors.h"
#include "contentbuilder/art/Furnishings.h"
#include "contentbuilder/art/Items.h"
#include "contentbuilder/art/Models.h"
#include "contentbuilder/art/Sources.h"
#include "contentbuilder/art/StagingLayout.h"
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
    Exterior near = DrawExterior(plan), far = DrawExterior(plan, true);
    float middle = float(plan.Width()) / 2;
    size_t nearTriangles = 0, farTriangles = 0;
    for (Shape Exterior::*part : {&Exterior::walls, &Exterior::roofing, &Exterior::siding, &Exterior::pillars,
                                  &Exterior::windows, &Exterior::driveway, &Exterior::ground}) {
      Bounds extent = (near.*part).Extent();
      EXPECT_GT(extent.min.x, middle - kLotHalfWidth - 0.01f);
      EXPECT_LT(extent.max.x, middle + kLotHalfWidth + 0.01f);
      EXPECT_LT(extent.max.z, kLotFront + 0.01f);
      nearTriangles += (near.*part).Triangles();
      farTriangles += (far.*part).Triangles();
    }
    EXPECT_LT(farTriangles, nearTriangles * 0.6f);
    EXPECT_LT(farTriangles, 1800u);
    // Each set that players renew has a surface to colour.
    EXPECT_TRUE(near.walls.Find(kWall) && near.roofing.Find(kRoof) && near.siding.Find(kSiding) &&
                near.windows.Find(kFrame) && near.driveway.Find(kPaving));
    for (const Shape& level : near.yard) EXPECT_FALSE(level.Empty());
  }
}

TEST_F(HousesTest, FurnitureOfSkillsStaysInTheRoom) {
  for (int width : {5, 6}) {
    for (int level = 1; level <= 4; ++level) {
      for (const Shape& shape : {Cabinets(width, level, level % 2), Countertop(width)}) {
        Bounds extent = shape.Extent();
        EXPECT_GE(extent.min.x, -float(width) / 2);
        EXPECT_LE(extent.max.x, float(width) / 2);
        EXPECT_GE(extent.min.z, -roomDepth / 2);
        EXPECT_LT(extent.max.y, storeyHeight);
      }
      EXPECT_LE(KitchenAppliances(level).Extent().max.x, applianceWidth);
    }
  }
}

TEST_F(HousesTest, StagingFillsEveryRoom) {
  std::set<std::string> known;
  for (const Plan& plan : lists_.plans) {
    for (const PlanRoom& room : plan.rooms) {
      const std::string name = room.kind + std::to_string(room.width) + (room.front ? " north " : " south ") +
                               std::to_string(room.arrangement);
      if (!known.insert(name).second) continue;
      const auto items = lists_.ItemsOf(lists_.Room(room.kind).items);
      for (const Style& style : lists_.styles) {
        SCOPED_TRACE(name + " " + style.name);
        std::set<const Item*> placed;
        for (const Placed& piece : Furnish(items, ShellOf(lists_, room), style)) {
          placed.insert(piece.item);
          EXPECT_LT(std::abs(piece.at.x), float(room.width) / 2);
          EXPECT_LT(std::abs(piece.at.z), roomDepth / 2);
        }
        for (const Item* item : items) EXPECT_TRUE(placed.contains(item)) << "no room for " << item->Base();
      }
    }
  }
}

TEST_F(HousesTest, ItemsStandOnTheFloorAndTakeColour) {
  for (const Item& item : lists_.items) {
    for (const Style& style : lists_.styles) {
      const Shape& shape = ItemShape(item, style);
      SCOPED_TRACE(item.Base() + " " + style.name);
      EXPECT_TRUE(shape.Find(kTint));
      EXPECT_LE(shape.Triangles(), 1700u);
      float lowest = item.place == "hung" ? 0 : shape.Extent().min.y;
      EXPECT_NEAR(lowest, 0, 0.02f);
    }
  }
}

}  // namespace
}  // namespace content
