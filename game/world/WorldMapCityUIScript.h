#pragma once
#include "core/Engine.h"
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"

namespace casmora {

// A city on the map: locked, open, or about to open.
class WorldMapCityUIScript : public Component {
 public:
  void Initialize();  // locked again
  void SetUnlocked(bool unlocked);
  void PrepareToUnlock();  // its name fades in later

  int cityIndex = -1;
  Ref<Button> cityButton;
  Ref<UIImage> cityName;
  Ref<Object> progress;
  Ref<Object> locked, sign;
  Ref<Object> truckAnimation;  // travels on to the next city
  Ref<Transform> houseCardAnchor, blimpAnchor;

 protected:
  void OnCreate() override;
};

}  // namespace casmora
