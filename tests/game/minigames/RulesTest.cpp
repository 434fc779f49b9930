/*
 * Checks how much of a job's time a rush level takes off, and plays three minigames to their end
 * with simulated players. A card player with limited memory turns pairs against a time account, an
 * electrician's solutions are reused on scattered circuits, and a depth-limited search slides
 * picture tiles home. Fixed seeds drive the dealing, scattering and mixing, so each run meets the
 * same boards.
 */
#include <gtest/gtest.h>

#include "minigames/concentration/ConcentrationController.h"
#include "minigames/jigsaw/SlidingBoard.h"
#include "tests/game/minigames/Electrician.h"

namespace casmora {
namespace {

constexpr int kSeeds = 2000;

const std::vector<std::string> kIcons = {"a", "b", "c", "d", "e", "f", "g", "h"};

TEST(RushLevelsTest, EachLevelTakesItsShareOfTheWholeJob) {
  const RushLevels levels;
  EXPECT_EQ(levels.MaxTier(), 4);
  constexpr uint64_t kStart = 1'000'000, kHour = 3'600'000;
  const uint64_t deadline = kStart + 2 * kHour;
  // The share for tier 2, level 4 has to be 0.8: of the 120 minutes between start and deadline, 24
  // are left.
  EXPECT_EQ(RushLevels::Shortened(kStart, deadline, *levels.ShareOf(2, 4)), kStart + 24 * 60'000);
  EXPECT_EQ(RushLevels::Shortened(kStart, deadline, 1), kStart);
  // Here the deadline lies before the current time, and it comes back unchanged instead of being
  // moved up.
  EXPECT_EQ(RushLevels::Shortened(deadline, kStart, 0.5f), kStart) << "it was done before";
  // Leaving at level 5 counts the level before it, so this is the same 0.8 as above.
  EXPECT_EQ(levels.ShareBefore(2, 5), 0.8f);
  EXPECT_EQ(levels.ShareBefore(2, 0), 0) << "left at the entry";
  for (int tier = 0; tier <= levels.MaxTier(); ++tier)
    EXPECT_EQ(*levels.ShareOf(tier, levels.MaxLevel(tier)), 1);
  for (auto [city, tier] : {std::pair{-1, 1}, {0, 1}, {2, 2}, {4, 3}, {5, 4}, {21, 4}})
    EXPECT_EQ(RushLevels::HighestTierIn(city), tier) << city;
}

// ---- Concentration

// Turns cards it knows to be pairs, and else new ones. A poor memory keeps only the last few.
class CardPlayer {
 public:
  CardPlayer(size_t memory, uint64_t seed) : memory_(memory), random_(seed) {}

  // The level that was lost; 0 when all are won.
  int Play() {
    constexpr float kPairTime = 1.6f;
    float left = ConcentrationController::kBaseDuration;
    for (int level = 1; level <= ConcentrationBoard::kLastLevel; ++level) {
      board_.Deal(level, kIcons, random_);
      known_.clear();
      while (!board_.IsCleared()) {
        TurnOne();
        while (!board_.IsChosen()) TurnOne();
        board_.Compare();
        left -= kPairTime;
        // Tested before the board is asked again, so a last pair that uses up the time still loses
        // the level.
        if (left <= 0) return level;
      }
      // The bonus is added to what is left, so time saved on one level helps on the later ones.
      left += static_cast<float>(ConcentrationController::BuiltInTimeBonuses().at(level));
    }
    return 0;
  }

 private:
  void TurnOne() {
    const int card = Choose();
    EXPECT_TRUE(board_.Turn(card));
    EXPECT_FALSE(board_.Turn(card)) << "twice";
    // Moving the card to the back keeps known_ in order from the oldest sight to the latest, and
    // the front is what gets forgotten. With a memory of 2, turning 5, 3, 5, 7 leaves 5 and 7.
    std::erase(known_, card);
    known_.push_back(card);
    if (known_.size() > memory_) known_.erase(known_.begin());
  }

  // Prefers the known partner of the card that lies open; with none open, a known card whose
  // partner is known too. Failing that it takes a random card it doesn't remember, and a
  // remembered one when no others are free.
  int Choose() {
    auto isFree = [this](int card) {
      return !board_.IsFound(card) && !std::ranges::count(board_.Turned(), card);
    };
    auto matches = [this](int a, int b) {
      return a != b && board_.Cards()[static_cast<size_t>(a)] == board_.Cards()[static_cast<size_t>(b)];
    };
    std::vector<int> free;
    for (int card = 0; card < static_cast<int>(board_.Cards().size()); ++card)
      if (isFree(card)) free.push_back(card);
    for (int card : known_) {
      if (!isFree(card)) continue;
      if (!board_.Turned().empty() && matches(card, board_.Turned()[0])) return card;
      if (board_.Turned().empty() &&
          std::ranges::any_of(known_, [&](int other) { return isFree(other) && matches(card, other); }))
        return card;
    }
    std::vector<int> unknown;
    std::ranges::copy_if(free, std::back_inserter(unknown),
                         [this](int card) { return !std::ranges::count(known_, card); });
    const std::vector<int>& choice = unknown.empty() ? free : unknown;
    // Int has to stay below its second argument, or at() would throw.
    return choice.at(static_cast<size_t>(random_.Int(0, static_cast<int>(choice.size()))));
  }

  ConcentrationBoard board_;
  std::vector<int> known_;
  size_t memory_;
  engine::Random random_;
};

TEST(ConcentrationTest, IsWonByGoodMemoriesAndLostByBadOnes) {
  for (uint64_t seed = 1; seed <= kSeeds; ++seed) {
    ASSERT_EQ(CardPlayer(100, seed).Play(), 0) << seed;
    ASSERT_GT(CardPlayer(2, seed).Play(), 0) << seed;
  }
}

// ---- Circuit

TEST(CircuitTest, EveryBoardCanBeSolvedFromAnyStart) {
  engine::Random random(1);
  for (int level = 1; level <= CircuitBoard::kLastLevel; ++level) {
    const CircuitBoard::Level& with = CircuitBoard::LevelAt(level);
    CircuitBoard board;
    ASSERT_TRUE(board.Build(with.rows, with.columns, with.pieces)) << level;
    // Solved once per level: the ways belong to the pieces and their places, so they serve for
    // each scattering below.
    const auto ways = Electrician(board).Solve();
    ASSERT_FALSE(ways.empty()) << level;
    for (int seed = 0; seed < kSeeds; ++seed) {
      board.Scatter(random);
      ASSERT_FALSE(board.IsSolved()) << level;
      // Also does the taps, which is why the board is solved afterwards.
      const size_t taps = TapsToSolve(board, ways).size();
      ASSERT_TRUE(board.IsSolved()) << level;
      // Allows 0.6 seconds for a tap: 50 taps would need a level of more than 30 seconds.
      ASSERT_LT(static_cast<float>(taps) * 0.6f, static_cast<float>(with.seconds)) << level;
    }
  }
  CircuitBoard board;
  EXPECT_FALSE(board.Build(4, 5, "LII"));
  // Three letters do fit a board of 1 by 3, so it isn't their number that is refused here.
  EXPECT_FALSE(board.Build(1, 3, "A?W"));
}

// ---- Sliding puzzle

// Whether so many slides put all tiles home; a tile moves one place at a time.
bool SlideHome(SlidingBoard& board, int slides, int before) {
  int away = 0;
  for (int cell = 0; cell < board.Size(); ++cell) {
    const int tile = board.TileAt(cell), columns = board.Columns();
    // The gap is left out, since counting it could make the sum larger than the slides really
    // needed and cut off a good path.
    if (cell != board.Empty())
      away += std::abs(tile / columns - cell / columns) + std::abs(tile % columns - cell % columns);
  }
  if (away == 0) return true;
  // Each slide brings one tile at most one place nearer, so more places than slides can't work
  // out. This also ends the recursion: at 0 slides some tile is still away.
  for (int cell = 0; cell < board.Size() && away <= slides; ++cell) {
    const int gap = board.Empty();
    // After a slide the moved tile lies in the old gap, passed on as before; sliding it again
    // would only undo the move.
    if (cell == before || !board.Slide(cell)) continue;
    if (SlideHome(board, slides - 1, gap)) return true;
    // Takes the slide back, so a failed search leaves the board as it found it, ready for the next
    // depth.
    board.Slide(gap);
  }
  return false;
}

TEST(SlidingBoardTest, EveryPictureCanBePutTogether) {
  engine::Random random(1);
  for (int level = 1; level <= SlidingBoard::kLastLevel; ++level) {
    for (int seed = 0; seed < kSeeds / 10; ++seed) {
      SlidingBoard board;
      board.Mix(level, random);
      ASSERT_FALSE(board.IsSolved()) << level;
      // Raises the depth from 1 to at most 19. A search that succeeds leaves the tiles at home; if
      // none does, the check below fails.
      int slides = 1;
      while (slides < 20 && !SlideHome(board, slides, -1)) ++slides;
      // Slides don't put turned tiles upright, so that is done separately.
      for (int tile = 0; tile < board.Size(); ++tile)
        while (board.Turns(tile) != 0) board.Turn(tile);
      ASSERT_TRUE(board.IsSolved()) << level;
    }
  }
}

}  // namespace
}  // namespace casmora
