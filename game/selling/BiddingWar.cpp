/*
 * Runs the fight between a house's buyers. The state is kept in the house, whose status goes from
 * PreWar over WillEnterWar to AtWar and then to WarEnd, or back to PreWar when the time runs out
 * or no offer is left. Each call of BiddingWarProcess is one turn, in which one buyer bids or
 * leaves, and it relies on offers sorted with the highest first. While the player is away,
 * ForceEnterWar marks a war that is set for a later time.
 */
#include "selling/BiddingWar.h"

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "engine/base/Random.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "liveops/Boosters.h"
#include "renovation/RenovationChecklist.h"
#include "selling/ByPlace.h"
#include "selling/OfferManager.h"

namespace casmora {
namespace {

constexpr uint64_t kArrival = 6'000;  // ms that buyers look around before they fight

int TargetOf(const HouseDataInstance& house) {
  return The<OfferManager>().GetTargetPrice(house);
}

void SetStatus(HouseDataInstance& house, BiddingWar::Status status) {
  if (std::exchange(house.biddingWarCurrentStatus, status) != status) house.needSaveOffersRealTime = true;
}

// The luck of one turn. Each leaves another number of bids or buyers behind.
Random LuckOf(const HouseDataInstance& house) {
  // The seed comes from the house alone, so a turn played again from the same state has the same
  // luck.
  return Random(house.biddingWarTime + (static_cast<uint64_t>(house.biddingWarCurrentBidCount) << 48) +
                (static_cast<uint64_t>(house.offers.size()) << 56));
}

// ---- What the house is, in the classes of its buyers

int JobOf(const HouseDataInstance& house) {
  constexpr float kLimits[] = {2, 4, 6, 8, 11};
  // Finds the first limit above the budget: a budget of 4 gives place 2, one below 2 gives place
  // 0, and from 11 on it is Low.
  auto place = std::ranges::upper_bound(kLimits, house.averageBudget);
  return place == std::end(kLimits) ? static_cast<int>(Offer::JobCharacteristic::Low)
                                    : static_cast<int>(place - std::begin(kLimits));
}

int AestheticsOf(const HouseDataInstance& house) {
  constexpr std::string_view kStyles[] = {"SCL", "SAV", "SCO", "SNE", "SEA"};
  auto found = std::ranges::find_if(
      kStyles, [&](std::string_view style) { return house.stagingStyle.starts_with(style); });
  return found == std::end(kStyles) ? 0 : static_cast<int>(found - std::begin(kStyles));
}

}  // namespace

void BiddingWar::SetupTitleData(const JSONObject& data) {
  // Without PreWar nothing is read and the values stay as they were; a single missing key below
  // likewise leaves its own value alone.
  if (!data.Has("PreWar")) return;
  auto read = [](const JSONObject& from, const char* name, auto& value) {
    if (from.Has(name)) value = from.Get<std::remove_reference_t<decltype(value)>>(name);
  };
  JSONObject war = data.Object("War"), bidding = war.Object("Bidding"), away = data.Object("Background"),
             times = away.Object("NotificationTime");
  read(bidding, "Odd", biddingChances_);
  read(bidding, "MaxPricePct", maxPrice_);
  read(bidding, "IncrementPct", increase_);
  read(war, "BidCountRange", bidCount_);
  read(war, "StarRequired", starsNeeded_);
  read(war, "PriceAboveTargetCondition", offersNeeded_);
  read(away, "RaiseRangeForceWar", raiseRange_);
  read(away, "LowerRangeForceNoWar", lowerRange_);
  read(away, "ExpiredWarLowerOfferCount", tooMany_);
  read(away, "ForceWarModifier", forceModifier_);
  read(away, "ForceWarMult", forceMultipliers_);
  read(times, "Min", earliest_);
  read(times, "Max", latest_);
  read(times, "ExpireTime", expirationTime_);
  read(times, "FinalNotice", finalNotice_);
}

// ---- Before it

int BiddingWar::GetOfferAboveTargetPriceCondition(int cityId) const {
  // At least 1, because GetCurrentBiddingWarProgress divides by it.
  return std::max(1, ByPlace(offersNeeded_, cityId, 3));
}

int BiddingWar::GetNumOfOffersAboveTarget(const HouseDataInstance& house) const {
  // In any other status the progress is therefore 0 too, and CheckIfWarConditionMet can't start a
  // war that is already on.
  if (house.biddingWarCurrentStatus != Status::PreWar) return 0;
  return static_cast<int>(std::ranges::count_if(
      house.offers, [target = TargetOf(house)](const OfferPtr& one) { return one->offerValue >= target; }));
}

float BiddingWar::GetCurrentBiddingWarProgress(const HouseDataInstance& house) const {
  return static_cast<float>(GetNumOfOffersAboveTarget(house)) /
         static_cast<float>(GetOfferAboveTargetPriceCondition(Place::GetCityId(house)));
}

bool BiddingWar::CheckIfWarConditionMet(HouseDataInstance& house) const {
  if (!house.isSelling || GetCurrentBiddingWarProgress(house) < 1) return false;
  auto isArriving = [](const OfferPtr& one) { return one->HasComeWithin(kArrival, GameClock::Now()); };
  // A buyer who came within the last 6 seconds puts the war off until a later call.
  if (std::ranges::any_of(house.offers, isArriving)) return false;
  log::Info("Bidding War: condition met");
  SetStatus(house, Status::WillEnterWar);
  // The expiry is measured from this time, and it also seeds the luck of the turns.
  house.biddingWarTime = GameClock::Now();
  return true;
}

uint64_t BiddingWar::GetBiddingWarExpireTime(const HouseDataInstance& house) const {
  return house.biddingWarTime + static_cast<uint64_t>(expirationTime_) * GameConstants::MinuteMS;
}

// ---- The war

void BiddingWar::EnterBiddingWar(HouseDataInstance& house) const {
  house.biddingWarCurrentBidCount = 0;
  // Place 0 is the leader, so the first turn goes to place 1.
  house.biddingWar__AtWarLastOfferIndexProcessed = 0;
  SetStatus(house, Status::AtWar);
}

std::optional<BiddingWar::Turn> BiddingWar::BiddingWarProcess(HouseDataInstance& house) const {
  auto& offers = house.offers;
  if (house.biddingWarCurrentStatus != Status::AtWar) return std::nullopt;
  if (offers.size() < 2) {
    SetStatus(house, offers.empty() ? Status::PreWar : Status::WarEnd);
    return std::nullopt;
  }
  // Whoever leads has no reason to bid.
  int& place = house.biddingWar__AtWarLastOfferIndexProcessed;
  // Steps to the next place and from the last one back to 1: with three offers the turns go 1, 2,
  // 1, 2 while nobody leaves.
  place = std::max(place, 0) + 1 < std::ssize(offers) ? std::max(place, 0) + 1 : 1;
  Turn turn{offers.at(static_cast<size_t>(place)), BidOrFold(house, place), place};
  if (turn.isBid) {
    ++house.biddingWarCurrentBidCount;
    std::ranges::stable_sort(offers, std::greater(), [](const OfferPtr& one) { return one->offerValue; });
    turn.to = static_cast<int>(std::ranges::find(offers, turn.offer) - offers.begin());
  } else {
    // Steps back after the erase, so that the next turn falls to the buyer who has moved into the
    // gap.
    offers.erase(offers.begin() + place--);
  }
  return turn;
}

// A war has its least number of bids even if the last two would rather not.
bool BiddingWar::BidOrFold(HouseDataInstance& house, int place) const {
  Offer& offer = *house.offers.at(static_cast<size_t>(place));
  const int bids = house.biddingWarCurrentBidCount, most = GetMaxOffer(house),
            highest = house.offers.front()->offerValue;
  // Comes before mustBid: the greatest number of bids and the price limit end the bidding even for
  // the last two.
  if (bids >= ByPlace(bidCount_, 1, 10) || highest >= most) return false;
  Random luck = LuckOf(house);
  const bool mustBid = bids < ByPlace(bidCount_, 0, 3) && house.offers.size() == 2;
  // With a chance of 70 a draw of 70 bids and 71 folds. The draw is made before mustBid is looked
  // at, so the next number doesn't depend on it.
  if (GetBiddingChance(house, offer) < luck.Int(1, 100) && !mustBid) return false;
  const int64_t percent = 100 + luck.Int(ByPlace(increase_, 0, 1), ByPlace(increase_, 1, 3));
  // Cut to tens and held to the limit: 12340 at 103 percent is 1271020, then 1271, then 12710. The
  // product is 64 bits wide, so that large prices don't overflow.
  offer.offerValue = static_cast<int>(std::min<int64_t>(most, highest * percent / 1000 * 10));
  return true;
}

int BiddingWar::GetMaxOffer(const HouseDataInstance& house) const {
  auto most = static_cast<int>(int64_t{TargetOf(house)} * maxPrice_ / 100);
  float bonus = BoosterMultiplier("offerPowerUps");
  // A target of 20000 with 130 percent is 26000, and a booster of 0.25 makes it 32500; a booster
  // of 1 or more counts as none.
  if (bonus < 1) most += static_cast<int>(bonus * static_cast<float>(most));
  return most / 10 * 10;
}

int BiddingWar::GetBiddingChance(const HouseDataInstance& house, const Offer& offer) const {
  int matches = (house.familyStyle == offer.familySizeCharacteristics ? 1 : 0) +
                (JobOf(house) == offer.jobCharacteristics ? 1 : 0) +
                (AestheticsOf(house) == offer.aestheticsCharacteristics ? 1 : 0);
  return ByPlace(biddingChances_, matches, 50);
}

// ---- While the player is away

bool BiddingWar::AllowBiddingWar() const {
  return Checklist().Stars() >= starsNeeded_;
}

std::optional<uint64_t> BiddingWar::ConsiderForcingBiddingWarInFutureTime(HouseDataInstance& house) const {
  const int city = Place::GetCityId(house);
  const bool isNewest = city == PlayerProgress::HouseLvl() && city < std::ssize(forceMultipliers_);
  const float multiplier = isNewest ? ByPlace(forceMultipliers_, city, 1.0f) : 1;
  // Half of the offers needed and a modifier of 100 give 0.5 * 10000 / 100 = 50, to be compared
  // with a draw up to 100. Without an offer at the target the chance is 0.
  const float chance =
      GetCurrentBiddingWarProgress(house) * 10'000 / static_cast<float>(forceModifier_) * multiplier;
  Random& luck = Random::Offers();
  if (chance < static_cast<float>(luck.Int(1, 100))) return std::nullopt;
  const uint64_t wait =
      static_cast<uint64_t>(luck.Int(ByPlace(earliest_, city, 10), ByPlace(latest_, city, 20))) *
      GameConstants::MinuteMS;
  // The new time is set first because GetBiddingWarExpireTime reads it; the old one comes back
  // when the listing would end before the war expires.
  const uint64_t before = std::exchange(house.biddingWarTime, GameClock::Now() + wait);
  if (house.listExpiration < GetBiddingWarExpireTime(house)) {
    house.biddingWarTime = before;
    return std::nullopt;
  }
  SetStatus(house, Status::ForceEnterWar);
  return wait;
}

uint64_t BiddingWar::FinalNoticeAfter() const {
  // An expiry of 30 minutes and a notice of 5 give 25 minutes; max keeps a longer notice from
  // turning into a huge unsigned number.
  return static_cast<uint64_t>(std::max(0, expirationTime_ - finalNotice_)) * GameConstants::MinuteMS;
}

bool BiddingWar::InvalidateBiddingWarStateDueToTimeLimit(HouseDataInstance& house) const {
  const uint64_t now = GameClock::Now();
  const bool isOver = GetBiddingWarExpireTime(house) < now;
  if (house.biddingWarCurrentStatus == Status::WillEnterWar && isOver) {
    // Has to come before LowerOffers, which counts the offers at the target and would get 0 in
    // another status.
    SetStatus(house, Status::PreWar);
    house.offerSchedule.offerReleaseTime = now;
    LowerOffers(house);
  }
  if (house.biddingWarCurrentStatus != Status::ForceEnterWar) return false;
  // A forced war loses its status here in any case; the answer tells whether its time has come and
  // hasn't run out yet.
  SetStatus(house, Status::PreWar);
  return house.biddingWarTime <= now && !isOver;
}

// Some buyers lose heart, so that the next war isn't there at once.
void BiddingWar::LowerOffers(HouseDataInstance& house) const {
  const int target = TargetOf(house);
  Random& luck = Random::Offers();
  // Lowers the surplus and a few more: 5 offers at the target, 3 needed and a draw of 2 make 4,
  // which leaves 1.
  int count = luck.Int(ByPlace(tooMany_, 0, 1), ByPlace(tooMany_, 1, 2)) + GetNumOfOffersAboveTarget(house) -
              GetOfferAboveTargetPriceCondition(Place::GetCityId(house));
  // Goes from the back, so that the lowest of those at the target give way first.
  for (auto offer = house.offers.rbegin(); offer != house.offers.rend() && count > 0; ++offer) {
    if ((*offer)->offerValue < target) continue;
    // The new value goes by the target, not by the old offer: 7 percent off 20000 is 18600.
    int percent = static_cast<int>(luck.Float(1, lowerRange_));
    (*offer)->offerValue = static_cast<int>(int64_t{target} * (100 - percent) / 1000 * 10);
    --count;
  }
  std::ranges::stable_sort(house.offers, std::greater(), [](const OfferPtr& one) { return one->offerValue; });
}

void BiddingWar::ForceOffersToMeetWarCondition(HouseDataInstance& house) const {
  const int target = TargetOf(house);
  // Expects the status PreWar, as the count would otherwise be 0 and more offers than needed could
  // be raised.
  int needed = GetOfferAboveTargetPriceCondition(Place::GetCityId(house)) - GetNumOfOffersAboveTarget(house);
  for (const OfferPtr& offer : house.offers) {
    if (offer->offerValue >= target || needed <= 0) continue;
    int percent = static_cast<int>(Random::Offers().Float(0, raiseRange_));
    offer->offerValue = static_cast<int>(int64_t{target} * (100 + percent) / 1000 * 10);
    --needed;
  }
  std::ranges::stable_sort(house.offers, std::greater(), [](const OfferPtr& one) { return one->offerValue; });
  // The status doesn't change here, so SetStatus isn't there to raise this flag.
  house.needSaveOffersRealTime = true;
}

}  // namespace casmora
