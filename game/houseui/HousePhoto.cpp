#include "houseui/HousePhoto.h"

#include "engine/ui/UIImage.h"
#include "house/GameManagerScript.h"

namespace casmora {

DESCRIBE(HousePhoto) {}

void HousePhoto::OnEnable() {
  if (const auto* scene = GameManagerScript::S(); scene && scene->IsDoneLoading())
    Get<UIImage>()->SetSprite(scene->houseCamera->photo);
}

}  // namespace casmora
