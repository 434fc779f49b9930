// For whoever does something that missions may count.
#pragma once
#include <string_view>

#include "progression/Missions.h"

namespace casmora {

void CheckMissionProgress(MissionTrigger trigger, const std::string& skill = "", int64_t progress = 0);
void CheckWeeklyMissionProgress(std::string_view landmark);

}  // namespace casmora
