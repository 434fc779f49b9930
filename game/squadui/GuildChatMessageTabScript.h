#pragma once
#include <string>
#include <unordered_map>

#include "engine/ui/Button.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/UIImage.h"
#include "squadui/GuildChatMessageTabBase.h"
#include "ui/CMRichTextUIHelper.h"
#include "ui/CMTextUIHelper.h"
#include "ui/widgets/AvatarSelectButtonUIScript.h"
#include "ui/widgets/ImageColorHelper.h"

namespace casmora {

// What a member says, in a bubble as large as his words: the player's own at the right, others at the left.
class GuildChatMessageTabScript_Chat : public GuildChatMessageTabBase {
 public:
  void Setup(const GuildChatMessage& message) override;
  float HeightOf(const GuildChatMessage& message) override;

  Ref<UIImage> bubble, leftArrow, rightArrow;  // it has the colour of its arrow
  Ref<HorizontalLayout> layoutGroup;
  Ref<AvatarSelectButtonUIScript> avatar;
  Ref<CMRichTextUIHelper> usernameText, messageText;
  Ref<CMTextUIHelper> roleText, timestampText;
  Ref<ImageColorHelper> avatarBackground;  // in the colour of his role

 private:
  Vector2 SizeOfWords(const std::string& words) const;

  std::unordered_map<std::string, float> heights_;  // by his words: there may be a thousand messages
};

// What has happened in the squad.
class GuildChatMessageTabScript_System : public GuildChatMessageTabBase {
 public:
  void Setup(const GuildChatMessage& message) override;

  Ref<CMRichTextUIHelper> messageText;
  Ref<CMTextUIHelper> timestampText;
};

// Elbow grease that a member shares with all who belonged to the squad at that moment. Others don't see it.
class GuildChatMessageTabScript_Reward : public GuildChatMessageTabBase {
 public:
  void Setup(const GuildChatMessage& message) override;
  float HeightOf(const GuildChatMessage& message) override;
  void OnMessageButtonTapped();

  Ref<Button> actionButton;
  Ref<UIImage> actionBackground;
  Ref<CMRichTextUIHelper> actionRightDescriptionText;
  Ref<CMTextUIHelper> actionRightDetailText, actionCollectText, timestampText;
  Ref<Object> actionCollectImage;
  SpritePtr elbowGreaseBackgroundSprite, elbowGreaseLockedBackgroundSprite;
};

}  // namespace casmora
