#pragma once
#include "server/core/Call.h"

namespace server {

// The lifetimes' boards of profit and clout, by the type of event. They know each player as he was when he
// last looked at them, and are filled up with made-up players.
JSONObject GlobalBoards(const Call& call);

// Friends of a player who has signed in with his social account.
std::vector<JSONObject> FriendsBoard(const Call& call);

}  // namespace server
