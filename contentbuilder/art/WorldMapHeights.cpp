// What rises on the map of the world.
#include <array>

#include "contentbuilder/art/Lands.h"
#include "contentbuilder/art/Monuments.h"
#include "contentbuilder/art/Plants.h"
#include "contentbuilder/art/WorldMap.h"

namespace content::worldmap {
namespace {

// Round hills that lean on each other, the lowest in front, with a few trees.
Shape Hills(const City& city, float radius, unsigned seed) {
  struct Dome {
    Vector2 at;
    float wide, high, light;
  };
  constexpr std::array<Dome, 3> domes = {{{{-0.3f, -0.2f}, 0.72f, 0.52f, 0.88f},
                                          {{0.42f, 0}, 0.58f, 0.36f, 0.93f},
                                          {{-0.1f, 0.42f}, 0.5f, 0.22f, 0.98f}}};
  // The centre of each ball lies this share of its height below the ground, and its upright radius
  // is longer by the same share, so the top still comes out at "high": for the first dome 1.3 *
  // 0.52 - 0.3 * 0.52 = 0.52.
  constexpr float sunk = 0.3f;  // of its height
  // Even seeds mirror the places of domes and trees from left to right.
  const float side = seed % 2 ? 1.f : -1.f;
  const Color tone = ToneOf(city);
  const auto& trees = LandNamed(city.land).trees;
  Shape hills;
  for (const Dome& dome : domes) {
    const float wide = dome.wide * radius, high = dome.high * radius;
    const Vector3 foot{side * dome.at.x * radius, 0, dome.at.y * radius};
    hills.Of(tone * Color{dome.light, dome.light, dome.light, 1})
        .Ball(foot - Vector3{0, sunk * high, 0}, {wide, (1 + sunk) * high, 0.85f * wide}, 48);
  }
  hills.Shade(0, 0.4f * radius, 0.84f);
  // Only the two higher domes carry a tree, its foot 0.02 deep in the top. The land's list of
  // trees must not be empty, as its size is the divisor.
  for (unsigned i = 0; i < 2; ++i) {
    const Dome& dome = domes[i];
    hills.Add(Tree(trees[(seed + i) % trees.size()], seed % 5, 6),
              Vector3{side * dome.at.x, dome.high - 0.02f, dome.at.y} * radius, float(seed * 70 % 360), 0.4f);
  }
  return hills;
}

}  // namespace

Shape Height(const Spot& spot) {
  const Land& land = LandNamed(spot.nearest->land);
  const float radius = spot.radius / kModelUnit;
  if (land.feature == "mesas") {
    Shape rocks = RedRock(spot.seed, radius * 1.1f);
    rocks.Add(RedRock(spot.seed + 1, radius * 0.6f), {radius * 0.6f, 0, radius * 0.5f});
    return rocks;
  }
  // Hills are the fallback: a feature that is neither "mesas" nor "mountains" ends here, without
  // an error.
  if (land.feature != "mountains") return Hills(*spot.nearest, radius, spot.seed);
  Shape mountain;
  Mountain(mountain, {}, 1.1f * radius, 1.7f * radius, spot.seed);
  return mountain;
}

}  // namespace content::worldmap
