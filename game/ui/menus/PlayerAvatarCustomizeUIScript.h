#pragma once
#include <string>
#include <vector>

#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"
#include "ui/menus/AvatarLook.h"

namespace casmora {

// A row of the editor: all there is of one part.
class PlayerAvatarPartUIScript : public Component {
 public:
  void Setup(AvatarPart part, AvatarLook& mainAvatar);
  void Select(int index);
  void SelectWorn();  // what the face wears now
  bool IsEmpty() const { return names_.empty(); }

  // Bound in the template
  void OnPreviousTapped() { Select(selectedIndex_ - 1); }
  void OnNextTapped() { Select(selectedIndex_ + 1); }

  Ref<Button> PreviousButton, NextButton;
  Ref<ScrollView> scrollRect;
  Ref<Object> PlayerAvatarPartImagePanel;  // copied for each

 private:
  void AddButton(const std::string& name);

  AvatarPart part_ = AvatarPart::Head;
  Ref<AvatarLook> mainAvatar_;
  std::vector<std::string> names_;
  std::vector<Ref<Object>> buttons_;
  int selectedIndex_ = 0;
};

// The player puts a face of his own together, part by part.
class PlayerAvatarCustomizeUIScript : public MenuUIScript {
 public:
  using MenuUIScript::ShowHide;
  void ShowHide(bool show, Callback animAction) override;

  void OnSubmitTapped();  // bound in the template
  void OnAnyTapped();     // another face by chance

  Ref<Button> SubmitButton;
  Ref<AvatarLook> SelectedImage;
  Ref<PlayerAvatarPartUIScript> playerAvatarPartUIPanel;  // copied for each part

 private:
  void Build();
  void ShowWorn();

  std::vector<Ref<PlayerAvatarPartUIScript>> rows_;
};

}  // namespace casmora
