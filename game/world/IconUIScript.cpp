#include "world/IconUIScript.h"

#include "engine/render/Camera.h"

namespace casmora {

DESCRIBE(IconUIScript) {}

namespace {

constexpr float kTopBar = 200, kButtons = 140, kFade = 60;  // units of the canvas
constexpr Vector2 kMapCorner{360, 115}, kHousesCorner{380, 170};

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
  iconRect_->SetAnchoredPosition(place + Vector2(0, rise));
  // It gives way to the bar at the top of the screen, the buttons on the left and those in the lower corners.
  const Vector2 left = place - kMapCorner, right = Vector2(area.x - place.x, place.y) - kHousesCorner;
  const float room = std::min(
      {area.y - kTopBar - place.y, place.x - kButtons, std::max(left.x, left.y), std::max(right.x, right.y)});
  group_->alpha = std::clamp(room / kFade, 0.0f, 1.0f);
  group_->blocksInput = group_->alpha > 0;
  updatePositions_ = false;
}

}  // namespace casmora
