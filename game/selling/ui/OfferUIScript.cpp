/*
 * Drives the window that lists the offers for a house on sale. Setup() takes the house and hands
 * it to the OfferShow, which from then on announces changes: a changed list of offers redraws
 * meter, cards and header, and a won war opens the buyers' panel. Clocks, prices of a rush and
 * buttons don't wait for such news; OnUpdate() refreshes them on each frame and closes the window
 * once the house is no longer on sale. What the player can start here goes through OfferManager,
 * and only while IsCalm() holds.
 */
#include "selling/ui/OfferUIScript.h"

#include "core/Cities.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "engine/assets/Assets.h"
#include "engine/ui/Arrival.h"
#include "hub/Place.h"
#include "renovation/RenovationChecklist.h"
#include "selling/OfferManager.h"
#include "selling/ui/OfferPanelUIScript.h"
#include "store/AdvertisementManager.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "ui/ButtonSounds.h"
#include "ui/Dialogs.h"
#include "ui/hud/Menus.h"
#include "world/HouseMarket.h"

namespace casmora {

DESCRIBE(OfferUIScript) {
  Field("show", &OfferUIScript::show);
  Field("meter", &OfferUIScript::meter);
  Field("targetPrice", &OfferUIScript::targetPrice);
  Field("newNextOfferTime", &OfferUIScript::newNextOfferTime);
  Field("listingTime", &OfferUIScript::listingTime);
  // The quoted names are separate from the members' own: "bloodRushCost" is bound to
  // heartsRushCost, so renaming a member is no reason to touch its string.
  Field("bloodRushCost", &OfferUIScript::heartsRushCost);
  Field("buyersLeft", &OfferUIScript::buyersLeft);
  Field("adRushRenovationButtonObject", &OfferUIScript::adRushRenovationButtonObject);
  Field("NextOfferPanelWarInProgressGroup", &OfferUIScript::NextOfferPanelWarInProgressGroup);
  Field("NextOfferPanelWarEndGroup", &OfferUIScript::NextOfferPanelWarEndGroup);
  Field("speedUpBiddingWarButtonObject", &OfferUIScript::speedUpBiddingWarButtonObject);
  Field("skipBiddingWarButtonObject", &OfferUIScript::skipBiddingWarButtonObject);
  Field("warResult", &OfferUIScript::warResult);
  Field("closeOfferUIButton", &OfferUIScript::closeOfferUIButton);
  Field("roof", &OfferUIScript::roof);
  Field("HouseRenovationStars", &OfferUIScript::HouseRenovationStars);
  Field("title", &OfferUIScript::title);
  Action("BuyOfferInstantly", &OfferUIScript::BuyOfferInstantly);
  Action("WatchVideoForOffer", &OfferUIScript::WatchVideoForOffer);
  Action("StopListing", &OfferUIScript::StopListing);
}

namespace {

using Status = BiddingWar::Status;

OfferManager& Offers() {
  return The<OfferManager>();
}
OfferPanelUIScript& Panel() {
  return *Hud::GetPopup<OfferPanelUIScript>("UI/OfferPanel");
}

}  // namespace

void OfferUIScript::OnCreate() {
  MenuUIScript::OnCreate();
  show->offersChanged.Add([this] { ShowOffers(); }, this);
  show->warWon.Add(
      [this](const OfferPtr& offer) {
        if (Panel().IsLeaving()) ShowOfferPanel(offer);  // he may have opened it himself
      },
      this);
}

// The order matters: ShowHouse() reads the checklist's stars, so the checklist has to know the
// house first. The last call fills in the clocks, so they needn't wait for the next update.
void OfferUIScript::Setup(const HouseOnSale& content) {
  house_ = content.house;
  Checklist().Setup(house_);  // for its stars
  ShowHouse();
  show->Begin(house_);
  ShowNextOfferPanel();
}

void OfferUIScript::ShowHouse() {
  // With 2 stars, Star0 and Star1 are filled and Star2 stays empty.
  for (int star = 0; star < 3; ++star)
    HouseRenovationStars->Child(fmt::format("Star{}/Full", star))->SetActive(star < Checklist().Stars());
  targetPrice->SetText(FormatNumber(Offers().GetTargetPrice(*house_), "#,###"));
}

void OfferUIScript::OnUpdate() {
  // Until Setup() has given it a house there is nothing to show, and a window on its way out must
  // not be told to leave again.
  if (!house_ || IsLeaving()) return;
  // Lessons stop here: the clock stands at zero, and neither the closing below nor the buttons are
  // touched.
  if (InGameTutorialMainManager::IsInLesson())
    return newNextOfferTime->SetText(GameUtility::FormatTimeWithSeconds(0));
  const bool isOnTop = Panel().IsLeaving();
  // While the buyers' panel is open the window stays behind it, even if the house is already sold,
  // and follows once the panel leaves.
  if (!house_->isSelling && isOnTop) return ShowHide(false);          // sold, or nobody wanted it in time
  closeOfferUIButton->SetActive(isOnTop && !show->IsKnockingDown());  // the buyers' panel has its own
  ShowNextOfferPanel();
}

void OfferUIScript::ShowOffers() {
  // How many offers above the target price start a war depends on the city, so it is asked anew
  // for this house.
  const int needed = Offers().war.GetOfferAboveTargetPriceCondition(Place::GetCityId(*house_));
  meter->Show(show->CountFrom(Offers().GetTargetPrice(*house_)), needed,
              house_->biddingWarCurrentStatus != Status::PreWar && show->IsUpToDate());
  buyersLeft->SetText(std::to_string(house_->offers.size()));
  ShowWar();
  show->grid->ForEach([this](OfferCard& card) {
    // The card is asked for its offer at the tap, not here, so the panel opens with what the card
    // holds by then.
    SetTap(*card.button, [this, &card] {
      if (show->MayOpen(card)) ShowOfferPanel(card.GetOffer());
    });
  });
}

void OfferUIScript::ShowWar() {
  using ColorType = CMTextUIHelper::ColorType;
  const Status status = house_->biddingWarCurrentStatus;
  // WillEnterWar doesn't count yet: header, margins and colour change only when the war is on, and
  // stay so at its end.
  const bool isWar = status == Status::AtWar || status == Status::WarEnd;
  roof->SetSprite(Assets::FindSprite(isWar ? "UI/Sprites/UI/header_gold" : "UI/Sprites/UI/header_teal"));
  constexpr float kBesideFlames = 540, kBesideButton = 130;
  RectTransform& place = *RectTransform::Of(*title);
  const float margin = isWar ? kBesideFlames : kBesideButton;
  // The left edge moves in by the margin and the right edge by the same amount, so the title keeps
  // its centre: 540 on both sides in a war, 130 otherwise. The heights are passed through
  // unchanged.
  place.SetOffsetMin({margin, place.OffsetMin().y});
  place.SetOffsetMax({-margin, place.OffsetMax().y});
  // A negative id would become a huge index and make at() throw, so it falls back to the first
  // city.
  const auto city = static_cast<size_t>(std::max(Place::GetCityId(*house_), 0));
  // A decided war is asked for first, because the status may still say that there is a war.
  title->SetTextAndColor(show->IsDecided() ? GameText("biddingWarWon_header")
                         : isWar           ? GameText("biddingWar_header")
                                 : GameText(Cities::cityNameIds.at(city)) + " - " + GameText("offers_header"),
                         isWar ? ColorType::DarkBrownText : ColorType::WhiteText_Outline);
}

void OfferUIScript::ShowOfferPanel(const OfferPtr& offer) {
  PlaySound_Click();
  Panel().ShowOffer(house_, offer);
}

void OfferUIScript::ShowNextOfferPanel() {
  const Status status = house_->biddingWarCurrentStatus;
  NextOfferPanelWarInProgressGroup->SetActive(!BiddingWar::HasBegun(*house_));
  NextOfferPanelWarEndGroup->SetActive(status == Status::AtWar);
  warResult->SetActive(status == Status::WillEnterWar || status == Status::WarEnd);
  speedUpBiddingWarButtonObject->SetActive(!show->IsFast());
  skipBiddingWarButtonObject->SetActive(show->IsFast());
  // The times are unsigned, so a moment that has passed must give 0 here; subtracting would wrap
  // around to an enormous time.
  auto left = [&](uint64_t moment) {
    return GameUtility::FormatTimeWithSeconds(moment > GameClock::Now() ? moment - GameClock::Now() : 0);
  };
  newNextOfferTime->SetText(left(house_->offerSchedule.offerReleaseTime));
  listingTime->SetText(left(house_->listExpiration));
  heartsRushCost->SetText(std::to_string(OfferManager::HeartsRushCost(*house_)));
  adRushRenovationButtonObject->SetInteractable(
      !The<AdvertisementManager>().AdCapReached(AdvertisementManager::kOffers));
}

// The gate for what the player starts in this window. A war that has begun, a rush under way or a
// sale under way closes it, as does a house that is off the market.
bool OfferUIScript::IsCalm() const {
  return house_->isSelling && !BiddingWar::HasBegun(*house_) && !Offers().IsRushing() &&
         !Offers().IsSelling();
}

void OfferUIScript::StopListing() {
  if (!IsCalm()) return;
  auto stop = [this] {
    // Time goes on while the question is open. A war may have begun or the house may have been
    // sold before the player says yes, so the answer is checked again.
    if (!IsCalm()) return;
    StopListingHouse(Place::GetCityId(*house_), *house_);
  };
  Dialogs::CreateGenericDialog(GameText("stopListing_header"), GameText("stopListing_body"), GameText("yes"),
                               WhileAlive(this, stop), Assets::FindSprite("UI/Sprites/HUD/sell"), true, true,
                               GameText("no"));
}

void OfferUIScript::BuyOfferInstantly() {
  if (!IsCalm()) return;
  Arrival::Of(*NextOfferPanelWarInProgressGroup).Come();  // a double tap doesn't pay for two buyers
  show->Hurry();
  Offers().BuyOfferInstantly();
}
void OfferUIScript::WatchVideoForOffer() {
  if (IsCalm()) Offers().WatchVideoForOffer();
}

}  // namespace casmora
