// What the squad's nodes on the server tell, as soon as anybody changes them.
#include "backend/HostedServicesManager.h"
#include "backend/RealtimeDBManager.h"
#include "backend/SignedIn.h"
#include "core/Engine.h"
#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "squads/ChatManager.h"
#include "squads/GuildManager.h"
#include "ui/Dialogs.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {
namespace {

// For a squad with the id g7, kSettings gives guilds/g7/guildData/settings.
std::string PathOf(const std::string& guildId, const char* node) {
  return fmt::format("guilds/{}/{}", guildId, node);
}

constexpr const char* kSettings = "guildData/settings";
constexpr const char* kMembers = "guildData/members";
constexpr const char* kEventGroups = "guildData/eventGroups";
constexpr const char* kDemotionInfo = "guildData/demotionInfo";
// The chat lies beside guildData, not under it as the other nodes do.
constexpr const char* kMessages = "messages";

// The id is the message's key in the tree and replaces whatever the record holds;
// OnGuildChatMessageChanged finds messages by it.
GuildChatMessage ReadMessage(const JSONObject& messages, const std::string& id) {
  auto message = ReadRecord<GuildChatMessage>(messages.Object(id));
  message.messageId = id;
  return message;
}

// As with messages, the key decides: playerCode always equals the key under which the member is
// kept in currentGuild.members.
GuildMemberData ReadMember(const JSONObject& members, const std::string& code) {
  auto member = ReadRecord<GuildMemberData>(members.Object(code));
  member.playerCode = code;
  return member;
}

}  // namespace

// Takes the id by value, because the task can go on after its caller, and the caller's string, are
// gone.
Task GuildManager::BindListeners(std::string previousGuildId) {
  // The service object may not exist yet when the squad is set up at login, so both it and its
  // database are waited for.
  co_await Until([] {
    const auto* services = HostedServicesManager::S();
    return services && services->RealtimeDatabaseInitialized;
  });
  // Removes the old squad's handlers even when there is no new squad; otherwise its news would be
  // written into the record of the next one.
  StopListening(previousGuildId);
  if (isInGuild) {
    // Read after the wait, so it is the squad of this moment. The reference holds because nothing
    // below suspends the task.
    const std::string& id = currentGuild.guildId;
    // Turns a method into a handler with a plain pointer to this manager, which is why OnDestroy
    // has to call StopListening.
    auto to = [this](void (GuildManager::*handler)(const JSONObject&)) {
      return [this, handler](const JSONObject& news) { (this->*handler)(news); };
    };
    // Added and changed groups are stored alike; just the event that goes out differs, so it is
    // fixed here for each handler.
    auto groups = [this](GuildEvents event) {
      return [this, event](const JSONObject& news) { TakeEventGroups(news, event); };
    };
    using Tree = RealtimeDBManager;
    Tree::AddChildChangedHandler(PathOf(id, kSettings), to(&GuildManager::OnGuildSettingsChanged));
    Tree::AddChildAddedHandler(PathOf(id, kMembers), to(&GuildManager::OnGuildMembersAdded));
    Tree::AddChildChangedHandler(PathOf(id, kMembers), to(&GuildManager::OnGuildMembersChanged));
    Tree::AddChildRemovedHandler(PathOf(id, kMembers), to(&GuildManager::OnGuildMembersRemoved));
    Tree::AddChildAddedHandler(PathOf(id, kMessages), to(&GuildManager::OnGuildChatMessageAdded));
    Tree::AddChildChangedHandler(PathOf(id, kMessages), to(&GuildManager::OnGuildChatMessageChanged));
    Tree::AddChildAddedHandler(PathOf(id, kEventGroups), groups(GuildEvents::EventGroupAdded));
    Tree::AddChildChangedHandler(PathOf(id, kEventGroups), groups(GuildEvents::EventGroupChanged));
    Tree::AddChildRemovedHandler(PathOf(id, kEventGroups), to(&GuildManager::OnGuildEventGroupsRemoved));
    Tree::AddValueChangedHandler(PathOf(id, kDemotionInfo), to(&GuildManager::OnGuildDemotionInfoChanged));
  }
  RealtimeDBManager::CheckAndUpdateOnlineStatus();
}

void GuildManager::StopListening(const std::string& guildId) {
  // Without an id the paths would name no squad. This happens when the player comes from none.
  if (guildId.empty()) return;
  // Every node bound in BindListeners must be in this list too, or its handlers stay behind after
  // a change of squad.
  for (const char* node : {kSettings, kMembers, kMessages, kEventGroups, kDemotionInfo})
    RealtimeDBManager::RemoveAllHandlers(PathOf(guildId, node));
}

// ---- Settings and members

void GuildManager::OnGuildSettingsChanged(const JSONObject& settings) {
  for (const auto& [key, value] : settings.Members()) {
    // An unknown key is logged and passed over; the other settings still take effect, and one
    // SettingsChanged follows for all of them.
    if (!currentGuild.ChangeSetting(key, value))
      log::Error("Guild setting [{}] changed in RDB but not found in GuildData.", key);
  }
  GuildEventSystem.TriggerEvent(GuildEvents::SettingsChanged);
}

void GuildManager::OnGuildMembersAdded(const JSONObject& members) {
  for (const std::string& code : members.Names()) {
    // The record is stored before the event goes out, so listeners find the member in
    // currentGuild. They get a copy, which stays valid even if one of them alters the map.
    GuildMemberData member = currentGuild.members[code] = ReadMember(members, code);
    GuildMemberEventSystem.TriggerEvent(GuildEvents::MemberAdded, member);
  }
}

