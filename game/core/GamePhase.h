#pragma once
#include "core/Engine.h"

namespace casmora {

// What the game is busy with, for those who have to wait for it.
struct GamePhase {
  enum class GameState { game, loading };

  GameState gameState = GameState::loading;
  bool setupComplete = false;  // all that the server sent has been read
  bool starting = false;       // the game is on

  // The contractors are being looked after; a sale waits for the end of it.
  bool ServerOutOfDate() const { return slotCheck.IsRunning(); }
  TaskHandle slotCheck;
};

}  // namespace casmora
