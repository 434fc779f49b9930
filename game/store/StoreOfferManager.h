#pragma once
#include <map>
#include <string>
#include <vector>

#include "data/Record.h"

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

// The shop's prices, and what the player has bought there.
class StoreOfferManager : public Component {
 public:
  void SetupStoreDataFromTitleData(const JSONObject& storeData);
  void SetupStoreData(const JSONObject& store);  // the player's section
  void UpdateTimeOffersFromServer();

  std::map<std::string, int> storePrices;     // hearts by item or prop
  std::map<std::string, int> purchasedItems;  // how many; "worker" among them
  NewAddedTimeOffers newAddedTimeOffers;
};

}  // namespace casmora
