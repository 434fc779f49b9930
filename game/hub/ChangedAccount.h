#pragma once
#include <functional>

#include "core/Engine.h"

namespace casmora {

// The running game goes on with an account that was changed on the server, as a login answers it. False when
// that can't be read, which the player has been told.
inline std::function<bool(const JSONObject& answer)> takeChangedAccount = [](const JSONObject&) {
  return false;
};

}  // namespace casmora
