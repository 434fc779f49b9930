#pragma once
#include <vector>

#include "engine/base/Random.h"

namespace casmora {

// A picture in tiles, one of which is missing: the others slide into its place, and some are turned too.
class SlidingBoard {
 public:
  static constexpr int kLastLevel = 10;
  struct Layout {
    int rows, columns;
    int slides, turned;  // that have mixed it
    int seconds;
  };
  static const Layout& LayoutOf(int level);

  void Lay(int level, int missing);  // whole, but for that tile
  void Mix(int level, engine::Random& random);

  int Rows() const { return rows_; }
  int Columns() const { return columns_; }
  int Size() const { return static_cast<int>(tiles_.size()); }
  int Empty() const { return empty_; }
  int TileAt(int cell) const { return tiles_[static_cast<size_t>(cell)]; }  // the cell where it belongs
  int CellOf(int tile) const;
  int Turns(int tile) const { return turns_[static_cast<size_t>(tile)]; }  // clockwise quarters

  bool Slide(int cell);  // false unless it lies beside the empty one
  void Turn(int tile);
  bool IsSolved() const;

 private:
  bool IsBesideEmpty(int cell) const;

  int rows_ = 0, columns_ = 0, empty_ = 0;
  std::vector<int> tiles_, turns_;
};

}  // namespace casmora
