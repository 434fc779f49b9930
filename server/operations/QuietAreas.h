#pragma once
#include "server/core/Call.h"

namespace server {

JSONObject NoEvent();  // "specialEvents" while none runs

}  // namespace server
