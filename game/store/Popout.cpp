/*
 * Fills the purchase pop-up from a StoreItem and locks its buttons while the purchase runs. Setup
 * unlocks them at its end, so a pop-up that was left busy can be filled again for another item.
 */
#include "store/Popout.h"

#include "core/GameConstants.h"
#include "engine/assets/Assets.h"

namespace casmora {

DESCRIBE(Popout) {
  Field("TitleText", &Popout::TitleText);
  Field("BodyText", &Popout::BodyText);
  Field("AmountText", &Popout::AmountText);
  Field("RemainingText", &Popout::RemainingText);
  Field("PriceText", &Popout::PriceText);
  Field("Icon", &Popout::Icon);
  Field("BasePackageIcon", &Popout::BasePackageIcon);
  Field("BundleItemIcon", &Popout::BundleItemIcon);
  Field("Panel", &Popout::Panel);
  Field("HeartsIcon", &Popout::HeartsIcon);
  Field("loadingIcon", &Popout::loadingIcon);
  Field("PurchaseButton", &Popout::PurchaseButton);
  Field("CloseButton", &Popout::CloseButton);
  Field("InfoButton", &Popout::InfoButton);
}

namespace {

constexpr float kTall = 808, kShort = 668;  // with and without a text

}  // namespace

void Popout::Setup(const StoreItem& item) {
  item_ = item;
  TitleText->SetText(item.name);
  Icon->SetSprite(item.icon);
  ShowPicture(*BasePackageIcon, item.basePackageIcon);
  ShowPicture(*BundleItemIcon, item.bundleItemIcon);
  PriceText->SetText(item.price);
  HeartsIcon->SetActive(item.hearts.has_value());
  InfoButton->SetActive(item.id == GameConstants::LOOTBOX_ALL);
  // The confirmation text wins over the description. With neither, the body label is hidden and
  // the panel takes its low height of 668 instead of 808; the amount and the remaining number have
  // no say in that.
  const std::string& body = item.confirmation.empty() ? item.description : item.confirmation;
  for (const auto& [label, text] :
       {std::pair{BodyText, body}, {AmountText, item.amount}, {RemainingText, item.remaining}}) {
    label->SetActive(!text.empty());
    label->SetText(text);
  }
  RectTransform::Of(Panel.Get())->SetHeight(body.empty() ? kShort : kTall);
  SetBusy(false);
}

// Hiding one button and blocking the other keeps the player from buying twice or closing the bill
// halfway.
void Popout::SetBusy(bool busy) {
  loadingIcon->SetActive(busy);
  PurchaseButton->SetActive(!busy);
  CloseButton->SetInteractable(!busy);
}

}  // namespace casmora
