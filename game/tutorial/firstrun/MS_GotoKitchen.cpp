/*
 * A lesson of 30 steps numbered from −2 that takes one job from its card on the checklist through
 * material, colour, payment, timer, rush and collecting, and then shows the room from within and
 * back. The table drives three parts of the lessons' screen, checklist, panel and timer, and
 * several waits ask them whether they are done.
 */
#include "house/camera/HouseFlights.h"
#include "tutorial/firstrun/FirstRunMilestone.h"
#include "tutorial/firstrun/TutorialChecklist.h"
#include "tutorial/firstrun/TutorialRenovationPanel.h"
#include "tutorial/firstrun/TutorialTimeHover.h"

namespace casmora {

// New countertops, with the first rush, and a look around the kitchen.
class MS_GotoKitchen : public FirstRunMilestone {
 protected:
  Script Steps() override;
};

DESCRIBE(MS_GotoKitchen) {}

TutorialMilestone::Script MS_GotoKitchen::Steps() {
  // constexpr, so that the lambda of step 5 can use it without capturing it.
  constexpr Work kCountertops = Work::Countertops;
  // Looked up once, while the table is built; the steps keep plain pointers, so these parts must
  // live as long as the lesson.
  auto* checklist = Part<TutorialChecklist>();
  auto* panel = Part<TutorialRenovationPanel>();
  auto* timer = Part<TutorialTimeHover>();
  // In step 9 the hand shows the first colour, but whichever choice makes HasChosen true ends the
  // step. In step 10 LookAround takes away the pane that PointAt put up, so the panel can still be
  // used. Steps 0 and 17 wait behind the pane, where more than ten seconds counts as stuck and
  // leads straight to step 27, which therefore finishes the work and closes what may be open.
  return {
      {
          /* -2 */ {Open("ChecklistButton"), Say(Lisendra, TRIUMPH, "navigation")},
          /* -1 */ {Hint("tapChecklistTooltip"), PointAt("ChecklistButton")},
          /* 0 */
          {Report("tap_checklist_2"), Open("Checklist"), Block(),
           WaitUntil([=] { return !checklist->IsTelling(); })},
          /* 1 */ {PointAt([=] { return checklist->CardOf(kCountertops); })},
          /* 2 */ {Report("tap_countertops_icon"), Close("Checklist"), Enter(kCountertops)},
          /* 3 */ {Freeze(0.5f)},
          /* 4 */ {Wear(Outfit::Carpentry), Say(Lisendra, NERVOUS, "renovationFlow")},
          /* 5 */ {Hint("tapCountertopTooltip"), PointAt([] { return House().Beckon(kCountertops); })},
          /* 6 */ {Report("tap_countertops_start"), [=] { panel->Show(kCountertops); }, Freeze(0.6f)},
          /* 7 */
          {[=] { panel->ShowMaterial(); }, Hint("tapButcherblockTooltip"),
           PointAt([=] { return panel->material; })},
          /* 8 */ {[=] { panel->ShowColors(); }, Freeze(0.3f)},
          /* 9 */
          {Hint("pickColorTooltip"), HandOnly([=] { return panel->color[0]; }),
           WaitUntil([=] { return panel->HasChosen(); })},
          /* 10 */
          {Report("tap_countertops_swatch"), Hint("tapConfirmTooltip"),
           PointAt([=] { return panel->confirmButton; }), LookAround()},
          /* 11 */
          {Pay(kCountertops), [=] { panel->Hide(); }, [=] { timer->Show(kCountertops); },
           [=] { timer->StartTimer(); }, Freeze(0.8f)},
          /* 12 */ {Say(Corvane, HAPPY, "bloodCurrency")},
          /* 13 */ {Introduce(Bar::Hearts), Freeze(0.5f)},
          /* 14 */ {Say(Corvane, EXPLAINING, "bloodIntro")},
          /* 15 */ {[=] { timer->rushButton->SetActive(true); }, Freeze(0.3f)},
          /* 16 */ {PointAt([=] { return timer->rushButton; })},
          /* 17 */
          {Report("tap_countertops_rush"), [=] { timer->Rush(); }, Block(),
           WaitUntil([=] { return !timer->IsCounting(); })},
          /* 18 */ {PointAt([=] { return timer->collectButton; })},
          /* 19 */ {Collect()},
          /* 20 */ {Report("tap_countertops_collect"), Say(Lisendra, TRIUMPH, "cameraAngle")},
          /* 21 */ {Open("ViewChangeButton"), Hint("tapCameraAngleTooltip"), PointAt("ViewChangeButton")},
          /* 22 */ {Report("enter_kitchen_perspective"), Hint("rotateTooltip"), GoTo(UIState::Room_Inner)},
          /* 23 */ {Hint("rotateTooltip"), Pass(4)},
          /* 24 */ {Hint("exitViewTooltip"), PointAt("ViewChangeButton"), LookAround()},
          /* 25 */ {Report("exit_kitchen_perspective"), GoTo(UIState::Room)},
          /* 26 */ {Freeze(0.5f)},
          /* 27 */
          {BeDone(kCountertops), Close("Checklist"), Close("ViewChangeButton"), [=] { panel->Hide(); },
           [=] { timer->SetActive(false); }},
      },
      -2};
}

}  // namespace casmora
