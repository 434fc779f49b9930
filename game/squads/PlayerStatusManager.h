#pragma once
#include <cstdint>
#include <map>
#include <string>
#include "core/Engine.h"

namespace casmora {

class CMTextUIHelper;

// Who of the player's squad is online.
class PlayerStatusManager : public Component {
 public:
  struct PlayerStatus {
    bool isActive = false;
    uint64_t lastOnline = 0;
  };

  void SetPlayerStatusText(const std::string& playerCode, CMTextUIHelper& target) const;

  std::map<std::string, PlayerStatus> players;  // by player code
};

}  // namespace casmora
