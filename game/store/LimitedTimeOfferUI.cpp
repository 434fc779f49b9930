/*
 * Fills a card or pop-up with one offer and keeps its remaining time current. Setup() gathers
 * texts, pictures and colours from the functions for offers and from the store item made of the
 * offer. It also keeps a copy of the offer, from which OnUpdate() refreshes the timer about once a
 * second. The other parts change only when Setup() is called again.
 */
#include "store/LimitedTimeOfferUI.h"

#include "engine/assets/Assets.h"
#include "progression/RewardDescription.h"
#include "store/LimitedTimeOffers.h"
#include "store/StoreItem.h"

namespace casmora {

DESCRIBE(LimitedTimeOfferUI) {
  Field("BackgroundImage", &LimitedTimeOfferUI::BackgroundImage);
  Field("DarkBackgroundImage", &LimitedTimeOfferUI::DarkBackgroundImage).Optional();
  Field("IconImage", &LimitedTimeOfferUI::IconImage);
  Field("BasePackageIconImage", &LimitedTimeOfferUI::BasePackageIconImage);
  Field("BundleItemIconImage", &LimitedTimeOfferUI::BundleItemIconImage);
  Field("TitleText", &LimitedTimeOfferUI::TitleText);
  Field("DescriptionText", &LimitedTimeOfferUI::DescriptionText);
  Field("AmountText", &LimitedTimeOfferUI::AmountText);
  Field("content", &LimitedTimeOfferUI::contents);
  Field("TimerText", &LimitedTimeOfferUI::TimerText);
  Field("PriceText", &LimitedTimeOfferUI::PriceText);
  Field("PurchasesLeftText", &LimitedTimeOfferUI::PurchasesLeftText);
  Field("SavingText", &LimitedTimeOfferUI::SavingText);
  Field("Sticker", &LimitedTimeOfferUI::Sticker);
  Field("button", &LimitedTimeOfferUI::button);
}

void LimitedTimeOfferUI::Setup(const LimitedTimeOffer& offer) {
  offer_ = offer;
  const StoreItem item = ItemOf(offer);
  const OfferColors colors = GetColors(offer);
  BackgroundImage->SetColor(colors.light);
  // This picture is optional in the layout, so it may be missing.
  if (DarkBackgroundImage) DarkBackgroundImage->SetColor(colors.dark);
  IconImage->SetSprite(item.icon);
  ShowPicture(*BasePackageIconImage, item.basePackageIcon);
  ShowPicture(*BundleItemIconImage, item.bundleItemIcon);
  TitleText->SetText(item.name);
  DescriptionText->SetText(item.confirmation);
  const std::vector<RewardTitleData> bundle = GetContents(offer);
  contents.Fill(bundle, [](ExtraReward& row, const RewardTitleData& reward) {
    row.icon->SetSprite(GetRewardIcon(reward));
    row.amount->SetText(GetRewardText(reward).amountLabel);
  });
  // A bundle lists its contents in rows, so the single amount is blanked; setting it either way
  // also clears what an earlier offer left behind.
  AmountText->SetText(bundle.empty() ? item.amount : "");
  PriceText->SetText(item.price);
  PurchasesLeftText->SetText(item.remaining);
  const std::string saving = GetSavingText(offer);
  // Without a saving the text is empty, and the sticker is hidden so that no bare badge remains.
  Sticker->SetActive(!saving.empty());
  SavingText->SetText(saving);
  button->SetInteractable(item.isForSale);
  // Shows the time at once instead of leaving the old text for up to a second.
  UpdateTimer();
}

void LimitedTimeOfferUI::OnUpdate() {
  timer_ += Clock::Delta();
  if (timer_ >= 1) UpdateTimer();
}

void LimitedTimeOfferUI::UpdateTimer() {
  // The count restarts from zero rather than keeping the remainder, so a refresh at 1.02 seconds
  // drops the 0.02. That suits a display, as the time left is computed anew from the clock.
  timer_ = 0;
  // Before Setup() has supplied an offer the id is empty, and the text is left alone.
  if (!offer_.offerId.empty()) TimerText->SetText(GetDurationFormatted(offer_));
}

}  // namespace casmora
