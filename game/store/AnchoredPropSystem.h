#pragma once
#include <set>
#include <string>
#include <vector>

#include "core/Singleton.h"
#include "store/Offers.h"

namespace casmora {

// Decor that the player puts up outside his houses.
class AnchoredPropSystem : public Singleton<AnchoredPropSystem> {
 public:
  void SetupOwnedProps(const JSONObject& items);
  void SetupAvailableProps(const JSONObject& userData);  // while no partner gives them away
  void AddOwnedProp(const std::string& id);
  bool IsPropOwned(const std::string& id) const { return ownedProps_.contains(ToLower(id)); }

  std::vector<GiftPropOffer> giftPropOffers;

 private:
  std::set<std::string> ownedProps_;
};

}  // namespace casmora
