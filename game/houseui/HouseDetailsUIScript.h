#pragma once
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// What the player's house has cost him so far.
class HouseDetailsUIScript : public MenuUIScript {
 public:
  Ref<UIImage> houseTypeImage;
  Ref<CMTextUIHelper> houseTypeText, houseCostText, renovationsCostText;

 protected:
  void OnCreate() override;
  void OnShow() override;
};

}  // namespace casmora
