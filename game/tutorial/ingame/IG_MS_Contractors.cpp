/*
 * Shows a beginner with a free contractor the way to the checklist. It can start in an owned house
 * with at most one house flipped, and counts as finished from the second one on.
 */
#include "tutorial/ingame/IG_MS_Contractors.h"

#include "data/HouseData.h"
#include "data/Profile.h"
#include "engine/storage/Preferences.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "tutorial/ingame/Places.h"
#include "ui/hud/ChecklistButton.h"
#include "ui/hud/HudParts.h"
#include "ui/hud/Menus.h"
#include "ui/hud/SceneScreen.h"

namespace casmora {

DESCRIBE(IG_MS_Contractors) {}

bool IG_MS_Contractors::CheckMilestoneStart() {
  return IsIn("House") && OwnsHouseHere() && PlayerProfile().numHousesFlipped <= 1 &&
         PlayerProgress::GetAvailableWorkersCount() > 0;
}

void IG_MS_Contractors::UpdateFinished() {
  // Never writes 0, unlike a plain copy of the condition: below two houses, a mark that the player
  // has earned stays.
  if (PlayerProfile().numHousesFlipped > 1) Preferences::SetInt(MilestoneKeyString(), 1);
}

TutorialMilestone::Script IG_MS_Contractors::Steps() {
  using namespace places;
  // Step 1 points at the button, but step 2 opens the checklist by code and gives it a second to
  // appear.
  return {
      /* 0 */ {SceneScreen::ReturnToIdle, Say(Corvane, HAPPY, "tutorial_contractors_1")},
      /* 1 */ {PointAt([] { return Hud::Checklist()->checklistButton; })},
      /* 2 */ {[] { Hud::ToggleChecklist(true); }, Freeze(1)},
      /* 3 */ {},
  };
}

}  // namespace casmora
