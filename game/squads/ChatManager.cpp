/*
 * Keeps the partner chats of the player's event groups in step with the realtime database. Squad
 * events open or close a channel; an open one has database handlers that store its messages, count
 * the unread ones and pass them on through ChatEventSystem. chatChannels_ and
 * ChatChannelUnreadMessageCount get and lose their entries together. A channel has to be in
 * chatChannels_ before its messages arrive, or they are dropped.
 */
#include "squads/ChatManager.h"
#include "backend/RealtimeDBManager.h"
#include "backend/SignedIn.h"
#include "backend/operations/Guild.h"
#include "core/Engine.h"
#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "squads/Squad.h"

namespace casmora {
namespace {

using GuildEvents = Squad::GuildEvents;

Squad& Squads() {
  return PlayerSquad();
}

std::string PathOf(const std::string& channelId) {
  return fmt::format("directMessages/{}/messages", channelId);
}

// The id is the key of the message and not part of its record, so it is filled in here.
// OnChatMessageChanged finds messages by it.
GuildChatMessage ReadMessage(const JSONObject& messages, const std::string& id) {
  auto message = ReadRecord<GuildChatMessage>(messages.Object(id));
  message.messageId = id;
  return message;
}

}  // namespace

void ChatManager::OnEnable() {
  auto& groups = Squads().GuildEventGroupEventSystem;
  // A new group and a changed one share a handler, which judges the group afresh each time.
  groups.StartListening(GuildEvents::EventGroupAdded, this, &ChatManager::OnGuildEventGroupChanged);
  groups.StartListening(GuildEvents::EventGroupChanged, this, &ChatManager::OnGuildEventGroupChanged);
  groups.StartListening(GuildEvents::EventGroupRemoved, this, &ChatManager::OnGuildEventGroupRemoved);
  Squads().GuildEventSystem.StartListening(GuildEvents::LeavingGuild, this,
                                           &ChatManager::RemoveAllChatListeners);
}

void ChatManager::OnDisable() {
  // The database handlers hold a pointer to this object, so they are removed even when the game no
  // longer runs. Only the squad's events are left alone in that case.
  RemoveAllChatListeners();
  if (!GameRuns()) return;
  auto& groups = Squads().GuildEventGroupEventSystem;
  groups.StopListening(GuildEvents::EventGroupAdded, this, &ChatManager::OnGuildEventGroupChanged);
  groups.StopListening(GuildEvents::EventGroupChanged, this, &ChatManager::OnGuildEventGroupChanged);
  groups.StopListening(GuildEvents::EventGroupRemoved, this, &ChatManager::OnGuildEventGroupRemoved);
  Squads().GuildEventSystem.StopListening(GuildEvents::LeavingGuild, this,
                                          &ChatManager::RemoveAllChatListeners);
}

// ---- Channels

bool ChatManager::IsEventGroupValidForChat(const GuildEventGroupData& group) {
  // The player must be a member, the group must not have expired, and there must be somebody to
  // talk to: a group of one has no chat yet.
  bool isPlayers = std::ranges::count(group.groupMembers, PlayerCode()) > 0;
  return isPlayers && group.IsNotExpired() && group.groupMembers.size() > 1;
}

void ChatManager::OnGuildEventGroupChanged(const GuildEventGroupData& group) {
  // A change can also end a chat, for example when the group shrinks from two members to one.
  // Repeated events do no harm, since adding a known channel or removing an unknown one returns at
  // once.
  IsEventGroupValidForChat(group) ? AddChatListener(group.channelId) : RemoveChatListener(group.channelId);
}

void ChatManager::OnGuildEventGroupRemoved(const GuildEventGroupData& group) {
  RemoveChatListener(group.channelId);
}

void ChatManager::AddChatListener(const std::string& channelId) {
  if (channelId.empty() || chatChannels_.contains(channelId)) return;
  // Creates the empty list. It comes before the handlers, because OnChatMessageAdded ignores a
  // channel that has no entry.
  chatChannels_[channelId];
  ChatChannelUnreadMessageCount[channelId] = 0;
  // The id is captured by value, as the handler lives longer than the caller's string.
  RealtimeDBManager::AddChildAddedHandler(PathOf(channelId), [this, channelId](const JSONObject& messages) {
    OnChatMessageAdded(channelId, messages);
  });
  RealtimeDBManager::AddChildChangedHandler(PathOf(channelId), [this, channelId](const JSONObject& messages) {
    OnChatMessageChanged(channelId, messages);
  });
}

void ChatManager::RemoveChatListener(const std::string& channelId) {
  // Nothing was erased, so there are no handlers to remove and no count to report.
  if (chatChannels_.erase(channelId) == 0) return;
  ChatChannelUnreadMessageCount.erase(channelId);
  RealtimeDBManager::RemoveAllHandlers(PathOf(channelId));
  // Sent after the count is erased, so that a listener no longer finds it.
  Squads().GuildEventSystem.TriggerEvent(GuildEvents::ChatNotificationUpdate);
}

void ChatManager::RemoveAllChatListeners() {
  // The map is cleared only after the loop, which needs its keys to find the handlers.
  for (const auto& [channelId, messages] : chatChannels_)
    RealtimeDBManager::RemoveAllHandlers(PathOf(channelId));
  chatChannels_.clear();
  ChatChannelUnreadMessageCount.clear();
}

std::string ChatManager::GetCurrentChannelId() const {
  const GuildEventGroupData* group = Squads().PlayersEventGroup();
  if (!group) return "";
  // The partner is the first member who isn't the player. If the squad doesn't know him, the
  // result is empty as if there were none.
  auto isPartner = [](const std::string& code) { return code != PlayerCode(); };
  auto partner = std::ranges::find_if(group->groupMembers, isPartner);
  bool isKnown = partner != group->groupMembers.end() && Squads().TryGetMemberData(*partner);
  return isKnown ? group->channelId : "";
}

// ---- Messages

void ChatManager::OnChatMessageAdded(const std::string& channelId, const JSONObject& messages) {
  auto channel = chatChannels_.find(channelId);
  if (channel == chatChannels_.end()) return;
  const bool isOnScreen = onScreen == Conversation::Partner;
  for (const std::string& id : messages.Names()) {
    // A copy, so that the event's message stays valid if the list grows and moves its elements.
    const GuildChatMessage message = channel->second.emplace_back(ReadMessage(messages, id));
    // With a stored read time of 1000, a message of 1000 is read and one of 1200 is not. A read
    // message off the screen is only stored. An unread one off the screen counts unless the player
    // wrote it himself. With the partner's conversation open nothing is counted, but every message
    // raises ChatMessageAdded.
    bool isRead = message.timestamp <= LocalPrefsUtil::GetULong(LocalPrefsType::STATE_GUILD_CHAT_READ_TIME);
    if (isRead && !isOnScreen) continue;
    if (!isRead && !isOnScreen && message.sender != PlayerCode()) {
      ++ChatChannelUnreadMessageCount[channelId];
      Squads().GuildEventSystem.TriggerEvent(GuildEvents::ChatNotificationUpdate);
    }
    ChatEventSystem.TriggerEvent(ChatEvents::ChatMessageAdded, message);
  }
}

void ChatManager::OnChatMessageChanged(const std::string& channelId, const JSONObject& messages) {
  auto channel = chatChannels_.find(channelId);
  if (channel == chatChannels_.end()) {
    return log::Error("ChatMessageChanged event received for a channel that does not exist: {}", channelId);
  }
  for (const std::string& id : messages.Names()) {
    GuildChatMessage message = ReadMessage(messages, id);
    auto known = std::ranges::find(channel->second, id, &GuildChatMessage::messageId);
    // The message is replaced in its place, so the order stays. One that isn't in the list is not
    // added, yet the event is still raised for it.
    if (known != channel->second.end()) *known = message;
    ChatEventSystem.TriggerEvent(ChatEvents::ChatMessageChanged, message);
  }
}

const std::vector<GuildChatMessage>& ChatManager::GetChatMessages(const std::string& channelId) const {
  // The method returns a reference, so the empty answer needs a list that outlives the call.
  static const std::vector<GuildChatMessage> kNone;
  auto channel = chatChannels_.find(channelId);
  return channel == chatChannels_.end() ? kNone : channel->second;
}

void ChatManager::SendChatMessage(const std::string& channelId, const std::string& message,
                                  const GuildMemberData& recipient, CM_SuccessCallbackJSON success,
                                  CM_ErrorCallback error) {
  // The message isn't stored here: the list grows only when the database reports it to
  // OnChatMessageAdded. The recipient's language and push token go along with the text.
  CloudStorageDataManager::CM_SendDirectChatMessage(channelId, message, recipient.gameTextLanguage,
                                                    recipient.pushRegistrationToken, std::move(success),
                                                    std::move(error));
}

int ChatManager::GuildChatCurrentUnreadChatChannelMessageCount() const {
  // Without a partner the id is empty. AddChatListener makes no entry for an empty id, so the
  // count is 0. Using find keeps the question from creating one.
  auto count = ChatChannelUnreadMessageCount.find(GetCurrentChannelId());
  return count == ChatChannelUnreadMessageCount.end() ? 0 : count->second;
}

void ChatManager::MarkMessagesRead() {
  auto count = ChatChannelUnreadMessageCount.find(GetCurrentChannelId());
  // Only the count is reset; the read time with which OnChatMessageAdded compares is not touched
  // here.
  if (count != ChatChannelUnreadMessageCount.end()) count->second = 0;
}

}  // namespace casmora
