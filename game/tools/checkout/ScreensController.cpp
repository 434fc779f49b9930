/*
 * Leads a player through a partner's checkout, from the product list over shipping, payment and
 * review to the confirmation. stack_ holds the path taken, and ShowScreen draws whatever is on its
 * top. Requests go out with a callback from Then, which locks the buttons and drops answers that
 * belong to an earlier visit. The chosen product, the prepared order in Store and the partner's
 * settings are carried from step to step, so each screen relies on the ones before it; HideAll
 * clears them and begins again.
 */
#include "tools/checkout/ScreensController.h"

#include <chrono>
#include <cstdio>

#include "core/GameText.h"
#include "core/WhileAlive.h"
#include "engine/assets/Assets.h"
#include "engine/crypto/Encoding.h"
#include "engine/crypto/SealedToken.h"
#include "engine/render/Image.h"
#include "engine/ui/Arrival.h"
#include "partnershop/Globals.h"
#include "partnershop/OrderCheckOut.h"
#include "partnershop/OrderRecords.h"
#include "partnerui/CheckoutProduct.h"
#include "partnerui/CheckoutRequests.h"

namespace casmora {

DESCRIBE(SingleProductInfo) {
  Field("prodName", &SingleProductInfo::prodName);
  Field("prodPrice", &SingleProductInfo::prodPrice);
  Field("prodImage", &SingleProductInfo::prodImage);
  Field("checkoutBtn", &SingleProductInfo::checkoutBtn);
}

DESCRIBE(ScreensController) {
  Field("screen", &ScreensController::screens);
  Field("selected", &ScreensController::selected);
  Field("trialNotice", &ScreensController::trialNotice);
  Field("links", &ScreensController::links);
  Field("topBar", &ScreensController::topBar);
  Field("topBarTitle", &ScreensController::topBarTitle);
  Field("notice", &ScreensController::notice);
  Field("prodName", &ScreensController::prodName);
  Field("prodPrice", &ScreensController::prodPrice);
  Field("prodImage", &ScreensController::prodImage);
  Field("totals", &ScreensController::totals);
  Field("title", &ScreensController::title);
  Field("orderId", &ScreensController::orderId);
  Field("closeBtn", &ScreensController::closeBtn);
  Field("backBtn", &ScreensController::backBtn);
  Field("continueBtn", &ScreensController::continueBtn);
  Field("shippingForm", &ScreensController::shippingForm);
  Field("paymentForm", &ScreensController::paymentForm);
  Field("review", &ScreensController::review);
  Field("product", &ScreensController::products);
  Action("PrevScreen", &ScreensController::PrevScreen);
  Action("HideAll", &ScreensController::HideAll);
  Action("Submit", &ScreensController::Submit);
  Action("EditShipment", &ScreensController::EditShipment);
  Action("EditPayment", &ScreensController::EditPayment);
}

namespace {

constexpr const char* kFailed = "Failed - Please try again";

// The backend plays the partner for whoever has no address of his.
bool AskTrialPartner() {
  ApiConfig& config = ApiConfig::Configs();
  // An address that is already set stays as it is. That includes the trial's own: a second call
  // finds "local:/partner/", returns true and makes no new identity.
  if (!config.ApiBase.empty()) return config.ApiBase.starts_with("local:");
  config = {.WMClientId = "trial",
            .WMPrivateCert = ToBase64(SealedToken::MakeIdentity("trial").privateKey),
            .WMPrivateKeyVer = "1",
            .ApiBase = "local:/partner/",
            .AccessTokenUrl = "local:/partner/token",
            .OrderUrlBase = "local:/partner/",
            .ProductIds = "1997253918,290975941,1917483180,1918217599,1450290080,144511168"};
  return true;
}

void SetLabel(const Button& button, const std::string& label) {
  button.GetInChildren<CMTextUIHelper>(true)->SetText(label);
}

// "Tuesday 12/29" for "2026-12-29T12:00:00Z".
std::string DeliveryDate(const std::string& time) {
  constexpr const char* kDays[] = {"Sunday",   "Monday", "Tuesday", "Wednesday",
                                   "Thursday", "Friday", "Saturday"};
  int year = 0;
  unsigned month = 0, day = 0;
  // Reads the date in front and ignores the time after it, so the day is the one written there,
  // with no change of time zone.
  if (std::sscanf(time.c_str(), "%d-%u-%u", &year, &month, &day) != 3) return "";
  const std::chrono::year_month_day date{std::chrono::year(year), std::chrono::month(month),
                                         std::chrono::day(day)};
  // Rejects days that don't exist, such as 2026-02-30. The caller then leaves the delivery line
  // out.
  if (!date.ok()) return "";
  // c_encoding counts from Sunday as 0, which is the order of kDays: Tuesday is 2.
  return fmt::format("{} {}/{}", kDays[std::chrono::weekday(std::chrono::sys_days(date)).c_encoding()], month,
                     day);
}

// A failed request and a body that can't be parsed look the same to the callers: no value.
std::optional<JSONObject> ReadAnswer(const HttpAnswer& answer) {
  return answer.IsSuccess() ? JSONObject::TryParse(answer.body) : std::nullopt;
}

}  // namespace

void ScreensController::OnStart() {
  for (const auto& form : {shippingForm, paymentForm}) form->changed.Add([this] { UpdateButtons(); }, this);
  // The configuration is filled in before HideAll sends the first request.
  trialNotice->SetActive(AskTrialPartner());
  HideAll();
}

// ---- From screen to screen

void ScreensController::NextScreen(Screen screen) {
  stack_.push_back(screen);
  ShowScreen();
}

void ScreensController::PrevScreen() {
  // The lowest screen stays, because stack_.back() is read everywhere without a check.
  if (stack_.size() < 2) return;
  stack_.pop_back();
  ShowScreen();
}

// True when the present screen was opened from the review, as with products, shipping, payment,
// review, shipping on the stack. GoOn then returns to the review instead of adding the payment
// screen a second time.
bool ScreensController::IsEditing() const {
  return stack_.size() > 1 && stack_[stack_.size() - 2] == Screen::ReviewOrder;
}

void ScreensController::GoOn(Screen next) {
  IsEditing() ? PrevScreen() : NextScreen(next);
}

void ScreensController::HideAll() {
  // Answers still under way carry the old number, and Then drops them.
  ++visit_;
  Store::Clear();
  partner_ = {};
  isUnanswered_ = false;
  product_.reset();
  shippingForm->ClearInputs();
  paymentForm->ClearInputs();
  stack_ = {Screen::MultiProduct};
  ShowScreen();
  // Rows that are already there are kept. After a failed load the list is still empty, so the next
  // HideAll asks again. The request comes after ShowScreen, which would otherwise take back the
  // lock that Then sets.
  if (products.empty()) {
    notice->SetText("Loading...");
    OrderCheckOut::GetProducts(Then(&Self::ShowProducts));
  }
}

void ScreensController::ShowScreen() {
  struct Look {
    const char *title, *label;
  };
  // Indexed by the value of Screen, as is the list of screens, so all three must keep the same
  // order. The product list has no label because its continue button is hidden.
  constexpr Look kLooks[] = {{"PRODUCTS", ""},
                             {"SHIPPING INFORMATION", "CONTINUE"},
                             {"PAYMENT METHOD", "CONTINUE"},
                             {"REVIEW ORDER", "PLACE ORDER"},
                             {"CONFIRMATION", "CLOSE"}};
  isBusy_ = false;
  const Screen screen = stack_.back();
  const Look& look = kLooks[static_cast<size_t>(screen)];
  for (size_t i = 0; i < screens.size(); ++i) screens[i]->SetActive(i == static_cast<size_t>(screen));
  topBarTitle->SetText(look.title);
  topBar->SetSprite(Assets::FindSprite("UI/Sprites/UI/header_teal"));
  SetLabel(*continueBtn, look.label);

  const bool isOrder = screen != Screen::MultiProduct;
  selected->SetActive(isOrder);
  closeBtn->SetActive(isOrder);
  continueBtn->SetActive(isOrder);
  const bool isHalfChanged = screen == Screen::PaymentInfo && IsEditing();  // the review needs a whole card
  // After an order without a clear answer, both the way back and the links are hidden, on the
  // review too. What remains is to send the same prepared order again; a newly prepared one could
  // buy the product twice.
  backBtn->SetActive(isOrder && screen != Screen::OrderConfirm && !isHalfChanged && !isUnanswered_);
  links->SetActive(!isUnanswered_);
  if (screen == Screen::ReviewOrder) ShowReview();
  Arrival::Of(*Owner()).Come();
  UpdateButtons();
}

// A form counts on its own screen alone. While a request is under way both buttons are locked,
// which keeps a second tap from sending it again.
void ScreensController::UpdateButtons() {
  const Screen screen = stack_.back();
  const bool isFilled = (screen != Screen::ItemShipping || shippingForm->IsAllInputFilled()) &&
                        (screen != Screen::PaymentInfo || paymentForm->IsAllInputFilled());
  continueBtn->SetInteractable(isFilled && !isBusy_);
  backBtn->SetInteractable(!isBusy_);
}

void ScreensController::ShowError(const std::string& text) {
  topBarTitle->SetText(text);
  topBar->SetSprite(Assets::FindSprite("UI/Sprites/UI/header_coral"));
}

bool ScreensController::Validate(CheckoutForm& form) {
  if (form.ValidateInputs().empty()) return true;
  ShowError("ERROR");
  return false;
}

// Wraps a handler for one request. The visit is captured as it is now: if it was 3 and HideAll has
// made it 4, the answer is dropped and isBusy_ left alone, since the lock may belong to a request
// of the new visit. Unlocking comes before the handler, so that a further request sent from there
// keeps its lock.
Http::Then ScreensController::Then(void (Self::*take)(const HttpAnswer&)) {
  isBusy_ = true;
  UpdateButtons();
  return WhileAlive(this, [this, take, visit = visit_](const HttpAnswer& answer) {
    if (visit != visit_) return;
    isBusy_ = false;
    UpdateButtons();
    (this->*take)(answer);
  });
}

void ScreensController::Submit() {
  switch (stack_.back()) {
    case Screen::MultiProduct:
      return;
    case Screen::ItemShipping:
      // Nothing moves on here: TakePrepared opens the next screen once the partner has accepted
      // the address.
      if (Validate(*shippingForm))
        OrderCheckOut::PrepareOrder(WriteRecord(ShippingRequest(*shippingForm, *product_, 1)),
                                    Then(&Self::TakePrepared));
      return;
    case Screen::PaymentInfo:
      if (Validate(*paymentForm)) GoOn(Screen::ReviewOrder);
      return;
    case Screen::ReviewOrder:
      return SubmitPaymentData();
    case Screen::OrderConfirm:
      // With an order number, closing starts over. Without one it returns to the review, where the
      // order can be placed again.
      return Store::OrderConfirm ? HideAll() : PrevScreen();
  }
}

// ---- Products

void ScreensController::ShowProducts(const HttpAnswer& answer) {
  const auto read = ReadAnswer(answer);
  notice->SetText(read ? "" : "The products can't be loaded: " + answer.error);
  if (!read) return;
  std::vector<SingleProductDataClass> list;
  for (const JSONObject& item : read->Objects("items"))
    if (auto product = TryReadRecord<SingleProductDataClass>(item, "SingleProductDataClass"))
      list.push_back(std::move(*product));
  products.Fill(list, [this](SingleProductInfo& row, const SingleProductDataClass& product) {
    const bool isAvailable = product.stock == "Available";
    row.Owner()->name = product.itemId;
    row.prodName->SetText(CMTextUIHelper::PlainText(product.name));
    row.prodPrice->SetText(InDollars(product.salePrice));
    row.checkoutBtn->SetInteractable(isAvailable);
    SetLabel(*row.checkoutBtn, isAvailable ? "BUY NOW" : "OUT OF STOCK");
    // The texture is read at the tap, not now, because the picture may arrive long after the row
    // was filled.
    SetTap(*row.checkoutBtn,
           [this, product, image = row.prodImage] { Select(product, image->GetTexture()); });
    StartTask(FetchProductImage(product.largeImage, product.itemId, row.prodImage));
  });
}

// The game brings pictures of the trial's products along.
Task ScreensController::FetchProductImage(std::string address, std::string id, Ref<RawImage> view) {
  // Hidden until there is a picture. One that fails to load or to decode leaves the product usable
  // without it.
  view->SetActive(false);
  TexturePtr image;
  if (address.starts_with("https://")) {
    HttpCall call = Http::Get(address);
    co_await call.Done();
    try {
      if (call.Answer().IsSuccess()) image = std::make_shared<Texture>(DecodeImage(call.Answer().body));
    } catch (const std::exception& error) {
      log::Warning("The picture {} can't be read: {}", address, error.what());
    }
  } else if (const SpritePtr builtIn = Assets::FindSprite("Ravurer/ProductImages/" + id)) {
    image = builtIn->texture;
  }
  // The row may have gone during the download, so the view is checked again after the wait.
  if (!view || !image) co_return;
  view->SetTexture(image);
  view->SetActive(true);
}

void ScreensController::Select(const SingleProductDataClass& product, TexturePtr image) {
  product_ = product;
  prodName->SetText(CMTextUIHelper::PlainText(product.name));
  prodPrice->SetText(InDollars(product.salePrice));
  prodImage->SetActive(image != nullptr);
  prodImage->SetTexture(std::move(image));
  NextScreen(Screen::ItemShipping);
}

// ---- The order

void ScreensController::TakePrepared(const HttpAnswer& answer) {
  const auto read = ReadAnswer(answer);
  auto order = read ? TryReadRecord<OrderPrepareDataClass>(*read, "OrderPrepareDataClass") : std::nullopt;
  // A successful answer may still lack an order or its token. If the partner's code belongs to a
  // field of the form, that field is marked; otherwise the general message is shown.
  if (!order || order->token.empty()) {
    const char* field = read ? FieldOfCode(read->Object("prepareErrorResponse").Text("code")) : nullptr;
    if (field) shippingForm->MarkWrong(field);
    return ShowError(field ? "ERROR" : kFailed);
  }
  // The address gets the email that was typed into the form, and the review shows it from there.
  order->shippingInfo.address.email = shippingForm->Text(Globals::Input_Email);
  partner_ = JwtConfig::From(read->Object("WMjwtConfig"));
  // The order matters: the totals are read before the order is moved away, and Store is filled
  // before GoOn, which may return straight to the review that reads it.
  ShowTotals(order->totals, read->Objects("items"));
  Store::OrderPrepare = std::move(order);
  GoOn(Screen::PaymentInfo);
}

void ScreensController::ShowTotals(const PrepareTotals& sums, const std::vector<JSONObject>& items) {
  // The date of the first item stands for the whole order.
  const std::string date = items.empty() ? "" : DeliveryDate(items.front().Text("expectedDeliveryTimestamp"));
  totals->SetText(fmt::format("{}SUBTOTAL {}   SHIPPING {}   TAX {}   TOTAL {}",
                              date.empty() ? "" : "DELIVERY " + date + "\n", InDollars(sums.subTotal),
                              InDollars(sums.shippingTotal), InDollars(sums.taxTotal),
                              InDollars(sums.grandTotal)));
}

// Needs a chosen product and a prepared order, both of which are set by the time the stack reaches
// the review.
void ScreensController::ShowReview() {
  const PrepareAddress& to = Store::OrderPrepare->shippingInfo.address;
  review->Show({.product = product_->name,
                .name = fmt::format("{} {}, {} {}", to.firstName, to.lastName, to.email, to.phone),
                .address = fmt::format("{}, {}, {} {}", to.street1, to.city, to.stateOrProvinceCode, to.zip),
                .cardEnding = CardEnding(*paymentForm)},
               Store::OrderPrepare->totals);
}

void ScreensController::SubmitPaymentData() {
  const auto payment = PaymentRequest(*paymentForm, *Store::OrderPrepare, partner_);
  // If no request can be made from the card and the order, nothing is sent and the review stays
  // open.
  if (!payment) return ShowError(kFailed);
  OrderCheckOut::PlaceOrder(WriteRecord(*payment), Then(&Self::TakeConfirmed));
}

// The partner takes each prepared order once, so it can be sent again when nobody knows what became of it.
void ScreensController::TakeConfirmed(const HttpAnswer& answer) {
  const auto read = ReadAnswer(answer);
  const std::string number = read ? read->Text("orderId") : "";
  Store::OrderConfirm.reset();
  if (!number.empty()) Store::OrderConfirm = OrderConfirmDataClass{number};
  // A status from 400 to 499 is a clear no. Anything else without an order number leaves the
  // outcome open: a 503, say, or a 200 whose body can't be read.
  const bool isRefused = answer.status >= 400 && answer.status < 500;
  isUnanswered_ = number.empty() && !isRefused;
  // isUnanswered_ must be set before this, because ShowScreen hides the links by it. The error
  // title and the "TRY AGAIN" label must come after, because ShowScreen writes its own over them.
  NextScreen(Screen::OrderConfirm);
  title->SetText(number.empty() ? "ORDER FAILED" : "THANKS FOR YOUR ORDER");
  if (!number.empty()) return orderId->SetText(GameText("ravurer_checkout_label_order_number", number));
  ShowError("ERROR");
  SetLabel(*continueBtn, "TRY AGAIN");
  orderId->SetText(GameText(isUnanswered_ ? "ravurer_checkout_lost" : "ravurer_checkout_refused"));
}

}  // namespace casmora
