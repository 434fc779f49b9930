#pragma once
#include <vector>

#include "data/Offer.h"

namespace casmora {

// Offers of an earlier listing, as older saves have them.
struct LegacyOfferRecorder {
  int NeighborhoodID = 0, HouseID = 0;
  std::vector<OfferPtr> legacyOffers;

  template <typename Members>
  void List(Members& members) {
    members("neighborhoodId", NeighborhoodID);
    members("houseId", HouseID);
    members("legacyOffers", legacyOffers);
  }
};

}  // namespace casmora
