/*
 * Solves a circuit board by search, so that a test can play it. Electrician works on a board that
 * it doesn't change and notes for each cell which sides the wires need. Light picks a bulb and a
 * starting point, Leave takes one step into the next cell, and Pass chooses how to go on from
 * there; the three call each other until all bulbs are reached, and undo their steps on the way
 * back. TapsToSolve then turns the real pieces until they fit these sides.
 */
#pragma once
#include <algorithm>
#include <cstdlib>
#include <set>
#include <vector>

#include "minigames/circuit/CircuitBoard.h"

namespace casmora {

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
    // A bulb whose cell is in use already needs no way of its own.
    if (!open_[static_cast<size_t>(bulbs_[bulb])].empty()) return Light(bulb + 1);
    // Each round allows one more step than the last, so short ways, which leave more cells free
    // for later bulbs, are tried first.
    for (int length = 1; length <= board_.Size(); ++length) {
      for (int cell = 0; cell < board_.Size(); ++cell) {
        const std::set<int> before = open_[static_cast<size_t>(cell)];
        const bool isSource = board_.At(cell) == Piece::Start && before.empty();
        // A way starts at the source while that is unused, or at a T-shaped piece with two sides
        // in use, whose third is still free.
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
    // Sides that face each other differ by 2: who leaves by side 1 enters the next cell by side 3.
    const int next = board_.Neighbor(cell, side), entry = (side + 2) % 4;
    if (length == 0 || next < 0 || !open_[static_cast<size_t>(next)].empty()) return false;
    const int goal = bulbs_[bulb], columns = board_.Columns();
    // Gives up early when the bulb can't be reached in the steps that remain. With length 1 the
    // next cell has to be the bulb itself.
    if (std::abs(next / columns - goal / columns) + std::abs(next % columns - goal % columns) >= length)
      return false;
    open_[static_cast<size_t>(cell)].insert(side);
    open_[static_cast<size_t>(next)].insert(entry);
    // At the bulb the search goes straight on to the next one. If that fails, this way is undone
    // too and another is tried.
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
      // Turn 2 leads straight on, 1 and 3 go round a corner. A Line takes only the first, a
      // TShaped piece all three, any other piece only the corners.
      if (board_.At(cell) != Piece::TShaped && isStraight != (board_.At(cell) == Piece::Line)) continue;
      if (Leave(cell, (entry + turn) % 4, length - 1, bulb)) return true;
    }
    return false;
  }

  const CircuitBoard& board_;
  std::vector<int> bulbs_;
  // An empty set marks a cell that no way uses; Leave enters no other cells.
  std::vector<std::set<int>> open_;
};

// The cells that he taps, until all bulbs are lit.
inline std::vector<int> TapsToSolve(CircuitBoard& board, const std::vector<std::set<int>>& ways) {
  std::vector<int> taps;
  for (int cell = 0; cell < board.Size() && !board.IsSolved(); ++cell) {
    auto fits = [&] {
      return std::ranges::all_of(ways[static_cast<size_t>(cell)],
                                 [&](int side) { return board.IsOpen(cell, side); });
    };
    for (; !fits(); taps.push_back(cell)) board.Turn(cell);
  }
  return taps;
}

}  // namespace casmora
