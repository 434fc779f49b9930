/*
 * Works out where a lesson's target lies in screen pixels and how it is to be marked. Place keeps
 * the object it found, measures it as a control if it has a RectTransform and as a thing of the
 * world otherwise, and gives nothing when the middle is off the screen.
 */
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

// Two opposite corners are enough. If a turned control yields (300, 200) and (100, 80), min and
// abs make it 200 by 120 at (100, 80). Without a camera the canvas's world coordinates already
// count as pixels.
Rect PlaceOnScreen(const RectTransform& rect) {
  const Camera* camera = rect.GetCanvas()->Outermost()->GetCamera();
  auto seen = [&](float x, float y) {
    const Vector3 corner = rect.ToWorld({x, y, 0});
    return camera ? camera->WorldToScreen(corner).point : corner.XY();
  };
  const Rect own = rect.GetRect();
  const Vector2 one = seen(own.x, own.y), other = seen(own.Right(), own.Top());  // it may be turned
  return {std::min(one.x, other.x), std::min(one.y, other.y), std::abs(one.x - other.x),
          std::abs(one.y - other.y)};
}

// The box around a thing of the world, and no less than a finger. Around a long and flat one a ring would
// hide the rest: it glows.
std::optional<LessonTarget::Spot> PlaceInWorld(const Object& thing) {
  constexpr float kFinger = 0.15f;  // of the screen's height
  constexpr float kNearer = 0.08f;  // than its middle, where one sees it best
  constexpr float kFlat = 3;        // times as wide as high
  const Camera* camera = Camera::Main();
  if (!camera) return std::nullopt;
  const auto* box = thing.Get<BoxCollider>();
  const Seen middle =
      camera->WorldToScreen(box ? box->WorldBounds().Center() : thing.GetTransform()->Position());
  if (!middle.IsInFront()) return std::nullopt;
  // On a screen 1080 high this is 162 pixels.
  const float finger = kFinger * Graphics::Size().y;
  Vector2 low = middle.point, high = low;
  // The bits of corner pick the sides: 5 is right in x, low in y and far in z. Without a box the
  // loop is skipped and the outline stays a point.
  for (int corner = 0; box && corner < 8; ++corner) {
    const Vector3 side{corner & 1 ? 0.5f : -0.5f, corner & 2 ? 0.5f : -0.5f, corner & 4 ? 0.5f : -0.5f};
    const Seen seen = camera->WorldToScreen(TransformPoint(box->Place(), side));
    // A corner behind the camera has no usable place on the screen and would stretch the box
    // wrongly.
    if (!seen.IsInFront()) continue;
    low = {std::min(low.x, seen.point.x), std::min(low.y, seen.point.y)};
    high = {std::max(high.x, seen.point.x), std::max(high.y, seen.point.y)};
  }
  const Rect outline{low.x, low.y, high.x - low.x, high.y - low.y};
  const Vector2 half = Vector2{finger, finger} / 2;
  // Each side is pushed to at least half a finger from the middle; the outline above keeps the
  // true size.
  low = {std::min(low.x, middle.point.x - half.x), std::min(low.y, middle.point.y - half.y)};
  high = {std::max(high.x, middle.point.x + half.x), std::max(high.y, middle.point.y + half.y)};
  const Vector2 size = high - low;
  // 400 by 100 is flat, 300 by 100 is not.
  const bool isFlat = outline.width > kFlat * outline.height;
  return LessonTarget::Spot{.pixels = {low.x, low.y - kNearer * size.y, size.x, size.y},
                            .outline = outline,
                            .isRound = !isFlat,
                            .glows = isFlat};
}

// Pictures of buttons and cards with corners have borders, since they come in all sizes.
bool IsRound(const Object& control) {
  // The first image that has a sprite counts as the ground; with none, the control isn't round.
  const auto images = control.GetAllInChildren<UIImage>();
  auto ground =
      std::ranges::find_if(images, [](const UIImage* image) { return image->GetSprite() != nullptr; });
  return ground != images.end() && (*ground)->GetSprite()->borders == Vector4();
}

}  // namespace

// The path is kept as a pointer, so its text must live as long as the target.
LessonTarget::LessonTarget(const char* path) : find_([path] { return World::FindObject(path); }) {}

std::optional<LessonTarget::Spot> LessonTarget::Place() {
  if (!object_ || !object_->IsActiveInHierarchy()) object_ = Find();
  if (!object_ || !object_->IsActiveInHierarchy()) return std::nullopt;
  const auto* rect = RectTransform::Of(object_.Get());
  std::optional<Spot> spot;
  if (rect) {
    const Rect place = PlaceOnScreen(*rect);
    spot = {.pixels = place,
            .outline = place,
            .isRound = IsRound(*object_),
            .hasName = object_->FindDescendant("ButtonName") != nullptr};
  } else {
    spot = PlaceInWorld(*object_);
  }
  const Vector2 screen = Graphics::Size();
  if (spot && Rect{0, 0, screen.x, screen.y}.Contains(spot->pixels.Center())) return spot;
  // Forgetting the object makes the next call look it up again.
  object_ = nullptr;
  return std::nullopt;
}

}  // namespace casmora
