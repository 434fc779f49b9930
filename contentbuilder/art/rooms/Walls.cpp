// Walls of rooms, as high as a storey and cut low, with their doorways, windows and woodwork.
#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/Houses.h"
#include "contentbuilder/art/houses/Exteriors.h"
#include "contentbuilder/art/rooms/Parts.h"
#include "contentbuilder/art/shapes/Building.h"

namespace content::rooms {
namespace {

constexpr float kLowWall = 0.6f;
constexpr std::string_view kGhost = "art/ghost";  // the material of neighbours
constexpr std::string_view kWoodwork = "#EDE2D0", kWallTop = "#FFF8EC", kCutWall = "#FFF3DF";

struct Side {
  const char* name;
  float turn;
};
constexpr std::array<Side, 4> kSides = {{{"north", 0}, {"east", 90}, {"south", 180}, {"west", 270}}};

// Light hardly reaches where two walls meet, nor down to the floor, nor below the cornice: how much there is
// so far away from the corner.
struct Dim {
  float away, light;
};
constexpr std::array<Dim, 3> kDims = {{{0, 0.87f}, {0.36f, 0.95f}, {1.3f, 1}}};
constexpr float kCornice = 0.07f, kBelowCornice = 0.3f, kCorniceShade = 0.92f;

float LightAt(float away) {
  for (size_t i = 1; i < kDims.size(); ++i) {
    const Dim &near = kDims[i - 1], &far = kDims[i];
    if (away < far.away)
      return engine::Lerp(near.light, far.light, std::max(away - near.away, 0.f) / (far.away - near.away));
  }
  return 1;
}

// Cut where the light on it changes, with a doorway when the wall has one.
Shape CutFace(const WallPiece& wall, float height) {
  const float half = float(wall.length) / 2 + kThick, way = kDoorWidth / 2,
              bend = half - 2 * kThick;  // where the next wall begins
  const std::array<float, 6> columns = {-bend,
                                        kDims[1].away - bend,
                                        std::min(kDims[2].away - bend, 0.f),
                                        std::max(bend - kDims[2].away, 0.f),
                                        bend - kDims[1].away,
                                        bend};
  const std::array<float, 4> rows = {kDims[1].away, kDims[2].away, storeyHeight - kCornice - kBelowCornice,
                                     storeyHeight - kCornice};
  Shape face;
  face.Of("wall");
  auto Add = [&](float left, float right, float low, float high) {
    for (float from = left; from < right;) {
      const auto next = std::ranges::upper_bound(columns, from);
      const float to = next == columns.end() ? right : std::min(*next, right);
      for (float foot = low; foot < high;) {
        const auto above = std::ranges::upper_bound(rows, foot);
        const float top = above == rows.end() ? high : std::min(*above, high);
        face.Quad({from, foot, kThick}, {from, top, kThick}, {to, top, kThick}, {to, foot, kThick});
        foot = top;
      }
      from = to;
    }
  };
  if (wall.kind == WallPiece::Kind::Door) {
    Add(-half, -way, 0, height);
    Add(way, half, 0, height);
    Add(-way, way, kDoorHeight, height);
  } else {
    Add(-half, half, 0, height);
  }
  return face;
}

// One long face, looking towards +z.
Shape LongFace(const WallPiece& wall, float height, bool isBack) {
  constexpr float fromAbove = 1.5f;  // without a ceiling its paint shines in the light of the sky
  const float half = float(wall.length) / 2;
  const bool goesOnLeft = isBack ? wall.isJoinedRight : wall.isJoinedLeft,
             goesOnRight = isBack ? wall.isJoinedLeft : wall.isJoinedRight;
  Shape face = CutFace(wall, height);
  for (Vertex& corner : face.parts[0].corners) {
    const Vector3& at = corner.position;
    // Its texture reaches from the floor to the ceiling, so that it can have a wainscot, and stains from
    // above.
    corner.uv = corner.uv * (kTextureSpan / storeyHeight);
    corner.normal = (corner.normal + Vector3::Up() * fromAbove).Normalized();
    const bool isOpen = at.x < 0 ? goesOnLeft : goesOnRight;
    const float belowCornice = (storeyHeight - kCornice - at.y) / kBelowCornice,
                beside = isOpen ? 1 : LightAt(half + kThick - 2 * kThick - std::abs(at.x));
    if (height < storeyHeight)  // enough light comes over it, but it's the rooms that one looks at
      corner.color = {0.88f, 0.86f, 0.86f, 1};
    else
      corner.color =
          Grey(beside * LightAt(at.y) * engine::Lerp(kCorniceShade, 1.f, std::clamp(belowCornice, 0.f, 1.f)));
    // Each wall goes on a little into the next one, behind its face.
    if (std::abs(at.x) > half) corner.position.z -= 0.006f;
  }
  return face;
}

// A little behind the face of the wall that it may run into.
Shape EndFace(int length, float height) {
  Shape face;
  const float end = float(length) / 2 + kThick - 0.003f;
  face.Of(kCutWall);
  face.Quad({-kThick, 0, end}, {-kThick, height, end}, {kThick, height, end}, {kThick, 0, end});
  return face;
}

// As thick as the wall. A low one leaves the way through a door open.
Shape Block(const WallPiece& wall, float low, float high, std::string_view material) {
  Shape block;
  block.Of(material);
  const float half = float(wall.length) / 2 + kThick, way = kDoorWidth / 2;
  if (wall.kind == WallPiece::Kind::Door && high < kDoorHeight) {
    block.Box({-half, low, -kThick}, {-way, high, kThick});
    block.Box({way, low, -kThick}, {half, high, kThick});
  } else {
    block.Box({-half, low, -kThick}, {half, high, kThick});
  }
  return block;
}

// The garden goes on from one window to the next; each wall shows another part of it.
void AddView(Shape& window, const Opening& o, float frame, float from) {
  constexpr float wide = 9.8f;     // of the whole picture: trees stay round where one looks along a wall
  constexpr float reveal = 0.16f;  // the wall shades it from above
  constexpr Color shade{0.62f, 0.68f, 0.76f, 1};
  const float half = o.width / 2, low = o.sill, high = o.sill + o.height;
  window.Of("art/garden");
  for (const auto& [foot, top] : {std::pair{low, high - reveal}, {high - reveal, high}})
    FrontFace(window, {-half, foot}, {half, top}, frame);
  const float glass = frame + 0.006f, lean = 0.34f * half;
  for (const auto& [at, slim] : {std::pair{-0.62f, 0.34f}, {-0.16f, 0.1f}, {0.42f, 0.22f}}) {
    const float left = half * at, right = half * (at + slim);
    FaceToward(window,
               {{left - lean, low, glass},
                {right - lean, low, glass},
                {right + lean, high, glass},
                {left + lean, high, glass}},
               Vector3::Forward());
  }
  for (Vertex& corner : window.parts.back().corners) {
    corner.uv = {(from + corner.position.x) / wide, (corner.position.y - low) / o.height};
    if (corner.position.z == glass)
      corner.color = {1.2f, 1.18f, 1.14f, 1};  // the light that lies on the panes
    else if (corner.position.y == high)
      corner.color = shade;
  }
}

// The way into the next room, from both sides.
Shape ClosedDoor() {
  constexpr float way = kDoorWidth / 2, thick = 0.018f, edge = 0.004f;  // within a real one
  constexpr std::string_view oak = "#C28E5C", groove = "#8F6238", raised = "#D19F6C";
  Shape door;
  door.Of(oak).Box({-way, 0, -thick}, {way, kDoorHeight, thick});
  for (const auto& [low, high] : {std::pair{0.2f, 0.82f}, {1.02f, 1.94f}})
    for (float side : {-0.2f, 0.2f}) {
      constexpr float half = 0.15f, face = thick + 0.003f, rim = 0.035f;
      door.Of(groove).Box({side - half, low, -face}, {side + half, high, face});
      door.Of(raised).SoftBox({side - half + rim, low + rim, -face - edge},
                              {side + half - rim, high - rim, face + edge}, 0.01f);
    }
  for (float side : {-1.f, 1.f})
    door.Of("#E2B750").Ball({-way + 0.09f, 0.94f, side * 0.03f}, {0.04f, 0.04f, 0.04f}, 9);
  return door;
}

// Slim and a little darker than what stands in the room, with the garden deep behind it.
Shape InnerWindow(const Opening& o, float viewFrom) {
  constexpr float wide = 0.075f, deep = 0.07f, soft = 0.02f, bar = 0.022f, view = 0.032f, before = 0.052f;
  const float half = o.width / 2, low = o.sill, high = o.sill + o.height, middle = (low + high) / 2;
  Shape window;
  AddView(window, o, view, viewFrom);
  window.Of(kWoodwork);
  for (float side : {-half - wide, half}) window.SoftBox({side, low, 0}, {side + wide, high, deep}, soft);
  window.SoftBox({-half - wide, high, 0}, {half + wide, high + wide, deep}, soft);
  window.SoftBox({-half - wide - 0.05f, low - 0.06f, 0}, {half + wide + 0.05f, low, deep + 0.09f}, soft);
  for (int i = 1; i < o.panes; ++i) {
    const float x = o.width * float(i) / float(o.panes) - half;
    window.Box({x - bar, low, view}, {x + bar, high, before});
  }
  window.Box({-half, middle - bar, view}, {half, middle + bar, before});
  return window;
}

// What shows when one looks in from above: white boards in two steps, as around the ceiling of a good room.
Shape WallCap(const WallPiece& wall, float height) {
  constexpr float out = 0.028f, edge = 0.03f;
  Shape cap = Block(wall, height - edge, height + 0.004f, kCutWall);
  if (height < storeyHeight) {
    for (Vertex& corner : cap.parts[0].corners) corner.position.z *= 1.2f;
    return cap;
  }
  const float end = float(wall.length) / 2 + kThick + 0.023f;
  for (int step = 0; step < 2; ++step) {
    const float wide = kThick + out * float(step + 1), high = height - kCornice * float(1 - step);
    cap.Of(step ? kWallTop : "#F0E3CD").Box({-end, high - kCornice, -wide}, {end, high, wide});
  }
  return cap;
}

// Skirting boards, frames of doors and windows: on one side of a wall, at +z.
Shape Woodwork(const WallPiece& wall, float height, bool isBack) {
  constexpr float deep = kThick + 0.025f, skirting = 0.17f, way = kDoorWidth / 2;
  // They reach into the next wall, but not to its other side: where that is out of the way, one would see the
  // boards of the next room stick out.
  const float end = float(wall.length) / 2 + 0.02f;
  Shape wood;
  wood.Of(kWoodwork);
  if (wall.kind == WallPiece::Kind::Door) {
    wood.Box({-end, 0, 0}, {-way, skirting, deep});
    wood.Box({way, 0, 0}, {end, skirting, deep});
    const float top = std::min(height, kDoorHeight);
    for (float side : {-1.f, 1.f}) {
      const float edge = side * way, out = side * (way + 0.11f);
      wood.Box({std::min(edge, out), 0, 0}, {std::max(edge, out), top, deep + 0.01f});
    }
    if (height > kDoorHeight)
      wood.Box({-way - 0.14f, kDoorHeight, 0}, {way + 0.14f, kDoorHeight + 0.12f, deep + 0.02f});
  } else {
    wood.Box({-end, 0, 0}, {end, skirting, deep});
  }
  if (height < storeyHeight) return wood;
  constexpr float rail = 2.58f, ahead = kThick + 0.02f;
  wood.Box({-end, rail, 0}, {end, rail + 0.055f, ahead});
  if (wall.kind != WallPiece::Kind::Window) return wood;
  for (const Opening& opening : WindowsIn(wall.length)) {
    const float side = isBack ? -1.f : 1.f, from = 1.7f * float(wall.length) - side * (opening.at + 1.9f);
    wood.Add(InnerWindow(opening, from), {-side * opening.at, 0, kThick});
  }
  return wood;
}

Prefab WallGroup(const WallPiece& wall, const std::string& name, float height) {
  Prefab group{.name = name, .layer = "Wall", .active = height == storeyHeight};
  for (const Side& side : kSides) {
    Prefab face{.name = side.name, .layer = "Wall", .turn = side.turn};
    const bool isLong = int(side.turn) % 180 == 0, isBack = side.turn > 0;
    if (isLong) {
      face.shape = LongFace(wall, height, isBack);
      face.materials = {"PAM02L1_c0"};
      if (Shape dirt = Dirt(wall, isBack); height == storeyHeight && !dirt.Empty())
        face.Add({.name = "Wall_Dirt",
                  .layer = "Wall",
                  .active = false,
                  .shape = std::move(dirt),
                  .materials = {"art/wall_dirt"},
                  .castsShadow = false});
      face.Add({.name = "Woodwork",
                .layer = "Wall",
                .shape = Woodwork(wall, height, isBack),
                .castsShadow = false});  // along the wall it would be ragged
    } else {
      face.shape = EndFace(wall.length, height);
    }
    group.Add(std::move(face));
  }
  group.Add({.name = "Cap", .layer = "Wall", .shape = WallCap(wall, height), .castsShadow = false});
  if (wall.kind == WallPiece::Kind::Door && height == storeyHeight)
    group.Add({.name = "ClosedDoor",
               .layer = "Wall",
               .active = false,
               .shape = ClosedDoor(),
               .castsShadow = false});
  return group;
}

// Neighbours are no more than a breath on the grass, where their walls would stand.
Prefab Ghost(int length) {
  constexpr float aboveGrass = houses::kLawn + 0.04f;
  const float x = float(length) / 2 - kThick, z = kThick;
  Prefab ghost{.name = "ghost", .layer = "Wall", .active = false};
  for (const char* height : {"Full", "Half"}) {
    Prefab& breath = ghost.Add(
        {.name = height, .layer = "Wall", .materials = {std::string(kGhost)}, .castsShadow = false});
    breath.shape.Of(kGhost).PictureQuad({-x, aboveGrass, -z}, {-x, aboveGrass, z}, {x, aboveGrass, z},
                                        {x, aboveGrass, -z});
  }
  return ghost;
}

}  // namespace

Prefab Wall(const WallPiece& piece) {
  const float end = float(piece.length) / 2;
  Json full = Json::array(), half = Json::array();
  for (const Side& side : kSides) {
    full.push_back(fmt::format("Full/{}", side.name));
    half.push_back(fmt::format("Half/{}", side.name));
  }
  Prefab wall{.name = piece.Object(), .tag = "Wall", .layer = "Wall"};
  wall.components.push_back({{"type", "Wall"}, {"wallpaper", full}, {"wallpaperHalf", half}});
  wall.AddBox({{-end, 0, -kThick}, {end, storeyHeight, kThick}});
  wall.Add(WallGroup(piece, "Full", storeyHeight));
  wall.Add(WallGroup(piece, "Half", kLowWall));
  wall.Add(Ghost(piece.length));
  return wall;
}

}  // namespace content::rooms
