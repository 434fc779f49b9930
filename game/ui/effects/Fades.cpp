/*
 * Animates transparency and glow in three independent components: one fades images in on request,
 * while the other two pulse every frame.
 */
#include "ui/effects/Fades.h"

#include "engine/base/Clock.h"

namespace casmora {

DESCRIBE(FadeUIScript) {
  Field("speed", &FadeUIScript::speed);
  Action("Fade", &FadeUIScript::Fade);
}

DESCRIBE(LoopFade) {
  Field("targetCanvasGroup", &LoopFade::targetCanvasGroup).Optional();
  Field("alphaMin", &LoopFade::alphaMin);
  Field("alphaMax", &LoopFade::alphaMax);
  Field("duration", &LoopFade::duration);
}

DESCRIBE(HighlightScript) {
  Field("baseColor", &HighlightScript::baseColor);
}

void FadeUIScript::OnStart() {
  // Collected once, so images added later do not fade, and Fade has nothing to work on before
  // this.
  for (UIImage* image : Owner()->GetAllInChildren<UIImage>()) images_.push_back(image);
}

Task FadeUIScript::Animate() {
  for (float alpha = 0; alpha < 1; alpha += Clock::Delta() * speed) {
    for (const Ref<UIImage>& image : images_) {
      // An image may be destroyed while the fade runs.
      if (image) image->SetAlpha(alpha);
    }
    co_await NextFrame();
  }
}

void LoopFade::OnUpdate() {
  if (!targetCanvasGroup) targetCanvasGroup = Get<CanvasGroup>();
  // With alphas 0.2 to 1 and a duration of 2, a timer at 0.5 gives 0.2 + 0.5 * 0.8 / 2 = 0.4.
  targetCanvasGroup->alpha = alphaMin + timer_ * (alphaMax - alphaMin) / duration;
  if (increasing_ && timer_ <= duration) {
    timer_ += Clock::Delta();
  } else if (!increasing_ && timer_ >= 0) {
    timer_ -= Clock::Delta();
  } else {
    increasing_ = !increasing_;
  }
}

void HighlightScript::OnStart() {
  renderer_ = Get<Renderer>();
  if (!renderer_) return;
  renderer_->Own().Switch("_COLOR", true);
  renderer_->Own().Switch("_EMISSION", true);
}

void HighlightScript::OnUpdate() {
  if (!renderer_) return;
  // A triangle wave of two seconds: 0 at second 0, 0.5 at 0.5, 1 at 1, and back down.
  float share = 1 - std::abs(std::fmod(static_cast<float>(Clock::Seconds()), 2.0f) - 1);
  // Lifts the middle values: a share of 0.5 glows at about 0.73.
  float glow = std::pow(share, 1 / 2.2f);
  renderer_->Own().SetColor("_Color", baseColor.WithAlpha(share));
  renderer_->Own().SetColor("_EmissionColor",
                            {baseColor.r * glow, baseColor.g * glow, baseColor.b * glow, baseColor.a * glow});
}

}  // namespace casmora
