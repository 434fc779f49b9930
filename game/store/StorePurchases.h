// Buys from the server what costs hearts, and hands over what it gives.
#pragma once
#include <functional>

#include "store/StoreItem.h"

namespace casmora {

using Bought = std::function<void(bool success)>;

void BuyWithHearts(const StoreItem& item, const Bought& done);
void BuySkill(const ShopOffer& offer, const Bought& done);

}  // namespace casmora
