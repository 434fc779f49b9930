/*
 * Checks the hints of a signed-in player while a hub is running. The fixture signs in and waits
 * until the login has brought hints; the tests then change balances, skills and unlocks, let time
 * pass and count what is unread. In the first test each count builds on the hints that came up
 * before it, so its steps can't be reordered. The second compares the hints that arrive with the
 * texts written for them.
 */
#include "core/Engine.h"
#include "core/GamePhase.h"
#include "core/ServerTime.h"
#include "core/The.h"
#include "data/City.h"
#include "data/Profile.h"
#include "data/SkillTreeRow.h"
#include "engine/base/SourceFile.h"
#include "engine/storage/Files.h"
#include "hub/Balances.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "liveops/HintConditions.h"
#include "liveops/HintManager.h"
#include "start/ManagerScript.h"
#include "tests/game/backend/Session.h"

namespace casmora {
namespace {

class HintManagerTest : public Session {
 protected:
  void SetUp() override {
    Session::SetUp();
    SignIn();
    hub_ = Object::Create("Hub")->Add<ManagerScript>();
    ASSERT_TRUE(Until([&] { return !The<HintManager>().Hints.empty(); })) << "the login brings some";
    Place::TravelTo(0, {});
    // Set to the largest value so that no rollover falls due in the minutes that the tests let
    // pass.
    The<ServerTime>().timeNextRollover = std::numeric_limits<uint64_t>::max();
    The<GamePhase>().starting = true;
  }
  int UnreadAfter(float seconds) {
    // The condition is never true, so this runs for all of the given time before it counts.
    Until([] { return false; }, seconds);
    return The<HintManager>().GetUnreadHintsCount();
  }

  ManagerScript* hub_ = nullptr;
};

TEST_F(HintManagerTest, ComesUpWhenItsConditionHasHeldLongEnough) {
  The<HintManager>().UpdateHintListInManager(JSONObject::Parse(R"({
    "currency": {"BuyWorker": "incomplete", "FullElbowGrease": "incomplete"},
    "waco": {"VisitLandmarks": "read"}, "phoenix": {"VisitLandmarks": "incomplete"},
    "skills": {"UnlockRoofing": "incomplete", "Juggle": "incomplete"}})"));
  Balances::Set(Currency::Hearts, 499);
  EXPECT_EQ(UnreadAfter(12), 0) << "one is read, the other city far away";
  Balances::Set(Currency::Hearts, 500);
  EXPECT_EQ(UnreadAfter(2), 1);

  PlayerProfile().featureUnlocks["renovationStation"] = true;
  Balances::SetMaxSweat(9);
  Balances::Set(Currency::Sweat, 9);
  // Sweat has to stay full, 9 of 9, for more than 170 seconds but for no more than 170 + 15 = 185.
  EXPECT_EQ(UnreadAfter(170), 1);
  EXPECT_EQ(UnreadAfter(15), 2);

  SkillTreeRow& painting = PlayerSkills()["PAM01"];
  painting.skillTreeGlobalInfo.currentLevel = 2;
  EXPECT_EQ(UnreadAfter(2), 2);
  painting.skillTreeGlobalInfo.currentLevel = 3;
  EXPECT_EQ(UnreadAfter(2), 3);

  Balances::Set(Currency::Sweat, 5);
  EXPECT_EQ(UnreadAfter(2), 2) << "it goes when it is no longer true";

  The<HintManager>().MarkRead(*The<HintManager>().NextUnread());
  EXPECT_EQ(UnreadAfter(1), 1);
}

TEST_F(HintManagerTest, EachHintThatIsWrittenComesToNewPlayers) {
  const auto written =
      JSONObject::Parse(*Files::Read(SourceFile("content/texts/english/hints.json"))).Names();
  std::set<std::string> coming;
  for (const HintManager::Hint& hint : The<HintManager>().Hints) {
    EXPECT_TRUE(HintCondition::Of(hint.type)) << hint.type;
    // VisitLandmarks is written once for each category, so type and category are joined: with
    // "waco" it becomes "VisitLandmarkswaco".
    coming.insert(hint.type == "VisitLandmarks" ? hint.type + hint.category : hint.type);
  }
  EXPECT_EQ(coming, std::set<std::string>(written.begin(), written.end()));
}

}  // namespace
}  // namespace casmora
