#include "store/SponsorshipUIScript.h"

#include "core/StringExtensions.h"
#include "engine/platform/Outside.h"
#include "hub/AssetManager.h"
#include "hub/ManagerScript.h"
#include "partnershop/RavurerManager.h"
#include "store/AnchoredPropSystem.h"
#include "ui/ManagerUIScript.h"
#include "ui/Rows.h"

namespace casmora {

DESCRIBE(SponsorshipUIScript) {
  Field("NameText", &SponsorshipUIScript::NameText);
  Field("DescriptionText", &SponsorshipUIScript::DescriptionText);
  Field("LogoImage", &SponsorshipUIScript::LogoImage);
  Field("BrandImage", &SponsorshipUIScript::BrandImage).Optional();
  Field("actionButton", &SponsorshipUIScript::actionButton);
  Action("OpenSponsorshipLink", &SponsorshipUIScript::OpenSponsorshipLink);
}

DESCRIBE(SponsorshipBannerUIScript) {
  Field("button", &SponsorshipBannerUIScript::button);
  Field("brandIcon", &SponsorshipBannerUIScript::brandIcon);
  Field("sponsorBrandIcon", &SponsorshipBannerUIScript::sponsorBrandIcon);
  Field("detailIcon", &SponsorshipBannerUIScript::detailIcon);
}

namespace {

AssetManager& Content() {
  return *ManagerScript::S()->assetManager;
}

SpritePtr LogoOf(const std::string& brand) {
  return brand.empty() ? nullptr : Content().GetTechTreeIcons("sponsor_" + brand);
}

void ShowPicture(UIImage& image, const SpritePtr& picture) {
  image.SetActive(picture != nullptr);
  image.SetSprite(picture);
}

}  // namespace

// ---- The panel

void SponsorshipUIScript::Fill(const std::string& textKey, const std::string& otherwise) {
  auto text = [&](const char* ending, const std::string& fallback) {
    return GameTextManager::TextExists(textKey + ending)
               ? GameTextManager::GetTextStatic(textKey + ending, fallback)
               : fallback;
  };
  NameText->SetText(text("_name", otherwise));
  DescriptionText->SetText(text("_description", ""));
  url_ = text("_url", "");
}

void SponsorshipUIScript::SetupLandmark(const std::string& landmarkName) {
  const std::string key = ToLower(landmarkName);
  material_ = nullptr;
  Fill(key, "");
  actionButton->SetActive(!url_.empty());
  ShowPicture(*LogoImage, Content().GetTechTreeIcons("landmark_" + key));
}

void SponsorshipUIScript::SetupSponsorshipMaterial(const MetaDataSponsorshipRow& row) {
  material_ = &row;
  Fill(ToLower(row.brand.substr(0, 1)) + row.brand.substr(std::min<size_t>(1, row.brand.size())), row.brand);
  const SpritePtr brand = LogoOf(row.brand), retailer = LogoOf(row.sponsorBrand);
  ShowPicture(*LogoImage, retailer ? retailer : brand);
  ShowPicture(*BrandImage, retailer ? brand : nullptr);
  actionButton->SetActive(true);
}

void SponsorshipUIScript::OpenSponsorshipLink() {
  const bool isForSale = material_ && !material_->productIDs.empty() &&
                         ManagerScript::S()->ravurerManager->isNativeCheckoutEnabled &&
                         HudMenus::TemplateExists(kPopupFor<ProductView>);
  if (isForSale) {
    ManagerUIScript::S()->menus->Show(ProductView{material_, "reno-menu"});
  } else {
    Outside::Ask(Service::OpenAddress, {{"address", url_}});
  }
  SceneScreen* scene = SceneScreen::S();
  scene && !material_ ? scene->Cancel() : ShowHide(false);
}

// ---- The banner

bool SponsorshipBannerUIScript::Setup(const std::string& id, bool enableButton) {
  const MetaDataSponsorshipRow* row = Content().GetMetaDataSponsorship(ToLower(id));
  if (!row) return false;
  brandIcon->SetSprite(LogoOf(row->brand));
  ShowPicture(*sponsorBrandIcon, LogoOf(row->sponsorBrand));
  detailIcon->SetActive(enableButton);
  button->SetInteractable(enableButton);
  SetTap(*button, [id, row] {
    const MetaDataPropRow* prop = Content().GetMetaDataProp(id);
    auto* hud = ManagerUIScript::S();
    if (prop) {
      const PropProperties* item = AnchoredPropSystem::FindProp(prop->propID);
      if (item) hud->ShowPropDetails(*item, "reno-menu");
      return;
    }
    auto* panel = hud->menus->GetPopup<SponsorshipUIScript>("UI/SponsorshipPanel");
    panel->SetupSponsorshipMaterial(*row);
    panel->ShowHide(true);
  });
  return true;
}

}  // namespace casmora
