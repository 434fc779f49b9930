// The market, for those who don't trade there.
#pragma once

namespace casmora {

struct HouseDataInstance;

void RefreshOpenHouses();  // the server chooses others
void StopListingHouse(int cityId, HouseDataInstance& house);

}  // namespace casmora
