#pragma once
#include "data/HouseData.h"
#include "engine/ui/Button.h"
#include "selling/ui/CMAvatarMaker.h"
#include "selling/ui/OfferMatchUIScript.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// How much less buyers give for what is still to be done in the house.
void ShowPenalty(CMTextUIHelper& label, const HouseDataInstance& house);

// One offer: who the buyers are, what they give, and how well the house suits them.
class OfferPanelUIScript : public MenuUIScript {
 public:
  static std::string FamilyName(const Offer& offer);

  using MenuUIScript::ShowHide;
  void ShowHide(bool show, Callback animAction) override;
  void ShowOffer(const HousePtr& house, const OfferPtr& offer);
  void AcceptOffer();
  void OnSkipAnimationTapped();  // to the next bar

  Ref<CMAvatarMaker> offerAvatar;
  Ref<CMTextUIHelper> newOfferName, newOfferPrice, newOfferProfit, targetOfferPrice, newOfferBonus;
  Ref<OfferMatchUIScript> budgetMatch, sizeMatch, styleMatch;
  Ref<Button> acceptOfferButton;
  Ref<Object> loadingIcon;

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  void ShowPrice(int price);
  Task ShowBonus(OfferPtr offer);
  void SetupMatchingCharacteristics(const Offer& offer);
  Task AnimateOfferMatch(size_t startStep);
  void ToggleButtons(bool enabled);

  HousePtr house_;
  size_t currentStep_ = 0;  // the bar that moves
  TaskHandle animation_;
};

}  // namespace casmora
