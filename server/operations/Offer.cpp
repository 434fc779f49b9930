// Listing a house, the offers for it, and its sale. The game makes the offers; we keep them.
#include <algorithm>

#include "engine/base/Log.h"
#include "server/account/Appraisal.h"
#include "server/account/Buyers.h"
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

// False when the partner's game is ahead of the caller's: then only new buyers count.
bool StoreOffers(const Call& call, JSONObject house) {
  // The appraisal runs in either case, even when a shared house then turns these offers down.
  AppraiseOffers(call, house);
  if (!call.sharedHouse) {
    house.Set("offers", Offers(call.request));
  } else if (!JoinBuyers(call, house)) {
    return false;
  }
  // A request without a schedule resets the stored one to neutral; the old one doesn't stay in
  // force.
  house.Set("offerSchedule", call.request.IsObject("offerSchedule") ? call.request.Object("offerSchedule")
                                                                    : NeutralSchedule());
  return true;
}

int64_t BestOffer(const JSONObject& house) {
  // An empty list gives 0, which Obstacle takes to mean that there is no buyer.
  int64_t best = 0;
  for (const JSONObject& offer : house.Objects("offers"))
    best = std::max(best, offer.Get<int64_t>("offerValue"));
  return best;
}

// It takes some buyers who would pay the target price.
bool MayFight(const Call& call, const JSONObject& house) {
  auto needed = call.content.title.Object("OfferData")
                    .Object("biddingWarData")
                    .Object("War")
                    .Get<std::vector<int64_t>>("PriceAboveTargetCondition");
  // The condition has one number for each city, and cities beyond its end share the last one: with
  // 5 numbers, index 7 becomes 4.
  auto city = std::min(call.request.Get<size_t>("houseIndex"), needed.size() - 1);
  // An offer may miss the target by one percent and still count: for a target of 100,000 about
  // 99,000 is enough.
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
  // The longest of the three wins, so a listing can outlast either kind of vote and has four hours
  // even when both votes are shorter.
  return std::max(
      {kUsual, votes.Get<int64_t>("normalVotingDuration"), votes.Get<int64_t>("cloutEventVotingDuration")});
}

JSONObject ListHouse(Call& call) {
  std::optional<JSONObject> house = FindHouse(call);
  if (!house) return Success();
  // A listing whose time has passed doesn't count, even if isSelling was never reset, so that a
  // partner can list the house again.
  const bool isListed = house->Get<bool>("isSelling") && house->Get<int64_t>("listExpiration") > call.now,
             isAtWork = std::ranges::any_of(house->Objects("workers"), IsRunning);
  if (call.sharedHouse && (isListed || isAtWork)) {  // his partner was quicker
    TellEvenWhoIsAhead(call, *house);
    return Success();
  }
  if (call.sharedHouse) BeginListing(*house);
  StoreOffers(call, *house);
  house->Set("budget", call.request.Get<double>("budget"));
  house->Set("staging", call.request.Text("staging"));
  house->Set("family", call.request.Get<int>("family"));
  // The game names the end, but within bounds: a time in the past becomes now, and one too far
  // ahead becomes the longest listing plus kAhead.
  house->Set("listExpiration", std::clamp(call.request.Get<int64_t>("listExpiration"), call.now,
                                          call.now + LongestListing(call) + kAhead));
  house->Set("isSelling", true);
  // Nothing of an earlier listing may carry over. An old war status would let UpdateOffers accept
  // a new war without asking MayFight.
  house->Set("biddingWarStatus", 0);
  house->Set("numOfferAdsWatched", 0);
  Increase(*house, "listedTimes");
  return Success();
}

JSONObject StopListingHouse(Call& call) {
  std::optional<JSONObject> house = FindHouse(call);
  // A listing that is already over is left as it is, with its offers.
  if (!house || IsListingOver(call, *house)) return Success();
  house->Set("isSelling", false);
  // The offers go together with the listing, so that BestOffer finds none of them afterwards.
  house->Set("offers", std::vector<JSONValue>());
  house->Set("offerSchedule", NeutralSchedule());
  house->Set("biddingWarStatus", 0);
  return Success();
}

