/*
 * Shows one building of the landmark, chosen by the level of the player's squad, and puts the
 * squad's insignia on its particle effects. Setup does both from the current squad, at creation
 * and again at each SettingsChanged. Outside a running game it reads no squad.
 */
#include "squads/GuildLandmarkScript.h"

#include "core/The.h"
#include "engine/physics/BoxCollider.h"
#include "engine/render/Particles.h"
#include "squads/Squad.h"
#include "squadui/GuildCard.h"

namespace casmora {

DESCRIBE(GuildLandmarkScript) {
  Field("levelBuildings", &GuildLandmarkScript::levelBuildings);
  Field("levelThresholds", &GuildLandmarkScript::levelThresholds);
}

void GuildLandmarkScript::OnCreate() {
  Setup();
  if (GameRuns()) {
    PlayerSquad().GuildEventSystem.StartListening(Squad::GuildEvents::SettingsChanged, this,
                                                  &GuildLandmarkScript::Setup);
  }
}

void GuildLandmarkScript::Setup() {
  if (!GameRuns()) return void(SetLandmarkLevel(0));  // drawn by itself
  const GuildData& guild = PlayerSquad().currentGuild;
  SetLandmarkLevel(guild.level);
  SetGuildInsigniaVFX(InsigniaOf(guild.guildInsigniaName));
}

void GuildLandmarkScript::SetGuildInsigniaVFX(const SpritePtr& insignia) {
  for (ParticleSystem* effect : Owner()->GetAllInChildren<ParticleSystem>(true)) {
    if (!effect->sprite) continue;  // has a look of its own
    effect->sprite = insignia;
    effect->SetActive(PlayerSquad().isInGuild);
  }
}

Object* GuildLandmarkScript::SetLandmarkLevel(int level) {
  const std::vector<BoxCollider*> boxes = Owner()->GetAll<BoxCollider>();  // one for each, in their order
  Object* shown = nullptr;
  // Goes from the last building down, so the first one reached keeps all lower ones hidden. With
  // thresholds 1, 5 and 10 and level 7, the third is off, the second is shown and the first is
  // switched off.
  for (size_t i = levelBuildings.size(); i-- > 0;) {
    if (!levelBuildings[i]) continue;
    bool isReached = i < levelThresholds.size() && level >= levelThresholds[i];
    levelBuildings[i]->SetActive(!shown && isReached);
    if (i < boxes.size()) boxes[i]->SetEnabled(!shown && isReached);
    if (!shown && isReached) shown = levelBuildings[i].Get();
  }
  return shown;
}

}  // namespace casmora
