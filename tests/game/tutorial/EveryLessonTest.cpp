// Each lesson begins when it should, goes through its steps, ends, and is remembered.
#include <set>

#include "backend/GDPRManager.h"
#include "backend/SignedIn.h"
#include "core/GetProfileCurrency.h"
#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "house/HouseScene.h"
#include "house/camera/HouseFlights.h"
#include "minigames/MiniGamesManager.h"
#include "progression/LootboxUIScript.h"
#include "showcase/ui/SubmissionUIScript.h"
#include "tests/game/renovation/OwnHouse.h"
#include "tools/ModelHouse.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "tutorial/InGameTutorialMilestone.h"
#include "tutorial/TutorialDialogueSystem.h"
#include "tutorial/ingame/IG_MS_BiddingWar.h"
#include "tutorial/ingame/IG_MS_CollectRenovation.h"
#include "tutorial/ingame/IG_MS_Contractors.h"
#include "tutorial/ingame/IG_MS_Facebook.h"
#include "tutorial/ingame/IG_MS_LoginBonusLegacy.h"
#include "tutorial/ingame/IG_MS_NewMiniGame.h"
#include "tutorial/ingame/IG_MS_PersistentDailyMission.h"
#include "tutorial/ingame/IG_MS_PushNotifications.h"
#include "tutorial/ingame/IG_MS_Submission.h"
#include "ui/Dialogs.h"
#include "ui/MenuUIScript.h"
#include "ui/UIDialog.h"
#include "ui/hud/Menus.h"
#include "ui/hud/SceneScreen.h"
#include "ui/hud/ScreenQueue.h"
#include "ui/hud/Trips.h"
#include "world/NeighborhoodManagerScript.h"

namespace casmora {
namespace {

// Walks through the lessons one after the other. Lessons() lists them with the player each one
// needs, Prepare() builds that player's account and restarts the game, and Walk() sets the lesson
// off and does what it asks until it is over. Preferences decide which lessons are new to the
// player, and silenceTutorials holds them all back between the restart and the start of Walk().
class EveryLessonTest : public OwnHouseTest {
 protected:
  // Rows name just the fields they need, in the order declared here; the others keep these
  // defaults.
  struct Lesson {
    const char* name;
    std::string profile = "{}";         // what its player has
    std::string card = "";              // that he has just earned on the first city's road
    bool tookCard = false;              // before the hosts came
    int level = 0;                      // his newest city
    std::function<void()> begins = {};  // what he does until then
    std::function<void()> helps = {};   // and in its midst, when nothing is pointed at
  };

  // Passes over OwnHouseTest, because Prepare() makes a new player for each lesson.
  void SetUp() override { CityTest::SetUp(); }

  // Waits for the answer, so that changes reach the account in the order of the calls. A failed
  // ASSERT leaves only this helper; its caller goes on.
  void Debug(const char* operation, const JSONObject& with) {
    bool isDone = false;
    CloudStorageDataManager::CallDebugFunction(
        operation, with, [&] { isDone = true; }, [](const std::string& why) { FAIL() << why; });
    ASSERT_TRUE(Until([&] { return isDone; }));
  }
  void Change(const char* operation, const std::string& patch) {
    Debug(operation, {{"patch", JSONObject::Parse(patch)}});
  }
  void StartAgain() {
    // Stays set while the game starts and its menus are closed, so that no lesson begins too
    // early. Walk() clears it.
    GetProfileCurrency::silenceTutorials = true;
    RestartGame();
    // The old city must be gone first; otherwise the next wait could be met by the manager from
    // before the restart.
    ASSERT_TRUE(Until([] { return !NeighborhoodManagerScript::S(); }));
    ASSERT_TRUE(Until(
        [] { return NeighborhoodManagerScript::S() && NeighborhoodManagerScript::S()->IsSetupComplete(); },
        60));
    GDPRManager::AcceptLatestPrivacyPolicy();
    // Closes menus on every try, since one that is closed may let the next in the queue come up.
    // The game is free when nothing is queued, running or open.
    auto isFree = [&] {
      CloseAll();
      return Hud::QueuedActionCount() == 0 && !Hud::IsDoingAction() && !MenuUIScript::OpenMenuExists();
    };
    ASSERT_TRUE(Until(isFree, 60));
  }
  // Whatever has come up by itself
  static void CloseAll() {
    for (auto* menu : World::FindAll<MenuUIScript>()) menu->ShowHide(false);
    if (Hud::ShowingFanfare()) Hud::HideFanfare();
  }
  // Of all lessons only this one is new to the player.
  static void ForgetOnly(std::string_view lesson) {
    for (const auto* one : World::FindAll<InGameTutorialMilestone>())
      Preferences::SetInt(one->MilestoneKeyString(), one->MilestoneKeyString() == lesson ? 0 : 1);
  }

