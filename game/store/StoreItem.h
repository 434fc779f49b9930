#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "engine/ui/UIImage.h"
#include "store/Offers.h"

namespace casmora {

// Something that the store sells. Cards, bills and purchases all get it from here, so that they agree.
struct StoreItem {
  std::string id;      // "Bottle_of_Hearts", "Sweat_Half", "Worker", "allLootbox", "Tickets_0", or a skill's
  std::string name;    // of what is bought
  std::string amount;  // that the player gets: "+450"
  std::string description;   // a line on its card
  std::string confirmation;  // what its bill says, in place of the description
  std::string remaining;     // "12 SWATCHES LEFT"
  SpritePtr icon;
  SpritePtr basePackageIcon, bundleItemIcon;  // of a city's offer: what it outdoes, and what comes on top

  std::string price = "~";        // as players read it
  std::optional<int64_t> hearts;  // none for real money, and while the price isn't known
  bool isForMoney = false;
  bool isForSale = false;  // to this player, now

  std::string offerId;  // of an offer for a limited time
};

StoreItem FindStoreItem(const std::string& id);
StoreItem ItemOf(const LimitedTimeOffer& offer);

void ShowPicture(UIImage& image, const SpritePtr& picture);  // or hides it without one

inline constexpr const char* kWorkerItem = "Worker";

// The smallest usual pack that holds as many; the first one when none does.
const char* PackWith(int64_t hearts);

}  // namespace casmora
