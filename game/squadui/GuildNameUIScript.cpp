/*
 * Takes a squad name from the player and passes it on once GuildManager has accepted it. Setup
 * stores the callbacks and fills the field; edits then filter the text, trim it when they end, and
 * keep the confirm button in step with whether anything is left. A tap sends the name off with
 * three callbacks: one leads to confirm_, one to AskForAnother and one to OnRefused. They may run
 * after the player has moved on, so they are wrapped in WhileAlive and the first two also test
 * IsLeaving.
 */
#include "squadui/GuildNameUIScript.h"

#include <algorithm>
#include <cctype>

#include "core/The.h"
#include "engine/base/Strings.h"
#include "squads/GuildManager.h"
#include "squadui/GuildCard.h"
#include "squadui/GuildMenuUIScript.h"
#include "ui/ButtonSounds.h"
#include "ui/Dialogs.h"
#include "ui/hud/Hud.h"

namespace casmora {

DESCRIBE(GuildNameUIScript) {
  Field("guildNameInputField", &GuildNameUIScript::guildNameInputField);
  Field("guildNameWarningText", &GuildNameUIScript::guildNameWarningText);
  Field("guildNameConfirmButton", &GuildNameUIScript::guildNameConfirmButton);
  Action("OnInputFieldEdit", &GuildNameUIScript::OnInputFieldEdit);
  Action("OnInputFieldEndEdit", &GuildNameUIScript::OnInputFieldEndEdit);
  Action("OnConfirmButtonTapped", &GuildNameUIScript::OnConfirmButtonTapped);
}

namespace {

using Color = CMTextUIHelper::ColorType;

bool IsSpecial(char character) {
  // The apostrophe is allowed, so "O'Hara" has no special character while "A-Team" has one. The
  // cast is needed because ispunct is undefined for negative values, which a plain char can hold.
  return character != '\'' && std::ispunct(static_cast<unsigned char>(character));
}

}  // namespace

void GuildNameUIScript::Setup(const GuildData& guildData, GuildNameConfirmCallback confirm, Callback back) {
  confirm_ = std::move(confirm);
  SetBackAction(std::move(back));
  guildNameInputField->SetText(guildData.guildName);
  SetWarningText(false);
  // Trims the name just set and sets the button to match, so an empty name starts with confirm
  // off.
  OnInputFieldEndEdit();
}

void GuildNameUIScript::OnInputFieldEdit() {
  TakeOutRareCharacters(*guildNameInputField);
  // Tests a trimmed copy and leaves the field alone, so a space typed between two words survives:
  // "Red " keeps its space and can be confirmed, while "  " cannot.
  guildNameConfirmButton->SetInteractable(!engine::Trim(guildNameInputField->GetText()).empty());
  SetWarningText(false);
}

void GuildNameUIScript::OnInputFieldEndEdit() {
  guildNameInputField->SetText(std::string(engine::Trim(guildNameInputField->GetText())));
  guildNameConfirmButton->SetInteractable(!guildNameInputField->GetText().empty());
}

void GuildNameUIScript::OnConfirmButtonTapped() {
  PlaySound_Select();
  // Stays off while the answer is pending, so a second tap cannot send a second request. An edit
  // turns it on again, as does OnRefused when the connection is lost.
  guildNameConfirmButton->SetInteractable(false);
  // A copy, so confirm_ gets the very name that was checked even if the field changes meanwhile.
  const std::string name = guildNameInputField->GetText();
  The<GuildManager>().ValidateGuildName(name,
                                        WhileAlive(this,
                                                   [this, name] {
                                                     if (!IsLeaving() && confirm_) confirm_(name);
                                                   }),
                                        WhileAlive(this, [this] { AskForAnother(); }),
                                        WhileAlive(this, [this] { OnRefused(); }));
}

void GuildNameUIScript::AskForAnother() {
  if (IsLeaving() || GuildMenuUIScript::S()->IsLeaving()) {  // the player is somewhere else by now
    Dialogs::CreateGenericDialog(GameText("guildName_header"), GameText("guildName_taken"));
    return;
  }
  // The same name would be taken again, so confirm waits for an edit.
  guildNameConfirmButton->SetInteractable(false);
  guildNameWarningText->SetTextAndColor(GameText("guildName_taken"), Color::RedText);
}

// The name may be fine when nobody could be asked.
void GuildNameUIScript::OnRefused() {
  // With no disconnect icon the refusal is put down to the name itself: the red text explains it
  // and the button stays off until the name is edited.
  if (!Hud::ShowsDisconnectIcon()) return SetWarningText(true);
  guildNameConfirmButton->SetInteractable(true);
  guildNameWarningText->SetTextAndColor(GameText("lostConnectionDescription"), Color::RedText);
}

void GuildNameUIScript::SetWarningText(bool warning) {
  if (!warning) {
    return guildNameWarningText->SetTextAndColor(GameText("guildNameWarning_detail"), Color::GreyText);
  }
  // Picks the message: a special character gets its own text, and other causes share the general
  // one.
  const bool isSpecial = std::ranges::any_of(guildNameInputField->GetText(), IsSpecial);
  guildNameWarningText->SetTextAndColor(
      isSpecial ? GameText("yourName_specialError") : GameText("yourName_error"), Color::RedText);
}

}  // namespace casmora
