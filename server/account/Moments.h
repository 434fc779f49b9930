#pragma once
#include "server/core/Call.h"

namespace server {

// A clock that ran ahead for a while leaves moments behind that would stop all that waits for them. Whatever
// lies further ahead than its own period is brought back to one period from now, also in the house that the
// caller shares.
void BringBackMoments(Call& call);

}  // namespace server
