#pragma once
#include <functional>
#include <vector>

#include "core/EventSystem.h"
#include "store/Offers.h"

namespace casmora {

// Decor that members of a partner's programme can take for free, a piece at a time.
class PrimeManager : public Component {
 public:
  enum class PrimeEvent { AmazonConnected, AmazonDisconnected };

  void SetupTitleData(const JSONObject& amazonData);
  void SetupAvailableProps(const JSONObject& userData);  // while the programme is on

  const GiftPropOffer* CurrentOffer() const;  // that the player can still claim; null without any
  void ClaimPropItem(const GiftPropOffer& offer, std::function<void()> success,
                     std::function<void()> refused);

  // The player has gone to the partner's page. Should its answer get lost, the server's record tells.
  void AddAmazonInfoListeners();

  CMEventSystem::EventSystem<PrimeEvent> PrimeEventSystem;
  std::vector<GiftPropOffer> primeDropOffers;
  bool isAmazonEnabled = true;

 private:
  void CheckAndUpdateAvailableOffers() const;
  void SetupPrimeDropPopup(const GiftPropOffer& offer) const;
  void OnAmazonLastLoginChanged(uint64_t lastLogin) const;

  uint64_t listenerAddedTimestamp_ = 0;  // 0: nobody listens
};

}  // namespace casmora
