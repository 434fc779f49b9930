#include "ui/effects/Veil.h"

#include "engine/render/Camera.h"

namespace casmora {

DESCRIBE(Veil) {
  Field("blurs", &Veil::blurs);
}
DESCRIBE(SharedShade) {}
DESCRIBE(BehindVeil) {}

namespace {

constexpr float kFade = 0.15f, kClears = 0.3f;  // seconds; as long as a panel takes to leave

// Unless another panel comes.
Task MakeClear(Ref<Camera> camera) {
  while (camera && camera->blur > 0 && !Veil::IsBlurring()) {
    camera->blur = std::max(camera->blur - Clock::UnscaledDelta() / kClears, 0.0f);
    co_await NextFrame();
  }
}

}  // namespace

void Veil::OnEnable() {
  ++shown_;
  blurring_ += blurs;
}

// The camera may be that of a new scene.
void Veil::OnUpdate() {
  if (Camera* camera = blurs ? Camera::Main() : nullptr) camera->blur = 1;  // then it is also cheap to draw
}

void Veil::OnDisable() {
  --shown_;
  blurring_ -= blurs;
  if (Camera* camera = IsBlurring() ? nullptr : Camera::Main()) camera->StartTask(MakeClear(camera));
}

// Its veil is gone as soon as the last panel is, so that the player can go on.
void SharedShade::Show(bool show) {
  if (show) SetActive(true);
  Get<Veil>()->SetEnabled(show);
}

bool SharedShade::IsShown() const {
  return Get<Veil>()->IsActiveAndEnabled();
}

void SharedShade::OnEnable() {
  Get<CanvasGroup>()->alpha = 0;
}

void SharedShade::OnUpdate() {
  auto& group = *Get<CanvasGroup>();
  group.blocksInput = IsShown();
  group.alpha = std::clamp(group.alpha + Clock::UnscaledDelta() / (IsShown() ? kFade : -kClears), 0.0f, 1.0f);
  if (group.alpha == 0) SetActive(false);
}

void BehindVeil::OnCreate() {
  group_ = Get<CanvasGroup>();
  if (!group_) group_ = Owner()->Add<CanvasGroup>();
}

void BehindVeil::OnUpdate() {
  const bool isGone = Veil::IsUp();
  group_->alpha = std::clamp(group_->alpha + Clock::UnscaledDelta() / (isGone ? -kFade : kFade), 0.0f, 1.0f);
  group_->interactable = group_->alpha == 1;  // nobody means a button that he can't see yet
  group_->blocksInput = !isGone;
}

}  // namespace casmora
