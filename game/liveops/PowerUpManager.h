#pragma once
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "core/EventSystem.h"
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

  // Takes one from the stock; it works in place of another one of its category.
  void UsePowerUp(const PowerUp& powerUp);

  bool IsPowerUpActive(std::string_view id) const;
  const PowerUp* FindActive(std::string_view category) const;  // null when none works
  const PowerUp* NextToExpire() const;                         // of those that the player has switched on
  static uint64_t TimeLeft(const PowerUp& powerUp);            // in ms
  // What all active boosters of a category multiply by together; 1 without any.
  float GetActiveMultiplier(std::string_view category) const;
  // What it does, for players: "shortDescription", "fullDescription_active" or "_inactive".
  std::string Describe(const PowerUp& powerUp, std::string_view kind) const;
  std::string ShortDescription(const PowerUp& powerUp) const { return Describe(powerUp, "shortDescription"); }
  std::string Label(const PowerUp& powerUp) const;  // the same as a number: "2X", "+5%", "30m"

  std::vector<PowerUp> ownedPowerUps, activePowerUps;
  // What "permanent_guild_benefits" adds to each category, while it is among the active ones.
  std::map<std::string, float, std::less<>> squadBenefits;
  Event<> listsChanged;
  Event<const PowerUp&> powerUpUsed;

 private:
  float ValueOf(const PowerUp& powerUp) const;

  std::map<std::string, std::vector<float>, std::less<>> powerUpStats_;  // by id, then rarity
  bool isCheckingServer_ = false, isUsing_ = false;
};

}  // namespace casmora
