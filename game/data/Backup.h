#pragma once
#include <string>

#include "core/Engine.h"

namespace casmora {

// The player's main records as texts, with the currency that pending calls still hold back.
struct Backup {
  std::string playerId;
  std::string profileJSON;
  std::string offerScheduleJSON;
  std::string saveStateJSON;
  std::string missionProgressJSON;
  int sweatEscrow = 0;
  int capitalEscrow = 0;
  int heartsEscrow = 0;

  template <typename Members>
  void List(Members& members) {
    members("PlayerId", playerId);
    members("Profile", profileJSON);
    members("Offer", offerScheduleJSON);
    members("Save", saveStateJSON);
    members("Mission", missionProgressJSON);
    members("S", sweatEscrow);
    members("C", capitalEscrow);
    members("B", heartsEscrow);
  }
};

}  // namespace casmora
