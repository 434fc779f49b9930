/*
 * Edits who may join a squad, its region and its description. OnCreate fills the dropdowns once,
 * Setup turns the squad's values into dropdown positions, and Tell turns the positions back into
 * values for a listener. The order of the options is therefore part of the data: it must match the
 * enum values, the city levels and reputationThresholds.
 */
#include "squadui/GuildRecruitmentSettingsUIScript.h"

#include <algorithm>

#include "core/Cities.h"
#include "core/Engine.h"
#include "renovation/ReputationManager.h"
#include "squadui/GuildCard.h"
#include "ui/ButtonSounds.h"

namespace casmora {

DESCRIBE(GuildRecruitmentSettingsUIScript) {
  Field("recruitmentTypeDropdown", &GuildRecruitmentSettingsUIScript::recruitmentTypeDropdown);
  Field("requiredCityDropdown", &GuildRecruitmentSettingsUIScript::requiredCityDropdown);
  Field("requiredStandingDropdown", &GuildRecruitmentSettingsUIScript::requiredStandingDropdown);
  Field("descriptionInputField", &GuildRecruitmentSettingsUIScript::descriptionInputField);
  Field("regionButton", &GuildRecruitmentSettingsUIScript::regionButton);
  Field("guildRecruitmentSettingsConfirmButton",
        &GuildRecruitmentSettingsUIScript::guildRecruitmentSettingsConfirmButton);
  Field("reputationThresholds", &GuildRecruitmentSettingsUIScript::reputationThresholds);
  Action("OnGuildDescriptionEdit", &GuildRecruitmentSettingsUIScript::OnGuildDescriptionEdit);
  Action("OnConfirmButtonTapped", &GuildRecruitmentSettingsUIScript::OnConfirmButtonTapped);
}

namespace {

using RecruitmentType = GuildData::RecruitmentType;

template <typename Things, typename TextIdOf>
std::vector<std::string> TextsOf(const Things& things, TextIdOf textIdOf) {
  std::vector<std::string> texts;
  for (const auto& thing : things) texts.push_back(GameText(textIdOf(thing)));
  return texts;
}

}  // namespace

void GuildRecruitmentSettingsUIScript::OnCreate() {
  GuildScreen::OnCreate();
  // Must follow the numeric order of the enum, since Setup and Tell cast between the enum and the
  // position in this list.
  constexpr RecruitmentType kTypes[] = {RecruitmentType::open, RecruitmentType::inviteOnly,
                                        RecruitmentType::closed};
  recruitmentTypeDropdown->SetOptions(TextsOf(kTypes, [](RecruitmentType type) {
    return fmt::format("guildSettingsPrivacy_{}_option", EnumName(type));
  }));
  requiredCityDropdown->SetOptions(TextsOf(Cities::cityNameIds, [](const std::string& id) { return id; }));
  // A threshold outside RankTextIDs makes at throw here, while the screen is being created.
  requiredStandingDropdown->SetOptions(TextsOf(reputationThresholds, [](int rank) {
    return ReputationManager::RankTextIDs.at(static_cast<size_t>(rank));
  }));
}

void GuildRecruitmentSettingsUIScript::Setup(const GuildData& guildData, GuildSettingsConfirmCallback confirm,
                                             Callback back) {
  confirm_ = std::move(confirm);
  SetBackAction(std::move(back));
  guildRecruitmentSettingsConfirmButton->SetInteractable(true);
  recruitmentTypeDropdown->SetValue(static_cast<int>(guildData.recruitmentType));
  // The minimum level is itself the position: level 3 selects the fourth city.
  requiredCityDropdown->SetValue(guildData.houseLvlMinimum);
  // Finds the first threshold not below the stored rank, which needs the list to be rising. With
  // 0, 5, 10, 15, 20 a rank of 10 gives position 2, a rank of 7 also gives position 2, and 25 lies
  // past the end and falls back to position 0.
  const auto standing = std::ranges::lower_bound(reputationThresholds, guildData.tasteMakerRankMinimum);
  requiredStandingDropdown->SetValue(
      standing == reputationThresholds.end() ? 0 : static_cast<int>(standing - reputationThresholds.begin()));
  regionButton->UpdateGuildRegion(guildData.region);
  descriptionInputField->SetText(guildData.guildDescription);
}

void GuildRecruitmentSettingsUIScript::OnGuildDescriptionEdit() {
  TakeOutRareCharacters(*descriptionInputField);
}

void GuildRecruitmentSettingsUIScript::OnConfirmButtonTapped() {
  PlaySound_Select();
  // Reads the form at the moment of the tap; nothing is stored here while the player edits.
  if (!IsLeaving() && confirm_) Tell(confirm_);
}

// Public and const, so other code can read the form without a tap on confirm and without changing
// it.
void GuildRecruitmentSettingsUIScript::Tell(const GuildSettingsConfirmCallback& listener) const {
  // Undoes the mapping of Setup: standing position 2 becomes rank 10. A squad stored with 7 is
  // thus reported with 10 even if nobody touched the dropdown.
  listener(static_cast<RecruitmentType>(recruitmentTypeDropdown->Value()), requiredCityDropdown->Value(),
           reputationThresholds.at(static_cast<size_t>(requiredStandingDropdown->Value())),
           regionButton->Region(), descriptionInputField->GetText());
}

}  // namespace casmora
