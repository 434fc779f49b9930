/*
 * Computes each pixel of a square texture from its place in the repeat, without reading any
 * picture. DrawSurface asks Light for a brightness, and Light hands over to the function of the
 * pattern; Wall then adds the rail and the room's shading, noise roughens the result, and Worn may
 * stain it. The pattern functions share nothing but the read-only Surface and Noise. They return a
 * brightness near 1 that may go beyond it, since clamping waits until the bytes are written.
 */
#include "contentbuilder/art/paint/Textures.h"

#include <algorithm>
#include <cmath>
#include <nlohmann/json.hpp>
#include <numbers>

#include "contentbuilder/art/paint/Noise.h"

namespace content {
namespace {

using engine::Color;
using engine::Image;
using engine::Vector2;

constexpr float kPi = std::numbers::pi_v<float>;

// Floors rather than truncates, so -0.25 gives 0.75 and patterns run on evenly below zero.
float Fraction(float value) {
  return value - std::floor(value);
}

// Lines of wood, long in x. Each board has its own piece of the tree.
float Grain(const Noise& noise, Vector2 at, unsigned board) {
  float shift = Noise::Random(board, 5) * 20;
  float bend = noise.Soft({at.x * 2, at.y * 5 + shift}, 2);
  float rings = std::sin((at.y * 46 + bend * 9 + shift) * 2.0f);
  float fibres = noise.At({at.x * 4, at.y * 96}, 100);
  return (rings * 0.35f + fibres - 0.5f) * 0.9f;
}

float Tiles(const Surface& s, const Noise& noise, Vector2 at) {
  float row = at.y * float(s.rows);
  int rowNumber = int(std::floor(row));
  // Odd rows are moved by shift. The alternation carries on across the repeat's edge if the number
  // of rows is even.
  auto ColumnIn = [&](int number) { return at.x * float(s.columns) + (number % 2 ? s.shift : 0); };
  float column = ColumnIn(rowNumber), y = Fraction(row);
  if (s.scallop > 0) {  // beside its round end one sees the row below
    // The end is 0 in the middle of a tile and scallop at its sides: with scallop 0.4 and a column
    // fraction of 0.9, aside is 0.8 and end 0.16, so y = 0.1 falls into the row below.
    const float aside = 2 * Fraction(column) - 1, end = s.scallop * (1 - std::sqrt(1 - aside * aside));
    y -= end;
    if (y < 0) {
      rowNumber = (rowNumber + s.rows - 1) % s.rows;
      column = ColumnIn(rowNumber);
      // Keeps the lower row at least a gap away from its upper edge, so that no gap line is drawn
      // there beside the round end.
      y = 1 + std::min(y, -s.gap * float(s.rows));
    }
  }
  // Wraps the column that a shift pushes over the edge, so both halves of a cut tile get the same
  // number and the same look.
  int columnNumber = (int(std::floor(column)) % s.columns + s.columns) % s.columns;
  unsigned tile = unsigned(rowNumber * 131 + columnNumber * 17) + s.seed * 977;
  // Distance from the tile's edges in shares of the repeat.
  float x = Fraction(column);
  // A single unshifted column has no joints at its sides; 1 takes them out of the minimum below.
  float side = s.columns > 1 || s.shift > 0 ? std::min(x, 1 - x) / float(s.columns) : 1;
  float below = y / float(s.rows), above = (1 - y) / float(s.rows);
  float inside = Rise(s.gap * 0.25f, s.gap * 0.75f, std::min({side, below, above}));
  if (s.dots > 0 && std::min(x, 1 - x) + std::min(y, 1 - y) < s.dots) return s.gapLight;
  float light = 1 - s.vary * Noise::Random(tile, 1) - ((rowNumber + columnNumber) % 2 ? s.checker : 0);
  light += s.grain * Grain(noise, {at.x, at.y}, tile);
  if (s.edge > 0) {
    light -= s.edge * (1 - Rise(0, 0.25f, y));
    light += s.edge * 0.4f * Rise(0.8f, 1, y);
  }
  if (s.overlap > 0) light -= s.overlap * (Rise(0.72f, 1, y) + 0.35f * (1 - Rise(0, 0.12f, y)));
  light -= s.lip * Rise(0.06f, 0.3f, y);
  if (s.worn > 0 && Noise::Random(tile, 9) < s.worn * 0.16f) light *= 0.86f + 0.08f * Noise::Random(tile, 10);
  return s.gapLight + (light - s.gapLight) * inside;
}

// Fields around scattered points, as natural stones lie.
float Stones(const Surface& s, Vector2 at) {
  float nearest = 9, second = 9;
  unsigned stone = 0;
  // At least 2, because the search goes two cells back, and adding cells once must bring -2 up to
  // 0 before the remainder is taken.
  int cells = std::max(2, s.columns);
  Vector2 grid = at * float(cells);
  for (int dy = -2; dy <= 2; ++dy) {
    for (int dx = -2; dx <= 2; ++dx) {
      int cx = int(std::floor(grid.x)) + dx, cy = int(std::floor(grid.y)) + dy;
      unsigned id = unsigned((cx + cells) % cells * 57 + (cy + cells) % cells) + s.seed * 311;
      Vector2 point{float(cx) + 0.15f + 0.7f * Noise::Random(id, 2),
                    float(cy) + 0.15f + 0.7f * Noise::Random(id, 3)};
      float distance = (point - grid).Length();
      if (distance < nearest) {
        second = nearest;
        nearest = distance;
        stone = id;
      } else {
        second = std::min(second, distance);
      }
    }
  }
  // The two distances are equal on the border between stones, so their difference grows inwards
  // from 0. It is measured in cells, hence the gap times cells: gap 0.03 and 6 cells blend from
  // 0.02 to 0.2.
  float inside = Rise(0.02f, 0.02f + s.gap * float(cells), second - nearest);
  float light = 1 - s.vary * Noise::Random(stone, 1) + s.edge * (0.5f - nearest);
  return s.gapLight + (light - s.gapLight) * inside;
}

// In one piece, or in slabs whose veins end at their joints.
float Marble(const Surface& s, const Noise& noise, Vector2 at) {
  float light = 1;
  if (s.rows > 1) {
    const Vector2 slab = at * float(s.rows), corner{std::floor(slab.x), std::floor(slab.y)},
                  inside = slab - corner;
    const float edge = std::min({inside.x, inside.y, 1 - inside.x, 1 - inside.y}) / float(s.rows);
    if (edge < s.gap / 2) return s.gapLight;
    if (int(corner.x + corner.y) % 2) light -= s.checker;
    at = at + Vector2{0.37f * corner.y, 0.23f * corner.x};
  }
  for (int layer = 0; layer < 2; ++layer) {
    float field = noise.Soft({at.x * 2 + float(layer) * 7, at.y * 2}, 2, 5) * 2 - 1;
    // Veins run where the noise crosses its middle: the light dips within 1/7 of it in the first
    // layer, and within a finer 1/16 in the second.
    float vein = 1 - std::min(1.f, std::abs(field) * (layer ? 16 : 7));
    light -=
        vein * vein * (layer ? 0.16f : 0.2f) * (s.rows > 1 ? 0.6f : 1) * noise.Soft({at.x * 3, at.y * 3}, 3);
  }
  return light;
}

// One ornament of petals, and its neighbours half a step on.
float Damask(Vector2 at, int count) {
  float light = 0;
  for (float half : {0.f, 0.5f}) {
    // There are three quarters as many rows as columns, so count must be a multiple of 4 to close
    // from top to bottom: 8 gives 6 rows. The 1.33 below makes up for the taller cells.
    Vector2 cell{Fraction(at.x * float(count) + half) - 0.5f,
                 Fraction(at.y * float(count) * 0.75f + half) - 0.5f};
    cell.y *= 1.33f;
    float radius = cell.Length(), angle = std::atan2(cell.x, cell.y);
    float flower = 0.17f + 0.09f * std::cos(angle * 6);
    float frame = 0.33f + 0.05f * std::cos(angle * 4);
    light = std::max(light, 1 - Rise(0, 0.02f, radius - flower));
    light = std::max(light, 1 - Rise(0.012f, 0.025f, std::abs(radius - frame)));
    if (radius < 0.06f) light = 0;
  }
  return light;
}

// Framed fields up to the rail, the frames raised: light above, dark below.
float Panels(const Surface& s, Vector2 at) {
  const float x = Fraction(at.x * float(s.columns)) / float(s.columns), wide = 1 / float(s.columns);
  const float side = std::min(x, wide - x) - 0.03f, low = at.y - 0.09f, high = s.dado - 0.035f - at.y;
  const float inside = std::min({side, low, high});
  if (inside < 0) return 1;
  // The groove is deepest 0.006 inside the field and gone 0.012 from there. Along the top edge it
  // is darker, 1.3 against 0.8.
  const float groove = 1 - Rise(0, 0.012f, std::abs(inside - 0.006f));
  return 0.97f - groove * s.vary * (high == inside ? 1.3f : 0.8f);
}

// Thick threads that go over and below each other.
float Weave(const Surface& s, Vector2 at) {
  const float x = at.x * float(s.columns), y = at.y * float(s.columns);
  // A checkerboard of which thread lies on top; columns must be even for it to match at the
  // repeat's edge.
  const bool isAcross = (int(std::floor(x)) + int(std::floor(y))) % 2 == 0;
  const float along = 2 * Fraction(isAcross ? x : y) - 1, aside = 2 * Fraction(isAcross ? y : x) - 1,
              height = std::sqrt(std::max(0.f, 1 - aside * aside * 0.96f)) * (1 - 0.35f * along * along);
  // With vary 0.2 the crown of a thread gives 1.04; halfway along its side, where aside is 1,
  // height is 0.2 and the result 0.85.
  return 1 - s.vary * (0.8f - height) - 0.15f * s.vary * aside;
}

// A broad board of one tree: its rings bend around a few knots.
float Timber(const Surface& s, const Noise& noise, Vector2 at) {
  float ring = float(s.rows) * at.y + 0.9f * noise.Soft({at.x * 2, at.y * 4}, 2, 2);
  for (unsigned knot = 0; knot < 3; ++knot) {
    // The remainder measures to the nearest copy of the knot, so from 0.1 to 0.9 is -0.2 and not
    // 0.8, and the bend crosses the edge unbroken.
    const Vector2 away{std::remainder(at.x - Noise::Random(knot, s.seed), 1.f) * 4.5f,
                       std::remainder(at.y - (float(knot) + 0.5f) / 3, 1.f) * 14};
    ring += 1.3f * std::exp(-away.x * away.x - away.y * away.y) * std::clamp(3 * away.y, -1.f, 1.f);
  }
  // Darkens slowly up to 0.88, then drops to 0 between 0.92 and 1; Rise runs backwards when its
  // first bound is the larger.
  const float place = Fraction(ring), late = Rise(0.3f, 0.88f, place) * Rise(1, 0.92f, place),
              fibres = noise.At({at.x * 6, at.y * 90}, 6) - 0.5f;
  return 1 - s.grain * late * late - 0.2f * s.grain * fibres;
}

// The name is compared for each pixel; one that matches nothing, such as plain, stays at an even
// 1.
float Light(const Surface& s, const Noise& noise, Vector2 at) {
  if (s.pattern == "weave") return Weave(s, at);
  if (s.pattern == "timber") return Timber(s, noise, at);
  if (s.pattern == "tiles") return Tiles(s, noise, at);
  if (s.pattern == "stones") return Stones(s, at);
  if (s.pattern == "marble") return Marble(s, noise, at);
  if (s.pattern == "panels") return Panels(s, at);
  if (s.pattern == "stripes") return 1 - s.vary * Rise(0.48f, 0.52f, Fraction(at.x * float(s.columns)));
  if (s.pattern == "damask") return 1 - s.vary * Damask(at, s.columns);
  if (s.pattern == "speckle") {
    float spots = noise.At(at * 64, 64), large = noise.At(at * 24, 24);
    return 1 - s.vary * (Rise(0.62f, 0.72f, spots) + Rise(0.7f, 0.78f, large)) +
           s.vary * 0.5f * Rise(0.3f, 0.2f, spots);
  }
  if (s.pattern == "steel") {  // brushed; it mirrors bright and dark places of the room, out of focus
    const float place = 2 * kPi * (at.x * float(s.columns) + at.y),
                wave = std::sin(place) + 0.3f * std::sin(3 * place + 1),
                mirrored = Rise(-0.42f, 0.42f, wave) * 0.8f + 0.2f * Rise(-1, 1, wave);
    return 1 - s.vary * mirrored - s.grain * noise.At({at.x * 128, at.y * 2}, 128);
  }
  if (s.pattern == "cloth") {
    float weft = std::sin(at.x * 2 * kPi * float(s.columns)),
          warp = std::sin(at.y * 2 * kPi * float(s.columns));
    // Threads blend with those of the next repeat, so that no seam shows.
    const float thread = engine::Lerp(noise.At({at.x * 8, at.y * 128}, 128),
                                      noise.At({at.x * 8 + 120, at.y * 128}, 128), at.x);
    return 1 - s.vary * (0.5f + 0.5f * weft * warp) - s.grain * thread;
  }
  return 1;
}

// A wall of a room: panels with a rail above, and less light near floor and ceiling.
float Wall(const Surface& s, float height, float light) {
  constexpr float rail = 0.022f;
  // Replaces the pattern above the dado: the rail is at full brightness, and the wall over it
  // starts at 0.79 and reaches 0.99 within 0.012.
  if (s.dado > 0 && height > s.dado) {
    const float above = height - s.dado;
    light = above < rail ? 1 : 0.99f - 0.2f * (1 - Rise(0, 0.012f, above - rail));
  }
  return light * (1 - s.shade * (1 - Rise(0, 0.2f, height)) - 0.7f * s.shade * Rise(0.8f, 1, height));
}

// Brown water marks, and patches where the surface has gone.
Color Worn(const Noise& noise, Vector2 at, float worn, float light) {
  float marks = Rise(0.48f, 0.8f, noise.Soft({at.x * 4 + 3, at.y * 2}, 4, 4)) * 0.36f;
  float patches = Rise(0.68f, 0.76f, noise.Soft({at.x * 5, at.y * 5 + 9}, 5, 4)) * 0.2f;
  Color color{light, light, light, 1};
  color = engine::Lerp(color, color * Color{0.72f, 0.62f, 0.48f, 1}, marks * worn);
  return engine::Lerp(color, color * Color{0.66f, 0.60f, 0.54f, 1}, patches * worn);
}

}  // namespace

Surface ReadSurface(const engine::Json& recipe) {
  Surface s;
  // The default in each field is the fallback for a missing key, and also sets the type that is
  // read.
  auto Take = [&](const char* name, auto& field) { field = recipe.value(name, field); };
  Take("pattern", s.pattern);
  Take("size", s.size);
  Take("columns", s.columns);
  Take("rows", s.rows);
  Take("shift", s.shift);
  Take("gap", s.gap);
  Take("gapLight", s.gapLight);
  Take("edge", s.edge);
  Take("overlap", s.overlap);
  Take("lip", s.lip);
  Take("scallop", s.scallop);
  Take("vary", s.vary);
  Take("grain", s.grain);
  Take("upright", s.upright);
  Take("checker", s.checker);
  Take("dots", s.dots);
  Take("dado", s.dado);
  Take("shade", s.shade);
  Take("rough", s.rough);
  Take("cloud", s.cloud);
  Take("worn", s.worn);
  Take("seed", s.seed);
  return s;
}

Image DrawSurface(const Surface& s) {
  Image image(s.size, s.size);
  Noise noise(s.seed);
  for (int y = 0; y < s.size; ++y) {
    for (int x = 0; x < s.size; ++x) {
      // Takes pixel centres, with y turned so that 0 is the floor: for size 256 the first pixel
      // has y = 0.998. Neither coordinate reaches 0 or 1.
      Vector2 place{(float(x) + 0.5f) / float(s.size), 1 - (float(y) + 0.5f) / float(s.size)};
      // Turns the pattern alone; Wall, noise and stains go on using place, so floor and ceiling
      // stay where they are.
      Vector2 at = s.upright ? Vector2{place.y, place.x} : place;
      float light = Wall(s, place.y, Light(s, noise, at));
      light +=
          s.rough * (noise.At(place * 128, 128) - 0.5f) + s.cloud * (noise.Soft(place * 3, 3) - 0.5f) * 2;
      light = light * 0.97f;
      Color color = s.worn > 0 ? Worn(noise, place, s.worn, light) : Color{light, light, light, 1};
      // Needs light above 0. Without wear, a light of 0.64 gives red 0.78, leaves green at 0.64
      // and lowers blue to 0.51.
      if (s.pattern == "timber")  // dark rings are warm, never grey
        color = {color.r * std::pow(light, -0.45f), color.g, color.b * std::pow(light, 0.5f), 1};
      uint8_t* pixel = image.At(x, y);
      auto Byte = [](float value) { return uint8_t(std::lround(std::clamp(value, 0.f, 1.f) * 255)); };
      pixel[0] = Byte(color.r);
      pixel[1] = Byte(color.g);
      pixel[2] = Byte(color.b);
      pixel[3] = 255;
    }
  }
  return image;
}

}  // namespace content
