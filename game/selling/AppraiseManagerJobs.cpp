// How long a job takes, what it costs besides capital, and the pieces of a staging set.
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameUtility.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/Profile.h"
#include "data/Template.h"
#include "house/RenovationMaterialRoot.h"
#include "house/StagingSet.h"
#include "hub/Abilities.h"
#include "hub/AssetManager.h"
#include "hub/Atlas.h"
#include "hub/ContentTables.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "hub/TitleTables.h"
#include "renovation/OnboardingRenovationTimerModifier.h"
#include "renovation/RenovationChecklist.h"
#include "renovation/SkillProgress.h"
#include "renovation/StagingOverwrites.h"
#include "selling/AppraiseManager.h"

namespace casmora {
namespace {

// Fixed prices in elbow grease that GetRenoSoftPrice uses in place of the job's time while at most
// one house has been flipped.
constexpr int HOUSE_ONE_SOFT_COST_EXT_PAINT = 360;
constexpr int HOUSE_ONE_SOFT_COST_STAGING = 120;

bool IsBlitzActive() {
  return Checklist().IsBlitzActive();
}

struct RoomCounts {
  int kitchens = 0, active = 0;
  float bathrooms = 0;  // small ones are halves
};

RoomCounts CountRooms(const Template& layout) {
  RoomCounts count;
  for (size_t room = 1; room < layout.rooms.size(); ++room) {
    // As size_t a negative index is huge, so rooms without a type are passed over by the same
    // check.
    auto index = static_cast<size_t>(layout.rooms[room].roomTypeIndex);
    if (index >= layout.roomTypes.size()) continue;
    const Room& type = layout.roomTypes[index];
    auto has = [&](const char* word) { return type.roomName.find(word) != std::string::npos; };
    if (has("KT")) {
      ++count.kitchens;
    } else if (has("BTH")) {
      count.bathrooms += has("2x2") ? 0.5f : 1.0f;
    }
    // A room linked to another still counts as kitchen or bathroom, but not as an active one.
    if (type.linkedToRoom.empty()) ++count.active;
  }
  return count;
}

// A trade is done in all the rooms that need it: the more there are, the less time each takes.
int RoomsOfTrade(const std::string& abilityID, const RoomCounts& rooms) {
  const auto& table = The<ContentTables>().tableRenoClasses;
  const RenovationClassRow* row = table.Find(GameUtility::SkillOf(abilityID));
  switch (row ? row->timeClass : 0) {
    case 2:
      // One full and one small bathroom make 1.5, rounded up to 2; with one kitchen that is 3.
      // Without either it is 0, which GetRenoTime raises to 1.
      return static_cast<int>(std::ceil(rooms.bathrooms)) + rooms.kitchens;
    case 3:
      return rooms.active;
    case 4:
      return 3;
    default:
      return 1;
  }
}

int TimerOf(const NeighborhoodLevelRow& row, RenovationType::Size size) {
  switch (size) {
    case RenovationType::Size::Small:
      return row.smallRenoTimer;
    case RenovationType::Size::Medium:
      return row.mediumRenoTimer;
    case RenovationType::Size::Large:
      return row.largeRenoTimer;
    case RenovationType::Size::XLarge:
      return row.xLargeRenoTimer;
  }
  return 1;
}

// The last three digits of a piece's name are its style; nothing when it has none.
std::optional<int> BranchOfItem(std::string_view name) {
  constexpr size_t kDigits = 3;
  if (name.size() < kDigits) return std::nullopt;
  // A name that ends in 012 is looked up as style 12. An ending that is no number gives an empty
  // skill and so no style.
  auto style = ParseNumber<int>(name.substr(name.size() - kDigits));
  std::string_view skill = style ? GameUtility::GetStagingSkill(*style) : "";
  return skill.empty() ? std::nullopt : std::optional(GameUtility::GetCollectionBranch(skill));
}

// All styles of a set are made from one object.
RenovationMaterialRoot* FindStagingSet(const IRenovation& renovation, const Template& layout) {
  const std::string name = StagingSet::PieceName(layout.PieceOf(renovation), renovation.roomType);
  if (name.empty()) {
    log::Warning("Skipping furniture: null index");
    return nullptr;
  }
  Object* furniture = The<AssetManager>().GetFurnitures(name);
  auto* root = furniture ? furniture->Get<RenovationMaterialRoot>() : nullptr;
  if (root) {
    root->SetupOriginalItemInfo();
  } else {
    log::Warning("Material root not found for Room: {}, Set: {}", renovation.room, renovation.set);
  }
  return root;
}

// How many pieces a material of this place in the list lets a room have; 0: all.
int ItemCap(int material) {
  const auto& levels = StagingLevels();
  // Levels are one ahead of materials: material 0 reads the cap of level 1. Without the ability
  // STG00000, or past the last level, there is no cap.
  auto level = static_cast<size_t>(material) + 1;
  bool isCapped = Abilities().contains("STG00000") && level < levels.size();
  return isCapped ? levels[level].itemCap : 0;
}

}  // namespace

// Walks through the pieces of the set and adds up the price and the styles of those that stand in
// the room. Without a set it gives nothing, and GetRenoPrice and Appraise then fall back on the
// table's row.
std::optional<AppraiseManager::StagingSet> AppraiseManager::GetStagingAppraisalData(
    const IRenovation& renovation, const Template& layout) const {
  const RenovationMaterialRoot* root = FindStagingSet(renovation, layout);
  if (!root) return std::nullopt;
  auto look = GameUtility::ExtractCollectionMaterialColor(renovation.collection);
  const int cap = ItemCap(look.material);
  const int ownBranch = GameUtility::GetCollectionBranch(GameUtility::GetStagingSkill(look.collection));
  StagingSet set;
  const auto room = static_cast<size_t>(renovation.room);
  const std::string roomType = room == 0 ? "" : layout.roomTypes.at(room - 1).roomType;
  auto count = [&](const Object*, const OriginalItemInfo& info) {
    // Left out before any counting, so a restricted piece takes no place under the cap.
    if (GameUtility::IsItemRestricted(roomType, info.itemName)) return;
    std::string name = info.itemName;
    std::optional<int> branch = ownBranch;
    auto other = GameUtility::GetOverwriteItem(renovation.overwrites, info.itemName, info.itemIndex);
    // An exchanged piece brings its own name and style and is kept even past the cap. With a cap
    // of 3 the fourth piece is dropped unless it was exchanged.
    if (other) {
      name = other->name;
      branch = BranchOfItem(name);
    } else if (cap > 0 && set.allItems >= cap) {
      name.clear();
    }
    ++set.allItems;
    // An empty name is a place without a piece: it counts in allItems, which the cap is measured
    // by, but has no price and no style.
    if (name.empty()) return;
    ++set.activeItems;
    set.price += GetStagingItemPrice(name);
    // Without a style value_or(i) matches each i, so one such piece raises all five counters while
    // activeItems rises by 1. The counters can thus add up to more than activeItems.
    for (int i = 0; i < static_cast<int>(set.branchCounters.size()); ++i) {
      if (i == branch.value_or(i))
        ++set.branchCounters[static_cast<size_t>(i)];  // without a style it suits all
    }
  };
  root->DoActionPerItem(count, true);
  return set;
}

// A tutorial's houses have times of their own.
const NeighborhoodLevelRow* AppraiseManager::FindLevel(int neighborhoodLevel) const {
  constexpr int kFirstTutorialHouse = 10;
  std::string key = std::to_string(neighborhoodLevel);
  // In house 12 level 0 reads the key 0-2.
  if (neighborhoodLevel == 0) key += "-" + std::to_string(Place::HouseID() - kFirstTutorialHouse);
  auto row = tableNeighborhoodLevels.find(key);
  return row == tableNeighborhoodLevels.end() ? nullptr : &row->second;
}

int AppraiseManager::GetRenoTime(int neighborhoodLevel, RenovationType::Size size,
                                 const std::string& abilityID, const Template& layout) const {
  const NeighborhoodLevelRow* row = FindLevel(neighborhoodLevel);
  if (!row || abilityID.empty()) return 1;
  RoomCounts rooms = CountRooms(layout);
  bool isOverride = OnboardingRenovationTimerModifier::IsOverrideTimer();
  int time = isOverride ? row->mediumRenoTimer : TimerOf(*row, size);
  // At least 1, as a layout without such rooms would otherwise divide by 0.
  int divisor = std::max(isOverride ? rooms.active : RoomsOfTrade(abilityID, rooms), 1);
  float handicap = PlayerProgress::CurrentProgressionRow().renovationHandicap;
  // 700 seconds over 4 rooms with a handicap of 1.5 are 262.5, so 263.
  return static_cast<int>(std::ceil(static_cast<float>(time) / static_cast<float>(divisor) * handicap));
}

int AppraiseManager::GetRenoSoftPrice(RenovationType::Size size, const std::string& abilityID, bool isStaging,
                                      const Template& layout) const {
  if (abilityID.empty()) return 0;
  // The order of the checks decides: a blitz has one price for all jobs and beats the fixed prices
  // of the first houses, and those beat the price by time.
  if (IsBlitzActive()) return static_cast<int>(RoundHalfEven(The<TitleTables>().elbowGreaseCostModifier));
  if (PlayerProfile().numHousesFlipped <= 1) {
    if (abilityID.starts_with("PAM01")) return HOUSE_ONE_SOFT_COST_EXT_PAINT;
    if (isStaging) return HOUSE_ONE_SOFT_COST_STAGING;
  }
  auto neighborhood = Atlas::Neighborhoods().find(Place::NeighborhoodID());
  int level = PlayerProgress::NeighborhoodLvl();
  // A player of level 7 pays by level 4 in a neighbourhood of level 4, and by his own 7 in one of
  // level 9.
  if (neighborhood != Atlas::Neighborhoods().end()) level = std::min(level, neighborhood->second.level);
  const NeighborhoodLevelRow* row = FindLevel(level);
  if (!row) {
    log::Warning("No job times for neighbourhoods of level {}", level);
    return 0;
  }
  auto time = static_cast<float>(GetRenoTime(level, size, abilityID, layout));
  return static_cast<int>(RoundHalfEven(row->modifier * time));
}

int AppraiseManager::GetRenoHearts(uint64_t deadline, float multiplier) const {
  constexpr uint64_t kFirstHeart = 242'000, kNextHeart = 182'000;  // milliseconds that they save
  // With a negative heartsCost a blitz has no price of its own and the usual count goes on.
  if (IsBlitzActive() && The<TitleTables>().heartsCost >= 0) return The<TitleTables>().heartsCost;
  // Has to come before the subtraction, which is unsigned and would wrap to a huge time once the
  // deadline has passed.
  if (GameClock::Now() >= deadline) return 1;
  auto left = static_cast<uint64_t>(static_cast<float>(deadline - GameClock::Now()) * multiplier);
  // 242000 ms or less cost 1 heart, 242001 cost 2 and 424000 cost 3, with one more for each
  // further 182000.
  return left <= kFirstHeart ? 1 : static_cast<int>((left - kFirstHeart) / kNextHeart) + 2;
}

}  // namespace casmora
