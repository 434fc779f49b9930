#pragma once
#include <functional>
#include <string>

#include "core/Singleton.h"
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "tutorial/Hosts.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// The hosts explain the game to the player. Their words roll in; the first tap shows all of them, the next
// one goes on.
class TutorialDialogueSystem : public Singleton<TutorialDialogueSystem>, public Hosts {
 public:
  void Speak(Character whosTalking, Character whosShowing, const std::string& speech, Expression expression,
             Outfit outfit, std::function<void()> onTap);
  Task Say(Character who, Expression expression, std::string speech);  // until the player taps
  void Hide() { mainPanel->SetActive(false); }
  bool IsSpeaking() const { return mainPanel->IsActiveInHierarchy(); }
  void SkipDialogue();  // bound in the template

  Ref<Object> mainPanel, skipPanel;
  Ref<Button> tapRect;
  Ref<Object> leftNamePlate, rightNamePlate;
  Ref<CMTextUIHelper> leftNamePlateText, rightNamePlateText, dialogueText;
  Ref<UIImage> leftExpressionImage, rightExpressionImage;

 private:
  void ShowPortrait(Character who, Expression expression, Outfit outfit);
  Task Roll();

  TaskHandle roll_;
};

}  // namespace casmora
