/*
 * Rolls the state in which a house begins: the look of its surfaces and furniture, its problem
 * areas and the places to improve. Draw seeds the shared random generator from the house, so the
 * number and order of rolls decide the result, and an extra roll shifts those after it.
 * ChooseProblems picks skills first, the drawing of rooms tries to place them and gathers
 * candidates, PlaceTheRest settles what was met but not placed, and ChooseImprovements takes from
 * the candidates that are left. A look is one number: entry * 10000 + level * 100 + color.
 */
#include "world/StartingCondition.h"

#include "core/Engine.h"
#include "core/GameConstants.h"
#include "core/GetProfileCurrency.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/MetaData.h"
#include "data/PricingTables.h"
#include "data/Template.h"
#include "engine/base/Random.h"
#include "hub/AssetManager.h"
#include "hub/Catalogue.h"
#include "renovation/ProfileManager.h"

namespace casmora {
namespace {

constexpr size_t kSkillLength = 5;
constexpr int kMostColors = 5, kFurnitureColors = 2;

// Nobody has to renovate with a skill that is sold in the shop before he has bought it.
constexpr std::string_view kSoldSkills[] = {"SCL03", "SCO03", "SCL04", "SCO04", "SNE01", "SNE02",
                                            "SNE03", "ELE03", "CAR04", "SAV01", "SAV02", "SAV03",
                                            "PAM04", "PAM06", "PAM05", "SEA01", "None"};

bool DilapidatesEverything() {
  return GameConstants::IsDebugBuild() && GetProfileCurrency::dilapidateEverything;
}

// A skill without level info counts as unknown, so callers may read skillTreeLevelInfo[0].
const SkillTreeRow* FindSkill(const std::string& skill) {
  const auto& skills = The<ProfileManager>().skillTree;
  auto found = skills.find(skill);
  bool isKnown = found != skills.end() && !found->second.skillTreeLevelInfo.empty();
  return isKnown ? &found->second : nullptr;
}

std::string SkillOf(const MetaDataRow& row) {
  return row.requiredUnlockedID.substr(0, kSkillLength);
}

// The level at which a surface begins, as a place in its lists.
int FirstLevel(const MetaDataType& type) {
  // Levels 0, 1, 2 give place 1; levels 0, 2 have no 1 and give 0.
  if (type.levels.empty()) return 0;
  if (type.levels.back() <= 0) return std::max(type.levels.back(), 0);
  auto first = std::ranges::find(type.levels, 1);
  return first == type.levels.end() ? 0 : static_cast<int>(first - type.levels.begin());
}

int ColorsOf(const MetaDataType& type, int level) {
  auto index = static_cast<size_t>(level);
  return index < type.colorIDs.size() ? static_cast<int>(type.colorIDs[index].size()) : 0;
}

// A place works as a key that is compared for equality, so problems, candidates and looks must all
// build it here. Surfaces use -1 as their set.
Vector4 PlaceOf(int room, int set, RenovatedElement element) {
  return {static_cast<float>(room), static_cast<float>(set), static_cast<float>(element), 0};
}

}  // namespace

StartingCondition::StartingCondition(const Template& layout, ProblemAreasScalingRow limits,
                                     HouseDataInstance& house)
    : layout_(layout), limits_(std::move(limits)), house_(house) {}

void StartingCondition::Draw(bool exteriorOnly) {
  Random::Game().Seed(static_cast<uint64_t>(house_.originalSeed));
  SetLimits();
  ChooseProblems();
  int rooms = exteriorOnly ? std::min<int>(1, static_cast<int>(layout_.rooms.size()))
                           : static_cast<int>(layout_.rooms.size());
  for (int room = 0; room < rooms; ++room) {
    DrawSurface(room, RenovatedElement::Floors);
    DrawSurface(room, RenovatedElement::Walls);
    int sets = static_cast<int>(layout_.rooms[static_cast<size_t>(room)].props.size());
    for (int set = 0; set < sets; ++set) DrawFurniture(room, set);
  }
  // Has to come before the improvements, which leave out the places that are problems by then.
  PlaceTheRest();
  ChooseImprovements();
}

// Later steps override earlier ones: dilapidating replaces a forced list, and both lift the cap of
// one problem that numHousesFlipped of 1 has set. The cap on improvements stays.
void StartingCondition::SetLimits() {
  const ProfileManager& profiles = The<ProfileManager>();
  if (profiles.profile.numHousesFlipped == 1) limits_.maxProblemAreas = limits_.maxImprovements = 1;
  if (!forceProblemAreas.empty()) limits_.techCanBeProblem = forceProblemAreas;
  if (DilapidatesEverything()) {
    limits_.techCanBeProblem.clear();
    for (const auto& [skill, row] : profiles.skillTree) {
      if (!GameUtility::IsStaging(skill)) limits_.techCanBeProblem.push_back(skill);
    }
  }
  if (forceProblemAreas.empty() && !DilapidatesEverything()) return;
  limits_.chance = 100;
  limits_.maxProblemAreas = static_cast<int>(limits_.techCanBeProblem.size());
}

void StartingCondition::ChooseProblems() {
  // Draws without putting back, from a copy, since IsCandidate still needs techCanBeProblem. A
  // short pool ends the loop early.
  std::vector<std::string> pool = limits_.techCanBeProblem;
  for (int i = 0; i < limits_.maxProblemAreas && !pool.empty(); ++i) {
    auto chosen = pool.begin() + Random::Game().Int(0, static_cast<int>(pool.size()));
    problems_.push_back({.skill = *chosen});
    pool.erase(chosen);
  }
}

bool StartingCondition::IsLinked(int room) const {
  // roomTypes has no entry for room 0, so room 3 reads index 2. For room 0 the subtraction wraps
  // around, which is why room >= 1 is tested before the index is used.
  auto type = static_cast<size_t>(room) - 1;
  return room >= 1 && type < layout_.roomTypes.size() && !layout_.roomTypes[type].linkedToRoom.empty();
}

Renovation StartingCondition::Look(int room, int set, RenovatedElement element) const {
  Renovation look;
  look.room = room;
  look.set = set;
  look.type = static_cast<int>(element);
  return look;
}

void StartingCondition::Add(Renovation look) {
  look.originalCollection = look.collection;
  house_.renovations.push_back(std::make_shared<Renovation>(std::move(look)));
}

// The result has no type when the name, its row or the type is missing. A type implies a row, so
// callers need to test just the type.
StartingCondition::Piece StartingCondition::FindPiece(const std::string& name, int number, int& skipped) {
  if (name.empty()) return {};
  const MetaDataRow* row = Catalogue::GetMetaData(name);
  if (!row) return {};
  return {row, Catalogue::GetMetaDataType(row->metaTypeID, number + skipped, row->size, skipped)};
}

// ---- Floors and walls

int StartingCondition::FindSurface(const std::vector<StructureCollection>& collections, bool fromTheEnd,
                                   int& skipped) {
  // Floors are searched from the last entry back and walls from the first on; the first match that
  // starts below level 2 wins. -1 means none.
  int count = static_cast<int>(collections.size());
  for (int i = 0; i < count; ++i) {
    int entry = fromTheEnd ? count - 1 - i : i;
    Piece piece = FindPiece(collections[static_cast<size_t>(entry)].structureIndex, entry, skipped);
    if (piece.type && !piece.type->levels.empty() && piece.type->levels[0] < 2) return entry;
  }
  return -1;
}

void StartingCondition::DrawSurface(int room, RenovatedElement element) {
  const RoomData& data = layout_.rooms[static_cast<size_t>(room)];
  bool isFloor = element == RenovatedElement::Floors;
  const auto& collections = isFloor ? data.floorCollection : data.wallCollection;
  Renovation look = Look(room, -1, element);
  int skipped = 0;
  int entry = FindSurface(collections, isFloor, skipped);
  if (entry < 0) return Add(look);
  look.collection = entry * 10000;
  Piece piece = FindPiece(collections[static_cast<size_t>(entry)].structureIndex, entry, skipped);
  if (!piece.type) return Add(look);

  std::string skill = SkillOf(*piece.row);
  int level = FirstLevel(*piece.type);
  int color = 0;
  // Rolls past the cap fall on the last colour: with 7 colours, 4, 5 and 6 all give 4. An unknown
  // skill makes no roll and keeps colour 0.
  if (FindSkill(skill))
    color = std::min(Random::Game().Int(0, ColorsOf(*piece.type, level)), kMostColors - 1);
  // Entry 2, level 1 and colour 3 give 20103.
  look.collection += level * 100 + color;

  if (room >= 1 && !IsLinked(room)) {
    Vector4 place = PlaceOf(room, -1, element);
    // The whole number is replaced, so entry and level become 0 and a colour of level 0 remains.
    if (PlaceProblem(skill, place)) look.collection = Random::Game().Int(0, ColorsOf(*piece.type, 0));
    // Joins the candidates even when it has just become a problem; ChooseImprovements takes such
    // places out again.
    if (IsCandidate(skill)) candidates_.push_back({place});
  }
  Add(look);
}

// ---- Furniture

int StartingCondition::FindFurniture(const std::vector<FurnitureCollection>& collections) {
  // A staging piece doesn't end the search, but once one has been met the result is 0, whatever is
  // found later.
  int skipped = 0, found = -1;
  bool isStaging = false;
  for (int entry = 0; entry < static_cast<int>(collections.size()); ++entry) {
    const std::string& name = collections[static_cast<size_t>(entry)].furnitureIndex;
    Piece piece = FindPiece(name, entry, skipped);
    if (!piece.type || piece.type->levels.empty()) continue;
    const auto& levels = piece.type->levels;
    const auto& needed = piece.type->requiredIDs;
    if (levels[0] >= 1 && !needed.empty() && GameUtility::IsStaging(needed[0])) {
      isStaging = true;
    } else if (piece.row->replaceFirst) {
      if (levels[0] < 1 || Split(name, "_").size() != 4) continue;
      // A piece that replaces the first stands for the entry before it. As the very first entry it
      // gives -1, which DrawFurniture treats as nothing found.
      found = entry - 1;
      break;
    } else if (levels[0] > 0 || (levels.size() >= 2 && levels[1] >= 1)) {
      found = entry;
      break;
    }
  }
  return isStaging ? 0 : found;
}

void StartingCondition::DrawFurniture(int room, int set) {
  const auto& collections =
      layout_.rooms[static_cast<size_t>(room)].props[static_cast<size_t>(set)].collections;
  Renovation look = Look(room, set, RenovatedElement::Furniture);
  int entry = FindFurniture(collections);
  if (entry < 0 || collections.empty()) return Add(look);
  look.collection = entry * 10000;
  const std::string& name = collections[static_cast<size_t>(entry)].furnitureIndex;
  int skipped = 0;
  Piece piece = FindPiece(name, entry, skipped);
  if (!piece.type) return Add(look);

  const bool isSiding = piece.row->requiredUnlockedID.find("PAM05") != std::string::npos;
  int level = FirstLevel(*piece.type);
  if (isSiding && !piece.type->levels.empty() && piece.type->levels.back() > 0) {
    Object* item = The<AssetManager>().GetFurnitures(name);
    const auto* kind = item ? item->Get<RenovationType>() : nullptr;
    if (kind) level = std::max(kind->level - 1, 0);
  }
  std::string skill = SkillOf(*piece.row);
  const SkillTreeRow* known = FindSkill(skill);
  int color = 0;
  if (known) {
    const std::vector<int>& owned = known->skillTreeLevelInfo[0].color;
    // Owned colours 0, 4, 7 with 3 colours in the piece leave 2 choices, so the roll gives 0 or 4.
    // Without choices the colour stays 0.
    int choices = std::min({kFurnitureColors, static_cast<int>(owned.size()), ColorsOf(*piece.type, level)});
    int chosen = Random::Game().Int(0, choices);
    if (chosen < choices) color = owned[static_cast<size_t>(chosen)];
  }
  look.collection += level * 100 + color;

  // An unknown skill may still be a problem, unless it is one of those sold in the shop. A linked
  // room gets a look but no problem.
  bool canBeProblem = skill.size() == kSkillLength && !IsLinked(room) &&
                      (known || std::ranges::find(kSoldSkills, skill) == std::end(kSoldSkills));
  if (canBeProblem) {
    Vector4 place = PlaceOf(room, set, RenovatedElement::Furniture);
    bool isElectric = skill == "ELE01";
    if (PlaceProblem(skill, place)) {
      if (skill != "PAM05") look.collection = 0;
    } else if (IsCandidate(skill)) {
      candidates_.push_back({place, isElectric});
    }
    if (isElectric) look.collection = 0;
  }
  Add(look);
}

// ---- Problems and improvements

bool StartingCondition::IsCandidate(const std::string& skill) const {
  return std::ranges::find(limits_.techCanBeProblem, skill) != limits_.techCanBeProblem.end();
}

// Makes a place a problem if its skill is awaited and the dice agree. With a chance of 30, rolls 0
// to 29 place it; otherwise the place is remembered and overwrites an earlier one. A placed skill
// is not tried again, except when everything is dilapidated: then the state stays open and each
// match becomes a problem.
bool StartingCondition::PlaceProblem(const std::string& skill, const Vector4& place) {
  auto problem = std::ranges::find(problems_, skill, &Problem::skill);
  if (problem == problems_.end() || problem->state == Problem::State::Placed) return false;
  if (Random::Game().Int(0, 100) < limits_.chance) {
    house_.problemAreas.push_back(place);
    if (!DilapidatesEverything()) problem->state = Problem::State::Placed;
    return true;
  }
  problem->state = Problem::State::Met;
  problem->place = place;
  problem->keepsLook = skill == "PAM05";
  return false;
}

void StartingCondition::RemoveLook(const Vector4& place) {
  auto look = std::ranges::find_if(house_.renovations, [&](const RenovationPtr& one) {
    return PlaceOf(one->room, one->set, one->Element()) == place;
  });
  if (look != house_.renovations.end()) (*look)->collection = 0;
}

// What the dice never placed ends up where it was met last.
void StartingCondition::PlaceTheRest() {
  for (const Problem& problem : problems_) {
    // A skill that was met nowhere has no place and is dropped, so there may be fewer problems
    // than were chosen.
    if (problem.state != Problem::State::Met) continue;
    house_.problemAreas.push_back(problem.place);
    if (!problem.keepsLook) RemoveLook(problem.place);
  }
}

void StartingCondition::ChooseImprovements() {
  for (const Vector4& problem : house_.problemAreas) {
    auto same = std::ranges::find(candidates_, problem, &Candidate::place);
    if (same != candidates_.end()) candidates_.erase(same);
  }
  for (int i = 0; i < limits_.maxImprovements && !candidates_.empty(); ++i) {
    auto chosen = candidates_.begin() + Random::Game().Int(0, static_cast<int>(candidates_.size()));
    house_.needsImprovements.push_back(chosen->place);
    if (chosen->losesLook) RemoveLook(chosen->place);
    candidates_.erase(chosen);
  }
}

}  // namespace casmora
