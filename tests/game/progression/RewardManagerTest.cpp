/*
 * Hands answers of the server to RewardManager and checks what the game makes of them: balances,
 * unlocked features, events, and the crate that presents a reward. A reward is booked when it is
 * collected, while the crate goes through stages on the screen and calls back when it has closed.
 * The waits between the taps belong to the tests, because the crate treats a tap differently
 * depending on how long a stage has run.
 */
#include "progression/RewardManager.h"

#include "core/Engine.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "data/SkillTreeRow.h"
#include "hub/Account.h"
#include "hub/Balances.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "liveops/PowerUpManager.h"
#include "progression/LootboxUIScript.h"
#include "tests/game/world/City.h"
#include "ui/hud/CrateContent.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {
namespace {

class RewardManagerTest : public CityTest {
 protected:
  void SetUp() override {
    CityTest::SetUp();
    SkipGreetings();
  }
  // Looked up afresh on every call, so use it only while the crate is on the screen.
  LootboxUIScript* Box() { return Hud::GetPopup<LootboxUIScript>("UI/LootboxFanfare"); }
  bool IsShown() { return Hud::IsShowing<CrateContent>(); }
  void Wait(float seconds) {
    Until([] { return false; }, seconds);
  }
  static std::string Collect(const char* reward, std::function<void()> then = {}) {
    return RewardManager::CollectReward(JSONObject::Parse(reward), {}, std::move(then));
  }
};

TEST_F(RewardManagerTest, TakesOverWhatTheServerHasGranted) {
  EXPECT_EQ(Collect("{}"), "");
  EXPECT_EQ(Collect(R"({"rewardType":"currency","rewardSubType":"hearts","userVirtualCurrency":77})"),
            "hearts");
  // The answer carries the new balance, not a gain, so the game has exactly 77 whatever it had
  // before.
  EXPECT_EQ(Balances::Hearts(), 77);
  Collect(R"({"rewardType":"currency","rewardSubType":"hearts"})");
  EXPECT_EQ(Balances::Hearts(), 77) << "an answer without the balance takes nothing away";

  int events = 0;
  struct Listener {
    int* count;
    void On(const RewardManager::ReturnReward&) { ++*count; }
  } listener{&events};
  auto& bus = RewardManager::RewardEventSystem();
  bus.StartListening(RewardManager::RewardEvent::RewardCollected, &listener, &Listener::On);
  // The outer reward is of an unknown type but still raises its event and doesn't hold up its two
  // extras: 1 + 2 = 3 events.
  Collect(R"({"rewardType":"?","returnExtraRewards":[
      {"rewardType":"feature","rewardSubType":"moneyTrees","featureUnlocks":{"moneyTrees":true}},
      {"rewardType":"ticket","rewardSubType":"ticket","tickets":9}]})");
  // The listener lives on the stack, so it has to be taken off the bus before the test returns.
  bus.StopListening(RewardManager::RewardEvent::RewardCollected, &listener, &Listener::On);
  EXPECT_EQ(events, 3);
  EXPECT_EQ(Balances::Tickets(), 9);
  EXPECT_TRUE(PlayerProgress::IsFeatureUnlocked(GameConstants::Feature::moneyTrees));
}

TEST_F(RewardManagerTest, CrateOpensInStagesAndGivesTheScreenFree) {
  bool isBack = false;
  Collect(R"({"rewardType":"booster","lootboxType":"allLootbox","items":{},
              "newPowerUp":{"powerUpId":"time_based_better_offers","powerUpRarity":"rare"}})",
          [&isBack] { isBack = true; });
  ASSERT_TRUE(Until([this] { return IsShown(); }));
  // The crate holds the screen for as long as it is shown.
  EXPECT_TRUE(Hud::IsDoingAction());
  // Comes right after the crate has appeared and must be ignored.
  Box()->AdvanceStage();
  Wait(0.5f);
  EXPECT_FALSE(Box()->rays->IsActiveAndEnabled()) << "a tap from before isn't meant for it";
  Wait(1);
  // The same call a good second and a half after the crate appeared does count: the rays start,
  // while the name is still hidden.
  Box()->AdvanceStage();
  EXPECT_TRUE(Box()->rays->Owner()->IsActiveSelf());
  EXPECT_FALSE(Box()->nameRibbon->IsActiveSelf());
  Wait(1.1f);
  Box()->AdvanceStage();  // impatient: it is open at once
  Wait(0.1f);
  EXPECT_TRUE(Box()->nameRibbon->IsActiveSelf());
  // Showing the content isn't the end; the callback waits for the closing.
  EXPECT_FALSE(isBack);
  Wait(1.1f);
  Box()->AdvanceStage();
  Box()->AdvanceStage();
  ASSERT_TRUE(Until([&] { return isBack; }));
  EXPECT_FALSE(IsShown());
  EXPECT_TRUE(Until([this] { return !Hud::IsDoingAction() && Hud::QueuedActionCount() == 0; }))
      << "whatever comes next finds the screen free";
}

TEST_F(RewardManagerTest, PresentsOpenByThemselves) {
  // A reference into the player's own skills, so the count below shows what the reward added.
  const auto& skill = *PlayerSkills().begin();
  const size_t colors = skill.second.skillTreeLevelInfo.at(0).color.size();
  // Levels count from 1 in the answer and from 0 in skillTreeLevelInfo: level 1 is at(0).
  JSONObject reward = JSONObject::Parse(R"({"rewardType":"color","level":1,"colorIndex":5})");
  reward.Set("skillName", skill.first);
  RewardManager::CollectReward(reward);
  EXPECT_EQ(skill.second.skillTreeLevelInfo.at(0).color.size(), colors + 1);
  // Nobody calls AdvanceStage here, so the ribbon can only appear if the crate opens by itself.
  ASSERT_TRUE(Until([this] { return IsShown() && Box()->nameRibbon->IsActiveSelf(); }));
  Box()->HideFanfare(false);
  EXPECT_TRUE(Until([this] { return !IsShown() && !Hud::IsDoingAction(); }));
}

}  // namespace
}  // namespace casmora
