#pragma once
#include "core/Engine.h"

namespace casmora {

// The running game goes on with an account that was changed on the server, as a login answers it. False when
// that can't be read, which the player has been told.
bool TakeChangedAccount(const JSONObject& answer);

}  // namespace casmora
