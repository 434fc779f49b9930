#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "core/Engine.h"

namespace casmora {

// What other players think of the player's showcases. Ranks follow from thresholds.
class ReputationManager : public Component {
 public:
  static const std::vector<std::string> RankTextIDs;  // the lowest rank first

  void Initialize(const JSONObject& tasteMakerRank);

  int64_t CurrentReputation() const { return currentReputation_; }
  void SetCurrentReputation(int64_t reputation);  // quietly, as the login brings it
  void ChangeReputation(int64_t reputation);      // with a fanfare for a new rank

  int GetCurrentLevel() const { return GetLevelFromReputation(currentReputation_); }
  int GetLevelFromReputation(int64_t reputation) const;  // thresholds reached
  bool IsMaxLevel() const { return targetPoints_.empty() || currentReputation_ >= targetPoints_.back(); }
  int64_t GetHighestReachedTargetPoint() const;
  int64_t GetLowestUnreachedTargetPoint() const;  // at the highest rank: that rank's own
  float GetPercentageToNextTargetPoint() const;   // 0..1

 private:
  int64_t currentReputation_ = 0;
  std::vector<int64_t> targetPoints_;
};

}  // namespace casmora
