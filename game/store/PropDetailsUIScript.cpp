/*
 * Shows one piece of decor in a popup and carries out what the player chooses there: buy it for
 * hearts, remove or swap it in the garden, or visit the shop that sells the real product. Setup
 * must run first, since it stores the id and the anchor that the tap handlers use later. Name,
 * shop address, stars and ratings come from text keys built on the id, with the prop's own
 * component as fallback for the two numbers. Buying goes through the server, and its answer
 * updates the balance and closes the popup.
 */
#include "store/PropDetailsUIScript.h"

#include "backend/operations/Purchaser.h"
#include "core/Engine.h"
#include "core/The.h"
#include "data/HousePtr.h"
#include "engine/platform/Outside.h"
#include "hub/Balances.h"
#include "hub/Pictures.h"
#include "hub/PlayerProgress.h"
#include "liveops/Analytics.h"
#include "progression/Rewards.h"
#include "store/AnchorProperties.h"
#include "store/AnchoredPropSystem.h"
#include "store/StorePrices.h"
#include "ui/Dialogs.h"

namespace casmora {

DESCRIBE(PurchasablePropProperties) {
  Field("Stars", &PurchasablePropProperties::Stars);
  Field("Ratings", &PurchasablePropProperties::Ratings);
  Field("IsAmazonsChoice", &PurchasablePropProperties::IsAmazonsChoice);
}

DESCRIBE(PropDetailsUIScript) {
  Field("headerText", &PropDetailsUIScript::headerText);
  Field("titleText", &PropDetailsUIScript::titleText);
  Field("ratingsText", &PropDetailsUIScript::ratingsText);
  Field("descriptionText", &PropDetailsUIScript::descriptionText);
  Field("priceText", &PropDetailsUIScript::priceText);
  Field("propImage", &PropDetailsUIScript::propImage);
  Field("amazonsChoiceImage", &PropDetailsUIScript::amazonsChoiceImage);
  Field("starImage", &PropDetailsUIScript::starImages);
  Field("starsPanel", &PropDetailsUIScript::starsPanel);
  Field("amazonButton", &PropDetailsUIScript::amazonButton);
  Field("ravurerButton", &PropDetailsUIScript::ravurerButton);
  Field("removeButton", &PropDetailsUIScript::removeButton);
  Field("swapButton", &PropDetailsUIScript::swapButton);
  Field("buyButton", &PropDetailsUIScript::buyButton);
  Action("OnViewButtonTapped", &PropDetailsUIScript::OnViewButtonTapped);
  Action("OnRemoveButtonTapped", &PropDetailsUIScript::OnRemoveButtonTapped);
  Action("OnSwapButtonTapped", &PropDetailsUIScript::OnSwapButtonTapped);
  Action("OnBuyButtonTapped", &PropDetailsUIScript::OnBuyButtonTapped);
}

namespace {

// Empty when the tables have none.
std::string TextOf(const std::string& propId, const char* ending) {
  // Only the text key is in lower case: "Bench" gives "prop_bench_name", while prices and
  // ownership are looked up under the id as it stands.
  const std::string key = "prop_" + ToLower(propId) + ending;
  return GameTexts::TextExists(key) ? GameText(key) : "";
}

}  // namespace

PropVendor PurchasablePropProperties::GetPropVendor(const std::string& propId) {
  // A missing text gives an empty address, which matches neither shop and so ends as None, as does
  // the address of any other shop.
  const std::string address = TextOf(propId, "_url");
  return address.find("amazon.") != std::string::npos    ? PropVendor::Amazon
         : address.find("ravurer.") != std::string::npos ? PropVendor::Ravurer
                                                         : PropVendor::None;
}

void PropDetailsUIScript::Setup(const PropView& view) {
  propId_ = view.prop->ID;
  isInGarden_ = view.location == "decor-menu";
  // Null when the prop doesn't stand on an anchor, as in a store. The checks below use that to
  // tell a placed prop from one on offer.
  anchor_ = view.prop->GetInParents<AnchorUI>();
  const std::string header = TextOf(propId_, "_header");
  headerText->SetText(header.empty() ? GameText("prop_general_header") : header);
  titleText->SetText(TextOf(propId_, "_name"));
  descriptionText->SetText(TextOf(propId_, "_description"));
  SpritePtr picture = Pictures::GetTechTreeIcons(propId_ + "_icon");
  propImage->SetSprite(picture ? picture : Assets::FindSprite("UI/Sprites/Misc/icon_props"));
  const bool isOnOwnLawn = anchor_ && AnchorUI::MayChangeGarden();
  removeButton->SetActive(isOnOwnLawn);
  // isOnOwnLawn comes first because it proves that anchor_ isn't null before it is dereferenced.
  // Without other choices for the anchor there is nothing to swap to.
  swapButton->SetActive(isOnOwnLawn && !AnchorMenu::ChoicesFor(*anchor_->Get<AnchorProperties>()).empty());

  const auto& prices = StorePrices();
  auto price = prices.find(propId_);
  const bool isForSale = price != prices.end() && !anchor_ && !PlayerProgress::IsPropOwned(propId_);
  buyButton->SetActive(isForSale);
  // The popup is reused, and OnBuyButtonTapped leaves the button disabled after a purchase.
  buyButton->SetInteractable(true);
  if (isForSale) priceText->SetText(FormatNumber(price->second, "N0"));
  ShowProduct(view.prop->Get<PurchasablePropProperties>());
}

void PropDetailsUIScript::ShowProduct(const PurchasablePropProperties* product) {
  // Being on sale takes both the component and an address. When it is false, product may be null,
  // and the values below are chosen so that product is never touched.
  const bool isOnSale = product && !TextOf(propId_, "_url").empty();
  const PropVendor vendor = isOnSale ? PurchasablePropProperties::GetPropVendor(propId_) : PropVendor::None;
  // A text that is missing or isn't a number falls back to the component's value.
  const float stars = isOnSale ? ParseNumber<float>(TextOf(propId_, "_stars")).value_or(product->Stars) : 0;
  const int ratings = isOnSale ? ParseNumber<int>(TextOf(propId_, "_reviews")).value_or(product->Ratings) : 0;
  starsPanel->SetActive(stars > 0);
  // Each image gets what remains after those before it: 3.5 stars give 3.5, 2.5, 1.5, 0.5 and then
  // -0.5. This relies on the image treating values above 1 as full and below 0 as empty.
  for (size_t i = 0; i < starImages.size(); ++i) starImages[i]->SetFillAmount(stars - static_cast<float>(i));
  ratingsText->SetActive(ratings > 0);
  ratingsText->SetText(FormatText(GameText("prop_ratings_detail"), {FormatNumber(ratings, "N0")}));
  amazonsChoiceImage->SetActive(vendor == PropVendor::Amazon && product->IsAmazonsChoice);
  amazonButton->SetActive(vendor == PropVendor::Amazon);
  ravurerButton->SetActive(vendor == PropVendor::Ravurer);
  if (vendor != PropVendor::None) Report("_prop_details");
}

void PropDetailsUIScript::Report(const char* step) const {
  // The vendor becomes the start of the event's name, as in "amazon_prop_details" or
  // "amazon_prop_cta".
  const auto vendor = std::string(EnumName(PurchasablePropProperties::GetPropVendor(propId_)));
  Analytics::SendFactsEvent(ToLower(vendor) + step, propId_);
}

void PropDetailsUIScript::OnViewButtonTapped() {
  Report("_prop_cta");
  Outside::Ask(Service::OpenAddress, {{"address", TextOf(propId_, "_url")}});
}

void PropDetailsUIScript::OnRemoveButtonTapped() {
  ShowHide(false);
  if (anchor_) anchor_->RemoveProp();
}

void PropDetailsUIScript::OnSwapButtonTapped() {
  // The menu opens from the callback of hiding, with its own copy of the anchor, because anchor_
  // changes if the popup is set up for another prop meanwhile.
  ShowHide(false, [anchor = anchor_] {
    if (anchor) anchor->OpenMenu();
  });
}

// ---- For hearts

void PropDetailsUIScript::OnBuyButtonTapped() {
  // With a price of 300 and 180 hearts, 120 are missing and the dialog gets that number. At 300
  // hearts or more the result is zero or below and the purchase goes on. The prop must have a
  // price, which Setup ensures by showing the button only then.
  const int64_t missing = StorePrices().at(propId_) - Balances::Hearts();
  if (missing > 0) return Dialogs::ShowDialogAbout(DialogType::Blood, missing);
  // Keeps a second tap from buying again while the server answers.
  buyButton->SetInteractable(false);
  CloudStorageDataManager::CM_BuyItemWithHearts(
      propId_, [self = Ref(this), id = propId_](const JSONObject& answer) {
        // Balance and reward are taken before the check of the popup, as the purchase counts even
        // if the popup is gone by now.
        Balances::Take(answer.Object("virtualCurrency"));
        const bool isBought = !CollectReward(answer.Object("returnReward")).empty();
        // The popup may have been destroyed or show another prop since; then it must not be
        // closed.
        if (!self || self->propId_ != id) return;
        // In the garden the player sees at once that it is his.
        auto tell = [id] { AnchoredPropSystem::ShowPropClaimedPopup(id); };
        self->ShowHide(false, isBought && !self->isInGarden_ ? Callback(tell) : Callback());
      });
}

}  // namespace casmora
