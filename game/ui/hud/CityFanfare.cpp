#include "ui/hud/CityFanfare.h"

#include "core/The.h"
#include "hub/PlayerProgress.h"
#include "ui/ManagerUIScript.h"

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
  if (auto* hud = ManagerUIScript::S()) hud->SetShowingFanfare(false);
  Destroy(Owner());
}

void CityFanfare::OnButtonClicked() {
  button->SetInteractable(false);
  animator->SetTrigger("dismiss");
  CallLater(animator->StateLength(), [this] { OnComplete(); });
}

void CityFanfare::OnComplete() {
  if (auto* hud = ManagerUIScript::S()) {
    hud->doingAction = false;
    hud->SetShowingFanfare(false);
    if (loadNeighborhoodOnComplete) hud->GotoNeighborhood(The<PlayerProgress>().HouseLvlClamped(), false);
  }
  Destroy(Owner());
}

}  // namespace casmora
