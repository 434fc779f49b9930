#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "core/Engine.h"

namespace casmora {

struct GuildMemberData {
  enum class RoleType { member, inviter, owner };

  std::string playerCode;
  std::string username, avatarName;
  RoleType role = RoleType::member;
  int houseLvl = 0;
  int64_t reputationPoints = 0;
  std::string groupId;  // of the two who renovate a house together; empty for none
  std::string gameTextLanguage, pushRegistrationToken;

  template <typename Members>
  void List(Members& members) {
    members("playerCode", playerCode);
    members("username", username);
    members.ByName("role", role);
    members("avatarName", avatarName);
    members("houseLvl", houseLvl);
    members("reputationPoints", reputationPoints);
    members("groupId", groupId);
    members("gameTextLanguage", gameTextLanguage);
    members("pushRegistrationToken", pushRegistrationToken);
  }
};

// Two members and the house that they renovate together.
struct GuildEventGroupData {
  enum class Status { _INACTIVE, _ACTIVE, _COMPLETED, _TERMINATED };

  Status eventStatus = Status::_INACTIVE;
  std::string groupId;
  std::string channelId;      // of their chat
  std::string houseUniqueId;  // empty until they have one
  std::vector<std::string> groupMembers;
  int64_t profit = 0;
  uint64_t timestamp = 0;

  bool IsNotExpired() const {
    return eventStatus != Status::_COMPLETED && eventStatus != Status::_TERMINATED;
  }

  template <typename Members>
  void List(Members& members) {
    members.ByName("eventStatus", eventStatus);
    members("groupId", groupId);
    members("channelId", channelId);
    members("houseUniqueId", houseUniqueId);
    members("groupMembers", groupMembers);
    members("profit", profit);
    members("timestamp", timestamp);
  }
};

struct GuildData {
  std::string guildId;  // empty: the player is in no squad
  std::string guildName;
  bool isDisbanded = false;
  int level = 0;
  int64_t capital = 0;
  std::map<std::string, GuildMemberData> members;         // by player code
  std::map<std::string, GuildMemberData> removedMembers;  // who once belonged to it
  std::map<std::string, GuildEventGroupData> eventGroups;
  uint64_t currentSeasonStartTime = 0, currentSeasonEndTime = 0;

  static GuildData Read(const JSONObject& guildData);
};

}  // namespace casmora
