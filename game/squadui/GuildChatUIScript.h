#pragma once
#include <map>
#include <string>
#include <vector>

#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RecyclingList.h"
#include "engine/ui/ScrollView.h"
#include "squads/GuildData.h"
#include "squadui/GuildChatMessageTabBase.h"
#include "squadui/Listening.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// The place of one message in the list, with a cell for each kind that it has shown so far.
class GuildChatRow : public Component {
 public:
  void Show(const GuildChatMessage& message, bool isFirstWithPartner);
  GuildChatMessageTabBase* Cell(GuildChatMessage::MessageType type);  // null: the game has no such template

  Ref<Object> separator;

 private:
  std::map<GuildChatMessage::MessageType, Ref<GuildChatMessageTabBase>> cells_;
};

// The squad's chat and, beside it, that of the player and his partner. A message that comes never moves what
// he is reading: only who looks at the newest one sees the next one move up.
class GuildChatUIScript : public Component {
 public:
  enum class ChatType { Guild, Partner };

  void Setup(ChatType chatType);
  ChatType CurrentChatType() const { return currentChatType_; }

  void OnChatSelectorGuildButtonTapped();
  void OnChatSelectorPartnerButtonTapped();
  void OnChatMessageEdit(const std::string& text);
  void OnSendButtonTapped();

  Ref<ScrollView> guildChatScrollRect;
  Ref<RecyclingList> messages;
  Ref<GuildChatRow> messageRow;  // the sample of the others
  Ref<InputField> chatMessageInputField;
  Ref<Button> sendButton;
  Ref<Object> inputBox;
  Ref<Object> GuildChatFrameSquadActivated, GuildChatFramePartnerActivated;  // the selected conversation
  Ref<Object> partnerIntroPlace, findPartnerPlace;  // the templates of both are made there
  Ref<CMTextUIHelper> noMessages;

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnLateUpdate() override;
  void OnDisable() override;

 private:
  const std::vector<GuildChatMessage>& Messages() const;
  void ShowPanels();
  void MarkRead();

  bool IsFirstWithPartner(int row) const;
  void Measure();
  float HeightOf(size_t row) const;
  void Renew();
  bool IsAtEnd() const;
  void ScrollToEnd();

  void OnMessageAdded(ChatType chatType);
  void OnMessageChanged(ChatType chatType);
  void OnGuildChatMessageAdded(const GuildChatMessage&) { OnMessageAdded(ChatType::Guild); }
  void OnGuildChatMessageChanged(const GuildChatMessage&) { OnMessageChanged(ChatType::Guild); }
  void OnDirectChatMessageAdded(const GuildChatMessage&) { OnMessageAdded(ChatType::Partner); }
  void OnDirectChatMessageChanged(const GuildChatMessage&) { OnMessageChanged(ChatType::Partner); }
  void OnGuildMemberChanged(const GuildMemberData& member);
  void OnGuildEventGroupChanged(const GuildEventGroupData& group);

  Listening listening_;
  ChatType currentChatType_ = ChatType::Guild;
  std::string channelId_;                   // of the partners, while their chat is on view
  Ref<GuildChatRow> measuringRow_;          // for messages out of sight, too
  std::vector<float> heights_;              // of the messages, in their order
  std::map<ChatType, std::string> drafts_;  // what he has written in the other conversation
};

}  // namespace casmora
