/*
 * Turns a store offer into its title, description, pictures and price. Texts and the card picture
 * build on the key from GetOfferLocalizationKey, to which a room type adds its own part or, for
 * the description, takes its place.
 */
#include "store/ShopOffers.h"

#include <cmath>

#include "core/GameText.h"
#include "core/The.h"
#include "hub/Abilities.h"
#include "hub/Pictures.h"
#include "store/StorePrices.h"

namespace casmora {
namespace {}  // namespace

std::string GetOfferLocalizationKey(const ShopOffer& offer) {
  // The current offer is tried before the skill. The suffix "000" leads to the root entry of a
  // skill, whose name key serves for the whole skill.
  for (const std::string& skill : {offer.currentOffer, offer.skill}) {
    auto root = Abilities().find(skill + "000");
    if (root != Abilities().end()) return root->second.AbilityNameKey();
  }
  return "";
}

std::string GetTitleText(const ShopOffer& offer) {
  std::string title = GameText(GetOfferLocalizationKey(offer));
  return offer.roomType.empty() ? title : title + " - " + GameText(offer.roomType);
}

std::string GetDescriptionText(const ShopOffer& offer) {
  const std::string key = offer.roomType.empty() ? GetOfferLocalizationKey(offer) : offer.roomType;
  return GameText(key + "_body");
}

SpritePtr GetStoreCardImage(const ShopOffer& offer) {
  // "frenchCountry" with "livingRoom" asks for "frenchCountry_livingRoom_store_card"; without a
  // room the middle part drops out.
  std::string room = offer.roomType.empty() ? "" : "_" + offer.roomType;
  return Pictures::GetLargeImages(GetOfferLocalizationKey(offer) + room + "_store_card");
}

SpritePtr GetRoomImage(const std::string& key, const std::string& roomType) {
  return Pictures::GetLargeImages(key + "_" + roomType);
}

// Rounded as the server does it.
std::optional<OfferPrice> GetPrice(const ShopOffer& offer) {
  const auto& prices = StorePrices();
  auto price = prices.find(offer.currentOffer);
  if (price == prices.end()) return std::nullopt;
  bool isReduced = offer.discount < 1;
  // The discount is the share that remains to be paid: 250 hearts at 0.75 make 187.5, which
  // llround takes to 188. At 1 or more the stored integer is used instead, so it never passes
  // through float.
  auto reduced = std::llround(static_cast<float>(price->second) * offer.discount);
  return OfferPrice{isReduced ? reduced : price->second, price->second};
}

}  // namespace casmora
