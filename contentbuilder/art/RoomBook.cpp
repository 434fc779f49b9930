// What rooms are built from: floor tiles, walls with their windows and doorways, and doors.
#include <fmt/format.h>

#include <set>

#include "contentbuilder/Houses.h"
#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Exteriors.h"
#include "contentbuilder/art/Foliage.h"
#include "contentbuilder/art/Joinery.h"
#include "contentbuilder/art/Noise.h"
#include "contentbuilder/art/Plants.h"
#include "contentbuilder/art/Prefab.h"
#include "contentbuilder/art/RoomDecor.h"
#include "contentbuilder/art/Simplify.h"
#include "contentbuilder/art/Textures.h"

namespace content {
namespace {

constexpr std::string_view kGhost = "art/ghost";  // its material
constexpr float kThick = 0.07f;                   // half a wall
// Less than 2, the height below which WallCap and Woodwork make the plainer form of a wall that is
// cut low.
constexpr float kLowWall = 0.6f;
constexpr std::string_view kWoodwork = "#EDE2D0", kWallTop = "#FFF8EC", kCutWall = "#FFF3DF";

// Without a material the object keeps the materials that a Prefab has by itself; an empty name is
// never written into the list.
Prefab Drawn(std::string name, const Shape& shape, std::string_view layer, std::string_view material = {}) {
  Prefab object{.name = std::move(name), .layer = std::string(layer), .shape = shape};
  if (!material.empty()) object.materials = {std::string(material)};
  return object;
}

// Neighbours are no more than a breath on the grass, where their walls would stand.
Shape Ghost(float width, float depth) {
  // A little above the lawn, since two faces at the same height would flicker through each other.
  constexpr float aboveGrass = kLawn + 0.04f;
  Shape ghost;
  ghost.Of(kGhost).PictureQuad({-width / 2, aboveGrass, -depth / 2}, {-width / 2, aboveGrass, depth / 2},
                               {width / 2, aboveGrass, depth / 2}, {width / 2, aboveGrass, -depth / 2});
  return ghost;
}

engine::Image DrawGhost() {
  // 40 of 255 is an opacity of about 16 percent. All pixels are alike, so four by four of them
  // will do for any size.
  constexpr uint8_t breath = 40;
  engine::Image image(4, 4);
  for (int i = 0; i < image.width * image.height; ++i) {
    uint8_t* pixel = image.At(i % image.width, i / image.width);
    pixel[0] = pixel[1] = pixel[2] = 255, pixel[3] = breath;
  }
  return image;
}

// ---- floors

struct Area {
  // Seen from above: left and right along x, back and front along z, and back is the smaller
  // number.
  float left, right, back, front;
};

// All of it but the opening for a stair.
std::vector<Area> Around(const std::optional<Area>& hole, const Area& all) {
  if (!hole) return {all};
  // Two strips of full depth beside the hole and two that are just as wide as the hole, behind and
  // before it. So they never overlap and leave out nothing else.
  std::vector<Area> parts = {{all.left, hole->left, all.back, all.front},
                             {hole->right, all.right, all.back, all.front},
                             {hole->left, hole->right, all.back, hole->back},
                             {hole->left, hole->right, hole->front, all.front}};
  // A hole that touches or crosses an edge makes strips with no width or less, which would turn
  // into broken faces.
  std::erase_if(parts, [](const Area& part) {
    return part.right - part.left < 0.01f || part.front - part.back < 0.01f;
  });
  return parts;
}

// Boards that are seen from above, or a ceiling from below.
Shape Floor(float width, float depth, std::string_view material, const std::optional<Area>& hole,
            const Vector3& seenFrom = Vector3::Up()) {
  Shape floor;
  floor.Of(material);
  const float x = width / 2, z = depth / 2;
  // One order of corners serves floor and ceiling alike, as FaceToward is told the side from which
  // the face is seen.
  for (const auto& [left, right, back, front] : Around(hole, {-x, x, -z, z}))
    FaceToward(floor, {{left, 0, back}, {left, 0, front}, {right, 0, front}, {right, 0, back}}, seenFrom);
  return floor;
}

// Two rows of warm stones around what the house stands on, below a light ledge. Corners look alike, as those
// of the next room lie within them.
void AddStones(Shape& foundation, float width, float depth) {
  const Color stone = *Color::Parse("#DDCDB0");
  constexpr std::array<float, 3> lights = {1, 0.94f, 1.05f};
  // Both rows are (0.45 - 0.1) / 2 = 0.175 high: from -0.45 to -0.275 and on to -0.1, where the
  // ledge begins.
  constexpr float joint = 0.012f, ledge = 0.1f, low = -0.45f, row = (-ledge - low) / 2, ahead = 0.012f;
  for (int side = 0; side < 4; ++side) {
    const bool isLong = side % 2 == 0;
    // Each side is built as if it faced +z and turned into place at the end, so width and depth
    // change roles on every other side.
    const float half = (isLong ? width : depth) / 2, away = (isLong ? depth : width) / 2 + kThick + ahead;
    Shape face;
    auto Stone = [&](const Color& color, float left, float right, float bottom, float top) {
      face.Of(color);
      FaceToward(face, {{left, bottom, away}, {left, top, away}, {right, top, away}, {right, bottom, away}},
                 {0, 0, 1});
    };
    // A side of 4 gets int(4 / 0.75) = 5 stones, each (4 - 0.14) / 5 = 0.772 wide, so that they
    // fill it exactly between the corners.
    const int count = int(half * 2 / 0.75f);
    const float wide = 2 * (half - kThick) / float(count);
    for (int i = 0; i < 2; ++i) {
      const float bottom = low + row * float(i) + joint, top = low + row * float(i + 1) - joint;
      // Corner stones are as wide as a wall is thick and all have the plain colour, so it doesn't
      // show which room's stone is in front where two rooms meet.
      for (float end : {-half, half}) Stone(stone, end - kThick, end + kThick - joint, bottom, top);
      for (int number = 0; number < count; ++number) {
        // The lights repeat after three. One stone further moves on by two, and one row higher by
        // one, so stones side by side or above each other always differ.
        const float left = kThick - half + wide * float(number),
                    light = lights[size_t(number * 2 + i + side) % 3];
        Stone(stone * Color{light, light, light, 1}, left + joint, left + wide - joint, bottom, top);
      }
    }
    Stone(*Color::Parse("#F6EEDF"), -half - kThick, half + kThick, -ledge + joint, -0.02f);
    foundation.Add(face, {}, 90.f * float(side));
  }
}

// A narrow path of sandstone around the room. Its corners are plain, since those of the next room lie there
// too.
void AddPath(Shape& foundation, float width, float depth) {
  constexpr float wide = 0.62f, low = -0.51f, top = -0.44f, line = 0.035f, slab = 1.1f;
  constexpr float x = kThick + wide;
  // One slab below the whole house: only its rim shows, and that is the path.
  foundation.Of("#D6C4A0").Box({-width / 2 - x, low, -depth / 2 - x}, {width / 2 + x, top, depth / 2 + x});
  for (int side = 0; side < 4; ++side) {
    const bool isLong = side % 2 == 0;
    const float half = (isLong ? width : depth) / 2 - x, away = (isLong ? depth : width) / 2 + kThick;
    Shape joints;
    joints.Of("#BBA67E");
    // Joints are counted from both ends. A side of 4 leaves 4 - 1.38 = 2.62 between the corners,
    // so it has two slabs and three joints, at -1.31, 0 and 1.31.
    const int count = std::max(1, int(half * 2 / slab));
    for (int i = 0; i <= count; ++i) {
      const float at = 2 * half * float(i) / float(count) - half;
      // Just above the path, so that the two faces don't flicker.
      FaceToward(joints,
                 {{at, top + 0.004f, away},
                  {at + line, top + 0.004f, away},
                  {at + line, top + 0.004f, away + wide},
                  {at, top + 0.004f, away + wide}},
                 Vector3::Up());
    }
    foundation.Add(joints, {}, 90.f * float(side));
  }
}

// Along one side of that path, so low that they vanish below the floor of the next room: groups of one kind
// each, with lawn between them.
Prefab Plants(float width, float depth, unsigned side) {
  constexpr float lawn = -0.5f, beside = kThick + 1.04f, corner = 0.3f, gap = 0.42f;
  const bool isLong = side % 2 == 0;
  const float half = (isLong ? width : depth) / 2 - corner, away = (isLong ? depth : width) / 2 + beside,
              turn = 90.f * float(side);
  Shape leaves, flowers;
  float x = -half;
  // The number of the group is also the seed of its plants and chooses their kind. It starts
  // differently on each side and grows by one, so that kinds follow one another around the house.
  for (unsigned group = side + unsigned(width + depth); x < half; ++group) {
    const float length = std::min(1.1f + 0.9f * Noise::Random(group, 83), half - x), middle = x + length / 2;
    // Moves on past the gap already; middle was taken from the old x just before.
    x += length + gap;
    // Only the rest at the end of a side can be that short, since any other group is at least 1.1
    // long. It stays lawn.
    if (length < 0.6f) break;
    const Vector3 at{middle, lawn, away};
    const int few = std::max(int(length / 0.5f), 1);
    // Spreads plants evenly over the group: with a length of 1.6 there are three, at -0.53, 0 and
    // 0.53 from its middle.
    auto Each = [&](int i) { return at + Vector3{length * ((float(i) + 0.5f) / float(few) - 0.5f), 0, 0}; };
    switch (group % 6) {
      case 0:
      case 3:
        AddLavender(leaves, flowers, at, {length / 2, 0.48f, 0.36f}, group);
        break;
      case 1:
      case 4:
        for (int i = 0; i < few; ++i)
          flowers.Add(FlowerBush(group, {0.34f, 0.27f, 0.34f}, false), Each(i), 50 * float(i));
        break;
      case 2:
        AddBox(leaves, at, {length / 2, 0.19f, 0.27f});
        break;
      default:
        for (int i = 0; i < few; ++i) AddFern(leaves, Each(i), 0.46f, group + unsigned(i));
    }
  }
  Prefab row = Drawn(fmt::format("Row{}", side), leaves.Moved({}, turn), "Floor");
  // Flowers are a child of their own, so that they can be shown or hidden without the leaves.
  if (!flowers.Empty()) row.Add(Drawn("Summer", flowers.Moved({}, turn), "Floor"));
  return row;
}

// Of the house, on the lawn around that path.
Shape GroundShade(float width, float depth) {
  constexpr float y = kLawn + 0.042f, reach = 1.7f, path = kThick + 0.62f;
  // The shade begins at the outer edge of the path and reaches 1.7 further, as a ring of four
  // pieces whose slanting ends meet at the corners.
  const float x = width / 2 + path, z = depth / 2 + path, outX = x + reach, outZ = z + reach;
  Shape shade;
  shade.Of("art/daylight");
  shade.PictureQuad({x, y, -z}, {-x, y, -z}, {-outX, y, -outZ}, {outX, y, -outZ});
  shade.PictureQuad({x, y, z}, {x, y, -z}, {outX, y, -outZ}, {outX, y, outZ});
  shade.PictureQuad({-x, y, z}, {x, y, z}, {outX, y, outZ}, {-outX, y, outZ});
  shade.PictureQuad({-x, y, -z}, {-x, y, z}, {-outX, y, outZ}, {-outX, y, -outZ});
  constexpr Color clear{0.5f, 0.5f, 0.5f, 1}, dark{0.43f, 0.46f, 0.48f, 1};
  // All outer corners lie 1.7 beyond x and the inner ones on it, so a margin of 0.1 tells them
  // apart in spite of rounding. Colours between them blend, and the shade fades outwards.
  for (Vertex& corner : shade.parts[0].corners)
    corner.color = std::abs(corner.position.x) > x + 0.1f ? clear : dark;
  return shade;
}

// Walls stand on it too.
Shape Foundation(float width, float depth, std::optional<Area> hole) {
  constexpr float behindWell = 0.02f;
  // The hole in the foundation is a little larger than that in the floor, so that its sides lie
  // behind the faces of the stair well instead of in the same plane.
  if (hole)
    hole = {hole->left - behindWell, hole->right + behindWell, hole->back - behindWell,
            hole->front + behindWell};
  // Half a wall more than the room on each side, as the walls are centred on its edge.
  const float x = width / 2 + kThick, z = depth / 2 + kThick;
  Shape foundation;
  foundation.Of("#A99D8A");
  // Ends 0.02 below the floor, which is drawn at height 0 as a face of its own.
  for (const auto& [left, right, back, front] : Around(hole, {-x, x, -z, z}))
    foundation.Box({left, -0.45f, back}, {right, -0.02f, front});
  AddStones(foundation, width, depth);
  AddPath(foundation, width, depth);
  return foundation;
}

// Floor, ceiling, flight, shelves, railing and well are all placed by these numbers: 1.35 wide and
// 3.3 deep. Moving the opening here moves them together.
constexpr Area kStairHole{0.05f, 1.4f, -1.9f, 1.4f};

// Up towards the street, with shelves below.
constexpr int kSteps = 13;
// One rise more than there are steps: the last one leads from the top step to the upper floor
// itself. The run is 3.3 / 13, about 0.25.
constexpr float kRise = storeyHeight / (kSteps + 1), kRun = (kStairHole.front - kStairHole.back) / kSteps;

// Below the top of the stairs there is room for brooms, coats and boots.
constexpr float kStairLeft = kStairHole.left + 0.08f, kStairRight = kStairHole.right - 0.04f;

Shape Cupboard() {
  Shape cupboard;
  cupboard.Of("#7FB8A6").SoftBox({-0.5f, 0.08f, 0}, {0.12f, 1.75f, 0.04f}, 0.015f);
  for (float low : {0.2f, 1.f})
    cupboard.Of("#93C7B6").SoftBox({-0.4f, low, 0.03f}, {0.02f, low + 0.64f, 0.055f}, 0.015f);
  cupboard.Of("#D9AE55").Ball({0.04f, 0.92f, 0.07f}, {0.035f, 0.035f, 0.035f}, 7);
  cupboard.Of("#B07A49").SoftBox({0.18f, 1.62f, 0}, {0.58f, 1.72f, 0.04f}, 0.01f);
  cupboard.Of("#FF6F5E").SoftBox({0.2f, 0.82f, 0.03f}, {0.38f, 1.62f, 0.16f}, 0.05f);
  cupboard.Of("#FFCB3D").SoftBox({0.4f, 0.95f, 0.03f}, {0.56f, 1.62f, 0.15f}, 0.05f);
  for (float x : {0.26f, 0.44f})
    cupboard.Of("#3F7F7A").SoftBox({x - 0.06f, 0, 0.04f}, {x + 0.06f, 0.26f, 0.28f}, 0.03f);
  // Drawn around its own middle, then moved between the sides of the flight and up to its front
  // end, where the space below the stairs is highest.
  return cupboard.Moved({(kStairLeft + kStairRight) / 2 + 0.02f, 0, kStairHole.front});
}

// Built into the flight, for coats, books and baskets, and closed where it gets too low.
Shape ShelvesBelowStairs() {
  constexpr float front = kStairLeft, back = kStairLeft + kShelfDepth - 0.01f, thick = 0.07f,
                  plinth = kShelfFloor, slope = kRise / kRun, atFloor = kStairHole.back - 0.05f;
  constexpr std::string_view wood = "#FFE0AE", paint = "#FFF5E4", deep = "#E9CDA6";
  // How much height the flight leaves above the floor at a depth z: nothing at its lower end, then
  // more by the slope of the steps.
  auto Under = [&](float z) { return std::max((z - atFloor) * slope, 0.f); };
  Shape shelves;
  // The outline is given as depth and height. Prism pushes it along its own third axis, and a turn
  // by -90 degrees makes that the width, with its sign reversed; hence -to and -from.
  auto Slab = [&](std::string_view color, const std::vector<Vector2>& outline, float from, float to) {
    Shape slab;
    slab.Of(color).Prism(outline, -to, -from);
    shelves.Add(slab, {}, -90);
  };
  const float end = kStairHole.front;
  Slab(wood, {{atFloor, 0}, {end, 0}, {end, Under(end)}}, back, back + 0.01f);
  shelves.Of(paint).Box({front, 0, kShelfColumns[0]}, {back, plinth, end});
  shelves.Of(wood).Box({front + 0.02f, plinth - 0.01f, kShelfColumns[0]}, {back, plinth + 0.005f, end});
  // Uprights are as high as the flight is over their lower edge, so that the corner there doesn't
  // come through the steps.
  for (const float z : kShelfColumns)
    shelves.Of(paint).Box({front, 0, z - thick / 2}, {back, Under(z - thick / 2), z + thick / 2});
  // The boards leave out the last space between two uprights, the highest one, which stays open
  // for long things.
  for (size_t column = 0; column + 2 < kShelfColumns.size(); ++column)
    for (float y = plinth + kShelfApart; y < Under(kShelfColumns[column + 1]) - 0.25f; y += kShelfApart) {
      // Inverts Under: the depth at which the flight is just y high. A board starts there if the
      // flight comes down to it within the column.
      const float from = std::max(kShelfColumns[column], atFloor + y / slope);
      shelves.Of(paint).Box({front + 0.01f, y - 0.05f, from}, {back, y, kShelfColumns[column + 1]});
    }
  // A panel fills the narrow end.
  const float last = kShelfColumns[0];
  Slab(paint, {{atFloor, 0}, {last, 0}, {last, Under(last)}}, front, front + 0.05f);
  constexpr float rim = 0.13f;
  // Lies 0.012 ahead of the panel and keeps away from its edges, which leaves a frame. The sharp
  // end needs more distance, as the slope closes in there.
  Slab(deep,
       {{atFloor + 2.6f * rim, rim}, {last - rim, rim}, {last - rim, Under(last - 2.2f * rim) - rim * 0.4f}},
       front - 0.012f, front + 0.01f);
  return shelves;
}

Shape Stairs() {
  constexpr float rise = kRise, run = kRun, left = kStairLeft, right = kStairRight;
  constexpr float behindBoard = 0.1f;
  Shape stairs;
  for (int i = 0; i < kSteps; ++i) {
    // The back edge of the flight is its lowest step: step 0 is one rise high, and each further
    // one lies a run nearer to the front.
    const float z = kStairHole.back + run * float(i), y = rise * float(i + 1);
    // The solid body leaves free the depth of the shelves; only the boards above it go on over
    // them.
    stairs.Of(kTrim).Box({left + kShelfDepth, 0, z}, {right, y - 0.06f, z + run});
    stairs.Of("#D0A06C").Box({left + behindBoard, y - rise, z - 0.006f}, {right, y - 0.06f, z});
    stairs.Of("#B07A49").Box({left + behindBoard, y - 0.06f, z - 0.04f}, {right, y, z + run});
    // Sticks out by 0.005 before the edge of the step and by 0.003 above it, so that it covers
    // that edge and doesn't flicker with it.
    stairs.Of("#A46F3E").Box({left + behindBoard, y - 0.05f, z - 0.045f},
                             {right, y + 0.003f, z + 0.01f});  // worn bare
  }
  stairs.Add(ShelvesBelowStairs());
  return stairs;
}

// The steps lie between two boards.
Shape StairBoards() {
  constexpr float rise = kRise, left = kStairLeft, right = kStairRight, thick = 0.07f, above = 0.1f,
                  end = kStairHole.front - kRun;
  // Depth and height of the outline. Its upper edge runs 0.1 above the edges of the steps: from
  // one rise at the bottom to all thirteen at the last step.
  const std::array<Vector2, 4> board = {{{kStairHole.back - thick, 0},
                                         {end, rise * (kSteps - 1)},
                                         {end, rise * kSteps + above},
                                         {kStairHole.back - thick, rise + above}}};
  Shape boards;
  // Placed by negative x for the same reason as the slabs of the shelves: the turn by -90 degrees
  // below reverses it.
  for (float side : {left - thick / 2, right - thick / 2})
    boards.Of(kTrim).Prism(board, -side - thick, -side);
  return boards.Moved({}, -90);
}

Shape Banister() {
  constexpr float post = kStairHole.left + 0.15f;
  const Vector3 foot{post, 0, kStairHole.back - 0.12f},
      top{post, storeyHeight - kRise, kStairHole.front - 0.06f};
  // It ends below the ceiling: in open rooms it would stand out over the walls.
  const Vector3 low = foot + Vector3{0, kRise + 0.98f, 0}, high = top + Vector3{0, 0.98f, 0},
                end = engine::Lerp(low, high, (storeyHeight - 0.12f - low.y) / (high.y - low.y));
  Shape rail;
  for (int i = 0; i < kSteps; ++i) {
    const float y = kRise * float(i + 1), z = kStairHole.back + kRun * (float(i) + 0.4f);
    // No bar beyond the end of the rail, where it would stand free.
    if (z > end.z) break;
    rail.Of(kTrim).Box({post - 0.025f, y, z - 0.025f}, {post + 0.025f, y + 0.92f, z + 0.025f});
  }
  rail.Of("#DDA671").Beam(low, end, 0.09f, 0.07f);
  rail.Of(kTrim).SoftBox(foot + Vector3{-0.08f, 0, -0.08f}, foot + Vector3{0.08f, 1.25f, 0.08f}, 0.02f);
  rail.Of("#DDA671").Ball(foot + Vector3{0, 1.34f, 0}, {0.11f, 0.11f, 0.11f}, 10);
  return rail;
}

// Where the stairs come up one looks down a flight into the warm light of the hall below. The lawn lies close
// below, so that its steps are low enough to be seen all the way down.
Shape StairWell() {
  constexpr int steps = 7;
  // Seven steps share a depth of only 0.33, so each is less than 0.05 high and 0.47 deep: it is a
  // picture of a flight and not one to walk on.
  constexpr float deep = -0.33f, run = (kStairHole.front - kStairHole.back) / steps, shift = 0.03f,
                  left = kStairHole.left, right = kStairHole.right, back = kStairHole.back;
  constexpr std::string_view paint = "#FFE9BC", oak = "#F2C489", nose = "#FFE2B0", runner = "#F0846C",
                             hem = "#FFE9BC";
  Shape well;
  // Height 0 gives the duller colour and the bottom the warm one, as y / deep goes from 0 to 1 on
  // the way down.
  auto Glow = [](const Vector3& at) {
    return engine::Lerp(Color{0.74f, 0.68f, 0.66f, 1}, Color{1, 0.94f, 0.76f, 1}, at.y / deep);
  };
  // Mirrors left and right within the opening, together with the direction of the face. All that
  // follows is therefore written the other way round: x = 0.05 ends up at 1.4.
  auto Face = [&](std::string_view color, const std::vector<Vector3>& corners, const Vector3& facing) {
    Shape face;
    std::vector<Vector3> places = corners;
    for (Vector3& at : places) at.x = left + right - at.x;
    FaceToward(face.Of(color), places, {-facing.x, facing.y, facing.z});
    for (Vertex& corner : face.parts[0].corners) corner.color = corner.color * Glow(corner.position);
    return face;
  };
  // On the wall behind: so many steps along the flight, and so many below the floor.
  auto PaintWall = [&](const std::vector<Vector2>& corners) {
    // Goes outwards by 0.03 with each step down, so that the wall leans and can be seen from
    // above.
    std::vector<Vector3> places;
    for (const Vector2& at : corners)
      places.emplace_back(left + shift * at.y, deep * at.y / steps, kStairHole.front - run * at.x);
    well.Add(Face(paint, places, {1, 1, 0}));
  };
  // All of the wall above the line of the flight; the loop adds the small triangles between that
  // line and each tread.
  PaintWall({{0, 0}, {steps, 0}, {steps, steps}});
  for (int i = 0; i < steps; ++i) {
    // The flight goes down from the front to the back: step 0 starts at the front edge and lies
    // one step deep.
    const float from = kStairHole.front - run * float(i), to = from - run, low = deep * float(i + 1) / steps,
                edge = std::min(left + shift * float(i + 1), right), foot = float(i + 1);
    PaintWall({{foot - 1, foot - 1}, {foot, foot}, {foot - 1, foot}});
    // In the shade of the step above it at one end, bright at the other.
    auto Tread = [&](std::string_view color, float x0, float x1, float end, float above) {
      Shape tread = Face(
          color,
          {{x0, low + above, from}, {x1, low + above, from}, {x1, low + above, end}, {x0, low + above, end}},
          Vector3::Up());
      // The two corners below the next higher step are found by their z, which was handed over
      // unchanged. Only they are darkened, and less so further down, where more light comes in.
      for (Vertex& corner : tread.parts[0].corners)
        if (corner.position.z == from)
          corner.color = corner.color * engine::Lerp(Color{0.74f, 0.64f, 0.6f, 1},
                                                     Color{0.92f, 0.82f, 0.7f, 1}, foot / steps);
      well.Add(tread);
    };
    // Four layers lie on each step, each 0.005 above the last so that they don't flicker. The
    // lowest shows only as a light edge of a tenth of the step.
    constexpr float wide = 0.34f, seam = 0.05f, over = 0.005f, tip = 0.1f * run;
    Tread(nose, edge, right, to, 0);
    Tread(oak, edge, right, to + tip, over);
    Tread(hem, edge + wide, right - wide, to, 2 * over);
    Tread(runner, edge + wide + seam, right - wide - seam, to, 3 * over);
  }
  well.Add(
      Face(paint, {{left, deep, back}, {right, deep, back}, {right, 0, back}, {left, 0, back}}, {0, 0, 1}));
  well.Add(Face(
      paint,
      {{right, deep, back}, {right, deep, kStairHole.front}, {right, 0, kStairHole.front}, {right, 0, back}},
      {-1, 0, 0}));
  return well;
}

// Around that opening but for where one steps out of it, and at the wall.
Shape StairRailing() {
  // Two sides only, from the corner at the back and left: one to the front and one to the right.
  // The front is the way out, and at the right is the wall.
  constexpr float left = kStairHole.left, right = kStairHole.right, back = kStairHole.back,
                  front = kStairHole.front, high = 0.8f;
  Shape rail;
  constexpr std::string_view white = "#F7F1E6";
  constexpr std::string_view oak = "#B07A49";
  constexpr float apart = 0.34f, foot = 0.05f, thick = 0.05f;
  auto Turned = [&](const Vector3& at, float size, float tall, int sides) {
    Shape turned;
    // The pairs are shares of thickness and height, so one outline serves thin bars and the thick
    // posts, which take a size of 1.7.
    std::vector<Vector2> profile;
    for (const auto& [wide, high] : {std::pair{1.f, 0.f},
                                     {1.f, 0.08f},
                                     {0.55f, 0.12f},
                                     {0.8f, 0.18f},
                                     {1.1f, 0.28f},
                                     {1.05f, 0.38f},
                                     {0.75f, 0.52f},
                                     {0.55f, 0.7f},
                                     {0.5f, 0.86f},
                                     {0.85f, 0.9f},
                                     {0.85f, 1.f}})
      profile.emplace_back(size * thick * wide, tall * high);
    turned.Of(white).Lathe(at, profile, sides);
    // The turned pieces are cut with few sides; smooth normals make them look round all the same.
    SmoothNormals(turned, 60);
    rail.Add(turned);
  };
  for (const Vector3& end : {Vector3{left, 0, front}, Vector3{right, 0, back}}) {
    const Vector3 corner{left, 0, back}, way = end - corner;
    rail.Of(oak).Beam(corner + Vector3{0, high, 0}, end + Vector3{0, high, 0}, 0.12f, 0.075f);
    rail.Of(white).Beam(corner + Vector3{0, foot / 2, 0}, end + Vector3{0, foot / 2, 0}, 0.11f, foot);
    const int count = int(way.Length() / apart);
    // Leaves out both ends, where posts and the wall are. The long side is 3.3, which gives nine
    // gaps and eight bars; the short one of 1.35 has three gaps and two bars.
    for (int i = 1; i < count; ++i)
      Turned(corner + way * (float(i) / float(count)) + Vector3{0, foot, 0}, 1, high - foot, 10);
  }
  // No post at the right end, as the rail ends at the wall there.
  for (float z : {back, front}) {
    rail.Of(white).SoftBox({left - 0.085f, 0, z - 0.085f}, {left + 0.085f, 0.2f, z + 0.085f}, 0.02f);
    Turned({left, 0.2f, z}, 1.7f, high - 0.12f, 12);
    rail.Of(oak).Ball({left, high + 0.16f, z}, {0.1f, 0.1f, 0.1f}, 12);
  }
  return rail;
}

// Lies on the steps of a house that somebody cares for.
Shape StairRunner() {
  constexpr float left = kStairHole.left + 0.4f, right = kStairHole.right - 0.3f;
  Shape runner;
  runner.Of(kTeal);
  for (int i = 0; i < kSteps; ++i) {
    const float z = kStairHole.back + kRun * float(i), y = kRise * float(i + 1);
    // Each step has an upright piece and a flat one. They lie 0.012 before and above the wood, and
    // the flat one goes further out than the worn edge, or that would come through the cloth.
    runner.Box({left, y - kRise, z - 0.012f}, {right, y - 0.05f, z});
    runner.Box({left, y - 0.05f, z - 0.052f}, {right, y + 0.012f, z + kRun});
  }
  return runner;
}

// Light hardly reaches where the floor meets the walls.
Shape FloorShade(float width, float depth) {
  Shape shade;
  shade.Of("art/shade");
  constexpr float y = 0.004f, reach = 1.45f;
  // Four pieces form a frame of 1.45 around a clear middle; a room has to be wider than twice that
  // for the middle to stay open.
  const float x = width / 2, z = depth / 2, inX = x - reach, inZ = z - reach;
  shade.PictureQuad({-x, y, -z}, {x, y, -z}, {inX, y, -inZ}, {-inX, y, -inZ});
  shade.PictureQuad({x, y, -z}, {x, y, z}, {inX, y, inZ}, {inX, y, -inZ});
  shade.PictureQuad({x, y, z}, {-x, y, z}, {-inX, y, inZ}, {inX, y, inZ});
  shade.PictureQuad({-x, y, z}, {-x, y, -z}, {-inX, y, -inZ}, {-inX, y, inZ});
  // Keeps away from both ends of the picture. Since it repeats, smoothing at its clear end would
  // otherwise mix in the dark one.
  for (Vertex& corner : shade.parts[0].corners) corner.uv.y = 0.05f + 0.9f * corner.uv.y;  // pictures repeat
  return shade;
}

// With mouldings along the walls and around the lamp.
Shape Ceiling(float width, float depth, bool hasStair) {
  Shape ceiling =
      Floor(width, depth, "#F3E9D6", hasStair ? std::optional(kStairHole) : std::nullopt, -Vector3::Up());
  // A frame of four pieces with mitred corners: inset is the distance from the walls, wide its
  // breadth and low how far it hangs below the ceiling. Further frames must hang lower, or they
  // flicker.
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
  // Corners up to here are the plain ceiling and stay at full light; only the frame that comes
  // next is shaded.
  const size_t plain = ceiling.parts[0].corners.size();
  Strip("#F3E9D6", 0, reach, 0.005f);
  for (size_t i = plain; i < ceiling.parts[0].corners.size(); ++i) {
    Vertex& corner = ceiling.parts[0].corners[i];
    // Distance to the nearest wall. A corner on the wall gets 0.8 of the light, one at 0.58 or
    // further all of it.
    const float away = std::min(width / 2 - std::abs(corner.position.x),
                                depth / 2 - std::abs(corner.position.z)),
                light = engine::Lerp(0.8f, 1.f, std::min(away / reach, 1.f));
    corner.color = corner.color * Color{light, light, light, 1};
  }
  // With a stair the opening lies where the mouldings and the round in the middle would be.
  if (!hasStair) {
    Strip("#E3D8C6", 0.6f, 0.13f, 0.01f);
    Strip("#FCF7EE", 0.63f, 0.07f, 0.02f);
    // Discs that get smaller and hang lower one by one, so that each leaves a ring of the one
    // above it to be seen: 0.04 wide for the first.
    for (const auto& [color, from, to, low] : {std::tuple{"#E3D8C6", 0.f, 0.5f, 0.01f},
                                               {"#FCF7EE", 0.f, 0.46f, 0.02f},
                                               {"#E3D8C6", 0.f, 0.32f, 0.03f},
                                               {"#F8F1E5", 0.f, 0.29f, 0.04f}})
      ceiling.Of(color).Lathe({0, -low, 0}, std::array<Vector2, 2>{{{from, 0}, {to, 0}}}, 24);
  }
  // Has to be last, since it turns finished colours into places in the palette picture. The colour
  // left behind is white, so the picture isn't tinted a second time.
  for (Part& part : ceiling.parts) {
    part.material = "art/ceiling";
    for (Vertex& corner : part.corners) corner.uv = PaletteUV(std::exchange(corner.color, Color::White()));
  }
  return ceiling;
}

// Its furniture is there as soon as somebody cares for the house, like the runner on the steps.
Prefab StairHall() {
  Prefab hall{.name = "Stairs", .layer = "Floor"};
  Prefab steps = Drawn("Steps", Stairs(), "Floor");
  steps.Add(Drawn("Cupboard", Cupboard(), "Floor"));
  steps.Add(Drawn("Boards", StairBoards(), "Floor"));
  steps.Add(Drawn("Runner", StairRunner(), "Floor"));
  steps.Add(Drawn("Banister", Banister(), "Floor"));
  // Applies to the child that was added last, so this line has to stay directly below its Add.
  steps.children.back().castsShadow = false;  // it would lie on floor and steps like a grate
  hall.Add(std::move(steps));
  const BesideStairs beside = FurnishBesideStairs();
  Prefab furniture{.name = "Furniture", .layer = "Floor"};
  furniture.Add(Drawn("Things", Polished(beside.things), "Floor"));
  furniture.Add(Drawn("Shelved", Polished(beside.shelved), "Floor"));
  // The shape is moved so that the hook is its origin, and the object is put at the hook: it looks
  // the same there, but turns about the point it hangs from.
  Prefab hung = Drawn("Hung", beside.hung.Moved(-beside.hook), "Floor");
  hung.at = beside.hook;
  furniture.Add(std::move(hung));
  Prefab above = Drawn("Above", Polished(beside.above.Moved(-beside.hookAbove)), "Floor");
  above.at = beside.hookAbove;
  furniture.Add(std::move(above));
  // The rest is what the living room's style has.
  for (const SignaturePlace& place : beside.signatures)
    furniture.Add({.name = place.AnyName(),
                   .layer = "Floor",
                   .at = place.at,
                   .turn = place.turn,
                   .scale = place.scale});
  hall.Add(std::move(furniture));
  return hall;
}

Prefab Tile(const std::string& name, float width, float depth, const std::string& material) {
  // The end of the name decides what is built. "Stair" is the room with the flight and an opening
  // in its ceiling; "Open" is the one above, with the opening in its floor, a railing and the
  // well.
  bool stair = name.ends_with("Stair"), open = name.ends_with("Open");
  std::optional<Area> hole = open ? std::optional(kStairHole) : std::nullopt;
  Prefab tile{.name = name, .tag = "Marker", .layer = "Floor"};
  tile.components.push_back({{"type", "FloorTypeID"}, {"id", name}});
  // Covers the whole tile even where the floor has its opening.
  tile.AddBox({{-width / 2, -0.1f, -depth / 2}, {width / 2, 0, depth / 2}});
  Prefab top = Drawn("Floor_Top", Floor(width, depth, "floor", hole), "Floor", material);
  Prefab foundation = Drawn("Floor_Foundation", Foundation(width, depth, hole), "Floor");
  // This reference points into the children of the foundation, so the rows go in before another
  // child is added, which could move them elsewhere.
  Prefab& plants = foundation.Add("Plants");
  for (unsigned side = 0; side < 4; ++side)
    if (Prefab row = Plants(width, depth, side); !row.shape.Empty()) plants.Add(std::move(row));
  foundation.Add(Drawn("GroundShade", GroundShade(width, depth), "Floor"));
  foundation.children.back().castsShadow = false;
  top.Add(std::move(foundation));
  tile.Add(std::move(top));
  tile.Add({.name = "ghost", .layer = "Floor", .active = false});
  // Nobody sees it from above.
  Prefab ceiling = Drawn("Ceiling", Ceiling(width, depth, stair), "Floor");
  // A little below the floor of the next storey, so that the two faces don't lie in one plane.
  ceiling.at.y = storeyHeight - 0.02f;
  ceiling.castsShadow = false;
  tile.Add(ceiling);
  if (stair) tile.Add(StairHall());
  // The shade knows of no opening and would lie across it, so open rooms do without.
  if (!open) {
    tile.Add(Drawn("Shade", FloorShade(width, depth), "Floor"));
    tile.children.back().castsShadow = false;
  }
  if (open) {
    tile.Add(Drawn("Railing", StairRailing(), "Floor"));
    tile.Add(Drawn("Well", StairWell(), "Floor"));
    tile.children.back().castsShadow = false;
  }
  return tile;
}

// ---- walls

struct Side {
  const char* name;
  float turn;
};
// North and south are the long faces of a wall, east and west its narrow ends. The names are also
// those of the children that Wall lists for the wallpaper.
constexpr std::array<Side, 4> kSides = {{{"north", 0}, {"east", 90}, {"south", 180}, {"west", 270}}};

// A wall's texture reaches from the floor to the ceiling, so that it can have a wainscot, and stains from
// above.
void SpanStorey(Shape& face) {
  // Rescales what was laid out for kTextureSpan, so that one height of the picture fills
  // storeyHeight. Low walls then show just the lower part of it.
  for (Vertex& corner : face.parts[0].corners) corner.uv = corner.uv * (kTextureSpan / storeyHeight);
}

// Light hardly reaches where two walls meet, nor down to the floor, nor below the cornice: how much there is
// so far away from the corner.
struct Dim {
  float away, light;
};
// Distances must rise, as LightAt looks for the first that is further away and blends from the one
// before it.
constexpr std::array<Dim, 3> kDims = {{{0, 0.87f}, {0.36f, 0.95f}, {1.3f, 1}}};
constexpr float kCornice = 0.07f, kBelowCornice = 0.3f, kCorniceShade = 0.92f;

float LightAt(float away) {
  for (size_t i = 1; i < kDims.size(); ++i) {
    const Dim &near = kDims[i - 1], &far = kDims[i];
    // At 0.18, halfway to 0.36, the light is 0.91; at 0.83 it is 0.975. A negative distance counts
    // as 0, and from 1.3 on the light is full.
    if (away < far.away)
      return engine::Lerp(near.light, far.light, std::max(away - near.away, 0.f) / (far.away - near.away));
  }
  return 1;
}

// One long face, looking towards +z, with a doorway when the wall has one.
Shape LongFace(const WallPiece& wall, float height, bool isBack) {
  Shape face;
  face.Of("wall");
  // The back face is the same shape turned by 180 degrees, so its left is the right of the wall.
  const bool isDoor = wall.kind == WallPiece::Kind::Door,
             goesOnLeft = isBack ? wall.isJoinedRight : wall.isJoinedLeft,
             goesOnRight = isBack ? wall.isJoinedLeft : wall.isJoinedRight;
  float half = float(wall.length) / 2 + kThick, way = kDoorWidth / 2;
  const float bend = half - 2 * kThick;  // where the next wall begins
  // Where the light changes its slope. Limits at 0 keep the columns in order on short walls: a
  // length of 1 has its bend at 0.43 and the columns -0.43, -0.07, 0, 0, 0.07 and 0.43.
  const std::array<float, 6> columns = {-bend,
                                        kDims[1].away - bend,
                                        std::min(kDims[2].away - bend, 0.f),
                                        std::max(bend - kDims[2].away, 0.f),
                                        bend - kDims[1].away,
                                        bend};
  const std::array<float, 4> rows = {kDims[1].away, kDims[2].away, storeyHeight - kCornice - kBelowCornice,
                                     storeyHeight - kCornice};
  // Cuts a rectangle along those columns and rows. Light is stored in corners and blends evenly
  // between them, so without these cuts a long wall would be shaded only from end to end.
  auto Part = [&](float left, float right, float low, float high) {
    for (float from = left; from < right;) {
      // Finds the first column strictly beyond, so each round moves on, even where two columns are
      // equal.
      auto next = std::ranges::upper_bound(columns, from);
      const float to = next == columns.end() ? right : std::min(*next, right);
      for (float foot = low; foot < high;) {
        auto above = std::ranges::upper_bound(rows, foot);
        const float top = above == rows.end() ? high : std::min(*above, high);
        face.Quad({from, foot, kThick}, {from, top, kThick}, {to, top, kThick}, {to, foot, kThick});
        foot = top;
      }
      from = to;
    }
  };
  // Left and right of the doorway, and the piece above it. On a wall lower than the door that last
  // piece has no height, and the loop makes nothing.
  if (isDoor) {
    Part(-half, -way, 0, height);
    Part(way, half, 0, height);
    Part(-way, way, kDoorHeight, height);
  } else {
    Part(-half, half, 0, height);
  }
  // Each wall goes on a little into the next one, behind its face.
  for (Vertex& corner : face.parts[0].corners)
    if (std::abs(corner.position.x) > float(wall.length) / 2) corner.position.z -= 0.006f;
  SpanStorey(face);
  constexpr float fromAbove = 1.5f;  // without a ceiling its paint shines in the light of the sky
  // A normal towards +z becomes about (0, 0.83, 0.55): the face is lit as if it leaned back
  // towards the sky.
  for (Vertex& corner : face.parts[0].corners)
    corner.normal = (corner.normal + Vector3::Up() * fromAbove).Normalized();
  if (height < storeyHeight) {  // enough light comes over it, but it's the rooms that one looks at
    for (Vertex& corner : face.parts[0].corners) corner.color = {0.88f, 0.86f, 0.86f, 1};
    return face;
  }
  for (Vertex& corner : face.parts[0].corners) {
    // Where another wall goes on in the same line there is no corner of the room, so that half
    // isn't darkened towards its end.
    const bool isOpen = corner.position.x < 0 ? goesOnLeft : goesOnRight;
    // 0 at the cornice and 1 from 0.3 below it, which takes the light from 0.92 to 1. The three
    // shades are multiplied, so a corner near the floor is darker than either alone.
    const float belowCornice = (storeyHeight - kCornice - corner.position.y) / kBelowCornice,
                light = (isOpen ? 1 : LightAt(bend - std::abs(corner.position.x))) *
                        LightAt(corner.position.y) *
                        engine::Lerp(kCorniceShade, 1.f, std::clamp(belowCornice, 0.f, 1.f));
    corner.color = {light, light, light, 1};
  }
  return face;
}

// A little behind the face of the wall that it may run into.
Shape EndFace(int length, float height) {
  Shape face;
  // Seen along +z and turned to east or west by WallGroup; the 0.003 keeps it behind the face of a
  // wall that stands there.
  float end = float(length) / 2 + kThick - 0.003f;
  face.Of("#FFF3DF");
  face.Quad({-kThick, 0, end}, {-kThick, height, end}, {kThick, height, end}, {kThick, 0, end});
  return face;
}

// As thick as the wall. A low one leaves the way through a door open.
Shape Block(const WallPiece& wall, float low, float high, std::string_view material) {
  Shape block;
  block.Of(material);
  float half = float(wall.length) / 2 + kThick, way = kDoorWidth / 2;
  // A block that ends below the top of the door leaves the doorway free; one above it, such as the
  // cap of a full wall, goes right across.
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
  // Two pieces, so that corners exist where the shade begins: only the uppermost 0.16 gets darker
  // towards the top.
  for (const auto& [foot, top] : {std::pair{low, high - reveal}, {high - reveal, high}})
    FaceToward(window, {{-half, foot, frame}, {half, foot, frame}, {half, top, frame}, {-half, top, frame}},
               Vector3::Forward());
  // Three slanting streaks, 0.006 ahead of the garden. The outermost edges reach 0.96 and 0.98 of
  // half the width, so with their lean they stay within the window.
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
  // The last part is the one that Of began above, so the garden can be added to a window that has
  // others. Across, the picture is measured in metres, and upwards it fills the window.
  for (Vertex& corner : window.parts.back().corners) {
    corner.uv = {(from + corner.position.x) / wide, (corner.position.y - low) / o.height};
    // Exact comparison is enough to find the streaks, as their corners were given this very z.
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
      // Grooves and panels go right through the leaf and stick out on both sides, so that one box
      // makes the front and the back.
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
  // The layers lie one before the other: the garden at 0.032, bars up to 0.052 and the frame up to
  // 0.07, which gives the window its depth.
  const float half = o.width / 2, low = o.sill, high = o.sill + o.height, middle = (low + high) / 2;
  Shape window;
  AddView(window, o, view, viewFrom);
  window.Of(kWoodwork);
  for (float side : {-half - wide, half}) window.SoftBox({side, low, 0}, {side + wide, high, deep}, soft);
  window.SoftBox({-half - wide, high, 0}, {half + wide, high + wide, deep}, soft);
  window.SoftBox({-half - wide - 0.05f, low - 0.06f, 0}, {half + wide + 0.05f, low, deep + 0.09f}, soft);
  // One bar less than panes: a window of 1.5 with three panes has them at -0.25 and 0.25.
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
  if (height < 2) {
    // A low wall gets a plain board that stands out by 0.014 on both sides, since 0.07 * 1.2 is
    // 0.084.
    for (Vertex& corner : cap.parts[0].corners) corner.position.z *= 1.2f;
    return cap;
  }
  const float end = float(wall.length) / 2 + kThick + 0.023f;
  for (int step = 0; step < 2; ++step) {
    // The lower board ends 0.07 below the top and stands out by 0.028, the upper one lies on it
    // and stands out by 0.056.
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
    // On a low wall the posts of the frame end with it, and the board above the door is left out.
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
  // The rail is at 2.58 and windows are higher than a low wall, so neither has a place there.
  if (height < 2) return wood;
  constexpr float rail = 2.58f, ahead = kThick + 0.02f;
  wood.Box({-end, rail, 0}, {end, rail + 0.055f, ahead});
  if (wall.kind != WallPiece::Kind::Window) return wood;
  for (const Opening& opening : WindowsIn(wall.length)) {
    // Follows the place of the window along the wall, so that the views fit together: windows 2
    // apart show parts of the garden that are 2 / 9.8 of the picture apart. The first term gives
    // walls of other lengths another part, and the two sides differ as well.
    const float side = isBack ? -1.f : 1.f, from = 1.7f * float(wall.length) - side * (opening.at + 1.9f);
    wood.Add(InnerWindow(opening, from), {-side * opening.at, 0, kThick});
  }
  return wood;
}

// Holes in the wallpaper, as large as doors and windows allow. Each lies wholly on its wall.
constexpr int kStainsInRow = 4, kPicture = 3;  // the last mark is where a picture hung

Shape Dirt(const WallPiece& wall, float height, bool isBack) {
  Shape dirt;
  // An empty shape tells WallGroup to add no stains.
  if (height < storeyHeight) return dirt;
  dirt.Of("wall_dirt");
  // Kinds 0 to 2 and two sides make six numbers, so each length, kind and side has its own; the
  // same piece always gets the same marks.
  const auto seed = unsigned(wall.length * 6 + int(wall.kind) * 2 + isBack);
  auto Random = [&](unsigned what, float low, float high) {
    return low + (high - low) * Noise::Random(seed, what);
  };
  // Row and kind choose a field of the picture, which is four fields wide and two high. Kind 2 in
  // row 1 covers 0.5 to 0.75 across and the second half of the other way.
  auto Put = [&](int row, unsigned kind, float x, float low, float wide, float tall) {
    constexpr float z = kThick + 0.012f;
    Shape one;
    one.Of("wall_dirt")
        .PictureQuad({x - wide / 2, low, z}, {x - wide / 2, low + tall, z}, {x + wide / 2, low + tall, z},
                     {x + wide / 2, low, z});
    const float from = float(kind);
    // The two coordinates are exchanged, since PictureQuad's first edge, here the upright one,
    // runs along the picture's first coordinate.
    for (Vertex& corner : one.parts[0].corners)
      corner.uv = {(from + corner.uv.y) / kStainsInRow, (float(row) + corner.uv.x) / 2};
    dirt.Add(one);
  };
  const float half = float(wall.length) / 2 - kThick, way = kDoorWidth / 2 + 0.15f;
  constexpr float rail = 2.57f;
  // At least one mark, and one more for each 1.1 of half the length: a wall of 4 has one, a wall
  // of 6 has two. Each gets an equal part of the wall to itself.
  const int count = std::max(1, int(half / 1.1f));
  for (unsigned i = 0; i < unsigned(count); ++i) {
    constexpr float least = 1.1f;
    const bool isPicture = (seed + i) % 3 == 1;
    const float part = 2 * half / float(count);
    float wide = std::min(isPicture ? 0.95f : Random(i * 9 + 1, 1.8f, 2.5f), part), x = 0;
    // Works out x anew for the present width and tells whether the mark is clear of door and
    // windows. The draw stays the same, so a narrower mark moves only a little.
    auto HasPlace = [&] {
      const float end = half - wide / 2;
      x = -half + part * (float(i) + 0.5f) + Random(i * 9 + 2, -0.5f, 0.5f) * (part - wide);
      if (wall.kind == WallPiece::Kind::Door) {
        // Pushes the mark to the side of the door on which it already is. The lower limit is held
        // to end, because clamp must not get limits in the wrong order; the next line then finds
        // that there isn't room.
        x = std::copysign(std::clamp(std::abs(x), std::min(way + wide / 2, end), end), x);
        return std::abs(x) >= way + wide / 2;
      }
      return wall.kind != WallPiece::Kind::Window ||
             std::ranges::none_of(WindowsIn(wall.length), [&](const Opening& window) {
               // Compares distances from the middle without their sign, since the back face sees
               // the windows mirrored. That may refuse a place that is free, but never allows one
               // over a window.
               return std::abs(std::abs(x) - std::abs(window.at)) < (window.width + wide) / 2;
             });
    };
    bool hasPlace = HasPlace();
    // Narrows the mark by 15 percent at a time while it stays wider than 1.1: 2, 1.7, 1.445,
    // 1.228, and then it is given up. Pictures start at 0.95 and are never narrowed.
    for (; !hasPlace && 0.85f * wide > least; hasPlace = HasPlace()) wide *= 0.85f;
    if (!hasPlace) continue;
    // Stains hang from just below the rail at 2.58, and at most 2 high they end well above the
    // floor. The place of a picture is square and starts at 1.25.
    const float tall = isPicture ? wide : std::min(wide * Random(i * 9 + 3, 0.85f, 1.1f), 2.f);
    if (isPicture)
      Put(0, kPicture, x, 1.25f, wide, tall);
    else
      Put(1, (seed + i) % kStainsInRow, x, rail - tall, wide, tall);
  }
  return dirt;
}

Prefab WallGroup(const WallPiece& wall, const std::string& name, float height, bool shown) {
  Prefab group{.name = name, .layer = "Wall"};
  bool door = wall.kind == WallPiece::Kind::Door;
  for (const Side& side : kSides) {
    // Turns of 0 and 180 are the long faces. These have the wallpaper's material, stains and
    // woodwork; the ends are plain.
    bool isLong = int(side.turn) % 180 == 0;
    Prefab face = isLong ? Drawn(side.name, LongFace(wall, height, side.turn > 0), "Wall", "PAM02L1_c0")
                         : Drawn(side.name, EndFace(wall.length, height), "Wall");
    face.turn = side.turn;
    if (isLong) {
      if (const Shape dirt = Dirt(wall, height, side.turn > 0); !dirt.Empty()) {
        Prefab stains = Drawn("Wall_Dirt", dirt, "Wall", "art/wall_dirt");
        stains.castsShadow = false;
        // Hidden at first; the object is there so that it can be switched on.
        stains.active = false;
        face.Add(stains);
      }
      face.Add(Drawn("Woodwork", Woodwork(wall, height, side.turn > 0), "Wall"));
      face.children.back().castsShadow = false;  // along the wall it would be ragged
    }
    group.Add(face);
  }
  group.Add(Drawn("Cap", WallCap(wall, height), "Wall"));
  group.children.back().castsShadow = false;
  // Only the full wall has a door leaf. It starts hidden, so that the way is open.
  if (door && height == storeyHeight) {
    group.Add(Drawn("ClosedDoor", ClosedDoor(), "Wall"));
    group.children.back().active = group.children.back().castsShadow = false;
  }
  group.active = shown;
  return group;
}

Prefab Wall(const WallPiece& piece) {
  Prefab wall{.name = piece.Object(), .tag = "Wall", .layer = "Wall"};
  Json full = Json::array(), half = Json::array();
  Prefab ghost{.name = "ghost", .layer = "Wall", .active = false};
  for (size_t i = 0; i < kSides.size(); ++i) {
    // These paths lead to the children that WallGroup makes below, so the names of groups and
    // sides have to be the same in both.
    full.push_back(fmt::format("Full/{}", kSides[i].name));
    half.push_back(fmt::format("Half/{}", kSides[i].name));
  }
  wall.components.push_back({{"type", "Wall"}, {"wallpaper", full}, {"wallpaperHalf", half}});
  float end = float(piece.length) / 2;
  // Full height even while the low wall is shown, and without the bit by which the wall reaches
  // into the next one.
  wall.AddBox({{-end, 0, -kThick}, {end, storeyHeight, kThick}});
  // Of the two groups only the full one is active at first; they stand in the same place and
  // aren't meant to be seen together.
  wall.Add(WallGroup(piece, "Full", storeyHeight, true));
  wall.Add(WallGroup(piece, "Half", kLowWall, false));
  // Both are the same outline on the grass, but the ghost has a child for each height, named like
  // the groups of the wall.
  for (const char* height : {"Full", "Half"}) {
    // Shorter by half a wall at each end, or the outlines of walls that meet would lie over each
    // other and look brighter there.
    ghost.Add(Drawn(height, Ghost(float(piece.length) - 2 * kThick, 2 * kThick), "Wall", kGhost));
    ghost.children.back().castsShadow = false;
  }
  wall.Add(ghost);
  return wall;
}

float Step(float from, float to, float value) {
  // Eases from 0 to 1. With from above to it falls instead: Step(0.035, 0.02, x) is 1 below 0.02,
  // 0.5 at 0.0275 and 0 above 0.035. The two must differ, as their difference divides.
  const float t = std::clamp((value - from) / (to - from), 0.f, 1.f);
  return t * t * (3 - 2 * t);
}

// The wall has kept its colour there, below a nail and within a rim of dust.
void DrawPictureMark(uint8_t* pixel, const Vector2& at) {
  constexpr Vector2 half{0.62f, 0.78f};
  // How far outside the edges of the picture the point lies; both are negative within it, and the
  // larger one counts.
  const Vector2 out{std::abs(at.x) - half.x, std::abs(at.y + 0.1f) - half.y};
  // The mark is full from 0.03 within its edge and gone 0.015 beyond it. The dust takes over there
  // and fades out at 0.1.
  const float away = std::max(out.x, out.y), within = Step(0.015f, -0.03f, away),
              dust = Step(0.1f, 0.01f, std::max(away, 0.f)) * (1 - within),
              nail = Step(0.035f, 0.02f, (at - Vector2{0.02f, 0.5f}).Length());
  Color color = engine::Lerp(Color::Parse("#8C7355").value(), Color::Parse("#FBF3E4").value(), within);
  color = engine::Lerp(color, Color::Parse("#5F5148").value(), nail);
  // The last channel is the opacity: whichever of mark, dust and nail is strongest here decides,
  // so that the nail is solid on a mark of 0.42.
  const std::array<float, 4> channels{color.r, color.g, color.b,
                                      std::max({0.42f * within, 0.3f * dust, nail})};
  for (size_t i = 0; i < 4; ++i) pixel[i] = uint8_t(std::lround(channels[i] * 255));
}

struct Paper {
  // Cover is the opacity, and light multiplies the colour: that of the paper, or that of the laths
  // when isPaper is false.
  float cover, light;
  bool isPaper;
};

// One upper corner has come off, and hangs down over the rest.
Paper PeeledPaper(const Noise& noise, Vector2 at, float kind) {
  constexpr Vector2 from{-0.9f, 1}, to{0.72f, -0.28f};
  constexpr float roll = 0.13f;
  // Mirrors one of the two peeled kinds, 0 and 2, so that they don't hang to the same side.
  if (kind > 0) at.x = -at.x;
  const float length = (to - from).Length();
  // Of length 1 and at right angles to the fold, about (0.62, 0.78), so the product with it below
  // is a true distance: positive where the wall is bare, negative where paper hangs down.
  const Vector2 out{(from.y - to.y) / length, (to.x - from.x) / length};  // up, where it was
  auto Within = [&](const Vector2& place) {
    const float ragged = 0.16f * (noise.Soft({place.y * 3 + 7 * kind, 7}, 64, 3) - 0.5f);
    return 0.74f + ragged - place.x;
  };
  const float above = (at.x - from.x) * out.x + (at.y - from.y) * out.y;
  if (above > 0) {
    // Beyond the torn side there is only a thin white edge, and then the old wallpaper shows
    // through. Within it the laths are bare, and darker close to the fold.
    const float side = Within(at);
    if (side < 0) return {Step(-0.05f, -0.03f, side), 1, true};  // its torn edge
    return {1, 1 - 0.34f * Step(0.24f, 0, above), false};
  }
  // The hanging piece is the bare place folded over. So the point is mirrored at the fold, to see
  // whether there was paper at the spot where it came from.
  const Vector2 before = at - out * (2 * above);  // on the wall
  // The smaller of two distances: to the torn side and to the upper edge of the paper. Negative
  // means beside the hanging piece, where only its soft shadow falls.
  const float side = std::min(Within(before), 1.02f - before.y);
  if (side < 0) return {0.3f * Step(-0.16f, 0, side), 0.25f, true};  // its shadow
  // The paper rolls over within 0.13 of the fold: a sine makes it brightest shortly after the
  // bend, and the last term darkens it further down.
  const float bent = std::min(-above / roll, 1.f);
  return {Step(0, 0.015f, side), 0.8f + 0.26f * std::sin(1.9f * bent) - 0.07f * Step(0.2f, 0.8f, -above),
          true};
}

// A hole in it, with a white edge.
Paper TornPaper(const Noise& noise, const Vector2& at, float kind) {
  // A height that falls with the distance from the middle. Without noise it is 0.4 at a radius of
  // 0.73, where the hole ends, and 0.28 at 0.83, where the white edge does; the noise makes both
  // ragged alike.
  const float paper = 1.28f - 1.2f * at.Length() +
                      1.1f * (noise.Soft(at * 1.6f + Vector2{9 * kind + 5, 5}, 64, 4) - 0.5f),
              hole = Step(0.36f, 0.4f, paper);
  if (hole < 0.5f) return {Step(0.24f, 0.28f, paper), 1, true};
  return {1, 1 - 0.28f * Step(0.56f, 0.4f, paper), false};
}

// Laths below the plaster.
Color DrawLaths(const Vector2& at) {
  // Five laths per unit, so ten from the bottom to the top of the picture, with a dark line where
  // two of them meet.
  const float row = (at.y + 1) * 5, lath = row - std::floor(row),
              board = 1 - 0.32f * Step(0.1f, 0.02f, std::min(lath, 1 - lath));
  return Color::Parse("#BE9F78").value() * Color{board, board, board, 1};
}

// Above paper that came off the wall, below the mark of a picture, each on a clear ground.
engine::Image DrawDirt() {
  constexpr int size = 256;
  // Four fields across and two down. Image rows count from the top while Put counts from the
  // bottom: the upper half holds the torn paper of its row 1, the lower one the mark of row 0.
  engine::Image image(size * kStainsInRow, size * 2);
  const Noise noise(21);
  for (int y = 0; y < image.height; ++y) {
    for (int x = 0; x < image.width; ++x) {
      // Place within the field from -1 to 1, taken at the middle of the pixel, with y going up.
      const Vector2 at{(float(x % size) + 0.5f) / size * 2 - 1, 1 - (float(y % size) + 0.5f) / size * 2};
      const int kind = x / size;
      uint8_t* pixel = image.At(x, y);
      if (y >= size) {
        // Only the last field of this half is used; the others stay as the image was made.
        if (kind == kPicture) DrawPictureMark(pixel, at);
        continue;
      }
      const Paper paper = kind % 2 ? TornPaper(noise, at, float(kind)) : PeeledPaper(noise, at, float(kind));
      const Color color = (paper.isPaper ? Color::Parse("#F8F0E1").value() : DrawLaths(at)) *
                          Color{paper.light, paper.light, paper.light, 1};
      const std::array<float, 4> channels{color.r, color.g, color.b, paper.cover};
      // Paper at the fold has a light of up to 1.06, and without the limit a channel above 255
      // would not fit into its byte.
      for (size_t i = 0; i < 4; ++i) pixel[i] = uint8_t(std::lround(std::clamp(channels[i], 0.f, 1.f) * 255));
    }
  }
  return image;
}

// For what the sun has bleached for years.
engine::Image DrawFadedPalette() {
  constexpr Color cream{1, 0.94f, 0.82f, 1};
  constexpr float fades = 0.42f;
  engine::Image palette = DrawPalette();
  for (int y = 0; y < palette.height; ++y)
    for (int x = 0; x < palette.width; ++x) {
      uint8_t* pixel = palette.At(x, y);
      // Read before the loop changes the pixel. Cream is scaled by it, so that dark colours fade
      // to a dark cream instead of getting bright: 200, 0, 0 becomes 200, 79, 69.
      const float light = float(std::max({pixel[0], pixel[1], pixel[2]}));
      for (float channel : {cream.r, cream.g, cream.b}) {
        *pixel = uint8_t(std::lround(engine::Lerp(float(*pixel), channel* light, fades)));
        ++pixel;
      }
    }
  return palette;
}

// Stretched below each piece of furniture.
Shape OneFootShade() {
  Shape shade;
  // One unit wide and deep with its middle at the origin, so that a scale is the size of the piece
  // of furniture.
  shade.Of("art/soft_shadow")
      .PictureQuad({-0.5f, 0, -0.5f}, {0.5f, 0, -0.5f}, {0.5f, 0, 0.5f}, {-0.5f, 0, 0.5f});
  return shade;
}

// Stands in the middle of each lamp's shade, whose outline it surrounds.
Shape OneLampGlow() {
  Shape glow;
  // One unit wide and high and upright, so that it can be scaled to the shade of a lamp.
  glow.Of("art/lamplight")
      .PictureQuad({-0.5f, 0.5f, 0}, {0.5f, 0.5f, 0}, {0.5f, -0.5f, 0}, {-0.5f, -0.5f, 0});
  return glow;
}

// Of one colour, and at each pixel as strong as told.
engine::Image DrawLight(int size, const std::array<uint8_t, 3>& color,
                        const std::function<float(int, int)>& strengthAt) {
  engine::Image image(size, size);
  for (int y = 0; y < size; ++y) {
    for (int x = 0; x < size; ++x) {
      uint8_t* pixel = image.At(x, y);
      std::ranges::copy(color, pixel);
      // Cut off, not rounded, and without a limit: strengthAt has to stay between 0 and 255.
      pixel[3] = uint8_t(strengthAt(x, y));
    }
  }
  return image;
}

// From -1 to 1.
Vector2 AwayFromMiddle(int x, int y, int size) {
  // Half a pixel is added so that both edges are equally far from the middle: with 64 pixels the
  // values go from -0.984 to 0.984.
  return {(float(x) + 0.5f) / float(size) * 2 - 1, (float(y) + 0.5f) / float(size) * 2 - 1};
}

engine::Image DrawLamplight() {
  constexpr int size = 64;
  return DrawLight(size, {255, 168, 106}, [](int x, int y) {  // amber, on green walls too
    // Reaches 0 at the edge of the circle and stays there in the corners, so that no square
    // outline shows.
    const float light = std::max(0.f, 1 - AwayFromMiddle(x, y, size).Length());
    return 110 * light * light * (3 - 2 * light);
  });
}

// Around what the player is proud of: a soft glow with a breath of rays.
engine::Image DrawPride() {
  constexpr int size = 256, rays = 7;
  constexpr float strength = 230, inRays = 0.35f;
  return DrawLight(size, {255, 214, 110}, [](int x, int y) {
    const Vector2 away = AwayFromMiddle(x, y, size);
    // The number of rays has to be whole: then the wave closes where the angle jumps from one end
    // of its range to the other.
    const float ray = 0.5f + 0.5f * std::sin(rays * std::atan2(away.y, away.x));
    // Rays take away at most 35 percent of the glow. It is full up to a tenth of the way out and
    // gone at the edge.
    return strength * Step(1, 0.1f, away.Length()) * (1 - inRays + inRays * ray);
  });
}

// From dark at the wall to clear.
engine::Image DrawShade() {
  engine::Image image(4, 64);
  for (int y = 0; y < 64; ++y) {
    // The last row is the dark one. The square makes it fade quickly: halfway only a quarter of
    // the 135 is left.
    const float dark = float(y) / 63;
    for (int x = 0; x < 4; ++x) {
      uint8_t* pixel = image.At(x, y);
      pixel[0] = 52, pixel[1] = 46, pixel[2] = 66, pixel[3] = uint8_t(135 * dark * dark);
    }
  }
  return image;
}

// How much light twigs before the window leave there.
float BelowLeaves(const Vector2& at) {
  constexpr unsigned leaves = 15;
  constexpr float length = 0.2f, slim = 0.46f, shade = 0.5f;
  float dark = 0;
  for (unsigned leaf = 0; leaf < leaves; ++leaf) {
    // Three draws for each leaf: how far along the twig it hangs, how far beside it and which way
    // it points.
    const float along = Noise::Random(leaf, 75), aside = Noise::Random(leaf, 76) - 0.5f,
                turn = 6.2832f * Noise::Random(leaf, 77);
    // They hang in from the upper right corner.
    const Vector2 middle{1.05f - 0.95f * along + 0.3f * aside, 1 - 0.5f * along * along - 0.5f * aside},
        away = at - middle;
    // Turns the point into the leaf's own directions and stretches the narrow one, so that a plain
    // distance gives an ellipse 0.2 long and 0.092 wide to each side.
    const Vector2 own{away.x * std::cos(turn) + away.y * std::sin(turn),
                      (away.y * std::cos(turn) - away.x * std::sin(turn)) / slim};
    // The darkest leaf counts, and not their sum, so that leaves that overlap don't get darker
    // than one alone.
    dark = std::max(dark, Step(length, 0.8f * length, own.Length()));
  }
  return 1 - shade * dark;
}

// The light of a window on floor and wall, with the shadows of its cross and of a tree.
engine::Image DrawSunlight() {
  constexpr int size = 256;
  return DrawLight(size, {255, 214, 158}, [](int x, int y) {
    // Dark up to 0.025 from the middle, bright from 0.07 to 0.9, and gone at 0.98. Used for both
    // directions and multiplied, that leaves four panes with a cross between them.
    auto Bright = [](float away) {
      const float place = std::abs(away);
      return Step(0.025f, 0.07f, place) * Step(0.98f, 0.9f, place);
    };
    const Vector2 away = AwayFromMiddle(x, y, size), at{float(x) / size * 2 - 1, 1 - float(y) / size * 2};
    return 84 * Bright(away.x) * Bright(away.y) * BelowLeaves(at);
  });
}

// Loops of wool, a metre of them, that lighten and darken the rug below.
engine::Image DrawPile() {
  // An even number of rows, so that the picture can repeat: every other one is shifted by half a
  // loop, and row 17 meets row 0 as row 1 meets row 2.
  constexpr int size = 256, rows = 18;
  constexpr float neutral = 0.5f, depth = 0.14f, uneven = 0.045f;
  engine::Image image(size, size);
  for (int y = 0; y < size; ++y) {
    for (int x = 0; x < size; ++x) {
      const Vector2 at{float(x) * rows / size, float(y) * rows / size};
      const int row = int(at.y);
      const float along = at.x + 0.5f * float(row % 2);
      // Place within one loop, from -1 to 1 both ways.
      const Vector2 own{2 * (along - std::floor(along)) - 1, 2 * (at.y - float(row)) - 1};
      // The tone belongs to the whole loop. Its number wraps at 18, so that a loop cut by the
      // right edge goes on in the same tone at the left.
      const float loop = std::max(0.f, 1 - own.Length() * own.Length() * 0.8f),
                  tone = Noise::Random(unsigned(std::floor(along)) % rows, unsigned(row)) - 0.5f,
                  light = neutral + depth * (loop - 0.62f) + uneven * tone - 0.03f * own.y;
      uint8_t* pixel = image.At(x, y);
      pixel[0] = pixel[1] = pixel[2] = uint8_t(std::lround(255 * light)), pixel[3] = 255;
    }
  }
  return image;
}

// What of it is seen on its way there, with dust in it. Its edges are soft.
engine::Image DrawSunbeam() {
  constexpr int size = 128, motes = 46;
  constexpr float air = 112, mote = 190;
  return DrawLight(size, {255, 240, 202}, [](int x, int y) {
    auto Place = [](int at) { return (float(at) + 0.5f) / size; };
    // Across, it fades over a third of the height from both edges. Along its length only the
    // beginning is softened; at the far end it stays at full strength.
    const float inside = Step(0, 0.34f, std::min(Place(y), 1 - Place(y))) * Step(0, 0.05f, Place(x));
    float alpha = air * inside;
    for (unsigned i = 0; i < motes; ++i) {
      // Grains of dust keep away from the edges and are 0.8 to 1.7 pixels in radius. The stronger
      // of beam and grain counts, so the value never exceeds 190.
      const Vector2 at{size * (0.1f + 0.85f * Noise::Random(i, 71)),
                       size * (0.2f + 0.6f * Noise::Random(i, 72))};
      const float radius = 0.8f + 0.9f * Noise::Random(i, 73),
                  away = std::hypot(float(x) - at.x, float(y) - at.y);
      alpha = std::max(alpha, mote * inside * Step(radius + 0.7f, radius - 0.4f, away));
    }
    return alpha;
  });
}

// ---- doors

struct Panel {
  // In metres on the leaf, with 0 at its middle and at the floor.
  float left, right, low, high;
  bool glass = false;
};

Shape DoorLeaf(int level, std::string_view material) {
  // One row for each level, counted from 1: a seventh level of the skill needs a row here first,
  // since the index isn't checked.
  static const std::array<std::vector<Panel>, 6> kPanels = {{
      {{-0.36f, 0.36f, 0.25f, 1.0f}, {-0.36f, 0.36f, 1.15f, 1.9f}},
      {{-0.36f, -0.05f, 0.2f, 1.9f}, {0.05f, 0.36f, 0.2f, 1.9f}},
      {{-0.36f, -0.05f, 0.2f, 1.25f}, {0.05f, 0.36f, 0.2f, 1.25f}, {-0.36f, 0.36f, 1.45f, 1.9f, true}},
      {{-0.36f, 0.36f, 0.2f, 1.9f, true}},
      {{-0.36f, -0.05f, 0.2f, 0.75f},
       {0.05f, 0.36f, 0.2f, 0.75f},
       {-0.36f, -0.05f, 0.87f, 1.5f},
       {0.05f, 0.36f, 0.87f, 1.5f},
       {-0.36f, -0.05f, 1.62f, 1.92f},
       {0.05f, 0.36f, 1.62f, 1.92f}},
      {{-0.36f, 0.36f, 0.2f, 0.7f},
       {-0.36f, -0.13f, 0.85f, 1.9f, true},
       {-0.1f, 0.1f, 0.85f, 1.9f, true},
       {0.13f, 0.36f, 0.85f, 1.9f, true}},
  }};
  Shape door;
  constexpr float half = kDoorWidth / 2 - 0.01f, thick = 0.03f;
  door.Of(material).Box({-half, 0.01f, -thick}, {half, kDoorHeight - 0.01f, thick});
  for (const Panel& p : kPanels[size_t(level - 1)]) {
    if (p.glass) {
      // Glass is a thin box that stands out by 0.004 on both faces of the solid leaf; nothing is
      // cut out of the wood.
      door.Of("#A9D0DC").Box({p.left, p.low, -thick - 0.004f}, {p.right, p.high, thick + 0.004f});
      continue;
    }
    door.Of(material).SoftBox({p.left, p.low, -thick - 0.018f}, {p.right, p.high, thick + 0.018f}, 0.03f);
  }
  door.Of(level < 5 ? "#B9BEC2" : "#D9AE55");
  // A knob and a plate for each side of the door; the plate goes outwards from the face on that
  // side.
  for (float side : {-1.f, 1.f}) {
    door.Ball({-half + 0.1f, 1.02f, side * 0.085f}, {0.04f, 0.04f, 0.03f}, 8);
    door.Box({-half + 0.07f, 0.92f, side > 0 ? thick : -thick - 0.02f},
             {-half + 0.13f, 1.12f, side > 0 ? thick + 0.02f : -thick});
  }
  return door;
}

// Whatever its colour outside, in the house it is painted like the frames of doors and windows.
struct FrontDoorLeaf {
  Shape outside, inside;
};

FrontDoorLeaf SplitLeaf(const Shape& leaf, std::string_view material) {
  FrontDoorLeaf door;
  for (const Part& part : leaf.parts) {
    Shape outer;
    Part& kept = outer.parts.emplace_back(Part{part.material, {}});
    Part inner{std::string(kPlain), {}};
    // Three corners are one triangle. It is sorted by the normal of its first corner and moved as
    // a whole, so none is torn apart.
    for (size_t i = 0; i < part.corners.size(); i += 3) {
      // Inside is towards -z. Only the painted wood changes its colour; glass and fittings have
      // other materials and stay with the outside, from which they show on both faces.
      const bool isInside = part.material == material && part.corners[i].normal.z < -0.3f;
      for (size_t k = i; k < i + 3; ++k) {
        Vertex corner = part.corners[k];
        if (isInside) corner.color = Color::Parse(kTrim).value();
        (isInside ? inner : kept).corners.push_back(corner);
      }
    }
    door.outside.Add(outer);
    if (!inner.corners.empty()) door.inside.parts.push_back(std::move(inner));
  }
  return door;
}

Prefab Door(const Lists& lists, const std::string& name, std::string_view object, int level) {
  const Skill& skill = lists.SkillWithId("CAR03");
  Prefab door{.name = name, .tag = "Furniture", .layer = "Furniture"};
  door.components.push_back(Renovation(lists, object));
  if (object == "frontdoor") door.components.back()["firstColor"] = kCoralDoor;
  door.components.push_back({{"type", "RenovationMaterialRoot"}});
  const float front = object == "frontdoor" ? 1.9f : 0.08f;  // it lies deeper than bays and towers beside it
  door.AddBox({{-kDoorWidth / 2, 0, -0.08f}, {kDoorWidth / 2, kDoorHeight, front}});
  // The leaf carries the skill's id as the name of its material, and AddSurfaces below gives the
  // level's real one for that name.
  const Shape leaf = DoorLeaf(level, skill.id);
  // Only the front door needs the split, as its inner side has to match the rooms; an indoor door
  // takes the leaf as it is.
  const FrontDoorLeaf split = SplitLeaf(leaf, skill.id);
  const bool isFront = object == "frontdoor";
  AddSurfaces(door, isFront ? split.outside : leaf, {{skill.id, skill.Material(level, 0)}},
              {{skill.id, skill.Surface(level)}});
  if (isFront) door.Add(Drawn("Inside", split.inside, "Furniture"));
  door.AddAnchor("Anchor", {{-0.5f, 0.5f, -0.2f}, {0.5f, 1.8f, 0.2f}});
  return door;
}

// ---- recipes

void Write(MadeFiles& files, const Prefab& prefab, std::string_view bundle) {
  for (auto& file : WritePrefab(prefab, bundle)) files.push_back(std::move(file));
}

void AddRooms(const Lists& lists, Recipes& recipes) {
  // Keyed by name, so that a piece that occurs in many plans is made once. Two pieces with the
  // same name have to be alike, since emplace keeps the first.
  std::map<std::string, WallPiece> walls;
  std::map<std::string, Vector2> tiles{{"FloorTile1x1", {1, 1}}};
  for (const Plan& plan : lists.plans) {
    for (const WallPiece& wall : Walls(plan)) walls.emplace(wall.Object(), wall);
    for (const PlanRoom& room : plan.rooms) tiles[FloorTile(plan, room)] = {float(room.width), roomDepth};
  }
  // The designers' tool places any length.
  for (int length = 1; length <= 8; ++length) {
    // Each kind from the shortest length that it can have: 8 plain walls, 6 with windows and 7
    // with a door. Pieces that the plans already brought are left as they are.
    for (auto [kind, shortest] :
         {std::pair{WallPiece::Kind::Plane, 1}, {WallPiece::Kind::Window, 3}, {WallPiece::Kind::Door, 2}}) {
      WallPiece wall{.kind = kind, .length = length};
      if (length >= shortest) walls.emplace(wall.Object(), wall);
    }
  }
  for (const auto& [name, piece] : walls) {
    // The piece is copied into the function, because the map is gone by the time the recipe is
    // made.
    recipes.push_back(
        {.name = "wall-pieces/" + name, .version = "wall 74", .make = [piece = piece](const Made&) {
           return WritePrefab(Wall(piece), "wall-pieces");
         }});
  }
  // All tiles start with the first level of this skill's floor; the name is copied into each
  // recipe.
  std::string floor = lists.SkillWithId("TIL01").Material(1, 0);
  for (const auto& [name, size] : tiles) {
    recipes.push_back({.name = "floor-tiles/" + name,
                       .version = "tile 100",
                       .make = [name = name, size = size, floor](const Made&) {
                         return WritePrefab(Tile(name, size.x, size.y, floor), "floor-tiles");
                       }});
  }
  // Holds the lists by reference, so they have to live until the recipes have been made.
  recipes.push_back({.name = "doors", .version = "door 12", .make = [&lists](const Made&) {
                       MadeFiles files;
                       for (int level = 1; level <= int(lists.SkillWithId("CAR03").levels.size()); ++level) {
                         // Both names carry the level with two digits. The front door goes into
                         // the bundle for outside, the indoor one into that for inside.
                         Write(files,
                               Door(lists, fmt::format("Front_0_Door{:02}", level), "frontdoor", level),
                               "furniture-exterior");
                         Write(files, Door(lists, fmt::format("IN_0_Door_A_{:02}", level), "indoor", level),
                               "furniture-interior");
                       }
                       return files;
                     }});
  recipes.push_back(
      {.name = "common materials", .version = "common 70", .make = [](const Made&) {
         // The leaf colours are painted in before the picture is encoded. The faded palette begins
         // with a fresh one, without them.
         engine::Image palette = DrawPalette();
         PaintLeaves(palette);
         // The file names have to match the materials that shapes ask for: "art/shade" in
         // FloorShade is resources/art/shade.mat, which in turn names its picture without folder
         // and ending.
         return MadeFiles{
             {"resources/art/palette_picture.png", engine::EncodePng(palette)},
             {"resources/art/palette.mat",
              Json{{"shader", "Lit"}, {"_MainTex", "art/palette_picture"}, {"keywords", {"_PALETTE"}}}
                  .dump()},
             {"resources/art/palette_faded_picture.png", engine::EncodePng(DrawFadedPalette())},
             {"resources/art/palette_faded.mat",
              Json{{"shader", "Lit"}, {"_MainTex", "art/palette_faded_picture"}, {"keywords", {"_PALETTE"}}}
                  .dump()},
             {fmt::format("resources/{}.mat", kGlazed), Json{{"shader", "Lit"},
                                                             {"_MainTex", "art/palette_picture"},
                                                             {"_Gloss", 0.8},
                                                             {"keywords", {"_PALETTE"}}}
                                                            .dump()},
             {"resources/art/ghost_picture.png", engine::EncodePng(DrawGhost())},
             {"resources/art/ghost.mat",
              Json{{"shader", "Unlit"}, {"_MainTex", "art/ghost_picture"}, {"keywords", {"_BLENDED"}}}
                  .dump()},
             {"resources/art/ceiling.mat",
              Json{{"shader", "Unlit"}, {"_MainTex", "art/palette_picture"}, {"keywords", {"_PALETTE"}}}
                  .dump()},
             {"resources/art/shade_picture.png", engine::EncodePng(DrawShade())},
             {"resources/art/shade.mat",
              Json{{"shader", "Unlit"}, {"_MainTex", "art/shade_picture"}, {"keywords", {"_LIGHT"}}}.dump()},
             {"resources/art/daylight.mat", Json{{"shader", "Unlit"}, {"keywords", {"_LIGHT"}}}.dump()},
             {"resources/art/sunlight_picture.png", engine::EncodePng(DrawSunlight())},
             {"resources/art/sunlight.mat",
              Json{{"shader", "Unlit"}, {"_MainTex", "art/sunlight_picture"}, {"keywords", {"_LIGHT"}}}
                  .dump()},
             {"resources/art/pile_picture.png", engine::EncodePng(DrawPile())},
             {"resources/art/pile.mat",
              Json{{"shader", "Unlit"}, {"_MainTex", "art/pile_picture"}, {"keywords", {"_LIGHT"}}}.dump()},
             {"resources/art/sunbeam_picture.png", engine::EncodePng(DrawSunbeam())},
             {"resources/art/sunbeam.mat",
              Json{{"shader", "Unlit"}, {"_MainTex", "art/sunbeam_picture"}, {"keywords", {"_BLENDED"}}}
                  .dump()},
             {"resources/art/lamplight_picture.png", engine::EncodePng(DrawLamplight())},
             {"resources/art/lamplight.mat",
              Json{{"shader", "Unlit"}, {"_MainTex", "art/lamplight_picture"}, {"keywords", {"_LIGHT"}}}
                  .dump()},
             {"resources/art/pride_picture.png", engine::EncodePng(DrawPride())},
             {"resources/art/pride.mat", Json{{"shader", "Unlit"},
                                              {"_MainTex", "art/pride_picture"},
                                              {"keywords", {"_BLENDED", "_TWOSIDED"}}}
                                             .dump()},
             WriteMesh(OneLampGlow(), "resources/art", "lamp_glow"),
             WriteMesh(OneFootShade(), "resources/art", "foot_shade"),
             {"resources/art/wall_dirt_picture.png", engine::EncodePng(DrawDirt())},
             {"resources/art/wall_dirt.mat",
              Json{{"shader", "Lit"}, {"_MainTex", "art/wall_dirt_picture"}, {"keywords", {"_BLENDED"}}}
                  .dump()}};
       }});
}

// The only use of AddRooms: through this object the recipes of walls, floors, doors and materials
// are offered.
const RecipeBook rooms{AddRooms};

}  // namespace
}  // namespace content
