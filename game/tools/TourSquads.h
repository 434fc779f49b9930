#pragma once
#include <string>

#include "core/Engine.h"
#include "engine/app/Tour.h"

namespace casmora {

// "squad/…" of a tour: what players do in their squads, and what they must see of each other within some
// seconds. People are called by their names.
void CallSquadFromTour(const std::string& name, const JSONObject& with, const engine::Tour::Done& done);

}  // namespace casmora
