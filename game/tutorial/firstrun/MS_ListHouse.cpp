#include "house/camera/HouseFlights.h"
#include "tutorial/firstrun/FirstRunMilestone.h"
#include "tutorial/firstrun/TutorialChecklist.h"
#include "tutorial/firstrun/TutorialOfferUIScript.h"

namespace casmora {

// Three stars, and the house goes on the market.
class MS_ListHouse : public FirstRunMilestone {
 protected:
  Script Steps() override;
};

DESCRIBE(MS_ListHouse) {}

TutorialMilestone::Script MS_ListHouse::Steps() {
  auto* checklist = Part<TutorialChecklist>();
  return {{
              /* -1 */ {Open("ChecklistButton"), Hint("tapChecklistTooltip"), PointAt("ChecklistButton")},
              /* 0 */
              {Report("tap_checklist_3"), Open("Checklist"), Block(),
               WaitUntil([=] { return !checklist->IsTelling(); })},
              /* 1 */ {Say(Corvane, EXPLAINING, "listHouseBonus")},
              /* 2 */ {Say(Corvane, EXPLAINING, "listingPrompt")},
              /* 3 */ {Open("SellSheen"), PointAt("Checklist/Panel/Content/Top/listButton")},
              /* 4 */
              {Report("tap_preview_listing"), Close("Checklist"), Open("Listing"),
               Price("Listing/Panel/Content/Target/price", TutorialOfferUIScript::kTargetPrice), Freeze(1)},
              /* 5 */ {Say(Corvane, EXPLAINING, "sellHouse")},
              /* 6 */ {PointAt("Listing/Panel/Content/listButton")},
              /* 7 */ {Report("list_house"), Close("Listing"), GoTo(UIState::Exterior)},
              /* 8 */ {Close("ChecklistButton"), Next()},
              /* 9 */ {Celebrate(HouseFanfare::HouseListed)},
              /* 10 */ {Close("Checklist"), Close("Listing"), Close("ChecklistButton")},
          },
          -1};
}

}  // namespace casmora
