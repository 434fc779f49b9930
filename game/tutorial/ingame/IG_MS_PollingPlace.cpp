/*
 * Introduces the landmark where houses are put to the vote. The lesson begins on the road, where
 * the player takes the reward, flies to the building once the road is closed, and ends in the
 * voting menu with a last explanation.
 */
#include "tutorial/ingame/Places.h"
#include "tutorial/ingame/RoadLesson.h"
#include "ui/hud/Menus.h"

namespace casmora {

// Where players show their houses, and vote.
class IG_MS_PollingPlace : public RoadLesson {
 public:
  IG_MS_PollingPlace() : RoadLesson("pollingPlace") {}

 protected:
  Script Steps() override;
};

DESCRIBE(IG_MS_PollingPlace) {}

TutorialMilestone::Script IG_MS_PollingPlace::Steps() {
  using namespace places;
  // A function, so that the building is looked up when step 6 points at it and not while the
  // script is being built.
  const auto building = [] { return Building(LandmarkType::votingLandmark); };
  return {
      /* 0 */ {Report("polling_place_start"), Say(Lisendra, EXCITED, "tutorial_polling_place_1")},
      /* 1 */ FindRoad(),
      /* 2 */ OpenRoad(),
      /* 3 */ FindReward(),
      /* 4 */ TakeReward(),
      /* 5 */
      {ReportUnlock("polling_place_collect"), CloseRoad,
       SayTogether(Lisendra, EXPLAINING, "tutorial_polling_place_2")},
      /* 6 */ {[] { Town().FlyToLandmark(LandmarkType::votingLandmark); }, PointAt(building)},
      /* 7 */
      {[] { Town().Cancel(); }, [] { Hud::Toggle(HudMenu::VotingSubmitted, true); },
       ReportUnlock("polling_place_tap"), Freeze(1)},
      /* 8 */ {Say(Corvane, EXPLAINING, "tutorial_polling_place_3")},
      /* 9 */ {ReportUnlock("polling_place_complete")},
  };
}

}  // namespace casmora
