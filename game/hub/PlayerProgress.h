#pragma once
#include <algorithm>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/Cities.h"
#include "core/GameConstants.h"

namespace casmora {

struct Ability;
struct LevelExpRow;
struct ProblemAreasScalingRow;
struct ProgressionRow;

// How far the player is, and what that gives him.
namespace PlayerProgress {

int HouseLvl();
inline int HouseLvlClamped() {
  return std::min(HouseLvl(), Cities::HIGHEST_AVAILABLE_CITY_ID);
}
inline int NeighborhoodLvl() {
  return HouseLvl() + 1;
}
const ProgressionRow& CurrentProgressionRow();
bool IsFeatureUnlocked(GameConstants::Feature feature);
bool IsShowcaseFeatureUnlocked();
bool IsFeatureReadyToCollect(GameConstants::Feature feature);
bool IsCityReadyToCollect(std::string_view cityId);
bool IsPropOwned(const std::string& propId);
int GetTotalWorkersCount();
int GetAvailableWorkersCount();

// ---- What the tables say of this player.
const std::vector<LevelExpRow>& TableLevelExpOf(const Ability& ability);
std::optional<int> GetNextWorkerPrice();  // nothing when there are no more contractors to buy
int GetCurrentStagingItemCap();           // pieces a room, by the player's staging skill
ProblemAreasScalingRow GetProblemAreasScaling(int neighborhoodId);

}  // namespace PlayerProgress
}  // namespace casmora
