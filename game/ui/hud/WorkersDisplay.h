#pragma once
#include <optional>

#include "data/PowerUp.h"
#include "engine/animation/Animator.h"
#include "engine/ui/Button.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// How many contractors are free. Members of a squad can have one more for a while.
class WorkersDisplay : public Component {
 public:
  enum class BonusWorkerState { Available, Active, Expired };

  void UpdateWorkers();
  void PlayNoWorkers();
  void SetInteractable(bool interactable);
  void OnWorkersButtonTapped();  // bound in the template

  Ref<Animator> workersAnimator;
  Ref<Button> workersButton;
  Ref<CMTextUIHelper> workersText, timerText;
  Ref<Object> bonusWorkerPanel, addOneButton, timerPanel, bonusWorkerVFX;

 protected:
  void OnEnable() override { UpdateWorkers(); }
  void OnUpdate() override;

 private:
  void Animate(int available, int total);
  BonusWorkerState FindBonusState() const;
  void ShowBonusState();

  int currentDisplayedMaxWorkers_ = 0, currentDisplayedCurrentWorkers_ = 0;
  BonusWorkerState bonusWorkerState_ = BonusWorkerState::Available;
  float timer_ = 0;
};

}  // namespace casmora
