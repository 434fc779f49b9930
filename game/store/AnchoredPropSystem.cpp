#include "store/AnchoredPropSystem.h"

#include "hub/ManagerScript.h"
#include "store/PrimeManager.h"

namespace casmora {

void AnchoredPropSystem::SetupOwnedProps(const JSONObject& items) {
  if (!items.Has("props")) return;
  ownedProps_.clear();
  for (const JSONObject& prop : items.Objects("props")) AddOwnedProp(prop.Text("propId"));
}

void AnchoredPropSystem::SetupAvailableProps(const JSONObject& userData) {
  if (ManagerScript::S()->primeManager->isAmazonEnabled || !userData.Has("availableProps")) return;
  giftPropOffers.clear();
  for (const JSONObject& offer : userData.Objects("availableProps"))
    giftPropOffers.push_back(ReadRecord<GiftPropOffer>(offer));
}

// The same prop may come with the prefix that its file has.
void AnchoredPropSystem::AddOwnedProp(const std::string& id) {
  ownedProps_.insert(Replace(ToLower(id), "aps_prop_", ""));
  std::erase_if(giftPropOffers,
                [&](const GiftPropOffer& offer) { return EqualIgnoringCase(offer.propId, id); });
}

}  // namespace casmora
