/*
 * Introduces the market in cities whose road unlocks it. After the reward on the road the player
 * is shown the building, the sweat is collected for him, and the hosts explain the skill menu. The
 * lesson ends by asking for a question about notifications.
 */
#include "renovation/ui/TechTreeUIScript.h"
#include "tutorial/ingame/IG_MS_PushNotifications.h"
#include "tutorial/ingame/Places.h"
#include "tutorial/ingame/RoadLesson.h"
#include "ui/hud/Menus.h"
#include "world/NeighborhoodManagerScript.h"

namespace casmora {

// The market, in cities that open it on their road.
class IG_MS_RenovationStation : public RoadLesson {
 public:
  IG_MS_RenovationStation() : RoadLesson("renovationStation") {}

 protected:
  Script Steps() override;
};

DESCRIBE(IG_MS_RenovationStation) {}

TutorialMilestone::Script IG_MS_RenovationStation::Steps() {
  using namespace places;
  // The steps depend on their order: the road closes before the flight, step 7 collects while the
  // market is still in view, and step 8 leaves it for the menu, which step 11 hides.
  return {
      /* 0 */ {ReportUnlock("renovation_station_start"), Say(Corvane, WOW, "tutorial_renovation_station_1")},
      /* 1 */ FindRoad(),
      /* 2 */ OpenRoad(),
      /* 3 */ FindReward(),
      /* 4 */ TakeReward(),
      /* 5 */
      {ReportUnlock("renovation_station_collect"), CloseRoad,
       Say(Lisendra, EXPLAINING, "tutorial_renovation_station_2")},
      /* 6 */ {[] { Town().FlyToLandmark(LandmarkType::renovationStation); }, PointAt(Market)},
      /* 7 */
      {[] { NeighborhoodManagerScript::S()->ForceGetSweat(); }, ReportUnlock("renovation_station_tap"),
       Freeze(2)},
      /* 8 */ {[] { Town().Cancel(); }, [] { Hud::Flip(HudMenu::TechTree); }, Freeze(2.5f)},
      /* 9 */ {Say(Corvane, EXPLAINING, "tutorial_renovation_station_3")},
      /* 10 */ {Say(Lisendra, EXCITED, "tutorial_renovation_station_4")},
      /* 11 */
      {[] { Skills().ShowHide(false, {}); }, ReportUnlock("renovation_station_complete"),
       [] {
         using Question = IG_MS_PushNotifications;
         // Only notes the question. It can appear once no menu is open, so the skill menu is
         // hidden earlier in this step.
         Question::Ask(Question::DialogueType::ElbowGrease, "elbowgrease_tutorial");
       }},
  };
}

}  // namespace casmora
