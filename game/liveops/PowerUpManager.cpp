/*
 * Keeps copies of the server's two booster lists and turns them into multipliers, labels and
 * descriptions. Using a booster and checking for expiry both send a request, and the answer
 * replaces both lists through UpdatePowerUpListsInManager, which then raises listsChanged. A flag
 * for either request holds back a second one until the first has been answered or has failed.
 * Values come from the stats, so SetupPowerUpStats has to run before multipliers and texts mean
 * anything.
 */
#include "liveops/PowerUpManager.h"

#include <algorithm>
#include <array>

#include "backend/operations/UserData.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameEvents.h"
#include "core/GamePhase.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "data/HouseData.h"
#include "data/Record.h"
#include "hub/PlayerRecords.h"
#include "liveops/Boosters.h"
#include "renovation/JobReminders.h"
#include "squads/GuildManager.h"
#include "ui/hud/Hud.h"

namespace casmora {
namespace {

// The place of a rarity is its index in a booster's stats: "epic" reads the value at index 2.
constexpr std::array<std::string_view, 4> kRarities = {"common", "rare", "epic", "legendary"};
// In ms. Also the border from which a booster's value is taken for a time instead of a factor.
constexpr float kMinute = 60'000;

// Appends without clearing, so that several categories can be gathered in one list.
void ReadPowerUps(const JSONObject& object, const std::string& name, std::vector<PowerUp>& powerUps) {
  for (const JSONObject& item : object.Objects(name)) powerUps.push_back(ReadRecord<PowerUp>(item));
}

// A faster pace also counts for the jobs that already run.
void TakeDeadlines(const JSONObject& houseData) {
  auto answered = HouseData::Parse(houseData.ToText());
  // An answer that can't be parsed leaves deadlines and reminders as they are.
  if (!answered) return;
  for (const HousePtr& house : PlayerHouses().Houses()) {
    auto same =
        std::ranges::find(answered->Houses(), house->houseUniqueId, &HouseDataInstance::houseUniqueId);
    // Houses without an ID are left out, since two empty IDs would match each other.
    if (house->houseUniqueId.empty() || same == answered->Houses().end()) continue;
    const auto& jobs = (*same)->workers;
    // The two copies may differ in their number of slots, so only those that both have are
    // compared.
    for (size_t slot = 0; slot < std::min(jobs.size(), house->workers.size()); ++slot) {
      uint64_t deadline = jobs[slot]->deadline;
      // A deadline only ever moves forward in time to an earlier moment here: with 9000 in the
      // game, an answer of 7000 is taken, while 9500 or 0 changes nothing.
      if (deadline > 0 && deadline < house->workers[slot]->deadline)
        house->workers[slot]->deadline = deadline;
    }
  }
  // Comes after the loop, so that the reminders are worked out from the new deadlines.
  UpdateJobReminders();
}

}  // namespace

void PowerUpManager::SetupPowerUpStats(const JSONObject& stats) {
  // Replaces the values of the IDs it is given and keeps those of others from an earlier call.
  for (const std::string& id : stats.Names()) powerUpStats_[id] = stats.Get<std::vector<float>>(id);
}

// Replaces both lists whole, so pointers from FindActive or NextToExpire must not be kept across
// this call. Listeners hear of it last, when lists and guild benefits agree.
void PowerUpManager::UpdatePowerUpListsInManager(const JSONObject& items) {
  ownedPowerUps.clear();
  JSONObject inventory = items.Object("powerUpsInventory");
  // The inventory has one array per category, and they end up in one flat list. The active ones
  // come as a single array.
  for (const std::string& category : inventory.Names()) ReadPowerUps(inventory, category, ownedPowerUps);
  activePowerUps.clear();
  ReadPowerUps(items, "activePowerUps", activePowerUps);
  if (GameRuns()) The<GuildManager>().UpdatePermanentGuildBenefits();
  if (GameRuns() && The<GamePhase>().starting) Hud::UpdateDisplayWorkers();  // one may have been lent
  listsChanged.Raise();
}

void PowerUpManager::UsePowerUp(const PowerUp& powerUp) {
  if (isUsing_) return;
  isUsing_ = true;
  // The callback holds its own copy of the booster, because the reference may point into
  // ownedPowerUps, which the answer clears.
  CloudStorageDataManager::UsePowerUp(powerUp,
                                      WhileAlive(this,
                                                 [this, powerUp](const JSONObject& answer) {
                                                   // Reset before the events, so that a listener can
                                                   // already use another booster. The failure callback
                                                   // resets it too, or no booster could be used again.
                                                   isUsing_ = false;
                                                   UpdatePowerUpListsInManager(answer.Object("items"));
                                                   TakeDeadlines(answer.Object("houseData"));
                                                   Raise(Events::PowerUpUsed);
                                                   // Looks at the lists just taken from the answer, so
                                                   // this event is raised only when the server counts
                                                   // the booster as active.
                                                   if (IsPowerUpActive(powerUp.powerUpId))
                                                     powerUpUsed.Raise(powerUp);
                                                 }),
                                      WhileAlive(this, [this](const std::string&) { isUsing_ = false; }));
}

void PowerUpManager::CheckPowerUpExpiry() {
  uint64_t now = GameClock::Now();
  bool isAnyOver = std::ranges::any_of(activePowerUps, [&](const PowerUp& one) {
    // Boosters without an end have endTime 0 and would otherwise look long over.
    return one.endTime != PowerUp::kNoEnd && one.endTime < now;
  });
  // Nothing is removed here; the list changes when the answer comes. After a failure the next call
  // asks again.
  if (!isAnyOver || isCheckingServer_) return;
  isCheckingServer_ = true;
  CloudStorageDataManager::CheckActivePowerUps(
      WhileAlive(this,
                 [this](const JSONObject& answer) {
                   isCheckingServer_ = false;
                   UpdatePowerUpListsInManager(answer.Object("items"));
                 }),
      WhileAlive(this, [this](const std::string&) { isCheckingServer_ = false; }));
}

bool PowerUpManager::IsPowerUpActive(std::string_view id) const {
  // Goes by the list and not by the clock: a booster past its end counts until the server's next
  // list drops it.
  return std::ranges::find(activePowerUps, id, &PowerUp::powerUpId) != activePowerUps.end();
}

const PowerUp* PowerUpManager::FindActive(std::string_view category) const {
  auto found = std::ranges::find(activePowerUps, category, &PowerUp::powerUpType);
  return found == activePowerUps.end() ? nullptr : &*found;
}

const PowerUp* PowerUpManager::NextToExpire() const {
  const PowerUp* next = nullptr;
  for (const PowerUp& one : activePowerUps) {
    // Those without an end would win with their 0, and boosters of the workers are not counted
    // here.
    if (one.endTime == PowerUp::kNoEnd || one.powerUpType == "workerPowerUps") continue;
    if (!next || one.endTime < next->endTime) next = &one;
  }
  return next;
}

uint64_t PowerUpManager::TimeLeft(const PowerUp& powerUp) {
  uint64_t now = GameClock::Now();
  // Compares before subtracting, as the unsigned difference would wrap around. A booster without
  // an end gives 0 as well, so callers have to look at endTime to tell it from one that is over.
  return powerUp.endTime > now ? powerUp.endTime - now : 0;
}

float PowerUpManager::GetActiveMultiplier(std::string_view category) const {
  // Values are added, not multiplied: boosters of 2 and 1.5 give 3.5, and a squad benefit of 0.5
  // makes that 4.
  float sum = 0;
  for (const PowerUp& powerUp : activePowerUps) {
    if (powerUp.powerUpType == category) sum += ValueOf(powerUp);
  }
  if (auto benefit = squadBenefits.find(category); benefit != squadBenefits.end()) sum += benefit->second;
  // A sum of 0 means that nothing known applies, and 1 leaves the caller's amount unchanged.
  return sum == 0 ? 1 : sum;
}

float PowerUpManager::ValueOf(const PowerUp& powerUp) const {
  auto stats = powerUpStats_.find(powerUp.powerUpId);
  auto rarity = std::ranges::find(kRarities, powerUp.powerUpRarity);
  // An unknown ID or rarity is worth 0 and so adds nothing to a sum. A row too short for the
  // rarity ends the same way below.
  if (stats == powerUpStats_.end() || rarity == kRarities.end()) return 0;
  size_t place = static_cast<size_t>(rarity - kRarities.begin());
  return place < stats->second.size() ? stats->second[place] : 0;
}

std::string PowerUpManager::Describe(const PowerUp& powerUp, std::string_view kind) const {
  // Turned into the number that the text shows: 1,800,000 becomes 30 minutes, 0.05 becomes 5
  // percent, and 2 stays 2.
  float value = ValueOf(powerUp);  // a share, a factor or a time
  if (value >= kMinute) {
    value /= kMinute;
  } else if (value < 1) {
    value *= 100;
  }
  return GameTexts::GetTextStatic(fmt::format("{}_{}", powerUp.powerUpId, kind), "",
                                  GameTexts::GameTextType::items, FormatNumber(value, "0.#"));
}

std::string PowerUpManager::Label(const PowerUp& powerUp) const {
  float value = ValueOf(powerUp);
  if (value >= kMinute) return GameUtility::FormatTime(static_cast<uint64_t>(value));
  // 0.05 gives "+5%" and 2 gives "2X".
  return value < 1 ? "+" + FormatNumber(value, "0.#%") : FormatNumber(value, "0.#") + "X";
}

float BoosterMultiplier(std::string_view category) {
  // May be null while no manager exists; the multiplier is then 1.
  const PowerUpManager* boosters = PowerUpManager::Instance();
  return boosters ? boosters->GetActiveMultiplier(category) : 1;
}

}  // namespace casmora
