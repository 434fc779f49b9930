/*
 * Builds the far scenery as finished shapes: a range of three hills, and a row of groves to stand
 * before them. Each hill is a grid of rings and sides that is coloured field by field, then lit
 * through its vertex colours, and only then planted, so that the light for grass does not touch
 * the trees. A far tree goes the same way: its foliage is relit before the trunk joins it. Hills
 * vary by a seed, groves by their place in the row.
 */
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
    // At ring 0 all sides meet at the top, so the faces there shrink to triangles.
    for (int ring = 0; ring < kRings; ++ring)
      for (int side = 0; side < kSides; ++side)
        FaceToward(hill.Of(FieldAt(ring, side)),
                   {At(ring, side), At(ring, side + 1), At(ring + 1, side + 1), At(ring + 1, side)},
                   {0, 1, 0.5f});
    Light(hill);
    // Grass whose green does not exceed its red, such as plain white, stays without trees.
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
    // kPi is a little less than pi, so at the outermost ring the cosine is still just above 0. A
    // negative one would make pow return NaN.
    return {wide_ * out * std::cos(angle), tall_ * std::pow(std::cos(out * kPi / 2), 1.15f),
            0.8f * wide_ * out * std::sin(angle)};
  }
  Vector3 At(int ring, int side) const { return At(float(ring), float(side)); }

  // Those of one ring are wider than those above it are.
  int FieldOf(int ring, int side) const {
    // With seed 1, ring 4 and side 10: row 1, length 4, so field 10 + (10 + 3 + 1) / 4 = 13. A row
    // has fewer than 10 fields, which keeps the numbers of the rows apart.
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
    // Steps of 5 among 6 crops give neighbours in a row different tints. Field 13 with seed 1
    // takes crop (65 + 1 + 1) % 6 = 1.
    return grass_ * crops[(field * 5 + field / 10 + seed_) % crops.size()];
  }

  // The sun stands at the left.
  void Light(Shape& hill) const {
    for (Vertex& corner : hill.parts[0].corners) {
      const Vector3& at = corner.position;
      // The top gets 0.55 + 0.25 = 0.8. The foot at -x would fall to -0.2 and at +x rise to 1.3,
      // hence the clamp.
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
      // Trees of one grove share this number and so their place. With 7 groves, fewer than 10, no
      // two seeds share a grove.
      const unsigned grove = seed_ * 10 + i / together;
      // Dividing by the ring keeps the trees about equally far apart, as a step in angle covers
      // more ground further out.
      const float ring = 1 + 6 * Noise::Random(grove, 1) + 0.7f * Noise::Random(i, 3),
                  side = kSides * (0.1f + 0.8f * Noise::Random(grove, 2)) + 1.1f * float(i % together) / ring,
                  size = 0.6f + 0.5f * Noise::Random(i, seed_);
      // Sunk by 0.3, so that no gap shows under a tree on the slope.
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
    // Each hill has 15 degrees, here at 7.5, 22.5 and 37.5. One range thus fills 45 degrees, and
    // kHillRanges of them close the circle.
    const float angle = 2 * kPi * (float(i) + 0.5f) / (hills * kHillRanges), away = isNear ? 112.f : 150.f,
                tall = (isNear ? 8 : 10) + 4 * Noise::Random(i, 31), wide = 29 + 8 * Noise::Random(i, 32);
    range.Add(PaintedHill(wide, tall, grass, i + 1).Draw(),
              {away * std::cos(angle), 0, away * std::sin(angle)}, -90 - engine::Degrees(angle));
  }
  return range;
}

namespace {

// One tree, with its place relative to the middle of its grove.
struct Crown {
  std::string_view leaf;
  float x, z, wide, tall;
};

// Each kind of grove has an outline and leaves of its own.
constexpr std::string_view kLime = "#7DB84C", kGreen = "#86AE50", kGolden = "#B2D05C", kPink = "#F9B3C8";
const std::array<std::vector<Crown>, 4> kFarGroves = {
    {{{kLime, 0, 0, 4, 10}, {kLime, 5.6f, 1, 3, 6.8f}, {kGreen, -5, 1.5f, 3.2f, 6}},
     {{kGreen, 0, 0, 1.9f, 12}, {kGreen, 3.4f, 1, 1.6f, 9.4f}, {kPink, -3.6f, 1.6f, 2.9f, 5.8f}},
     {{kGolden, 0.5f, 1, 3.4f, 8.4f}, {kLime, -4.8f, 0, 3.2f, 6.4f}},
     {{kGreen, 0, 0, 4.4f, 9}, {kPink, 5.4f, 1.6f, 2.6f, 5.6f}, {kLime, -5.8f, 1, 3, 6.8f}}}};

// Round clumps about a large one, in light from the left.
Shape FarTree(const Crown& crown) {
  constexpr Vector3 sun{0.62f, 0.62f, 0.48f};
  const float wide = crown.wide, trunk = 0.16f * crown.tall, tall = crown.tall - trunk;
  // The large clump ends at the full height: for a tall of 10, 1.6 + 5.04 + 3.36 = 10.
  std::vector<Lump> lumps{{{0, trunk + 0.6f * tall, 0}, {0.74f * wide, 0.4f * tall, 0.74f * wide}}};
  for (const auto& [aside, high, size] :
       {Vector3{0.52f, 0.34f, 0.56f}, {-0.54f, 0.4f, 0.52f}, {0, 0.24f, 0.6f}})
    lumps.push_back({{aside * wide, trunk + high * tall, 0.42f * wide * (1 - std::abs(aside))},
                     {size * wide, 0.27f * tall, size * wide}});
  Shape tree;
  const Color leaf = *Color::Parse(crown.leaf);
  AddFoliage(tree, lumps, leaf, 15, true, false);
  // The trunk is not there yet, so this relights leaves only.
  for (Vertex& corner : tree.parts[0].corners) {
    const float light = 1.02f + 0.24f * corner.normal.Dot(sun);
    corner.color = engine::Lerp(corner.color, leaf, 0.35f) * Color{light, light, light, 1};
    // Even a normal that points straight away from the sun keeps -0.6 + 0.4 = -0.2 of its length,
    // so there is something left to normalize.
    corner.normal = engine::Lerp(corner.normal, sun, 0.4f).Normalized();
  }
  tree.Of("#8A6748").Lathe(
      {}, std::array<Vector2, 2>{{{0.12f * wide, 0}, {0.08f * wide, trunk + 0.2f * tall}}}, 5);
  return tree;
}

}  // namespace

// Behind the house: a few large groves in the sun, softer than it, with the hills between them.
Shape DrawWoods() {
  // Their middles run from -76 to 76, and the four kinds take turns.
  constexpr unsigned groves = 9;
  constexpr float apart = 19;
  Shape woods;
  for (unsigned i = 0; i < groves; ++i)
    for (const Crown& crown : kFarGroves[i % kFarGroves.size()])
      woods.Add(FarTree(crown), {apart * (float(i) - (groves - 1) / 2.f) + crown.x, 0, crown.z});
  DropBacks(woods);
  return woods;
}

}  // namespace content
