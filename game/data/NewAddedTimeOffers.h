#pragma once
#include <string>
#include <vector>

namespace casmora {

// What the server has newly put into the shop.
struct NewAddedTimeOffers {
  std::vector<std::string> newTimeOfferList;
  std::vector<std::string> firstTimeOffers;  // to be shown to the player by themselves

  template <typename Members>
  void List(Members& members) {
    members("timeOfferList", newTimeOfferList);
    members("firstTimeOffers", firstTimeOffers);
  }
};

}  // namespace casmora
