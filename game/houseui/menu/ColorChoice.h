#pragma once
#include "data/Renovation.h"
#include "houseui/menu/SwatchStrip.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// Below a chosen material or piece: its colours, and what it adds to the house.
class ColorChoice : public Component {
 public:
  void ShowPotentialValue(const IRenovation& look, const IRenovation* before);  // null: nothing was there

  Ref<SwatchStrip> colorTypeSample;
  Ref<CMTextUIHelper> potentialValueTitleText, potentialValueText;
  Ref<Object> gainSign, lossSign;
};

}  // namespace casmora
