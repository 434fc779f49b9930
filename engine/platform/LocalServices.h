// What each service does on a machine that has no store, no adverts and no accounts elsewhere.
#pragma once
#include "engine/platform/Outside.h"

namespace engine {

Outside::Serve LocalForm(Service service);  // empty when there is nothing to do here

}  // namespace engine