  // ---- What the player does

  static bool TryPress(const char* path) {
    const Object* object = World::FindObject(path);
    auto* button = object ? object->GetInChildren<Button>() : nullptr;
    // Not being there yet, hidden or disabled is no failure here: false lets Press() try again and
    // lets a lesson's helps simply pass.
    if (!button || !button->IsActiveAndEnabled() || !button->CanInteract()) return false;
    button->Click();
    return true;
  }
  void Press(const char* path) {
    ASSERT_TRUE(Until([path] { return TryPress(path); }, 20)) << path;
  }
  void WaitForHouse() {
    ASSERT_TRUE(Until([] { return HouseScene::S() && SceneScreen::S() && SceneScreen::S()->IsReady(); }, 30));
  }
  void VisitHouse() {
    // Each press waits for its button to appear, so the flight and the opening of the card need no
    // waits of their own.
    NeighborhoodManagerScript::S()->FlyToNextOpenHouse();
    Press("OpenHouseSign0/Icon/Image");
    Press("OpenHouseCard/Panel/Visit");
    WaitForHouse();
  }
  void EnterOwnHouse() {
    BuyHouse();
    // A house has to be bought before House() can be entered.
    Hud::GoToHouseData(House(), true);
    WaitForHouse();
  }
  void EnterRoom(std::string_view kind) {
    EnterOwnHouse();
    const auto& rooms = HouseScene::S()->currentTemplate->roomTypes;
    const auto room = std::ranges::find(rooms, kind, [](const auto& one) { return one.roomType; });
    // The list counts from 0 and EnterRoom from 1, so the first entry is room 1. The house must
    // have a room of this kind.
    HouseScene::S()->flights->EnterRoom(static_cast<int>(room - rooms.begin()) + 1);
    WaitForHouse();
    Press("setStagingButton");
  }
  template <typename T>
  static void Ask() {
    InGameTutorialMainManager::S()->RunInGameTutorialMilestone<T>(true);
  }

  // What the lesson asks for
  static void Follow(const Lesson& lesson) {
    // Called again and again while the lesson runs, and does at most one thing each time. The
    // order matters: an open dialog is answered first, then the hosts are tapped on, then the
    // button that the overlay points at, then a lootbox. Only when none of these wants anything
    // does the lesson's own help get its turn.
    if (Dialogs::IsDialogActive()) {
      Button& yes = *World::FindFirst<UIDialog>()->Button;
      // A button that can't be pressed yet is left for the next call.
      return yes.CanInteract() ? yes.Click() : void();
    }
    // Needs a current lesson; Walk() makes sure of that before each call.
    const TutorialUIScript& overlay = InGameTutorialMainManager::S()->CurrentMilestone()->Overlay();
    auto* hosts = TutorialDialogueSystem::S();
    if (hosts->IsSpeaking()) return hosts->tapRect->Click();
    if (overlay.hiddenButton->Owner()->IsActiveInHierarchy())
      return overlay.hiddenButton->Get<Button>()->Click();
    if (auto* box = World::FindFirst<LootboxUIScript>()) return box->AdvanceStage();
    if (lesson.helps) lesson.helps();
  }

