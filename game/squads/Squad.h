#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "core/EventSystem.h"
#include "data/HousePtr.h"
#include "squads/GuildChatMessage.h"
#include "squads/GuildData.h"
#include "squads/GuildTables.h"

namespace casmora {

// The player's squad, as it is at this moment. What any member changes is told on one of four buses.
struct Squad {
  enum class GuildEvents {
    LeavingGuild,            // the record is still that of the squad which he leaves
    ChatMessageAdded,        // chat bus: one that the player hasn't read
    ChatMessageChanged,      // chat bus
    ChatNotificationUpdate,  // the squad's badge: unread messages, or a season whose end he hasn't seen
    SettingsChanged,         // also another squad, or none
    MemberChanged,           // these four on the members' bus
    MemberAdded,             // also once for each who is there, when the player comes
    MemberRemoved,           // the player himself too
    MemberBanned,
    EventGroupChanged,  // these three on the event groups' bus
    EventGroupAdded,    // also once for each that is there
    EventGroupRemoved,
    SeasonInfoUpdated,
    DemotionInfoUpdated,
  };
  // Leagues of three divisions each, from the lowest to the highest. The first three mean a whole league.
  enum class GuildLeague {
    minor,
    major,
    allStar,
    minor3,
    minor2,
    minor1,
    major3,
    major2,
    major1,
    allStar3,
    allStar2,
    allStar1,
    champions,
  };
  struct GuildLevelData {
    int maxMemberCount = 20;
    int64_t capitalThreshold = 0;  // from which a squad has this level

    template <typename Members>
    void List(Members& members) {
      members("maxMemberCount", maxMemberCount);
      members("capitalThreshold", capitalThreshold);
    }
  };

  CMEventSystem::EventSystem<GuildEvents> GuildEventSystem;
  CMEventSystem::EventSystemWithParam<GuildEvents, GuildMemberData> GuildMemberEventSystem;
  CMEventSystem::EventSystemWithParam<GuildEvents, GuildEventGroupData> GuildEventGroupEventSystem;
  CMEventSystem::EventSystemWithParam<GuildEvents, GuildChatMessage> GuildChatEventSystem;

  // ---- The squad
  bool isInGuild = false;
  GuildData currentGuild;  // without an id while the player has no squad
  const GuildMemberData* TryGetMemberData(const std::string& playerCode) const;  // also who has left; or null
  const GuildMemberData* Player() const;                 // his own record; null without a squad
  const GuildEventGroupData* PlayersEventGroup() const;  // null without one
  HousePtr GetSquadHouseDataInstance() const;            // the house that he shares; null without one
  bool isPlayerLeavingGuild = false;

  // ---- Its chat. ChatManager has that of two partners, and knows what is on the screen.
  std::vector<GuildChatMessage> guildChatMessages;  // oldest first
  int guildChatUnreadMessageCount = 0;
  void MarkMessagesRead() { guildChatUnreadMessageCount = 0; }
  std::map<std::string, uint64_t> GuildEventGroupFullyJoinTime;  // by channel: when the partner came

  // ---- Seasons
  bool isNewSeason = false;  // the squad menu shows how the last one ended, and clears this
  void MarkSeasonSeen();     // by whoever shows it
  GuildLeague GetCurrentGuildLeague() const;
  GuildLeague GetCurrentGuildPreviousSeasonLeague() const;
  const GuildDivisionConstants* GetGuildDivisionConstants(GuildLeague guildLeague) const;  // or null
  const GuildDivisionConstants* GetCurrentGuildDivisionConstants() const;
  std::map<GuildLeague, GuildDivisionConstants> guildDivisionConstants;
  std::string eventHouseTemplate;  // which house partners renovate in this season
  int eventHouseNeighborhoodId = 0;
  uint64_t lastActivatedGuildWorkerTimestamp = 0, lastGuildCapitalInvestmentTimestamp = 0;  // once a season

  GuildLevelData GetGuildLevelData(int level) const;  // by row: the first is level 1
  std::vector<GuildLevelData> guildLevels;
};
Squad& PlayerSquad();

}  // namespace casmora
