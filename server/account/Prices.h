// What the game takes for work on a house. It works that out itself and reports it; here stands what an
// honest game can come to.
#pragma once
#include "server/core/Call.h"

namespace server {

constexpr int64_t kLongestWay = 60'000;  // ms that a request may have been under way
constexpr int64_t kAhead = 30'000;       // ms that the game's clock may be ahead of ours

// A game that began before our tables changed has those of then until it is started again. What they can't
// say is left: nothing was ever cheaper than in the first neighbourhood.
bool HasOlderTables(const Call& call);

// What the tables say of houses there.
JSONObject NeighborhoodRow(const Call& call, const JSONObject& house);

// Work is dearer in later neighbourhoods, and furniture by a factor of its own.
double PriceFactor(const Call& call, const JSONObject& house, bool isStaging = false);

// Is there such a part in its plan, and can it look like that?
bool IsPlanned(const Call& call, const JSONObject& house, const JSONObject& job);
bool HasSkillFor(const Call& call, const JSONObject& house, const JSONObject& job);
struct Range {
  int64_t least, most;
};
Range Cost(const Call& call, const JSONObject& house, const JSONObject& job);  // capital
Range ElbowGrease(const Call& call, const JSONObject& house, const JSONObject& job);
int64_t LeastHearts(const Call& call, const JSONObject& house, const JSONObject& job);   // for a rush
int64_t ShortestTime(const Call& call, const JSONObject& house, const JSONObject& job);  // ms
int64_t MostSavedByAdvert(const Call& call, const JSONObject& house);                    // ms

}  // namespace server
