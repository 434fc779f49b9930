// What a claim needs. The game counts for itself and shows what it has counted; paid is what has happened
// here.
#pragma once
#include "engine/base/Math.h"
#include "server/core/Call.h"

namespace server {

bool IsEarned(const Call& call, const std::string& achievement);
bool IsDone(const Call& call, const std::string& mainMission);  // as the progress lists name it
void RememberTasks(const Call& call, const JSONObject& house);  // what it shows of the first tasks

// Each lot with a house for sale has one money tree between two rollovers. False when it is picked already.
bool PickTree(const Call& call, const engine::Vector4& seed);

// Gifts come with what was new to a player of then; whoever began later has it anyway. True once.
bool TakeAnnouncement(const Call& call, std::string_view type);

// A receipt is worth something to one player, once.
bool Redeem(const Call& call, const std::string& transaction);

}  // namespace server
