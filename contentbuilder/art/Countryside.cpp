#include "contentbuilder/art/Countryside.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Foliage.h"
#include "contentbuilder/art/Lands.h"
#include "contentbuilder/art/Noise.h"
#include "contentbuilder/art/Plants.h"
#include "contentbuilder/art/Scenery.h"
#include "contentbuilder/art/Simplify.h"

namespace content {
namespace {

constexpr float kPi = 3.14159f;

// A round hill of which one sees the front, towards +z. Around its top lie rings of fields.
class PaintedHill {
 public:
  PaintedHill(float wide, float tall, const Color& grass, unsigned seed)
      : wide_(wide), tall_(tall), grass_(grass), seed_(seed) {}

  Shape Draw() const {
    Shape hill;
    for (int ring = 0; ring < kRings; ++ring)
      for (int side = 0; side < kSides; ++side)
        FaceToward(hill.Of(FieldAt(ring, side)),
                   {At(ring, side), At(ring, side + 1), At(ring + 1, side + 1), At(ring + 1, side)},
                   {0, 1, 0.5f});
    Light(hill);
    if (grass_.g > grass_.r) AddGroves(hill);
    return hill;
  }

 private:
  static constexpr int kRings = 9, kSides = 24, kFieldRings = 3;

  // Angles go on a little behind the outline that one sees.
  Vector3 At(float ring, float side) const {
    constexpr float behind = 0.35f;
    const float out = ring / kRings,
                bend = 0.16f * std::sin(7 * out + float(seed_)),  // no border is straight
        angle = engine::Lerp(-behind, kPi + behind, side / kSides) + bend;
    return {wide_ * out * std::cos(angle), tall_ * std::pow(std::cos(out * kPi / 2), 1.15f),
            0.8f * wide_ * out * std::sin(angle)};
  }
  Vector3 At(int ring, int side) const { return At(float(ring), float(side)); }

  // Those of one ring are wider than those above it are.
  int FieldOf(int ring, int side) const {
    const int row = ring / kFieldRings, length = row == 0 ? 8 : 4 + int(seed_ + unsigned(row)) % 2;
    return 10 * row + (side + 3 * row + int(seed_ % 3)) / length;
  }

  Color FieldAt(int ring, int side) const {
    constexpr std::array<Color, 6> crops = {{{0.93f, 0.98f, 0.8f, 1},
                                             {1.12f, 1.06f, 0.78f, 1},
                                             {0.78f, 0.9f, 0.82f, 1},
                                             {1.02f, 1.03f, 0.9f, 1},
                                             {1.45f, 1.12f, 0.9f, 1},
                                             {0.86f, 0.96f, 0.72f, 1}}};
    const unsigned field = unsigned(FieldOf(ring, side));
    return grass_ * crops[(field * 5 + field / 10 + seed_) % crops.size()];
  }

  // The sun stands at the left.
  void Light(Shape& hill) const {
    for (Vertex& corner : hill.parts[0].corners) {
      const Vector3& at = corner.position;
      const float sun = std::clamp(0.55f + 0.75f * at.x / wide_ + 0.25f * at.y / tall_, 0.f, 1.f);
      corner.color = AsGrass(corner.color *
                             engine::Lerp(Color{0.52f, 0.7f, 0.72f, 1}, Color{1.14f, 1.1f, 0.72f, 1}, sun));
      corner.normal = (Vector3{at.x / wide_, 0.9f, at.z / wide_}).Normalized();
    }
  }

