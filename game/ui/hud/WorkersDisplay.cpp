/*
 * Shows free and total contractors, as in "2/3", with the state of the squad's bonus worker beside
 * them. UpdateWorkers reads both counts, animates the change, stores them and has the bonus state
 * worked out again. That stored state decides which panels show and helps to decide where a tap
 * leads. OnUpdate looks once a second, to count the bonus down and to call UpdateWorkers when it
 * runs out or the season is over.
 */
#include "ui/hud/WorkersDisplay.h"

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "hub/PlayerProgress.h"
#include "liveops/InterfaceAnalytics.h"
#include "liveops/PowerUpManager.h"
#include "squads/Squad.h"
#include "ui/ButtonSounds.h"
#include "ui/hud/Menus.h"

namespace casmora {

DESCRIBE(WorkersDisplay) {
  Field("workersAnimator", &WorkersDisplay::workersAnimator);
  Field("workersButton", &WorkersDisplay::workersButton);
  Field("workersText", &WorkersDisplay::workersText);
  Field("timerText", &WorkersDisplay::timerText);
  Field("bonusWorkerPanel", &WorkersDisplay::bonusWorkerPanel);
  Field("addOneButton", &WorkersDisplay::addOneButton);
  Field("timerPanel", &WorkersDisplay::timerPanel);
  Field("bonusWorkerVFX", &WorkersDisplay::bonusWorkerVFX);
  Action("OnWorkersButtonTapped", &WorkersDisplay::OnWorkersButtonTapped);
}

namespace {

constexpr std::string_view kSquadWorker = "time_based_guild_worker";

// The end is compared with the clock before the subtraction, as these unsigned times would wrap
// round to a huge value for a power-up that has ended. 0 means that none is running.
uint64_t SquadWorkerTimeLeft() {
  for (const PowerUp& powerUp : The<PowerUpManager>().activePowerUps) {
    if (powerUp.powerUpId == kSquadWorker && powerUp.endTime > GameClock::Now())
      return powerUp.endTime - GameClock::Now();
  }
  return 0;
}

}  // namespace

void WorkersDisplay::UpdateWorkers() {
  if (!GameRuns()) return;
  int available = PlayerProgress::GetAvailableWorkersCount(), total = PlayerProgress::GetTotalWorkersCount();
  workersText->SetText(fmt::format("{}/{}", available, total));
  // Compares with the counts shown last, so it must come before they are overwritten below.
  if (workersAnimator->IsActiveAndEnabled()) Animate(available, total);
  currentDisplayedMaxWorkers_ = total;
  currentDisplayedCurrentWorkers_ = available;
  ShowBonusState();
}

void WorkersDisplay::Animate(int available, int total) {
  // A larger total goes before a change of the free ones: from 2/3 to 3/4 only "BuyWorker" plays.
  if (total > currentDisplayedMaxWorkers_) {
    workersAnimator->Play("BuyWorker");
  } else if (available != currentDisplayedCurrentWorkers_) {
    workersAnimator->Play(available > currentDisplayedCurrentWorkers_ ? "CollectWorker" : "RemoveWorker");
  }
}

void WorkersDisplay::PlayNoWorkers() {
  if (workersAnimator->IsActiveAndEnabled()) workersAnimator->Play("NoWorker");
}

WorkersDisplay::BonusWorkerState WorkersDisplay::FindBonusState() const {
  const Squad& guilds = PlayerSquad();
  // Expired also stands for a button that cannot be pressed and for a game without the guild menu;
  // either way the panel is hidden.
  if (!workersButton->IsInteractable() || !Hud::Exists(HudMenu::Guild)) return BonusWorkerState::Expired;
  if (!guilds.isInGuild) return BonusWorkerState::Available;
  if (SquadWorkerTimeLeft() > 0) return BonusWorkerState::Active;
  // An activation counts for the season in which it fell. With a season start of 1000, one at 1500
  // has used the worker up, while one at 900 leaves it available.
  bool isUsedUp = guilds.lastActivatedGuildWorkerTimestamp > guilds.currentGuild.currentSeasonStartTime;
  return isUsedUp ? BonusWorkerState::Expired : BonusWorkerState::Available;
}

void WorkersDisplay::ShowBonusState() {
  bonusWorkerState_ = FindBonusState();
  bool isActive = bonusWorkerState_ == BonusWorkerState::Active;
  bonusWorkerPanel->SetActive(bonusWorkerState_ != BonusWorkerState::Expired);
  addOneButton->SetActive(!isActive);
  timerPanel->SetActive(isActive);
  bonusWorkerVFX->SetActive(isActive);
  if (isActive) timerText->SetText(GameUtility::FormatTime(SquadWorkerTimeLeft()));
}

void WorkersDisplay::OnUpdate() {
  timer_ += Clock::Delta();
  if (timer_ < 1 || !GameRuns()) return;
  timer_ = 0;
  bool isSeasonOver =
      PlayerSquad().isInGuild && PlayerSquad().currentGuild.currentSeasonEndTime < GameClock::Now();
  if (bonusWorkerState_ == BonusWorkerState::Active) {
    uint64_t left = SquadWorkerTimeLeft();
    // At 0 the whole state is found anew, which takes the timer away and shows whether the bonus
    // is used up.
    left > 0 ? timerText->SetText(GameUtility::FormatTime(left)) : UpdateWorkers();
  } else if (bonusWorkerState_ == BonusWorkerState::Expired && isSeasonOver) {
    // Repeats each second while the stored season is over, so the offer can return as soon as a
    // later season start is known.
    UpdateWorkers();
  }
}

void WorkersDisplay::SetInteractable(bool interactable) {
  workersButton->SetInteractable(interactable);
  // The bonus state depends on whether the button can be pressed, so it has to be found again
  // here.
  UpdateWorkers();
}

void WorkersDisplay::OnWorkersButtonTapped() {
  PlaySound_Select();
  // The state is Available for players without a squad, too, so membership is checked apart; they
  // go to the store.
  if (PlayerSquad().isInGuild && bonusWorkerState_ != BonusWorkerState::Expired) {
    Hud::Open(HudMenu::Guild, SquadTab::RANKING);
  } else {
    Hud::ToggleStore(0);
  }
  InterfaceAnalytics::RegisterWorkerButtonTapped();
}

}  // namespace casmora
