#include "engine/storage/Preferences.h"
#include "tutorial/ingame/Places.h"
#include "tutorial/ingame/RoadLesson.h"
#include "ui/ManagerUIScript.h"
#include "world/FreeGiftsMenuUIScript.h"
#include "world/NeighborhoodManagerScript.h"

namespace casmora {

// Money grows on trees, in houses for sale.
class IG_MS_HouseTrees : public RoadLesson {
 public:
  IG_MS_HouseTrees() : RoadLesson("moneyTrees") {}

 protected:
  Script Steps() override;
};

DESCRIBE(IG_MS_HouseTrees) {}

TutorialMilestone::Script IG_MS_HouseTrees::Steps() {
  using namespace places;
  const auto trees = [] { return Gifts().trees->button; };
  return {
      /* 0 */ {ReportUnlock("open_house_trees_start"), Say(Lisendra, EXCITED, "tutorial_open_house_trees_1")},
      /* 1 */ FindRoad(),
      /* 2 */ OpenRoad(),
      /* 3 */ FindReward(),
      /* 4 */ TakeReward(),
      /* 5 */
      {ReportUnlock("open_house_trees_collect"), [] { Preferences::SetInt("IG_MS_CollectTree", 2); },
       CloseRoad, Say(Corvane, EXPLAINING, "tutorial_open_house_trees_2")},
      /* 6 */ {[] { Town().FlyToLandmark(LandmarkType::heartsLandmark); }, PointAt(HeartsLandmark)},
      /* 7 */ {[] { Town().Cancel(); }, [] { Hud().ToggleHeartsLandmarkMenu(true); }, Freeze(1)},
      /* 8 */ {Frame(trees)},
      /* 9 */ {Press(trees), ReportUnlock("open_house_trees_ui_tap")},
  };
}

}  // namespace casmora
