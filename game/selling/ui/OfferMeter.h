#pragma once
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"
#include "ui/Rows.h"

namespace casmora {

// How many offers reach the target price, and how many it takes until the buyers fight.
class OfferMeter : public Component {
 public:
  void Show(int count, int needed, bool isWar);

  Ref<UIImage> MetterFillBar;
  Rows<Object> mark;
  Ref<CMTextUIHelper> MeterInfoText, MeterInfoProgressText;

 private:
  TaskHandle fill_;
};

}  // namespace casmora
