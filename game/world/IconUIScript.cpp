#include "world/IconUIScript.h"

#include "engine/render/Camera.h"

namespace casmora {

DESCRIBE(IconUIScript) {}

void IconUIScript::OnCreate() {
  iconRect_ = RectTransform::Of(Owner()->Child(0));
  iconRect_->SetActive(false);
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
  iconRect_->SetAnchoredPosition(seen.point * RectTransform::Of(*this)->GetRect().Size());
  updatePositions_ = false;
}

}  // namespace casmora
