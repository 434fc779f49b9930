/*
 * Turns colours into hex text, ages such a text, and shrinks a picture into a small blurred copy.
 * Faded ends in HexOf, so both give hex digits without alpha.
 */
#include "contentbuilder/art/paint/Colors.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>

#include "engine/base/Math.h"

namespace content {
std::string HexOf(const engine::Color& color) {
  auto Byte = [](float value) { return int(std::lround(value * 255)); };
  return fmt::format("#{:02X}{:02X}{:02X}", Byte(color.r), Byte(color.g), Byte(color.b));
}

std::string Faded(std::string_view color, float by) {
  engine::Color c = engine::Color::Parse(color).value_or(engine::Color{});
  const float grey = (c.r + c.g + c.b) / 3;
  // At by = 1/3 white drops to 0.94 in red, 0.91 in green and 0.85 in blue, which leaves a yellow
  // tint.
  auto Weaker = [&](float value) { return engine::Lerp(value, grey, by) * (1 - 0.18f * by); };
  return HexOf({Weaker(c.r), Weaker(c.g) * (1 - 0.09f * by), Weaker(c.b) * (1 - 0.3f * by), 1});
}

engine::Image Blurred(const engine::Image& sharp, int cell, int reach) {
  engine::Image blurred(sharp.width / cell, sharp.height / cell);
  for (int y = 0; y < blurred.height; ++y) {
    for (int x = 0; x < blurred.width; ++x) {
      // The far edges are counted from the clamped near ones, so a window at the left border keeps
      // its width: cell 4 and reach 4 give 0..8, not 0..6.
      const int left = std::max(x * cell + cell / 2 - reach, 0),
                top = std::max(y * cell + cell / 2 - reach, 0),
                right = std::min(left + 2 * reach, sharp.width),
                bottom = std::min(top + 2 * reach, sharp.height);
      std::array<int, 4> sum{};  // what can't be seen has no colour
      for (int row = top; row < bottom; ++row) {
        for (int column = left; column < right; ++column) {
          const auto& pixel = sharp.At(column, row);
          for (size_t c = 0; c < 3; ++c) sum[c] += pixel[c] * pixel[3];
          sum[3] += pixel[3];
        }
      }
      // A fully transparent window sums to 0; dividing by 1 then leaves black.
      for (size_t c = 0; c < 3; ++c) blurred.At(x, y)[c] = uint8_t(sum[c] / std::max(sum[3], 1));
      blurred.At(x, y)[3] = uint8_t(sum[3] / ((right - left) * (bottom - top)));
    }
  }
  return blurred;
}

}  // namespace content
