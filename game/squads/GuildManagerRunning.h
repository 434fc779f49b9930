/*
 * Keeps GuildManager's running task and its count of seconds apart from the class itself.
 */
#pragma once
#include "squads/GuildManager.h"

namespace casmora {

struct GuildManager::Running {
  TaskHandle binding;
  float sinceSeasonCheck = 0;  // seconds
};

}  // namespace casmora
