/*
 * Checks the figures behind renovating and selling: job prices, rush costs, working times, the
 * value of staging and what a house brings. The first tests put small rows of their own into the
 * shared content tables, so that the expected numbers can be worked out by hand. The later ones
 * use the real house and compare figures with each other, because a job has to promise what buyers
 * pay and return more than it costs.
 */
#include "selling/AppraiseManager.h"

#include <set>

#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "hub/ContentTables.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "renovation/RenovationManager.h"
#include "selling/HouseCondition.h"
#include "tests/game/renovation/OwnHouse.h"
#include "world/HouseManager.h"

namespace casmora {
namespace {

using AppraiseManagerTest = OwnHouseTest;

TEST_F(AppraiseManagerTest, LargerRoomsAndBetterPlacesCostMore) {
  using Size = RenovationType::Size;
  The<ContentTables>().tableRCToBC.Add("SmallTestTile", {Size::Small, "Test", "Tile", "Tiles", 250});
  The<ContentTables>().tableRCToBC.Add("LargeTestTile", {Size::Large, "Test", "Tile", "Tiles", 777});
  The<ContentTables>().tableRenoClasses.Add("TST01", {"TST01", 0, 1});
  The<ContentTables>().tableRenoClasses.Add("TST03", {"TST03", 0, 3});
  // Sizes without a row start from the small price of 250. Medium is 250 * 1.5 = 375, rounded to
  // 400, and extra large is 250 * 3 = 750, rounded to 800. TST03 at level 5 uses the 4 of the
  // third list instead and gets 1000. TST02 has no class, so its price stays at 250.
  The<ContentTables>().capitalMultipliers = {{1, 1.5f, 2, 3}, {}, {1, 4}};
  auto price = [&](const char* ability, Size size) {
    auto row = The<AppraiseManager>().GetRenoPreferences(ability, size, "Test", "Tile");
    return row ? row->capitalCurrency : -1;
  };
  EXPECT_EQ(price("TST01001", Size::Small), 250);
  EXPECT_EQ(price("TST01001", Size::Medium), 400);
  EXPECT_EQ(price("TST01001", Size::Large), 777) << "has a price of its own";
  EXPECT_EQ(price("TST03002", Size::XLarge), 800) << "low levels go by the size";
  EXPECT_EQ(price("TST03005", Size::XLarge), 1000) << "and high ones by the design";
  EXPECT_EQ(price("TST02001", Size::XLarge), 250);
  EXPECT_FALSE(The<AppraiseManager>().GetRenoPreferences("TST01001", Size::Small, "Test", "Gold"));

  auto& here = Market().tableProblemAreasScaling[Place::NeighborhoodID()];
  // A factor of 1 leaves nothing but the rounding to be seen: tens for 15 and 994, hundreds from
  // 1000 on. Exact halves go to the even side, so 15 becomes 20 but 1250 becomes 1200.
  here.constructionPenalty = 1;
  here.stagingPenalty = 2;
  for (auto [cost, shown] : {std::pair{7, 7}, {15, 20}, {994, 990}, {1000, 1000}, {1250, 1200}, {1251, 1300}})
    EXPECT_EQ(The<AppraiseManager>().GetRenoPrice(cost, false), shown) << cost;
  // For staging the other factor applies, and 1000 * 2 gives 2000.
  EXPECT_EQ(The<AppraiseManager>().GetRenoPrice(1000, true), 2000);
}

TEST_F(AppraiseManagerTest, HeartsGrowWithTheTimeThatTheySave) {
  // The pairs sit on both sides of each step: one heart lasts up to and including 242'000
  // milliseconds, and the third is due from 424'000.
  for (auto [left, hearts] : {std::pair{0, 1}, {242'000, 1}, {242'001, 2}, {423'999, 2}, {424'000, 3}})
    EXPECT_EQ(Prices().GetRenoHearts(GameClock::Now() + static_cast<uint64_t>(left), 1), hearts) << left;
  // At double speed 242'000 counts as 484'000, which lies beyond the step to three hearts.
  EXPECT_EQ(Prices().GetRenoHearts(GameClock::Now() + 242'000, 2), 3) << "a fast job shows twice the time";
}

TEST_F(AppraiseManagerTest, TradesShareTheirRooms) {
  Template layout;
  for (const char* name : {"3x4_KT1", "2x2_BTH1", "4x4_BTH2", "5x5_LR1"}) {
    layout.roomTypes.emplace_back().roomName = name;
    layout.rooms.emplace_back().roomTypeIndex = static_cast<int>(layout.roomTypes.size()) - 1;
  }
  // The outside takes index 0 and must not count as a room. The type indices stay right because
  // only rooms is shifted, not roomTypes.
  layout.rooms.insert(layout.rooms.begin(), RoomData());  // outside
  for (int timeClass : {1, 2, 3, 4}) {
    std::string skill = fmt::format("TT{}01", timeClass);
    The<ContentTables>().tableRenoClasses.Add(skill, {skill, timeClass, 0});
  }
  // A medium job takes 120 here. The trades get all of it, a third (40) or a quarter (30),
  // depending on which of the four rooms they work in.
  Prices().tableNeighborhoodLevels["77"] = {"77", 60, 120, 180, 240, 0.5f};
  auto time = [&](const char* ability) {
    return Prices().GetRenoTime(77, RenovationType::Size::Medium, ability, layout);
  };
  EXPECT_EQ(time("TT101001"), 120);
  EXPECT_EQ(time("TT201001"), 40) << "two bathrooms, of which one is small, and a kitchen";
  EXPECT_EQ(time("TT301001"), 30);
  EXPECT_EQ(time("TT401001"), 40);
  EXPECT_EQ(time(""), 1);
  // With no room to share the time between, the full 120 has to come out instead of a division by
  // zero.
  layout.rooms.clear();
  EXPECT_EQ(time("TT301001"), 120) << "a house without rooms";
}

TEST_F(AppraiseManagerTest, StagingIsJudgedByItsStyle) {
  // The share of matching pieces does not decide alone: 6 of 10 earns 2.0, while 3 of 4 earns only
  // 1.52. Half of four is neutral.
  for (auto [matching, active, score] :
       {std::tuple{2, 4, 1.0f}, {3, 4, 1.52f}, {1, 4, 0.675f}, {6, 10, 2.0f}, {0, 10, 0.5f}})
    EXPECT_FLOAT_EQ(AppraiseManager::GetStagingScoreMultiplier(matching, active), score);
}

TEST_F(AppraiseManagerTest, JobsPromiseWhatBuyersPayForTheRoom) {
  for (const RenovationPtr& one : House()->renovations) one->renovated = true;
  const HouseCondition condition = HouseCondition::Of(*House());
  std::set<RenovationType::Size> sizes;
  for (const HouseCondition::Item& item : condition.items) {
    auto promised = Prices().CostFromCollection(*item.renovation, *condition.layout);
    if (!promised || item.metadata->isStaging) continue;
    // The same item is priced in two ways, from its renovation and from the choice that the
    // house's condition holds, and both must agree.
    EXPECT_EQ(promised->capitalCurrency, Prices().GetRenoPreferences(item.choice)->capitalCurrency)
        << "room " << item.renovation->room;
    sizes.insert(item.choice.size);
  }
  // The loop skips staging and items without a price, so this makes sure that rooms of different
  // sizes were really compared.
  EXPECT_GT(sizes.size(), 1u) << "nothing to compare";
}

// What the player pays for must come back to him, or nobody would renovate.
TEST_F(AppraiseManagerTest, RenovationsRaiseWhatAHouseBrings) {
  auto before = Prices().AppraiseListingMinMax(*House());
  EXPECT_LT(before.low, House()->originalPrice) << "open problems lower it";
  Choice choice = FirstTask(RenovationChecklist::ProblemAreas);
  ASSERT_TRUE(Begin(choice));
  Pass(GameConstants::HourMS);
  ASSERT_TRUE(Jobs().CollectRenovation(0));
  auto after = Prices().AppraiseListingMinMax(*House());
  EXPECT_GT(after.low, before.low);
  // The upper estimate has to rise by more than the job's price, or the work would not pay.
  EXPECT_GT(after.high - before.high, choice.cost);
  EXPECT_GT(Prices().AppraiseSaveState(*House()), House()->originalPrice);

  HouseCondition condition = HouseCondition::Of(*House());
  // The counts are set by hand so that the reduction from 100'000 to 91'773 covers both open
  // problems and open improvements.
  condition.problemAreas = 2;
  condition.openImprovements = 1;
  EXPECT_EQ(condition.Adjust(100'000, 3), 91'773);
}

}  // namespace
}  // namespace casmora
