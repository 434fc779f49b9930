#pragma once
#include <string>

#include "server/core/Call.h"

namespace server {

// One of the names, by their shares: {"common": 0.6, "rare": 0.4}.
std::string Draw(const Call& call, const JSONObject& shares);

// Opens an "allLootbox" or "colorLootbox": a colour that the player lacks, or a booster. Returns the reward.
JSONObject OpenCrate(const Call& call, const std::string& crate);

}  // namespace server
