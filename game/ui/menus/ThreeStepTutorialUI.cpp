/*
 * Explains something in a few pictures with text that fade in one after another. Open shows the
 * popup and Setup fills it and starts the ShowSteps task, whose progress is kept in
 * currentAnimationStep_ so that a tap can skip ahead. In a mini game all steps are there at once
 * and the game's clock stands still while the popup is up. The small button class at the end opens
 * the popup for its own tutorialType.
 */
#include "ui/menus/ThreeStepTutorialUI.h"

#include "core/Engine.h"
#include "core/GameUtility.h"
#include "engine/scene/SceneLoader.h"
#include "hub/Pictures.h"
#include "hub/UISoundType.h"
#include "liveops/InterfaceAnalytics.h"
#include "ui/AnimationUtils.h"
#include "ui/hud/Menus.h"

namespace casmora {

DESCRIBE(ThreeStepTutorialUI) {
  Field("tutorialTitleText", &ThreeStepTutorialUI::tutorialTitleText);
  Field("tutorialStepParents", &ThreeStepTutorialUI::tutorialStepParents);
  Field("tutorialImages", &ThreeStepTutorialUI::tutorialImages);
  Field("tutorialTexts", &ThreeStepTutorialUI::tutorialTexts);
  Action("OnContinueTapped", &ThreeStepTutorialUI::OnContinueTapped);
}

DESCRIBE(ThreeStepTutorialButtonUI) {
  Field("tutorialType", &ThreeStepTutorialButtonUI::tutorialType);
  Action("OnButtonTapped", &ThreeStepTutorialButtonUI::OnButtonTapped);
}

namespace {

// In seconds. With three steps the fades start at 0.5, 1.75 and 3, and the last ends at 3.25.
constexpr float kFirstWait = 0.5f, kWait = 1, kFade = 0.25f;

bool IsInMiniGame() {
  return GameUtility::IsMiniGameScene(SceneLoader::ActiveScene());
}

}  // namespace

void ThreeStepTutorialUI::Open(TutorialType type) {
  if (type == TutorialType::none) return;
  auto* explainer = Hud::GetPopup<ThreeStepTutorialUI>("UI/ThreeStepTutorialUI");
  explainer->ShowHide(true);
  explainer->Setup(type);
}

void ThreeStepTutorialUI::ShowHide(bool show, Callback animAction) {
  // The clock runs again as soon as closing begins, but is stopped only in the callback when
  // opening.
  if (!show) StopGame(false);
  MenuUIScript::ShowHide(show, [this, show, action = std::move(animAction)] {
    if (action) action();
    if (show && IsInMiniGame()) StopGame(true);
  });
}

void ThreeStepTutorialUI::OnDisable() {
  // Covers the case where the popup is disabled without ShowHide(false); otherwise the game would
  // stay frozen.
  StopGame(false);
}

void ThreeStepTutorialUI::StopGame(bool stop) {
  // Without this, a popup that never stopped the clock would set it to 1 on closing and undo a
  // pause made by someone else. The scale goes back to 1, not to an earlier value.
  if (stop == isStopping_) return;
  isStopping_ = stop;
  Clock::SetScale(stop ? 0 : 1);
}

void ThreeStepTutorialUI::Setup(TutorialType type) {
  PlayUISound(UISoundType::DIALOGUE_POPUP);
  std::string name(EnumName(type));
  std::string key = "threeStepTutorial_" + name;
  tutorialTitleText->SetText(GameText(key + "_header"));
  // Keys count from 1, so the first step takes the text ending in "_body1" and the picture ending
  // in "_1". tutorialTexts must be at least as long as tutorialImages.
  for (size_t i = 0; i < tutorialImages.size(); ++i) {
    std::string step = std::to_string(i + 1);
    tutorialImages[i]->SetSprite(Pictures::GetLargeImages("3st_" + name + "_" + step));
    tutorialTexts[i]->SetText(GameText(key + "_body" + step));
  }
  // A task left from an earlier opening would go on fading the same steps alongside the new one.
  StopTask(steps_);
  steps_ = StartTask(ShowSteps(IsInMiniGame() ? tutorialStepParents.size() : 0));
  InterfaceAnalytics::RegisterThreeStepTutorialOpened(name);
}

Task ThreeStepTutorialUI::ShowSteps(size_t from) {
  // Steps before from are fully visible at once, the rest start hidden. With from at the number of
  // steps, the loop below has nothing to do.
  for (size_t i = 0; i < tutorialStepParents.size(); ++i) tutorialStepParents[i]->alpha = i < from ? 1 : 0;
  for (currentAnimationStep_ = from; currentAnimationStep_ < tutorialStepParents.size();
       ++currentAnimationStep_) {
    // Unscaled, so the steps don't depend on the speed of the game's clock.
    co_await UnscaledSeconds(currentAnimationStep_ == 0 ? kFirstWait : kWait);
    co_await AnimationUtils::LerpAlpha(tutorialStepParents[currentAnimationStep_], 0, 1, kFade);
  }
}

void ThreeStepTutorialUI::OnContinueTapped() {
  PlayUISound(UISoundType::DIALOGUE_NEXT);
  StopTask(steps_);
  if (IsInMiniGame() || currentAnimationStep_ >= tutorialStepParents.size()) return ShowHide(false);
  // Completes the current step and goes on to wait for the next. With three steps, a tap during
  // the last one calls ShowSteps(3), which shows all and leaves the counter at 3, so the following
  // tap closes the popup.
  steps_ = StartTask(ShowSteps(currentAnimationStep_ + 1));
}

void ThreeStepTutorialButtonUI::OnButtonTapped() {
  PlayUISound(UISoundType::SELECT_ALT);
  // For the type none the sound is all that happens, since Open returns at once.
  ThreeStepTutorialUI::Open(tutorialType);
}

}  // namespace casmora
