/*
 * Gives the renovations of a house their looks according to a table of tastes. FurnishHouse marks
 * all of them as renovated in one style, while StartJob begins a single job from the checklist, in
 * the first look that the player has the skill for. Both rely on LookFor, which treats walls and
 * floors, the outside, and furniture indoors separately. A look is one packed number throughout,
 * and StartJob takes its material out again to work out the price.
 */
#include "tools/ModelHouse.h"

#include "core/GameUtility.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/HousePtr.h"
#include "data/RenovationType.h"
#include "data/Template.h"
#include "hub/Catalogue.h"
#include "renovation/RenovationInfo.h"
#include "renovation/RenovationManager.h"
#include "renovation/SkillProgress.h"
#include "selling/AppraiseManager.h"

namespace casmora {

namespace {

// What goes with a style's furniture. Walls and floors are packed as in records: collection × 10000 +
// material × 100 + colour; of all else only the colour counts.
struct Taste {
  // For example, 20302 is collection 2, material 3, colour 2, and 300 is collection 0, material 3,
  // colour 0.
  int living, dining, sleeping, cooking, bathing, passing;  // walls
  int boards, tiles;
  // The first two rows of the table give only eight values and so take these ones.
  int wood = 1, stone = 1, enamel = 1;
};
// The staging style is the index into this table, so the order of the rows matters.
constexpr Taste kTastes[] = {{20302, 20304, 10103, 20101, 20103, 20102, 300, 204},           // nobody's
                             {20302, 20304, 10103, 20101, 20103, 20303, 300, 204},           // traditional
                             {300, 301, 303, 301, 303, 303, 303, 204, 4, 4, 5},              // modern
                             {206, 202, 10303, 203, 204, 206, 300, 204, 0, 5, 3},            // midcentury
                             {20304, 10203, 10205, 20106, 20104, 20105, 300, 404, 4, 3, 4},  // French country
                             {20103, 20204, 10102, 20100, 20103, 20103, 303, 204, 4, 0, 0},  // coastal
                             {400, 20203, 400, 20206, 203, 401, 300, 204, 5, 4, 2},          // industrial
                             {20200, 20202, 20200, 20201, 20202, 20202, 302, 100, 1, 5, 3},  // rustic
                             {20203, 20201, 10104, 20202, 20203, 20201, 300, 204, 4, 1, 0},  // farmhouse
                             {20300, 20306, 10301, 20302, 20304, 20304, 300, 100, 1, 5, 0},  // craftsman
                             {201, 204, 10305, 20102, 20104, 204, 300, 100, 3, 3, 4},        // boho
                             {501, 504, 500, 501, 502, 504, 201, 201, 1, 3, 3},              // Tuscan
                             {303, 20201, 10104, 20203, 20202, 20200, 303, 204, 4, 3, 5},    // Scandinavian
                             {100, 102, 100, 102, 102, 100, 300, 100, 0, 5, 0},              // zen
                             {501, 100, 504, 500, 502, 501, 302, 204, 2, 5, 5}};             // wabi-sabi

// Walls and roofs are painted as they once were, and the door is what one sees first.
constexpr std::pair<std::string_view, int> kOutside[] = {{"Windows", 105}, {"Driveway", 300}};
constexpr int kDoorColor = 7;

bool Is(const Room& room, std::string_view kind) {
  // The underscores on both sides keep "DR" from matching inside "_BDR_".
  return room.roomName.find(fmt::format("_{}_", kind)) != std::string::npos;
}

// A room of no kind named here gets the walls for cooking.
int WallsOf(const Room& room, const Taste& taste) {
  return Is(room, "LR")                          ? taste.living
         : Is(room, "DR")                        ? taste.dining
         : Is(room, "BDR")                       ? taste.sleeping
         : Is(room, "BTH")                       ? taste.bathing
         : Is(room, "HALLWAY") || Is(room, "ST") ? taste.passing
                                                 : taste.cooking;
}

int FloorOf(const Room& room, const Taste& taste) {
  constexpr int kWhiteTiles = 204;
  // Bathrooms have the same floor in every style, whatever the taste says about tiles.
  if (Is(room, "BTH")) return kWhiteTiles;
  const bool isDry = Is(room, "LR") || Is(room, "DR") || Is(room, "BDR");
  return isDry ? taste.boards : taste.tiles;
}

// last is the index of the set's last collection, which most of these looks choose. A door in a
// set of three collections gets 2 * 10000 + 7 = 20007.
int BestOutside(const FurnitureTypeSet& set, int last) {
  if (set.setType == "Yard_Props") return last * 10000 + 500;
  if (set.setType == "Door") return last * 10000 + kDoorColor;
  for (const auto& [type, look] : kOutside)
    if (set.setType == type) return look;
  // These keep the material and colour that their first furniture names: material 2 and colour 3
  // give 203, in collection 0.
  if (set.setType == "Wall" || set.setType == "Siding" || set.setType == "Roofing") {
    const auto& built =
        *Catalogue::FindFurniture(set.collections.at(0).furnitureIndex)->Get<RenovationType>();
    return built.firstMaterial * 100 + built.firstColor;
  }
  return last > 0 ? last * 10000 + 1 : 2;
}

int BestInside(const FurnitureTypeSet& set, int last, const Taste& taste) {
  const std::string& type = set.setType;
  const int color = type == "Cabinets" || type == "Door"           ? taste.wood
                    : type == "Fireplace" || type == "Countertops" ? taste.stone
                    : type == "Plumbing"                           ? taste.enamel
                                                                   : 0;
  // Cabinets in the modern taste have wood 4, which gives 20004 for a set of three collections. A
  // set with only one gets 204, that is material 2 of collection 0.
  return last > 0 ? last * 10000 + color : 200 + color;
}

int LookFor(const IRenovation& place, const Template& layout, int stagingStyle) {
  const auto room = static_cast<size_t>(place.room), index = static_cast<size_t>(place.set);
  const Taste& taste = kTastes[static_cast<size_t>(stagingStyle)];
  if (place.Element() != RenovatedElement::Furniture) {
    // Room 0 is the outside. It has no entry in roomTypes, hence the room - 1 below, and its walls
    // and floors keep the look they have.
    if (room == 0) return place.collection;
    const Room& type = layout.roomTypes.at(room - 1);
    return place.Element() == RenovatedElement::Walls ? WallsOf(type, taste) : FloorOf(type, taste);
  }
  constexpr int kChandelier = 50003, kPendant = 20003;
  const FurnitureTypeSet& set = layout.rooms.at(room).props.at(index);
  const int last = static_cast<int>(set.collections.size()) - 1;
  // For staging the collection is the style itself, so style 3 gives 30800.
  if (set.setType == "Staging") return stagingStyle * 10000 + 800;
  if (room == 0) return BestOutside(set, last);
  if (set.setType == "Lighting")
    return FloorOf(layout.roomTypes.at(room - 1), taste) == taste.boards ? kChandelier : kPendant;
  return BestInside(set, last, taste);
}

// As it is to his taste, or the first look for which the player has the skill.
std::optional<GameUtility::CollectionInfo> ChooseWithSkill(const Template& layout, IRenovation& look) {
  constexpr int kMost = 8, kStyle = 10'000, kMaterial = 100;
  const int wanted = look.collection;
  // Choice -1 is the wanted look. The other 64 go through collections 0 to 7 with materials 0 to
  // 7, all in colour 0: choice 13 is collection 1, material 5, or 10500.
  for (int choice = -1; choice < kMost * kMost; ++choice) {
    // The caller's look is changed in place, so on success it holds the look that the returned
    // info belongs to.
    look.collection = choice < 0 ? wanted : choice / kMost * kStyle + choice % kMost * kMaterial;
    const auto info = GameUtility::RetrieveCollectionInfo(look, layout);
    const int level = info ? GameUtility::LevelOf(info->abilityID) : 0;
    // A level of 0 also stands for a look without info, so it must not count as a skill that the
    // player has.
    if (level > 0 && SkillProgress::Of(info->abilityID).level >= level) return info;
  }
  return std::nullopt;
}

}  // namespace

void FurnishHouse(HouseDataInstance& house, int stagingStyle) {
  // LookFor indexes the table without a check, so a wrong style is stopped here, before the house
  // is changed.
  if (stagingStyle < 0 || stagingStyle >= static_cast<int>(std::size(kTastes)))
    throw std::runtime_error(fmt::format("there is no style {}", stagingStyle));
  const auto layout = Catalogue::Load(house.houseTemplate);
  if (!layout) return;
  house.problemAreas.clear();
  house.needsImprovements.clear();
  for (const RenovationPtr& record : house.renovations) {
    record->renovated = true;
    // Looks of outside walls and floors are read from the record and written back unchanged.
    record->collection = LookFor(*record, *layout, stagingStyle);
  }
}

int StartJob(const HousePtr& house, int seconds, MiniGameType game) {
  const auto layout = Catalogue::Load(house->houseTemplate);
  RenovationManager& jobs = The<RenovationManager>();
  // The cards below come from this setup, so it has to run first.
  jobs.checklist.Setup(house);
  for (const ChecklistCard& card : jobs.checklist.sections[RenovationChecklist::ProblemAreas].cards) {
    // The looks are tried on a copy, which leaves the card in the checklist as it was.
    IRenovation look = card;
    look.collection = LookFor(card, *layout, 0);
    const auto info = ChooseWithSkill(*layout, look);
    // Passes over cards that are complete, have a slot already, lie outside or have no look within
    // the player's skill.
    if (card.complete || card.slot >= 0 || card.room == 0 || !info) continue;
    const std::string skill = GameUtility::SkillOf(info->abilityID);
    if (game != MiniGameType::none && MiniGamesManager::GetMiniGameTypeFromSkillId(skill) != game) continue;
    // The material is taken from the look that was chosen, which may differ from the one wanted at
    // first.
    const auto material =
        static_cast<size_t>(GameUtility::ExtractCollectionMaterialColor(look.collection).material);
    const MetaDataRow& row = *info->metadata;
    const AppraiseManager& prices = The<AppraiseManager>();
    const auto size = AppraiseManager::SizeOf(look, row, *layout);
    const int cost = prices.GetRenoPrice(
        {info->abilityID, size, row.renovationCapability, info->metaDataType->materialTypes.at(material)},
        look, *layout);
    const int softCost = prices.GetRenoSoftPrice(size, info->abilityID, row.isStaging, *layout);
    RenovationAnalytics analytics;
    analytics.skillId = info->abilityID;
    // A job that is refused isn't the end: the next card is tried, and the exception follows only
    // when none could begin.
    if (jobs.SetRenovation(look, cost, softCost, seconds, -1, analytics)) return card.room;
  }
  throw std::runtime_error("no job can begin");
}

}  // namespace casmora
