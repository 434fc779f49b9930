/*
 * Sells products for real money through the platform's store and pays them out once the server has
 * validated the receipt. GetStoreItems registers the listeners and fetches prices, without which
 * PurchaseProduct refuses to start. The platform's answer arrives later as news: ProcessPurchase
 * sends the receipt to the server, which leads to Grant or Refuse. started_ holds the one purchase
 * that the player waits for; it is cleared before ended is raised, so that a listener can begin
 * the next.
 */
#include "store/TransactionManager.h"

#include "backend/operations/Account.h"
#include "core/ErrorCode.h"
#include "core/GameConstants.h"
#include "core/GameText.h"
#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "engine/platform/Outside.h"
#include "hub/Account.h"
#include "hub/Balances.h"
#include "hub/ShopTables.h"
#include "hub/TitleData.h"
#include "liveops/Analytics.h"
#include "progression/Rewards.h"
#include "store/LimitedTimeOffers.h"
#include "store/StoreOfferManager.h"
#include "ui/Dialogs.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {
namespace {

constexpr float kPauseBeforeAskingAgain = 30;  // for a purchase that the server hasn't seen yet

// By which it finds its offer again after a restart.
std::string NoteOf(const std::string& offerId, TransactionManager::PurchaseSource source) {
  // The text has the form {"deal": offerId, "source": "endcap"}. ProcessPurchase, Grant and the
  // reports read the same two names from it, so they must change together.
  return JSONObject{{"deal", offerId}, {"source", ToLower(std::string(EnumName(source)))}}.ToText();
}

void Report(const char* step, const std::string& product, const std::string& source) {
  Analytics::SendNamedEvent(std::string("Store_Purchase/") + step,
                            {{"packageId", product}, {"actionId", ToLower(source)}});
}

}  // namespace

void TransactionManager::Listen() {
  // GetStoreItems runs again after each refused purchase. Without the flag every run would add
  // listeners, and one purchase would be processed several times.
  if (std::exchange(isListening_, true)) return;
  Outside::Listen(
      News::Purchased, [this](const JSONObject& purchase) { ProcessPurchase(purchase); }, this);
  Outside::Listen(
      News::PurchaseFailed,
      [this](const JSONObject& failure) {
        started_.clear();
        ended.Raise();
        std::string reason = failure.Text("reason");
        // A player who cancelled knows it and sees no error; ended is raised all the same.
        if (reason != "UserCancelled")
          ShowPurchaseError(reason + " " + GameConstants::ToDescription(GameConstants::ErrorCode::E126));
      },
      this);
}

void TransactionManager::GetStoreItems() {
  log::Info("Getting store items...");
  Listen();
  const ShopTables& tables = The<ShopTables>();
  // Missing or unreadable prices become an empty object. The platform is then still asked, only
  // with an empty list of products.
  const JSONObject prices = JSONObject::TryParse(ReadTitleDataText("ProductPrices")).value_or(JSONObject());
  std::vector<JSONObject> products;
  for (const std::string& id : prices.Names()) {
    // Priced ids that are neither a hearts package nor a bundle are left out. The rest go out in
    // lower case, the form in which PurchaseProduct looks them up.
    if (tables.heartsPackages.contains(id) || tables.bundlePackages.contains(id))
      products.push_back({{"id", ToLower(id)}, {"price", prices.Get<int>(id)}});
  }
  Outside::Ask(
      Service::StartPurchases, {{"products", products}},
      [this](const JSONObject& answer) {
        for (const JSONObject& product : answer.Objects("products")) {
          std::string id = product.Text("id");
          The<ShopTables>().productPriceTable[id] = product.Text("priceText");
          // Rounded and not cut off, since a float product can land just below the whole number:
          // 4.99 has to become 499, not 498.
          productTablePrice[id] = static_cast<int>(RoundHalfEven(product.Get<float>("price") * 100));
        }
      },
      this);
}

void TransactionManager::PurchaseProduct(const std::string& productId, const std::string& offerId,
                                         PurchaseSource source) {
  const std::string product = ToLower(productId);
  // A second request is dropped without raising ended, because the purchase under way will raise
  // it.
  if (!started_.empty()) return;  // one after the other
  if (!productTablePrice.contains(product)) {
    ended.Raise();
    return ShowPurchaseError("");
  }
  if (!Outside::Read(Service::CanPay).Get<bool>("allowed")) return ended.Raise();
  started_ = product;
  Report("purchaseHeartsAttempt", product, std::string(EnumName(source)));
  // No answer is awaited here. The outcome comes through the listeners, and the note comes back
  // with the purchase to tell which offer it belongs to.
  Outside::Ask(Service::BuyProduct, {{"product", product}, {"note", NoteOf(offerId, source)}});
}

