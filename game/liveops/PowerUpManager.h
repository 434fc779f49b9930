#pragma once
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "core/Singleton.h"
#include "data/PowerUp.h"

namespace casmora {

// Boosters: those that the player holds, and those that work now. The server keeps both lists.
class PowerUpManager : public Singleton<PowerUpManager> {
 public:
  static PowerUpManager* Instance() { return S(); }

  void SetupPowerUpStats(const JSONObject& stats);
  void UpdatePowerUpListsInManager(const JSONObject& items);
  void CheckPowerUpExpiry();  // asks the server for its lists when a booster has run out

  bool IsPowerUpActive(std::string_view id) const;
  // What all active boosters of a category multiply by together; 1 without any.
  float GetActiveMultiplier(std::string_view category) const;
  std::string ShortDescription(const PowerUp& powerUp) const;  // what it does, for players

  std::vector<PowerUp> ownedPowerUps, activePowerUps;
  // What "permanent_guild_benefits" adds to each category, while it is among the active ones.
  std::map<std::string, float, std::less<>> squadBenefits;

 private:
  float ValueOf(const PowerUp& powerUp) const;

  std::map<std::string, std::vector<float>, std::less<>> powerUpStats_;  // by id, then rarity
  bool isCheckingServer_ = false;
};

}  // namespace casmora
