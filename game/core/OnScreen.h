#pragma once

namespace casmora {

// What the player has before him, for those who leave him alone meanwhile.
struct OnScreen {
  bool inMenu = false;
  bool timerAnimating = false;  // jobs must not change while their timer is being shown
};

}  // namespace casmora
