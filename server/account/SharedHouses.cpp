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
  SquadsPurse(const Account& account, Squad& squad)
      : wallet_(account.document.Object("wallet")),
        profile_(account.Profile()),
        squad_(squad),
        own_(wallet_.Get<JSONValue>("ch")),
        largest_(profile_.Get<JSONValue>("largestCapital")) {
    wallet_.Set("ch", squad.Capital());
  }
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

// Where the partner's contractor works nobody else can do anything but help him to end sooner. Both may also
// have chosen the same free place at once: the later one's job gets another, and for a moment his game still
// calls it by the first one. His next job may have been meant for the place that it has got.
void LeaveJobsAlone(const Call& call, const JSONObject& house) {
  if (!call.request.Has("renovationIndex")) return;
  constexpr int64_t kUntilHeard = 2'000;
  JSONObject request = call.request, moved = house.Object("work").Object("movedJobs");
  const std::string name = call.account.Code() + "/" + request.Text("renovationIndex");
  const bool begins = request.Has("renovation");
  if (!begins && moved.Has(name) && call.now < moved.Object(name).Get<int64_t>("until"))
    return request.Set("renovationIndex", moved.Object(name).Text("place"));
  if (call.path.starts_with("purchaser/rush")) return;

  if (begins) moved.Remove(name);
  JSONObject job = JobOf(call, house);
  const bool isOther =
      begins && request.Object("renovation").Text("originalDeadline") != job.Text("originalDeadline");
  if (!IsRunning(job) || (job.Text("playerCode") == call.account.Code() && !isOther)) return;
  std::vector<JSONObject> jobs = house.Objects("workers");
  const std::string place = std::to_string(std::ranges::find_if_not(jobs, IsRunning) - jobs.begin());
  request.Set("renovationIndex", place);
  if (begins) moved.Set(name, JSONObject{{"place", place}, {"until", call.now + kUntilHeard}});
}

}  // namespace

std::optional<JSONObject> FindSharedHouse(Call& call) {
  std::optional<Squad> squad = Squad::OfCaller(call);
  std::optional<JSONObject> group = squad ? squad->GroupOf(call.account.Code()) : std::nullopt;
  if (!group || group->Text("houseUniqueId").empty()) return std::nullopt;
  const std::string meant = call.request.Text("houseUniqueId");
  if (!meant.empty() && meant != group->Text("houseUniqueId")) return std::nullopt;
  return call.documents.Find("sharedHouse", group->Text("houseUniqueId"));
}

JSONObject RunInSharedHouse(Call& call, const Operation& operation) {
  std::optional<Squad> squad = Squad::OfCaller(call);
  if (!squad) return operation.run(call);  // which finds no house
  call.sharedHouse = FindSharedHouse(call);
  if (call.sharedHouse) LeaveJobsAlone(call, *call.sharedHouse);
  SquadsPurse purse(call.account, *squad);
  JSONObject answer = operation.run(call).Clone();  // it may show the purse as it is now
  if (call.sharedHouse) RequireReadable(*call.sharedHouse);
  if (call.sharedHouse && FindSharedHouse(call))  // it has not been sold
    call.changes.push_back(
        {"sharedHouses/" + call.sharedHouse->Text("houseUniqueId"), call.sharedHouse->Clone()});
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
  Require(Take(call.account, Currency::Capital, price), "the squad has not enough capital");

  const std::string group_id = group->Text("groupId"), id = SharedName(squad.Id(), group_id);
  JSONObject house = BoughtHouse(call, price);
  house.Set("houseUniqueId", id);
  house.Set("isSharedHouse", true);
  house.Set("sharedHouseExpiration", Season(call).Get<int64_t>("endTime"));
  RequireReadable(house);
  call.documents.Put("sharedHouse", id, house);
  call.changes.push_back({"sharedHouses/" + id, house.Clone()});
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
    for (const std::string& partner : group.Get<std::vector<std::string>>("groupMembers"))
      call.documents.Put("winterColor", partner, {{"isDue", true}});
  }
  squad.FinishHouse(group.Text("groupId"), "_COMPLETED", profit);
}

std::vector<JSONObject> SeasonalColors(Call& call) {
  const JSONObject remembered = call.account.Private();
  if (call.documents.Find("winterColor", call.account.Code())) {
    call.documents.Remove("winterColor", call.account.Code());
    if (std::optional<JSONObject> color = FindWinterColor(call)) Append(remembered, "seasonalColors", *color);
  }
  return remembered.Objects("seasonalColors");
}

}  // namespace server
