// Houses of bricks and of clay, with flat roofs on which people live too.
#include <algorithm>
#include <cmath>

#include "contentbuilder/art/HouseParts.h"
#include "contentbuilder/art/Noise.h"
#include "contentbuilder/art/Plants.h"
#include "contentbuilder/art/Snow.h"

namespace content::exteriors {
namespace {

// A frieze below the cornice, a pier between the windows, and corners.
void AddBrickwork(House& house) {
  // The brick trim stands 0.12 out from the wall. The pier takes x from 4.5 to 5.1, whatever the
  // width of the house, so moving an awning or a window near there means moving it too.
  constexpr float out = 0.12f, frieze = 0.6f, pier = 4.5f, pierWide = 0.6f;  // clear of both awnings
  // Corners are measured from the grown area, so `out` is added once more: the stones then cover
  // exactly `style.corner` of the wall itself.
  const float top = house.height, wide = house.style.corner + out;
  const Area a = house.area.Grown(out);
  Shape& brick = house.out.walls;
  brick.Of(house.style.trim).Box({a.left, top, a.back}, {a.right, top + frieze, a.front});
  brick.Box({pier, 0, house.area.front}, {pier + pierWide, top, a.front});
  // A house far away keeps the plain frieze and pier, which still give it its outline, and goes
  // without each single brick.
  if (house.isFar) return;
  // Blocks 0.28 wide stand every 0.75, which leaves gaps of 0.47. They start at the frieze's face
  // and reach another 0.12 beyond it.
  for (float x = 0.5f; x < house.width; x += 0.75f)
    brick.Of("#F2C9A4").SoftBox({x - 0.14f, top + 0.16f, a.front},
                                {x + 0.14f, top + 0.46f, house.area.front + 0.24f}, 0.03f);
  LayStones(brick, a, top, top + frieze, kBricks);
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
  // Half an ellipse of eleven points from the right end over the top to the left one; the prism
  // closes it with a straight edge along the sill. `wide` is half its width, `tall` its full
  // height.
  auto Arch = [&](std::string_view color, float wide, float tall, float from, float to) {
    std::vector<Vector2> outline;
    for (int i = 0; i <= 10; ++i) {
      const float angle = 3.1416f * float(i) / 10;
      outline.push_back({middle + wide * std::cos(angle), sill + tall * std::sin(angle)});
    }
    s.Of(color).Prism(outline, from, to);
  };
  // The larger arch lies behind and the smaller one comes 0.05 further forward, so that a rim
  // about 0.3 wide stays visible around it.
  Arch(kTrim, 2.6f, 1.7f, face - 0.36f, face + 0.05f);
  Arch(house.style.trim, 2.3f, 1.42f, face, face + 0.1f);
  // The top of the larger arch, about halfway through its thickness.
  house.perch = {middle, sill + 1.7f, face - 0.15f};
  const Vector3 anchor{middle, sill + 0.2f, face + 0.13f};
  // Both ends are given from the foot of the anchor, so the whole of it moves with that one point.
  auto Bar = [&](const Vector3& from, const Vector3& to, float wide) {
    s.Beam(anchor + from, anchor + to, wide, 0.06f);
  };
  s.Of("#FFF1DA");
  Bar({}, {0, 0.85f, 0}, 0.13f);
  Bar({-0.3f, 0.66f, 0}, {0.3f, 0.66f, 0}, 0.12f);
  for (float side : {-1.f, 1.f}) {
    Bar({}, {side * 0.36f, 0.12f, 0}, 0.13f);
    // Starts at 0.34, a little before the bar above ends at 0.36, so that no gap opens at the
    // bend.
    Bar({side * 0.34f, 0.1f, 0}, {side * 0.52f, 0.42f, 0}, 0.13f);
  }
  s.Ball(anchor + Vector3{0, 0.95f, 0}, {0.14f, 0.14f, 0.04f}, 8);
}

// Below its own awning.
void AddStoop(House& house) {
  constexpr float half = 1.2f, deep = 1.5f;
  const float door = house.door.x, wall = house.area.front, front = wall + deep;
  Shape& p = house.out.pillars;
  // The floor of the house is at height 0 and `kLawn` lies below it, which is why the steps get
  // `-kLawn` as the height to climb.
  p.Of(kStepStone).Box({door - half, kLawn, wall}, {door + half, 0, front});
  house.before.push_back({door - half, wall, door + half, front});
  Steps(p, {door, 0, front}, 1.7f, -kLawn, kStepStone);
  house.stepsEnd = wall + 2.1f;
  AddAwning(house, {door, 2.95f, wall}, 0, 2.5f);
}

// Repeats the measures of AddStoop, and must follow when they change: 1.2 is half the stoop's
// width, and the railings end at 1.45, just within its depth of 1.5.
void FurnishStoop(House& house) {
  const float door = house.door.x, wall = house.area.front;
  Shape& p = house.out.pillars;
  for (float side : {-1.2f, 1.2f}) {
    Railing(p, {door + side, 0, wall + 0.1f}, {door + side, 0, wall + 1.45f}, "#3B3F43", false);
    p.Add(PottedPlant(side > 0 ? 9 : 5, 1), {door + 0.72f * side, 0, wall + 0.42f}, 0, 0.85f);
  }
}

// Round tiles lie over the top of a wall, out to its other side.
void TileWall(House& house, const Vector3& from, const Vector3& to, const Vector3& out) {
  // `out` has to be level and of length 1, and `from` and `to` must differ, as the direction of
  // the wall comes from them. Tiles start 0.3 inside the line, reach 0.62 beyond it and drop by
  // 0.34 there.
  constexpr float wide = 0.49f, over = 0.62f, falls = 0.34f, inside = 0.3f;
  const Vector3 low = out * over - Vector3{0, falls, 0};
  // From afar, one sloping face stands for all the tiles, with the same inner and outer edges.
  if (house.isFar) {
    FaceToward(house.out.roofing.Of(kRoof), {from - out * inside, to - out * inside, to + low, from + low},
               Vector3::Up());
    return;
  }
  const Vector3 along = (to - from).Normalized(), under{0, -0.12f, 0};
  // Rounds to whole tiles and then stretches them to fit: 3 long gives 6 tiles of 0.5 each. Even
  // the shortest wall gets one.
  const int tiles = std::max(1, int((to - from).Length() / wide + 0.5f));
  // Closes the tiles from below, where one looks up at them from the ground.
  FaceToward(house.out.roofing.Of(kTrim), {from + under, to + under, to + low + under, from + low + under},
             -Vector3::Up());
  const Vector3 edge = low - out * 0.1f - Vector3{0, 0.18f, 0};
  house.out.roofing.Beam(from + edge, to + edge, 0.12f, 0.26f);
  // One cushion for five tiles, at the middle of them. With 6 tiles the second would lie at 7.5 /
  // 6, past the end, so its share is held at 1.
  for (int i = 0; i < tiles; i += 5) {  // snow lies in cushions on them
    const float share = (float(i) + 2.5f) / float(tiles),
                size = 0.85f + 0.3f * Noise::Random(unsigned(i), 12);
    const Vector3 at = engine::Lerp(from, to, std::min(share, 1.f)) + Vector3{0, 0.06f, 0},
                  half{std::abs(along.x) * 1.4f + std::abs(out.x) * 0.36f, 0.27f * size,
                       std::abs(along.z) * 1.4f + std::abs(out.z) * 0.36f};
    house.out.ice.Of(kSnow).Ball(at, half, 10);
  }
  for (int i = 0; i < tiles; ++i) {
    const Vector3 at = from + along * ((float(i) + 0.5f) * (to - from).Length() / float(tiles));
    RidgeCap(house.out.roofing, at - out * inside, at + low);
  }
}

// Above the door, where a bell once called everybody to eat.
void AddBellGable(House& house, const Vector3& foot) {
  constexpr float half = 1.45f, shoulder = 0.55f, thick = 0.5f;
  // Straight sides from `low` up to `high`, and half a circle on them, so the top is at `high +
  // wide`: 0.5 + 1.45 = 1.95 above the foot for the clay. Depths count from the foot's front.
  auto Arch = [&](Shape& all, float wide, float low, float high, float from, float to) {
    std::vector<Vector2> outline{{foot.x + wide, foot.y + low}};
    const int steps = house.isFar ? 4 : 12;
    for (int i = 0; i <= steps; ++i) {
      const float angle = 3.1416f * float(i) / float(steps);
      outline.push_back({foot.x + wide * std::cos(angle), foot.y + high + wide * std::sin(angle)});
    }
    outline.push_back({foot.x - wide, foot.y + low});
    all.Prism(outline, foot.z + from, foot.z + to);
  };
  Shape& w = house.out.walls;
  // Goes 0.6 below the foot, into the parapet, so that the gable doesn't seem to float.
  w.Of(kWall).Box(foot + Vector3{-half - shoulder, -0.6f, -thick}, foot + Vector3{half + shoulder, 0.45f, 0});
  Arch(w.Of(kWall), half, 0, 0.5f, -thick, 0);
  // Larger by 0.14 but set back by 0.12, so it shows only as an edge around the clay.
  Arch(w.Of(kTrim), half + 0.14f, 0.42f, 0.5f, -thick - 0.08f, -0.12f);
  Arch(w.Of("#2C8F8A"), 0.78f, 0.1f, 0.55f, -0.1f, 0.02f);
  if (house.isFar) return;
  for (float side : {-1.f, 1.f})
    w.Of(kTrim).SoftBox(foot + Vector3{side * (half + 0.35f) - 0.42f, 0.42f, -thick - 0.08f},
                        foot + Vector3{side * (half + 0.35f) + 0.42f, 0.58f, 0.08f}, 0.04f);
  const Vector3 bell = foot + Vector3{0, 0.22f, 0.16f};
  w.Of("#8A5A3C").Box(bell + Vector3{-0.7f, 0.76f, -0.14f}, bell + Vector3{0.7f, 0.9f, 0.06f});
  w.Of("#F2B63A").Lathe(
      bell, Profile{{0.46f, 0}, {0.4f, 0.1f}, {0.28f, 0.28f}, {0.25f, 0.56f}, {0.14f, 0.7f}, {0, 0.74f}}, 14);
  // Hangs at the bell's mouth, half of it below the rim.
  w.Of("#8A5A3C").Ball(bell, {0.1f, 0.12f, 0.1f}, 7);
}

// A soft parapet around a roof, whose lower edge lies behind the wall.
void AddClayTop(House& house, const Area& a, float eave) {
  constexpr float rim = kParapet, wide = 0.35f, hidden = 0.15f;
  Shape& w = house.out.walls;
  w.Of(kWall);
  // All four sides run the full length and overlap in the corners, which leaves no notch there.
  for (const Area& side : {Area{a.left, a.back, a.right, a.back + wide},
                           {a.left, a.front - wide, a.right, a.front},
                           {a.left, a.back, a.left + wide, a.front},
                           {a.right - wide, a.back, a.right, a.front}})
    AddBlock(house, w, {side.left, eave - hidden, side.back}, {side.right, eave + rim, side.front}, 0.1f);
  // The overhang is negative: the roof ends 0.1 inside the area, within the parapet's thickness of
  // 0.35, where its edge can't be seen.
  FlatRoof(house.out.roofing, {.area = a, .eave = eave, .overhang = -0.1f}, 0);
}

// At the corners of a wall's tiles.
void CapCorners(House& house, const Area& a, float height) {
  // Only the two front corners get a cap. It runs outward at a slant over the joint where the
  // front tiles meet those of the side.
  for (const auto& [x, side] : {std::pair{a.right, 1.f}, {a.left, -1.f}}) {
    const Vector3 at{x, height + 0.06f, a.front};
    RidgeCap(house.out.roofing, at - Vector3{side * 0.2f, 0, 0.2f},
             at + Vector3{side * 0.66f, -0.34f, 0.66f});
  }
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
  if (!house.isFar) FurnishStoop(house);
}

// Thick walls of clay with a crown of round tiles, and a second roof to live on.
void DrawAdobe(House& house) {
  // `bell` is half the gap in the upper tiles, and equals half the gable with its shoulders, 1.45
  // + 0.55. They have to change together.
  constexpr float tower = 1.3f, bell = 2;
  const float door = house.door.x, eave = house.height + tower, low = house.height + kParapet + 0.1f,
              top = low + tower;
  const Area &a = house.area, high{door - 3.4f, 5.5f, door + 3.4f, a.front};
  house.eave = 0;
  house.out.walls.Of(kWall).Box({high.left, house.height, high.back}, {high.right, eave, high.front});
  AddClayTop(house, a, house.height);
  AddClayTop(house, high, eave);
  // The sides run 0.5 past the front, just as the front tiles run 0.5 past the sides, so both meet
  // at the corner that CapCorners covers.
  auto TileSides = [&](const Area& wall, float height) {
    const float back = wall.back - 0.3f, front = wall.front + 0.5f;
    TileWall(house, {wall.right, height, front}, {wall.right, height, back}, Vector3::Right());
    TileWall(house, {wall.left, height, back}, {wall.left, height, front}, -Vector3::Right());
  };
  // The upper storey shares its front with the house, so these tiles also run across below it, as
  // a band.
  TileWall(house, {a.left - 0.5f, low, a.front}, {a.right + 0.5f, low, a.front}, Vector3::Forward());
  TileSides(a, low);
  if (!house.isFar) {  // in towns people sit up there
    TileWall(house, {high.left - 0.5f, top, high.front}, {door - bell, top, high.front}, Vector3::Forward());
    TileWall(house, {door + bell, top, high.front}, {high.right + 0.5f, top, high.front}, Vector3::Forward());
    TileSides(high, top);
    CapCorners(house, a, low);
    CapCorners(house, high, top);
  }
  house.perch = {a.left + 1.6f, low + 0.15f, a.front - 0.1f};
  AddBellGable(house, {door, top - 0.1f, high.front + 0.06f});
  const Area porch{door - 2.6f, a.front, door + 2.6f, a.front + 2.2f};
  AddPorch(house, porch, 2.3f, false);
  LeanRoof(house.out.roofing, {.area = porch,
                               .eave = 2.42f,
                               .rise = 0.6f,
                               .overhang = 0.3f,
                               .gableOverhang = 0.2f,
                               .isThick = !house.isFar});
  if (house.isFar) {
    Shape& p = house.out.pillars;
    p.Add(TerraceFromAfar(2.5f, 1.9f), {high.MiddleX(), eave + 0.3f, high.MiddleZ()});
    p.Add(TerraceFromAfar(3, 1.5f), {a.right - 4, house.height + 0.3f, 2.8f}, 180);
    return;
  }
  // At fixed depths in the right wall of the upper storey, which starts at 5.5: the house has to
  // reach well past 9.4 for both to fit.
  for (float z : {7.2f, 9.4f})
    AddWindow(house, {0.9f, 0.62f, 0, 2}, {high.right, house.height + 0.62f, z}, 90);
}

}  // namespace content::exteriors
