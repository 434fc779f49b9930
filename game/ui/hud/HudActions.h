#pragma once
#include <functional>

#include "data/HouseData.h"

namespace casmora {

// What the HUD needs of areas above the interface. Each area puts its own part here; until then these hold.
struct HudActions {
  std::function<void(const HousePtr& house)> setupChecklist = [](const HousePtr&) {};
  std::function<int()> checklistStars = [] { return 0; };  // of the house in view, 0 to 3

  static HudActions& Get() {
    static HudActions actions;
    return actions;
  }
};

}  // namespace casmora
