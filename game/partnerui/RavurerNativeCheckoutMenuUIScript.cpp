// The steps and their buttons. What orders need stands in CheckoutOrders.cpp.
#include "partnerui/RavurerNativeCheckoutMenuUIScript.h"

#include <cmath>
#include <numbers>

#include "core/GameConstants.h"
#include "core/GameText.h"
#include "core/GetProfileCurrency.h"
#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "data/MetaData.h"
#include "data/PlayerFacts.h"
#include "engine/ui/Arrival.h"
#include "houseui/staging/StagingPieces.h"
#include "hub/Catalogue.h"
#include "hub/Pictures.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "hub/UISoundType.h"
#include "hub/WebPicture.h"
#include "liveops/Analytics.h"
#include "partnershop/Globals.h"
#include "partnershop/OrderRecords.h"
#include "partnershop/RavurerManager.h"
#include "partnerui/RavurerLandmarkInteriorUIScript.h"
#include "progression/RewardDescription.h"
#include "store/PropProperties.h"
#include "store/StorePrices.h"
#include "ui/AnimationUtils.h"
#include "ui/menus/ThreeStepTutorialUI.h"

namespace casmora {

using Menu = RavurerNativeCheckoutMenuUIScript;

// The text and the member can differ: "stepPanel" and "colorToggle" stand for the lists stepPanels
// and colorToggles. The panels have to be in the order of CheckoutStep, since ShowStep picks one
// by the number of the step.
DESCRIBE(RavurerNativeCheckoutMenuUIScript) {
  Field("headerText", &Menu::headerText);
  Field("loadingText", &Menu::loadingText);
  Field("propTitleText", &Menu::propTitleText);
  Field("propDescriptionText", &Menu::propDescriptionText);
  Field("orderNumberText", &Menu::orderNumberText);
  Field("lastOrderText", &Menu::lastOrderText);
  Field("signUpText", &Menu::signUpText);
  Field("realTitleText", &Menu::realTitleText);
  Field("realPriceText", &Menu::realPriceText);
  Field("realImage", &Menu::realImage);
  Field("realOne", &Menu::realOne);
  Field("links", &Menu::links);
  Field("signUpCaption", &Menu::signUpCaption);
  Field("stepPanel", &Menu::stepPanels);
  Field("noticePanel", &Menu::noticePanel);
  Field("loadingPanel", &Menu::loadingPanel);
  Field("pictureBox", &Menu::pictureBox);
  Field("trialNotice", &Menu::trialNotice);
  Field("lostNotice", &Menu::lostNotice);
  Field("explainButton", &Menu::explainButton);
  Field("signUpPanel", &Menu::signUpPanel);
  Field("propIcon", &Menu::propIcon);
  Field("partnerLogo", &Menu::partnerLogo);
  Field("productImage", &Menu::productImage);
  Field("plainButton", &Menu::plainButton);
  Field("goldButton", &Menu::goldButton);
  Field("coralButton", &Menu::coralButton);
  Field("continueButton", &Menu::continueButton);
  Field("closeButton", &Menu::closeButton);
  Field("details", &Menu::details);
  Field("shippingForm", &Menu::shippingForm);
  Field("paymentForm", &Menu::paymentForm);
  Field("review", &Menu::review);
  Field("confirmation", &Menu::confirmation);
  Field("claimPanel", &Menu::claimPanel);
  Field("colorToggle", &Menu::colorToggles);
  Action("OnQuantityButtonTapped", &Menu::OnQuantityButtonTapped);
  Action("OnSignUpButtonTapped", &Menu::OnSignUpButtonTapped);
  Action("OnCloseButtonTapped", &Menu::OnCloseButtonTapped);
  Action("OnExplainTapped", &Menu::OnExplainTapped);
  Action("ToggleNotice", &Menu::ToggleNotice);
  Action("OpenPrivacyNotice", &Menu::OpenPrivacyNotice);
  Action("OpenCollectionNotice", &Menu::OpenCollectionNotice);
}

namespace {

using Step = Menu::CheckoutStep;

RavurerManager& Partner() {
  return The<RavurerManager>();
}

std::string TextOr(const std::string& key, const std::string& fallback) {
  return GameTexts::TextExists(key) ? GameText(key) : fallback;
}

// A piece the partner does not know counts as not phygital.
bool IsPhygital(const std::string& propId) {
  auto prop = Partner().props.find(propId);
  return prop != Partner().props.end() && prop->second.IsPhygital();
}

}  // namespace

// ---- Coming and going

void Menu::OnCreate() {
  MenuUIScript::OnCreate();
  AddBackButton([this] {
    // While a payment runs the back key does nothing; ShowLoading takes the close button away for
    // the same time.
    if (isPaying_) return;
    // Nobody misses the order's number: it stays until he says that he has seen it.
    if (currentStep_ != Step::OrderConfirmation || IsClaimShown()) ShowHide(false);
  });
  Partner().accountLinked.Add(
      [this] {
        // An account can be linked from elsewhere too. The flag lets only a sign-in begun in this
        // menu go on to an order, and the exchange lets it do so once.
        if (std::exchange(isSigningIn_, false)) AuthenticatedPrepareOrder();
      },
      this);
  // Photos can arrive after the step is shown. ShowPicture looks up the current product itself, so
  // it does not matter whose photo has come.
  Partner().productImageLoaded.Add([this](const std::string&) { ShowPicture(); }, this);
  // A form reports each change, and the continue button opens or closes with it. The test of
  // isBusy_ keeps it closed while something loads.
  for (CheckoutForm* form : {shippingForm.Get(), paymentForm.Get()})
    form->changed.Add([this, form] { continueButton->SetInteractable(!isBusy_ && form->IsAllInputFilled()); },
                      this);
}

void Menu::ShowHide(bool show, Callback animAction) {
  if (show) PlayUISound(UISoundType::WINDOW_POPUP_MEDIUM);
  using Shop = RavurerLandmarkInteriorUIScript;
  // Outside the shop there is no such object, and the balances are left as they are.
  if (Shop::S()) Shop::ShowBalances(show);
  MenuUIScript::ShowHide(show, std::move(animAction));
}

void Menu::Setup(const ProductView& view) {
  location_ = view.location;
  // An order without an answer goes before whatever was tapped. Its product, quantity and choices
  // are still needed to ask again, so this has to return before ResetState clears them.
  if (Partner().IsOrderUnanswered() && product_) return GoToStep(Step::ReviewOrder);
  ResetState();
  if (const auto* prop = std::get_if<const RavurerPropProperties*>(&view.product)) {
    SetupProp(**prop);
  } else {
    SetupSponsorship(*std::get<const MetaDataSponsorshipRow*>(view.product));
  }
}

void Menu::ResetState() {
  product_.reset();
  productIds_.clear();
  colorIds_.clear();
  propId_.clear();
  anchor_ = nullptr;
  quantity_ = 1;
  ++visit_;
  // With the account checkout switched off everyone is a guest, even a linked player, and
  // IsLinkedOrder is then false, so both forms are shown.
  isGuestCheckout_ = !Partner().isAuthenticatedCheckoutEnabled;
  isBusy_ = isSigningIn_ = false;
  claimPanel->SetActive(false);
  noticePanel->SetActive(false);
  shippingForm->ClearInputs();
  ForgetCard();
}

// For those who try the partner's sandbox.
void Menu::PrefillFakeData() {
  using namespace Globals;
  shippingForm->Fill({{Input_First_Name, "Test"},
                      {Input_Last_Name, "Miller"},
                      {Input_Addr, "200 N Spring St"},
                      {Input_City, "Los Angeles"},
                      {Input_State, "CA"},
                      {Input_Zipcode, "90012"},
                      {Input_Email, "test@example.com"}});
  paymentForm->Fill({{Input_First_Name, "Test"},
                     {Input_Last_Name, "Miller"},
                     {Input_Credit_Card_Number, "4111 1111 1111 1111"},
                     {Input_Credit_Card_Expiration_Date, "12/29"},
                     {Input_Credit_Card_CVV, "123"}});
}

void Menu::SetupProp(const RavurerPropProperties& prop) {
  // All three start equal, so GoToPreviousStep has nowhere to go and StepName does not take the
  // opening for a step back.
  firstStep_ = previousStep_ = currentStep_ = Step::PropInfo;
  propId_ = prop.ID;
  anchor_ = prop.GetInParents<AnchorUI>();
  productIds_ = {prop.ProductId};
  // The answer can come when another piece is already on show, so the id asked for is compared
  // with the present one. ShowStep runs even when no product was found, since the buy button has
  // to go from loading to out of stock.
  Partner().GetProducts(productIds_, WhileAlive(this, [this, asked = propId_] {
                          if (propId_ != asked || product_) return;
                          if (const auto* product = Partner().TryGetProduct(productIds_[0]))
                            product_ = *product;
                          ShowStep();
                        }));
  GoToStep(Step::PropInfo);
}

// Whoever opens it has asked for the products.
void Menu::SetupSponsorship(const MetaDataSponsorshipRow& row) {
  firstStep_ = previousStep_ = currentStep_ = Step::ProductDetails;
  for (size_t i = 0; i < row.productIDs.size(); ++i) {
    // Products that are not to be had are left out. The ids and colours are added together, so one
    // index fits both lists: of three products with the second missing, the first and third stay,
    // each with its own colour. The first one found is the one chosen.
    const auto* product = Partner().TryGetProduct(row.productIDs[i]);
    if (!product) continue;
    if (!product_) product_ = *product;
    productIds_.push_back(row.productIDs[i]);
    colorIds_.push_back(i < row.productColorIDs.size() ? row.productColorIDs[i] : "");
  }
  // ShowProductDetails reads product_ without a test, so the menu has to close before that step is
  // entered.
  if (!product_) {
    log::Error("None of the products of {} can be bought", row.id);
    return ShowHide(false);
  }
  GoToStep(Step::ProductDetails);
}

// An order without an answer stays, so that the player can ask again.
void Menu::OnDisable() {
  isBusy_ = isSigningIn_ = isPaying_ = false;
  // Closing the menu can cut ShowTurn short and leave the picture squeezed, so its full width is
  // put back.
  if (pictureBox) pictureBox->GetTransform()->SetLocalScale(Vector3::One());
  // Stands before the return below, so the card is forgotten even when the order itself is kept.
  ForgetCard();
  if (!GameRuns() || Partner().IsOrderUnanswered()) return;
  Store::Clear();
  Partner().jwtConfig = {};
}

void Menu::OnCloseButtonTapped() {
  Analytics::SendFactsEvent("ravurer_checkout_" + StepName() + "_close", product_ ? product_->itemId : "");
  ShowHide(false);
}

bool Menu::IsClaimShown() const {
  return claimPanel->Owner()->IsActiveSelf();
}

bool Menu::BringsTwin() const {
  // True as long as buying the real one also brings the piece in the game. Once the player owns
  // that piece, the description and the buy button change their words.
  auto prop = Partner().props.find(propId_);
  return prop != Partner().props.end() && prop->second.IsPhygital() && !PlayerProgress::IsPropOwned(propId_);
}

// ---- Steps

bool Menu::IsLinkedOrder() const {
  // A linked player can still be a guest for this order, and then fills in the forms like anyone
  // else.
  return ThisPlayer().hasRavurerLinked && !isGuestCheckout_;
}

void Menu::GoToStep(Step step) {
  previousStep_ = std::exchange(currentStep_, step);
  const bool isForm = step == Step::ShippingInformation || step == Step::PaymentMethod;
  if (isForm && IsLinkedOrder()) {  // the account knows both
    // Skips in the direction of travel. From ProductDetails on, shipping is entered with a lower
    // previous step, so it goes to payment and from there to review. Back from review, payment is
    // entered from a higher one, so it goes to shipping and then to ProductDetails. The return
    // leaves out the panel, the card holder and the report for the skipped steps.
    const int on = previousStep_ < step ? 1 : -1;
    return GoToStep(static_cast<Step>(static_cast<int>(step) + on));
  }
  // Has to exist before the form can take a card number, so it is made ahead of ShowStep and the
  // prefill. Coming back to this step keeps the one already there.
  if (step == Step::PaymentMethod && !cardIsHere_) cardIsHere_ = std::make_unique<WipesFreedMemory>();
  // Coming back from shipping does not play it again, and a sponsorship, which begins at
  // ProductDetails, has no piece to turn.
  if (step == Step::ProductDetails && previousStep_ == Step::PropInfo) ShowTurn();
  Arrival::Of(*Owner()).Come();
  ShowStep();
  if (isForm && GetProfileCurrency::ravurerSandbox) PrefillFakeData();
  Report();
}

// The piece of the game turns into the real one.
void Menu::ShowTurn() {
  constexpr float kSeconds = 0.5f;
  PlayUISound(UISoundType::FANFARE_GENERIC_01);
  // The width follows the cosine: 1 at the start, 0 at a quarter, 1 at half, 0 at three quarters
  // and 1 at the end, so the box seems to turn once around. Without abs it would be mirrored in
  // between. The Ref is tested because the task may outlast the box.
  auto turn = [box = Ref(pictureBox->GetTransform())](float angle) {
    if (box) box->SetLocalScale({std::abs(std::cos(angle)), 1, 1});
  };
  StartTask(AnimationUtils::LerpFloatWithAction(turn, 0, 2 * std::numbers::pi_v<float>, kSeconds));
}

void Menu::GoToNextStep() {
  // There is no step after this one, so adding 1 would leave the enum.
  if (currentStep_ == Step::OrderConfirmation) return ShowHide(false);
  GoToStep(static_cast<Step>(static_cast<int>(currentStep_) + 1));
}

void Menu::GoToPreviousStep() {
  // A sponsorship begins at ProductDetails and must not go back to PropInfo, for which it has no
  // piece.
  if (currentStep_ > firstStep_) GoToStep(static_cast<Step>(static_cast<int>(currentStep_) - 1));
}

void Menu::ShowStep() {
  // Draws the whole menu anew from its state, without a report or a change of step, so a late
  // product, another colour or the notice can call it too. Clearing this flag ends what
  // ShowLoading began and lets the buttons act again.
  isBusy_ = false;
  // The notice and the claim panel take the place of the step, so its panel and the picture make
  // room for them.
  const bool isAside = noticePanel->IsActiveSelf() || IsClaimShown();
  for (size_t i = 0; i < stepPanels.size(); ++i)
    stepPanels[i]->SetActive(!isAside && i == static_cast<size_t>(currentStep_));
  loadingPanel->SetActive(false);
  pictureBox->SetActive(!isAside);
  const bool isPayment = currentStep_ == Step::PaymentMethod || currentStep_ == Step::ReviewOrder;
  const bool hasRoom = currentStep_ == Step::ProductDetails && productIds_.size() < 2;  // no colours there
  trialNotice->SetActive(!isAside && (isPayment || hasRoom) && Partner().isTrial);
  lostNotice->SetActive(currentStep_ == Step::ReviewOrder && Partner().IsOrderUnanswered());
  links->SetActive(!lostNotice->IsActiveSelf());

  // Indexed by the number of the step; a new step needs its header at the same position.
  constexpr const char* kHeaders[] = {"prop_general_header",
                                      "ravurer_checkout_header_productDetails",
                                      "ravurer_checkout_header_shipping_information",
                                      "ravurer_checkout_header_payment_method",
                                      "ravurer_checkout_header_review_order",
                                      "ravurer_checkout_header_order_confirmation"};
  const bool isPerk = currentStep_ == Step::PropInfo && location_.ends_with("phygital");
  // The notice can be opened over the claim panel, so it is asked first. The header of the step
  // itself is what remains when nothing else applies.
  const char* header = noticePanel->IsActiveSelf() ? "ravurer_checkout_header_notice"
                       : IsClaimShown()            ? claimPanel->Header()
                       : isPerk                    ? "ravurer_interior_phygital_label"
                                                   : kHeaders[static_cast<size_t>(currentStep_)];
  headerText->SetText(GameText(header));
  partnerLogo->SetSprite(
      Pictures::GetTechTreeIcons(ThisPlayer().hasRavurerPlus ? "sponsor_ravurer_plus" : "sponsor_ravurer"));

  if (currentStep_ == Step::PropInfo) ShowPropInfo();
  if (currentStep_ == Step::ProductDetails) ShowProductDetails();
  if (currentStep_ == Step::ReviewOrder) ShowReviewOrder();
  if (currentStep_ == Step::OrderConfirmation) ShowOrderConfirmation();
  ShowPicture();
  ShowSignUp();
  // Comes after the step's contents, and has the last word on the explain and close buttons.
  SetupButtons();
}

void Menu::ShowPropInfo() {
  // The lookup wants the id in lower case. Without a row the texts are sought under the id as it
  // was given, and the name falls back to an empty one.
  const MetaDataPropRow* row = Catalogue::GetMetaDataPropByPropId(ToLower(propId_));
  const std::string key = "prop_" + (row ? row->id : propId_);
  const std::string name =
      row ? StagingPieces::StyleNameOf(row->id) + " " + StagingPieces::NameOf(row->id) : std::string();
  propTitleText->SetText(TextOr(key + "_name", name));
  propDescriptionText->SetText(
      TextOr(key + "_description",
             GameText(BringsTwin() ? "ravurer_checkout_prop_body" : "ravurer_checkout_prop_realOnly")));
  propIcon->SetSprite(GetRewardIcon({.type = GameConstants::PROP, .details = {{"propId", propId_}}}));
  // The product is often still on its way when the step opens. The real one stays hidden until
  // ShowStep runs again with the answer.
  realOne->SetActive(product_.has_value());
  if (!product_) return;
  realTitleText->SetText(CMTextUIHelper::PlainText(product_->name));
  realPriceText->SetText(InDollars(product_->salePrice));
}

void Menu::ShowProductDetails() {
  // Needs a product. The continue button of PropInfo is closed without one, and SetupSponsorship
  // closes the menu.
  details->Show(*product_, quantity_);
  ShowColors();
}

void Menu::OnQuantityButtonTapped(bool isPlus) {
  // With a largest quantity of 5, plus at 5 stays at 5 and minus at 1 stays at 1. LargestQuantity
  // has to be at least 1, as clamp needs its bounds in order.
  quantity_ = std::clamp(quantity_ + (isPlus ? 1 : -1), 1, product_->LargestQuantity());
  details->Show(*product_, quantity_);
  Analytics::SendFactsEvent("ravurer_checkout_quantity_updated", std::to_string(quantity_));
}

void Menu::ShowColors() {
  // A single product leaves nothing to choose, so no toggles are made for it.
  const size_t count = productIds_.size() > 1 ? productIds_.size() : 0;
  colorToggles.Fill(count, [this](ProductColorToggle& toggle, size_t index) {
    toggle.Owner()->name = "color" + std::to_string(index);
    // A colour that cannot be read is shown as white.
    toggle.color->SetColor(Color::Parse(colorIds_[index]).value_or(Color::White()));
    toggle.mark->SetActive(productIds_[index] == product_->itemId);
    // The id is copied into the tap, because productIds_ is cleared and filled anew when the menu
    // is set up again.
    SetTap(*toggle.button, [this, id = productIds_[index]] {
      const auto* product = Partner().TryGetProduct(id);
      if (!product || id == product_->itemId) return;
      PlayUISound(UISoundType::SIDEBAR_SWAP_TECHNOLOGY);
      product_ = *product;
      // Another colour can have a smaller limit: with 4 chosen and a limit of 2, the quantity
      // becomes 2. Name, price and picture may differ as well, so the whole step is shown again.
      quantity_ = std::min(quantity_, product_->LargestQuantity());
      ShowStep();
    });
  });
}

void Menu::ShowPicture() {
  const auto& images = Partner().productImages;
  auto image = product_ ? images.find(product_->itemId) : images.end();
  // No product and a photo not yet loaded come to the same: both images are hidden.
  const SpritePtr photo = image == images.end() ? nullptr : WholePicture(image->second);
  for (UIImage* shown : {productImage.Get(), realImage.Get()}) {
    shown->SetActive(photo != nullptr);
    shown->SetSprite(photo);
  }
  const bool isInGame = currentStep_ == Step::PropInfo;  // first the piece as the game has it
  if (isInGame) productImage->SetActive(false);
  // After the first step the icon stands in for a missing photo. A sponsorship has no piece, so
  // its box stays empty until the photo comes.
  propIcon->SetActive(!propId_.empty() && (isInGame || !photo));
}

void Menu::ShowLoading(const std::string& text) {
  // Holds until ShowStep clears it. Taps on the step buttons do nothing meanwhile, and changes in
  // a form do not open the continue button.
  isBusy_ = true;
  for (const auto& panel : stepPanels) panel->SetActive(false);
  for (Object* other :
       {pictureBox.Get(), trialNotice.Get(), lostNotice.Get(), signUpPanel.Get(), explainButton.Get()})
    other->SetActive(false);
  loadingPanel->SetActive(true);
  loadingText->SetText(text);
  ShowButtons({}, {});
  // isPaying_ has to be set before this method is called, or the close button stays during the
  // payment.
  closeButton->SetActive(!isPaying_);
}

std::string Menu::StepName() const {
  std::string step;
  for (const char c : EnumName(currentStep_)) {
    // An underscore goes before each capital but the first, so ShippingInformation becomes
    // "shipping_information", and "shipping_information_back_button" when the player came from a
    // later step.
    if (c >= 'A' && c <= 'Z' && !step.empty()) step += '_';
    step += c;
  }
  return ToLower(step) + (currentStep_ < previousStep_ ? "_back_button" : "");
}

void Menu::Report(const std::string& overrideStep) const {
  // Before the product is known the piece stands in for it, so the first report of PropInfo can
  // carry the piece's id.
  const std::string what = product_ ? product_->itemId : propId_;
  Analytics::SendFactsEvent("ravurer_checkout_" + (overrideStep.empty() ? StepName() : overrideStep),
                            fmt::format("{}_{}_{}", location_,
                                        ThisPlayer().hasRavurerLinked ? "signed-in" : "not-signed-in", what));
}

// ---- Buttons

void Menu::ShowButtons(const Choice& back, const Choice& next) {
  for (const Ref<Button>& button : {plainButton, goldButton, coralButton, continueButton}) {
    // A button that neither choice names is hidden, so two empty choices clear them all. If both
    // named the same one, back would win.
    const Choice* choice = button == back.button ? &back : button == next.button ? &next : nullptr;
    button->SetActive(choice != nullptr);
    if (!choice) continue;
    button->GetInChildren<CMTextUIHelper>()->SetText(choice->label);
    button->SetInteractable(choice->isOpen);
    SetTap(*button, [this, action = choice->action] {
      // Asked at the moment of the tap, since loading may have begun after the button was set up.
      if (!isBusy_) (this->*action)();
    });
  }
  // The gold button also serves for claiming and for the way to get a piece. It gets its icon just
  // when it sells for hearts, and PropInfoChoice is handed over as the back choice.
  goldButton->Child("Base/Icon")->SetActive(back.action == &Menu::BuyPropWithHearts);
}

void Menu::SetupButtons() {
  const Choice goBack{plainButton, GameText("back"), &Menu::OnBackButtonTapped};
  auto goOn = [this](const char* key, bool isOpen = true) {
    return Choice{continueButton, GameText(key), &Menu::OnContinueButtonTapped, isOpen};
  };
  // Has to come before the switch: PropInfoChoice turns it on again for a piece that can be had
  // for hearts.
  explainButton->SetActive(false);
  closeButton->SetActive(currentStep_ != Step::OrderConfirmation);
  // The notice leaves the step as it is. Its one button goes to OnBackButtonTapped, which closes
  // the notice before it thinks of steps.
  if (noticePanel->IsActiveSelf()) {
    return ShowButtons({plainButton, GameText("ok_button"), &Menu::OnBackButtonTapped}, {});
  }
  switch (currentStep_) {
    case Step::PropInfo: {
      const bool isLoading = Partner().IsGettingProducts() && !product_;
      // The claim is done and there is no real one to sell, so closing is all that is left.
      if (IsClaimShown() && !isLoading && !product_)
        return ShowButtons({}, {continueButton, GameText("gotItButton"), &Menu::OnCloseButtonTapped});
      const bool isFree = BringsTwin() && !IsClaimShown();
      // Tested in this order because a product that is still loading would otherwise pass for one
      // out of stock.
      const Choice buy = isLoading   ? goOn("loading", false)
                         : !product_ ? goOn("outOfStock_label", false)
                         : isFree    ? goOn("prop_free_with_purchase_button")
                                     : goOn("prop_buy_on_ravurer_button");
      return ShowButtons(PropInfoChoice(), buy);
    }
    case Step::ProductDetails: {
      // With accounts switched on, a player who is not linked chooses between guest and sign-in,
      // while a linked one goes on through the sign-in action. With accounts off there is a plain
      // continue.
      const bool mayLink = Partner().isAuthenticatedCheckoutEnabled;
      if (mayLink && !ThisPlayer().hasRavurerLinked) {
        return ShowButtons(
            {plainButton, GameText("ravurer_checkout_guest_checkout_label"),
             &Menu::OnGuestCheckoutButtonTapped},
            {continueButton, GameText("ravurer_checkout_sign_in_label"), &Menu::OnSignInButtonTapped});
      }
      Choice next = goOn("continue");
      if (mayLink) next.action = &Menu::OnSignInButtonTapped;
      return ShowButtons(firstStep_ == currentStep_ ? Choice() : goBack, next);
    }
    case Step::ShippingInformation:
      return ShowButtons(goBack, goOn("continue", shippingForm->IsAllInputFilled()));
    case Step::PaymentMethod:
      return ShowButtons(goBack,
                         goOn("ravurer_checkout_header_review_order", paymentForm->IsAllInputFilled()));
    case Step::ReviewOrder:
      // While an order has no answer there is no way back to change it; the button next to it asks
      // again.
      return ShowButtons(Partner().IsOrderUnanswered() ? Choice() : goBack,
                         goOn("ravurer_checkout_header_confirm_purchase"));
    case Step::OrderConfirmation:
      return ShowButtons({}, goOn("gotItButton"));
  }
}

// How the player gets it without the real one.
Menu::Choice Menu::PropInfoChoice() {
  if (IsClaimShown()) return {};
  // The first match wins. A piece standing in a garden that may be changed can be removed, and
  // this comes before the test for ownership, which would otherwise end the search.
  if (anchor_ && AnchorUI::MayChangeGarden())
    return {coralButton, GameText("prop_remove_button"), &Menu::OnRemovePropButtonTapped};
  if (propId_.empty() || PlayerProgress::IsPropOwned(propId_)) return {};
  const PropSource source = SourceOf(propId_);
  if (source == PropSource::FreeGift) return {goldButton, GameText("claimText"), &Menu::OnClaimButtonTapped};
  // A gift can be claimed anywhere, so it was dealt with above. The ways that follow are offered
  // in the shop alone.
  if (location_.find("landmark") == std::string::npos) return {};
  const Choice howTo{goldButton, GameText("prop_obtainInGame_button"), &Menu::OnHowToGetButtonTapped};
  if (source == PropSource::LoginBonus) return howTo;

  const auto& prices = StorePrices();
  const auto price = prices.find(propId_);
  // Hearts buy just the phygital pieces that have a price. For the others, HPR is the one source
  // left with something to explain.
  if (!IsPhygital(propId_) || price == prices.end()) return source == PropSource::HPR ? howTo : Choice();
  explainButton->SetActive(true);
  if (!LocalPrefsUtil::GetBool(LocalPrefsType::PHYGITAL_THREE_STEP_TUTORIAL_VIEWED)) {
    // Set before the tutorial opens, because ShowStep comes through here again, for instance when
    // the product arrives, and would open it a second time.
    LocalPrefsUtil::SetBool(LocalPrefsType::PHYGITAL_THREE_STEP_TUTORIAL_VIEWED, true);
    OnExplainTapped();
  }
  return {goldButton, FormatNumber(price->second, "N0"), &Menu::BuyPropWithHearts};
}

void Menu::OnExplainTapped() {
  ThreeStepTutorialUI::Open(ThreeStepTutorialUI::TutorialType::phygital);
}

void Menu::OnBackButtonTapped() {
  noticePanel->IsActiveSelf() ? ToggleNotice(false) : GoToPreviousStep();
}

void Menu::OnContinueButtonTapped() {
  switch (currentStep_) {
    case Step::PropInfo:
      // Left active, the claim panel would make ShowStep treat the next step as covered and hide
      // its panel.
      claimPanel->SetActive(false);
      return GoToNextStep();
    case Step::ProductDetails:
      return GoToNextStep();
    case Step::ShippingInformation:
      return SubmitShippingInformation();
    case Step::PaymentMethod:
      return SubmitPaymentMethod();
    case Step::ReviewOrder:
      return SubmitReviewOrder();
    case Step::OrderConfirmation:
      return SubmitOrderConfirmation();
  }
}

void Menu::OnRemovePropButtonTapped() {
  ShowHide(false);
  if (anchor_) anchor_->RemoveProp();
}

void Menu::ToggleNotice(bool show) {
  // Has to change before ShowStep, which reads it to choose the header, panels and buttons.
  // currentStep_ stays untouched, so closing the notice brings back the step it covered.
  noticePanel->SetActive(show);
  const std::string order = RavurerManager::LastOrder();
  lastOrderText->SetText(order.empty() ? "" : GameText("ravurer_checkout_last_order", order));
  Arrival::Of(*Owner()).Come();
  ShowStep();
}

void Menu::OpenPrivacyNotice() {
  RavurerManager::OpenPage(GameConstants::Setting("PARTNER_PRIVACY_URL"));
}

void Menu::OpenCollectionNotice() {
  RavurerManager::OpenPage(GameConstants::Setting("PARTNER_NOTICE_URL"));
}

}  // namespace casmora
