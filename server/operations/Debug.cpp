// What the debug panel and tests ask for. Each changes the stored account and answers as a login does.
#include "server/operations/Debug.h"

#include <algorithm>

#include "engine/crypto/Hash.h"
#include "server/account/Accounts.h"
#include "server/account/Appraisal.h"
#include "server/account/EventCalendar.h"
#include "server/account/Houses.h"
#include "server/account/Ladders.h"
#include "server/account/Rewards.h"
#include "server/account/Roads.h"
#include "server/account/Skills.h"
#include "server/account/Squads.h"
#include "server/account/Wallet.h"
#include "server/core/Days.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

// An explicit 0 counts as given, because the field's presence is tested and not its value. The
// number comes back without a range, so callers that need one clamp it themselves.
int64_t Number(const Call& call, std::string_view name, int64_t otherwise) {
  return call.request.Has(name) ? call.request.Get<int64_t>(name) : otherwise;
}

// A call without houseIndex means the city of the player's house level. Numbers outside the range
// are moved to its nearest end and not refused: -1 becomes 0.
int City(const Call& call) {
  int64_t city = Number(call, "houseIndex", call.account.HouseLevel());
  return static_cast<int>(std::clamp<int64_t>(city, 0, call.content.LastCity()));
}

// The houses that the call means: one, or all.
std::vector<JSONObject> Houses(const Call& call) {
  std::vector<JSONObject> houses = call.account.Section("houseData").Objects("houses");
  // A named city replaces the whole list with its one house. The filter below still applies, so an
  // unowned lot gives an empty list and the loops over it do nothing.
  if (call.request.Has("houseIndex")) houses = {HouseIn(call.account, City(call))};
  std::erase_if(houses, [](const JSONObject& house) { return !IsOwned(house); });
  return houses;
}

void RemoveHouse(Call& call) {
  // The city keeps its place and gets an empty lot, so the houses of other cities don't move.
  SetHouseIn(call.account, City(call), EmptyLot());
}

// The first house for sale in the newest city, unless the call names another.
void AddHouse(Call& call) {
  constexpr int kFirstForSale = 9;
  // Each city has three neighborhood numbers, counted from 1, and this is the first of them: city
  // 0 gets 1, city 2 gets 7.
  int city = City(call), neighborhood = city * 3 + 1;
  JSONObject wanted = call.request;
  if (!wanted.Has("template")) wanted.Set("template", "House01");
  if (!wanted.Has("houseOwned")) {
    wanted.Set("houseOwned", JSONObject{{"x", neighborhood}, {"y", kFirstForSale}});
  }
  // The price table counts from 0 and neighborhoods from 1, so city 2, with neighborhood 7, reads
  // entry 6. The entry is looked up even if the call names its own price.
  int64_t usual = call.content.housePrices.at(static_cast<size_t>(neighborhood) - 1);
  SetHouseIn(call.account, city, NewHouse(wanted, Number(call, "price", usual)));
}

