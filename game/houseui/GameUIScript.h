#pragma once
#include "core/Singleton.h"

namespace casmora {

// The screen around the house that the player walks through.
class GameUIScript : public Singleton<GameUIScript> {
 public:
  int currentRoom = 0;  // 0: outside; from 1 on the template's room types
};

}  // namespace casmora
