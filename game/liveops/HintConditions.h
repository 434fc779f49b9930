#pragma once
#include "hub/ManagerScript.h"

namespace casmora {

// When a hint helps.
struct HintCondition {
  float seconds;  // for which it has to hold
  std::function<bool(ManagerScript& hub, const std::string& category)> holds;

  static const HintCondition* Of(std::string_view type);  // null for a hint that nothing brings up
};

}  // namespace casmora
