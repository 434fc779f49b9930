#pragma once
#include "core/Engine.h"
#include "engine/ui/Button.h"
#include "engine/ui/DropDown.h"
#include "engine/ui/InputField.h"

namespace casmora {

// For those who work on the lessons: jumps to a step of one, or into the game.
class TutorialDebugUIScript : public Component {
 public:
  // Bound in the template
  void OnMilestoneStepGoButtonPressed();
  void OnSkipTutorialButtonPressed();

  Ref<DropDown> milestoneDropdown;
  Ref<InputField> milestoneStepInputField;

 protected:
  void OnStart() override;
};

}  // namespace casmora
