#include "liveops/PowerUpManager.h"

#include <algorithm>
#include <array>

#include "backend/operations/UserData.h"
#include "core/GameTextManager.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "hub/ManagerScript.h"
#include "squads/GuildManager.h"

namespace casmora {
namespace {

constexpr std::array<std::string_view, 4> kRarities = {"common", "rare", "epic", "legendary"};

void ReadPowerUps(const JSONObject& object, const std::string& name, std::vector<PowerUp>& powerUps) {
  for (const JSONObject& item : object.Objects(name)) powerUps.push_back(ReadRecord<PowerUp>(item));
}

}  // namespace

void PowerUpManager::SetupPowerUpStats(const JSONObject& stats) {
  for (const std::string& id : stats.Names()) powerUpStats_[id] = stats.Get<std::vector<float>>(id);
}

void PowerUpManager::UpdatePowerUpListsInManager(const JSONObject& items) {
  ownedPowerUps.clear();
  JSONObject inventory = items.Object("powerUpsInventory");
  for (const std::string& category : inventory.Names()) ReadPowerUps(inventory, category, ownedPowerUps);
  activePowerUps.clear();
  ReadPowerUps(items, "activePowerUps", activePowerUps);
  if (GameRuns()) The<GuildManager>().UpdatePermanentGuildBenefits();
}

void PowerUpManager::CheckPowerUpExpiry() {
  uint64_t now = The<ManagerScript>().currentTime;
  bool isAnyOver = std::ranges::any_of(activePowerUps, [&](const PowerUp& one) {
    return one.endTime != PowerUp::kNoEnd && one.endTime < now;
  });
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
  return std::ranges::find(activePowerUps, id, &PowerUp::powerUpId) != activePowerUps.end();
}

float PowerUpManager::GetActiveMultiplier(std::string_view category) const {
  float sum = 0;
  for (const PowerUp& powerUp : activePowerUps) {
    if (powerUp.powerUpType == category) sum += ValueOf(powerUp);
  }
  if (auto benefit = squadBenefits.find(category); benefit != squadBenefits.end()) sum += benefit->second;
  return sum == 0 ? 1 : sum;
}

float PowerUpManager::ValueOf(const PowerUp& powerUp) const {
  auto stats = powerUpStats_.find(powerUp.powerUpId);
  auto rarity = std::ranges::find(kRarities, powerUp.powerUpRarity);
  if (stats == powerUpStats_.end() || rarity == kRarities.end()) return 0;
  size_t place = static_cast<size_t>(rarity - kRarities.begin());
  return place < stats->second.size() ? stats->second[place] : 0;
}

std::string PowerUpManager::ShortDescription(const PowerUp& powerUp) const {
  constexpr float kMinute = 60'000;
  float value = ValueOf(powerUp);  // a share, a factor or a time
  if (value >= kMinute) {
    value /= kMinute;
  } else if (value < 1) {
    value *= 100;
  }
  return GameTextManager::GetTextStatic(powerUp.powerUpId + "_shortDescription", "",
                                        GameTextManager::GameTextType::items, FormatNumber(value, "0.#"));
}

}  // namespace casmora
