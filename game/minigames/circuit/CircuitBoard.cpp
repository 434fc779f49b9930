/*
 * Keeps a grid of wire pieces and works out which of them the power reaches. A board is read from
 * letters, shuffled by Scatter and changed a quarter at a time by Turn; each of these runs Power
 * again, so distances and entries fit the present turns. IsOpen and Neighbor tell Power where it
 * can go next, and IsSolved reads only the distances it left.
 */
#include "minigames/circuit/CircuitBoard.h"

#include <algorithm>

namespace casmora {
namespace {

constexpr int kSides = 4, kTries = 20;
constexpr std::string_view kSources = "ABCD", kBulbs = "WXYZ";  // by the side of their wire

// The open sides of a piece before it is turned, a bit each.
constexpr int SidesOf(CircuitBoard::Piece piece) {
  // Bit 0 is left, 1 up, 2 right, 3 down, so 0b0110 opens an Arc up and right. Sources and bulbs
  // open left, which makes a letter's place in kSources or kBulbs its number of turns: C needs 2
  // to face right.
  switch (piece) {
    case CircuitBoard::Piece::Line:
      return 0b0101;
    case CircuitBoard::Piece::Arc:
      return 0b0110;
    case CircuitBoard::Piece::TShaped:
      return 0b1101;
    default:
      return 0b0001;
  }
}

}  // namespace

const CircuitBoard::Level& CircuitBoard::LevelAt(int level) {
  static constexpr std::array<Level, kLastLevel> kLevels = {
      {{4, 5, 30, "LIIIWILIILBILIIIILII"},
       {4, 5, 30, "ILIILILIWDLLIILLIIIL"},
       {5, 5, 40, "CLLLIIIILLIILLLLILZILLILI"},
       {5, 6, 40, "ILLIDILLIILLLILIIILIZLILLILLII"},
       {6, 6, 50, "LLILIIBILLLIIIIIILLILIIWLLLIIILILILI"},
       {6, 7, 50, "YIIILIILLTTLLLIIILLILIIILLIWLTIILIITLLIAIL"},
       {7, 7, 50, "ILLIIIDLLLIILLILILIITILLLWILLITIILILTIIWLLTILLILI"},
       {7, 8, 60, "TITAILILIITLLIIIILLLTLLLTLILLLILLLLIIXTWLLIILLLIIILLLIWL"},
       {8, 8, 60, "ILIITILLLIITTILIIIILILLWIILLLILILTIIILIILIILILLIDIIIZIIILLLLTWIL"},
       {8, 9, 60, "ITTCTTLITLZILLLILTTTLTLILLTITLIILTTLTTLITLLIIILTIIIITTLLLLTTYTTTTLIIITXX"}}};
  return kLevels[static_cast<size_t>(std::clamp(level, 1, kLastLevel) - 1)];
}

bool CircuitBoard::Build(int rows, int columns, std::string_view pieces) {
  if (rows <= 0 || columns <= 0 || pieces.size() != static_cast<size_t>(rows) * static_cast<size_t>(columns))
    return false;
  // Gathered apart from cells_, so that a wrong letter leaves the old board whole.
  std::vector<Cell> cells;
  for (char letter : pieces) {
    if (size_t side = kSources.find(letter); side != kSources.npos) {
      cells.push_back({Piece::Start, static_cast<int>(side)});
    } else if (side = kBulbs.find(letter); side != kBulbs.npos) {
      cells.push_back({Piece::End, static_cast<int>(side)});
    } else if (letter == 'I' || letter == 'L' || letter == 'T') {
      cells.push_back({letter == 'I' ? Piece::Line : letter == 'L' ? Piece::Arc : Piece::TShaped, 0});
    } else {
      return false;
    }
  }
  rows_ = rows;
  columns_ = columns;
  cells_ = std::move(cells);
  Power();
  return true;
}

// The first shuffle happens in any case, further ones only while the board solves itself, up to
// kTries in all. Sources and bulbs keep the side their letter gave them.
void CircuitBoard::Scatter(engine::Random& random) {
  for (int i = 0; i < kTries && (i == 0 || IsSolved()); ++i) {
    for (Cell& cell : cells_)
      if (cell.piece != Piece::Start && cell.piece != Piece::End) cell.turns = random.Int(0, 3);
    Power();
  }
  // It solves itself again and again: break the wire beside a bulb.
  for (int cell = 0; cell < Size() && IsSolved(); ++cell)
    if (CanTurn(cell) && IsPowered(cell)) Turn(cell);
}

void CircuitBoard::Turn(int cell) {
  int& turns = cells_[static_cast<size_t>(cell)].turns;
  turns = (turns + 1) % kSides;
  Power();
}

bool CircuitBoard::IsOpen(int cell, int side) const {
  // Takes the turn back before looking in SidesOf. An Arc turned once opens right and down: side 3
  // becomes 3 − 1 = 2, whose bit in 0b0110 is set.
  const int unturned = (side - Turns(cell) + kSides) % kSides;
  return SidesOf(At(cell)) >> unturned & 1;
}

int CircuitBoard::Neighbor(int cell, int side) const {
  constexpr std::array<std::array<int, 2>, kSides> kSteps = {{{0, -1}, {-1, 0}, {0, 1}, {1, 0}}};
  const auto& [down, right] = kSteps[static_cast<size_t>(side)];
  // Row and column are checked apart: with 5 columns, left of cell 5 is column −1, not cell 4 at
  // the end of the row above.
  const int row = cell / columns_ + down, column = cell % columns_ + right;
  return row >= 0 && row < rows_ && column >= 0 && column < columns_ ? row * columns_ + column : -1;
}

// From the last source through all wires that meet. Bulbs pass nothing on: they have one open side.
void CircuitBoard::Power() {
  std::vector<int> reached;
  for (int cell = 0; cell < Size(); ++cell) {
    cells_[static_cast<size_t>(cell)].distance = cells_[static_cast<size_t>(cell)].entry = -1;
    if (At(cell) == Piece::Start) reached = {cell};
  }
  if (reached.empty()) return;
  cells_[static_cast<size_t>(reached[0])].distance = 0;
  // The list grows while it is read in order, so near cells come before far ones and each distance
  // is the shortest.
  for (size_t i = 0; i < reached.size(); ++i) {
    const int cell = reached[i];
    for (int side = 0; side < kSides; ++side) {
      const int next = IsOpen(cell, side) ? Neighbor(cell, side) : -1;
      // Power passes only where both tiles open toward each other. Cells already reached are
      // skipped, which keeps their shorter distance and ends the search in a ring of wires.
      if (next < 0 || IsPowered(next) || !IsOpen(next, (side + 2) % kSides)) continue;
      cells_[static_cast<size_t>(next)].distance = Distance(cell) + 1;
      cells_[static_cast<size_t>(next)].entry = (side + 2) % kSides;
      reached.push_back(next);
    }
  }
}

// A board without bulbs counts as solved.
bool CircuitBoard::IsSolved() const {
  return std::ranges::all_of(cells_,
                             [](const Cell& cell) { return cell.piece != Piece::End || cell.distance >= 0; });
}

}  // namespace casmora
