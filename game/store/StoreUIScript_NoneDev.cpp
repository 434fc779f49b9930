/*
 * Shows the store and leads the player from a card to a bill, and from the bill to a purchase.
 * Setup chooses between the endcap and the full store and scrolls to what was asked for; Offer
 * opens the bill, and ConfirmPurchasing checks it against the current offers before it pays with
 * hearts or through TransactionManager. Whether the endcap is active decides both what a refresh
 * touches and which source a purchase reports, so it has to be switched before either. When hearts
 * run short, wanted_ remembers the item until TransactionManager raises ended, and its bill can
 * open again.
 */
#include "store/StoreUIScript_NoneDev.h"

#include "core/Engine.h"
#include "core/GameText.h"
#include "core/GameTextManager.h"
#include "core/The.h"
#include "data/PlayerFacts.h"
#include "engine/assets/Assets.h"
#include "engine/ui/Arrival.h"
#include "hub/Balances.h"
#include "hub/PlayerRecords.h"
#include "liveops/Analytics.h"
#include "squads/Squad.h"
#include "store/StoreOfferManager.h"
#include "store/StorePurchases.h"
#include "store/StoreStagingPanel.h"
#include "ui/ButtonSounds.h"
#include "ui/CMAnimUIObjectScript.h"
#include "ui/Dialogs.h"
#include "ui/hud/Menus.h"
#include "ui/menus/WebPageUIScript.h"

