/*
 * Builds a fire as one solid of joined tongues, then draws that solid four times, smaller,
 * brighter and further forward each time. A tongue is a chain of tapering rods, and Sculpture
 * turns the solids into shapes. The level chooses between a wide fire of five tongues and one of
 * three over logs, and the whole is scaled down at the end.
 */
#include <array>
#include <cmath>
#include <tuple>

#include "contentbuilder/art/clay/Sculpture.h"
#include "contentbuilder/art/furniture/Furnishings.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::furniture {

using namespace clay;

namespace {

struct Tongue {
  float at, tall, thick, sway;
};

// Swings to one side and back, and ends in a point.
Solid Lick(const Tongue& t) {
  const std::array<Vector3, 4> way = {{{t.at, 0, 0},
                                       {t.at + t.sway, t.tall * 0.36f, 0},
                                       {t.at - t.sway * 0.2f, t.tall * 0.72f, 0},
                                       {t.at + t.sway * 0.7f, t.tall, 0}}};
  const std::array<float, 4> thick = {t.thick, t.thick * 0.9f, t.thick * 0.42f, 0.02f};
  Solid lick = Rod(way[0], way[1], thick[0], thick[1]);
  // Each rod starts with the thickness at which the last one ended, so that the tongue has no
  // steps.
  for (size_t i = 2; i < way.size(); ++i)
    lick = Join(lick, Rod(way[i - 1], way[i], thick[i - 1], thick[i]), 0.08f);
  return lick;
}

Shape Logs() {
  constexpr float wide = 0.62f;
  Model logs;
  // The two lean opposite ways: one rises from -0.04 to 0.08, the other falls from 0.07 to -0.03.
  for (const auto& [lean, z] : {std::pair{0.06f, 0.12f}, {-0.05f, -0.1f}})
    logs.Add("#7A4F38", Finish::Matte, Rod({-wide, 0.02f - lean, z}, {wide, 0.02f + lean, z + lean}, 0.11f));
  return Sculpture(logs, 20);
}

}  // namespace

// One body of fire with living tongues, the brightest in its middle, over logs.
Shape Flames(int level) {
  constexpr float size = 0.4f;
  const bool isWide = level == 3;
  const std::vector<Tongue> tongues =
      isWide ? std::vector<Tongue>{{-0.95f, 0.5f, 0.2f, 0.07f},
                                   {-0.52f, 0.95f, 0.27f, -0.1f},
                                   {0, 1.4f, 0.33f, 0.12f},
                                   {0.5f, 0.8f, 0.26f, -0.08f},
                                   {0.92f, 0.55f, 0.2f, -0.08f}}
             : std::vector<Tongue>{
                   {-0.42f, 0.7f, 0.2f, 0.08f}, {-0.02f, 1.35f, 0.31f, -0.12f}, {0.4f, 0.9f, 0.22f, 0.1f}};
  Solid body = Lick(tongues[0]);
  for (size_t i = 1; i < tongues.size(); ++i) body = Join(body, Lick(tongues[i]), 0.1f);

  Shape fire;
  for (const auto& [color, share, ahead] : {std::tuple{"#F4582A", 1.f, 0.f},
                                            {"#FF9326", 0.78f, 0.16f},
                                            {"#FFCB45", 0.56f, 0.3f},
                                            {"#FFF3C0", 0.32f, 0.42f}}) {
    Model layer;
    // Width shrinks less than height: a share of 0.32 keeps 0.2 + 0.8 * 0.32 = 0.456 of it. Each
    // move ahead is more than the depth lost, so that the brighter layer isn't buried in the one
    // before.
    layer.Add(color, Finish::Glow,
              Moved(Scaled(body, {0.2f + 0.8f * share, share, share * 0.45f}), {0, 0, ahead}));
    Shape part = Sculpture(layer, 30);
    constexpr int enough = 700;
    Simplify(part, enough);
    for (Vertex& corner : part.parts[0].corners) {  // it gives light, so that no side is dark
      corner.color = Color::Parse(color).value();
      // The fixed direction has length 1 and the old normal counts for only 0.3, so the sum can't
      // be zero and stays within about 18 degrees of it.
      corner.normal = (corner.normal * 0.3f + Vector3{0, 0.8f, 0.6f}).Normalized();
    }
    fire.Add(part);
  }
  if (!isWide) fire.Add(Logs(), {0, 0.04f, 0.2f});
  return WithoutBack(fire).Moved({0, isWide ? 0.36f : 0.1f, isWide ? 0.28f : 0.3f}, 0, size);
}

}  // namespace content::furniture
