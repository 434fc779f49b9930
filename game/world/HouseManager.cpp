#include "world/HouseManager.h"

#include "backend/CloudStorageDataManager.h"

namespace casmora {

void HouseManager::StopListingHouse(int cityId, HouseDataInstance& house) {
  house.isSelling = false;
  house.offers.clear();
  house.offerSchedule = {};
  house.biddingWarCurrentStatus = HouseDataInstance::HouseBiddingWarStatus::PreWar;
  CloudStorageDataManager::CM_StopListingHouse(cityId, house);
}

}  // namespace casmora
