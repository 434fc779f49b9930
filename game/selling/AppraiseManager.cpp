/*
 * Turns a choice of skill, size, capability and material into a price. A row is looked up first,
 * or worked out from the one for small rooms, and its base price then goes through the
 * neighbourhood's penalty factor and is rounded. Staging goes another way: its pieces are priced
 * one by one and summed. An Elsewhere changes which neighbourhood's factor counts for as long as
 * it lives.
 */
#include "selling/AppraiseManager.h"

#include "core/Engine.h"
#include "core/GameUtility.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/PricingTables.h"
#include "data/Record.h"
#include "data/Template.h"
#include "hub/ContentTables.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/TitleData.h"
#include "world/HouseManager.h"

namespace casmora {
namespace {

// Gives nothing for a place outside the list, negative ones included, so that callers can fall
// back on another list or on the unscaled price.
std::optional<float> At(const std::vector<float>& multipliers, int place) {
  bool isThere = place >= 0 && place < static_cast<int>(multipliers.size());
  return isThere ? std::optional(multipliers[static_cast<size_t>(place)]) : std::nullopt;
}

// Divides in floating point so that the rounding sees the remainder: 1260 in steps of 100 is 12.6,
// then 13, then 1300.
int64_t RoundTo(int64_t step, int64_t price) {
  return RoundHalfEven(static_cast<double>(price) / static_cast<double>(step)) * step;
}

}  // namespace

struct AppraiseManager::Running {
  std::optional<int> elsewhere;  // the neighbourhood of the prices, if not the current one
};

// Both are defined here because unique_ptr needs the whole of Running to delete it, and the header
// merely declares that type.
AppraiseManager::AppraiseManager() : running_(std::make_unique<Running>()) {}
AppraiseManager::~AppraiseManager() = default;

// There is one slot for the override, and the destructor empties it instead of restoring an
// earlier value, so two of these must not overlap on one manager.
AppraiseManager::Elsewhere::Elsewhere(AppraiseManager& prices, int neighborhoodID) : prices_(prices) {
  prices_.running_->elsewhere = neighborhoodID;
}
AppraiseManager::Elsewhere::~Elsewhere() {
  prices_.running_->elsewhere.reset();
}

void AppraiseManager::Setup() {
  auto& table = The<HouseManager>().tableProblemAreasScaling;
  for (const JSONObject& item : ReadTitleData("ProblemAreasScaling").Objects("Problemareasscaling")) {
    auto row = ReadRecord<ProblemAreasScalingRow>(item);
    table[row.neighborhoodID] = row;
  }
}

std::optional<RCToBCRow> AppraiseManager::GetRenoPreferences(const MaterialChoice& choice) const {
  const auto& table = The<ContentTables>().tableRCToBC;
  RCToBCRow wanted{.size = choice.size, .renoCapability = choice.renoCapability, .material = choice.material};
  if (const RCToBCRow* row = table.Find(wanted.Key())) return *row;
  // Without a row of its own a size is priced from the small one. The size asked for is put back
  // below, because GetProjectedGain picks the family multipliers by it.
  wanted.size = RenovationType::Size::Small;
  const RCToBCRow* small = table.Find(wanted.Key());
  if (!small) {
    log::Warning("Cannot find in RC to BC table: {}{}{}", EnumName(choice.size), choice.renoCapability,
                 choice.material);
    return std::nullopt;
  }
  RCToBCRow row = *small;
  row.size = choice.size;
  if (auto multiplier = PriceMultiplier(choice.abilityID, choice.size)) {
    // Rounded up to full hundreds: 250 at 1.5 is 375, then 3.75, then 4, so 400.
    constexpr float kStep = 100;
    row.capitalCurrency =
        static_cast<int>(std::ceil(*multiplier * static_cast<float>(row.capitalCurrency) / kStep) * kStep);
  }
  return row;
}

std::optional<float> AppraiseManager::PriceMultiplier(const std::string& abilityID,
                                                      RenovationType::Size size) {
  constexpr int kFirstDesignLevel = 4;
  const RenovationClassRow* skill =
      The<ContentTables>().tableRenoClasses.Find(GameUtility::SkillOf(abilityID));
  if (!skill) return std::nullopt;
  const AppraiseCapitalMultipliers& multipliers = The<ContentTables>().capitalMultipliers;
  int place = static_cast<int>(size), level = GameUtility::LevelOf(abilityID);
  switch (skill->capitalClass) {
    case 1:
      return At(multipliers.sizeGeneralMultipliers, place);
    case 2:
      return At(multipliers.sizeSqFootageMultipliers, place);
    case 3: {
      // Up to level 4 the size decides. Above it, or when the size has no entry, the level does:
      // level 6 reads place 2 of the design list, while level 3 would read place -1 and gets
      // nothing.
      auto bySize = level <= kFirstDesignLevel ? At(multipliers.sizeGeneralMultipliers, place) : std::nullopt;
      return bySize ? bySize : At(multipliers.designMultipliers, level - kFirstDesignLevel);
    }
    default:
      return std::nullopt;
  }
}

float AppraiseManager::GetRenoPrice(int capitalCurrency, bool isStaging) const {
  ProblemAreasScalingRow here =
      PlayerProgress::GetProblemAreasScaling(running_->elsewhere.value_or(Place::NeighborhoodID()));
  float factor = isStaging ? here.stagingPenalty : here.constructionPenalty;
  int64_t price = RoundHalfEven(factor * static_cast<float>(capitalCurrency));
  // 1236 becomes 1200 and 126 becomes 130; exactly 1000 still goes by tens, and 10 or less stays
  // as it is.
  if (price > 1000) return static_cast<float>(RoundTo(100, price));
  return static_cast<float>(price > 10 ? RoundTo(10, price) : price);
}

int AppraiseManager::GetRenoPrice(const MaterialChoice& choice, const IRenovation& renovation,
                                  const Template& layout) const {
  bool isStaging = GameUtility::IsStaging(choice.abilityID);
  if (isStaging) {
    // Each piece in this sum has already been through the staging penalty and the rounding, so
    // neither is applied again. When no set is found the table's row is used instead.
    if (auto set = GetStagingAppraisalData(renovation, layout)) return set->price;
  }
  auto row = GetRenoPreferences(choice);
  return row ? static_cast<int>(GetRenoPrice(row->capitalCurrency, isStaging)) : 0;
}

int AppraiseManager::GetStagingItemPrice(const std::string& itemName) const {
  auto row = GetRenoPreferences("STG00001", RenovationType::Size::Small, "Staging",
                                GameUtility::GetFurnitureBaseName(itemName));
  return row ? static_cast<int>(GetRenoPrice(row->capitalCurrency, true)) : 0;
}

int StagingItemPrice(const std::string& itemName) {
  return The<AppraiseManager>().GetStagingItemPrice(itemName);
}
int HeartsToFinish(const RenovationInProgress& job) {
  return The<AppraiseManager>().GetRenoHearts(job.deadline, job.Multiplier());
}
int PredictedGain(const IRenovation& renovation, const Template& layout, const IRenovation* replaced) {
  return The<AppraiseManager>().GetPredictedGain(renovation, layout, replaced);
}

}  // namespace casmora
