#include "store/PrimeManager.h"

#include "core/GameUtility.h"

namespace casmora {

void PrimeManager::SetupTitleData(const JSONObject& amazonData) {
  JSONObject enabled = amazonData.Object("enabled");
  const std::string& platform = GameUtility::GetPlatformKey();
  isAmazonEnabled = !enabled.Has(platform) || enabled.Get<bool>(platform);
}

void PrimeManager::SetupAvailableProps(const JSONObject& userData) {
  if (!isAmazonEnabled || !userData.Has("availableProps")) return;
  primeDropOffers.clear();
  for (const JSONObject& offer : userData.Objects("availableProps"))
    primeDropOffers.push_back(ReadRecord<GiftPropOffer>(offer));
}

}  // namespace casmora
