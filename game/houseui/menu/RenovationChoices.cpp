#include "houseui/menu/RenovationChoices.h"

#include <algorithm>

#include "core/GameUtility.h"
#include "core/SkillIds.h"
#include "core/StringExtensions.h"
#include "core/The.h"
#include "data/MetaData.h"
#include "house/StagingSet.h"
#include "hub/Abilities.h"
#include "hub/Atlas.h"
#include "hub/Catalogue.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "renovation/SkillProgress.h"
#include "selling/AppraiseManager.h"

namespace casmora {
namespace {

// A look's number is style * 10000 + material * 100 + colour: 20304 is style 2, material 3, colour
// 4. Dividing by kMaterial drops the colour, dividing by kStyle drops the material too.
constexpr int kStyle = 10'000, kMaterial = 100;  // in a collection's number

// Job times are those of the neighbourhood, but never of one that the player hasn't reached himself.
int JobLevel() {
  // In a neighbourhood of level 7 a player of level 4 gets the times of level 4. A neighbourhood
  // that the atlas doesn't list falls back to the player's own level.
  const auto& neighborhoods = Atlas::Neighborhoods();
  auto here = neighborhoods.find(Place::NeighborhoodID());
  const int own = PlayerProgress::NeighborhoodLvl();
  return here == neighborhoods.end() ? own : std::min(here->second.level, own);
}

}  // namespace

// A style with several materials goes by the name of its skill, as its row names just the first
// material. Abilities are looked up by skill id with "000" behind it.
std::string RenovationChoice::Name() const {
  const auto& abilities = Abilities();
  auto skill = abilities.find(GameUtility::SkillOf(abilityID) + "000");
  return hasChoice && skill != abilities.end() ? skill->second.AbilityName() : row.Name();
}

int RenovationChoice::Style() const {
  return look.collection / kStyle;
}

// The type has to be set. A material without a list of colours has none.
int RenovationChoice::ColorCount() const {
  return material < type->colorIDs.size() ? static_cast<int>(type->colorIDs[material].size()) : 0;
}

std::vector<RenovationChoice> RenovationChoices::Styles() const {
  std::vector<RenovationChoice> styles;
  for (size_t style = 0; style < StyleCount(); ++style) {
    if (IsRunDown(style)) continue;
    std::vector<RenovationChoice> materials = Materials(static_cast<int>(style));
    if (materials.empty()) continue;
    RenovationChoice& first = materials[0];
    first.hasChoice = materials.size() > 1;
    if (std::ranges::find(materials, RenovationChoice::Lock::None, &RenovationChoice::lock) !=
        materials.end())
      first.lock = RenovationChoice::Lock::None;
    styles.push_back(std::move(first));
  }
  return styles;
}

// Empty for a staging set, for a place without a piece and for a piece without a type in this
// style.
std::vector<RenovationChoice> RenovationChoices::Materials(int style) const {
  std::vector<RenovationChoice> materials;
  RenovationChoice choice{.look = place_};
  // The piece is looked up by its collection number, so the style has to be in the look first.
  choice.look.collection = style * kStyle;
  const MetaDataRow* piece = Catalogue::GetMetaData(layout_.PieceOf(choice.look));
  int skipped = 0;
  if (piece) choice.type = Catalogue::GetMetaDataType(piece->metaTypeID, style, piece->size, skipped);
  // A type is only looked up for a piece that was found, so past the first test the piece isn't
  // null.
  if (!choice.type || piece->isStaging) return materials;
  const MetaDataType& type = *choice.type;
  // The two lists are read side by side, so the shorter one sets the end.
  for (size_t material = 0; material < std::min(type.materialTypes.size(), type.requiredIDs.size());
       ++material) {
    choice.material = material;
    choice.abilityID = type.requiredIDs[material];
    // The number comes from the position in the type's lists, not from the count of results. If
    // material 1 is skipped in style 2, material 2 still gets 20200.
    choice.look.collection = style * kStyle + static_cast<int>(material) * kMaterial;
    if (type.materialTypes[material].empty() || GameUtility::LevelOf(choice.abilityID) < 1) continue;
    SetPrice(choice, *piece);
    // SetPrice() leaves an empty row when there is no price, and such a material isn't offered.
    if (choice.row.material.empty()) continue;
    choice.lock = LockOf(choice);
    materials.push_back(choice);
  }
  return materials;
}

std::optional<RenovationChoice> RenovationChoices::Staging(int style) const {
  // A player without the skill counts as level 1, so that (level - 1) doesn't go below zero.
  const int level = std::max(SkillProgress::Of(GameUtility::AbilityOf("STG00", 1)).level, 1);
  RenovationChoice choice{.look = place_};
  choice.look.collection = style * kStyle + (level - 1) * kMaterial;
  const MetaDataRow* piece =
      Catalogue::GetMetaData(StagingSet::PieceName(layout_.PieceOf(choice.look), place_.roomType));
  int skipped = 0;
  if (piece && piece->isStaging)
    choice.type = Catalogue::GetMetaDataType(piece->metaTypeID, style, piece->size, skipped);
  if (!choice.type || choice.type->requiredIDs.empty()) return std::nullopt;
  // Level 5 with three required ids gives min(5, 3) - 1 = 2, the last one.
  choice.material = std::min(static_cast<size_t>(level), choice.type->requiredIDs.size()) - 1;
  choice.abilityID = choice.type->requiredIDs[choice.material];
  auto present = std::ranges::find_if(house_.renovations, [&](const RenovationPtr& one) {
    return one->IsAt(place_) && one->renovated && one->collection / kStyle == style &&
           one->roomType == place_.roomType;
  });
  // What stands there already replaces the computed look, and that before the pricing, since size
  // and price are taken from the look.
  if (present != house_.renovations.end()) choice.look = **present;
  SetPrice(choice, *piece);
  return choice;
}

// A deadline of 0 marks a slot without a running job. The result is an index into the house's
// workers.
int RenovationChoices::RunningSlot() const {
  auto job = std::ranges::find_if(
      house_.workers, [this](const JobPtr& one) { return one->deadline != 0 && one->IsAt(place_); });
  return job == house_.workers.end() ? -1 : static_cast<int>(job - house_.workers.begin());
}

// A room or set that the layout doesn't have throws here, through at().
size_t RenovationChoices::StyleCount() const {
  const RoomData& room = layout_.rooms.at(static_cast<size_t>(place_.room));
  if (Element() == RenovatedElement::Walls) return room.wallCollection.size();
  if (Element() == RenovatedElement::Floors) return room.floorCollection.size();
  return room.props.at(static_cast<size_t>(place_.set)).collections.size();
}

bool RenovationChoices::IsRunDown(size_t style) const {
  if (Element() != RenovatedElement::Furniture) return false;
  const RoomData& room = layout_.rooms.at(static_cast<size_t>(place_.room));
  // The set is indexed without a check; Styles() has been through StyleCount() by then, which
  // checked it. The style has to be below that count.
  return ToLower(room.props[static_cast<size_t>(place_.set)].collections[style].collectionName) ==
         "dilapidated";
}

// Without a price there is no row.
void RenovationChoices::SetPrice(RenovationChoice& choice, const MetaDataRow& piece) const {
  const AppraiseManager& prices = The<AppraiseManager>();
  const RenovationType::Size size = AppraiseManager::SizeOf(choice.look, piece, layout_);
  const MaterialChoice wanted{choice.abilityID, size, piece.renovationCapability,
                              choice.type->materialTypes[choice.material]};
  choice.row = prices.GetRenoPreferences(wanted).value_or(RCToBCRow());
  choice.cost = prices.GetRenoPrice(wanted, choice.look, layout_);
  choice.softCost = prices.GetRenoSoftPrice(size, choice.abilityID, piece.isStaging, layout_);
  choice.seconds = prices.GetRenoTime(JobLevel(), size, choice.abilityID, layout_);
}

// While a job runs at the place, skill and level don't matter: a choice is open if it has the
// style and material of the job, in whatever colour. 20304 and 20300 both give 203. Without a job,
// level 0 means that the skill is missing, and level 2 isn't enough for an ability of level 3.
RenovationChoice::Lock RenovationChoices::LockOf(const RenovationChoice& choice) const {
  using Lock = RenovationChoice::Lock;
  if (int slot = RunningSlot(); slot >= 0) {
    const int running = house_.workers[static_cast<size_t>(slot)]->collection;
    return running / kMaterial == choice.look.collection / kMaterial ? Lock::None : Lock::Busy;
  }
  const int level = SkillProgress::Of(choice.abilityID).level;
  if (level == 0) return Lock::Skill;
  return level < GameUtility::LevelOf(choice.abilityID) ? Lock::Level : Lock::None;
}

}  // namespace casmora
