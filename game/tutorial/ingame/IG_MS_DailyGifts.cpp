/*
 * Leads from a reward on the road to the landmark in town and on to the free gifts menu, where the
 * player collects tickets. The road is closed before the flight to the landmark, and the flight is
 * cancelled before the menu opens.
 */
#include "tutorial/ingame/Places.h"
#include "tutorial/ingame/RoadLesson.h"
#include "ui/hud/Menus.h"
#include "world/FreeGiftsMenuUIScript.h"

namespace casmora {

// Tickets for the mini-games, every day.
class IG_MS_DailyGifts : public RoadLesson {
 public:
  IG_MS_DailyGifts() : RoadLesson("dailyGifts") {}

 protected:
  Script Steps() override;
};

DESCRIBE(IG_MS_DailyGifts) {}

TutorialMilestone::Script IG_MS_DailyGifts::Steps() {
  using namespace places;
  // A function, because the script is built long before step 7 opens the menu that holds this
  // button.
  const auto tickets = [] { return Gifts().tickets->button; };
  // The freezes in steps 7 and 11 give the menu and the collected tickets time before the hosts
  // speak again. The last step closes the menu that step 7 opened.
  return {
      /* 0 */ {ReportUnlock("unlock_tutorial_quick_fix_start"),
               Say(Lisendra, EXCITED, "tutorial_quickFix_1")},
      /* 1 */ FindRoad(),
      /* 2 */ OpenRoad(),
      /* 3 */ FindReward(),
      /* 4 */ TakeReward(),
      /* 5 */
      {ReportUnlock("unlock_tutorial_quick_fix_CPR_collect"), CloseRoad,
       Say(Corvane, HAPPY, "tutorial_quickFix_2")},
      /* 6 */ {[] { Town().FlyToLandmark(LandmarkType::heartsLandmark); }, PointAt(HeartsLandmark)},
      /* 7 */ {[] { Town().Cancel(); }, [] { Hud::Toggle(HudMenu::FreeGifts, true); }, Freeze(1)},
      /* 8 */ {Say(Corvane, EXPLAINING, "tutorial_quickFix_3")},
      /* 9 */ {Say(Lisendra, EXPLAINING, "tutorial_quickFix_4")},
      /* 10 */ {Frame(tickets)},
      /* 11 */ {ReportUnlock("unlock_tutorial_quick_fix_ticket_collect"), Press(tickets), Freeze(1.5f)},
      /* 12 */ {Say(Corvane, EXPLAINING, "tutorial_quickFix_5")},
      /* 13 */
      {[] { Hud::Toggle(HudMenu::FreeGifts, false); }, ReportUnlock("unlock_tutorial_quick_fix_complete")},
  };
}

}  // namespace casmora
