#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GamePhase.h"
#include "core/The.h"
#include "data/City.h"
#include "liveops/HintManager.h"

#include "hub/Balances.h"
#include "hub/Place.h"
#include "renovation/ProfileManager.h"
#include "start/ManagerScript.h"
#include "tests/game/backend/Session.h"
#include "world/HouseManager.h"

namespace casmora {
namespace {

class HintManagerTest : public Session {
 protected:
  void SetUp() override {
    Session::SetUp();
    SignIn();
    hub_ = Object::Create("Hub")->Add<ManagerScript>();
    ASSERT_TRUE(Until([&] { return !The<HintManager>().Hints.empty(); })) << "the login brings some";
    The<Place>().TravelTo(0, {});
    The<GameClock>().timeNextRollover = std::numeric_limits<uint64_t>::max();
    The<GamePhase>().starting = true;
  }
  int UnreadAfter(float seconds) {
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
  The<Balances>().Set(Currency::Hearts, 499);
  EXPECT_EQ(UnreadAfter(12), 0) << "one is read, the other city far away";
  The<Balances>().Set(Currency::Hearts, 500);
  EXPECT_EQ(UnreadAfter(2), 1);

  The<ProfileManager>().profile.featureUnlocks["renovationStation"] = true;
  The<Balances>().SetMaxSweat(9);
  The<Balances>().Set(Currency::Sweat, 9);
  EXPECT_EQ(UnreadAfter(170), 1);
  EXPECT_EQ(UnreadAfter(15), 2);

  SkillTreeRow& painting = The<ProfileManager>().skillTree["PAM01"];
  painting.skillTreeGlobalInfo.currentLevel = 2;
  EXPECT_EQ(UnreadAfter(2), 2);
  painting.skillTreeGlobalInfo.currentLevel = 3;
  EXPECT_EQ(UnreadAfter(2), 3);

  The<Balances>().Set(Currency::Sweat, 5);
  EXPECT_EQ(UnreadAfter(2), 2) << "it goes when it is no longer true";

  The<HintManager>().MarkRead(*The<HintManager>().NextUnread());
  EXPECT_EQ(UnreadAfter(1), 1);
}

}  // namespace
}  // namespace casmora
