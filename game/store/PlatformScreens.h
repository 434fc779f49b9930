#pragma once
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// Where there is no platform with a shop, adverts and a way to share, the game shows their screens itself: a
// box that asks before a purchase, a picture to look at for some seconds, and where an invitation went.
void ProvidePlatformScreens();

// The advert. Who leaves it early gets nothing.
class AdvertScreen : public MenuUIScript {
 public:
  static bool isAvailable;  // adverts run out, and then the player is told so

  Ref<UIImage> Picture, Ring;
  Ref<CMTextUIHelper> Text, Countdown;

 protected:
  void OnCreate() override;
  void OnShow() override;
  void OnUpdate() override;

 private:
  void OnHidden();

  float left_ = 0;  // seconds
};

}  // namespace casmora
