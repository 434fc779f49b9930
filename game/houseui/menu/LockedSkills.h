#pragma once
#include <string>

namespace casmora {

// Leads the player to what he can't use yet: a skill, or one of its levels. Some skills are for sale, all
// else grows with his jobs.
void ShowWayTo(const std::string& abilityId, const std::string& name);

}  // namespace casmora
