#pragma once
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "squads/GuildData.h"
#include "squadui/GuildChatMessageTabBase.h"
#include "ui/CMRichTextUIHelper.h"
#include "ui/CMTextUIHelper.h"
#include "ui/widgets/AvatarSelectButtonUIScript.h"

namespace casmora {

// Two members and their house, from the search for a partner to the profit.
class GuildChatMessageTabScript_EventGroup : public GuildChatMessageTabBase {
 public:
  void Setup(const GuildChatMessage& message) override;
  float HeightOf(const GuildChatMessage& message) override;
  void OnMessageButtonTapped();

  Ref<Button> actionButton;
  Ref<UIImage> actionBackground;
  Ref<Object> actionFlagImage;
  Ref<CMRichTextUIHelper> actionCenterDescriptionText;  // who they are
  Ref<CMTextUIHelper> actionCenterDetailText;
  Ref<Object> actionProfitParent;
  Ref<CMTextUIHelper> actionProfitText;
  Ref<Object> actionCollectImage;  // around the button's label
  Ref<CMTextUIHelper> actionCollectText;
  Ref<AvatarSelectButtonUIScript> actionPlayerAvatar, actionPartnerAvatar;
  SpritePtr eventGroupAvailableSprite, eventGroupPairedSprite, eventGroupHouseSoldSprite;

 private:
  void ShowPartners(const GuildEventGroupData& group);
  void ShowState(const GuildEventGroupData& group);
  void ShowSale(int64_t profit);
  void Offer(const char* key);  // what a tap does
};

// Over the chat of the player and his partner: who that is.
class GuildChatMessageTabScript_PartnerIntro : public PartnerChatPanel {
 public:
  void SetLayout() override;

  Ref<CMRichTextUIHelper> partnerName;
  Ref<AvatarSelectButtonUIScript> actionPlayerAvatar, actionPartnerAvatar;
};

// In its place while he has none: the season's house waits.
class GuildChatMessageTabScript_FindPartner : public PartnerChatPanel {
 public:
  void SetLayout() override;
  void OnFindPartnerButtonTapped();

  Ref<UIImage> eventIconImage;
  Ref<Button> findPartnerButton;
  Ref<Object> LoadingIcon;

 protected:
  void OnUpdate() override;

 private:
  std::string currentEventCityId_;
};

}  // namespace casmora
