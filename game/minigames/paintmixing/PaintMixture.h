#pragma once
#include <string>
#include <vector>

#include "engine/base/Math.h"
#include "engine/base/Random.h"

namespace casmora {

// The paints of a level, how much there is of each, and the colours that it may have made.
class PaintMixture {
 public:
  static constexpr int kLastLevel = 10;  // later ones are like it

  struct Paint {
    const char* name;
    engine::Color color;
  };
  struct Portion {
    Paint paint;
    int percent;
  };

  void Choose(int level, engine::Random& random);
  const std::vector<Portion>& Portions() const { return portions_; }  // in the order in which they are poured

  engine::Color GetCorrectCombinedColor() const;
  // Later levels have some that are like the right one.
  std::vector<engine::Color> GenerateWrongColors(int count, engine::Random& random) const;

 private:
  int level_ = 1;
  std::vector<Portion> portions_;
};

}  // namespace casmora
