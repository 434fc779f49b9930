/*
 * Loads the partner's products, prepares and places orders through the backend, and links the
 * player's account. An order must be prepared first: that puts it into the Store and draws a
 * transaction number, and placing it sends the payment under that number. The number stays in
 * Preferences until the server accepts or refuses the order, so an order cut off by the end of the
 * game can still be cleared up. While such a number is stored, both ways of preparing an order ask
 * about the old one instead. Server answers arrive in callbacks, which update the shared state in
 * running_ before they tell the caller.
 */
#include "partnershop/RavurerManager.h"

#include <optional>

#include "backend/RealtimeDBManager.h"
#include "backend/SignedIn.h"
#include "backend/operations/Ravurer.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/GetProfileCurrency.h"
#include "core/StringExtensions.h"
#include "core/WhileAlive.h"
#include "data/PlayerFacts.h"
#include "engine/assets/Assets.h"
#include "engine/net/Http.h"
#include "engine/platform/Outside.h"
#include "engine/storage/Preferences.h"
#include "hub/PlayerRecords.h"
#include "partnershop/OrderRecords.h"
#include "partnershop/ProductRecords.h"
#include "progression/Rewards.h"
#include "store/AnchoredPropSystem.h"
#include "ui/Dialogs.h"
#include "ui/hud/Menus.h"

