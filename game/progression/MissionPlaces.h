#pragma once
#include <functional>

#include "progression/Missions.h"
#include "progression/PersistentDailyMission.h"

namespace casmora {

// Brings the player to where a mission can be done. Empty when the game has no such place.
using WayThere = std::function<void()>;

WayThere WayTo(const Mission& mission);
WayThere WayTo(const MissionDaily& mission);
WayThere WayTo(PersistentDailyMission::ID id);
bool HasPlaceFor(PersistentDailyMission::ID id);  // open to the player, or later

}  // namespace casmora
