#pragma once
#include <string>

#include "server/core/Call.h"

namespace server {

// Missions that come back: persistent dailies with a streak, a bonus set for the day, a weekly set. They
// count here alone, but for visits at sponsors.

// What the persistent dailies count; the number is part of their id.
enum class Deed {
  CollectElbowGrease = 1,
  Renovate,
  SellHouse,
  VoteSet,
  Showcase,
  Gift,
  MiniGame,
  Landmark,
  Advert,
  HouseRush,
  Tickets,
  ClaimDaily = 99999,
};

// True when a mission moved on: the answer then tells the missions.
bool CountDeed(const Call& call, Deed deed);
bool CountRenovation(const Call& call, int city, const std::string& skill, bool isFirst);
bool CountSale(const Call& call, int city, const JSONObject& house, int64_t price, int64_t profit);
bool CountShowcase(const Call& call, int city);

void AddMissions(const Call& call, JSONObject answer);            // "missionProgress", whole
void AddPersistentMissions(const Call& call, JSONObject answer);  // only its persistent dailies
void CountAdvert(const Call& call, JSONObject answer);            // whatever the player has watched it for

void StartMissionDay(const Call& call);    // and the week, when a new one begins
void ProlongMissionDay(const Call& call);  // the present one ends at the next midnight
bool RedrawBonusMission(const Call& call, size_t index);
void TakeVisits(const Call& call, const JSONObject& weeklySet);  // as the game has counted them
bool IsPaid(const Account& account, const std::string& mainMission);

// Each pays once and returns false when there is nothing to pay.
bool PayMainMission(const Call& call, const std::string& id);
bool PayBonusMission(const Call& call, const std::string& id);
bool PayWeeklyMission(const Call& call, const std::string& id);
bool PayPersistentMission(const Call& call, const std::string& id);

}  // namespace server
