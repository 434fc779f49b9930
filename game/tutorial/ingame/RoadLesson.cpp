/*
 * Decides when a lesson about a reward on the city's road may start, and builds the steps in which
 * the player collects it. A derived lesson lines up FindRoad, OpenRoad, FindReward and TakeReward
 * in this order. The road is fetched anew for each question, so the answers follow the current
 * number of collected milestones.
 */
#include "tutorial/ingame/RoadLesson.h"

#include "core/Cities.h"
#include "data/Profile.h"
#include "engine/storage/Preferences.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "progression/ProgressionRoadMenuUIScript.h"
#include "tutorial/ingame/Places.h"
#include "ui/hud/Menus.h"

namespace casmora {

namespace {

bool IsRoadOpen() {
  return Hud::IsOpen(HudMenu::ProgressionRoad);
}

}  // namespace

ProgressionRoad RoadLesson::RoadHere() {
  return ProgressionRoad::ToNextCity(Place::CityID());
}

bool RoadLesson::IsNext() const {
  const ProgressionRoad road = RoadHere();
  // The number of collected milestones is also the index of the next one: after 2, At(2) is the
  // third. Existence is tested before user is touched.
  return road.Exists() && !road.IsDone() && road.user->IsMilestoneCollectable() &&
         road.At(road.user->milestonesCollected).subType == reward_;
}

bool RoadLesson::IsLatest() const {
  const ProgressionRoad road = RoadHere();
  // Without the test for more than 0, a fresh road would ask for index -1.
  return road.Exists() && road.user->milestonesCollected > 0 &&
         road.At(road.user->milestonesCollected - 1).subType == reward_;
}

// Also when the player looks at the road himself
bool RoadLesson::CheckMilestoneStart() {
  return IsIn("Neighborhood") && (places::IsTownFree() || IsRoadOpen()) && IsDue();
}

// Whoever has it knows it, perhaps from another device.
void RoadLesson::UpdateFinished() {
  const auto& features = PlayerProfile().featureUnlocks;
  const auto feature = features.find(reward_);
  const auto city = std::ranges::find(Cities::cityNameIds, reward_);
  // For a city, its index is the level it needs: index 3 is open from house level 3. Other rewards
  // go by featureUnlocks, where a missing entry counts as locked.
  const bool isOpen = city == Cities::cityNameIds.end()
                          ? feature != features.end() && feature->second
                          : PlayerProgress::HouseLvl() >= city - Cities::cityNameIds.begin();
  // Writes 0 too, so an earlier mark is withdrawn if the profile doesn't have the reward.
  Preferences::SetInt(MilestoneKeyString(), isOpen ? 1 : 0);
}

Ref<Button> RoadLesson::NextCard() {
  const ProgressionRoad road = RoadHere();
  // With 5 of 5 collected this gives 4, the last card, and not 5. The road needs at least one
  // stop, or the bounds of clamp would be reversed.
  const int next = std::clamp(road.user->milestonesCollected, 0, road.Count() - 1);
  return places::Road().stops[static_cast<size_t>(next)]->card->button;
}

void RoadLesson::CloseRoad() {
  Hud::Cancel();
  Hud::Toggle(HudMenu::ProgressionRoad, false);
}

// On an open road the step moves on twice: from FindRoad at 1 past OpenRoad at 2 to FindReward at
// 3.
TutorialMilestone::Step RoadLesson::FindRoad() {
  return {[this] {
    if (!IsRoadOpen()) {
      CloseRoad();
      // Frame only returns an action; the second pair of brackets runs it now, as this step is
      // already under way.
      return Frame(places::RoadButton)();
    }
    places::Road().Setup({Place::CityID()});  // he may have looked at another city's
    ++currentStep;                            // it needn't be opened
    IncreaseStep();
  }};
}

TutorialMilestone::Step RoadLesson::OpenRoad() {
  return {Press(places::RoadButton), Freeze(1)};
}

TutorialMilestone::Step RoadLesson::FindReward() {
  return {Frame(NextCard)};
}

TutorialMilestone::Step RoadLesson::TakeReward() {
  // Waits for the road to move on to another reward, not just for the tap.
  return {Press(NextCard), Block(), WaitUntil([this] { return !IsNext(); })};
}

TutorialMilestone::Step RoadLesson::OpenBox() {
  return {WaitUntil([] { return !Hud::IsShowing<CrateContent>(); })};
}

}  // namespace casmora
