// Offers that the player doesn't wait for.
#include "backend/operations/Offer.h"
#include "core/The.h"
#include "hub/Balances.h"
#include "hub/ManagerScript.h"
#include "hub/Place.h"
#include "liveops/AnalyticsManager.h"
#include "selling/OfferManager.h"
#include "store/AdvertisementManager.h"
#include "ui/DialogManager.h"

namespace casmora {
// One heart for the last minutes, and another one for each three minutes more.
int OfferManager::BloodRushCost(const HouseDataInstance& house) {
  constexpr int64_t kFree = 60;
  constexpr float kSecondsPerHeart = 182;
  auto wait =
      static_cast<int64_t>(house.offerSchedule.offerReleaseTime - The<ManagerScript>().currentTime) / 1000;
  return std::max(1, static_cast<int>(std::ceil(static_cast<float>(wait - kFree) / kSecondsPerHeart)));
}

void OfferManager::AddOfferNow(HouseDataInstance& house) {
  AddOffers(The<ManagerScript>().GetCityId(house), house, {The<ManagerScript>().currentTime});
}

void OfferManager::BuyOfferInstantly() {
  HousePtr house = The<ManagerScript>().PresentHouse();
  if (isRushing_ || isSelling_ || !house || !house->isSelling || BiddingWar::IsUndecided(*house)) return;
  const int price = BloodRushCost(*house);
  if (The<Balances>().Blood() < price)
    return DialogManager::S()->ShowDialog(DialogUIScript::DialogType::Blood, "",
                                          GuidePanelAdditionalAction::none, price - The<Balances>().Blood());
  isRushing_ = true;
  CloudStorageDataManager::CM_BuyInstantOffer(
      price, The<Place>().CityID(), *house,
      [self = Ref(this), house, price](const JSONObject& answer) {
        if (!self) return;
        self->isRushing_ = false;
        if (answer.Has("userVirtualCurrency"))  // he has fewer hearts than he thought
          return The<Balances>().Take(answer.Object("userVirtualCurrency"));
        The<Balances>().Spend(Currency::Blood, price);
        AnalyticsManager::LogDesignEvent("rush:offer:" + The<Place>().CityName());
        if (house->isSelling) self->AddOfferNow(*house);
      },
      [self = Ref(this)](const std::string&) {
        if (self) self->isRushing_ = false;
      });
}

void OfferManager::WatchVideoForOffer() {
  AdvertisementManager& adverts = The<AdvertisementManager>();
  if (isRushing_ || isSelling_ || adverts.IsWatchingAd) return;
  isRushing_ = true;
  adverts.Index = AdvertisementManager::kOffers;
  adverts.WatchAd(GameConstants::RewardType::OFFER);
}

void OfferManager::OnAdRewarded(const CMEventSystem::EventParam&) {
  HousePtr house = The<ManagerScript>().PresentHouse();
  if (The<AdvertisementManager>().RewardType != GameConstants::RewardType::OFFER || !house) return;
  isRushing_ = false;
  if (!house->isSelling) return;
  ++house->numOfferAdsWatched;
  AddOfferNow(*house);
  CloudStorageDataManager::CM_RushOfferWithAds(The<Place>().CityID(), *house);
}

void OfferManager::OnAdReset(const CMEventSystem::EventParam&) {
  isRushing_ = false;
}

}  // namespace casmora
