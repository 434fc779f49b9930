/*
 * Keeps the list of decor in the content and the list of what the player owns, and changes what
 * stands on the places of a house. Ids are reduced to one form by IdOf() before they are stored in
 * either list or looked up there. A change of decor goes into the house record and onto the lawn
 * first and to the server second, with an undo in case of an error. Claimed gifts go through the
 * server, and their reward is collected from its answer.
 */
#include "store/AnchoredPropSystem.h"

#include <filesystem>

#include "backend/operations/Purchaser.h"
#include "core/Engine.h"
#include "core/GameText.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/Record.h"
#include "hub/AssetBundleLoader.h"
#include "hub/AssetManager.h"
#include "hub/Catalogue.h"
#include "hub/Place.h"
#include "hub/UISoundType.h"
#include "partnershop/RavurerManager.h"
#include "progression/RewardDescription.h"
#include "progression/Rewards.h"
#include "store/AnchorProperties.h"
#include "store/PrimeManager.h"
#include "store/StorePrices.h"
#include "ui/Dialogs.h"

namespace casmora {
namespace {

constexpr std::string_view kBundle = "anchoredpropsystem", kPrefix = "aps_prop_";

std::string IdOf(const std::string& name) {
  // Lower case comes first because the prefix is matched in lower case: "APS_Prop_Gnome" becomes
  // "aps_prop_gnome" and then "gnome".
  return Replace(ToLower(name), kPrefix, "");
}

// In the record and, while the player is still there, on the lawn.
void Show(HouseDataInstance& house, const std::string& anchorId, const Ref<AnchorProperties>& anchor,
          const std::string& propId) {
  if (propId.empty()) {
    // A free place has no entry at all, rather than an empty one.
    house.anchoredProps.erase(anchorId);
  } else {
    house.anchoredProps[anchorId] = propId;
  }
  // The undo may run after the player has left, when the place no longer exists; the record is
  // corrected all the same.
  if (anchor) anchor->SpawnCurrentHouseProps(house);
}

std::string PropOn(const HouseDataInstance& house, const std::string& anchorId) {
  auto prop = house.anchoredProps.find(anchorId);
  return prop == house.anchoredProps.end() ? "" : prop->second;
}

}  // namespace

// ---- What there is

void AnchoredPropSystem::Initialize() {
  // Starting from nothing lets this run again without keeping pieces that are no longer in the
  // content.
  props_.clear();
  for (const BundlePtr& bundle : AssetBundleLoader::S()->AssetBundles()) {
    if (!bundle || bundle->Name().find(kBundle) == std::string::npos) continue;
    for (const std::string& path : bundle->AssetPaths()) {
      const std::filesystem::path file(path);
      if (file.extension() == ".tpl") props_.insert(IdOf(file.stem()));
    }
  }
  // The filter asks PropExists(), so props_ has to be filled before this. It also asks for
  // ownership, which rests on what SetupOwnedProps() has stored.
  newProps = NewPropData::ReadFromLocalPrefs(
      [this](const std::string& id) { return PropExists(id) && IsPropOwned(id); });
}

bool AnchoredPropSystem::PropExists(const std::string& id) const {
  return props_.contains(IdOf(id));
}

Object* AnchoredPropSystem::TryGetProp(const std::string& id) const {
  if (!PropExists(id)) return nullptr;
  // The prefix is taken off and put back, so that an id with or without it, in any case, leads to
  // the same asset name.
  return The<AssetManager>().GetAnchoredPropSystemObject(std::string(kPrefix) + IdOf(id));
}

// Looks among the outdoor decor first and in the furniture catalogue only if that has nothing. It
// also works before the system exists, and returns null if neither knows the id.
PropProperties* AnchoredPropSystem::FindProp(const std::string& id) {
  const Object* found = S() ? S()->TryGetProp(id) : nullptr;
  const MetaDataPropRow* row = found ? nullptr : Catalogue::GetMetaDataPropByPropId(ToLower(id));
  if (row) found = Catalogue::FindFurniture(row->id);
  auto* prop = found ? found->Get<PropProperties>() : nullptr;
  // The id is written into the found object itself, in the caller's spelling.
  if (prop) prop->ID = id;
  return prop;
}

// ---- What the player owns

void AnchoredPropSystem::SetupOwnedProps(const JSONObject& items) {
  // Without a "props" entry the known list stays; an entry with an empty list clears it.
  if (!items.Has("props")) return;
  ownedProps_.clear();
  for (const JSONObject& prop : items.Objects("props")) ownedProps_.push_back(IdOf(prop.Text("propId")));
}

void AnchoredPropSystem::AddNewOwnedProp(const std::string& id) {
  // The gift offer goes before the check below, since a gift may also be a piece for a room, and
  // that too must stop being offered.
  auto offer = std::ranges::find_if(
      giftPropOffers, [&](const GiftPropOffer& gift) { return EqualIgnoringCase(gift.propId, id); });
  if (offer != giftPropOffers.end()) giftPropOffers.erase(offer);
  if (!PropExists(id)) return;  // it belongs into a room
  // A piece already owned isn't listed twice, but it is still marked as new and announced.
  if (!IsPropOwned(id)) ownedProps_.push_back(IdOf(id));
  newProps.AddNewProp(IdOf(id));
  PropClaimed.Raise(IdOf(id));
}

bool AnchoredPropSystem::IsPropOwned(const std::string& id) const {
  return std::ranges::find(ownedProps_, IdOf(id)) != ownedProps_.end();
}

std::vector<std::string> AnchoredPropSystem::PropsToPlace() const {
  // New pieces are appended at the end, so reading backwards puts the newest first.
  std::vector<std::string> ids(ownedProps_.rbegin(), ownedProps_.rend());
  // An owned piece that the content lacks stays in the list of owned ones but isn't offered for
  // placing.
  std::erase_if(ids, [this](const std::string& id) { return !PropExists(id); });
  return ids;
}

std::vector<std::string> AnchoredPropSystem::PropsForSale() const {
  const auto& prices = StorePrices();
  std::vector<std::string> ids;
  for (const auto& [id, price] : prices)
    if (PropExists(id) && !IsPropOwned(id)) ids.push_back(id);
  // Pieces of equal price keep the order of the price table. The ids come from that table, so at()
  // finds each of them.
  std::ranges::stable_sort(ids, {}, [&](const std::string& id) { return prices.at(id); });
  return ids;
}

// ---- Where it stands

void AnchoredPropSystem::SetAnchoredProp(const HousePtr& house, AnchorProperties& anchor,
                                         const std::string& propId) {
  namespace Server = CloudStorageDataManager;
  const int city = Place::CityID();
  // The old piece must be read before Show() overwrites it. The place's id is copied too, as the
  // undo may outlive the anchor.
  const std::string id = anchor.ID, before = PropOn(*house, id);
  auto undo = [=, anchor = Ref(&anchor)](const std::string&) {
    // If the player puts up "b" in place of "a" and then "c", a late refusal of "b" finds "c" in
    // the record and leaves it there.
    if (PropOn(*house, id) == propId) Show(*house, id, anchor, before);  // else he has changed it again
  };
  Show(*house, id, &anchor, propId);
  if (propId.empty()) {
    Server::CM_RemoveAnchoredProp(city, id, house->houseUniqueId, house->isSharedHouse, {}, undo);
  } else {
    Server::CM_SetAnchoredProp(city, id, propId, house->houseUniqueId, house->isSharedHouse, {}, undo);
  }
}

// ---- Gifts

void AnchoredPropSystem::SetupAvailableProps(const JSONObject& userData) {
  // Where the entry is missing, the offers received earlier remain.
  if (The<PrimeManager>().isAmazonEnabled || !userData.Has("availableProps")) return;
  RecordReader(userData).Readable("availableProps", giftPropOffers, "GiftPropOffer");
}

void AnchoredPropSystem::ClaimPropItem(const std::string& propId,
                                       std::function<void(const JSONObject&)> success,
                                       std::function<void(const std::string&)> error) {
  const auto& partnerProps = The<RavurerManager>().props;
  auto partnerProp = partnerProps.find(propId);
  // This is a copy, so filling in the offer id below doesn't alter the partner's table.
  RavurerManager::RavurerProp prop =
      partnerProp == partnerProps.end() ? RavurerManager::RavurerProp() : partnerProp->second;
  auto offer = std::ranges::find(giftPropOffers, propId, &GiftPropOffer::propId);
  // The partner's own offer id takes precedence, and a gift offer only fills a gap. If neither has
  // one, the request goes out with an empty offer id.
  if (prop.offerId.empty() && offer != giftPropOffers.end()) prop.offerId = offer->offerId;
  auto take = [success = std::move(success)](const JSONObject& answer) {
    // The reward is collected before the caller hears of success, so the caller can already count
    // on it.
    CollectReward(answer.Object("returnReward"));
    success(answer);
  };
  // Who has claimed it before, or must be a member, can go on as well.
  auto refuse = [error](const JSONObject& answer) { error(answer.Text("message")); };
  CloudStorageDataManager::CM_ClaimPropItem(prop.offerId, propId, prop.propType, prop.colors, take, error,
                                            refuse, refuse);
}

void AnchoredPropSystem::ShowPropClaimedPopup(const std::string& propId) {
  // Decor for the outside and pieces for a room have different texts.
  const bool isDecor = S()->PropExists(propId);
  PlayUISound(UISoundType::FANFARE_GENERIC_01);
  Dialogs::CreateGenericDialog(
      GameText("success_header"),
      GameText(isDecor ? "prop_successful_claim_body" : "prop_successful_claim_body2"), "", {},
      GetRewardIcon({.type = GameConstants::PROP, .details = {{"propId", propId}}}));
}

}  // namespace casmora
