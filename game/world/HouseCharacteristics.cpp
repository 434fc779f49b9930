// Buyers: who looks for a house in a neighbourhood, and who would like a given house.
#include "core/Engine.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "data/MetaData.h"
#include "data/Template.h"
#include "hub/Abilities.h"
#include "hub/Catalogue.h"
#include "hub/ContentTables.h"
#include "hub/Place.h"
#include "selling/BuyerKinds.h"
#include "selling/BuyerWeights.h"
#include "world/HouseManager.h"
#include "world/RoomNames.h"

namespace casmora {
namespace {

// Earlier ones win ties; without any weight it is `start`.
template <typename Weights>
size_t Heaviest(const Weights& weights, size_t start) {
  typename Weights::value_type most = 0;
  size_t heaviest = start;
  for (size_t i = 0; i < weights.size(); ++i) {
    // Weights of 2, 5, 5 give index 1, and 0, 0 give `start`.
    if (weights[i] <= most) continue;
    most = weights[i];
    heaviest = i;
  }
  return heaviest;
}

BuyerWeights WeightsHere() {
  return BuyerWeights::Of(Place::NeighborhoodID());
}

// Better tiers of a skill count for more.
int WorthOf(const std::string& ability) {
  // The worth is the three characters from index 5: "012" there counts 12, and 18 with a skill of
  // tier 3. Shorter or unreadable IDs count 0, and an unknown skill gets no bonus.
  int worth = ability.size() >= 8 ? ParseNumber<int>(ability.substr(5, 3)).value_or(0) : 0;
  const Ability* found = FindAbility(ability);
  int tier = found ? found->tier : 1;
  return worth + (tier == 2 ? 3 : tier == 3 ? 6 : 0);
}

// What the finished surfaces of a house are worth, and which styles it is staged in.
struct Finish {
  int count = 0, total = 0, staged = 0;

