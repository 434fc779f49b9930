/*
 * Finds content by name: materials, furniture, rows of the content tables and house templates.
 * Most of the work is turning the name of an object, skill or type into the key under which a
 * table or the AssetManager keeps it, often with a second or third key to fall back on. What is
 * not found comes back as null or empty, so callers have to check. Row pointers lead into
 * The<ContentTables>() itself and hold only while its tables stay unchanged. Templates are shared
 * and stay in a cache there once read.
 */
#include "hub/Catalogue.h"

#include "core/GameUtility.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/MetaData.h"
#include "data/Record.h"
#include "data/Template.h"
#include "hub/AssetManager.h"
#include "hub/ContentTables.h"
#include "hub/Place.h"
#include "tools/FileManager.h"

namespace casmora {
namespace {

std::string WithoutCloneMark(std::string_view objectName) {
  std::string name = ToLower(objectName);
  constexpr std::string_view kMark = "(clone)";
  // Cuts as many letters off the end as the mark has, so it relies on the mark standing last:
  // "Lamp_01(Clone)" becomes "lamp_01".
  if (name.find(kMark) != std::string::npos) name.resize(name.size() - kMark.size());
  return name;
}

std::shared_ptr<const Template> Read(const std::string& name, const std::string& text) {
  // The text holds the house under its own name. No text, or a record that cannot be read, gives
  // null, which lets Load try elsewhere or report it.
  if (text.empty()) return nullptr;
  auto house = TryReadRecord<Template>(JSONObject::Parse(text).Object(name), "Template");
  return house ? std::make_shared<const Template>(std::move(*house)) : nullptr;
}

// Each is read once: towns, jobs and buyers ask for the same houses again and again.
std::shared_ptr<const Template> FindShipped(const std::string& name) {
  std::shared_ptr<const Template>& house = The<ContentTables>().templates[name];
  // A failed read leaves null in the cache, so the next request tries again.
  if (!house) house = Read(name, The<AssetManager>().GetTemplateText(name).value_or(""));
  return house;
}

}  // namespace

// A worn surface has materials of its own; without one it shows the usual.
MaterialPtr Catalogue::GetMaterials(const std::string& name, bool dilapidated) {
  if (Trim(name).empty()) return nullptr;
  if (dilapidated) {
    // For "Brick_02b" the loop tries "Brick_02b_Dil", "Brick_02_Dil" and "Brick_02a_Dil": the
    // variant's own worn material, then one without the letter, then that of variant a.
    std::string base = Replace(name, "_Lut", ""), shorter = base.substr(0, base.size() - 1);
    for (const std::string& worn : {base + "_Dil", shorter + "_Dil", shorter + "a_Dil"}) {
      if (MaterialPtr material = The<AssetManager>().GetMaterials(worn)) return material;
    }
  }
  bool isLut = name.find("_Lut") != std::string::npos;
  // The name keeps its "_Lut" here; it was taken off just for the worn names.
  return isLut ? The<AssetManager>().GetLutMaterial(name) : The<AssetManager>().GetMaterials(name);
}

// All numbered pieces of a staging set exist when its first does.
bool Catalogue::FurnitureExists(const std::string& name) {
  bool isStaging = name.find("Staging") != std::string::npos && name.size() > 2;
  // "Staging_Sofa_07" ends in 7, so "Staging_Sofa_01" is looked up in its place. An ending that is
  // no number, or "00", leads to the name being checked as it is. The length test above keeps the
  // subtraction from going below zero.
  auto number = isStaging ? ParseNumber<int>(std::string_view(name).substr(name.size() - 2)) : std::nullopt;
  if (number.value_or(0) == 0) return The<AssetManager>().FurnitureExists(name);
  return The<AssetManager>().FurnitureExists(name.substr(0, name.size() - 2) + "01");
}

Object* Catalogue::FindFurniture(std::string_view name) {
  return The<AssetManager>().FurnitureExists(name) ? The<AssetManager>().GetFurnitures(name) : nullptr;
}

const MetaDataRow* Catalogue::FindMatchingMetaData(const std::string& skillName) {
  constexpr size_t kSkillLength = 5;
  bool isStaging = GameUtility::IsStaging(skillName);
  for (const MetaDataRow& row : The<ContentTables>().metaDataTable.rows) {
    const std::string& needed = row.requiredUnlockedID;
    // Any staging skill gets the first staging row. Others must equal the first five characters of
    // the needed ID, so a longer or shorter skill name matches nothing. The order of the table
    // decides between several matches.
    if (isStaging ? row.isStaging
                  : needed.size() >= kSkillLength && needed.substr(0, kSkillLength) == skillName) {
      return &row;
    }
  }
  return nullptr;
}

const MetaDataType* Catalogue::GetDefaultCollection(const std::string& requiredAbilityID) {
  for (const MetaDataType& type : The<ContentTables>().metaDataTypeTable.rows) {
    bool hasMaterials =
        !type.materialTypes.empty() && !(type.materialTypes.size() == 1 && type.materialTypes[0].empty());
    if (hasMaterials && std::ranges::find(type.requiredIDs, requiredAbilityID) != type.requiredIDs.end())
      return &type;
  }
  return nullptr;
}

const MetaDataType* Catalogue::GetDefaultCollection(const MetaDataRow& row, const std::string& skillName,
                                                    int skillLevel) {
  // Each search starts with a skip count of its own, so the second one has its full reach. For
  // collection 4 the first search tries 4, 5 and 6, and the fallback then 1, 2 and 3.
  auto find = [&](int collection) {
    int skipped = 0;
    return GetMetaDataType(row.metaTypeID, collection, RenovationType::Size::XLarge, skipped);
  };
  const MetaDataType* own = find(GameUtility::GetSkillCollectionNum(skillName, skillLevel));
  return own ? own : find(1);
}

const MetaDataRow* Catalogue::GetMetaData(std::string_view objectName) {
  std::vector<std::string> words = Split(objectName, "_");
  if (words.size() < 3) return nullptr;
  // With four words or more, a second word that does not begin with a digit is passed over.
  // "Wall_Red_Brick_Tile03" has the middle "Brick" and the last word "Tile", so it looks for
  // "wallbricktile" and then "walltile". The length tests make sure that words[middle + 1] exists.
  bool shift = words.size() >= 4 && words[1].find_first_of("0123456789") != 0;
  size_t middle = shift ? 2 : 1;
  std::string last = words[middle + 1];
  // A word made of digits alone becomes empty, as npos + 1 wraps round to 0.
  last.erase(last.find_last_not_of("0123456789") + 1);
  std::string first = ToLower(words[0]), end = ToLower(last);
  const MetaDataRow* row = The<ContentTables>().metaDataTable.Find(first + ToLower(words[middle]) + end);
  return row ? row : The<ContentTables>().metaDataTable.Find(first + end);
}

const MetaDataType* Catalogue::GetMetaDataType(std::string_view typeId, int collectionNum,
                                               RenovationType::Size size, int& skipNum) {
  constexpr int kMostSkipped = 2;
  std::string prefix = Split(typeId, "_")[0];
  char letter = EnumName(size)[0];
  // Each collection is tried with the size letter first, then without. For "Floor", XLarge and 3
  // that is "Floor_X_03", "Floor_03", then "Floor_X_04" and so on.
  while (true) {
    if (auto* type = The<ContentTables>().metaDataTypeTable.Find(
            fmt::format("{}_{}_{:02}", prefix, letter, collectionNum)))
      return type;
    if (auto* type =
            The<ContentTables>().metaDataTypeTable.Find(fmt::format("{}_{:02}", prefix, collectionNum)))
      return type;
    // The count belongs to the caller and is not reset here. Starting from 0 it allows three
    // collections, starting from 2 just one, and afterwards it tells how many were passed over.
    if (skipNum >= kMostSkipped) return nullptr;
    ++skipNum;
    ++collectionNum;
  }
}

std::optional<std::string> Catalogue::GetMetaDataColorHex(std::string_view skillName, int level,
                                                          int colorIndex) {
  // Level and colour are padded to three digits: level 2 and colour 1 add "002001" to the skill
  // name.
  auto color = The<ContentTables>().colors.find(fmt::format("{}{:03}{:03}", skillName, level, colorIndex));
  return color == The<ContentTables>().colors.end() ? std::nullopt : std::optional(color->second);
}

const MetaDataPropRow* Catalogue::GetMetaDataProp(std::string_view objectName) {
  return The<ContentTables>().metaDataPropTable.Find(WithoutCloneMark(objectName));
}

const MetaDataPropRow* Catalogue::GetMetaDataPropByPropId(std::string_view propId) {
  // Goes from the id to the name and from there to the row, as the table is keyed by name. The id
  // is used exactly as given, without lowering its case.
  auto name = The<ContentTables>().propNameById.find(propId);
  return name == The<ContentTables>().propNameById.end()
             ? nullptr
             : The<ContentTables>().metaDataPropTable.Find(name->second);
}

std::vector<std::string> Catalogue::GetMetaDataPropNamesByGroup(std::string_view groupName) {
  // The groups are keyed in lower case, and an unknown one gives an empty list.
  auto group = The<ContentTables>().propGroups.find(ToLower(groupName));
  return group == The<ContentTables>().propGroups.end() ? std::vector<std::string>() : group->second;
}

const MetaDataSponsorshipRow* Catalogue::GetMetaDataSponsorship(std::string_view id) {
  return The<ContentTables>().metaDataSponsorshipTable.Find(ToLower(id));
}

const MetaDataRoomRow* Catalogue::GetMetaDataRoom(std::string_view roomId) {
  return The<ContentTables>().metaDataRoomTable.Find(ToLower(roomId));
}

std::shared_ptr<const Template> Catalogue::Load(const std::string& templateName,
                                                bool overwriteCurrentTemplate) {
  std::shared_ptr<const Template> house;
  // In the build tool a saved house goes before the shipped one. It is read anew at each call and
  // kept out of the cache, so the latest save is what comes back.
  if (GameUtility::InBuildTool())
    house = Read(templateName, FileManager::ReadJSON(FileManager::SAVE_TEMPLATE_FOLDER_PATH(), templateName));
  if (!house) house = FindShipped(templateName);
  if (!house) {
    log::Error("There is no house template {}", templateName);
  } else if (overwriteCurrentTemplate) {
    // Reached only with a house in hand, so a failed load leaves the current template name as it
    // was.
    Place::SetTemplateName(templateName);
  }
  return house;
}

}  // namespace casmora
