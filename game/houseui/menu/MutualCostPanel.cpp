/*
 * Fills the panel from one choice: the soft cost, red when the balance doesn't cover it, the time
 * of the job and the progress of its skill. The texts don't follow later changes, so Setup must be
 * called again for them.
 */
#include "houseui/menu/MutualCostPanel.h"

#include "core/Engine.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "hub/Balances.h"
#include "renovation/RenovationManager.h"
#include "renovation/SkillProgress.h"

namespace casmora {

DESCRIBE(MutualCostPanel) {
  Field("mutualCostSoftText", &MutualCostPanel::mutualCostSoftText);
  Field("mutualTimerText", &MutualCostPanel::mutualTimerText);
  Field("mutualCostLevelProgressBar", &MutualCostPanel::mutualCostLevelProgressBar);
}

void MutualCostPanel::Setup(const RenovationChoice& choice) {
  using ColorType = CMTextUIHelper::ColorType;
  const bool canPay = Balances::Sweat() >= choice.softCost;
  mutualCostSoftText->SetTextAndColor(FormatNumber(choice.softCost, "N0"),
                                      canPay ? ColorType::StandardText : ColorType::RedText);
  constexpr uint64_t kSecond = 1000;
  // Rounds up to whole seconds: 1500 ms give (1500 + 999) / 1000 = 2, so a short rest never shows
  // as zero.
  const uint64_t seconds = (The<RenovationManager>().GetJobDuration(choice.seconds) + kSecond - 1) / kSecond;
  mutualTimerText->SetText(GameUtility::FormatTime(seconds * kSecond));
  const SkillProgress progress = SkillProgress::Of(choice.abilityID);
  mutualCostLevelProgressBar->SetText(progress.Label());
  mutualCostLevelProgressBar->SetFillPercentage(progress.Fill());
}

}  // namespace casmora
