#include "minigames/circuit/CircuitController.h"
#include "minigames/frame/MiniGameRoundOverRoundController.h"
#include "minigames/frame/MiniGameUIController.h"
#include "minigames/paintmixing/PaintMixingController.h"
#include "tests/game/ui/KitTest.h"

namespace casmora {
namespace {

using GameState = PaintMixingController::GameState;

class PlayTest : public KitTest {
 protected:
  static bool Until(const std::function<bool()>& condition) {
    constexpr float kStep = 0.05f, kLongest = 120;
    for (float time = 0; time < kLongest && !condition(); time += kStep) Frames(1, kStep);
    return condition();
  }
};

TEST_F(PlayTest, PaintMixingGoesOnBeyondItsLastLevelUntilAWrongCard) {
  auto* game = Show<PaintMixingController>("UI/MiniGames/PaintMixing");
  const MiniGameRoundOverRoundController& board = *game->RoundOverRoundController;
  const Object& highScore = *game->Get<MiniGameUIController>()->MiniGameTimer->HighScoreLayout;
  auto isGuessing = [game] { return game->CurrentGameState() == GameState::Guessing; };
  for (int level = 1; level <= game->MaxLevel(); ++level) {
    ASSERT_TRUE(Until(isGuessing)) << level;
    EXPECT_EQ(game->CurrentLevel(), level);
    game->MakeGuess((game->CorrectColorIndex() + 1) % 4);
    game->MakeGuess(game->CorrectColorIndex());  // the last one counts
  }
  ASSERT_TRUE(Until([&] { return board.IsShowingEnd(); }));
  EXPECT_LE(game->RenovationDeadline(), game->Now()) << "the whole job is done";
  game->OnContinueButtonTapped();
  ASSERT_TRUE(Until(isGuessing));
  EXPECT_TRUE(highScore.IsActiveInHierarchy());

  const int wrong = (game->CorrectColorIndex() + 1) % 4;
  game->MakeGuess(wrong);
  ASSERT_TRUE(Until([game] { return game->CurrentGameState() == GameState::AnswerRevealed; }));
  game->MakeGuess(game->CorrectColorIndex());
  EXPECT_EQ(game->GuessIndex(), wrong) << "too late";
  ASSERT_TRUE(Until([&] { return board.IsShowingEnd(); }));
  EXPECT_TRUE(board.GameOverCollectButton->Owner()->IsActiveSelf());
}

TEST_F(PlayTest, TheClockWaitsForAMinimizedGame) {
  auto* game = Show<CircuitController>("UI/MiniGames/Circuit");
  auto hasEnded = [game] { return game->RoundOverRoundController->IsShowingEnd(); };
  ASSERT_TRUE(Until([game] { return game->frame->IsActiveAndEnabled(); }));
  World::NotifyPause(true);
  Frames(60, 1);
  World::NotifyPause(false);
  Frames(60, 0.05f);
  EXPECT_FALSE(hasEnded());
  EXPECT_TRUE(Until(hasEnded));
}

}  // namespace
}  // namespace casmora
