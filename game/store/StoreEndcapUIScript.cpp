/*
 * Fills the store's front section: three heart packs, three packs of elbow grease, one highlighted
 * item and several small ones. FeaturedTypes ranks the kinds of item by the player's situation;
 * the first goes to the highlighted place and the rest to the small places in order. ItemOfType
 * then turns a kind into the concrete item to set up. Ranking and setup belong together, since
 * some kinds may be resolved only when the ranking has found them available.
 */
#include "store/StoreEndcapUIScript.h"

#include <array>
#include <map>

#include "core/Engine.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "data/Offer.h"
#include "data/PlayerFacts.h"
#include "engine/assets/Assets.h"
#include "hub/Account.h"
#include "hub/Balances.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "minigames/MiniGamesManager.h"
#include "store/StoreOfferManager.h"
#include "store/StoreUIScript_NoneDev.h"

namespace casmora {

DESCRIBE(StoreEndcapUIScript) {
  Field("limitedTimeOffer", &StoreEndcapUIScript::limitedTimeOffer);
  Field("highlightedItem", &StoreEndcapUIScript::highlightedItem);
  Field("smallStoreItem", &StoreEndcapUIScript::smallStoreItems);
  Field("buyBloodButton", &StoreEndcapUIScript::buyHeartsButtons);
  Field("buySoftCurrencyButton", &StoreEndcapUIScript::buySoftCurrencyButtons);
  Field("ElbowGrease", &StoreEndcapUIScript::ElbowGrease);
}

namespace {

using enum StoreItemType;

int MissingTickets() {
  // Zero or negative when the player holds the daily maximum or more.
  return The<MiniGamesManager>().MaxDailyTicketCount() - static_cast<int>(Balances::Tickets());
}

bool HasBoughtCrates() {
  const auto& bought = The<StoreOfferManager>().purchasedItems;
  auto crates = bought.find(GameConstants::LOOTBOX_ALL);
  return crates != bought.end() && crates->second > 0;
}

// Who pays more often sees larger packs.
std::array<const char*, 3> HeartsFor(float paidLately) {
  using namespace GameConstants;
  constexpr float kMuch = 30;
  // A sum of 30 gets the largest packs, 29.99 the middle ones, and 0 the smallest.
  if (paidLately >= kMuch) return {HANDFUL_OF_HEARTS, BASKET_OF_HEARTS, CRATE_OF_HEARTS};
  if (paidLately > 0) return {HANDFUL_OF_HEARTS, BOTTLE_OF_HEARTS, BASKET_OF_HEARTS};
  return {PINCH_OF_HEARTS, HANDFUL_OF_HEARTS, BOTTLE_OF_HEARTS};
}

// The pack that fills up the player's tickets.
const char* TicketPack() {
  // Missing 12 tickets gives "Tickets_2", 7 gives "Tickets_1" and 3 gives "Tickets_0", which also
  // serves when none are missing.
  return MissingTickets() >= 10 ? "Tickets_2" : MissingTickets() >= 5 ? "Tickets_1" : "Tickets_0";
}

const ShopOffer* FirstStyle() {
  const auto& offers = The<StoreOfferManager>().shopOffers;
  // Staging rooms are left out, as are offers that aren't running. Null when nothing remains.
  auto first = std::ranges::find_if(offers, [](const ShopOffer& offer) {
    return offer.type != ShopOffer::Type::stagingRoom && StoreOfferManager::IsRunning(offer);
  });
  return first == offers.end() ? nullptr : &*first;
}

std::string ItemOfType(StoreItemType type) {
  switch (type) {
    case SKILL:
      // Needs a running style. FeaturedTypes lists SKILL only if FirstStyle finds one, so the
      // pointer isn't null for types from there.
      return FirstStyle()->currentOffer;
    case WORKER:
      return kWorkerItem;
    case COLOR_LOOTBOX:
      return GameConstants::LOOTBOX_COLOR;
    case MINI_GAME_TICKET:
      return TicketPack();
    default:
      return GameConstants::LOOTBOX_ALL;
  }
}

}  // namespace

std::vector<StoreItemType> StoreEndcapUIScript::FeaturedTypes() {
  const bool canWinTickets = PlayerProgress::IsFeatureUnlocked(GameConstants::Feature::dailyGifts);
  // The higher number wins, and each kind has a low rank for when it isn't of interest. With a
  // worker to hire, crates bought before and no tickets missing, the order is worker 500, crate
  // 200, tickets 2. These three are always listed, so the result is never empty.
  std::vector<std::pair<int, StoreItemType>> ranked = {
      {PlayerProgress::GetNextWorkerPrice() ? 500 : 1, WORKER},
      {HasBoughtCrates() ? 200 : 5, LOOTBOX},
      {canWinTickets && MissingTickets() > 0 ? 50 : 2, MINI_GAME_TICKET},
  };
  // At 1000 this outranks all others, so it can only land in the highlighted place and ItemOfType
  // needs no case for it.
  if (The<StoreOfferManager>().ExpiringLimitedTimeOffer()) ranked.emplace_back(1000, LIMITED_TIME_OFFER);
  if (ThisPlayer().remainingSwatches > 0) ranked.emplace_back(300, COLOR_LOOTBOX);
  if (FirstStyle()) ranked.emplace_back(10, SKILL);
  std::ranges::sort(ranked, std::greater());
  // Tickets never come first.
  if (ranked[0].second == MINI_GAME_TICKET) std::swap(ranked[0], ranked[1]);
  std::vector<StoreItemType> types;
  for (const auto& [priority, type] : ranked) types.push_back(type);
  return types;
}

void StoreEndcapUIScript::RefreshStoreEndcap() {
  const std::vector<StoreItemType> types = FeaturedTypes();
  const auto hearts = HeartsFor(The<Account>().MonetizerLast28Days);
  constexpr std::array kElbowGrease = {"Sweat_Tenth", "Sweat_Half", "Sweat_Full"};
  for (size_t i = 0; i < hearts.size(); ++i) {
    // at() demands at least three buttons of each sort from the template.
    buyHeartsButtons.at(i)->Setup(hearts[i]);
    buySoftCurrencyButtons.at(i)->Setup(kElbowGrease[i]);
  }
  // The section for elbow grease disappears when none of its packs can be tapped.
  ElbowGrease->SetActive(std::ranges::any_of(
      buySoftCurrencyButtons, [](const auto& pack) { return pack->button->IsInteractable(); }));
  RefreshHighlightedStoreItem(types[0] == SKILL ? LOOTBOX : types[0]);
  for (size_t i = 0; i < smallStoreItems.size(); ++i) {
    // Small places start at the second type: with four types, three places are filled and any
    // further ones are hidden.
    const bool exists = i + 1 < types.size();
    smallStoreItems[i]->SetActive(exists);
    if (exists) smallStoreItems[i]->Setup(ItemOfType(types[i + 1]));
  }
}

void StoreEndcapUIScript::RefreshHighlightedStoreItem(StoreItemType type) {
  const bool isOffer = type == LIMITED_TIME_OFFER;
  limitedTimeOffer->SetActive(isOffer);
  highlightedItem->SetActive(!isOffer);
  if (isOffer) {
    // Dereferenced without a check, so this type may be passed only while such an offer exists.
    // The copy lets the tap handler keep the offer after this method ends.
    const LimitedTimeOffer offer = *The<StoreOfferManager>().ExpiringLimitedTimeOffer();
    limitedTimeOffer->Setup(offer);
    SetTap(*limitedTimeOffer->button, [offer] { StoreUIScript_NoneDev::S()->Offer(ItemOf(offer)); });
  } else {
    highlightedItem->Setup(ItemOfType(type));
  }
}

}  // namespace casmora
