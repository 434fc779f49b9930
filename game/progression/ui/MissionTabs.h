// How the menu shows each kind of mission.
#pragma once
#include "progression/MissionManager.h"
#include "progression/ui/MissionTabScript.h"

namespace casmora {

struct PersistentDailyMissionTitleData;

MissionTab TabOf(const Mission& mission, bool isComplete);
MissionTab TabOf(const MissionDaily& mission);
// One of the catalogue; locked when the player doesn't have it today.
MissionTab TabOf(PersistentDailyMission::ID id, const PersistentDailyMissionTitleData& titleData);

}  // namespace casmora
