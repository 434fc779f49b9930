// Offers that the player doesn't wait for.
#include "backend/operations/Offer.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GameEvents.h"
#include "core/The.h"
#include "data/HousePtr.h"
#include "hub/Balances.h"
#include "hub/Place.h"
#include "liveops/Analytics.h"
#include "selling/OfferManager.h"
#include "store/AdvertisementManager.h"
#include "ui/Dialogs.h"

namespace casmora {
// One heart for the last minutes, and another one for each three minutes more.
int OfferManager::HeartsRushCost(const HouseDataInstance& house) {
  constexpr int64_t kFree = 60;
  constexpr float kSecondsPerHeart = 182;
  // The signed type lets an overdue release become a negative wait, which the max below turns into
  // one heart.
  auto wait = static_cast<int64_t>(house.offerSchedule.offerReleaseTime - GameClock::Now()) / 1000;
  // A wait of 242 seconds costs (242 - 60) / 182 = 1 heart, and one of 243 already 2, because each
  // part begun is rounded up.
  return std::max(1, static_cast<int>(std::ceil(static_cast<float>(wait - kFree) / kSecondsPerHeart)));
}

void OfferManager::AddOfferNow(HouseDataInstance& house) {
  // AddOffers also restarts the countdown, so this offer takes the place of the one that was due
  // next.
  AddOffers(Place::GetCityId(house), house, {GameClock::Now()});
}

void OfferManager::BuyOfferInstantly() {
  HousePtr house = Place::PresentHouse();
  if (isRushing_ || isSelling_ || !house || !house->isSelling || BiddingWar::IsUndecided(*house)) return;
  const int price = HeartsRushCost(*house);
  if (Balances::Hearts() < price)
    return Dialogs::ShowDialog(DialogType::Blood, "", GuidePanelAdditionalAction::none,
                               price - Balances::Hearts());
  // Holds back UpdateOffers, a second rush and a sale by hand from BuyOfferInstantly's side until
  // the answer comes. Both callbacks have to clear it, or offers would stop coming.
  isRushing_ = true;
  CloudStorageDataManager::CM_BuyInstantOffer(
      price, Place::CityID(), *house,
      [self = Ref(this), house, price](const JSONObject& answer) {
        if (!self) return;
        self->isRushing_ = false;
        if (answer.Has("userVirtualCurrency"))  // he has fewer hearts than he thought
          return Balances::Take(answer.Object("userVirtualCurrency"));
        // The hearts leave the balance after the server has agreed, and at the price that was
        // sent, though the countdown has gone on meanwhile.
        Balances::Spend(Currency::Hearts, price);
        Analytics::LogHeartsSpent(price, "use", "rushOffer");
        Analytics::LogDesignEvent("rush:offer:" + Replace(Place::CityName(), ",", ""), price);
        // The listing may have ended while the request was under way.
        if (!house->isSelling) return;
        self->AddOfferNow(*house);
        self->SaveHouseOfferData(-1, *house);  // before news of a partner replace him
      },
      [self = Ref(this)](const std::string&) {
        if (self) self->isRushing_ = false;
      });
}

void OfferManager::WatchVideoForOffer() {
  AdvertisementManager& adverts = The<AdvertisementManager>();
  if (isRushing_ || isSelling_ || adverts.IsWatchingAd) return;
  // Stays set while the advert runs, until OnAdRewarded or OnAdReset clears it.
  isRushing_ = true;
  adverts.Index = AdvertisementManager::kOffers;
  adverts.WatchAd(GameConstants::RewardType::OFFER);
}

void OfferManager::OnAdRewarded(const CMEventSystem::EventParam&) {
  HousePtr house = Place::PresentHouse();
  // The event also arrives for adverts watched for other rewards, and those mustn't bring an
  // offer.
  if (The<AdvertisementManager>().RewardType != GameConstants::RewardType::OFFER || !house) return;
  isRushing_ = false;
  if (house->isSelling) {  // else the partner was quicker, and the advert only counts
    ++house->numOfferAdsWatched;
    AddOfferNow(*house);
  }
  // Sent after AddOfferNow, so the house that is passed already has the new offer and the raised
  // count.
  CloudStorageDataManager::CM_RushOfferWithAds(Place::CityID(), *house);
}

void OfferManager::OnAdReset(const CMEventSystem::EventParam&) {
  // The way out for an advert without a reward: with the flag left set, UpdateOffers would return
  // early for a listed house each time.
  isRushing_ = false;
}

}  // namespace casmora
