/*
 * A lesson of nine steps that leads from the checklist's button to the card for painting; after
 * the tap on the card only a pause and the closing step remain.
 */
#include "tutorial/firstrun/FirstRunMilestone.h"
#include "tutorial/firstrun/TutorialChecklist.h"

namespace casmora {

// What is left to do stands on the checklist.
class MS_CheckList : public FirstRunMilestone {
 protected:
  Script Steps() override;
};

DESCRIBE(MS_CheckList) {}

TutorialMilestone::Script MS_CheckList::Steps() {
  // A function, so the card is looked up when the target is needed, after step 3 has opened the
  // checklist.
  auto paintCard = [] { return Part<TutorialChecklist>()->CardOf(Work::Paint); };
  // Step 8 leaves the button shown and the checklist closed, even when steps were left out.
  return {
      /* 0 */ {Open("ChecklistButton"), Freeze(0.5f)},
      /* 1 */ {Say(Lisendra, EXPLAINING, "checklistPresentation")},
      /* 2 */ {Hint("tapChecklistTooltip"), PointAt("ChecklistButton")},
      /* 3 */ {Report("tap_checklist"), Open("Checklist"), Freeze(0.8f)},
      /* 4 */ {Say(Corvane, EXPLAINING, "checklistFeedback")},
      /* 5 */ {Wear(Outfit::PaintMixing), Say(Lisendra, EXCITED, "problemAreaPresentation")},
      /* 6 */ {PointAt(paintCard)},
      /* 7 */ {Report("tap_exterior_paint_start"), Close("Checklist"), Freeze(0.4f)},
      /* 8 */ {Open("ChecklistButton"), Close("Checklist")},
  };
}

}  // namespace casmora
