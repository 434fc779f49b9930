#include "minigames/MiniGamesManager.h"

#include "hub/ManagerScript.h"

namespace casmora {

int MiniGamesManager::MaxDailyTicketCount() const {
  return ManagerScript::S()->GetTotalWorkersCount();
}

}  // namespace casmora
