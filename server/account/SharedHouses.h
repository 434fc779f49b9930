#pragma once
#include <optional>
#include <vector>

#include "server/core/Call.h"

namespace server {

struct Operation;

// The house that the caller renovates together with a member of his squad; nothing when it is gone.
std::optional<JSONObject> SharedHouseOfCaller(Call& call);
std::optional<JSONObject> FindSharedHouse(Call& call);  // only if the call is about no other one

// Makes `renovationIndex` the place in which the contractor works that the call is about. Both partners may
// have chosen the same free one at once: the later one's job gets another. So the game says which job it
// means; an older one names only the place, and there it means the job that it has begun there itself. A job
// that is over has a free place.
void FindPlaceOfJob(const Call& call, const JSONObject& house);

// An operation on that house. The squad pays and earns in the place of the caller, and both partners see what
// has become of the house.
JSONObject RunInSharedHouse(Call& call, const Operation& operation);

// It is bought with the squad's capital, and sold for it. These run within the above.
JSONObject BuySharedHouse(Call& call, int64_t price);
void SellSharedHouse(Call& call, int64_t profit);
int64_t LeastSharedPrice(Call& call);  // nobody sells it for less than the squad gets back without a sale

// The gifts that the caller hasn't taken yet. In winter both partners get one for the house that they sold.
std::vector<JSONObject> SeasonalColors(Call& call);

}  // namespace server
