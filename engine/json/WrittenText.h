#pragma once
#include <string_view>

#include "engine/json/JSONObject.h"

namespace engine {

// As JSONObject::Parse, for a text that JSONObject::ToText has written. Each object is read when somebody
// first looks into it, and otherwise written again as it was: of a large record most stays untouched. To look
// changes it, so one thread at a time may use it; a clone is like any other.
JSONObject ReadWhenNeeded(std::string_view text);

}  // namespace engine
