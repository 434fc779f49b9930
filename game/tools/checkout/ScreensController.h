#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/crypto/Secret.h"
#include "engine/net/Http.h"
#include "engine/ui/RawImage.h"
#include "partnershop/Jwt.h"
#include "partnershop/ProductRecords.h"
#include "partnerui/CheckoutForm.h"
#include "partnerui/CheckoutSummary.h"
#include "ui/Rows.h"

namespace casmora {

// A product that can be bought.
class SingleProductInfo : public Component {
 public:
  Ref<CMTextUIHelper> prodName, prodPrice;
  Ref<RawImage> prodImage;
  Ref<Button> checkoutBtn;
};

// Buys something from the partner without the game and its server: build/casmora --scene CheckoutSample. It
// asks the web service that the settings name; without one, the backend of this program plays the partner.
class ScreensController : public Component {
 public:
  enum class Screen { MultiProduct, ItemShipping, PaymentInfo, ReviewOrder, OrderConfirm };

  void NextScreen(Screen screen);
  void PrevScreen();
  void HideAll();  // ends the purchase
  void Submit();   // what the present screen has
  void EditShipment() { NextScreen(Screen::ItemShipping); }
  void EditPayment() { NextScreen(Screen::PaymentInfo); }

  std::vector<Ref<Object>> screens;  // by Screen
  Ref<Object> selected, trialNotice, links;
  Ref<CMTextUIHelper> topBarTitle, notice, prodName, prodPrice, totals, title, orderId;
  Ref<UIImage> topBar;
  Ref<RawImage> prodImage;
  Ref<Button> closeBtn, backBtn, continueBtn;
  Ref<CheckoutForm> shippingForm, paymentForm;
  Ref<CheckoutSummary> review;
  Rows<SingleProductInfo> products;

 protected:
  void OnStart() override;

 private:
  using Self = ScreensController;

  Http::Then Then(void (Self::*take)(const HttpAnswer&));
  void ShowProducts(const HttpAnswer& answer);
  Task FetchProductImage(std::string address, std::string id, Ref<RawImage> view);
  void Select(const SingleProductDataClass& product, TexturePtr image);
  bool IsEditing() const;
  void GoOn(Screen next);
  bool Validate(CheckoutForm& form);
  void ShowError(const std::string& text);
  void ShowScreen();
  void ShowTotals(const PrepareTotals& sums, const std::vector<JSONObject>& items);
  void ShowReview();
  void UpdateButtons();
  void TakePrepared(const HttpAnswer& answer);
  void SubmitPaymentData();
  void TakeConfirmed(const HttpAnswer& answer);

  const WipesFreedMemory wipes_;  // a card is typed here
  std::vector<Screen> stack_;     // the last one is shown
  std::optional<SingleProductDataClass> product_;
  JwtConfig partner_;
  bool isBusy_ = false;
  bool isUnanswered_ = false;  // the order may have arrived: only the same one can be sent again
  int visit_ = 0;              // answers for an earlier purchase are too late
};

}  // namespace casmora
