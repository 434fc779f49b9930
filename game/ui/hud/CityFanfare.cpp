#include "ui/hud/CityFanfare.h"

#include "hub/PlayerProgress.h"
#include "ui/hud/ScreenQueue.h"
#include "ui/hud/Trips.h"

namespace casmora {

DESCRIBE(CityFanfare) {
  Field("button", &CityFanfare::button);
  Field("animator", &CityFanfare::animator);
  Field("loadNeighborhoodOnComplete", &CityFanfare::loadNeighborhoodOnComplete);
}

void CityFanfare::OnCreate() {
  button->onClick.Add([this] { OnButtonClicked(); });
}

// With the back key the player closes the map below it, and stays where he is.
void CityFanfare::OnDisable() {
  Hud::SetShowingFanfare(false);
  Destroy(Owner());
}

void CityFanfare::OnButtonClicked() {
  button->SetInteractable(false);
  animator->SetTrigger("dismiss");
  CallLater(animator->StateLength(), [this] { OnComplete(); });
}

void CityFanfare::OnComplete() {
  Hud::SetDoingAction(false);
  Hud::SetShowingFanfare(false);
  leadsToNewCity = loadNeighborhoodOnComplete;
  if (loadNeighborhoodOnComplete) Hud::GotoNeighborhood(PlayerProgress::HouseLvlClamped(), false);
  Destroy(Owner());
}

}  // namespace casmora
