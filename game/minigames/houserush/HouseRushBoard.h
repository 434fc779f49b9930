#pragma once
#include <array>
#include <vector>

namespace casmora {

// Five times five pictures. Each pick marks one; five in a row, in a column or from corner to corner are a
// line.
class HouseRushBoard {
 public:
  static constexpr int gridSize = 5, kTiles = gridSize * gridSize, kMoves = 14, kMostLines = 2;
  using Line = std::array<int, gridSize>;  // its tiles

  std::vector<Line> Pick(int tile);      // the lines that it completes
  std::vector<int> LastOfLines() const;  // tiles that alone are missing from a line
  int MovesLeft() const { return kMoves - selectionCount_; }
  int WinCount() const { return winCount_; }
  bool IsOver() const { return MovesLeft() == 0 || winCount_ >= kMostLines; }

 private:
  int MissingFrom(const Line& line) const;

  std::array<bool, kTiles> isShowing_{};
  int selectionCount_ = 0, winCount_ = 0;
};

}  // namespace casmora
