// The skills of the tables, for those who need nothing else of the content.
#pragma once
#include <string>

#include "data/ProgressionTables.h"

namespace casmora {

const Ability* FindAbility(const std::string& id);  // null when there is none

}  // namespace casmora
