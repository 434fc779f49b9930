// Content that several tables describe together.
#pragma once
#include <memory>
#include <string>

#include "engine/render/Material.h"

namespace casmora {

struct MetaDataRow;
struct MetaDataType;
struct Template;

namespace Catalogue {

engine::MaterialPtr GetMaterials(const std::string& name, bool dilapidated = false);
bool FurnitureExists(const std::string& name);
const MetaDataRow* FindMatchingMetaData(const std::string& skillName);
const MetaDataType* GetDefaultCollection(const std::string& requiredAbilityID);
const MetaDataType* GetDefaultCollection(const MetaDataRow& row, const std::string& skillName,
                                         int skillLevel);
std::shared_ptr<const Template> Load(const std::string& templateName, bool overwriteCurrentTemplate = false);

}  // namespace Catalogue
}  // namespace casmora
