#pragma once
#include <functional>
#include <string>

namespace casmora {

// What records and texts ask of the running game. Whoever knows the answer puts it here; until then these
// hold.
struct GameQueries {
  std::function<int()> totalWorkersCount = [] { return 0; };
  std::function<bool()> inGame = [] { return false; };  // not in a designer tool
  std::function<std::string()> playerId = [] { return std::string(); };
  std::function<std::string()> playerCode = [] { return std::string(); };
  std::function<uint64_t()> currentTime = [] { return uint64_t{0}; };  // the game's clock, in ms
  std::function<bool()> isDevelopmentServer = [] { return false; };

  static GameQueries& Get() {
    static GameQueries queries;
    return queries;
  }
};

}  // namespace casmora
