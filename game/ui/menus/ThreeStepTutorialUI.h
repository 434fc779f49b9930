/*
 * Declares a menu opened through a static call with the kind of tutorial to show, and a button
 * component that carries such a kind for its tap. The menu's title, step groups, pictures and
 * texts are references to its template, while the step counter, task handle and stopping flag are
 * its own private state.
 */
#pragma once
#include <string>
#include <vector>

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// Explains a feature in three pictures that appear one after the other. Mini-games stand still meanwhile.
class ThreeStepTutorialUI : public MenuUIScript {
 public:
  enum class TutorialType {
    none,
    voting,
    showcasing,
    swatchSlotting,
    skillTree,
    quickFix,
    guilds,
    guildEvents,
    elbowGrease,
    houseProgressionRoad,
    missionsAchievements,
    boosters,
    specialEvents,
    paintMixing,
    carpentry,
    concentration,
    landscaping,
    jigsawPuzzle,
    circuit,
    phygital,
  };

  static void Open(TutorialType type);

  using MenuUIScript::ShowHide;
  // An override hides the base class's other overloads of the same name, so the using line above
  // is needed for callers to reach them through this type.
  void ShowHide(bool show, Callback animAction) override;

  void OnContinueTapped();  // bound in the template

  Ref<CMTextUIHelper> tutorialTitleText;
  std::vector<Ref<CanvasGroup>> tutorialStepParents;
  std::vector<Ref<UIImage>> tutorialImages;
  std::vector<Ref<CMTextUIHelper>> tutorialTexts;

 protected:
  void OnDisable() override;

 private:
  void Setup(TutorialType type);
  Task ShowSteps(size_t from);
  void StopGame(bool stop);

  size_t currentAnimationStep_ = 0;
  TaskHandle steps_;
  bool isStopping_ = false;
};

// Opens it.
class ThreeStepTutorialButtonUI : public Component {
 public:
  void OnButtonTapped();

  // Stays at none unless it is set for the button.
  ThreeStepTutorialUI::TutorialType tutorialType = ThreeStepTutorialUI::TutorialType::none;
};

}  // namespace casmora
