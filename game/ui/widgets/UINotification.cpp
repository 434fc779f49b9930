/*
 * Drives the badge of a button. One call picks which of four icons is visible and marks the
 * background too, by swapped sprites or by a colour. The sprites of the unmarked state are read
 * from the images before the first swap, so that they can be put back.
 */
#include "ui/widgets/UINotification.h"

namespace casmora {

DESCRIBE(UINotification) {
  Field("Animator", &UINotification::Animator).Optional();
  Field("Background", &UINotification::Background).Optional();
  Field("SwapIcon", &UINotification::SwapIcon).Optional();
  Field("AlertIcon", &UINotification::AlertIcon).Optional();
  Field("HeartIcon", &UINotification::HeartIcon).Optional();
  Field("TextIcon", &UINotification::TextIcon).Optional();
  Field("AvatarIcon", &UINotification::AvatarIcon).Optional();
  Field("swapSprites", &UINotification::swapSprites);
  Field("swapBackgroundSprite", &UINotification::swapBackgroundSprite);
  Field("swapIconSprite", &UINotification::swapIconSprite);
  Field("defaultBackgroundSprite", &UINotification::defaultBackgroundSprite);
  Field("defaultIconSprite", &UINotification::defaultIconSprite);
}

void UINotification::OnCreate() {
  if (swapSprites) CheckAndUpdateDefaultSprites();
}

void UINotification::CheckAndUpdateDefaultSprites() {
  auto* background = Background ? Background->Get<UIImage>() : nullptr;
  // A default that is already set is kept, so a later call, made while the swapped sprite is
  // showing, doesn't take that one for the default.
  if (!defaultBackgroundSprite && background) defaultBackgroundSprite = background->GetSprite();
  if (!defaultIconSprite && SwapIcon) defaultIconSprite = SwapIcon->GetSprite();
}

void UINotification::ToggleNotificationIcon(bool show, IconType type) {
  auto showIcon = [&](const auto& icon, IconType typeOfIcon) {
    // Icons of the other types are switched off even when show is true, so going from Heart to
    // Text leaves only Text.
    if (icon) icon->SetActive(show && type == typeOfIcon);
  };
  showIcon(AlertIcon, IconType::Notification);
  showIcon(HeartIcon, IconType::Heart);
  showIcon(TextIcon, IconType::Text);
  showIcon(AvatarIcon, IconType::Avatar);
  if (swapSprites) {
    // Has to come before the SetSprite calls, which would otherwise overwrite the original sprites
    // if OnCreate hasn't read them yet.
    CheckAndUpdateDefaultSprites();
    auto* background = Background ? Background->Get<UIImage>() : nullptr;
    if (background) background->SetSprite(show ? swapBackgroundSprite : defaultBackgroundSprite);
    if (SwapIcon) SwapIcon->SetSprite(show ? swapIconSprite : defaultIconSprite);
  } else if (Background) {
    using enum ImageColorHelper::ImageColor;
    Background->SetImageColor(show ? COLOR_GOLD : COLOR_F5F5F5);
  }
}

bool UINotification::IsShown() const {
  // Asks for the icon's own flag, not its parents', so a badge on a hidden screen still counts as
  // shown.
  auto isOn = [](const auto& icon) { return icon && icon->Owner()->IsActiveSelf(); };
  return isOn(AlertIcon) || isOn(HeartIcon) || isOn(TextIcon) || isOn(AvatarIcon);
}

void UINotification::SetText(const std::string& text) {
  if (TextIcon) TextIcon->SetText(text);
}

void UINotification::SetAvatar(const std::string& avatarName, bool selected) {
  if (!AvatarIcon) return;
  AvatarIcon->SetAvatar(avatarName);
  AvatarIcon->SetSelected(selected);
}

void UINotification::PlayNotificationNudgeAnim() {
  // With the animator inactive the nudge is dropped, not kept for later.
  if (Animator && Animator->IsActiveAndEnabled()) Animator->Play("Notification_Nudge");
}

}  // namespace casmora
