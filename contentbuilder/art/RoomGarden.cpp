/*
 * Builds what lies around a furnished house as coloured meshes: a mown lawn that darkens toward
 * its edges, and on it flower beds, potted plants, a curved path, small trees and a pond. The lawn
 * and the planting come from two separate functions that share no state, so either can be called
 * first. They fit together because both measure from the same middle of the house and the same
 * lawn height. A running seed varies the plants from bed to bed and from tree to tree.
 */
#include "contentbuilder/art/RoomGarden.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/Houses.h"
#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Foliage.h"
#include "contentbuilder/art/Meadows.h"
#include "contentbuilder/art/Noise.h"
#include "contentbuilder/art/Plants.h"
#include "contentbuilder/art/Scenery.h"

namespace content {
namespace {

constexpr float kMiddle = houseDepth / 2;              // of the house, along z
constexpr float kWide = 9, kDeep = 7;                  // from there to the flower beds
constexpr float kLawn = 0.045f;                        // above the lane that runs behind other gardens
constexpr std::string_view kWateredGrass = "#8EC95F";  // somebody waters it

// Brightens or darkens a colour; each channel stops at 1, and the result is opaque whatever alpha
// came in.
Color Lit(const Color& color, float light) {
  return {std::min(color.r * light, 1.f), std::min(color.g * light, 1.f), std::min(color.b * light, 1.f), 1};
}

// Round shrubs, lavender and flowers in turn, on dark soil.
Shape Border(unsigned seed, float length) {
  constexpr float half = 0.62f, apart = 0.95f;
  constexpr std::array<std::string_view, 3> leaves = {"#6CA552", "#7DB84C", "#86AE50"};
  constexpr std::array<std::string_view, 4> petals = {"#FF9C8E", "#FFD95A", "#FFFDF6", "#F2788F"};
  const std::string& lavender = LandNamed("snowland").patch;  // lies under snow with all that blooms
  Shape plants, soil;
  soil.Of("#8A6248").SoftBox({-length / 2, 0, -half}, {length / 2, 0.1f, half}, 0.08f);
  // Rounds down, then spreads the plants over the whole bed: a length of 5.4 gives 5 plants 1.08
  // apart, the first at -2.16. A bed shorter than `apart` gets soil alone.
  const auto count = unsigned(length / apart);
  for (unsigned i = 0; i < count; ++i) {
    const float at = (float(i) + 0.5f) / float(count) * length - length / 2,
                aside = 0.3f * (Noise::Random(seed, i) - 0.5f),
                size = 0.46f + 0.16f * Noise::Random(seed, i + 30);
    const Vector3 foot{at, 0.06f, aside};
    // The remainder picks the kind: 1 is lavender, 2 a plain shrub, 0 a shrub in bloom. The seed
    // shifts where in this cycle a bed begins.
    if ((i + seed) % 3 == 1) {  // lavender
      // Stem 0 stands in the middle, the other four a quarter turn apart around it.
      for (unsigned stem = 0; stem < 5; ++stem) {
        const float angle = 1.5708f * float(stem), away = stem ? 0.3f : 0;
        const Vector3 root = foot + Vector3{away * std::cos(angle), 0, away * std::sin(angle)};
        plants.Of("#7FA97A").Lathe(root, std::array<Vector2, 2>{{{0.14f, 0}, {0.05f, 0.4f}}}, 4);
        plants.Of(lavender).Lathe(root + Vector3{0, 0.34f, 0},
                                  std::array<Vector2, 3>{{{0.06f, 0}, {0.1f, 0.12f}, {0, 0.38f}}}, 4);
      }
      continue;
    }
    const float wide = 0.72f * size, turn = 6.283f * Noise::Random(seed, i + 60);
    const Vector3 out{0.5f * size * std::cos(turn), 0, 0.5f * size * std::sin(turn)};
    // Kept apart from the other plants at first, so that the blossoms below are given this shrub
    // alone.
    Shape shrub;
    AddFoliage(shrub,
               {{foot + Vector3{0, 0.56f * size, 0}, {wide, 0.6f * size, wide}},
                {foot + out + Vector3{0, 0.4f * size, 0}, {wide, 0.48f * size, wide}},
                {foot - out + Vector3{0, 0.32f * size, 0}, {0.9f * wide, 0.44f * size, 0.9f * wide}}},
               *Color::Parse(leaves[(i + seed) % leaves.size()]), 13);
    plants.Add(shrub);
    if ((i + seed) % 3 == 0)
      AddBlossoms(plants, shrub, *Color::Parse(petals[(seed + i / 3) % petals.size()]), 0.13f, 2);
  }
  // Done before the soil is joined, so that only the plants are shaded.
  plants.Shade(0, 0.3f, 0.7f);
  soil.Add(plants);
  return soil;
}

// Small trees, each in a ring of flowers, and a pond: so low that one looks over them into the rooms.
void AddOrchard(Shape& garden) {
  struct Planted {
    const char* tree;
    float x, z, size;
  };
  for (unsigned seed = 40; const Planted& tree : {Planted{"blossom", -7.2f, -11.6f, 0.58f},
                                                  {"oak", 5.6f, -12.2f, 0.46f},
                                                  {"oak", -5.8f, 12, 0.42f},
                                                  {"oak", 6.4f, 12.6f, 0.38f},
                                                  {"oak", -13.4f, 1, 0.44f},
                                                  {"blossom", 13.2f, -0.6f, 0.52f}}) {
    const Vector3 foot{tree.x, kLawn, kMiddle + tree.z};
    // The profile is radius and height: a low mound, wide enough to hold the flowers at 0.82.
    garden.Of("#8A6248").Lathe(foot, std::array<Vector2, 3>{{{1.05f, 0}, {0.95f, 0.08f}, {0, 0.1f}}}, 14);
    garden.Add(Tree(tree.tree, ++seed, 7), foot, 0, tree.size);
    constexpr std::array<std::string_view, 3> petals = {"#FFFDF6", "#FFD95A", "#FF9C8E"};
    constexpr int flowers = 10;
    for (int i = 0; i < flowers; ++i) {
      const float angle = 6.2832f * float(i) / flowers;
      AddBlossom(garden, foot + Vector3{0.82f * std::cos(angle), 0.2f, 0.82f * std::sin(angle)},
                 Vector3::Up(), 0.17f, *Color::Parse(petals[(seed + unsigned(i) % 2) % petals.size()]));
    }
  }
  const Vector3 pond{-0.8f, kLawn, kMiddle - 12.2f};
  garden.Of("#C9BEA8").Lathe(pond, std::array<Vector2, 2>{{{2.1f, 0}, {1.8f, 0.05f}}}, 22);
  // Starts at the radius and height where the rim ends, with as many sides, so that no gap shows
  // between them.
  garden.Of(kPond).Lathe(pond, std::array<Vector2, 2>{{{1.8f, 0.05f}, {0, 0.05f}}}, 22);
  // A paler patch, 0.01 above the water so that the two don't coincide. The leaves below lie
  // higher still.
  garden.Of(engine::Lerp(*Color::Parse(kPond), Color::White(), 0.25f))
      .Lathe(pond + Vector3{-0.3f, 0.01f, -0.2f}, std::array<Vector2, 2>{{{0.9f, 0.05f}, {0, 0.05f}}}, 16);
  for (const auto& [x, z] : {std::pair{0.9f, 0.5f}, {1.1f, -0.3f}, {0.4f, 0.9f}}) {
    garden.Of("#6FB04F").Lathe(pond + Vector3{x, 0.07f, z}, std::array<Vector2, 2>{{{0.3f, 0}, {0, 0.02f}}},
                               9);
    AddBlossom(garden, pond + Vector3{x, 0.14f, z}, Vector3::Up(), 0.14f, *Color::Parse("#FF9DB6"));
  }
}

}  // namespace

Shape DrawRoomLawn(const Land& land) {
  // Ground with more red than green keeps its own colour; other ground goes 85% of the way to
  // watered grass.
  const Color field = Color::Parse(land.ground).value_or(Color{}), fresh = *Color::Parse(kWateredGrass),
              lawn = field.r > field.g ? field : engine::Lerp(field, fresh, 0.85f);
  constexpr int cells = 26;
  constexpr float cell = 2 * kToHedge / cells;
  auto At = [](int column, int row) {
    return Vector3{cell * float(column) - kToHedge, kLawn, kMiddle + cell * float(row) - kToHedge};
  };
  Shape ground;
  ground.Of(lawn);
  for (int column = 0; column < cells; ++column)
    for (int row = 0; row < cells; ++row)
      FaceToward(ground, {At(column, row), At(column + 1, row), At(column + 1, row + 1), At(column, row + 1)},
                 Vector3::Up());
  // Counts on six corners per cell and on columns being the outer loop above: 312 corners make a
  // stripe two columns wide, running along z.
  constexpr int perStripe = cells * 6 * 2;
  for (size_t i = 0; i < ground.parts[0].corners.size(); ++i) {
    Vertex& corner = ground.parts[0].corners[i];
    // `away` is 1 at the middle of an edge and about 1.41 in a corner. Light falls from 0.5 on: at
    // the middle of an edge it is 0.6, in the corners 0.46, each give or take 0.03 for the stripe.
    const float away = std::hypot(corner.position.x / kToHedge, (corner.position.z - kMiddle) / kToHedge),
                mown = i / perStripe % 2 ? 0.03f : -0.03f,
                light = 0.95f + mown - 0.7f * std::clamp(away - 0.5f, 0.f, 0.7f);
    corner.color = Lit(MeadowAt(lawn, corner.position), light);
  }
  return ground;
}

Shape DrawBorders() {
  constexpr float aside = kWide + 0.75f, behind = kDeep + 0.75f;
  // Places count from the middle of the house. A bed is built along x, so those at the sides are
  // turned by 90 to run along z.
  struct Bed {
    float x, z, turn, length;
  };
  Shape beds;
  unsigned seed = 0;
  for (const Bed& bed : {Bed{-aside, -3.4f, 90, 7.6f},
                         {-aside, 4.6f, 90, 5.4f},
                         {aside, -3.8f, 90, 6.6f},
                         {aside, 4.2f, 90, 6.2f},
                         {-5.4f, -behind, 0, 8},
                         {4.8f, -behind, 0, 9},
                         {-5.6f, behind, 0, 7.4f},
                         {5.2f, behind, 0, 8}})
    beds.Add(Border(++seed, bed.length), {bed.x, kLawn, kMiddle + bed.z}, bed.turn);
  // Negative, so it pushes the pots outward to 9.75 and 7.75, where the centre lines of the side
  // and end beds would cross.
  constexpr float corner = -0.75f;
  for (const auto& [x, z] : {std::pair{-1.f, -1.f}, {1.f, -1.f}, {-1.f, 1.f}, {1.f, 1.f}})
    beds.Add(PottedPlant(++seed, 1.3f), {x * (kWide - corner), kLawn, kMiddle + z * (kDeep - corner)}, 0,
             1.5f);
  // The square bends the path: x goes from -0.3 at the first stone to 3.2 at the last. It starts
  // in the gap between the two beds on that side, so moving those can block it.
  for (unsigned i = 0; i < 6; ++i)  // down to the gate
    beds.Of(i % 2 ? "#E2D3B8" : "#D9C9AE")
        .Lathe({0.14f * float(i * i) - 0.3f, kLawn + 0.01f, kMiddle + kDeep + 0.7f + 1.25f * float(i)},
               std::array<Vector2, 2>{{{0.52f + 0.08f * Noise::Random(i, 24), 0}, {0, 0.015f}}}, 14);
  AddOrchard(beds);
  return beds;
}

}  // namespace content
