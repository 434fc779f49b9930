#pragma once
#include <string>

#include "data/MetaData.h"
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// Tells about a landmark of the city, or about the brand of a material, with a way to its page.
class SponsorshipUIScript : public MenuUIScript {
 public:
  void SetupLandmark(const std::string& landmarkName);
  void SetupSponsorshipMaterial(const MetaDataSponsorshipRow& row);
  void OpenSponsorshipLink();  // bound in the template

  Ref<CMTextUIHelper> NameText, DescriptionText, actionText;
  Ref<UIImage> LogoImage, BrandImage;
  Ref<Button> actionButton;

 private:
  enum class Action { None, Read, Wait, Buy, SoldOut };

  void Fill(const std::string& textKey, const std::string& otherwise);
  void Show(Action action);
  void AskForProducts();

  std::string url_, sponsor_;
  const MetaDataSponsorshipRow* material_ = nullptr;  // of the content's table
};

// The brand on the card of a material or a piece of furniture. A tap tells more.
class SponsorshipBannerUIScript : public Component {
 public:
  bool Setup(const std::string& id, bool enableButton);  // false: nobody sponsors it

  Ref<Button> button;
  Ref<CMTextUIHelper> brandText;
  Ref<UIImage> brandIcon, sponsorBrandIcon, detailIcon;
};

}  // namespace casmora
