// What lies below and above a room: the foundation with a path around it, the floor and the ceiling.
#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/Houses.h"
#include "contentbuilder/art/houses/Exteriors.h"
#include "contentbuilder/art/land/Foliage.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/rooms/Light.h"
#include "contentbuilder/art/rooms/Parts.h"

namespace content::rooms {
namespace {

// All of it but the opening for a stair.
std::vector<Area> Around(const std::optional<Area>& hole, const Area& all) {
  // Areas are given as left, back, right, front. The strips at the left and right run through the
  // whole depth, and those behind and in front fill only the hole's width, so nothing overlaps.
  // From -3 to 3 by -2 to 2, with a hole from 1 to 2 by -1 to 1, that leaves {-3, -2, 1, 2}, {2,
  // -2, 3, 2}, {1, -2, 2, -1} and {1, 1, 2, 2}. The hole has to lie within the whole.
  if (!hole) return {all};
  std::vector<Area> parts = {{all.left, all.back, hole->left, all.front},
                             {hole->right, all.back, all.right, all.front},
                             {hole->left, all.back, hole->right, hole->back},
                             {hole->left, hole->front, hole->right, all.front}};
  // A hole that touches the border leaves strips without width or depth, which would become faces
  // without area.
  std::erase_if(parts, [](const Area& part) { return part.Width() < 0.01f || part.Depth() < 0.01f; });
  return parts;
}

// Boards that are seen from above, or a ceiling from below.
Shape Floor(float width, float depth, std::string_view material, const std::optional<Area>& hole,
            const Vector3& seenFrom = Vector3::Up()) {
  // It lies at y = 0 around the middle of the room; whoever uses it brings it to its height, as
  // Tile does with the ceiling.
  Shape floor;
  floor.Of(material);
  const float x = width / 2, z = depth / 2;
  for (const auto& [left, back, right, front] : Around(hole, {-x, -z, x, z}))
    FaceToward(floor, {{left, 0, back}, {left, 0, front}, {right, 0, front}, {right, 0, back}}, seenFrom);
  return floor;
}

// Each side of a room: half its length, and how far it is from the middle.
struct Side {
  float half, away;
};
// Even numbers are the sides along the width, odd ones those along the depth: 6 by 4 gives {3, 2}
// for side 0 and {2, 3} for side 1. Callers build each side as if it looked towards +z and then
// turn it by 90 degrees times its number, so both have to count alike.
Side SideOf(float width, float depth, unsigned number) {
  return number % 2 ? Side{depth / 2, width / 2} : Side{width / 2, depth / 2};
}

// Two rows of warm stones around what the house stands on, below a light ledge. Corners look alike, as those
// of the next room lie within them.
void AddStones(Shape& foundation, float width, float depth) {
  const std::array<Color, 3> stones = {*Color::Parse("#E6C8A0"), *Color::Parse("#DCB88F"),
                                       *Color::Parse("#EED5B0")};
  // The rows share what is between -0.45 and the ledge at -0.1, so each is 0.175 high. Stones lie
  // 0.012 ahead of the foundation's box, as faces in the same plane would flicker.
  constexpr float joint = 0.022f, ledge = 0.1f, low = -0.45f, row = (-ledge - low) / 2, ahead = 0.012f;
  for (unsigned side = 0; side < 4; ++side) {
    const auto [half, middle] = SideOf(width, depth, side);
    const float away = middle + kThick + ahead;
    Shape face;
    auto Stone = [&](const Color& color, float left, float right, float bottom, float top) {
      face.Of(color);
      FaceToward(face, {{left, bottom, away}, {left, top, away}, {right, top, away}, {right, bottom, away}},
                 {0, 0, 1});
    };
    // Rounded down, so that stones get wider rather than narrower than planned: a side of 6 has 8
    // of them. They share the length between the corner stones, which reach kThick to either side
    // of each end.
    const auto count = unsigned(half * 2 / 0.75f);
    const float wide = 2 * (half - kThick) / float(count);
    for (unsigned i = 0; i < 2; ++i) {
      const float bottom = low + row * float(i) + joint, top = low + row * float(i + 1) - joint;
      for (float end : {-half, half}) Stone(stones[0], end - kThick, end + kThick - joint, bottom, top);
      for (unsigned number = 0; number < count; ++number) {
        const float left = kThick - half + wide * float(number);
        // Neighbours in a row are two colours apart and the rows are shifted by one, so no stone
        // has the colour of the one beside or above it: on side 0 the lower row goes 0, 2, 1, 0
        // and the upper one 1, 0, 2, 1.
        Stone(stones[(number * 2 + i + side) % 3], left + joint, left + wide - joint, bottom, top);
      }
    }
    // The ledge is one piece over the corners too, and ends at -0.02 like the top of the
    // foundation's box.
    Stone(*Color::Parse("#F6EEDF"), -half - kThick, half + kThick, -ledge + joint, -0.02f);
    foundation.Add(face, {}, 90.f * float(side));
  }
}

// The shade on the lawn begins where the path ends, and Plants counts on this width with a
// distance of its own, so change them together.
constexpr float kPath = 0.62f;  // how wide it is

// A narrow path of sandstone around the room. Its corners are plain, since those of the next room lie there
// too.
void AddPath(Shape& foundation, float width, float depth) {
  constexpr float low = -0.51f, top = -0.44f, line = 0.035f, slab = 1.1f, x = kThick + kPath;
  // One box below the whole house, not a ring. Its top at -0.44 is a little above the lower edge
  // of the stones at -0.45, so no gap shows between them.
  foundation.Of("#D6C4A0").Box({-width / 2 - x, low, -depth / 2 - x}, {width / 2 + x, top, depth / 2 + x});
  for (unsigned side = 0; side < 4; ++side) {
    const auto [whole, middle] = SideOf(width, depth, side);
    // Without the corners, which belong to two sides at once; joints of both would cross there.
    const float half = whole - x, away = middle + kThick;
    Shape joints;
    joints.Of("#BBA67E");
    // Rounded down, but at least one slab: a stretch of 4 has 3 slabs of 1.33 each. The loop below
    // includes the last number, so that there is a joint at both ends, 4 in all.
    const int count = std::max(1, int(half * 2 / slab));
    for (int i = 0; i <= count; ++i) {
      const float at = 2 * half * float(i) / float(count) - half;
      FaceToward(joints,
                 {{at, top + 0.004f, away},
                  {at + line, top + 0.004f, away},
                  {at + line, top + 0.004f, away + kPath},
                  {at, top + 0.004f, away + kPath}},
                 Vector3::Up());
    }
    foundation.Add(joints, {}, 90.f * float(side));
  }
}

// Along one side of that path, so low that they vanish below the floor of the next room: groups of one kind
// each, with lawn between them.
Prefab Plants(float width, float depth, unsigned side) {
  // The middle of a row is 0.42 beyond the outer edge of the path, which ends at kThick + kPath.
  constexpr float lawn = -0.5f, beside = kThick + 1.04f, corner = 0.3f, gap = 0.42f;
  constexpr unsigned pink = 0, white = 1;  // flowers
  const auto [whole, toSide] = SideOf(width, depth, side);
  const float half = whole - corner, away = toSide + beside, turn = 90.f * float(side);
  Shape leaves, flowers;
  float x = -half;
  // Starts with another kind on each side. The kinds go round by fours: a room of 6 by 4 starts
  // side 0 with group 10, which is pink bushes, then come white ones, lavender and white ones
  // again.
  for (unsigned group = side + unsigned(width + depth); x < half; ++group) {
    // The last group is cut off at the end of the side. Its middle has to be known before x moves
    // on to the next group.
    const float length = std::min(1.1f + 0.9f * Noise::Random(group, 83), half - x), middle = x + length / 2;
    x += length + gap;
    // What is left at the end is too short for a group and stays lawn.
    if (length < 0.6f) break;
    const Vector3 at{middle, lawn, away};
    const int few = std::max(int(length / 0.5f), 1);
    // Spreads the bushes evenly, with half a space at both ends: a length of 1.6 has 3 of them, at
    // -0.53, 0 and 0.53 from the middle.
    auto Each = [&](int i) { return at + Vector3{length * ((float(i) + 0.5f) / float(few) - 0.5f), 0, 0}; };
    switch (group % 4) {
      case 0:
        land::AddLavender(leaves, flowers, at, {length / 2, 0.48f, 0.36f}, group);
        break;
      case 1:
      case 3:
        for (int i = 0; i < few; ++i)
          flowers.Add(land::FlowerBush(white, {0.34f, 0.27f, 0.34f}, false), Each(i), 50 * float(i));
        break;
      default:
        for (int i = 0; i < few; ++i) {
          land::AddFoliage(leaves,
                           {{Each(i) + Vector3{0, 0.08f, 0}, {0.36f, 0.3f, 0.36f}}},  // is there in winter
                           *Color::Parse("#6CA552"), 8, true, false);
          flowers.Add(land::FlowerBush(pink, {0.38f, 0.32f, 0.38f}, false), Each(i), 70 * float(i));
        }
    }
  }
  // Leaves are the row itself and flowers a child of it, so that the flowers can go while the
  // leaves stay. Both were built along +z and need the same turn.
  Prefab row{.name = fmt::format("Row{}", side), .layer = "Floor", .shape = leaves.Moved({}, turn)};
  if (!flowers.Empty()) row.Add({.name = "Summer", .layer = "Floor", .shape = flowers.Moved({}, turn)});
  return row;
}

// Of the house, on the lawn around that path.
Shape GroundShade(float width, float depth) {
  constexpr float y = houses::kLawn + 0.042f, reach = 1.7f, path = kThick + kPath;
  const float x = width / 2 + path, z = depth / 2 + path, outX = x + reach, outZ = z + reach;
  Shape shade;
  shade.Of("art/daylight");
  // Four pieces make a ring around the path, mitred at the corners. Each names its two inner
  // corners first and then the outer ones, so that the picture runs outwards everywhere.
  shade.PictureQuad({x, y, -z}, {-x, y, -z}, {-outX, y, -outZ}, {outX, y, -outZ});
  shade.PictureQuad({x, y, z}, {x, y, -z}, {outX, y, -outZ}, {outX, y, outZ});
  shade.PictureQuad({-x, y, z}, {x, y, z}, {outX, y, outZ}, {-outX, y, outZ});
  shade.PictureQuad({-x, y, -z}, {-x, y, z}, {-outX, y, outZ}, {-outX, y, -outZ});
  constexpr Color clear{0.5f, 0.5f, 0.5f, 1}, dark{0.43f, 0.46f, 0.48f, 1};
  // Inner corners are at x and outer ones at x + 1.7, on all four pieces, so x alone tells them
  // apart; the 0.1 is for rounding.
  for (Vertex& corner : shade.parts[0].corners)
    corner.color = std::abs(corner.position.x) > x + 0.1f ? clear : dark;
  return shade;
}

// Walls stand on it too.
Shape Foundation(float width, float depth, std::optional<Area> hole) {
  constexpr float behindWell = 0.02f;
  // Only this copy of the hole grows; the boards above are cut to the plain one.
  if (hole) hole = hole->Grown(behindWell);
  const float x = width / 2 + kThick, z = depth / 2 + kThick;
  Shape foundation;
  foundation.Of("#F3E6CC");
  // The top stays 0.02 below the boards, which lie at 0.
  for (const auto& [left, back, right, front] : Around(hole, {-x, -z, x, z}))
    foundation.Box({left, -0.45f, back}, {right, -0.02f, front});
  AddStones(foundation, width, depth);
  AddPath(foundation, width, depth);
  return foundation;
}

// With mouldings along the walls and around the lamp.
Shape Ceiling(float width, float depth, bool hasStair) {
  Shape ceiling = Floor(width, depth, "#F3E9D6",
                        hasStair ? std::optional(furniture::kStairHole) : std::nullopt, -Vector3::Up());
  // A frame of four mitred pieces: it begins at a distance of inset from the walls, is as wide as
  // told, and hangs low below the ceiling. Whatever lies over something else needs a greater low,
  // or the two would flicker.
  auto Strip = [&](std::string_view color, float inset, float wide, float low) {
    const float x = width / 2 - inset, z = depth / 2 - inset;
    ceiling.Of(color);
    for (float side : {-1.f, 1.f}) {
      FaceToward(ceiling,
                 {{-x, -low, side * z},
                  {x, -low, side * z},
                  {x - wide, -low, side * (z - wide)},
                  {wide - x, -low, side * (z - wide)}},
                 -Vector3::Up());
      FaceToward(ceiling,
                 {{side * x, -low, -z},
                  {side * x, -low, z},
                  {side * (x - wide), -low, z - wide},
                  {side * (x - wide), -low, wide - z}},
                 -Vector3::Up());
    }
  };
  // Light hardly reaches where it meets the walls.
  constexpr float reach = 0.58f;
  // Remembers where the plain ceiling ends, so that only the corners of the strip added next are
  // darkened. Mouldings come after that loop and keep their colours.
  const size_t plain = ceiling.parts[0].corners.size();
  Strip("#F3E9D6", 0, reach, 0.005f);
  for (size_t i = plain; i < ceiling.parts[0].corners.size(); ++i) {
    Vertex& corner = ceiling.parts[0].corners[i];
    // Corners at the walls are 0 away and get 0.8 of their light, those at the inner edge are 0.58
    // away and get all of it. The strip has no corners between, so the shade fades evenly across
    // it.
    const float away = std::min(width / 2 - std::abs(corner.position.x),
                                depth / 2 - std::abs(corner.position.z)),
                light = engine::Lerp(0.8f, 1.f, std::min(away / reach, 1.f));
    corner.color = corner.color * Grey(light);
  }
  // The lighter moulding lies within the darker one, from 0.63 to 0.7 in 0.6 to 0.73, and leaves a
  // rim of 0.03 on either side. The discs around the lamp work the same way: each is smaller and
  // 0.01 lower than the one before, so that rings remain of it.
  if (!hasStair) {
    Strip("#E3D8C6", 0.6f, 0.13f, 0.01f);
    Strip("#FCF7EE", 0.63f, 0.07f, 0.02f);
    for (const auto& [color, from, to, low] : {std::tuple{"#E3D8C6", 0.f, 0.5f, 0.01f},
                                               {"#FCF7EE", 0.f, 0.46f, 0.02f},
                                               {"#E3D8C6", 0.f, 0.32f, 0.03f},
                                               {"#F8F1E5", 0.f, 0.29f, 0.04f}})
      ceiling.Of(color).Lathe({0, -low, 0}, {{from, 0}, {to, 0}}, 24);
  }
  // Comes last, as it trades each corner's colour, shade included, for its place in the palette.
  // The colour turns white, or it would tint the picture a second time.
  for (Part& part : ceiling.parts) {
    part.material = "art/ceiling";
    for (Vertex& corner : part.corners) corner.uv = PaletteUV(std::exchange(corner.color, Color::White()));
  }
  return ceiling;
}

}  // namespace

// The end of the name decides about stairs: "Stair" opens the ceiling and adds the hall, "Open"
// opens floor and foundation and adds railing and well. Both use the same hole, so that they meet
// when one room is above the other. The foundation hangs below Floor_Top and is moved there, so it
// has to be complete by then.
Prefab Tile(const std::string& name, float width, float depth, const std::string& material) {
  const bool hasStair = name.ends_with("Stair"), isOpen = name.ends_with("Open");
  const std::optional<Area> hole = isOpen ? std::optional(furniture::kStairHole) : std::nullopt;
  Prefab foundation{.name = "Floor_Foundation", .layer = "Floor", .shape = Foundation(width, depth, hole)};
  Prefab& plants = foundation.Add("Plants");
  for (unsigned side = 0; side < 4; ++side)
    if (Prefab row = Plants(width, depth, side); !row.shape.Empty()) plants.Add(std::move(row));
  foundation.Add(
      {.name = "GroundShade", .layer = "Floor", .shape = GroundShade(width, depth), .castsShadow = false});

  Prefab tile{.name = name, .tag = "Marker", .layer = "Floor"};
  tile.components.push_back({{"type", "FloorTypeID"}, {"id", name}});
  // To stand on: its top is level with the boards, and it covers the room without its walls. It
  // has no opening, not even where the boards have one.
  tile.AddBox({{-width / 2, -0.1f, -depth / 2}, {width / 2, 0, depth / 2}});
  Prefab& top = tile.Add({.name = "Floor_Top",
                          .layer = "Floor",
                          .shape = Floor(width, depth, "floor", hole),
                          .materials = {material}});
  top.Add(std::move(foundation));
  tile.Add({.name = "ghost", .layer = "Floor", .active = false});
  // Nobody sees it from above.
  tile.Add({.name = "Ceiling",
            .layer = "Floor",
            .at = {0, storeyHeight - 0.02f, 0},
            .shape = Ceiling(width, depth, hasStair),
            .castsShadow = false});
  if (hasStair) tile.Add(StairHall());
  // A floor with an opening goes without the shade along its walls, as that is drawn in one piece
  // and knows of no hole.
  if (isOpen) {
    tile.Add({.name = "Railing", .layer = "Floor", .shape = StairRailing()});
    tile.Add({.name = "Well", .layer = "Floor", .shape = StairWell(), .castsShadow = false});
  } else {
    tile.Add({.name = "Shade", .layer = "Floor", .shape = FloorShade(width, depth), .castsShadow = false});
  }
  return tile;
}

}  // namespace content::rooms
