/*
 * Plays the tutorial lessons of one city in a row, as a player would meet them. The test patches
 * the title data and the account so that the rewards in kRoad are waiting, restarts the game, and
 * then polls. While no lesson runs, the poll closes whatever is open; while one runs, it does what
 * the lesson asks. A lesson passes when it is the expected one, comes to its end, and leaves a 1
 * in the preferences.
 */
#include "progression/LootboxUIScript.h"
#include "tests/game/world/City.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "tutorial/InGameTutorialMilestone.h"
#include "ui/DialogManager.h"

namespace casmora {
namespace {

class RoadLessonTest : public CityTest {
 protected:
  void Change(const char* operation, const char* patch) {
    bool isDone = false;
    const JSONObject with = {{"patch", JSONObject::Parse(patch)}};
    CloudStorageDataManager::CallDebugFunction(
        operation, with, [&] { isDone = true; }, [](const std::string& why) { FAIL() << why; });
    ASSERT_TRUE(Until([&] { return isDone; }));
  }
  // Null between two lessons. Runs checks for that, but Follow does not, so call Follow only while
  // a lesson runs.
  static const InGameTutorialMilestone* Current() {
    return InGameTutorialMainManager::S()->CurrentMilestone();
  }
  static bool Runs(std::string_view lesson) { return Current() && Current()->MilestoneKeyString() == lesson; }
  // Between lessons the player closes what the last one has opened, and what he has won.
  static void CloseAll() {
    for (auto* menu : World::FindAll<MenuUIScript>()) menu->ShowHide(false);
    if (ManagerUIScript::S()->ShowingFanfare()) ManagerUIScript::S()->HideFanfare();
  }
  // What the lesson asks for: a tap on words, or on what it points at.
  static void Follow() {
    // One call does one thing at most, and the first match wins: a dialog, then the speaking
    // hosts, then the button pointed at, then a lootbox. If none is there yet, nothing happens and
    // the next poll tries again.
    if (DialogManager::S()->IsDialogActive()) return World::FindFirst<UIDialog>()->Button->Click();
    const TutorialUIScript& overlay = Current()->Overlay();
    auto* hosts = TutorialDialogueSystem::S();
    if (hosts->IsSpeaking()) return hosts->tapRect->Click();
    if (overlay.hiddenButton->Owner()->IsActiveInHierarchy())
      return overlay.hiddenButton->Get<Button>()->Click();
    if (auto* box = World::FindFirst<LootboxUIScript>()) box->AdvanceStage();
  }
};

// One city opens everything. Each lesson begins when its reward is next, is followed to its end, and is
// remembered; then the next one begins.
TEST_F(RoadLessonTest, EachRewardHasItsLesson) {
  constexpr std::pair<const char*, const char*> kRoad[] = {
      {"tier2Skills", "IG_MS_Tier2Skills"},    {"dailyGifts", "IG_MS_DailyGifts"},
      {"houseRush", "IG_MS_MiniGame"},         {"firstBooster", "IG_MS_Boosters"},
      {"specialEvents", "IG_MS_ProfitLadder"}, {"guildCreation", "IG_MS_GuildCreation"},
      {"pollingPlace", "IG_MS_PollingPlace"},  {"moneyTrees", "IG_MS_HouseTrees"},
  };
  // Each card ends with a comma, so the city card, added last without one, closes the list as
  // valid JSON.
  std::string cards;
  for (const auto& [reward, lesson] : kRoad)
    cards += fmt::format(
        R"({{"type": "feature", "subType": "{}", "amountToUnlock": 1, "extraRewards": [{}]}}, )", reward,
        reward == std::string_view("firstBooster")
            ? R"({"type": "firstBooster", "details": {"rarity": "common"}})"
            : "");
  cards += R"({"type": "city", "subType": "kansas_city", "amountToUnlock": 2})";
  Change("patchTitleData", fmt::format(R"({{"CityUnlockProgression": {{"waco": [{}]}}}})", cards).c_str());
  // The 8 stands for the eight rows of kRoad, unlocked and not yet collected. Keep the two in
  // step.
  Change("patchAccount", R"({"userData": {"profile": {"doneTutorial": true, "numHousesFlipped": 1},
      "cityUnlockProgression": {"waco": {"basicInfo": {"soldHouseCount": 1, "milestonesUnlocked": 8, "milestonesCollected": 0}}}}})");
  LoginManager::S()->RestartGame();
  // Waits for the old manager to go first; otherwise the next wait could be met by the one that is
  // about to vanish.
  ASSERT_TRUE(Until([] { return !NeighborhoodManagerScript::S(); }));
  ASSERT_TRUE(Until(
      [] { return NeighborhoodManagerScript::S() && NeighborhoodManagerScript::S()->IsSetupComplete(); },
      60));
  SkipGreetings();
  GetProfileCurrency::silenceTutorials = false;
  std::string wrong;  // a lesson that is stuck ends with an error
  const int listening = log::Listen([&](const LogLine& line) {
    if (line.level == LogLevel::Error) wrong += line.text + "\n";
  });
  for (const auto& [reward, lesson] : kRoad) {
    ASSERT_EQ(Preferences::GetInt(lesson), 0) << lesson;
    // The comma expression makes the poll act: CloseAll runs, and false keeps the wait going. The
    // wait ends with whichever lesson comes, so the next line checks that it is the right one.
    ASSERT_TRUE(Until([] { return Current() || (CloseAll(), false); }, 30)) << lesson;
    ASSERT_EQ(Current()->MilestoneKeyString(), lesson);
    // Also ends when the next lesson has already taken over, since Runs compares the key.
    ASSERT_TRUE(Until([&] { return !Runs(lesson) || (Follow(), false); }, 120)) << lesson;
    EXPECT_EQ(Preferences::GetInt(lesson), 1) << lesson;
  }
  log::StopListening(listening);
  EXPECT_EQ(wrong, "");
}

}  // namespace
}  // namespace casmora
