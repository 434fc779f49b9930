/*
 * Shows the plate of a level, the cheers for a won one and the board that ends a play, with one
 * MainAnimator moving all three. PlayState runs the plate in and the board out, hides both at the
 * end and hands control back through a callback. SetupGameOver fills the board's texts, look and
 * buttons before it comes in, and those buttons call back into the MiniGameController found among
 * the parents. The clock beside the game reads isTimeOnItsWay and WonPlate from here to know how
 * long to hold back.
 */
#include "minigames/frame/MiniGameRoundOverRoundController.h"

#include "core/Engine.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "data/Profile.h"
#include "engine/ui/Arrival.h"
#include "hub/AudioManager.h"
#include "hub/PlayerRecords.h"
#include "hub/UISoundType.h"
#include "minigames/frame/MiniGameAudioManager.h"
#include "ui/effects/Veil.h"

namespace casmora {

DESCRIBE(MiniGameRoundOverRoundController) {
  using Board = MiniGameRoundOverRoundController;
  Field("MainAnimator", &Board::MainAnimator);
  Field("LevelPlate", &Board::LevelPlate);
  Field("WonPlate", &Board::WonPlate);
  Field("WonPicture", &Board::WonPicture);
  Field("WonTime", &Board::WonTime);
  Field("Board", &Board::Board);
  Field("Balloons", &Board::Balloons);
  Field("ticketBack", &Board::ticketBack);
  Field("LevelNumberImage", &Board::LevelNumberImage);
  Field("Roof", &Board::Roof);
  Field("Picture", &Board::Picture);
  Field("GameOverHeaderText", &Board::GameOverHeaderText);
  Field("GameOverBodyText", &Board::GameOverBodyText);
  Field("GameOverWatchAdButton", &Board::GameOverWatchAdButton);
  Field("GameOverContinueButton", &Board::GameOverContinueButton);
  Field("GameOverCollectButton", &Board::GameOverCollectButton);
  Field("GameOverExitButton", &Board::GameOverExitButton);
}

namespace {

using Sound = MiniGameAudioManager::UISoundType;

// Counts flipped houses: with 0, 1 or 2 the player is still a newcomer, with 3 no longer.
constexpr int kHousesOfNewcomers = 3;

// GameRuns() is asked before the profile is touched; when it is false, nobody counts as a
// newcomer.
bool IsNewcomer() {
  return GameRuns() && PlayerProfile().numHousesFlipped < kHousesOfNewcomers;
}

}  // namespace

void MiniGameRoundOverRoundController::PlayLevelAnimation(int level, Action then) {
  // One image for each digit: level 12 takes digit_1 and digit_2.
  LevelNumberImage.Fill(std::to_string(level), [](UIImage& image, char digit) {
    image.SetSprite(Assets::FindSprite(std::string("UI/Sprites/Things/digit_") + digit));
  });
  PlayUISound(UISoundType::FANFARE_BUY_HOUSE);
  MiniGameAudioManager::Play(Sound::LEVEL_UP);
  // Clearing the flag and hiding WonPlate below also releases the clock, which keeps its old time
  // while either is on.
  isTimeOnItsWay = false;
  LevelPlate->SetActive(true);
  WonPlate->SetActive(false);
  Board->SetActive(false);
  StartTask(PlayState("LevelPlate", std::move(then)));
}

// Who plays on for a record has no time left to win.
void MiniGameRoundOverRoundController::CelebrateLevel(uint64_t wonTime) {
  WonPicture->SetSprite(
      Assets::FindSprite(wonTime > 0 ? "UI/Sprites/Things/stopwatch" : "UI/Sprites/Things/trophy"));
  WonTime->SetActive(wonTime > 0);
  // The sign is a true minus (U+2212), not a hyphen. With wonTime 0 the text is set as well, but
  // its object was switched off above.
  WonTime->SetText("\u2212" + GameUtility::FormatTimeBriefly(wonTime));
  constexpr float kCheers = 1.6f;
  Stage::Clear(kCheers);
  MainAnimator->Play("Won");
  // The game's own show is over by now, so from here only an active WonPlate holds the clock back.
  isTimeOnItsWay = false;
}

// Picks the texts by outcome: a job that has not ended takes renovationEnd whatever the share, an
// ended one reduction below 1 and fullRush from 1 on. A share of 0.35 with hasEnded thus reads
// miniGame_endScreen_reduction_header and its _body, and sounds GAME_OVER; both other cases sound
// FULL_RUSH.
void MiniGameRoundOverRoundController::SetupGameOver(float share, bool hasEnded) {
  if (auto* audio = AudioManager::S()) audio->StopSong();
  auto show = [this](const std::string& text, float won) {
    auto key = [&](const char* part) { return "miniGame_endScreen_" + text + part; };
    GameOverHeaderText->SetText(GameText(key("_header")));
    GameOverBodyText->SetText(GameText(key("_body"), FormatValue(won).ToText("P0")));
  };
  if (!hasEnded) {
    show("renovationEnd", share);
  } else if (share < 1) {
    show("reduction", share);
  } else {
    show("fullRush", share);
  }
  MiniGameAudioManager::Play(hasEnded && share < 1 ? Sound::GAME_OVER : Sound::FULL_RUSH);
  SetupLook(share >= 1);
  SetupButtons(share, hasEnded);
  // Arms HideGameOver, which does nothing without a board that was set up here.
  isShowingEnd_ = true;
  LevelPlate->SetActive(false);
  WonPlate->SetActive(false);
  Board->SetActive(true);
  Arrival::Of(*Board).Come();  // some fingers are still at the game
  MainAnimator->Play("BoardIn");
}

// Whoever has won the whole job gets a trophy under a golden roof.
void MiniGameRoundOverRoundController::SetupLook(bool isWon) {
  using enum CMTextUIHelper::ColorType;
  Roof->SetSprite(Assets::FindSprite(isWon ? "UI/Sprites/UI/header_gold" : "UI/Sprites/UI/header_teal"));
  Picture->SetSprite(Assets::FindSprite(isWon ? "UI/Sprites/Things/trophy" : "UI/Sprites/Things/stopwatch"));
  GameOverHeaderText->SetTextColor(isWon ? DarkBrownText : WhiteText_Outline);
  Balloons->SetActive(isWon);
  ticketBack->SetActive(false);
}

// Call it after SetupGameOver, since SetupLook switches the ticket off again for each new board.
void MiniGameRoundOverRoundController::ShowTicketBack() {
  ticketBack->SetActive(true);
  PlayUISound(UISoundType::OFFER_ADDED);
}

// Collect and Exit share one action and differ only in looks: exactly one of them is visible,
// depending on whether the whole job was won. The component must sit below a MiniGameController,
// as the result of the search is used unchecked.
void MiniGameRoundOverRoundController::SetupButtons(float share, bool hasEnded) {
  MiniGameController& game = *GetInParents<MiniGameController>();
  const bool isWon = share >= 1, isTopTier = game.CurrentTier() >= game.MaxTier();
  auto show = [](Button& button, bool visible, Action action) {
    button.SetActive(visible);
    SetTap(button, std::move(action));
  };
  // Going on needs a level that is left in this tier, and either a job that has not ended or a
  // full win in the top tier. A full win at tier 2 of 3 therefore offers no Continue, while the
  // same win at tier 3 does if CurrentLevel() is still within MaxLevel().
  show(*GameOverContinueButton,
       !IsNewcomer() && game.CurrentLevel() <= game.MaxLevel() && (!hasEnded || (isWon && isTopTier)),
       [&game] { game.OnContinueButtonTapped(); });
  show(*GameOverCollectButton, isWon, [&game] { game.OnExitButtonTapped(); });
  show(*GameOverExitButton, !isWon, [&game] { game.OnExitButtonTapped(); });
  // The ad is offered once at most, and not at tier 0 or after a full win.
  show(*GameOverWatchAdButton, !isWon && !game.IsAdWatched() && game.CurrentTier() > 0,
       [&game] { game.OnWatchAdButtonTapped(); });
}

void MiniGameRoundOverRoundController::HideGameOver(Action then) {
  // The flag falls with the first call, so a second tap while the board is leaving starts nothing.
  // In that case the callback is dropped, not called.
  if (!std::exchange(isShowingEnd_, false)) return;
  StartTask(PlayState("BoardOut", std::move(then)));
}

// Both parameters are taken by value because the task outlives the call: a reference to the
// caller's string would dangle after the first co_await. The wait also ends when the animator has
// been sent to another state, and the callback still runs then.
Task MiniGameRoundOverRoundController::PlayState(std::string state, Action then) {
  MainAnimator->Play(state);
  while (MainAnimator->IsIn(state) && MainAnimator->NormalizedTime() < 1) co_await NextFrame();
  LevelPlate->SetActive(false);
  Board->SetActive(false);
  MainAnimator->Play("Hidden");
  // Comes last, since the callback may show the next plate, which the lines above would hide
  // again.
  then();
}

}  // namespace casmora
