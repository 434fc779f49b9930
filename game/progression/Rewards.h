// For whoever hears from the server that it has granted something.
#pragma once
#include <functional>
#include <optional>
#include <string>

#include "core/Engine.h"

namespace casmora {

// As RewardManager::CollectReward
std::string CollectReward(const JSONObject& reward, std::optional<Vector2> particleSource = {},
                          const std::function<void()>& extraAction = {});

}  // namespace casmora
