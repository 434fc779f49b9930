// The ground where a town ends at water.
#include "contentbuilder/art/land/Shore.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <functional>
#include <vector>

#include "contentbuilder/art/land/ShoreParts.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Building.h"

namespace content::land {
namespace {

// Lays the ground of the shore as coloured sheets that follow a curve. ShoreAt and DunesAt give
// that curve as z for each x, and Blend spreads a list of distances and colours from it towards
// -z. AddSea stacks dry sand, wet sand and water by height, then adds waves and, unless the land
// is nordic, a boardwalk; AddRiver uses Blend with a bank of its own. Surf draws the foam
// separately, along the same ShoreAt.
constexpr float kFar = 420, kNear = 180;  // as wide as the bays are seen, and as the waves are

struct Depth {
  float away;  // from the shore
  Color color;
};

// Colours run into each other from one line to the next.
void Blend(Shape& ground, const std::vector<Depth>& lines, const std::function<float(float)>& edge,
           float height) {
  // Columns stand 6 apart up to 180 on both sides; beyond that a single piece reaches out to 420,
  // where the edge runs straight.
  std::vector<float> columns{-kFar};
  for (float x = -kNear; x <= kNear; x += 6) columns.push_back(x);
  columns.push_back(kFar);
  Shape sheet;
  // Naming a colour once keeps all faces in parts[0], where the loop below looks for them. The
  // foam colour itself is painted over.
  sheet.Of(kFoam);
  for (size_t i = 1; i < columns.size(); ++i)
    for (size_t k = 1; k < lines.size(); ++k) {
      auto At = [&](float x, size_t line) { return Vector3{x, height, edge(x) - lines[line].away}; };
      const float left = columns[i - 1], right = columns[i];
      FaceToward(sheet, {At(left, k - 1), At(right, k - 1), At(right, k), At(left, k)}, Vector3::Up());
      // Paints the six corners, two triangles, that the face has just added, so nothing may be
      // added in between. Their order is not relied on: each corner's distance from the edge tells
      // which line it lies on. Neighbouring lines must therefore be more than 0.01 apart.
      for (Vertex* corner = &sheet.parts[0].corners.back() - 5; corner <= &sheet.parts[0].corners.back();
           ++corner) {
        const float away = edge(corner->position.x) - corner->position.z;
        corner->color = lines[std::abs(away - lines[k].away) < 0.01f ? k : k - 1].color;
      }
    }
  ground.Add(sheet);
}

// A white line that the sea has left, wide here and thin there.
void AddFoam(Shape& ground, float away, float wide, float gaps, std::string_view color, unsigned seed) {
  constexpr float step = 2.4f;
  auto Wide = [&](float x) {
    // Swell stays between 0 and 1.1. With gaps of 0.2 the line vanishes wherever swell falls below
    // that; with -0.25 it never breaks, and a wide of 0.75 keeps at least 0.19 to each side.
    const float swell = 0.55f + 0.3f * std::sin(x * 0.31f + float(seed)) + 0.25f * std::sin(x * 0.83f);
    return std::max(0.f, wide * (swell - gaps));
  };
  auto Line = [&](float x) {
    return ShoreAt(x) - away + 0.35f * std::sin(x * 0.55f + float(seed) * 2) + 0.2f * std::sin(x * 1.3f);
  };
  ground.Of(color);
  for (float x = -kNear; x < kNear; x += step) {
    const float next = x + step, from = Wide(x), to = Wide(next);
    if (from + to < 0.05f) continue;
    FaceToward(ground,
               {{x, 0.09f, Line(x) + from},
                {next, 0.09f, Line(next) + to},
                {next, 0.09f, Line(next) - to},
                {x, 0.09f, Line(x) - from}},
               Vector3::Up());
  }
}

// Crests on the open water, thin at both ends.
void AddWaves(Shape& ground, unsigned seed) {
  constexpr int pieces = 4;
  for (unsigned i = 0; i < 110; ++i) {
    // One share sets both distance and thickness, so far waves are thicker: 0 gives 12 and 0.13, 1
    // gives 107 and 0.25.
    const float x = -kNear + 2 * kNear * Noise::Random(seed, i + 200), share = Noise::Random(seed, i + 300),
                away = 12 + 95 * share, length = 3 + 4 * Noise::Random(seed, i + 400),
                half = 0.13f + 0.12f * share;
    ground.Of(i % 3 ? "#7FD2E2" : "#D4F3F2");
    auto At = [&](int piece, float side) {
      // Along runs from -1 to 1. Thickness is 0 at both ends, and the ends bend 0.5 out to sea.
      const float along = float(piece) / pieces * 2 - 1, thick = half * (1 - along * along);
      return Vector3{x + along * length / 2, 0.08f, ShoreAt(x) - away - 0.5f * along * along + side * thick};
    };
    for (int k = 0; k < pieces; ++k)
      FaceToward(ground, {At(k, -1), At(k + 1, -1), At(k + 1, 1), At(k, 1)}, Vector3::Up());
  }
}

void AddBoardwalk(Shape& ground) {
  constexpr float half = 1.7f;
  auto Boards = [&](float from, float to, float deep, float height, std::string_view color) {
    Plate(ground, {from, kBoardwalk - deep, to, kBoardwalk + deep}, height, color);
  };
  // The gaps between the three runs are 9.6 wide. Stripes lie on planks and planks on a dark base
  // 0.3 wider, each a little higher; the last stripe of the middle run ends exactly at 85.4.
  for (const auto& [from, to] : {std::pair{-147.f, -95.f}, {-85.4f, 85.4f}, {95.f, 147.f}}) {
    Boards(from, to, half + 0.3f, 0.04f, kDarkWood);
    Boards(from, to, half, 0.055f, "#E3BB88");
    for (float x = from + 1.4f; x < to - 1; x += 2.8f) Boards(x, x + 1.4f, half, 0.065f, "#D6A970");
  }
}

}  // namespace

// Light above 1 brightens; alpha is left as it is.
Color Lit(std::string_view color, float light) {
  return *Color::Parse(color) * Color{light, light, light, 1};
}

float DunesAt(float x) {
  return -83.6f + 1.3f * std::sin(x * 0.09f) + 0.7f * std::sin(x * 0.23f + 2);
}

Shape Surf() {
  Shape surf;
  AddFoam(surf, 0.1f, 0.75f, -0.25f, "#FFFDF6", 1);
  // Negative distance, so this line lies on the sand.
  AddFoam(surf, -2.3f, 0.34f, 0.2f, "#FFF9EA", 3);  // as far as the last wave came
  AddFoam(surf, 3.4f, 0.6f, 0.3f, "#E6FAF5", 4);
  AddFoam(surf, 7.5f, 0.5f, 0.45f, "#BDEDEB", 6);
  return surf;
}

// Stays between -101.1 and -90.9, at least 5.3 seaward of the dunes. Ground, foam and scenery all
// ask here, so a change moves them together.
float ShoreAt(float x) {
  return -96 + 3.6f * std::sin(x * 0.052f + 0.8f) + 1.5f * std::sin(x * 0.127f);
}

void AddSea(Shape& ground, const Land& land, unsigned seed) {
  const Color sand = *Color::Parse(kSand), wet{0.88f, 0.84f, 0.82f, 1};
  // The three sheets overlap, and height alone decides: dry sand at 0.01 runs on beneath the wet
  // sand at 0.02, which ends 1 beyond the shore under the water at 0.05.
  Blend(ground, {{0, sand}, {5, Lit(kSand, 1.03f)}, {kFar, sand}}, DunesAt, 0.01f);
  Blend(ground, {{-5.4f, sand}, {-3.6f, sand * wet}, {1, sand * wet * wet}}, ShoreAt, 0.02f);
  const bool isCold = land.style == "nordic";
  const std::array colors =
      isCold ? std::array{"#BFE3E4", "#93CBD6", "#6CB1C8", "#4F98BA", "#3F86AE", "#3878A2", "#5C98BA"}
             : std::array{"#C9F6E2", "#93ECD9", "#55DDD2", "#33C6D4", "#2BA6D4", "#2587C2", "#58A9D0"};
  // Pairs with the colours by index, so both lists need the same length.
  constexpr std::array away = {0.f, 3.f, 9.f, 20.f, 36.f, 70.f, 320.f};
  std::vector<Depth> depths;
  for (size_t i = 0; i < colors.size(); ++i) depths.push_back({away[i], *Color::Parse(colors[i])});
  Blend(ground, depths, ShoreAt, 0.05f);
  AddWaves(ground, seed);
  if (!isCold) AddBoardwalk(ground);
}

void AddRiver(Shape& ground, unsigned seed) {
  auto Bank = [&](float x) {
    return -89 - 7 * std::sin(x * 0.0162f + float(seed)) + 0.8f * std::sin(x * 0.11f);
  };
  constexpr float wide = 30;
  const std::vector<Depth> half{{0, *Color::Parse(kSand)},        {2.3f, Lit(kSand, 0.85f)},
                                {2.5f, *Color::Parse("#C4F0E2")}, {4.5f, *Color::Parse("#98DFE0")},
                                {8.5f, *Color::Parse("#6CCBDD")}, {15, *Color::Parse("#4BACD2")}};
  std::vector<Depth> across = half;
  // Mirrors the lines for the far bank: 21.5, 25.5, 27.5, 27.7 and 30. It starts below the last
  // entry, because the middle at 15 must not occur twice; that would make a band without width.
  for (size_t i = half.size() - 1; i-- > 0;) across.push_back({wide - half[i].away, half[i].color});
  Blend(ground, across, Bank, 0.05f);
}

}  // namespace content::land
