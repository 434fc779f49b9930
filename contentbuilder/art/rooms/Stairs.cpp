// The flight in the hall with what stands beside it, and where it comes up.
#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/Houses.h"
#include "contentbuilder/art/furniture/Bathroom.h"
#include "contentbuilder/art/furniture/Furnishings.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/rooms/Light.h"
#include "contentbuilder/art/rooms/Parts.h"
#include "contentbuilder/art/shapes/Simplify.h"
#include "contentbuilder/art/signatures/BelowStairs.h"
#include "contentbuilder/art/signatures/HomeThings.h"
#include "contentbuilder/art/signatures/Signatures.h"

namespace content::rooms {
namespace {

// Between two boards.
constexpr float kLeft = furniture::kStairHole.left + 0.08f, kRight = furniture::kStairHole.right - 0.04f;

// With this turn a shape's own x axis runs along the room's z, and its front, +z, looks towards
// -x. A profile drawn in x and y thus becomes a side view of the flight.
constexpr float kSeen = -90;  // what stands there is turned towards the room

// Below the top of the stairs there is room for brooms, coats and boots.
Shape Cupboard() {
  // Drawn around x = 0 with its back at z = 0: the door to the left, and to the right the open
  // part with its rail and what hangs and stands there.
  Shape cupboard;
  cupboard.Of("#7FB8A6").SoftBox({-0.5f, 0.08f, 0}, {0.12f, 1.75f, 0.04f}, 0.015f);
  // The panels reach from 0.2 to 0.84 and from 1 to 1.64. Their front at 0.055 stands 0.015 out
  // from the door's, so that they show as relief.
  for (float low : {0.2f, 1.f})
    cupboard.Of("#93C7B6").SoftBox({-0.4f, low, 0.03f}, {0.02f, low + 0.64f, 0.055f}, 0.015f);
  cupboard.Of("#D9AE55").Ball({0.04f, 0.92f, 0.07f}, {0.035f, 0.035f, 0.035f}, 7);
  cupboard.Of("#B07A49").SoftBox({0.18f, 1.62f, 0}, {0.58f, 1.72f, 0.04f}, 0.01f);
  cupboard.Of("#FF6F5E").SoftBox({0.2f, 0.82f, 0.03f}, {0.38f, 1.62f, 0.16f}, 0.05f);
  cupboard.Of("#FFCB3D").SoftBox({0.4f, 0.95f, 0.03f}, {0.56f, 1.62f, 0.15f}, 0.05f);
  for (float x : {0.26f, 0.44f})
    cupboard.Of("#3F7F7A").SoftBox({x - 0.06f, 0, 0.04f}, {x + 0.06f, 0.26f, 0.28f}, 0.03f);
  // It gets its place only here: midway between the boards, give or take 0.02, with its back in
  // the plane where the stair hole ends in front.
  return cupboard.Moved({(kLeft + kRight) / 2 + 0.02f, 0, furniture::kStairHole.front});
}

// Built into the flight, and closed where it gets too low.
Shape Alcove() {
  // The back lies 0.01 before the place where the solid blocks in Stairs() begin, and the first
  // slab fills just that gap. Both follow kAlcoveDepth, so change the depth there and not in one
  // of the two.
  constexpr float front = kLeft, back = kLeft + signatures::kAlcoveDepth - 0.01f, thick = 0.07f, rim = 0.13f,
                  foot = furniture::kStairHole.back - 0.05f, end = furniture::kStairHole.front;
  constexpr std::string_view wood = "#FFE0AE", paint = "#FFF5E4", deep = "#E9CDA6";
  Shape alcove;
  // Takes an outline in z and height and extrudes it from one x to another. The turn maps depth to
  // -x, hence the swapped and negated limits: 0.2 to 0.3 is extruded from -0.3 to -0.2 and comes
  // out at x = 0.2 to 0.3.
  auto Slab = [&](std::string_view color, const std::vector<Vector2>& outline, float from, float to) {
    Shape slab;
    slab.Of(color).Prism(outline, -to, -from);
    alcove.Add(slab, {}, kSeen);
  };
  Slab(wood, {{foot, 0}, {end, 0}, {end, signatures::AlcoveHeight(end)}}, back, back + 0.01f);
  alcove.Of(paint).Box({front, 0, signatures::kAlcoveFrom}, {back, signatures::kAlcoveFloor, end});
  // The boards overlap the painted base by 0.01 and rise 0.005 above it, so that the two tops
  // never share a plane and flicker.
  alcove.Of(wood).Box({front + 0.02f, signatures::kAlcoveFloor - 0.01f, signatures::kAlcoveFrom},
                      {back, signatures::kAlcoveFloor + 0.005f, end});
  // The flight gets lower towards the foot, so the height is taken at that edge of the upright.
  // Taken at its middle, the upper corner would come out through the slope.
  for (const float z : {signatures::kAlcoveFrom, signatures::kAlcoveTo})
    alcove.Of(paint).Box({front, 0, z - thick / 2},
                         {back, signatures::AlcoveHeight(z - thick / 2), z + thick / 2});
  // A panel fills the narrow end.
  const float last = signatures::kAlcoveFrom;
  Slab(paint, {{foot, 0}, {last, 0}, {last, signatures::AlcoveHeight(last)}}, front, front + 0.05f);
  // A darker field that stands 0.012 out from the panel. In the sharp corner at the foot a plain
  // rim would leave hardly any height, so the field begins 2.6 rims in, at 0.338 from the foot,
  // while the upright edge keeps one rim of 0.13.
  Slab(deep,
       {{foot + 2.6f * rim, rim},
        {last - rim, rim},
        {last - rim, signatures::AlcoveHeight(last - 2.2f * rim) - rim * 0.4f}},
       front - 0.012f, front + 0.01f);
  return alcove;
}

// Each step is a solid block with a riser, a tread and a pale edge laid on it. The flight climbs
// from the back of the hole towards its front, which is the order that the boards, runner and
// banister count on as well.
Shape Stairs() {
  constexpr float behindBoard = kLeft + 0.1f;
  Shape stairs;
  // Step 0 begins at the back of the hole with its top one rise above the floor; the last one has
  // its top at kSteps rises.
  for (int i = 0; i < furniture::kSteps; ++i) {
    const float z = furniture::kStairHole.back + furniture::kStepRun * float(i),
                y = furniture::kStepRise * float(i + 1);
    // The block goes down to the floor but starts only behind the alcove, which would otherwise be
    // filled up. It ends 0.06 below the top, where the tread takes over.
    stairs.Of(kTrim).Box({kLeft + signatures::kAlcoveDepth, 0, z},
                         {kRight, y - 0.06f, z + furniture::kStepRun});
    stairs.Of("#D9AB74").Box({behindBoard, y - furniture::kStepRise, z - 0.006f}, {kRight, y - 0.06f, z});
    // The tread is 0.06 thick and juts out 0.04 over the riser. It also spans the alcove, as it
    // starts just behind the left board and not at the block.
    stairs.Of("#EBBF88").Box({behindBoard, y - 0.06f, z - 0.04f}, {kRight, y, z + furniture::kStepRun});
    // Over the runner too, so that one counts the steps from above.
    stairs.Of("#FFF0D2").Box({behindBoard, y - 0.055f, z - 0.056f}, {kRight, y + 0.016f, z + 0.045f});
  }
  stairs.Add(Alcove());
  return stairs;
}

// Two equal boards, one along each side of the flight. Lower and upper edge are parallel: at both
// ends the board is one rise and 0.1 high, so that it covers the ends of the steps and stands a
// little above them.
Shape StairBoards() {
  constexpr float thick = 0.07f, above = 0.1f, foot = furniture::kStairHole.back - thick,
                  end = furniture::kStairHole.front - furniture::kStepRun;
  const std::array<Vector2, 4> board = {{{foot, 0},
                                         {end, furniture::kStepRise * (furniture::kSteps - 1)},
                                         {end, furniture::kStepRise * furniture::kSteps + above},
                                         {foot, furniture::kStepRise + above}}};
  Shape boards;
  // The outline is extruded around kLeft and kRight, half the thickness to each side. The limits
  // are negative because the turn below maps depth to -x.
  for (float side : {kLeft - thick / 2, kRight - thick / 2})
    boards.Of(kTrim).Prism(board, -side - thick, -side);
  return boards.Moved({}, kSeen);
}

// A sloping rail with one baluster for each step, a thin post at its upper end and a thick one at
// the foot. The rail's line is fixed first, as the balusters take their height from it.
Shape Banister() {
  constexpr float post = furniture::kStairHole.left + 0.15f;
  const Vector3 foot{post, 0, furniture::kStairHole.back - 0.12f},
      top{post, storeyHeight - furniture::kStepRise, furniture::kStairHole.front - 0.06f};
  // It ends below the ceiling: in open rooms it would stand out over the walls.
  const Vector3 low = foot + Vector3{0, furniture::kStepRise + 0.98f, 0}, high = top + Vector3{0, 0.98f, 0},
                end = engine::Lerp(low, high, (storeyHeight - 0.12f - low.y) / (high.y - low.y));
  Shape rail;
  // The lower end stands on the tread under z, the upper end meets the rail there. At 0.4 of a run
  // into the flight, floor(0.4 + 1) gives 1, so it starts one rise up; a run later it is
  // floor(2.4), so two.
  auto Stand = [&](float z, float half) {
    const float step = furniture::kStepRise *
                       std::floor((z - furniture::kStairHole.back) / furniture::kStepRun + 1),
                top = engine::Lerp(low, end, (z - low.z) / (end.z - low.z)).y;
    rail.Of(kTrim).Box({post - half, step, z - half}, {post + half, top, z + half});
  };
  // Always 0.4 into a step, well away from the edges where rounding could pick the wrong tread.
  // The loop stops half a run before the end to leave room for the post there.
  for (float z = furniture::kStairHole.back + 0.4f * furniture::kStepRun; z < end.z - furniture::kStepRun / 2;
       z += furniture::kStepRun)
    Stand(z, 0.025f);
  Stand(end.z - 0.04f, 0.05f);
  rail.Of("#DDA671").Beam(low, end, 0.09f, 0.07f);
  // The post ends at 1.25 and the ball, 0.11 in radius around 1.34, reaches down to 1.23, so it
  // sinks in a little and no gap shows.
  rail.Of(kTrim).SoftBox(foot + Vector3{-0.08f, 0, -0.08f}, foot + Vector3{0.08f, 1.25f, 0.08f}, 0.02f);
  rail.Of("#DDA671").Ball(foot + Vector3{0, 1.34f, 0}, {0.11f, 0.11f, 0.11f}, 10);
  return rail;
}

// Lies on the steps of a house that somebody cares for.
Shape StairRunner() {
  // Narrower than the treads, which run from 0.18 inside the hole's left side to 0.04 inside its
  // right: 0.22 of wood stays bare on the left and 0.26 on the right.
  constexpr float left = furniture::kStairHole.left + 0.4f, right = furniture::kStairHole.right - 0.3f;
  Shape runner;
  runner.Of(furniture::kTeal);
  // Has to use the same z and y as the loop in Stairs(). The cloth lies 0.012 above the tread,
  // while the pale edge there reaches 0.016 and also juts out 0.004 further, and so stays visible
  // across the runner.
  for (int i = 0; i < furniture::kSteps; ++i) {
    const float z = furniture::kStairHole.back + furniture::kStepRun * float(i),
                y = furniture::kStepRise * float(i + 1);
    runner.Box({left, y - furniture::kStepRise, z - 0.012f}, {right, y - 0.05f, z});
    runner.Box({left, y - 0.05f, z - 0.052f}, {right, y + 0.012f, z + furniture::kStepRun});
  }
  return runner;
}

// What one needs on the way out stands where one sees it past the wall that is out of the way: below the
// flight, at its foot and below the window. It is there as soon as somebody cares for the house.
Prefab HallFurniture() {
  // The plane of the wall that the hung things share, and the z at which rug, mirror, glow and
  // stand line up. Move these together by changing the constants.
  constexpr float wall = 1.38f, atFoot = -2.42f;
  Prefab furniture{.name = "Furniture", .layer = "Floor"};
  auto Add = [&](const char* name, const Shape& shape, const Vector3& at = {}) {
    furniture.Add({.name = name, .layer = "Floor", .at = at, .shape = furniture::Polished(shape)});
  };
  constexpr float large = 1.05f;
  const Shape umbrellas = signatures::Painted(furniture::DrawFurnishing("umbrellas", {}), furniture::kTeal);
  const Vector3 size = umbrellas.Extent().Size() * large, stand{-0.06f, 0, -1.5f};
  Shape things;
  things.Add(signatures::FloorRug(0.9f, 0.6f, furniture::kCoral, Craft::Rug::Stripes), {0.45f, 0, atFoot});
  // Width and depth are swapped because the umbrellas are turned by a quarter below. The size
  // already includes the scale, so the shade fits what is really drawn.
  FootShade(things, stand, size.z, size.x);
  things.Add(umbrellas, stand, kSeen, large);
  Add("Things", things);
  // A slanted patch just above the floor: both sides are 1.75 long, and the one nearer the window
  // lies 0.7 further to the front.
  Shape sun;  // from the window beside it
  sun.Of("art/sunlight")
      .PictureQuad({-1.4f, 0.045f, -0.3f}, {-0.15f, 0.045f, -1}, {-0.15f, 0.045f, 0.75f},
                   {-1.4f, 0.045f, 1.45f});
  for (Vertex& corner : sun.parts[0].corners) corner.color.a = 0.5f;  // on a pale runner
  // Added directly and not through Add, which would polish the light like furniture and leave its
  // shadow on.
  furniture.Add({.name = "Sun", .layer = "Floor", .shape = sun, .castsShadow = false});
  // The game shows these only together with the wall beside their hooks.
  constexpr Vector3 hook{wall, storeyHeight / 2, atFoot}, hookAbove{wall, storeyHeight / 2, 0};
  Shape hung, above;
  hung.Add(furniture::RoundMirror(0.36f, furniture::kReflection), {wall, 1.72f, atFoot}, kSeen);
  hung.Add(signatures::ConsoleGlow(), {wall, 1.1f, atFoot}, kSeen);
  // The pieces were put together in the hall's coordinates. Moving them back by the hook and
  // placing the prefab at the hook cancels out, so nothing shifts, but the prefab's own place is
  // now at the wall. The same holds for the two below.
  Add("Hung", hung.Moved(-hook), hook);
  above.Add(signatures::WallLamp(), {wall, 2.34f, -0.55f}, kSeen);
  Add("Above", above.Moved(-hookAbove), hookAbove);
  furniture.Add({.name = "SeenLight",
                 .layer = "Floor",
                 .at = hookAbove,
                 .shape = HallWallShade().Moved({wall, 0, 0}, kSeen).Moved(-hookAbove),
                 .castsShadow = false});
  // The rest is what the living room's style has.
  for (const signatures::SignaturePlace& place : std::initializer_list<signatures::SignaturePlace>{
           {.kind = "Runner", .at = {-0.68f, 0, 0.1f}},
           {.kind = "Below", .at = {kLeft, 0, 0}, .turn = 270},
           {.kind = "Seat", .at = {-0.62f, 0, 1.95f}, .turn = 212, .scale = Vector3::One() * 0.84f},
           {.kind = "Stand", .at = {wall - 0.37f, 0, atFoot}, .turn = 270},
           {.kind = "Art", .at = {wall, 2.1f, -1.46f}, .turn = 270, .scale = {0.54f, 0.54f, 1}},
           {.kind = "Corner", .at = {0.86f, 0, 2.34f}, .turn = 225, .scale = Vector3::One() * 0.86f}})
    furniture.Add({.name = place.AnyName(),
                   .layer = "Floor",
                   .at = place.at,
                   .turn = place.turn,
                   .scale = place.scale});
  return furniture;
}

}  // namespace
// Puts the hall together as a tree: cupboard, boards, runner and banister hang below the steps,
// and steps and furniture below the hall. The steps must be complete before they are moved into
// the hall.
Prefab StairHall() {
  Prefab steps{.name = "Steps", .layer = "Floor", .shape = Stairs()};
  steps.Add({.name = "Cupboard", .layer = "Floor", .shape = Cupboard()});
  steps.Add({.name = "Boards", .layer = "Floor", .shape = StairBoards()});
  steps.Add({.name = "Runner", .layer = "Floor", .shape = StairRunner()});
  steps.Add({.name = "Banister",
             .layer = "Floor",
             .shape = Banister(),
             .castsShadow = false});  // it would lie on floor and steps like a grate
  Prefab hall{.name = "Stairs", .layer = "Floor"};
  hall.Add(std::move(steps));
  hall.Add(HallFurniture());
  return hall;
}

// Where the stairs come up one looks down a flight into the warm light of the hall below. The lawn lies close
// below, so that its steps are low enough to be seen all the way down.
Shape StairWell() {
  // These seven steps are only for the view from above and have nothing to do with kSteps. Each
  // goes down 0.33 / 7, about 0.047, while together they still fill the whole length of the hole.
  constexpr int steps = 7;
  constexpr float deep = -0.33f, run = (furniture::kStairHole.front - furniture::kStairHole.back) / steps,
                  shift = 0.03f, left = furniture::kStairHole.left, right = furniture::kStairHole.right,
                  back = furniture::kStairHole.back;
  constexpr std::string_view paint = "#FFE9BC", oak = "#F2C489", nose = "#FFE2B0", runner = "#F0846C",
                             hem = "#FFE9BC";
  Shape well;
  // From a dull tone at the floor to warm light at the bottom. Halfway down, at -0.165, it gives
  // 0.87, 0.81, 0.71.
  auto Glow = [](const Vector3& at) {
    return engine::Lerp(Color{0.74f, 0.68f, 0.66f, 1}, Color{1, 0.94f, 0.76f, 1}, at.y / deep);
  };
  // Mirrors x within the hole, and the facing with it, so what the code below puts at left comes
  // out at right and the other way round. Heights stay as they are, so the glow can be taken from
  // the finished corners.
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
    // The wall leans in by shift with each step down, so that it can be seen from above. Steps {0,
    // 0} give the upper edge at the front; {7, 7} gives the back of the hole, 0.33 down and 0.21
    // further in.
    std::vector<Vector3> places;
    for (const Vector2& at : corners)
      places.emplace_back(left + shift * at.y, deep * at.y / steps, furniture::kStairHole.front - run * at.x);
    well.Add(Face(paint, places, {1, 1, 0}));
  };
  // The wall above the slanted line of the flight; the small triangles in the loop fill what is
  // left between that line and each tread.
  PaintWall({{0, 0}, {steps, 0}, {steps, steps}});
  for (int i = 0; i < steps; ++i) {
    // The flight goes down from front to back, so from is the upper edge of a step and to the
    // lower one. The tread starts where the leaning wall is at this depth, and never beyond the
    // right side.
    const float from = furniture::kStairHole.front - run * float(i), to = from - run,
                low = deep * float(i + 1) / steps, edge = std::min(left + shift * float(i + 1), right),
                foot = float(i + 1);
    PaintWall({{foot - 1, foot - 1}, {foot, foot}, {foot - 1, foot}});
    // In the shade of the step above it at one end, bright at the other.
    auto Tread = [&](std::string_view color, float x0, float x1, float end, float above) {
      Shape tread = Face(
          color,
          {{x0, low + above, from}, {x1, low + above, from}, {x1, low + above, end}, {x0, low + above, end}},
          Vector3::Up());
      // Darkens the edge below the next higher step, less so the deeper the step lies. The exact
      // comparison works because Face changes only x; were z touched there, the shade would be
      // lost.
      for (Vertex& corner : tread.parts[0].corners)
        if (corner.position.z == from)
          corner.color = corner.color * engine::Lerp(Color{0.74f, 0.64f, 0.6f, 1},
                                                     Color{0.92f, 0.82f, 0.7f, 1}, foot / steps);
      well.Add(tread);
    };
    // Four layers, each 0.005 above the last so that they don't flicker. The oak stops a tenth of
    // a run early and leaves the pale nose visible, and the runner is 0.05 narrower on each side
    // than its hem.
    constexpr float wide = 0.34f, seam = 0.05f, over = 0.005f, tip = 0.1f * run;
    Tread(nose, edge, right, to, 0);
    Tread(oak, edge, right, to + tip, over);
    Tread(hem, edge + wide, right - wide, to, 2 * over);
    Tread(runner, edge + wide + seam, right - wide - seam, to, 3 * over);
  }
  well.Add(
      Face(paint, {{left, deep, back}, {right, deep, back}, {right, 0, back}, {left, 0, back}}, {0, 0, 1}));
  // Given at the right and facing left, but Face mirrors it to the other side. The front stays
  // without a wall, as one steps out there.
  well.Add(Face(paint,
                {{right, deep, back},
                 {right, deep, furniture::kStairHole.front},
                 {right, 0, furniture::kStairHole.front},
                 {right, 0, back}},
                {-1, 0, 0}));
  return well;
}

