/*
 * Declares the screens that offer decor to members: a menu with rows of tabs, a tab for a single
 * offer, and a popup for a single offer. Popup and tab each receive a GiftPropOffer through Setup
 * and have a member to hold one, while the menu owns the tabs and the controls for linking an
 * Amazon account. Popup and menu take taps through public methods; the tab keeps its claim step
 * private.
 */
#pragma once
#include <string>

#include "engine/ui/ScrollView.h"
#include "engine/ui/UIImage.h"
#include "store/Offers.h"
#include "ui/CMTextUIHelper.h"
#include "ui/Rows.h"
#include "ui/hud/HudMenuScript.h"
#include "ui/hud/HudPopup.h"
#include "ui/widgets/ImageColorHelper.h"

namespace casmora {

// A new piece of decor for members, with the way to become one.
class PrimeDropPopup : public MenuUIScript, public HudPopup<GiftPropOffer> {
 public:
  void Setup(const GiftPropOffer& offer) override;
  void OnLoginButtonTapped();
  void OnClaimButtonTapped();

  Ref<UIImage> PropImage;
  Ref<Button> LoginButton, ClaimButton;
  Ref<CMTextUIHelper> TimerText, DescriptionText, EndTimeText;

 protected:
  void OnEnable() override;
  void OnDisable() override;
  void OnUpdate() override;

 private:
  void OnLinkChanged();

  // Held by value, so the popup needn't care how long the offer passed to Setup lives.
  GiftPropOffer offer_;
};

// One of the pieces, past and future ones too.
class PrimeDropTabScript : public Component {
 public:
  // A tab is in one state at a time, so a claimed piece can't also count as expired.
  enum class State { AVAILABLE, COMING_SOON, CLAIMED, EXPIRED, UNAVAILABLE };

  void Setup(const GiftPropOffer& offer);
  void CheckAndUpdateState();
  State CurrentState() const;

  Ref<ImageColorHelper> background;
  Ref<CMTextUIHelper> headerText, dateText, noClaimText, claimLabel;
  Ref<Object> noClaimTooltip;
  Ref<UIImage> propImage, claimLook;
  SpritePtr look, memberLook;  // of the claim button
  Ref<Button> claimButton, infoButton;

 private:
  void ShowWhoMayClaim();
  void Claim();

  GiftPropOffer offer_;
};

class PrimeRewardsMenuUIScript : public HudMenuScript {
 public:
  PrimeRewardsMenuUIScript() : HudMenuScript(FLAG_UI_PRIMEREWARDS) {}
  void OnLoginButtonTapped();
  void OnLogoutButtonTapped();
  void OnProgressionRoadButtonTapped();  // where more rewards are

  Ref<ScrollView> primeDropsScrollRect;
  Rows<PrimeDropTabScript> primeDropTabs;
  Ref<Object> loginWithAmazonButton, progressionRoadTooltip;
  Ref<Button> logoutAmazonButton;
  Ref<CMTextUIHelper> primeConnectedText;

 protected:
  void OnShow() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  void Setup();
};

}  // namespace casmora
