/*
 * Lets two partners of a squad work on one house with the operations made for a player's own.
 * RunInSharedHouse finds the house, corrects the place of the job, puts the squad's capital into
 * the caller's wallet, runs the operation and swaps the capital back. Buying and selling happen
 * inside such a run, so the capital that they see in the wallet is the squad's. The house is a
 * document of its own, and the group in the squad holds its id, which leads both partners to it.
 */
#include "server/account/SharedHouses.h"

#include <algorithm>

#include "server/Realtime.h"
#include "server/account/Houses.h"
#include "server/account/Leagues.h"
#include "server/account/Pace.h"
#include "server/account/Skills.h"
#include "server/account/Squads.h"
#include "server/account/Wallet.h"
#include "server/core/Days.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

// Its own capital again when the squad's isn't needed any more. What the player may have set by records of
// his purse is none of the squad's business.
class SquadsPurse {
 public:
  // The player's own values must be read before the squad's capital overwrites them. Members are
  // initialised in the order of their declaration, so the wallet and the profile have to stay
  // declared before the values read from them.
  SquadsPurse(const Account& account, Squad& squad)
      : wallet_(account.document.Object("wallet")),
        profile_(account.Profile()),
        squad_(squad),
        own_(wallet_.Get<JSONValue>("ch")),
        largest_(profile_.Get<JSONValue>("largestCapital")) {
    wallet_.Set("ch", squad.Capital());
  }
  // The wallet is read for the squad before the player's capital goes back in. If he has 500, the
  // squad 9000 and the work costs 2000, the squad is left with 7000 and he has his 500 again.
  void GiveBack() {
    squad_.SetCapital(wallet_.Get<int64_t>("ch"));
    wallet_.Set("ch", own_);
    profile_.Set("largestCapital", largest_);
  }

 private:
  JSONObject wallet_, profile_;
  Squad& squad_;
  JSONValue own_, largest_;
};

}  // namespace

std::optional<JSONObject> SharedHouseOfCaller(Call& call) {
  std::optional<Squad> squad = Squad::OfCaller(call);
  std::optional<JSONObject> group = squad ? squad->GroupOf(call.account.Code()) : std::nullopt;
  if (!group || group->Text("houseUniqueId").empty()) return std::nullopt;
  return call.documents.Find("sharedHouse", group->Text("houseUniqueId"));
}

std::optional<JSONObject> FindSharedHouse(Call& call) {
  std::optional<JSONObject> house = SharedHouseOfCaller(call);
  const std::string meant = call.request.Text("houseUniqueId");
  // A request that names no house means the one that the caller shares.
  return house && (meant.empty() || meant == house->Text("houseUniqueId")) ? house : std::nullopt;
}

void FindPlaceOfJob(const Call& call, const JSONObject& house) {
  JSONObject request = call.request;
  if (!request.Has("renovationIndex")) return;
  const JSONObject there = JobOf(call, house);
  const std::string place = request.Text("renovationIndex"), player = call.account.Code();
  const bool begins = request.Has("renovation");
  const std::string meant = begins ? NameOfJob(call.Record("renovation"), player) : request.Text("job");
  const bool isOlderGame = meant.empty();
  // An older game names no job, so its own job in the place it asked for settles the matter, even
  // if that job is over.
  if (isOlderGame && there.Text("playerCode") == player) return;

  const std::vector<JSONObject> jobs = house.Objects("workers");
  auto found = std::ranges::find_if(jobs, [&](const JSONObject& job) {
    const std::string owner = job.Text("playerCode");
    return IsRunning(job) && (isOlderGame ? owner == player && job.Text("askedPlace") == place
                                          : NameOfJob(job, owner) == meant);
  });
  // Nothing needs to move when a new job finds its place free. An older game's request is left
  // alone too if no running job of its own was begun under that place.
  if (found == jobs.end() && (isOlderGame || (begins && !IsRunning(there)))) return;
  // Say the partner's job runs in place 0 and the caller begins one there too. His job isn't found
  // and the place is taken, so the first place without a running job is used, perhaps 1.
  if (found == jobs.end()) found = std::ranges::find_if_not(jobs, IsRunning);
  request.Set("renovationIndex", std::to_string(found - jobs.begin()));
  // Keeps the place that the game believes in, by which an older one finds its job again above.
  request.Set("askedPlace", place);
}