namespace casmora {

DESCRIBE(StoreUIScript_NoneDev) {
  Field("fullStore", &StoreUIScript_NoneDev::fullStore);
  Field("workerShelf", &StoreUIScript_NoneDev::workerShelf);
  Field("heartsShelf", &StoreUIScript_NoneDev::heartsShelf);
  Field("elbowGreaseShelf", &StoreUIScript_NoneDev::elbowGreaseShelf);
  Field("elbowGreaseGoods", &StoreUIScript_NoneDev::elbowGreaseGoods);
  Field("fullStorage", &StoreUIScript_NoneDev::fullStorage);
  Field("stagingShelf", &StoreUIScript_NoneDev::stagingShelf);
  Field("crateShelf", &StoreUIScript_NoneDev::crateShelf);
  Field("swatchCrate", &StoreUIScript_NoneDev::swatchCrate);
  Field("storeEndcap", &StoreUIScript_NoneDev::storeEndcap);
  Field("storeScrollRect", &StoreUIScript_NoneDev::storeScrollRect);
  Field("limitedTimeOffer", &StoreUIScript_NoneDev::limitedTimeOffers);
  Field("popout", &StoreUIScript_NoneDev::popout);
  Action("ConfirmPurchasing", &StoreUIScript_NoneDev::ConfirmPurchasing);
  Action("ViewMore", &StoreUIScript_NoneDev::ViewMore);
  Action("ExplainCrate", &StoreUIScript_NoneDev::ExplainCrate);
  Action("OpenUrlPrivacyPolicy", &StoreUIScript_NoneDev::OpenUrlPrivacyPolicy);
}

namespace {

constexpr int kFeatured = -1, kStaging = 4;

// With the price of this moment.
StoreItem Again(const StoreItem& item) {
  const auto& offers = The<StoreOfferManager>().limitedTimeOffers;
  auto offer = std::ranges::find(offers, item.offerId, &LimitedTimeOffer::offerId);
  if (offer != offers.end()) return ItemOf(*offer);
  // An item whose limited-time offer has left the list becomes an empty StoreItem, not the plain
  // product with the same id. Callers test isForSale before they use the result.
  return item.offerId.empty() ? FindStoreItem(item.id) : StoreItem();
}

// Who looks for a kind of room finds the first style that it comes in.
std::string CardOf(const std::string& itemId) {
  const auto& offers = The<StoreOfferManager>().shopOffers;
  auto room = std::ranges::find_if(offers, [&](const ShopOffer& offer) {
    // The test for an empty id keeps a visit without a wish from matching offers that have no room
    // type. An id that is no available room type comes back unchanged, as it may already name a
    // card.
    return !itemId.empty() && offer.roomType == itemId && offer.available;
  });
  return room == offers.end() ? itemId : room->currentOffer;
}

// As far as the store goes on; of a shelf that is wider than the screen one sees the beginning.
void BringToMiddle(ScrollView& store, const RectTransform& place) {
  const Rect whole = store.content->GetRect(), wanted = place.RectIn(*store.content);
  const float width = RectTransform::Of(store)->Width(), hidden = whole.width - width;
  // The scroll position is a share of the hidden width. With 1000 visible of 3000 and a place 200
  // wide at 1500, left is 1500 - 400 = 1100, and 1100 / 2000 gives 0.55. For a place wider than
  // the screen the margin is 0, so its left edge counts.
  const float left = wanted.x - std::max(0.0f, (width - wanted.width) / 2) - whole.x;
  // Content that fits the screen hides nothing, and the test also avoids a division by zero. Near
  // the ends the place can't be centred: at 100 in the same example left is -300, which is clamped
  // to 0.
  if (hidden > 0) store.SetHorizontalPosition(std::clamp(left / hidden, 0.0f, 1.0f));
}

// Whoever comes for a style, or for a kind of room, is brought to its shelf.
void ReportCategory(const std::string& itemId) {
  const auto& offers = The<StoreOfferManager>().shopOffers;
  // Unlike CardOf this counts offers that aren't available too, so the visit is reported as one
  // for a room even if no card can be found for it.
  const bool isRoom = !itemId.empty() && std::ranges::count(offers, itemId, &ShopOffer::roomType) > 0;
  const char* event = isRoom ? "enter_store_category_stagingRoom" : "enter_store_category";
  Analytics::SendNamedEvent("Store_Purchase/enterStoreCategory",
                            {{"eventName", event}, {"eventId", isRoom ? itemId : "staging"}});
}

// The order matters: an item with an offerId counts as a bundle, even if it is also paid for with
// money. What matches none of the tests is reported as a lootbox.
const char* BillNameOf(const StoreItem& item) {
  if (!item.offerId.empty()) return "purchase_bundle_view";
  if (item.isForMoney) return "purchase_hearts_view";
  if (item.id == kWorkerItem) return "purchase_worker_view";
  if (item.id.starts_with("Sweat_")) return "purchase_elbow_grease_view";
  if (item.id.starts_with("Tickets_")) return "purchase_mini_game_ticket_view";
  return "purchase_lootbox_view";
}

// Only a result above 0 means that hearts are missing: a cost of 50 with a balance of 30 gives 20,
// with 80 it gives -30. An item without a price in hearts counts as 0 and so passes.
int64_t MissingFor(const StoreItem& item) {
  return item.hearts.value_or(0) - Balances::Hearts();
}

}  // namespace

void StoreUIScript_NoneDev::OnCreate() {
  if (!GameRuns()) return;  // designers look at it alone
  popout->CloseButton->onClick.Add([this] { OnBillClosed(); });
  The<TransactionManager>().ended.Add([this] { OnPurchaseEnded(); }, this);
  // RefreshStoreUI closes the bill, so a change of the offers must not reach it while the player
  // looks at a bill that still holds. The cards then stay as they are until the next refresh.
  The<StoreOfferManager>().changed.Add(
      [this] {
        // A bill stays open as long as its offer.
        const bool mayClose = popout->IsLeaving() || !Again(popout->Item()).isForSale;
        if (IsActiveAndEnabled() && mayClose) RefreshStoreUI();
      },
      this);
}

// ---- Its views

void StoreUIScript_NoneDev::Setup(const StoreShelf& shelf) {
  // The switch comes before the refresh, which looks at the endcap to decide which of the two
  // views it fills.
  ToggleEndcap(shelf.position == kFeatured);
  RefreshStoreUI();
  popout->SetActive(false);  // at once: the player may have left while it was open, or on its way out
  // The index is the shelf's position, which is why positions without a shelf of their own keep an
  // empty entry. Position 4 has to stay the staging shelf, as kStaging says.
  const Ref<Object> shelves[] = {workerShelf,  heartsShelf, elbowGreaseShelf, {},
                                 stagingShelf, {},          crateShelf};
  // The featured position -1 turns into a huge unsigned number here, so the comparison with the
  // array's size rejects it along with positions past the end.
  const auto position = static_cast<size_t>(shelf.position);
  storeScrollRect->SetHorizontalPosition(0);
  const std::string card = CardOf(shelf.itemId);
  // A card that is found wins over its shelf. The search comes after the refresh, which names the
  // cards of limited-time offers. Without card or shelf the store stays at its beginning.
  const Object* place = card.empty() ? nullptr : fullStore->FindDescendant(card);
  if (!place && position < std::size(shelves)) place = shelves[position].Get();
  if (place) BringToMiddle(*storeScrollRect, *RectTransform::Of(place));
  if (shelf.position == kStaging) ReportCategory(shelf.itemId);
}

void StoreUIScript_NoneDev::ToggleEndcap(bool showEndcap) {
  fullStore->SetActive(!showEndcap);
  storeEndcap->SetActive(showEndcap);
  if (showEndcap) storeEndcap->Get<CMAnimUIObjectScript>()->PlayObjectAppearAnim();
}

void StoreUIScript_NoneDev::ViewMore() {
  ToggleEndcap(false);
  Arrival::Of(*fullStore).Come();
  // While the endcap was showing, refreshes returned before they reached the full store, so its
  // cards and shelves have to be brought up to date now.
  RefreshStoreUI();
  storeScrollRect->SetHorizontalPosition(0);
  Analytics::SendNamedEvent("Store_Purchase/enterFullStore", {});
}

void StoreUIScript_NoneDev::OpenUrlPrivacyPolicy() {
  WebPageUIScript::Open(GameTextManager::Instance()->PageURL("PRIVACY_POLICY_URL"));
}

void StoreUIScript_NoneDev::RefreshStoreUI() {
  // A bill that is already on its way out is left to finish and not told to close twice.
  if (!popout->IsLeaving()) popout->ShowHide(false);
  if (storeEndcap->Owner()->IsActiveSelf()) return storeEndcap->RefreshStoreEndcap();
  for (StoreItemButton* card : fullStore->GetAllInChildren<StoreItemButton>(true)) card->Refresh();
  swatchCrate->SetActive(ThisPlayer().remainingSwatches > 0);
  RefreshElbowGrease();
  RefreshLimitedTimeOffers();
}

// Whoever needs none finds contractors in its place, and a narrow shelf behind them.
void StoreUIScript_NoneDev::RefreshElbowGrease() {
  const bool isFull = !FindStoreItem("Sweat_Full").isForSale;
  elbowGreaseGoods->SetActive(!isFull);
  fullStorage->SetActive(isFull);
  Object& first = isFull ? *workerShelf : *elbowGreaseShelf;
  first.SetSiblingIndex(heartsShelf->SiblingIndex() + 1);
}

void StoreUIScript_NoneDev::RefreshLimitedTimeOffers() {
  StoreOfferManager& store = The<StoreOfferManager>();
  std::vector<LimitedTimeOffer> running;
  std::ranges::copy_if(store.limitedTimeOffers, std::back_inserter(running),
                       [&](const LimitedTimeOffer& offer) { return store.IsRunning(offer); });
  limitedTimeOffers.Fill(running, [&](LimitedTimeOfferUI& card, const LimitedTimeOffer& offer) {
    store.AddSeenLimitedTimeOffer(offer.offerId);
    // The object carries the offer's id as its name, so that Setup can look for the card by the id
    // it was given.
    card.Owner()->name = offer.offerId;
    card.Setup(offer);
    // The tap keeps its own copy of the offer, because the list of running offers ends with this
    // method.
    SetTap(*card.button, [this, offer] { Offer(ItemOf(offer)); });
  });
}

// ---- From the card to the bill

void StoreUIScript_NoneDev::Offer(const StoreItem& item) {
  const auto& styles = The<StoreOfferManager>().shopOffers;
  auto style = std::ranges::find(styles, item.id, &ShopOffer::currentOffer);
  // Styles branch off before the checks for sale and hearts: they get a preview of the rooms in
  // place of the bill.
  if (style != styles.end()) return StoreStagingPanel::ShowPreview(*style);
  PlaySound_Select();
  if (!item.isForSale) return RefreshStoreUI();  // it has changed since the card was made
  if (int64_t missing = MissingFor(item); missing > 0) return OfferHearts(missing, item.id);
  popout->Setup(item);
  popout->ShowHide(true);
  Analytics::SendNamedEvent("Store_Purchase/purchaseStoreView",
                            {{"eventName", BillNameOf(item)},
                             {"eventId", item.offerId.empty() ? item.id : item.offerId},
                             {"actionId", ToLower(std::string(EnumName(GetCurrentPurchaseSource())))}});
}

void StoreUIScript_NoneDev::OfferHearts(int64_t missing, const std::string& wanted) {
  const StoreItem pack = FindStoreItem(PackWith(missing));
  auto buy = [this, pack, wanted] {
    // Set only once the player agrees, and before the purchase starts: PurchaseProduct can raise
    // ended before it returns, and OnPurchaseEnded needs the item by then.
    wanted_ = wanted;
    Analytics::SendFactsEvent("store_not_enough_hearts_continue", wanted);
    BuyForMoney(pack);
  };
  Dialogs::CreateGenericDialog(GameText("missingHearts"), GameText("notEnoughHearts", pack.name), pack.price,
                               WhileAlive(this, buy), pack.icon);
  Analytics::SendFactsEvent("store_not_enough_hearts_display", wanted);
}

void StoreUIScript_NoneDev::ExplainCrate() {
  Dialogs::CreateGenericDialog(popout->Item().name, GameText("mystery_crate_info_body"), "", {},
                               popout->Item().icon);
}

// Squads have a contractor for those who don't want to pay for one.
void StoreUIScript_NoneDev::OnBillClosed() const {
  const bool mayJoin =
      popout->Item().id == kWorkerItem && Hud::Exists(HudMenu::Guild) && !PlayerSquad().isInGuild;
  if (mayJoin) Dialogs::ShowDialog(DialogType::JoinGuild);
}

// ---- From the bill to the purchase

void StoreUIScript_NoneDev::ConfirmPurchasing() {
  if (popout->IsLeaving()) return;
  // Price and offer may have changed while the bill was open, so they are looked up anew. An item
  // no longer for sale ends in a refresh, and a changed price is shown on the bill, where the
  // player has to confirm again.
  const StoreItem item = Again(popout->Item());
  if (!item.isForSale) return RefreshStoreUI();
  if (item.price != popout->Item().price) return popout->Setup(item);
  if (int64_t missing = MissingFor(item); missing > 0) return OfferHearts(missing, item.id);
  // From here the bill waits for the outcome. A purchase for money comes back through ended and
  // OnPurchaseEnded, one for hearts through the callback; both refresh the store and thereby close
  // the bill.
  popout->SetBusy(true);
  if (item.isForMoney) return BuyForMoney(item);
  BuyWithHearts(item, WhileAlive(this, [this] { RefreshStoreUI(); }));
}

void StoreUIScript_NoneDev::BuyForMoney(const StoreItem& item) {
  The<TransactionManager>().PurchaseProduct(item.id, item.offerId, GetCurrentPurchaseSource());
}

// With the hearts that he came for, the player is back at what he wanted.
void StoreUIScript_NoneDev::OnPurchaseEnded() {
  if (!IsActiveAndEnabled()) return;
  RefreshStoreUI();
  // Emptied before Offer is called, so that the end of a later purchase doesn't open the same bill
  // again.
  const std::string wanted = std::exchange(wanted_, "");
  if (wanted.empty()) return;
  const StoreItem item = FindStoreItem(wanted);
  // The event doesn't tell success from failure, so the balance decides: after a cancelled
  // purchase hearts are still missing and no bill opens.
  if (item.isForSale && MissingFor(item) <= 0) Offer(item);
}

StoreUIScript_NoneDev::PurchaseSource StoreUIScript_NoneDev::GetCurrentPurchaseSource() const {
  return storeEndcap->Owner()->IsActiveSelf() ? PurchaseSource::ENDCAP : PurchaseSource::MARKET;
}

}  // namespace casmora
