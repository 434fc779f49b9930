/*
 * Plays the gain of experience on a bar, one level at a time, as a chain of awaited fills and
 * fades. Gain works on its own copy of the progress, and Fill and FadeText do the moving. They
 * share isSkipping_, which Skip may set at any moment: a running fill then jumps to its end, and
 * later fades get no duration.
 */
#include "renovation/ui/ExperienceBar.h"

#include "core/GameText.h"
#include "ui/AnimationUtils.h"

namespace casmora {

DESCRIBE(ExperienceBar) {
  Field("expFilling", &ExperienceBar::expFilling);
  Field("expText", &ExperienceBar::expText);
}

namespace {

constexpr float kFullBar = 1.2f;  // seconds to fill all of it
constexpr float kFade = 0.25f, kLevelUp = 0.75f, kRest = 1;

}  // namespace

Task ExperienceBar::Gain(SkillProgress progress, int64_t experience, std::function<void()> levelReached) {
  isSkipping_ = false;
  Show(progress);
  // Reaching the need exactly is a new level too. From 80 of 100 with 50 gained, the bar fills to
  // 100, 20 are taken off, and the next level starts with 30 still to give.
  while (!progress.isMax && progress.experience + experience >= progress.needed) {
    co_await Fill(progress, progress.needed);
    experience -= progress.needed - progress.experience;
    progress = progress.NextLevel();
    co_await FadeText(1, 0);
    // The exchange empties the callback, so that a gain of several levels announces just the first
    // and calls back once.
    if (auto tell = std::exchange(levelReached, {})) {
      expText->SetText(GameText("levelUp_label"));
      co_await FadeText(0, 1);
      if (!isSkipping_) co_await Seconds(kLevelUp);
      tell();
      co_await FadeText(1, 0);
    }
    Show(progress);
    co_await FadeText(0, 1);
  }
  if (!progress.isMax) co_await Fill(progress, progress.experience + experience);
  co_await Seconds(kRest);
}

Task ExperienceBar::Fill(SkillProgress progress, int64_t until) {
  float from = progress.Fill();
  progress.experience = until;
  // A constant speed: half a bar takes 0.6 seconds. With zero seconds the loop never runs, so
  // nothing is divided by zero.
  float to = progress.Fill(), seconds = isSkipping_ ? 0 : (to - from) * kFullBar;
  for (float time = 0; time < seconds && !isSkipping_; time += Clock::Delta()) {
    expFilling->SetFillAmount(std::lerp(from, to, time / seconds));
    co_await NextFrame();
  }
  // Sets the exact end, which the last frame of the loop may have missed or a skip cut short.
  expFilling->SetFillAmount(to);
}

Task ExperienceBar::FadeText(float from, float to) {
  auto* text = expText->Get<CanvasGroup>();
  return AnimationUtils::LerpAlpha(text, from, to, isSkipping_ ? 0 : kFade);
}

void ExperienceBar::Show(const SkillProgress& progress) {
  expText->SetText(progress.Label());
  expFilling->SetFillAmount(progress.Fill());
}

}  // namespace casmora
