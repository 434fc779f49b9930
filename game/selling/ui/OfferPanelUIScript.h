#pragma once
#include "data/HouseData.h"
#include "engine/ui/Button.h"
#include "selling/ui/OfferMatchUIScript.h"
#include "ui/MenuUIScript.h"
#include "ui/menus/AvatarLook.h"

namespace casmora {

// One offer: who the buyers are, what they give, and how well the house suits them.
class OfferPanelUIScript : public MenuUIScript {
 public:
  static std::string FamilyName(const Offer& offer);

  void ShowOffer(const HousePtr& house, const OfferPtr& offer);
  void AcceptOffer();

  Ref<AvatarLook> offerAvatar;
  Ref<CMTextUIHelper> newOfferName, newOfferPrice, newOfferProfit, targetOfferPrice, newOfferBonus;
  Ref<OfferMatchUIScript> budgetMatch, sizeMatch, styleMatch;
  Ref<Button> acceptOfferButton;
  Ref<Object> loadingIcon;

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  void SetupMatchingCharacteristics(const Offer& offer);
  void ToggleButtons(bool enabled);

  HousePtr house_;
};

}  // namespace casmora
