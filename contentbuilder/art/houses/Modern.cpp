// A house of glass, cedar and metal.
#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/houses/Parts.h"
#include "contentbuilder/art/land/Foliage.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/paint/Noise.h"

namespace content::houses {
namespace {

constexpr std::string_view kCedar = "#C08955";

// Whatever a flat roof is made of, it lies there in long strips, with seams between them. Its edges are
// smooth.
void LayInStrips(House& house) {
  constexpr float row = 0.155f;  // of the texture, where each has nothing but its sides
  for (Part& part : house.out.roofing.parts)
    for (size_t i = 0; i < part.corners.size() && part.material == kRoof; ++i) {
      const bool isEdge = IsNarrow(&part.corners[i - i % 3]);
      // Since v stays the same, the texture changes only along z, and its seams run along x.
      // Narrow faces get one single point of it and stay smooth. Corners come three to a triangle,
      // so i - i % 3 is the first corner of the triangle that i belongs to.
      part.corners[i].uv = {isEdge ? row : part.corners[i].position.z / kTextureSpan, row};
    }
}

// Between the windows at the driveway, dark before the pale wall.
void AddCypress(House& house, float z, float tall) {
  constexpr float wide = 0.42f;
  const Vector3 foot{house.area.right + wide + 0.08f, kLawn, z};
  Shape tree;
  // The middle at 0.48 and the half height of 0.52 add up to tall: with 2.9 the tree reaches from
  // 0.116 below the lawn to 2.9 above it, so no gap shows at its foot.
  land::AddFoliage(tree, {{{0, 0.48f * tall, 0}, {wide, 0.52f * tall, wide}}}, *Color::Parse(kShrub), 13);
  house.out.pillars.Add(tree, foot);
}

// In a golden frame, between plants in pots.
void FrameDoor(House& house) {
  constexpr float half = 1.05f, thick = 0.32f, deep = 0.26f, high = 2.72f;
  const Vector3 foot{house.door.x, 0, house.area.front};
  Shape& p = house.out.pillars;
  p.Of(house.style.accent).Box(foot + Vector3{-half, high - thick, 0}, foot + Vector3{half, high, deep});
  // Here side is the left edge of a post, so the right one starts at 1.05 - 0.32 = 0.73. Between
  // them 1.46 stays open, below a beam whose underside is at 2.4.
  for (float side : {-half, half - thick})
    p.Box(foot + Vector3{side, 0, 0}, foot + Vector3{side + thick, high, deep});
  for (float side : {-1.6f, 1.6f})
    house.out.care.Add(land::PottedPlant(side > 0 ? 9 : 5, 1.3f), foot + Vector3{side, 0, 0.6f});
}

// In front of a modern living room, under a thin roof.
void AddTerrace(House& house) {
  constexpr float roof = 2.95f, post = 2.8f;
  const Area& area = house.area;
  const Area terrace{0.4f, area.front, 8.3f, area.front + 2.4f};
  const float left = terrace.left, right = terrace.right, front = terrace.front;
  Shape& p = house.out.pillars;
  p.Of("#CFC8BC").Box({left, kLawn, terrace.back}, {right, 0, front});
  house.before.push_back(terrace);
  Steps(p, {house.door.x, 0, front}, 2.4f, -kLawn, kStepStone);
  house.stepsEnd = front + 0.6f;
  // Its top is at 2.95 and it is 0.16 thick, so the underside is at 2.79, and posts that end at
  // 2.8 just reach into it.
  Slab(house.out.roofing,
       {{left, roof, front}, {right, roof, front}, {right, roof, terrace.back}, {left, roof, terrace.back}},
       0.16f, kRoof, house.style.trim);
  if (!house.isFar) {  // at its other end the stones carry it, so that the door is free to see
    const float from = left + 0.1f, to = house.door.x - 1.3f, z = front - 0.1f;
    p.Of(kCedar).SoftBox({from, 2.9f, z - 0.35f}, {to, 3.25f, z + 0.2f}, 0.04f);
    house.perch = {from + 1, 3.15f, z};
    HangPlants(house, {from + 0.4f, 3.35f, z}, {to - 0.4f, 3.35f, z});
  }
  const float corner = left + 0.2f;
  p.Of(house.style.trim).Box({corner - 0.06f, 0, front - 0.26f}, {corner + 0.06f, post, front - 0.14f});
  for (float x = corner; x < left + 1.5f && !house.isFar; x += 0.18f)
    p.Of("#B98152").Box({x, 0, front - 0.25f}, {x + 0.08f, post, front - 0.15f});
  if (!house.isFar) FrameDoor(house);
}

// As long as the low wing.
void AddRaisedBed(House& house) {
  constexpr float left = 10;
  const float right = house.area.right - 0.3f, back = house.area.front, front = back + 0.95f;
  Shape& p = house.out.pillars;
  house.before.push_back({left, back, right, front});
  p.Of("#E8E3DA").SoftBox({left, kLawn, back + 0.15f}, {right, 0.15f, front}, 0.05f);
  // As x grows by 0.75, the seeds lie 7 or 8 apart, so no two shrubs share one.
  for (float x = left + 0.4f; x < house.area.right - 0.6f; x += 0.75f)
    (house.isFar ? p : house.out.porch)
        .Add(DrawShrub(house, unsigned(x * 10), 0.6f), {x, 0.05f, back + 0.55f});
}

// One half of a modern house, below a roof of its own.
struct Wing {
  Area area;
  float atLeft, atRight;  // how high its roof is there
  float left, right;      // where it ends