void GiveCapital(Call& call) {
  Give(call.account, Currency::Capital, Number(call, "amount", 100'000));
}
void GiveHearts(Call& call) {
  Give(call.account, Currency::Hearts, Number(call, "amount", 500));
}
void GiveTickets(Call& call) {
  // Tickets are kept with the mini-games and not in the wallet, so this doesn't go through Give.
  Increase(call.account.Section("miniGameData"), "tickets", Number(call, "amount", 20));
}

void FillElbowGrease(Call& call) {
  // The cap belongs to the house level that the account has now. SetHouseLevel therefore has to
  // store the new level before it calls this.
  SetBalance(call.account, Currency::ElbowGrease,
             call.content.Progression(call.account.HouseLevel()).Get<int64_t>("maxCap"));
}

void SetBalances(Call& call) {
  JSONObject wallet = call.account.document.Object("wallet");
  // Each amount defaults to the one in the wallet, so a currency that the call doesn't name keeps
  // its balance. Negative amounts become 0.
  for (std::string_view name : {"ch", "sw", "ht"})
    wallet.Set(name, std::max<int64_t>(0, Number(call, name, wallet.Get<int64_t>(name))));
}

void FinishJobs(Call& call) {
  for (const JSONObject& house : Houses(call)) {
    for (JSONObject job : house.Objects("workers")) {
      // Jobs that are over already keep their own deadline. The others end at this very moment, so
      // for a second call at the same time they count as over.
      if (job.Get<int64_t>("deadLines") <= call.now) continue;
      job.Set("deadLines", std::to_string(call.now));
      job.Set("hadEvents", "2");
    }
  }
}

// A mended problem or improvement has a negative type.
void Mend(JSONObject house, std::string_view list) {
  std::vector<JSONObject> entries = house.Objects(list);
  // The absolute value makes this repeatable: 4 becomes -4, and -4 stays -4 where a plain change
  // of sign would break it again.
  for (JSONObject entry : entries) entry.Set("z", -std::abs(entry.Get<int>("z")));
}

void RenovateHouse(Call& call) {
  for (JSONObject house : Houses(call)) {
    for (JSONObject renovation : house.Objects("renovations")) {
      std::string collection = renovation.Text("c");
      // Only the leading letter goes and the rest of the name stays: "d12" becomes "12".
      if (collection.starts_with('d')) renovation.Set("c", collection.substr(1));
    }
    Mend(house, "problemAreas");
    Mend(house, "needImprovements");
    house.Set("renovated", true);
    // This comes after the marks above, so that it works on the house as renovated. MakeOffers
    // calls it likewise after its new offers are stored.
    BelieveOffers(house);
  }
}

// Only the value, the family and the times differ between offers. Families count from 1, so number
// 0 becomes family 1, and each offer stands for one day from now.
JSONObject Offer(const Call& call, int64_t value, int number) {
  return {{"offerValue", value},
          {"familyID", number + 1},
          {"offerStartTime", call.now},
          {"offerEndTime", call.now + kDay},
          {"familySizeCharacteristics", 1},
          {"jobCharacteristics", 2},
          {"lifestyle1Characteristics", 0},
          {"lifestyle2Characteristics", 3},
          {"aestheticsCharacteristics", 2},
          {"score", std::vector<int>{1, 1, 1, 1}},
          {"offerBonus", 0},
          {"currentOfferState", 0},
          {"isReviewed", false},
          {"iconCode", ""},
          {"biddingWarStatus", 0},
          {"preBiddingWarIncCount", 0}};
}

void MakeOffers(Call& call) {
  for (JSONObject house : Houses(call)) {
    if (!house.Get<bool>("isSelling")) continue;
    // The usual value is the investment and a tenth more, in whole numbers: 200000 gives 220000.
    // It is worked out for each house, while a value in the call holds for all of them.
    int64_t value = Number(call, "value", house.Get<int64_t>("investment") * 11 / 10);
    std::vector<JSONObject> offers;
    int64_t count = std::clamp<int64_t>(Number(call, "count", 7), 0, 7);
    // The test comes before the decrement, so i runs from count - 1 down to 0. With seven offers
    // on 220000 the first is 220000 + 6 * 220000 / 100 = 233200, and the last is 220000 itself. A
    // count of 0 leaves an empty list.
    for (int64_t i = count; i-- > 0;)  // the best one first
      offers.push_back(Offer(call, value + i * value / 100, static_cast<int>(i)));
    // The new list takes the place of the old one, so earlier offers are gone.
    house.Set("offers", offers);
    BelieveOffers(house);
  }
}

void SetHouseLevel(Call& call) {
  int last = call.content.LastCity();
  // Without a level the player moves up by one, and stays where he is in the last city.
  int64_t level = std::clamp<int64_t>(Number(call, "level", call.account.HouseLevel() + 1), 0, last);
  call.account.Profile().Set("houseLvl", level);
  call.account.Section("soldList").Set("vector2List", std::vector<JSONValue>());
  // Both ends are included, so level 3 writes cities 0 to 3. The list of sold houses has been
  // emptied before this.
  for (int city = 0; city <= level; ++city) SetHouseIn(call.account, city, HouseIn(call.account, city));
  FillElbowGrease(call);
}

void FinishSeason(Call& call) {
  EndHouseRoadSeason(call);
}

void FinishEvent(Call& call) {
  FinishLadders(call);
  // The prefix names the function of the outer namespace, which takes a kind of event, and not the
  // one being defined here.
  server::FinishEvent(call, EventKind::Ladder);
  server::FinishEvent(call, EventKind::Mini);
}
void StartEvent(Call& call) {
  const std::string type = call.request.Text("eventType");
  // Whatever runs is ended first, so that the new event doesn't start beside an old one. An empty
  // type means the profit ladder.
  FinishEvent(call);
  server::StartEvent(call, type.empty() ? "profitLadderEvent" : type);
}

void UnlockFeatures(Call& call) {
  // Only the names are taken from the test player's unlocks. The values stored beside them play no
  // part.
  for (const std::string& feature :
       call.content.testPlayer.Object("userData").Object("profile").Object("featureUnlocks").Names()) {
    GrantFeature(call, feature);
  }
}

void UnlockSkills(Call& call) {
  for (const std::string& skill : call.content.skills.Names()) GainSkill(call, skill);
}

void SetWorkers(Call& call) {
  // Without a count one contractor is added. With 20 already there, 21 is cut back to 20.
  int64_t count = std::clamp<int64_t>(Number(call, "count", call.account.Contractors() + 1), 1, 20);
  call.account.Section("houseData").Set("numberOfWorkers", std::to_string(count));
}

// The offset lies in a document of the server and not in the account, so it isn't tied to the
// player who calls. Moves add up. The call's own time has to move too, or Settle and the reply
// would still work with the old one.
void MoveClock(Call& call, int64_t by) {
  Increase(call.documents.FindOrAdd("meta", "clock"), "offset", by);
  call.now += by;
  Settle(call);
}
void NextDay(Call& call) {
  // At 22:00 this moves the clock by two hours, exactly onto midnight.
  MoveClock(call, NextMidnight(call.now) - call.now);
}
// Of the two functions of this name, only this one fits the parameter of Debug, so the table's row
// picks it without a cast.
void MoveClock(Call& call) {
  MoveClock(call, Number(call, "ms", kHour));
}

void PatchAccount(Call& call) {
  Merge(call.account.document, call.Record("patch"));
}

// The tables that every client gets, until the backend starts again.
void PatchTitleData(Call& call) {
  Merge(call.content.title, call.Record("patch"));
}

void GiveGuildCapital(Call& call) {
  Squad squad = SquadOfCall(call);
  squad.SetCapital(squad.Capital() + Number(call, "amount", 100'000));
}

void ResetPlayer(Call& call) {
  ResetAccount(call);
}

void LoadPlayer(Call& call) {
  std::string file = call.request.Text("file");
  // The name is checked before the reset, so a wrong one leaves the account as it was. An empty
  // name means the test player, who is laid over a fresh account.
  Require(file.empty() || file == "test-player.json" || file == "new-player.json", "there is no such player");
  ResetAccount(call);
  if (file != "new-player.json") LayOver(call.account, call.content.testPlayer);
}

void FailNext(Call& call) {
  JSONObject failure = call.request.Clone();
  // What is left after the caller's own fields is the plan itself: ThrowPlannedFailure reads
  // "status", "errorType" and "http" from it, and LosesAnswer reads "lost". The fields are removed
  // from a clone, so the path can still be read from the request below.
  for (std::string_view own : {"playerId", "udid", "token", "path"}) failure.Remove(own);
  std::string path = call.request.Text("path");
  call.failures.Set(OperationPath(path), failure);
}

void Seed(Call& call) {
  // Equal seeds make the later draws from call.random repeat, such as the choice of squads in
  // SomeGuilds.
  call.random.Seed(call.request.Get<uint64_t>("value"));
}

// Turns a plain change into a handler that fits the table. The switch and the token are checked
// before anything changes, and the reply is built afterwards, so it shows the changed account.
template <void (*change)(Call&)>
JSONObject Debug(Call& call) {
  Require(call.settings.debug && engine::SameSecret(call.request.Text("token"), call.settings.debugToken),
          "debug operations are off");
  change(call);
  return LoginReply(call);
}

// The check of the token lives in Debug, so a row that named its function directly would run
// without it.
constexpr Operation kRows[] = {
    {"debug/removeHouse", Panel::None, Debug<RemoveHouse>},
    {"debug/addHouse", Panel::None, Debug<AddHouse>},
    {"debug/giveCapital", Panel::None, Debug<GiveCapital>},
    {"debug/giveHearts", Panel::None, Debug<GiveHearts>},
    {"debug/giveGuildCapital", Panel::None, Debug<GiveGuildCapital>},
    {"debug/giveTickets", Panel::None, Debug<GiveTickets>},
    {"debug/fillElbowGrease", Panel::None, Debug<FillElbowGrease>},
    {"debug/setBalances", Panel::None, Debug<SetBalances>},
    {"debug/finishJobs", Panel::None, Debug<FinishJobs>},
    {"debug/renovateHouse", Panel::None, Debug<RenovateHouse>},
    {"debug/makeOffers", Panel::None, Debug<MakeOffers>},
    {"debug/setHouseLevel", Panel::None, Debug<SetHouseLevel>},
    {"debug/unlockFeatures", Panel::None, Debug<UnlockFeatures>},
    {"debug/unlockSkills", Panel::None, Debug<UnlockSkills>},
    {"debug/setWorkers", Panel::None, Debug<SetWorkers>},
    {"debug/finishSeason", Panel::None, Debug<FinishSeason>},
    {"debug/startEvent", Panel::None, Debug<StartEvent>},
    {"debug/finishEvent", Panel::None, Debug<FinishEvent>},
    {"debug/nextDay", Panel::None, Debug<NextDay>},
    {"debug/moveClock", Panel::None, Debug<MoveClock>},
    {"debug/patchAccount", Panel::None, Debug<PatchAccount>},
    {"debug/patchTitleData", Panel::None, Debug<PatchTitleData>},
    {"debug/loadPlayer", Panel::None, Debug<LoadPlayer>},
    {"debug/resetPlayer", Panel::None, Debug<ResetPlayer>},
    {"debug/failNext", Panel::None, Debug<FailNext>},
    {"debug/seed", Panel::None, Debug<Seed>},
};

}  // namespace

void ThrowPlannedFailure(const Call& call) {
  JSONObject failures = call.failures;
  if (!failures.Has(call.path)) return;
  JSONObject planned = failures.Object(call.path);
  // Plans with "lost" are left to LosesAnswer, because their operation has to be carried out
  // first.
  if (planned.Has("lost")) return;
  // The plan has to go before the throw, or every later call of this path would fail as well.
  failures.Remove(call.path);
  std::string status = planned.Has("status") ? planned.Text("status") : "_FAILED";
  // Unless the plan says otherwise, the refusal travels with HTTP status 200 and shows only in the
  // answer's own status.
  throw Refused("planned", status, planned.Text("errorType"),
                planned.Has("http") ? planned.Get<int>("http") : 200);
}

bool LosesAnswer(const Call& call) {
  JSONObject failures = call.failures;
  if (!failures.Has(call.path) || !failures.Object(call.path).Has("lost")) return false;
  // With "lost" at 2, the first call leaves 1 and the second removes the plan. Both lose their
  // answers, and the third call is answered again.
  Increase(failures.Object(call.path), "lost", -1);
  if (failures.Object(call.path).Get<int>("lost") < 1) failures.Remove(call.path);
  return true;
}

const Area kDebug(kRows);

}  // namespace server
