#pragma once
#include "core/Engine.h"
#include "engine/ui/Button.h"
#include "engine/ui/DropDown.h"
#include "engine/ui/InputField.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

class TutorialMilestone;

// For those who work on the lessons: tells the step that runs, and jumps to another one or into the game.
class TutorialDebugUIScript : public Component {
 public:
  // Bound in the template
  void OnMilestoneStepGoButtonPressed();
  void OnSkipTutorialButtonPressed();

  Ref<DropDown> milestoneDropdown;
  Ref<InputField> milestoneStepInputField;
  Ref<CMTextUIHelper> milestoneStepsText, go;

 protected:
  void OnStart() override;
  void OnUpdate() override;

 private:
  void ListLessons();

  const TutorialMilestone* shown_ = nullptr;
  int shownStep_ = 0;
};

}  // namespace casmora
