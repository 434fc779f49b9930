#pragma once
#include <string>
#include <vector>

#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"
#include "ui/Rows.h"
#include "ui/menus/AvatarLook.h"

namespace casmora {

// The player puts a face of his own together: a tab for each part, and below them all there is of it.
class PlayerAvatarCustomizeUIScript : public MenuUIScript {
 public:
  void OnSubmitTapped();  // bound in the template
  void OnAnyTapped();     // another face by chance

  Ref<Button> SubmitButton;
  Ref<AvatarLook> SelectedImage;
  Ref<ScrollView> choicesScroll;
  Rows<Object> tabs, choices;

 protected:
  void OnShow() override;

 private:
  void Open(AvatarPart part);
  void ShowFaces();

  AvatarPart part_ = AvatarPart::Hair;
  std::vector<std::string> names_;  // of the pictures to choose from; empty: without the part
};

}  // namespace casmora
