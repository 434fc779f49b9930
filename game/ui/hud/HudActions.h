#pragma once
#include <functional>
#include <string>

#include "data/Announcement.h"
#include "data/HouseData.h"

namespace casmora {

// What the HUD needs of areas above the interface. Each area puts its own part here; until then these hold.
struct HudActions {
  std::function<void(const HousePtr& house)> setupChecklist = [](const HousePtr&) {};
  std::function<int()> checklistStars = [] { return 0; };  // of the house in view, 0 to 3

  // True when it is on its way to the screen.
  std::function<bool(Announcement::Type)> showAnnouncement = [](Announcement::Type) { return false; };

  static HudActions& Get() {
    static HudActions actions;
    return actions;
  }
};

}  // namespace casmora
