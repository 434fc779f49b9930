/*
 * Finishes open renovations of a house at once, in a look that suits a given budget or staging
 * style, and renumbers a house's records after rooms were deleted. For problem areas and
 * improvements, FinishItems finds the open renovation of a place, has FindLookNear search
 * collections and materials, and lets Finish enter the result. Staging needs no such search, as
 * its look follows from the number of the style. A look is one packed number: collection times
 * 10,000 plus material times 100.
 */
#include "tools/DebugUtils.h"

#include "core/SkillIds.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/MetaData.h"
#include "data/PricingTables.h"
#include "data/Template.h"
#include "hub/Catalogue.h"
#include "selling/AppraiseManager.h"
#include "selling/BuyerMultipliers.h"

namespace casmora::DebugUtils {
namespace {

using Budget = Offer::JobCharacteristic;
using CheckList = Renovation::CheckListType;

template <typename E>
std::string BestOf(const Multipliers* multipliers, std::string_view kind) {
  // Values that share the highest multiplier are joined: with 1, 1.2 and 1.2, the names of values
  // 1 and 2 come out with a slash between them. FindMaterial splits the text there again.
  std::string names;
  if (!multipliers) return names;
  for (int best : GetMaxMultiplierIndices<E>(*multipliers, kind))
    names.append(names.empty() ? "" : "/").append(EnumName(static_cast<E>(best)));
  return names;
}

// What could stand, hang or lie in one place of a house: names of pieces, "" for none.
std::vector<std::string> PiecesFor(const Renovation& place, const Template& layout) {
  const RoomData& room = layout.rooms.at(static_cast<size_t>(place.room));
  std::vector<std::string> pieces;
  if (place.Element() == RenovatedElement::Furniture) {
    // A dilapidated collection leaves an empty name and is not dropped, because FindLook takes the
    // position in this list as the collection's number.
    for (const FurnitureCollection& one : room.props.at(static_cast<size_t>(place.set)).collections)
      pieces.push_back(EqualIgnoringCase(one.collectionName, "dilapidated") ? "" : one.furnitureIndex);
  } else {
    const bool isFloor = place.Element() == RenovatedElement::Floors;
    for (const StructureCollection& one : isFloor ? room.floorCollection : room.wallCollection)
      pieces.push_back(one.structureIndex);
  }
  return pieces;
}

// A material of this piece that buyers with the budget like most; without a budget any with a price.
std::optional<int> FindMaterial(const MetaDataRow& row, const MetaDataType& type, const Renovation& place,
                                const Template& layout, std::optional<Budget> budget) {
  const AppraiseManager& prices = The<AppraiseManager>();
  const auto size = AppraiseManager::SizeOf(place, row, layout);
  // Material and ability belong together by position, so the shorter list sets the limit. The
  // index returned counts empty materials too.
  const size_t count = std::min(type.materialTypes.size(), type.requiredIDs.size());
  for (size_t i = 0; i < count; ++i) {
    const std::string &material = type.materialTypes[i], &ability = type.requiredIDs[i];
    if (material.empty()) continue;
    const auto known = prices.GetRenoPreferences(ability, size, row.renovationCapability, material);
    if (!known) continue;
    const std::string liked = GetRenovationCharacteristics(*known, ability).budget;
    // Whole names are compared after the split, as a search within the text would also find "High"
    // in "VeryHigh".
    const auto kinds = Split(liked, "/");
    if (!budget || std::ranges::find(kinds, std::string(EnumName(*budget))) != kinds.end())
      return static_cast<int>(i);
  }
  return std::nullopt;
}

// Packed as in records. Rich buyers get the last collections, others the first.
std::optional<int> FindLook(const Renovation& place, const Template& layout, std::optional<Budget> budget) {
  const std::vector<std::string> pieces = PiecesFor(place, layout);
  const int count = static_cast<int>(pieces.size());
  // An empty optional compares as less than a value, so a search without a budget starts with the
  // first collection.
  const bool fromTheEnd = budget >= Budget::High;
  int skipped = 0;
  for (int i = 0; i < count; ++i) {
    // With three collections, rich buyers are offered 2, 1, 0 and others 0, 1, 2. The first one
    // with a fitting material ends the search.
    const int collection = fromTheEnd ? count - 1 - i : i;
    const std::string& piece = pieces[static_cast<size_t>(collection)];
    const MetaDataRow* row = piece.empty() ? nullptr : Catalogue::GetMetaData(piece);
    const MetaDataType* type =
        row ? Catalogue::GetMetaDataType(row->metaTypeID, collection, row->size, skipped) : nullptr;
    if (!type || type->requiredIDs.empty() || type->requiredIDs[0].empty()) continue;
    if (auto material = FindMaterial(*row, *type, place, layout, budget))
      return collection * 10'000 + *material * 100;
  }
  return std::nullopt;
}

// The nearest budget for which there is something, and else whatever there is.
std::optional<int> FindLookNear(const Renovation& place, const Template& layout, Budget budget) {
  // At equal distance the lower budget is tried first: from number 3 the order is 3, 2, 4, 1, 5,
  // 0, 6, less those outside the range. The last call drops the budget, so it also covers what is
  // more than three steps away.
  for (int off : {0, -1, 1, -2, 2, -3, 3}) {
    const auto near = static_cast<Budget>(static_cast<int>(budget) + off);
    if (near < Budget::VeryLow || near > Budget::VeryHigh) continue;
    if (auto look = FindLook(place, layout, near)) return look;
  }
  return FindLook(place, layout, std::nullopt);
}

// The look is stored first, because the cost is worked out from the renovation itself. Without a
// cost row the work still counts as done, but the investment stays as it was.
void Finish(HouseDataInstance& house, Renovation& renovation, int look, const Template& layout) {
  renovation.collection = look;
  renovation.renovated = renovation.recentlyRenovated = true;
  house.renovated = true;
  ++house.renosDone;
  const auto row = The<AppraiseManager>().CostFromCollection(renovation, layout);
  if (row)
    house.investment += static_cast<int>(The<AppraiseManager>().GetRenoPrice(row->capitalCurrency, false));
}

// A place holds the room in x, the set in y and the type in z. A negative z marks a mended
// problem, so -3 still matches type 3. The first record that matches decides: if it is renovated,
// the answer is null.
Renovation* FindOpen(HouseDataInstance& house, const Vector4& place) {
  for (const RenovationPtr& one : house.renovations) {
    const bool isThere = one->room == static_cast<int>(place.x) && one->set == static_cast<int>(place.y) &&
                         one->type == std::abs(static_cast<int>(place.z));
    if (isThere) return one->renovated ? nullptr : one.get();
  }
  return nullptr;
}

int FinishItems(HouseDataInstance& house, std::vector<Vector4>& places, Budget budget, bool areProblems) {
  const auto layout = Catalogue::Load(house.houseTemplate);
  int done = 0;
  for (Vector4& place : places) {
    // Without a layout nothing is open and the result is 0. Places with no open renovation or no
    // look are passed over and not counted.
    Renovation* open = layout ? FindOpen(house, place) : nullptr;
    const auto look = open ? FindLookNear(*open, *layout, budget) : std::nullopt;
    if (!look) continue;
    Finish(house, *open, *look, *layout);
    // Taking the absolute value first keeps a place that is already negative from turning positive
    // again.
    if (areProblems) place.z = -std::abs(place.z);
    ++done;
  }
  // What is mended comes first.
  if (areProblems) std::ranges::stable_partition(places, [](const Vector4& place) { return place.z < 0; });
  return done;
}

}  // namespace

// Budget and style are looked up by capability and ability, family by size alone. The letters are
// the prefixes of the multiplier keys, and a key missing from a table throws.
RenovationCharacteristics GetRenovationCharacteristics(const RCToBCRow& row, const std::string& requiredID) {
  return {BestOf<Budget>(BuyerMultipliers::OfBudget(row.renoCapability, requiredID), "J"),
          BestOf<Offer::FamilySizeCharacteristic>(BuyerMultipliers::OfFamily(row.size), "F"),
          BestOf<Offer::AestheticsCharacteristic>(BuyerMultipliers::OfStyle(row.renoCapability, requiredID),
                                                  "A")};
}

int ForceFinishProblemAreaItems(HouseDataInstance& house, Budget budget) {
  return FinishItems(house, house.problemAreas, budget, true);
}

// Unlike problem areas, these places keep their sign and their order.
int ForceFinishNeedsImprovementItems(HouseDataInstance& house, Budget budget) {
  return FinishItems(house, house.needsImprovements, budget, false);
}

int ForceFinishStagingItems(HouseDataInstance& house, const std::string& stagingStyle) {
  constexpr int kAllPieces = 800;  // of the set, in packed records
  const auto layout = Catalogue::Load(house.houseTemplate);
  int style = 1, done = 0;
  // Counts styles from 1 until the name fits; an empty name means the list has ended. The throw
  // comes before any renovation is changed. The third style gives 3, and so 30800 as the packed
  // look below.
  while (GameUtility::GetStagingSkill(style) != stagingStyle) {
    if (GameUtility::GetStagingSkill(style++).empty())
      throw std::invalid_argument("there is no style " + stagingStyle);
  }
  for (const RenovationPtr& one : house.renovations) {
    const bool isFurniture = one->Element() == RenovatedElement::Furniture && one->set >= 0;
    if (one->renovated || !layout || !isFurniture) continue;
    const RoomData& room = layout->rooms.at(static_cast<size_t>(one->room));
    // Other furniture sets stay open, even when the whole house is being staged.
    if (room.props.at(static_cast<size_t>(one->set)).setType != "Staging") continue;
    one->collection = style * 10'000 + kAllPieces;
    // Asked after the collection is set, since the appraisal gets the renovation with its new
    // look. Without an answer the price counts as 0, but the piece is still finished.
    const auto set = The<AppraiseManager>().GetStagingAppraisalData(*one, *layout);
    one->renovated = one->recentlyRenovated = house.renovated = true;
    house.investment += set ? set->price : 0;
    ++house.renosDone;
    ++done;
  }
  return done;
}

// Expects the room numbers from before the deletion, with no number listed twice, since moved()
// would count it twice. Call it once per deletion, as a second call would shift the rooms again.
void FixShiftedRoomIndices(HouseDataInstance& house, const std::vector<int>& deletedRooms) {
  if (deletedRooms.empty()) return log::Error("No deleted room indices specified. Aborting...");
  auto isDeleted = [&](int room) { return std::ranges::find(deletedRooms, room) != deletedRooms.end(); };
  auto moved = [&](int room) {
    // With rooms 1 and 3 deleted, room 4 becomes 2, room 2 becomes 1 and room 0 stays.
    return room - static_cast<int>(std::ranges::count_if(deletedRooms, [&](int one) { return one < room; }));
  };
  for (std::vector<Vector4>* places : {&house.problemAreas, &house.needsImprovements}) {
    // What lay in deleted rooms has to go before the rest is renumbered, because a room that moves
    // up can take a deleted room's number.
    std::erase_if(*places, [&](const Vector4& place) { return isDeleted(static_cast<int>(place.x)); });
    for (Vector4& place : *places) place.x = static_cast<float>(moved(static_cast<int>(place.x)));
  }
  std::erase_if(house.renovations, [&](const RenovationPtr& one) { return isDeleted(one->room); });
  for (const RenovationPtr& one : house.renovations) one->room = moved(one->room);
  for (JobPtr& job : house.workers) {
    // A fresh job replaces the old one, so the number and order of the worker slots stay the same.
    if (isDeleted(job->room)) job = std::make_shared<RenovationInProgress>();
    job->room = moved(job->room);
  }
}

}  // namespace casmora::DebugUtils
