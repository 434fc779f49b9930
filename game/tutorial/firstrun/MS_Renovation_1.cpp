#include "tutorial/firstrun/FirstRunMilestone.h"
#include "tutorial/firstrun/TutorialRenovationPanel.h"
#include "tutorial/firstrun/TutorialTimeHover.h"

namespace casmora {

// The first job: paint for the house.
class MS_Renovation_1 : public FirstRunMilestone {
 protected:
  Script Steps() override;
};

DESCRIBE(MS_Renovation_1) {}

TutorialMilestone::Script MS_Renovation_1::Steps() {
  constexpr Work kPaint = Work::Paint;
  auto* panel = Part<TutorialRenovationPanel>();
  auto* timer = Part<TutorialTimeHover>();
  return {
      /* 0 */ {[=] { panel->Show(kPaint); }, Freeze(0.6f)},
      /* 1 */ {Wear(Outfit::PaintMixing), Say(Corvane, SERIOUS, "problemAreaFeedback")},
      /* 2 */
      {Introduce(Bar::ElbowGrease), [=] { panel->ShowMaterial(); }, Hint("tapDesignerPaintTooltip"),
       PointAt([=] { return panel->material; })},
      /* 3 */ {Report("tap_ultra_paint"), [=] { panel->ShowColors(); }, Freeze(0.3f)},
      /* 4 */
      {Hint("pickColorTooltip"), HandOnly([=] { return panel->color[2]; }),
       WaitUntil([=] { return panel->HasChosen(); })},
      /* 5 */
      {Report("tap_exterior_paint_swatch"), Hint("tapConfirmTooltip"),
       PointAt([=] { return panel->confirmButton; }), LookAround()},
      /* 6 */
      {Report("tap_exterior_paint_confirm"), Pay(kPaint), [=] { panel->Hide(); },
       [=] { timer->Show(kPaint); }, Freeze(0.8f)},
      /* 7 */ {Wear(Outfit::PaintMixing), Say(Lisendra, SERIOUS, "timerIntro")},
      /* 8 */
      {[=] { timer->StartTimer(); }, Hint("waitPaintTooltip"),
       WaitUntil([=] { return !timer->IsCounting(); })},
      /* 9 */ {Hint("tapPaintTooltip"), PointAt([=] { return timer->collectButton; })},
      /* 10 */ {Report("tap_exterior_paint_collect"), Collect()},
      /* 11 */
      {BeDone(kPaint), [=] { panel->Hide(); }, [=] { timer->SetActive(false); },
       TutorialGameManager::TakePhoto},
  };
}

}  // namespace casmora
