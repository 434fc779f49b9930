// What buyers give for renovations and houses.
#include "core/Engine.h"
#include "core/GameUtility.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/PricingTables.h"
#include "data/Template.h"
#include "hub/Abilities.h"
#include "hub/Catalogue.h"
#include "hub/ContentTables.h"
#include "hub/Place.h"
#include "liveops/Boosters.h"
#include "renovation/RenovationChecklist.h"
#include "renovation/RenovationInfo.h"
#include "selling/AppraiseManager.h"
#include "selling/BuyerMultipliers.h"
#include "selling/BuyerWeights.h"
#include "selling/HouseCondition.h"
#include "world/RoomNames.h"

namespace casmora {
namespace {

constexpr float STAGING_PASS_PERCENTAGE = 0.5f;
constexpr float STAGING_BASE_SCORE = 1.2f;
constexpr float STAGING_PASS_COEFFICIENT = 0.08f;
constexpr float STAGING_FAIL_MULTIPLIER = 0.7f;
// They add up to 1, so a buyer who scores 1 on both leaves the price as it is.
constexpr float kFamilyShare = 0.16f, kBudgetShare = 0.84f;
constexpr float kLeastReturn = 0.8f, kMostReturn = 1.6f;  // of a renovation's price
constexpr float kListingSpread = 0.01f;
constexpr float kShareInHouseValue = 0.3f;

// What one class of buyers gives; 1 when the designers have said nothing.
float ScoreOf(const Multipliers* row, char kind, int buyerClass) {
  if (!row) return 1;
  // Keys are the letter and the class, such as J3; a missing key counts as 1, which changes
  // nothing.
  auto score = row->find(kind + std::to_string(buyerClass));
  return score == row->end() ? 1 : score->second;
}

// What all buyers of the neighbourhood give on average.
float AverageScore(const Multipliers* row, char kind, const std::vector<int>& weights) {
  if (!row) return 1;
  std::vector<float> shares = BuyerWeights::Shares(weights);
  float sum = 0;
  // Shares of 0.25 and 0.75 with scores of 1.2 and 0.8 give 0.3 + 0.6 = 0.9.
  for (size_t i = 0; i < shares.size(); ++i) sum += shares[i] * ScoreOf(row, kind, static_cast<int>(i));
  return sum;
}

// Asks for the current place even while an Elsewhere lives, which shifts prices but not buyers.
BuyerWeights BuyersHere() {
  return BuyerWeights::Of(Place::NeighborhoodID());
}

// The change against the plain price: 1.2 gives 20, 0.85 gives -15.
int Percent(float score) {
  return static_cast<int>(RoundHalfEven(100 * score)) - 100;
}

int Rounded(float value) {
  return static_cast<int>(RoundHalfEven(value));
}

}  // namespace

// Without a row of its own a skill takes that of its tier.
const Multipliers* BuyerMultipliers::OfBudget(const std::string& capability, const std::string& abilityID) {
  const auto& rows = The<ContentTables>().budgetMultipliers;
  std::string level = fmt::format(",{}", GameUtility::LevelOf(abilityID));
  // The first key is capability and level; the fallback for a tier 1 skill of level 2 is Tier1,2.
  // An unknown ability has no tier and ends as null, which ScoreOf and AverageScore read as 1.
  auto row = rows.find(capability + level);
  auto ability = Abilities().find(abilityID);
  if (row == rows.end() && ability != Abilities().end())
    row = rows.find(fmt::format("Tier{}{}", ability->second.tier, level));
  return row == rows.end() ? nullptr : &row->second.multipliers;
}

const Multipliers* BuyerMultipliers::OfFamily(RenovationType::Size size) {
  auto row = The<ContentTables>().familySizeMultipliers.find(size);
  return row == The<ContentTables>().familySizeMultipliers.end() ? nullptr : &row->second.multipliers;
}

const Multipliers* BuyerMultipliers::OfStyle(const std::string& capability, const std::string& abilityID) {
  const auto& rows = The<ContentTables>().stagingMultipliers;
  auto row = rows.find(fmt::format("{},{}", capability, GameUtility::LevelOf(abilityID)));
  return row == rows.end() ? nullptr : &row->second.multipliers;
}

// Half of the pieces in the buyer's style are enough, and more of them count for all.
float AppraiseManager::GetStagingScoreMultiplier(int matching, int active) {
  auto all = static_cast<float>(active), liked = static_cast<float>(matching);
  float enough = all * STAGING_PASS_PERCENTAGE;
  // Also catches a set without active pieces, where both sides are 0, before the division by all
  // below. With 10 pieces, 5 liked give 1, 6 give 1.2 + 0.8 = 2, and 4 give 1.2 - 0.7 * 0.6 =
  // 0.78.
  if (liked == enough) return 1;
  if (liked > enough) return STAGING_BASE_SCORE + STAGING_PASS_COEFFICIENT * all;
  return STAGING_BASE_SCORE - STAGING_FAIL_MULTIPLIER * (all - liked) / all;
}

// Returns what this buyer gives for the choice and adds the part scores to the running sums. When
// neither a set nor a row is found the price and the result are 0, yet each sum still rises by 1.
int AppraiseManager::Appraise(Score& score, const MaterialChoice& choice, const Buyer& buyer, bool isStaging,
                              const IRenovation& renovation, const Template& layout) const {
  float family = 1, budget = 1, staging = 1;
  int price = 0;
  auto set = isStaging ? GetStagingAppraisalData(renovation, layout) : std::nullopt;
  if (set) {
    price = set->price;
    staging = GetStagingScoreMultiplier(set->branchCounters.at(static_cast<size_t>(buyer.aesthetic)),
                                        set->activeItems);
  } else if (auto row = GetRenoPreferences(choice)) {
    price = static_cast<int>(GetRenoPrice(row->capitalCurrency, isStaging));
    budget = ScoreOf(BuyerMultipliers::OfBudget(choice.renoCapability, choice.abilityID), 'J', buyer.job);
    family = ScoreOf(BuyerMultipliers::OfFamily(choice.size), 'F', buyer.family);
  }
  score[0] += family;
  score[1] += budget;
  // Rises by 1 with each call, so it counts the appraisals that went into the other sums.
  score[2] += 1;
  score[3] += staging;
  Appraised().Raise({budget, staging, family, price});
  // Staging goes by style alone. Otherwise 1.25 for the family and 0.9 for the budget give 0.2 +
  // 0.756 = 0.956, so a price of 1000 brings 956.
  float factor = isStaging ? staging : kFamilyShare * family + kBudgetShare * budget;
  return Rounded(factor * static_cast<float>(price));
}

int AppraiseManager::GetProjectedGain(const RCToBCRow& row, const std::string& abilityID,
                                      bool isStaging) const {
  BuyerWeights buyers = BuyersHere();
  if (isStaging) {
    const Multipliers* multipliers = BuyerMultipliers::OfStyle(row.renoCapability, abilityID);
    return Percent(AverageScore(multipliers, 'A', buyers.aesthetics));
  }
  float budget = AverageScore(BuyerMultipliers::OfBudget(row.renoCapability, abilityID), 'J', buyers.job);
  float family = AverageScore(BuyerMultipliers::OfFamily(row.size), 'F', buyers.familySize);
  return Percent(kBudgetShare * budget + kFamilyShare * family);
}

int AppraiseManager::GetStagingProjectedGain(const StagingSet& set) const {
  std::vector<float> shares = BuyerWeights::Shares(BuyersHere().aesthetics);
  float score = 0;
  // The two lists come from different places, so the shorter one sets the end. Each style is
  // scored as if all buyers had it, then weighted with the share of those who do.
  for (size_t i = 0; i < std::min(shares.size(), set.branchCounters.size()); ++i)
    score += shares[i] * GetStagingScoreMultiplier(set.branchCounters[i], set.activeItems);
  return Percent(score);
}

RenovationType::Size AppraiseManager::SizeOf(const IRenovation& renovation, const MetaDataRow& piece,
                                             const Template& layout) {
  // Number 0 is the outside, which has the size of its piece. Rooms count from 1 but their types
  // from 0, so room 3 reads place 2.
  if (renovation.room == 0) return piece.size;
  const Room& room = layout.roomTypes.at(static_cast<size_t>(renovation.room) - 1);
  return RoomSizeOf(room.roomName);
}

std::optional<RCToBCRow> AppraiseManager::CostFromCollection(const IRenovation& renovation,
                                                             const Template& layout) const {
  auto info = GameUtility::RetrieveCollectionInfo(renovation, layout);
  if (!info || info->abilityID.empty()) return std::nullopt;
  auto material =
      static_cast<size_t>(GameUtility::ExtractCollectionMaterialColor(renovation.collection).material);
  // As size_t a negative material is a huge number, so this one check covers both ends of the
  // list.
  if (material >= info->metaDataType->materialTypes.size()) return std::nullopt;
  const MetaDataRow& piece = *info->metadata;
  return GetRenoPreferences({info->abilityID, SizeOf(renovation, piece, layout), piece.renovationCapability,
                             info->metaDataType->materialTypes[material]});
}

int AppraiseManager::Worth::Value() const {
  return Rounded(static_cast<float>(gain + 100) / 100 * static_cast<float>(price));
}

AppraiseManager::Worth AppraiseManager::WorthOf(const IRenovation& renovation, const Template& layout,
                                                bool isStaging) const {
  if (isStaging) {
    auto set = GetStagingAppraisalData(renovation, layout);
    // An empty Worth has price 0, which GetPredictedGain takes as a failure for the new piece and
    // as nothing to subtract for the replaced one.
    return set ? Worth{GetStagingProjectedGain(*set), set->price} : Worth();
  }
  auto row = CostFromCollection(renovation, layout);
  if (!row) return {};
  // Needs no check of its own, since CostFromCollection gives no row when this same lookup fails.
  std::string ability = GameUtility::RetrieveCollectionInfo(renovation, layout)->abilityID;
  return {GetProjectedGain(*row, ability, false),
          static_cast<int>(GetRenoPrice(row->capitalCurrency, false))};
}

int AppraiseManager::GetPredictedGain(const IRenovation& renovation, const Template& layout,
                                      const IRenovation* replaced) const {
  auto info = GameUtility::RetrieveCollectionInfo(renovation, layout);
  bool isStaging = info && info->metadata->isStaging;
  Worth worth = WorthOf(renovation, layout, isStaging);
  if (worth.price == 0) {
    log::Warning("Failed to get new cost from room: {} type: {} set: {} collection: {}", renovation.room,
                 renovation.type, renovation.set, renovation.collection);
    return 0;
  }
  // A new piece worth 1200 in place of one worth 720 gains 480; the result is negative when the
  // old one was worth more. Both are judged by the new piece's kind.
  return worth.Value() - (replaced ? WorthOf(*replaced, layout, isStaging).Value() : 0);
}

PriceRange AppraiseManager::AppraiseMinMax(const MaterialChoice& choice, const IRenovation& renovation,
                                           const Template& layout) const {
  auto price = static_cast<float>(GetRenoPrice(choice, renovation, layout));
  return {Rounded(kLeastReturn * price), Rounded(kMostReturn * price)};
}

PriceRange AppraiseManager::AppraiseListingMinMax(const HouseDataInstance& house) const {
  HouseCondition condition = HouseCondition::Of(house);
  PriceRange sum{house.originalPrice, house.originalPrice};
  for (const HouseCondition::Item& item : condition.items) {
    PriceRange range = AppraiseMinMax(item.choice, *item.renovation, *condition.layout);
    sum.low += range.low;
    sum.high += range.high;
  }
  float bonus = BoosterMultiplier("offerPowerUps");
  // A multiplier below 1 is the extra share itself, 0.25 for a quarter more; 1 or above means
  // there is none.
  if (bonus >= 1) bonus = 0;  // nothing works now
  auto adjust = [&](int price, float spread) {
    // The spread comes first, then condition and stars, then the bonus on the adjusted price. A
    // low sum of 10000 goes into the condition as 9900.
    price += Rounded(spread * static_cast<float>(price));
    price = static_cast<int>(condition.Adjust(price, Checklist().Stars()));
    return price + static_cast<int>(bonus * static_cast<float>(price));
  };
  return {adjust(sum.low, -kListingSpread), adjust(sum.high, kListingSpread)};
}

int AppraiseManager::AppraiseSaveState(HouseDataInstance& house) const {
  // Both counters start again from 0, so that a repeated call doesn't add to the last one. They
  // stay 0 when the layout can't be loaded.
  house.investedSoft = house.maxSoft = 0;
  double value = house.originalPrice;
  auto layout = Catalogue::Load(house.houseTemplate);
  if (!layout) return house.originalPrice;
  for (const RenovationPtr& one : house.renovations) {
    auto item = HouseCondition::Describe(*one, *layout);
    if (!item) continue;
    int soft = GetRenoSoftPrice(item->choice.size, item->metadata->requiredUnlockedID,
                                item->metadata->isStaging, *layout);
    house.maxSoft += soft;
    // Pieces not yet renovated count for the most that can be invested, but neither for what was
    // invested nor for the value.
    if (!one->renovated) continue;
    house.investedSoft += soft;
    // The capital price goes by the first id that the type requires, so that list must not be
    // empty; the elbow grease above goes by the piece's own id.
    item->choice.abilityID = item->type->requiredIDs.front();
    // A price of 1000 adds 300. The sum keeps its fractions until it is cut once at the end.
    value += kShareInHouseValue * static_cast<float>(GetRenoPrice(item->choice, *one, *layout));
  }
  return static_cast<int>(std::floor(value));
}

}  // namespace casmora
