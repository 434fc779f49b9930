#pragma once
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
class PlayerProgress {
 public:
  int HouseLvl() const;
  int HouseLvlClamped() const { return std::min(HouseLvl(), Cities::HIGHEST_AVAILABLE_CITY_ID); }
  int NeighborhoodLvl() const { return HouseLvl() + 1; }
  const ProgressionRow& CurrentProgressionRow() const;
  bool IsFeatureUnlocked(GameConstants::Feature feature) const;
  bool IsShowcaseFeatureUnlocked() const;
  bool IsFeatureReadyToCollect(GameConstants::Feature feature) const;
  bool IsCityReadyToCollect(std::string_view cityId) const;
  bool IsPropOwned(const std::string& propId) const;
  int GetTotalWorkersCount() const;
  int GetAvailableWorkersCount() const;

  // ---- What the tables say of this player.
  const std::vector<LevelExpRow>& TableLevelExpOf(const Ability& ability) const;
  std::optional<int> GetNextWorkerPrice() const;  // nothing when there are no more contractors to buy
  int GetCurrentStagingItemCap() const;           // pieces a room, by the player's staging skill
  ProblemAreasScalingRow GetProblemAreasScaling(int neighborhoodId) const;
  float renovationHandicap = 1;
};

}  // namespace casmora
