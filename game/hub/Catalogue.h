// What the tables say of materials, furniture and rooms.
#pragma once
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "data/MetaDataType.h"
#include "engine/render/Material.h"
#include "engine/scene/Object.h"

namespace casmora {

struct Template;

namespace Catalogue {

engine::MaterialPtr GetMaterials(const std::string& name, bool dilapidated = false);
bool FurnitureExists(const std::string& name);
engine::Object* FindFurniture(std::string_view name);  // to make copies of; null when there is none

// The table row of an object by its name: "KT_0_Cabinets_5x6_01" → "ktcabinets".
const MetaDataRow* GetMetaData(std::string_view objectName);
// Tries up to three collection numbers; skipNum counts those that were missing.
const MetaDataType* GetMetaDataType(std::string_view typeId, int collectionNum, RenovationType::Size size,
                                    int& skipNum);
std::optional<std::string> GetMetaDataColorHex(std::string_view skillName, int level, int colorIndex);
const MetaDataPropRow* GetMetaDataProp(std::string_view objectName);
const MetaDataPropRow* GetMetaDataPropByPropId(std::string_view propId);
std::vector<std::string> GetMetaDataPropNamesByGroup(std::string_view groupName);
const MetaDataSponsorshipRow* GetMetaDataSponsorship(std::string_view id);
const MetaDataRoomRow* GetMetaDataRoom(std::string_view roomId);

const MetaDataRow* FindMatchingMetaData(const std::string& skillName);
const MetaDataType* GetDefaultCollection(const std::string& requiredAbilityID);
const MetaDataType* GetDefaultCollection(const MetaDataRow& row, const std::string& skillName,
                                         int skillLevel);
std::shared_ptr<const Template> Load(const std::string& templateName, bool overwriteCurrentTemplate = false);

}  // namespace Catalogue
}  // namespace casmora