void TransactionManager::ProcessPurchase(const JSONObject& purchase) {
  auto receipt = JSONObject::TryParse(purchase.Text("receipt"));
  // The receipt is JSON that holds further JSON as text under Payload, so it is parsed twice. The
  // server gets the inner one.
  auto payload = receipt ? JSONObject::TryParse(receipt->Text("Payload")) : std::nullopt;
  if (!payload) return log::Error("The purchase of {} has no receipt.", purchase.Text("product"));
  const JSONObject note = JSONObject::TryParse(purchase.Text("note")).value_or(JSONObject());
  Report("purchaseHeartsValidateAttempt", purchase.Text("product"), note.Text("source"));
  CloudStorageDataManager::ReceiptValidation(
      *payload, purchase.Text("product"), note.Text("deal"), note.Text("source"),
      WhileAlive(this, [this, purchase](const JSONObject& answer) { Grant(purchase, answer); }),
      WhileAlive(this, [this, purchase] { Refuse(purchase); }));
}

// The purchase is confirmed first: whatever goes wrong afterwards, the player has what he paid for.
void TransactionManager::Grant(const JSONObject& purchase, const JSONObject& answer) {
  const std::string product = purchase.Text("product");
  Outside::Ask(Service::ConfirmPurchase, {{"product", product}});
  started_.clear();

  const std::vector<JSONObject> rewards = answer.Objects("returnRewards");
  const auto hearts = answer.Get<int64_t>("heartsRewarded");
  // No rewards and no hearts mean that there is nothing to add here; the balances and offers are
  // then fetched from the server.
  const bool isKnown = rewards.empty() && hearts == 0;  // paid out before, and the game never heard of it
  for (const JSONObject& reward : rewards) CollectReward(reward);
  // Hearts are added directly only if no rewards are listed, as a listed reward is collected by
  // the loop above.
  if (rewards.empty()) Balances::Add(Currency::Hearts, hearts);

  const JSONObject note = JSONObject::TryParse(purchase.Text("note")).value_or(JSONObject());
  The<Account>().monetizer = true;
  if (isKnown) {
    Balances::Refresh();
    The<StoreOfferManager>().UpdateTimeOffersFromServer();
  } else {
    The<StoreOfferManager>().AddPurchasedLimitedTimeOffer(note.Text("deal"));
  }
  Report("purchaseHearts", product, note.Text("source"));
  if (!isKnown && product.find("hearts") != std::string::npos)
    Analytics::LogProductAnalyticsEvent("CM_PurchaseHearts", "package", product);
  Hud::ShowFanfare(PackageIcon(product), GameText("purchaseSuccessful"),
                   GameText("congratulationsExclamation"));
  // Raised after the payout, so that a listener that checks the balance, as the store does for a
  // wanted item, finds the new hearts.
  ended.Raise();
}

// The money is paid, so the purchase stays open and comes again.
void TransactionManager::Refuse(const JSONObject& purchase) {
  LocalPrefsUtil::SetBool(LocalPrefsType::PENDING_PURCHASE_SERVER, true);
  // Has to be read before started_ is cleared. A purchase from earlier that comes again and is
  // refused shows no error, as the player isn't waiting for it.
  const bool isWaiting = started_ == purchase.Text("product");
  started_.clear();
  ended.Raise();
  if (isWaiting) ShowPurchaseError("");
  // Several refusals within the pause share one task, so the platform is asked once for all of
  // them.
  if (!askingAgain_.IsRunning()) askingAgain_ = StartTask(AskAgain());
}

Task TransactionManager::AskAgain() {
  co_await UnscaledSeconds(kPauseBeforeAskingAgain);
  GetStoreItems();
}

void TransactionManager::ShowPurchaseError(const std::string& message) {
  // The bar separates the body of the dialog from its header.
  std::string text = message.empty() ? GameText("purchaseError_body") : message;
  Dialogs::ShowDialog(DialogType::Error, text + "|" + GameText("purchaseError_header"));
}

}  // namespace casmora
