#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/crypto/Secret.h"
#include "partnerui/CheckoutForm.h"
#include "partnerui/CheckoutProduct.h"
#include "partnerui/CheckoutSummary.h"
#include "partnerui/PropClaimPanel.h"
#include "store/AnchorUI.h"
#include "ui/hud/HudPopup.h"

namespace casmora {

// Buys the real thing behind a piece of decor, in six steps: look, details, address, card, review, confirmed.
// Whoever has linked his account with the partner goes from the details to the review.
class RavurerNativeCheckoutMenuUIScript : public MenuUIScript, public HudPopup<ProductView> {
 public:
  enum class CheckoutStep {
    PropInfo,
    ProductDetails,
    ShippingInformation,
    PaymentMethod,
    ReviewOrder,
    OrderConfirmation,
  };

  void Setup(const ProductView& view) override;
  using MenuUIScript::ShowHide;
  void ShowHide(bool show, Callback animAction) override;

  // bound in the template
  void OnQuantityButtonTapped(bool isPlus);
  void OnSignUpButtonTapped();
  void OnCloseButtonTapped();
  void OnExplainTapped();
  void ToggleNotice(bool show);
  void OpenPrivacyNotice();
  void OpenCollectionNotice();

  Ref<CMTextUIHelper> headerText, loadingText, propTitleText, propDescriptionText, orderNumberText,
      lastOrderText, signUpText, realTitleText, realPriceText, signUpCaption;
  std::vector<Ref<Object>> stepPanels;  // one for each step
  Ref<Object> noticePanel, loadingPanel, pictureBox, trialNotice, lostNotice, explainButton, signUpPanel,
      realOne, links;
  Ref<UIImage> propIcon, productImage, realImage, partnerLogo;
  Ref<Button> plainButton, goldButton, coralButton, continueButton, closeButton;
  Ref<CheckoutProduct> details;
  Ref<CheckoutForm> shippingForm, paymentForm;
  Ref<CheckoutSummary> review, confirmation;
  Ref<PropClaimPanel> claimPanel;
  Rows<ProductColorToggle> colorToggles;

 protected:
  void OnCreate() override;
  void OnDisable() override;

 private:
  using Self = RavurerNativeCheckoutMenuUIScript;
  struct Choice {
    Ref<Button> button;  // none: nothing to choose on this side
    std::string label;
    void (Self::*action)() = nullptr;
    bool isOpen = true;
  };

  void SetupProp(const RavurerPropProperties& prop);
  void SetupSponsorship(const MetaDataSponsorshipRow& row);
  void ResetState();
  void PrefillFakeData();

  // Steps
  void GoToStep(CheckoutStep step);
  void ShowTurn();
  void GoToNextStep();
  void GoToPreviousStep();
  void ShowStep();
  void ShowPropInfo();
  void ShowProductDetails();
  void ShowReviewOrder();
  void ShowOrderConfirmation();
  void ShowPicture();
  void ShowColors();
  void ShowSignUp();
  void ShowLoading(const std::string& text);
  std::string StepName() const;  // for the makers
  void Report(const std::string& overrideStep = "") const;

  // Buttons
  void SetupButtons();
  void ShowButtons(const Choice& back, const Choice& next);
  Choice PropInfoChoice();
  void OnBackButtonTapped();
  void OnContinueButtonTapped();
  void OnRemovePropButtonTapped();
  void OnGuestCheckoutButtonTapped();
  void OnSignInButtonTapped();
  void OnClaimButtonTapped();
  void OnHowToGetButtonTapped();
  void BuyPropWithHearts();

  // Orders
  void SubmitShippingInformation();
  void SubmitPaymentMethod();
  void SubmitReviewOrder();
  void OnNotPlaced();
  void SubmitOrderConfirmation();
  void AuthenticatedPrepareOrder();
  void OnSignedIn();
  void OnSessionExpired();
  void SignOut();
  void OnSignedOut();
  bool Validate(CheckoutForm& form, const char* event);
  CheckoutSummary::Order Summary() const;
  bool IsLinkedOrder() const;
  bool IsClaimShown() const;
  bool BringsTwin() const;  // who buys the real one gets the piece of the game too
  void ForgetCard();
  void ShowClaim(PropSource source);
  void ShowClaimed() { ShowClaim(PropSource::FreeGift); }
  std::function<void()> Then(void (Self::*action)());
  std::function<void(const std::string&)> Again();

  std::string propId_, location_;
  Ref<AnchorUI> anchor_;  // on which the decor stands
  std::vector<std::string> productIds_, colorIds_;
  std::optional<SingleProductDataClass> product_;
  int quantity_ = 1;
  int visit_ = 0;  // answers to an earlier one come too late
  CheckoutStep firstStep_ = CheckoutStep::PropInfo, currentStep_ = firstStep_, previousStep_ = firstStep_;
  bool isGuestCheckout_ = false, isBusy_ = false, isPaying_ = false, isSigningIn_ = false,
       hasBroughtTwin_ = false;
  std::string cardEnding_;
  std::unique_ptr<WipesFreedMemory> cardIsHere_;  // from the first digit until it has gone
};

}  // namespace casmora