void GuildManager::OnGuildMembersChanged(const JSONObject& members) {
  for (const std::string& code : members.Names()) {
    GuildMemberData member = currentGuild.members[code] = ReadMember(members, code);
    GuildMemberEventSystem.TriggerEvent(GuildEvents::MemberChanged, member);
  }
  UpdateGuildTotalReputationPoints();
}

void GuildManager::OnGuildMembersRemoved(const JSONObject& members) {
  for (const std::string& code : members.Names()) {
    auto member = currentGuild.members.extract(code);
    // A member who isn't in the record is skipped, so no MemberRemoved goes out for him.
    if (member.empty()) continue;
    currentGuild.removedMembers[code] = member.mapped();
    GuildMemberEventSystem.TriggerEvent(GuildEvents::MemberRemoved, member.mapped());
  }
  // Comes after the loop, so that listeners of MemberRemoved still see the squad before the empty
  // one replaces it.
  if (members.Has(PlayerCode())) {
    // No dialog when he leaves by himself. If the server's answer came first, isInGuild is already
    // false; if this news came first, isPlayerLeavingGuild is still true.
    if (isInGuild && !isPlayerLeavingGuild) {
      Hud::EnqueueAction([] { Dialogs::ShowDialog(DialogType::RemovedFromGuild); }, true);
    }
    // Returns at once, as there is no squad left whose clout could be summed.
    return SetupGuildData({});
  }
  UpdateGuildTotalReputationPoints();
}

void GuildManager::UpdateGuildTotalReputationPoints() {
  // Sums anew instead of adding differences, so it can't drift. Members with 300, 200 and 100 make
  // 600; when the second goes, the next call gives 400.
  currentGuild.totalReputationPoints = 0;
  for (const auto& [code, member] : currentGuild.members)
    currentGuild.totalReputationPoints += member.reputationPoints;
}

// ---- Chat

void GuildManager::OnGuildChatMessageAdded(const JSONObject& messages) {
  const bool isOnScreen = The<ChatManager>().onScreen == ChatManager::Conversation::Squad;
  for (const std::string& id : messages.Names()) {
    // Kept in the list whether read or not. The copy stays valid if a listener makes the list
    // grow.
    const GuildChatMessage message = guildChatMessages.emplace_back(ReadMessage(messages, id));
    // With a read time of 100, a message of 100 is read and one of 101 is not.
    bool isRead = message.timestamp <= LocalPrefsUtil::GetULong(LocalPrefsType::STATE_GUILD_CHAT_READ_TIME);
    if (isRead && !isOnScreen) continue;
    GuildChatEventSystem.TriggerEvent(GuildEvents::ChatMessageAdded, message);
    // Messages seen on screen and the player's own are announced but not counted. So an unread
    // message of another member raises the badge only while the squad's chat is closed.
    if (isRead || isOnScreen || message.sender == PlayerCode()) continue;
    ++guildChatUnreadMessageCount;
    GuildEventSystem.TriggerEvent(GuildEvents::ChatNotificationUpdate);
  }
}

void GuildManager::OnGuildChatMessageChanged(const JSONObject& messages) {
  for (const std::string& id : messages.Names()) {
    GuildChatMessage message = ReadMessage(messages, id);
    auto known = std::ranges::find(guildChatMessages, id, &GuildChatMessage::messageId);
    // A message that isn't in the list is not added, but its event still goes out.
    if (known != guildChatMessages.end()) *known = message;
    GuildChatEventSystem.TriggerEvent(GuildEvents::ChatMessageChanged, message);
  }
}

// ---- Partners

void GuildManager::TakeEventGroups(const JSONObject& eventGroups, GuildEvents event) {
  for (const std::string& id : eventGroups.Names()) {
    auto group = ReadRecord<GuildEventGroupData>(eventGroups.Object(id));
    currentGuild.eventGroups[id] = group;
    // Noted under the chat's channel, not the group's id. A group with one member, who still waits
    // for a partner, gets no entry.
    if (group.groupMembers.size() == 2) GuildEventGroupFullyJoinTime[group.channelId] = group.timestamp;
    GuildEventGroupEventSystem.TriggerEvent(event, group);
  }
}

void GuildManager::OnGuildEventGroupsRemoved(const JSONObject& eventGroups) {
  for (const std::string& id : eventGroups.Names()) {
    auto group = currentGuild.eventGroups.extract(id);
    if (group.empty()) continue;
    // Uses the channelId of the stored group, the key under which TakeEventGroups noted the time.
    GuildEventGroupFullyJoinTime.erase(group.mapped().channelId);
    GuildEventGroupEventSystem.TriggerEvent(GuildEvents::EventGroupRemoved, group.mapped());
  }
}

void GuildManager::OnGuildDemotionInfoChanged(const JSONObject& demotionInfo) {
  // The news carries the object under its own name. When there is none, an empty object is read in
  // its place.
  bool isPending = demotionInfo.IsObject("demotionInfo");
  currentGuild.UpdateDemotionInfo(isPending ? demotionInfo.Object("demotionInfo") : JSONObject());
  GuildEventSystem.TriggerEvent(GuildEvents::DemotionInfoUpdated);
}

}  // namespace casmora
