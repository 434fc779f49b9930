#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"
#include "ui/Rows.h"
#include "ui/menus/AvatarLook.h"

namespace casmora {

// A row of the editor: all there is of one part.
class PlayerAvatarPartUIScript : public Component {
 public:
  void Setup(AvatarPart part, AvatarLook& mainAvatar, std::function<void()> whenChosen);
  void ShowFaces();
  void Select(int index);
  void SelectWorn();  // what the face wears now

  // Bound in the template
  void OnPreviousTapped() { Step(-1); }
  void OnNextTapped() { Step(1); }

  Ref<Button> PreviousButton, NextButton;
  Ref<ScrollView> scrollRect;
  Ref<AvatarLook> sign;  // the part alone
  Rows<Object> images;

 private:
  void Step(int by);
  void ScrollToSelected();

  AvatarPart part_ = AvatarPart::Head;
  Ref<AvatarLook> mainAvatar_;
  std::function<void()> whenChosen_;
  std::vector<std::string> names_;
  int selectedIndex_ = 0;
};

// The player puts a face of his own together, part by part.
class PlayerAvatarCustomizeUIScript : public MenuUIScript {
 public:
  void OnSubmitTapped();  // bound in the template
  void OnAnyTapped();     // another face by chance

  Ref<Button> SubmitButton;
  Ref<AvatarLook> SelectedImage;
  Rows<PlayerAvatarPartUIScript> parts;

 protected:
  void OnShow() override;

 private:
  void ShowFace(const AvatarLook::Parts& face);
};

}  // namespace casmora