  float AverageBudget() const {
    // Staged pieces are left out of the divisor: a total of 30 with 5 pieces, 2 of them staged,
    // gives 10. If all are staged the answer is 0, which avoids a division by zero.
    return count == staged ? 0 : static_cast<float>(total) / static_cast<float>(count - staged);
  }
};

// False for a piece that the tables don't know: it counts for nothing.
bool Add(Finish& finish, std::map<std::string, int>& styles, const Renovation& done,
         const std::string& name) {
  auto look = GameUtility::ExtractCollectionMaterialColor(done.collection);
  int skipped = 0;
  const MetaDataRow* row = Catalogue::GetMetaData(name);
  const MetaDataType* kind =
      row ? Catalogue::GetMetaDataType(row->metaTypeID, look.collection, row->size, skipped) : nullptr;
  auto level = static_cast<size_t>(look.material);
  // Must come before the list is read. A negative level becomes a huge number in the cast and
  // fails here too.
  if (!kind || level >= kind->requiredIDs.size()) return false;
  const std::string& ability = kind->requiredIDs[level];
  bool isFurniture = done.Element() == RenovatedElement::Furniture;
  ++finish.count;
  if (!isFurniture || !row->isStaging) finish.total += WorthOf(ability);
  // The first three letters of the ID name the style. Furniture of a style that isn't in the map
  // still counts as a piece, but not as staged.
  auto style = styles.find(ability.substr(0, 3));
  if (!isFurniture || style == styles.end()) return true;
  ++finish.staged;
  ++style->second;
  return true;
}

// Larger rooms suit larger families.
void AddSize(std::array<float, 5>& scores, RenovationType::Size size) {
  const auto& rows = The<ContentTables>().familySizeMultipliers;
  auto row = rows.find(size);
  if (row == rows.end())
    return log::Error("Couldn't find Family Size Multiplier table row for {}", EnumName(size));
  for (size_t family = 0; family < scores.size(); ++family) {
    // The columns are "F0" to "F4", one for each family size; a missing one adds nothing.
    auto score = row->second.multipliers.find("F" + std::to_string(family));
    if (score != row->second.multipliers.end()) scores[family] += score->second;
  }
}

}  // namespace

HouseCharacteristics HouseManager::DetermineCharacteristics() const {
  BuyerWeights weights = WeightsHere();
  HouseCharacteristics found;
  auto heaviest = [](const std::vector<int>& kinds, size_t start) {
    return static_cast<int>(Heaviest(kinds, start));
  };
  // Without weights the family is 1, the budget 1 and the style 2. Icons and texts are filled in
  // step, in the order budget, style, family.
  const int family = heaviest(weights.familySize, 1);
  found.isAlone = family == 0;
  for (const BuyerKind& kind :
       {BuyerKind::Budget(heaviest(weights.job, 1)), BuyerKind::Style(heaviest(weights.aesthetics, 2)),
        BuyerKind::Family(family)}) {
    found.icons.push_back(kind.icon);
    found.texts.push_back(kind.text);
  }
  return found;
}

int HouseManager::GetCurrentNeighborhoodJobCharacteristic() const {
  return static_cast<int>(Heaviest(WeightsHere().job, 0));
}

// Besides returning the taste, this writes the average budget, staging style and family style into
// the house.
HouseManager::Taste HouseManager::DetermineSaveStateCharacteristics(HouseDataInstance& house) const {
  constexpr const char* kStagingStyles[] = {"SCL", "SAV", "SCO", "SNE", "SEA"};
  Taste taste;
  // All five keys must exist beforehand, because Add looks a style up and never inserts one.
  for (const char* style : kStagingStyles) taste.stagingStyleCounters[style] = 0;
  Finish finish;
  // If the template can't be loaded every renovation is skipped, and the house ends with budget 0,
  // style "SCL" and family 0.
  auto layout = Catalogue::Load(house.houseTemplate);
  for (const RenovationPtr& one : house.renovations) {
    const Renovation& done = *one;
    if (!done.renovated || !layout) continue;
    auto type = static_cast<size_t>(done.room) - 1;
    // Rooms count from 1, so room 1 is entry 0. The test for at least 1 comes first, since room 0
    // has wrapped to a huge index above.
    const Room* room = done.room >= 1 && type < layout->roomTypes.size() ? &layout->roomTypes[type] : nullptr;
    if (room && !room->linkedToRoom.empty()) continue;  // its main room counts for it
    std::string name = layout->PieceOf(done);
    if (!name.empty() && !Add(finish, taste.stagingStyleCounters, done, name)) continue;
    // Added once for each renovation, so a room with several finished pieces weighs more. A piece
    // without a known room counts as Small.
    AddSize(taste.sizeScore, room ? GetRoomSize(room->roomName) : RenovationType::Size::Small);
  }

  house.averageBudget = finish.AverageBudget();
  std::vector<int> byStyle;
  for (const char* style : kStagingStyles) byStyle.push_back(taste.stagingStyleCounters[style]);
  house.stagingStyle = kStagingStyles[Heaviest(byStyle, 0)];
  house.familyStyle = static_cast<int>(Heaviest(taste.sizeScore, 0));
  return taste;
}

// ---- Rooms

RenovationType::Size HouseManager::GetRoomSize(const std::string& roomType) const {
  using Size = RenovationType::Size;
  std::vector<std::string> words = Split(roomType, "_");
  std::vector<std::string> sides = Split(words[0], "x");
  auto width = ParseNumber<int>(sides[0]);
  auto depth = sides.size() > 1 ? ParseNumber<int>(sides[1]) : std::nullopt;
  // A name that doesn't begin with a size such as "5x6" is taken as Small.
  if (!width || !depth) return Size::Small;
  int area = *width * *depth;

  std::string id = words.size() > 1 ? words[1] : "";
  // Only one digit is cut off: "5x6_Bedroom2" is looked up as "Bedroom", with an area of 30.
  if (!id.empty() && std::isdigit(static_cast<unsigned char>(id.back()))) id.pop_back();
  const RoomSizeThresholdRow* row = The<ContentTables>().tableRoomSizeThreshold.Find(id);
  // Limits of 20, 30 and 50 make 19 Small, 29 Medium, 49 Large and 50 XLarge. A row with fewer
  // than three limits is passed over for the fixed ones below.
  if (row && row->sizes.size() >= 3) {
    if (area < row->sizes[0]) return Size::Small;
    if (area < row->sizes[1]) return Size::Medium;
    return area >= row->sizes[2] ? Size::XLarge : Size::Large;
  }
  if (area < 25) return Size::Small;
  if (area < 35) return Size::Medium;
  // Here the last limit itself still belongs to Large: 62 is Large and 63 is XLarge.
  return area > 62 ? Size::XLarge : Size::Large;
}

std::string HouseManager::GetRoomTypeID(const std::string& roomType) {
  // The first word that doesn't start with a digit wins, and its own digits stay: "5x6_Bedroom2"
  // gives "Bedroom2".
  for (const std::string& word : Split(roomType, "_")) {
    if (!word.empty() && !std::isdigit(static_cast<unsigned char>(word[0]))) return word;
  }
  return "";
}

// Needs the manager's instance, as GetRoomSize isn't static, unlike GetRoomTypeID.
RenovationType::Size RoomSizeOf(const std::string& name) {
  return The<HouseManager>().GetRoomSize(name);
}
std::string RoomTypeOf(const std::string& name) {
  return HouseManager::GetRoomTypeID(name);
}

}  // namespace casmora
