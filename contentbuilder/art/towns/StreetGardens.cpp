// Gardens around the house that one visits, and what grows along its street.
#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <tuple>

#include "contentbuilder/art/houses/Exteriors.h"
#include "contentbuilder/art/houses/Meadows.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/towns/Parts.h"

namespace content::towns {
namespace {

constexpr std::string_view kDaisy = "#FFFDF6";

// Clover, long grass and daisies. All lie flat in the one shape of the ground.
void AddMeadow(Shape& ground, const Area& area, float height, const Color& lawn, unsigned seed) {
  constexpr std::array flowers = {kDaisy, land::kMeadowFlowers[0], land::kMeadowFlowers[1], kDaisy};
  // More red than green means sand. Then discs 0, 2 and 4 become green oases with flowers, and 1
  // and 3 are bare patches of slightly darker sand.
  const bool isSand = lawn.r > lawn.g;
  // Each call takes the next number of the same seed. One call more, or in another place, changes
  // everything drawn after it.
  auto Random = [&, number = 0u](float low, float high) mutable {
    return low + (high - low) * Noise::Random(seed, ++number);
  };
  auto Disc = [&](float x, float z, float radius, float lift, int sides) {
    ground.Lathe({x, height + lift, z}, std::array<Vector2, 2>{{{radius, 0}, {0, 0}}}, sides);
  };
  for (int i = 0; i < 5; ++i) {
    // The radius comes first, because the centre keeps that far from the edges. The area must
    // therefore be wider and deeper than 4.2, twice the largest radius.
    const float radius = Random(0.9f, 2.1f), x = Random(area.left + radius, area.right - radius),
                z = Random(area.back + radius, area.front - radius);
    const float light = i % 2 ? 1.07f : 0.97f;
    const bool isOasis = isSand && i % 2 == 0;
    const Color color =
        isOasis ? engine::Lerp(lawn, {0.6f, 0.78f, 0.4f, 1}, 0.65f) : lawn * Color{light, light, light, 1};
    ground.Of(Color{std::min(color.r, 1.f), std::min(color.g, 1.f), color.b, 1});
    // Discs may overlap, so each lies 0.002 above the one before. The last is at 0.008, still
    // below the flowers at 0.012, which therefore show on every disc.
    Disc(x, z, radius, 0.002f * float(i), 18);
    if (isSand && !isOasis) continue;
    ground.Of(flowers[size_t(i) % flowers.size()]);
    for (int flower = 0; flower < 4; ++flower) {
      // Three variables instead of three arguments, since the order in which arguments are
      // evaluated is not fixed and the draws would swap. The flowers fill the square around the
      // disc, so some lie beside it, but their centres stay inside the area.
      const float size = Random(0.07f, 0.12f), deep = Random(-radius, radius), wide = Random(-radius, radius);
      Disc(x + wide, z + deep, size, 0.012f, 5);
    }
  }
}

// In loose groups, so small that the lawn stays calm.
void AddDaisies(Shape& ground, const Area& area, unsigned seed) {
  constexpr std::array<std::string_view, 3> colors = {"#FFFDF6", land::kMeadowFlowers[0],
                                                      land::kMeadowFlowers[1]};
  constexpr unsigned groups = 4, flowers = 5;
  constexpr float wide = 0.9f, height = 0.02f;
  auto Random = [&, number = 0u](float low, float high) mutable {
    return engine::Lerp(low, high, Noise::Random(seed, ++number));
  };
  for (unsigned group = 0; group < groups; ++group) {
    // Flowers stray up to 0.9 from the centre of their group, so an area needs more than 1.8 each
    // way to hold them.
    const float x = Random(area.left + wide, area.right - wide),
                z = Random(area.back + wide, area.front - wide);
    // Four groups share three colours, so the last has that of the first: seed 5 gives colours 2,
    // 0, 1 and 2.
    ground.Of(colors[(seed + group) % colors.size()]);
    for (unsigned flower = 0; flower < flowers; ++flower) {
      // Braces evaluate from left to right, so x is always drawn before z.
      const Vector3 at{x + Random(-wide, wide), height, z + Random(-wide, wide)};
      const float radius = Random(0.06f, 0.11f);
      ground.Lathe(at, std::array<Vector2, 2>{{{radius, 0}, {0, 0.02f}}}, 5);
    }
  }
}

// A lane behind the gardens, and a pond beyond it.
void AddLane(Shape& ground, const land::Land& land, float middle) {
  // Sand, shallow and deep water are full discs on top of each other. Each smaller one lies 0.005
  // higher, or the larger would cover it.
  for (const auto& [size, color, high] :
       {std::tuple{7.f, land::kSand, 0.02f}, {6.f, "#A8DCE6", 0.025f}, {5.f, "#7CC3DB", 0.03f}})
    ground.Of(color).Lathe({middle + 21, high, -24}, std::array<Vector2, 2>{{{size, 0}, {0, 0}}}, 20);
  ground.Add(houses::DrawParkWay());
  // The paving is 0.3 narrower on each side and a little higher, which leaves the lower plate to
  // show as a border.
  Plate(ground, {-200, -12.6f, 200, -9.4f}, 0.03f, "#CDBE9E");
  Plate(ground, {-200, -12.3f, 200, -9.7f}, 0.035f, land.paving);
}

}  // namespace

void AddGardens(Prefab& scene, const City& city, float middle) {
  // The visited house itself would be at 0 and is not among them. AddNeighbours puts its first
  // four houses at the same distances, so change both together.
  constexpr std::array<float, 4> lots = {-56, -28, 28, 56};  // from the middle
  const land::Land& land = land::LandNamed(city.land);
  const Color lawn = Color::Parse(land.ground).value_or(Color{}) * Color{0.97f, 0.99f, 0.95f, 1};
  Shape ground;
  AddLane(ground, land, middle);
  // The 100 keeps the seeds positive before they become unsigned: 44, 72, 128 and 156.
  if (land.style == "adobe")
    for (float x : lots)
      AddDesertGarden(ground, {middle + x - 11, houses::kLotBack, middle + x + 11, houses::kLotFront - 1},
                      unsigned(x + 100));
  // Six meadows take six seeds, and cities are 20 apart, so no two cities share one. Squares of
  // 6.4 at these distances do not overlap either.
  for (unsigned seed = unsigned(city.index) * 20; float x : {-28.f, 28.f})
    for (float z : {-1.f, 6.f, 12.5f})
      AddMeadow(ground, {middle + x - 3.2f, z - 3.2f, middle + x + 3.2f, z + 3.2f}, 0.0145f, lawn, ++seed);
  // All parts of the ground have to be added before this, as the scene gets a copy of the shape
  // right after.
  land::TopFirst(ground);
  scene.Add({.name = "Gardens", .shape = ground, .castsShadow = false});

  const Vector3 inside{middle, 0, 0};
  Prefab& lawns = AddSeasons(scene, city, "Inside_lawn", "lawn_" + land.name, "room_snow", inside);
  for (Prefab& season : WithoutShadows(lawns).children)
    season.materials = {"art/ceiling"};  // its light is painted: no wall throws a shadow there
  WithoutShadows(AddSeasons(scene, city, "Inside_beds", "flower_beds", "winter_beds", inside));

  // Four numbers in a row have four different remainders, so each lot gets another kind of flower
  // bed; both beds of a lot are alike.
  for (int number = city.index; float x : lots) {
    ++number;
    scene.Add(Thing("fence_" + land::StyleNamed(land.style).fence, {middle + x, 0, houses::kLotBack - 0.3f}));
    // On the side of the lot away from the visited house, so the hedge never comes between that
    // house and its neighbour.
    scene.Add(
        Thing(HedgeOf(land), {middle + x + (x < 0 ? -1.f : 1.f) * (houses::kLotHalfWidth + 0.9f), 0, 3}, 90));
    scene.Add(InSeason(
        city, Thing(fmt::format("backyard_{}", BackyardOf(city, number)), {middle + x + 4, 0, -3.4f})));
    for (float side : {-5.f, 5.f})
      scene.Add(
          InSeason(city, Thing(fmt::format("flowerbed_{}", number % 4), {middle + x + side, 0, 14.4f})));
  }
  scene.Add(Thing("story_5", {middle + 5.2f, 0, -19}, 160));
  // The lane ends at -12.6, so the benches stand 0.8 behind its border.
  for (float x : {-16.f, 2.f, 30.f}) scene.Add(Thing("bench", {middle + x, 0, -13.4f}));
}

// Flowers and fallen leaves across the street, for the same. They are low enough for who stands behind them.
Shape DrawVerge() {
  constexpr std::array leaves = {"#E8A94A", "#DD8650", "#F2C86A", "#8FB455", "#F4B4BE"};
  constexpr float grass = -land::kPavement - houses::kVerge / 2, street = 2 * land::kStreetHalf;
  Shape ground;
  // The curve pushes the leaves outwards: a way of 0.25 becomes 0.125 and 0.75 becomes 0.875, so
  // half of them lie in the outer eighths of the street. The street's width is shortened by 0.6 to
  // keep 0.3 free at each kerb.
  for (unsigned i = 0; i < 110; ++i) {  // most of them along the kerbs
    const float way = Noise::Random(i, 71), x = 80 * Noise::Random(i, 72) - 40,
                z = -land::kPavement - 0.3f -
                    (street - 0.6f) * (way < 0.5f ? 2 * way * way : 1 - 2 * (1 - way) * (1 - way)),
                turn = 6.2832f * Noise::Random(i, 73), size = 0.13f + 0.06f * Noise::Random(i, 74);
    // A leaf is a flat diamond. Its second axis is the first one turned by a right angle and
    // halved, so it is twice as long as wide.
    const Vector3 at{x, 0.07f, z}, along{size * std::cos(turn), 0, size * std::sin(turn)},
        aside{-0.5f * along.z, 0, 0.5f * along.x};
    FaceToward(ground.Of(leaves[i % leaves.size()]), {at - along, at + aside, at + along, at - aside},
               Vector3::Up());
  }
  for (unsigned i = 0; i < 6; ++i) {
    const Vector3 at{-28 + 9.5f * float(i) + 1.5f * Noise::Random(i, 76), 0.05f, grass};
    const float side = i % 2 ? 1.f : -1.f;
    // Both shapes these functions fill are the same ground here, so that the verge stays one
    // shape.
    land::AddLavender(ground, ground, at, {1.5f, 0.9f, 0.55f}, i);
    for (const auto& [x, z, tall] :
         {std::tuple{2.1f, 0.1f, 0.95f}, {2.7f, -0.25f, 0.75f}, {2.9f, 0.3f, 0.6f}})
      land::AddWildPlant(ground, ground, at + Vector3{side * x, 0, z}, tall, land::Wild::Daisy,
                         i + unsigned(9 * x));
    // Plants 1 and 4 get a bush and 2 and 5 a bed of flowers, on the side away from the daisies; 0
    // and 3 get neither.
    if (i % 3 == 1)
      ground.Add(land::FlowerBush(i, {0.6f, 0.5f, 0.5f}, true), at - Vector3{side * 2.3f, 0, 0});
    if (i % 3 == 2) ground.Add(land::Flowers(40 + i, 2.2f, 0.7f), at - Vector3{side * 2.8f, 0, 0});
  }
  for (unsigned seed = 4; float x : {-6.f, 12.f, 29.f}) AddDaisies(ground, {x, 1.5f, x + 10, 10}, ++seed);
  return ground;
}

// What lies beside a neighbour's house, where its lawn would be bare: a way to a pond among shrubs.
Shape DrawSideGarden() {
  constexpr float fence = -11.8f, radius = 2;
  constexpr Vector3 pond{fence + 3.4f, 0, 5.2f};
  Shape ground;
  for (unsigned seed = 20; float z : {-1.f, 6.5f})
    ground.Add(land::Flowers(++seed, 4.6f, 0.5f), {fence, 0, z}, 90);
  // The stones come down from z = 14.2 in steps of 1.45 to 8.4, short of the pond, whose edge is
  // at 7.2. The sine bends the way by up to 0.35.
  for (unsigned i = 0; i < 5; ++i)
    ground.Of(i % 2 ? "#DAD0BC" : "#CCC1AC")
        .Lathe({pond.x - 0.6f + 0.35f * std::sin(1.1f * float(i)), 0.03f, 14.2f - 1.45f * float(i)},
               std::array<Vector2, 2>{{{0.46f, 0}, {0, 0.02f}}}, 10);
  ground.Of("#558C8F").Lathe(pond, std::array<Vector2, 2>{{{radius, 0.03f}, {0, 0.035f}}}, 20);
  // The lighter water is 0.01 higher to show above the dark. Shifted by 0.2 each way, its edge
  // reaches at most 1.7 from the centre and stays inside the rim of 2.
  ground.Of("#6FA5A6").Lathe(pond + Vector3{0.2f, 0.01f, 0.2f},
                             std::array<Vector2, 2>{{{0.7f * radius, 0.03f}, {0, 0.035f}}}, 18);
  // Seventeen stones on a circle of radius 2 are about 0.74 apart.
  for (unsigned i = 0; i < 17; ++i) {
    const float angle = 6.2832f * float(i) / 17, size = 0.3f + 0.16f * Noise::Random(i, 33);
    ground.Of(i % 3 ? "#BDB5A4" : "#A9A292")
        .Ball(pond + Vector3{radius * std::cos(angle), 0.05f, radius * std::sin(angle)},
              {size, 0.6f * size, size}, 6);
  }
  // The leaves lie at 0.06, above the highest water at 0.045, and their edges end about 1.5 from
  // the centre, inside the rim.
  for (const auto& [x, z] : {std::pair{-0.9f, -0.6f}, {-0.3f, -1.1f}, {1.1f, 0.5f}})
    ground.Of("#6FA552").Lathe(pond + Vector3{x, 0.06f, z}, std::array<Vector2, 2>{{{0.32f, 0}, {0, 0.01f}}},
                               9);
  // Shrubs stand at least 3.3 from the centre, and none in front, where the stones arrive.
  for (const auto& [x, z, size] : {std::tuple{-2.6f, -2.2f, 1.1f},
                                   {-0.6f, -3.3f, 1.3f},
                                   {1.6f, -3.1f, 0.9f},
                                   {3.3f, -1.2f, 1.2f},
                                   {3.4f, 1.6f, 0.8f}})
    ground.Add(land::Bush(unsigned(10 * size), size, "#6CA552"), pond + Vector3{x, 0, z});
  AddDaisies(ground, {fence, 8, -3, 15}, 31);
  return ground;
}

// The same in winter: somebody went down the lawn on a sledge, past the shrubs.
Shape DrawSideSnow() {
  constexpr std::string_view track = "#AFC5E2", wood = "#C9975E";
  Shape ground;
  // A share of 0 is the start at z = -4 and 1 the end at z = 13. In between x swings from -10.8 to
  // about -8.8 and back, which leads the track around the shrubs at z = 6 and 7.3.
  auto Way = [](float share) { return Vector3{-10.8f + 2 * std::sin(2.9f * share), 0.03f, 17 * share - 4}; };
  ground.Of(track);
  for (int i = 0; i < 18; ++i)
    for (float side : {-0.32f, 0.32f}) {
      // Each piece starts where the last one ended. Up crossed with the direction points sideways
      // on the ground: the runner's track lies 0.32 out that way and is 0.14 wide.
      const Vector3 from = Way(float(i) / 18), to = Way(float(i + 1) / 18),
                    aside = Vector3::Up().Cross(to - from).Normalized(), middle = aside * side,
                    half = aside * 0.07f;
      FaceToward(ground, {from + middle - half, from + middle + half, to + middle + half, to + middle - half},
                 Vector3::Up());
    }
  // Built around its own origin, then put at the end of the way. At a scale of 0.85 its runners
  // are 0.27 from the middle, still within tracks that reach from 0.25 to 0.39.
  Shape sledge;
  for (float x : {-0.32f, 0.32f}) {
    sledge.Of("#D9503F").Beam({x, 0.12f, -0.8f}, {x, 0.12f, 0.7f}, 0.09f, 0.12f);
    sledge.Beam({x, 0.12f, 0.7f}, {x, 0.5f, 1}, 0.09f, 0.1f);
  }
  for (float z : {-0.65f, -0.3f, 0.05f, 0.4f})
    sledge.Of(wood).SoftBox({-0.45f, 0.34f, z}, {0.45f, 0.42f, z + 0.26f}, 0.02f);
  ground.Add(sledge, Way(1), 18, 0.85f);
  // The 9 keeps the seed positive for the shrub at z = -2.
  for (const auto& [x, z, size] :
       {std::tuple{-11.9f, 6.f, 0.8f}, {-11.6f, 7.3f, 0.6f}, {-11.8f, -2.f, 0.75f}})
    ground.Add(land::Bush(unsigned(z + 9), size, "#6CA552"), {x, 0, z});
  return ground;
}

}  // namespace content::towns
