/*
 * Draws a store item on its card and asks the store for its bill on a tap. The card keeps only the
 * item's id; Refresh looks the item up by it and hands it to the Setup that fills the widgets, so
 * price and stock can be redrawn at any time. Widgets marked optional are tested before use.
 */
#include "store/StoreItemButton.h"

#include "core/Engine.h"
#include "core/The.h"
#include "data/Offer.h"
#include "engine/assets/Assets.h"
#include "store/StoreUIScript_NoneDev.h"

namespace casmora {

DESCRIBE(StoreItemButton) {
  Field("button", &StoreItemButton::button);
  Field("IconImage", &StoreItemButton::IconImage);
  Field("TitleText", &StoreItemButton::TitleText);
  Field("DescriptionText", &StoreItemButton::DescriptionText).Optional();
  Field("AmountText", &StoreItemButton::AmountText).Optional();
  Field("PriceText", &StoreItemButton::PriceText);
  Field("heartIcon", &StoreItemButton::heartIcon);
  Field("DarkenCard", &StoreItemButton::DarkenCard).Optional();
  Field("Price", &StoreItemButton::Price).Optional();
  Field("item", &StoreItemButton::item);
}

void StoreItemButton::OnStart() {
  button->onClick.Add([this] { OnTapped(); });
}

void StoreItemButton::Setup(const std::string& itemId) {
  item = itemId;
  Refresh();
}

void StoreItemButton::Refresh() {
  if (GameRuns() && !item.empty()) Setup(FindStoreItem(item));
}

void StoreItemButton::Setup(const StoreItem& shown) {
  item = shown.id;
  Owner()->name = shown.id;
  IconImage->SetSprite(shown.icon);
  TitleText->SetText(shown.name);
  if (DescriptionText) DescriptionText->SetText(shown.description);
  // Crates come without an amount, so their card tells how many swatches are left.
  if (AmountText) AmountText->SetText(shown.amount.empty() ? shown.remaining : shown.amount);
  PriceText->SetText(shown.price);
  heartIcon->SetActive(shown.hearts.has_value());
  button->SetInteractable(shown.isForSale);
  if (Price) Price->SetEnabled(shown.isForSale);
  if (DarkenCard) DarkenCard->SetActive(!shown.isForSale);
}

void StoreItemButton::OnTapped() const {
  // Looked up again, so that the bill has the price and stock of now, not those drawn.
  StoreUIScript_NoneDev::S()->Offer(FindStoreItem(item));
}

}  // namespace casmora
