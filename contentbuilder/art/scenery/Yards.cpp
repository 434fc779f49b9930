// What people keep behind their houses, and what stands between their gardens.
#include <array>
#include <cmath>
#include <map>

#include "contentbuilder/art/land/Lands.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/scenery/Parts.h"
#include "contentbuilder/art/shapes/Building.h"

namespace content::scenery {
namespace {

// The water is a thin box whose top at 0.14 stands 0.02 above the paving at 0.12, so the two tops
// never share a plane and cannot flicker.
Shape Pool() {
  Shape yard;
  yard.Of("#E7D8C0").SoftBox({-3, 0, -1.7f}, {3, 0.12f, 1.7f}, 0.04f);
  yard.Of(land::kPool).Box({-2.5f, 0.1f, -1.25f}, {2.5f, 0.14f, 1.25f});
  // A swimming ring: its outline gives radius and height, from 0.22 to 0.42 wide, and starts at
  // 0.14, just on the water.
  yard.Of("#F2786B").Lathe({0.9f, 0.14f, 0.3f},
                           std::array<Vector2, 4>{{{0.22f, 0}, {0.42f, 0}, {0.42f, 0.12f}, {0.22f, 0.12f}}},
                           8);
  yard.Of("#FFFDF6").SoftBox({-1.5f, 0.12f, -1.65f}, {-0.4f, 0.35f, -1.3f}, 0.05f);
  return yard;
}

Shape VegetableBeds() {
  Shape yard;
  for (int row = 0; row < 3; ++row) {
    // Beds lie at z = -1, 0 and 1 and reach 0.35 to each side, which leaves paths of 0.3 between
    // them.
    float z = -1 + float(row);
    yard.Of("#7C5A43").SoftBox({-2.2f, 0, z - 0.35f}, {2.2f, 0.16f, z + 0.35f}, 0.05f);
    constexpr std::array greens = {"#6FA04A", "#8FBF4F", "#5F9148"};
    // Eight plants from x = -1.9 to 1.88 keep within the bed's 2.2; the row also picks their
    // green, so greens needs an entry for each row.
    for (int i = 0; i < 8; ++i)
      yard.Of(greens[size_t(row)]).Ball({-1.9f + 0.54f * float(i), 0.24f, z}, {0.2f, 0.18f, 0.2f}, 5);
  }
  return yard;
}

Shape Trampoline() {
  Shape yard;
  yard.Of("#2B5F8A").Lathe({0, 0.5f, 0}, std::array<Vector2, 3>{{{1.7f, 0}, {1.7f, 0.1f}, {1.35f, 0.1f}}},
                           14);
  // The mat's radius of 1.36 reaches just under the rim, which begins at 1.35, and it lies 0.01
  // below the rim's top, so no gap shows between them.
  yard.Of("#3A3F45").Lathe({0, 0.59f, 0}, std::array<Vector2, 2>{{{1.36f, 0}, {0, 0}}}, 14);
  for (int leg = 0; leg < 6; ++leg) {
    // 1.047 is a sixth of a full turn in radians; at 1.6 from the middle the legs end below the
    // rim, which spans 1.35 to 1.7.
    float x = std::cos(float(leg) * 1.047f) * 1.6f, z = std::sin(float(leg) * 1.047f) * 1.6f;
    yard.Of("#8E979C").Box({x - 0.04f, 0, z - 0.04f}, {x + 0.04f, 0.5f, z + 0.04f});
  }
  return yard;
}

// A shed and firewood.
Shape Shed() {
  Shape yard;
  yard.Of("#C4694F").Box({-1.1f, 0, -0.9f}, {1.1f, 1.8f, 0.9f});
  yard.Of("#FFFDF6").Box({-0.4f, 0, 0.9f}, {0.4f, 1.5f, 0.94f});
  // The yard is given both as roofing and as walls, so the gables land in the same shape as the
  // tiles.
  GableRoof(yard, yard,
            {.area = {-1.1f, -0.9f, 1.1f, 0.9f},
             .eave = 1.8f,
             .rise = 0.7f,
             .overhang = 0.2f,
             .gableOverhang = 0.2f,
             .gable = "#C4694F",
             .material = "#6C7A80"});
  // Two layers of three logs: i % 3 moves a log sideways and i / 3 lifts it, so log 4 lies at x =
  // 1.78, y = 0.40.
  for (int i = 0; i < 6; ++i)
    yard.Of(i % 2 ? "#A9794F" : "#C2925F")
        .Beam({1.5f + 0.28f * float(i % 3), 0.14f + 0.26f * float(i / 3), -0.5f},
              {1.5f + 0.28f * float(i % 3), 0.14f + 0.26f * float(i / 3), 0.5f}, 0.24f, 0.24f);
  return yard;
}

// Koi below a red bridge.
Shape KoiPond() {
  Shape yard;
  yard.Of("#B9B2A4").Lathe({}, std::array<Vector2, 3>{{{2.6f, 0}, {2.5f, 0.16f}, {2.2f, 0.16f}}}, 12);
  // The water's radius of 2.3 runs 0.1 below the stone rim, whose inner edge is at 2.2, and so
  // hides its own edge.
  yard.Of(land::kPond).Lathe({0, 0.1f, 0}, std::array<Vector2, 2>{{{2.3f, 0}, {0, 0}}}, 12);
  constexpr std::array koi = {"#F4812F", "#FFFDF6", "#F4812F", "#EE3B37"};
  for (int i = 0; i < 4; ++i)
    yard.Of(koi[size_t(i)])
        .Ball({std::cos(float(i) * 1.7f) * 1.4f, 0.11f, std::sin(float(i) * 1.7f) * 1.3f},
              {0.34f, 0.07f, 0.14f}, 5);
  // The bridge is a parabola cut into six straight beams from x = -3 to 3. Each starts at the
  // height where the last one ended: 0.14 at the banks, 0.59 at x = -2 and 0.95 in the middle.
  for (int i = 0; i < 6; ++i) {
    const float x = float(i) - 3, up = 0.95f - x * x * 0.09f, next = 0.95f - (x + 1) * (x + 1) * 0.09f;
    yard.Of("#D9402F").Beam({x, up, 0}, {x + 1, next, 0}, 1, 0.12f);
    // No new colour is chosen here, so the handrails take the red of the deck, half a unit above
    // it.
    for (float z : {-0.5f, 0.5f}) yard.Beam({x, up + 0.5f, z}, {x + 1, next + 0.5f, z}, 0.1f, 0.1f);
  }
  return yard;
}

Shape WashingLine() {
  Shape yard;
  for (float x : {-2.f, 2.f}) yard.Of("#B98152").Box({x - 0.05f, 0, -0.05f}, {x + 0.05f, 1.9f, 0.05f});
  yard.Of("#FFFDF6").Box({-2, 1.78f, -0.01f}, {2, 1.8f, 0.01f});
  constexpr std::array colors = {"#F2786B", "#FFFDF6", "#559FCB", "#F5B83D", "#FFFDF6"};
  // Cloths are 0.55 wide at steps of 0.75, from x = -1.8 to 1.75 between the posts at 2. Odd ones
  // hang lower, to 0.7 instead of 1.05, and all of them end at the line's underside.
  for (int i = 0; i < 5; ++i)
    yard.Of(colors[size_t(i)])
        .Box({-1.8f + 0.75f * float(i), i % 2 ? 0.7f : 1.05f, -0.02f},
             {-1.25f + 0.75f * float(i), 1.78f, 0.02f});
  return yard;
}

// Fences run from -kHalf to kHalf along x, 24.8 in all. The post spacings below are fitted to
// that: 1.55 goes into it sixteen times and 3.1 eight times, so a new length needs new spacings.
constexpr float kHalf = 12.4f;  // of a fence

Shape ClayWall() {
  Shape fence;
  fence.Of("#FFF6E6").Box({-kHalf, 0, -0.16f}, {kHalf, 0.95f, 0.16f});
  fence.Of("#CF7048").Box({-kHalf, 0.95f, -0.24f}, {kHalf, 1.08f, 0.24f});
  return fence;
}

Shape Railings() {
  Shape fence;
  fence.Of("#A4573F").Box({-kHalf, 0, -0.14f}, {kHalf, 0.45f, 0.14f});
  fence.Of("#3F4A52").Box({-kHalf, 0.95f, -0.04f}, {kHalf, 1.03f, 0.04f});
  // The bars start on top of the low wall at 0.45 and pass through the rail up to 1.2, in the
  // rail's colour as that was chosen last.
  for (float x = -kHalf; x <= kHalf; x += 1.55f)
    fence.Box({x - 0.05f, 0.45f, -0.05f}, {x + 0.05f, 1.2f, 0.05f});
  return fence;
}

// Below a small roof.
Shape PlasteredWall() {
  Shape fence;
  constexpr float high = 1.4f, top = 1.65f, deep = 0.36f;
  fence.Of("#FFF3DC").Box({-kHalf, 0, -0.2f}, {kHalf, high, 0.2f});
  fence.Of("#4C5A70");
  // Both slopes list their corners in the same order; the direction, up and to their own side,
  // lets FaceToward turn each one outwards. They jut 0.16 beyond the wall's faces.
  for (const float side : {-deep, deep})
    FaceToward(fence, {{-kHalf, high, side}, {kHalf, high, side}, {kHalf, top, 0}, {-kHalf, top, 0}},
               {0, 1, side});
  return fence;
}

Shape Bamboo() {
  Shape fence;
  fence.Of("#CDB072").Box({-kHalf, 0.1f, -0.05f}, {kHalf, 1.15f, 0.05f});
  fence.Of("#7A5A3C");
  for (float y : {0.35f, 0.95f}) fence.Box({-kHalf, y, -0.09f}, {kHalf, y + 0.1f, 0.09f});
  // The posts are deeper than the crossbars, 0.11 against 0.09, and so stay visible in front of
  // them.
  for (float x = -kHalf; x <= kHalf; x += 3.1f) fence.Box({x - 0.09f, 0, -0.11f}, {x + 0.09f, 1.3f, 0.11f});
  return fence;
}

Shape Slats() {
  Shape fence;
  fence.Of("#B98152");
  for (float y : {0.16f, 0.38f, 0.6f, 0.82f}) fence.Box({-kHalf, y, -0.03f}, {kHalf, y + 0.15f, 0.05f});
  fence.Of("#3F4A52");
  for (float x = -kHalf; x <= kHalf; x += 2.067f)
    fence.Box({x - 0.06f, 0, -0.08f}, {x + 0.06f, 1.04f, 0.02f});
  return fence;
}

Shape Pickets() {
  Shape fence;
  constexpr float wide = 0.14f, apart = 0.72f, high = 0.84f, tip = 1.02f, light = 0.9f;
  // Dereferenced without a check, so kPickets must be a colour that Color::Parse understands.
  const Color white = *Color::Parse(kPickets);
  fence.Of(white * Color{light, light, light, 1});
  for (float y : {0.25f, 0.6f}) fence.Box({-kHalf, y, -0.04f}, {kHalf, y + 0.11f, 0.04f});
  fence.Of(white);
  for (float x = -kHalf; x <= kHalf; x += apart)
    for (float side : {-1.f, 1.f})
      FaceToward(fence,
                 {{x - wide, 0, 0.07f},
                  {x + wide, 0, 0.07f},
                  {x + wide, high, 0.07f},
                  {x, tip, 0.07f},
                  {x - wide, high, 0.07f}},
                 {0, 0, side});
  // This has to come after the last face, since it overwrites the normals of the whole fence,
  // rails included.
  for (Part& part : fence.parts)
    for (Vertex& corner : part.corners) corner.normal = Vector3::Up();  // white from all sides
  return fence;
}

// Built on the first call and then shared. It holds functions rather than shapes, so a fence is
// drawn only when asked for, and its keys are literals that outlive every view of them.
const std::map<std::string_view, Shape (*)()>& Fences() {
  static const std::map<std::string_view, Shape (*)()> fences = {
      {"pickets", Pickets}, {"wall", ClayWall}, {"railings", Railings},
      {"bamboo", Bamboo},   {"slats", Slats},   {"plaster", PlasteredWall}};
  return fences;
}

}  // namespace

Shape DrawBackyard(size_t number) {
  // The number is the index here, so reordering changes which yard a number means. Raising
  // kBackyards without a new entry would leave a null pointer at the end; a number beyond the
  // array throws.
  constexpr std::array<Shape (*)(), kBackyards> yards = {Pool, VegetableBeds, Trampoline,
                                                         Shed, WashingLine,   KoiPond};
  return yards.at(number)();
}

// The map is sorted, so the kinds come out in alphabetical order, bamboo first and wall last.
std::vector<std::string_view> FenceKinds() {
  std::vector<std::string_view> kinds;
  for (const auto& [kind, draw] : Fences()) kinds.push_back(kind);
  return kinds;
}

// An unknown kind throws std::out_of_range; those of FenceKinds are known here.
Shape DrawFence(std::string_view kind) {
  return Fences().at(kind)();
}

// What parts gardens where no hedge grows: red stones, and agaves between them.
Shape DrawStones() {
  Shape row = land::RedRock(5, 2.6f);
  row.Add(land::RedRock(8, 1.5f), {3.1f, 0, 0.5f});
  constexpr std::array stones = {"#C97F57", "#DB9A70", "#B96F4C"};
  for (unsigned i = 0; i < 11; ++i) {
    // Eleven places at steps of 1.4, from x = -7 to 7.
    const float x = 1.4f * float(i) - 7, size = 0.45f + 0.3f * Noise::Random(i, 91);
    // Places 1, 4, 7 and 10 get an agave, the others a stone.
    if (i % 3 != 1) {
      row.Of(stones[i % 3]).Ball({x, size * 0.4f, 0}, {size, size * 0.75f, size * 0.8f}, 6);
      continue;
    }
    for (int leaf = 0; leaf < 7; ++leaf) {
      // Seven steps of 0.9 radians make 6.3, about one full turn, so the leaves spread evenly
      // around the root.
      const float angle = 0.9f * float(leaf);
      row.Of(leaf % 2 ? "#7FAE8E" : "#93BFA0")
          .Beam({x, 0, 0}, {x + std::cos(angle) * 0.7f, 0.75f, std::sin(angle) * 0.7f}, 0.2f, 0.08f);
    }
  }
  return row;
}

}  // namespace content::scenery
