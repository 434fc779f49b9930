// The partner's products, as his catalogue describes them.
#pragma once
#include <string>
#include <vector>

#include "data/Record.h"

namespace casmora {

// A product as the server's answer describes it, with the sums for quantity and shipping beside
// the data.
struct SingleProductDataClass {
  std::string itemId, offerId, name;
  float msrp = 0, salePrice = 0;  // the list price, and what it costs now
  std::string longDescription;
  std::string largeImage;  // an address
  double standardShipRate = 0;
  std::string customerRating;  // stars, as a number in text
  int numReviews = 0;
  std::string stock;
  bool freeShippingOver35Dollars = false;
  int maxItemsInOrder = 0;

  // Hands each field to the visitor by reference, with its key; a new field has to be added here
  // too, or the visitor never sees it.
  template <typename Members>
  void List(Members& members) {
    members("itemId", itemId);
    members("offerId", offerId);
    members("name", name);
    members("msrp", msrp);
    members("salePrice", salePrice);
    members("longDescription", longDescription);
    members("largeImage", largeImage);
    members("standardShipRate", standardShipRate);
    members("customerRating", customerRating);
    members("numReviews", numReviews);
    members("stock", stock);
    members("freeShippingOver35Dollars", freeShippingOver35Dollars);
    members("maxItemsInOrder", maxItemsInOrder);
  }

  // A limit of 0 or 1 still allows one piece; a limit of 5 allows five.
  int LargestQuantity() const { return maxItemsInOrder >= 2 ? maxItemsInOrder : 1; }
  float SubTotal(int quantity) const { return salePrice * static_cast<float>(quantity); }
  // A rate of 0 is free for any quantity. Otherwise the flag must be set and the goods must reach
  // 35: at a price of 12, two pieces make 24 and three make 36, so only three ship free.
  bool ShipsFree(int quantity) const {
    constexpr float kFreeFrom = 35;
    return standardShipRate <= 0 || (freeShippingOver35Dollars && SubTotal(quantity) >= kFreeFrom);
  }
};

}  // namespace casmora
