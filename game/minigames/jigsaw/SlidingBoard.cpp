/*
 * Keeps the state of the sliding puzzle without drawing anything. tiles_ holds the tile of each
 * cell, row by row, and turns_ the quarter turns of each tile, so that these travel with it. The
 * missing tile keeps its number in the list and always lies in the empty cell. Lay makes the
 * solved board, and Mix and the player change it by Slide and Turn.
 */
#include "minigames/jigsaw/SlidingBoard.h"

#include <algorithm>
#include <array>
#include <cstdlib>
#include <numeric>

namespace casmora {

const SlidingBoard::Layout& SlidingBoard::LayoutOf(int level) {
  static constexpr std::array<Layout, kLastLevel> kLayouts = {{{2, 2, 2, 0, 30},
                                                               {2, 3, 3, 0, 30},
                                                               {2, 3, 4, 0, 40},
                                                               {2, 3, 5, 0, 40},
                                                               {3, 3, 6, 0, 40},
                                                               {3, 3, 7, 1, 50},
                                                               {3, 3, 8, 2, 55},
                                                               {3, 4, 9, 3, 60},
                                                               {3, 4, 10, 4, 65},
                                                               {4, 4, 12, 5, 70}}};
  // Levels outside the table take its nearest entry, so level 0 gets the first.
  return kLayouts[static_cast<size_t>(std::clamp(level, 1, kLastLevel) - 1)];
}

void SlidingBoard::Lay(int level, int missing) {
  const Layout& layout = LayoutOf(level);
  rows_ = layout.rows;
  columns_ = layout.columns;
  tiles_.resize(static_cast<size_t>(rows_ * columns_));
  std::iota(tiles_.begin(), tiles_.end(), 0);
  turns_.assign(tiles_.size(), 0);
  empty_ = missing;
}

// By slides alone, so there is always a way back.
void SlidingBoard::Mix(int level, engine::Random& random) {
  const Layout& layout = LayoutOf(level);
  const int missing = random.Int(0, layout.rows * layout.columns);
  Lay(level, missing);
  int before = -1;
  // Goes on beyond the planned slides while the board happens to be solved, so no level starts
  // finished.
  for (int left = layout.slides; left > 0 || IsSolved(); --left) {
    std::vector<int> choice;
    for (int cell = 0; cell < Size(); ++cell)
      if (cell != before && IsBesideEmpty(cell)) choice.push_back(cell);
    before = empty_;
    Slide(choice[static_cast<size_t>(random.Int(0, static_cast<int>(choice.size())))]);
  }
  std::vector<int> turned = tiles_;
  // The missing tile is hidden and can't be tapped; if it were turned, the board could never be
  // solved. After the shuffle the first ones are taken, so no tile is chosen twice, and each gets
  // at least one turn.
  std::erase(turned, missing);
  random.Shuffle(turned);
  for (int i = 0; i < layout.turned; ++i)
    turns_[static_cast<size_t>(turned[static_cast<size_t>(i)])] = random.Int(1, 3);
}

int SlidingBoard::CellOf(int tile) const {
  return static_cast<int>(std::ranges::find(tiles_, tile) - tiles_.begin());
}

bool SlidingBoard::IsBesideEmpty(int cell) const {
  // Rows and columns are compared apart: with three columns, cells 2 and 3 follow each other but
  // lie 1 + 2 = 3 steps away. The empty cell itself gives 0.
  return std::abs(cell / columns_ - empty_ / columns_) + std::abs(cell % columns_ - empty_ % columns_) == 1;
}

bool SlidingBoard::Slide(int cell) {
  if (!IsBesideEmpty(cell)) return false;
  // The swap carries the missing tile's number into the cell that was left, so TileAt(Empty())
  // goes on naming it.
  std::swap(tiles_[static_cast<size_t>(cell)], tiles_[static_cast<size_t>(empty_)]);
  empty_ = cell;
  return true;
}

void SlidingBoard::Turn(int tile) {
  int& turns = turns_[static_cast<size_t>(tile)];
  turns = (turns + 1) % 4;
}

bool SlidingBoard::IsSolved() const {
  // The list holds each number from 0 once, so being sorted means that each tile is in its own
  // cell, and the gap too.
  return std::ranges::is_sorted(tiles_) && std::ranges::all_of(turns_, [](int turns) { return turns == 0; });
}

}  // namespace casmora
