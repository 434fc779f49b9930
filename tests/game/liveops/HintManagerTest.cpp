#include "data/City.h"
#include "liveops/HintManager.h"

#include "hub/Balances.h"
#include "hub/ManagerScript.h"
#include "hub/Place.h"
#include "renovation/ProfileManager.h"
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
    ASSERT_TRUE(Until([&] { return !hub_->hintManager->Hints.empty(); })) << "the login brings some";
    hub_->place->TravelTo(0, {});
    hub_->timeNextRollover = std::numeric_limits<uint64_t>::max();
    hub_->starting = true;
  }
  int UnreadAfter(float seconds) {
    Until([] { return false; }, seconds);
    return hub_->hintManager->GetUnreadHintsCount();
  }

  ManagerScript* hub_ = nullptr;
};

TEST_F(HintManagerTest, ComesUpWhenItsConditionHasHeldLongEnough) {
  hub_->hintManager->UpdateHintListInManager(JSONObject::Parse(R"({
    "currency": {"BuyWorker": "incomplete", "FullElbowGrease": "incomplete"},
    "waco": {"VisitLandmarks": "read"}, "phoenix": {"VisitLandmarks": "incomplete"},
    "skills": {"UnlockRoofing": "incomplete", "Juggle": "incomplete"}})"));
  hub_->balances->Set(Currency::Blood, 499);
  EXPECT_EQ(UnreadAfter(12), 0) << "one is read, the other city far away";
  hub_->balances->Set(Currency::Blood, 500);
  EXPECT_EQ(UnreadAfter(2), 1);

  hub_->profileManager->profile.featureUnlocks["renovationStation"] = true;
  hub_->balances->SetMaxSweat(9);
  hub_->balances->Set(Currency::Sweat, 9);
  EXPECT_EQ(UnreadAfter(170), 1);
  EXPECT_EQ(UnreadAfter(15), 2);

  SkillTreeRow& painting = hub_->profileManager->skillTree["PAM01"];
  painting.skillTreeGlobalInfo.currentLevel = 2;
  EXPECT_EQ(UnreadAfter(2), 2);
  painting.skillTreeGlobalInfo.currentLevel = 3;
  EXPECT_EQ(UnreadAfter(2), 3);

  hub_->hintManager->MarkRead(*hub_->hintManager->NextUnread());
  EXPECT_EQ(UnreadAfter(1), 2);
}

}  // namespace
}  // namespace casmora
