/*
 * Shows squads as a list of cards, filled from the squad manager's search result. Showing the
 * screen requests a first selection, and the search button requests by text and region; both
 * requests end in UpdateGuilds or OnFailed. The callbacks are tied to this screen's life, since an
 * answer may come after it is gone.
 */
#include "squadui/GuildSearchUIScript.h"

#include "core/Engine.h"
#include "core/The.h"
#include "squads/GuildManager.h"
#include "squadui/GuildMenuUIScript.h"
#include "squadui/GuildPropertiesUIScript.h"
#include "ui/ButtonSounds.h"

namespace casmora {

DESCRIBE(GuildSearchUIScript) {
  Field("guild", &GuildSearchUIScript::guilds);
  Field("guildSearchInputField", &GuildSearchUIScript::guildSearchInputField);
  Field("regionButton", &GuildSearchUIScript::regionButton);
  Field("guildSearchButton", &GuildSearchUIScript::guildSearchButton);
  Field("guildSearchNoResultsText", &GuildSearchUIScript::guildSearchNoResultsText);
  Action("OnSearchButtonTapped", &GuildSearchUIScript::OnSearchButtonTapped);
}

void GuildSearchUIScript::OnShow() {
  guildSearchNoResultsText->SetActive(false);
  guildSearchButton->SetInteractable(true);
  regionButton->UpdateGuildRegion("");
  // Zero rows empty the list, so cards from an earlier visit don't stay while the request runs.
  guilds.Fill(0, [](GuildCard&, size_t) {});
  The<GuildManager>().GetGuilds(WhileAlive(this, [this] { UpdateGuilds(); }),
                                WhileAlive(this, [this] { OnFailed(); }));
}

void GuildSearchUIScript::UpdateGuilds() {
  const std::vector<GuildData>& found = The<GuildManager>().searchGuildResult;
  guildSearchNoResultsText->SetActive(found.empty());
  // Set on every answer, because OnFailed writes another message into the same label.
  guildSearchNoResultsText->SetText(GameText("guildSearch_nothing"));
  guilds.Fill(found, [](GuildCard& card, const GuildData& guild) {
    card.Owner()->name = guild.guildName;
    card.Show(guild);
    // The tap keeps its own copy of the squad, since the next search may change the manager's
    // result.
    SetTap(*card.Get<Button>(), [guild] {
      PlaySound_Click();
      const auto& properties = GuildMenuUIScript::S()->guildPropertiesUI;
      properties.SetActive(true);
      properties->Setup(guild);
    });
  });
}

void GuildSearchUIScript::OnSearchButtonTapped() {
  if (!guildSearchButton->IsInteractable()) return;  // Return on the keyboard asks too
  PlaySound_Select();
  // The disabled button is also the lock that the check above reads, so both outcomes must enable
  // it again.
  guildSearchButton->SetInteractable(false);
  guildSearchNoResultsText->SetActive(false);
  The<GuildManager>().SearchGuilds(guildSearchInputField->GetText(), regionButton->Region(),
                                   WhileAlive(this,
                                              [this] {
                                                guildSearchButton->SetInteractable(true);
                                                UpdateGuilds();
                                              }),
                                   WhileAlive(this, [this] { OnFailed(); }));
}

// What was found before stays.
void GuildSearchUIScript::OnFailed() {
  guildSearchButton->SetInteractable(true);
  // With five cards still listed the message stays hidden; with none it explains the empty screen.
  guildSearchNoResultsText->SetActive(guilds.empty());
  guildSearchNoResultsText->SetText(GameText("lostConnectionDescription"));
}

}  // namespace casmora