  std::vector<Lesson> Lessons();
  void Prepare(const Lesson& lesson);
  void Walk(const Lesson& lesson);
};

std::vector<EveryLessonTest::Lesson> EveryLessonTest::Lessons() {
  // Patches for the profile, laid over the basic one in Prepare(): a player who has sold nothing
  // yet, and one who has the money trees.
  constexpr const char *kNew = R"({"numHousesFlipped": 0})",
                       *kTrees = R"({"featureUnlocks": {"moneyTrees": true}})";
  // Makes a function that goes to the given city when called, hence city(2)() where it should
  // happen at once. Rows that use it copy it, because they outlive this method.
  const auto city = [](int number) { return [number] { Hud::GotoNeighborhood(number, true); }; };
  // Moves each slider to the other side of zero, so its value changes on every call. Until the
  // photo window is open there is nothing to do.
  const auto moveSliders = [] {
    const auto* photos = World::FindFirst<SubmissionUIScript>();
    if (!photos) return;
    for (const auto& slider : {photos->TiltSlider, photos->UpDownSlider})
      slider->SetValue(slider->Value() > 0 ? -0.5f : 0.5f);
  };
  // Each lesson in the game needs a row here, since the test compares the names at its end.
  // IG_MS_HouseTrees has two: one with the card still to be collected and one with it already
  // taken.
  return {
      {.name = "IG_MS_VisitHouse", .profile = R"({"doneTutorial": false, "numHousesFlipped": 0})"},
      {.name = "IG_MS_BuyHouse", .profile = kNew, .begins = [this] { VisitHouse(); }},
      {.name = "IG_MS_Contractors",
       .profile = kNew,
       .begins = [this] { EnterOwnHouse(), Ask<IG_MS_Contractors>(); }},
      {.name = "IG_MS_CollectRenovation",
       .profile = kNew,
       .begins = [this] { EnterOwnHouse(), StartJob(House(), 60), Ask<IG_MS_CollectRenovation>(); }},
      {.name = "IG_MS_GoBackToNeighborhood",
       .profile = kNew,
       .begins = [this] { EnterOwnHouse(), Replace(Currency::Sweat, 100); }},
      {.name = "IG_MS_Landmark", .profile = kNew, .begins = [this] { Replace(Currency::Sweat, 100); }},

      {.name = "IG_MS_Tier2Skills", .card = "tier2Skills"},
      {.name = "IG_MS_DailyGifts", .card = "dailyGifts"},
      {.name = "IG_MS_HouseTrees", .card = "moneyTrees"},
      {.name = "IG_MS_HouseTrees", .card = "moneyTrees", .tookCard = true},
      {.name = "IG_MS_MiniGame", .card = "houseRush"},
      {.name = "IG_MS_Boosters", .card = "firstBooster"},
      {.name = "IG_MS_ProfitLadder", .card = "specialEvents"},
      {.name = "IG_MS_GuildCreation", .card = "guildCreation"},
      {.name = "IG_MS_PollingPlace", .card = "pollingPlace"},
      {.name = "IG_MS_RenovationStation", .card = "renovationStation"},
      {.name = "IG_MS_FirstCityReward", .card = "kansas_city"},

      {.name = "IG_MS_FirstCityUnlock", .level = 1, .begins = city(1)},
      {.name = "IG_MS_EnteredNewCity",
       .level = 2,
       .begins = [=] { LocalPrefsUtil::SetInt(LocalPrefsType::STATE_ENTERED_NEW_CITY, 1), city(2)(); }},
      {.name = "IG_MS_HouseProgression",
       .profile = R"({"houseProgressionRoadTutorial": false})",
       .level = 2,
       .begins = city(0)},
      {.name = "IG_MS_LegacyTutorial", .profile = R"({"houseProgressionRoadLegacyTutorial": false})"},
      {.name = "IG_MS_LastCityLegacy",
       .level = Cities::HIGHEST_AVAILABLE_CITY_ID,
       .begins =
           [=] {
             // Has to be set before the trip, which is what sets this lesson off.
             LocalPrefsUtil::SetBool(LocalPrefsType::STATE_UNLOCKED_UNKNOWN_CITY, true);
             city(Cities::HIGHEST_AVAILABLE_CITY_ID - 1)();
           }},

      {.name = "IG_MS_CollectTree",
       .profile = kTrees,
       .begins = [this] { Preferences::SetInt("IG_MS_CollectTree", 2), VisitHouse(); }},
      {.name = "IG_MS_Facebook",
       .begins = [] { LocalPrefsUtil::SetInt(LocalPrefsType::TUTORIAL_FACEBOOK, 1), Ask<IG_MS_Facebook>(); }},
      {.name = "IG_MS_RoomSwap",
       .profile = R"({"featureUnlocks": {"houseRush": true}})",
       .begins = [this] { EnterRoom("bedroom"); }},
      {.name = "IG_MS_StagingMixAndMatch",
       .profile = kTrees,
       .begins = [this] { EnterRoom("livingRoom"), Press("SCL01000"); }},
      {.name = "IG_MS_StagingMixAndMatchLevelUp",
       .profile = R"({"featureUnlocks": {"moneyTrees": true}, "stagingMixMatchTutorial": 1})",
       .begins = [this] { EnterRoom("livingRoom"), Press("SCL01000"), Press("mixAndMatchCard"); }},
      {.name = "IG_MS_NewMiniGame",
       .begins =
           [this] {
             // The lesson is asked for inside a house, so the scene must be ready first.
             EnterOwnHouse();
             The<MiniGamesManager>().LastMiniGameType = MiniGameType::carpentry;
             Ask<IG_MS_NewMiniGame>();
           }},
      {.name = "IG_MS_BiddingWar", .begins = [this] { EnterOwnHouse(), Ask<IG_MS_BiddingWar>(); }},

      {.name = "IG_MS_LoginBonusLegacy", .begins = Ask<IG_MS_LoginBonusLegacy>},
      {.name = "IG_MS_PersistentDailyMission", .begins = Ask<IG_MS_PersistentDailyMission>},
      {.name = "IG_MS_PushNotifications",
       .begins =
           [] { IG_MS_PushNotifications::Ask(IG_MS_PushNotifications::DialogueType::Renovation, "test"); }},
      {.name = "IG_MS_Submission", .begins = Ask<IG_MS_Submission>, .helps = moveSliders},
      {.name = "IG_MS_Voting",
       .begins =
           [this] { Replace(Currency::Sweat, 100), Press("Balances/Reputation"), Press("VoteNowButton"); },
       .helps = [] { TryPress("First/VoteButton"); }},
  };
}

// Builds the account from general to special: an empty player, then one who is past all the
// basics, then what the lesson itself needs. A later patch wins, so numHousesFlipped is 3 unless
// the lesson's profile makes it 0. The restart comes last, so that the game starts with the
// finished account.
void EveryLessonTest::Prepare(const Lesson& lesson) {
  Change("resetPlayer", "{}");
  Change(
      "patchAccount",
      R"({"username": "Ann", "accountInfo": {"avatarName": "female_1"}, "wallet": {"ch": 500000}, "userData": {
      "skillTree": {"SCO01": {"roomInfo": {"playroom": {"color": [0, 1], "newColors": [], "equipped": [{"color": 0}, {"color": 1}], "unlockedSlots": 2}}}},
      "profile": {"dedicatedTutorial": true, "doneTutorial": true, "numHousesFlipped": 3, "featureUnlocks": {"tier2Skills": true, "pollingPlace": true}, "houseProgressionRoadTutorial": true, "houseProgressionRoadLegacyTutorial": true}}})");
  // Doubled braces are how fmt writes single ones. A lesson without a profile of its own inserts
  // {} and so changes nothing.
  Change("patchAccount", fmt::format(R"({{"userData": {{"profile": {}}}}})", lesson.profile));
  Debug("unlockSkills", {});
  // Level 0 is where the player stands after the reset, so it needs no call.
  if (lesson.level > 0) Debug("setHouseLevel", {{"level", lesson.level}});
  if (!lesson.card.empty()) {
    const bool isCity = lesson.card == Cities::cityNameIds[1];
    // Shortens the first city's road to two cards: the lesson's, due after 1 sale, and the next
    // city, due after 9. With the one sale entered below, just the first has been earned.
    Change("patchTitleData", fmt::format(R"({{"CityUnlockProgression": {{"waco": [
        {{"type": "{}", "subType": "{}", "amountToUnlock": 1, "extraRewards": [{}]}},
        {{"type": "city", "subType": "kansas_city", "amountToUnlock": 9}}]}}}})",
                                         isCity ? "city" : "feature", lesson.card,
                                         lesson.card == "firstBooster"
                                             ? R"({"type": "firstBooster", "details": {"rarity": "common"}})"
                                             : ""));
    // For a card already taken, its feature is unlocked and 1 milestone is collected; otherwise
    // the feature is locked and 0 are collected, so the card still waits on the road.
    Change("patchAccount",
           fmt::format(
               R"({{"userData": {{"profile": {{"featureUnlocks": {{"{}": {}}}}}, "cityUnlockProgression": {{
        "waco": {{"basicInfo": {{"soldHouseCount": 1, "milestonesUnlocked": 1, "milestonesCollected": {}}}}}}}}}}})",
               lesson.card, lesson.tookCard, lesson.tookCard ? 1 : 0));
  }
  // Comes before the restart, so the new scene already finds these preferences.
  ForgetOnly(lesson.name);
  // The name is a plain character pointer; without the string_view this would compare addresses
  // and not text.
  const bool isAboutReminders = lesson.name == std::string_view("IG_MS_PushNotifications");
  Preferences::SetInt("PushNotificationReminder", isAboutReminders ? 0 : -1);
  StartAgain();
}

