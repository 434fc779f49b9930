#include "houseui/ViewDissolve.h"

#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "house/HouseScene.h"
#include "house/camera/HouseFlights.h"

namespace casmora {

DESCRIBE(ViewDissolve) {}

namespace {

constexpr float kSeconds = 0.25f;
constexpr float kSharpness = 0.5f;  // of the screen's; nobody sees more in so short a time

}  // namespace

void ViewDissolve::OnStart() {
  if (auto* scene = HouseScene::S()) scene->flights->leaving.Add([this] { Begin(); }, this);
}

// Nothing is to be seen yet while the house is built, or behind a menu that lies over a part of the screen.
void ViewDissolve::Begin() {
  auto* camera = Camera::Main();
  auto* image = Get<RawImage>();
  if (!HouseScene::S()->IsDoneLoading() || !camera || camera->viewport.x > 0 || image->IsEnabled()) return;
  const Vector2 size = Graphics::Size() * kSharpness;
  image->SetTexture(
      std::make_shared<Texture>(camera->TakePicture(static_cast<int>(size.x), static_cast<int>(size.y))));
  image->SetAlpha(1);
  image->SetEnabled(true);
}

void ViewDissolve::OnUpdate() {
  auto* image = Get<RawImage>();
  if (!image->IsEnabled()) return;
  const float left = image->GetColor().a - Clock::Delta() / kSeconds;
  image->SetAlpha(std::max(left, 0.0f));
  if (left > 0) return;
  image->SetTexture(nullptr);
  image->SetEnabled(false);
}

}  // namespace casmora
