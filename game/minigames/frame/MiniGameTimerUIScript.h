#pragma once
#include "engine/animation/Animator.h"
#include "engine/ui/Button.h"
#include "minigames/frame/MiniGameController.h"
#include "ui/CMTextUIHelper.h"
#include "ui/widgets/UIProgressBar.h"

namespace casmora {

// Beside the game: the time that the job still takes, and how much of it the won levels have left.
class MiniGameTimerUIScript : public Component {
 public:
  void Initialize(MiniGameController& controller);
  void SetProgress(float share, bool animate);  // what is left of the job
  void SetLevel(int level);
  void SetHighScore(int score);
  void ToggleHighScoreLayout(bool show);  // in place of the time, once none is left to be won

  Ref<CMTextUIHelper> TimerText, LevelText, HighScoreLevelText;
  Ref<UIProgressBar> RingProgressBar;
  Ref<Button> ExitButton;
  Ref<Object> TimerBurningVFX;  // shines while time is being taken off
  Ref<Object> TimerExpandedGroup, HighScoreLayout;
  Ref<Animator> ClockAnimator;

 protected:
  void OnUpdate() override;

 private:
  bool IsAwaitingTime() const;
  Task Burn(float from, float to);

  Ref<MiniGameController> controller_;
  uint64_t deadline_ = 0;  // milliseconds
  double shown_ = 0;       // milliseconds left; runs after the true ones
  float ring_ = 1;
  TaskHandle burning_;
};

}  // namespace casmora
