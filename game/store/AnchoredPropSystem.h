#pragma once
#include <functional>
#include <set>
#include <string>
#include <vector>

#include "core/Singleton.h"
#include "store/Offers.h"
#include "store/PropProperties.h"

namespace casmora {

// Decor that the player puts up outside his houses.
class AnchoredPropSystem : public Singleton<AnchoredPropSystem> {
 public:
  void SetupOwnedProps(const JSONObject& items);
  void SetupAvailableProps(const JSONObject& userData);  // while no partner gives them away
  void AddOwnedProp(const std::string& id);
  bool IsPropOwned(const std::string& id) const { return ownedProps_.contains(ToLower(id)); }
  static PropProperties* FindProp(const std::string& id);  // in the content

  // What is offered for nothing.
  void ClaimPropItem(const std::string& propId, std::function<void(const JSONObject&)> success,
                     std::function<void(const std::string&)> error);
  static void ShowPropClaimedPopup(const std::string& propId);

  std::vector<GiftPropOffer> giftPropOffers;

 private:
  std::set<std::string> ownedProps_;
};

}  // namespace casmora
