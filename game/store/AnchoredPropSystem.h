#pragma once
#include <functional>
#include <set>
#include <string>
#include <vector>

#include "core/Singleton.h"
#include "data/HousePtr.h"
#include "store/NewPropData.h"
#include "store/Offers.h"
#include "store/PropProperties.h"

namespace casmora {

class AnchorProperties;

// Decor that the player puts up outside his houses: what there is, what he owns, and where it stands. Its ids
// may come in any case, and with the prefix that their files have.
class AnchoredPropSystem : public Singleton<AnchoredPropSystem> {
 public:
  void Initialize();  // when the content has arrived
  bool PropExists(const std::string& id) const;
  Object* TryGetProp(const std::string& id) const;         // to make copies of; null when there is none
  static PropProperties* FindProp(const std::string& id);  // among the furniture too

  void SetupOwnedProps(const JSONObject& items);
  void AddNewOwnedProp(const std::string& id);
  bool IsPropOwned(const std::string& id) const;
  std::vector<std::string> PropsToPlace() const;  // the player's, the newest first
  std::vector<std::string> PropsForSale() const;  // for hearts, the cheapest first
  Event<const std::string&> PropClaimed;          // it is the player's now
  NewPropData newProps;

  // Shows it at once. When the server refuses, all is as before. Without a prop the place becomes free.
  static void SetAnchoredProp(const HousePtr& house, AnchorProperties& anchor, const std::string& propId);

  // What is offered for nothing.
  void SetupAvailableProps(const JSONObject& userData);  // while no partner gives them away
  void ClaimPropItem(const std::string& propId, std::function<void(const JSONObject&)> success,
                     std::function<void(const std::string&)> error);
  static void ShowPropClaimedPopup(const std::string& propId);
  std::vector<GiftPropOffer> giftPropOffers;

 private:
  std::set<std::string> props_;  // in the content
  std::vector<std::string> ownedProps_;
};

}  // namespace casmora
