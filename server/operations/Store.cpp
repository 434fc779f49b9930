/*
 * Sells for hearts: crates of the swatch season, offers of the shop, and props at the list price.
 * A sale hands out the goods only after the hearts were taken; an empty object means that nothing
 * was sold. BuyItemWithHearts reports success in both cases, and the reward tells which it was.
 * Both operations close their answer with the state of the store.
 */
#include "server/account/Store.h"

#include <cmath>

#include "server/account/Crates.h"
#include "server/account/Rewards.h"
#include "server/account/Skills.h"
#include "server/account/Wallet.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

// The season has so many swatches; a booster doesn't take one away.
JSONObject SellCrate(const Call& call, const std::string& crate, int64_t price) {
  JSONObject left = call.account.Private().Object("swatchSeason");
  // Take stands last in this condition, so a sold-out crate costs nothing.
  if (left.Get<int>(crate) < 1 || !Take(call.account, Currency::Hearts, price)) return {};
  CountPurchase(call.account, crate);
  JSONObject reward = OpenCrate(call, crate);
  if (reward.Text("rewardType") == "color") Increase(left, crate, -1);
  return reward;
}

bool BuyOffer(const Call& call, JSONObject offer, int64_t price) {
  double discount = offer.Get<double>("discount");
  // The discount is the share that is still paid: a price of 99 at 0.5 gives 49.5 and is rounded
  // to 50. From 1 up the full price holds.
  int64_t toPay = discount < 1 ? std::llround(static_cast<double>(price) * discount) : price;
  if (!Take(call.account, Currency::Hearts, toPay)) return false;
  offer.Set("type", "purchased");
  return true;
}

JSONObject Sell(const Call& call, const std::string& item) {
  JSONObject prices = call.content.title.Object("StoreData").Object("storePrices");
  if (!prices.Has(item)) return {};
  auto price = prices.Get<int64_t>(item);
  if (call.content.rewards.Object("crates").Has(item) && item != "rarity") {
    return SellCrate(call, item, price);
  }
  if (std::optional<JSONObject> offer = FindShopOffer(call.account, item, call.now)) {
    // Read before BuyOffer, which overwrites the type with "purchased"; afterwards no room would
    // be recognised.
    bool isRoom = offer->Text("type") == "stagingRoom";
    if (!BuyOffer(call, *offer, price)) return {};
    return isRoom ? GrantRoom(call, offer->Text("skill"), offer->Text("roomType")) : GrantSkill(call, item);
  }
  // All other prices are of decor, but for skills and their rooms ("SCL01_playroom") that are not on offer,
  // and for a squad of one's own.
  bool isProp = !call.content.skills.Has(item.substr(0, item.find('_'))) && item != "createGuild";
  // An item without an underscore was looked up whole, since find returns npos then. Take runs
  // only for a prop.
  return isProp && Take(call.account, Currency::Hearts, price) ? GrantProp(call, item) : JSONObject();
}

JSONObject BuyItemWithHearts(Call& call) {
  JSONObject reward = Sell(call, call.request.Text("itemType"));
  JSONObject answer = Success({{"virtualCurrency", Balances(call.account)}, {"returnReward", reward}});
  AddStore(call, answer);
  return answer;
}

JSONObject UpdateTimeOffers(Call& call) {
  JSONObject answer = Success();
  AddStore(call, answer);
  return answer;
}

constexpr Operation kRows[] = {
    {"store/buyItemWithHearts", Panel::Disconnect, BuyItemWithHearts},
    {"store/updateTimeOffers", Panel::Disconnect, UpdateTimeOffers},
};

}  // namespace

const Area kStore(kRows);

}  // namespace server
