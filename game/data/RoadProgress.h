/*
 * Reads the player's progress on roads and the season they belong to. Both kinds of road keep
 * their counts in a nested "basicInfo" object: their Lists open a RecordReader on it, let
 * ListCounts fill the shared counts and then add one member of their own. The season's data is
 * flat and is listed directly.
 */
#pragma once
#include <cstdint>
#include <string>

#include "data/Record.h"

namespace casmora {

// How far the player is on one road: a city's house-progression road, or the road to the next city.
struct ProgressionRoadUserTierInfo {
  int soldHouseCount = 0;
  int milestonesUnlocked = 0;
  int milestonesCollected = 0;
  int premiumMilestonesCollected = 0;

  // With 2 collected of 3 unlocked it is true, with 3 of 3 false; premium milestones play no part.
  bool IsMilestoneCollectable() const { return milestonesCollected < milestonesUnlocked; }

  template <typename Members>
  void List(Members& members) {
    RecordReader info(members.object.Object("basicInfo"));
    ListCounts(info);
    info("premiumMilestonesCollected", premiumMilestonesCollected);
  }

 protected:
  template <typename Members>
  void ListCounts(Members& info) {
    info("soldHouseCount", soldHouseCount);
    info("milestonesUnlocked", milestonesUnlocked);
    info("milestonesCollected", milestonesCollected);
  }
};

struct HouseProgressionRoadUserTierInfo : ProgressionRoadUserTierInfo {};

struct CityUnlockProgressionUserTierInfo : ProgressionRoadUserTierInfo {
  bool unlockHouseProgressionRoad = false;

  // Hides the base's List, so premiumMilestonesCollected is not read here and stays 0.
  template <typename Members>
  void List(Members& members) {
    RecordReader info(members.object.Object("basicInfo"));
    ListCounts(info);
    info("unlockHouseProgressionRoad", unlockHouseProgressionRoad);
  }
};

// The season of the house-progression roads.
struct HouseProgressionRoadUserGeneralInfo {
  std::string seasonId;
  std::string versionNumber;
  uint64_t startTime = 0;
  uint64_t endTime = 0;

  template <typename Members>
  void List(Members& members) {
    members("seasonId", seasonId);
    members("versionNumber", versionNumber);
    members("startTime", startTime);
    members("endTime", endTime);
  }
};

}  // namespace casmora
