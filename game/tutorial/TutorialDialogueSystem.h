#pragma once
#include <functional>
#include <optional>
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
  // What they speak about, a pixel, stays in sight.
  void Speak(Character whosTalking, Character whosShowing, const std::string& speech, Expression expression,
             Outfit outfit, std::function<void()> onTap, std::optional<Vector2> about = {},
             Half half = Half::Both);
  // Until the player taps.
  Task Say(Character who, Expression expression, std::string speech, Half half = Half::Both,
           Outfit outfit = Outfit::Default, std::optional<Vector2> about = {});
  void Hide();
  bool IsSpeaking() const { return mainPanel->IsActiveInHierarchy(); }
  void SkipDialogue();  // bound in the template

  Ref<Object> mainPanel, skipPanel;
  Ref<Object> afterwards;  // a pane that takes the taps of who reads on when there is nothing more
  Ref<RectTransform> stage;
  Ref<Object> dusk;  // behind them
  Ref<Button> tapRect;
  Ref<Object> leftNamePlate, rightNamePlate;
  Ref<CMTextUIHelper> leftNamePlateText, rightNamePlateText, dialogueText;
  Ref<UIImage> leftExpressionImage, rightExpressionImage;

 private:
  void MakeRoomFor(std::optional<Vector2> pixel, Character shown);
  void StandInHalf(Half half, Character shown);
  bool IsLeft(Character who) const;
  void ShowPortrait(Character who, Expression expression, Outfit outfit);
  Task Roll();
  Task CoverAfterwards();

  bool haveChangedSides_ = false;
  TaskHandle roll_, cover_;
};

}  // namespace casmora
