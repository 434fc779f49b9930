// Listing a house, the offers for it, and its sale. The game makes the offers; we keep them.
#include <algorithm>

#include "engine/base/Log.h"
#include "server/account/Appraisal.h"
#include "server/account/Claims.h"
#include "server/account/Houses.h"
#include "server/account/Missions.h"
#include "server/account/Roads.h"
#include "server/account/SharedHouses.h"
#include "server/account/Wallet.h"
#include "server/operations/Operations.h"
#include "server/operations/QuietAreas.h"

namespace server {
namespace {

constexpr int64_t kLeastCapital = 70'000;  // after a sale: enough for another house, so that nobody is ruined

constexpr int64_t kLateAnswer = 60'000;  // a sale may be that long on its way
constexpr int kAtWar = 3;                // or later: the buyers fight, or the last one waits for the player

void StoreOffers(const Call& call, JSONObject house) {
  AppraiseOffers(call, house);
  house.Set("offers", Offers(call.request));
  house.Set("offerSchedule", call.request.IsObject("offerSchedule") ? call.request.Object("offerSchedule")
                                                                    : NeutralSchedule());
}

JSONObject ListHouse(Call& call) {
  std::optional<JSONObject> house = FindHouse(call);
  if (!house) return Success();
  StoreOffers(call, *house);
  house->Set("budget", call.request.Get<double>("budget"));
  house->Set("staging", call.request.Text("staging"));
  house->Set("family", call.request.Get<int>("family"));
  house->Set("listExpiration", call.request.Get<int64_t>("listExpiration"));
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
  if (!house || timestamp < house->Get<int64_t>("lastUpdateOfferTimestamp")) return Success();
  StoreOffers(call, *house);
  house->Set("biddingWarStatus", call.request.Get<int>("biddingWarStatus"));
  house->Set("biddingWarTime", call.request.Get<int64_t>("biddingWarTime"));
  house->Set("lastUpdateOfferTimestamp", timestamp);
  return Success();
}

JSONObject RushOfferWithHearts(Call& call) {
  std::optional<JSONObject> house = FindHouse(call);
  if (!house) return Success();
  TakeWhatIsThere(call.account, Currency::Hearts, call.Amount("price"));
  StoreOffers(call, *house);
  return Success();
}

JSONObject RushOfferWithAds(Call& call) {
  std::optional<JSONObject> house = FindHouse(call);
  if (!house) return Success();
  StoreOffers(call, *house);
  Increase(*house, "numOfferAdsWatched");
  return Success();
}

// What the buyer pays: our own record of the costs and the profit that the game reports.
int64_t SalePrice(const Call& call, const JSONObject& house) {
  auto costs = house.Get<int64_t>("investment");
  int64_t profit = std::clamp(call.request.Get<int64_t>("profit"), -kLargestAmount, kLargestAmount);
  int64_t price = std::clamp<int64_t>(costs + profit, 0, HighestOffer(call, house));
  if (price != costs + profit)
    engine::log::Warning("{}: {} reports a profit of {}", call.path, call.account.Id(), profit);
  return price;
}

void RecordSale(const Call& call, int city, const JSONObject& house, int64_t price) {
  JSONObject profile = call.account.Profile();
  Increase(profile, "numHousesFlipped");
  Increase(profile, "lifeTimeEarnings", std::max<int64_t>(0, price - house.Get<int64_t>("investment")));
  profile.Set("highestHouseValue", std::max(profile.Get<int64_t>("highestHouseValue"), price));
  // The game derives its level from the sales in the newest city.
  if (city == call.account.HouseLevel()) {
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
    Require(isWar || expiration == 0 || call.now < expiration + kLateAnswer, "its offers have expired");
    int64_t price = SalePrice(call, *house), profit = price - house->Get<int64_t>("investment");
    Give(call.account, Currency::Capital, price);
    if (call.sharedHouse) return SellSharedHouse(call, profit);
    RememberTasks(call, *house);
    RecordSale(call, city, *house, price);
    SetHouseIn(call.account, city, EmptyLot());
    answer.Set("progressionReturnInfo", CountOnRoad(call, call.content.cities.at(static_cast<size_t>(city))));
    if (CountSale(call, city, *house, price, profit)) AddMissions(call, answer);
  }
  bool isRestored = Balance(call.account, Currency::Capital) < kLeastCapital;
  if (isRestored && house) SetBalance(call.account, Currency::Capital, kLeastCapital);
  answer.Set("newCapital", Balance(call.account, Currency::Capital));
  answer.Set("capitalRestored", isRestored && house);
  answer.Set("specialEvents", NoEvent());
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
    {"offer/listHouse", Panel::Disconnect, ListHouse},
    {"offer/stopListingHouse", Panel::Disconnect, StopListingHouse},
    {"offer/updateOfferAndLegacyOffers", Panel::Disconnect, UpdateOffers},
    {"offer/rushOfferWithHearts", Panel::Disconnect, RushOfferWithHearts},
    {"offer/rushOfferWithAds", Panel::Disconnect, RushOfferWithAds},
    {"offer/acceptOffer", Panel::Disconnect, AcceptOffer},
    {"offer/rejectOffer", Panel::Disconnect, RejectOffer},
    {"offer/updateBiddingWarViews", Panel::Disconnect, UpdateBiddingWarViews},
};

}  // namespace

const Area kOffer(kRows);

}  // namespace server
