/*
 * Has the player take the road's reward and then shows the new city on the map. The road is closed
 * before the map button is framed, and the map opens last.
 */
#include "core/Cities.h"
#include "tutorial/ingame/Places.h"
#include "tutorial/ingame/RoadLesson.h"
#include "ui/hud/Trips.h"

namespace casmora {

// The first city's road is done: off to the second city.
class IG_MS_FirstCityReward : public RoadLesson {
 public:
  // City ids count from 0, so 1 is the second city. The list is read when the lesson is
  // constructed.
  IG_MS_FirstCityReward() : RoadLesson(Cities::cityNameIds[1]) {}

 protected:
  Script Steps() override;
};

DESCRIBE(IG_MS_FirstCityReward) {}

TutorialMilestone::Script IG_MS_FirstCityReward::Steps() {
  return {
      /* 0 */ {ReportUnlock("multiple_cities_start"), Say(Corvane, WOW, "tutorial_multiple_cities_1")},
      /* 1 */ FindRoad(),
      /* 2 */ OpenRoad(),
      /* 3 */ FindReward(),
      /* 4 */ TakeReward(),
      /* 5 */
      {ReportUnlock("multiple_cities_collect"), Say(Lisendra, EXCITED, "tutorial_multiple_cities_2")},
      /* 6 */ {CloseRoad, Frame("Left/Map")},
      /* 7 */ {[] { Hud::ShowNewCityOnMap(true); }, ReportUnlock("multiple_cities_end_fanfare")},
  };
}

}  // namespace casmora
