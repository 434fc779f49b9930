#pragma once
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "houseui/menu/RoomAbilities.h"
#include "ui/CMTextUIHelper.h"
#include "ui/widgets/UINotification.h"
#include "ui/widgets/UIProgressBar.h"

namespace casmora {

// A skill that can work on the room: how far the player is with it, and how far its work here is.
class SelectionTabScript : public Component {
 public:
  void Setup(const RoomAbility& ability);

  Ref<Button> button;
  Ref<UIImage> icon;
  Ref<UIProgressBar> expAmount, styleLevel;
  Ref<CMTextUIHelper> techName;
  Ref<Object> lockedIcon, inProgressIcon, completedIcon;
  Ref<UINotification> newColorNotification, avatarNotification;

 private:
  void ShowLevel(const RoomAbility& ability);
  void SetupNewColorUI(const RoomAbility& ability);
  void SetupAvatar(int slot);
};

}  // namespace casmora
