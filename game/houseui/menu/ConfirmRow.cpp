/*
 * Switches between three panels below a chosen card: start, rush or collect. Setup takes the slot
 * of the job that runs here, or −1, and writes the price once. OnUpdate then picks the panel anew
 * from that slot and the renovation manager, so a job that ends while the row is open turns from
 * rush to collect by itself.
 */
#include "houseui/menu/ConfirmRow.h"

#include "core/Engine.h"
#include "core/The.h"
#include "house/HouseScene.h"
#include "house/JobTimers.h"
#include "houseui/ShownHouse.h"
#include "hub/Balances.h"
#include "renovation/RenovationManager.h"
#include "selling/Prices.h"
#include "ui/hud/SceneScreen.h"

namespace casmora {

DESCRIBE(ConfirmRow) {
  Field("confirmRenoPanel", &ConfirmRow::confirmRenoPanel);
  Field("confirmRushPanel", &ConfirmRow::confirmRushPanel);
  Field("confirmCollectPanel", &ConfirmRow::confirmCollectPanel);
  Field("capitalText", &ConfirmRow::capitalText);
  Field("rushCostText", &ConfirmRow::rushCostText);
  Action("Rush", &ConfirmRow::Rush);
  Action("Collect", &ConfirmRow::Collect);
}

void ConfirmRow::Setup(const RenovationChoice& choice, int runningSlot) {
  using ColorType = CMTextUIHelper::ColorType;
  slot_ = runningSlot;
  const bool canPay = Balances::Capital() >= choice.cost;
  capitalText->SetTextAndColor(FormatNumber(choice.cost, "N0"),
                               canPay ? ColorType::DarkBrownText : ColorType::ButtonText_OutOfCurrency);
  OnUpdate();
}

void ConfirmRow::OnUpdate() {
  const bool isFinished = slot_ >= 0 && The<RenovationManager>().IsFinished(slot_);
  confirmRenoPanel->SetActive(slot_ < 0);
  confirmRushPanel->SetActive(slot_ >= 0 && !isFinished);
  confirmCollectPanel->SetActive(isFinished);
  // Past this line a job is still running in the slot, so the index isn't negative and there is
  // time left to price.
  if (slot_ < 0 || isFinished) return;
  const RenovationInProgress& job = *ShownHouse()->workers[static_cast<size_t>(slot_)];
  rushCostText->SetText(std::to_string(HeartsToFinish(job)));
}

void ConfirmRow::Rush() {
  // A rush that is refused leaves the menu as it is.
  if (The<RenovationManager>().RushRenovation(slot_)) SceneScreen::ReturnToIdle();
}

void ConfirmRow::Collect() {
  SceneScreen::ReturnToIdle();
  HouseScene::S()->timers->Tap(slot_);
}

}  // namespace casmora
