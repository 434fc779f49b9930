#pragma once
#include "engine/animation/Animator.h"
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "renovation/ui/ExperienceBar.h"
#include "tutorial/firstrun/TutorialGameManager.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// Floats over the first house while somebody works on it, as the timers of jobs do later.
class TutorialTimeHover : public Component {
 public:
  using Work = TutorialGameManager::Work;

  void Show(Work work);  // it has begun
  void StartTimer();
  void Rush();
  bool IsCounting() const { return count_.IsRunning(); }
  void Collect();  // the work shows, its star and its value fly to the checklist, and experience grows
  bool IsCollecting() const { return collecting_.IsRunning(); }

  Ref<CMTextUIHelper> progressTimer;
  Ref<UIImage> techTreeIcon;
  Ref<Object> timer, completeVFX, heartRushVFX, rushButton;
  Ref<Button> collectButton;
  Ref<Animator> anim;
  Ref<ExperienceBar> expBar;
  Ref<RectTransform> checklist;

 private:
  Task Count();
  Task ShowExperience();
  void ShowTime();
  Vector2 StarPlace() const;  // a pixel

  Work work_ = Work::Paint;
  int timeRemaining_ = 0;  // seconds
  TaskHandle count_, collecting_;
};

}  // namespace casmora
