#pragma once
#include <functional>
#include <vector>

#include "core/The.h"

namespace casmora {

// What a screen listens to while it is shown: To in OnEnable, Stop in OnDisable.
class Listening {
 public:
  template <typename Bus, typename EventName, typename T, typename Owner, typename... Payload>
  void To(Bus& bus, EventName event, T* receiver, void (Owner::*operation)(Payload...)) {
    bus.StartListening(event, receiver, operation);
    ends_.push_back([&bus, event, receiver, operation] { bus.StopListening(event, receiver, operation); });
  }

  void Stop() {
    if (GameRuns()) {  // otherwise the buses are gone
      for (const auto& end : ends_) end();
    }
    ends_.clear();
  }

 private:
  std::vector<std::function<void()>> ends_;
};

}  // namespace casmora
