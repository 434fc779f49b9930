#pragma once
#include "server/core/Call.h"

namespace server {

class Squad;

// Whoever plays alone at home has company all the same: squads of made-up people. They can be joined, talk
// now and then, and find time to renovate a house with the player.

void FoundSampleSquads(Call& call);  // once
void KeepCompany(Call& call);        // does what has fallen due; called every few seconds

void Attend(Call& call, const Squad& squad);     // somebody real belongs to it, and is there
void Ask(const Call& call, const Squad& squad);  // he has said something

}  // namespace server
