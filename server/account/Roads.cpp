/*
 * Counts sold houses on two roads of reward cards in each city and hands out the cards. A sale
 * raises "soldHouseCount", from which "milestonesUnlocked" is worked out; collecting moves a
 * counter of its own up to that number and passes the card to Grant. Sales count on the city road
 * until its last card is fetched, and on the house road after that. The house road runs in
 * seasons, and ending one pays the waiting cards before the season and the counts change. Helpers
 * take "info" by value, yet change the account, because copies of a JSONObject share their
 * content.
 */
#include "server/account/Roads.h"

#include <algorithm>

#include "server/account/Rewards.h"
#include "server/account/Store.h"
#include "server/core/Days.h"

namespace server {
namespace {

JSONObject CityInfo(const Account& account, const std::string& city) {
  return account.Section("cityUnlockProgression").Object(city).Object("basicInfo");
}

JSONObject HouseInfo(const Account& account, const std::string& city) {
  return account.Section("houseProgressionRoad")
      .Object("houseProgressionRoad")
      .Object(city)
      .Object("basicInfo");
}

std::vector<JSONObject> CityCards(const Call& call, const std::string& city) {
  return call.content.title.Object("CityUnlockProgression").Objects(city);
}

// The house road's seasons follow each other in the table; before the first one its cards count already.
JSONObject Season(const Call& call) {
  std::string id = call.account.Section("houseProgressionRoad").Object("generalInfo").Text("seasonId");
  std::vector<JSONObject> seasons = call.content.houseRoad.Objects("seasons");
  auto found =
      std::ranges::find(seasons, id, [](const JSONObject& season) { return season.Text("seasonId"); });
  // A season that is no longer in the table is treated like none at all. The table needs at least
  // one season.
  return found == seasons.end() ? seasons.at(0) : *found;
}

// Capital on the cards of later cities is worth more.
std::vector<JSONObject> HouseCards(const Call& call, const std::string& city) {
  // A city's place in the list is its level. A name that isn't there gives the length of the list,
  // which ScaledCapital clamps to the last city.
  auto place = std::ranges::find(call.content.cities, city) - call.content.cities.begin();
  // Without the clone the scaled amounts would be written into the shared table and scaled again
  // by the next call: at a factor of 2, 1000 would become 2000, then 4000.
  std::vector<JSONObject> cards = Season(call).Clone().Objects("rewards");
  ScaleCapital(call.content, static_cast<int>(place), cards);
  return cards;
}

// The unlocked count is worked out anew from the sales, so one sale can reach several cards. With
// cards at 1, 3, 3 and 7 houses, the third sale gives 3. The count later serves as a limit for
// indexes, so the cards must stand in rising order of "amountToUnlock".
void Count(JSONObject info, const std::vector<JSONObject>& cards) {
  Increase(info, "soldHouseCount");
  auto sold = info.Get<int>("soldHouseCount");
  auto isReached = [sold](const JSONObject& card) { return card.Get<int>("amountToUnlock") <= sold; };
  info.Set("milestonesUnlocked", std::ranges::count_if(cards, isReached));
}

// Houses without a premium card don't hold up those behind them, once they are reached.
void PassWithoutPremium(JSONObject info, const std::vector<JSONObject>& cards) {
  auto next = info.Get<size_t>("premiumMilestonesCollected");
  // The unlocked count may be from a longer table, and must not lead behind the end of this one.
  const size_t reached = std::min(info.Get<size_t>("milestonesUnlocked"), cards.size());
  while (next < reached && !cards[next].IsObject("premiumReward")) ++next;
  // With 4 cards reached, a counter at 1 and a premium reward on the card at index 3 but not on
  // those at 1 and 2, the counter moves to 3. It stops at the reached count even if the next card
  // has none.
  info.Set("premiumMilestonesCollected", next);
}

// The next card, when it is reached and there is one.
std::optional<JSONObject> TakeCard(JSONObject info, std::string_view counter,
                                   const std::vector<JSONObject>& cards) {
  // The counter is also the index of the next card: after 2 collected cards, the third is at index
  // 2. The second check covers a table with fewer cards than were unlocked.
  auto collected = info.Get<int>(counter);
  if (collected >= info.Get<int>("milestonesUnlocked") || collected >= static_cast<int>(cards.size()))
    return {};
  info.Set(counter, collected + 1);
  return cards[static_cast<size_t>(collected)];
}

std::optional<JSONObject> TakeHouseCard(const Call& call, const std::string& city, bool isPremium) {
  JSONObject info = HouseInfo(call.account, city);
  std::vector<JSONObject> cards = HouseCards(call, city);
  if (!isPremium) return TakeCard(info, "milestonesCollected", cards);
  // Cards without a premium reward are passed before taking, so that the card taken has one, and
  // again afterwards, so that the game sees the counter at the next premium card or at the reached
  // count.
  PassWithoutPremium(info, cards);
  std::optional<JSONObject> card = TakeCard(info, "premiumMilestonesCollected", cards);
  PassWithoutPremium(info, cards);
  // A card is itself the free reward; the premium one is nested in it.
  return card ? std::optional(card->Object("premiumReward")) : std::nullopt;
}

void AddCard(const Call& call, const std::optional<JSONObject>& card, const JSONObject& info,
             JSONObject answer) {
  // Without a card the game still gets both fields, the reward being an empty object. The store is
  // added after granting, which may have changed it.
  answer.Set("returnReward", card ? Grant(call, *card) : JSONObject());
  answer.Set("updatedUserProgressionData", JSONObject{{"basicInfo", info}});
  if (card) AddStore(call, answer);
}

// What the player has earned in the season and not fetched.
void GrantWaitingCards(const Call& call) {
  // Each card taken raises its counter, so the inner loop ends at the reached count. The reward
  // objects are dropped here; what counts is the change to the account.
  for (const std::string& city : call.content.cities) {
    for (bool isPremium : {false, true}) {
      while (std::optional<JSONObject> card = TakeHouseCard(call, city, isPremium)) Grant(call, *card);
    }
  }
}

void BeginSeason(const Call& call, const JSONObject& season) {
  JSONObject info = call.account.Section("houseProgressionRoad").Object("generalInfo");
  info.Set("seasonId", season.Text("seasonId"));
  info.Set("versionNumber", season.Text("versionNumber"));
  info.Set("startTime", call.now);
  // Seasons end at midnight. One of 7 days that begins 6 hours before midnight lasts 7 days and 6
  // hours.
  info.Set("endTime", NextMidnight(call.now) + season.Get<int64_t>("days") * kDay);
}

}  // namespace

const std::string& NewestCity(const Call& call) {
  return call.content.cities.at(static_cast<size_t>(call.account.HouseLevel()));
}

JSONObject CountOnRoad(const Call& call, const std::string& city) {
  JSONObject info = CityInfo(call.account, city);
  // The flag is set when the last city card is fetched, not when it is reached. Houses sold in
  // between still count on the city road.
  bool isOpen = !info.Get<bool>("unlockHouseProgressionRoad");
  if (isOpen) {
    Count(info, CityCards(call, city));
  } else {
    info = HouseInfo(call.account, city);
    std::vector<JSONObject> cards = HouseCards(call, city);
    Count(info, cards);
    PassWithoutPremium(info, cards);
  }
  return {{"type", isOpen ? "cityUnlockProgress" : "houseProgressionRoad"},
          {"tierDetails", JSONObject{{"basicInfo", info}}}};
}

void CollectCityCard(const Call& call, const std::string& city, JSONObject answer) {
  JSONObject info = CityInfo(call.account, city);
  std::vector<JSONObject> cards = CityCards(call, city);
  std::optional<JSONObject> card = TakeCard(info, "milestonesCollected", cards);
  // Must come after TakeCard, which has raised the counter in this same info: with 5 cards,
  // fetching the fifth makes it 5 and opens the house road.
  bool isLast = info.Get<size_t>("milestonesCollected") >= cards.size();
  info.Set("unlockHouseProgressionRoad", isLast);
  AddCard(call, card, info, answer);
}

void CollectHouseCard(const Call& call, const std::string& city, bool isPremium, JSONObject answer) {
  std::optional<JSONObject> card = TakeHouseCard(call, city, isPremium);
  AddCard(call, card, HouseInfo(call.account, city), answer);
}

JSONObject HouseRoad(const Call& call) {
  JSONObject road;
  for (const std::string& city : call.content.cities) {
    road.Set(city, JSONObject{{"rewards", HouseCards(call, city)}});
  }
  return road;
}

void EndHouseRoadSeason(const Call& call) {
  // Has to come first: the cards are looked up by the season's id and the counts, and both are
  // replaced below.
  GrantWaitingCards(call);
  JSONObject section = call.account.Section("houseProgressionRoad");
  JSONObject info = section.Object("generalInfo");
  std::vector<JSONObject> seasons = call.content.houseRoad.Objects("seasons");
  std::string ended = info.Text("seasonId");
  auto place =
      std::ranges::find(seasons, ended, [](const JSONObject& season) { return season.Text("seasonId"); });
  // After the last season the first one follows again, as it does when the ended one isn't in the
  // table any more.
  const JSONObject& next =
      place == seasons.end() || place + 1 == seasons.end() ? seasons.at(0) : *(place + 1);

  BeginSeason(call, next);
  for (const std::string& city : call.content.cities) {
    for (std::string_view count :
         {"soldHouseCount", "milestonesUnlocked", "milestonesCollected", "premiumMilestonesCollected"}) {
      HouseInfo(call.account, city).Set(count, 0);
    }
  }
  // Kept in the account until TakeSeasonEnded reads and removes it.
  call.account.Private().Set("seasonEnded", true);
}

void SettleHouseRoad(const Call& call) {
  auto end = call.account.Section("houseProgressionRoad").Object("generalInfo").Get<int64_t>("endTime");
  if (end == 0) {
    BeginSeason(call, Season(call));  // the first one; houses sold before it count
  } else if (end <= call.now) {
    // However long the player was away, he moves on by one season, which starts now.
    EndHouseRoadSeason(call);
  }
}

void MendPremiumCounts(const Call& call) {
  for (const std::string& city : call.content.cities) {
    JSONObject info = HouseInfo(call.account, city);
    const int reached = info.Get<int>("milestonesUnlocked");
    // A counter of 6 with 4 cards unlocked goes back to 4. One that was not ahead stays, and may
    // then move past cards without a premium reward.
    info.Set("premiumMilestonesCollected", std::min(info.Get<int>("premiumMilestonesCollected"), reached));
    PassWithoutPremium(info, HouseCards(call, city));
  }
}

void OpenPassedFeatures(const Call& call) {
  const JSONObject features = call.account.Profile().Object("featureUnlocks");
  for (const std::string& city : call.content.cities) {
    const std::vector<JSONObject> cards = CityCards(call, city);
    const auto passed =
        std::min(CityInfo(call.account, city).Get<size_t>("milestonesCollected"), cards.size());
    for (size_t i = 0; i < passed; ++i) {
      const std::string feature = cards[i].Text("subType");
      // Other kinds of reward on passed cards are not made up for. Features that are open already
      // are skipped, since GrantFeature would bring their extras again.
      if (cards[i].Text("type") == "feature" && !features.Get<bool>(feature)) GrantFeature(call, feature);
    }
  }
}

bool TakeSeasonEnded(const Account& account) {
  bool ended = account.Private().Get<bool>("seasonEnded");
  account.Private().Remove("seasonEnded");
  return ended;
}

}  // namespace server
