/*
 * Declares the component that knows who in the squad is online, and the status it stores for each
 * player. Listeners get a copy of the status with the event, while other code can ask by player
 * code at any time.
 */
#pragma once
#include <cstdint>
#include <map>
#include <set>
#include <string>

#include "core/EventSystem.h"
#include "squads/GuildData.h"

namespace casmora {

class CMTextUIHelper;

struct PlayerStatus {
  // Left out of List, so reading a record doesn't fill it; SetPlayerStatus does.
  std::string playerCode;
  bool isActive = false;
  // On the same scale as GameClock::Now(); 0 means that no time is known.
  uint64_t lastOnline = 0;

  template <typename Members>
  void List(Members& members) {
    members("isActive", isActive);
    members("lastOnline", lastOnline);
  }
};

// Who of the player's squad is online.
class PlayerStatusManager : public Component {
 public:
  enum class StatusEvent { OnlineStatusChanged };

  bool IsOnline(const std::string& playerCode) const;
  void SetPlayerStatusText(const std::string& playerCode, CMTextUIHelper& target) const;

  CMEventSystem::EventSystemWithParam<StatusEvent, PlayerStatus> PlayerStatusEventSystem;
  std::map<std::string, PlayerStatus> players;  // by player code; who never was online is missing

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  void OnGuildMemberAdded(const GuildMemberData& guildMemberData);
  void OnGuildMemberRemoved(const GuildMemberData& guildMemberData);
  void AddPlayerStatusListener(const std::string& playerCode);
  void RemovePlayerStatusListener(const std::string& playerCode);
  void RemoveAllPlayerStatusListeners();
  void SetPlayerStatus(const std::string& playerCode, const JSONObject& playerStatus);

  // Codes that have a handler in the database. Kept apart from players, where a code appears only
  // when its first status has come.
  std::set<std::string> followed_;
};

}  // namespace casmora
