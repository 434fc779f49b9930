#pragma once
#include <optional>
#include <string>

#include "server/core/Call.h"

namespace server {

// At each rollover the shop shows its next offers.
void RollShop(const Call& call);
// Decor that the player may take for nothing, another piece each time.
void RollDecorGifts(const Call& call);
bool IsDecorForMembers(const Content& content);  // of a partner's programme
// Offers for real money: one after the first sale, one in each new city, one each weekend.
void RollLimitedOffers(const Call& call);
// The offer that the player can take now.
std::optional<JSONObject> FindShopOffer(const Account& account, const std::string& item, int64_t now);
int Bought(const Account& account, std::string_view item);
void CountPurchase(const Account& account, std::string_view item);

// "store" and "newAddedTimeOffers". New offers are told once.
void AddStore(const Call& call, JSONObject answer);

}  // namespace server