// Around that opening but for where one steps out of it, and at the wall.
Shape StairRailing() {
  constexpr float left = furniture::kStairHole.left, right = furniture::kStairHole.right,
                  back = furniture::kStairHole.back, front = furniture::kStairHole.front, high = 0.8f;
  Shape rail;
  constexpr std::string_view white = "#F7F1E6";
  constexpr std::string_view oak = "#B07A49";
  constexpr float apart = 0.34f, foot = 0.05f, thick = 0.05f;
  // Turns a post from pairs of radius and height, both as shares, so one profile serves thin
  // balusters and thick posts. It is a shape of its own until its normals are smooth, so that the
  // square rails keep their hard edges.
  auto Turned = [&](const Vector3& at, float size, float tall, int sides) {
    Shape turned;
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
    SmoothNormals(turned, 60);
    rail.Add(turned);
  };
  // Both rails start at the corner at the back on the left, one to the front and one to the right.
  // The other two sides stay open.
  for (const Vector3& end : {Vector3{left, 0, front}, Vector3{right, 0, back}}) {
    const Vector3 corner{left, 0, back}, way = end - corner;
    rail.Of(oak).Beam(corner + Vector3{0, high, 0}, end + Vector3{0, high, 0}, 0.12f, 0.075f);
    rail.Of(white).Beam(corner + Vector3{0, foot / 2, 0}, end + Vector3{0, foot / 2, 0}, 0.11f, foot);
    // Rounded down, so the balusters are never closer than 0.34: a side of 2 gives 5 gaps of 0.4
    // and 4 balusters. The ends are left out, since posts or the wall are there.
    const int count = int(way.Length() / apart);
    for (int i = 1; i < count; ++i)
      Turned(corner + way * (float(i) / float(count)) + Vector3{0, foot, 0}, 1, high - foot, 10);
  }
  // The turned part ends at 0.88, above the middle of the rail at 0.8, and the ball starts at
  // 0.86, so the pieces overlap. At the right end there is no post.
  for (float z : {back, front}) {
    rail.Of(white).SoftBox({left - 0.085f, 0, z - 0.085f}, {left + 0.085f, 0.2f, z + 0.085f}, 0.02f);
    Turned({left, 0.2f, z}, 1.7f, high - 0.12f, 12);
    rail.Of(oak).Ball({left, high + 0.16f, z}, {0.1f, 0.1f, 0.1f}, 12);
  }
  return rail;
}

}  // namespace content::rooms
