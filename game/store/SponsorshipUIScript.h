#pragma once
#include <string>

#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// Tells about a landmark of the city, with a way to its page.
class SponsorshipUIScript : public MenuUIScript {
 public:
  void SetupLandmark(const std::string& landmarkName);
  void OpenSponsorshipLink();  // bound in the template

  Ref<CMTextUIHelper> NameText, DescriptionText;
  Ref<UIImage> LogoImage;
  Ref<Button> actionButton;

 private:
  std::string url_;
};

}  // namespace casmora
