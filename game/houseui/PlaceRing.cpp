#include "houseui/PlaceRing.h"

#include <cmath>

#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/ui/UIImage.h"
#include "house/HouseHighlight.h"
#include "house/HouseScene.h"

namespace casmora {

DESCRIBE(PlaceRing) {}

namespace {

// Where it is on the screen; nowhere if it is large, or behind the camera.
std::optional<Vector2> PlaceOfSmall(const Bounds& thing, const Camera& camera) {
  constexpr float kSmall = 0.3f;   // of the screen's height
  constexpr float kHeavy = 0.36f;  // of its height: lamps hang on long cords
  const Seen low = camera.WorldToScreen(thing.min), high = camera.WorldToScreen(thing.max);
  if (!low.IsInFront() || !high.IsInFront()) return std::nullopt;
  if ((high.point - low.point).Length() > kSmall * Graphics::Size().y) return std::nullopt;
  Vector3 heart = thing.Center();
  heart.y = std::lerp(thing.min.y, thing.max.y, kHeavy);
  return camera.WorldToScreen(heart).point;
}

}  // namespace

void PlaceRing::OnUpdate() {
  constexpr float kBeat = 4, kSwell = 0.06f;
  const auto* scene = HouseScene::S();
  const Camera* camera = Camera::Main();
  const auto thing = scene ? scene->highlight->Highlighted() : std::nullopt;
  const auto place = thing && camera ? PlaceOfSmall(*thing, *camera) : std::nullopt;
  Get<UIImage>()->SetEnabled(place.has_value());
  if (!place) return;
  const float size = 1 + kSwell * std::sin(kBeat * static_cast<float>(Clock::Seconds()));
  GetTransform()->SetLocalScale({size, size, 1});
  GetTransform()->SetPosition(*place);
}

}  // namespace casmora
