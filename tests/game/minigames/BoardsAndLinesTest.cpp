/*
 * Plays the rules of two minigames thousands of times without any user interface, to check both
 * their invariants and their difficulty. Random numbers come from fixed seeds, so a failing game
 * can be played again. Boards are stacked by a simulated player whose timing error decides whether
 * he wins; House Rush is played with shuffled picks and its results are counted by lines.
 */
#include <gtest/gtest.h>

#include <cmath>
#include <numeric>

#include "engine/base/Random.h"
#include "minigames/carpentry/CarpentryController.h"
#include "minigames/houserush/HouseRushBoard.h"

namespace casmora {
namespace {

constexpr int kSeeds = 10'000;

// ---- Carpentry

// Lets go a little early or late; the faster the crane, the further off he is. The level that he loses, 0
// when he wins all.
int StackBoards(float seconds, uint64_t seed) {
  engine::Random random(seed);
  const BoardStack::Levels& levels = BoardStack::Levels::BuiltIn();
  BoardStack stack(CarpentryController::kFirstWidth);
  for (int level = 1; level <= levels.thresholds.rbegin()->first; ++level) {
    if (level > 1) stack.AddMilestone();
    while (stack.Count() < levels.Goal(level)) {
      // The sum of two even spreads favours small errors and is at most twice the given seconds:
      // 0.02 means up to 0.04 seconds off. Multiplied by the speed it becomes a distance from the
      // centre of the top board.
      const float late = random.Float(-seconds, seconds) + random.Float(-seconds, seconds),
                  x = stack.Top().center + late * levels.Speed(level) * CarpentryController::kBaseSpeed;
      const BoardStack::Board below = stack.Top();
      if (stack.Drop(x) == BoardStack::Landing::Missed) return level;
      // A board is cut to what lies below it, so no edge may stick out; 0.01 allows for rounding.
      EXPECT_GE(stack.Top().Left(), below.Left() - 0.01f);
      EXPECT_LE(stack.Top().Right(), below.Right() + 0.01f);
    }
  }
  return 0;
}

TEST(BoardStackTest, IsWonBySteadyHandsAndLostByOthers) {
  for (uint64_t seed = 1; seed <= kSeeds; ++seed) {
    ASSERT_EQ(StackBoards(0.02f, seed), 0) << seed;
    ASSERT_GT(StackBoards(0.2f, seed), 0) << seed;
  }
}

TEST(BoardStackTest, WhatHangsOverIsCutAndComesBackAfterALoss) {
  using Landing = BoardStack::Landing;
  BoardStack stack(100);
  // This counts as missed although two boards 100 wide would still overlap by 44. It isn't added
  // to the count below.
  EXPECT_EQ(stack.Drop(56), Landing::Missed);
  EXPECT_EQ(stack.Drop(0.5f), Landing::Perfect);
  EXPECT_EQ(stack.Top().width, 100);
  // The perfect board was moved to 0, so it spans -50 to 50. This one spans -70 to 30, which
  // leaves -50 to 30: 80 wide around -10.
  EXPECT_EQ(stack.Drop(-20), Landing::Cut);
  EXPECT_NEAR(stack.Top().center, -10, 0.01f);
  EXPECT_NEAR(stack.Top().width, 80, 0.01f);
  EXPECT_EQ(stack.Count(), BoardStack::StartingBoardsCount + 2);
  stack.AddMilestone();
  EXPECT_NEAR(stack.Top().width, 100, 0.01f);
  stack.Drop(20);
  // Goes back to the board as it was before the milestone widened it, 80 and not 100, and drops
  // what was stacked since.
  stack.RestoreMilestone();
  EXPECT_NEAR(stack.Top().width, 80, 0.01f);
  EXPECT_EQ(stack.Count(), BoardStack::StartingBoardsCount + 2);

  const BoardStack::Levels& levels = BoardStack::Levels::BuiltIn();
  EXPECT_EQ(levels.Goal(10), 120);
  EXPECT_EQ(levels.Goal(12), 160);
  EXPECT_NEAR(levels.Speed(11), 2.2f, 0.001f);
  EXPECT_NEAR(levels.Speed(12), 2.45f, 0.001f);
}

// ---- House Rush

TEST(HouseRushTest, EndsWithTwoLinesOrTheLastPick) {
  std::array<int, 4> games{};  // by lines
  std::vector<int> tiles(HouseRushBoard::kTiles);
  std::iota(tiles.begin(), tiles.end(), 0);
  engine::Random random(1);
  for (int seed = 0; seed < kSeeds; ++seed) {
    random.Shuffle(tiles);
    HouseRushBoard board;
    size_t picks = 0;
    while (!board.IsOver()) {
      // Taken before the pick, which changes it. A tile that completes two lines at once is listed
      // twice, and the pick has to return as many lines.
      const std::vector<int> last = board.LastOfLines();
      const int tile = tiles.at(picks++);
      EXPECT_EQ(board.Pick(tile).size(), static_cast<size_t>(std::ranges::count(last, tile)));
      EXPECT_TRUE(board.Pick(tile).empty()) << "twice";
    }
    ASSERT_TRUE(board.WinCount() >= 2 || picks == HouseRushBoard::kMoves);
    // Three lines or more share the last entry, which keeps the index within the array.
    ++games.at(static_cast<size_t>(std::min(board.WinCount(), 3)));
  }
  EXPECT_GT(games[0], kSeeds / 4);
  EXPECT_GT(games[1], kSeeds / 10);
  EXPECT_GT(games[2] + games[3], kSeeds / 100);
}

}  // namespace
}  // namespace casmora
