#include "selling/ui/OfferPanelUIScript.h"

#include "hub/ManagerScript.h"
#include "selling/FamilyNames.h"
#include "selling/OfferManager.h"
#include "ui/ManagerUIScript.h"
#include "world/HouseManager.h"

namespace casmora {

DESCRIBE(OfferPanelUIScript) {
  Field("offerAvatar", &OfferPanelUIScript::offerAvatar);
  Field("newOfferName", &OfferPanelUIScript::newOfferName);
  Field("newOfferPrice", &OfferPanelUIScript::newOfferPrice);
  Field("newOfferProfit", &OfferPanelUIScript::newOfferProfit);
  Field("targetOfferPrice", &OfferPanelUIScript::targetOfferPrice);
  Field("newOfferBonus", &OfferPanelUIScript::newOfferBonus);
  Field("budgetMatch", &OfferPanelUIScript::budgetMatch);
  Field("sizeMatch", &OfferPanelUIScript::sizeMatch);
  Field("styleMatch", &OfferPanelUIScript::styleMatch);
  Field("acceptOfferButton", &OfferPanelUIScript::acceptOfferButton);
  Field("loadingIcon", &OfferPanelUIScript::loadingIcon);
  Action("AcceptOffer", &OfferPanelUIScript::AcceptOffer);
}

std::string OfferPanelUIScript::FamilyName(const Offer& offer) {
  auto place = std::clamp(offer.familyID, 0, static_cast<int>(familyNamePool.size()) - 1);
  return GameTextManager::GetTextStatic("buyerFamily", "{0} FAMILY", GameTextManager::GameTextType::game,
                                        familyNamePool.at(static_cast<size_t>(place)));
}

void OfferPanelUIScript::OnCreate() {
  MenuUIScript::OnCreate();
  ManagerScript::S()->offerManager->saleFailed.Add([this] { ToggleButtons(true); }, this);
}

void OfferPanelUIScript::OnUpdate() {
  if (house_ && !house_->isSelling && !IsLeaving()) ShowHide(false);
}

void OfferPanelUIScript::ShowOffer(const HousePtr& house, const OfferPtr& offer) {
  using ColorType = CMTextUIHelper::ColorType;
  house_ = house;
  offerAvatar->Show(AvatarLook::PartsOf(offer->iconCode));
  newOfferName->SetText(FamilyName(*offer));
  int profit = offer->offerValue - house->investment;
  newOfferPrice->SetTextAndColor(FormatNumber(offer->offerValue, "#,###"),
                                 profit > 0 ? ColorType::GreenText : ColorType::RedText);
  newOfferProfit->SetText(FormatNumber(profit, "N0"));
  targetOfferPrice->SetText(FormatNumber(ManagerScript::S()->offerManager->GetTargetPrice(*house), "#,###"));
  newOfferBonus->SetText(GameTextManager::GetTextStatic("offerBonus", "Booster: +{0}",
                                                        GameTextManager::GameTextType::game,
                                                        FormatNumber(offer->offerBonus, "N0")));
  newOfferBonus->SetActive(offer->offerBonus > 0);
  SetupMatchingCharacteristics(*offer);
  ToggleButtons(true);
  ShowHide(true);
}

void OfferPanelUIScript::SetupMatchingCharacteristics(const Offer& offer) {
  auto taste = ManagerScript::S()->houseManager->DetermineSaveStateCharacteristics(*house_);
  budgetMatch->SetupBudgetMatch(offer.jobCharacteristics, house_->averageBudget);
  sizeMatch->SetupSizeMatch(offer.familySizeCharacteristics, house_->familyStyle, taste.sizeScore);
  styleMatch->SetupStyleMatch(offer.aestheticsCharacteristics, house_->stagingStyle,
                              taste.stagingStyleCounters);
}

void OfferPanelUIScript::ToggleButtons(bool enabled) {
  acceptOfferButton->SetInteractable(enabled);
  loadingIcon->SetActive(!enabled);
}

void OfferPanelUIScript::AcceptOffer() {
  ManagerUIScript::S()->PlaySound_Select();
  ToggleButtons(false);
  ManagerScript::S()->offerManager->AcceptOffer();
}

}  // namespace casmora
