// What partners do about each other's work in the house that they share.
#include <algorithm>

#include "server/account/Houses.h"
#include "server/account/Prices.h"
#include "server/account/SharedHouses.h"
#include "server/account/Squads.h"
#include "server/core/Days.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

// The partner's job that waits to be collected.
std::optional<JSONObject> FindDoneJob(Call& call) {
  std::optional<JSONObject> house = FindSharedHouse(call);
  if (!house) return std::nullopt;
  FindPlaceOfJob(call, *house);
  JSONObject job = JobOf(call, *house);
  bool isDone = IsRunning(job) && job.Get<int64_t>("deadLines") <= call.now + kAhead;
  return isDone && job.Text("playerCode") != call.account.Code() ? std::optional(job) : std::nullopt;
}

void TellHouse(Call& call, const JSONObject& house) {
  call.changes.push_back({"sharedHouses/" + house.Text("houseUniqueId"), house.Clone()});
}

// For half a day the player may then end the job himself.
JSONObject NotifyPartner(Call& call) {
  std::optional<JSONObject> job = FindDoneJob(call), house = FindSharedHouse(call);
  if (!job || call.now < house->Get<int64_t>("nextPartnerNotificationTime")) return Success();
  house->Set("nextPartnerNotificationTime", call.now + kDay / 2);
  TellHouse(call, *house);
  SquadOfCall(call).Announce("collectReminder", call.account.Code(), job->Text("playerCode"));
  return Success();
}

JSONObject CancelPartnersJob(Call& call) {
  std::optional<JSONObject> house = FindSharedHouse(call);
  if (!FindDoneJob(call) || call.now >= house->Get<int64_t>("nextPartnerNotificationTime")) return Success();
  SetJobOf(call, *house, EmptyJob());
  TellHouse(call, *house);
  return Success();
}

constexpr Operation kRows[] = {
    {"purchaser/notifySharedHousePartner", Panel::Disconnect, NotifyPartner},
    {"purchaser/cancelSharedHouseRenovation", Panel::Disconnect, CancelPartnersJob},
};

}  // namespace

const Area kSharedHouse(kRows);

}  // namespace server
