#pragma once
#include <cstdint>
#include <string>

#include "core/EventSystem.h"
#include "data/HouseData.h"

namespace casmora {

struct GuildData {
  std::string guildId;  // empty: the player is in no squad
  std::string guildName;
  int level = 0;
  int64_t capital = 0;
  uint64_t currentSeasonStartTime = 0, currentSeasonEndTime = 0;
};

// The player's squad.
class GuildManager : public Component {
 public:
  enum class GuildEvents { None, MembersChanged, MessagesChanged, ChatNotificationUpdate, SettingsChanged };

  HousePtr GetSquadHouseDataInstance() const { return nullptr; }  // the house that two squad members share

  CMEventSystem::EventSystem<GuildEvents> GuildEventSystem;
  bool isInGuild = false;
  GuildData currentGuild;
  uint64_t lastActivatedGuildWorkerTimestamp = 0;
  std::string eventHouseTemplate;
};

}  // namespace casmora
