/*
 * Counts down the time of a piece of work above the house and then plays its rewards. Show sets
 * the work and its full time, StartTimer starts the count, Rush cuts it short, and Collect
 * finishes the work and runs the rewards until the hover switches itself off. Count and Rush share
 * timeRemaining_, while the two task handles tell others whether it is still counting or
 * collecting.
 */
#include "tutorial/firstrun/TutorialTimeHover.h"

#include "core/GameUtility.h"
#include "engine/render/Graphics.h"
#include "hub/UISoundType.h"
#include "renovation/SkillProgress.h"
#include "renovation/ui/JobRewards.h"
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
  Field("expBar", &TutorialTimeHover::expBar);
  Field("checklist", &TutorialTimeHover::checklist);
}

void TutorialTimeHover::Show(Work work) {
  constexpr Vector2 kOnWall{74, -96}, kInRoom{0, 250};  // on what somebody works on
  work_ = work;
  RectTransform::Of(*this)->SetAnchoredPosition(work == Work::Paint ? kOnWall : kInRoom);
  timeRemaining_ = TutorialGameManager::SecondsOf(work);
  techTreeIcon->SetSprite(TutorialGameManager::IconOf(work));
  completeVFX->SetActive(false);
  rushButton->SetActive(false);
  heartRushVFX->SetActive(false);
  expBar->SetActive(false);
  collectButton->SetActive(true);
  timer->SetActive(true);
  ShowTime();
  SetActive(true);
  PlayUISound(UISoundType::TASK_CONFIRM_ALT);
}

void TutorialTimeHover::ShowTime() {
  progressTimer->SetText(GameUtility::FormatTime(static_cast<float>(timeRemaining_) * 1000));
}

void TutorialTimeHover::StartTimer() {
  // A second count on the same number would make the time run twice as fast.
  if (!IsCounting()) count_ = StartTask(Count());
}

Task TutorialTimeHover::Count() {
  // Zero is shown for a second as well: from 3 it takes four seconds, and the loop leaves with -1.
  for (; timeRemaining_ >= 0; --timeRemaining_) {
    ShowTime();
    co_await Seconds(1);
  }
  timer->SetActive(false);
  completeVFX->SetActive(true);
  anim->Play("Complete");
  PlayUISound(UISoundType::TASK_COMPLETE);
}

void TutorialTimeHover::Rush() {
  rushButton->SetActive(false);
  heartRushVFX->SetActive(true);
  PlayUISound(UISoundType::TASK_FINISH_NOW_COMPLETE);
  // Doesn't stop the task: Count wakes from its current second, goes from 0 to -1 and ends in its
  // usual way, so the completion still plays, at most about a second later.
  timeRemaining_ = 0;
}

void TutorialTimeHover::Collect() {
  // Comes before the rewards, which first wait for the house to change.
  TutorialGameManager::S()->Finish(work_, true);
  collecting_ = StartTask(ShowExperience());
}

// Above the house or the room, which it must not hide.
Vector2 TutorialTimeHover::StarPlace() const {
  constexpr float kHigh = 0.875f;  // of the screen
  // Keeps the hover's own x but a fixed height: on a screen 1,600 pixels high the star starts at
  // 1,400.
  return {RectTransform::Of(*this)->WorldCenter().x, kHigh * Graphics::Size().y};
}

Task TutorialTimeHover::ShowExperience() {
  constexpr int64_t kGained = 1'198;
  const SkillProgress before{.level = 6, .needed = 1'200};
  completeVFX->SetActive(false);
  heartRushVFX->SetActive(false);
  collectButton->SetActive(false);
  anim->Play("Collected");
  co_await Seconds(kHouseChanges);
  const Vector2 star = StarPlace();
  CelebrateJob(star, work_ == Work::Staging);
  TutorialHUDManager::S()->EarnStar(star);
  // The same constant that times the star's flight, so the rewards are thrown only after it has
  // landed.
  co_await Seconds(TutorialHUDManager::kStarLands);
  ThrowJobRewards(JobRewardsPlace(*RectTransform::Of(*this)), *checklist);
  co_await Seconds(kCoinsFly);
  expBar->Show(before);
  expBar->SetActive(true);
  anim->Play("ShowTechTimer");
  // Read after Play, so that it waits for the animation just started.
  co_await Seconds(anim->StateLength());
  co_await expBar->Gain(before, kGained, {});
  anim->Play("HideTechTimer");
  co_await Seconds(anim->StateLength());
  // Comes last, since everything before it still plays on this object; IsCollecting stays true
  // until then.
  SetActive(false);
}

}  // namespace casmora
