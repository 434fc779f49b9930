#pragma once
#include "server/core/Call.h"

namespace server {

// Refuses a call for which `debug/failNext` has planned it, once.
void ThrowPlannedFailure(const Call& call);

}  // namespace server
