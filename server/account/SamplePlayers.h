#pragma once
#include "server/core/Call.h"

namespace server {

// {"playerId", "username", "avatarName"}, as boards show players. Made-up ones keep company while real ones
// are few.
JSONObject PlayerOf(const Account& account);
JSONObject SamplePlayer(const Content& content, size_t number);  // begins anew after the last one
size_t CountSamplePlayers(const Content& content);

}  // namespace server
