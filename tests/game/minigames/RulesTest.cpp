#include <gtest/gtest.h>

#include <set>

#include "minigames/circuit/CircuitBoard.h"
#include "minigames/concentration/ConcentrationController.h"
#include "minigames/jigsaw/SlidingBoard.h"

namespace casmora {
namespace {

constexpr int kSeeds = 2000;

const std::vector<std::string> kIcons = {"a", "b", "c", "d", "e", "f", "g", "h"};

TEST(RushLevelsTest, EachLevelTakesItsShareOfTheWholeJob) {
  const RushLevels levels;
  EXPECT_EQ(levels.MaxTier(), 4);
  constexpr uint64_t kStart = 1'000'000, kHour = 3'600'000;
  const uint64_t deadline = kStart + 2 * kHour;
  EXPECT_EQ(RushLevels::Shortened(kStart, deadline, *levels.ShareOf(2, 4)), kStart + 24 * 60'000);
  EXPECT_EQ(RushLevels::Shortened(kStart, deadline, 1), kStart);
  EXPECT_EQ(RushLevels::Shortened(deadline, kStart, 0.5f), kStart) << "it was done before";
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
        if (left <= 0) return level;
      }
      left += static_cast<float>(ConcentrationController::BuiltInTimeBonuses().at(level));
    }
    return 0;
  }

 private:
  void TurnOne() {
    const int card = Choose();
    EXPECT_TRUE(board_.Turn(card));
    EXPECT_FALSE(board_.Turn(card)) << "twice";
    std::erase(known_, card);
    known_.push_back(card);
    if (known_.size() > memory_) known_.erase(known_.begin());
  }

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

// Looks for wires from the source to one bulb after the other, shorter ways first. A junction that is on a
// way already may lead on through its third side.
class Electrician {
 public:
  explicit Electrician(const CircuitBoard& board) : board_(board), open_(static_cast<size_t>(board.Size())) {
    for (int cell = 0; cell < board.Size(); ++cell)
      if (board.At(cell) == CircuitBoard::Piece::End) bulbs_.push_back(cell);
  }

  // For each cell the sides that have to be open; none when there is no way.
  std::vector<std::set<int>> Solve() { return Light(0) ? open_ : std::vector<std::set<int>>(); }

 private:
  using Piece = CircuitBoard::Piece;

  bool Light(size_t bulb) {
    if (bulb == bulbs_.size()) return true;
    if (!open_[static_cast<size_t>(bulbs_[bulb])].empty()) return Light(bulb + 1);
    for (int length = 1; length <= board_.Size(); ++length) {
      for (int cell = 0; cell < board_.Size(); ++cell) {
        const std::set<int> before = open_[static_cast<size_t>(cell)];
        const bool isSource = board_.At(cell) == Piece::Start && before.empty();
        if (!isSource && !(board_.At(cell) == Piece::TShaped && before.size() == 2)) continue;
        for (int side = 0; side < 4; ++side)
          if ((isSource ? board_.IsOpen(cell, side) : !before.contains(side)) &&
              Leave(cell, side, length, bulb))
            return true;
      }
    }
    return false;
  }

  bool Leave(int cell, int side, int length, size_t bulb) {
    const int next = board_.Neighbor(cell, side), entry = (side + 2) % 4;
    if (length == 0 || next < 0 || !open_[static_cast<size_t>(next)].empty()) return false;
    const int goal = bulbs_[bulb], columns = board_.Columns();
    if (std::abs(next / columns - goal / columns) + std::abs(next % columns - goal % columns) >= length)
      return false;
    open_[static_cast<size_t>(cell)].insert(side);
    open_[static_cast<size_t>(next)].insert(entry);
    if (next == goal ? board_.IsOpen(next, entry) && Light(bulb + 1) : Pass(next, entry, length, bulb))
      return true;
    open_[static_cast<size_t>(next)].erase(entry);
    open_[static_cast<size_t>(cell)].erase(side);
    return false;
  }

  bool Pass(int cell, int entry, int length, size_t bulb) {
    if (!board_.CanTurn(cell)) return false;
    for (int turn = 1; turn < 4; ++turn) {
      const bool isStraight = turn == 2;
      if (board_.At(cell) != Piece::TShaped && isStraight != (board_.At(cell) == Piece::Line)) continue;
      if (Leave(cell, (entry + turn) % 4, length - 1, bulb)) return true;
    }
    return false;
  }

  const CircuitBoard& board_;
  std::vector<int> bulbs_;
  std::vector<std::set<int>> open_;
};

int TapsToSolve(CircuitBoard& board, const std::vector<std::set<int>>& ways) {
  int taps = 0;
  for (int cell = 0; cell < board.Size() && !board.IsSolved(); ++cell) {
    auto fits = [&] {
      return std::ranges::all_of(ways[static_cast<size_t>(cell)],
                                 [&](int side) { return board.IsOpen(cell, side); });
    };
    for (; !fits(); ++taps) board.Turn(cell);
  }
  return taps;
}

TEST(CircuitTest, EveryBoardCanBeSolvedFromAnyStart) {
  engine::Random random(1);
  for (int level = 1; level <= CircuitBoard::kLastLevel; ++level) {
    const CircuitBoard::Level& with = CircuitBoard::LevelAt(level);
    CircuitBoard board;
    ASSERT_TRUE(board.Build(with.rows, with.columns, with.pieces)) << level;
    const auto ways = Electrician(board).Solve();
    ASSERT_FALSE(ways.empty()) << level;
    for (int seed = 0; seed < kSeeds; ++seed) {
      board.Scatter(random);
      ASSERT_FALSE(board.IsSolved()) << level;
      const int taps = TapsToSolve(board, ways);
      ASSERT_TRUE(board.IsSolved()) << level;
      ASSERT_LT(static_cast<float>(taps) * 0.6f, static_cast<float>(with.seconds)) << level;
    }
  }
  CircuitBoard board;
  EXPECT_FALSE(board.Build(4, 5, "LII"));
  EXPECT_FALSE(board.Build(1, 3, "A?W"));
}

// ---- Sliding puzzle

// Whether so many slides put all tiles home; a tile moves one place at a time.
bool SlideHome(SlidingBoard& board, int slides, int before) {
  int away = 0;
  for (int cell = 0; cell < board.Size(); ++cell) {
    const int tile = board.TileAt(cell), columns = board.Columns();
    if (cell != board.Empty())
      away += std::abs(tile / columns - cell / columns) + std::abs(tile % columns - cell % columns);
  }
  if (away == 0) return true;
  for (int cell = 0; cell < board.Size() && away <= slides; ++cell) {
    const int gap = board.Empty();
    if (cell == before || !board.Slide(cell)) continue;
    if (SlideHome(board, slides - 1, gap)) return true;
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
      int slides = 1;
      while (slides < 20 && !SlideHome(board, slides, -1)) ++slides;
      for (int tile = 0; tile < board.Size(); ++tile)
        while (board.Turns(tile) != 0) board.Turn(tile);
      ASSERT_TRUE(board.IsSolved()) << level;
    }
  }
}

}  // namespace
}  // namespace casmora