namespace casmora {
namespace {

namespace Server = CloudStorageDataManager;

constexpr const char* kSandboxProducts = "1917483180,1918217599,290975941,1997253918,1450290080";
constexpr const char* kBuiltInImages = "Ravurer/ProductImages/";
constexpr const char* kLastOrderFirst = "the player is told about his last order first";

// On where the table does not know this platform.
bool IsOn(const JSONObject& platforms) {
  const std::string& platform = GameUtility::GetPlatformKey();
  return !platforms.Has(platform) || platforms.Get<bool>(platform);
}

bool IsSandbox() {
  return GetProfileCurrency::ravurerSandbox;
}

std::string LastLoginPath() {
  return "players/" + PlayerCode() + "/ravurerInfo/lastLogin";
}

// Keeps the number of an order on this device until its answer comes. Card and address are never kept.
std::string SentOrderKey() {
  // The player's id is part of the key, so players who share a device don't meet each other's
  // orders.
  return "PartnerOrder" + PlayerID();
}

std::string LastOrderKey() {
  return "PartnerLastOrder" + PlayerID();
}

// Reads the device and not running_->sent, so it also holds after a restart, when the order itself
// is gone and just its number is left.
bool IsLastOrderOpen() {
  return !Preferences::GetText(SentOrderKey()).empty();
}

}  // namespace

// Defined here because the header only declares SingleProductDataClass, which the map needs in
// full.
struct RavurerManager::Running {
  std::map<std::string, SingleProductDataClass> products;
  int requests = 0;                // for products, that have no answer yet
  std::string accessToken;         // of the linked account, until the game ends
  std::string transactionId;       // of the prepared order, however often it is sent
  // Place fills it. Acceptance, refusal or a newly prepared order empties it; a lost answer leaves
  // it for AskAgain.
  std::optional<JSONObject> sent;  // an order without an answer
  // 0 until ListenForSignIn has run; afterwards also the moment that a sign-in has to be later
  // than.
  uint64_t listenerAdded = 0;
};

RavurerManager::RavurerManager() : running_(std::make_unique<Running>()) {}
// Has to stand after Running is complete, since the unique_ptr deletes one.
RavurerManager::~RavurerManager() = default;

void RavurerManager::SetupTitleData(const JSONObject& ravurerData) {
  isNativeCheckoutEnabled = IsOn(ravurerData.Object("enabled"));
  isAuthenticatedCheckoutEnabled = IsOn(ravurerData.Object("IAMEnabled"));
  isTrial = ravurerData.Get<bool>("trial");
  // Both are emptied together, so a second call replaces the list instead of adding to it.
  props.clear();
  propOrder.clear();
  for (const JSONObject& prop : ravurerData.Objects("ravurerProps")) {
    std::string id = prop.Text("propId"), tag = prop.Text("tag");
    if (tag == "tutorial") tutorialPropId = id;
    // Must come before the entry is written below. An id that is listed twice keeps its first
    // place but takes its last data: A, B, A gives the order A, B with the details of the second
    // A.
    if (!props.contains(id)) propOrder.push_back(id);
    JSONObject details = prop.Object("details");
    // The values follow the order of the fields in RavurerProp; moving a field there means moving
    // it here.
    props[id] = {
        id,  prop.Text("offerId"),     prop.Get<uint64_t>("startTime"),        prop.Get<uint64_t>("endTime"),
        tag, details.Text("propType"), details.Get<std::vector<int>>("colors")};
  }
  ravurerRushCoolDownTime = ravurerData.Get<uint64_t>("ravurerRushCooldown");

  ravurerExternalBrowserSubstrings =
      ravurerData.Get<std::vector<std::string>>("ravurerExternalBrowserSubstrings");

  JSONObject popup = ravurerData.Object("giftPopupConfig");
  CopyVariant = popup.Text("copyVariant");
  BuyInRealLifeButtonEnabled = popup.Get<bool>("buyInRealLifeButtonEnabled");
  CloseButtonEnabled = popup.Get<bool>("closeButtonEnabled");
  UsePhotoRealisticProductImage = popup.Get<bool>("usePhotoRealisticProductImage");
}

// ---- Products

void RavurerManager::OpenProduct(const std::string& propId, const std::string& location) {
  const PropProperties* prop = AnchoredPropSystem::FindProp(propId);
  if (!prop) return log::Error("There is no decor {}", propId);
  Hud::ShowPropDetails(*prop, location);
}

void RavurerManager::GetProducts(const std::vector<std::string>& productIds, const Done& done) {
  // Emptied before the request goes out, so TryGetProduct finds nothing until the answer is in.
  running_->products.clear();
  // A count and not a flag, because calls may overlap: with two under way, the first answer leaves
  // 1 and IsGettingProducts stays true.
  ++running_->requests;
  auto take = WhileAlive(this, [this, done](const JSONObject& answer) {
    --running_->requests;
    for (const JSONObject& item : answer.Object("ravurerData").Objects("items")) {
      auto product = TryReadRecord<SingleProductDataClass>(item, "SingleProductDataClass");
      // What can't be read, has no id or is out of stock never enters the map, so ContainsProduct
      // is false for it.
      if (!product || product->itemId.empty() || EqualIgnoringCase(product->stock, "Not available")) continue;
      // Has to come before the move below, which takes the strings out of the product.
      if (!productImages.contains(product->itemId))
        StartTask(FetchProductImage(product->itemId, product->largeImage));
      running_->products[product->itemId] = std::move(*product);
    }
    done();
  });
  // A failure ends the wait as well: the caller hears done and simply finds no products.
  auto fail = WhileAlive(this, [this, done] {
    --running_->requests;
    done();
  });
  Server::CM_RavurerGetProducts(IsSandbox(), IsSandbox() ? kSandboxProducts : Join(productIds, ","), take,
                                fail);
}

bool RavurerManager::IsGettingProducts() const {
  return running_->requests > 0;
}

// The sandbox knows only some of them: any will do there.
const SingleProductDataClass* RavurerManager::TryGetProduct(const std::string& productId) const {
  // The pointer leads into the map and is good only until the next GetProducts empties it. In the
  // sandbox an unknown id gets the first product by id, or null when there is none.
  const auto& products = running_->products;
  auto found = products.find(productId);
  if (found == products.end() && IsSandbox()) found = products.begin();
  return found == products.end() ? nullptr : &found->second;
}

// The game brings pictures of some products along. Nothing on this device or near it is asked for one.
Task RavurerManager::FetchProductImage(std::string productId, std::string address) {
  // The pauses run 0, 1, 2, 4 and 8, so there are at most five tries with 15 seconds of waiting
  // between them. An address without https skips the loop and leaves just the built-in picture.
  // Both parameters are taken by value, since the task outlives the caller's product.
  constexpr float kLongestPause = 8;
  TexturePtr image;
  for (float pause = 0; !image && address.starts_with("https://") && pause <= kLongestPause;
       pause = pause > 0 ? 2 * pause : 1) {
    if (pause > 0) co_await UnscaledSeconds(pause);
    HttpCall call = Http::Get(address);
    co_await call.Done();
    try {
      // Thrown so that a failed request and an undecodable picture take the same way through the
      // handler below.
      if (!call.Answer().IsSuccess()) throw std::runtime_error(call.Answer().error);
      image = std::make_shared<Texture>(DecodeImage(call.Answer().body));
    } catch (const std::exception& error) {
      log::Error("There is no picture of the product {} at {}: {}", productId, address, error.what());
      // With a built-in picture at hand there is no point in trying again.
      if (Assets::FindSprite(kBuiltInImages + productId)) break;
    }
  }
  const SpritePtr builtIn = image ? nullptr : Assets::FindSprite(kBuiltInImages + productId);
  if (builtIn) image = builtIn->texture;
  // Nothing is stored, so the next GetProducts that lists this product tries afresh.
  if (!image) co_return;
  // Stored before the event is raised, so that a listener finds the picture under the id it is
  // given.
  productImages[productId] = image;
  productImageLoaded.Raise(productId);
}

// ---- Orders

void RavurerManager::NewOrder() {
  running_->sent.reset();
  // Drawn when an order is prepared and not when it is placed, so sending it again repeats the
  // same number.
  running_->transactionId = std::to_string(GameClock::Now());
}

void RavurerManager::PrepareOrder(const ItemShippingDataClass& shippingData, Done success, Refuse error) {
  // Nothing new is prepared in this case, whatever becomes of the old order; the caller gets the
  // error once that has been asked about and has to start again.
  if (IsLastOrderOpen()) return TellLastOrder([error] { error(kLastOrderFirst); });
  // Copied, because shippingData is a reference and may be gone when the answer comes.
  const std::string email = shippingData.customerInfo.email;
  auto take = WhileAlive(this, [this, success, error, email](const JSONObject& answer) {
    const JSONObject data = answer.Object("ravurerData");
    auto order = TryReadRecord<OrderPrepareDataClass>(data, "OrderPrepareDataClass");
    if (!order || order->token.empty()) return error(data.Object("prepareErrorResponse").Text("code"));
    jwtConfig = JwtConfig::From(answer.Object("WMjwtConfig"));
    // The address gets the email typed into the form. This must happen before the order is moved
    // into the Store.
    order->shippingInfo.address.email = email;
    Store::OrderPrepare = std::move(order);
    NewOrder();
    success();
  });
  Server::CM_RavurerPrepareOrder(IsSandbox(), WriteRecord(shippingData), take, error);
}

void RavurerManager::AuthenticatedPrepareOrder(ItemShippingDataClass shippingData, Prepared then) {
  if (IsLastOrderOpen()) return TellLastOrder([then] { then.error(kLastOrderFirst); });
  shippingData.authenticated = true;
  // The answer is checked step by step, and each way out calls exactly one of the callbacks: an
  // expired session, an incomplete account, an unreadable order, then success.
  auto take = WhileAlive(this, [this, then](const JSONObject& answer) {
    if (answer.Get<bool>("loginRequired")) {
      ThisPlayer().hasRavurerLinked = false;
      return then.sessionExpired();
    }
    const auto missing = answer.Get<std::vector<std::string>>("missingInfo");
    if (!missing.empty()) {
      log::Warning("Ravurer account needs to be updated");
      // Kept for GoToRavurerExternal, which takes the player to the place where the account can be
      // completed.
      deepLinkUrl = answer.Text("deepLinkUrl");
      return then.accountIncomplete(missing);
    }
    auto order = TryReadRecord<AuthenticatedOrderPrepareDataClass>(
        answer.Object("ravurerData").Object("payload"), "AuthenticatedOrderPrepareDataClass");
    if (!order || order->token.empty()) return then.error("the order can't be read");
    // AuthenticatedPlaceOrder puts this token into the payment, so it relies on this answer having
    // come first.
    running_->accessToken = answer.Text("access_token");
    PlayerFacts& player = ThisPlayer();
    player.ravurerFirstName = answer.Text("firstName");
    player.ravurerLastName = answer.Text("lastName");
    player.hasRavurerPlus = answer.Get<bool>("hasRavurerPlus");
    Store::AuthenticatedOrderPrepare = std::move(order);
    NewOrder();
    then.success();
  });
  Server::CM_RavurerPrepareOrder(IsSandbox(), WriteRecord(shippingData), take, then.error);
}

void RavurerManager::PlaceOrder(const PaymentDataClass& payment, const std::string& propId, Done success,
                                Refuse error) {
  Place(WriteRecord(payment), propId, std::move(success), std::move(error));
}

void RavurerManager::AuthenticatedPlaceOrder(AuthenticatedPaymentDataClass payment, const std::string& propId,
                                             Done success, Refuse error) {
  payment.authenticated = true;
  payment.token = running_->accessToken;
  Place(WriteRecord(payment), propId, std::move(success), std::move(error));
}

void RavurerManager::Place(const JSONObject& payment, const std::string& propId, Done success, Refuse error) {
  // A propId that is not in props is no error: the order goes out with an empty type and tag and
  // without colors.
  const auto known = props.find(propId);
  const RavurerProp prop = known == props.end() ? RavurerProp() : known->second;
  // The whole request is kept, payment included, so that AskAgain can send it unchanged.
  running_->sent = JSONObject{{"isSandbox", IsSandbox()},        {"transactionId", running_->transactionId},
                              {"paymentData", payment},          {"propId", propId},
                              {"propType", prop.propType},       {"propTag", prop.tag},
                              {"colors", JSONValue(prop.colors)}};
  // Written and saved before anything is sent. Were it done later, a game that ended in between
  // would forget an order the server may already have.
  Preferences::SetText(SentOrderKey(), running_->transactionId);
  Preferences::Save();
  AskAgain(std::move(success), std::move(error));
}

std::string RavurerManager::LastOrder() {
  return Preferences::GetText(LastOrderKey());
}

bool RavurerManager::IsOrderUnanswered() const {
  return running_->sent.has_value();
}

// Needs an order in running_->sent, so after Place it may be called only while IsOrderUnanswered.
// Accepted and refused both close the order; the third callback goes straight to the caller and
// leaves it open for another try.
void RavurerManager::AskAgain(Done success, Refuse error) {
  auto placed = WhileAlive(this, [this, success](const JSONObject& answer) {
    running_->sent.reset();
    Preferences::Delete(SentOrderKey());
    jwtConfig = {};
    const JSONObject data = answer.Object("ravurerData");
    Store::OrderConfirm =
        ReadRecord<OrderConfirmDataClass>(data.Has("payload") ? data.Object("payload") : data);
    Preferences::SetText(LastOrderKey(), Store::OrderConfirm->orderId);
    CollectReward(answer.Object("returnReward"));
    success();
  });
  auto refused = WhileAlive(this, [this, error](const std::string& why) {
    running_->sent.reset();
    Preferences::Delete(SentOrderKey());
    error(why);
  });
  Server::CM_RavurerPlaceOrder(*running_->sent, {placed, refused, error});
}

// Without its card only an order that has arrived can be confirmed.
void RavurerManager::TellLastOrder(const Done& asked) const {
  // With no order open it returns without calling asked. It uses no member, so its callbacks need
  // no living manager.
  const std::string number = Preferences::GetText(SentOrderKey());
  if (number.empty()) return;
  auto end = [asked] {
    // The default argument is an empty function, and calling one would throw.
    if (asked) asked();
  };
  auto placed = [end](const JSONObject& answer) {
    const std::string order = answer.Object("ravurerData").Text("orderId");
    // Removing the number is what allows the next order to be prepared.
    Preferences::Delete(SentOrderKey());
    Preferences::SetText(LastOrderKey(), order);
    Dialogs::CreateGenericDialog(GameText("ravurer_checkout_header_order_confirmation"),
                                 GameText("ravurer_checkout_arrived", order), "", {},
                                 Assets::FindSprite("UI/Sprites/Things/parcel"));
    end();
  };
  auto refused = [end](const std::string&) {
    // A refused order is dropped without a dialog, since nothing was bought.
    Preferences::Delete(SentOrderKey());
    end();
  };
  // The number stays, so the next attempt to prepare an order asks about this one again.
  auto lost = [end](const std::string&) { end(); };
  // The card was never stored, so the payment is empty and the number alone identifies the order.
  Server::CM_RavurerPlaceOrder({{"transactionId", number}, {"paymentData", JSONObject()}},
                               {placed, refused, lost});
}

// ---- The linked account

void RavurerManager::SignIn(Refuse error) {
  // Listens before it asks for the link, so that a quick sign-in is not missed.
  ListenForSignIn();
  Server::CM_RavurerLinkAccount({}, std::move(error));
}

// The partner's pages tell our server, and that tells us.
void RavurerManager::ListenForSignIn() {
  // One handler is enough for the life of the manager, however often the pages are shown.
  if (running_->listenerAdded != 0) return;
  running_->listenerAdded = GameClock::Now();
  RealtimeDBManager::AddValueChangedHandler(LastLoginPath(), [self = Ref(this)](const JSONObject& change) {
    // The path may still hold an earlier login. With a listener added at 1000, a login at 900 or
    // 1000 is ignored and one at 1001 counts. The handler can outlive the manager, hence the check
    // of self.
    if (!self || change.Get<uint64_t>("lastLogin") <= self->running_->listenerAdded) return;
    ThisPlayer().hasRavurerLinked = true;
    self->accountLinked.Raise();
  });
  RealtimeDBManager::CheckAndUpdateOnlineStatus();
}

void RavurerManager::UnlinkRavurerAccount(Done success, Refuse error) {
  // The account is forgotten only once the server has agreed; after an error all of it stays as it
  // was.
  auto forget = WhileAlive(this, [this, success] {
    jwtConfig = {};
    running_->accessToken.clear();
    ThisPlayer().hasRavurerLinked = ThisPlayer().hasRavurerPlus = false;
    success();
  });
  Server::CM_RavurerUnlinkAccount(forget, std::move(error));
}

void RavurerManager::GoToRavurerExternal() const {
  OpenPage(deepLinkUrl);
}

void RavurerManager::OpenPage(const std::string& address) {
  // Some addresses come from server answers, such as deepLinkUrl. Whatever doesn't begin with the
  // configured pages is logged and not opened.
  if (!address.starts_with(GameConstants::Setting("PARTNER_PAGES")))
    return log::Error("{} is no page of the partner", address);
  Outside::Ask(Service::OpenAddress, {{"address", address}});
}

}  // namespace casmora
