/*
 * Merges the lists of buyers that two games tell about one house. JoinBuyers is the centre: it
 * drops buyers who have left, lets Meet note who brought the new ones, adds those the caller can't
 * know yet, and has MakeRoom cut the list. What it needs to tell news from departures lies below
 * the house's "work", and BeginListing empties that for each new listing. The house's update time
 * decides whose version of a buyer counts.
 */
#include "server/account/Buyers.h"

#include <algorithm>

#include "server/account/Houses.h"

namespace server {
namespace {

// What is remembered of a listing, below the house's "work":
//   buyers   everybody who has come, and whose game has brought him; "" as soon as both know him
//   wanted   those of them who were paid for
//   awaited  the players who have paid for one that hasn't come yet
JSONObject Remembered(const JSONObject& house, std::string_view what) {
  return house.Object("work").Object(what);
}

// Family and start time together identify a buyer, so he stays the same one when his offer
// changes.
std::string NameOf(const JSONObject& buyer) {
  return buyer.Text("familyID") + "/" + buyer.Text("offerStartTime");
}

// The result points into the vector and holds only as long as that isn't changed.
const JSONObject* Find(const std::vector<JSONObject>& buyers, const std::string& name) {
  auto found = std::ranges::find(buyers, name, NameOf);
  return found == buyers.end() ? nullptr : &*found;
}

int64_t ValueOf(const JSONObject& buyer) {
  return buyer.Get<int64_t>("offerValue");
}

// The lowest one of whom both know; else the lowest one, but nobody who was paid for.
void MakeRoom(const JSONObject& house, std::vector<JSONObject>& offers) {
  constexpr size_t kMostOffers = 7;
  const JSONObject bringers = Remembered(house, "buyers"), wanted = Remembered(house, "wanted");
  auto claim = [&](const JSONObject& buyer) {
    const std::string name = NameOf(buyer);
    return wanted.Has(name) ? 2 : bringers.Text(name).empty() ? 0 : 1;
  };
  // With the highest first, the search from the back meets the lowest offer first, and min_element
  // keeps the first of equal claims. Of eight offers, a 95 whom both know goes before a 90 whom
  // only one knows.
  std::ranges::stable_sort(offers, std::greater(), ValueOf);
  while (offers.size() > kMostOffers) {
    auto least = std::min_element(offers.rbegin(), offers.rend(), [&](const auto& one, const auto& other) {
      return claim(one) < claim(other);
    });
    // Only paid buyers are left, so the list stays longer than the limit.
    if (claim(*least) == 2) return;
    offers.erase(std::next(least).base());
  }
}

// Remembers who has brought the new ones, and for which of them he has paid.
void Meet(const Call& call, const JSONObject& house, const std::vector<JSONObject>& offers) {
  const std::string player = call.account.Code();
  JSONObject bringers = Remembered(house, "buyers"), awaited = Remembered(house, "awaited");
  const JSONObject* newest = nullptr;
  for (const JSONObject& buyer : offers) {
    const std::string name = NameOf(buyer);
    const bool isNew = !bringers.Has(name);
    // A new buyer gets the caller's code. When the other player tells of him too, the code becomes
    // "", and it stays so.
    if (isNew || bringers.Text(name) != player) bringers.Set(name, isNew ? player : "");
    if (isNew && (!newest || newest->Get<int64_t>("offerStartTime") <= buyer.Get<int64_t>("offerStartTime")))
      newest = &buyer;
  }
  // Without somebody new the payment stays open for a later list. Otherwise it goes to the buyer
  // who started last.
  if (!newest || !awaited.Has(player)) return;
  awaited.Remove(player);
  Remembered(house, "wanted").Set(NameOf(*newest), true);
}

}  // namespace

void BeginListing(JSONObject house) {
  for (std::string_view what : {"buyers", "wanted", "awaited"}) Remembered(house, what).Clear();
  house.Set("offers", std::vector<JSONValue>());
  house.Set("biddingWarStatus", 0);
}

bool IsListingOver(const Call& call, const JSONObject& house) {
  // The expiration tells one listing from another. It is compared only for a shared house and when
  // the request has it.
  const bool isOther = call.sharedHouse && call.request.Has("listExpiration") &&
                       call.request.Text("listExpiration") != house.Text("listExpiration");
  return !house.Get<bool>("isSelling") || isOther;
}

void TellEvenWhoIsAhead(const Call& call, JSONObject house) {
  constexpr std::string_view kTime = "lastUpdateOfferTimestamp";
  // One above both times: with 10 in the house and 12 in the request it becomes 13, so a list
  // still sent with 12 counts as behind.
  house.Set(kTime, std::max(house.Get<int64_t>(kTime), call.request.Get<int64_t>(kTime)) + 1);
}

void ExpectPaidBuyer(const Call& call, const JSONObject& house) {
  Remembered(house, "awaited").Set(call.account.Code(), true);
}

bool JoinBuyers(const Call& call, JSONObject house) {
  constexpr std::string_view kTime = "lastUpdateOfferTimestamp";
  const auto latest = house.Get<int64_t>(kTime),
             time = call.request.Has(kTime) ? call.request.Get<int64_t>(kTime) : latest + 1;
  // A caller who doesn't know of the war yet is behind, whatever his time says. A request without
  // a time counts as newer than the house.
  const bool isWar = call.request.Get<int>("biddingWarStatus") >= kAtWar,
             missesWar = !isWar && house.Get<int>("biddingWarStatus") >= kAtWar,
             isBehind = missesWar || time < latest;
  const std::vector<JSONObject> known = house.Objects("offers"), told = Offers(call.request);
  const JSONObject bringers = Remembered(house, "buyers"), wanted = Remembered(house, "wanted");

  std::vector<JSONObject> offers = told;
  // This has to come before Meet, which enters new names among the bringers: they would then look
  // like buyers who have left.
  std::erase_if(offers, [&](const JSONObject& buyer) {  // who has gone meanwhile
    return bringers.Has(NameOf(buyer)) && !Find(known, NameOf(buyer));
  });
  Meet(call, house, offers);
  for (JSONObject& buyer : offers) {
    const JSONObject* same = Find(known, NameOf(buyer));
    if (same && isBehind) buyer = *same;
  }
  for (const JSONObject& buyer : known) {
    const std::string name = NameOf(buyer), bringer = bringers.Text(name);
    // A buyer missing from an up-to-date list is kept only if the partner alone has brought him,
    // and during a war only if he was paid for as well. Otherwise the caller's game has let him
    // go.
    const bool isNews = !bringer.empty() && bringer != call.account.Code() && (!isWar || wanted.Has(name));
    if (!Find(told, name) && (isBehind || isNews)) offers.push_back(buyer);
  }
  MakeRoom(house, offers);

  house.Set("offers", offers);
  if (!isBehind) house.Set(kTime, time);
  // The caller's list lacks something or has too much, so the time moves past his own. The
  // comparison includes the order, which MakeRoom has set by value.
  if (!isWar && !missesWar && !std::ranges::equal(offers, told, {}, NameOf, NameOf))
    TellEvenWhoIsAhead(call, house);
  return !isBehind;
}

}  // namespace server
