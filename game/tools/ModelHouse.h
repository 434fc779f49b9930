#pragma once
#include <string_view>

#include "data/HouseData.h"

namespace casmora {

// Does all the work in a house at once, as somebody with taste would: for pictures and measurements.
void FurnishHouse(HouseDataInstance& house, int stagingStyle);

// A contractor begins with the first problem area of the player's house, or the first for a skill. Returns its
// room.
int StartJob(const HousePtr& house, int seconds, std::string_view skill = "");

}  // namespace casmora
