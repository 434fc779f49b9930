#pragma once
#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "core/Engine.h"

namespace casmora {

struct GuildMemberData {
  enum class RoleType { member, inviter, owner };  // inviters lead the squad together with its owner

  std::string playerCode;
  std::string username;
  RoleType role = RoleType::member;
  std::string avatarName;
  int houseLvl = 0;
  int64_t reputationPoints = 0;  // clout
  std::string groupId;           // of the two who renovate a house together; empty for none
  std::string gameTextLanguage, pushRegistrationToken;

  static GuildMemberData GetFakePlayerMemberData();  // this player, as if he were in a squad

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

// Two members and the house that they renovate together, or one who waits for a partner.
struct GuildEventGroupData {
  enum class Status { _INACTIVE, _ACTIVE, _COMPLETED, _TERMINATED };

  Status eventStatus = Status::_INACTIVE;
  std::string groupId;
  std::string channelId;      // of their chat
  std::string houseUniqueId;  // empty until they have one
  std::vector<std::string> groupMembers;
  int64_t profit = 0;
  uint64_t timestamp = 0;  // when the second one came
  std::string removedBy;   // who has taken one of them out of the squad; empty: he has left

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
    members("removedBy", removedBy);
  }
};

// What boards and searches show of a squad.
struct GuildSettings {
  enum class RecruitmentType { open, inviteOnly, closed, Count };

  RecruitmentType recruitmentType = RecruitmentType::open;
  std::string guildId;    // empty: the player is in no squad
  std::string guildCode;  // members tell it to friends
  std::string guildName;
  std::string guildInsigniaName;
  std::string guildDescription;
  std::string region;
  int level = 1;
  int64_t capital = 0;
  int64_t totalReputationPoints = 0;                   // clout of all members
  int houseLvlMinimum = 0, tasteMakerRankMinimum = 0;  // of whoever wants to join
  bool isDisbanded = false;
  int membersCount = 0;

  template <typename Members>
  void List(Members& members) {
    members.ByName("recruitmentType", recruitmentType);
    members("guildId", guildId);
    members("guildCode", guildCode);
    members("guildName", guildName);
    members("guildInsigniaName", guildInsigniaName);
    members("guildDescription", guildDescription);
    members("region", region);
    members("level", level);
    members("capital", capital);
    members("totalReputationPoints", totalReputationPoints);
    members("houseLvlMinimum", houseLvlMinimum);
    members("tasteMakerRankMinimum", tasteMakerRankMinimum);
    members("isDisbanded", isDisbanded);
    members("membersCount", membersCount);
  }
};

struct GuildData : GuildSettings {
  std::map<std::string, GuildMemberData> members;         // by player code
  std::map<std::string, GuildMemberData> removedMembers;  // who once belonged to it
  std::map<std::string, GuildEventGroupData> eventGroups;
  std::vector<std::string> banned;  // player codes
  std::string currentSeasonDivisionId;
  uint64_t currentSeasonStartTime = 0, currentSeasonEndTime = 0;
  std::string previousSeasonDivisionId;
  int64_t previousSeasonTotalReputationPoints = 0;
  uint64_t demotionTime = 0;  // when the owner will lose his squad unless he comes back; 0: he has been here

  // The object of logins and answers; nothing, and a line in the log, when it can't be read.
  static std::optional<GuildData> Read(const JSONObject& guildData);

  void UpdateGuildSettings(const JSONObject& settings);
  bool ChangeSetting(const std::string& key, const JSONValue& value);  // false: there is no such setting
  void UpdateSeasonInfo(const JSONObject& seasonInfo);
  void UpdateDemotionInfo(const JSONObject& demotionInfo) {
    demotionTime = demotionInfo.Get<uint64_t>("time");
  }

  int MaxMemberCount() const;
  int64_t CapitalThresholdNextLevel() const;

  template <typename Members>
  void List(Members& flat) {
    GuildSettings::List(flat);
    flat("members", members);
    flat("removedMembers", removedMembers);
    flat("eventGroups", eventGroups);
    flat("banned", banned);
  }
};

}  // namespace casmora
