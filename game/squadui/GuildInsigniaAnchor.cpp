/*
 * Shows the insignia of the player's squad on its anchor and hides it when he is in none,
 * following the squad's settings while enabled.
 */
#include "squadui/GuildInsigniaAnchor.h"

#include "core/The.h"
#include "squads/Squad.h"
#include "squadui/GuildCard.h"

namespace casmora {

DESCRIBE(GuildInsigniaAnchor) {
  Field("parentObject", &GuildInsigniaAnchor::parentObject);
  Field("insigniaImage", &GuildInsigniaAnchor::insigniaImage);
}

namespace {

using GuildEvents = Squad::GuildEvents;

}  // namespace

void GuildInsigniaAnchor::OnEnable() {
  if (!GameRuns()) return HideGuildInsignia();  // drawn by itself
  PlayerSquad().GuildEventSystem.StartListening(GuildEvents::SettingsChanged, this,
                                                &GuildInsigniaAnchor::OnGuildSettingsChanged);
  // The event reports later changes, so the present state is applied here.
  OnGuildSettingsChanged();
}

void GuildInsigniaAnchor::OnDisable() {
  // OnEnable has subscribed nothing in this case.
  if (!GameRuns()) return;
  PlayerSquad().GuildEventSystem.StopListening(GuildEvents::SettingsChanged, this,
                                               &GuildInsigniaAnchor::OnGuildSettingsChanged);
}

void GuildInsigniaAnchor::OnGuildSettingsChanged() {
  const Squad& squads = PlayerSquad();
  SetGuildInsignia(squads.isInGuild ? InsigniaOf(squads.currentGuild.guildInsigniaName) : nullptr);
}

void GuildInsigniaAnchor::SetGuildInsignia(SpritePtr image) {
  // Tested before the next line moves the image away.
  parentObject->SetActive(image != nullptr);
  insigniaImage->sprite = std::move(image);
}

}  // namespace casmora
