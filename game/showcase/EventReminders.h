#pragma once
#include "data/Events.h"

namespace casmora {

// Reminders on the device, brought into line with what the server has told of events.
void RemindOfLadder(const LadderEventInstance& ladder);
void RemindOfMiniEvent(const MiniEventInstance& event);

}  // namespace casmora
