/*
 * Plays the minigames through their real screens, by clicks, swipes and drags, while frames are
 * advanced by hand. A test shows a game, waits for a state or a level, and then acts on it, since
 * input at the wrong moment may not count. For the puzzle and the circuit it keeps a board of its
 * own beside the game's, works out the solution there and passes the moves on to the pieces on the
 * screen. Other tests cover dragging cards, the clock during a pause, and the outline of the
 * jigsaw pieces.
 */
#include "minigames/circuit/CircuitController.h"
#include "minigames/concentration/ConcentrationController.h"
#include "minigames/frame/MiniGameRoundOverRoundController.h"
#include "minigames/frame/MiniGameUIController.h"
#include "minigames/jigsaw/JigsawPuzzleController.h"
#include "minigames/paintmixing/PaintMixingController.h"
#include "tests/game/minigames/Electrician.h"
#include "tests/game/ui/KitTest.h"
#include "ui/DialogManager.h"
#include "ui/UIDialog.h"

namespace casmora {
namespace {

using GameState = PaintMixingController::GameState;

class PlayTest : public KitTest {
 protected:
  // Advances by 0.05 seconds at a time, for 120 at most. The condition is checked before each step
  // and once more at the end, so one that also acts, such as hasWon below, acts again after it has
  // come true.
  static bool Until(const std::function<bool()>& condition) {
    constexpr float kStep = 0.05f, kLongest = 120;
    for (float time = 0; time < kLongest && !condition(); time += kStep) Frames(1, kStep);
    return condition();
  }
  // Until its board lies there.
  template <typename Game>
  static bool AwaitLevel(const Game& game, int level) {
    const std::string sign = "Level " + std::to_string(level);
    const CMTextUIHelper& text = *game.template Get<MiniGameUIController>()->MiniGameTimer->LevelText;
    // The text alone isn't enough: the frame has to be active too. One more second passes before
    // the test goes on to play.
    const bool isShown = Until([&] { return text.GetText() == sign && game.frame->IsActiveAndEnabled(); });
    Pass(1);
    return isShown;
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
    // The next card, counted round from 3 to 0, is certain to be a wrong one.
    game->MakeGuess((game->CorrectColorIndex() + 1) % 4);
    game->MakeGuess(game->CorrectColorIndex());  // the last one counts
  }
  ASSERT_TRUE(Until([&] { return board.IsShowingEnd(); }));
  EXPECT_LE(game->RenovationDeadline(), game->Now()) << "the whole job is done";
  game->OnContinueButtonTapped();
  ASSERT_TRUE(Until(isGuessing));
  EXPECT_TRUE(highScore.IsActiveInHierarchy());

