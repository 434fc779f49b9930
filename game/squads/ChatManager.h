#pragma once
#include <map>
#include <string>
#include <vector>

#include "backend/operations/Operation.h"
#include "core/EventSystem.h"
#include "squads/GuildChatMessage.h"
#include "squads/GuildData.h"

namespace casmora {

// The chat of two who renovate a house together, from the moment when they are two until the house is sold.
class ChatManager : public Component {
 public:
  enum class ChatEvents { ChatMessageAdded, ChatMessageChanged };

  // The conversation on the screen. Its window says so here whenever it opens one, and None when it is
  // hidden: what the player sees doesn't count as unread.
  enum class Conversation { None, Squad, Partner };
  Conversation onScreen = Conversation::None;

  std::string GetCurrentChannelId() const;  // empty while the player has no partner
  const std::vector<GuildChatMessage>& GetChatMessages(const std::string& channelId) const;  // oldest first
  void SendChatMessage(const std::string& channelId, const std::string& message,
                       const GuildMemberData& recipient, CM_SuccessCallbackJSON success = {},
                       CM_ErrorCallback error = {});

  int GuildChatCurrentUnreadChatChannelMessageCount() const;
  void MarkMessagesRead();

  CMEventSystem::EventSystemWithParam<ChatEvents, GuildChatMessage> ChatEventSystem;
  std::map<std::string, int> ChatChannelUnreadMessageCount;  // by channel

  static bool IsEventGroupValidForChat(const GuildEventGroupData& guildEventGroupData);

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  void OnGuildEventGroupChanged(const GuildEventGroupData& guildEventGroupData);
  void OnGuildEventGroupRemoved(const GuildEventGroupData& guildEventGroupData);
  void AddChatListener(const std::string& channelId);
  void RemoveChatListener(const std::string& channelId);
  void RemoveAllChatListeners();
  void OnChatMessageAdded(const std::string& channelId, const JSONObject& messages);
  void OnChatMessageChanged(const std::string& channelId, const JSONObject& messages);

  std::map<std::string, std::vector<GuildChatMessage>> chatChannels_;
};

}  // namespace casmora
