/*
 * Introduces special events: from the reward on the road to the button at the left of the screen,
 * and through it to the events, which the hosts explain.
 */
#include "tutorial/ingame/Places.h"
#include "tutorial/ingame/RoadLesson.h"
#include "ui/hud/Menus.h"

namespace casmora {

// Events, in which players compete.
class IG_MS_ProfitLadder : public RoadLesson {
 public:
  IG_MS_ProfitLadder() : RoadLesson("specialEvents") {}

 protected:
  Script Steps() override;
};

DESCRIBE(IG_MS_ProfitLadder) {}

TutorialMilestone::Script IG_MS_ProfitLadder::Steps() {
  using namespace places;
  // The road stays open while Corvane speaks in step 5. Step 6 closes it before framing the Events
  // button, step 7 presses that same button, and step 10 puts the event menu away.
  return {
      /* 0 */ {ReportUnlock("special_events_start"), Say(Lisendra, EXCITED, "tutorial_special_events_1")},
      /* 1 */ FindRoad(),
      /* 2 */ OpenRoad(),
      /* 3 */ FindReward(),
      /* 4 */ TakeReward(),
      /* 5 */
      {ReportUnlock("special_events_collect"), Say(Corvane, EXPLAINING, "tutorial_special_events_2")},
      /* 6 */ {CloseRoad, ReportUnlock("special_events_open_ui"), Frame("LeftButtons/Events")},
      /* 7 */ {Press("LeftButtons/Events"), Freeze(1.5f)},
      /* 8 */ {Say(Lisendra, EXPLAINING, "tutorial_special_events_3")},
      /* 9 */ {Say(Lisendra, HAPPY, "tutorial_special_events_4")},
      /* 10 */ {[] { Hud::Toggle(HudMenu::Event, false); }, ReportUnlock("special_events_complete")},
  };
}

}  // namespace casmora
