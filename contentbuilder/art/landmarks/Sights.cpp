// What cities are known for that have no landmark to visit.
#include <array>
#include <cmath>
#include <map>
#include <stdexcept>
#include <tuple>

#include "contentbuilder/art/land/Foliage.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/landmarks/Landmarks.h"
#include "contentbuilder/art/landmarks/Monuments.h"
#include "contentbuilder/art/landmarks/Parts.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::landmarks {
namespace {

// Draws one small scene for each city in the table of DrawSight, which looks up the name and calls
// the function beside it. A scene here first lays water or lawn, then stacks its parts from the
// ground up, so many heights are sums of those below and have to change together. Marseille and
// Athens stand on the terraced Rock, which brings its own stairs and olives. Windows and friezes
// lie slightly before their walls, as surfaces in one plane would flicker. Two entries and the
// snow come from functions declared in Parts.h.
void Pool(Shape& s, float width, float depth) {
  Lake(s, width / 2 + 0.5f, depth / 2 + 0.5f);
}

void Olive(Shape& s, const Vector3& foot, unsigned seed) {
  // The second argument keeps the two random numbers apart, so lean and size don't depend on each
  // other.
  const float lean = 0.5f * Noise::Random(seed, 3) - 0.25f, size = 0.85f + 0.3f * Noise::Random(seed, 4);
  s.Of("#8A7358").Beam(foot, foot + Vector3{lean, 0.95f * size, 0}, 0.24f, 0.24f);
  auto Lump = [&](float x, float y, float z, float wide) {
    // Places and widths are given for a tree of size 1 and grow from the foot, so a larger tree
    // still stands on the ground.
    return land::Lump{foot + Vector3{lean + x, y, z} * size, Vector3{wide, 0.8f * wide, wide} * size};
  };
  land::AddFoliage(
      s, {Lump(-0.45f, 1.3f, 0.1f, 0.62f), Lump(0.48f, 1.4f, -0.15f, 0.66f), Lump(0.05f, 1.8f, 0.05f, 0.66f)},
      *Color::Parse("#AFC287"), 8);
}

// Shared by the stairs and by Rock, which keeps its olives off this strip.
constexpr float kStairsLeft = 1.3f, kStairsRight = 4.7f;

// They lead up the front of a rock.
void AddStairs(Shape& s, float height) {
  constexpr int steps = 10;
  // The stairs run from z = 3.7, inside the top terrace, to 3.7 + 10 * 0.34 = 7.1, beyond the foot
  // of the rock.
  constexpr float from = 3.7f, step = 0.34f;
  for (int i = 0; i < steps; ++i) {
    // Counted from the top: step 0 is level with the rock, and step 9 is a tenth of the height. On
    // a rock of 2.7 that is 0.27.
    const float top = height * float(steps - i) / steps, z = from + step * float(i);
    FaceToward(s.Of("#FFF8E8"),
               {{kStairsLeft, top, z},
                {kStairsRight, top, z},
                {kStairsRight, top, z + step},
                {kStairsLeft, top, z + step}},
               Vector3::Up());
    // The upright face goes down from this step to the next. After the last step low is 0, so the
    // stairs meet the ground.
    const float low = height * float(steps - i - 1) / steps;
    FaceToward(s.Of("#BFA47C"),
               {{kStairsLeft, low, z + step},
                {kStairsRight, low, z + step},
                {kStairsRight, top, z + step},
                {kStairsLeft, top, z + step}},
               {0, 0, 1});
  }
  for (float x : {kStairsLeft, kStairsRight}) {  // low walls along them
    const float end = from + step * steps, rail = 0.45f;
    Shape wall;
    // Drawn in x and y and then turned by 90 degrees, which takes -x to +z; hence the minus signs.
    // The wall's top falls evenly while the steps stay level, so rail has to be more than one
    // step's height, which is 0.36 on the rock of Athens.
    wall.Of("#F4E2BC").Prism(
        std::array<Vector2, 4>{{{-end, 0}, {-from, 0}, {-from, height + rail}, {-end, rail}}}, -0.2f, 0.2f);
    s.Add(wall, {x, 0, 0}, 90);
  }
}

// A rock that was cut into terraces, longer than it is deep, with olives on them and stairs that lead up.
void Rock(Shape& s, float height) {
  constexpr int ledges = 3, sides = 20;
  constexpr float half = 9, deep = 6.2f, back = 1.05f;
  // One colour for each strip between two neighbouring points of slope, so this list has to be one
  // shorter than that one.
  constexpr std::array layers = {"#D9AE76", "#FFF0CE", "#EFCB95", "#FFF0CE"};
  // How far a ledge's face stands out, and at what share of its height. The face bulges at the
  // middle, from 0.1 to 0.34, and ends at 0.1.
  constexpr std::array<Vector2, 5> slope = {
      {{0.24f, 0}, {0.1f, 0.46f}, {0.34f, 0.5f}, {0.16f, 0.94f}, {0.1f, 1}}};
  // Nearly a rectangle, whose sides are broken at random.
  auto Edge = [&](int side, int ledge, float more, float y) {
    // Side 20 becomes corner 0 again and gets the same random numbers, which closes the ring
    // without a gap.
    const unsigned corner = unsigned(side % sides);
    // The fourth powers stretch the circle towards a rectangle with round corners: at 45 degrees x
    // and z become 0.84 instead of 0.71, while at 0 degrees x stays 1. The random numbers depend
    // on corner and ledge but not on y, so the points above one another are shifted alike. Every
    // ledge starts 1.05 further in than the one below.
    const float angle = 6.2832f * (float(corner) + 0.3f * Noise::Random(corner, unsigned(ledge) + 2)) / sides,
                x = std::cos(angle), z = std::sin(angle),
                round = 1 / std::pow(x * x * x * x + z * z * z * z, 0.25f),
                away = more - 0.5f * Noise::Random(corner, unsigned(ledge) + 5) - back * float(ledge);
    return Vector3{x * round * (half + away), y, z * round * (deep + away)};
  };
  Shape rock;
  for (int ledge = 0; ledge < ledges; ++ledge) {
    const float foot = height * float(ledge) / ledges, top = height * float(ledge + 1) / ledges;
    for (int side = 0; side < sides; ++side) {
      for (size_t i = 1; i < slope.size(); ++i) {
        auto At = [&](int number, const Vector2& p) {
          return Edge(number, ledge, p.x, engine::Lerp(foot, top, p.y));
        };
        const Vector3 a = At(side, slope[i - 1]), b = At(side + 1, slope[i - 1]);
        // The direction to look in is a + b without its height, as both have the same y. That
        // points away from the rock's middle.
        FaceToward(rock.Of(layers[i - 1]), {a, b, At(side + 1, slope[i]), At(side, slope[i])},
                   a + b - Vector3{0, 2 * a.y, 0});
      }
      // A light rim whose outer edge, 0.1, is that of the last point of slope, so the two faces
      // meet.
      const Vector3 a = Edge(side, ledge, 0.1f, top), b = Edge(side + 1, ledge, 0.1f, top),
                    c = Edge(side + 1, ledge, -0.22f, top), d = Edge(side, ledge, -0.22f, top);
      FaceToward(rock.Of("#FFF0CE"), {a, b, c, d}, Vector3::Up());
      // Fills the rest of the terrace with a fan around the middle; the next ledge stands on it
      // and hides most. The uppermost is sand, the others are green.
      FaceToward(rock.Of(ledge == ledges - 1 ? "#E9D6A4" : "#B9C77C"), {{0, top, 0}, d, c}, Vector3::Up());
    }
  }
  // Only once the faces are there, and on the rock alone, before it joins s; otherwise what s
  // already holds would be smoothed too.
  SmoothNormals(rock, 62);
  s.Add(rock);
  // Steps of 3 alternate between odd and even, so the trees change between the two lower ledges
  // and the top stays free for the building: i = 6 is corner 3 on ledge 0, i = 9 corner 4 on ledge
  // 1.
  for (int i = 0; i < 2 * sides; i += 3) {
    const int ledge = i % 2;
    // At -0.62 a tree stands on the green, behind the rim that ends at -0.22.
    const Vector3 at = Edge(i / 2, ledge, -0.62f, height * float(ledge + 1) / ledges);
    // At the back any place will do; in front the stairs are kept clear with 0.9 to spare on both
    // sides, so from 0.4 to 5.6.
    if (at.z < 0 || at.x < kStairsLeft - 0.9f || at.x > kStairsRight + 0.9f) Olive(s, at, unsigned(i));
  }
  AddStairs(s, height);
}

// The tower of Belém.
Shape Lisbon() {
  Shape s;
  Pool(s, 19, 13);
  constexpr std::string_view stone = "#F0E4CC";
  s.Of(stone).Box({-5, 0, -3}, {6, 2, 3});
  for (float x : {-5.f, 6.f}) {
    for (float z : {-3.f, 3.f}) Dome(s, {x, 1.6f, z}, 0.6f, stone, 0.7f, stone);
  }
  // The tower rises from the terrace at 2 to 7.6, where the upper gallery begins; the smaller
  // storey stands on that gallery at 8.
  Body(s, {-1.8f, 2, 0}, {4.4f, 5.6f, 4.4f}, stone, 3, 3);
  s.Of("#FFF8EA").Box({-4.3f, 5, -2.5f}, {0.7f, 5.4f, 2.5f});
  s.Box({-4.2f, 7.6f, -2.4f}, {0.6f, 8, 2.4f});
  for (float x : {-4.f, 0.4f}) {
    for (float z : {-2.2f, 2.2f}) Dome(s, {x, 7.4f, z}, 0.5f, stone, 0.8f, stone);
  }
  Body(s, {-1.8f, 8, 0}, {2.8f, 1.8f, 2.8f}, stone, 1, 2);
  constexpr float left = 2.5f, right = 5.5f;  // a tram rests on the terrace
  s.Of("#4B5A5E").Box({left + 0.4f, 2, 0.1f}, {right - 0.4f, 2.25f, 1.5f});
  s.Of("#FFCB3D").SoftBox({left, 2.2f, 0}, {right, 3.1f, 1.6f}, 0.1f);
  s.Of("#FFFDF6").Box({left + 0.08f, 3.05f, 0.08f}, {right - 0.08f, 3.75f, 1.52f});
  // One box for two windows: it goes through the whole car and stands out by 0.04 on either side.
  // The box after the loop does the same for both ends, still in the colour of the panes.
  for (int i = 0; i < 4; ++i)
    s.Of("#4E7C94").Box({left + 0.22f + 0.68f * float(i), 3.15f, 0.04f},
                        {left + 0.74f + 0.68f * float(i), 3.62f, 1.56f});
  s.Box({left + 0.04f, 3.15f, 0.3f}, {right - 0.04f, 3.62f, 1.3f});
  s.Of("#E9503F").SoftBox({left - 0.05f, 3.7f, -0.05f}, {right + 0.05f, 3.95f, 1.65f}, 0.08f);
  return s;
}

// An eye and a harp of white ribs above the water.
Shape Valencia() {
  Shape s;
  Pool(s, 20, 13);
  // Two ovals, the darker one smaller and 0.01 higher, so that it shows on top of the other.
  for (const auto& [size, color, high] :
       {std::tuple{1.f, "#58ABCB", 0.12f}, {0.86f, "#4599BC", 0.13f}}) {  // deep below it
    // A lathe can only make round discs, so a disc of radius 1 is stretched by the placement to
    // 8.9 by 5.5.
    Shape deep;
    deep.Of(color).Lathe({}, std::array<Vector2, 2>{{{size, 0}, {0, 0}}}, 28);
    s.Add(deep, engine::Placement({-0.4f, high, 0}, {}, {8.9f, 1, 5.5f}));
  }
  s.Of("#E3F1F3").Ball({-3, 0, 0}, {5.6f, 4.2f, 3.8f}, 14);
  for (int i = 0; i < 9; ++i) {
    // The ribs get smaller towards the ends like slices of an egg: 1 in the middle, and at the
    // outermost, where share is 5.4 / 6.2 = 0.87, about 0.49. Share has to stay within -1 and 1,
    // or the root has no value.
    const float x = -3 + 1.35f * float(i - 4), share = (x + 3) / 6.2f, size = std::sqrt(1 - share * share);
    auto Rib = [&](int at) {
      // A sixth of a half turn, so the seven points from 0 to 6 lead from the water in front over
      // the top to the back.
      const float angle = 0.524f * float(at);
      return Vector3{x, 4.9f * size * std::sin(angle), 4.7f * size * std::cos(angle)};
    };
    for (int at = 0; at < 6; ++at) s.Of("#FFFFFF").Beam(Rib(at), Rib(at + 1), 0.22f, 0.22f);
  }
  s.Beam({-8.8f, 0.9f, 0}, {-3, 5.1f, 0}, 0.5f, 0.35f);
  s.Beam({-3, 5.1f, 0}, {2.8f, 0.9f, 0}, 0.5f, 0.35f);
  s.Beam({5, 0, 0}, {8.6f, 9.5f, 0}, 0.7f, 0.6f);
  // The upper ends climb the leaning mast by 0.45 for 1.18, nearly its own slope of 3.6 / 9.5. The
  // lower ends lie close together, which spreads the strings into a fan.
  for (int i = 1; i < 8; ++i)
    s.Beam({5 + 0.45f * float(i), 1.18f * float(i), 0}, {8.7f + 0.1f * float(i), 0.2f, 0}, 0.08f, 0.08f);
  return s;
}

// Openings with round tops and an edge of stone, in a row that looks to z.
void Arches(Shape& s, const Vector3& middle, float step, int count, float wide, float high, float turn) {
  Shape row;
  // First the edge of stone, larger by 0.14, then the dark opening 0.03 before it, so a frame
  // remains visible around it.
  for (const auto& [color, more, away] :
       {std::tuple{std::string_view("#CDB391"), 0.14f, 0.02f}, {std::string_view("#4E6F82"), 0.f, 0.05f}})
    for (int i = 0; i < count; ++i) {
      // The row is centred: four openings 1.45 apart stand at -2.175, -0.725, 0.725 and 2.175, a
      // single one at 0. The round part begins at foot, half a width below the top, so high is the
      // full height of the opening.
      const float x = step * (float(i) - float(count - 1) / 2), half = wide / 2 + more,
                  foot = high - wide / 2;
      // Goes round the outline once: along the bottom from right to left, then over the top in
      // four bends of 45 degrees, back to the right.
      std::vector<Vector3> edge{{x + half, -more, away}, {x - half, -more, away}};
      for (int bend = 0; bend <= 4; ++bend) {
        const float angle = 0.7854f * float(bend);
        edge.push_back({x - half * std::cos(angle), foot + half * std::sin(angle), away});
      }
      FaceToward(row.Of(color), std::move(edge), {0, 0, 1});
    }
  s.Add(row, middle, turn);
}

// The good mother on her hill.
Shape Marseille() {
  Shape s;
  Lawn(s, 18, 14, "#E6D8B4");
  Rock(s, 2.7f);
  constexpr std::string_view white = "#FBF3E2", band = "#C2A283";
  // A little below the rock's top of 2.7, so no gap shows under the walls where the ground is
  // uneven.
  constexpr float foot = 2.55f;
  s.Of(white).Box({-4, foot, -1.7f}, {2.4f, 5.6f, 1.7f});
  for (float y : {foot, 5.1f}) s.Of(band).Box({-4.08f, y, -1.78f}, {2.4f, y + 0.25f, 1.78f});
  for (float turn : {0.f, 180.f}) Arches(s, {-1, 3.1f, turn == 0 ? 1.7f : -1.7f}, 1.45f, 4, 0.7f, 1.6f, turn);
  GableRoof(s, s,
            {.area = {-4, -1.7f, 2.4f, 1.7f},
             .eave = 5.6f,
             .rise = 0.9f,
             .overhang = 0.2f,
             .gable = white,
             .material = "#CC6340"});
  Dome(s, {-2.4f, 5.6f, 0}, 1.4f, "#9DB7B0", 0.8f);
  // The tower: a porch, a belfry, and a drum for her to stand on.
  constexpr float half = 1.25f, x = 3.2f;
  s.Of(white).Box({x - half, foot, -half}, {x + half, 8.6f, half});
  for (float y : {foot, 4.9f, 5.9f, 8.35f})
    s.Of(band).Box({x - half - 0.12f, y, -half - 0.12f}, {x + half + 0.12f, y + 0.28f, half + 0.12f});
  for (float turn : {0.f, 90.f, 180.f, 270.f}) {
    const float angle = engine::Radians(turn);
    // The middle of the wall that looks in this direction: 90 degrees gives +x and 180 gives -z,
    // just as Arches turns its row.
    const Vector3 side{x + half * std::sin(angle), 0, half * std::cos(angle)};
    Arches(s, side + Vector3{0, foot + 0.3f, 0}, 1, 1, 1.1f, 1.8f, turn);
    Arches(s, side + Vector3{0, 6.4f, 0}, 1.05f, 2, 0.6f, 1.7f, turn);
  }
  s.Of(white).Lathe({x, 8.6f, 0}, std::array<Vector2, 3>{{{0.95f, 0}, {0.8f, 0.9f}, {0, 0.9f}}}, 8);
  // The drum is 0.9 high on the tower's 8.6, so she stands at 9.5.
  Statue(s, {x, 9.5f, 0}, 2.7f, kGold);
  return s;
}

// A glass wave on a brick warehouse.
Shape Hamburg() {
  Shape s;
  Pool(s, 20, 12);
  Body(s, {0, 0, 0}, {13, 3.6f, 6}, "#A9563F", 4, 12, "#5E4438");
  // The two lower corners come first, then the upper edge from right to left.
  std::vector<Vector2> wave{{-6.5f, 4}, {6.5f, 4},  {6.5f, 10.6f}, {5, 8.8f},  {3, 8.2f},
                            {1, 9},     {-1, 8.4f}, {-3, 8.2f},    {-5, 9.6f}, {-6.5f, 12}};
  // Starts at 3 so that the first pair is points 2 and 3 of the upper edge. The whole outline is
  // hollow in places, but a piece between two neighbouring points is not, and seven of them fill
  // the wave.
  for (size_t i = 3; i < wave.size(); ++i) {  // convex pieces side by side
    const Vector2 &right = wave[i - 1], &left = wave[i];
    s.Of(i % 2 ? "#A9D3E2" : "#BADEE9")
        .Prism(std::array<Vector2, 4>{{{left.x, 4}, {right.x, 4}, right, left}}, -3, 3);
    // The roof is a beam along the edge, 6.2 wide on a building 6 deep, so it stands out on both
    // sides.
    s.Of("#FFFFFF").Beam({left.x, left.y, 0}, {right.x, right.y, 0}, 6.2f, 0.3f);
  }
  // Bands for the floors, 0.05 outside the glass. They have to stay under the lowest point of the
  // wave, 8.2.
  for (float y : {5.2f, 6.4f, 7.6f}) s.Of("#E9F5F8").Box({-6.55f, y, -3.05f}, {6.55f, y + 0.12f, 3.05f});
  s.Of("#C4574A").SoftBox({-9.4f, 0, 3.4f}, {-5, 0.9f, 5}, 0.3f);  // a barge
  s.Of("#FFFDF6").Box({-8.8f, 0.9f, 3.7f}, {-7.4f, 1.8f, 4.7f});
  return s;
}

// The parliament by the river.
Shape Budapest() {
  Shape s;
  Pool(s, 21, 13);
  constexpr std::string_view sandstone = "#EACFA0", red = "#A8473A";
  s.Of(kStone).Box({-9.6f, 0, -4.5f}, {9.6f, 0.5f, 3.4f});
  Body(s, {0, 0.5f, -0.8f}, {17, 3.6f, 4.6f}, sandstone, 3, 18);
  // Its eave is the top of the long body, 0.5 + 3.6 = 4.1, and its area the body's own outline.
  GableRoof(s, s,
            {.area = {-8.5f, -3.1f, 8.5f, 1.5f},
             .eave = 4.1f,
             .rise = 1.3f,
             .overhang = 0.15f,
             .gable = sandstone,
             .material = red});
  for (int i = 0; i < 10; ++i) Pyramid(s, {-8.1f + 1.8f * float(i), 4.1f, 1.5f}, 0.4f, 0.4f, 1.5f, sandstone);
  for (float x : {-3.2f, 3.2f}) Spire(s, {x, 0.5f, 0.6f}, 1.3f, 6, 3.2f, sandstone, red);
  for (float x : {-8, 8}) Spire(s, {x, 0.5f, 0.6f}, 1.2f, 4.8f, 2.4f, sandstone, red);
  // Higher than the wings, up to 0.5 + 5.4 = 5.9, where the dome begins.
  Body(s, {0, 0.5f, -0.8f}, {4.8f, 5.4f, 5.4f}, sandstone, 2, 4);
  Dome(s, {0, 5.9f, -0.8f}, 2.2f, red, 1.2f);
  return s;
}

constexpr std::string_view kTempleMarble = "#FFF6E2";

// Light and dark in turn.
void AddColumn(Shape& s, float x, float z) {
  // An even number, so that light and dark still alternate where the last flute meets the first.
  constexpr int flutes = 16;
  for (int i = 0; i < flutes; ++i) {
    auto At = [&](int number, float radius, float y) {
      const float angle = 6.2832f * float(number) / flutes;
      return Vector3{x + radius * std::cos(angle), y, z + radius * std::sin(angle)};
    };
    const float angle = 6.2832f * (float(i) + 0.5f) / flutes;
    // Gets thinner from 0.42 at the floor to 0.33 at the top. The direction is taken at the middle
    // of the flute, so its flat face looks straight outwards.
    FaceToward(s.Of(i % 2 ? kTempleMarble : "#E2D0AC"),
               {At(i, 0.42f, 4.1f), At(i + 1, 0.42f, 4.1f), At(i + 1, 0.33f, 7.1f), At(i, 0.33f, 7.1f)},
               {std::cos(angle), 0, std::sin(angle)});
  }
  s.Of(kTempleMarble).Lathe({x, 7.05f, z}, std::array<Vector2, 2>{{{0.32f, 0}, {0.54f, 0.2f}}}, 8);
  // Ends at 7.4, where the beam of the temple lies on it.
  s.Box({x - 0.52f, 7.25f, z - 0.52f}, {x + 0.52f, 7.4f, z + 0.52f});
  // A darker disc around the foot, as if shaded, 0.01 above the floor at 4.1 so that it is not
  // lost in it.
  s.Of("#D3C09A").Lathe({x, 4.11f, z}, std::array<Vector2, 2>{{{0.72f, 0}, {0, 0}}}, 10);
}

// Painted, below the roof.
void AddFrieze(Shape& s) {
  for (float side : {-1.f, 1.f}) {
    for (int i = 0; i < 15; ++i) {
      const float x = -5.5f + 0.76f * float(i);
      // The panels are thin boxes around 3.13, so they come out of the beam's face at 3.1. On the
      // short sides 5.73 does the same for 5.7.
      s.Of(i % 2 ? "#5C9DB8" : "#E3A77C")
          .Box({x, 7.62f, side * 3.13f - 0.02f}, {x + 0.4f, 7.98f, side * 3.13f + 0.02f});
    }
    for (int i = 0; i < 8; ++i) {
      const float z = -2.96f + 0.79f * float(i);
      s.Of(i % 2 ? "#5C9DB8" : "#E3A77C")
          .Box({side * 5.73f - 0.02f, 7.62f, z}, {side * 5.73f + 0.02f, 7.98f, z + 0.4f});
    }
  }
}

// The temple on the rock above the town.
Shape Athens() {
  Shape s;
  Lawn(s, 20, 14, "#DCCB95");
  Rock(s, 3.6f);
  for (int step = 0; step < 2; ++step) {
    // The lower step is 0.35 wider on every side. It begins at 3.5, slightly inside the rock of
    // 3.6, and the upper one ends at 4.1, where the columns stand.
    float more = 0.35f * float(1 - step);
    s.Of(kTempleMarble)
        .Box({-5.6f - more, 3.5f + 0.3f * float(step), -3 - more},
             {5.6f + more, 3.8f + 0.3f * float(step), 3 + more});
  }
  s.Of("#E9DBBE").Box({-4, 4.1f, -1.6f}, {3, 6.9f, 1.6f});
  for (int i = 0; i < 8; ++i) {
    for (float z : {-2.6f, 2.6f}) AddColumn(s, -5.2f + 1.486f * float(i), z);
  }
  // The rows along the sides already hold the corners, so the ends need just two more columns
  // each, between those at -2.6 and 2.6.
  for (float z : {-0.87f, 0.87f}) AddColumn(s, -5.2f, z), AddColumn(s, 5.2f, z);
  s.Of(kTempleMarble).Box({-5.7f, 7.4f, -3.1f}, {5.7f, 8.1f, 3.1f});
  AddFrieze(s);
  GableRoof(s, s,
            {.area = {-5.6f, -3, 5.6f, 3},
             .eave = 8,
             .rise = 1.5f,
             .overhang = 0.15f,
             .gableOverhang = 0.1f,
             .gable = "#E3A77C",
             .trim = kTempleMarble,
             .material = "#F6E6C6"});
  for (float side : {-1.f, 1.f})  // rows of tiles, and the gods in the gable
    for (int i = 0; i < 15; ++i) {
      const float x = -5.6f + 0.8f * float(i);
      s.Of("#CFB58A").Beam({x, 8.2f, side * 3.1f}, {x, 9.74f, 0}, 0.14f, 0.12f);
    }
  for (float end : {-5.66f, 5.66f})
    for (int i = -2; i <= 2; ++i) {
      // Figures of 0.95, 0.69 and 0.43 from the middle outwards, to fit below the sloping gable.
      // Lifting them by half their height puts their feet on one line at 8.15.
      const float high = 0.95f - 0.26f * std::abs(float(i));
      s.Of(kTempleMarble).Ball({end, 8.15f + high / 2, 0.55f * float(i)}, {0.1f, high / 2, 0.2f}, 6);
    }
  for (float x : {-8.4f, 8.4f}) s.Add(land::Tree("cypress", unsigned(x + 9), 6), {x, 0, 4.4f}, 0, 0.8f);
  return s;
}

// The volcano behind the castle in the bay.
Shape Naples() {
  Shape s;
  Pool(s, 20, 14);
  // Distance from the middle and height, as shares of the whole. The last point goes inwards and
  // down a little, which makes the crater.
  constexpr std::array<Vector2, 6> slope = {
      {{1, 0}, {0.78f, 0.2f}, {0.56f, 0.47f}, {0.4f, 0.7f}, {0.24f, 1}, {0.16f, 0.98f}}};
  constexpr std::array<std::string_view, 5> cover = {"#A9C06C", "#8FAE62", "#9A7A64", "#8B6F5E", "#6F574B"};
  Ridges(s, {-1.5f, -0.1f, -1}, {7.4f, 9}, slope, cover, 1);
  for (const auto& [turn, low] : {std::pair{0.55f, 4.6f}, {1.5f, 5.8f}, {2.5f, 5.2f}}) {  // lava
    // A point on the mountain's side, in the direction of turn and at a distance from its axis at
    // x = -1.5, z = -1.
    auto Down = [turn = turn](float away, float height) {
      return Vector3{std::cos(turn) * away - 1.5f, height, std::sin(turn) * away - 1};
    };
    // The deeper a stream ends, the further out it does, as the slope demands: 5.8 gives 2.78, 5.2
    // gives 3 and 4.6 gives 3.22.
    s.Of("#F08A4B").Beam(Down(1.55f, 8.95f), Down(3 - 0.36f * (low - 5.2f), low), 0.5f, 0.3f);
  }
  s.Of("#F08A4B").Lathe({-1.5f, -0.1f, -1}, std::array<Vector2, 2>{{{1.05f, 8.7f}, {0, 8.5f}}}, 9);
  for (int i = 0; i < 4; ++i)
    s.Of("#FFFDF8").Ball({-1.3f + 0.5f * float(i), 9.6f + 0.95f * float(i), -1},
                         {0.6f + 0.25f * float(i), 0.55f + 0.2f * float(i), 0.6f + 0.2f * float(i)}, 8);
  constexpr std::string_view wall = "#EBC99A";
  Body(s, {6.2f, 0, 3.2f}, {5.4f, 2.4f, 3}, wall, 1, 5);
  for (float x : {3.8f, 8.6f}) {
    s.Of(wall).Cylinder({x, 0, 3.2f}, 0.95f, 3.7f, 10);
    s.Of("#F7E3C2").Cylinder({x, 3.3f, 3.2f}, 1.1f, 0.45f, 10);
  }
  return s;
}

// The television tower, and the old clock house in its park.
Shape Sapporo() {
  Shape s;
  Lawn(s, 18, 13);
  constexpr std::string_view red = "#E0503F";
  // Half the tower's width at a height: 2.42 on the ground, about 0.15 at 13.8. It needs y below
  // 15, as a negative number has no such power.
  auto Leg = [](float y) { return 2.3f * std::pow(1 - y / 15, 1.7f) + 0.12f; };
  for (int i = 0; i < 6; ++i) {
    float low = 2.3f * float(i), high = low + 2.3f, a = Leg(low), b = Leg(high);
    for (float turn : {0.f, 90.f, 180.f, 270.f}) {
      Shape side;
      // One leg, one diagonal and one crossbar make a side. The leg is at its left corner alone;
      // the four turns supply the others.
      side.Of(i % 2 ? "#FFFDF6" : red).Beam({-a, low, a}, {-b, high, b}, 0.3f, 0.3f);
      side.Beam({-a, low, a}, {b, high, b}, 0.12f, 0.12f);
      side.Beam({-b, high, b}, {b, high, b}, 0.18f, 0.18f);
      s.Add(side, {-4, 0, 0}, turn);
    }
  }
  s.Of("#3E8A6E").Box({-5.7f, 6.6f, -1.7f}, {-2.3f, 8, 1.7f});
  Clock(s, {-4, 7.3f, 1.72f}, 0.6f, 0);
  s.Of(red).Cylinder({-4, 13.6f, 0}, 0.12f, 3, 6);
  // The fountain of the long park, between beds of lavender.
  s.Of(kStone).Lathe({-0.6f, 0, 4.4f},
                     std::array<Vector2, 4>{{{1.7f, 0}, {1.7f, 0.4f}, {1.45f, 0.4f}, {1.45f, 0.2f}}}, 18);
  // Reaches 0.05 into the basin's wall, between its floor at 0.2 and its rim at 0.4.
  s.Of(kWater).Lathe({-0.6f, 0.28f, 4.4f}, std::array<Vector2, 2>{{{1.5f, 0}, {0, 0}}}, 18);
  s.Of("#FFFDF6").Lathe({-0.6f, 0.25f, 4.4f},
                        std::array<Vector2, 4>{{{0.14f, 0}, {0.1f, 0.9f}, {0.55f, 1.15f}, {0, 1.2f}}}, 10);
  for (float side : {-5.2f, 4.2f})
    for (int row = 0; row < 3; ++row) {
      const float z = 3.5f + 0.9f * float(row);
      s.Of("#8DB564").SoftBox({side - 2.2f, 0, z - 0.3f}, {side + 2.2f, 0.22f, z + 0.3f}, 0.08f);
      s.Of("#B79BD6").SoftBox({side - 2.1f, 0.2f, z - 0.22f}, {side + 2.1f, 0.46f, z + 0.22f}, 0.1f);
    }
  constexpr std::string_view wall = "#FFFDF6", roof = "#C4574A";
  Body(s, {4, 0, 0}, {7, 3, 4}, wall, 2, 6);
  GableRoof(s, s,
            {.area = {0.5f, -2, 7.5f, 2},
             .eave = 3,
             .rise = 1.7f,
             .overhang = 0.4f,
             .gable = wall,
             .material = roof});
  Spire(s, {4, 0, 1.4f}, 1.8f, 6, 1.8f, wall, roof, 2);
  // The little tower is 1.8 wide around z = 1.4, so its front is at 2.3 and the clock lies just
  // before it.
  Clock(s, {4, 5.2f, 2.33f}, 0.6f, 0);
  return s;
}

}  // namespace

Shape DrawSight(std::string_view city) {
  static const std::map<std::string_view, Shape (*)()> sights = {
      {"lisbon", Lisbon},        {"valencia", Valencia}, {"marseille", Marseille}, {"hamburg", Hamburg},
      {"oslo", StaveChurch},     {"budapest", Budapest}, {"athens", Athens},       {"naples", Naples},
      {"kyoto", PagodaInGarden}, {"sapporo", Sapporo}};
  // The name has to match exactly. A city without an entry stops with an exception that says which
  // one, instead of getting an empty picture.
  const auto found = sights.find(city);
  if (found == sights.end())
    throw std::runtime_error("the city " + std::string(city) + " needs landmarks or a line in DrawSight");
  return found->second();
}

Shape SnowOnSight(std::string_view city) {
  // Other cities, even unknown ones, get an empty Shape and no exception. The snow belongs to the
  // pagoda that DrawSight gives for the same name, so the two have to change together.
  return city == "kyoto" ? SnowOnPagoda() : Shape();
}

}  // namespace content::landmarks
