// What the jobs keep for themselves, so that a change here compiles their own files alone.
#pragma once
#include "renovation/RenovationManager.h"

namespace casmora {

struct RenovationManager::Running {
  // Colours that a skill's levels bring, for each kind of skill and for some by themselves.
  using ColorsByLevel = std::map<int, std::vector<SkillColor>>;
  std::map<std::string, ColorsByLevel> colorUnlocks;  // by "construction", "staging" or the skill
  bool readyToCollect = false;
  bool isStarting = false;  // one job at a time
};

}  // namespace casmora
