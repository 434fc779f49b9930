#pragma once
#include "data/HouseData.h"

namespace casmora {

// Does all the work in a house at once, as somebody with taste would: for pictures and measurements.
void FurnishHouse(HouseDataInstance& house, int stagingStyle);

}  // namespace casmora
