#include "partnershop/RavurerManager.h"

#include "core/GameUtility.h"
#include "engine/platform/Outside.h"

namespace casmora {
namespace {

// On where the table does not know this platform.
bool IsOn(const JSONObject& platforms) {
  const std::string& platform = GameUtility::GetPlatformKey();
  return !platforms.Has(platform) || platforms.Get<bool>(platform);
}

}  // namespace

void RavurerManager::SetupTitleData(const JSONObject& ravurerData) {
  isNativeCheckoutEnabled = IsOn(ravurerData.Object("enabled"));
  isAuthenticatedCheckoutEnabled = IsOn(ravurerData.Object("IAMEnabled"));
  props.clear();
  for (const JSONObject& prop : ravurerData.Objects("ravurerProps")) {
    std::string id = prop.Text("propId"), tag = prop.Text("tag");
    if (tag == "tutorial") tutorialPropId = id;
    JSONObject details = prop.Object("details");
    props[id] = {
        id,  prop.Text("offerId"),     prop.Get<uint64_t>("startTime"),        prop.Get<uint64_t>("endTime"),
        tag, details.Text("propType"), details.Get<std::vector<int>>("colors")};
  }
  ravurerRushCoolDownTime = ravurerData.Get<uint64_t>("ravurerRushCooldown");

  JSONObject popup = ravurerData.Object("giftPopupConfig");
  CopyVariant = popup.Text("copyVariant");
  BuyInRealLifeButtonEnabled = popup.Get<bool>("buyInRealLifeButtonEnabled");
  CloseButtonEnabled = popup.Get<bool>("closeButtonEnabled");
  UsePhotoRealisticProductImage = popup.Get<bool>("usePhotoRealisticProductImage");
}

void RavurerManager::GoToRavurerExternal() const {
  Outside::Ask(Service::OpenAddress, {{"address", deepLinkUrl}});
}

}  // namespace casmora
