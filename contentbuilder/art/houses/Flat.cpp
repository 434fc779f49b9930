// Houses of bricks and of clay, with flat roofs on which people live too.
#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

#include "contentbuilder/art/houses/Parts.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Simplify.h"
#include "contentbuilder/art/shapes/Snow.h"

namespace content::houses {
namespace {

// A frieze below the cornice, a pier between the windows, and corners.
void AddBrickwork(House& house) {
  constexpr float out = 0.12f, frieze = 0.6f, pier = 4.5f, pierWide = 0.6f;  // clear of both awnings
  // The inner edge of a corner lies style.corner from the wall's own edge, since the trim also
  // stands 0.12 outside of it.
  const float top = house.height, wide = house.style.corner + out;
  const Area a = house.area.Grown(out);
  Shape& brick = house.out.walls;
  brick.Of(house.style.trim).Box({a.left, top, a.back}, {a.right, top + frieze, a.front});
  brick.Box({pier, 0, house.area.front}, {pier + pierWide, top, a.front});
  if (house.isFar) return;
  // Small blocks under the cornice, 0.12 further out than the frieze. A width of 10 gets 13 of
  // them, from 0.5 to 9.5.
  for (float x = 0.5f; x < house.width; x += 0.75f)
    brick.Of("#F2C9A4").SoftBox({x - 0.14f, top + 0.16f, a.front},
                                {x + 0.14f, top + 0.46f, house.area.front + 0.24f}, 0.03f);
  LayStones(brick, a, top, top + frieze, kBricks);
  // The corner at the back on the left gets no stones.
  for (const Area& corner : {Area{a.left, a.front - wide, a.left + wide, a.front},
                             {a.right - wide, a.front - wide, a.right, a.front},
                             {a.right - wide, a.back, a.right, a.back + wide}})
    LayStones(brick, corner, 0, top, kBricks);
  LayStones(brick, {pier, 0, a.front}, {pierWide, 0, 0}, top, {0, 0, 1}, kBricks);
}

// It still tells what the house was built for.
void AddAnchorGable(House& house) {
  const float middle = house.width / 2, sill = house.height + 1.3f, face = house.area.front + 0.25f;
  Shape& s = house.out.walls;
  // Half an ellipse of eleven points, from its right foot over the top to the left one. Its
  // straight edge lies on the sill.
  auto Arch = [&](std::string_view color, float wide, float tall, float from, float to) {
    std::vector<Vector2> outline;
    for (int i = 0; i <= 10; ++i) {
      const float angle = 3.1416f * float(i) / 10;
      outline.push_back({middle + wide * std::cos(angle), sill + tall * std::sin(angle)});
    }
    s.Of(color).Prism(outline, from, to);
  };
  // The larger arch lies further back and shows as a rim of 0.3 around the smaller one, which
  // stands 0.05 before it.
  Arch(kTrim, 2.6f, 1.7f, face - 0.36f, face + 0.05f);
  Arch(house.style.trim, 2.3f, 1.42f, face, face + 0.1f);
  // On the very top of the larger arch, in the middle of its thickness.
  house.perch = {middle, sill + 1.7f, face - 0.15f};
  // The inner arch ends at face + 0.1, so the anchor must lie a little before that to be seen.
  const Vector3 anchor{middle, sill + 0.2f, face + 0.13f};
  auto Bar = [&](const Vector3& from, const Vector3& to, float wide) {
    s.Beam(anchor + from, anchor + to, wide, 0.06f);
  };
  s.Of("#FFF1DA");
  Bar({}, {0, 0.85f, 0}, 0.13f);
  Bar({-0.3f, 0.66f, 0}, {0.3f, 0.66f, 0}, 0.12f);
  for (float side : {-1.f, 1.f}) {
    Bar({}, {side * 0.36f, 0.12f, 0}, 0.13f);
    // Starts slightly inside the end of the arm before it, which closes the joint.
    Bar({side * 0.34f, 0.1f, 0}, {side * 0.52f, 0.42f, 0}, 0.13f);
  }
  s.Ball(anchor + Vector3{0, 0.95f, 0}, {0.14f, 0.14f, 0.04f}, 8);
}

// Below its own awning.
void AddStoop(House& house) {
  constexpr float half = 1.2f, deep = 1.5f;
  const float door = house.door.x, wall = house.area.front, front = wall + deep;
  Shape& p = house.out.pillars;
  p.Of(kStepStone).Box({door - half, kLawn, wall}, {door + half, 0, front});
  // Tells the house which ground the landing covers. It is the same rectangle as the box above, in
  // the order left, back, right, front.
  house.before.push_back({door - half, wall, door + half, front});
  Steps(p, {door, 0, front}, 1.7f, -kLawn, kStepStone);
  house.stepsEnd = wall + 2.1f;
  AddAwning(house, {door, 2.95f, wall}, 0, 2.5f);
}

void FurnishStoop(House& house) {
  const float door = house.door.x, wall = house.area.front;
  Shape& p = house.out.pillars;
  for (float side : {-1.2f, 1.2f}) {
    Railing(p, {door + side, 0, wall + 0.1f}, {door + side, 0, wall + 1.45f}, "#3B3F43", false);
    // The pots stand 0.86 to each side of the door's middle, inside the railings at 1.2, and leave
    // the way between them open. Different seeds keep them from being twins.
    p.Add(land::PottedPlant(side > 0 ? 9 : 5, 1), {door + 0.72f * side, 0, wall + 0.42f}, 0, 0.85f);
  }
}

// Where a wall goes on around a corner.
struct Turns {
  // A row with such an end runs on past the wall by as much as the tiles hang over, to meet the
  // row around the corner.
  bool atStart = false, atEnd = false;
};

// One looks into its lower end.
void RoundTile(Shape& roofing, const Vector3& from, const Vector3& to, float radius = 0.25f) {
  constexpr int sides = 8;
  constexpr float foot = 0.14f, lip = 1.2f, inside = 0.74f, before = 0.012f;
  // The tile must have some length and must not stand upright, or there is no sideways direction
  // to be had from these products.
  const Vector3 along = (to - from).Normalized(), side = Vector3::Up().Cross(along).Normalized();
  auto Rim = [&](int corner, float size) {
    const float angle = std::numbers::pi_v<float> * float(corner) / sides;
    // Half a circle, sunk by foot so that its long edges lie below the line from one end to the
    // other. With a radius of 0.25 the crown rises 0.13 above that line at the upper end and 0.18
    // at the wider lip.
    return side * (size * radius * std::cos(angle)) +
           Vector3{0, size * 1.08f * radius * std::sin(angle) - foot, 0};
  };
  Shape tile;
  tile.Of(kRoof);
  std::vector<Vector3> end, hollow;
  for (int corner = 0; corner <= sides; ++corner) {
    end.push_back(to + Rim(corner, lip));
    // The dark hollow lies a hair before the end face, since two faces in one plane would flicker.
    hollow.push_back(to + along * before + Rim(corner, lip * inside));
    if (corner == 0) continue;
    // Both points are sunk by foot, so near the long edges their sum points down. Three times foot
    // makes up for it: for the first face the height goes from about -0.18 to 0.24, and it faces
    // outward like the rest.
    const Vector3 a = Rim(corner - 1, 1), b = Rim(corner, 1);
    FaceToward(tile, {from + a, to + Rim(corner - 1, lip), end.back(), from + b},
               a + b + Vector3{0, 3 * foot, 0});
  }
  // Only the round back is smoothed. The end is added afterwards and keeps its flat face and sharp
  // edge.
  SmoothNormals(tile, 80);
  FaceToward(tile, end, along);
  Calm(tile.parts[0].corners);
  roofing.Add(tile);
  FaceToward(roofing.Of("#8A4636"), hollow, along);
}

// Round tiles lie over the top of a wall, out to its other side. At corners a row of them lies on the line
// where both sides meet, and all others end there.
void TileWall(House& house, const Vector3& from, const Vector3& to, const Vector3& out, Turns turns = {}) {
  constexpr float wide = 0.49f, over = 0.62f, falls = 0.34f, inside = 0.3f;
  // The step from the wall's line to the foot of a tile: outward by over and down by falls. Both
  // directions should have length 1, as distances along and across the wall are measured with
  // them.
  const Vector3 low = out * over - Vector3{0, falls, 0}, along = (to - from).Normalized(),
                start = from - along * (turns.atStart ? over : 0),
                end = to + along * (turns.atEnd ? over : 0);
  if (house.isFar) {
    // One slope stands for all the tiles. Its lower edge is longer than the upper one where the
    // wall turns, so that two such slopes meet on the diagonal.
    FaceToward(house.out.roofing.Of(kRoof), {from - out * inside, to - out * inside, end + low, start + low},
               Vector3::Up());
    return;
  }
  const Vector3 under{0, -0.12f, 0};
  const float length = (end - start).Length();
  // Rounded to the nearest number, and at least one. A row of 10 gets 20 tiles, each 0.5 apart
  // instead of 0.49, so that they fill it evenly.
  const int tiles = std::max(1, int(length / wide + 0.5f));
  FaceToward(house.out.roofing.Of(kTrim), {from + under, to + under, end + low + under, start + low + under},
             -Vector3::Up());
  const Vector3 edge = low - out * 0.1f - Vector3{0, 0.18f, 0};
  house.out.roofing.Beam(start + edge, end + edge, 0.12f, 0.26f);
  for (int i = 0; i < tiles; i += 5) {  // snow lies in cushions on them
    // Each cushion lies in the middle of five tiles. With 12 tiles the last share would be 1.04,
    // past the wall, and is held at 1.
    const float share = (float(i) + 2.5f) / float(tiles),
                size = 0.85f + 0.3f * Noise::Random(unsigned(i), 12);
    const Vector3 at = engine::Lerp(from, to, std::min(share, 1.f)) + Vector3{0, 0.06f, 0},
                  half{std::abs(along.x) * 1.4f + std::abs(out.x) * 0.36f, 0.27f * size,
                       std::abs(along.z) * 1.4f + std::abs(out.z) * 0.36f};
    house.out.ice.Of(kSnow).Ball(at, half, 10);
  }
  for (int i = 0; i < tiles; ++i) {
    const Vector3 at = start + along * ((float(i) + 0.5f) * length / float(tiles));
    // Zero or less on the wall itself, and beyond it the distance to the nearer end. Tiles there
    // start lower, on the diagonal: 0.31 past the end they begin halfway down the slope. Those
    // more than 0.37 past would be mere stubs, and the row on the corner covers their place.
    const float past = std::max((from - at).Dot(along), (at - to).Dot(along));  // the wall's own end
    if (past > 0.6f * over) continue;
    const Vector3 top = past <= 0 ? at - out * inside : at + low * (past / over);
    RoundTile(house.out.roofing, top, at + low);
  }
  // Only the wall that arrives at a corner lays this row, not the one that leaves it. So each
  // corner needs one wall with atEnd and the next with atStart, or the row would be missing or
  // laid twice.
  if (turns.atEnd) {
    constexpr float radius = 0.4f;  // covers the cut ends of both rows
    const Vector3 top = to - (out + along) * inside;
    RoundTile(house.out.roofing, top, end + low + (out + along) * 0.04f, radius);
    Shape knob;  // where three rows meet
    knob.Of(kRoof).Ball(top - Vector3{0, 0.1f, 0}, {radius, radius, radius}, 12);
    Calm(knob.parts[0].corners);
    house.out.roofing.Add(knob);
  }
  const Vector3 ridge = Vector3{0, 0.13f, 0} - out * (inside - 0.06f);  // over their upper ends
  RidgeCap(house.out.roofing, from + ridge, to + ridge);
}

// The front above the door rises in a curve over both roofs, around the bell that once called everybody to
// eat.
void AddBellGable(House& house, const Vector3& foot) {
  constexpr float half = 2.15f, arch = 1.15f, high = 1, shoulder = 0.62f, thick = 0.62f, rim = 0.16f,
                  opening = 0.66f, sill = 0.34f, spring = 0.95f, porch = 2.9f;
  const int slices = house.isFar ? 10 : 30;
  // A half circle on top of two shoulders that sink toward the sides. Both curves give 1 at 1.15,
  // so there is no step between them. The middle reaches 2.15, halfway along a shoulder it is
  // 0.73, and the outer end lies at 0.62.
  auto Top = [&](float x) {
    x = std::abs(x);
    if (x < arch) return high + std::sqrt(arch * arch - x * x);
    const float out = (x - arch) / (half - arch);
    return engine::Lerp(high, shoulder, std::sin(1.5708f * out));
  };
  Shape& w = house.out.walls;
  auto Block = [&](std::string_view material, float from, float to, const std::array<float, 4>& heights,
                   float more) {
    // The heights are the lower left, lower right, upper left and upper right ones. More thickens
    // the block to the front and to the back alike.
    w.Of(material).Prism({{foot.x + to, foot.y + heights[1]},
                          {foot.x + to, foot.y + heights[3]},
                          {foot.x + from, foot.y + heights[2]},
                          {foot.x + from, foot.y + heights[0]}},
                         foot.z - thick - more, foot.z + more);
  };
  // The lower edge is a height above the floor, while the other heights here count from foot.
  w.Of(kWall).Box({foot.x - half, porch, foot.z - thick}, {foot.x + half, foot.y + sill, foot.z});
  // A slice counts as open by its middle, so its edge may lie outside of the opening. With 30
  // slices the last middle is 0.645 but its edge is 0.717, and the root of a negative number would
  // spoil the mesh.
  auto Arch = [&](float x) { return spring + std::sqrt(std::max(opening * opening - x * x, 0.f)); };
  for (int i = 0; i < slices; ++i) {
    const float from = half * (2 * float(i) / float(slices) - 1), to = from + 2 * half / float(slices),
                left = Top(from), right = Top(to), middle = (from + to) / 2;
    const bool isOpen = std::abs(middle) < opening;
    // Slices over the opening begin at its arch instead of the sill, which leaves the hole for the
    // bell. The trim then follows the same top edge.
    Block(kWall, from, to, {isOpen ? Arch(from) : sill, isOpen ? Arch(to) : sill, left, right}, 0);
    Block(kTrim, from, to, {left - 0.02f, right - 0.02f, left + rim, right + rim}, 0.09f);
  }
  if (house.isFar) return;
  w.Of(kTrim).SoftBox(foot + Vector3{-opening - 0.14f, sill - 0.1f, -thick - 0.06f},
                      foot + Vector3{opening + 0.14f, sill + 0.03f, 0.1f}, 0.04f);
  const Vector3 bell = foot + Vector3{0, sill + 0.2f, -thick / 2};
  // The beam starts where the bell ends, at 0.78. The opening is already narrower than the beam at
  // that height, so its ends sink into the wall.
  w.Of("#8A5A3C").Box(bell + Vector3{-opening, 0.78f, -0.09f}, bell + Vector3{opening, 0.92f, 0.09f});
  w.Of("#F2B63A").Lathe(
      bell, Profile{{0.46f, 0}, {0.4f, 0.1f}, {0.28f, 0.28f}, {0.25f, 0.56f}, {0.14f, 0.7f}, {0, 0.78f}}, 14);
  w.Of("#8A5A3C").Ball(bell, {0.1f, 0.12f, 0.1f}, 7);
}

// A soft parapet around a roof, whose lower edge lies behind the wall.
void AddClayTop(House& house, const Area& a, float eave) {
  constexpr float rim = kParapet, wide = 0.35f, hidden = 0.15f;
  Shape& w = house.out.walls;
  w.Of(kWall);
  for (const Area& side : {Area{a.left, a.back, a.right, a.back + wide},
                           {a.left, a.front - wide, a.right, a.front},
                           {a.left, a.back, a.left + wide, a.front},
                           {a.right - wide, a.back, a.right, a.front}})
    AddBlock(house, w, {side.left, eave - hidden, side.back}, {side.right, eave + rim, side.front}, 0.1f);
  // The roof stops 0.1 inside the outline, under the parapet that is 0.35 wide, so its edge stays
  // hidden.
  FlatRoof(house.out.roofing, {.area = a, .eave = eave, .overhang = -0.1f}, 0);
}

}  // namespace

// A harbour's old store: bricks, striped awnings, and a tank between the deck chairs on its roof.
void DrawCondo(House& house) {
  FlatRoof(house.out.roofing,
           {.area = house.area, .eave = house.height + 0.55f, .overhang = 0.25f, .isThick = !house.isFar},
           0.6f);
  AddBrickwork(house);
  AddAnchorGable(house);
  AddStoop(house);
  AddRoofGarden(house);
  AddHangingGarden(house);
  // Needs no order beyond this, but from afar railings and pots are left out.
  if (!house.isFar) FurnishStoop(house);
}

// Thick walls of clay with a crown of round tiles, and a second roof to live on.
void DrawAdobe(House& house) {
  constexpr float tower = 1.3f, bell = 2.15f, out = 0.34f;
  // Low and top are where the tiles lie, just above the parapets of the lower and the upper roof.
  // The upper one is 7.8 wide around the door and shares the front wall.
  const float door = house.door.x, eave = house.height + tower, low = house.height + kParapet + 0.1f,
              top = low + tower;
  const Area &a = house.area, high{door - 3.9f, 5.5f, door + 3.9f, a.front};
  house.eave = 0;
  house.out.walls.Of(kWall).Box({high.left, house.height, high.back}, {high.right, eave, high.front});
  AddClayTop(house, a, house.height);
  AddClayTop(house, high, eave);
  // Around three sides, but for the place of the gable.
  auto TileAround = [&](const Area& wall, float height) {
    // The walls go from the back on the left around to the back on the right, so that each corner
    // ends one row and starts the next. The front is laid in two pieces that stop 2.15 from the
    // door. That must match half the width of the gable in AddBellGable, or tiles would run into
    // it or leave a gap.
    const Vector3 left{wall.left, height, wall.front}, right{wall.right, height, wall.front},
        backLeft{wall.left, height, wall.back - 0.3f}, backRight{wall.right, height, wall.back - 0.3f};
    TileWall(house, backLeft, left, -Vector3::Right(), {.atEnd = true});
    TileWall(house, left, {door - bell, height, wall.front}, Vector3::Forward(), {.atStart = true});
    TileWall(house, {door + bell, height, wall.front}, right, Vector3::Forward(), {.atEnd = true});
    TileWall(house, right, backRight, Vector3::Right(), {.atStart = true});
  };
  TileAround(a, low);
  if (!house.isFar) TileAround(high, top);  // in towns people sit up there
  house.perch = {a.left + 1.6f, low + 0.15f, a.front - 0.1f};
  // The gable stands 0.34 before the wall and is 0.62 thick, so its back still reaches 0.28 into
  // the house.
  AddBellGable(house, {door, top - 0.1f, high.front + out});
  const Area porch{door - 2.6f, a.front, door + 2.6f, a.front + 2.2f};
  AddPorch(house, porch, 2.6f, false);
  LeanRoof(house.out.roofing, {.area = porch,
                               .eave = 2.72f,
                               .rise = 0.5f,
                               .overhang = 0.3f,
                               .gableOverhang = 0.2f,
                               .isThick = !house.isFar});
  if (house.isFar) {
    Shape& p = house.out.pillars;
    // Simple terraces stand in for life on both roofs, and the windows below are left to the near
    // house.
    p.Add(TerraceFromAfar(2.5f, 1.9f), {high.MiddleX(), eave + 0.3f, high.MiddleZ()});
    p.Add(TerraceFromAfar(3, 1.5f), {a.right - 4, house.height + 0.3f, 2.8f}, 180);
    return;
  }
  for (float z : {7.2f, 9.4f})
    AddWindow(house, {0.9f, 0.62f, 0, 2}, {high.right, house.height + 0.62f, z}, 90);
  // This one sits on the face of the gable, not on the wall behind it, hence the same out.
  AddWindow(house, {1.25f, 1.15f, 0, 2}, {door, 3.5f, a.front + out});
}

}  // namespace content::houses
