// Five roofs of a pagoda above a garden, and the red gate before it.
#include <algorithm>
#include <array>
#include <cmath>
#include <span>
#include <tuple>

#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/landmarks/Monuments.h"
#include "contentbuilder/art/landmarks/Parts.h"
#include "contentbuilder/art/shapes/Snow.h"

namespace content::landmarks {
namespace {

constexpr Vector3 kPagoda{-4, 0, -1};
// The building and its snow both count on this number, so that they keep the same roofs.
constexpr int kPagodaFloors = 5;
constexpr float kPagodaWall = 1.7f;   // higher than its eaves hide from above
constexpr Vector3 kGate{7, 0, 5.4f};  // where it hides nothing of the pagoda

// Half the width of a storey, from 2.3 at the bottom to 1.3 on the fifth.
float PagodaWalls(int floor) {
  return 2.3f - 0.25f * float(floor);
}

// The first floor lies at 0.6, on top of the stone base. Storeys are 2.4 apart but their walls
// only 1.7 high, and the roof fills the rest.
float PagodaFloor(int floor) {
  return 0.6f + 2.4f * float(floor);
}

// A point of the side that looks to +z: across from -1 to 1, and up from the eaves, which swing up at their
// ends.
Vector3 OnPagodaRoof(int floor, float across, float up) {
  // As z equals wide, points at across -1 and 1 lie on the diagonals, where the four turned sides
  // meet. On the first floor the eave is 2.2 high in its middle and 2.75 at the corners.
  const float wide = engine::Lerp(PagodaWalls(floor) + 0.95f, 0.1f, up), ends = across * across * (1 - up);
  return {across * wide,
          PagodaFloor(floor) + kPagodaWall - 0.1f + up * (0.5f + 0.5f * up) + 0.55f * ends * ends, wide};
}

constexpr int kTileRows = 10;
// Turns the edge of a strip into a share across: 0 gives -1, 5 gives 0 and 10 gives 1.
constexpr float AcrossAt(int row) {
  return 2 * float(row) / kTileRows - 1;
}

// Makes one side around the axis and repeats it in four turns.
Shape PagodaRoof(int floor) {
  constexpr std::string_view tiles = "#B5492F", ribs = "#D9694A";
  Shape side;
  auto At = [&](int row, float up) { return OnPagodaRoof(floor, AcrossAt(row), up); };
  const Vector3 edge{0, -0.22f, 0}, out{0, 2, 1};
  for (int row = 0; row < kTileRows; ++row) {
    side.Of(row % 2 ? ribs : tiles);
    // The roof sags between eave and top, so each strip is bent once, at 0.45.
    FaceToward(side, {At(row, 0), At(row + 1, 0), At(row + 1, 0.45f), At(row, 0.45f)}, out);
    FaceToward(side, {At(row, 0.45f), At(row + 1, 0.45f), At(row + 1, 1), At(row, 1)}, out);
    side.Of(kGold);
    FaceToward(side, {At(row, 0), At(row + 1, 0), At(row + 1, 0) + edge, At(row, 0) + edge}, {0, 0, 1});
  }
  const Vector3 inner{0, PagodaFloor(floor) + kPagodaWall, 0};
  // Closes the underside with two triangles, from the corners and the middle of the eave to a
  // point on the axis.
  for (int half : {0, kTileRows / 2})
    FaceToward(side.Of("#B5402F"), {At(half, 0) + edge, At(half + kTileRows / 2, 0) + edge, inner},
               {0, -1, 0});
  // Only one hip is drawn here, since the next turn brings the one at the other end.
  side.Of(kGold).Beam(At(0, 0.45f), At(0, 0), 0.22f, 0.16f);
  side.Ball(At(0, 0), {0.2f, 0.2f, 0.2f}, 7);
  Shape roof;
  for (float turn : {0.f, 90.f, 180.f, 270.f}) roof.Add(side, {}, turn);
  return roof;
}

// As wide as this to both sides, and as bright in the shade as in the sun.
Shape PaperWall(float half) {
  // Bright at the foot and darker at the top.
  const Color bright = *Color::Parse("#FFD873"), dusk = *Color::Parse("#FFA544");
  Shape wall;
  wall.Of(bright);
  FaceToward(wall,
             {{-half, 0, 0}, {half, 0, 0}, {half, kPagodaWall - 0.1f, 0}, {-half, kPagodaWall - 0.1f, 0}},
             {0, 0, 1});
  // At this point the first part holds nothing but the paper. The wooden bars come afterwards and
  // so keep their own colour and normals.
  for (Vertex& corner : wall.parts[0].corners)
    corner.color = corner.position.y > 1 ? dusk : bright, corner.normal = Vector3::Up();
  for (float x : {-half / 3, half / 3})
    wall.Of("#8E3A26").Box({x - 0.03f, 0, 0}, {x + 0.03f, kPagodaWall - 0.1f, 0.03f});
  return wall;
}

// Draws walls, posts, paper and roof of one storey from its number alone, so that they fit each
// other.
void AddFloor(Shape& s, int floor) {
  constexpr std::string_view wood = "#B5402F", plaster = "#FFF6E6";
  const Vector3& at = kPagoda;
  const float half = PagodaWalls(floor), y = PagodaFloor(floor);
  s.Of(plaster).Box(at + Vector3{-half, y, -half}, at + Vector3{half, y + kPagodaWall, half});
  for (float x : {-half, 0.f, half})
    for (float z : {-half, half})
      s.Of(wood).Box(at + Vector3{x - 0.15f, y, z - 0.15f},
                     at + Vector3{x + 0.15f, y + kPagodaWall, z + 0.15f});
  s.Box(at + Vector3{-half - 0.12f, y, -half - 0.12f}, at + Vector3{half + 0.12f, y + 0.25f, half + 0.12f});
  // Two sheets on each side leave room for the middle post: on the first floor they run from 0.1
  // to 2.2 on either side of it. At 0.14 they lie before the plaster but just behind the face of
  // the posts.
  for (float turn : {0.f, 90.f, 180.f, 270.f})  // lamps shine through walls of paper
    for (float side : {-0.5f, 0.5f})
      s.Add(PaperWall(0.5f * half - 0.1f),
            at + Vector3{0, y, 0} +
                engine::Quaternion::FromEuler({0, turn, 0}) * Vector3{side * half, 0, half + 0.14f},
            turn);
  s.Add(PagodaRoof(floor), at);
  Shape lantern;
  // Hangs 0.75 below the eave, near a corner. AddLit works on a copy, so one lantern serves all
  // four turns.
  lantern.Of("#FF8A4A").Ball(OnPagodaRoof(floor, 0.94f, 0) - Vector3{0, 0.75f, 0}, {0.24f, 0.3f, 0.24f}, 7);
  for (float turn : {0.f, 90.f, 180.f, 270.f}) AddLit(s, lantern, at, turn);
}

// Raked gravel around three rocks.
void AddRocks(Shape& s) {
  // Its height is that of the lawn's top.
  constexpr Vector3 garden{3.2f, 0.06f, 0.6f};
  // A round profile, stretched by 1.35 along x.
  auto Oval = [&](std::string_view color, std::span<const Vector2> profile) {
    Shape round;
    round.Of(color).Lathe({}, profile, 24);
    s.Add(round, engine::Placement(garden, {}, {1.35f, 1, 1}));
  };
  Oval("#B9B2A4", std::array<Vector2, 2>{{{2.75f, 0}, {2.6f, 0.09f}}});
  Oval("#F4ECDC", std::array<Vector2, 2>{{{2.6f, 0.07f}, {0, 0.07f}}});
  // The furrows lie at 0.085, above the gravel at 0.07 and below the border's 0.09, so they show
  // without sharing a plane.
  for (float ring : {0.9f, 1.4f, 1.9f, 2.35f})
    Oval("#DCCFB6", std::array<Vector2, 2>{{{ring, 0.085f}, {ring - 0.12f, 0.085f}}});
  for (const auto& [x, z, size] :
       {std::tuple{-0.4f, 0.1f, 0.62f}, {0.42f, -0.25f, 0.42f}, {0.35f, 0.45f, 0.3f}})
    s.Of("#8E979C").Ball(garden + Vector3{x, 0.05f, z}, {size, size * 0.95f, size * 0.8f}, 8);
}

void AddGate(Shape& s) {
  constexpr std::string_view red = "#E4472F";
  s.Of(red);
  for (float x : {-2.2f, 2.2f}) s.Cylinder(kGate + Vector3{x, 0, 0}, 0.32f, 5, 8);
  s.Box(kGate + Vector3{-2.9f, 3.3f, -0.18f}, kGate + Vector3{2.9f, 3.75f, 0.18f});
  // Level in the middle, with both ends rising by 0.6.
  constexpr std::array<Vector2, 4> lintel = {{{-3.9f, 5.8f}, {-2.1f, 5.2f}, {2.1f, 5.2f}, {3.9f, 5.8f}}};
  for (size_t i = 0; i < 3; ++i) {
    const Vector3 from = kGate + Vector3{lintel[i].x, lintel[i].y, 0},
                  to = kGate + Vector3{lintel[i + 1].x, lintel[i + 1].y, 0}, up{0, 0.32f, 0};
    // The colour is set anew for each stretch, because the dark cover changes it.
    s.Of(red).Beam(from, to, 0.6f, 0.44f);
    s.Of("#3E4A56").Beam(from + up, to + up, 0.84f, 0.2f);
  }
}

}  // namespace

Shape PagodaInGarden() {
  Shape s;
  Lawn(s, 20, 14, "#8DB564");
  // Its top at 0.6 has to agree with PagodaFloor(0).
  s.Of(kStone).Box(kPagoda + Vector3{-3.2f, 0, -3.2f}, kPagoda + Vector3{3.2f, 0.6f, 3.2f});
  for (int floor = 0; floor < kPagodaFloors; ++floor) AddFloor(s, floor);
  // Starts inside the last roof, which ends at 12.8, and reaches 14.8.
  s.Of(kGold).Cylinder(kPagoda + Vector3{0, 12.4f, 0}, 0.12f, 2.4f, 6);
  for (float y : {13.1f, 13.7f, 14.3f}) s.Cylinder(kPagoda + Vector3{0, y, 0}, 0.36f, 0.14f, 8);
  AddRocks(s);
  AddGate(s);
  for (float x : {2.2f, 9.f}) s.Add(land::Tree("blossom", unsigned(x), 6), {x, 0, -3.4f}, 0, 0.8f);
  return s;
}

// Thick on the upper half of each roof.
Shape SnowOnPagoda() {
  // Uses the same points as the roofs, lifted a little, so a change to their curve carries the
  // snow along.
  Shape snow;
  for (int floor = 0; floor < kPagodaFloors; ++floor) {
    Shape side;
    // At 0.74, with its lift, the snow ends at 2.96 on the first roof, just under the next floor
    // at 3.0. Nothing stands on the last roof, so there it goes on almost to the top.
    const float top = floor == kPagodaFloors - 1 ? 0.95f : 0.74f;
    auto At = [&](int row, float up, float lift) {
      return OnPagodaRoof(floor, AcrossAt(row), up) + Vector3{0, lift, 0};
    };
    // The lower edge lies at 0.36 at the corners and 0.26 in the middle. Both ends are equal, so
    // the snow of neighbouring sides meets.
    auto Low = [](int row) { return 0.36f - 0.1f * std::sin(3.1416f * float(row) / kTileRows); };
    for (int row = 0; row < kTileRows; ++row) {
      const Vector3 a = At(row, Low(row), 0.3f), b = At(row + 1, Low(row + 1), 0.3f),
                    out = Vector3{0, -0.36f, 0.12f};
      FaceToward(side.Of(kSnow), {a, b, At(row + 1, top, 0.12f), At(row, top, 0.12f)}, {0, 2, 1});
      // The blue front drops by 0.36, more than the lift of 0.3, so it reaches down to the roof.
      FaceToward(side.Of("#93BFE6"), {a, b, b + out, a + out}, {0, 0, 1});
    }
    for (float turn : {0.f, 90.f, 180.f, 270.f}) snow.Add(side, kPagoda, turn);
  }
  // Stays within the level stretch of the gate's top.
  snow.Of(kSnow).SoftBox(kGate + Vector3{-2, 5.6f, -0.4f}, kGate + Vector3{2, 5.86f, 0.4f}, 0.1f);
  const Color warm = *Color::Parse("#FFB45E");  // from the windows above it
  for (Part& part : snow.parts)
    for (Vertex& corner : part.corners) {
      // Skips the blue fronts, which are too steep. This has to be asked before the normal is
      // overwritten below.
      if (corner.normal.y <= 0.4f) continue;
      constexpr float wall = 1.5f;
      const Vector3 away = corner.position - kPagoda;
      // The limit is 11.2, which leaves out the snow on the last roof, as no windows stand above
      // that.
      const bool isBelowWindows = away.y < PagodaFloor(kPagodaFloors - 1) + 1;
      // On the lower roofs only the upper edge of the snow comes this close to the axis, so the
      // warm light fades towards the eaves. The gate is too far away to catch any.
      if (isBelowWindows && std::max(std::abs(away.x), std::abs(away.z)) < wall) corner.color = warm;
      corner.normal = Vector3::Up();
    }
  return snow;
}

}  // namespace content::landmarks
