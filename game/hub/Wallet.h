#pragma once
#include <array>
#include <cstdint>

#include "core/Engine.h"

namespace casmora {

enum class Currency;

// The player's money as the hub keeps it. Everybody else asks Balances.h.
class Wallet : public Component {
 public:
  int64_t& Own(Currency currency) { return own[static_cast<size_t>(currency)]; }

  std::array<int64_t, 4> own{};
  int64_t maxSweat = 0;
  bool areCountersHeld = false;
};

}  // namespace casmora
