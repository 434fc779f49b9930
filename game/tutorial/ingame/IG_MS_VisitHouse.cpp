/*
 * Guides a player who owns no house in the current city through the road menu and the map to an
 * open house, and completes the tutorial when he visits it. Init clears the screen and stops what
 * the town is doing before the steps begin. The steps name their buttons by function or path, so
 * these needn't exist when the list is built. BringIntoView repeats a click when the player has
 * lost sight of the target, and depends on the numbers of the steps.
 */
#include "progression/ProgressionRoadMenuUIScript.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "tutorial/InGameTutorialMilestone.h"
#include "tutorial/ingame/Places.h"
#include "ui/hud/ChecklistButton.h"
#include "ui/hud/HudParts.h"
#include "ui/hud/Menus.h"
#include "world/NeighborhoodManagerScript.h"

namespace casmora {

// A walk through the first city, into the first house.
class IG_MS_VisitHouse : public InGameTutorialMilestone {
 public:
  bool CheckMilestoneStart() override { return IsIn("Neighborhood") && !OwnsHouseHere(); }
  void Init() override;

 protected:
  Script Steps() override;
  void BringIntoView() override;
};

DESCRIBE(IG_MS_VisitHouse) {}

namespace {

using namespace places;

auto NextHouseButton() {
  return Hud::Checklist()->checklistButton;
}
// Gives null while no open house is shown, so a caller that uses the result directly must test it.
Button* OpenHouse() {
  const IconUIScript* sign = NeighborhoodManagerScript::S()->ShownOpenHouse();
  return sign ? sign->GetInChildren<Button>() : nullptr;
}

}  // namespace

void IG_MS_VisitHouse::Init() {
  InGameTutorialMilestone::Init();
  Hud::Cancel();
  Town().Cancel();
}

// The player has stopped the camera, or closed the card of the house.
void IG_MS_VisitHouse::BringIntoView() {
  // 13 and 14 are positions in Steps and must change when a step is put in before them. At 13 the
  // button of step 12 is clicked again to find the house; at 14 the sign is clicked again to bring
  // back its card.
  if (currentStep == 13) NextHouseButton()->Click();
  if (currentStep == 14 && OpenHouse()) OpenHouse()->Click();
}

TutorialMilestone::Script IG_MS_VisitHouse::Steps() {
  // Step 14 presses the sign before it points at Visit, because that button is on the card of the
  // house.
  return {
      /* 0 */ {Report("tutorial_start"), SayTogether(Lisendra, HAPPY, "tutorial_wacoCPR_1")},
      /* 1 */ {Frame(RoadButton)},
      /* 2 */ {Press(RoadButton), Freeze(1)},
      /* 3 */ {SayTogether(Corvane, EXPLAINING, "tutorial_wacoCPR_2")},
      /* 4 */ {[] { Road().OnRightArrowTapped(); }, Freeze(1)},
      /* 5 */ {SayTogether(Corvane, EXPLAINING, "tutorial_wacoCPR_3")},
      /* 6 */ {PointAt("ProgressionRoadMenu/Panel/CloseButton")},
      /* 7 */ {[] { Hud::Toggle(HudMenu::ProgressionRoad, false); }, Freeze(0.5f)},
      /* 8 */ {SayTogether(Lisendra, HAPPY, "mapIntro")},
      /* 9 */ {SayTogether(Lisendra, EXCITED, "openHouseTutorial_checkOpenHouses")},
      /* 10 */ {Say(Corvane, HAPPY, "openHouseTutorial_glowingOpenHouses")},
      /* 11 */ {PointAt(NextHouseButton)},
      /* 12 */ {Report("open_house_1"), Press(NextHouseButton), Freeze(1)},
      /* 13 */ {PointAt(OpenHouse)},
      /* 14 */ {Report("open_house_selected"), Press(OpenHouse), PointAt("OpenHouseCard/Panel/Visit")},
      /* 15 */
      {Report("visit_house"), Press("OpenHouseCard/Panel/Visit"),
       [] { InGameTutorialMainManager::S()->CompleteTutorial(); }},
  };
}

}  // namespace casmora