JSONObject UpdateOffers(Call& call) {
  std::optional<JSONObject> house = FindHouse(call);
  if (!house) return Success();
  if (call.sharedHouse && IsListingOver(call, *house)) {
    TellEvenWhoIsAhead(call, *house);
    return Success();
  }
  auto timestamp = call.request.Get<int64_t>("lastUpdateOfferTimestamp");
  // An update older than the last one stored has been overtaken on its way and would bring back
  // outdated offers. An equal timestamp still passes. For a shared house no timestamp is stored,
  // so there the order isn't judged by it.
  const bool isLate = !call.sharedHouse && timestamp < house->Get<int64_t>("lastUpdateOfferTimestamp");
  // The offers must be stored before MayFight is asked, since it counts the buyers in the house's
  // stored list.
  if (isLate || !StoreOffers(call, *house)) return Success();
  auto war = call.request.Get<int>("biddingWarStatus");
  // Only the start of a war has to meet the condition. Once the stored status has reached kAtWar,
  // later updates pass without it, even if the offers have changed since. A war that isn't allowed
  // is stored as 0, while the new offers stay.
  bool isAllowed = war < kAtWar || house->Get<int>("biddingWarStatus") >= kAtWar || MayFight(call, *house);
  house->Set("biddingWarStatus", isAllowed ? war : 0);
  house->Set("biddingWarTime", call.request.Get<int64_t>("biddingWarTime"));
  if (!call.sharedHouse) house->Set("lastUpdateOfferTimestamp", timestamp);
  return Success();
}

int64_t LeastHeartsForOffer(const Call& call, const JSONObject& house) {
  constexpr int64_t kFree = 60'000, kHeart = 182'000;  // ms
  int64_t wait = house.Object("offerSchedule").Get<int64_t>("offerReleaseTime") - call.now - kLongestWay;
  // The first minute is free and the division rounds down: if 600,000 ms remain after kLongestWay,
  // (600,000 - 60,000) / 182,000 gives 2 hearts. A shorter wait, or a release time already past,
  // still costs 1.
  return std::max<int64_t>(1, (wait - kFree) / kHeart);
}

// The partner may just have sold the house, or ended its listing.
JSONObject RushOfferWithHearts(Call& call) {
  std::optional<JSONObject> house = FindHouse(call);
  const int64_t price = call.Amount("price");
  const bool isAwaited =
      house && !IsListingOver(call, *house) && house->Get<int>("biddingWarStatus") < kAtWar;
  // The order of the tests matters. The first one guards the use of *house in the second, and Take
  // comes last, so that no hearts are spent on a request that is refused for another reason.
  if (!isAwaited || price < LeastHeartsForOffer(call, *house) || !Take(call.account, Currency::Hearts, price))
    return Success({{"userVirtualCurrency", Balances(call.account)}});  // nobody comes sooner
  // The hearts are gone by now. For a shared house the offers in this request are not stored; the
  // call only notes that a paid buyer is due.
  if (call.sharedHouse) {
    ExpectPaidBuyer(call, *house);
  } else {
    StoreOffers(call, *house);
  }
  return Success();
}

JSONObject RushOfferWithAds(Call& call) {
  JSONObject answer = Success();
  std::optional<JSONObject> house = FindHouse(call);
  if (!house || !HadTimeFor(call, Pastime::WatchAdvert)) return answer;
  CountAdvert(call, answer);
  // The advert has been watched and is counted even if the listing ended meanwhile; just the house
  // stays untouched.
  if (IsListingOver(call, *house)) return answer;
  // Unlike the rush with hearts, this one goes on to StoreOffers for a shared house too.
  if (call.sharedHouse) ExpectPaidBuyer(call, *house);
  StoreOffers(call, *house);
  Increase(*house, "numOfferAdsWatched");
  return answer;
}

// What the buyer pays: our own record of the costs and the profit that the game reports. Nobody gives more
// than he has offered; only the bids of a war are not stored.
int64_t SalePrice(Call& call, const JSONObject& house) {
  auto costs = house.Get<int64_t>("investment");
  // The reported number is bounded before it is added to the costs, in both directions, since a
  // sale may also bring a loss.
  int64_t profit = std::clamp(call.request.Get<int64_t>("profit"), -kLargestAmount, kLargestAmount);
  bool isWar = house.Get<int>("biddingWarStatus") >= kAtWar;
  // Outside a war two limits hold at once, and the lower one counts: what HighestOffer allows and
  // the best offer stored with the house.
  int64_t most = isWar ? HighestBid(call, house) : std::min(HighestOffer(call, house), BestOffer(house));
  const int64_t least = call.sharedHouse ? LeastSharedPrice(call) : 0;
  // Costs of 100,000 and a reported profit of 50,000 ask for 150,000; if the best offer is
  // 130,000, that is the price, and AcceptOffer works out a profit of 30,000. The inner max keeps
  // the upper bound from falling below the lower one, which std::clamp requires.
  int64_t price = std::clamp<int64_t>(costs + profit, least, std::max(least, most));
  // A report that is too high doesn't stop the sale: it goes through at the lower price and leaves
  // a line in the log.
  if (price < costs + profit)
    engine::log::Warning("{}: {} reports a profit of {}", call.path, call.account.Id(), profit);
  return price;
}

