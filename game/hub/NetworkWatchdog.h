#pragma once
#include "core/Engine.h"

namespace casmora {

// Tells the player when the server needs longer than its own limit allows. Without a limit it never barks.
class NetworkWatchdog : public Component {
 public:
  void StartNetworkTimeout();
  void StopNetworkTimeout();

 private:
  Task RunNetworkTimeout();

  TaskHandle watch_;
};

}  // namespace casmora
