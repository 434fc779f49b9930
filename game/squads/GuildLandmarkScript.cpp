#include "squads/GuildLandmarkScript.h"

#include "core/The.h"
#include "squads/GuildManager.h"

namespace casmora {

DESCRIBE(GuildLandmarkScript) {
  Field("levelBuildings", &GuildLandmarkScript::levelBuildings);
  Field("levelThresholds", &GuildLandmarkScript::levelThresholds);
}

void GuildLandmarkScript::OnCreate() {
  Setup();
  if (GameRuns()) {
    The<GuildManager>().GuildEventSystem.StartListening(GuildManager::GuildEvents::SettingsChanged, this,
                                                        &GuildLandmarkScript::Setup);
  }
}

void GuildLandmarkScript::Setup() {
  SetLandmarkLevel(GameRuns() ? The<GuildManager>().currentGuild.level : 0);
}

Object* GuildLandmarkScript::SetLandmarkLevel(int level) {
  Object* shown = nullptr;
  for (size_t i = levelBuildings.size(); i-- > 0;) {
    if (!levelBuildings[i]) continue;
    bool isReached = i < levelThresholds.size() && level >= levelThresholds[i];
    levelBuildings[i]->SetActive(!shown && isReached);
    if (!shown && isReached) shown = levelBuildings[i].Get();
  }
  return shown;
}

}  // namespace casmora
