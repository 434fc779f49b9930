/*
 * Drives missions, daily missions and achievements through a running city whose server also
 * answers debug calls. Most tests set a balance or a count, report a trigger or let the manager
 * set itself up again, and then read the progress record. There a goal stands in
 * currentLinearTypes while it is open and in unclaimed once it is reached. Where the server has a
 * say, a test changes its account as well as the game's copy, because a restart or a claim brings
 * the server's numbers back.
 */
#include "progression/MissionManager.h"

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/ServerTime.h"
#include "core/The.h"
#include "data/SkillTreeRow.h"
#include "hub/Balances.h"
#include "hub/PlayerRecords.h"
#include "progression/AchievementManager.h"
#include "progression/MissionPlaces.h"
#include "progression/PersistentDailyMissionManager.h"
#include "tests/game/renovation/OwnHouse.h"
#include "ui/hud/HudBadges.h"
#include "ui/hud/HudParts.h"

namespace casmora {
namespace {

using Trigger = MissionTrigger;

class MissionManagerTest : public CityTest {
 protected:
  MissionManager& Missions() { return The<MissionManager>(); }
  MissionProgress& Progress() { return Missions().missionProgress; }
  // Matches by prefix and returns the first hit whole, with its suffix: "SK1TIL02" finds
  // "SK1TIL02U". The result is a copy, so it outlives changes to the list.
  std::optional<std::string> Find(std::string_view kind) {
    for (const std::string& entry : Progress().currentLinearTypes) {
      if (entry.starts_with(kind)) return entry;
    }
    return std::nullopt;
  }
  // The condition never holds, so this waits out the full half second and lets calls on their way
  // be answered.
  void Settle() {
    Until([] { return false; }, 0.5f);
  }
  // Settling comes first, since clearing the world would also drop whatever hasn't reached the
  // server yet.
  void StartAgain() {
    Settle();
    World::Clear();
    Arrive();
  }
};

// Whatever the player has done, something is next.
TEST_F(MissionManagerTest, ThereIsAlwaysANextGoal) {
  EXPECT_TRUE(Find("CAPI0001"));
  // A missing entry becomes an empty text, which fails the check for 'U' instead of reading an
  // empty optional.
  std::string skill = Find("SK0").value_or("");
  EXPECT_TRUE(skill.ends_with('U')) << "to be learned: " << skill;

  PlayerProfile().numHousesFlipped = 1;
  Missions().CheckMissionProgress(Trigger::sellHouse);
  for (const auto& [task, trigger] : {std::pair{"TASK0000", Trigger::renovation},
                                      {"TASK0001", Trigger::clearProblems},
                                      {"TASK0002", Trigger::clearNeedsImprovements},
                                      {"TASK0003", Trigger::clearStaging},
                                      {"TASK0004", Trigger::sellHouse}}) {
    // Each task has to be open just before its own trigger and gone right after it, so the order
    // of the pairs matters.
    EXPECT_TRUE(Find(task)) << task;
    Missions().CheckMissionProgress(trigger);
    EXPECT_FALSE(Find(task)) << task;
  }
  // One entry for each of the five tasks: a finished task waits here for its claim, and nothing
  // else may have slipped in.
  EXPECT_EQ(Progress().unclaimed.size(), 5u);

  // One check can pass several goals. CAPI0001 was open until now, and 260,000 leads past CAPI0002
  // as well, straight to CAPI0003.
  Balances::Set(Currency::Capital, 260'000);
  Missions().CheckMissionProgress(Trigger::sellHouse);
  EXPECT_TRUE(Find("CAPI0003"));
  // One skill after the other, until the next tier comes into sight.
  for (int i = 0; i < 20 && Find("SK0"); ++i) {
    // Skips the three characters "SK0" and takes the five of the skill: "SK0TIL01U" gives "TIL01",
    // and with the suffix "TIL01001".
    std::string ability = Find("SK0")->substr(3, 5) + "001";
    // The same report is made twice. With 100 as the last argument an SK0 goal must remain, and
    // only the one with 0 may finish it.
    Missions().CheckMissionProgress(Trigger::renovation, ability + "," + ability, 100);
    EXPECT_TRUE(Find("SK0")) << "no level was reached";
    Missions().CheckMissionProgress(Trigger::renovation, ability + "," + ability, 0);
  }
  EXPECT_FALSE(Find("SK0"));
  // With this value the skill goals begin with SK1, which the next test relies on.
  EXPECT_EQ(Progress().tierUnlocked, 2);
  for (const Mission& mission : Missions().GetAllCurrentMission()) {
    EXPECT_TRUE(WayTo(mission)) << mission.row.id;
    EXPECT_FALSE(mission.Description().empty()) << mission.row.id;
  }
}

// Flooring opens paving at its third level.
TEST_F(MissionManagerTest, ASkillInSightBecomesAGoal) {
  Progress().tierUnlocked = 2;
  // A copy, so nothing changes for the player until goalWith writes it back.
  SkillTreeRow flooring = PlayerSkills().at("TIL01");
  flooring.skillTreeGlobalInfo.currentLevel = 2;
  // Stores the flooring row with the given experience missing, sets the missions up anew and tells
  // which goal for TIL02 came of it. Setup has to follow the change, as no trigger is reported
  // here.
  auto goalWith = [&](int64_t missing) {
    flooring.skillTreeGlobalInfo.expToNextLevel = missing;
    PlayerSkills()["TIL01"] = flooring;
    Missions().Setup();
    return Find("SK1TIL02").value_or("none");
  };
  EXPECT_EQ(goalWith(SkillProgress::Of("TIL01").NextLevel().needed), "none") << "all of the level is missing";
  EXPECT_EQ(goalWith(1), "SK1TIL02U");
  // Once the player has a row for TIL02 the goal is reached. Setup alone must notice that and move
  // it to unclaimed.
  PlayerSkills()["TIL02"] = flooring;
  Missions().Setup();
  EXPECT_EQ(Progress().unclaimed, std::vector<std::string>{"SK1TIL02U"});
}

TEST_F(MissionManagerTest, WhatWasEarnedIsPaidOnceAndStaysSo) {
  Balances::Set(Currency::Capital, 150'000);
  // The server needs the same balance as the game, since after the restart the game goes by what
  // the server knows.
  CloudStorageDataManager::CallDebugFunction("setBalances", {{"ch", 150'000}}, [] {});
  Missions().CheckMissionProgress(Trigger::sellHouse);
  EXPECT_EQ(Progress().unclaimed, std::vector<std::string>{"CAPI0001"});
  EXPECT_TRUE(Hud::Badges()->MissionsWait());
  StartAgain();
  // Stops the test here if the reward was lost, because the claims below need it.
  ASSERT_EQ(Progress().unclaimed, std::vector<std::string>{"CAPI0001"});
  EXPECT_TRUE(Hud::Badges()->MissionsWait());

  // Taken before the claims: one payment makes it 10 more, a second one would make it 20.
  const int64_t hearts = Balances::Hearts();
  // Both taps come before any answer can arrive, so the first alone must take the entry out of
  // reach.
  for (int tap = 0; tap < 2; ++tap) Missions().ClaimMission("CAPI0001");
  // An older answer arrives meanwhile.
  JSONObject old = WriteRecord(Progress());
  // The record is written after the claim and then gets the claimed goal back, like an answer that
  // left the server before the claim. TakeProgress must not revive it.
  old.Set("unclaimed", std::vector<std::string>{"CAPI0001"});
  Missions().TakeProgress(old);
  EXPECT_TRUE(Progress().unclaimed.empty());
  Settle();
  EXPECT_EQ(Balances::Hearts(), hearts + 10);
  StartAgain();
  EXPECT_TRUE(Progress().unclaimed.empty());
  EXPECT_TRUE(Find("CAPI0002"));
  // The next goal is open but nothing is left to claim, so once the list has been seen the badge
  // has no reason to stay.
  Missions().MarkSeen();
  EXPECT_FALSE(Missions().RewardWaits());
  EXPECT_FALSE(Hud::Badges()->MissionsWait());
}

TEST_F(MissionManagerTest, ANewDayBringsNewSetsToAGameThatIsOpen) {
  const uint64_t before = Progress().dailyMission.deadline;
  bool isMoved = false;
  // The server goes first and must have answered. Otherwise the game could ask for new sets while
  // the server is still in the old day.
  CloudStorageDataManager::CallDebugFunction("moveClock", {{"ms", GameConstants::DayMS}},
                                             [&] { isMoved = true; });
  ASSERT_TRUE(Until([&] { return isMoved; }));
  The<ServerTime>().currentTime += GameConstants::DayMS;
  // No restart and no Setup in between: the running game has to notice by itself that the deadline
  // has passed.
  EXPECT_TRUE(Until([&] { return Progress().dailyMission.deadline > before; }));
  EXPECT_GT(The<PersistentDailyMissionManager>().deadline, GameClock::Now());
}

TEST_F(MissionManagerTest, WhatTheServerCountsIsSeenWhoeverAsked) {
  bool isAnswered = false;
  // The call bypasses both mission managers, so the progress can only come from what the server
  // sends back.
  CloudStorageDataManager::VisitNewLandmarks([&] { isAnswered = true; });
  ASSERT_TRUE(Until([&] { return isAnswered; }));
  const auto& dailies = The<PersistentDailyMissionManager>().persistentDailyMissions;
  EXPECT_EQ(dailies.at(PersistentDailyMission::ID::DLY00008).progress, 1);
}

// One that comes with an update begins on the next day. The menu says so, unless its feature is missing.
TEST_F(MissionManagerTest, DailyMissionsAreLockedWithTheirFeature) {
  EXPECT_TRUE(PersistentDailyMissionManager::IsLinkedFeatureUnlocked(PersistentDailyMission::ID::DLY00002));
  EXPECT_FALSE(PersistentDailyMissionManager::IsLinkedFeatureUnlocked(PersistentDailyMission::ID::DLY00005));
}

TEST_F(MissionManagerTest, ABadRowCostsOnlyItself) {
  // Only the first row can be used, and its threshold may be written as text. The others have a
  // word for a number, a number for a row and an id of no known kind.
  Missions().SetMainTable(JSONObject::Parse(
      R"({"CAPI0001":{"hearts":10,"threshold":"500000"},"CAPI0002":{"hearts":"many"},"TASK0000":7,"XYZ":{}})"));
  Missions().Setup();
  // Must stop the test on failure, as the next line reads the first element.
  ASSERT_EQ(Missions().GetAllCurrentMission().size(), 1u);
  EXPECT_EQ(Missions().GetAllCurrentMission()[0].row.heartsReward, 10);
  auto& dailies = The<PersistentDailyMissionManager>();
  // Here too one row of three remains: the first has a word as its amount, the second an unknown
  // id.
  dailies.ParseTitleDataJSON(JSONObject::Parse(
      R"({"DLY00001":{"reward":{"amount":"many"}},"DLY77777":{},"DLY00002":{"reward":{"type":"hearts",)"
      R"("scaled":true,"amount":[[5,6],[8]]},"requirement":{"quantity":3}}})"));
  ASSERT_EQ(dailies.persistentDailyMissionsTitleData.size(), 1u);
  const auto& reward = dailies.persistentDailyMissionsTitleData.begin()->second.reward;
  // An index past the end takes the last element. Amount(0, 9) reads [5,6] and gives 6; Amount(7,
  // 9) falls back to [8] and gives 8.
  EXPECT_EQ(reward.Amount(0, 9), 6);
  EXPECT_EQ(reward.Amount(7, 9), 8);
}

// The menu promises what the server pays.
TEST_F(MissionManagerTest, LongerMissionsPayMore) {
  MissionDaily mission{.row = {.id = "STY00001", .hearts = 0, .capital = 100, .quantityRange = {"3", "5"}}};
  mission.state.target = 5;
  // The reward grows with target over the lower end of the range: 100 * 5 / 3 is 166.67 and
  // becomes 167.
  EXPECT_EQ(mission.CalculateReward(false), 167);
  // The kind of mission decides whether length counts. This one pays its plain 100 for the same
  // target.
  mission.row.id = "CAPP0001";
  EXPECT_EQ(mission.CalculateReward(false), 100);
  // A lower end of zero can't be a divisor and counts as one: 100 * 5 / 1 = 500.
  mission.row.quantityRange = {"0", "2"};
  mission.row.id = "STY00001";
  EXPECT_EQ(mission.CalculateReward(false), 500);
}

TEST_F(MissionManagerTest, AchievementsLeadToTheNextLevel) {
  AchievementManager& manager = The<AchievementManager>();
  // Gives the first current goal whose id begins with head, plus a "u" if its reward waits, or an
  // empty text if there is none.
  auto goal = [&](std::string_view head) -> std::string {
    for (const auto& one : manager.CurrentGoals()) {
      if (one.achievement->id.starts_with(head)) return one.achievement->id + (one.isUnclaimed ? "u" : "");
    }
    return "";
  };
  EXPECT_EQ(goal("HSLD"), "HSLD0001");
  bool isPatched = false;
  JSONObject sold{{"userData", JSONObject{{"profile", JSONObject{{"numHousesFlipped", 5}}}}}};
  // Server and game both get the five sales, so that a claim finds the same count on either side.
  CloudStorageDataManager::CallDebugFunction("patchAccount", {{"patch", sold}}, [&] { isPatched = true; });
  ASSERT_TRUE(Until([&] { return isPatched; }));
  PlayerProfile().numHousesFlipped = 5;
  manager.CheckAll();
  EXPECT_TRUE(manager.HasUnclaimed());
  int64_t hearts = Balances::Hearts();
  // Five sales reach all three levels at once, yet only one is shown at a time. Each claim brings
  // up the next, and the second tap must not pay again or skip one.
  for (const char* level : {"HSLD0001", "HSLD0002", "HSLD0003"}) {
    EXPECT_EQ(goal("HSLD0"), std::string(level) + "u");
    for (int tap = 0; tap < 2; ++tap) manager.Claim(level);
    Settle();
  }
  EXPECT_EQ(Balances::Hearts(), hearts + 5 + 10 + 15);
  // The last level of a finished tier stays in the list, now without its "u".
  EXPECT_EQ(goal("HSLD0"), "HSLD0003");
  EXPECT_EQ(goal("HSLD1"), "HSLD1001") << "the next tier is open";
  EXPECT_FALSE(manager.HasUnclaimed());
}

}  // namespace
}  // namespace casmora
