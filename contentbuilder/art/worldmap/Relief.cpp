// The land of the map rises from the sea, and the painted ground is laid over it.
#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/worldmap/Parts.h"

namespace content::worldmap {
namespace {

// The paper of 1600 by 900 makes 320 by 180 cells; with 26 more on each side the grid has 372 by
// 232. These 130 units of paper reach past the 96 and 54 of sea that the picture shows around the
// map.
constexpr int kCell = 5;  // of the paper
constexpr int kBeyond = 26, kColumns = kPaperWidth / kCell + 2 * kBeyond,
              kRows = kPaperHeight / kCell + 2 * kBeyond;
// Seen from 46 degrees, depth shrinks to about 0.72 of itself, and a unit of height shifts a point
// up by about 6.9 units of paper.
const float kSlant = std::sin(engine::Radians(kPitch)),
            kLift = kModelUnit * std::cos(engine::Radians(kPitch));  // on the paper, for a unit of height

// Eases from 0 to 1 with no slope at either end, and stays there outside the range. The two bounds
// must differ.
float Rise(float from, float to, float value) {
  value = std::clamp((value - from) / (to - from), 0.f, 1.f);
  return value * value * (3 - 2 * value);
}

// What is white on a picture, as soft as if so many cells were one.
std::vector<float> Soft(const engine::Image& image, int reach) {
  // Four bytes make a pixel, and the first stands for the whole, as the picture is white on black.
  std::vector<float> values(image.pixels.size() / 4);
  for (size_t i = 0; i < values.size(); ++i) values[i] = float(image.pixels[4 * i]) / 255;
  auto Blur = [&](int count, int length, int step, int next) {
    std::vector<float> line(static_cast<size_t>(length));
    for (int i = 0; i < count; ++i) {
      auto At = [&](int at) -> float& {
        return values[size_t(i * next + std::clamp(at, 0, length - 1) * step)];
      };
      // The sum slides along the line: one value enters and one leaves, so the cost doesn't grow
      // with the reach. Results wait in a line of their own, because values already passed must
      // still be subtracted as they were. Beyond the ends the outermost value repeats.
      float sum = 0;
      for (int at = -reach; at <= reach; ++at) sum += At(at);
      for (int at = 0; at < length; ++at) {
        line[size_t(at)] = sum / float(2 * reach + 1);
        sum += At(at + reach + 1) - At(at - reach);
      }
      for (int at = 0; at < length; ++at) At(at) = line[size_t(at)];
    }
  };
  // Rows, then columns, and both again: the second pass turns the box into a tent. With a reach of
  // 1, a lone 1 on a line becomes 1/3 on three cells, then 1/9, 2/9, 3/9, 2/9, 1/9.
  for (int pass = 0; pass < 2; ++pass) {
    Blur(image.height, image.width, 1, image.width);
    Blur(image.width, image.height, image.width, 1);
  }
  return values;
}

}  // namespace

Relief::Relief(const Layout& layout) {
  // One pixel for each cell, so that the image's indices are those of the grid.
  const engine::Image coasts = PaintLand(
      layout, {-kBeyond * kCell, -kBeyond * kCell, kColumns * kCell, kRows * kCell}, kColumns, kRows);
  // The wider blur carries the pale water further out than the narrower one carries the slope of
  // the land.
  shallows_ = Soft(coasts, 11);
  heights_ = Soft(coasts, 5);
  const Noise hills(5);
  for (int row = 0; row < kRows; ++row)
    for (int column = 0; column < kColumns; ++column) {
      float& height = heights_[size_t(row * kColumns + column)];
      // The softened coast is overwritten in place by the height. Up to 0.5, about the shoreline,
      // it stays 0, so the sea is flat; 0.75 gives half of 0.7 before the hills are added.
      height = 0.7f * Rise(0.5f, 1, height) *
               (1 + 1.8f * hills.Soft({float(column) / 19, float(row) / 13}, 64, 2));
    }
}

float Relief::Between(const std::vector<float>& values, Vector2 at) {
  // Ending 1.01 short of the size leaves a right and a lower neighbour to read: the last column is
  // 370 of 0 to 371. An x of 12 lies at 28.4, so it takes 0.6 of column 28 and 0.4 of column 29.
  const float x = std::clamp(at.x / kCell + kBeyond, 0.f, kColumns - 1.01f),
              y = std::clamp(at.y / kCell + kBeyond, 0.f, kRows - 1.01f);
  const int column = int(x), row = int(y);
  const float* corner = &values[size_t(row * kColumns + column)];
  return engine::Lerp(engine::Lerp(corner[0], corner[1], x - float(column)),
                      engine::Lerp(corner[kColumns], corner[kColumns + 1], x - float(column)),
                      y - float(row));
}

// One looks along -z, so that x runs to the left.
Vector3 Relief::FootAt(Vector2 at) const {
  // Depth is divided by the slant, so that the tilted view shows it at the paper's own scale
  // again. The paper's centre becomes x 0, z 0, and its lower left corner x 80, z about 62.6.
  return {(kPaperWidth / 2.f - at.x) / kModelUnit, HeightAt(at),
          (at.y - kPaperHeight / 2.f) / kModelUnit / kSlant};
}

Shape Relief::Ground(std::string_view paint) const {
  const Color color = Color::Parse(paint).value_or(Color{});
  Shape ground;
  ground.parts.push_back({std::string(kPlain), {}});
  std::vector<Vertex>& corners = ground.parts[0].corners;
  auto Height = [&](int column, int row) {
    return heights_[size_t(std::clamp(row, 0, kRows - 1) * kColumns + std::clamp(column, 0, kColumns - 1))];
  };
  auto Corner = [&](int column, int row) {
    constexpr float steep = 0.45f * kModelUnit / (2 * kCell);  // less than it is, so that no beach is grey
    const Vector2 at{float((column - kBeyond) * kCell), float((row - kBeyond) * kCell)};
    // Two cells are one model unit apart, so a true slope would have a factor of 1 instead of
    // 0.45. The signs differ because x runs against the columns while z runs with the rows.
    const Vector3 normal{steep * (Height(column + 1, row) - Height(column - 1, row)), 1,
                         steep * kSlant * (Height(column, row - 1) - Height(column, row + 1))};
    constexpr int wide = 2;
    // Positive where the surroundings are higher, so hollows darken and crests brighten: 1 gives
    // 0.87, and -1 is held at 1.1.
    const float hollow = Height(column + wide, row) + Height(column - wide, row) +
                         Height(column, row + wide) + Height(column, row - wide) - 4 * Height(column, row),
                shade = std::clamp(1 - 0.13f * hollow, 0.74f, 1.1f);
    corners.push_back({FootAt(at), normal / normal.Length(), {}, color * Color{shade, shade, shade, 1}});
  };
  // Two triangles for each cell, reaching back to the row and column before; hence both loops
  // start at 1.
  for (int row = 1; row < kRows; ++row)
    for (int column = 1; column < kColumns; ++column)
      for (const auto& [x, y] :
           std::array<std::pair<int, int>, 6>{{{1, 1}, {0, 0}, {0, 1}, {1, 1}, {1, 0}, {0, 0}}})
        Corner(column - x, row - y);
  return ground;
}

engine::Image Relief::Seen(const engine::Image& painted) const {
  engine::Image seen(painted.width, painted.height);
  // One scale serves both directions, so the painted image must have the proportions of the paper
  // with its sea. At 3200 pixels wide, a pixel is 0.56 units.
  const float scale = (1 + 2 * kSea) * kPaperWidth / float(painted.width);
  for (int x = 0; x < seen.width; ++x) {
    // The walk begins 90 units in front of the lower edge, as high land there can still rise into
    // the picture.
    Vector2 at{(float(x) + 0.5f) * scale - kSea * kPaperWidth, (1 + kSea) * kPaperHeight + 90};
    for (int y = seen.height - 1; y >= 0; --y) {
      // The walk goes from the front to the back and stops at the first ground that reaches this
      // line, so near hills hide what is behind them. The place is kept from row to row, since
      // higher lines can only be met further back.
      const float line = (float(y) + 0.5f) * scale - kSea * kPaperHeight;
      while (at.y - kLift * HeightAt(at) > line) at.y -= 0.5f;
      // Half a unit is a coarse step, so the place is worked out anew from the height found, then
      // blended between two painted rows. The clamp keeps the lower of them inside the image.
      const float exact = line + kLift * HeightAt(at);
      const float row = std::clamp((exact + kSea * kPaperHeight) / scale - 0.5f, 0.f, float(seen.height - 2));
      const uint8_t *upper = painted.At(x, int(row)), *lower = painted.At(x, int(row) + 1);
      auto Paint = [&](int c) { return engine::Lerp(upper[c], lower[c], row - std::floor(row)) / 255; };
      const Color color = Cover({Paint(0), Paint(1), Paint(2), Paint(3)}, at);
      uint8_t* pixel = seen.At(x, y);
      for (const float channel : {color.r, color.g, color.b})
        *pixel++ = uint8_t(std::lround(255 * std::clamp(channel, 0.f, 1.f)));
      *pixel = 255;
    }
  }
  return seen;
}

// Water where nothing is painted, lighter towards the coasts.
Color Relief::Cover(const Color& painted, Vector2 at) const {
  if (painted.a >= 1) return painted;
  constexpr Color deep{0.15f, 0.53f, 0.77f, 1}, bright{0.38f, 0.82f, 0.89f, 1};
  // Doubled, so that the water is at its brightest from 0.5 on, about where the coast runs.
  const Color water = engine::Lerp(deep, bright, std::min(2 * Between(shallows_, at), 1.f));
  return engine::Lerp(water, painted, painted.a);
}

}  // namespace content::worldmap
