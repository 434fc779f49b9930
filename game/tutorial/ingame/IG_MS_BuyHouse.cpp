/*
 * Walks a newcomer through the purchase of a house: preview, buy button, fanfare, then the
 * checklist with its first problem area. The milestone starts while the house isn't owned and
 * nothing has been sold. Step 11 stores the card that it points at, and step 12 taps that same
 * card, so the two have to stay together and in this order.
 */
#include "data/Profile.h"
#include "engine/storage/Preferences.h"
#include "houseui/HouseFanfares.h"
#include "houseui/HouseSale.h"
#include "houseui/HouseScreen.h"
#include "hub/PlayerRecords.h"
#include "renovation/ui/ChecklistCardsMenuUIScript.h"
#include "tutorial/InGameTutorialMilestone.h"
#include "ui/hud/ChecklistButton.h"
#include "ui/hud/Menus.h"

namespace casmora {

// The first house becomes the player's.
class IG_MS_BuyHouse : public InGameTutorialMilestone {
 public:
  bool CheckMilestoneStart() override { return IsIn("House") && !OwnsHouseHere() && !HasSold(); }
  // Writes 0 as well as 1, so a mark on the device is taken back as long as the profile knows of
  // no sale.
  void UpdateFinished() override { Preferences::SetInt(MilestoneKeyString(), HasSold() ? 1 : 0); }

 protected:
  Script Steps() override;

 private:
  static bool HasSold() { return PlayerProfile().numHousesFlipped > 0; }
  void PointAtFirstProblem();

  // Filled in step 11; null when the problem areas hold no card.
  Ref<ChecklistCardScript> problemAreaCard_;
};

DESCRIBE(IG_MS_BuyHouse) {}

namespace {

HouseSale& Sale() {
  return *HouseScreen::S()->sale;
}
// The steps get this as a function and not as a button, so Steps() can build the script without
// touching the sale.
auto PreviewButton() {
  return Sale().previewButton.Get();
}
auto BuyButton() {
  return Sale().buyHouseUIScript->buyButton;
}
// The script waits for this to become true and then false. With the second wait alone, the script
// could move on before the fanfare has begun.
bool IsCelebrating() {
  return HouseScreen::S()->fanfares->IsActiveAndEnabled();
}

}  // namespace

void IG_MS_BuyHouse::PointAtFirstProblem() {
  auto* checklist = Hud::Get(HudMenu::Checklist)->Get<ChecklistCardsMenuUIScript>();
  problemAreaCard_ = checklist->problemAreasCategory->GetInChildren<ChecklistCardScript>();
  // Without a card there is nothing to tap, so the script moves on by itself instead of waiting
  // for the player. PointAt only builds an action, hence the call at the end.
  problemAreaCard_ ? PointAt([this] { return problemAreaCard_; })() : IncreaseStep();
}

TutorialMilestone::Script IG_MS_BuyHouse::Steps() {
  return {
      /* 0 */ {Report("open_house_enter"), Say(Lisendra, HAPPY, "openHouseTutorial_curbAppeal")},
      /* 1 */ {PointAt(PreviewButton)},
      /* 2 */ {Report("tap_house_details"), Press(PreviewButton), Freeze(1.5f)},
      /* 3 */ {Say(Corvane, WOW, "openHouseTutorial_potential")},
      /* 4 */ {PointAt(BuyButton)},
      /* 5 */ {Report("tap_buy"), Press(BuyButton), Block(), WaitUntil(IsCelebrating)},
      /* 6 */ {Block(), WaitUntil([] { return !IsCelebrating(); })},
      /* 7 */ {Freeze(0.5f)},
      /* 8 */ {Say(Lisendra, EXCITED, "openHouseTutorial_startRenovating")},
      /* 9 */ {[] { Hud::ToggleChecklist(true); }, Freeze(1.5f)},
      /* 10 */ {Say(Lisendra, EXCITED, "openHouseTutorial_offboardingCTA")},
      /* 11 */ {[this] { PointAtFirstProblem(); }},
      /* 12 */
      {[this] {
         // The card is null if step 11 found none; the lesson is still reported as complete.
         if (problemAreaCard_) problemAreaCard_->OnCardTapped();
       },
       Report("tutorial_complete")},
  };
}

}  // namespace casmora
