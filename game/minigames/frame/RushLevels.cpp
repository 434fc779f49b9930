/*
 * Maps a tier and level to the share of a job's time already won and applies such a share to a
 * deadline. Levels must run from the entry at 0 without gaps, because MaxLevel takes the last one
 * from the table's size.
 */
#include "minigames/frame/RushLevels.h"

#include <algorithm>
#include <array>

namespace casmora {

RushLevels::RushLevels(std::vector<LevelShares> tiers) : tiers_(std::move(tiers)) {
  if (!tiers_.empty()) return;
  const std::vector<std::vector<float>> kBuiltIn = {
      {1},
      {0.25f, 0.5f, 1},
      {0.2f, 0.4f, 0.6f, 0.8f, 1},
      {0.15f, 0.2f, 0.3f, 0.4f, 0.55f, 0.65f, 0.85f, 1},
      {0.15f, 0.2f, 0.3f, 0.4f, 0.5f, 0.6f, 0.7f, 0.8f, 0.9f, 1}};
  for (const std::vector<float>& shares : kBuiltIn) {
    LevelShares& levels = tiers_.emplace_back();
    levels[0] = kEntryShare;
    for (size_t i = 0; i < shares.size(); ++i) levels[static_cast<int>(i) + 1] = shares[i];
  }
}

int RushLevels::MaxLevel(int tier) const {
  return static_cast<int>(tiers_.at(static_cast<size_t>(tier)).size()) - 1;
}

const float* RushLevels::ShareOf(int tier, int level) const {
  const LevelShares& levels = tiers_.at(static_cast<size_t>(tier));
  auto found = levels.find(level);
  return found == levels.end() ? nullptr : &found->second;
}

float RushLevels::ShareBefore(int tier, int level) const {
  // Past the last level everything is won. Otherwise the level before counts, so level 3 of the
  // built-in tier 1 gives 0.5.
  if (level > MaxLevel(tier)) return 1;
  const float* share = ShareOf(tier, level - 1);
  return share ? *share : 0;
}

int RushLevels::HighestTierIn(int cityId) {
  constexpr std::array<int, 6> kTiers = {1, 2, 2, 3, 3, 4};
  return kTiers[static_cast<size_t>(std::clamp(cityId, 0, static_cast<int>(kTiers.size()) - 1))];
}

uint64_t RushLevels::Shortened(uint64_t start, uint64_t deadline, float share) {
  uint64_t span = deadline > start ? deadline - start : 0;
  // Float rounding can lift the product above a long span, so it is capped. From 1000 to 5000, a
  // share of 0.25 gives 4000.
  return deadline - std::min(span, static_cast<uint64_t>(share * static_cast<float>(span)));
}

}  // namespace casmora
