#include "selling/AppraiseManager.h"

#include "hub/Place.h"
#include "tests/game/world/City.h"

namespace casmora {
namespace {

using AppraiseManagerTest = CityTest;

TEST_F(AppraiseManagerTest, LargerRoomsAndBetterPlacesCostMore) {
  using Size = RenovationType::Size;
  AssetManager& assets = *Hub().assetManager;
  assets.tableRCToBC.Add("SmallTestTile", {Size::Small, "Test", "Tile", "Tiles", 250});
  assets.tableRCToBC.Add("LargeTestTile", {Size::Large, "Test", "Tile", "Tiles", 777});
  assets.tableRenoClasses.Add("TST01", {"TST01", 0, 1});
  assets.tableRenoClasses.Add("TST03", {"TST03", 0, 3});
  assets.capitalMultipliers = {{1, 1.5f, 2, 3}, {}, {1, 4}};
  auto price = [&](const char* ability, Size size) {
    auto row = Hub().appraiseManager->GetRenoPreferences(ability, size, "Test", "Tile");
    return row ? row->capitalCurrency : -1;
  };
  EXPECT_EQ(price("TST01001", Size::Small), 250);
  EXPECT_EQ(price("TST01001", Size::Medium), 400);
  EXPECT_EQ(price("TST01001", Size::Large), 777) << "has a price of its own";
  EXPECT_EQ(price("TST03002", Size::XLarge), 800) << "low levels go by the size";
  EXPECT_EQ(price("TST03005", Size::XLarge), 1000) << "and high ones by the design";
  EXPECT_EQ(price("TST02001", Size::XLarge), 250);
  EXPECT_FALSE(Hub().appraiseManager->GetRenoPreferences("TST01001", Size::Small, "Test", "Gold"));

  auto& here = Market().tableProblemAreasScaling[Hub().place->NeighborhoodID()];
  here.constructionPenalty = 1;
  here.stagingPenalty = 2;
  for (auto [cost, shown] : {std::pair{7, 7}, {15, 20}, {994, 990}, {1000, 1000}, {1250, 1200}, {1251, 1300}})
    EXPECT_EQ(Hub().appraiseManager->GetRenoPrice(cost, false), shown) << cost;
  EXPECT_EQ(Hub().appraiseManager->GetRenoPrice(1000, true), 2000);
}

}  // namespace
}  // namespace casmora
