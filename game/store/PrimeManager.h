#pragma once
#include <vector>

#include "core/EventSystem.h"
#include "store/Offers.h"

namespace casmora {

// Decor that members of a partner's programme can take for free.
class PrimeManager : public Component {
 public:
  enum class PrimeEvent { AmazonConnected, AmazonDisconnected };

  void SetupTitleData(const JSONObject& amazonData);
  void SetupAvailableProps(const JSONObject& userData);  // while the programme is on

  CMEventSystem::EventSystem<PrimeEvent> PrimeEventSystem;
  std::vector<GiftPropOffer> primeDropOffers;
  bool isAmazonEnabled = true;
};

}  // namespace casmora