JSONObject RunInSharedHouse(Call& call, const Operation& operation) {
  std::optional<Squad> squad = Squad::OfCaller(call);
  if (!squad) return operation.run(call);  // which finds no house
  call.sharedHouse = FindSharedHouse(call);
  if (call.sharedHouse) FindPlaceOfJob(call, *call.sharedHouse);
  SquadsPurse purse(call.account, *squad);
  JSONObject answer = operation.run(call).Clone();  // it may show the purse as it is now
  if (call.sharedHouse) {
    RequireReadable(*call.sharedHouse);
    Increase(*call.sharedHouse, "calls");  // a game takes no news that are the same as the last
  }
  // The house is looked up anew because the operation may have ended the group's hold on it. A
  // house bought in this run isn't in call.sharedHouse, so BuySharedHouse reports that change
  // itself.
  if (call.sharedHouse && FindSharedHouse(call))  // it has not been sold
    call.changes.push_back(
        {"sharedHouses/" + call.sharedHouse->Text("houseUniqueId"), call.sharedHouse->Clone()});
  // Must come before the balances are read, so that the answer shows the player's own capital and
  // the squad's new one.
  purse.GiveBack();
  if (answer.Has("userVirtualCurrency")) {  // the game shows both purses
    answer.Set("userVirtualCurrency", Balances(call.account));
    answer.Set("squadCapital", squad->Capital());
  }
  return answer;
}

JSONObject BuySharedHouse(Call& call, int64_t price) {
  Squad squad = SquadOfCall(call);
  std::optional<JSONObject> group = squad.GroupOf(call.account.Code());
  bool arePaired = group && group->Get<std::vector<JSONValue>>("groupMembers").size() == 2;
  Require(arePaired, "the house needs two partners");
  if (!group->Text("houseUniqueId").empty()) throw Refused("the partner has bought it already", "_BOUGHT");
  const JSONObject wanted = EventHouse(call);
  Require(call.request.Text("template") == wanted.Text("template") &&
              call.request.Object("houseOwned").Get<int>("x") == wanted.Get<int>("neighborhood"),
          "this season has another house");
  Require(HadTimeFor(call, Pastime::BuyHouse), "nobody buys houses so quickly");
  // Comes after the other conditions, so that a refused purchase costs the squad nothing.
  Require(Take(call.account, Currency::Capital, price), "the squad has not enough capital");

  const std::string group_id = group->Text("groupId"), id = SharedName(squad.Id(), group_id);
  JSONObject house = BoughtHouse(call, price);
  house.Set("houseUniqueId", id);
  house.Set("isSharedHouse", true);
  house.Set("sharedHouseExpiration", Season(call).Get<int64_t>("endTime"));
  RequireReadable(house);
  call.documents.Put("sharedHouse", id, house);
  call.changes.push_back({"sharedHouses/" + id, house.Clone()});
  // From here on both partners find the house through their group, and a second purchase is
  // refused.
  squad.SetGroup(group_id, {{"eventStatus", "_ACTIVE"}, {"houseUniqueId", id}});
  return Success({{"houseUniqueId", id}});
}

int64_t LeastSharedPrice(Call& call) {
  const Squad squad = SquadOfCall(call);
  return squad.Refund(squad.GroupOf(call.account.Code()).value().Text("groupId"));
}

void SellSharedHouse(Call& call, int64_t profit) {
  Squad squad = SquadOfCall(call);
  const JSONObject group = squad.GroupOf(call.account.Code()).value();
  if (SeasonOn(call.now) == "winter") {
    // The partner's account isn't at hand here, so a note is left under each one's code, and
    // SeasonalColors turns it into a gift when that player calls.
    for (const std::string& partner : group.Get<std::vector<std::string>>("groupMembers"))
      call.documents.Put("winterColor", partner, {{"isDue", true}});
  }
  squad.FinishHouse(group.Text("groupId"), "_COMPLETED", profit);
}

std::vector<JSONObject> SeasonalColors(Call& call) {
  const JSONObject remembered = call.account.Private();
  if (call.documents.Find("winterColor", call.account.Code())) {
    // The note goes even if no colour is found, so it is redeemed once. The colour itself is
    // remembered in the account and returned with the earlier ones.
    call.documents.Remove("winterColor", call.account.Code());
    if (std::optional<JSONObject> color = FindWinterColor(call)) Append(remembered, "seasonalColors", *color);
  }
  return remembered.Objects("seasonalColors");
}

}  // namespace server
