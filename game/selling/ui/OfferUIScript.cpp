#include "selling/ui/OfferUIScript.h"

#include "core/GameUtility.h"
#include "hub/AudioManager.h"
#include "hub/ManagerScript.h"
#include "selling/ui/OfferPanelUIScript.h"
#include "store/AdvertisementManager.h"
#include "ui/ManagerUIScript.h"

namespace casmora {

DESCRIBE(OfferCard) {
  Field("ActiveCard", &OfferCard::ActiveCard);
  Field("avatar", &OfferCard::avatar);
  Field("familyName", &OfferCard::familyName);
  Field("price", &OfferCard::price);
  Field("button", &OfferCard::button);
}
DESCRIBE(OfferUIScript) {
  Field("targetPrice", &OfferUIScript::targetPrice);
  Field("aboveTarget", &OfferUIScript::aboveTarget);
  Field("newNextOfferTime", &OfferUIScript::newNextOfferTime);
  Field("listingTime", &OfferUIScript::listingTime);
  Field("bloodRushCost", &OfferUIScript::bloodRushCost);
  Field("offer", &OfferUIScript::offers);
  Field("rushRenovationButtonObject", &OfferUIScript::rushRenovationButtonObject);
  Field("adRushRenovationButtonObject", &OfferUIScript::adRushRenovationButtonObject);
  Action("BuyOfferInstantly", &OfferUIScript::BuyOfferInstantly);
  Action("WatchVideoForOffer", &OfferUIScript::WatchVideoForOffer);
}

namespace {

OfferManager& Offers() {
  return *ManagerScript::S()->offerManager;
}

}  // namespace

void OfferCard::Show(const Offer& offer, int targetPrice) {
  using ColorType = CMTextUIHelper::ColorType;
  avatar->Show(AvatarLook::PartsOf(offer.iconCode));
  familyName->SetText(OfferPanelUIScript::FamilyName(offer));
  price->SetTextAndColor(FormatNumber(offer.offerValue, "#,###"), offer.offerValue >= targetPrice
                                                                      ? ColorType::GreenText
                                                                      : ColorType::DarkOrangeOfferPrice);
}

void OfferUIScript::Setup(const HouseOnSale& content) {
  house_ = content.house;
  shown_.clear();
  targetPrice->SetText(FormatNumber(Offers().GetTargetPrice(*house_), "#,###"));
  ShowOffers();
  ShowTimes();
}

void OfferUIScript::OnUpdate() {
  if (!house_ || IsLeaving()) return;
  if (!house_->isSelling) return ShowHide(false);  // sold, or nobody wanted it in time
  if (house_->offers != shown_) {
    AudioManager::Play(AudioManager::UISoundType::OFFER_ADDED);
    ShowOffers();
  }
  ShowTimes();
}

void OfferUIScript::ShowOffers() {
  const std::vector<OfferPtr> before = std::exchange(shown_, house_->offers);
  const int target = Offers().GetTargetPrice(*house_);
  offers.Fill(OfferManager::BIDDING_WAR_MAX_TOTAL_OFFERS, [&](OfferCard& card, size_t place) {
    card.Owner()->name = fmt::format("Offer{}", place);
    card.ActiveCard->SetActive(place < shown_.size());
    if (place >= shown_.size()) return;
    const OfferPtr& offer = shown_[place];
    card.Show(*offer, target);
    bool isNew = !before.empty() && std::ranges::find(before, offer) == before.end();
    if (isNew) card.ActiveCard->Get<CMAnimUIObjectScript>()->PlayObjectAppearAnim();
    SetTap(*card.button, [this, offer] {
      ManagerUIScript::S()->PlaySound_Click();
      ManagerUIScript::S()->menus->GetPopup<OfferPanelUIScript>("UI/OfferPanel")->ShowOffer(house_, offer);
    });
  });
  auto count =
      std::ranges::count_if(shown_, [&](const OfferPtr& offer) { return offer->offerValue >= target; });
  aboveTarget->SetText(std::to_string(count));
}

void OfferUIScript::ShowTimes() {
  const ManagerScript& hub = *ManagerScript::S();
  auto left = [&](uint64_t moment) {
    return GameUtility::FormatTimeWithSeconds(moment > hub.currentTime ? moment - hub.currentTime : 0);
  };
  newNextOfferTime->SetText(left(house_->offerSchedule.offerReleaseTime));
  listingTime->SetText(left(house_->listExpiration));
  bloodRushCost->SetText(std::to_string(OfferManager::BloodRushCost(*house_)));
  bool isFree = !Offers().IsRushing() && !Offers().IsSelling();
  rushRenovationButtonObject->SetInteractable(isFree);
  adRushRenovationButtonObject->SetInteractable(
      isFree && !hub.advertisementManager->AdCapReached(AdvertisementManager::kOffers));
}

void OfferUIScript::BuyOfferInstantly() {
  Offers().BuyOfferInstantly();
}
void OfferUIScript::WatchVideoForOffer() {
  Offers().WatchVideoForOffer();
}

}  // namespace casmora
