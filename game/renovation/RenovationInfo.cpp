/*
 * Turns a renovation and the layout of its house into what a player sees: the name and ability of
 * its material, a picture, the room's name and the value that it may add. The functions don't call
 * each other and keep no state; they ask the tables, prices and records afresh at each call. The
 * text and the bar of a predicted gain share kLeast and kMost, so both tell of the same range.
 */
#include "renovation/RenovationInfo.h"

#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/MetaData.h"
#include "data/PricingTables.h"
#include "data/SkillTreeRow.h"
#include "data/Template.h"
#include "hub/Catalogue.h"
#include "hub/Pictures.h"
#include "hub/PlayerRecords.h"
#include "selling/AppraiseManager.h"
#include "store/StorePrices.h"
#include "ui/CMTextUIHelper.h"

namespace casmora::GameUtility {

std::optional<CollectionInfo> RetrieveCollectionInfo(const IRenovation& renovation, const Template& layout) {
  const MetaDataRow* row = Catalogue::GetMetaData(layout.PieceOf(renovation));
  if (!row) return std::nullopt;
  CollectionParts look = ExtractCollectionMaterialColor(renovation.collection);
  int skipped = 0;
  const MetaDataType* type = Catalogue::GetMetaDataType(row->metaTypeID, look.collection, row->size, skipped);
  if (!type) return std::nullopt;
  auto material = static_cast<size_t>(look.material);
  // A negative index has become a huge number by the cast, so this one test sends both ends of a
  // bad range to the first material. The name and the ability are then read at the same index, so
  // the two lists have to run in step.
  if (material >= type->requiredIDs.size()) material = 0;
  CollectionInfo info{row, type, type->materialTypes.at(material), type->requiredIDs.at(material)};
  // Without an ability there is nothing to look up in the price table, and the material's own name
  // stands.
  if (info.abilityID.empty()) return info;
  auto preferences = The<AppraiseManager>().GetRenoPreferences(
      info.abilityID, row->size, row->renovationCapability, info.collectionName);
  if (preferences) info.collectionName = preferences->renoName;
  return info;
}

// Tries the most exact name first and ends with the skill alone. For "Tile (small)" the endings
// after the row's renoName are "tile (small)", then "tile", then nothing. The result is null when
// no picture fits, and an index outside requiredIDs throws.
SpritePtr GetSkillMaterialSprite(const MetaDataType& type, const RCToBCRow* row, int materialIndex) {
  const std::string& skill = type.requiredIDs.at(static_cast<size_t>(materialIndex));
  std::vector<std::string> names;
  if (row) {
    names = {row->renoName, Replace(row->material, "/", "")};
    size_t bracket = row->material.find('(');  // "Tile (small)"
    if (bracket != std::string::npos && bracket > 0)
      names.emplace_back(Trim(std::string_view(row->material).substr(0, bracket)));
  }
  names.emplace_back();
  for (const std::string& name : names) {
    if (SpritePtr icon = Pictures::GetTechTreeIcons(skill + ToLower(name))) return icon;
  }
  return nullptr;
}

void ShowMaterial(UIImage& place, const SpritePtr& picture) {
  place.SetSprite(picture);
  // The picture is read here, so a null one must be kept out by the caller.
  place.SetOverflows(picture->area.width > picture->area.height);
}

std::string HowToUnlock(const std::string& skill) {
  if (PlayerSkills().contains(skill))  // it lacks a kind of room
    return GameText("skillFromShop_label");
  const bool isForSale = StorePrices().contains(skill);
  return GameTexts::GetTextStatic(
      fmt::format("skillTree_{}_{}_tooltip", skill, isForSale ? "purchase" : "unlock"),
      GameText("comingSoon"));
}

std::string RoomName(const Template& layout, int room) {
  auto type = static_cast<size_t>(room) - 1;
  // Rooms count from 1 and roomTypes from 0. For room 0 the subtraction wraps around, so room >= 1
  // has to be tested before the index is used.
  return room >= 1 && type < layout.roomTypes.size() ? layout.roomTypes[type].RoomDisplayName()
                                                     : GameText("exterior");
}

constexpr float kLeast = 0.6f, kMost = 1.4f;  // that buyers give of it

// A gain of 1000 gives 600 to 1400. A gain of 1 rounds to 1 at both ends, so a single number is
// shown. A loss is shown without a minus: the title and the red colour tell of it.
void SetPredictedGainText(float predictedGain, CMTextUIHelper* titleText, CMTextUIHelper* valueText) {
  bool isLoss = predictedGain < 0;
  float gain = std::abs(predictedGain);
  auto low = static_cast<float>(RoundHalfEven(gain * kLeast));
  auto high = static_cast<float>(RoundHalfEven(gain * kMost));
  if (titleText) {
    titleText->SetText(isLoss ? GameText("checklistValueLost_subHeader")
                              : GameText("checklistValueAdded_subHeader"));
  }
  if (valueText) {
    valueText->SetTextAndColor(
        low < high ? FormatNumber(low) + "-" + FormatNumber(high) : FormatNumber(low),
        isLoss ? CMTextUIHelper::ColorType::RedText : CMTextUIHelper::ColorType::StandardText);
  }
}

void PlacePredictedGain(RectTransform& bar, float predictedGain, float mostOfAll) {
  const float left = std::clamp(kLeast * predictedGain / mostOfAll, 0.05f, 0.7f);
  // The bar is at least a quarter of the frame wide. As left stops at 0.7, left + 0.25 can't pass
  // 0.95, which std::clamp needs for its bounds. Half of the most gives 0.3 to 0.7.
  const float right = std::clamp(kMost * predictedGain / mostOfAll, left + 0.25f, 0.95f);
  bar.SetAnchors({left, 0}, {right, 1});
  bar.Owner()->SetActive(predictedGain > 0);
}

}  // namespace casmora::GameUtility
