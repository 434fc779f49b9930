#pragma once
#include <string>

#include "engine/app/Tour.h"

namespace casmora {

// What tours call: "show/…" opens what only rare situations bring, everything else is the backend's.
void CallFromTour(const std::string& operation, const engine::Json& members, engine::Tour::Done done);

}  // namespace casmora
