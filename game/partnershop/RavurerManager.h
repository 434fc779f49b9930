#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <set>
#include <string>
#include <vector>

#include "core/Engine.h"
#include "engine/render/Texture.h"

namespace casmora {

// The partner's shop: real products for the player's own home.
class RavurerManager : public Component {
 public:
  struct RavurerProp {
    std::string propId, offerId;
    uint64_t startTime = 0, endTime = 0;
    std::string tag;  // "phygital": free with a real purchase; "tutorial": the one of the lessons
    std::string propType;
    std::vector<int> colors;
    bool IsPhygital() const { return tag == "phygital"; }
  };

  void SetupTitleData(const JSONObject& ravurerData);
  // Asks which of them can be bought now; without an answer none can.
  void GetProducts(const std::vector<std::string>& productIds, const std::function<void()>& done);
  bool ContainsProduct(const std::string& productId) const { return products_.contains(productId); }
  void GoToRavurerExternal() const;  // the player's account there, in the browser

  std::string deepLinkUrl;                   // of that account, when an order has missed something in it
  std::map<std::string, RavurerProp> props;  // by prop id
  std::string tutorialPropId;
  bool isNativeCheckoutEnabled = true, isAuthenticatedCheckoutEnabled = true;
  uint64_t ravurerRushCoolDownTime = 0;

  // The pop-up of a decoration that comes as a gift.
  std::string CopyVariant;
  bool BuyInRealLifeButtonEnabled = false, CloseButtonEnabled = false;
  bool UsePhotoRealisticProductImage = false;
  std::map<std::string, TexturePtr> productImages;  // by product, as far as they have been loaded

 private:
  std::set<std::string> products_;  // that are in stock
};

}  // namespace casmora
