/*
 * Builds a stork's nest with the old bird and two young ones, as one Shape around the origin.
 * Stork makes the bird in its own space, with its feet at height 0 and its beak towards +x, and
 * StorkNest turns it and stands it in the bowl. The twigs vary by their index alone, and nothing
 * is kept between calls.
 */
#include <array>
#include <cmath>

#include "contentbuilder/art/houses/Weathering.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::houses {
namespace {

// Looks towards +x, and down at its young.
Shape Stork() {
  constexpr std::string_view white = "#FFFDF6", black = "#3A3F48", red = "#F0633C";
  Shape bird;
  for (float z : {-0.12f, 0.12f}) bird.Of(red).Beam({0, 0, z}, {0, 0.85f, z}, 0.08f, 0.08f);
  bird.Of(white).Ball({0, 1.1f, 0}, {0.56f, 0.38f, 0.36f}, 14);
  for (float side : {-1.f, 1.f}) {
    bird.Of(white).Ball({-0.08f, 1.16f, side * 0.24f}, {0.48f, 0.28f, 0.16f}, 10);
    bird.Of(black).Ball({-0.46f, 1.02f, side * 0.2f}, {0.36f, 0.2f, 0.16f}, 10);
  }
  const Vector3 head{0.66f, 2.05f, 0};
  constexpr int rings = 8, sides = 10;
  auto Neck = [&](int ring, int side) {  // an S, thin below the head
    // The sine bends the neck forwards and then back while share goes from 0 at the body to 1 at
    // the head. The middle moves from x 0.42 to about 0.46, the height from 1.1 to 2, and the
    // thickness from 0.27 to 0.15.
    const float share = float(ring) / rings, thick = engine::Lerp(0.27f, 0.15f, share),
                angle = 6.2832f * float(side) / sides;
    return Vector3{0.42f + 0.14f * std::sin(5.2f * share) + 0.16f * share + thick * std::cos(angle),
                   1.1f + 0.9f * share, thick * std::sin(angle)};
  };
  Shape neck;
  neck.Of(white);
  for (int i = 0; i < rings; ++i)
    for (int k = 0; k < sides; ++k) {
      // The direction of the middle of each strip, half a step on from its first edge, so that it
      // faces away from the neck.
      const float angle = 6.2832f * (float(k) + 0.5f) / sides;
      FaceToward(neck, {Neck(i, k), Neck(i, k + 1), Neck(i + 1, k + 1), Neck(i + 1, k)},
                 {std::cos(angle), 0, std::sin(angle)});
    }
  // Smoothed by itself before it joins the bird, so that the legs and the other parts keep their
  // normals.
  SmoothNormals(neck, 80);
  bird.Add(neck);
  bird.Of(white);
  bird.Ball(head, {0.28f, 0.24f, 0.24f}, 12);
  Shape beak;
  beak.Of(red).Lathe({}, std::array<Vector2, 3>{{{0.13f, 0}, {0.1f, 0.25f}, {0, 0.9f}}}, 8);
  // The beak is made pointing up. A turn of 112 degrees brings it past level, 22 degrees
  // downwards, and its wide end lies hidden in the head.
  bird.Add(beak, engine::Placement(head + Vector3{0.16f, -0.03f, 0},
                                   engine::Quaternion::FromEuler({0, 0, -112}), Vector3::One()));
  for (float side : {-1.f, 1.f})
    bird.Of(black).Ball(head + Vector3{0.1f, 0.05f, side * 0.21f}, {0.06f, 0.07f, 0.05f}, 7);
  return bird;
}

}  // namespace

// A stork has built it from all that lay around, and two who are always hungry wait in it.
Shape StorkNest() {
  constexpr std::array twigs = {"#B07F4F", "#CFA068", "#946845"};
  constexpr float radius = 1.15f;
  Shape nest;
  // The outline rises from the underside to the rim at 0.3 and comes back to the middle at 0.25,
  // which closes the top with a shallow floor.
  nest.Of("#946845").Lathe(
      {}, std::array<Vector2, 4>{{{0.5f, -0.7f}, {0.95f * radius, 0}, {0.95f * radius, 0.3f}, {0, 0.25f}}},
      14);
  for (unsigned i = 0; i < 36; ++i) {
    const unsigned row = i % 3;
    // Twelve twigs in each of three rows, 30 degrees apart, and each row starts 12 degrees after
    // the one below. Twig 7 is the third of row 1, at 72 degrees.
    const float angle = 0.5236f * (float(i / 3) + 0.4f * float(row)),
                reach = radius * (0.86f + 0.07f * float(row)), lean = 0.1f * (Noise::Random(i, 3) - 0.5f);
    // The twig lies across the line from the middle, so that it follows the rim, and lean tips it
    // a little up or down.
    const Vector3 at{reach * std::cos(angle), 0.19f * float(row) - 0.08f, reach * std::sin(angle)},
        along{-0.4f * std::sin(angle), lean, 0.4f * std::cos(angle)};
    // The remainder by five comes first, so colours run 0, 1, 2, 0, 1. By three alone they would
    // keep step with the rows, and each row would have one colour.
    nest.Of(twigs[i % 5 % twigs.size()]).Beam(at - along, at + along, 0.2f, 0.2f);
  }
  for (const auto& [x, z] : {std::pair{0.7f, 0.3f}, {0.25f, 0.72f}}) {  // they look up
    const Vector3 head{x, 0.72f, z};
    nest.Of("#EDE6D8").Ball(head, {0.27f, 0.32f, 0.27f}, 10);
    nest.Of("#FF9A3C").Ball(head + Vector3{0.14f, 0.2f, 0.14f}, {0.17f, 0.17f, 0.17f}, 8);
    // Smaller than the orange ball but farther out on nearly the same line, so it shows at the
    // front with orange around it.
    nest.Of("#B8402F").Ball(head + Vector3{0.2f, 0.28f, 0.2f}, {0.11f, 0.11f, 0.11f}, 7);
    // One eye on either side of the beak, mirrored across the diagonal. The factor 0.95 sinks them
    // a little into the head.
    for (const Vector3& eye : {Vector3{0.27f, 0.04f, 0.04f}, {0.04f, 0.04f, 0.27f}})
      nest.Of("#3A2C26").Ball(head + eye * 0.95f, {0.05f, 0.06f, 0.05f}, 6);
  }
  // Its feet stand at 0.25, the height of the floor in the middle; another height there needs a
  // change here.
  nest.Add(Stork(), {-0.35f, 0.25f, -0.3f}, -28);
  return nest;
}

}  // namespace content::houses
