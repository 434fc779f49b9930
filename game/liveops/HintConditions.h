#pragma once
#include <functional>
#include <string>
#include <string_view>

namespace casmora {

// When a hint helps.
struct HintCondition {
  float seconds;  // for which it has to hold
  std::function<bool(const std::string& category)> holds;

  static const HintCondition* Of(std::string_view type);  // null for a hint that nothing brings up
};

}  // namespace casmora
