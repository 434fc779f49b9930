/*
 * Fills two offer pop-ups and carries out the player's choice, one for packages in real money and
 * one for offers in hearts. Setup puts the offer on the screen and keeps what a later tap needs. A
 * tap closes the pop-up first. Where the store has to open, that waits for the callback at the end
 * of closing, while a plain package goes straight to the TransactionManager.
 */
#include "store/OfferPopups.h"

#include "core/Engine.h"
#include "core/GameText.h"
#include "core/The.h"
#include "data/Offer.h"
#include "engine/assets/Assets.h"
#include "hub/ShopTables.h"
#include "store/ShopOffers.h"
#include "store/StoreOfferManager.h"
#include "store/StoreUIScript_NoneDev.h"
#include "store/TransactionManager.h"
#include "ui/Rows.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {

DESCRIBE(LimitedTimeOfferPopup) {
  Field("TitleText", &LimitedTimeOfferPopup::TitleText);
  Field("offerUI", &LimitedTimeOfferPopup::offerUI);
}

DESCRIBE(DealPopup) {
  Field("TitleText", &DealPopup::TitleText);
  Field("DescriptionText", &DealPopup::DescriptionText);
  Field("PriceText", &DealPopup::PriceText);
  Field("MainImage", &DealPopup::MainImage);
  Action("NotNowButtonTapped", &DealPopup::NotNowButtonTapped);
  Action("PreviewButtonTapped", &DealPopup::PreviewButtonTapped);
}

namespace {

constexpr int kWholeStore = -2, kStagingShelf = 4;

}  // namespace

// ---- For real money

void LimitedTimeOfferPopup::OnCreate() {
  MenuUIScript::OnCreate();
  if (!GameRuns()) return;
  StoreOfferManager& store = The<StoreOfferManager>();
  store.changed.Add(
      [this, &store] {
        // Once the offer has stopped running, the pop-up must not stay open to sell it. One that
        // is already closing is left alone.
        if (!IsLeaving() && !store.IsRunning(offerUI->Offer())) ShowHide(false);
      },
      this);
}

void LimitedTimeOfferPopup::Setup(const LimitedTimeOffer& offer) {
  const bool isBonus = offer.valueType == LimitedTimeOffer::Value::Bonus;
  TitleText->SetText(isBonus ? GameText("limitedTimeOfferBonusPopup_header")
                             : GameText("limitedTimeOfferDiscountPopup_header"));
  offerUI->Setup(offer);
  SetTap(*offerUI->button, [this] { PurchaseLimitedTimeOffer(); });
}

void LimitedTimeOfferPopup::PurchaseLimitedTimeOffer() {
  // A second tap during closing would otherwise start a second purchase.
  if (IsLeaving()) return;
  // A copy, because the callback below runs when the pop-up has closed and shouldn't reach back
  // into offerUI.
  const LimitedTimeOffer offer = offerUI->Offer();
  // Bundles aren't bought from here: the store opens and puts the offer's item forward.
  if (The<ShopTables>().bundlePackages.contains(offer.packageId)) {
    return ShowHide(false, [offer] {
      Hud::ToggleStore(kWholeStore);
      StoreUIScript_NoneDev::S()->Offer(ItemOf(offer));
    });
  }
  ShowHide(false);
  The<TransactionManager>().PurchaseProduct(offer.packageId, offer.offerId,
                                            TransactionManager::PurchaseSource::POPUP);
}

// ---- For hearts

void DealPopup::OnCreate() {
  MenuUIScript::OnCreate();
  BlockBackButton();  // the player looks at it once, and chooses
}

void DealPopup::Setup(const ShopOffer& offer) {
  skill_ = offer.currentOffer;
  TitleText->SetText(GetTitleText(offer));
  DescriptionText->SetText(GetDescriptionText(offer));
  MainImage->SetSprite(GetStoreCardImage(offer));
  // An offer without a price leaves the label as it was.
  if (auto price = GetPrice(offer)) PriceText->SetText(FormatNumber(price->hearts, "N0"));
}

void DealPopup::PreviewButtonTapped() {
  ShowHide(false, [skill = skill_] {
    Hud::ToggleStore(kStagingShelf, skill);
    Hud::SetDoingAction(true);  // nothing else comes up while the player looks around
  });
}

}  // namespace casmora
