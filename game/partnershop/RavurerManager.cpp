#include "partnershop/RavurerManager.h"

#include "backend/operations/Ravurer.h"
#include "core/GameUtility.h"
#include "core/StringExtensions.h"
#include "core/WhileAlive.h"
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

void RavurerManager::GetProducts(const std::vector<std::string>& productIds,
                                 const std::function<void()>& done) {
  products_.clear();
  auto take = WhileAlive(this, [this, done](const JSONObject& answer) {
    for (const JSONObject& product : answer.Object("ravurerData").Objects("items")) {
      const std::string id = product.Text("itemId");
      if (!id.empty() && !EqualIgnoringCase(product.Text("stock"), "Not available")) products_.insert(id);
    }
    done();
  });
  CloudStorageDataManager::CM_RavurerGetProducts(false, fmt::format("{}", fmt::join(productIds, ",")), take,
                                                 [done](const std::string&) { done(); });
}

void RavurerManager::GoToRavurerExternal() const {
  Outside::Ask(Service::OpenAddress, {{"address", deepLinkUrl}});
}

}  // namespace casmora
