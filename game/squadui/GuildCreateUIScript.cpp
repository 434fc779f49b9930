/*
 * Leads the player through founding a squad: name, insignia, rules, then price. The first three
 * steps open panels of GuildMenuUIScript and hand them callbacks, which store the choice in
 * guildData_ and open the next step or the one before. The panels are given guildData_ as well, so
 * a step that is opened again can start from what was chosen. Confirming sends the collected data
 * to GuildManager.
 */
#include "squadui/GuildCreateUIScript.h"

#include "core/Engine.h"
#include "core/The.h"
#include "squads/GuildManager.h"
#include "squadui/GuildMenuUIScript.h"
#include "squadui/GuildNameUIScript.h"
#include "squadui/GuildPictures.h"
#include "squadui/GuildRecruitmentSettingsUIScript.h"
#include "ui/ButtonSounds.h"

namespace casmora {

DESCRIBE(GuildCreateUIScript) {
  Field("guildFinalizeParent", &GuildCreateUIScript::guildFinalizeParent);
  Field("guildCard", &GuildCreateUIScript::guildCard);
  Field("guildFinalizeConfirmButton", &GuildCreateUIScript::guildFinalizeConfirmButton);
  Field("guildFinalizeCostText", &GuildCreateUIScript::guildFinalizeCostText);
  Action("OnGuildFinalizeConfirmButtonTapped", &GuildCreateUIScript::OnGuildFinalizeConfirmButtonTapped);
}

namespace {

GuildMenuUIScript& Menu() {
  return *GuildMenuUIScript::S();
}

}  // namespace

void GuildCreateUIScript::OnShow() {
  // Drops the choices of an earlier visit. Between the steps they have to survive, so nothing else
  // resets them.
  guildData_ = {};
  guildFinalizeParent->SetActive(false);
  SetupGuildNameUI();
}

void GuildCreateUIScript::SetupGuildNameUI() {
  AskForName(&GuildCreateUIScript::SetupGuildInsigniaUI, [] { Menu().Setup(); });
}

// The step to follow is a parameter because the name is asked for in two places: at the start,
// where the insignia comes next, and after a taken name, where the price does.
void GuildCreateUIScript::AskForName(void (GuildCreateUIScript::*next)(), Callback back) {
  Menu().guildNameUI.SetActive(true);
  Menu().guildNameUI->Setup(
      guildData_,
      [this, next](const std::string& guildName) {
        guildData_.guildName = guildName;
        Menu().guildNameUI.SetActive(false);
        (this->*next)();
      },
      std::move(back));
}

void GuildCreateUIScript::SetupGuildInsigniaUI() {
  Menu().guildInsigniaUI.SetActive(true);
  Menu().guildInsigniaUI->Setup(
      guildData_,
      [this](const std::string& guildInsigniaName) {
        guildData_.guildInsigniaName = guildInsigniaName;
        Menu().guildInsigniaUI.SetActive(false);
        SetupGuildSettingsUI();
      },
      [this] { SetupGuildNameUI(); });
}

void GuildCreateUIScript::SetupGuildSettingsUI() {
  // Shared by both ways out of the panel, so that the rules reach guildData_ whether the player
  // goes on or back.
  auto keep = [this](GuildData::RecruitmentType recruitmentType, int houseLvlMinimum,
                     int tasteMakerRankMinimum, const std::string& region,
                     const std::string& guildDescription) {
    guildData_.recruitmentType = recruitmentType;
    guildData_.houseLvlMinimum = houseLvlMinimum;
    guildData_.tasteMakerRankMinimum = tasteMakerRankMinimum;
    guildData_.region = region;
    guildData_.guildDescription = guildDescription;
  };
  Menu().guildRecruitmentSettingsUI.SetActive(true);
  Menu().guildRecruitmentSettingsUI->Setup(
      guildData_,
      [this, keep](auto&&... rules) {
        keep(rules...);
        SetupGuildFinalizeUI();
        Menu().guildRecruitmentSettingsUI.SetActive(false);
      },
      [this, keep] {  // to the insignia, and then here again
        // The callback for going back receives no rules, so they are fetched through Tell before
        // the insignia step opens.
        Menu().guildRecruitmentSettingsUI->Tell(keep);
        SetupGuildInsigniaUI();
      });
}

void GuildCreateUIScript::SetupGuildFinalizeUI() {
  guildFinalizeParent->SetActive(true);
  guildCard->Show(guildData_);
  GuildMenuUIScript::ShowPrice(*guildFinalizeConfirmButton, *guildFinalizeCostText);
}

void GuildCreateUIScript::OnGuildFinalizeConfirmButtonTapped() {
  PlaySound_Select();
  // Locked while the request runs, so that a second tap can't send it again. Success, a taken name
  // and failure each unlock it.
  guildFinalizeConfirmButton->SetInteractable(false);
  const GuildData& guild = guildData_;
  The<GuildManager>().CreateGuild(
      guild.guildName, guild.guildInsigniaName, guild.guildDescription, guild.recruitmentType, guild.region,
      guild.tasteMakerRankMinimum, guild.houseLvlMinimum,
      WhileAlive(this,
                 [this] {
                   guildFinalizeConfirmButton->SetInteractable(true);
                   if (!Menu().IsLeaving()) Menu().ShowHide(false);
                 }),
      WhileAlive(this, [this] { OnNameTaken(); }),
      WhileAlive(this, [this] { guildFinalizeConfirmButton->SetInteractable(true); }));
}

// Somebody was quicker. Another name leads straight back to the price.
void GuildCreateUIScript::OnNameTaken() {
  guildFinalizeConfirmButton->SetInteractable(true);
  // guildData_ still holds the insignia and the rules, so just the name is replaced. The panel has
  // to be set up before it is told to ask for another.
  if (!IsLeaving() && !Menu().IsLeaving()) AskForName(&GuildCreateUIScript::SetupGuildFinalizeUI);
  Menu().guildNameUI->AskForAnother();
}

}  // namespace casmora
