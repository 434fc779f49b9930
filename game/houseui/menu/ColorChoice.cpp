#include "houseui/menu/ColorChoice.h"

#include "core/Engine.h"
#include "core/The.h"
#include "house/GameManagerScript.h"
#include "renovation/RenovationInfo.h"
#include "selling/AppraiseManager.h"

namespace casmora {

DESCRIBE(ColorChoice) {
  Field("colorTypeSample", &ColorChoice::colorTypeSample);
  Field("potentialValueTitleText", &ColorChoice::potentialValueTitleText);
  Field("potentialValueText", &ColorChoice::potentialValueText);
}

void ColorChoice::ShowPotentialValue(const IRenovation& look, const IRenovation* before) {
  const int gain =
      The<AppraiseManager>().GetPredictedGain(look, *GameManagerScript::S()->currentTemplate, before);
  GameUtility::SetPredictedGainText(static_cast<float>(gain), potentialValueTitleText.Get(),
                                    potentialValueText.Get());
}

}  // namespace casmora
