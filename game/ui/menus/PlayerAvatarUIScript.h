#pragma once
#include <string>
#include <vector>

#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"
#include "ui/Rows.h"
#include "ui/widgets/AvatarSelectButtonUIScript.h"

namespace casmora {

// The player chooses the face that others see. The first time he can't leave without one.
class PlayerAvatarUIScript : public MenuUIScript {
 public:
  void OnSubmitTapped();  // bound in the template

  // Shorter names first among those with the same first letter.
  static std::vector<std::string> InOrder(std::vector<std::string> names);

  Ref<Button> CloseButton, SubmitButton;
  Rows<AvatarSelectButtonUIScript> avatarButtons;
  Ref<AvatarSelectButtonUIScript> SelectedImage;
  Ref<CMTextUIHelper> UserName;
  Ref<ScrollView> AvatarListScrollRect;

 protected:
  void OnShow() override;

 private:
  void ShowAvatars();
  void Choose(AvatarSelectButtonUIScript& button, const std::string& avatarName);

  std::string chosen_;
  Ref<AvatarSelectButtonUIScript> selectedButton_;
};

}  // namespace casmora
