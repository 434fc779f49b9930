#pragma once
#include <array>
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Random.h"

namespace casmora {

// Wires that lead power from a source to all bulbs when they are turned the right way.
class CircuitBoard {
 public:
  enum class Piece { Start, Line, Arc, TShaped, End };
  struct Level {
    int rows, columns, seconds;
    std::string_view pieces;  // a letter each, row by row
  };
  static constexpr int kLastLevel = 10;
  static const Level& LevelAt(int level);

  // False, and nothing changes, when the letters are no board of this size.
  bool Build(int rows, int columns, std::string_view pieces);
  void Scatter(engine::Random& random);  // turns all wires so that not every bulb is lit

  int Rows() const { return rows_; }
  int Columns() const { return columns_; }
  int Size() const { return static_cast<int>(cells_.size()); }
  Piece At(int cell) const { return cells_[static_cast<size_t>(cell)].piece; }
  int Turns(int cell) const { return cells_[static_cast<size_t>(cell)].turns; }  // clockwise quarters
  bool CanTurn(int cell) const { return At(cell) != Piece::Start && At(cell) != Piece::End; }
  void Turn(int cell);

  // How far from the source the power has come when it reaches the cell; −1 when it does not.
  int Distance(int cell) const { return cells_[static_cast<size_t>(cell)].distance; }
  bool IsPowered(int cell) const { return Distance(cell) >= 0; }
  int Entry(int cell) const { return cells_[static_cast<size_t>(cell)].entry; }  // the side it comes from
  bool IsSolved() const;

  // Sides are numbered clockwise from the left.
  bool IsOpen(int cell, int side) const;
  int Neighbor(int cell, int side) const;  // −1 beyond the edge

 private:
  struct Cell {
    Piece piece;
    int turns;
    int distance = -1, entry = -1;
  };
  void Power();

  int rows_ = 0, columns_ = 0;
  std::vector<Cell> cells_;
};

}  // namespace casmora
