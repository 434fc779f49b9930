#include "tutorial/firstrun/TutorialTimeHover.h"

#include "core/GameUtility.h"
#include "hub/AudioManager.h"
#include "tutorial/firstrun/TutorialHUDManager.h"

namespace casmora {

DESCRIBE(TutorialTimeHover) {
  Field("progressTimer", &TutorialTimeHover::progressTimer);
  Field("techTreeIcon", &TutorialTimeHover::techTreeIcon);
  Field("timer", &TutorialTimeHover::timer);
  Field("completeVFX", &TutorialTimeHover::completeVFX);
  Field("heartRushVFX", &TutorialTimeHover::heartRushVFX);
  Field("rushButton", &TutorialTimeHover::rushButton);
  Field("collectButton", &TutorialTimeHover::collectButton);
  Field("anim", &TutorialTimeHover::anim);
}

void TutorialTimeHover::Show(Work work) {
  work_ = work;
  timeRemaining_ = TutorialGameManager::SecondsOf(work);
  techTreeIcon->SetSprite(TutorialGameManager::IconOf(work));
  completeVFX->SetActive(false);
  rushButton->SetActive(false);
  heartRushVFX->SetActive(false);
  timer->SetActive(true);
  ShowTime();
  SetActive(true);
  AudioManager::Play(AudioManager::UISoundType::TASK_CONFIRM_ALT);
}

void TutorialTimeHover::ShowTime() {
  progressTimer->SetText(GameUtility::FormatTime(static_cast<float>(timeRemaining_) * 1000));
}

void TutorialTimeHover::StartTimer() {
  if (!IsCounting()) count_ = StartTask(Count());
}

Task TutorialTimeHover::Count() {
  for (; timeRemaining_ >= 0; --timeRemaining_) {
    ShowTime();
    co_await Seconds(1);
  }
  timer->SetActive(false);
  completeVFX->SetActive(true);
  anim->Play("Complete");
  AudioManager::Play(AudioManager::UISoundType::TASK_COMPLETE);
}

void TutorialTimeHover::Rush() {
  rushButton->SetActive(false);
  heartRushVFX->SetActive(true);
  AudioManager::Play(AudioManager::UISoundType::TASK_FINISH_NOW_COMPLETE);
  timeRemaining_ = 0;
}

void TutorialTimeHover::Collect() {
  TutorialGameManager::S()->Finish(work_, true);
  TutorialHUDManager::S()->EarnStar(RectTransform::Of(*this)->WorldCenter().XY());
  AudioManager::Play(AudioManager::UISoundType::TASK_FINISHED);
  SetActive(false);
}

}  // namespace casmora
