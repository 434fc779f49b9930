#include "store/StoreOfferManager.h"

#include "backend/CloudStorageDataManager.h"

namespace casmora {

void StoreOfferManager::SetupStoreDataFromTitleData(const JSONObject& storeData) {
  JSONObject prices = storeData.Object("storePrices");
  for (const std::string& item : prices.Names()) {
    if (auto price = ParseNumber<int>(prices.Text(item))) storePrices[item] = *price;
  }
}

void StoreOfferManager::SetupStoreData(const JSONObject& store) {
  purchasedItems.clear();
  JSONObject items = store.Object("purchasedItems");
  for (const std::string& item : items.Names()) purchasedItems[item] = items.Object(item).Get<int>("amount");
}

void StoreOfferManager::UpdateTimeOffersFromServer() {
  CloudStorageDataManager::CM_UpdateTimeOffers([self = Ref(this)](const JSONObject& answer) {
    if (!self) return;
    self->newAddedTimeOffers = ReadRecord<NewAddedTimeOffers>(answer.Object("newAddedTimeOffers"));
    self->SetupStoreData(answer.Object("store"));
  });
}

}  // namespace casmora
