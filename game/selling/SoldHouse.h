#pragma once
#include "data/HousePtr.h"
#include "data/Offer.h"

namespace casmora {

// A house that a buyer has taken.
struct SoldHouse {
  HousePtr house;
  OfferPtr offer;
  int stars = 0;  // of the house
  int price = 0, profit = 0;
};

}  // namespace casmora
