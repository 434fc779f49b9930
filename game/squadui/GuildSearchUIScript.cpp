#include "squadui/GuildSearchUIScript.h"

#include <algorithm>

#include "core/Cities.h"
#include "core/Engine.h"
#include "core/The.h"
#include "hub/AssetManager.h"
#include "renovation/ReputationManager.h"
#include "squads/GuildManager.h"
#include "ui/ManagerUIScript.h"

namespace casmora {

DESCRIBE(GuildSearchTabScript) {
  Field("nameText", &GuildSearchTabScript::nameText);
  Field("descriptionText", &GuildSearchTabScript::descriptionText);
  Field("membersText", &GuildSearchTabScript::membersText);
  Field("statusText", &GuildSearchTabScript::statusText);
  Field("requiredCityText", &GuildSearchTabScript::requiredCityText);
  Field("requiredStandingText", &GuildSearchTabScript::requiredStandingText);
  Field("insigniaImage", &GuildSearchTabScript::insigniaImage);
  Field("regionImage", &GuildSearchTabScript::regionImage);
}

DESCRIBE(GuildSearchUIScript) {
  Field("guild", &GuildSearchUIScript::guilds);
  Field("guildSearchInputField", &GuildSearchUIScript::guildSearchInputField);
  Field("guildSearchButton", &GuildSearchUIScript::guildSearchButton);
  Field("guildSearchNoResultsText", &GuildSearchUIScript::guildSearchNoResultsText);
  Action("OnSearchButtonTapped", &GuildSearchUIScript::OnSearchButtonTapped);
}

namespace {

// "Waco Req."; a number beyond the list means its last entry.
template <typename TextIds>
std::string Requirement(const TextIds& textIds, int number) {
  const int last = static_cast<int>(std::size(textIds)) - 1;
  const std::string& id = textIds[static_cast<size_t>(std::clamp(number, 0, last))];
  return GameTextManager::GetTextStatic("requiredShort_detail", "{0} Req.",
                                        GameTextManager::GameTextType::game,
                                        GameTextManager::GetTextStatic(id, ""));
}

SpritePtr Find(const AssetManager::Sprites& sprites, const std::string& name) {
  const auto found = sprites.find(name);
  return found == sprites.end() ? nullptr : found->second;
}

}  // namespace

void GuildSearchTabScript::Setup(const GuildData& guildData) {
  using Color = CMTextUIHelper::ColorType;
  AssetManager& assets = The<AssetManager>();
  const int members = static_cast<int>(guildData.members.size()), most = guildData.MaxMemberCount();
  nameText->SetText(guildData.guildName);
  descriptionText->SetText(guildData.guildDescription);
  membersText->SetText(fmt::format("{}/{}", members, most));
  if (members >= most) {
    statusText->SetTextAndColor(GameTextManager::GetTextStatic("guildSettingsPrivacy_full_detail", "FULL"),
                                Color::RedText);
  } else {
    const bool isClosed = guildData.recruitmentType == GuildData::RecruitmentType::closed;
    statusText->SetTextAndColor(
        GameTextManager::GetTextStatic(
            fmt::format("guildSettingsPrivacy_{}_option", EnumName(guildData.recruitmentType)), ""),
        isClosed ? Color::RedText : Color::GreenText);
  }
  requiredCityText->SetText(Requirement(Cities::cityNameIds, guildData.houseLvlMinimum));
  requiredStandingText->SetText(Requirement(ReputationManager::RankTextIDs, guildData.tasteMakerRankMinimum));

  const SpritePtr insignia = Find(assets.guildInsignias, guildData.guildInsigniaName);
  insigniaImage->SetSprite(insignia ? insignia : assets.GetTechTreeIcons("house_default"));
  const SpritePtr flag = Find(assets.worldFlags, guildData.region);
  regionImage->SetActive(flag != nullptr);
  regionImage->SetSprite(flag);
}

void GuildSearchUIScript::OnShow() {
  guildSearchNoResultsText->SetActive(false);
  guildSearchButton->SetInteractable(true);
  guilds.Fill(0, [](GuildSearchTabScript&, size_t) {});
  The<GuildManager>().GetGuilds(WhileAlive(this, [this](const JSONObject&) { UpdateGuilds(); }));
}

void GuildSearchUIScript::UpdateGuilds() {
  const std::vector<GuildData>& found = The<GuildManager>().searchGuildResult;
  guildSearchNoResultsText->SetActive(found.empty());
  guilds.Fill(found, [](GuildSearchTabScript& row, const GuildData& guild) { row.Setup(guild); });
}

void GuildSearchUIScript::OnSearchButtonTapped() {
  if (!guildSearchButton->IsInteractable()) return;  // Return on the keyboard asks too
  ManagerUIScript::S()->PlaySound_Select();
  guildSearchButton->SetInteractable(false);
  guildSearchNoResultsText->SetActive(false);
  The<GuildManager>().SearchGuilds(guildSearchInputField->GetText(), "",
                                   WhileAlive(this,
                                              [this](const JSONObject&) {
                                                guildSearchButton->SetInteractable(true);
                                                UpdateGuilds();
                                              }),
                                   WhileAlive(this, [this] { guildSearchButton->SetInteractable(true); }));
}

}  // namespace casmora
