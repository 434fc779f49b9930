#pragma once
#include "data/HouseData.h"

namespace casmora {

// Buyers' offers for the houses on the market.
class OfferManager : public Component {
 public:
  void SetupTitleData(const JSONObject& offerData) { settings = offerData; }
  // Once a second: ends a listing whose time is over.
  void UpdateOffers(int cityId, HouseDataInstance& house);

  JSONObject settings;  // of bidding wars and target prices
};

}  // namespace casmora
