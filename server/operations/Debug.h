#pragma once
#include "server/core/Call.h"

namespace server {

// Refuses a call for which `debug/failNext` has planned it, once.
void ThrowPlannedFailure(const Call& call);
// With "lost" it planned that so many answers never arrive, though the call is carried out.
bool LosesAnswer(const Call& call);

}  // namespace server
