/*
 * Introduces the mini-game that the houseRush feature unlocks. The player first finds the road and
 * takes the reward there, then is led to the hearts landmark and into the gift menu, where the
 * game is framed and explained.
 */
#include "tutorial/ingame/Places.h"
#include "tutorial/ingame/RoadLesson.h"
#include "ui/hud/Menus.h"
#include "world/FreeGiftsMenuUIScript.h"

namespace casmora {

// House Rush, a game for elbow grease.
class IG_MS_MiniGame : public RoadLesson {
 public:
  IG_MS_MiniGame() : RoadLesson("houseRush") {}

 protected:
  Script Steps() override;
};

DESCRIBE(IG_MS_MiniGame) {}

TutorialMilestone::Script IG_MS_MiniGame::Steps() {
  using namespace places;
  // The road is closed before the flight to the landmark, and step 7 opens the gift menu before
  // step 8 asks it for the game's entry.
  return {
      /* 0 */ {ReportUnlock("house_rush_start"), Say(Lisendra, HAPPY, "tutorial_house_rush_1")},
      /* 1 */ FindRoad(),
      /* 2 */ OpenRoad(),
      /* 3 */ FindReward(),
      /* 4 */ TakeReward(),
      /* 5 */ {ReportUnlock("house_rush_collect"), CloseRoad, Say(Corvane, HAPPY, "tutorial_house_rush_2")},
      /* 6 */ {[] { Town().FlyToLandmark(LandmarkType::heartsLandmark); }, PointAt(HeartsLandmark)},
      /* 7 */
      {[] { Town().Cancel(); }, [] { Hud::Toggle(HudMenu::FreeGifts, true); },
       ReportUnlock("house_rush_ui_tap"), Freeze(1)},
      /* 8 */ {FrameOnly([] { return Gifts().miniGame; }), Say(Corvane, EXPLAINING, "tutorial_house_rush_3")},
      /* 9 */ {ReportUnlock("house_rush_complete")},
  };
}

}  // namespace casmora
