#include "houseui/menu/MutualCostPanel.h"

#include "core/Engine.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "hub/Balances.h"
#include "renovation/RenovationManager.h"

namespace casmora {

DESCRIBE(MutualCostPanel) {
  Field("mutualCostSoftText", &MutualCostPanel::mutualCostSoftText);
  Field("mutualTimerText", &MutualCostPanel::mutualTimerText);
}

void MutualCostPanel::Setup(const RenovationChoice& choice) {
  using ColorType = CMTextUIHelper::ColorType;
  const bool canPay = Balances::Sweat() >= choice.softCost;
  mutualCostSoftText->SetTextAndColor(FormatNumber(choice.softCost, "N0"),
                                      canPay ? ColorType::StandardText : ColorType::RedText);
  constexpr uint64_t kSecond = 1000;
  const uint64_t seconds = (The<RenovationManager>().GetJobDuration(choice.seconds) + kSecond - 1) / kSecond;
  mutualTimerText->SetText(GameUtility::FormatTime(seconds * kSecond));
}

}  // namespace casmora
