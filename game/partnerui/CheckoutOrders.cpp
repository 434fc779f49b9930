// What the checkout sends, and what follows from the answers.
#include "backend/operations/Purchaser.h"
#include "core/GameTextManager.h"
#include "core/The.h"
#include "data/PlayerFacts.h"
#include "engine/crypto/SealedToken.h"
#include "engine/platform/Outside.h"
#include "hub/Balances.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "liveops/AnalyticsManager.h"
#include "partnershop/Globals.h"
#include "partnershop/OrderRecords.h"
#include "partnershop/RavurerManager.h"
#include "partnershop/Validators.h"
#include "partnerui/RavurerNativeCheckoutMenuUIScript.h"
#include "partnerui/RavurerWebView.h"
#include "progression/RewardManager.h"
#include "store/AnchoredPropSystem.h"
#include "store/StoreOfferManager.h"
#include "ui/DialogManager.h"

namespace casmora {

using Menu = RavurerNativeCheckoutMenuUIScript;

namespace {

using Step = Menu::CheckoutStep;

RavurerManager& Partner() {
  return The<RavurerManager>();
}

std::string Text(const char* key, const char* fallback) {
  return GameTextManager::GetTextStatic(key, fallback);
}

void TellError(const char* key, const char* fallback) {
  DialogManager::S()->ShowDialog(DialogUIScript::DialogType::Error, Text(key, fallback));
}

// Which field the partner doesn't accept.
const char* FieldOfCode(std::string_view code) {
  constexpr std::pair<std::string_view, const char*> kFields[] = {
      {"40082", Globals::Input_First_Name}, {"40083", Globals::Input_Last_Name},
      {"40084", Globals::Input_Addr},       {"40094", Globals::Input_Addr},
      {"40086", Globals::Input_City},       {"40087", Globals::Input_State},
      {"40088", Globals::Input_Zipcode}};
  const auto* found = std::ranges::find(kFields, code, &std::pair<std::string_view, const char*>::first);
  return found == std::end(kFields) ? nullptr : found->second;
}

}  // namespace

// An answer may come when the player has long left; then it changes only what the managers know.
std::function<void()> Menu::Then(void (Self::*action)()) {
  return WhileAlive(this, [this, action, visit = visit_] {
    if (IsLeaving() || visit != visit_) return;
    isPaying_ = false;
    (this->*action)();
  });
}

std::function<void(const std::string&)> Menu::Again() {
  return [again = Then(&Menu::ShowStep)](const std::string&) { again(); };
}

bool Menu::Validate(CheckoutForm& form, const char* event) {
  const std::vector<std::string> invalid = form.ValidateInputs();
  if (!invalid.empty()) AnalyticsManager::SendFactsEvent(event, Join(invalid, ","));
  return invalid.empty();
}

// ---- Where it goes

ItemShippingDataClass Menu::CreatePrepareOrderData() const {
  auto typed = [this](const char* input) { return shippingForm->Text(input); };
  const std::string first = typed(Globals::Input_First_Name), last = typed(Globals::Input_Last_Name),
                    phone = typed(Globals::Input_Phone);
  return {
      .customerInfo = {first, last, typed(Globals::Input_Email), phone},
      .items = {{.itemId = product_->itemId, .offerId = product_->offerId, .sellerId = 0, .qty = quantity_}},
      .shippingInfo = {.addressValidationMode = Globals::Shipping_Addr_Validation_Mode,
                       .fulfillmentType = Globals::Shipping_Fulfillment_Type,
                       .fulfillmentOption = Globals::Shipping_Fulfillment_Option,
                       .shipMethod = Globals::Shipping_Method,
                       .address = {.firstName = first,
                                   .lastName = last,
                                   .street1 = typed(Globals::Input_Addr),
                                   .street2 = "",
                                   .city = typed(Globals::Input_City),
                                   .stateOrProvinceCode = typed(Globals::Input_State),
                                   .zip = typed(Globals::Input_Zipcode),
                                   .countryCode = Globals::Shipping_Country_Code,
                                   .phone = phone}},
      .authenticated = false};
}

void Menu::SubmitShippingInformation() {
  if (!Validate(*shippingForm, "ravurer_checkout_invalid_shipping_input")) return;
  isBusy_ = true;
  continueButton->SetInteractable(false);
  auto refuse = [this, again = Again()](const std::string& code) {
    again(code);
    if (const char* field = FieldOfCode(code)) return shippingForm->MarkWrong(field);
    const bool isPartners = ParseNumber<int>(code).has_value();  // all else has been told
    if (isPartners || code.empty())
      TellError("ravurer_checkout_address_refused", "Ravurer can't deliver to this address.");
  };
  Partner().PrepareOrder(CreatePrepareOrderData(), Then(&Menu::GoToNextStep), WhileAlive(this, refuse));
}

// ---- The card

void Menu::SubmitPaymentMethod() {
  if (!Validate(*paymentForm, "ravurer_checkout_invalid_payment_input")) return;
  std::string number = paymentForm->Text(Globals::Input_Credit_Card_Number);
  WipeAtEnd wipe(number);
  cardEnding_ = number.substr(number.size() - Globals::NUM_CREDIT_CARD_DIGITS_DISPLAY);
  GoToNextStep();
}

// Nothing when the card can't be sealed: then it goes nowhere.
std::optional<PaymentDataClass> Menu::CreatePlaceOrderData() {
  std::string number = InputFormatter::WithoutBlanks(paymentForm->Text(Globals::Input_Credit_Card_Number));
  WipeAtEnd wipe(number);
  const std::string typed = paymentForm->Text(Globals::Input_Credit_Card_Expiration_Date);
  const auto expiry = Validators::ReadExpiry(typed);
  if (!expiry) return std::nullopt;
  const std::string month = typed.substr(0, 2), year = std::to_string(expiry->year);
  const OrderPrepareDataClass& order = *Store::OrderPrepare;
  const PrepareAddress& address = order.shippingInfo.address;
  try {
    return PaymentDataClass{
        .token = order.token,
        .paymentInfo = {.cardInfo = {.type = Validators::FindType(number),
                                     .cardNumber = Jwt::EncryptCard(number, month, year, Partner().jwtConfig),
                                     .expiryMonth = month,
                                     .expiryYear = year,
                                     .firstName = paymentForm->Text(Globals::Input_First_Name),
                                     .lastName = paymentForm->Text(Globals::Input_Last_Name)},
                        .email = address.email,
                        .phone = address.phone,
                        .billingAddress = {.street1 = address.street1,
                                           .city = address.city,
                                           .stateOrProvinceCode = address.stateOrProvinceCode,
                                           .zip = address.zip,
                                           .countryCode = Globals::Shipping_Country_Code}}};
  } catch (const SealedToken::Error& error) {
    log::Error("The card can't be sealed: {}", error.what());
    return std::nullopt;
  }
}

// All that the fields have given back until the next frames is overwritten.
void Menu::ForgetCard() {
  if (!paymentForm) return;
  paymentForm->ClearInputs();
  if (cardIsHere_)
    Outside::CallSoon([wipes = std::shared_ptr<WipesFreedMemory>(std::move(cardIsHere_))] {}, 1);
}

// ---- Paying

CheckoutSummary::Order Menu::Summary() const {
  CheckoutSummary::Order summary{.product = product_->name, .cardEnding = cardEnding_, .quantity = quantity_};
  if (IsLinkedOrder()) {
    const auto& order = *Store::AuthenticatedOrderPrepare;
    summary.name = ThisPlayer().ravurerFirstName + " " + ThisPlayer().ravurerLastName;
    summary.address = order.addressLineOne;
    summary.cardEnding = order.creditCard.lastFour;
  } else {
    const PrepareAddress& to = Store::OrderPrepare->shippingInfo.address;
    summary.name = to.firstName + " " + to.lastName;
    summary.address = fmt::format("{}, {}, {} {}", to.street1, to.city, to.stateOrProvinceCode, to.zip);
  }
  return summary;
}

void Menu::ShowReviewOrder() {
  review->Show(Summary(),
               IsLinkedOrder() ? Store::AuthenticatedOrderPrepare->totals : Store::OrderPrepare->totals);
}

void Menu::SubmitReviewOrder() {
  auto placed = Then(&Menu::GoToNextStep);
  isPaying_ = true;
  if (Partner().IsOrderUnanswered()) {
    Partner().AskAgain(placed, Again());
  } else if (IsLinkedOrder()) {
    const auto& order = *Store::AuthenticatedOrderPrepare;
    Partner().AuthenticatedPlaceOrder({.token = order.token,
                                       .contractId = order.purchaseContractId,
                                       .tenderPlanId = order.tenderPlanId,
                                       .emailAddress = order.emailAddress,
                                       .payments = {{order.creditCard.paymentType, order.creditCard.id}}},
                                      propId_, placed, Again());
  } else if (const auto payment = CreatePlaceOrderData()) {
    Partner().PlaceOrder(*payment, propId_, placed, Again());
  } else {
    isPaying_ = false;
    return TellError("ravurer_checkout_not_sealed",
                     "Your card can't be sent safely now, so it wasn't sent. Please go back and try again.");
  }
  headerText->SetText(Text("ravurer_checkout_header_payment_processing", "PAYMENT PROCESSING"));
  ShowLoading(Text("ravurer_checkout_paying", "One moment, please..."));
}

void Menu::ShowOrderConfirmation() {
  confirmation->Show(
      Summary(), IsLinkedOrder() ? Store::AuthenticatedOrderPrepare->totals : Store::OrderPrepare->totals);
  orderNumberText->SetText(GameTextManager::GetTextStatic("ravurer_checkout_label_order_number", "ORDER #{0}",
                                                          GameTextManager::GameTextType::game,
                                                          Store::OrderConfirm->orderId));
  shippingForm->ClearInputs();
  ForgetCard();
}

// First he learns that the piece is his in the game too.
void Menu::SubmitOrderConfirmation() {
  const auto prop = Partner().props.find(propId_);
  const bool isGift = prop != Partner().props.end() && prop->second.IsPhygital();
  isGift && !IsClaimShown() ? ShowClaimed() : ShowHide(false);
}

void Menu::ShowClaimed() {
  claimPanel->SetActive(true);
  claimPanel->Show(propId_);
  ShowStep();
}

// ---- The linked account

void Menu::OnGuestCheckoutButtonTapped() {
  isGuestCheckout_ = true;
  OnContinueButtonTapped();
}

// The partner's own page can't be reached from here. This stands in its place.
void Menu::OnSignInButtonTapped() {
  isGuestCheckout_ = false;
  if (ThisPlayer().hasRavurerLinked) return AuthenticatedPrepareOrder();
  isSigningIn_ = true;
  Report("sign_in_start");
  RavurerWebView::Open();
}

void Menu::AuthenticatedPrepareOrder() {
  ShowLoading(Text("ravurer_checkout_sign_in_header", "Loading..."));
  auto incomplete = [again = Then(&Menu::ShowStep)](const std::vector<std::string>& missing) {
    again();
    std::string message = Text("ravurer_checkout_update_account_body", "Your Ravurer account lacks: ");
    for (const std::string& what : missing)
      message += Text(("ravurer_checkout_update_account_" + what + "_label").c_str(), what.c_str()) + "\n";
    DialogManager::S()->ShowDialog(DialogUIScript::DialogType::RavurerAccount, message);
  };
  Partner().AuthenticatedPrepareOrder(
      CreatePrepareOrderData(),
      {Then(&Menu::OnSignedIn), Then(&Menu::OnSessionExpired), incomplete, Again()});
}

void Menu::OnSignedIn() {
  GoToStep(Step::ReviewOrder);
  Report("sign_in_complete");
}

void Menu::OnSessionExpired() {
  GoToStep(Step::ProductDetails);
  Report("sign_in_error");
}

void Menu::OnSignedOut() {
  Report("sign_out");
  GoToStep(Step::ProductDetails);
}

void Menu::ShowSignUp() {
  const bool isLinked = IsLinkedOrder(), isDetails = currentStep_ == Step::ProductDetails;
  const bool isShown =
      Partner().isAuthenticatedCheckoutEnabled && !noticePanel->IsActiveSelf() &&
      (isDetails || (isLinked && currentStep_ == Step::ReviewOrder && !Partner().IsOrderUnanswered()));
  signUpPanel->SetActive(isShown);
  signUpCaption->SetText(isLinked
                             ? Text("ravurer_checkout_welcome_back_header", "Welcome back")
                             : Text("ravurer_checkout_new_account_header", "Don't have a Ravurer account?"));
  signUpText->SetText(isLinked ? Text("ravurer_checkout_sign_out_label", "Sign Out")
                               : Text("ravurer_checkout_sign_up_label", "Sign Up"));
}

void Menu::OnSignUpButtonTapped() {
  if (isBusy_) return;
  IsLinkedOrder() ? SignOut() : OnSignInButtonTapped();
}

void Menu::SignOut() {
  ShowLoading(Text("ravurer_checkout_sign_out_header", "Loading..."));
  Partner().UnlinkRavurerAccount(Then(&Menu::OnSignedOut), Again());
}

// ---- Without buying the real one

void Menu::OnClaimButtonTapped() {
  isBusy_ = true;
  goldButton->SetInteractable(false);
  auto claimed = [show = Then(&Menu::ShowClaimed), id = propId_](const JSONObject&) {
    AnalyticsManager::SendFactsEvent("ravurer_landmark_prop_claimed", id);
    show();
  };
  The<AnchoredPropSystem>().ClaimPropItem(propId_, claimed, Again());
}

void Menu::BuyPropWithHearts() {
  const int64_t missing = The<StoreOfferManager>().storePrices.at(propId_) - The<Balances>().Blood();
  if (missing > 0) return DialogManager::S()->ShowDialogAbout(DialogUIScript::DialogType::Blood, missing);
  isBusy_ = true;
  goldButton->SetInteractable(false);
  CloudStorageDataManager::CM_BuyItemWithHearts(propId_,
                                                [show = Then(&Menu::ShowClaimed)](const JSONObject& answer) {
                                                  The<Balances>().Take(answer.Object("virtualCurrency"));
                                                  RewardManager::CollectReward(answer.Object("returnReward"));
                                                  show();
                                                });
}

}  // namespace casmora
