// What the checkout sends, and what follows from the answers.
#include "backend/operations/Purchaser.h"
#include "core/GameText.h"
#include "core/The.h"
#include "data/PlayerFacts.h"
#include "engine/platform/Outside.h"
#include "engine/ui/Arrival.h"
#include "hub/Balances.h"
#include "hub/PlayerRecords.h"
#include "liveops/Analytics.h"
#include "partnershop/OrderRecords.h"
#include "partnershop/RavurerManager.h"
#include "partnerui/CheckoutRequests.h"
#include "partnerui/RavurerNativeCheckoutMenuUIScript.h"
#include "partnerui/RavurerWebView.h"
#include "progression/Rewards.h"
#include "store/AnchoredPropSystem.h"
#include "store/StorePrices.h"
#include "ui/Dialogs.h"

namespace casmora {

using Menu = RavurerNativeCheckoutMenuUIScript;

namespace {

using Step = Menu::CheckoutStep;

RavurerManager& Partner() {
  return The<RavurerManager>();
}

void TellError(const char* key) {
  Dialogs::ShowDialog(DialogType::Error, GameText(key));
}

}  // namespace

// An answer may come when the player has long left; then it changes only what the managers know.
std::function<void()> Menu::Then(void (Self::*action)()) {
  // The visit is copied when the request goes out and compared when the answer comes: if it was 3
  // then and is 4 now, the action isn't run. isPaying_ falls before the action, whether the answer
  // is good or bad.
  return WhileAlive(this, [this, action, visit = visit_] {
    if (IsLeaving() || visit != visit_) return;
    isPaying_ = false;
    (this->*action)();
  });
}

// Fits ShowStep to callbacks that pass an error code, and drops the code. Then is called here and
// not when the failure comes, so the visit it remembers is that of the request.
std::function<void(const std::string&)> Menu::Again() {
  return [again = Then(&Menu::ShowStep)](const std::string&) { again(); };
}

// False keeps the caller from going on. The event carries the names of the wrong inputs, joined by
// commas, and not what was typed in them.
bool Menu::Validate(CheckoutForm& form, const char* event) {
  const std::vector<std::string> invalid = form.ValidateInputs();
  if (!invalid.empty()) Analytics::SendFactsEvent(event, Join(invalid, ","));
  return invalid.empty();
}

// ---- Where it goes

void Menu::SubmitShippingInformation() {
  if (!Validate(*shippingForm, "ravurer_checkout_invalid_shipping_input")) return;
  isBusy_ = true;
  continueButton->SetInteractable(false);
  // A code that FieldOfCode knows marks its field, as 40088 does with the zip code. Another
  // number, or no code at all, brings up the dialog.
  auto refuse = [this, again = Again()](const std::string& code) {
    again(code);
    if (const char* field = FieldOfCode(code)) return shippingForm->MarkWrong(field);
    const bool isPartners = ParseNumber<int>(code).has_value();  // all else has been told
    if (isPartners || code.empty()) TellError("ravurer_checkout_address_refused");
  };
  Partner().PrepareOrder(ShippingRequest(*shippingForm, *product_, quantity_), Then(&Menu::GoToNextStep),
                         WhileAlive(this, refuse));
}

// ---- The card

void Menu::SubmitPaymentMethod() {
  if (!Validate(*paymentForm, "ravurer_checkout_invalid_payment_input")) return;
  // Kept apart from the form, so that the summary needs no card number. The validation above must
  // come first, because CardEnding counts on a number that is long enough.
  cardEnding_ = CardEnding(*paymentForm);
  GoToNextStep();
}

// All that the fields have given back until the next frames is overwritten.
void Menu::ForgetCard() {
  if (!paymentForm) return;
  paymentForm->ClearInputs();
  // The clearing above comes first, while the wiping object is still held. Moving it into the
  // callback keeps it alive until that has run, and leaves cardIsHere_ empty, so a second call
  // schedules nothing.
  if (cardIsHere_)
    Outside::CallSoon([wipes = std::shared_ptr<WipesFreedMemory>(std::move(cardIsHere_))] {}, 1);
}

// ---- Paying

CheckoutSummary::Order Menu::Summary() const {
  // Product, quantity and card ending come from the menu, the rest from the prepared order. For a
  // linked order the name is that of the player's record, and the account's card replaces the
  // typed ending. The prepared order of the matching kind must exist by now, as it is dereferenced
  // here.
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
  auto failed = [fail = Then(&Menu::OnNotPlaced)](const std::string&) { fail(); };
  isPaying_ = true;
  // Noted before the order goes out, because SubmitOrderConfirmation needs it once the purchase is
  // through.
  hasBroughtTwin_ = BringsTwin();
  // An order still without an answer is asked about, not placed a second time, so this test comes
  // before the choice between linked and guest.
  if (Partner().IsOrderUnanswered()) {
    Partner().AskAgain(placed, failed);
  } else if (IsLinkedOrder()) {
    const auto& order = *Store::AuthenticatedOrderPrepare;
    Partner().AuthenticatedPlaceOrder({.token = order.token,
                                       .contractId = order.purchaseContractId,
                                       .tenderPlanId = order.tenderPlanId,
                                       .emailAddress = order.emailAddress,
                                       .payments = {{order.creditCard.paymentType, order.creditCard.id}}},
                                      propId_, placed, failed);
  } else if (const auto payment = PaymentRequest(*paymentForm, *Store::OrderPrepare, Partner().jwtConfig)) {
    Partner().PlaceOrder(*payment, propId_, placed, failed);
  } else {
    // Nothing was sent, so no answer will come to lower the flag. The return also skips the paying
    // display below.
    isPaying_ = false;
    return TellError("ravurer_checkout_not_sealed");
  }
  headerText->SetText(GameText("ravurer_checkout_header_payment_processing"));
  ShowLoading(GameText("ravurer_checkout_paying"));
}

// A refused order may have been too old: there is a new one for the next try.
void Menu::OnNotPlaced() {
  ShowStep();
  // While the outcome is open the prepared order stays as it is, and the next try goes through
  // AskAgain.
  if (Partner().IsOrderUnanswered()) return;
  if (IsLinkedOrder()) return AuthenticatedPrepareOrder();
  // The step changes, but the method goes on: the guest's order is prepared anew in either case,
  // since that needs only the shipping form.
  if (!paymentForm->IsAllInputFilled()) GoToStep(Step::PaymentMethod);  // the menu was closed meanwhile
  isBusy_ = true;
  continueButton->SetInteractable(false);
  // Success ends in ShowStep and not in GoToNextStep, so the new order isn't placed until
  // SubmitReviewOrder is called again.
  Partner().PrepareOrder(ShippingRequest(*shippingForm, *product_, quantity_), Then(&Menu::ShowStep),
                         Again());
}

void Menu::ShowOrderConfirmation() {
  confirmation->Show(
      Summary(), IsLinkedOrder() ? Store::AuthenticatedOrderPrepare->totals : Store::OrderPrepare->totals);
  orderNumberText->SetText(GameText("ravurer_checkout_label_order_number", Store::OrderConfirm->orderId));
  // The forms can go now: the summary above draws on the prepared order and cardEnding_, not on
  // the fields.
  shippingForm->ClearInputs();
  ForgetCard();
}

// First he learns that the piece is his in the game too.
void Menu::SubmitOrderConfirmation() {
  // With a twin, the first call shows the claim and the next one, finding it shown, hides the
  // menu. Without a twin the first call hides it.
  hasBroughtTwin_ && !IsClaimShown() ? ShowClaimed() : ShowHide(false);
}

void Menu::ShowClaim(PropSource source) {
  claimPanel->SetActive(true);
  claimPanel->Show(propId_, source);
  Arrival::Of(*Owner()).Come();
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
  // A linked account needs no web view and goes straight to its order. Otherwise isSigningIn_
  // notes that a sign-in is under way before the view opens.
  if (ThisPlayer().hasRavurerLinked) return AuthenticatedPrepareOrder();
  isSigningIn_ = true;
  Report("sign_in_start");
  RavurerWebView::Open();
}

void Menu::AuthenticatedPrepareOrder() {
  ShowLoading(GameText("ravurer_checkout_sign_in_header"));
  auto incomplete = [again = Then(&Menu::ShowStep)](const std::vector<std::string>& missing) {
    again();
    std::string message = GameText("ravurer_checkout_update_account_body");
    // Each missing detail adds a line, looked up by a key made from its name: phone gives
    // ravurer_checkout_update_account_phone_label.
    for (const std::string& what : missing)
      message += GameTexts::GetTextStatic(("ravurer_checkout_update_account_" + what + "_label").c_str(),
                                          what.c_str()) +
                 "\n";
    Dialogs::ShowDialog(DialogType::RavurerAccount, message);
  };
  // One callback for each outcome: signed in leads to the review, an expired session back to the
  // product, missing account details to a dialog, and another error shows the present step again.
  Partner().AuthenticatedPrepareOrder(
      ShippingRequest(*shippingForm, *product_, quantity_),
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
  // Needs the linked checkout turned on and no notice in front. The product step then shows the
  // panel to everyone, the review only to a linked player. It stays away there while an order is
  // unanswered, so that signing out isn't offered with a payment still open.
  const bool isShown =
      Partner().isAuthenticatedCheckoutEnabled && !noticePanel->IsActiveSelf() &&
      (isDetails || (isLinked && currentStep_ == Step::ReviewOrder && !Partner().IsOrderUnanswered()));
  signUpPanel->SetActive(isShown);
  signUpCaption->SetText(isLinked ? GameText("ravurer_checkout_welcome_back_header")
                                  : GameText("ravurer_checkout_new_account_header"));
  signUpText->SetText(isLinked ? GameText("ravurer_checkout_sign_out_label")
                               : GameText("ravurer_checkout_sign_up_label"));
}

void Menu::OnSignUpButtonTapped() {
  if (isBusy_) return;
  IsLinkedOrder() ? SignOut() : OnSignInButtonTapped();
}

void Menu::SignOut() {
  ShowLoading(GameText("ravurer_checkout_sign_out_header"));
  Partner().UnlinkRavurerAccount(Then(&Menu::OnSignedOut), Again());
}

// ---- Without buying the real one

void Menu::OnClaimButtonTapped() {
  isBusy_ = true;
  goldButton->SetInteractable(false);
  // The event stands outside Then, so it is sent even when the player has left and show does
  // nothing. The id is a copy, because this callback may outlast the menu.
  auto claimed = [show = Then(&Menu::ShowClaimed), id = propId_](const JSONObject&) {
    Analytics::SendFactsEvent("ravurer_landmark_prop_claimed", id);
    show();
  };
  The<AnchoredPropSystem>().ClaimPropItem(propId_, claimed, Again());
}

void Menu::OnHowToGetButtonTapped() {
  ShowClaim(SourceOf(propId_));
}

void Menu::BuyPropWithHearts() {
  // With a price of 500 and 320 hearts, 180 are missing: the dialog names them and nothing is
  // bought. With 0 or less the purchase goes on. The prop must have a price, since at() throws for
  // an unknown key.
  const int64_t missing = StorePrices().at(propId_) - Balances::Hearts();
  if (missing > 0) return Dialogs::ShowDialogAbout(DialogType::Blood, missing);
  isBusy_ = true;
  goldButton->SetInteractable(false);
  CloudStorageDataManager::CM_BuyItemWithHearts(propId_,
                                                [show = Then(&Menu::ShowClaimed)](const JSONObject& answer) {
                                                  // Balance and reward are taken outside Then and
                                                  // before show, so they count even when the menu has
                                                  // been left meanwhile.
                                                  Balances::Take(answer.Object("virtualCurrency"));
                                                  CollectReward(answer.Object("returnReward"));
                                                  show();
                                                });
}

}  // namespace casmora
