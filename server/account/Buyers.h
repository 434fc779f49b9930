// The buyers of a house that two partners share. Both games make some, and each tells the whole list as it
// knows it: what it can't have heard yet must not be lost.
#pragma once
#include "server/core/Call.h"

namespace server {

constexpr int kAtWar = 3;  // or later: the buyers fight, or the last one waits for the player

void BeginListing(JSONObject house);  // of which nobody has heard yet
// The partner may have ended the listing that the caller's game knows, and even begun another one.
bool IsListingOver(const Call& call, const JSONObject& house);
// While the player looks at the offers, his game only takes news that are newer than its own list.
void TellEvenWhoIsAhead(const Call& call, JSONObject house);

// The caller has paid for a buyer, who comes with the next list that has somebody new.
void ExpectPaidBuyer(const Call& call, const JSONObject& house);
// Joins the caller's list with the present one. False when his game doesn't know the latter yet.
bool JoinBuyers(const Call& call, JSONObject house);

}  // namespace server
