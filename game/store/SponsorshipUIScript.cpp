/*
 * Presents sponsors: a panel about a landmark or a material's brand, and a banner that leads to
 * that panel or to the details of a prop. One of the panel's two setup methods fills texts and
 * pictures and picks what the action button offers. A null material_ marks a landmark, and the tap
 * handler relies on that to choose page, events and follow-up. For materials that the partner shop
 * sells, the panel first asks for the products and settles the button when the answer arrives.
 */
#include "store/SponsorshipUIScript.h"

#include <map>

#include "core/Engine.h"
#include "core/StringExtensions.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "hub/Catalogue.h"
#include "hub/Pictures.h"
#include "liveops/Analytics.h"
#include "partnershop/RavurerManager.h"
#include "progression/MissionSteps.h"
#include "store/AnchoredPropSystem.h"
#include "store/StoreItem.h"
#include "ui/Rows.h"
#include "ui/hud/Menus.h"
#include "ui/hud/SceneScreen.h"
#include "ui/menus/WebPageUIScript.h"

namespace casmora {

DESCRIBE(SponsorshipUIScript) {
  Field("NameText", &SponsorshipUIScript::NameText);
  Field("DescriptionText", &SponsorshipUIScript::DescriptionText);
  Field("LogoImage", &SponsorshipUIScript::LogoImage);
  Field("BrandImage", &SponsorshipUIScript::BrandImage).Optional();
  Field("actionButton", &SponsorshipUIScript::actionButton);
  Field("actionText", &SponsorshipUIScript::actionText);
  Action("OpenSponsorshipLink", &SponsorshipUIScript::OpenSponsorshipLink);
}

DESCRIBE(SponsorshipBannerUIScript) {
  Field("button", &SponsorshipBannerUIScript::button);
  Field("brandIcon", &SponsorshipBannerUIScript::brandIcon);
  Field("brandText", &SponsorshipBannerUIScript::brandText);
  Field("sponsorBrandIcon", &SponsorshipBannerUIScript::sponsorBrandIcon);
  Field("detailIcon", &SponsorshipBannerUIScript::detailIcon);
}

namespace {

SpritePtr LogoOf(const std::string& brand) {
  return brand.empty() ? nullptr : Pictures::GetTechTreeIcons("sponsor_" + brand);
}

RavurerManager& Partner() {
  return The<RavurerManager>();
}

bool IsSoldByPartner(const MetaDataSponsorshipRow& row) {
  // The list may hold empty ids, so its size alone doesn't tell whether there is a product.
  const bool hasProducts = std::ranges::any_of(row.productIDs, [](const auto& id) { return !id.empty(); });
  // Without native checkout or the product popup's template the material counts as not sold, and
  // the button falls back to the web page.
  return hasProducts && Partner().isNativeCheckoutEnabled && Hud::TemplateExists(kPopupFor<ProductView>);
}

}  // namespace

// ---- The panel

void SponsorshipUIScript::Fill(const std::string& textKey, const std::string& otherwise) {
  // Each text falls back on its own: a brand without a "_name" text shows its raw name, a landmark
  // shows none. An empty url_ later hides the action button.
  auto text = [&](const char* ending, const std::string& fallback) {
    return GameTexts::TextExists(textKey + ending) ? GameText(textKey + ending) : fallback;
  };
  NameText->SetText(text("_name", otherwise));
  DescriptionText->SetText(text("_description", ""));
  url_ = text("_url", "");
}

void SponsorshipUIScript::SetupLandmark(const std::string& landmarkName) {
  const std::string key = ToLower(landmarkName);
  material_ = nullptr;
  // Keeps the name as it was given, since events and missions use it; only text and picture keys
  // are in lower case.
  sponsor_ = landmarkName;
  Fill(key, "");
  Show(url_.empty() ? Action::None : Action::Read);
  ShowPicture(*LogoImage, Pictures::GetTechTreeIcons("landmark_" + key));
}

void SponsorshipUIScript::SetupSponsorshipMaterial(const MetaDataSponsorshipRow& row) {
  // Only the address is kept, so the row must outlive its use by the panel. It has to be set
  // before AskForProducts, which reads it.
  material_ = &row;
  sponsor_ = row.brand;
  Fill(row.brand, row.brand);
  const SpritePtr brand = LogoOf(row.brand), retailer = LogoOf(row.sponsorBrand);
  // With a retailer's logo, that one takes the main place and the brand moves to the second.
  // Without it the brand gets the main place and the second stays without a picture.
  ShowPicture(*LogoImage, retailer ? retailer : brand);
  ShowPicture(*BrandImage, retailer ? brand : nullptr);
  IsSoldByPartner(row) ? AskForProducts() : Show(url_.empty() ? Action::None : Action::Read);
}

void SponsorshipUIScript::Show(Action action) {
  static const std::map<Action, const char*> kLabels = {
      {Action::Read, "learnMore_button"},
      {Action::Wait, "loading"},
      {Action::Buy, "prop_buy_on_ravurer_button"},
      {Action::SoldOut, "soldOut_label"},
  };
  actionButton->SetActive(action != Action::None);
  // None has no label in the map, so at() below must not be reached with it.
  if (action == Action::None) return;
  actionButton->SetInteractable(action == Action::Read || action == Action::Buy);
  actionText->SetText(GameText(kLabels.at(action)));
}

// The real thing may be sold out.
void SponsorshipUIScript::AskForProducts() {
  Show(Action::Wait);
  Partner().GetProducts(material_->productIDs, WhileAlive(this, [this, asked = material_] {
                          // The panel may have been set up for something else while the request
                          // ran; a late answer must not change its button.
                          if (material_ != asked) return;
                          // One available product is enough to offer the purchase.
                          const bool isThere = std::ranges::any_of(asked->productIDs, [](const auto& id) {
                            return Partner().ContainsProduct(id);
                          });
                          Show(isThere ? Action::Buy : Action::SoldOut);
                        }));
}

// About a material there may be more to read, so its panel stays.
void SponsorshipUIScript::OpenSponsorshipLink() {
  // Checked anew at the tap, so the choice follows the state of the checkout at that moment and
  // not at setup.
  if (material_ && IsSoldByPartner(*material_)) {
    Hud::Show(ProductView{material_, "reno-menu"});
  } else {
    WebPageUIScript::Open(url_);
  }
  if (!material_) Analytics::LogDesignEvent(fmt::format("landmark:{}:learnMore", Replace(sponsor_, ",", "")));
  Analytics::SendFactsEvent(material_ ? "sponsorship_material_card_cta" : "landmark_cta", sponsor_);
  // Only a landmark goes on to count towards the weekly mission and to close the scene's screen.
  if (material_) return;
  CheckWeeklyMissionProgress(sponsor_);
  SceneScreen::S()->Cancel();
}

// ---- The banner

bool SponsorshipBannerUIScript::Setup(const std::string& id, bool enableButton) {
  const MetaDataSponsorshipRow* row = Catalogue::GetMetaDataSponsorship(ToLower(id));
  // Returns before any field is touched, so on false the banner still shows what it had and the
  // caller has to deal with it.
  if (!row) return false;
  brandIcon->SetSprite(LogoOf(row->brand));
  brandText->SetText(GameTexts::GetTextStatic(row->brand + "_name", row->brand));
  ShowPicture(*sponsorBrandIcon, LogoOf(row->sponsorBrand));
  detailIcon->SetActive(enableButton);
  button->SetInteractable(enableButton);
  // If the id belongs to a prop that can be found, its details open and the panel is skipped,
  // along with the event. Otherwise the panel is filled before it is shown.
  SetTap(*button, [id, row] {
    const MetaDataPropRow* prop = Catalogue::GetMetaDataProp(id);
    const PropProperties* decor = prop ? AnchoredPropSystem::FindProp(prop->propID) : nullptr;
    if (decor) return Hud::ShowPropDetails(*decor, "reno-menu");
    auto* panel = Hud::GetPopup<SponsorshipUIScript>("UI/SponsorshipPanel");
    panel->SetupSponsorshipMaterial(*row);
    panel->ShowHide(true);
    Analytics::SendFactsEvent("sponsorship_material_card_tap", row->brand);
  });
  return true;
}

}  // namespace casmora
