/*
 * Follows the hub's state as time passes, houses are sold and the player enters a shared house.
 * The fixture adds a ManagerScript and fills the progression table. The tests then write directly
 * into the managers reached through The, take one step such as collecting or setting the level,
 * and read what it did to balances, level or rollover. Time is set through ServerTime, the
 * server's callback or Clock, so no test waits for a real day.
 */
#include "start/ManagerScript.h"

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GamePhase.h"
#include "core/ServerTime.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/ProgressionTables.h"
#include "hub/Balances.h"
#include "hub/ElbowGreaseMarket.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "progression/LoginBonusManager.h"
#include "renovation/ProfileManager.h"
#include "squads/Squad.h"
#include "tests/game/backend/Session.h"

namespace casmora {
namespace {

class ManagerScriptTest : public Session {
 protected:
  void SetUp() override {
    Session::SetUp();
    hub_ = Object::Create("Hub")->Add<ManagerScript>();
    ProgressionRow row;
    row.workers = 2;
    row.cap = 90;
    row.storageMax = 10000;
    row.collectionTime = 2;
    row.housesNeeded = 2;
    // One row for each city, all alike, so the results do not depend on which city the player is
    // in.
    The<ProfileManager>().tableProgression.assign(Cities::cityNameIds.size(), row);
  }

  ManagerScript* hub_ = nullptr;
};

TEST_F(ManagerScriptTest, CollectingStopsAtTheStorageAndKeepsTheRest) {
  The<ServerTime>().currentTime = 10'000'000;
  The<ElbowGreaseMarket>().lastCollection = GameClock::Now() - 700'000;
  The<ElbowGreaseMarket>().collectionRate = 1;
  The<ElbowGreaseMarket>().currencySoftCap = 500;
  Balances::SetMaxSweat(10000);
  Balances::Set(Currency::Sweat, 9800);
  // 700,000 ms at a rate of 1 give 700: the rate counts by the second, and the soft cap of 500
  // does not cut it.
  EXPECT_EQ(The<ElbowGreaseMarket>().Rate(), 700);
  // Of the 700, only 200 fit between 9800 and the limit of 10000. The other 300 become the
  // surplus, which Rate reports at once although no new time has passed.
  The<ElbowGreaseMarket>().CollectSoftCurrency();
  EXPECT_EQ(Balances::Sweat(), 10000);
  EXPECT_EQ(PlayerProfile().lifeTimeSoft, 200u) << "achievements count what was stored, as the server does";
  EXPECT_EQ(The<ElbowGreaseMarket>().lastCollectionSurplus, 300u);
  EXPECT_EQ(The<ElbowGreaseMarket>().Rate(), 300) << "the surplus waits for the next collection";
}

// However long the player was away, and whatever his device's clock says, the server's time decides.
TEST_F(ManagerScriptTest, DayEndsAtTheNextWholeInterval) {
  int days = 0;
  The<ServerTime>().rolledOver.Add([&] { ++days; });
  // The times count from the same start, not from each other. The first answer, the day and the
  // thirty days each bring a rollover, and the hour none, which makes 3. The leap from one day to
  // thirty counts once, not once a day.
  for (uint64_t away :
       {uint64_t{0}, GameConstants::HourMS, GameConstants::DayMS, 30 * GameConstants::DayMS}) {
    hub_->GetCurrentServerTimeCallback(1'000'000'000'000 + away);
    EXPECT_EQ(GameClock::Now(), 1'000'000'000'000 + away);
    EXPECT_EQ(GameClock::NextRollover() % The<ServerTime>().rolloverCoolDownInterval, 0u);
    EXPECT_GT(GameClock::NextRollover(), GameClock::Now());
  }
  EXPECT_EQ(days, 3) << "an hour later it is still the same interval";
  // From 01:46:40 UTC the next interval begins at 06:00 the same day, 15,200 seconds later.
  EXPECT_EQ(The<ServerTime>().RolloverAfter(1'000'000'000'000), 1'000'015'200'000u);
}

TEST_F(ManagerScriptTest, LoginBonusGoesOnWithTheGameOpenOverNight) {
  SignIn();
  The<GamePhase>().starting = true;
  LoginBonusManager& bonus = The<LoginBonusManager>();
  bonus.CheckAndUpdateLoginBonus();
  auto unlocked = [&] { return bonus.GetUnlockedCount(bonus.activeLoginBonusType); };
  ASSERT_TRUE(Until([&] { return unlocked() == 1; }));
  // The bonus was asked for once, above. After the clock moves a day the game has to notice by
  // itself and unlock the second one.
  Clock::SetUtc(Clock::UtcMilliseconds() + static_cast<int64_t>(GameConstants::DayMS));
  EXPECT_TRUE(Until([&] { return unlocked() == 2; }));
}

TEST_F(ManagerScriptTest, LevelFollowsFromSalesAndContractorsSpeedUpTheMarket) {
  ProfileManager& profiles = The<ProfileManager>();
  profiles.soldList = {{7, 2}, {4, 1}, {8, 5}};
  profiles.SetLevel();
  EXPECT_EQ(PlayerProgress::HouseLvl(), 2);
  EXPECT_EQ(profiles.soldList.size(), 2u) << "what was sold in an earlier city no longer counts";

  PlayerHouses().SetNumberOfWorkers(3);
  The<GamePhase>().starting = true;
  // Two sales remain and the row asks for two houses, yet SetLevel stays at 2. OpenNextCity is the
  // step that raises the level, empties the list of sales and fills Sweat to the row's storageMax
  // of 10000.
  profiles.SetLevel();
  EXPECT_EQ(PlayerProgress::HouseLvl(), 2) << "the road opens the next city, not the sales alone";
  profiles.OpenNextCity();
  EXPECT_EQ(PlayerProgress::HouseLvl(), 3);
  EXPECT_TRUE(profiles.soldList.empty());
  EXPECT_EQ(The<ElbowGreaseMarket>().currencySoftCap, 720);
  EXPECT_EQ(Balances::Sweat(), 10000) << "a new level fills the storage";
}

TEST_F(ManagerScriptTest, CapitalIsTheSquadsInASharedHouse) {
  Balances::Set(Currency::Capital, 5);
  PlayerSquad().currentGuild.capital = 900;
  PlayerSquad().isInGuild = true;
  auto house = std::make_shared<HouseDataInstance>();
  house->isSharedHouse = true;
  Place::EnterHouse(house);
  EXPECT_EQ(Balances::Capital(), 5) << "still outside";
  // Entering the shared house is not enough; the scene has to be the house as well. From here on
  // Capital means the squad's 900, so spending 100 leaves 800 there and the player's own 5
  // untouched.
  World::ActiveScene().name = "House";
  Balances::Spend(Currency::Capital, 100);
  EXPECT_EQ(Balances::Capital(), 800);
  EXPECT_EQ(Balances::OwnCapital(), 5);
}

}  // namespace
}  // namespace casmora
