// When offers come. What they are worth is in OfferMaker.
#include "selling/OfferManager.h"
#include "backend/OperationLog.h"
#include "backend/operations/Offer.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "engine/base/Random.h"
#include "hub/Place.h"
#include "selling/ByPlace.h"
#include "selling/OfferMaker.h"
#include "store/AdvertisementManager.h"
#include "world/HouseMarket.h"

namespace casmora {
namespace {

constexpr uint64_t kMissedOffers = 8;  // that come late, besides the one that is due now
constexpr float kUsualTarget = 1.1f;

// The first buyers come for the house as it is: listed again without new work, it brings the same ones.
Random FirstLuckOf(const HouseDataInstance& house) {
  // The price goes into the upper 32 bits, the seed is shifted by 16, and the count of renovations
  // is added at the bottom. One more renovation thus starts another sequence of draws, while an
  // unchanged house starts the same one again.
  return Random((static_cast<uint64_t>(house.originalPrice) << 32) +
                (static_cast<uint64_t>(house.originalSeed) << 16) + static_cast<uint64_t>(house.renosDone));
}

}  // namespace

void OfferManager::OnStart() {
  auto& adverts = The<AdvertisementManager>().AdEventSystem;
  adverts.StartListening(AdvertisementManager::AdEvent::AdRewarded, this, &OfferManager::OnAdRewarded);
  adverts.StartListening(AdvertisementManager::AdEvent::ResetAdGameData, this, &OfferManager::OnAdReset);
}

void OfferManager::SetupTitleData(const JSONObject& offerData) {
  // For the lists read here, a name missing from the data leaves the present values standing.
  if (offerData.Has("targetListPricePercentageArray"))
    targetPrices_ = offerData.Get<std::vector<float>>("targetListPricePercentageArray");
  war.SetupTitleData(offerData.Object("biddingWarData"));
  JSONObject first = offerData.Object("biddingWarData").Object("PreWar");
  auto read = [&first](const char* name, std::vector<int>& values) {
    if (first.Has(name)) values = first.Get<std::vector<int>>(name);
  };
  read("InitialOfferPerCityMin", initialOffers_.fewest);
  read("InitialOfferPerCityMax", initialOffers_.most);
  read("InitialOfferOddPerCityMin", initialOffers_.fewestOdds);
  read("InitialOfferOddPerCityMax", initialOffers_.mostOdds);
}

uint64_t OfferManager::GetOfferBaseTime(int cityId) {
  static const std::vector<int> offerTimeArray = {2,  4,  5,  7,  8,  10, 11, 13, 14,
                                                  15, 17, 18, 20, 22, 24, 26, 28, 30};  // minutes
  // ReleaseOffers divides by this value, so it must stay above zero.
  return static_cast<uint64_t>(ByPlace(offerTimeArray, cityId, 0)) * GameConstants::MinuteMS;
}

int OfferManager::GetTargetPrice(const HouseDataInstance& house) const {
  float share = ByPlace(targetPrices_, static_cast<int>(house.houseOwned.x) - 1, kUsualTarget);
  // The integer division cuts the price down to a multiple of ten: 12344 at a share of 1.1 is
  // 13578.4, rounds to 13578 and returns 13570.
  return static_cast<int>(RoundHalfEven(share * static_cast<float>(house.investment))) / 10 * 10;
}

void OfferManager::UpdateOffers(int cityId, HouseDataInstance& house) {
  if (house.IsEmptySlot()) return;
  if (!house.isSelling) {
    if (house.offers.empty()) return;
    house.offers.clear();
    // An empty schedule is what ReleaseOffers takes for a new listing, so the next one starts with
    // first buyers again.
    house.offerSchedule = {};
    house.needSaveOffersRealTime = true;
    return;
  }
  if (isSelling_ || isRushing_) return;  // nobody comes or leaves before that is settled
  const bool isArranged = !isInBackground_ && war.InvalidateBiddingWarStateDueToTimeLimit(house);
  if (IsListingOver(house)) {
    TellOfEndedListing(house);
    StopListingHouse(cityId, house);
    return;
  }
  // Offers that are due come first, so that InviteToWar counts them and adds just the buyers still
  // missing. The status is read afresh below, so a war whose condition is met here can be
  // announced in the same call.
  if (house.biddingWarCurrentStatus == BiddingWar::Status::PreWar) {
    ReleaseOffers(cityId, house);
    if (isArranged) InviteToWar(cityId, house);
    war.CheckIfWarConditionMet(house);
  }
  if (house.biddingWarCurrentStatus == BiddingWar::Status::WillEnterWar)
    QueueUpHouseInstanceWithBiddingWar(house);
}

bool OfferManager::IsListingOver(const HouseDataInstance& house) {
  // A war that has begun keeps the listing alive past its expiration.
  return house.listExpiration < GameClock::Now() && !BiddingWar::HasBegun(house);
}

void OfferManager::InviteToWar(int cityId, HouseDataInstance& house) {
  const int missing = war.GetOfferAboveTargetPriceCondition(cityId) - static_cast<int>(house.offers.size());
  // The check also keeps a negative number from turning into a huge size. With 5 wanted and 3
  // present, two offers are added, both starting now.
  if (missing > 0)
    AddOffers(cityId, house, std::vector<uint64_t>(static_cast<size_t>(missing), GameClock::Now()));
  war.ForceOffersToMeetWarCondition(house);
}

void OfferManager::ReleaseOffers(int cityId, HouseDataInstance& house) {
  const uint64_t now = GameClock::Now();
  if (house.offerSchedule.offerReleaseTime == 0) {  // it has just been listed
    // CountInitialOffers draws from the shared generator, so that is swapped for the house's own
    // and put back afterwards. Without the second step, later draws would go on from the house's
    // seed.
    const Random others = std::exchange(Random::Offers(), FirstLuckOf(house));
    AddOffers(cityId, house, std::vector<uint64_t>(static_cast<size_t>(CountInitialOffers(cityId)), now));
    Random::Offers() = others;
  } else if (house.offerSchedule.offerReleaseTime <= now) {
    const uint64_t period = GetOfferBaseTime(cityId);
    std::vector<uint64_t> times;
    // Counts down to 0, so the oldest offer comes first and the last one starts now. With a period
    // of 2 minutes and a release 5 minutes ago, 5 / 2 + 1 = 3 offers start 4, 2 and 0 minutes ago.
    // The cap leaves at most nine.
    for (uint64_t ago = std::min((now - house.offerSchedule.offerReleaseTime) / period, kMissedOffers) + 1;
         ago-- > 0;)
      times.push_back(now - ago * period);
    AddOffers(cityId, house, times);
  }
}

int OfferManager::CountInitialOffers(int cityId) const {
  int fewest = ByPlace(initialOffers_.fewest, cityId, 2), most = ByPlace(initialOffers_.most, cityId, 2);
  int fewestOdds = ByPlace(initialOffers_.fewestOdds, cityId, 100);
  int mostOdds = ByPlace(initialOffers_.mostOdds, cityId, 0);
  // The draw runs from 0 to 99, and what remains above the odds of the fewest buys further buyers.
  // With 2 to 4 buyers and odds of 50 and 20, a draw of 85 leaves 35: a third buyer comes, 30 is
  // taken off, and the remaining 5 brings the fourth. A draw of 60 stops at three.
  int draw = Random::Offers().Int(0, 100) - fewestOdds;
  int count = fewest;
  while (count < most && draw >= 1) {
    ++count;
    // The check also prevents a division by zero when most is just one above fewest.
    if (count < most) draw -= (100 - mostOdds - fewestOdds) / (most - fewest - 1);
  }
  return count;
}

void OfferManager::AddOffers(int cityId, HouseDataInstance& house, const std::vector<uint64_t>& startTimes) {
  const uint64_t period = GetOfferBaseTime(cityId);
  OfferMaker maker(house);
  for (uint64_t time : startTimes) {
    // The list is sorted from high to low, so the last offer is the lowest. It goes before the new
    // one is made, even if that turns out lower still.
    if (house.offers.size() >= BIDDING_WAR_MAX_TOTAL_OFFERS) house.offers.pop_back();
    house.offers.push_back(maker.MakeOffer(time, time + period));
    // Sorted after each offer, since the next round may drop the last one and the sale takes the
    // front. Of equal offers the earlier stays ahead.
    std::ranges::stable_sort(house.offers, std::greater(),
                             [](const OfferPtr& one) { return one->offerValue; });
  }
  // The wait starts anew from now, whatever brought the offers. This happens even for an empty
  // list, so a listing without first buyers isn't taken for a new one again.
  house.offerSchedule = {.neighborhoodId = static_cast<int>(house.houseOwned.x),
                         .houseId = static_cast<int>(house.houseOwned.y),
                         .offerReleaseTime = GameClock::Now() + period};
  house.needSaveOffersRealTime = true;
}

void OfferManager::SaveHouseOfferData(int houseIndex, HouseDataInstance& house) {
  // Cleared as the request goes out, so that a change made after it marks the house again.
  house.needSaveOffersRealTime = false;
  if (houseIndex < 0) houseIndex = Place::GetCityId(house);
  CloudStorageDataManager::CM_UpdateOfferAndLegacyOffers(houseIndex, house, LogSuccess, LogFailure);
}

}  // namespace casmora
