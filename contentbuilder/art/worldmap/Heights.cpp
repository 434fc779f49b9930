// What rises on the map of the world.
#include <algorithm>
#include <array>

#include "contentbuilder/art/land/Lands.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/landmarks/Monuments.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/worldmap/Parts.h"

namespace content::worldmap {

Shape Peak(const Spot& spot) {
  // A spot's radius is measured on paper, the model in its own unit.
  const float radius = spot.radius / kModelUnit;
  Shape peak;
  landmarks::Mountain(peak, {}, 1.1f * radius, 1.7f * radius, spot.seed);
  return peak;
}

Shape Rocks(const Spot& spot) {
  const float radius = spot.radius / kModelUnit;
  Shape rocks = land::RedRock(spot.seed, 1.9f * radius);
  // The next seed gives the smaller rock a shape of its own; it stands in front and to the right.
  rocks.Add(land::RedRock(spot.seed + 1, radius), {0.9f * radius, 0, 0.8f * radius});
  return rocks;
}

// They lean on each other, the lowest in front, and carry a few trees.
Shape Hills(const Spot& spot) {
  struct Dome {
    // All measures are shares of the spot's radius.
    Vector2 at;
    float wide, high, light;
  };
  constexpr std::array<Dome, 3> domes = {{{{-0.2f, -0.15f}, 0.8f, 0.56f, 0.95f},
                                          {{0.45f, 0.1f}, 0.58f, 0.32f, 1},
                                          {{-0.35f, 0.3f}, 0.6f, 0.2f, 1.05f}}};
  constexpr float sunk = 0.4f;  // of its height
  constexpr Color fresh{0.46f, 0.78f, 0.34f, 1};
  const unsigned seed = spot.seed;
  // Odd seeds mirror the group.
  const float radius = spot.radius / kModelUnit, side = seed % 2 ? 1.f : -1.f;
  const Color tone = engine::Lerp(ToneOf(*spot.nearest), fresh, 0.55f);
  const auto& trees = land::LandNamed(spot.nearest->land).trees;
  Shape hills, woods;
  for (unsigned i = 0; i < domes.size(); ++i) {
    const Dome& dome = domes[i];
    const float wide = dome.wide * radius, high = dome.high * radius * (0.8f + 0.4f * Noise::Random(seed, i));
    const Vector3 foot{side * dome.at.x * radius, 0, dome.at.y * radius};
    // The ball's centre lies below the ground, yet its top comes out at high: for 10 the centre is
    // at -4 and the radius 14.
    hills.Of(tone * Color{dome.light, dome.light, dome.light, 1})
        .Ball(foot - Vector3{0, sunk * high, 0}, {wide, (1 + sunk) * high, 0.85f * wide}, 48);
    // The low dome in front stays bare. Planted a little below the top, the trees do not float.
    // The land needs at least one kind of tree, or the modulo divides by zero.
    if (i < 2)
      woods.Add(land::Tree(trees[(seed + i) % trees.size()], seed % 5, 5), foot + Vector3{0, 0.97f * high, 0},
                float(seed * 70 % 360), 0.4f);
  }
  const Vector3 sun = Vector3{0.7f, 1, 0.15f}.Normalized();
  // Colours are multiplied by 0.72 where the surface turns away from the sun and by up to 1.1
  // where it faces it. The trees are added afterwards and keep their own colours.
  for (Vertex& corner : hills.parts[0].corners) {  // a clearer dark side than the sky would leave them
    const float light = engine::Lerp(0.72f, 1.1f, std::clamp(corner.normal.Normalized().Dot(sun), 0.f, 1.f));
    corner.color = corner.color * Color{light, light, light, 1};
  }
  hills.Add(woods);
  return hills;
}

}  // namespace content::worldmap
