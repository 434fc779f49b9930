#pragma once
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// What the furniture that the player is choosing will bring.
class StagingDetailsUIScript : public MenuUIScript {
 public:
  Ref<CMTextUIHelper> predictedGainTitleText, predictedGainText, itemsText, styleText;
  Ref<UIImage> styleImage;

 protected:
  void OnShow() override;
};

}  // namespace casmora
