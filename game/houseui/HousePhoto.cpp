/*
 * Puts pictures of the house on UI images, once the house has loaded. HousePhoto asks for a new
 * photo when enabled and then swaps its sprite whenever the camera's photo is another one;
 * HouseGardenView takes its picture just at enabling.
 */
#include "houseui/HousePhoto.h"

#include "engine/ui/UIImage.h"
#include "house/HouseScene.h"
#include "house/camera/HouseCamera.h"

namespace casmora {

DESCRIBE(HousePhoto) {}

DESCRIBE(HouseGardenView) {}

void HousePhoto::OnEnable() {
  const auto* scene = HouseScene::S();
  if (scene && scene->IsDoneLoading()) scene->houseCamera->TakePhoto();
}

// It may appear before the first one has been taken.
void HousePhoto::OnUpdate() {
  const auto* scene = HouseScene::S();
  auto* image = Get<UIImage>();
  if (scene && scene->IsDoneLoading() && image->GetSprite() != scene->houseCamera->photo)
    image->SetSprite(scene->houseCamera->photo);
}

void HouseGardenView::OnEnable() {
  const auto* scene = HouseScene::S();
  if (scene && scene->IsDoneLoading()) Get<UIImage>()->SetSprite(scene->houseCamera->TakeGardenView());
}

}  // namespace casmora
