/*
 * Loads the game's packed tables and house layouts into maps once, in the constructor, and then
 * answers questions about houses, rooms and prices from them. FindLook turns a house and a job
 * into a Look: the job leads to a piece of the layout, the piece to its row among the parts, and
 * that to the skill, material and size needed. Price then takes such a Look, with a size that may
 * be another one. Staged furniture goes its own way: AddFurniture sums it up while the Look is
 * made.
 */
#include "server/core/PriceBook.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Log.h"
#include "engine/base/Numbers.h"
#include "engine/base/Strings.h"
#include "engine/storage/PackedFiles.h"

namespace server {

using engine::JSONObject;

namespace {

// The place in this list is the number of a size everywhere here: 0 is small and 3 extra large.
// SizeOfRoom counts its way to the same numbers, and `bySize_` and `byArea_` are read by them.
constexpr std::array<std::string_view, 4> kSizes{"Small", "Medium", "Large", "XLarge"};
constexpr size_t kSkillLength = 5;  // "PAM01" of the ability "PAM01003"
constexpr size_t kStyleLength = 3;  // "001" of the piece "14001"

// "X-Large" loses its hyphen and is 3. A name that isn't in the list counts as small.
int SizeNamed(const std::string& name) {
  auto found = std::ranges::find(kSizes, engine::Replace(name, "-", ""));
  return found == kSizes.end() ? 0 : static_cast<int>(found - kSizes.begin());
}

// The constructor files prices under the same key by which they are looked up: size 0, "Staging"
// and "bdr_bed" make "Small/Staging/bdr_bed".
std::string PriceKey(int size, const std::string& capability, const std::string& material) {
  return fmt::format("{}/{}/{}", SizeName(size), capability, material);
}

// The file is named in small letters, but the list within it keeps the capitals of `name`. A
// missing file is read as an empty object.
std::vector<JSONObject> ReadTable(const engine::PackedFiles& tables, const std::string& name) {
  return JSONObject::Parse(tables.Read(engine::ToLower(name) + ".json").value_or("{}")).Objects(name);
}

// "bdr_bed_a_001" is a bed in the first style.
std::string KindOfPiece(std::string_view name) {
  constexpr size_t kStyle = 6;
  return engine::ToLower(name.substr(0, name.size() - std::min(name.size(), kStyle)));
}

// What is too large for a hallway.
bool IsLeftOut(std::string_view set, std::string_view kind) {
  return set.starts_with("hallway") && (kind == "hw_artpiece" || kind == "hw_floorplants");
}

// ReadStagingSets keeps only the first piece of each name among these kinds.
bool IsChangedTogether(std::string_view kind) {
  return kind == "dr_chair" || kind == "dr_tableware";
}

// All styles are made from one object; a room that became another kind of room has its own.
std::string StagingSet(const std::string& piece, const std::string& roomType) {
  constexpr size_t kNumber = 2;
  // The last two characters are the number of the style: a piece that ends in "02" finds the set
  // that ends in "01". With a room type the number is dropped and the type goes in front.
  std::string name = engine::ToLower(piece.substr(0, piece.size() - std::min(piece.size(), kNumber)));
  return roomType.empty() ? name + "01" : engine::ToLower(roomType) + "_" + name;
}

template <typename Key>
std::map<std::string, JSONObject, std::less<>> By(Key key, const std::vector<JSONObject>& rows) {
  // Of several rows with the same key the first stays, since emplace doesn't replace. std::less<>
  // allows looking up a string_view without making a string of it.
  std::map<std::string, JSONObject, std::less<>> table;
  for (const JSONObject& row : rows) table.emplace(key(row), row);
  return table;
}

std::string IdOf(const JSONObject& row) {
  return row.Text("ID");
}

const JSONObject* Find(const std::map<std::string, JSONObject, std::less<>>& rows, std::string_view key) {
  auto found = rows.find(key);
  return found == rows.end() ? nullptr : &found->second;
}

template <typename List>
const typename List::value_type* At(const List& list, int64_t place) {
  // Places come from jobs and tables, so negative ones and those past the end are expected and
  // give null. The result points into the list, which must outlive it.
  bool isThere = place >= 0 && place < static_cast<int64_t>(list.size());
  return isThere ? &list[static_cast<size_t>(place)] : nullptr;
}

// Furniture, walls and floors of a room; each can have one of several structures.
std::string PieceName(const JSONObject& room, const JSONObject& job, int structure) {
  constexpr int kFurniture = 1, kWalls = 2, kFloors = 3;
  std::vector<JSONObject> structures;
  int type = job.Get<int>("type");
  if (type == kWalls) structures = room.Objects("wallCollection");
  if (type == kFloors) structures = room.Objects("floorCollection");
  if (type == kFurniture) {
    std::vector<JSONObject> sets = room.Objects("props");
    if (const JSONObject* set = At(sets, job.Get<int>("set"))) structures = set->Objects("collections");
  }
  // For an unknown type the list is still empty, so that the name is empty too and FindLook finds
  // no part for it.
  const JSONObject* found = At(structures, structure);
  return found ? found->Text(type == kFurniture ? "furnitureIndex" : "structureIndex") : "";
}

}  // namespace

// Throws std::out_of_range for a size outside 0 to 3; a negative one becomes a huge place and
// fails the same way.
std::string_view SizeName(int size) {
  return kSizes.at(static_cast<size_t>(size));
}

PriceBook::PriceBook(const std::filesystem::path& packed, const JSONObject& title) {
  for (const JSONObject& level : title.Object("Levelexp").Objects("Staging"))
    pieceLimits_.push_back(level.Get<int>("itemCap"));
  std::filesystem::path bundles = packed / "AssetBundles" / "Android";
  // From here on the maps stay empty: HasHouse then accepts every house, and FindLook finds
  // nothing. The limits for furniture have been read already, as they come from `title`.
  if (!std::filesystem::exists(bundles / "templates")) {
    engine::log::Warning("Without content in {} prices are not checked.", packed.string());
    return;
  }
  engine::PackedFiles tables(bundles / "spreadsheets"), layouts(bundles / "templates");
  for (const std::string& file : layouts.Files()) {
    JSONObject layout = JSONObject::Parse(*layouts.Read(file));
    for (const std::string& name : layout.Names()) houses_.emplace(name, layout.Object(name));
  }
  parts_ = By(IdOf, ReadTable(tables, "MetaDataTable"));
  kinds_ = By(IdOf, ReadTable(tables, "MetaDataTypeTable"));
  trades_ = By(IdOf, ReadTable(tables, "Renovationclasses"));
  roomSizes_ =
      By([](const JSONObject& row) { return row.Text("R"); }, ReadTable(tables, "Roomsizethreshold"));
  prices_ = By(
      [](const JSONObject& row) { return PriceKey(SizeNamed(row.Text("S")), row.Text("RC"), row.Text("M")); },
      ReadTable(tables, "RCtoBCTable"));
  // One table serves three ways: from the name in small letters to the number, from the number
  // back to the name, and from the number to the skill.
  for (const JSONObject& row : ReadTable(tables, "MetaDataPropTable")) {
    pieceIds_.emplace(engine::ToLower(IdOf(row)), row.Text("PropID"));
    piecesById_.emplace(row.Text("PropID"), IdOf(row));
    pieceSkills_.emplace(row.Text("PropID"), row.Text("RenovationMaterialIDs").substr(0, kSkillLength));
  }
  ReadStagingSets(bundles / "furniture-staging");
  JSONObject multipliers = JSONObject::Parse(tables.Read("appraisecapitalmultipliers.json").value_or("{}"));
  bySize_ = multipliers.Get<std::vector<float>>("SizeGeneral");
  byArea_ = multipliers.Get<std::vector<float>>("SizeSqFootage");
  byDesign_ = multipliers.Get<std::vector<float>>("Design");
  ReadBuyers(ReadTable(tables, "AppraiseBudgetMultipliers"),
             ReadTable(tables, "AppraiseFamilySizeMultipliers"));
}

// What stands there appears before what stands on it.
void PriceBook::ReadStagingSets(const std::filesystem::path& bundle) {
  engine::PackedFiles sets(bundle);
  for (const std::string& file : sets.Files()) {
    if (file.find("_staging_") == std::string::npos || !file.ends_with(".tpl")) continue;
    std::vector<std::string> furniture, onTop;
    for (const JSONObject& component : JSONObject::Parse(*sets.Read(file)).Objects("components")) {
      for (const JSONObject& item : component.Objects("stagingItems")) {
        furniture.push_back(item.Text("baseItem"));
        for (const std::string& decor : item.Get<std::vector<std::string>>("decorItems"))
          onTop.push_back(decor);
      }
    }
    // The order counts: AddFurniture goes through the set from the front, so what stands on
    // something is the first to fall beyond the limit.
    furniture.insert(furniture.end(), onTop.begin(), onTop.end());
    std::map<std::string, int> count;
    std::vector<Furniture>& set = stagingSets_[file.substr(0, file.size() - 4)];
    for (const std::string& path : furniture) {
      std::string name = engine::ToLower(path.substr(0, path.find('#')));
      // Tells pieces of one name apart: the first is 0, the second 1. It is counted before
      // anything is left out, and AddFurniture looks for a player's choice by it.
      int index = count[name]++;
      const std::string kind = KindOfPiece(name);
      if (!IsLeftOut(file, kind) && (index == 0 || !IsChangedTogether(kind))) set.push_back({name, index});
    }
  }
}

// As the game counts it: what the player has exchanged or taken away, and of the rest as much as the level
// allows.
void PriceBook::AddFurniture(Look& look, const std::string& set, const JSONObject& job) const {
  // Set even when the set of furniture is unknown, so that Price returns 0 for it and doesn't look
  // for the price of a material.
  look.furniture = 0;
  auto found = stagingSets_.find(set);
  if (found == stagingSets_.end()) return;
  // The two middle digits: 10203 gives 2, and with the one added the fourth entry of
  // `pieceLimits_` is taken. Without an entry, or with one of 0, there is no limit.
  auto level = static_cast<size_t>(job.Get<int>("collection") / 100 % 100) + 1;
  const int* limit = At(pieceLimits_, static_cast<int64_t>(level));
  JSONObject choices = job.IsObject("overwrites") ? job.Object("overwrites") : JSONObject();
  int count = 0;
  for (const Furniture& piece : found->second) {
    auto id = pieceIds_.find(piece.name);
    std::string number = id == pieceIds_.end() ? "" : id->second.substr(0, id->second.size() - kStyleLength),
                place = fmt::format("{}|{}", number, piece.index), name = piece.name;
    // A choice for this one piece, such as "14|0", goes before a choice for all of its number,
    // "14".
    if (!choices.Has(place)) place = number;
    if (choices.Has(place)) {
      // The choice begins with the number of the new piece. One that isn't in the table means that
      // the piece was taken away, and leaves the name empty.
      auto other = piecesById_.find(engine::Split(choices.Text(place), "|")[0]);
      name = other == piecesById_.end() ? "" : other->second;
    } else if (limit && *limit > 0 && count >= *limit) {
      name.clear();
    }
    // Pieces taken away count towards the limit as well. With a limit of 5 and one of the first
    // five removed, four remain, and the sixth doesn't move up unless the player has chosen
    // something for it.
    ++count;
    if (name.empty()) continue;
    ++look.pieces;
    *look.furniture += PriceOfPiece(name);
  }
}

double PriceBook::PriceOfPiece(std::string_view name) const {
  // Furniture has prices for the small size only, by its kind without the style. What has no row
  // costs nothing.
  const JSONObject* row = Find(prices_, PriceKey(0, "Staging", KindOfPiece(name)));
  return row ? row->Get<double>("CC") : 0;
}

// A buyer's budget counts for more than the size of his family.
void PriceBook::ReadBuyers(const std::vector<JSONObject>& budgets, const std::vector<JSONObject>& families) {
  constexpr double kBudget = 0.84, kFamily = 0.16;
  // The best value in the columns "J0" to "J4", or "F0" to "F4". It starts at 1, so that empty
  // tables give a return of 0.84 + 0.16 = 1. With 1.5 and 1.2 it is 1.26 + 0.192 = 1.452.
  auto highest = [](const std::vector<JSONObject>& rows, char column) {
    double best = 1;
    for (const JSONObject& row : rows) {
      for (char kind = '0'; kind < '5'; ++kind)
        best = std::max(best, row.Get<double>(std::string{column, kind}));
    }
    return best;
  };
  bestReturn_ = kBudget * highest(budgets, 'J') + kFamily * highest(families, 'F');
}

bool PriceBook::HasHouse(const std::string& house) const {
  return houses_.empty() || Find(houses_, house);
}

std::string PriceBook::StyleOf(const std::string& house) const {
  const JSONObject* layout = Find(houses_, house);
  return layout ? engine::ToTitle(layout->Text("style")) : "";
}

bool PriceBook::HasStyle(const std::string& style) const {
  return std::ranges::any_of(houses_, [&style](const auto& house) {
    return engine::EqualIgnoringCase(house.second.Text("style"), style);
  });
}

std::string PriceBook::SkillOfPiece(const std::string& piece) const {
  auto found = pieceSkills_.find(piece);
  return found == pieceSkills_.end() ? "" : found->second;
}

// A room with three sets of props has five places, as walls and floors are one each. An unknown
// house has none.
int PriceBook::CountPlaces(const std::string& house) const {
  constexpr int kWallsAndFloors = 2;
  const JSONObject* layout = Find(houses_, house);
  int places = 0;
  for (const JSONObject& room : layout ? layout->Objects("rooms") : std::vector<JSONObject>())
    places += kWallsAndFloors + static_cast<int>(room.Objects("props").size());
  return places;
}

int PriceBook::CountRooms(const std::string& house) const {
  const JSONObject* layout = Find(houses_, house);
  const std::vector<JSONObject> types = layout ? layout->Objects("roomTypes") : std::vector<JSONObject>();
  // A type that is linked to others isn't counted as a room of its own.
  return static_cast<int>(std::ranges::count_if(types, [](const JSONObject& type) {
    return type.Get<std::vector<engine::JSONValue>>("linked").empty();
  }));
}

// Rooms are counted from 1 here and in the result, but from 0 in "linked": for room 3 the types
// that list a 2 are found. Room 0 is like no other.
std::vector<int> PriceBook::RoomsLike(const std::string& house, int room) const {
  const JSONObject* layout = Find(houses_, house);
  std::vector<int> rooms;
  int other = 0;
  for (const JSONObject& type : layout ? layout->Objects("roomTypes") : std::vector<JSONObject>()) {
    ++other;
    if (room > 0 && std::ranges::count(type.Get<std::vector<int>>("linked"), room - 1))
      rooms.push_back(other);
  }
  return rooms;
}

// A collection of 20315 is structure 2 and material 3, and the last two digits, 15, play no part
// in the price. Gives nothing as soon as one step of the way through the tables fails.
std::optional<Look> PriceBook::FindLook(const std::string& house, const JSONObject& job) const {
  const JSONObject* layout = Find(houses_, house);
  if (!layout) return std::nullopt;
  // Structure, material and colour stand in one number.
  int code = job.Get<int>("collection"), structure = code / 10000, material = code / 100 % 100;
  // Kept in a variable because `room` points into it; the same holds for `types` and the two lists
  // of words below.
  std::vector<JSONObject> rooms = layout->Objects("rooms");
  const JSONObject* room = At(rooms, job.Get<int>("room"));
  const std::string piece = room ? PieceName(*room, job, structure) : "";
  const JSONObject* part = FindPart(piece);
  const JSONObject* kind = part ? FindKind(*part, structure) : nullptr;
  if (!kind) return std::nullopt;

  std::vector<std::string> abilities = engine::Split(kind->Text("RequiredIDs"), ","),
                           materials = engine::Split(kind->Text("MaterialTypes"), ",");
  // The two lists run side by side, so one place picks the ability together with its material.
  const std::string *ability = At(abilities, material), *name = At(materials, material);
  // Something must follow the skill: "PAM01003" is split into "PAM01" and level 3.
  if (!ability || !name || ability->size() <= kSkillLength) return std::nullopt;
  std::vector<JSONObject> types = layout->Objects("roomTypes");
  // The same number serves two lists: room 3 is the fourth of "rooms" but the third of
  // "roomTypes". Room 0 has no type, so the size comes from the part's own row.
  const JSONObject* type = At(types, job.Get<int64_t>("room") - 1);
  Look look{.skill = ability->substr(0, kSkillLength),
            .level = engine::ParseNumber<int>(ability->substr(kSkillLength)).value_or(0),
            .capability = part->Text("RenovationCapability"),
            .material = *name,
            .size = type ? SizeOfRoom(type->Text("roomName")) : SizeNamed(part->Text("Size"))};
  if (part->Get<bool>("IsStaging")) AddFurniture(look, StagingSet(piece, job.Text("roomType")), job);
  return look;
}

// "IN_0_Lighting_A_02" is "inlighting", or "in0lighting" where a size of it has a row of its own.
const JSONObject* PriceBook::FindPart(std::string_view piece) const {
  constexpr std::string_view kDigits = "0123456789";
  std::vector<std::string> words = engine::Split(engine::ToLower(piece), "_");
  if (words.size() < 3) return nullptr;
  // Which word may stand between the first and the last: with "0" in second place it is that one,
  // and "lighting" follows. Otherwise a name of four words skips its second: "a_b_c_d2" looks for
  // "acd", then for "ad".
  size_t middle = words.size() >= 4 && words[1].find_first_of(kDigits) != 0 ? 2 : 1;
  std::string last = words[middle + 1];
  // Only digits at the end go. A word of nothing but digits becomes empty, as npos + 1 is 0.
  last.erase(last.find_last_not_of(kDigits) + 1);
  const JSONObject* row = Find(parts_, words[0] + words[middle] + last);
  return row ? row : Find(parts_, words[0] + last);
}

// Structures of one kind may share a row with the next ones.
const JSONObject* PriceBook::FindKind(const JSONObject& part, int structure) const {
  constexpr int kMostShared = 3;
  std::string family = engine::Split(part.Text("MetaTypeID"), "_")[0];
  char size = part.Text("Size").empty() ? 'S' : part.Text("Size")[0];
  // Structure 4 tries 04, 05 and 06 in turn, and for each the row of its size before the one for
  // all sizes. The nearest row wins.
  for (int next = structure; next < structure + kMostShared; ++next) {
    if (auto* kind = Find(kinds_, fmt::format("{}_{}_{:02}", family, size, next))) return kind;
    if (auto* kind = Find(kinds_, fmt::format("{}_{:02}", family, next))) return kind;
  }
  return nullptr;
}

// "3x4_KT1": its area, and from which areas on a kitchen is medium, large and extra large.
int PriceBook::SizeOfRoom(const std::string& room) const {
  std::vector<std::string> words = engine::Split(room, "_"), sides = engine::Split(words[0], "x");
  auto width = engine::ParseNumber<int>(sides[0]), depth = engine::ParseNumber<int>(sides.back());
  // What can't be read as two sides and a type counts as small.
  if (words.size() < 2 || sides.size() < 2 || !width || !depth) return 0;
  std::string type = words[1];
  if (!type.empty() && type.back() >= '0' && type.back() <= '9') type.pop_back();
  const JSONObject* row = Find(roomSizes_, type);
  // Types without a row use these limits. The size is the number of limits reached: 6x7 is 42,
  // which reaches 25 and 35 and so makes 2, a large room.
  std::vector<std::string> limits = engine::Split(row ? row->Text("S") : "25,35,63", ",");
  return static_cast<int>(std::ranges::count_if(limits, [area = *width * *depth](const std::string& limit) {
    return area >= engine::ParseNumber<int>(limit).value_or(0);
  }));
}

// In the game's own precision, whose smallest errors round a price up.
double PriceBook::Price(const Look& look, int size) const {
  constexpr float kStep = 100;
  if (look.furniture) return *look.furniture;
  // A row for this very size goes before any reckoning.
  if (const JSONObject* row = Find(prices_, PriceKey(size, look.capability, look.material)))
    return row->Get<double>("CC");
  const JSONObject* small = Find(prices_, PriceKey(0, look.capability, look.material));
  float price = small ? small->Get<float>("CC") : 0;
  const float* multiplier = FindMultiplier(look, size);
  // A small price of 1250 with a multiplier of 1.5 is 1875 and becomes 1900. Without a multiplier
  // the small price stands as it is, not rounded, and without a small row it is 0.
  return multiplier ? std::ceil(*multiplier * price / kStep) * kStep : price;
}

const float* PriceBook::FindMultiplier(const Look& look, int size) const {
  constexpr int kBySize = 1, kByArea = 2, kByDesign = 3, kFirstDesignLevel = 4;
  const JSONObject* trade = Find(trades_, look.skill);
  int rule = trade ? trade->Get<int>("CapitalClass") : 0;
  const float* found = nullptr;
  // Trades that go by design use the size up to level 4. Above that the level counts from there:
  // level 6 takes the third entry of `byDesign_`. An unknown trade has rule 0 and gets no
  // multiplier.
  if (rule == kBySize || (rule == kByDesign && look.level <= kFirstDesignLevel)) found = At(bySize_, size);
  if (rule == kByArea) found = At(byArea_, size);
  if (rule == kByDesign && !found) found = At(byDesign_, look.level - kFirstDesignLevel);
  return found;
}

int PriceBook::RoomsOfTrade(const std::string& house, const std::string& skill) const {
  constexpr int kWetRooms = 2, kAllRooms = 3, kThreeRooms = 4;
  const JSONObject *layout = Find(houses_, house), *trade = Find(trades_, skill);
  double kitchens = 0, bathrooms = 0;
  for (const JSONObject& type : layout ? layout->Objects("roomTypes") : std::vector<JSONObject>()) {
    std::string name = type.Text("roomName");
    bool isKitchen = name.find("KT") != std::string::npos;
    kitchens += isKitchen ? 1 : 0;
    if (!isKitchen && name.find("BTH") != std::string::npos)
      bathrooms += name.find("2x2") == std::string::npos ? 1 : 0.5;
  }
  switch (trade ? trade->Get<int>("TimeClass") : 0) {
    case kWetRooms:
      // A bathroom of 2x2 is half a one, and the sum is rounded up before the kitchens are added:
      // one small and one larger bathroom with a kitchen make 2 + 1 = 3. A house without such
      // rooms still counts as 1.
      return std::max(1, static_cast<int>(std::ceil(bathrooms) + kitchens));
    case kAllRooms:
      return std::max(1, CountRooms(house));
    case kThreeRooms:
      return 3;
    default:
      return 1;
  }
}

}  // namespace server
