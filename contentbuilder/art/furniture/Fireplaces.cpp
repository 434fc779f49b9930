// Stand at a wall at z = 0.1, without their fire.
#include <algorithm>
#include <cmath>

#include "contentbuilder/Houses.h"
#include "contentbuilder/art/furniture/Furnishings.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Models.h"

namespace content::furniture {
namespace {

// Bricks run on around the edges of a front.
void TurnBricks(Part& bricks, float front) {
  for (Vertex& corner : bricks.corners) {
    const Vector3 &at = corner.position, &side = corner.normal;
    // At z = front this leaves -x / kTextureSpan, and further back u runs on as if the front were
    // wider. With front 0.5, a corner at x = 0.8 and z = 0.1 gets (-0.4 - 0.8) / kTextureSpan, the
    // same as a front reaching to x = 1.2. So front must be the z of the front face, and normals
    // must have unit length.
    if (std::abs(side.x) > 0.9f) corner.uv.x = (side.x * (at.z - front) - at.x) / kTextureSpan;
  }
}

// Bricks that have seen many fires, the lowest the most.
void AddFirebox(Shape& fire) {
  constexpr float half = 0.42f, high = 0.8f, back = 0.14f, joint = 0.012f;
  constexpr int rows = 6, columns = 4;
  constexpr float tall = high / rows, wide = 2 * half / columns;
  // The dark slab shows through the gaps between the bricks as their joints.
  fire.Of("#3A2C26").Box({-half, 0, 0.1f}, {half, high, back});
  for (int row = 0; row < rows; ++row)
    for (int column = 0; column <= columns; ++column) {
      // Odd rows start half a brick further left, which is why the loop runs to one column more
      // than fits. In row 1, column 0 starts at -0.525 and is cut to -0.42 .. -0.327, and column 4
      // fills the other end.
      const float from = -half + wide * (float(column) - (row % 2 ? 0.5f : 0.f)),
                  left = std::max(from + joint, -half), right = std::min(from + wide - joint, half);
      // In even rows the extra column starts at 0.42, where left is 0.432 and right is cut to
      // 0.42, so nothing is left to draw.
      if (right - left < joint) continue;
      // The base light climbs from 0.72 in the lowest row to 1.02 in the highest. As column stays
      // below 9, each brick has a number of its own for the noise.
      const float light = 0.72f + 0.06f * float(row) + 0.08f * Noise::Random(unsigned(row * 9 + column), 5);
      fire.Of(Color::Parse("#8A6250").value() * Grey(light))
          .Box({left, tall * float(row) + joint, back},
               {right, tall * float(row + 1) - joint, back + 0.012f});
    }
}

void AddFirewood(Shape& fire, std::string_view bark, const Vector3& at, float turn, float half, float thick) {
  Shape log;
  // The log is built around its own middle, so that it is placed and turned by that point. Its
  // full length is twice half.
  log.Of(bark).Beam({-half, 0, 0}, {half, 0, 0}, thick, thick);
  fire.Add(log, at, turn);
}

// Of bricks, or of stone with a white frame.
Shape NarrowFireplace(bool isOfBricks) {
  constexpr float board = kMantelHeight - 0.09f;
  Shape fire;
  // The three tinted boxes leave an opening 0.84 wide and 0.8 high, the size AddFirebox fills, so
  // both have to change together. They come first because TurnBricks is handed parts[0], and its
  // 0.5 is their front.
  fire.Of(kTint).Box({-0.8f, 0, 0.1f}, {-0.42f, board, 0.5f});
  fire.Box({0.42f, 0, 0.1f}, {0.8f, board, 0.5f});
  fire.Box({-0.42f, 0.8f, 0.1f}, {0.42f, board, 0.5f});
  TurnBricks(fire.parts[0], 0.5f);
  AddFirebox(fire);
  fire.Of(isOfBricks ? kBeech : kIvory).SoftBox({-0.95f, board, 0.1f}, {0.95f, kMantelHeight, 0.62f}, 0.03f);
  // The frame boards are centred on the two piers, as 0.61 is midway between 0.42 and 0.8, and
  // stand out 0.03 from their front.
  if (!isOfBricks)
    for (float x : {-0.61f, 0.61f})
      fire.Of(kIvory).SoftBox({x - 0.13f, 0.08f, 0.48f}, {x + 0.13f, 1.16f, 0.53f}, 0.012f);
  fire.Of("#8E8B88").Box({-0.9f, 0, 0.5f}, {0.9f, 0.05f, 0.85f});
  for (float turn : {-12.f, 14.f}) AddFirewood(fire, "#7D5A41", {0, 0.1f, 0.32f}, turn, 0.24f, 0.1f);
  return fire;
}

// In white stone, below a wall of the player's tiles.
Shape WideFireplace() {
  constexpr float half = 0.66f, low = 0.3f, high = 1.02f, side = 1, top = 2.6f, front = 0.42f;
  constexpr std::string_view shade = "#DCD3C6";
  // Stone is gathered in a shape of its own so that Smooth rounds only the mouldings, and the
  // tiled wall and the firebox keep their hard edges.
  Shape fire, stone;
  for (float x : {-1.f, 1.f})
    fire.Of(kTint).Box({std::min(x * half, x * side), 0, 0.1f}, {std::max(x * half, x * side), high, front});
  fire.Box({-side, high, 0.1f}, {side, top, front});
  fire.Of("#4B352C").Box({-half, low, 0.1f}, {half, high, 0.13f});
  for (float x : {-half, half}) fire.Of("#6B4A3A").Box({x - 0.015f, low, 0.1f}, {x + 0.015f, high, front});
  for (float x : {-1.f, 1.f}) {
    // The stone reaches 0.02 past the tiled pier on either side, so their faces don't coincide.
    // For x = -1 the two values change order, hence the min and max below.
    const float in = x * (half - 0.02f), out = x * (side + 0.02f);
    stone.Of(kIvory).SoftBox({std::min(in, out), 0, 0.3f}, {std::max(in, out), high + 0.02f, front + 0.07f},
                             0.035f);
    const float left = x * (half + side) / 2 - 0.09f;
    stone.Of(shade).SoftBox({left, 0.2f, 0.4f}, {left + 0.18f, high - 0.1f, front + 0.1f}, 0.03f);
  }
  stone.Of(kIvory).SoftBox({-side - 0.02f, high - 0.02f, 0.3f},
                           {side + 0.02f, kMantelHeight - 0.08f, front + 0.09f}, 0.03f);
  for (float x : {-0.42f, 0.f, 0.42f})
    stone.Of(shade).Ball({x, high + 0.1f, front + 0.09f}, {x == 0 ? 0.14f : 0.08f, 0.06f, 0.03f}, 12);
  stone.Of(kIvory).SoftBox({-side - 0.12f, kMantelHeight - 0.1f, 0.3f},
                           {side + 0.12f, kMantelHeight, front + 0.24f}, 0.035f);
  // The top of the hearth is at low, the floor of the opening, and the logs are laid out from that
  // height.
  stone.Of("#EDE6DB").SoftBox({-side - 0.08f, 0, 0.14f}, {side + 0.08f, low, 0.74f}, 0.04f);
  fire.Add(Smooth(stone));
  // The log at x = 0 lies higher than the other two, across them.
  for (const auto& [x, turn] : {std::pair{-0.22f, -8.f}, {0.2f, 10.f}, {0, 2}})
    AddFirewood(fire, "#6F4A35", {x, low + (x == 0 ? 0.13f : 0.06f), 0.3f}, turn, 0.34f, 0.11f);
  return fire;
}

}  // namespace

Shape Chimney(int level) {
  Shape chimney;
  // Above level 1 the shape is empty, without any parts. The wide fireplace brings its own wall up
  // to 2.6.
  if (level > 1) return chimney;
  chimney.Of(kTint).Box({-0.6f, kMantelHeight, 0.1f}, {0.6f, storeyHeight, 0.38f});
  TurnBricks(chimney.parts[0], 0.38f);
  chimney.Of("#E9DFCF").Box({-0.6f, storeyHeight, 0.1f}, {0.6f, storeyHeight + 0.02f, 0.38f});  // as on walls
  return chimney;
}

// Level 3 is the wide one and levels up to 1 are of bricks; every other level gets the narrow one
// in stone.
Shape Fireplace(int level) {
  return level == 3 ? WideFireplace() : NarrowFireplace(level <= 1);
}

}  // namespace content::furniture
