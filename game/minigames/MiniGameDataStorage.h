#pragma once
#include <string>

#include "data/HouseData.h"

namespace casmora {

// The job that a mini-game shortens, on its way between the house and the game.
struct MiniGameDataStorage {
  HousePtr houseData;
  int renovationIndex = -1;  // the contractor's slot; -1: a game for its own sake
  std::string renovationSkillId;
  float timerReduction = 0;  // the share of its time that the last level won
};

}  // namespace casmora
