// What buyers pay for a house. The game makes the offers, with luck in them; here stands the most that luck
// can bring.
#pragma once
#include "server/core/Call.h"

namespace server {

// What the house remembers for it: what was wrong with it, a job that is done, and the booster under which
// offers came in.
void AppraisePurchase(const Call& call, const JSONObject& house);
void AppraiseJob(const Call& call, const JSONObject& house, const JSONObject& job);
void AppraiseOffers(const Call& call, const JSONObject& house);

double UnknownWork(const JSONObject& house);  // capital that went into it before we kept count
bool HasUnknownWork(const JSONObject& house);  // then it can look better than we know

void BelieveOffers(const JSONObject& house);  // for tests that didn't work on it

double TargetPrice(const Call& call, const JSONObject& house);  // from which on buyers fight for it
int64_t HighestOffer(const Call& call, const JSONObject& house);
int64_t HighestBid(const Call& call, const JSONObject& house);  // in a war
void CountLuck(const Call& call, const JSONObject& house, int64_t bid);

}  // namespace server
