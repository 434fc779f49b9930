#include "houseui/staging/StagingPieces.h"

#include <algorithm>

#include "core/DebugMode.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/SkillTreeRow.h"
#include "hub/Abilities.h"
#include "hub/Catalogue.h"
#include "hub/Pictures.h"
#include "hub/PlayerRecords.h"

namespace casmora::StagingPieces {
namespace {

std::string TextFor(std::string_view piece, const char* ending) {
  const std::string kind = GameUtility::GetFurnitureBaseName(piece);
  return GameTexts::GetTextStatic(kind + ending, kind, GameTexts::GameTextType::renovation);
}

// Its last three digits.
int StyleOf(std::string_view piece) {
  constexpr size_t kDigits = 3;
  return ParseNumber<int>(piece.substr(piece.size() - std::min(piece.size(), kDigits))).value_or(0);
}

// Whoever has a style has all that belongs to it. Single pieces can be won besides.
bool IsOwned(const MetaDataPropRow& piece) {
  return DebugUtils::ShowsAllColors() ||
         PlayerSkills().contains(std::string(GameUtility::GetStagingSkill(StyleOf(piece.id)))) ||
         PlayerStagingProps().contains(ToLower(piece.propID));
}

}  // namespace

std::string NameOf(std::string_view piece) {
  return TextFor(piece, "_name");
}

std::string SetNameOf(std::string_view piece) {
  return TextFor(piece, "_set_name");
}

std::string StyleNameOf(std::string_view piece) {
  return NameOfStyle(StyleOf(piece));
}

std::string NameOfStyle(int style) {
  const auto& abilities = Abilities();
  auto skill = abilities.find(std::string(GameUtility::GetStagingSkill(style)) + "000");
  return skill == abilities.end() ? "" : skill->second.AbilityName();
}

SpritePtr PictureOf(const std::string& piece) {
  return Pictures::GetTechTreeIcons(ToLower(piece));
}

std::vector<std::string> FindAlternatives(std::string_view piece) {
  std::vector<std::string> kinds{GameUtility::GetFurnitureBaseName(piece)}, found;
  if (const MetaDataPropRow* row = Catalogue::GetMetaDataProp(piece))
    kinds.insert(kinds.end(), row->groupIDs.begin(), row->groupIDs.end());
  for (const std::string& kind : kinds) {
    for (const std::string& name : Catalogue::GetMetaDataPropNamesByGroup(kind)) {
      const MetaDataPropRow* row = Catalogue::GetMetaDataProp(name);
      if (IsOwned(*row) && std::ranges::find(found, row->id) == found.end()) found.push_back(row->id);
    }
  }
  return found;
}

}  // namespace casmora::StagingPieces
