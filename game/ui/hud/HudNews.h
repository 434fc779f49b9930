#pragma once
#include <functional>

namespace casmora {

// Nobody wants to close four pop-ups before he can play. So of all that is new, one thing comes up at each
// arrival in a town, and none when something else has come up there; the others wait for the next arrival.
class HudNews {
 public:
  using Action = std::function<void()>;

  // It clears the HUD's doingAction when it is out of date by then, and the next one takes its place.
  static void Enqueue(Action news);

  static void OnArrival();
  static void HoldBack();  // until the next arrival
  static void Forget();    // with the HUD
  static void Queue();     // what may come now stands behind the HUD's other steps, so lessons wait for it
};

}  // namespace casmora
