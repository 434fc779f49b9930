/*
 * Ends a city's welcome card in one of two ways. A tap plays a closing clip, and OnComplete
 * follows when the clip has run its length: it frees the HUD's queue and either removes the card
 * or first starts the trip to the neighborhood. If the card is disabled before that, OnDisable
 * clears the showing flag and removes it.
 */
#include "ui/hud/CityFanfare.h"

#include "core/The.h"
#include "hub/Atlas.h"
#include "hub/PlayerProgress.h"
#include "ui/hud/ScreenQueue.h"
#include "ui/hud/Trips.h"
#include "ui/widgets/LargePicture.h"

namespace casmora {

DESCRIBE(CityFanfare) {
  Field("button", &CityFanfare::button);
  Field("animator", &CityFanfare::animator);
  Field("loadNeighborhoodOnComplete", &CityFanfare::loadNeighborhoodOnComplete);
}

void CityFanfare::OnCreate() {
  button->onClick.Add([this] { OnButtonClicked(); });
  if (!GameRuns()) return;  // drawn by itself
  // "Town(Clone)" becomes "Town"; a name without a bracket stays whole, as find then gives npos.
  const std::string city = Name().substr(0, Name().find('('));
  if (!Atlas::IsUnderSnow(city)) return;
  for (const char* layer : {"Hills", "Sight", "Wayside", "Road", "Welcome"})
    for (LargePicture* view : Owner()->Child("Scene")->Child(layer)->GetAllInChildren<LargePicture>())
      view->picture += "_winter";
}

// With the back key the player closes the map below it, and stays where he is.
void CityFanfare::OnDisable() {
  Hud::SetShowingFanfare(false);
  Destroy(Owner());
}

void CityFanfare::OnButtonClicked() {
  // A second tap would schedule OnComplete twice.
  button->SetInteractable(false);
  animator->Play(loadNeighborhoodOnComplete ? "Leaving" : "Closing");
  CallLater(animator->StateLength(), [this] { OnComplete(); });
}

void CityFanfare::OnComplete() {
  Hud::SetDoingAction(false);
  Hud::SetShowingFanfare(false);
  leadsToNewCity = loadNeighborhoodOnComplete;
  if (!loadNeighborhoodOnComplete) return Destroy(Owner());
  constexpr float kCloudsClose = 0.8f;  // over the postcard
  Hud::GotoNeighborhood(PlayerProgress::HouseLvlClamped(), false);
  CallLater(kCloudsClose, [this] { Destroy(Owner()); });
}

}  // namespace casmora
