/*
 * Fills a squad's card from its data and offers helpers for the texts and pictures of squads. Show
 * works from the squad it is given and keeps nothing of it, so it has to be called again after a
 * change. Insignias and flags are both looked up by name, but a missing insignia is replaced,
 * while a missing flag hides its image. TakeOutRareCharacters and InLabel don't depend on a card:
 * one edits an input field, the other prepares a text for a label.
 */
#include "squadui/GuildCard.h"

#include <algorithm>

#include "core/Cities.h"
#include "core/Engine.h"
#include "engine/base/Strings.h"
#include "hub/Pictures.h"
#include "renovation/ReputationManager.h"
#include "ui/FallbackFontManager.h"

namespace casmora {

DESCRIBE(GuildCard) {
  Field("nameText", &GuildCard::nameText);
  Field("descriptionText", &GuildCard::descriptionText).Optional();
  Field("membersText", &GuildCard::membersText);
  Field("statusText", &GuildCard::statusText);
  Field("requiredCityText", &GuildCard::requiredCityText);
  Field("requiredStandingText", &GuildCard::requiredStandingText);
  Field("insigniaImage", &GuildCard::insigniaImage);
  Field("regionImage", &GuildCard::regionImage);
  Field("asksShortly", &GuildCard::asksShortly);
}

namespace {

using RecruitmentType = GuildData::RecruitmentType;

// A number beyond the list means its last entry.
template <typename TextIds>
std::string TextAt(const TextIds& textIds, int number) {
  const int last = static_cast<int>(std::size(textIds)) - 1;
  // Numbers below zero mean the first entry: with five texts, 7 gives index 4 and -2 gives index
  // 0.
  return GameText(textIds[static_cast<size_t>(std::clamp(number, 0, last))]);
}

SpritePtr Find(const Pictures::Sprites& sprites, const std::string& name) {
  const auto found = sprites.find(name);
  return found == sprites.end() ? nullptr : found->second;
}

}  // namespace

SpritePtr InsigniaOf(const std::string& guildInsigniaName) {
  const SpritePtr insignia = Find(Pictures::GuildInsignias(), guildInsigniaName);
  return insignia ? insignia : Pictures::GetTechTreeIcons("house_default");
}

SpritePtr FlagOf(const std::string& region) {
  return Find(Pictures::WorldFlags(), region);
}

void TakeOutRareCharacters(InputField& field) {
  constexpr char32_t kLastCommon = 0xFFFF;
  const std::u32string typed = engine::ToCharacters(field.GetText());
  const auto caret = static_cast<size_t>(field.CaretPosition());
  const size_t limit = field.characterLimit > 0 ? static_cast<size_t>(field.characterLimit) : typed.npos;
  std::u32string cleaned;
  size_t newCaret = 0;
  for (size_t i = 0; i < typed.size(); ++i) {
    const bool isRare = typed[i] > kLastCommon;
    cleaned += isRare ? U' ' : typed[i];
    // The length if this character became one blank and the rest stayed as typed; a second blank
    // needs one place more. With three characters, the middle one rare, a limit of 4 or none gives
    // two blanks, a limit of 3 only one.
    const size_t length = cleaned.size() + typed.size() - i - 1;
    if (isRare && length < limit) cleaned += U' ';
    // The caret stays behind the same character: position 2 in that example becomes 3 when two
    // blanks went in. Position 0 matches no character and stays 0.
    if (i + 1 == caret) newCaret = cleaned.size();
  }
  if (cleaned == typed) return;
  field.SetText(engine::FromCharacters(cleaned));
  field.SetCaretPosition(static_cast<int>(newCaret));
}

std::string InLabel(const std::string& text) {
  if (auto* fonts = FallbackFontManager::S()) fonts->SetupAdditionalFontAssets(text);
  return CMTextUIHelper::PlainText(text);
}

void GuildCard::Show(const GuildData& guild) {
  using Color = CMTextUIHelper::ColorType;
  const int members = static_cast<int>(guild.members.size()), most = guild.MaxMemberCount();
  nameText->SetText(guild.guildName);
  if (descriptionText) descriptionText->SetText(guild.guildDescription);
  membersText->SetText(fmt::format("{}/{}", members, most));
  // Being full comes before the recruitment type: with 20 of 20 members even an open squad shows
  // the red text.
  if (members >= most) {
    statusText->SetTextAndColor(GameText("guildSettingsPrivacy_full_detail"), Color::RedText);
  } else {
    // The text's key contains the enumerator's name, so renaming a recruitment type also changes
    // which text is looked up.
    const std::string type = fmt::format("guildSettingsPrivacy_{}_option", EnumName(guild.recruitmentType));
    statusText->SetTextAndColor(GameText(type), guild.recruitmentType == RecruitmentType::closed
                                                    ? Color::RedText
                                                    : Color::LightGreenText);
  }
  auto ask = [this](const std::string& what) {
    return asksShortly ? GameText("requiredShort_detail", what) : what;
  };
  requiredCityText->SetText(ask(TextAt(Cities::cityNameIds, guild.houseLvlMinimum)));
  requiredStandingText->SetText(ask(TextAt(ReputationManager::RankTextIDs, guild.tasteMakerRankMinimum)));
  insigniaImage->SetSprite(InsigniaOf(guild.guildInsigniaName));
  const SpritePtr flag = FlagOf(guild.region);
  regionImage->SetActive(flag != nullptr);
  regionImage->SetSprite(flag);
}

}  // namespace casmora
