#include "ui/effects/Veil.h"

#include "engine/render/Camera.h"
#include "engine/scene/Frame.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/UIImage.h"
#include "ui/hud/Menus.h"

namespace casmora {

DESCRIBE(Veil) {
  Field("blurs", &Veil::blurs);
  Field("sparesBalances", &Veil::sparesBalances);
}
DESCRIBE(SharedShade) {}
DESCRIBE(ShadeBelowBalances) {}
DESCRIBE(BehindVeil) {
  Field("leavesForPanels", &BehindVeil::leavesForPanels);
}

namespace {

constexpr float kFade = 0.15f, kClears = 0.3f;  // seconds; as long as a panel takes to leave
constexpr float kAboveBalances = 0.08f;         // they stay readable

// Unless another panel comes.
Task MakeClear(Ref<Camera> camera) {
  while (camera && camera->blur > 0 && !Veil::IsBlurring()) {
    camera->blur = std::max(camera->blur - Clock::UnscaledDelta() / kClears, 0.0f);
    co_await NextFrame();
  }
}

constexpr double kDoubleTap = 0.4;  // whose second touch still belongs to what began the moment
double stageIsClearSince = 0, stageIsClearUntil = 0;
Ref<const Object> neededOnStage;

const FrameHook kTouch(
    FrameStep::Input,
    [] {
      const bool isNew = Clock::UnscaledSeconds() > stageIsClearSince + kDoubleTap;
      if (isNew && PointerInput::Current().IsPressed()) stageIsClearUntil = 0;
    },
    100);

float Fade(float alpha, bool isGone) {
  return std::clamp(alpha + Clock::UnscaledDelta() / (isGone ? -kFade : kFade), 0.0f, 1.0f);
}

}  // namespace

void Veil::OnEnable() {
  ++shown_;
  blurring_ += blurs;

  const Object* popups = sparesBalances ? Hud::PopupRoot() : nullptr;
  isSparing_ = popups && Owner()->IsBelow(*popups);
  sparing_ += isSparing_;
  if (isSparing_) Get<UIImage>()->SetAlpha(kAboveBalances);
}

// The camera may be that of a new scene.
void Veil::OnUpdate() {
  if (Camera* camera = blurs ? Camera::Main() : nullptr) camera->blur = 1;  // then it is also cheap to draw
}

void Veil::OnDisable() {
  --shown_;
  blurring_ -= blurs;
  sparing_ -= isSparing_;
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

void ShadeBelowBalances::OnUpdate() {
  auto& group = *Get<CanvasGroup>();
  group.alpha = Fade(group.alpha, !Veil::SparesBalances());
}

void Stage::Clear(float seconds, const Object* needed) {
  stageIsClearSince = Clock::UnscaledSeconds();
  stageIsClearUntil = stageIsClearSince + seconds;
  neededOnStage = needed;
}

void BehindVeil::OnCreate() {
  group_ = Get<CanvasGroup>();
  if (!group_) group_ = Owner()->Add<CanvasGroup>();
}

void BehindVeil::OnUpdate() {
  const bool isVeiled = leavesForPanels && Veil::IsUp();
  unveiled_ = Fade(unveiled_, isVeiled);
  onStage_ = Fade(onStage_, Clock::UnscaledSeconds() < stageIsClearUntil && neededOnStage != Owner());
  group_->alpha = std::min(unveiled_, onStage_);
  group_->interactable = unveiled_ == 1;  // nobody means a button that he can't see yet
  group_->blocksInput = !isVeiled;
}

}  // namespace casmora
