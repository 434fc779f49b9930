#include "squads/ChatManager.h"

#include "core/The.h"
#include "squads/GuildManager.h"

namespace casmora {

std::string ChatManager::GetCurrentChannelId() const {
  const GuildEventGroupData* group = The<GuildManager>().FindEventGroup();
  return group && group->groupMembers.size() > 1 ? group->channelId : "";
}

int ChatManager::GuildChatCurrentUnreadChatChannelMessageCount() const {
  auto count = ChatChannelUnreadMessageCount.find(GetCurrentChannelId());
  return count == ChatChannelUnreadMessageCount.end() ? 0 : count->second;
}

void ChatManager::MarkMessagesRead() {
  ChatChannelUnreadMessageCount.erase(GetCurrentChannelId());
}

}  // namespace casmora
