#pragma once
#include "core/Engine.h"

namespace casmora {

// What the server says to a call that it has granted, before the caller hears it.
inline Event<const JSONObject&> callAnswered;

}  // namespace casmora
