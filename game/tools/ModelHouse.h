#pragma once
#include "data/HouseData.h"
#include "minigames/MiniGamesManager.h"

namespace casmora {

// Does all the work in a house at once, as somebody with taste would: for pictures and measurements.
void FurnishHouse(HouseDataInstance& house, int stagingStyle);

// A contractor begins with the first problem area of the player's house; with a mini-game, the first one that
// it shortens. Returns its room.
int StartJob(const HousePtr& house, int seconds, MiniGameType game = MiniGameType::none);

}  // namespace casmora
