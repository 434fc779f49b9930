#pragma once
#include <optional>

#include "data/Events.h"

namespace casmora {

// The special event that runs now, if any.
class EventManager : public Component {
 public:
  static constexpr const char* ACTIVE_EVENT = "ACTIVE_EVENT";

  void CheckEvents(bool forceShow);  // asks the server

  std::optional<LadderEventInstance> activeEvent;
  std::optional<MiniEventInstance> activeMiniEvent;

 private:
  void CheckMiniEvents();
};

}  // namespace casmora
