#pragma once
#include <string>
#include <string_view>

#include "server/core/Call.h"

namespace server {

// Adds a booster to the player's stock and returns it. Without a kind or a rarity one is drawn.
JSONObject GainPowerUp(const Call& call, std::string rarity = {}, const std::string& id = {});
JSONObject DrawPowerUp(const Call& call, const std::string& rarity);  // one that nobody has yet
void DropExpiredPowerUps(const Call& call);
bool IsActive(const Call& call, std::string_view category);
// Also of one that has just run out: what the game did under it may still be on its way.
double StrongestPowerUp(const Call& call, std::string_view category);

JSONValue Items(const Account& account);  // {"powerUpsInventory", "activePowerUps"}

}  // namespace server
