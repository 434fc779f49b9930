#pragma once
#include <string>

#include "engine/ui/Button.h"
#include "engine/ui/RawImage.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// A dialog for anything: title, body, picture, one or two buttons, and a cancel button that the back key
// presses.
class UIDialog : public MenuUIScript {
 public:
  using MenuUIScript::ShowHide;
  void ShowHide(bool show, Callback animAction) override;

  void SetTitleText(const std::string& text) { TitleText->SetText(text); }
  void SetMainText(const std::string& text) { MainText->SetText(text); }
  void SetButtonText(const std::string& text) { ButtonText->SetText(text); }
  void SetButtonTwoText(const std::string& text) { ButtonTwoText->SetText(text); }

  // In place of all that code has added before; an empty one leaves the button without any.
  void SetButtonListener(Callback action) { Replace(*Button, std::move(action)); }
  void SetButtonTwoListener(Callback action) { Replace(*ButtonTwo, std::move(action)); }
  void SetCancelButtonListener(Callback action) { Replace(*CancelButton, std::move(action)); }
  void AddButtonListener(Callback action) { Add(*Button, std::move(action)); }
  void AddButtonTwoListener(Callback action) { Add(*ButtonTwo, std::move(action)); }
  void AddCancelButtonListener(Callback action) { Add(*CancelButton, std::move(action)); }

  void SetButtonInteractable(bool interactable) { Button->SetInteractable(interactable); }
  void SetButtonTwoInteractable(bool interactable) { ButtonTwo->SetInteractable(interactable); }
  void SetButtonTwoActive(bool active) { ButtonTwoParent->SetActive(active); }
  void SetCancelButtonActive(bool active);  // without one the back key does nothing
  void ShowHideCloseButton(bool show) { CancelButton->SetActive(show); }
  void SetDestroyOnHide(bool destroy) { destroyOnHide = destroy; }

  void SetIconSprite(SpritePtr sprite);  // null: the dialog's own picture
  void SwitchToRawImageIcon(TexturePtr icon);
  void SwitchToImageIcon();
  void EnableTapOutsideToClose(bool enabled) { TapOutsideCloseButton->SetEnabled(enabled); }
  void EnableTapAnywhereToClose(bool enabled);         // where nothing is decided
  void SetButtonsLayout(float buttonOneShare = 0.5f);  // of the width that both have together

  Ref<CMTextUIHelper> TitleText, MainText, ButtonText, ButtonTwoText;
  Ref<engine::Button> Button, ButtonTwo, CancelButton, TapOutsideCloseButton;
  Ref<Object> ButtonOneParent, ButtonTwoParent;
  Ref<UIImage> IconImage;
  Ref<RawImage> RawIconImage;
  bool destroyOnHide = false;

 protected:
  void OnCreate() override;

 private:
  void Leave();
  static void Add(engine::Button& button, Callback action);
  static void Replace(engine::Button& button, Callback action);
};

// A smaller one over a picture, with a title, a body and a cancel button.
class UIOverlayDialog : public MenuUIScript {
 public:
  using MenuUIScript::ShowHide;
  void ShowHide(bool show, Callback animAction) override;

  void SetMainText(const std::string& text) { MainText->SetText(text); }
  void SetTitleText(const std::string& text) { TitleText->SetText(text); }
  void AddCancelButtonListener(Callback action);
  void SetDestroyOnHide(bool destroy) { destroyOnHide = destroy; }

  Ref<CMTextUIHelper> MainText, TitleText;
  Ref<Button> CancelButton;
  bool destroyOnHide = false;

 protected:
  void OnCreate() override;
};

}  // namespace casmora
