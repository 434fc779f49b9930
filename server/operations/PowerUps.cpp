/*
 * Starts the power-ups a player owns and reports his items. UsePowerUp finds one in the inventory
 * by type, id and rarity, Activate puts a copy with an end time on the active list, and the stock
 * is reduced after that. A renovation power-up also shortens the jobs already running.
 */
#include "server/account/PowerUps.h"

#include <algorithm>

#include "server/account/Houses.h"
#include "server/account/Wallet.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

JSONObject CheckActivePowerUps(Call& call) {
  // Must come before Items is read, or the answer would still show what has expired.
  DropExpiredPowerUps(call);
  return Success({{"items", Items(call.account)},
                  {"userVirtualCurrency", JSONObject{{"ht", Balance(call.account, Currency::Hearts)}}}});
}

// The jobs that already run take part in a faster pace, but not twice in the same one.
void HastenJobs(const Call& call, double pace) {
  for (const JSONObject& house : call.account.Section("houseData").Objects("houses")) {
    for (JSONObject job : house.Objects("workers")) {
      // At pace 2 a job with 50 minutes left gets 25; one whose deadline has passed is left alone.
      auto rest = job.Get<int64_t>("deadLines") - call.now;
      if (rest > 0)
        job.Set("deadLines",
                std::to_string(call.now + static_cast<int64_t>(static_cast<double>(rest) / pace)));
    }
  }
}

void Activate(const Call& call, const JSONObject& owned) {
  const bool wasActive = IsActive(call, "renovationPowerUps");
  // The old pace is read before the list changes. If 1.5 is active and 3 is added, jobs are
  // hastened by 3 / 1.5 = 2, as their deadlines already contain the 1.5. A weaker one would give
  // less than 1, and the max below then leaves the deadlines where they are.
  const double oldPace = wasActive ? std::max(1.0, StrongestPowerUp(call, "renovationPowerUps")) : 1;
  JSONObject items = call.account.Section("items"), powerUp = owned.Clone();
  powerUp.Set("quantity", 1);
  powerUp.Set("status", "Active");
  powerUp.Set("endTime", call.now + owned.Get<int64_t>("durationInMs"));
  std::vector<JSONObject> active = items.Objects("activePowerUps");
  // One of each type is active at a time: the new one replaces the other and doesn't add to its
  // time.
  std::erase_if(active, [&](const JSONObject& other) {
    return other.Text("powerUpType") == owned.Text("powerUpType");
  });
  active.push_back(powerUp);
  items.Set("activePowerUps", active);
  if (owned.Text("powerUpType") == "renovationPowerUps")
    HastenJobs(call, std::max(1.0, owned.Get<double>("powerUpAmount") / oldPace));
}

JSONObject UsePowerUp(Call& call) {
  std::string type = call.request.Text("powerUpType");
  JSONObject stock = call.account.Section("items").Object("powerUpsInventory");
  std::vector<JSONObject> owned = stock.Has(type) ? stock.Objects(type) : std::vector<JSONObject>();
  auto found = std::ranges::find_if(owned, [&call](const JSONObject& powerUp) {
    return powerUp.Text("powerUpId") == call.request.Text("powerUpId") &&
           powerUp.Text("powerUpRarity") == call.request.Text("powerUpRarity");
  });
  if (found != owned.end()) {
    Activate(call, *found);
    Increase(*found, "quantity", -1);
    // Erasing makes found invalid, so it has to be its last use.
    if (found->Get<int>("quantity") < 1) owned.erase(found);
    stock.Set(type, owned);
  }
  JSONObject houses = call.account.Section("houseData");
  return Success({{"items", Items(call.account)}, {"houseData", houses}});
}

constexpr Operation kRows[] = {
    {"powerUps/checkActivePowerUps", Panel::Disconnect, CheckActivePowerUps},
    {"powerUps/usePowerUp", Panel::Disconnect, UsePowerUp},
};

}  // namespace

const Area kPowerUps(kRows);

}  // namespace server
