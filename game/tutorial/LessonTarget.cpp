#include "tutorial/LessonTarget.h"

#include "engine/physics/BoxCollider.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/RectTransform.h"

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

// A thing of the world is as large as a finger.
std::optional<Rect> PlaceInWorld(const Object& thing) {
  constexpr float kFinger = 160;
  const Camera* camera = Camera::Main();
  if (!camera) return std::nullopt;
  const auto* collider = thing.Get<BoxCollider>();
  const Seen seen =
      camera->WorldToScreen(collider ? collider->WorldBounds().Center() : thing.GetTransform()->Position());
  if (!seen.IsInFront()) return std::nullopt;
  return Rect{seen.point.x - kFinger / 2, seen.point.y - kFinger / 2, kFinger, kFinger};
}

}  // namespace

LessonTarget::LessonTarget(const char* path) : find_([path] { return World::FindObject(path); }) {}

std::optional<Rect> LessonTarget::Place() {
  if (!object_ || !object_->IsActiveInHierarchy()) object_ = Find();
  if (!object_ || !object_->IsActiveInHierarchy()) return std::nullopt;
  const auto* rect = RectTransform::Of(object_.Get());
  const std::optional<Rect> place = rect ? PlaceOnScreen(*rect) : PlaceInWorld(*object_);
  const Vector2 screen = Graphics::Size();
  if (place && Rect{0, 0, screen.x, screen.y}.Contains(place->Center())) return place;
  object_ = nullptr;
  return std::nullopt;
}

}  // namespace casmora
