// Houses below large roofs.
#include <cmath>

#include "contentbuilder/art/houses/Parts.h"

namespace content::houses {
namespace {

// Round shingles in two tones above a belt with dentils, and a sunrise between the boards of its edge.
void DressGable(House& house) {
  // Reads house.roof without a check, so AddMainRoof has to run first.
  const Roof& roof = *house.roof;
  const Area& area = house.area;
  constexpr float row = 0.36f, wide = 0.46f, low = 0.12f;
  const float middle = area.MiddleX(), half = area.Width() / 2, wall = area.front;
  // Half the width of the gable at height y. It shrinks evenly to 0 at the ridge, so shingles and
  // beam can end at the slopes.
  auto HalfAt = [&](float y) { return half * (roof.Ridge() - y) / roof.rise; };
  Shape& all = house.out.pillars;
  // A plain triangle behind the shingles shows through the gaps between their round ends. It lies
  // 0.012 before the wall and the tops of the shingles at 0.015, so the two never share a plane.
  FaceToward(all.Of("#8F668C"),
             {{middle - half, roof.eave, wall + 0.012f},
              {middle + half, roof.eave, wall + 0.012f},
              {middle, roof.Ridge(), wall + 0.012f}},
             {0, 0, 1});
  int number = 0;
  for (float y = roof.eave + low + 0.3f; y < roof.Ridge() - 0.5f; y += row) {
    // Even rows move by half a shingle, 0.23, so that joints don't line up. The free width is
    // taken at the top of the row, where the gable is narrower, less a margin of 0.1.
    const float shift = ++number % 2 ? 0 : wide / 2, free = HalfAt(y + row) - 0.1f;
    // Starts at a whole number of shingles left of the middle, so odd rows have one centred below
    // the ridge. With half = 4, floor(4 / 0.46) = 8 and x starts at -3.68.
    for (float x = shift - wide * std::floor(half / wide); x < half; x += wide) {
      // Leaves out a shingle whose outer side would pass the slope. With free = 2, the one at 1.38
      // reaches 1.61 and stays, while the one at 1.84 reaches 2.07 and goes.
      if (std::abs(x) + wide / 2 > free) continue;
      all.Of(number % 2 ? "#B48AAE" : "#A67CA2");
      std::vector<Vector3> shingle{{middle + x - wide / 2, y + row, wall + 0.015f},
                                   {middle + x + wide / 2, y + row, wall + 0.015f}};
      // Five points from 0 to 180 degrees draw the round lower end from right to left, down to y -
      // 0.11. It stands 0.05 before the wall, the top only 0.015, so it laps over the top of the
      // row below.
      for (int i = 0; i <= 4; ++i) {
        const float angle = 0.7854f * float(i);
        shingle.push_back(
            {middle + x + 0.47f * wide * std::cos(angle), y + 0.05f - 0.16f * std::sin(angle), wall + 0.05f});
      }
      FaceToward(all, shingle, {0, 0, 1});
    }
  }
  all.Of(kTrim).SoftBox({area.left, roof.eave + low - 0.12f, wall},
                        {area.right, roof.eave + low + 0.14f, wall + 0.14f}, 0.04f);
  for (float x = area.left + 0.3f; x < area.right; x += 0.5f)
    all.Box({x - 0.09f, roof.eave + low - 0.3f, wall}, {x + 0.09f, roof.eave + low - 0.1f, wall + 0.1f});
  const float edge = wall + roof.gableOverhang - 0.08f, beam = roof.Ridge() - 1.25f;
  const Vector3 sun{middle, beam, edge};
  all.Beam({middle - HalfAt(beam), beam, edge}, {middle + HalfAt(beam), beam, edge}, 0.12f, 0.16f);
  for (int ray = 1; ray < 8; ++ray) {
    // Rays end on two lines parallel to the slopes, which meet 1.2 above the sun and so 0.05 below
    // the ridge. The upright ray has reach 1.2; at 45 degrees with a slope of 1 it is 1.2 / 1.414
    // = 0.85. Rays 0 and 8 are left out, as they would lie along the beam.
    const float angle = 3.1416f * float(ray) / 8, slope = roof.rise / half,
                reach = 1.2f / (std::sin(angle) + slope * std::abs(std::cos(angle)));
    all.Beam(sun, sun + Vector3{std::cos(angle), std::sin(angle), 0} * reach, 0.06f, 0.07f);
  }
  all.Of("#F4C65A").Ball(sun + Vector3{0, 0.06f, 0.04f}, {0.26f, 0.26f, 0.08f}, 12);
  for (float side : {-1.f, 1.f}) {  // brackets carry its ends
    const Vector3 foot{middle + side * (half - 0.14f), roof.eave - 0.9f, wall};
    all.Of(kTrim).Beam(foot, foot + Vector3{0, 1, roof.gableOverhang}, 0.14f, 0.16f);
  }
}

// Round, at the front corner: it makes a castle of the house.
void AddTower(House& house) {
  constexpr float radius = kTowerRadius, high = 7.4f, eaves = radius + 0.45f, foot = radius + 0.08f,
                  ledge = radius + 0.15f;
  const Vector3 tower{house.width - 0.5f, 0, house.area.front - 0.5f};
  const int sides = house.isFar ? 8 : 16;
  // DrawVictorian reads this right after the call to find where its porch ends.
  house.tower = tower;
  house.before.push_back({tower.x - radius, tower.z, tower.x + radius, tower.z + radius});
  const Area around{tower.x - 2.3f, tower.z - 2.2f, tower.x + 3, tower.z + 3};
  house.hidden.push_back({{around.left, 0, around.back}, {around.right, high, around.front}});
  // LineValleys passes over this entry, because the main roof of this house has alongX = false and
  // it returns before its loop.
  house.smallRoofs.push_back({.area = around.Grown(2.8f), .eave = high});
  // Builds the piece in a Shape of its own, so that parts[0] is just this piece and WrapTexture
  // leaves walls and roofs drawn earlier alone.
  auto AddRound = [&](Shape& all, std::string_view material, const Profile& profile, float wide) {
    Shape round;
    round.Of(material).Lathe(tower, profile, sides);
    WrapTexture(round.parts[0], tower, wide);
    all.Add(round);
  };
  Shape &walls = house.out.walls, &roofing = house.out.roofing;
  AddRound(walls, kWall, {{radius, 0}, {radius, high}}, radius);
  walls.Of(kTrim);
  walls.Lathe(tower, Profile{{radius, high - 0.3f}, {ledge, high - 0.15f}, {ledge, high}, {0, high}}, sides);
  // A belt between the floors, whose windows start from 0 and 3.1.
  walls.Lathe(tower, Profile{{radius, 2.95f}, {foot, 2.95f}, {foot, 3.2f}, {radius, 3.2f}}, sides);
  // kLawn is below zero: the base starts there and its profile is -kLawn high, so it ends at 0,
  // where the wall begins.
  house.out.pillars.Of(kFieldStone)
      .Lathe(tower + Vector3{0, kLawn, 0}, Profile{{foot, 0}, {foot, -kLawn}}, sides);
  AddRound(roofing, kRoof, {{eaves, high - 0.05f}, {radius * 0.55f, high + 1.9f}, {0, high + 3.6f}}, eaves);
  roofing.Of(kTrim).Lathe(tower, Profile{{0, high - 0.02f}, {eaves, high - 0.05f}}, sides);
  roofing.Of("#E9B949").Ball(tower + Vector3{0, high + 3.7f, 0}, {0.14f, 0.2f, 0.14f}, 6);
  for (float floor : {0.f, 3.1f})
    for (float turn : {-16.f, 34.f, 84.f}) {
      // A wall of 16 flat sides is nearest to its axis in the middle of a side, at cos(11.25°) =
      // 0.981 of the radius. At 0.985 the windows stay close to it instead of floating on the full
      // circle.
      const Vector3 out = engine::Quaternion::FromEuler({0, turn, 0}) * Vector3{0, 0, radius * 0.985f};
      AddWindow(house, {0.85f, 1.5f, 0.9f, 1}, tower + out + Vector3{0, floor, 0}, turn);
    }
  if (house.isFar) return;
  Shape bracket;  // below its roof
  bracket.Of(kTrim).Box({-0.07f, high - 0.62f, radius - 0.05f}, {0.07f, high - 0.3f, radius + 0.14f});
  // The bracket is modelled at the wall towards +z and then turned about the tower's axis. Half a
  // step is added, so with 16 sides they stand at 11.25, 33.75 degrees and so on.
  for (int i = 0; i < sides; ++i) walls.Add(bracket, tower, 360 * (float(i) + 0.5f) / float(sides));
}

// Runs round the corner, narrow and high enough to show doors and windows.
void AddCornerPorch(House& house) {
  // The roof meets the wall at 3.45, just below the upper windows of DrawFarmhouse, whose sills
  // are at 3.65. Change both together.
  constexpr float deep = 1.6f, eave = 2.65f, back = 4, post = 8.2f, low = eave + 0.3f, high = 3.45f,
                  out = 0.25f;
  const Area& area = house.area;
  // The 0.3 equals the inset of posts in AddPorch. Its last post therefore stands at (line, front
  // - 0.3) and serves as the corner post, so only the two posts further back are added here.
  const float side = area.right + deep, front = area.front + deep, line = side - 0.3f,
              left = area.left - 0.3f;
  AddPorch(house, {area.left, area.front, side, front}, eave);
  Shape& p = house.out.pillars;
  p.Of(kFieldStone).Box({area.right, kLawn, back}, {side - 0.1f, -0.12f, area.front});
  if (!house.isFar)
    LayStones(p, {side - 0.1f, kLawn, back}, {0, 0, area.front - back}, -kLawn - 0.12f, {1, 0, 0});
  p.Of(kPorchFloor).Box({area.right, -0.12f, back}, {side, 0, area.front});
  for (float z : {back + 0.3f, post}) AddPost(house, {line, 0, z}, eave);
  AddRailing(house, {line, 0, back + 0.3f}, {line, 0, post});
  AddRailing(house, {line, 0, post}, {line, 0, front - 0.3f});
  // Has the same section as the front beam of AddPorch, 0.13 to both sides of the posts and from
  // eave - 0.02 to eave + 0.22, and ends on its centre line, so the two join at the corner.
  p.Of(kTrim).Box({side - 0.43f, eave - 0.02f, back}, {side - 0.17f, eave + 0.22f, front - 0.3f});
  auto Slope = [&](const std::vector<Vector3>& corners, const std::vector<bool>& free) {
    if (house.isFar)
      Slab(house.out.roofing, corners, 0.14f, kRoof, kTrim);
    else
      ThickRoof(house.out.roofing, corners, free);
  };
  // Both slopes use these same two points, so they meet along the hip without a gap.
  const Vector3 corner{side + out, low, front + out}, inner{area.right, high, area.front};
  // The flags go with the edges in the order of the corners: the eaves and the open end are true,
  // the hip and the edge at the wall false. Reordering corners means reordering flags.
  Slope({{left, low, front + out}, corner, inner, {left, high, area.front}}, {true, false, false, true});
  Slope({corner, {side + out, low, back - 0.2f}, {area.right, high, back - 0.2f}, inner},
        {true, true, false, false});
}

}  // namespace

// The main roof comes first, since AddGable, AddDormer and others read house.roof.
void DrawCraftsman(House& house) {
  AddMainRoof(house, {.rise = 2.6f, .overhang = 0.8f, .gableOverhang = 0.7f, .gable = kWall});
  const Area porch{0.75f, house.area.front, 6.95f, house.area.front + 2.5f};
  house.perch = {porch.MiddleX(), 5, porch.front - 1};
  // An eave of 0 asks AddGable to work out the height from the edge of the main roof, so that the
  // lower edges of both roofs line up. The porch and window below need the height it returns.
  const float eave = AddGable(house, {.area = {porch.left, 9, porch.right, porch.front},
                                      .eave = 0,
                                      .rise = 1.75f,
                                      .alongX = false,
                                      .overhang = 0.45f,
                                      .gableOverhang = 0.45f,
                                      .gable = kWall});  // in the sun, where one sees new paint first
  // The beam of a porch ends 0.22 above the eave passed in, so 0.2 less puts its top just 0.02
  // into the gable.
  AddPorch(house, porch, eave - 0.2f);
  AddWindow(house, kGableWindow, {porch.MiddleX(), eave + 0.4f, porch.front});
  AddDormer(house, {8.7f, 3.9f, 11.2f}, 2.3f);
  AddBrickChimney(house, {house.area.right - 1.2f, 3, 4.2f}, 3.9f);
}

// Low and long, with a chimney of field stones at its end.
void DrawRanch(House& house) {
  const Area& area = house.area;
  // A hipped roof has no gable ends, so AddMainRoof leaves out the windows there.
  AddMainRoof(house, {.rise = 2.1f, .overhang = 0.9f, .isHipped = true});
  house.perch = {8.1f, 4.8f, area.front};
  AddStoneChimney(house, {area.right, 5.2f, area.right + 0.6f, 6.8f}, 5.6f);
  const Area porch{house.door.x - 1.9f, area.front, area.right, area.front + 1.8f},
      bay{6, area.front, 10.2f, area.front + 1.2f};
  const float eave = AddGable(house, {.area = {porch.left, 9.5f, porch.right, porch.front},
                                      .eave = 0,
                                      .rise = 0.64f,  // so that the ridge beside it goes on to its corner
                                      .alongX = false,
                                      .overhang = 0.35f,
                                      .gableOverhang = 0.4f});
  AddPorch(house, porch, eave - 0.2f, false);
  // AddGable runs first, as an argument, and the bay gets the height of the eaves that it returns.
  AddBay(house, bay,
         AddGable(house, {.area = {bay.left, 8, bay.right, bay.front},
                          .eave = 0,
                          .rise = 1.6f,
                          .alongX = false,
                          .overhang = 0.45f,
                          .gableOverhang = 0.4f}));
  AddWindow(house, {2.7f, 1.75f, 1, 3}, {bay.MiddleX(), 0, bay.front});
}

// A room with a gable of its own rests on the columns of the porch.
void DrawColonial(House& house) {
  constexpr float floor = 2.86f, band = 0.16f, half = 2;
  const float door = house.door.x, front = house.area.front, top = house.height;
  AddMainRoof(house, {.rise = 2.9f, .overhang = 0.45f, .gableOverhang = 0.3f, .gable = kWall});
  const Area porch{door - half, front, door + half, front + 2},
      room{porch.left, 7.5f, porch.right, porch.front};
  // The beam on the columns ends at 2.86 - 0.22 + 0.22 = 2.86, exactly where the room's floor
  // begins.
  AddPorch(house, porch, floor - 0.22f, false);
  house.hidden.push_back({{room.left, 3, houseDepth}, {room.right, top, room.front}});
  Shape& walls = house.out.walls;
  // Starts 0.4 behind the front wall so that no gap shows between them. The room's area goes back
  // to 7.5 only for its gable, which has to run into the main roof.
  walls.Of(kWall).Box({room.left, floor, front - 0.4f}, {room.right, top, room.front});
  AddBlock(house, walls.Of(kTrim), {room.left - 0.1f, floor - 0.04f, front},
           {room.right + 0.1f, floor + band, room.front + 0.1f}, 0.03f);
  AddCornerBoards(house, room, floor + band, top);
  AddGable(
      house,
      {.area = room, .eave = 0, .rise = 1.75f, .alongX = false, .overhang = 0.4f, .gableOverhang = 0.4f});
  AddWindow(house, {2.3f, 1.75f, 3.75f, 3}, {door, 0, room.front});
  AddWindow(house, {0.8f, 0.54f, 0, 2}, {door, top + 0.3f, room.front});
  // Halfway between the room and the ends of the house. With the door at 6 and a width of 12, the
  // room spans 4 to 8 and the dormers stand at 2 and 10.
  for (float x : {room.left / 2, (room.right + house.width) / 2})
    AddDormer(house, {x, 6.7f, 11.1f}, house.isFar ? 1.6f : 1.9f);
  for (float x : {0.7f, house.width - 0.7f}) AddBrickChimney(house, {x, 7, 6}, 3.2f);
}

// The tower has to come before the porch, which ends 0.1 past its leftmost point. As the main roof
// turns its gable to the front, AddMainRoof adds no windows, and the one in the gable is placed
// here.
void DrawVictorian(House& house) {
  const Area& area = house.area;
  AddMainRoof(house, {.rise = 4, .alongX = false, .overhang = 0.4f, .gableOverhang = 0.45f});
  AddWindow(house, kGableWindow, {house.width / 2 - 0.9f, 6.7f, area.front});
  AddTower(house);
  const Area porch{area.left, area.front, house.tower->x - kTowerRadius + 0.1f, area.front + 2};
  AddPorch(house, porch, 2.5f);
  LeanRoof(house.out.roofing, {.area = porch,
                               .eave = 2.68f,
                               .rise = 0.75f,
                               .overhang = 0.3f,
                               .gableOverhang = 0.15f,
                               .isThick = !house.isFar});
  AddBrickChimney(house, {1.6f, 7, 3.4f}, 3.6f);
  if (house.isFar) return;
  DressGable(house);
  for (float x = porch.left + 0.45f; x < porch.right - 0.3f; x += 0.3f)
    house.out.pillars.Of(kTrim).Ball({x, 2.45f, porch.front - 0.3f}, {0.12f, 0.12f, 0.04f}, 6);
}

void DrawFarmhouse(House& house) {
  AddMainRoof(house, {.rise = 2.7f, .gable = kWall});
  // Two wings of 4.6 each, from 1.7 to 6.3 and from 8.7 to 13.3. The chimney at 7.5 stands midway
  // between them.
  for (float x : {4.f, 11.f}) {
    const Area wing{x - 2.3f, 6, x + 2.3f, house.area.front + 0.35f};
    // Only the upper floor steps out, by 0.35. The box is 0.4 deep, so it reaches 0.05 into the
    // main wall.
    house.out.walls.Of(kWall).Box({wing.left, 3, wing.front - 0.4f}, {wing.right, 6, wing.front});
    house.hidden.push_back({{wing.left, 3, houseDepth}, {wing.right, 6, wing.front}});
    AddCornerBoards(house, wing, 3, 6);
    AddGable(
        house,
        {.area = wing, .eave = 0, .rise = 2.3f, .alongX = false, .overhang = 0.4f, .gableOverhang = 0.4f});
    AddWindow(house, kGableWindow, {x, 6.35f, wing.front});
    AddWindow(house, {2.1f, 1.75f, 3.65f, 2}, {x, 0, wing.front});
  }
  house.hasSidePorch = true;
  AddCornerPorch(house);
  AddBrickChimney(house, {7.5f, 6.5f, 5}, 3.4f);
}

// Two curved roofs, one over the other, and a veranda below the wide eaves.
void DrawMachiya(House& house) {
  // Draws its roofs without AddMainRoof and so doesn't set house.roof. LineValleys and LightRidge
  // return when it is empty; AddGable and AddDormer need it and can't be used here.
  constexpr std::string_view edge = "#3E4B58";
  constexpr Opening lattice{1.6f, 0.7f, 0, 3};
  const Area &area = house.area, loft = area.Grown(-3.3f);
  // Heights of the loft have to fit together: a lattice of 0.7 on a sill at 1.7 ends at 2.4, which
  // leaves 0.3 below the upper eaves at 2.7.
  const float foot = house.height + 0.6f, sill = house.height + 1.7f, eave = house.height + 2.7f;
  Shape& roofing = house.out.roofing;
  CurvedRoof(roofing,
             {.area = area, .eave = house.height + 0.1f, .rise = 2.6f, .overhang = 1.7f, .trim = edge},
             house.isFar);
  house.out.walls.Of(kWall).Box({loft.left, foot, loft.back}, {loft.right, eave, loft.front});
  CurvedRoof(roofing, {.area = loft, .eave = eave, .rise = 1.9f, .overhang = 1.1f, .trim = edge},
             house.isFar);
  for (float share : {0.2f, 0.5f, 0.8f}) {
    const float x = loft.left + loft.Width() * share;
    AddWindow(house, lattice, {x, sill, loft.front});
    AddWindow(house, lattice, {x, sill, loft.back}, 180);
  }
  // The upper roof rises 1.9 above its eaves, so this is 0.4 over its ridge.
  house.perch = {loft.MiddleX(), eave + 2.3f, loft.MiddleZ()};
  AddPorch(house, {area.left + 0.3f, area.front, area.right + 0.35f, area.front + 1.6f}, 2.45f);
  for (float side : {-1.1f, 1.1f})  // lanterns
    house.out.pillars.Of(house.style.accent)
        .Ball({house.door.x + side, 2, area.front + 0.45f}, {0.2f, 0.26f, 0.2f}, 10);
}

}  // namespace content::houses
