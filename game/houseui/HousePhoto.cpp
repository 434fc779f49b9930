#include "houseui/HousePhoto.h"

#include "engine/ui/UIImage.h"
#include "house/GameManagerScript.h"

namespace casmora {

DESCRIBE(HousePhoto) {}

// It may appear before the first one has been taken.
void HousePhoto::OnUpdate() {
  const auto* scene = GameManagerScript::S();
  auto* image = Get<UIImage>();
  if (scene && scene->IsDoneLoading() && image->GetSprite() != scene->houseCamera->photo)
    image->SetSprite(scene->houseCamera->photo);
}

}  // namespace casmora
