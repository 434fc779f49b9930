/*
 * Fills the player's store with offers and hands them to the game. RollShop joins the persistent
 * rows with those of the current turn, and Announce compares them with the offers before to note
 * what is new. AddStore later puts these notes into an answer and clears them. Offers for real
 * money and free decor are rolled separately, each by its own clock, and a purchase looks its
 * offer up in the stored list with FindShopOffer.
 */
#include "server/account/Store.h"

#include <algorithm>

#include "server/account/Skills.h"
#include "server/core/Days.h"

namespace server {
namespace {

// A skill, or one more kind of room for a style.
bool Owns(const Account& account, const JSONObject& offer) {
  const std::string room = offer.Text("roomType");
  if (room.empty()) return HasSkill(account, offer.Text("currentOffer"));
  const std::string style = offer.Text("skill");
  return HasSkill(account, style) && account.Section("skillTree").Object(style).Object("roomInfo").Has(room);
}

// Rooms need their style, and a player who has learnt to change the kind of a room. Staging styles wait for
// enough contractors and for the style that they grew out of.
bool IsAvailable(const Call& call, const JSONObject& offer) {
  if (!offer.Text("roomType").empty()) {
    return HasSkill(call.account, offer.Text("skill")) && call.account.HasFeature("houseRush");
  }
  const std::string skill = offer.Text("currentOffer");
  JSONObject rules = call.content.title.Object("StoreData").Object("storeInfo");
  // A skill without an entry here has no conditions. The others need both the earlier style and
  // enough contractors.
  if (!rules.Object("stagingTimeOfferSkillPrerequisite").Has(skill)) return true;
  std::string before = rules.Object("stagingTimeOfferSkillPrerequisite").Text(skill);
  return HasSkill(call.account, before) &&
         call.account.Contractors() >= rules.Get<int>("stagingTimeOfferWorkersThreshold");
}

// Without a discount in the row the factor is 1, the full price. What the player owns gets the
// type "purchased", which FindShopOffer refuses and Announce passes over.
JSONObject ShopOffer(const Call& call, const JSONObject& row, int64_t expireTime) {
  std::string item = row.Text("currentOffer");
  return {{"currentOffer", item},
          {"expireTime", expireTime},
          {"discount", row.Has("discount") ? row.Get<double>("discount") : 1.0},
          {"available", IsAvailable(call, row)},
          {"isPersistent", row.Get<bool>("isPersistent")},
          {"type", Owns(call.account, row) ? "purchased" : row.Text("type")},
          {"skill", row.Text("skill")},
          {"roomType", row.Text("roomType")}};
}

// Nothing comes up by itself for a player who plays a script.
bool IsQuiet(const Account& account) {
  return account.Private().Get<bool>("quietShop");
}

// The game marks what is new. A bargain also gets a dialog, once; a newcomer is left in peace.
void Announce(const Call& call, const std::vector<JSONObject>& before,
              const std::vector<JSONObject>& offers) {
  std::vector<std::string> added, bargains;
  for (const JSONObject& offer : offers) {
    std::string item = offer.Text("currentOffer");
    auto isThis = [&item](const JSONObject& other) { return other.Text("currentOffer") == item; };
    if (offer.Text("type") == "purchased" || std::ranges::any_of(before, isThis)) continue;
    added.push_back(item);
    // An empty list before means that this is the player's first shop, where everything would be
    // new; it brings no dialogs.
    bool isBargain = offer.Get<double>("discount") < 1 && offer.Get<bool>("available") && !before.empty() &&
                     !IsQuiet(call.account);
    // AddOnce is asked last, so that an item is noted as announced only when its dialog is really
    // due. A bargain that isn't available yet keeps its chance for a later turn.
    if (isBargain && AddOnce(call.account.Private(), "announcedOffers", item)) bargains.push_back(item);
  }
  call.account.Private().Set("newOffers", added);
  call.account.Private().Set("firstOffers", bargains);
}

// Hearts and bundles for real money, until a certain time.
class LimitedOffers {
 public:
  explicit LimitedOffers(const Call& call)
      : call_(call),
        bought_(call.account.Section("store").Get<std::vector<std::string>>("purchasedLimitedTimeOffers")) {}

  // One that begins when the player gets this far, and doesn't come again.
  void Begin(const JSONObject& row, const std::string& id) {
    JSONObject ends = call_.account.Private().Object("offerEnds");
    const int64_t latest = call_.now + row.Get<int64_t>("hours") * kHour;
    // The end is fixed by the first call. With 48 hours, a call 10 hours later gets a later end as
    // latest and keeps the stored one. The entry stays after the offer has ended, which keeps it
    // from starting afresh.
    if (!ends.Has(id) || ends.Get<int64_t>(id) > latest) ends.Set(id, latest);  // the clock was ahead
    Add(row, id, ends.Get<int64_t>(id));
  }

