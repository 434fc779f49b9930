// What the game takes for work on a house. It works that out itself and reports it; here stands how little an
// honest game can come to.
#pragma once
#include "server/core/Call.h"

namespace server {

// A request may have been under way for so many ms, and the game's clock be as much ahead.
constexpr int64_t kLongestWay = 120'000;

// Work is dearer in later neighbourhoods, and furniture by a factor of its own.
double PriceFactor(const Call& call, const JSONObject& house, bool isStaging = false);

int64_t LeastCost(const Call& call, const JSONObject& house, const JSONObject& job);     // capital
int64_t LeastHearts(const Call& call);                                                   // for a rush
int64_t ShortestTime(const Call& call, const JSONObject& house, const JSONObject& job);  // ms
int64_t MostSavedByAdvert(const Call& call, const JSONObject& house);                    // ms

}  // namespace server