  // Beyond the last level a wrong card ends the game. Once the answer is revealed, the guess can't
  // be changed, unlike in the loop above.
  const int wrong = (game->CorrectColorIndex() + 1) % 4;
  game->MakeGuess(wrong);
  ASSERT_TRUE(Until([game] { return game->CurrentGameState() == GameState::AnswerRevealed; }));
  game->MakeGuess(game->CorrectColorIndex());
  EXPECT_EQ(game->GuessIndex(), wrong) << "too late";
  ASSERT_TRUE(Until([&] { return board.IsShowingEnd(); }));
  EXPECT_TRUE(board.GameOverCollectButton->Owner()->IsActiveSelf());
}

TEST_F(PlayTest, ACardIsPulledIntoTheTubPastTheOthers) {
  auto* game = Show<PaintMixingController>("UI/MiniGames/PaintMixing");
  ASSERT_TRUE(Until([game] { return game->CurrentGameState() == GameState::Guessing; }));
  Pass(1);
  const auto at = [game](size_t card) { return game->GuessCard[card]->card->WorldCenter().XY(); };
  // The places are noted before the first drag, so both drags use the cards' original positions.
  const Vector2 tub = game->paintTub->GetTransform()->Position().XY(), first = at(0), third = at(2),
                last = at(3);
  // Each leg is split into 30 equal moves, so the finger passes over whatever lies between, as a
  // real one would, instead of jumping to the end.
  const auto drag = [](const std::vector<Vector2>& way) {
    Press(way.front());
    for (size_t i = 1; i < way.size(); ++i)
      for (int step = 1; step <= 30; ++step)
        Move(way[i - 1] + (way[i] - way[i - 1]) * (static_cast<float>(step) / 30));
    Release(way.back());
  };
  drag({last, tub});
  EXPECT_EQ(game->GuessIndex(), 3);
  drag({first, third, tub});
  EXPECT_EQ(game->GuessIndex(), 2) << "the finger has moved on to another one";
}

// Turns two cards that look the same. What is left at last is the wild card.
void TurnPair(const Rows<CardController>& cards) {
  // The look of a card is its icon together with whether its rays show; the same icon with and
  // without rays makes no pair. The map keeps the first covered card of each look.
  std::map<std::pair<SpritePtr, bool>, const CardController*> seen;
  for (size_t i = 0; i < cards.size(); ++i) {
    if (!cards[i]->cover->IsActiveSelf()) continue;
    const auto [twin, isNew] = seen.try_emplace(
        {cards[i]->icon->GetSprite(), cards[i]->ground->Child("rays")->IsActiveSelf()}, cards[i]);
    if (isNew) continue;
    twin->second->button->Click();
    return cards[i]->button->Click();
  }
  // With exactly one look left there is no twin to wait for. With several unpaired ones nothing is
  // clicked, and the next call tries again.
  if (seen.size() == 1) seen.begin()->second->button->Click();
}

TEST_F(PlayTest, ConcentrationIsWonByWhoSeesThroughTheCards) {
  auto* game = Show<ConcentrationController>("UI/MiniGames/Concentration");
  // Each check also turns a pair, so waiting for the end is what plays the game.
  const auto hasWon = [game] {
    TurnPair(game->card);
    return game->RoundOverRoundController->IsShowingEnd();
  };
  for (int level = 1; level < game->MaxLevel(); ++level)
    ASSERT_TRUE(Until([&] { return hasWon() || game->CurrentLevel() > level; })) << level;
  EXPECT_TRUE(Until(hasWon));
  EXPECT_LE(game->RenovationDeadline(), game->Now());
}

// The cells whose tiles slide one after the other; none when so few slides aren't enough.
std::vector<int> FindSlides(const SlidingBoard& board, int most, int before = -1) {
  for (int cell = 0; cell < board.Size() && most > 0; ++cell) {
    SlidingBoard next = board;
    if (cell == before || !next.Slide(cell)) continue;
    if (next.IsSolved()) return {cell};
    // The tile just moved now lies where the gap was. Passing that cell on as before keeps the
    // next slide from undoing this one.
    std::vector<int> slides = FindSlides(next, most - 1, board.Empty());
    if (slides.empty()) continue;
    slides.insert(slides.begin(), cell);
    return slides;
  }
  return {};
}

TEST_F(PlayTest, ThePuzzleIsSolvedByTapsAndSwipes) {
  auto* game = Show<JigsawPuzzleController>("UI/MiniGames/JigsawPuzzle");
  Frames(1);
  // One generator serves all levels, and the board is mixed just once in each. It has to come out
  // like the game's, because the moves found on it are applied to the game's pieces.
  Random luck = Random::Shuffles();
  SlidingBoard board;
  for (int level = 1; level <= game->MaxLevel(); ++level) {
    ASSERT_TRUE(AwaitLevel(*game, level)) << level;
    board.Mix(level, luck);
    for (int tile = 0; tile < board.Size(); ++tile) {
      // One tap for each turn that is still missing, with the test's own board kept in step.
      for (; board.Turns(tile) != 0; board.Turn(tile)) game->piece[static_cast<size_t>(tile)]->tapped.Raise();
    }
    std::vector<int> slides;
    for (int most = 1; slides.empty(); ++most) slides = FindSlides(board, most);
    for (int cell : slides) {
      // The swipe points from the tile to the gap. Rows count downwards but y grows upwards, so
      // the row difference is reversed: with 3 columns, a tile in cell 7 below a gap in cell 4 is
      // swiped by (0, 50).
      const int across = board.Empty() % board.Columns() - cell % board.Columns(),
                up = cell / board.Columns() - board.Empty() / board.Columns();
      // The pieces are numbered by tile, not by cell, so the tile has to be looked up before the
      // slide moves it.
      game->piece[static_cast<size_t>(board.TileAt(cell))]->swiped.Raise(
          Vector2{static_cast<float>(across), static_cast<float>(up)} * 50);
      board.Slide(cell);
    }
  }
  EXPECT_TRUE(Until([game] { return game->RoundOverRoundController->IsShowingEnd(); }));
  EXPECT_LE(game->RenovationDeadline(), game->Now());
}

TEST_F(PlayTest, AnElectricianLightsAllBulbs) {
  auto* game = Show<CircuitController>("UI/MiniGames/Circuit");
  Frames(1);
  Random luck = Random::Shuffles();
  CircuitBoard board;
  for (int level = 1; level <= game->MaxLevel(); ++level) {
    ASSERT_TRUE(AwaitLevel(*game, level)) << level;
    const CircuitBoard::Level& with = CircuitBoard::LevelAt(level);
    board.Build(with.rows, with.columns, with.pieces);
    board.Scatter(luck);
    // The ways are complete before the first turn, so the search sees the scattered board and not
    // one that is half solved. Here the pieces are numbered by cell.
    for (int cell : TapsToSolve(board, Electrician(board).Solve()))
      game->piece[static_cast<size_t>(cell)]->button->Click();
  }
  EXPECT_TRUE(Until([game] { return game->RoundOverRoundController->IsShowingEnd(); }));
  EXPECT_LE(game->RenovationDeadline(), game->Now());
}

TEST_F(PlayTest, TheClockWaitsForAMinimizedGameAndBelowADialog) {
  auto* dialogs = canvas->Owner()->Add<DialogManager>();
  auto* game = Show<CircuitController>("UI/MiniGames/Circuit");
  auto hasEnded = [game] { return game->RoundOverRoundController->IsShowingEnd(); };
  ASSERT_TRUE(Until([game] { return game->frame->IsActiveAndEnabled(); }));
  World::NotifyPause(true);
  // One minute passes while paused and another below the dialog. Neither may use up the game's
  // time, which only runs out in the last wait.
  Frames(60, 1);
  World::NotifyPause(false);
  UIDialog* notice = dialogs->CreateGenericDialog("Lost connection", "");
  Frames(60, 1);
  Destroy(notice->Owner());
  Frames(60, 0.05f);
  EXPECT_FALSE(hasEnded());
  EXPECT_TRUE(Until(hasEnded));
}

TEST_F(PlayTest, WhatAPieceOfTheJigsawLosesToItsNeighboursItGainsWithItsKnobs) {
  constexpr float kSide = 100;
  PieceShape& shape = *Object::Create("Piece")->Add<PieceShape>();
  using enum PieceShape::Side;
  // Two knobs and two holes balance each other, so the cut piece must cover as much as the plain
  // square, 100 * 100.
  shape.Cut({Knob, Hole, Hole, Knob}, 0);
  std::vector<Quad> quads = {{{{{0, 0, 0}}, {{0, kSide, 0}}, {{kSide, kSide, 0}}, {{kSide, 0, 0}}}}};
  shape.ModifyQuads(quads);
  float area = 0;
  for (const Quad& quad : quads) {
    // Only the triangle of the first three corners is measured, so each quad has to stand for a
    // single triangle. The uncut square would count as 100 * 100 / 2 = 5000.
    const Vector3 a = quad.corners[1].position - quad.corners[0].position,
                  b = quad.corners[2].position - quad.corners[0].position;
    area += std::abs(a.x * b.y - a.y * b.x) / 2;
  }
  EXPECT_NEAR(area, kSide * kSide, 1);
}

}  // namespace
}  // namespace casmora
