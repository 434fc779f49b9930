/*
 * Builds boosters from the content tables and keeps them under the account's "items": a stock
 * grouped by category, and a list of active ones with their end. The questions about active
 * boosters allow an hour after the end, but DropExpiredPowerUps removes them at the end itself, so
 * that hour lasts only until it runs.
 */
#include "server/account/PowerUps.h"

#include <algorithm>
#include <array>

#include "server/account/Crates.h"
#include "server/core/Days.h"

namespace server {
namespace {

// The order matters: a rarity's place here is its index into the amounts of PowerUpStats.
constexpr std::array<std::string_view, 4> kRarities{"common", "rare", "epic", "legendary"};

JSONObject NewPowerUp(const Content& content, const std::string& id, const std::string& rarity) {
  JSONObject kind = content.rewards.Object("boosters").Object(id);
  auto amounts = content.title.Object("PowerUpStats").Get<std::vector<double>>(id);
  // "rare" takes amounts[1]. An unknown rarity gets place 4 and is refused, provided the kind has
  // no more than four amounts.
  auto place = static_cast<size_t>(std::ranges::find(kRarities, rarity) - kRarities.begin());
  if (place >= amounts.size()) throw Refused(fmt::format("there is no {} {}", rarity, id));
  // Free tickets have no strength: the table tells how long they last.
  bool isDuration = !kind.Has("durationInMs");
  // In stock endTime is 0, which IsOver takes for expired, so a booster needs a real end before it
  // joins the active ones.
  return {
      {"quantity", 1},
      {"durationInMs", isDuration ? static_cast<int64_t>(amounts[place]) : kind.Get<int64_t>("durationInMs")},
      {"endTime", 0},
      {"status", "Inventory"},
      {"consumableType", "Time_Based"},
      {"powerUpRarity", rarity},
      {"powerUpType", kind.Text("category")},
      {"powerUpId", id},
      {"powerUpAmount", isDuration ? 1 : amounts[place]}};
}

// "NO_END" is ruled out before endTime is read as a number. A booster whose end equals now is
// already over.
bool IsOver(const JSONObject& powerUp, int64_t now) {
  return powerUp.Text("endTime") != "NO_END" && powerUp.Get<int64_t>("endTime") <= now;
}

// Until it asks, the game goes on with what it knows, and its calls may come an hour late.
bool Counts(const Call& call, const JSONObject& powerUp, std::string_view category) {
  // One that ended 59 minutes ago still counts, one that ended 60 minutes ago does not.
  return powerUp.Text("powerUpType") == category && !IsOver(powerUp, call.now - kHour);
}

}  // namespace

JSONObject DrawPowerUp(const Call& call, const std::string& rarity) {
  return NewPowerUp(call.content, call.random.Pick(call.content.rewards.Object("boosters").Names()), rarity);
}

// Boosters of the same id and rarity share one entry, whose quantity grows; otherwise a new entry
// is appended. The result describes the single booster gained, with quantity 1, not the whole
// pile.
JSONObject GainPowerUp(const Call& call, std::string rarity, const std::string& id) {
  if (rarity.empty()) rarity = Draw(call, call.content.rewards.Object("crates").Object("rarity"));
  JSONObject gained = id.empty() ? DrawPowerUp(call, rarity) : NewPowerUp(call.content, id, rarity);

  JSONObject stock = call.account.Section("items").Object("powerUpsInventory");
  std::string category = gained.Text("powerUpType");
  for (const JSONObject& owned : stock.Objects(category)) {
    if (owned.Text("powerUpId") == gained.Text("powerUpId") && owned.Text("powerUpRarity") == rarity) {
      Increase(owned, "quantity");
      return gained;
    }
  }
  Append(stock, category, gained);
  return gained;
}

void DropExpiredPowerUps(const Call& call) {
  JSONObject items = call.account.Section("items");
  std::vector<JSONObject> active = items.Objects("activePowerUps");
  std::erase_if(active, [&call](const JSONObject& powerUp) { return IsOver(powerUp, call.now); });
  items.Set("activePowerUps", active);
}

bool IsActive(const Call& call, std::string_view category) {
  return std::ranges::any_of(call.account.Section("items").Objects("activePowerUps"),
                             [&](const JSONObject& powerUp) { return Counts(call, powerUp, category); });
}

// Boosters do not add up: amounts of 1.5 and 2 give 2. Without an active one the result is 0, so
// whoever divides by it must set a lower bound first.
double StrongestPowerUp(const Call& call, std::string_view category) {
  double strongest = 0;
  for (const JSONObject& powerUp : call.account.Section("items").Objects("activePowerUps")) {
    if (Counts(call, powerUp, category))
      strongest = std::max(strongest, powerUp.Get<double>("powerUpAmount"));
  }
  return strongest;
}

JSONValue Items(const Account& account) {
  JSONObject items = account.Section("items");
  return JSONObject{{"powerUpsInventory", items.Object("powerUpsInventory")},
                    {"activePowerUps", items.Objects("activePowerUps")}};
}

}  // namespace server
