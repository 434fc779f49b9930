/*
 * Walks the player through the town by a fixed list of steps: soft currency at the market, then
 * the skill tree, then the gift menu. The start check reads the scene, a saved key and the state
 * of the town. After that the steps open and close menus in turn, so one that points into a menu
 * relies on an earlier one having opened it.
 */
#include "data/Profile.h"
#include "engine/storage/Preferences.h"
#include "hub/PlayerRecords.h"
#include "renovation/ui/TechTreeUIScript.h"
#include "tutorial/InGameTutorialMilestone.h"
#include "tutorial/ingame/Places.h"
#include "ui/hud/Menus.h"
#include "world/FreeGiftsMenuUIScript.h"
#include "world/NeighborhoodManagerScript.h"

namespace casmora {

// Where elbow grease, skills and presents come from.
class IG_MS_Landmark : public InGameTutorialMilestone {
 public:
  bool CheckMilestoneStart() override;
  void UpdateFinished() override;

 protected:
  Script Steps() override;
};

DESCRIBE(IG_MS_Landmark) {}

namespace {

using namespace places;

// Handed to PointAt as a function, not as a button, so that it is looked up when step 17 runs;
// step 15 has opened the gift menu by then.
Ref<Button> Present() {
  return Gifts().dailyGift->button;
}

}  // namespace

bool IG_MS_Landmark::CheckMilestoneStart() {
  // The key belongs to another milestone and must hold exactly 1. Soft currency must be waiting
  // too, since step 2 collects it.
  return IsIn("Neighborhood") && Preferences::GetInt("IG_MS_GoBackToNeighborhood") == 1 &&
         NeighborhoodManagerScript::S()->IsSoftCurrencyCollectable() && IsTownFree();
}

// Whoever has sold a house knows it, perhaps from another device.
void IG_MS_Landmark::UpdateFinished() {
  // Writes 1 or nothing: with no house sold the key keeps the value it had, with one or more it
  // becomes 1.
  if (PlayerProfile().numHousesFlipped > 0) Preferences::SetInt(MilestoneKeyString(), 1);
}

TutorialMilestone::Script IG_MS_Landmark::Steps() {
  return {
      /* 0 */ {[] { Town().FlyToLandmark(LandmarkType::renovationStation); },
               Say(Lisendra, HAPPY, "collectSoftCurrency")},
      /* 1 */ {PointAt(Market)},
      /* 2 */ {[] { NeighborhoodManagerScript::S()->ForceGetSweat(); }, Freeze(3)},
      /* 3 */ {Say(Corvane, DETERMINED, "softCurrency")},
      /* 4 */ {Say(Lisendra, HAPPY, "skillTree")},
      /* 5 */ {PointAt(Market)},
      /* 6 */ {[] { Town().Cancel(); }, [] { Hud::Flip(HudMenu::TechTree); }, Freeze(1)},
      /* 7 */ {PointAt("TechTreeMenu/Panel/Content/stats/skillTreeButton")},
      /* 8 */ {[] { Skills().ShowTechTree(true); }, Freeze(1)},
      /* 9 */ {Say(Lisendra, DETERMINED, "abilities")},
      /* 10 */ {PointAt("TechTreeMenu/Panel/Content/techTree/Back")},
      /* 11 */ {[] { Skills().ShowTechTree(false); }, PointAt("TechTreeMenu/Panel/CloseButton")},
      /* 12 */ {[] { Skills().ShowHide(false, {}); }, Freeze(1)},
      /* 13 */
      {[] { Town().FlyToLandmark(LandmarkType::heartsLandmark); },
       Say(Corvane, ANNOYED, "heartsLandmarkIntro")},
      /* 14 */ {PointAt(HeartsLandmark)},
      /* 15 */ {[] { Town().Cancel(); }, [] { Hud::Toggle(HudMenu::FreeGifts, true); }, Freeze(1)},
      /* 16 */ {Say(Lisendra, CONGRATULATORY, "giftBox")},
      /* 17 */ {[this] { Present()->IsInteractable() ? PointAt(Present)() : IncreaseStep(); }},
      /* 18 */
      {[] {
         // Asked again because step 17 also moves on when the gift can't be taken; the login bonus
         // is framed either way.
         if (Present()->IsInteractable()) Present()->Click();
       },
       FrameOnly([] { return Gifts().loginBonus; }), Say(Corvane, DETERMINED, "dailyWithWeeklyBonus")},
      /* 19 */ {Say(Corvane, DETERMINED, "incentiveWithoutWeeklyBonus")},
      /* 20 */ {PointAt("FreeGiftsMenu/Panel/CloseButton")},
      /* 21 */
      {[] { Hud::Toggle(HudMenu::FreeGifts, false); }, SayTogether(Lisendra, HAPPY, "storyProgression")},
      /* 22 */ {SayTogether(Corvane, HAPPY, "storyFinale")},
      /* 23 */ {Report("tutorial_complete"), Report("skill_tree")},
  };
}

}  // namespace casmora
