#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "core/EventSystem.h"
#include "data/HouseData.h"
#include "squads/GuildData.h"

namespace casmora {

// The player's squad.
class GuildManager : public Component {
 public:
  enum class GuildEvents {
    LeavingGuild,
    ChatMessageAdded,
    ChatMessageChanged,
    ChatNotificationUpdate,
    SettingsChanged,
    MemberChanged,
    MemberAdded,
    MemberRemoved,
    MemberBanned,
    EventGroupChanged,
    EventGroupAdded,
    EventGroupRemoved,
    SeasonInfoUpdated,
    DemotionInfoUpdated,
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

  void SetupTitleData(const JSONObject& guildData);
  void Initialize(const JSONObject& userData);  // from the login

  const GuildMemberData* FindMember(const std::string& playerCode) const;  // present ones first
  const GuildEventGroupData* FindEventGroup() const;  // the player's own; null without one
  HousePtr GetSquadHouseDataInstance() const;         // the house that he shares; null without one
  GuildLevelData GetGuildLevelData(int level) const;

  CMEventSystem::EventSystem<GuildEvents> GuildEventSystem;
  bool isInGuild = false;
  GuildData currentGuild;
  std::vector<GuildLevelData> guildLevels;
  uint64_t lastActivatedGuildWorkerTimestamp = 0, lastGuildCapitalInvestmentTimestamp = 0;
  std::string eventHouseTemplate;
};

}  // namespace casmora
