// Listing a house, the offers for it, and its sale. The game makes the offers; we keep them.
#include <algorithm>

#include "engine/base/Log.h"
#include "server/account/Appraisal.h"
#include "server/account/Claims.h"
#include "server/account/Houses.h"
#include "server/account/Ladders.h"
#include "server/account/Missions.h"
#include "server/account/Pace.h"
#include "server/account/Prices.h"
#include "server/account/Roads.h"
#include "server/account/SharedHouses.h"
#include "server/account/Wallet.h"
#include "server/core/Days.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

// After the sale of the last house: enough for another one, so that nobody is ruined.
constexpr int64_t kLeastCapital = 70'000;

constexpr int64_t kLateAnswer = kHour;  // so long a sale may wait for a connection
constexpr int kAtWar = 3;               // or later: the buyers fight, or the last one waits for the player

// ---- Both games make offers for a shared house, and the later list replaces the earlier one. But whoever
// was paid for stays until the partner's game knows him, and so long bears the code of who has paid.

std::vector<JSONObject>::iterator FindBuyer(std::vector<JSONObject>& offers, const JSONObject& buyer) {
  return std::ranges::find_if(offers, [&buyer](const JSONObject& one) {
    return one.Text("familyID") == buyer.Text("familyID") &&
           one.Text("offerStartTime") == buyer.Text("offerStartTime");
  });
}

void ExpectPaidBuyer(const Call& call, const JSONObject& house) {
  if (call.sharedHouse) house.Object("work").Object("paidBuyers").Set(call.account.Code(), true);
}

// He comes with the next list that has somebody new.
std::optional<JSONObject> FindPaidBuyer(const Call& call, const JSONObject& house) {
  const std::string player = call.account.Code();
  JSONObject expected = house.Object("work").Object("paidBuyers");
  std::vector<JSONObject> offers = Offers(call.request), known = house.Objects("offers");
  auto newest = std::ranges::max_element(
      offers, {}, [](const JSONObject& offer) { return offer.Get<int64_t>("offerStartTime"); });
  if (!expected.Has(player) || newest == offers.end() || FindBuyer(known, *newest) != known.end())
    return std::nullopt;
  expected.Remove(player);
  newest->Set("playerCode", player);
  return *newest;
}

// The lowest one makes room, but nobody who was paid for.
void AddBuyer(std::vector<JSONObject>& offers, const JSONObject& buyer) {
  constexpr size_t kMostOffers = 7;
  offers.push_back(buyer);
  std::ranges::stable_sort(offers, std::greater(),
                           [](const JSONObject& offer) { return offer.Get<int64_t>("offerValue"); });
  auto lowest = std::find_if(offers.rbegin(), offers.rend(),
                             [](const JSONObject& offer) { return offer.Text("playerCode").empty(); });
  if (offers.size() > kMostOffers && lowest != offers.rend()) offers.erase(std::next(lowest).base());
}

// Returns whether there are any of whom the caller doesn't know.
bool KeepPaidBuyers(const Call& call, const JSONObject& house, std::vector<JSONObject>& offers) {
  bool areKept = false;
  for (const JSONObject& buyer : house.Objects("offers")) {
    const std::string payer = buyer.Text("playerCode");
    const bool isPartners = !payer.empty() && payer != call.account.Code();
    auto same = FindBuyer(offers, buyer);
    if (same != offers.end()) {
      if (payer == call.account.Code()) same->Set("playerCode", payer);
    } else if (isPartners) {
      AddBuyer(offers, buyer);
      areKept = true;
    }
  }
  return areKept;
}

// Returns whether the house has others now than the caller's game.
bool StoreOffers(const Call& call, JSONObject house) {
  AppraiseOffers(call, house);
  std::vector<JSONObject> offers = Offers(call.request);
  bool areOthers = false;
  if (call.sharedHouse && house.Get<bool>("isSelling")) {
    FindPaidBuyer(call, house);
    areOthers = KeepPaidBuyers(call, house, offers);
  }
  house.Set("offers", offers);
  house.Set("offerSchedule", call.request.IsObject("offerSchedule") ? call.request.Object("offerSchedule")
                                                                    : NeutralSchedule());
  return areOthers;
}

// The partner's game has told newer ones meanwhile: only a buyer who was paid for joins them.
void StoreLateOffers(const Call& call, JSONObject house) {
  std::optional<JSONObject> buyer = house.Get<bool>("isSelling") ? FindPaidBuyer(call, house) : std::nullopt;
  if (!buyer) return;
  AppraiseOffers(call, house);
  std::vector<JSONObject> offers = house.Objects("offers");
  AddBuyer(offers, *buyer);
  house.Set("offers", offers);
  Increase(house, "lastUpdateOfferTimestamp");
}

// Of those that have come by now.
int64_t BestOffer(const Call& call, const JSONObject& house) {
  int64_t best = 0;
  for (const JSONObject& offer : house.Objects("offers")) {
    if (offer.Get<int64_t>("offerStartTime") <= call.now + kAhead)
      best = std::max(best, offer.Get<int64_t>("offerValue"));
  }
  return best;
}

