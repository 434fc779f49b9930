#include "minigames/MiniGamesManager.h"

#include "hub/Balances.h"
#include "hub/ManagerScript.h"

namespace casmora {

void MiniGamesManager::SetupTitleData(const JSONObject& miniGameData) {
  tickets_.clear();
  for (const JSONValue& level : miniGameData.Get<std::vector<JSONValue>>("tickets")) {
    std::vector<MiniGameTicketData>& packs = tickets_.emplace_back();
    for (const JSONValue& pack : level.Items())
      packs.push_back(ReadRecord<MiniGameTicketData>(pack.As<JSONObject>()));
  }
}

void MiniGamesManager::SetupMiniGamesData(const JSONObject& miniGameData) {
  ManagerScript::S()->balances->Set(Currency::Tickets, miniGameData.Get<int>("tickets"));
  JSONObject games = miniGameData.Object("miniGames");
  for (const std::string& name : games.Names()) {
    if (auto type = ParseEnum<MiniGameType>(name))
      MiniGames[*type] = ReadRecord<MiniGameData>(games.Object(name));
  }
}

int MiniGamesManager::MaxDailyTicketCount() const {
  return ManagerScript::S()->GetTotalWorkersCount();
}

std::vector<MiniGameTicketData> MiniGamesManager::GetMiniGameTicketsData(int houseLvl) const {
  if (tickets_.empty()) return {};
  return tickets_[static_cast<size_t>(std::clamp(houseLvl, 0, static_cast<int>(tickets_.size()) - 1))];
}

}  // namespace casmora
