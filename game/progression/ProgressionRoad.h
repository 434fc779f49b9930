#pragma once
#include <string_view>
#include <vector>

#include "data/ProgressionTables.h"
#include "data/RoadProgress.h"

namespace casmora {

// Rewards for the houses that the player sells in one city, and where he stands on them. Each city has two:
// the road to the next city, and after it the road of the houses, whose seasons follow each other.
struct ProgressionRoad {
  const std::vector<ProgressionRoadReward>* rewards = nullptr;
  const ProgressionRoadUserTierInfo* user = nullptr;
  bool isCityRoad = true;  // to the next city

  static ProgressionRoad ToNextCity(int city);
  static ProgressionRoad OfHouses(int city);
  static ProgressionRoad Present(int city);
  static bool IsHouseRoadKnown(int city);  // the player has seen how it takes over
  // Does the next card of any road to a next city bring this feature or city?
  static bool CanBeCollected(std::string_view featureOrCity);

  bool Exists() const { return rewards && user && !rewards->empty(); }
  int Count() const { return static_cast<int>(rewards->size()); }
  // A short one winds through the land from town to town; on others one scrolls.
  bool Winds() const { return isCityRoad && Count() > 1 && Count() <= 4; }
  bool IsDone() const { return user->milestonesCollected >= Count(); }
  const ProgressionRoadReward& At(int milestone) const;  // the nearest that there is
  // How much of the way from the milestone before it to this one is done, from 0 to 1.
  float ShareOfWayTo(int milestone) const;
};

}  // namespace casmora
