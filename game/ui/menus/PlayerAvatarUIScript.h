#pragma once
#include <string>
#include <vector>

#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"
#include "ui/widgets/AvatarSelectButtonUIScript.h"

namespace casmora {

// The player chooses the face that others see. The first time he can't leave without one.
class PlayerAvatarUIScript : public MenuUIScript {
 public:
  using MenuUIScript::ShowHide;
  void ShowHide(bool show, Callback animAction) override;

  void OnSubmitTapped();  // bound in the template

  // Shorter names first among those with the same first letter.
  static std::vector<std::string> InOrder(std::vector<std::string> names);

  Ref<Button> CloseButton, SubmitButton;
  Ref<AvatarSelectButtonUIScript> AvatarButton;  // copied for each
  Ref<AvatarSelectButtonUIScript> SelectedImage;
  Ref<CMTextUIHelper> UserName;
  Ref<ScrollView> AvatarListScrollRect;

 private:
  void Setup();
  void Build();
  void Choose(Ref<AvatarSelectButtonUIScript> button, const std::string& avatarName);

  std::string chosen_;
  Ref<AvatarSelectButtonUIScript> selectedButton_;
  bool isBuilt_ = false;
};

}  // namespace casmora
