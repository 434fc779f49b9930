/*
 * Lists the player's own house for sale while he stands in its scene, then opens the overworld
 * map, and expects the news of the listing to appear as a fanfare with the map closed again.
 */
#include "tests/game/renovation/OwnHouse.h"
#include "ui/hud/SceneScreen.h"
#include "ui/hud/Trips.h"
#include "world/HouseManager.h"

namespace casmora {
namespace {

using HouseSaleTest = OwnHouseTest;

TEST_F(HouseSaleTest, MapMakesRoomForNewsOfTheHouse) {
  Hud::GoToHouseData(House(), true);
  ASSERT_TRUE(Until(
      [] { return SceneLoader::ActiveScene() == "House" && SceneScreen::S() && SceneScreen::S()->IsReady(); },
      20));
  ASSERT_TRUE(Market().ListHouse(Place::HouseID(), Place::NeighborhoodID()));
  Hud::ToggleOverworld(true);
  EXPECT_TRUE(Until([] { return Hud::ShowingFanfare(); }));
  EXPECT_FALSE(Hud::IsMapOpen());
}

}  // namespace
}  // namespace casmora
