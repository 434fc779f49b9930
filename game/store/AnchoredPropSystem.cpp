#include "store/AnchoredPropSystem.h"

#include "backend/CloudStorageDataManager.h"
#include "core/GameTextManager.h"
#include "hub/AssetManager.h"
#include "hub/AudioManager.h"
#include "hub/ManagerScript.h"
#include "partnershop/RavurerManager.h"
#include "progression/RewardManager.h"
#include "store/PrimeManager.h"
#include "ui/DialogManager.h"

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

PropProperties* AnchoredPropSystem::FindProp(const std::string& id) {
  AssetManager& assets = *ManagerScript::S()->assetManager;
  const MetaDataPropRow* row = assets.GetMetaDataPropByPropId(ToLower(id));
  if (!row || !assets.FurnitureExists(row->id)) return nullptr;
  auto* prop = assets.GetFurnitures(row->id)->Get<PropProperties>();
  if (prop) prop->ID = id;
  return prop;
}

void AnchoredPropSystem::ClaimPropItem(const std::string& propId,
                                       std::function<void(const JSONObject&)> success,
                                       std::function<void(const std::string&)> error) {
  const auto& partnerProps = ManagerScript::S()->ravurerManager->props;
  auto partnerProp = partnerProps.find(propId);
  RavurerManager::RavurerProp prop =
      partnerProp == partnerProps.end() ? RavurerManager::RavurerProp() : partnerProp->second;
  auto offer = std::ranges::find(giftPropOffers, propId, &GiftPropOffer::propId);
  if (prop.offerId.empty() && offer != giftPropOffers.end()) prop.offerId = offer->offerId;
  auto take = [success = std::move(success)](const JSONObject& answer) {
    RewardManager::CollectReward(answer.Object("returnReward"));
    success(answer);
  };
  // Who has claimed it before, or must be a member, can go on as well.
  auto refuse = [error](const JSONObject& answer) { error(answer.Text("message")); };
  CloudStorageDataManager::CM_ClaimPropItem(prop.offerId, propId, prop.propType, prop.colors, take, error,
                                            refuse, refuse);
}

void AnchoredPropSystem::ShowPropClaimedPopup(const std::string& propId) {
  bool isDecor = ManagerScript::S()->assetManager->GetMetaDataPropByPropId(ToLower(propId)) != nullptr;
  AudioManager::Play(AudioManager::UISoundType::FANFARE_GENERIC_01);
  DialogManager::S()->CreateGenericDialog(
      GameTextManager::GetTextStatic("success_header", "SUCCESS"),
      GameTextManager::GetTextStatic(isDecor ? "prop_successful_claim_body" : "prop_successful_claim_body2",
                                     "You have claimed your Decor! Find this item in your Exterior Decor "
                                     "Inventory in the renovation menu!"),
      "", {}, Assets::FindSprite(isDecor ? "UI/Sprites/Misc/icon_props" : "UI/Sprites/Misc/icon_staging"),
      true, false);
}

}  // namespace casmora
