#pragma once
#include <string>

#include "server/core/Call.h"

namespace server {

// Each city has two roads of rewards for sold houses: the first opens features and the next city, the house
// road goes on from there. Counts stand in "basicInfo".

const std::string& NewestCity(const Call& call);

// Counts a sale; returns {"type", "tierDetails"} for the road that it counts on.
JSONObject CountOnRoad(const Call& call, const std::string& city);

// Gives the next reached card and adds "updatedUserProgressionData" and "returnReward"; nothing when none
// waits.
void CollectCityCard(const Call& call, const std::string& city, JSONObject answer);
void CollectHouseCard(const Call& call, const std::string& city, bool isPremium, JSONObject answer);

JSONObject HouseRoad(const Call& call);        // {city: {"rewards"}} of the player's season
void EndHouseRoadSeason(const Call& call);     // pays what waits; the next one begins with all counts at 0
void SettleHouseRoad(const Call& call);        // begins the first season, and ends one whose time is over
void MendPremiumCounts(const Call& call);      // older ones ran ahead of the houses that were sold
void OpenPassedFeatures(const Call& call);     // when their cards have moved behind the player
bool TakeSeasonEnded(const Account& account);  // true once after a season

}  // namespace server
