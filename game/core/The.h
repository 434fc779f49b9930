#pragma once
#include <string_view>

namespace casmora {

// What the class that starts and ends the game's managers keeps here for everybody.
namespace running {
template <typename Manager>
inline Manager* manager = nullptr;
inline bool game = false;

[[noreturn]] void ReportMissing(std::string_view function);
}  // namespace running

// The running game's manager of that type: The<HouseManager>().GetHouse(...). A forward declaration is enough
// to name it, its header is needed to use it. Without a game the running callback ends with an error in the
// log.
template <typename Manager>
Manager& The() {
  if (!running::manager<Manager>) running::ReportMissing(__PRETTY_FUNCTION__);
  return *running::manager<Manager>;
}

// False in designers' tools, which look at a screen alone, and until the game starts again.
inline bool GameRuns() {
  return running::game;
}

}  // namespace casmora
