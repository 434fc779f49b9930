/*
 * Lists the skills that can work in one room, or the styles in which its staging sets can be
 * furnished. Both free functions make a Finder for a single search: it collects entries in found_,
 * puts them in order and moves them out. Find() goes through walls, floors and furniture, then
 * brings urgent places forward; FindStyles() looks at staging pieces alone. In either list the
 * owned skills end up in front. An entry points to its ability in the shared table instead of
 * holding a copy.
 */
#include "houseui/menu/RoomAbilities.h"

#include <algorithm>

#include "core/Engine.h"
#include "core/SkillIds.h"
#include "core/StringExtensions.h"
#include "data/MetaData.h"
#include "data/SkillTreeRow.h"
#include "hub/Abilities.h"
#include "hub/Catalogue.h"
#include "hub/PlayerRecords.h"

namespace casmora {
namespace {

// The letters at the start of an id that name its category, as "PAM" does for walls.
constexpr size_t kCategoryLetters = 3;
// A collection of 30200 divided by this gives style 3.
constexpr int kStyle = 10'000;  // in a collection's number

// House, layout and filter are references, so a Finder mustn't outlive the call that made it.
// After a search found_ has been moved from, so one Finder serves one search.
class Finder {
 public:
  Finder(const HouseDataInstance& house, const Template& layout, int room, const std::string& filter)
      : house_(house), layout_(layout), room_(room), filter_(filter) {}

  std::vector<RoomAbility> Find() {
    const RoomData& data = layout_.rooms.at(static_cast<size_t>(room_));
    // Room 0 gets furniture only, no walls or floors.
    if (room_ > 0) {
      AddWalls(data.wallCollection);
      for (const StructureCollection& floor : data.floorCollection)
        Add(AbilityOf(floor), Place(RenovatedElement::Floors));
    }
    for (size_t set = 0; set < data.props.size(); ++set)
      Add(AbilityOf(data.props[set]), Place(RenovatedElement::Furniture, static_cast<int>(set)));
    // Each call puts its place at the very front, so what comes later ends up further ahead.
    // Improvements A and B, then problem P, give P, B, A. Swapping the two loops would put
    // improvements before problems.
    for (const Vector4& area : house_.needsImprovements) MoveToFront(area);
    for (const Vector4& area : house_.problemAreas) MoveToFront(area);
    // Stable, so the order made above holds within the owned skills and within the others. A
    // problem area whose skill is missing therefore stands behind all owned ones.
    std::ranges::stable_partition(found_, &RoomAbility::isOwned);
    // A member isn't moved on return by itself; without the move the list would be copied.
    return std::move(found_);
  }

  // The room type doesn't filter the styles; it decides which renovations and jobs count for their
  // state.
  std::vector<RoomAbility> FindStyles(const std::string& roomType) {
    const RoomData& data = layout_.rooms.at(static_cast<size_t>(room_));
    for (size_t set = 0; set < data.props.size(); ++set) {
      const std::vector<FurnitureCollection>& styles = data.props[set].collections;
      // Style 0 isn't listed.
      for (size_t style = 1; style < styles.size(); ++style) {
        const MetaDataRow* row = Catalogue::GetMetaData(styles[style].furnitureIndex);
        if (row && row->isStaging)
          AddStyle(Place(RenovatedElement::Furniture, static_cast<int>(set)), static_cast<int>(style),
                   roomType);
      }
    }
    std::ranges::stable_partition(found_, &RoomAbility::isOwned);
    return std::move(found_);
  }

 private:
  // Walls and floors have no set and keep −1.
  IRenovation Place(RenovatedElement element, int set = -1) const {
    return {.room = room_, .type = static_cast<int>(element), .set = set};
  }

  // Walls have a skill for each kind of cover. Without a filter their category stands for all of them.
  void AddWalls(const std::vector<StructureCollection>& walls) {
    for (size_t style = 0; style < walls.size(); ++style) {
      Add(AbilityOf(walls[style]), Place(RenovatedElement::Walls), static_cast<int>(style));
      // Without a filter the first wall just leads to the category; more walls would add the same
      // category again.
      if (filter_.empty()) break;
    }
  }

  static std::string AbilityOf(const StructureCollection& surface) {
    const MetaDataRow* row = Catalogue::GetMetaData(surface.structureIndex);
    // Add() drops an empty id, so a surface without data leaves no entry.
    return row ? row->requiredUnlockedID : "";
  }

  // Of the first piece that isn't the run-down one. Nothing for a staging set.
  static std::string AbilityOf(const FurnitureTypeSet& set) {
    int skipped = 0;
    for (size_t i = 0; i < set.collections.size(); ++i) {
      const FurnitureCollection& one = set.collections[i];
      if (one.furnitureIndex.empty() || ToLower(one.collectionName) == "dilapidated") continue;
      const MetaDataRow* row = Catalogue::GetMetaData(one.furnitureIndex);
      const MetaDataType* type =
          row ? Catalogue::GetMetaDataType(row->metaTypeID, static_cast<int>(i), row->size, skipped)
              : nullptr;
      // A piece without a usable id doesn't end the search; the next one gets its turn.
      if (!type || type->requiredIDs.empty() || type->requiredIDs[0].empty()) continue;
      return row->isStaging ? "" : type->requiredIDs[0];
    }
    return "";
  }

