// The skills of the tables, for those who need nothing else of the content.
#pragma once
#include <map>
#include <string>

#include "data/ProgressionTables.h"

namespace casmora {

const std::map<std::string, Ability>& Abilities();
const Ability* FindAbility(const std::string& id);  // null when there is none

}  // namespace casmora
