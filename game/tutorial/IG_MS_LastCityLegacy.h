#pragma once

namespace casmora {

// The lesson for a player who stands in the last city of the game.
class IG_MS_LastCityLegacy {
 public:
  static bool IsMilestoneReady();
};

}  // namespace casmora