// It takes some buyers who would pay the target price.
bool MayFight(const Call& call, const JSONObject& house) {
  auto needed = call.content.title.Object("OfferData")
                    .Object("biddingWarData")
                    .Object("War")
                    .Get<std::vector<int64_t>>("PriceAboveTargetCondition");
  auto city = std::min(call.request.Get<size_t>("houseIndex"), needed.size() - 1);
  constexpr double kRounded = 0.99;
  const double target = TargetPrice(call, house) * kRounded;
  return std::ranges::count_if(house.Objects("offers"), [&](const JSONObject& offer) {
           return offer.Get<double>("offerValue") >= target;
         }) >= needed.at(city);
}

// Some hours, or as long as others vote on the house.
int64_t LongestListing(const Call& call) {
  constexpr int64_t kUsual = 4 * kHour;
  JSONObject votes = call.content.title.Object("VoteData");
  return std::max(
      {kUsual, votes.Get<int64_t>("normalVotingDuration"), votes.Get<int64_t>("cloutEventVotingDuration")});
}

JSONObject ListHouse(Call& call) {
  std::optional<JSONObject> house = FindHouse(call);
  if (!house) return Success();
  StoreOffers(call, *house);
  house->Set("budget", call.request.Get<double>("budget"));
  house->Set("staging", call.request.Text("staging"));
  house->Set("family", call.request.Get<int>("family"));
  house->Set("listExpiration", std::clamp(call.request.Get<int64_t>("listExpiration"), call.now,
                                          call.now + LongestListing(call)));
  house->Set("isSelling", true);
  house->Set("biddingWarStatus", 0);
  house->Set("numOfferAdsWatched", 0);
  Increase(*house, "listedTimes");
  return Success();
}

JSONObject StopListingHouse(Call& call) {
  std::optional<JSONObject> house = FindHouse(call);
  if (!house) return Success();
  house->Set("isSelling", false);
  house->Set("offers", std::vector<JSONValue>());
  house->Set("offerSchedule", NeutralSchedule());
  house->Set("biddingWarStatus", 0);
  return Success();
}

JSONObject UpdateOffers(Call& call) {
  std::optional<JSONObject> house = FindHouse(call);
  auto timestamp = call.request.Get<int64_t>("lastUpdateOfferTimestamp");
  if (!house) return Success();
  if (timestamp < house->Get<int64_t>("lastUpdateOfferTimestamp")) {
    if (call.sharedHouse) StoreLateOffers(call, *house);
    return Success();
  }
  auto war = call.request.Get<int>("biddingWarStatus");
  if (StoreOffers(call, *house) && war < kAtWar) ++timestamp;  // news for the caller too
  bool isAllowed = war < kAtWar || house->Get<int>("biddingWarStatus") >= kAtWar || MayFight(call, *house);
  house->Set("biddingWarStatus", isAllowed ? war : 0);
  house->Set("biddingWarTime", call.request.Get<int64_t>("biddingWarTime"));
  house->Set("lastUpdateOfferTimestamp", timestamp);
  return Success();
}

int64_t LeastHeartsForOffer(const Call& call, const JSONObject& house) {
  constexpr int64_t kFree = 60'000, kHeart = 182'000;  // ms
  int64_t wait = house.Object("offerSchedule").Get<int64_t>("offerReleaseTime") - call.now - kLongestWay;
  return std::max<int64_t>(1, (wait - kFree) / kHeart);
}

// The partner may just have sold the house, or ended its listing.
JSONObject RushOfferWithHearts(Call& call) {
  std::optional<JSONObject> house = FindHouse(call);
  const int64_t price = call.Amount("price");
  const bool isAwaited =
      house && house->Get<bool>("isSelling") && house->Get<int>("biddingWarStatus") < kAtWar;
  if (!isAwaited || price < LeastHeartsForOffer(call, *house) || !Take(call.account, Currency::Hearts, price))
    return Success({{"userVirtualCurrency", Balances(call.account)}});  // nobody comes sooner
  if (!call.sharedHouse) StoreOffers(call, *house);  // a partner may have told of newer ones
  ExpectPaidBuyer(call, *house);
  return Success();
}

JSONObject RushOfferWithAds(Call& call) {
  JSONObject answer = Success();
  std::optional<JSONObject> house = FindHouse(call);
  if (!house || !HadTimeFor(call, Pastime::WatchAdvert)) return answer;
  ExpectPaidBuyer(call, *house);
  StoreOffers(call, *house);
  Increase(*house, "numOfferAdsWatched");
  CountAdvert(call, answer);
  return answer;
}

