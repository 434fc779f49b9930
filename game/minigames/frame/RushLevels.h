#pragma once
#include <cstdint>
#include <map>
#include <vector>

namespace casmora {

// Level → the share of a job's time that is gone once the level is won, whatever the earlier ones took.
using LevelShares = std::map<int, float>;

// How won levels shorten a job.
class RushLevels {
 public:
  static constexpr float kEntryShare = 0.1f;  // for the ticket

  RushLevels() : RushLevels(std::vector<LevelShares>()) {}
  explicit RushLevels(std::vector<LevelShares> tiers);  // none: the built-in ones

  int MaxTier() const { return static_cast<int>(tiers_.size()) - 1; }
  int MaxLevel(int tier) const;                     // the last one that counts
  const float* ShareOf(int tier, int level) const;  // null when the level takes nothing
  float ShareBefore(int tier, int level) const;     // what a game that ends in this level has won
  static int HighestTierIn(int cityId);

  static uint64_t Shortened(uint64_t start, uint64_t deadline, float share);  // milliseconds

 private:
  std::vector<LevelShares> tiers_;
};

// The seconds of a level.
struct LevelClock {
  float remaining = 0;
  bool isRunning = false;

  // True once, when it has just run out.
  bool Pass(float seconds) {
    if (!isRunning) return false;
    remaining -= seconds;
    if (remaining > 0) return false;
    remaining = 0;
    isRunning = false;
    return true;
  }
};

}  // namespace casmora
