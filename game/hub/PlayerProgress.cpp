/*
 * Works out the player's standing from the profile, the tables and the stores, and keeps no state
 * of its own. The house level is the base: clamped it picks the progression row, and one higher it
 * is compared with the levels of neighbourhoods. The count of free workers builds on the total,
 * which is also passed on to the house data.
 */
#include "hub/PlayerProgress.h"

#include <limits>

#include "core/SkillIds.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/PricingTables.h"
#include "hub/Abilities.h"
#include "hub/Atlas.h"
#include "hub/Place.h"
#include "hub/TitleTables.h"
#include "liveops/PowerUpManager.h"
#include "progression/ProgressionRoad.h"
#include "renovation/ProfileManager.h"
#include "squads/Squad.h"
#include "store/AnchoredPropSystem.h"
#include "store/StoreOfferManager.h"
#include "world/HouseManager.h"

namespace casmora {

int PlayerProgress::HouseLvl() {
  return The<ProfileManager>().profile.houseLvl;
}

const ProgressionRow& PlayerProgress::CurrentProgressionRow() {
  const auto& rows = The<ProfileManager>().tableProgression;
  // The index is held between 0 and the last row: with five rows, level 7 gives row 4. The table
  // must have at least one row.
  return rows.at(std::min(static_cast<size_t>(std::max(HouseLvlClamped(), 0)), rows.size() - 1));
}

// A feature without an entry counts as locked.
bool PlayerProgress::IsFeatureUnlocked(GameConstants::Feature feature) {
  const auto& unlocks = The<ProfileManager>().profile.featureUnlocks;
  auto found = unlocks.find(std::string(EnumName(feature)));
  return found != unlocks.end() && found->second;
}

// The flag alone isn't enough; a skill tier above 1 must be open too.
bool PlayerProgress::IsShowcaseFeatureUnlocked() {
  return IsFeatureUnlocked(GameConstants::Feature::tier2Skills) &&
         The<ProfileManager>().HighestSkillTierUnlocked() > 1;
}

bool PlayerProgress::IsFeatureReadyToCollect(GameConstants::Feature feature) {
  return IsCityReadyToCollect(EnumName(feature));
}

// Features and cities share one lookup on the road; a feature goes in under its enum name.
bool PlayerProgress::IsCityReadyToCollect(std::string_view cityId) {
  return ProgressionRoad::CanBeCollected(cityId);
}

bool PlayerProgress::IsPropOwned(const std::string& propId) {
  return The<AnchoredPropSystem>().IsPropOwned(propId) || The<ProfileManager>().stagingProps.contains(propId);
}

// A squad lends its members one contractor more.
int PlayerProgress::GetTotalWorkersCount() {
  bool isLent = PlayerSquad().isInGuild && The<PowerUpManager>().IsPowerUpActive("time_based_guild_worker");
  HouseData& houses = The<HouseManager>().houseData;
  int count = houses.NumberOfWorkers() + (isLent ? 1 : 0);
  // Makes this more than a read: each count also updates the number that the house data holds.
  houses.SyncNumberOfWorkers(count);
  return count;
}

int PlayerProgress::GetAvailableWorkersCount() {
  HousePtr house = Place::PresentHouse();
  if (!house) return GetTotalWorkersCount();
  // A job with a deadline keeps a worker busy. In a shared house only the player's own jobs count:
  // of 3 workers, with one job of his and two of a partner's, 2 are free.
  auto busy = std::ranges::count_if(house->workers, [&](const JobPtr& job) {
    return job->deadline != 0 && (!house->isSharedHouse || job->IsOwnedByPlayer());
  });
  // The total can fall below the busy ones when a lent contractor goes: 2 in all with 3 at work
  // gives 0, not -1.
  return std::max(GetTotalWorkersCount() - static_cast<int>(busy), 0);
}

// ---- What the tables say of this player

const std::vector<LevelExpRow>& PlayerProgress::TableLevelExpOf(const Ability& ability) {
  // Must come before the tier check, or a staging ability of tier 3 would get the wrong table.
  if (GameUtility::IsStaging(ability.id)) return The<ProfileManager>().tableLevelExpStaging;
  return ability.tier == 3 ? The<ProfileManager>().tableLevelExpTier3 : The<ProfileManager>().tableLevelExp;
}

std::optional<int> PlayerProgress::GetNextWorkerPrice() {
  auto bought = The<StoreOfferManager>().purchasedItems.find("worker");
  if (bought == The<StoreOfferManager>().purchasedItems.end() || bought->second < 0) return std::nullopt;
  // Prices are listed in order of purchase, so after one purchase the second entry is next.
  size_t next = static_cast<size_t>(bought->second);
  const std::vector<int>& prices = The<TitleTables>().workerPrice;
  return next < prices.size() ? std::optional(prices[next]) : std::nullopt;
}

int PlayerProgress::GetCurrentStagingItemCap() {
  constexpr int kNoCap = std::numeric_limits<int>::max();
  const auto& levels = The<ProfileManager>().tableLevelExpStaging;
  auto skill = The<ProfileManager>().skillTree.find("STG00");
  if (skill == The<ProfileManager>().skillTree.end() || !Abilities().contains("STG00000")) return kNoCap;
  // The last two levels have no cap.
  int level = skill->second.skillTreeGlobalInfo.currentLevel;
  // With six rows, levels 0 to 3 are capped. A negative level counts as uncapped and never reaches
  // the index below.
  bool isCapped = level >= 0 && level < static_cast<int>(levels.size()) - 2;
  return isCapped ? levels[static_cast<size_t>(level)].itemCap : kNoCap;
}

ProblemAreasScalingRow PlayerProgress::GetProblemAreasScaling(int neighborhoodId) {
  const auto& table = The<HouseManager>().tableProblemAreasScaling;
  if (auto row = table.find(neighborhoodId); row != table.end()) return row->second;
  // Only reached when the neighbourhood has no row of its own. Ids are sorted, so going backwards
  // finds the highest one on the player's level.
  for (auto row = table.rbegin(); row != table.rend() && row->first > 1; ++row) {
    auto neighborhood = Atlas::Neighborhoods().find(row->first);
    bool isThisLevel =
        neighborhood != Atlas::Neighborhoods().end() && neighborhood->second.level == NeighborhoodLvl();
    if (isThisLevel) return row->second;
  }
  auto first = table.find(1);
  return first == table.end() ? ProblemAreasScalingRow() : first->second;
}

}  // namespace casmora
