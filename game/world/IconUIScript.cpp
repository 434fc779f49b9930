#include "world/IconUIScript.h"

#include "engine/render/Camera.h"

namespace casmora {

DESCRIBE(IconUIScript) {}

namespace {

constexpr float kTopBar = 235, kButtons = 140, kBottom = 20, kHalfSign = 130;  // units of the canvas
constexpr float kRoomToReturn = 20, kFade = 5;                                 // the latter a second
constexpr Vector2 kMapCorner{450, 165}, kHousesCorner{380, 235}, kCityCorner{700, 275};

}  // namespace

void IconUIScript::OnCreate() {
  iconRect_ = RectTransform::Of(Owner()->Child(0));
  iconRect_->SetActive(false);
  group_ = iconRect_->Get<CanvasGroup>();
  if (!group_) group_ = iconRect_->Owner()->Add<CanvasGroup>();
}

void IconUIScript::SetObj(const Object* anchor, const Vector3& offset) {
  if (!anchor) return;
  obj_ = const_cast<Object*>(anchor);
  anchorPosition_ = anchor->GetTransform()->Position() + offset;
  updatePositions_ = true;
}

void IconUIScript::SetObj(const Vector3& position, bool lockToScreen) {
  anchorPosition_ = position;
  lockToScreen_ = lockToScreen;
  updatePositions_ = true;
}

Rect IconUIScript::UnmovedRect() const {
  Rect rect = iconRect_->RectIn(*GetTransform());
  rect.y -= rise;
  return rect;
}

void IconUIScript::OnLateUpdate() {
  if (anchorPosition_ == Vector3()) return;
  if (!lockToScreen_ || updatePositions_) Place();
}

void IconUIScript::Place() {
  const Camera* camera = Camera::Main();
  if (!camera) return;
  Seen seen = camera->WorldToViewport(anchorPosition_);
  iconRect_->SetActive(seen.IsInFront());
  if (!seen.IsInFront()) return;
  Vector2 area = RectTransform::Of(*this)->GetRect().Size(), place = seen.point * area;
  // Beside the buttons at the left, even when what it belongs to lies partly below them.
  const float clear = std::max(place.x, kButtons + iconRect_->GetRect().width / 2);
  iconRect_->SetAnchoredPosition({clear, place.y + rise});
  // It hides below the bar at the top of the screen, the buttons, and where the screen would cut it.
  const Vector2 left = place - kMapCorner, right = Vector2(area.x - place.x, place.y) - kHousesCorner;
  const Vector2 city = Vector2(place.x, area.y - place.y - rise) - kCityCorner;
  const float room = std::min({area.y - kTopBar - place.y - rise, place.y - kBottom, place.x - kButtons,
                               area.x - kHalfSign - place.x, std::max(left.x, left.y),
                               std::max(right.x, right.y), std::max(city.x, city.y)});
  const bool hasRoom = room > (group_->blocksInput ? 0 : kRoomToReturn);
  const float fade = updatePositions_ ? 1 : Clock::Delta() * kFade;
  group_->alpha = std::clamp(group_->alpha + (hasRoom ? fade : -fade), 0.0f, 1.0f);
  group_->blocksInput = hasRoom;
  updatePositions_ = false;
}

}  // namespace casmora
