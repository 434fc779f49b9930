/*
 * Finds the road of a city by joining its reward table with the player's progress, and works out
 * where the player stands on it. ToNextCity and OfHouses both go through Find, and Present chooses
 * between them. A road is a light view with pointers into the shared tables, so it must not
 * outlive their entries. Check Exists before using the methods that read rewards or user.
 */
#include "progression/ProgressionRoad.h"

#include <algorithm>

#include "core/Cities.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "data/Profile.h"
#include "hub/Account.h"
#include "hub/PlayerRecords.h"
#include "hub/TitleTables.h"

namespace casmora {
namespace {

const std::string& NameOf(int city) {
  return Cities::cityNameIds.at(static_cast<size_t>(city));
}

// Both halves must be there. If either is missing the result is an empty road, for which Exists is
// false.
template <typename General, typename User>
ProgressionRoad Find(const General& general, const User& user, int city, bool isCityRoad) {
  auto rewards = general.find(NameOf(city));
  auto progress = user.find(NameOf(city));
  if (rewards == general.end() || progress == user.end()) return {};
  return {&rewards->second.rewards, &progress->second, isCityRoad};
}

}  // namespace

ProgressionRoad ProgressionRoad::ToNextCity(int city) {
  return Find(The<TitleTables>().cityUnlockProgressionGeneralInfo,
              The<Account>().cityUnlockProgressionUserData, city, true);
}

ProgressionRoad ProgressionRoad::OfHouses(int city) {
  return Find(The<TitleTables>().houseProgressionRoadGeneralInfo, The<Account>().houseProgressionRoadUserData,
              city, false);
}

ProgressionRoad ProgressionRoad::Present(int city) {
  // The test of rewards comes first because IsDone reads through the pointers.
  ProgressionRoad road = ToNextCity(city);
  return road.rewards && road.IsDone() ? OfHouses(city) : road;
}

bool ProgressionRoad::IsHouseRoadKnown(int city) {
  const auto& known = PlayerProfile().houseRoadAnimationUnlocks;
  auto found = known.find(NameOf(city));
  return found != known.end() && found->second;
}

bool ProgressionRoad::CanBeCollected(std::string_view featureOrCity) {
  for (int city = 0; city < static_cast<int>(Cities::cityNameIds.size()); ++city) {
    ProgressionRoad road = ToNextCity(city);
    if (!road.Exists() || road.IsDone() || !road.user->IsMilestoneCollectable()) continue;
    // The count of collected milestones is also the index of the next one, as they are collected
    // in order.
    const ProgressionRoadReward& next = road.At(road.user->milestonesCollected);
    bool opens = next.type == GameConstants::FEATURE || next.type == GameConstants::CITY;
    if (opens && next.subType == featureOrCity) return true;
  }
  return false;
}

// Needs at least one reward, or the clamp has no valid range.
const ProgressionRoadReward& ProgressionRoad::At(int milestone) const {
  return (*rewards)[static_cast<size_t>(std::clamp(milestone, 0, Count() - 1))];
}

float ProgressionRoad::ShareOfWayTo(int milestone) const {
  constexpr float kFirstStep = 0.25f, kLastStep = 0.75f;  // a house more or less can always be seen
  // With 10 and 20 as limits, 11 sales give 0.1, raised to 0.25, and 19 give 0.9, lowered to 0.75.
  // The two returns before the division also catch equal limits, so it never divides by zero.
  int from = milestone > 0 ? At(milestone - 1).amountToUnlock : 0, to = At(milestone).amountToUnlock;
  if (user->soldHouseCount >= to) return 1;
  if (user->soldHouseCount <= from) return 0;
  return std::clamp(static_cast<float>(user->soldHouseCount - from) / static_cast<float>(to - from),
                    kFirstStep, kLastStep);
}

}  // namespace casmora