void EveryLessonTest::Walk(const Lesson& lesson) {
  std::string wrong;  // a lesson that is stuck ends with an error
  // The listener writes to a local variable, so it must be removed before this method returns.
  // That is why the checks up to StopListening are EXPECT and not ASSERT, which would leave early.
  const int listening = log::Listen([&](const LogLine& line) {
    if (line.level == LogLevel::Error) wrong += line.text + "\n";
  });
  const auto current = [] { return InGameTutorialMainManager::S()->CurrentMilestone(); };
  // Lessons may begin from here on, so this comes before the player does anything to set one off.
  GetProfileCurrency::silenceTutorials = false;
  if (lesson.begins) lesson.begins();
  const auto begins = [&] { return current() != nullptr; };
  // If nothing has begun after the first wait and the login bonus is open, it is closed, and the
  // lesson gets a second and longer chance.
  if (!Until(begins, 10) && Hud::IsOpen(HudMenu::LoginBonus)) Hud::Toggle(HudMenu::LoginBonus, false);
  const bool hasBegun = Until(begins, 30);
  EXPECT_TRUE(hasBegun);
  if (hasBegun) {
    const InGameTutorialMilestone* milestone = current();
    EXPECT_EQ(milestone->MilestoneKeyString(), lesson.name);
    // Follow() is called only while this lesson is still the current one, and the false after it
    // keeps the waiting going. The lesson is over when another one, or none, is current. If it
    // gets stuck, the message names the step it stopped at.
    EXPECT_TRUE(Until([&] { return current() != milestone || (Follow(lesson), false); }, 180))
        << milestone->currentStep;
    // Repeatable lessons needn't be marked as done; any other must have set its preference, which
    // ForgetOnly() had put to 0, to 1.
    EXPECT_TRUE(milestone->repeatable || Preferences::GetInt(lesson.name) == 1) << "it is remembered";
  }
  log::StopListening(listening);
  EXPECT_EQ(wrong, "");
}

TEST_F(EveryLessonTest, BeginsEndsAndIsRemembered) {
  // Sets, because a lesson may have several rows. Comparing them finds both a lesson of the game
  // without a row and a row whose lesson doesn't exist.
  std::set<std::string> all, walked;
  for (const auto* one : World::FindAll<InGameTutorialMilestone>()) all.insert(one->MilestoneKeyString());
  for (const Lesson& lesson : Lessons()) {
    SCOPED_TRACE(lesson.name);
    // Every row gets a new player and a restarted game, so no lesson depends on the ones before
    // it.
    Prepare(lesson);
    Walk(lesson);
    walked.insert(lesson.name);
  }
  EXPECT_EQ(walked, all);
}

}  // namespace
}  // namespace casmora
