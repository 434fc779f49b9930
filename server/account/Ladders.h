#pragma once
#include <string_view>

#include "server/core/Call.h"

namespace server {

// While a ladder runs, ten players see who earns most: profit from their houses, or clout. Real players come
// first; made-up ones take the free places. Whoever earns something is in, or joins before. What a ladder has
// brought him waits until he collects it, however long ago it ended.

JSONObject LadderNews(const Call& call);  // the present one and what waits, "specialEvents" in answers
void JoinLadder(const Call& call);
void CountProfit(const Call& call, int city, int64_t profit);  // of the player's own house
void CountClout(const Call& call, int64_t clout);
// Pays for the ladder that ended first and tells how many boosters it brought; 0 when nothing waits.
int CollectLadderReward(const Call& call);

void FinishLadders(const Call& call);  // for tests: those of the running event end now

}  // namespace server
