/*
 * Opens the progression road menu on a city whose road to the next city is finished, so that the
 * road of houses takes its place. One test follows that change, its interruption and its second
 * showing; the other lets a season end while the menu stays open. Both set the account's records
 * directly and then run frames until the menu or the server's answer has caught up.
 */
#include "progression/ProgressionRoad.h"

#include "core/GameClock.h"
#include "core/The.h"
#include "hub/Account.h"
#include "progression/ProgressionRoadMenuUIScript.h"
#include "tests/game/world/City.h"
#include "ui/BackButtonManager.h"
#include "ui/hud/Menus.h"

namespace casmora {
namespace {

class ProgressionRoadTest : public CityTest {
 protected:
  void SetUp() override {
    CityTest::SetUp();
    auto& city = The<Account>().cityUnlockProgressionUserData.at("waco");
    city.soldHouseCount = 2;
    // Unlocked and collected both equal the length of the road, so nothing on it is left to
    // collect.
    city.milestonesUnlocked = city.milestonesCollected = ProgressionRoad::ToNextCity(0).Count();
    Houses().soldHouseCount = 5;
    Houses().milestonesUnlocked = 2;
  }
  HouseProgressionRoadUserTierInfo& Houses() {
    return The<Account>().houseProgressionRoadUserData.at("waco");
  }
  // Returns the script of the menu now open, so a test calls this again after each closing.
  ProgressionRoadMenuUIScript& Open() {
    Hud::Open(HudMenu::ProgressionRoad, CityRoad{0});
    return *Hud::Get(HudMenu::ProgressionRoad)->Get<ProgressionRoadMenuUIScript>();
  }
  // The back button is locked while one road gives way to the other, which makes it the sign that
  // the change is over.
  static bool CanGoOn() { return BackButtonManager::S()->backButtonEnabled; }
};

TEST_F(ProgressionRoadTest, HousesTakeOverBeforeThePlayersEyesOnce) {
  const size_t cards = static_cast<size_t>(ProgressionRoad::OfHouses(0).Count());
  ProgressionRoadMenuUIScript* menu = &Open();
  // Works because the two roads differ in their number of stops.
  EXPECT_NE(menu->stops.size(), cards) << "first the road that is done";
  EXPECT_FALSE(CanGoOn());
  menu->ShowHide(false);  // something else needs the screen
  // Closing halfway must release the back button, or the player would be stuck.
  EXPECT_TRUE(Until(CanGoOn, 2));

  menu = &Open();
  // The interrupted change doesn't count as seen, so it plays again and this time ends with the
  // houses.
  EXPECT_TRUE(Until([&] { return menu->stops.size() == cards && CanGoOn(); }, 5));
  menu->ShowHide(false);
  Until([] { return false; }, 1);
  // Read right after opening, without waiting: the houses are there at once.
  EXPECT_EQ(Open().stops.size(), cards);
  EXPECT_TRUE(CanGoOn());
}

TEST_F(ProgressionRoadTest, NewSeasonBeginsWhileTheRoadIsOpen) {
  // Marks the change of roads as seen, so the menu starts with the houses.
  PlayerProfile().houseRoadAnimationUnlocks["waco"] = true;
  auto& season = The<Account>().houseProgressionRoadUserGeneralInfo;
  const std::string first = season.seasonId;
  ProgressionRoadMenuUIScript& menu = Open();
  EXPECT_TRUE(Until([&] { return menu.seasonTimer->IsActiveSelf(); }, 2));

  season.endTime = GameClock::Now();  // a little ahead of the server's clock
  // The game believes the season is over, but the server doesn't. Its answer restores an end in
  // the future and must leave season and sales as they are.
  EXPECT_TRUE(Until([&] { return season.endTime > GameClock::Now(); }));
  EXPECT_EQ(season.seasonId, first);
  EXPECT_EQ(Houses().soldHouseCount, 5);

  bool isOver = false;
  CloudStorageDataManager::CallDebugFunction("finishSeason", {}, [&] { isOver = true; });
  ASSERT_TRUE(Until([&] { return isOver; }));
  season.endTime = GameClock::Now();
  // Now the server has moved on as well, so the same question brings a new id and an end ahead.
  ASSERT_TRUE(Until([&] { return season.seasonId != first && season.endTime > GameClock::Now(); }));
  EXPECT_EQ(Houses().soldHouseCount, 0);
  // The menu was never reopened, so its cards must have been refreshed in place.
  EXPECT_EQ(menu.stops[0]->card->State(), ProgressionRoadItem::ProgressionRoadItemState::LOCKED_NEXT);
}

}  // namespace
}  // namespace casmora
