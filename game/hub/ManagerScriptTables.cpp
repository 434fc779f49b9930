// Questions that the player's progress and several tables of the content answer together.
#include <limits>

#include "core/GameUtility.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/MetaData.h"
#include "data/PricingTables.h"
#include "data/Template.h"
#include "hub/AssetManager.h"
#include "hub/ManagerScript.h"
#include "hub/Place.h"
#include "hub/TitleTables.h"
#include "renovation/ProfileManager.h"
#include "store/StoreOfferManager.h"
#include "tools/FileManager.h"
#include "world/HouseManager.h"

namespace casmora {

// Staging is asked first, so a staging ability gets its own table whatever its tier. Of the rest,
// tier 3 has a table to itself and the other tiers share one. The result refers to the profile
// manager's table and is no copy.
const std::vector<LevelExpRow>& ManagerScript::TableLevelExpOf(const Ability& ability) const {
  if (GameUtility::IsStaging(ability.id)) return The<ProfileManager>().tableLevelExpStaging;
  return ability.tier == 3 ? The<ProfileManager>().tableLevelExpTier3 : The<ProfileManager>().tableLevelExp;
}

// The number of workers bought doubles as the index of the next price: with three prices and 2
// bought it gives prices[2], the last one, and with 3 bought it gives nothing.
std::optional<int> ManagerScript::GetNextWorkerPrice() const {
  auto bought = The<StoreOfferManager>().purchasedItems.find("worker");
  // A missing entry also gives nothing, not the first price. The sign is checked here because the
  // count becomes unsigned in the next step.
  if (bought == The<StoreOfferManager>().purchasedItems.end() || bought->second < 0) return std::nullopt;
  size_t next = static_cast<size_t>(bought->second);
  const std::vector<int>& prices = The<TitleTables>().workerPrice;
  return next < prices.size() ? std::optional(prices[next]) : std::nullopt;
}

// The cap comes from the row of the current staging level. When the skill or its first ability is
// unknown, or the level lies outside the capped rows, the answer is the largest int, so callers
// can compare with it without a special case.
int ManagerScript::GetCurrentStagingItemCap() const {
  constexpr int kNoCap = std::numeric_limits<int>::max();
  const auto& levels = The<ProfileManager>().tableLevelExpStaging;
  auto skill = The<ProfileManager>().skillTree.find("STG00");
  if (skill == The<ProfileManager>().skillTree.end() || !The<AssetManager>().abilities.contains("STG00000"))
    return kNoCap;
  // The last two levels have no cap.
  int level = skill->second.skillTreeGlobalInfo.currentLevel;
  // With ten rows, levels 0 to 7 are capped and 8 and 9 are not. The size becomes an int before
  // the subtraction, so a table of one row gives -1 and caps nothing, where an unsigned size would
  // wrap round.
  bool isCapped = level >= 0 && level < static_cast<int>(levels.size()) - 2;
  return isCapped ? levels[static_cast<size_t>(level)].itemCap : kNoCap;
}

// Tries three sources in turn: the neighbourhood's own row, then a row whose neighbourhood is on
// the player's level, then row 1. If even that is missing, a default row is returned.
ProblemAreasScalingRow ManagerScript::GetProblemAreasScaling(int neighborhoodId) const {
  const auto& table = The<HouseManager>().tableProblemAreasScaling;
  if (auto row = table.find(neighborhoodId); row != table.end()) return row->second;
  // Goes from the highest id down, so the highest of several matches wins, and stops before row 1,
  // which is kept as the last resort. With rows 1, 4 and 7 it tries 7, then 4.
  for (auto row = table.rbegin(); row != table.rend() && row->first > 1; ++row) {
    auto neighborhood = The<AssetManager>().neighborhoods.find(row->first);
    bool isThisLevel = neighborhood != The<AssetManager>().neighborhoods.end() &&
                       neighborhood->second.level == NeighborhoodLvl();
    if (isThisLevel) return row->second;
  }
  auto first = table.find(1);
  return first == table.end() ? ProblemAreasScalingRow() : first->second;
}

// ---- Content

// A worn surface has materials of its own; without one it shows the usual.
MaterialPtr ManagerScript::GetMaterials(const std::string& name, bool dilapidated) const {
  if (Trim(name).empty()) return nullptr;
  if (dilapidated) {
    // For "Oak1_Lut" the base is "Oak1" and the shorter form "Oak", so the names tried are
    // "Oak1_Dil", "Oak_Dil" and "Oaka_Dil", and the first that exists wins.
    std::string base = Replace(name, "_Lut", ""), shorter = base.substr(0, base.size() - 1);
    for (const std::string& worn : {base + "_Dil", shorter + "_Dil", shorter + "a_Dil"}) {
      if (MaterialPtr material = The<AssetManager>().GetMaterials(worn)) return material;
    }
  }
  // The suffix was cut only from the copy above; the usual lookup gets the full name, and "_Lut"
  // anywhere in it picks the other kind of material.
  bool isLut = name.find("_Lut") != std::string::npos;
  return isLut ? The<AssetManager>().GetLutMaterial(name) : The<AssetManager>().GetMaterials(name);
}

// All numbered pieces of a staging set exist when its first does.
bool ManagerScript::FurnitureExists(const std::string& name) const {
  // A name must be longer than two characters, so that something is left in front of the number
  // that is cut off.
  bool isStaging = name.find("Staging") != std::string::npos && name.size() > 2;
  // "StagingSofa07" gives 7 and is looked up as "StagingSofa01". A name without a number at its
  // end, or with "00", is looked up as it stands.
  auto number = isStaging ? ParseNumber<int>(std::string_view(name).substr(name.size() - 2)) : std::nullopt;
  if (number.value_or(0) == 0) return The<AssetManager>().FurnitureExists(name);
  return The<AssetManager>().FurnitureExists(name.substr(0, name.size() - 2) + "01");
}

// The first fitting row in table order wins, and the pointer leads into the table itself. Any
// staging skill takes the first staging row. Otherwise the first five characters of the row's id
// must equal the whole skill name: "ABC01" fits "ABC01003", but a longer ability id passed as the
// name fits nothing.
const MetaDataRow* ManagerScript::FindMatchingMetaData(const std::string& skillName) const {
  constexpr size_t kSkillLength = 5;
  bool isStaging = GameUtility::IsStaging(skillName);
  for (const MetaDataRow& row : The<AssetManager>().metaDataTable.rows) {
    const std::string& needed = row.requiredUnlockedID;
    if (isStaging ? row.isStaging
                  : needed.size() >= kSkillLength && needed.substr(0, kSkillLength) == skillName) {
      return &row;
    }
  }
  return nullptr;
}

const MetaDataType* ManagerScript::GetDefaultCollection(const std::string& requiredAbilityID) const {
  for (const MetaDataType& type : The<AssetManager>().metaDataTypeTable.rows) {
    // A list that holds just one empty string counts as having no materials, the same as an empty
    // list.
    bool hasMaterials =
        !type.materialTypes.empty() && !(type.materialTypes.size() == 1 && type.materialTypes[0].empty());
    if (hasMaterials && std::ranges::find(type.requiredIDs, requiredAbilityID) != type.requiredIDs.end())
      return &type;
  }
  return nullptr;
}

// Picks by the collection number that belongs to the skill at this level. When that collection has
// no type, collection 1 stands in; the result is null if that one is missing too.
const MetaDataType* ManagerScript::GetDefaultCollection(const MetaDataRow& row, const std::string& skillName,
                                                        int skillLevel) const {
  auto find = [&](int collection) {
    // The lookup takes this variable, but its value isn't used here.
    int skipped = 0;
    return The<AssetManager>().GetMetaDataType(row.metaTypeID, collection, RenovationType::Size::XLarge,
                                               skipped);
  };
  const MetaDataType* own = find(GameUtility::GetSkillCollectionNum(skillName, skillLevel));
  return own ? own : find(1);
}

std::shared_ptr<const Template> ManagerScript::Load(const std::string& templateName,
                                                    bool overwriteCurrentTemplate) {
  // The build tool reads the template from its save folder, the game from its assets. Text missing
  // from the assets becomes an empty string, so one check below serves both.
  std::string text = GameUtility::InBuildTool()
                         ? FileManager::ReadJSON(FileManager::SAVE_TEMPLATE_FOLDER_PATH(), templateName)
                         : The<AssetManager>().GetTemplateText(templateName).value_or("");
  if (text.empty()) {
    log::Error("There is no house template {}", templateName);
    return nullptr;
  }
  // Set only once there is text, so asking for an unknown template leaves the present name as it
  // was.
  if (overwriteCurrentTemplate) The<Place>().SetTemplateName(templateName);
  JSONObject document = JSONObject::Parse(text);
  auto house = TryReadRecord<Template>(document.Object(templateName), "Template");
  // Null therefore has two causes: no text, or a record that couldn't be read.
  return house ? std::make_shared<const Template>(std::move(*house)) : nullptr;
}

}  // namespace casmora
