/*
 * Shows the player's current squad and lets him change or leave it, according to his role. Setup
 * redraws everything from the squad manager's currentGuild, both when the screen is shown and
 * whenever the settings or a member change while it is enabled. Changes go out as requests to the
 * manager, mostly from callbacks handed to other windows of the menu, which close on success.
 * Leaving and disbanding first pass through a confirmation whose answer is checked against the
 * squad as it is by then.
 */
#include "squadui/GuildSettingsUIScript.h"

#include "core/StringExtensions.h"
#include "core/The.h"
#include "squads/GuildManager.h"
#include "squadui/GuildMenuUIScript.h"
#include "squadui/GuildNameUIScript.h"
#include "squadui/GuildPictures.h"
#include "squadui/GuildRecruitmentSettingsUIScript.h"
#include "ui/ButtonSounds.h"
#include "ui/Dialogs.h"

namespace casmora {

DESCRIBE(GuildSettingsUIScript) {
  Field("guildCard", &GuildSettingsUIScript::guildCard);
  Field("descriptionInputField", &GuildSettingsUIScript::descriptionInputField);
  Field("leaderSettingsParent", &GuildSettingsUIScript::leaderSettingsParent);
  Field("ownerSettingsParent", &GuildSettingsUIScript::ownerSettingsParent);
  Field("memberPicture", &GuildSettingsUIScript::memberPicture);
  Field("guildCodeText", &GuildSettingsUIScript::guildCodeText);
  Action("OnGuildCodeTapped", &GuildSettingsUIScript::OnGuildCodeTapped);
  Action("OnChangeNameButtonTapped", &GuildSettingsUIScript::OnChangeNameButtonTapped);
  Action("OnChangeInsigniaButtonTapped", &GuildSettingsUIScript::OnChangeInsigniaButtonTapped);
  Action("OnRecruitmentSettingsButtonTapped", &GuildSettingsUIScript::OnRecruitmentSettingsButtonTapped);
  Action("OnManageMembersButtonTapped", &GuildSettingsUIScript::OnManageMembersButtonTapped);
  Action("OnChangeOwnerButtonTapped", &GuildSettingsUIScript::OnChangeOwnerButtonTapped);
  Action("OnLeaveGuildButtonTapped", &GuildSettingsUIScript::OnLeaveGuildButtonTapped);
  Action("OnDisbandGuildButtonTapped", &GuildSettingsUIScript::OnDisbandGuildButtonTapped);
  Action("OnGuildDescriptionEdit", &GuildSettingsUIScript::OnGuildDescriptionEdit);
  Action("OnGuildDescriptionSubmit", &GuildSettingsUIScript::OnGuildDescriptionSubmit);
  Action("OnGuildDescriptionEndEdit", &GuildSettingsUIScript::OnGuildDescriptionEndEdit);
}

namespace {

using GuildEvents = Squad::GuildEvents;
using RoleType = GuildMemberData::RoleType;

GuildManager& Squads() {
  return The<GuildManager>();
}

GuildMenuUIScript& Menu() {
  return *GuildMenuUIScript::S();
}

// Compares roles by their order, so a higher role passes each check for a lower one. Without a
// player entry in the squad the answer is false, which leaves the screen in its plain member form.
bool PlayerIsAtLeast(RoleType role) {
  const GuildMemberData* player = Squads().Player();
  return player && player->role >= role;
}

// True for an owner with others in the squad. With one member, himself, 1 > 1 is false and he may
// leave directly; with two he has to choose a new owner first.
bool MustHandOver() {
  return PlayerIsAtLeast(RoleType::owner) && Squads().currentGuild.members.size() > 1;
}

}  // namespace

void GuildSettingsUIScript::OnEnable() {
  if (!GameRuns()) return;  // drawn by itself
  Squads().GuildEventSystem.StartListening(GuildEvents::SettingsChanged, this, &GuildSettingsUIScript::Setup);
  Squads().GuildMemberEventSystem.StartListening(GuildEvents::MemberChanged, this,
                                                 &GuildSettingsUIScript::OnMemberChanged);
}

// Each call mirrors one in OnEnable with the same event, receiver and method; a listener added
// there needs its counterpart here.
void GuildSettingsUIScript::OnDisable() {
  if (!GameRuns()) return;
  Squads().GuildEventSystem.StopListening(GuildEvents::SettingsChanged, this, &GuildSettingsUIScript::Setup);
  Squads().GuildMemberEventSystem.StopListening(GuildEvents::MemberChanged, this,
                                                &GuildSettingsUIScript::OnMemberChanged);
}

// Runs again on each settings or member event, possibly while the player is typing, so it must
// leave a draft in the description alone.
void GuildSettingsUIScript::Setup() {
  const GuildData& guild = Squads().currentGuild;
  guildCard->Show(guild);
  guildCodeText->SetText(guild.guildCode);
  const bool isLeader = PlayerIsAtLeast(RoleType::inviter);
  leaderSettingsParent->SetActive(isLeader);
  ownerSettingsParent->SetActive(PlayerIsAtLeast(RoleType::owner));
  memberPicture->SetActive(!isLeader);
  // A leader gets the field even when it is empty, to write the first description; others see it
  // when there is something to read.
  descriptionInputField->SetActive(isLeader || !guild.guildDescription.empty());
  descriptionInputField->readOnly = !isLeader;
  descriptionInputField->SetInteractable(isLeader);
  // He may lose his role in the middle of an edit. The edit is ended before the focus check below
  // decides whether the squad's text goes in.
  if (!isLeader) descriptionInputField->EndEdit();
  // A focused field keeps its text, otherwise a change made by somebody else would wipe out what
  // is being typed.
  if (!descriptionInputField->IsFocused()) descriptionInputField->SetTextSilently(guild.guildDescription);
}

void GuildSettingsUIScript::OnGuildCodeTapped() {
  // Taken from the squad and not from the label, which may still show the "copied" message after
  // an earlier tap.
  StringExtensions::CopyToClipboard(Squads().currentGuild.guildCode);
  guildCodeText->SetText(GameText("copied_label"));
  // Reads the code again when the delay is over, so the label fits the squad of that moment.
  CallLater(2, [this] { guildCodeText->SetText(Squads().currentGuild.guildCode); });
}

// ---- The description: Return sends it, whatever else ends the edit takes it back.

void GuildSettingsUIScript::OnGuildDescriptionEdit() {
  TakeOutRareCharacters(*descriptionInputField);
}

void GuildSettingsUIScript::OnGuildDescriptionSubmit() {
  // Set before the request, because the end of the edit would otherwise put the old description
  // back while the new one is on its way.
  isSendingDescription_ = true;
  Squads().UpdateGuildDescription(descriptionInputField->GetText(),
                                  WhileAlive(this, [this] { isSendingDescription_ = false; }),
                                  WhileAlive(this, [this] {
                                    // The flag has to fall first: OnGuildDescriptionEndEdit does
                                    // nothing while it is set, and the rejected text would stay in
                                    // the field.
                                    isSendingDescription_ = false;
                                    OnGuildDescriptionEndEdit();
                                  }));
}

void GuildSettingsUIScript::OnGuildDescriptionEndEdit() {
  if (!isSendingDescription_) descriptionInputField->SetTextSilently(Squads().currentGuild.guildDescription);
}

// ---- What leaders change

void GuildSettingsUIScript::OnChangeNameButtonTapped() {
  PlaySound_Select();
  Menu().guildNameUI.SetActive(true);
  // The request has three outcomes: success closes the window, the second callback asks for
  // another name, and the third makes the confirm button usable for a new try.
  Menu().guildNameUI->Setup(Squads().currentGuild, [](const std::string& guildName) {
    Squads().UpdateGuildName(
        guildName, [] { Menu().guildNameUI.SetActive(false); }, [] { Menu().guildNameUI->AskForAnother(); },
        [] { Menu().guildNameUI->guildNameConfirmButton->SetInteractable(true); });
  });
}

void GuildSettingsUIScript::OnChangeInsigniaButtonTapped() {
  PlaySound_Select();
  Menu().guildInsigniaUI.SetActive(true);
  Menu().guildInsigniaUI->Setup(Squads().currentGuild, [](const std::string& guildInsigniaName) {
    // The callbacks share this reference, so a failure enables the same button that was disabled
    // for the request. Disabling it keeps a second tap from sending the insignia twice.
    const Ref<Button> confirm = Menu().guildInsigniaUI->confirmButton;
    confirm->SetInteractable(false);
    Squads().UpdateGuildInsignia(
        guildInsigniaName, [] { Menu().guildInsigniaUI.SetActive(false); },
        [confirm] { confirm->SetInteractable(true); });
  });
}

void GuildSettingsUIScript::OnRecruitmentSettingsButtonTapped() {
  PlaySound_Select();
  Menu().guildRecruitmentSettingsUI.SetActive(true);
  // All five values travel in one request, the description included, so this window is a second
  // way to change the text that the field on this screen sends alone.
  Menu().guildRecruitmentSettingsUI->Setup(
      Squads().currentGuild,
      [](GuildData::RecruitmentType recruitmentType, int houseLvlMinimum, int tasteMakerRankMinimum,
         const std::string& region, const std::string& guildDescription) {
        const Ref<Button> confirm = Menu().guildRecruitmentSettingsUI->guildRecruitmentSettingsConfirmButton;
        confirm->SetInteractable(false);
        Squads().UpdateGuildSettings(
            recruitmentType, houseLvlMinimum, tasteMakerRankMinimum, region, guildDescription,
            [] { Menu().guildRecruitmentSettingsUI.SetActive(false); },
            [confirm] { confirm->SetInteractable(true); });
      });
}

// One window serves both managing members and choosing a new owner; the mode tells it which.
void GuildSettingsUIScript::OpenMembers(GuildMembersUIScript::Mode mode) {
  PlaySound_Select();
  Menu().guildMembersUI.SetActive(true);
  Menu().guildMembersUI->Setup(mode);
}

// ---- The way out

// An owner hands his squad over first.
void GuildSettingsUIScript::OnLeaveGuildButtonTapped() {
  // Checked before the sound, since OpenMembers plays the same one itself.
  if (MustHandOver()) return OnChangeOwnerButtonTapped();
  PlaySound_Select();
  ShowConfirmDialog(GuildAction::LEAVE);
}

void GuildSettingsUIScript::OnDisbandGuildButtonTapped() {
  PlaySound_Select();
  ShowConfirmDialog(GuildAction::DISBAND);
}

void GuildSettingsUIScript::ShowConfirmDialog(GuildAction action) {
  const bool isEnd = action == GuildAction::DISBAND;
  const GuildData& guild = Squads().currentGuild;
  const std::string name = InLabel(guild.guildName);
  const std::string title = isEnd ? GameText("disbandGuild_header") : GameText("leaveGuild_header");
  const std::string question =
      isEnd ? GameText("disbandGuild_detail", name) : GameText("leaveGuild_detail", name);
  const std::string warning = GameText("permanentActionWarning_detail");
  // Runs when he taps yes, perhaps much later. The id is copied, so if he has been removed or has
  // joined another squad meanwhile, the comparison fails and the new squad isn't touched. If he
  // was alone when the dialog opened and a second member has joined since, MustHandOver is now
  // true and the member list opens instead.
  auto act = [this, isEnd, id = guild.guildId] {
    if (Squads().currentGuild.guildId != id) return;  // it has happened without him
    if (isEnd) return Squads().DisbandGuild();
    MustHandOver() ? OnChangeOwnerButtonTapped() : Squads().LeaveGuild();  // somebody may just have joined
  };
  Dialogs::CreateGenericDialog(title, question + "\n" + warning, GameText("yes"), WhileAlive(this, act),
                               InsigniaOf(guild.guildInsigniaName));
}

}  // namespace casmora
