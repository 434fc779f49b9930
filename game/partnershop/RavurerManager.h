#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "core/Engine.h"
#include "engine/render/Texture.h"
#include "partnershop/Jwt.h"

namespace casmora {

struct AuthenticatedPaymentDataClass;
struct ItemShippingDataClass;
struct PaymentDataClass;
struct SingleProductDataClass;

// The partner's shop: real products for the player's own home, and the decor that looks like them.
class RavurerManager : public Component {
 public:
  struct RavurerProp {
    std::string propId, offerId;
    uint64_t startTime = 0, endTime = 0;  // on sale
    std::string tag;  // "phygital": free with a real purchase; "tutorial": the one of the lessons
    std::string propType;
    std::vector<int> colors;
    bool IsPhygital() const { return tag == "phygital"; }
  };
  using Done = std::function<void()>;
  using Refuse = std::function<void(const std::string& why)>;

  RavurerManager();
  ~RavurerManager() override;

  void SetupTitleData(const JSONObject& ravurerData);
  std::map<std::string, RavurerProp> props;  // by prop id
  std::vector<std::string> propOrder;        // as the shop shows them
  std::string tutorialPropId;
  bool isNativeCheckoutEnabled = true, isAuthenticatedCheckoutEnabled = true;
  bool isTrial = false;  // nobody charges anything
  uint64_t ravurerRushCoolDownTime = 0;

  // Opens the checkout with the product behind a piece of decor or furniture; what is none opens as decor.
  // `location` tells the makers where the player was: "landmark-…" in the partner's shop.
  static void OpenProduct(const std::string& propId, const std::string& location);

  // Asks which of them can be bought now; without an answer none can. Forgets those of the last call.
  void GetProducts(const std::vector<std::string>& productIds, const Done& done);
  bool IsGettingProducts() const;
  bool ContainsProduct(const std::string& productId) const { return TryGetProduct(productId) != nullptr; }
  const SingleProductDataClass* TryGetProduct(const std::string& productId) const;
  std::map<std::string, TexturePtr> productImages;  // by product, as far as they have been loaded
  Event<std::string> productImageLoaded;            // of this product

  // The pop-up of a decoration that comes as a gift.
  std::string CopyVariant;
  bool BuyInRealLifeButtonEnabled = false, CloseButtonEnabled = false;
  bool UsePhotoRealisticProductImage = false;

  // Orders. What is prepared and confirmed stands in the Store of OrderRecords.h. However often one prepared
  // order is placed, it is paid once.
  void PrepareOrder(const ItemShippingDataClass& shippingData, Done success, Refuse error);
  void PlaceOrder(const PaymentDataClass& payment, const std::string& propId, Done success, Refuse error);
  // Nobody knows yet whether the last order has arrived. AskAgain finds out; it sends the same order.
  bool IsOrderUnanswered() const;
  void AskAgain(Done success, Refuse error);
  static std::string LastOrder();  // its number, for questions about it; empty when there was none
  // The same for an order during which the game ended. The player is told, before he buys it twice: until
  // that has worked, no other order can be prepared.
  void TellLastOrder(const Done& asked = {}) const;
  JwtConfig jwtConfig;  // for the card that pays the prepared order

  // The same with a linked account, which knows address and card.
  struct Prepared {
    Done success, sessionExpired;
    std::function<void(const std::vector<std::string>& missing)> accountIncomplete;
    Refuse error;
  };
  void AuthenticatedPrepareOrder(ItemShippingDataClass shippingData, Prepared then);
  void AuthenticatedPlaceOrder(AuthenticatedPaymentDataClass payment, const std::string& propId, Done success,
                               Refuse error);

  void ListenForSignIn();     // whenever the partner's pages are shown
  void SignIn(Refuse error);  // hasRavurerLinked of ThisPlayer() tells; then comes accountLinked
  void UnlinkRavurerAccount(Done success, Refuse error);
  Event<> accountLinked;
  std::string deepLinkUrl;           // of the account, when an order has missed something in it
  void GoToRavurerExternal() const;  // there
  std::vector<std::string> ravurerExternalBrowserSubstrings;  // of pages that don't open in the game
  static void OpenPage(const std::string& address);           // in the browser, and only the partner's own

 private:
  Task FetchProductImage(std::string productId, std::string address);
  void NewOrder();
  void Place(const JSONObject& payment, const std::string& propId, Done success, Refuse error);

  struct Running;
  std::unique_ptr<Running> running_;
};

}  // namespace casmora
