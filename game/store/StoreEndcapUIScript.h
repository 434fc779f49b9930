#pragma once
#include <vector>

#include "store/LimitedTimeOfferUI.h"
#include "store/StoreItemButton.h"

namespace casmora {

// Kinds of what the store sells.
enum class StoreItemType {
  HEARTS = 0,
  ELBOW_GREASE = 1,
  WORKER = 2,
  LIMITED_TIME_OFFER = 4,
  SKILL = 5,
  LOOTBOX = 6,
  COLOR_LOOTBOX = 7,
  MINI_GAME_TICKET = 9,
};

// The shelf on which the store opens: what suits the player best, largest first.
class StoreEndcapUIScript : public Component {
 public:
  static std::vector<StoreItemType> FeaturedTypes();  // that there are now, the most important first

  void RefreshStoreEndcap();

  Ref<LimitedTimeOfferUI> limitedTimeOffer;
  Ref<StoreItemButton> highlightedItem;  // in its place when there is no offer
  std::vector<Ref<StoreItemButton>> smallStoreItems, buyHeartsButtons, buySoftCurrencyButtons;
  Ref<Object> ElbowGrease;  // its row, which is folded away while the player's storage is full

 private:
  void RefreshHighlightedStoreItem(StoreItemType type);
};

}  // namespace casmora
