#pragma once
#include "data/HousePtr.h"
#include "data/Renovation.h"
#include "engine/animation/Animator.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "renovation/ui/ExperienceBar.h"
#include "ui/widgets/ImageColorHelper.h"
#include "ui/widgets/UINotification.h"

namespace casmora {

enum class JobRush;

// Floats over the room of a contractor's job: its skill and the time that is left. A tap on a running job
// asks how to end it early; a finished one is collected, and the skill's bar fills.
class TimeHoverUIScript : public Component {
 public:
  void Setup(int slot);
  int Slot() const { return slot_; }  // -1: none
  // The job is gone, but the player still watches what it has brought. It hides itself at the end.
  bool IsCollecting() const { return isCollecting_; }

  void Focus();
  void Unfocus(float alpha);  // the rush panel belongs to another one
  void OnTapped();

  Ref<CMTextUIHelper> progressTimer;
  Ref<ImageColorHelper> techTreeIconBG;
  Ref<UIImage> techTreeIcon;
  Ref<Object> timer, completeVFX, timerVFX, heartRushVFX, ravurerRushVFX;
  Ref<Button> collectButton;
  Ref<Animator> anim;
  Ref<ExperienceBar> expBar;
  Ref<UINotification> notification;

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnUpdate() override;
  void OnDisable() override;

 private:
  JobPtr FindJob() const;
  std::string AbilityOf(const RenovationInProgress& job) const;
  void SetupAvatar(const RenovationInProgress& job);

  void ShowTime(const RenovationInProgress& job);
  void Complete();
  void OnRushed(JobRush rush);
  Task AnimateTimer(uint64_t from, uint64_t to, bool withSeconds);  // milliseconds
  Object* ShowPip(const char* look, const std::string& text, Vector2 at);
  void StandBelowOtherBars();
  void ShowGain(int64_t experience) const;
  void ThrowRewards();
  void FadeTo(float alpha);

  void CollectRenovation(const RenovationInProgress& job);
  void ShowExpBar(const SkillProgress& before, int64_t experience, bool isLevelUp);
  Task ShowExperience(SkillProgress before, int64_t experience);
  void CompleteLevelUpAction();

  int slot_ = -1;
  uint64_t shownTime_ = 0;
  bool isComplete_ = false, wasComplete_ = false;  // when the timer appeared
  bool isCollecting_ = false, isLevelUpShown_ = false, isStaging_ = false, earnsStar_ = false;
  void StopCollecting();

  TaskHandle fade_, countdown_, experience_;
};

}  // namespace casmora
