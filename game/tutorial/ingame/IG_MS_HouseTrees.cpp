#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "engine/storage/Preferences.h"
#include "hub/PlayerProgress.h"
#include "store/Offers.h"
#include "tutorial/ingame/Furnishing.h"
#include "tutorial/ingame/Places.h"
#include "tutorial/ingame/RoadLesson.h"
#include "ui/Dialogs.h"
#include "ui/hud/Menus.h"
#include "world/FreeGiftsMenuUIScript.h"

namespace casmora {

// Money grows on trees, in houses for sale. Before that comes the partner's present.
class IG_MS_HouseTrees : public RoadLesson {
 public:
  IG_MS_HouseTrees() : RoadLesson("moneyTrees") {}

  void UpdateFinished() override;

 protected:
  Script Steps() override;
  // Without it he would never hear of his first tree either.
  bool IsDue() const override { return IsNext() || IsLatest(); }

 private:
  std::vector<Step> Prologue();
  void ThankForPresent();
};

DESCRIBE(IG_MS_HouseTrees) {}

namespace {

using furnishing::Present;

bool HasPresent() {
  return PlayerProgress::IsPropOwned(Present()->propID);
}

void OfferPresent() {
  const uint64_t now = GameClock::Now();
  Hud::ShowGiftPropPopup({.offerId = "ravurerTutorial",
                          .propId = Present()->propID,
                          .startTime = now,
                          .endTime = now + GameConstants::DayMS});
}

std::string WhatItIs() {
  return furnishing::AboutPresent("tutorial_stagingMM_ingame_ftue_2");
}

}  // namespace

// Who has the trees may have taken them himself, and left before the hosts came.
void IG_MS_HouseTrees::UpdateFinished() {
  if (!PlayerProgress::IsFeatureUnlocked(GameConstants::Feature::moneyTrees)) RoadLesson::UpdateFinished();
}

// Should it not have come, he hears of the trees at once.
void IG_MS_HouseTrees::ThankForPresent() {
  if (HasPresent()) {
    Confetti()();
    return Say(Lisendra, TRIUMPH, WhatItIs)();
  }
  currentStep = -1;
  IncreaseStep();
}

std::vector<TutorialMilestone::Step> IG_MS_HouseTrees::Prologue() {
  // The last words stand in place of those of step 0.
  const auto tellOfTrees = [this] {
    currentStep = 0;
    Say(Corvane, EXPLAINING, "tutorial_stagingMM_ingame_ftue_4")();
  };
  return {
      /* -5 */ {Say(Lisendra, EXCITED, "tutorial_stagingMM_ingame_ftue_1")},
      /* -4 */ {OfferPresent, Block(), WaitUntil([] { return !Dialogs::IsDialogActive(); })},
      /* -3 */ {[this] { ThankForPresent(); }},
      /* -2 */ {Say(Corvane, HAPPY, "tutorial_stagingMM_ingame_ftue_3")},
      /* -1 */ {tellOfTrees},
  };
}

TutorialMilestone::Script IG_MS_HouseTrees::Steps() {
  using namespace places;
  const auto trees = [] { return Gifts().trees->button; };
  const auto awaitFirstTree = [] { Preferences::SetInt("IG_MS_CollectTree", 2); };
  const auto findRoad = [this] {
    constexpr int kTaken = 4;
    if (!IsLatest()) return FindRoad().front()();
    currentStep = kTaken;  // he was quicker than the hosts
    IncreaseStep();
  };
  Script script = {
      /* 0 */ {ReportUnlock("open_house_trees_start"), Say(Lisendra, EXCITED, "tutorial_open_house_trees_1")},
      /* 1 */ {findRoad},
      /* 2 */ OpenRoad(),
      /* 3 */ FindReward(),
      /* 4 */ TakeReward(),
      /* 5 */
      {awaitFirstTree, ReportUnlock("open_house_trees_collect"), CloseRoad,
       Say(Corvane, EXPLAINING, "tutorial_open_house_trees_2")},
      /* 6 */ {[] { Town().FlyToLandmark(LandmarkType::heartsLandmark); }, PointAt(HeartsLandmark)},
      /* 7 */ {[] { Town().Cancel(); }, [] { Hud::Toggle(HudMenu::FreeGifts, true); }, Freeze(1)},
      /* 8 */ {Frame(trees)},
      /* 9 */ {Press(trees), ReportUnlock("open_house_trees_ui_tap")},
  };
  if (Present() && !HasPresent()) {
    const std::vector<Step> prologue = Prologue();
    script.steps.insert(script.steps.begin(), prologue.begin(), prologue.end());
    script.first = -static_cast<int>(prologue.size());
  }
  return script;
}

}  // namespace casmora
