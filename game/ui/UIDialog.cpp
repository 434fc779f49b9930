/*
 * Runs two kinds of dialog that close through their cancel button, which the back key clicks as
 * well. Hiding goes through the base class, and what follows it sits in the callback handed over
 * there. In that callback a dialog is either destroyed or, for UIDialog, put back to its plain
 * look for the next use.
 */
#include "ui/UIDialog.h"

namespace casmora {

DESCRIBE(UIDialog) {
  Field("TitleText", &UIDialog::TitleText);
  Field("MainText", &UIDialog::MainText);
  Field("ButtonText", &UIDialog::ButtonText);
  Field("ButtonTwoText", &UIDialog::ButtonTwoText);
  Field("Button", &UIDialog::Button);
  Field("ButtonTwo", &UIDialog::ButtonTwo);
  Field("CancelButton", &UIDialog::CancelButton);
  Field("TapOutsideCloseButton", &UIDialog::TapOutsideCloseButton);
  Field("ButtonOneParent", &UIDialog::ButtonOneParent);
  Field("ButtonTwoParent", &UIDialog::ButtonTwoParent);
  Field("IconImage", &UIDialog::IconImage);
  Field("RawIconImage", &UIDialog::RawIconImage);
  Field("destroyOnHide", &UIDialog::destroyOnHide);
}

DESCRIBE(UIOverlayDialog) {
  Field("MainText", &UIOverlayDialog::MainText);
  Field("TitleText", &UIOverlayDialog::TitleText);
  Field("CancelButton", &UIOverlayDialog::CancelButton);
  Field("destroyOnHide", &UIOverlayDialog::destroyOnHide);
}

void UIDialog::OnCreate() {
  MenuUIScript::OnCreate();
  // The key clicks the button instead of hiding the dialog itself, so it runs whatever listeners
  // the button has by then. A caller who replaces the listener below must therefore hide the
  // dialog in his own.
  AddBackButton([this] { CancelButton->Click(); }, true);
  AddCancelButtonListener([this] { ShowHide(false); });
}

void UIDialog::ShowHide(bool show, Callback animAction) {
  MenuUIScript::ShowHide(show, [this, show, animAction = std::move(animAction)] {
    if (!show) Leave();  // first, since the next question may follow at once
    if (animAction) animAction();
  });
}

// Only picture and button widths are reset. Texts, listeners and active states stay as the last
// user left them.
void UIDialog::Leave() {
  if (destroyOnHide) return Destroy(Owner());
  SwitchToImageIcon();
  SetButtonsLayout();
}

void UIDialog::SetCancelButtonActive(bool active) {
  CancelButton->SetActive(active);
  if (active) {
    AddBackButton([this] { CancelButton->Click(); }, true);
  } else {
    // Otherwise the key would still click the hidden button.
    BlockBackButton();
  }
}

void UIDialog::SetIconSprite(SpritePtr sprite) {
  IconImage->SetOverrideSprite(std::move(sprite));
}

void UIDialog::SwitchToRawImageIcon(TexturePtr icon) {
  IconImage->SetActive(false);
  // The parent is switched, so that whatever surrounds the raw image comes and goes with it.
  RawIconImage->Owner()->Parent()->SetActive(true);
  RawIconImage->SetTexture(std::move(icon));
}

void UIDialog::SwitchToImageIcon() {
  IconImage->SetActive(true);
  RawIconImage->Owner()->Parent()->SetActive(false);
  RawIconImage->SetTexture(nullptr);
}

// On its panel too, which lets taps through then.
void UIDialog::EnableTapAnywhereToClose(bool enabled) {
  EnableTapOutsideToClose(enabled);
  Child("Panel")->Get<UIImage>()->raycastTarget = !enabled;
}

// The sum is read before either width changes, so repeated calls keep it. Widths of 300 and 300
// with a share of 0.7 become 420 and 180, and 0.5 brings back 300 each.
void UIDialog::SetButtonsLayout(float buttonOneShare) {
  auto* one = RectTransform::Of(ButtonOneParent.Get());
  auto* two = RectTransform::Of(ButtonTwoParent.Get());
  float both = one->SizeDelta().x + two->SizeDelta().x;
  one->SetSizeDelta({both * buttonOneShare, one->SizeDelta().y});
  two->SetSizeDelta({both * (1 - buttonOneShare), two->SizeDelta().y});
}

void UIDialog::Add(engine::Button& button, Callback action) {
  if (action) button.onClick.Add(std::move(action));
}

void UIDialog::Replace(engine::Button& button, Callback action) {
  button.onClick.RemoveAll();
  Add(button, std::move(action));
}

void UIOverlayDialog::OnCreate() {
  MenuUIScript::OnCreate();
  AddBackButton([this] { CancelButton->Click(); }, true);
  AddCancelButtonListener([this] { ShowHide(false); });
}

void UIOverlayDialog::ShowHide(bool show, Callback animAction) {
  MenuUIScript::ShowHide(show, [this, show, animAction = std::move(animAction)] {
    if (animAction) animAction();
    // Comes after the caller's action, which can thus still change destroyOnHide.
    if (!show && destroyOnHide) Destroy(Owner());
  });
}

void UIOverlayDialog::AddCancelButtonListener(Callback action) {
  if (action) CancelButton->onClick.Add(std::move(action));
}

}  // namespace casmora
