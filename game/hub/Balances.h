#pragma once
#include <cstdint>
#include <functional>
#include <optional>

namespace casmora::Balances {

enum class Currency { Capital, Sweat, Blood };

// Changes for which no feature has an operation of its own. Whatever the server answers holds.
void Set(Currency currency, int64_t target);
void Change(Currency currency, int64_t amount);  // elbow grease and hearts never below 0

// Asks the server, and congratulates the player on what has grown since the given balances.
void Refresh(std::optional<int64_t> lastSweat, std::optional<int64_t> lastBlood,
             std::function<void()> done = {}, bool animate = true);

}  // namespace casmora::Balances
