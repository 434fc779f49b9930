#include "hub/Catalogue.h"

#include "core/GameUtility.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/MetaData.h"
#include "data/Record.h"
#include "data/Template.h"
#include "hub/AssetManager.h"
#include "hub/Place.h"
#include "tools/FileManager.h"

namespace casmora {

// A worn surface has materials of its own; without one it shows the usual.
MaterialPtr Catalogue::GetMaterials(const std::string& name, bool dilapidated) {
  if (Trim(name).empty()) return nullptr;
  if (dilapidated) {
    std::string base = Replace(name, "_Lut", ""), shorter = base.substr(0, base.size() - 1);
    for (const std::string& worn : {base + "_Dil", shorter + "_Dil", shorter + "a_Dil"}) {
      if (MaterialPtr material = The<AssetManager>().GetMaterials(worn)) return material;
    }
  }
  bool isLut = name.find("_Lut") != std::string::npos;
  return isLut ? The<AssetManager>().GetLutMaterial(name) : The<AssetManager>().GetMaterials(name);
}

// All numbered pieces of a staging set exist when its first does.
bool Catalogue::FurnitureExists(const std::string& name) {
  bool isStaging = name.find("Staging") != std::string::npos && name.size() > 2;
  auto number = isStaging ? ParseNumber<int>(std::string_view(name).substr(name.size() - 2)) : std::nullopt;
  if (number.value_or(0) == 0) return The<AssetManager>().FurnitureExists(name);
  return The<AssetManager>().FurnitureExists(name.substr(0, name.size() - 2) + "01");
}

const MetaDataRow* Catalogue::FindMatchingMetaData(const std::string& skillName) {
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

const MetaDataType* Catalogue::GetDefaultCollection(const std::string& requiredAbilityID) {
  for (const MetaDataType& type : The<AssetManager>().metaDataTypeTable.rows) {
    bool hasMaterials =
        !type.materialTypes.empty() && !(type.materialTypes.size() == 1 && type.materialTypes[0].empty());
    if (hasMaterials && std::ranges::find(type.requiredIDs, requiredAbilityID) != type.requiredIDs.end())
      return &type;
  }
  return nullptr;
}

const MetaDataType* Catalogue::GetDefaultCollection(const MetaDataRow& row, const std::string& skillName,
                                                    int skillLevel) {
  auto find = [&](int collection) {
    int skipped = 0;
    return The<AssetManager>().GetMetaDataType(row.metaTypeID, collection, RenovationType::Size::XLarge,
                                               skipped);
  };
  const MetaDataType* own = find(GameUtility::GetSkillCollectionNum(skillName, skillLevel));
  return own ? own : find(1);
}

std::shared_ptr<const Template> Catalogue::Load(const std::string& templateName,
                                                bool overwriteCurrentTemplate) {
  std::string text;
  if (GameUtility::InBuildTool())
    text = FileManager::ReadJSON(FileManager::SAVE_TEMPLATE_FOLDER_PATH(), templateName);
  if (text.empty()) text = The<AssetManager>().GetTemplateText(templateName).value_or("");
  if (text.empty()) {
    log::Error("There is no house template {}", templateName);
    return nullptr;
  }
  if (overwriteCurrentTemplate) The<Place>().SetTemplateName(templateName);
  JSONObject document = JSONObject::Parse(text);
  auto house = TryReadRecord<Template>(document.Object(templateName), "Template");
  return house ? std::make_shared<const Template>(std::move(*house)) : nullptr;
}

}  // namespace casmora