  // An empty filter is found in any id. A place without a renovation record in the house gets no
  // entry, even if the skill exists.
  void Add(const std::string& abilityId, const IRenovation& place, int style = -1) {
    if (abilityId.empty() || abilityId.find(filter_) == std::string::npos) return;
    const auto& abilities = Abilities();
    auto skill = abilities.find(GameUtility::SkillOf(abilityId) + "000");
    auto record =
        std::ranges::find_if(house_.renovations, [&](const RenovationPtr& one) { return one->IsAt(place); });
    if (skill == abilities.end() || record == house_.renovations.end()) return;
    RoomAbility added{.ability = &skill->second, .place = place, .style = style};
    const bool isForAllWalls = place.Element() == RenovatedElement::Walls && filter_.empty();
    auto category = abilities.find(skill->second.categoryID);
    // The entry now stands for the category, so the style of the wall it came from is dropped and
    // the player chooses later. If the category isn't found, the skill and its style stay.
    if (isForAllWalls && category != abilities.end()) added.ability = &category->second, added.style = -1;
    // A category counts as owned even if the player has none of its skills, so it can be opened.
    added.isOwned = added.IsCategory() || PlayerSkills().contains(GameUtility::SkillOf(abilityId));
    if ((*record)->renovated) added.state = RoomAbility::State::Done;
    // Comes after Done, because a job on a finished place has to show as running.
    FindJob(added);
    found_.push_back(added);
  }

  // Unlike Add(), this needs no record at the place: a style that was never set up there is simply
  // Open.
  void AddStyle(const IRenovation& place, int style, const std::string& roomType) {
    const std::string skillId(GameUtility::GetStagingSkill(style));
    auto skill = Abilities().find(skillId + "000");
    if (skill == Abilities().end()) return;
    RoomAbility added{.ability = &skill->second, .place = place, .style = style};
    added.isOwned = PlayerSkills().contains(skillId);
    // Serves renovations and jobs alike. The room type has to match as well, so the same style
    // furnished for another kind of room doesn't count.
    auto hasIt = [&](const auto& one) {
      return one->IsAt(place) && one->collection / kStyle == style && one->roomType == roomType;
    };
    if (std::ranges::any_of(house_.renovations,
                            [&](const RenovationPtr& one) { return one->renovated && hasIt(one); }))
      added.state = RoomAbility::State::Done;
    auto job = std::ranges::find_if(house_.workers,
                                    [&](const JobPtr& one) { return one->deadline != 0 && hasIt(one); });
    if (job != house_.workers.end()) {
      added.state = RoomAbility::State::Running;
      added.slot = static_cast<int>(job - house_.workers.begin());
    }
    found_.push_back(added);
  }

  // A wall can be worked on by another skill than this one.
  void FindJob(RoomAbility& ability) const {
    // A category matches the jobs of all its skills by its letters, a single skill by its own id.
    const std::string& id = ability.ability->id;
    const std::string skill =
        ability.IsCategory() ? id.substr(0, kCategoryLetters) : GameUtility::SkillOf(id);
    for (size_t slot = 0; slot < house_.workers.size(); ++slot) {
      const RenovationInProgress& job = *house_.workers[slot];
      if (job.deadline == 0 || !job.IsAt(ability.place)) continue;
      // A job doesn't name its skill here; it follows from the piece that the job will put in
      // place.
      const MetaDataRow* row = Catalogue::GetMetaData(layout_.PieceOf(job));
      if (!row || !row->requiredUnlockedID.starts_with(skill)) continue;
      ability.slot = static_cast<int>(slot);
      ability.state = RoomAbility::State::Running;
    }
  }

  // In an area x is the room, y the set and z the kind of element. Areas of other rooms and places
  // that are done find no entry and change nothing.
  void MoveToFront(const Vector4& area) {
    IRenovation place{
        .room = static_cast<int>(area.x), .type = static_cast<int>(area.z), .set = static_cast<int>(area.y)};
    auto ability = std::ranges::find_if(found_, [&](const RoomAbility& one) {
      return one.place.IsAt(place) && one.state != RoomAbility::State::Done;
    });
    // Moves one entry and keeps the order of the rest: A, B, C with C found becomes C, A, B.
    if (ability != found_.end()) std::rotate(found_.begin(), ability, ability + 1);
  }

  const HouseDataInstance& house_;
  const Template& layout_;
  const int room_;
  const std::string& filter_;
  std::vector<RoomAbility> found_;
};

}  // namespace

std::vector<RoomAbility> FindRoomAbilities(const HouseDataInstance& house, const Template& layout, int room,
                                           const std::string& filter) {
  return Finder(house, layout, room, filter).Find();
}

std::vector<RoomAbility> FindStagingStyles(const HouseDataInstance& house, const Template& layout, int room,
                                           const std::string& roomType) {
  // The temporary filter string lives until the end of this statement, which is as long as the
  // Finder refers to it.
  return Finder(house, layout, room, "").FindStyles(roomType);
}

}  // namespace casmora
