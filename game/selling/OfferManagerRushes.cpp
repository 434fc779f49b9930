// Offers that the player doesn't wait for.
#include "backend/operations/Offer.h"
#include "hub/Balances.h"
#include "hub/ManagerScript.h"
#include "hub/Place.h"
#include "liveops/AnalyticsManager.h"
#include "selling/OfferManager.h"
#include "store/AdvertisementManager.h"
#include "ui/DialogManager.h"

namespace casmora {
namespace {

ManagerScript& Hub() {
  return *ManagerScript::S();
}

}  // namespace

// One heart for the last minutes, and another one for each three minutes more.
int OfferManager::BloodRushCost(const HouseDataInstance& house) {
  constexpr int64_t kFree = 60;
  constexpr float kSecondsPerHeart = 182;
  auto wait = static_cast<int64_t>(house.offerSchedule.offerReleaseTime - Hub().currentTime) / 1000;
  return std::max(1, static_cast<int>(std::ceil(static_cast<float>(wait - kFree) / kSecondsPerHeart)));
}

void OfferManager::AddOfferNow(HouseDataInstance& house) {
  AddOffers(Hub().GetCityId(house), house, {Hub().currentTime});
}

void OfferManager::BuyOfferInstantly() {
  HousePtr house = Hub().PresentHouse();
  if (isRushing_ || isSelling_ || !house || !house->isSelling || BiddingWar::IsUndecided(*house)) return;
  const int price = BloodRushCost(*house);
  if (Hub().balances->Blood() < price)
    return DialogManager::S()->ShowDialog(DialogUIScript::DialogType::Blood, "",
                                          GuidePanelAdditionalAction::none, price - Hub().balances->Blood());
  isRushing_ = true;
  CloudStorageDataManager::CM_BuyInstantOffer(
      price, Hub().place->CityID(), *house,
      [self = Ref(this), house, price](const JSONObject& answer) {
        if (!self) return;
        self->isRushing_ = false;
        if (answer.Has("userVirtualCurrency"))  // he has fewer hearts than he thought
          return Hub().balances->Take(answer.Object("userVirtualCurrency"));
        Hub().balances->Spend(Currency::Blood, price);
        AnalyticsManager::LogDesignEvent("rush:offer:" + Hub().place->CityName());
        if (house->isSelling) self->AddOfferNow(*house);
      },
      [self = Ref(this)](const std::string&) {
        if (self) self->isRushing_ = false;
      });
}

void OfferManager::WatchVideoForOffer() {
  AdvertisementManager& adverts = *Hub().advertisementManager;
  if (isRushing_ || isSelling_ || adverts.IsWatchingAd) return;
  isRushing_ = true;
  adverts.Index = AdvertisementManager::kOffers;
  adverts.WatchAd(GameConstants::RewardType::OFFER);
}

void OfferManager::OnAdRewarded(const CMEventSystem::EventParam&) {
  HousePtr house = Hub().PresentHouse();
  if (Hub().advertisementManager->RewardType != GameConstants::RewardType::OFFER || !house) return;
  isRushing_ = false;
  if (!house->isSelling) return;
  ++house->numOfferAdsWatched;
  AddOfferNow(*house);
  CloudStorageDataManager::CM_RushOfferWithAds(Hub().place->CityID(), *house);
}

void OfferManager::OnAdReset(const CMEventSystem::EventParam&) {
  isRushing_ = false;
}

}  // namespace casmora
