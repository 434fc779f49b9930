#pragma once
#include <string>

#include "engine/animation/Animator.h"
#include "ui/widgets/AvatarSelectButtonUIScript.h"
#include "ui/widgets/ImageColorHelper.h"
#include "ui/widgets/SetUIText.h"

namespace casmora {

// The badge of a button: something waits behind it.
class UINotification : public Component {
 public:
  enum class IconType { Notification, Heart, Text, Avatar };

  void ToggleNotificationIcon(bool show, IconType type = IconType::Notification);
  bool IsShown() const;
  void SetText(const std::string& text);  // shows the text bubble
  void SetAvatar(const std::string& avatarName, bool selected);
  void PlayNotificationNudgeAnim();
  void CheckAndUpdateDefaultSprites();

  Ref<engine::Animator> Animator;
  Ref<ImageColorHelper> Background;
  Ref<UIImage> SwapIcon, AlertIcon, HeartIcon;
  Ref<SetUIText> TextIcon;
  Ref<AvatarSelectButtonUIScript> AvatarIcon;
  bool swapSprites = false;  // instead of another colour of the background
  SpritePtr swapBackgroundSprite, swapIconSprite;
  SpritePtr defaultBackgroundSprite, defaultIconSprite;

 protected:
  void OnCreate() override;
};

}  // namespace casmora