  void Add(const JSONObject& row, const std::string& id, int64_t endTime) {
    int limit = row.Has("purchaseLimit") ? row.Get<int>("purchaseLimit") : 1;
    // The list of purchases holds an id once for each purchase, so the count is compared with the
    // limit.
    if (endTime <= call_.now || std::ranges::count(bought_, id) >= limit) return;
    // The row belongs to the content, so the id and the end go into a copy.
    JSONObject offer = row.Clone();
    offer.Set("offerId", id);
    offer.Set("endTime", endTime);
    running.push_back(offer);
  }

  std::vector<JSONObject> running;

 private:
  const Call& call_;
  std::vector<std::string> bought_;
};

}  // namespace

void RollLimitedOffers(const Call& call) {
  constexpr int64_t kWeekend = 3 * kDay;
  JSONObject rows = call.content.shop.Object("limited");
  bool hasSold = call.account.Profile().Get<int>("numHousesFlipped") > 0;
  if (!hasSold || IsQuiet(call.account)) return;

  LimitedOffers offers(call);
  offers.Begin(rows.Object("starter"), "starter");
  if (int city = call.account.HouseLevel(); city > 0)
    offers.Begin(rows.Object("city"), fmt::format("city_{}", city));
  // True during the last three days before Monday. A holiday's row takes the place of the
  // season's.
  if (int64_t monday = NextMonday(call.now); monday - call.now <= kWeekend) {
    std::string_view holiday = HolidayOn(call.now);
    JSONObject row = rows.Object("weekend").Object(holiday == "none" ? SeasonOn(call.now) : holiday).Clone();
    row.Set("offerType", "Seasonal");
    // The id contains the number of Monday's day, so purchases of one weekend don't count against
    // the limit of the next.
    offers.Add(row, fmt::format("weekend_{}", monday / kDay), monday);
  }
  call.account.Section("store").Set("limitedTimeOffers", offers.running);
}

void RollShop(const Call& call) {
  auto interval = call.content.title.Object("MoneyTrees").Get<int64_t>("coolDownInterval");
  // Periods are counted from time zero, so they change at the same moment for everybody. With an
  // interval of 4 hours, hour 10 lies in period 2, whose offers expire at hour 12.
  int64_t period = call.now / interval;
  JSONObject remembered = call.account.Private(), store = call.account.Section("store");
  if (remembered.Has("shopPeriod") && remembered.Get<int64_t>("shopPeriod") == period) return;
  remembered.Set("shopPeriod", period);

  std::vector<JSONObject> rows = call.content.shop.Objects("persistent");
  std::vector<JSONObject> turns = call.content.shop.Objects("turns");
  if (!turns.empty()) {
    // The turns repeat in a circle: with three of them, period 7 shows the one at index 1.
    std::ranges::copy(turns[static_cast<size_t>(period) % turns.size()].Objects("offers"),
                      std::back_inserter(rows));
  }
  std::vector<JSONObject> offers;
  for (const JSONObject& row : rows) offers.push_back(ShopOffer(call, row, (period + 1) * interval));
  // Has to run before the new list is stored, since it compares with the old one.
  Announce(call, store.Objects("timeOffers"), offers);
  store.Set("timeOffers", offers);
}

void RollDecorGifts(const Call& call) {
  JSONObject plan = call.content.shop.Object("decorGifts"), remembered = call.account.Private();
  const auto props = plan.Get<std::vector<std::string>>("props");
  const int64_t length = plan.Get<int64_t>("days") * kDay, now = call.now / length;
  if (remembered.Has("decorTurn") && remembered.Get<int64_t>("decorTurn") == now) return;
  remembered.Set("decorTurn", now);
  std::vector<JSONObject> offers;
  // Covers the turn before, the present one and the next, but none below 0. With 7 days a turn,
  // day 30 lies in turn 4, so turns 3 to 5 are listed and turn 4 lasts from day 28 to 35. The list
  // of props must not be empty.
  for (int64_t turn = std::max<int64_t>(0, now - 1); turn <= now + 1; ++turn) {
    offers.push_back(JSONObject{{"offerId", fmt::format("decor_{}", turn)},
                                {"propId", props[static_cast<size_t>(turn) % props.size()]},
                                {"startTime", turn * length},
                                {"endTime", (turn + 1) * length},
                                {"enabled", true}});
  }
  call.account.document.Object("userData").Set("availableProps", offers);
}

bool IsDecorForMembers(const Content& content) {
  JSONObject enabled = content.title.Object("AmazonData").Object("enabled");
  return !enabled.Has("Android") || enabled.Get<bool>("Android");
}

// A persistent offer is found even after its expireTime. Availability is read as stored, not
// worked out again.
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
    // Worked out again, because the player may have learnt a skill or gained contractors since the
    // shop was rolled.
    offer.Set("available", IsAvailable(call, offer));
  }
  answer.Set("store", store);
  answer.Set("newAddedTimeOffers",
             JSONObject{{"timeOfferList", remembered.Get<std::vector<std::string>>("newOffers")},
                        {"firstTimeOffers", remembered.Get<std::vector<std::string>>("firstOffers")}});
  remembered.Remove("newOffers");
  remembered.Remove("firstOffers");
}

}  // namespace server
