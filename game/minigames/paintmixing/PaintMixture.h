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
    engine::Color pigment;  // mixes
    engine::Color color;    // is seen
  };
  struct Portion {
    Paint paint;
    int percent;
  };

  void Choose(int level, engine::Random& random);
  const std::vector<Portion>& Portions() const { return portions_; }  // in the order in which they are poured

  engine::Color GetCorrectCombinedColor() const;
  // Later levels have some that are like the right one. Neither the brightest nor the dullest card is it more
  // often than another.
  std::vector<engine::Color> GenerateWrongColors(int count, engine::Random& random) const;

  static engine::Color InPalette(const engine::Color& pigment);  // between the paints as they are seen

 private:
  int level_ = 1;
  std::vector<Portion> portions_;
};

}  // namespace casmora
