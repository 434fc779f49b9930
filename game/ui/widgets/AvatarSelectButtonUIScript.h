#pragma once
#include "core/Engine.h"
#include "engine/ui/UIImage.h"

namespace casmora {

// The face of a player, which can be chosen.
class AvatarSelectButtonUIScript : public Component {
 public:
  void SetSelected(bool show, bool playSound = false);
  bool SetAvatar(const std::string& avatarName);  // false, and a question mark, when there is no such face
  void SetAvatarImage(SpritePtr image);           // null: none

  Ref<Object> selectedBackground, selectedBorder;
  Ref<UIImage> avatar, ground;
  std::string pose;  // without a ground: "bust_" down to the shoulders, "table_" with arms on a table
};

}  // namespace casmora
