#include "squadui/GuildInsigniaAnchor.h"

#include "core/The.h"
#include "squads/GuildManager.h"
#include "squadui/GuildCard.h"

namespace casmora {

DESCRIBE(GuildInsigniaAnchor) {
  Field("parentObject", &GuildInsigniaAnchor::parentObject);
  Field("insigniaImage", &GuildInsigniaAnchor::insigniaImage);
}

namespace {

using GuildEvents = GuildManager::GuildEvents;

}  // namespace

void GuildInsigniaAnchor::OnEnable() {
  if (!GameRuns()) return HideGuildInsignia();  // drawn by itself
  The<GuildManager>().GuildEventSystem.StartListening(GuildEvents::SettingsChanged, this,
                                                      &GuildInsigniaAnchor::OnGuildSettingsChanged);
  OnGuildSettingsChanged();
}

void GuildInsigniaAnchor::OnDisable() {
  if (!GameRuns()) return;
  The<GuildManager>().GuildEventSystem.StopListening(GuildEvents::SettingsChanged, this,
                                                     &GuildInsigniaAnchor::OnGuildSettingsChanged);
}

void GuildInsigniaAnchor::OnGuildSettingsChanged() {
  const GuildManager& squads = The<GuildManager>();
  SetGuildInsignia(squads.isInGuild ? InsigniaOf(squads.currentGuild.guildInsigniaName) : nullptr);
}

void GuildInsigniaAnchor::SetGuildInsignia(SpritePtr image) {
  parentObject->SetActive(image != nullptr);
  insigniaImage->sprite = std::move(image);
}

}  // namespace casmora
