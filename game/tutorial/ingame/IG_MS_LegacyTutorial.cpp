/*
 * Three spoken lines about the city roads, for accounts that haven't heard them, followed by a
 * step that records the lesson through AccountLesson. It needs nothing but the neighborhood scene
 * and a free town to start.
 */
#include "data/Profile.h"
#include "tutorial/ingame/AccountLesson.h"
#include "tutorial/ingame/Places.h"

namespace casmora {

// For players from before the cities had roads of their own: rewards wait there.
class IG_MS_LegacyTutorial : public AccountLesson {
 public:
  IG_MS_LegacyTutorial()
      : AccountLesson(&Profile::houseProgressionRoadLegacyTutorial, "houseProgressionRoadLegacyTutorial") {}

  bool CheckMilestoneStart() override { return IsIn("Neighborhood") && !IsKnown() && places::IsTownFree(); }

 protected:
  Script Steps() override;
};

DESCRIBE(IG_MS_LegacyTutorial) {}

TutorialMilestone::Script IG_MS_LegacyTutorial::Steps() {
  // Remember stands last, so a lesson broken off during the talk has not yet been recorded by it.
  return {
      /* 0 */ {Say(Lisendra, EXCITED, "house_progression_legacy_1")},
      /* 1 */ {Say(Corvane, WOW, "house_progression_legacy_2")},
      /* 2 */ {Say(Lisendra, SERIOUS, "house_progression_legacy_3")},
      /* 3 */ {Remember()},
  };
}

}  // namespace casmora
