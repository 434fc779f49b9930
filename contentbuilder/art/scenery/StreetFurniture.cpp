// What stands along the streets of a town.
#include <algorithm>
#include <array>
#include <cmath>
#include <tuple>

#include "contentbuilder/art/scenery/Parts.h"
#include "contentbuilder/art/shapes/Building.h"

namespace content::scenery {

// Builds the furniture of a street from coloured solids, one free function for each piece, with y
// up and the ground at 0. A call to Of picks the colour for the solids that follow it, up to the
// next Of, so the order of the calls matters. Round things come from Lathe, whose profile pairs a
// radius with a height. The functions share no state, and each returns a finished shape.
Shape DrawLampPost() {
  Shape lamp;
  lamp.Of("#4B5A5E").Lathe(
      {}, std::array<Vector2, 4>{{{0.16f, 0}, {0.14f, 0.3f}, {0.06f, 0.4f}, {0.05f, 3.1f}}}, 5);
  lamp.Of(kLampGlass).Lathe({0, 3.1f, 0}, std::array<Vector2, 3>{{{0.12f, 0}, {0.2f, 0.36f}, {0, 0.38f}}}, 5);
  lamp.Of("#4B5A5E").Lathe({0, 3.46f, 0}, std::array<Vector2, 2>{{{0.25f, 0}, {0, 0.2f}}}, 5);
  return lamp;
}

// Of paper, below a small roof.
Shape DrawPaperLantern() {
  constexpr std::string_view wood = "#4A3530";
  Shape lamp;
  lamp.Of("#B9B2A4").Box({-0.3f, 0, -0.3f}, {0.3f, 0.3f, 0.3f});
  lamp.Of(wood).Box({-0.1f, 0.3f, -0.1f}, {0.1f, 3.7f, 0.1f});
  lamp.Box({-0.1f, 3.5f, -0.1f}, {1.1f, 3.68f, 0.1f});
  // Kept apart from the wood, so that the loop over parts[0] recolours the ball alone.
  Shape paper;
  paper.Of("#FF6A3C").Ball({0.75f, 2.75f, 0}, {0.5f, 0.62f, 0.5f}, 10);
  for (Vertex& corner : paper.parts[0].corners) {
    // Full light within 0.25 of the middle at 2.75, then less: at the ball's ends, 0.62 away, 1.25
    // - 0.62 leaves 0.63, so the paper reddens there but keeps some of its glow.
    const float light = std::clamp(1.25f - std::abs(corner.position.y - 2.75f), 0.f, 1.f);
    corner.color = engine::Lerp(*Color::Parse("#E5402A"), *Color::Parse("#FFB050"), light);
    corner.normal = Vector3::Up();  // it shines
  }
  lamp.Add(paper);
  for (const float y : {2.14f, 3.3f}) lamp.Of(wood).Cylinder({0.75f, y, 0}, 0.26f, 0.12f, 8);
  return lamp;
}

Shape DrawBench() {
  Shape bench;
  for (float z : {-0.2f, 0.f, 0.2f})
    bench.Of("#B98152").Box({-0.8f, 0.42f, z - 0.08f}, {0.8f, 0.47f, z + 0.08f});
  for (float y : {0.62f, 0.82f}) bench.Box({-0.8f, y, -0.32f}, {0.8f, y + 0.13f, -0.28f});
  // A post of 0.95 carries the back, and a low box ends at 0.42, where the seat begins. The comma
  // keeps both in a loop without braces.
  for (float x : {-0.7f, 0.65f})
    bench.Of("#4B5A5E").Box({x, 0, -0.3f}, {x + 0.06f, 0.95f, -0.24f}),
        bench.Box({x, 0, -0.3f}, {x + 0.06f, 0.42f, 0.26f});
  return bench;
}

// Where people warm themselves in winter: logs that burn between stones, and stumps with cushions.
Shape DrawFireplace() {
  Shape fire;
  // Eight steps of 0.785 make a full turn. Neighbours stand about 0.55 apart with a radius of 0.3,
  // so the ring closes.
  for (int i = 0; i < 8; ++i) {
    const float angle = 0.785f * float(i);
    fire.Of(i % 2 ? "#A79E98" : "#C2B8AE")
        .Lathe({0.72f * std::cos(angle), 0, 0.72f * std::sin(angle)},
               std::array<Vector2, 3>{{{0.3f, 0}, {0.24f, 0.26f}, {0, 0.36f}}}, 5);
  }
  fire.Of("#7A4A2E").Beam({-0.5f, 0.2f, -0.2f}, {0.5f, 0.3f, 0.2f}, 0.2f, 0.2f);
  fire.Beam({-0.3f, 0.3f, 0.42f}, {0.3f, 0.22f, -0.42f}, 0.2f, 0.2f);
  for (const auto& [color, x, high] :
       {std::tuple{"#FF7A26", 0.f, 1.3f}, {"#FFA02E", -0.3f, 0.85f}, {"#FFC53A", 0.28f, 0.75f}})
    fire.Of(color).Lathe(
        {x, 0.2f, 0.6f * x},
        std::array<Vector2, 4>{{{0.22f, 0}, {0.34f, 0.2f * high}, {0.18f, 0.56f * high}, {0, high}}}, 6);
  for (int i = 0; i < 4; ++i) {
    const float angle = 1.571f * float(i) + 0.6f;
    const Vector3 foot{1.5f * std::cos(angle), 0, 1.5f * std::sin(angle)};
    fire.Of("#A9794F").Cylinder(foot, 0.33f, 0.42f, 7);
    fire.Of("#FFDFA6").Cylinder(foot + Vector3{0, 0.42f, 0}, 0.36f, 0.14f, 7);
  }
  return fire.Moved({}, 0, 1.3f);
}

Shape DrawTable(std::string_view parasol) {
  Shape cafe;
  AddParasol(cafe, {}, 2.7f, 1.5f, parasol);
  cafe.Of("#FFFDF6").Lathe({0, 0.86f, 0}, std::array<Vector2, 3>{{{0.78f, 0}, {0.78f, 0.09f}, {0, 0.09f}}},
                           14);
  for (int i = 0; i < 3; ++i) {
    const float angle = 2.094f * float(i) + 0.5f;
    const Vector3 foot{1.3f * std::cos(angle), 0, 1.3f * std::sin(angle)};
    Shape chair;
    chair.Of("#FF6F5E").Box({-0.28f, 0.45f, -0.28f}, {0.28f, 0.55f, 0.28f});
    chair.Box({-0.28f, 0.5f, -0.3f}, {0.28f, 1.1f, -0.2f});
    chair.Of("#A9794F").Box({-0.2f, 0, -0.2f}, {0.2f, 0.45f, 0.2f});
    // The chair's back is at its -z. At angle 0 the turn is -90, which points its +z at the table,
    // and the other chairs follow their own angle.
    cafe.Add(chair, foot, -90 - engine::Degrees(angle));
    cafe.Of("#FFCB3D").Cylinder({0.45f * std::cos(angle), 0.95f, 0.45f * std::sin(angle)}, 0.09f, 0.16f, 6);
  }
  return cafe.Moved({}, 0, 1.3f);  // as large as the people
}

Shape Snowman() {
  Shape man;
  // The balls sink into each other: this one ends at 1.32, and the next begins at 1.10. Its foot
  // lies a little under the ground, at -0.08.
  man.Of("#FBFDFE").Ball({0, 0.62f, 0}, {0.78f, 0.7f, 0.78f}, 12);
  man.Ball({0, 1.62f, 0}, {0.55f, 0.52f, 0.55f}, 11);
  man.Ball({0, 2.36f, 0}, {0.4f, 0.4f, 0.4f}, 10);
  man.Of("#F08A35").Beam({0, 2.34f, 0.36f}, {0, 2.3f, 0.86f}, 0.1f, 0.1f);
  man.Of("#2E2622");
  for (float x : {-0.14f, 0.14f}) man.Ball({x, 2.48f, 0.35f}, {0.05f, 0.05f, 0.04f}, 5);
  for (float y : {1.45f, 1.7f}) man.Ball({0, y, 0.54f}, {0.06f, 0.06f, 0.04f}, 5);
  man.Lathe({0, 2.66f, 0},
            std::array<Vector2, 5>{{{0.52f, 0}, {0.52f, 0.06f}, {0.32f, 0.08f}, {0.3f, 0.55f}, {0, 0.56f}}},
            12);
  // Covers the joint, where the middle ball ends at 2.14 and the head begins at 1.96.
  man.Of("#E9453C").Lathe({0, 1.98f, 0}, std::array<Vector2, 3>{{{0.44f, 0}, {0.5f, 0.1f}, {0.4f, 0.2f}}},
                          12);
  man.SoftBox({0.2f, 1.4f, 0.42f}, {0.4f, 2.05f, 0.54f}, 0.04f);
  man.Of("#7C5A43");
  for (float side : {-1.f, 1.f}) man.Beam({side * 0.48f, 1.7f, 0}, {side * 1.15f, 2.15f, 0.1f}, 0.07f, 0.07f);
  return man;
}

}  // namespace content::scenery
