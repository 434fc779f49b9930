// Landmarks of the cities from the prairie to the Atlantic.
#include <array>
#include <cmath>
#include <tuple>

#include "contentbuilder/art/clay/Sculpture.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/landmarks/Liberty.h"
#include "contentbuilder/art/landmarks/Monuments.h"
#include "contentbuilder/art/landmarks/Parts.h"
#include "contentbuilder/art/shapes/Building.h"

namespace content::landmarks {
namespace {

constexpr std::string_view kLimestone = "#E3C08C";  // is no snow, even in the sun

Shape BaylorUniversity() {
  Shape s;
  Lawn(s, 21, 12);
  // The same numbers recur in the roof: a wing 6.2 wide and 5 deep gives an area of x ± 3.1 by ±
  // 2.5, and its height of 4 is the eave. Change them together, or the roof no longer fits the
  // walls.
  for (float x : {-6.3f, 6.3f}) {
    Body(s, {x, 0, 0}, {6.2f, 4, 5}, kBrick, 2, 5);
    HipRoof(s, {.area = {x - 3.1f, -2.5f, x + 3.1f, 2.5f},
                .eave = 4,
                .rise = 1.3f,
                .overhang = 0.3f,
                .material = "#7C8A80"});
  }
  Temple(s, {0, 0, 0}, 6, 5, 3.9f, 6, kBrick, "#7C8A80");
  Body(s, {0, 5, -0.5f}, {2.6f, 3.4f, 2.6f}, kBrick, 1, 1);
  // The tower is 2.6 deep around z -0.5, so its front is at 0.8; the clock hangs 0.02 before it
  // and doesn't sink into the brick.
  Clock(s, {0, 7.4f, 0.82f}, 0.62f, 0);
  Dome(s, {0, 8.4f, -0.5f}, 1.25f, kGold, 0.5f);
  return s;
}

Shape NelsonAtkinsMuseum() {
  Shape s;
  Lawn(s, 21, 14);
  Body(s, {0, 0, -3}, {18, 3.6f, 4.5f}, kLimestone, 1, 13);
  Temple(s, {0, 0, -2.4f}, 7, 5, 4.2f, 6, kLimestone);
  for (float x : {-6.5f, 5.8f}) {  // giant shuttlecocks have come down on the lawn
    Shape cock;
    cock.Of("#F2604F").Ball({0, 0.6f, 0}, {0.6f, 0.6f, 0.6f}, 10);
    cock.Of("#1FB0A2").Lathe({0, 0.7f, 0}, std::array<Vector2, 2>{{{0.64f, 0}, {0.68f, 0.3f}}}, 9);
    Shape feather;
    feather.Of("#FFFDF6").Prism(
        std::array<Vector2, 5>{{{-0.16f, 0}, {0.16f, 0}, {0.4f, 1.7f}, {0, 2.1f}, {-0.4f, 1.7f}}}, -0.05f,
        0.05f);
    // Nine feathers, 40 degrees apart, close the circle.
    for (int i = 0; i < 9; ++i) {
      const engine::Quaternion around = engine::Quaternion::FromEuler({0, 40 * float(i), 0});
      // The lean of 24 degrees comes first, in the feather's own frame, and the turn around the
      // cock after it. The other way round, the feathers would all lean to one side instead of
      // alike around the ring.
      cock.Add(feather,
               engine::Placement(around * Vector3{0, 0.85f, 0.5f},
                                 around * engine::Quaternion::FromEuler({24, 0, 0}), Vector3::One()));
    }
    // The turn depends on x, so that the two don't lie alike: 189 degrees at -6.5 and about 238 at
    // 5.8.
    s.Add(cock, engine::Placement({x, 0.1f, 4.2f}, engine::Quaternion::FromEuler({38, 215 + 4 * x, 0}),
                                  Vector3::One()));
  }
  return s;
}

Shape LibertyMemorial() {
  Shape s;
  Lawn(s, 18, 12);
  for (float x : {-6.f, 6.f}) Temple(s, {x, 0, 0}, 3.6f, 3.2f, 2.4f, 4, kLimestone);
  // Pairs of radius and height from the foot to the top. The last radius is 0, which closes the
  // shaft at 10.9; the flame starts at 10.8, a little inside it, so no gap shows.
  s.Of(kLimestone)
      .Lathe({0, 0, 0},
             std::array<Vector2, 6>{
                 {{2.2f, 0}, {2.1f, 0.8f}, {1.15f, 0.9f}, {0.9f, 10.5f}, {1.05f, 10.8f}, {0, 10.9f}}},
             12);
  s.Of("#F5A53D").Lathe({0, 10.8f, 0}, std::array<Vector2, 3>{{{0.3f, 0}, {0.6f, 0.5f}, {0, 1.9f}}}, 8);
  return s;
}

Shape AdlerPlanetarium() {
  Shape s;
  Lawn(s, 16, 14);
  constexpr std::string_view stone = "#E9CFAA";
  // Three drums, where each begins at the height at which the one below ends; the dome then stands
  // on the last, at 4.2. The first entry names std::tuple and so settles the type of the list, to
  // which the others are converted.
  for (const auto& [radius, low, high] :
       {std::tuple{6.f, 0.f, 1.7f}, {4.8f, 1.7f, 3.1f}, {3.6f, 3.1f, 4.2f}}) {
    s.Of(stone).Lathe({}, std::array<Vector2, 3>{{{radius, low}, {radius, high}, {0, high}}}, 12);
    s.Of(kMarble).Lathe({},
                        std::array<Vector2, 4>{{{radius, high - 0.25f},
                                                {radius + 0.18f, high - 0.25f},
                                                {radius + 0.18f, high + 0.05f},
                                                {radius - 0.2f, high + 0.05f}}},
                        12);
    // A drum has 12 sides with corners at the radius, so the middle of a side lies nearer, at
    // cos(15°) = 0.966 of it. For radius 6 that is 5.80, and the extra 0.02 keeps the pane before
    // the stone. A pane is 1.56 wide there, on a side of about 3.1.
    const float away = radius * 0.966f + 0.02f, wide = radius * 0.13f;  // in the middle of its sides
    Shape window;
    FaceToward(window.Of("#4E7C94"),
               {{-wide, low + 0.35f, away},
                {wide, low + 0.35f, away},
                {wide, high - 0.4f, away},
                {-wide, high - 0.4f, away}},
               {0, 0, 1});
    // Starts at 15 degrees, half a side, because the corners are at multiples of 30.
    for (int i = 0; i < 12; ++i) s.Add(window, {}, 15 + 30 * float(i));
  }
  Dome(s, {0, 4.2f, 0}, 2.9f, kGreen, 0.4f, kGold);
  s.Of("#D8D0C0").Box({-1.3f, 0, 5}, {1.3f, 0.5f, 8});
  return s;
}

Shape NavyPier() {
  Shape s;
  Lake(s, 11.5f, 6.5f);
  Boat(s, {5, 0.1f, 4.2f}, 15);
  // The deck ends at 0.7, which is the foot of all that stands on the pier; raise them together.
  s.Of("#C9B6A2").Box({-10.5f, 0, -2.6f}, {10, 0.7f, 2.6f});
  Body(s, {-6.5f, 0.7f, 0}, {6, 2.4f, 3.6f}, kBrick, 1, 6);
  for (float x : {-9.2f, -3.8f}) Spire(s, {x, 0.7f, 1}, 1.3f, 4, 1.5f, kBrick, kGreen, 2);
  FerrisWheel(s, {2.6f, 0.7f, 0}, 3.9f);
  Dome(s, {8, 0.7f, 0}, 1.7f, kSlate, 1.2f);
  return s;
}

// The walls below the statue, with a point towards each side.
void StarFort(Shape& s, float radius, float high) {
  // The outline has twice as many corners as points: even ones are tips at the full radius, odd
  // ones are notches at 0.74 of it. For radius 5.9 these are 5.9 and 4.37.
  constexpr int points = 11;
  // Corners are half a point apart, here 16.4 degrees. Corner 22 falls on corner 0 again, as a tip
  // too, so the last wall can ask for i + 1 without wrapping around.
  auto At = [&](int corner, float out, float up) {
    const float angle = 3.1416f * float(corner) / points, away = out * radius * (corner % 2 ? 0.74f : 1);
    return Vector3{away * std::cos(angle), up, away * std::sin(angle)};
  };
  for (int i = 0; i < 2 * points; ++i) {
    // The sum of two neighbouring corners points from the middle out through the wall between
    // them, which tells FaceToward which side to show.
    const Vector3 out = At(i, 1, 0) + At(i + 1, 1, 0), top{0, high, 0};
    // The wall leans inwards, from 1.04 of the radius at the ground to 0.97 at the top. The top
    // itself is made of triangles that meet in the middle and share that upper edge.
    FaceToward(s.Of("#E0A878"),
               {At(i, 1.04f, 0), At(i + 1, 1.04f, 0), At(i + 1, 0.97f, high), At(i, 0.97f, high)}, out);
    FaceToward(s.Of("#F6DDB0"), {top, At(i, 0.97f, high), At(i + 1, 0.97f, high)}, Vector3::Up());
  }
}

Shape StatueOfLiberty() {
  Shape s;
  Lake(s, 8.5f, 8.5f);
  // The grass is flat out to 6.5, enough for the fort, whose tips reach 5.9 * 1.04 = 6.14 at the
  // ground.
  s.Of(kGrass).Lathe({}, std::array<Vector2, 3>{{{6.8f, 0}, {6.5f, 0.4f}, {0, 0.4f}}}, 24);
  StarFort(s, 5.9f, 1.7f);
  // Starts at 1.4, below the top of the fort at 1.7, so that no gap can show. The marble overlaps
  // this in the same way and ends at 4.2, where the figure stands.
  Body(s, {0, 1.4f, 0}, {4.8f, 2.4f, 4.8f}, "#EFC68E", 1, 2);
  s.Of(kMarble).SoftBox({-2.7f, 3.7f, -2.7f}, {2.7f, 4.2f, 2.7f}, 0.12f);
  s.Add(LibertyFigure(), {0, 4.2f, 0}, 40, 1.6f);
  return s;
}

Shape CentralPark() {
  Shape s;
  Lawn(s, 20, 16);
  s.Of(kStone).Lathe({-3, 0, 1}, std::array<Vector2, 3>{{{4.7f, 0}, {4.6f, 0.24f}, {0, 0.24f}}}, 13);
  // The water has 13 sides like its rim, so their edges run parallel. Its surface is at 0.17 + 0.1
  // = 0.27, just above the stone at 0.24, while its outer edge dips to 0.22 and vanishes in the
  // stone.
  s.Of(kWater).Lathe({-3, 0.17f, 1}, std::array<Vector2, 3>{{{4.2f, 0.05f}, {4, 0.1f}, {0, 0.1f}}}, 13);
  Boat(s, {-2.2f, 0.2f, 3}, 35);
  Boat(s, {-1, 0.2f, -0.6f}, 160);
  for (int i = 0; i < 4; ++i) {  // swans
    // Every second swan swims 0.5 further forward, so that they don't form a straight row.
    const Vector3 at{-5.6f + 0.8f * float(i), 0.36f, 2.6f + 0.5f * float(i % 2)};
    s.Of("#FFFDF6").Ball(at, {0.32f, 0.18f, 0.2f}, 7);
    // The neck names no colour and keeps the white of the body, so it has to come before the
    // orange of the beak.
    s.Beam(at + Vector3{0.24f, 0, 0}, at + Vector3{0.34f, 0.42f, 0}, 0.11f, 0.11f);
    s.Of("#F5B83D").Ball(at + Vector3{0.42f, 0.42f, 0}, {0.12f, 0.06f, 0.06f}, 5);
  }
  s.Of("#D9C7A3").Box({2.6f, 0, -8}, {4, 0.1f, 8});
  s.Of(kStone).Prism(std::array<Vector2, 5>{{{-6.5f, 0}, {-3, 0}, {-3.6f, 0.9f}, {-4.8f, 1.3f}, {-6, 0.9f}}},
                     0.3f, 1.7f);
  // Goes with the kinds below by index. The loop runs over the places, so there must be at least
  // as many kinds; both have nine.
  constexpr std::array<std::array<float, 2>, 9> places = {{{-8.5f, -6},
                                                           {-5, -6.2f},
                                                           {-1.5f, -5.6f},
                                                           {6.5f, -5.5f},
                                                           {8.5f, -1},
                                                           {6.2f, 2.5f},
                                                           {8.3f, 6},
                                                           {-8.6f, 6.2f},
                                                           {0.6f, 6.3f}}};
  constexpr std::array kinds = {"oak", "maple", "beech", "oak", "blossom", "maple", "oak", "beech", "oak"};
  for (size_t i = 0; i < places.size(); ++i)
    s.Add(land::Tree(kinds[i], unsigned(i), 6), {places[i][0], 0, places[i][1]}, 0, 0.85f);
  return s;
}

// Petals of coloured glass in a ring of stone, in a wall that looks towards +z.
void RoseWindow(Shape& s, const Vector3& middle, float radius) {
  // Eight petals take the four colours in turn, so petals opposite each other match. Another
  // number of petals may put equal colours side by side where the ring closes.
  constexpr std::array colors = {"#FF8E6B", "#6FCBE8", "#FFD35C", "#C79BEA"};
  constexpr int petals = 8;
  s.Of("#E0BC88").Ball(middle, {radius + 0.2f, radius + 0.2f, 0.12f}, 20);
  // The glass is collected on its own, apart from the stone, because AddLit takes it as one shape
  // at the end.
  Shape glass;
  for (int i = 0; i < petals; ++i) {
    // Counts the angle in petals: 0.5 is the middle of petal i, 0 and 1 its borders. The panes lie
    // at 0.14, before the stone disc, which is 0.12 deep.
    auto At = [&](float petal, float away) {
      const float angle = 6.2832f * (float(i) + petal) / petals;
      return middle + Vector3{away * std::cos(angle), away * std::sin(angle), 0.14f};
    };
    // A kite with its point inwards. It is widest from 0.1 to 0.9 of the petal, so a fifth of a
    // petal, 9 degrees, stays stone between two neighbours.
    FaceToward(
        glass.Of(colors[size_t(i) % colors.size()]),
        {At(0.5f, 0.3f * radius), At(0.9f, 0.85f * radius), At(0.5f, radius), At(0.1f, 0.85f * radius)},
        {0, 0, 1});
  }
  glass.Of("#FFD35C").Ball(middle + Vector3{0, 0, 0.1f}, {0.22f * radius, 0.22f * radius, 0.08f}, 10);
  AddLit(s, std::move(glass));
}

// Steps lead to two leaves of oak, deep in pointed arches. It looks towards +z.
void Portal(Shape& s, const Vector3& foot) {
  Steps(s, foot + Vector3{0, 0, 0.5f}, 3, foot.y, "#E8D2AE");
  // Fills the space from the ground up to the door, so the foot must be given in a frame where the
  // ground is at y 0. With a foot at 0.5 the landing is 0.5 high.
  s.Of("#E8D2AE").Box(foot + Vector3{-1.5f, -foot.y, -0.2f}, foot + Vector3{1.5f, 0, 0.5f});
  auto Arch = [&](std::string_view color, float half, float deep) {
    // Narrower arches are lower too: half a width of 1.15 gives a peak at 2.97, and 0.7 gives one
    // at 2.32. That leaves a rim of the larger arch above as well as beside the smaller.
    const float shoulder = 1.3f + 0.4f * half;
    const std::array<Vector2, 7> outline = {{{-half, 0},
                                             {half, 0},
                                             {half, shoulder},
                                             {0.62f * half, shoulder + 0.62f * half},
                                             {0, shoulder + 1.05f * half},
                                             {-0.62f * half, shoulder + 0.62f * half},
                                             {-half, shoulder}}};
    Shape arch;
    arch.Of(color).Prism(outline, 0, deep);
    s.Add(arch, foot);
  };
  // From the widest to the narrowest, each reaching further forward, from 0.2 to 0.34. If a
  // narrower one didn't, it would be hidden inside the one before.
  Arch("#FFFDF6", 1.15f, 0.2f);
  Arch("#E0BC88", 0.98f, 0.26f);
  Arch("#FFFDF6", 0.84f, 0.3f);
  Arch("#9A5A38", 0.7f, 0.34f);
  // The dark line between the two leaves. It ends at 0.36, just before the oak at 0.34, and stays
  // below the peak of the arch.
  s.Of("#6F3F28").Box(foot + Vector3{-0.035f, 0, 0.3f}, foot + Vector3{0.035f, 2.2f, 0.36f});
  for (float x : {-0.2f, 0.2f}) s.Of(kGold).Ball(foot + Vector3{x, 0.9f, 0.38f}, {0.08f, 0.08f, 0.06f}, 8);
}

Shape StLouisCathedral() {
  Shape s;
  Lawn(s, 14, 13);
  constexpr std::string_view wall = "#FFE2B0", roof = "#3F78C0", plinth = "#C08E68";
  s.Of(wall).Box({-3.5f, 0, -6}, {3.5f, 5.2f, 2});
  s.Of(plinth).Box({-3.62f, 0, -6.12f}, {3.62f, 0.5f, 2});
  // Windows are at odd z and the buttresses below at even z, so neither covers the other. They
  // hang 0.04 outside the wall, turned by 90 degrees to its side.
  for (float z : {-5.f, -3.f, -1.f, 1.f})
    for (float side : {-1.f, 1.f}) StainedWindow(s, {side * 3.54f, 0.95f, z}, 0.95f, 3.6f, side * 90);
  for (float z : {-6.f, -4.f, -2.f, 0.f})
    for (float x : {-3.65f, 3.65f}) {
      // Moves the lower step of a buttress away from the wall, to the left or right by the sign of
      // x; the upper step stays at x.
      const float out = x < 0 ? -0.3f : 0.3f;
      s.Of("#F2D6A8").SoftBox({x + out - 0.42f, 0, z - 0.3f}, {x + out + 0.42f, 2.3f, z + 0.3f}, 0.06f);
      s.Of("#FFE9C4").SoftBox({x - 0.3f, 2.2f, z - 0.24f}, {x + 0.3f, 4.2f, z + 0.24f}, 0.06f);
      // One small roof for each step, at the height where its block ends, and slightly wider than
      // the block.
      for (const auto& [at, foot, size] : {std::tuple{x + out, 2.3f, 0.86f}, {x, 4.2f, 0.66f}})
        Pyramid(s, {at, foot, z}, size, 0.66f, size, roof);
    }
  GableRoof(s, s,
            {.area = {-3.5f, -6, 3.5f, 2.2f},
             .eave = 5.2f,
             .rise = 2.8f,
             .alongX = false,
             .gable = wall,
             .material = roof});
  // Tiles lie on the roof at its own slope: 2.8 / 3.5 and 3.28 / 4.1 are both 0.8. They are 0.2
  // higher all the way, so a change of the rise or width above has to be repeated here.
  for (float side : {-1.f, 1.f})
    Tiles(s, {{{side * 4.1f, 4.92f, -6.5f}, {side * 4.1f, 4.92f, 2.7f}, {0, 8.2f, 2.7f}, {0, 8.2f, -6.5f}}},
          roof);
  s.Of(kGold).Beam({0, 8.28f, -6.5f}, {0, 8.28f, 2.4f}, 0.26f, 0.22f);
  // The knobs keep the gold of the ridge, as no other colour is set in between.
  for (int i = 0; i < 8; ++i) s.Ball({0, 8.55f, 1.3f - 1.05f * float(i)}, {0.16f, 0.22f, 0.16f}, 6);
  Spire(s, {0, 0, 3}, 2.4f, 8.6f, 5, wall, roof, 3, kPanes);
  for (float x : {-3.1f, 3.1f}) {
    Spire(s, {x, 0, 3}, 1.9f, 6.4f, 3.6f, wall, roof, 3, kPanes);
    // The tower's front is at 3 + 0.95 = 3.95. This slab covers it up to 4.02, so that the stained
    // window at 4.06 has a plain wall behind it.
    s.Of(wall).Box({x - 0.8f, 0.7f, 3.9f}, {x + 0.8f, 4, 4.02f});
    StainedWindow(s, {x, 0.95f, 4.06f}, 0.8f, 2.8f, 0);
  }
  s.Of(wall).Box({-1.05f, 2.6f, 4.1f}, {1.05f, 6, 4.3f});
  RoseWindow(s, {0, 4.75f, 4.3f}, 0.92f);
  s.Of(wall).Box({-1.1f, 6, 4.1f}, {1.1f, 8.55f, 4.4f});  // no windows around the clock
  Clock(s, {0, 7.3f, 4.4f}, 0.85f, 0);
  Portal(s, {0, 0.5f, 4.2f});
  return s;
}

// On his rearing horse, in a wide golden hat.
Shape GeneralOnHorse() {
  using namespace clay;
  constexpr std::string_view bronze = "#3FA08C", light = "#7FD6BC";
  Model statue;
  // The horse looks towards +x, with its chest higher than its rump. Its parts are joined into one
  // solid, because a colour goes to a whole solid.
  Solid horse = Join(Rod({-0.65f, 0.95f, 0}, {0.45f, 1.55f, 0}, 0.44f, 0.42f),
                     Rod({0.5f, 1.65f, 0}, {0.85f, 2.35f, 0}, 0.32f, 0.22f), 0.15f);
  horse = Join(horse, Rod({0.85f, 2.4f, 0}, {1.3f, 2.1f, 0}, 0.24f, 0.16f), 0.08f);
  for (const float z : {-0.25f, 0.25f}) {
    // The hind legs go down to y 0 and carry the statue; the forelegs stay in the air, bent at the
    // knee at x 1.2.
    horse = Join(horse, Rod({-0.7f, 0.8f, z}, {-0.5f, 0, z}, 0.22f, 0.16f), 0.08f);
    horse = Join(horse, Rod({0.6f, 1.4f, z}, {1.2f, 1.35f, z}, 0.18f, 0.13f), 0.08f);
    horse = Join(horse, Rod({1.2f, 1.35f, z}, {1.25f, 0.95f, z}, 0.13f, 0.13f), 0.04f);
  }
  statue.Add(bronze, Finish::Matte, horse);
  statue.Add(
      light, Finish::Matte,
      Join(Rod({0.3f, 2, 0}, {0.66f, 2.7f, 0}, 0.15f, 0.1f), Rod({-1, 1, 0}, {-1.45f, 0.3f, 0}, 0.2f, 0.1f)));
  statue.Add("#2C7F70", Finish::Matte,
             Join(Rod({-0.2f, 1.75f, 0}, {-0.3f, 2.7f, 0}, 0.44f, 0.4f),
                  Rod({-0.2f, 2.75f, 0.3f}, {0.5f, 2.5f, 0.36f}, 0.17f, 0.14f), 0.06f));
  statue.Add(light, Finish::Matte, Ball({-0.28f, 3.4f, 0}, 0.44f));
  // The hat is widest along z, across the direction in which he rides.
  statue.Add("#FFC84A", Finish::Matte, Egg({-0.28f, 3.74f, 0}, {0.36f, 0.24f, 0.66f}));
  return Sculpture(statue, 10, 900);
}

Shape JacksonSquare() {
  Shape s;
  Lawn(s, 16, 16);
  // A path runs through the middle from edge to edge, so four turns give eight arms, 45 degrees
  // apart.
  for (float turn : {0.f, 45.f, 90.f, 135.f}) {
    Shape path;
    path.Of("#E2D2B0").Box({-0.7f, 0, -7.6f}, {0.7f, 0.1f, 7.6f});
    s.Add(path, {}, turn);
  }
  s.Of(kStone).Lathe({}, std::array<Vector2, 3>{{{3.1f, 0}, {3, 0.4f}, {2.7f, 0.4f}}}, 20);
  for (int i = 0; i < 10; ++i) {  // a ring of flowers
    const float angle = 0.628f * float(i);
    s.Of(i % 2 ? "#FF6F8E" : "#FFC84A")
        .Ball({2.2f * std::cos(angle), 0.5f, 2.2f * std::sin(angle)}, {0.72f, 0.5f, 0.72f}, 7);
  }
  s.Of(kMarble).SoftBox({-1.3f, 0, -1.3f}, {1.3f, 2.4f, 1.3f}, 0.12f);
  s.Of("#E0B27C").SoftBox({-1.55f, 2.3f, -1.55f}, {1.55f, 2.7f, 1.55f}, 0.1f);
  s.Add(GeneralOnHorse(), {0, 2.7f, 0}, 50, 1.5f);
  for (int i = 0; i < 8; ++i) {
    // Starts half a step, about 22 degrees, beside the first path, so that trees and flowers stand
    // between the arms and not on them.
    float angle = 0.39f + float(i) * 0.785f;
    s.Add(i % 2 ? land::Tree("oak", unsigned(i), 6) : land::FlowersFromAfar(unsigned(i), 1.8f, 1.2f),
          {std::cos(angle) * 5, 0.05f, std::sin(angle) * 5}, 0, i % 2 ? 0.65f : 1);
  }
  for (float z : {-7.9f, 7.9f}) {
    Railing(s, {-7.9f, 0, z}, {7.9f, 0, z}, "#3F4A52", true, 1);
    for (int post = 0; post < 8; ++post) {
      // Eight posts have seven gaps: 7 * 2.257 = 15.8, the length of the railing from -7.9 to 7.9.
      const float x = 2.257f * float(post) - 7.9f;
      s.Of("#3F4A52").Box({x - 0.1f, 0, z - 0.1f}, {x + 0.1f, 1.2f, z + 0.1f});
    }
  }
  return s;
}

Shape CapeFloridaLight() {
  Shape s;
  Lawn(s, 14, 12, "#EBD9A8");
  // Stacked from here by height: the tower ends at 9, the gallery at 9.3, the lamp at 10.5, and
  // the red roof starts there.
  s.Of("#FFFDF6").Lathe({}, std::array<Vector2, 2>{{{1.7f, 0}, {1.05f, 9}}}, 14);
  s.Of("#3F4A52").Lathe({0, 9, 0},
                        std::array<Vector2, 4>{{{1.5f, 0}, {1.5f, 0.25f}, {0.8f, 0.25f}, {0.8f, 0.3f}}}, 14);
  s.Of("#FFE9A8").Cylinder({0, 9.3f, 0}, 0.75f, 1.2f, 10);
  s.Of("#E9624D").Lathe({0, 10.5f, 0}, std::array<Vector2, 2>{{{1.05f, 0}, {0, 0.95f}}}, 12);
  Body(s, {4, 0, -1}, {3.4f, 2, 2.8f}, "#FFFDF6", 1, 3);
  GableRoof(s, s,
            {.area = {2.3f, -2.4f, 5.7f, 0.4f},
             .eave = 2,
             .rise = 1.2f,
             .overhang = 0.3f,
             .gable = "#FFFDF6",
             .material = "#E9624D"});
  // The 12 keeps the seed positive, as converting a negative float to unsigned is undefined. The
  // seeds become 7, 9 and 17, so the palms differ.
  for (float x : {-4.5f, -2.6f, 5.4f})
    s.Add(land::Tree("palm", unsigned(x + 12), 7), {x, 0, x > 0 ? 3 : -2.5f});
  return s;
}

Shape FreedomTowerMiami() {
  Shape s;
  Lawn(s, 15, 12);
  Body(s, {0, 0, 0}, {11, 3.4f, 7}, "#F1D59A", 2, 10);
  // Each storey starts at the sum of the heights below: 3.4, then 3.4 + 6.4 = 9.8, then 12.4 for
  // the dome.
  Body(s, {0, 3.4f, 0}, {4.6f, 6.4f, 4.6f}, "#F1D59A", 5, 4);
  Body(s, {0, 9.8f, 0}, {3, 2.6f, 3}, "#F7E4B8", 2, 2);
  Dome(s, {0, 12.4f, 0}, 1.2f, "#C98B5E", 0.5f);
  return s;
}

Shape Vizcaya() {
  Shape s;
  Lawn(s, 19, 15);
  Body(s, {0, 0, -3.5f}, {11, 4, 5}, "#F4E3C3", 2, 8);
  HipRoof(s,
          {.area = {-5.5f, -6, 5.5f, -1}, .eave = 4, .rise = 1.2f, .overhang = 0.45f, .material = "#EE8A55"});
  // The corner towers are 5.6 deep where the house has 5, so they stand out by 0.3 in front and
  // behind, and they swallow the ends of its roof.
  for (float x : {-5.f, 5.f}) {
    Body(s, {x, 0, -3.5f}, {2.6f, 5.4f, 5.6f}, "#F4E3C3", 2, 2);
    Pyramid(s, {x, 5.4f, -3.5f}, 3.2f, 6.2f, 1.1f, "#EE8A55");
  }
  Fountain(s, {0, 0, 3.4f});
  // The comma makes both calls one statement; a semicolon after the hedge would leave the cypress
  // outside the loop. Adding 9 keeps its seed positive for the leftmost x.
  for (float x : {-6.f, -3.2f, 3.2f, 6.f})
    s.Add(land::Hedge(1.9f), {x, 0.05f, 3.4f}),
        s.Add(land::Tree("cypress", unsigned(x + 9), 6), {x, 0, 6}, 0, 0.6f);
  return s;
}

}  // namespace

// Holds functions and not shapes, so that nothing is drawn until somebody asks for a landmark. The
// table is made at the first call and lives as long as the program, which is why a reference may
// be returned.
const Drawings& EasternLandmarks() {
  static const Drawings drawings = {{"Baylor_University", BaylorUniversity},
                                    {"Nelson_Atkins_Museum", NelsonAtkinsMuseum},
                                    {"Liberty_Memorial", LibertyMemorial},
                                    {"Adler_Planetarium", AdlerPlanetarium},
                                    {"Navy_Pier", NavyPier},
                                    {"Statue_Of_Liberty", StatueOfLiberty},
                                    {"Central_Park", CentralPark},
                                    {"St_Louis_Cathedral", StLouisCathedral},
                                    {"Jackson_Square", JacksonSquare},
                                    {"Cape_Florida_Light", CapeFloridaLight},
                                    {"Freedom_Tower_Miami", FreedomTowerMiami},
                                    {"Vizcaya_Museum_And_Gardens", Vizcaya}};
  return drawings;
}

}  // namespace content::landmarks
