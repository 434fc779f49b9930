#pragma once
#include "core/Engine.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectTransform.h"
#include "ui/widgets/AvatarSelectButtonUIScript.h"

namespace casmora {

// A city on the map: locked, open, or about to open.
class WorldMapCityUIScript : public Component {
 public:
  void Initialize();  // locked again
  void SetUnlocked(bool unlocked);
  void PrepareToUnlock();  // its name fades in later
  void ShowPlayer(bool isHere);
  Rect SignIn(const RectTransform& canvas) const;

  int cityIndex = -1;
  Ref<Button> cityButton;
  Ref<CanvasGroup> cityName;
  Ref<Object> progress;
  Ref<Object> locked;
  Ref<CanvasGroup> sign;       // that it is locked
  Ref<Object> truckAnimation;  // travels on to the next city
  Ref<Transform> houseCardAnchor, blimpAnchor;
  Ref<Object> here;  // a pin with the player's face
  Ref<AvatarSelectButtonUIScript> player;

 protected:
  void OnCreate() override;
};

}  // namespace casmora
