/*
 * Keeps which tiles are marked and finds complete lines by testing a fixed table of all twelve.
 * Pick changes the state and counts moves and lines; the other methods only read it.
 */
#include "minigames/houserush/HouseRushBoard.h"

#include <algorithm>

namespace casmora {
namespace {

constexpr int kSize = HouseRushBoard::gridSize;

// Rows, columns and both diagonals.
constexpr std::array<HouseRushBoard::Line, 2 * kSize + 2> kLines = [] {
  std::array<HouseRushBoard::Line, 2 * kSize + 2> lines{};
  for (size_t i = 0; i < kSize; ++i) {
    const int n = static_cast<int>(i);
    for (size_t line = 0; line < kSize; ++line) {
      const int at = static_cast<int>(line);
      // With n as 1, row 2 gets tile 11 and column 2 gets tile 7.
      lines[line][i] = at * kSize + n;
      lines[kSize + line][i] = n * kSize + at;
    }
    lines[2 * kSize][i] = n * kSize + n;
    lines[2 * kSize + 1][i] = n * kSize + kSize - 1 - n;
  }
  return lines;
}();

}  // namespace

int HouseRushBoard::MissingFrom(const Line& line) const {
  return static_cast<int>(
      std::ranges::count_if(line, [this](int tile) { return !isShowing_[static_cast<size_t>(tile)]; }));
}

std::vector<HouseRushBoard::Line> HouseRushBoard::Pick(int tile) {
  bool& isShowing = isShowing_.at(static_cast<size_t>(tile));
  if (isShowing || IsOver()) return {};
  isShowing = true;
  ++selectionCount_;
  std::vector<Line> made;
  // The tile was unmarked until now, so a full line through it is new. One pick can complete
  // several, which may lift winCount_ past kMostLines.
  std::ranges::copy_if(kLines, std::back_inserter(made), [&](const Line& line) {
    return MissingFrom(line) == 0 && std::ranges::count(line, tile) > 0;
  });
  winCount_ += static_cast<int>(made.size());
  return made;
}

std::vector<int> HouseRushBoard::LastOfLines() const {
  // A tile that two lines lack appears twice.
  std::vector<int> last;
  for (const Line& line : kLines) {
    if (MissingFrom(line) == 1)
      last.push_back(
          *std::ranges::find_if(line, [this](int tile) { return !isShowing_[static_cast<size_t>(tile)]; }));
  }
  return last;
}

}  // namespace casmora
