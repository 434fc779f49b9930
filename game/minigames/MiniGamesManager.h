#pragma once
#include "core/Engine.h"

namespace casmora {

// The player's tickets for the mini-games.
class MiniGamesManager : public Component {
 public:
  void SetupMiniGamesData(const JSONObject& miniGameData) {
    currentTicketCount = miniGameData.Get<int>("tickets");
  }
  int MaxDailyTicketCount() const;  // one for each contractor

  int currentTicketCount = 0;
};

}  // namespace casmora