  void AddGroves(Shape& hill) const {
    constexpr unsigned groves = 7, together = 5;
    constexpr std::array greens = {"#4F8152", "#6CA552", "#7DB84C"};
    Shape trees;
    for (unsigned i = 0; i < groves * together; ++i) {
      const unsigned grove = seed_ * 10 + i / together;
      const float ring = 1 + 6 * Noise::Random(grove, 1) + 0.7f * Noise::Random(i, 3),
                  side = kSides * (0.1f + 0.8f * Noise::Random(grove, 2)) + 1.1f * float(i % together) / ring,
                  size = 0.6f + 0.5f * Noise::Random(i, seed_);
      trees.Of(greens[i % greens.size()])
          .Lathe(At(ring, side) - Vector3{0, 0.3f, 0},
                 std::array<Vector2, 4>{
                     {{0.8f * size, 0}, {size, 0.8f * size}, {0.7f * size, 1.6f * size}, {0, 2 * size}}},
                 7);
    }
    SmoothNormals(trees, 80);
    trees.Shade(0, tall_, 0.8f);
    DropBacks(trees);
    hill.Add(trees);
  }

  float wide_, tall_;
  Color grass_;
  unsigned seed_;
};

}  // namespace

Shape DrawHills(std::string_view color) {
  constexpr unsigned hills = 3;
  const Color grass = *Color::Parse(color);
  Shape range;
  for (unsigned i = 0; i < hills; ++i) {
    const bool isNear = i == 1;
    const float angle = 2 * kPi * (float(i) + 0.5f) / (hills * kHillRanges), away = isNear ? 112.f : 150.f,
                tall = (isNear ? 8 : 10) + 4 * Noise::Random(i, 31), wide = 29 + 8 * Noise::Random(i, 32);
    range.Add(PaintedHill(wide, tall, grass, i + 1).Draw(),
              {away * std::cos(angle), 0, away * std::sin(angle)}, -90 - engine::Degrees(angle));
  }
  return range;
}

// Behind the house, calm, so that its roof stands out: a few large groves, each of one soft green.
Shape DrawWoods() {
  constexpr unsigned groves = 9, together = 5, rows = 2;
  constexpr float width = 190;
  constexpr std::string_view crowns = "#7CCB5C";  // which lie under snow in winter, as meadows do
  Shape woods;
  for (unsigned i = 0; i < groves * together; ++i) {
    const unsigned grove = i / together;
    const auto row = float(i % rows);
    const float high = 0.75f + 0.6f * Noise::Random(grove, 44),
                aside = float(i % together) / (together - 1) - 0.5f,
                wide = high * (2.8f + 1.1f * Noise::Random(i, 41)),
                tall =
                    high * (1 - 0.6f * std::abs(aside)) * (4.8f + 1.6f * row + 1.5f * Noise::Random(i, 42)),
                x = width *
                        ((float(grove) + 0.5f + 0.3f * (Noise::Random(grove, 43) - 0.5f)) / groves - 0.5f) +
                    12 * aside,
                light = grove % 2 ? 0.82f : 0.93f;
    if (std::abs(x) > 86) continue;  // in a hill
    const bool isFir = i % 10 == 3;
    const Color color = *Color::Parse(isFir ? kHazyLeaf : crowns) * Color{light, light, light, 1};
    Shape tree;
    if (isFir) {
      for (int tier = 0; tier < 4; ++tier) {
        const float low = 0.27f * tall * float(tier), half = wide * (0.85f - 0.19f * float(tier));
        tree.Of(color).Lathe({0, low, 0},
                             std::array<Vector2, 3>{{{0.5f * half, 0}, {half, 0.1f}, {0, 0.46f * tall}}}, 16);
      }
      tree.Shade(0, 1.2f * tall, 0.75f);
    } else {
      AddFoliage(tree,
                 {{{0, 0.45f * tall, 0}, {wide, 0.48f * tall, wide}},
                  {{0.75f * wide, 0.36f * tall, 0.5f}, {0.75f * wide, 0.34f * tall, 0.75f * wide}},
                  {{-0.35f * wide, 0.78f * tall, 0.3f}, {0.72f * wide, 0.33f * tall, 0.72f * wide}}},
                 color, row > 0 ? 20 : 14, true, false);
      for (Vertex& corner : tree.parts[0].corners)  // far away nothing is dark
        corner.color = engine::Lerp(corner.color, color, 0.45f);
    }
    woods.Add(tree, {x, 0, -3.2f * row});
  }
  DropBacks(woods);
  return woods;
}

}  // namespace content
