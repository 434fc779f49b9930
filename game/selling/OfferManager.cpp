#include "selling/OfferManager.h"

#include "hub/ManagerScript.h"
#include "world/HouseManager.h"

namespace casmora {

void OfferManager::UpdateOffers(int cityId, HouseDataInstance& house) {
  if (!house.isSelling) {
    house.offers.clear();
  } else if (house.listExpiration < ManagerScript::S()->currentTime) {
    ManagerScript::S()->houseManager->StopListingHouse(cityId, house);
  }
}

}  // namespace casmora