  // A straight line through both heights, which goes on beyond the walls, so that overhangs keep
  // the slope: the higher roof is at 4.4 above x = 8.3 and still falls until it ends at 8.65. The
  // area must have some width, as it divides by it.
  float At(float x) const { return atLeft + (atRight - atLeft) * (x - area.left) / area.Width(); }
};
constexpr float kWingRoof = 0.3f, kWingEaves = 0.7f;

void AddWing(House& house, const Wing& wing) {
  constexpr float sheet = 1, seam = 0.05f;
  constexpr std::array rafters = {0.2f,  2.72f, 5.18f, 7.7f, 10.3f,
                                  11.6f, 12.9f, 14.2f, 15.5f};  // between windows
  const Area& a = wing.area;
  const float left = wing.left, right = wing.right, front = a.front + kWingEaves, back = a.back - kWingEaves;
  Shape &w = house.out.walls, &roofing = house.out.roofing;
  w.Of(kWall);
  // These walls begin at y = 3 and end kWingRoof below the roof's top, at its underside. The sign
  // of z minus the middle tells the side, so the same call turns both faces outward.
  for (float z : {a.back, a.front})
    FaceToward(w,
               {{a.left, 3, z},
                {a.left, wing.atLeft - kWingRoof, z},
                {a.right, wing.atRight - kWingRoof, z},
                {a.right, 3, z}},
               {0, 0, z - a.MiddleZ()});
  for (float x : {a.left, a.right}) {
    const float top = wing.At(x) - kWingRoof;
    FaceToward(w, {{x, 3, a.back}, {x, top, a.back}, {x, top, a.front}, {x, 3, a.front}},
               {x - a.MiddleX(), 0, 0});
  }
  const std::vector<Vector3> top{{left, wing.At(left), front},
                                 {right, wing.At(right), front},
                                 {right, wing.At(right), back},
                                 {left, wing.At(left), back}};
  if (house.isFar) return Slab(roofing, top, kWingRoof, kRoof, house.style.trim);
  ThickRoof(roofing, top, {true, true, true, true}, kRoof, house.style.trim);
  // Both wings use one list and take what lies between their own walls: the higher one can have
  // the first four, up to 7.7, and the lower one those from 10.3 on.
  for (float x : rafters) {
    if (x < a.left || x > a.right) continue;
    const float y = wing.At(x) - 0.66f;
    house.out.siding.Of(kCedar).Beam({x, y, a.front}, {x, y, front - 0.12f}, 0.2f, 0.24f);
  }
  for (float z = std::ceil(back + 0.3f); z < front - 0.2f; z += sheet)
    roofing.Of(kRoof).Beam({left + 0.1f, wing.At(left + 0.1f) + seam, z},
                           {right - 0.1f, wing.At(right - 0.1f) + seam, z}, seam, 2 * seam);
}

// Below both roofs, and from the higher one on the lower.
void ShadeWings(House& house, const Wing& high, const Wing& low) {
  constexpr float out = 0.03f, below = 1.3f, lift = 0.04f, wide = 2.6f;
  const Area& area = house.area;
  auto Under = [&](const Vector3& from, const Vector3& to) {
    const Vector3 down{0, -below, 0};
    SoftStrip(house.out.shade, from, to, to + down, from + down);
  };
  const float side = low.atRight - kWingRoof, split = low.area.left, end = split + wide,
              front = area.front + kWingEaves, back = area.back - kWingEaves;
  Under({area.right + out, side, area.front}, {area.right + out, side, area.back});
  Under({area.left, high.atLeft - kWingRoof, area.front + out},
        {split, high.atRight - kWingRoof, area.front + out});
  // At the split the higher roof is at 4.4 and the lower one at 3.5, so this strip of 2.6 lies on
  // the lower. It is lifted by 0.04 so as not to share the roof's plane; the strips on the walls
  // stand 0.03 before them for the same reason.
  SoftStrip(house.out.shade, {split, low.At(split) + lift, front}, {split, low.At(split) + lift, back},
            {end, low.At(end) + lift, back}, {end, low.At(end) + lift, front});
}

// The sun heats their water.
void AddSolarPanels(House& house, const Wing& wing) {
  constexpr float wide = 1.7f, front = 6.4f, back = 4;
  Shape& p = house.out.pillars;
  for (float x : {10.4f, 12.4f, 14.4f}) {
    // A panel that would reach past the wall is left out: with area.right at 15, the third, which
    // ends at 16.1, is missing.
    if (x + wide > house.area.right) continue;
    Slab(p,
         {{x, wing.At(x) + 0.25f, front},
          {x + wide, wing.At(x + wide) + 0.25f, front},
          {x + wide, wing.At(x + wide) + 0.95f, back},
          {x, wing.At(x) + 0.95f, back}},
         0.12f, "#3F78AE", kTrim);
    // A point 0.02 above a panel's face, where along and up go from 0 to 1. At(0, 0.5) is 0.27 +
    // 0.35 = 0.62 above the roof, at z = 5.2.
    auto At = [&](float along, float up) {
      const float right = x + wide * along;
      return Vector3{right, wing.At(right) + 0.27f + 0.7f * up, front + (back - front) * up};
    };
    p.Of("#9CCBE8");
    for (float along : {0.33f, 0.67f}) p.Beam(At(along, 0), At(along, 1), 0.05f, 0.02f);
    if (house.isFar) continue;
    for (float up : {0.25f, 0.5f, 0.75f}) p.Beam(At(0, up), At(1, up), 0.05f, 0.02f);
  }
}

// Beside the door, around the corner, and all along the low wing.
void AddWoodenWalls(House& house, const Wing& wing) {
  const Area& area = house.area;
  // From afar one board spans the whole wall, as min cuts it off at area.right.
  const float split = wing.area.left, board = house.isFar ? area.right - split : 0.33f,
              z = area.front + 0.026f;
  house.out.siding.Of(kSiding).Box({house.door.x + 0.75f, 0, area.front},
                                   {split + 0.1f, 3, area.front + 0.1f});
  house.out.siding.Box({area.left - 0.1f, 0, 7}, {area.left, 3, area.front + 0.1f});
  unsigned number = 0;
  // Begins where the chimney ends, 1.1 past the split. The top of each board follows the roof at
  // both of its edges.
  for (float x = split + 1.1f; x < area.right; x += board) {
    const float right = std::min(x + board, area.right);
    FaceToward(
        house.out.walls.Of(++number % 2 ? kCedar : "#B47D4B"),
        {{x, 0, z}, {right, 0, z}, {right, wing.At(right) - kWingRoof, z}, {x, wing.At(x) - kWingRoof, z}},
        {0, 0, 1});
  }
  house.lasting.push_back({{8, 0, houseDepth}, {area.right, 5, houseDepth + 1}});
}

// AddTerrace has the same 8.3 as its own right edge, and AddRaisedBed starts at 10; neither
// follows a change made here.
constexpr float kSplit = 8.3f;  // between both wings

// Both DrawModern and AddRoofMeadow take the wing from here, so the meadow lies on the very slope
// that is drawn. The roof goes 0.35 past the split, over the lower wing.
Wing HighWing(const Area& area) {
  return {{area.left, area.back, kSplit, area.front}, 6, 4.4f, area.left - kWingEaves, kSplit + 0.35f};
}

}  // namespace

// A bed of cushions in bloom, where its higher roof would be nothing but metal.
void AddRoofMeadow(House& house) {
  constexpr float left = 0.3f, right = 5.3f, back = 5.6f, front = 10.8f, rim = 0.2f, high = 0.26f;
  constexpr int columns = 5, rows = 5;
  const Wing wing = HighWing(house.area);
  Shape meadow;
  meadow.Of(kTrim);
  // Raised by half its height, a beam rests on the roof. The two that run along z are longer by
  // half a rim at each end, which closes the corners.
  auto Edge = [&](float x0, float z0, float x1, float z1) {
    meadow.Beam({x0, wing.At(x0) + high / 2, z0}, {x1, wing.At(x1) + high / 2, z1}, rim, high);
  };
  Edge(left, back, right, back);
  Edge(left, front, right, front);
  Edge(left, back - rim / 2, left, front + rim / 2);
  Edge(right, back - rim / 2, right, front + rim / 2);
  for (int i = 0; i < columns * rows; ++i) {
    const auto seed = unsigned(i);
    // Cushion 7 is in column 2 and row 1: x = 0.3 + 5 * 2.5 / 5 = 2.8 and z = 5.6 + 5.2 * 1.5 / 5
    // = 7.16. Its bloom, in whole numbers, is 7 / 5 + 2 / 2 = 2.
    const float x = left + (right - left) * (float(i % columns) + 0.5f) / columns,
                z = back + (front - back) * (float(i / columns) + 0.5f) / rows,
                size = 1.7f + 0.3f * Noise::Random(seed, 61);
    const unsigned bloom = seed / columns + seed % columns / 2;  // some of a colour grow together
    meadow.Add(land::FlowerBush(bloom, {0.34f, 0.22f, 0.36f}, false), {x, wing.At(x), z}, 0, size);
  }
  house.out.care.Add(Only(kInSummer, std::move(meadow)));
}

// Two wings spread from a wall of stones, with glass below the higher one.
void DrawModern(House& house) {
  const auto& [left, back, right, front] = house.area;
  const Wing high = HighWing(house.area),
             low{{kSplit, back, right, front}, 3.5f, 4.5f, kSplit, right + kWingEaves};
  house.eave = 0;
  AddWing(house, low);
  AddWing(house, high);
  if (!house.isFar) {
    ShadeWings(house, high, low);
    for (const auto& [z, tall] : {std::pair{0.4f, 2.3f}, {6.f, 2.9f}, {11.5f, 2.5f}})
      AddCypress(house, z, tall);
  }
  // Each window is 0.45 less tall than the one to its left, as the roof above them falls from 6 to
  // 4.4.
  for (const auto& [x, tall] : {std::pair{1.5f, 1.7f}, {3.95f, 1.25f}, {6.4f, 0.8f}})
    AddWindow(house, {2.05f, tall, 3.4f, 2}, {x, 0, front});
  AddStoneChimney(house, {kSplit, front - 1.2f, kSplit + 1.1f, front + 0.5f}, 6.3f);
  AddSolarPanels(house, low);
  AddWoodenWalls(house, low);
  AddTerrace(house);
  AddRaisedBed(house);
  // Has to come last, since it sets the texture only for roofing that is there already, that of
  // both wings and of the terrace.
  LayInStrips(house);
}

}  // namespace content::houses
