/*
 * Shows what a look would add to the house's value, compared with the look it would replace. The
 * gain is predicted for the house's current template, written as text and marked by one of two
 * signs.
 */
#include "houseui/menu/ColorChoice.h"

#include "core/Engine.h"
#include "core/The.h"
#include "house/HouseScene.h"
#include "renovation/RenovationInfo.h"
#include "selling/Prices.h"

namespace casmora {

DESCRIBE(ColorChoice) {
  Field("colorTypeSample", &ColorChoice::colorTypeSample);
  Field("potentialValueTitleText", &ColorChoice::potentialValueTitleText);
  Field("potentialValueText", &ColorChoice::potentialValueText);
  Field("gainSign", &ColorChoice::gainSign);
  Field("lossSign", &ColorChoice::lossSign);
}

void ColorChoice::ShowPotentialValue(const IRenovation& look, const IRenovation* before) {
  const int gain = PredictedGain(look, *HouseScene::S()->currentTemplate, before);
  GameUtility::SetPredictedGainText(static_cast<float>(gain), potentialValueTitleText.Get(),
                                    potentialValueText.Get());
  // A gain of exactly 0 shows neither sign.
  gainSign->SetActive(gain > 0);
  lossSign->SetActive(gain < 0);
}

}  // namespace casmora