void RecordSale(const Call& call, int city, const JSONObject& house, int64_t price) {
  JSONObject profile = call.account.Profile();
  Increase(profile, "numHousesFlipped");
  // A loss adds nothing here and isn't subtracted from earlier earnings.
  Increase(profile, "lifeTimeEarnings", std::max<int64_t>(0, price - house.Get<int64_t>("investment")));
  profile.Set("highestHouseValue", std::max(profile.Get<int64_t>("highestHouseValue"), price));
  // The game derives its level from the sales in the newest city.
  if (city == call.account.HouseLevel() && !call.sharedHouse) {
    Append(call.account.Section("soldList"), "vector2List", house.Get<JSONValue>("houseOwned"));
  }
}

// Why nobody can buy it now; nothing when somebody can.
const char* Obstacle(const Call& call, const JSONObject& house) {
  auto expiration = house.Get<int64_t>("listExpiration");
  const bool isWar = house.Get<int>("biddingWarStatus") >= kAtWar;
  if (IsListingOver(call, house)) return "it is not on the market";
  if (BestOffer(house) <= 0) return "there is no buyer";
  // A sale may still arrive up to an hour after the listing's end. A war isn't bound by this, nor
  // is a listing whose expiration is 0.
  if (!isWar && expiration != 0 && call.now >= expiration + kLateAnswer) return "its offers have expired";
  return nullptr;
}

JSONObject AcceptOffer(Call& call) {
  std::optional<JSONObject> house = FindHouse(call);
  auto city = call.request.Get<int>("houseIndex");
  JSONObject answer = Success();
  if (house) {
    const char* obstacle = Obstacle(call, *house);
    if (obstacle && call.sharedHouse) {  // his partner's doing, of which he hears at once
      TellEvenWhoIsAhead(call, *house);
      return Success({{"userVirtualCurrency", Balances(call.account)}});
    }
    // For a player's own house an obstacle ends the call. Both checks stand before the first
    // payment or record, so that a refused sale leaves no half of itself behind.
    Require(!obstacle, obstacle);
    Require(HadTimeFor(call, Pastime::SellHouse), "nobody sells houses so quickly");
    bool isWar = house->Get<int>("biddingWarStatus") >= kAtWar;
    // The profit is worked out again from the price and not taken from the request, so every later
    // step, and the answer, agree with what was paid. It can be negative.
    int64_t price = SalePrice(call, *house), profit = price - house->Get<int64_t>("investment");
    if (isWar) CountLuck(call, *house, price);
    Give(call.account, Currency::Capital, price);
    answer.Set("profit", profit);
    // The debt comes after Give, when the price is already in the balance and can serve to pay it.
    if (!call.sharedHouse) PayDebt(call.account);
    if (!call.sharedHouse) RememberTasks(call, *house);
    RecordSale(call, city, *house, price);
    if (call.sharedHouse) {
      SellSharedHouse(call, profit);
      answer.Set("seasonalColors", SeasonalColors(call));
    } else {
      // The empty lot takes the place of the house before the search for owned houses below, which
      // must not find the one just sold.
      SetHouseIn(call.account, city, EmptyLot());
      answer.Set("progressionReturnInfo",
                 CountOnRoad(call, call.content.cities.at(static_cast<size_t>(city))));
    }
    if (CountSale(call, city, *house, price, profit)) AddMissions(call, answer);
    if (!call.sharedHouse) CountProfit(call, city, profit);
  }
  // All of this must hold: the house wasn't shared, the capital is under the minimum and no owned
  // house is left. It is checked after the price has been given and the debt paid, so it sees the
  // final balance.
  bool isRestored = !call.sharedHouse && Balance(call.account, Currency::Capital) < kLeastCapital &&
                    std::ranges::none_of(call.account.Section("houseData").Objects("houses"), IsOwned);
  // The capital is set, not increased: 20,000 becomes 70,000. Without a house there was no sale,
  // and nothing is restored.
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
  // An offer is known by its start time and value together, compared as text. Each match is
  // removed, so two identical offers go at once, and without a match the list stays the same.
  std::erase_if(offers, [&call](const JSONObject& offer) {
    return offer.Text("offerStartTime") == call.request.Text("offerTimeStamp") &&
           offer.Text("offerValue") == call.request.Text("offerValue");
  });
  house->Set("offers", offers);
  if (call.sharedHouse) TellEvenWhoIsAhead(call, *house);
  return Success();
}

JSONObject UpdateBiddingWarViews(Call& call) {
  call.account.Profile().Set("numBiddingWarViews", call.request.Get<int>("numBiddingWarViews"));
  return Success();
}

// The rows that touch a house ask for an Owner; the count of views belongs to the profile, so the
// default caller is enough.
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
