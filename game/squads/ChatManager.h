#pragma once
#include <map>
#include <string>

#include "core/Engine.h"

namespace casmora {

// The chat of two who renovate a house together.
class ChatManager : public Component {
 public:
  std::string GetCurrentChannelId() const;  // empty while the player has no partner
  int GuildChatCurrentUnreadChatChannelMessageCount() const;
  void MarkMessagesRead();

  std::map<std::string, int> ChatChannelUnreadMessageCount;  // by channel
};

}  // namespace casmora
