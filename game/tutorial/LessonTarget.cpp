#include "tutorial/LessonTarget.h"

#include <algorithm>

#include "engine/physics/BoxCollider.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/UIImage.h"

namespace casmora {
namespace {

Rect PlaceOnScreen(const RectTransform& rect) {
  const Camera* camera = rect.GetCanvas()->Outermost()->GetCamera();
  auto seen = [&](float x, float y) {
    const Vector3 corner = rect.ToWorld({x, y, 0});
    return camera ? camera->WorldToScreen(corner).point : corner.XY();
  };
  const Rect own = rect.GetRect();
  const Vector2 low = seen(own.x, own.y), size = seen(own.Right(), own.Top()) - low;
  return {low.x, low.y, size.x, size.y};
}

// The box around a thing of the world, and no less than a finger.
std::optional<Rect> PlaceInWorld(const Object& thing) {
  constexpr float kFinger = 0.15f;  // of the screen's height
  constexpr float kNearer = 0.08f;  // than its middle, where one sees it best
  const Camera* camera = Camera::Main();
  if (!camera) return std::nullopt;
  const auto* box = thing.Get<BoxCollider>();
  const Seen middle =
      camera->WorldToScreen(box ? box->WorldBounds().Center() : thing.GetTransform()->Position());
  if (!middle.IsInFront()) return std::nullopt;
  const float finger = kFinger * Graphics::Size().y;
  Vector2 low = middle.point - Vector2{finger, finger} / 2, high = low + Vector2{finger, finger};
  for (int corner = 0; box && corner < 8; ++corner) {
    const Vector3 side{corner & 1 ? 0.5f : -0.5f, corner & 2 ? 0.5f : -0.5f, corner & 4 ? 0.5f : -0.5f};
    const Seen seen = camera->WorldToScreen(TransformPoint(box->Place(), side));
    if (!seen.IsInFront()) continue;
    low = {std::min(low.x, seen.point.x), std::min(low.y, seen.point.y)};
    high = {std::max(high.x, seen.point.x), std::max(high.y, seen.point.y)};
  }
  const Vector2 size = high - low;
  return Rect{low.x, low.y - kNearer * size.y, size.x, size.y};
}

// Pictures of buttons and cards with corners have borders, since they come in all sizes.
bool IsRound(const Object& control) {
  const auto images = control.GetAllInChildren<UIImage>();
  auto ground =
      std::ranges::find_if(images, [](const UIImage* image) { return image->GetSprite() != nullptr; });
  return ground != images.end() && (*ground)->GetSprite()->borders == Vector4();
}

}  // namespace

LessonTarget::LessonTarget(const char* path) : find_([path] { return World::FindObject(path); }) {}

std::optional<LessonTarget::Spot> LessonTarget::Place() {
  if (!object_ || !object_->IsActiveInHierarchy()) object_ = Find();
  if (!object_ || !object_->IsActiveInHierarchy()) return std::nullopt;
  const auto* rect = RectTransform::Of(object_.Get());
  const std::optional<Rect> place = rect ? PlaceOnScreen(*rect) : PlaceInWorld(*object_);
  const Vector2 screen = Graphics::Size();
  if (place && Rect{0, 0, screen.x, screen.y}.Contains(place->Center()))
    return Spot{*place, !rect || IsRound(*object_)};
  object_ = nullptr;
  return std::nullopt;
}

}  // namespace casmora
