// How the store's offers for hearts present themselves, on cards, in pop-ups and in the preview.
#pragma once
#include <optional>
#include <string>

#include "engine/render/Texture.h"
#include "store/Offers.h"

namespace casmora {

// Names the style or skill in texts and pictures: "frenchCountry". Empty when the game doesn't know it.
std::string GetOfferLocalizationKey(const ShopOffer& offer);
std::string GetTitleText(const ShopOffer& offer);
std::string GetDescriptionText(const ShopOffer& offer);
SpritePtr GetStoreCardImage(const ShopOffer& offer);  // a furnished room; null when there is none
// A style's room as it looks furnished, by key and room type: "frenchCountry", "livingRoom".
SpritePtr GetRoomImage(const std::string& key, const std::string& roomType);

struct OfferPrice {
  int64_t hearts = 0;
  int64_t before = 0;  // without the discount; the same when there is none
};
std::optional<OfferPrice> GetPrice(const ShopOffer& offer);

}  // namespace casmora