// What the buyer pays: our own record of the costs and the profit that the game reports. Nobody gives more
// than he has offered; only the bids of a war are not stored.
int64_t SalePrice(Call& call, const JSONObject& house) {
  auto costs = house.Get<int64_t>("investment");
  int64_t profit = std::clamp(call.request.Get<int64_t>("profit"), -kLargestAmount, kLargestAmount);
  bool isWar = house.Get<int>("biddingWarStatus") >= kAtWar;
  int64_t most =
      isWar ? HighestBid(call, house) : std::min(HighestOffer(call, house), BestOffer(call, house));
  const int64_t least = call.sharedHouse ? LeastSharedPrice(call) : 0;
  int64_t price = std::clamp<int64_t>(costs + profit, least, std::max(least, most));
  if (price < costs + profit)
    engine::log::Warning("{}: {} reports a profit of {}", call.path, call.account.Id(), profit);
  return price;
}

void RecordSale(const Call& call, int city, const JSONObject& house, int64_t price) {
  JSONObject profile = call.account.Profile();
  Increase(profile, "numHousesFlipped");
  Increase(profile, "lifeTimeEarnings", std::max<int64_t>(0, price - house.Get<int64_t>("investment")));
  profile.Set("highestHouseValue", std::max(profile.Get<int64_t>("highestHouseValue"), price));
  // The game derives its level from the sales in the newest city.
  if (city == call.account.HouseLevel() && !call.sharedHouse) {
    Append(call.account.Section("soldList"), "vector2List", house.Get<JSONValue>("houseOwned"));
  }
}

JSONObject AcceptOffer(Call& call) {
  std::optional<JSONObject> house = FindHouse(call);
  auto city = call.request.Get<int>("houseIndex");
  JSONObject answer = Success();
  if (house) {
    Require(house->Get<bool>("isSelling"), "it is not on the market");
    auto expiration = house->Get<int64_t>("listExpiration");
    bool isWar = house->Get<int>("biddingWarStatus") >= kAtWar;
    Require(BestOffer(call, *house) > 0, "there is no buyer");
    Require(HadTimeFor(call, Pastime::SellHouse), "nobody sells houses so quickly");
    Require(isWar || expiration == 0 || call.now < expiration + kLateAnswer, "its offers have expired");
    int64_t price = SalePrice(call, *house), profit = price - house->Get<int64_t>("investment");
    if (isWar) CountLuck(call, *house, price);
    Give(call.account, Currency::Capital, price);
    answer.Set("profit", profit);
    if (!call.sharedHouse) PayDebt(call.account);
    if (!call.sharedHouse) RememberTasks(call, *house);
    RecordSale(call, city, *house, price);
    if (call.sharedHouse) {
      SellSharedHouse(call, profit);
      answer.Set("seasonalColors", SeasonalColors(call));
    } else {
      SetHouseIn(call.account, city, EmptyLot());
      answer.Set("progressionReturnInfo",
                 CountOnRoad(call, call.content.cities.at(static_cast<size_t>(city))));
    }
    if (CountSale(call, city, *house, price, profit)) AddMissions(call, answer);
    if (!call.sharedHouse) CountProfit(call, city, profit);
  }
  bool isRestored = !call.sharedHouse && Balance(call.account, Currency::Capital) < kLeastCapital &&
                    std::ranges::none_of(call.account.Section("houseData").Objects("houses"), IsOwned);
  if (isRestored && house) SetBalance(call.account, Currency::Capital, kLeastCapital);
  answer.Set("newCapital", Balance(call.account, Currency::Capital));
  answer.Set("capitalRestored", isRestored && house);
  answer.Set("specialEvents", LadderNews(call));
  return answer;
}

JSONObject RejectOffer(Call& call) {
  std::optional<JSONObject> house = FindHouse(call);
  if (!house) return Success();
  std::vector<JSONObject> offers = house->Objects("offers");
  std::erase_if(offers, [&call](const JSONObject& offer) {
    return offer.Text("offerStartTime") == call.request.Text("offerTimeStamp") &&
           offer.Text("offerValue") == call.request.Text("offerValue");
  });
  house->Set("offers", offers);
  return Success();
}

JSONObject UpdateBiddingWarViews(Call& call) {
  call.account.Profile().Set("numBiddingWarViews", call.request.Get<int>("numBiddingWarViews"));
  return Success();
}

constexpr Operation kRows[] = {
    {"offer/listHouse", Panel::Disconnect, ListHouse, Caller::Owner},
    {"offer/stopListingHouse", Panel::Disconnect, StopListingHouse, Caller::Owner},
    {"offer/updateOfferAndLegacyOffers", Panel::Disconnect, UpdateOffers, Caller::Owner},
    {"offer/rushOfferWithHearts", Panel::Disconnect, RushOfferWithHearts, Caller::Owner},
    {"offer/rushOfferWithAds", Panel::Disconnect, RushOfferWithAds, Caller::Owner},
    {"offer/acceptOffer", Panel::Disconnect, AcceptOffer, Caller::Owner},
    {"offer/rejectOffer", Panel::Disconnect, RejectOffer, Caller::Owner},
    {"offer/updateBiddingWarViews", Panel::Disconnect, UpdateBiddingWarViews},
};

}  // namespace

const Area kOffer(kRows);

}  // namespace server
