/*
 * Explains the progression road to a player who returns to an earlier city. The start depends on
 * the state that IG_MS_EnteredNewCity uses, on the mark of IG_MS_FirstCityUnlock and on the
 * profile flag. The last step closes the road and sets that flag, after which IsKnown() prevents
 * another start.
 */
#include "core/Cities.h"
#include "core/LocalPrefsUtil.h"
#include "data/Profile.h"
#include "engine/storage/Preferences.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "tutorial/ingame/AccountLesson.h"
#include "tutorial/ingame/Places.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"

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
  const auto city = static_cast<size_t>(Place::CityID());
  const std::string name = GameText(Cities::cityNameIds.at(city));
  return GameText("tutorial_house_progression_1", name);
}

}  // namespace

// Not on the way to a city that has just opened.
bool IG_MS_HouseProgression::CheckMilestoneStart() {
  // State 1 means that a welcome to a new city is still due. At house level 1 the lesson about the
  // first city must be done as well; from level 2 on its mark no longer matters.
  const bool hasArrived =
      LocalPrefsUtil::GetInt(LocalPrefsType::STATE_ENTERED_NEW_CITY) != 1 &&
      (PlayerProgress::HouseLvl() > 1 || Preferences::GetInt("IG_MS_FirstCityUnlock") == 1);
  // The city has to lie behind the player's progress: at house level 2, cities 0 and 1 qualify but
  // 2 doesn't.
  return hasArrived && IsIn("Neighborhood") && !IsKnown() && Place::CityID() < PlayerProgress::HouseLvl() &&
         places::IsTownFree();
}

TutorialMilestone::Script IG_MS_HouseProgression::Steps() {
  using namespace places;
  // Step 4 waits for this. The freeze after the press in step 3 gives the road time to begin its
  // action; without it the wait could end at once.
  const auto isStill = [] { return !Hud::IsDoingAction(); };
  // WelcomeBack is passed as a function, so the city's name is read when the line is due.
  return {
      /* 0 */ {ReportUnlock("house_progression_start"), Say(Corvane, HAPPY, WelcomeBack)},
      /* 1 */ {Say(Lisendra, EXPLAINING, "tutorial_house_progression_2")},
      /* 2 */ {Frame(RoadButton)},
      /* 3 */ {Press(RoadButton), Freeze(1)},
      /* 4 */ {ReportUnlock("house_progression_transform"), Block(), WaitUntil(isStill)},
      /* 5 */ {Say(Lisendra, EXPLAINING, "tutorial_house_progression_3")},
      /* 6 */ {Say(Corvane, EXPLAINING, "tutorial_house_progression_5")},
      /* 7 */
      {[] { Hud::Toggle(HudMenu::ProgressionRoad, false); }, Remember(),
       ReportUnlock("house_progression_complete")},
  };
}

}  // namespace casmora
