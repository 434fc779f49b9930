/*
 * Counts how many reputation thresholds the player has reached and celebrates when that number
 * grows. The level isn't stored but worked out anew from the points, so Initialize has to fill the
 * thresholds first; without them the level is 0 and counts as the highest. Both setters raise
 * ReputationChanged, but only ChangeReputation compares the levels before and after.
 */
#include "renovation/ReputationManager.h"

#include <algorithm>

#include "core/GameEvents.h"
#include "core/GameText.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {
namespace {

std::vector<std::string> MakeRankTextIDs() {
  std::vector<std::string> ids;
  // Title outside, metal inside: index 0 is Bronze Agent, 5 is Bronze Broker, and Legend ends the
  // list at 20.
  for (const char* title : {"Agent", "Broker", "Tycoon", "Mogul"}) {
    for (const char* metal : {"Bronze", "Silver", "Gold", "Platinum", "Diamond"}) {
      ids.push_back(fmt::format("tastemaker{}{}_header", metal, title));
    }
  }
  ids.emplace_back("tastemakerLegend_header");
  return ids;
}

}  // namespace

const std::vector<std::string> ReputationManager::RankTextIDs = MakeRankTextIDs();

void ReputationManager::Initialize(const JSONObject& tasteMakerRank) {
  targetPoints_.clear();
  for (const JSONObject& row : tasteMakerRank.Objects("TasteMakerRank")) {
    targetPoints_.push_back(row.Get<int64_t>("reputationPoints"));
  }
  // The binary search and IsMaxLevel rely on ascending order.
  std::ranges::sort(targetPoints_);
}

void ReputationManager::SetCurrentReputation(int64_t reputation) {
  currentReputation_ = reputation;
  Raise(Events::ReputationChanged);
}

void ReputationManager::ChangeReputation(int64_t reputation) {
  int64_t before = currentReputation_;
  int levelBefore = GetCurrentLevel();
  SetCurrentReputation(reputation);
  int level = GetCurrentLevel();
  if (level <= levelBefore) return;
  // The level is at least 1 here, so the subtraction can't wrap; levels past the 21 names keep the
  // last.
  size_t rank = std::min(static_cast<size_t>(level), RankTextIDs.size()) - 1;
  Hud::ShowCapitalProgressionFanfare(levelBefore - 1, level - 1, before, reputation,
                                     GameText(RankTextIDs[rank]));
}

int ReputationManager::GetLevelFromReputation(int64_t reputation) const {
  // A threshold counts once it is met exactly: with 100 and 300, 100 points give level 1 and 300
  // give 2.
  return static_cast<int>(std::ranges::upper_bound(targetPoints_, reputation) - targetPoints_.begin());
}

int64_t ReputationManager::GetHighestReachedTargetPoint() const {
  int level = GetCurrentLevel();
  return level == 0 ? 0 : targetPoints_[static_cast<size_t>(level - 1)];
}

int64_t ReputationManager::GetLowestUnreachedTargetPoint() const {
  return IsMaxLevel() ? GetHighestReachedTargetPoint()
                      : targetPoints_[static_cast<size_t>(GetCurrentLevel())];
}

float ReputationManager::GetPercentageToNextTargetPoint() const {
  // At the top both target points are the same, and the division below would be by 0.
  if (IsMaxLevel()) return 1;
  int64_t reached = GetHighestReachedTargetPoint();
  return static_cast<float>(currentReputation_ - reached) /
         static_cast<float>(GetLowestUnreachedTargetPoint() - reached);
}

}  // namespace casmora
