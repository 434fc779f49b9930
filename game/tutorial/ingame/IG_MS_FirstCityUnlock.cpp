/*
 * Tells a player who has just reached the second city that several are open, and ends with the
 * announcement of that feature. It is all dialogue until the last step.
 */
#include "data/Announcement.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "tutorial/InGameTutorialMilestone.h"
#include "tutorial/ingame/Places.h"
#include "ui/hud/Menus.h"

namespace casmora {

// In the second city: the first one stays open too.
class IG_MS_FirstCityUnlock : public InGameTutorialMilestone {
 public:
  bool CheckMilestoneStart() override;

 protected:
  Script Steps() override;
};

// IG_MS_HouseProgression reads a preference under this class's name, so a new name has to be
// changed there too.
DESCRIBE(IG_MS_FirstCityUnlock) {}

bool IG_MS_FirstCityUnlock::CheckMilestoneStart() {
  // City and house level both count from 0, so 1 and 1 mean the second city with no later one
  // reached. Once the feature is unlocked, the lesson can't start any more.
  return IsIn("Neighborhood") && Place::CityID() == 1 && PlayerProgress::HouseLvl() == 1 &&
         !PlayerProgress::IsFeatureUnlocked(GameConstants::Feature::multipleHouses) && places::IsTownFree();
}

TutorialMilestone::Script IG_MS_FirstCityUnlock::Steps() {
  return {
      /* 0 */ {ReportUnlock("multiple_cities_start_kansas"),
               Say(Corvane, HAPPY, "tutorial_multiple_cities_3")},
      /* 1 */ {Say(Lisendra, HAPPY, "tutorial_multiple_cities_4")},
      /* 2 */ {Say(Corvane, HAPPY, "tutorial_multiple_cities_5")},
      /* 3 */
      {[] { Hud::Show(Announcement::Type::multipleHouses); }, ReportUnlock("multiple_cities_complete")},
  };
}

}  // namespace casmora
