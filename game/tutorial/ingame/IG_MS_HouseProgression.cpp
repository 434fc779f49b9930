#include "core/Cities.h"
#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "data/Profile.h"
#include "engine/storage/Preferences.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "tutorial/ingame/AccountLesson.h"
#include "tutorial/ingame/Places.h"
#include "ui/ManagerUIScript.h"

namespace casmora {

// Back in a city whose road is done: it has another one, for all houses that the player sells there.
class IG_MS_HouseProgression : public AccountLesson {
 public:
  IG_MS_HouseProgression()
      : AccountLesson(&Profile::houseProgressionRoadTutorial, "houseProgressionRoadTutorial") {}

  bool CheckMilestoneStart() override;

 protected:
  Script Steps() override;
};

DESCRIBE(IG_MS_HouseProgression) {}

namespace {

std::string WelcomeBack() {
  const auto city = static_cast<size_t>(The<Place>().CityID());
  const std::string name =
      GameTextManager::GetTextStatic(Cities::cityNameIds.at(city), Cities::cityNamesShort.at(city));
  return GameTextManager::GetTextStatic("tutorial_house_progression_1", name,
                                        GameTextManager::GameTextType::dialogue, name);
}

}  // namespace

// Not on the way to a city that has just opened.
bool IG_MS_HouseProgression::CheckMilestoneStart() {
  const bool hasArrived =
      LocalPrefsUtil::GetInt(LocalPrefsType::STATE_ENTERED_NEW_CITY) != 1 &&
      (The<PlayerProgress>().HouseLvl() > 1 || Preferences::GetInt("IG_MS_FirstCityUnlock") == 1);
  return hasArrived && IsIn("Neighborhood") && !IsKnown() &&
         The<Place>().CityID() < The<PlayerProgress>().HouseLvl() && places::IsTownFree();
}

TutorialMilestone::Script IG_MS_HouseProgression::Steps() {
  using namespace places;
  const auto isStill = [] { return !Hud().doingAction; };
  return {
      /* 0 */ {ReportUnlock("house_progression_start"), Say(Corvane, HAPPY, WelcomeBack)},
      /* 1 */ {Say(Lisendra, EXPLAINING, "tutorial_house_progression_2")},
      /* 2 */ {Frame(RoadButton)},
      /* 3 */ {Press(RoadButton), Freeze(1)},
      /* 4 */ {ReportUnlock("house_progression_transform"), Block(), WaitUntil(isStill)},
      /* 5 */ {Say(Lisendra, EXPLAINING, "tutorial_house_progression_3")},
      /* 6 */ {Say(Corvane, EXPLAINING, "tutorial_house_progression_5")},
      /* 7 */
      {[] { Hud().ToggleProgressionRoad(false); }, Remember(), ReportUnlock("house_progression_complete")},
  };
}

}  // namespace casmora
