#include "tutorial/firstrun/TutorialDebugUIScript.h"

#include "core/GameConstants.h"
#include "tutorial/TutorialMilestone.h"
#include "tutorial/firstrun/TutorialMainManager.h"

namespace casmora {

DESCRIBE(TutorialDebugUIScript) {
  Field("milestoneDropdown", &TutorialDebugUIScript::milestoneDropdown);
  Field("milestoneStepInputField", &TutorialDebugUIScript::milestoneStepInputField);
  Field("milestoneStepsText", &TutorialDebugUIScript::milestoneStepsText);
  Field("go", &TutorialDebugUIScript::go);
  Action("OnMilestoneStepGoButtonPressed", &TutorialDebugUIScript::OnMilestoneStepGoButtonPressed);
  Action("OnSkipTutorialButtonPressed", &TutorialDebugUIScript::OnSkipTutorialButtonPressed);
}

void TutorialDebugUIScript::OnStart() {
  SetActive(GameConstants::IsDebugBuild());
}

void TutorialDebugUIScript::OnUpdate() {
  const TutorialMainManager& lessons = *TutorialMainManager::S();
  go->SetText(lessons.SkippingTutorial() ? "Stop" : "Go");
  TutorialMilestone* lesson = lessons.CurrentMilestone();
  if (!lesson || (lesson == shown_ && lesson->currentStep == shownStep_)) return;
  if (!shown_) ListLessons();
  shown_ = lesson;
  shownStep_ = lesson->currentStep;
  milestoneDropdown->SetValue(
      static_cast<int>(std::ranges::find(lessons.Milestones(), lesson) - lessons.Milestones().begin()));
  milestoneStepInputField->SetText(std::to_string(shownStep_));
  milestoneStepsText->SetText(fmt::format("of {}", *lesson->RequireStep));
}

void TutorialDebugUIScript::ListLessons() {
  std::vector<std::string> names;
  for (const auto& lesson : TutorialMainManager::S()->Milestones())
    names.push_back(lesson->MilestoneKeyString());
  milestoneDropdown->SetOptions(std::move(names));
}

// A second press stops it where it is.
void TutorialDebugUIScript::OnMilestoneStepGoButtonPressed() {
  TutorialMainManager& lessons = *TutorialMainManager::S();
  if (lessons.SkippingTutorial()) return lessons.StopSkippingTutorial();
  lessons.SkipToTutorialMilestoneStep(static_cast<size_t>(milestoneDropdown->Value()),
                                      ParseNumber<int>(milestoneStepInputField->GetText()).value_or(0));
}

void TutorialDebugUIScript::OnSkipTutorialButtonPressed() {
  TutorialMainManager::S()->CompleteTutorial();
}

}  // namespace casmora
