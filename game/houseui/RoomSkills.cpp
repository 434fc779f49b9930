/*
 * Finds the skills behind a room's walls, floors and props. A set of props is judged by a single
 * row, which DecidingRow picks from its collections; the row's isStaging flag then says whether
 * the set is staging or construction. Walls and floors count as construction, and their skill
 * comes from their material. A skill is the first five letters of a requiredUnlockedID.
 */
#include "houseui/RoomSkills.h"

#include "core/Engine.h"
#include "core/StringExtensions.h"
#include "core/The.h"
#include "data/MetaData.h"
#include "hub/Abilities.h"
#include "hub/AssetManager.h"
#include "hub/Catalogue.h"

namespace casmora::RoomSkills {
namespace {

constexpr size_t kSkillLetters = 5;

// Nothing for a piece that no skill can change.
const MetaDataRow* Workable(const FurnitureCollection& collection) {
  const MetaDataRow* row =
      collection.furnitureIndex.empty() ? nullptr : Catalogue::GetMetaData(collection.furnitureIndex);
  // An id like ABCDE123 belongs to the ability ABCDE000; a row whose ability isn't known counts as
  // no work.
  bool isKnown = row && row->requiredUnlockedID.size() >= kSkillLetters &&
                 Abilities().contains(row->requiredUnlockedID.substr(0, kSkillLetters) + "000");
  return isKnown ? row : nullptr;
}

void AddSurface(const StructureCollection& surface, std::vector<std::string>& skills) {
  const Object* material = The<AssetManager>().GetMaterialObject(surface.structureIndex);
  const auto* type = material ? material->Get<RenovationType>() : nullptr;
  // Unlike Workable, this doesn't ask whether Abilities knows the letters. A missing material or a
  // shorter id adds nothing.
  if (type && type->requiredUnlockedID.size() >= kSkillLetters)
    skills.push_back(type->requiredUnlockedID.substr(0, kSkillLetters));
}

// The collection that decides about a set: the first that isn't its run-down look.
const MetaDataRow* DecidingRow(const FurnitureTypeSet& set) {
  for (const FurnitureCollection& collection : set.collections) {
    if (ToLower(collection.collectionName) == "dilapidated") continue;
    // Collections without a workable row are passed over, so a later one may decide.
    if (const MetaDataRow* row = Workable(collection)) return row;
  }
  return nullptr;
}

}  // namespace

bool HasConstruction(const RoomData& room) {
  // A listed wall or floor is enough here, whatever its material.
  return !room.wallCollection.empty() || !room.floorCollection.empty() ||
         std::ranges::any_of(room.props, [](const FurnitureTypeSet& set) {
           const MetaDataRow* row = DecidingRow(set);
           return row && !row->isStaging;
         });
}

bool HasStaging(const RoomData& room) {
  return std::ranges::any_of(room.props, [](const FurnitureTypeSet& set) {
    const MetaDataRow* row = DecidingRow(set);
    return row && row->isStaging;
  });
}

std::vector<std::string> Construction(const RoomData& room) {
  std::vector<std::string> skills;
  for (const StructureCollection& wall : room.wallCollection) AddSurface(wall, skills);
  for (const StructureCollection& floor : room.floorCollection) AddSurface(floor, skills);
  for (const FurnitureTypeSet& set : room.props) {
    const MetaDataRow* row = DecidingRow(set);
    // Workable has made sure that the id has at least five letters.
    if (row && !row->isStaging) skills.push_back(row->requiredUnlockedID.substr(0, kSkillLetters));
  }
  return skills;
}

}  // namespace casmora::RoomSkills
