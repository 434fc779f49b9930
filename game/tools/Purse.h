#pragma once
#include <array>
#include <string>
#include <vector>

#include "engine/app/ClumsyPlayer.h"
#include "hub/Balances.h"

namespace casmora {

// Watches what a clumsy player pays. Nobody may take anything from him but by a press on a control that he
// had time to see, with the price in sight.
class Purse {
 public:
  std::string WhyPaid(const engine::ClumsyPlayer& player);  // empty when all is well

 private:
  // A ticket is taken only when its game begins.
  static constexpr std::array kWatched = {Currency::Capital, Currency::Sweat, Currency::Blood};
  std::array<int64_t, kWatched.size()> held_{};
  size_t purchases_ = 0;  // for money
  std::vector<engine::ClumsyPlayer::Press> unanswered_;
  bool isKnown_ = false;
  bool isSquads_ = false;  // in a house of two partners
};

bool IsHome();  // in a town, free to begin anything; in a designers' tool with no panel open

}  // namespace casmora
