/*
 * Links a game's level events to its clock and its end board. It listens to the MiniGameController
 * on its own object, passes levels, shares and scores on to the timer, and turns a failed level or
 * a completed game into the final result through End. Without a controller it stays idle.
 */
#include "minigames/frame/MiniGameUIController.h"

#include "hub/AudioManager.h"
#include "hub/SceneChange.h"
#include "minigames/frame/MiniGameRoundOverRoundController.h"
#include "ui/hud/Hud.h"

namespace casmora {

DESCRIBE(MiniGameUIController) {
  Field("MiniGameTimer", &MiniGameUIController::MiniGameTimer);
}

void MiniGameUIController::OnCreate() {
  using enum MiniGameController::GameLevelEvent;
  controller = Get<MiniGameController>();
  if (!controller) return;  // drawn by itself
  auto& levels = controller->GameLevelEventSystem;
  levels.StartListening(LevelStarted, this, &MiniGameUIController::OnGameLevelStarted);
  levels.StartListening(LevelCompleted, this, &MiniGameUIController::OnGameLevelCompleted);
  levels.StartListening(LevelFailed, this, &MiniGameUIController::OnGameLevelFailed);
  levels.StartListening(GameCompleted, this, &MiniGameUIController::OnGameCompleted);
}

void MiniGameUIController::TakeScreen() {
  Loading::HideInGameLoadingScreen(true);
  if (auto* audio = AudioManager::S()) audio->PlaySong(AudioManager::SongType::HOUSERUSH);
  Hud::HideUI(true);
  Hud::HideCurrency(true);
  Hud::ToggleBlocker(false, false, false);
}

void MiniGameUIController::OnStart() {
  if (!controller) return;
  TakeScreen();
  MiniGameTimer->Initialize(*controller);
  const MiniGameData* record = controller->Record();
  MiniGameTimer->SetHighScore(record ? record->highestScore : 0);
}

void MiniGameUIController::OnGameLevelStarted(const int& level) {
  MiniGameTimer->SetLevel(level);
  MiniGameTimer->ToggleHighScoreLayout(level > controller->MaxLevel());
}

void MiniGameUIController::OnGameLevelCompleted(const int& level) {
  // Level 0 is the entry, with no share or score to show.
  if (level == 0) return;  // the game only begins
  // ShareOf may give null, and then the ring stays as it is.
  if (const float* share = controller->Levels().ShareOf(controller->CurrentTier(), level))
    MiniGameTimer->SetProgress(1 - *share, true);
  const MiniGameData* record = controller->Record();
  // A recorded best of 7 is replaced on screen by 8, not by another 7. Without a record the score
  // of each won level is shown.
  if (const int score = controller->Score(); !record || record->highestScore < score)
    MiniGameTimer->SetHighScore(score);
}

// The failed level itself earns nothing: the share is what the levels before it have won.
void MiniGameUIController::OnGameLevelFailed(const int& level) {
  End(controller->Levels().ShareBefore(controller->CurrentTier(), level), level);
}

void MiniGameUIController::OnGameCompleted(const int& level) {
  // End counts the level it is given as not won, hence the + 1: completing level 8 passes 9 and is
  // scored as 8.
  End(1, level + 1);
}

// The board comes second because its buttons depend on the controller's level, tier and ad state
// as CompleteMiniGame leaves them.
void MiniGameUIController::End(float share, int level) {
  controller->CompleteMiniGame(share, level - 1);
  controller->RoundOverRoundController->SetupGameOver(share, true);
}

}  // namespace casmora
