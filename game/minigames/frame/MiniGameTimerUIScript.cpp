/*
 * Keeps the clock beside a game: a ring with the share of the job that is left, and a countdown to
 * the controller's deadline. Initialize must come first, as it stores the controller that the
 * other methods ask for times and words. After a won level both ring and countdown wait until the
 * celebration is over, then Burn shrinks the ring while OnUpdate lets the shown time run down to
 * the new one.
 */
#include "minigames/frame/MiniGameTimerUIScript.h"

#include "core/GameText.h"
#include "core/GameUtility.h"
#include "hub/UISoundType.h"
#include "minigames/frame/MiniGameAudioManager.h"
#include "minigames/frame/MiniGameRoundOverRoundController.h"
#include "ui/Rows.h"
#include "ui/effects/BoostActiveAnimationUIScript.h"

namespace casmora {

DESCRIBE(MiniGameTimerUIScript) {
  Field("TimerText", &MiniGameTimerUIScript::TimerText);
  Field("LevelText", &MiniGameTimerUIScript::LevelText);
  Field("HighScoreLevelText", &MiniGameTimerUIScript::HighScoreLevelText);
  Field("RingProgressBar", &MiniGameTimerUIScript::RingProgressBar);
  Field("ExitButton", &MiniGameTimerUIScript::ExitButton);
  Field("TimerBurningVFX", &MiniGameTimerUIScript::TimerBurningVFX);
  Field("TimerExpandedGroup", &MiniGameTimerUIScript::TimerExpandedGroup);
  Field("HighScoreLayout", &MiniGameTimerUIScript::HighScoreLayout);
  Field("ClockAnimator", &MiniGameTimerUIScript::ClockAnimator);
}

namespace {

constexpr float kBurnTime = 1;
constexpr double kCatchUp = 5;  // shares of the difference a second

std::string LevelWords(int level) {
  return GameText("level") + " " + std::to_string(level);
}

}  // namespace

void MiniGameTimerUIScript::Initialize(MiniGameController& controller) {
  controller_ = &controller;
  TimerBurningVFX->SetActive(false);
  SetProgress(1, false);
  SetLevel(1);
  if (auto* boost = BoostActiveAnimationUIScript::ShowAt(*ClockAnimator->Owner(), "miniGameTicketPowerUps"))
    boost->SetAnchoredPosition({46, 46});  // on the clock's rim
  PlayUISound(UISoundType::FANFARE_GENERIC_01);
  SetTap(*ExitButton, [&controller] { controller.OnExitButtonTapped(); });
}

// ring_ takes the new share at once, even while Burn still waits. A following call therefore
// starts from the last target and not from what the bar shows, and it stops the running task first
// so that two never write to the bar together.
void MiniGameTimerUIScript::SetProgress(float share, bool animate) {
  const float from = std::exchange(ring_, share);
  StopTask(burning_);
  if (animate) {
    burning_ = StartTask(Burn(from, share));
  } else {
    RingProgressBar->SetFillPercentage(share);
  }
}

// What has been won is still on its way here.
bool MiniGameTimerUIScript::IsAwaitingTime() const {
  const auto& celebration = *controller_->RoundOverRoundController;
  return celebration.isTimeOnItsWay || celebration.WonPlate->IsActiveSelf();
}

// Moves the bar evenly over kBurnTime: from 1 to 0.7 it stands at 0.85 after half of it.
Task MiniGameTimerUIScript::Burn(float from, float to) {
  while (IsAwaitingTime()) co_await NextFrame();
  MiniGameAudioManager::Play(MiniGameAudioManager::UISoundType::TIMER_DOWN);
  TimerBurningVFX->SetActive(true);
  for (float time = 0; time < kBurnTime; time += Clock::Delta()) {
    RingProgressBar->SetFillPercentage(from + (to - from) * time / kBurnTime);
    co_await NextFrame();
  }
  // The loop ends with the first frame past kBurnTime and leaves the bar just short of its goal,
  // so the exact value is set here.
  RingProgressBar->SetFillPercentage(to);
  TimerBurningVFX->SetActive(false);
}

void MiniGameTimerUIScript::SetLevel(int level) {
  LevelText->SetText(LevelWords(level));
}

void MiniGameTimerUIScript::SetHighScore(int score) {
  HighScoreLevelText->SetText(score > 0 ? GameText("miniGame_best", controller_->ScoreWords(score)) : "");
}

void MiniGameTimerUIScript::ToggleHighScoreLayout(bool show) {
  HighScoreLayout->SetActive(show);
  TimerExpandedGroup->SetActive(!show);
}

// Does nothing until Initialize has given a controller.
void MiniGameTimerUIScript::OnUpdate() {
  if (!controller_) return;
  // While the won time is on its way the old deadline stays in use, so the countdown doesn't give
  // away the gain early.
  const uint64_t now = controller_->Now(),
                 deadline = IsAwaitingTime() ? deadline_ : controller_->RenovationDeadline();
  // Shakes only when the deadline moves closer. The first one replaces 0 and a later one may be
  // further off; neither shakes.
  if (deadline < std::exchange(deadline_, deadline)) ClockAnimator->Play("Shake");
  // The comparison guards the unsigned subtraction, which would wrap to a huge number once the
  // deadline has passed. At a JobSpeed() of 2, 60 seconds to the deadline are shown as 120.
  const double left = deadline_ > now ? static_cast<double>(deadline_ - now) * controller_->JobSpeed() : 0;
  // A lead of more than 2000 ms is worked off smoothly, anything less or a longer time is taken
  // over directly. With 100000 shown, 40000 left and a frame of 0.02 s, a tenth of the gap goes
  // and 94000 remain. The cap of 1 keeps frames longer than 0.2 s from overshooting.
  const bool isRushed = shown_ > left + 2000;
  shown_ = isRushed ? shown_ - (shown_ - left) * std::min(1.0, kCatchUp * Clock::Delta()) : left;
  std::string text = GameUtility::FormatTimeWithSeconds(static_cast<uint64_t>(shown_));
  if (TimerText->GetText() != text) TimerText->SetText(text);
}

}  // namespace casmora
