#include "store/SponsorshipUIScript.h"

#include "engine/platform/Outside.h"
#include "hub/AssetManager.h"
#include "hub/ManagerScript.h"
#include "ui/hud/SceneScreen.h"

namespace casmora {

DESCRIBE(SponsorshipUIScript) {
  Field("NameText", &SponsorshipUIScript::NameText);
  Field("DescriptionText", &SponsorshipUIScript::DescriptionText);
  Field("LogoImage", &SponsorshipUIScript::LogoImage);
  Field("actionButton", &SponsorshipUIScript::actionButton);
  Action("OpenSponsorshipLink", &SponsorshipUIScript::OpenSponsorshipLink);
}

void SponsorshipUIScript::SetupLandmark(const std::string& landmarkName) {
  std::string key = ToLower(landmarkName);
  auto text = [&](const char* ending) {
    return GameTextManager::TextExists(key + ending) ? GameTextManager::GetTextStatic(key + ending, "") : "";
  };
  NameText->SetText(text("_name"));
  DescriptionText->SetText(text("_description"));
  url_ = text("_url");
  actionButton->SetActive(!url_.empty());
  SpritePtr logo = ManagerScript::S()->assetManager->GetTechTreeIcons("landmark_" + key);
  LogoImage->SetActive(logo != nullptr);
  LogoImage->SetSprite(logo);
}

void SponsorshipUIScript::OpenSponsorshipLink() {
  Outside::Ask(Service::OpenAddress, {{"address", url_}});
  SceneScreen* scene = SceneScreen::S();
  scene ? scene->Cancel() : ShowHide(false);
}

}  // namespace casmora
