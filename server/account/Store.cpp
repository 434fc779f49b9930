#include "server/account/Store.h"

#include <algorithm>

#include "server/account/Skills.h"

namespace server {
namespace {

// Staging styles wait for enough contractors and for the style that they grew out of.
bool IsAvailable(const Call& call, const std::string& skill) {
  JSONObject rules = call.content.title.Object("StoreData").Object("storeInfo");
  if (!rules.Object("stagingTimeOfferSkillPrerequisite").Has(skill)) return true;
  std::string before = rules.Object("stagingTimeOfferSkillPrerequisite").Text(skill);
  return HasSkill(call.account, before) &&
         call.account.Contractors() >= rules.Get<int>("stagingTimeOfferWorkersThreshold");
}

JSONObject ShopOffer(const Call& call, const JSONObject& row, int64_t expireTime) {
  std::string item = row.Text("currentOffer");
  return {{"currentOffer", item},
          {"expireTime", expireTime},
          {"discount", row.Has("discount") ? row.Get<double>("discount") : 1.0},
          {"available", IsAvailable(call, item)},
          {"isPersistent", row.Get<bool>("isPersistent")},
          {"type", HasSkill(call.account, item) ? "purchased" : row.Text("type")},
          {"skill", row.Text("skill")},
          {"roomType", row.Text("roomType")}};
}

}  // namespace

void RollShop(const Call& call) {
  auto interval = call.content.title.Object("MoneyTrees").Get<int64_t>("coolDownInterval");
  int64_t period = call.now / interval;
  JSONObject remembered = call.account.Private();
  if (remembered.Has("shopPeriod") && remembered.Get<int64_t>("shopPeriod") == period) return;
  remembered.Set("shopPeriod", period);

  std::vector<JSONObject> rows = call.content.shop.Objects("persistent");
  std::vector<JSONObject> turns = call.content.shop.Objects("turns");
  if (!turns.empty()) {
    std::ranges::copy(turns[static_cast<size_t>(period) % turns.size()].Objects("offers"),
                      std::back_inserter(rows));
  }
  std::vector<JSONObject> offers;
  std::vector<std::string> added;
  JSONObject store = call.account.Section("store");
  std::vector<JSONObject> before = store.Objects("timeOffers");
  for (const JSONObject& row : rows) {
    offers.push_back(ShopOffer(call, row, (period + 1) * interval));
    std::string item = row.Text("currentOffer");
    auto isThis = [&item](const JSONObject& offer) { return offer.Text("currentOffer") == item; };
    if (offers.back().Text("type") != "purchased" && std::ranges::none_of(before, isThis))
      added.push_back(item);
  }
  store.Set("timeOffers", offers);

  remembered.Set("newOffers", added);
  std::vector<std::string> first;
  for (const std::string& item : added) {
    if (AddOnce(remembered, "announcedOffers", item)) first.push_back(item);
  }
  remembered.Set("firstOffers", first);
}

std::optional<JSONObject> FindShopOffer(const Account& account, const std::string& item, int64_t now) {
  for (const JSONObject& offer : account.Section("store").Objects("timeOffers")) {
    if (offer.Text("currentOffer") == item && offer.Get<bool>("available") &&
        offer.Text("type") != "purchased" &&
        (offer.Get<bool>("isPersistent") || offer.Get<int64_t>("expireTime") > now)) {
      return offer;
    }
  }
  return std::nullopt;
}

int Bought(const Account& account, std::string_view item) {
  return account.Section("store").Object("purchasedItems").Object(item).Get<int>("amount");
}

void CountPurchase(const Account& account, std::string_view item) {
  Increase(account.Section("store").Object("purchasedItems").Object(item), "amount");
}

void AddStore(const Call& call, JSONObject answer) {
  JSONObject remembered = call.account.Private();
  JSONObject store = call.account.Section("store");
  for (JSONObject offer : store.Objects("timeOffers")) {
    offer.Set("available", IsAvailable(call, offer.Text("currentOffer")));
  }
  answer.Set("store", store);
  answer.Set("newAddedTimeOffers",
             JSONObject{{"timeOfferList", remembered.Get<std::vector<std::string>>("newOffers")},
                        {"firstTimeOffers", remembered.Get<std::vector<std::string>>("firstOffers")}});
  remembered.Remove("newOffers");
  remembered.Remove("firstOffers");
}

}  // namespace server
