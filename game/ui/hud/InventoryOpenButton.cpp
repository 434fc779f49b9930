/*
 * Shows the button when power-ups are owned, one is due to expire or the first booster is
 * unlocked, and refreshes the remaining time about once a second.
 */
#include "ui/hud/InventoryOpenButton.h"

#include "core/Engine.h"
#include "core/GameConstants.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "hub/PlayerProgress.h"
#include "liveops/PowerUpManager.h"

namespace casmora {

DESCRIBE(InventoryOpenButton) {
  Field("TimerPanel", &InventoryOpenButton::TimerPanel);
  Field("TimerText", &InventoryOpenButton::TimerText);
}

void InventoryOpenButton::OnStart() {
  if (!GameRuns()) return;
  The<PowerUpManager>().listsChanged.Add([this] { ShowButton(); }, this);
  ShowButton();
}

void InventoryOpenButton::ShowButton() {
  const PowerUpManager& powerUps = The<PowerUpManager>();
  Owner()->SetActive(!powerUps.ownedPowerUps.empty() || powerUps.NextToExpire() ||
                     PlayerProgress::IsFeatureUnlocked(GameConstants::Feature::firstBooster));
}

void InventoryOpenButton::OnUpdate() {
  timer_ += Clock::UnscaledDelta();
  // The timer starts at 1, so the first update fills the panel without delay. With frames of 0.25
  // seconds every fourth one refreshes it after that.
  if (timer_ < 1 || !GameRuns()) return;
  timer_ = 0;
  const PowerUp* next = The<PowerUpManager>().NextToExpire();
  TimerPanel->SetActive(next != nullptr);
  if (next) TimerText->SetText(GameUtility::FormatTime(PowerUpManager::TimeLeft(*next)));
}

}  // namespace casmora
