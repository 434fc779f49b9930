// Hang from the ceiling, which lies at 0.
#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/furniture/Furnishings.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/furniture/Lamps.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Models.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::furniture {
namespace {

// Of amber glass, which mirrors a window on each side.
void AddBulb(Shape& lamp, const Vector3& middle) {
  constexpr float wide = 0.115f, neck = 0.14f;
  std::vector<Vector2> outline;
  // Below the middle the glass is a ball. Above, it takes whichever is wider, the ball or a slope
  // from 0.115 down to 0.045, so that it runs over into a neck. The max with 0 guards the root,
  // since y climbs to 0.14, beyond the ball's radius.
  auto RadiusAt = [&](float y) {
    const float round = std::sqrt(std::max(wide * wide - y * y, 0.f));
    return y < 0 ? round : std::max(round, engine::Lerp(wide, 0.045f, std::min(y / neck * 1.1f, 1.f)));
  };
  for (int i = 0; i <= 10; ++i) {
    // Steps 0 to 5 climb the lower half of the ball from -0.115 to about 0, closer together near
    // the bottom; steps 6 to 10 go on evenly from 0.028 to 0.14.
    const float y = i < 6 ? -wide * std::cos(0.3142f * float(i)) : neck * float(i - 5) / 5;
    outline.emplace_back(i ? RadiusAt(y) : 0, y);
  }
  Shape glass;
  glass.Of("#FFD27A").Lathe({}, outline, 24);
  SmoothNormals(glass, 60);
  // parts[0] is the amber glass because no other colour has been used yet, so this has to stand
  // before the panes are added.
  for (Vertex& corner : glass.parts[0].corners) {  // brightest where the thread would be
    const float light = 1 - 0.16f * std::min(std::abs(corner.position.y - 0.01f) / wide, 1.f);
    corner.color = {light, 0.86f * light, 0.56f * light, 1};
    corner.normal = (corner.normal * 0.7f + Vector3::Up()).Normalized();
  }
  glass.Of("#FFFDF6");
  for (int side = 0; side < 4; ++side)
    for (int pane = 0; pane < 4; ++pane) {
      // Both arguments run from -0.92 to 0.92, which gives 0.46 radians to either side and heights
      // from -0.028 to 0.064. The 0.003 lifts the panes off the glass so that it does not hide
      // them.
      auto At = [&](float across, float up) {
        const float angle = 1.5708f * float(side) + 0.5f * across, y = 0.018f + 0.05f * up,
                    r = RadiusAt(y) + 0.003f;
        return Vector3{r * std::cos(angle), y, r * std::sin(angle)};
      };
      const float x = pane % 2 ? 0.08f : -0.92f, y = pane / 2 ? 0.08f : -0.92f;
      FaceToward(glass, {At(x, y), At(x + 0.84f, y), At(x + 0.84f, y + 0.84f), At(x, y + 0.84f)}, At(x, y));
    }
  lamp.Add(glass, middle);
}

// Ends at -length, and the upper rim of its cap touches the ceiling at 0.
void AddCord(Shape& lamp, float length, float thick = 0.024f) {
  lamp.Of(kCoal).Cylinder({0, -length, 0}, thick, length, 8);
  lamp.Of(kTint).Lathe({0, -0.05f, 0}, {{0, 0}, {0.08f, 0.01f}, {0.1f, 0.05f}}, 12);
}

Shape BareBulb() {
  Shape lamp;
  AddCord(lamp, 0.6f, 0.016f);
  lamp.Of(kCoal).Cylinder({0, -0.7f, 0}, 0.045f, 0.12f, 10);
  AddBulb(lamp, {0, -0.85f, 0});
  return lamp;
}

Shape Globe() {
  Shape lamp;
  AddCord(lamp, 0.26f);
  lamp.Of(kTint).Lathe({0, -0.36f, 0}, {{0.17f, 0}, {0.16f, 0.05f}, {0.08f, 0.1f}, {0.02f, 0.13f}}, 20);
  lamp.Of(kLampGlow).Ball({0, -0.51f, 0}, {0.25f, 0.22f, 0.25f}, 18);
  return lamp;
}

Shape Bell() {
  Shape lamp;
  AddCord(lamp, 0.42f);
  lamp.Of(kTint).Lathe({0, -0.82f, 0},
                       {{0.35f, 0},
                        {0.36f, 0.03f},
                        {0.33f, 0.14f},
                        {0.25f, 0.25f},
                        {0.14f, 0.32f},
                        {0.07f, 0.35f},
                        {0.06f, 0.42f},
                        {0.02f, 0.45f}},
                       24);
  lamp.Of(kLampGlow).Ball({0, -0.8f, 0}, {0.14f, 0.13f, 0.14f}, 12);
  // Closes the mouth with a shallow cone, 0.1 higher in the middle, so that from below one sees
  // light and not a hollow.
  lamp.Of(kLampGlow).Lathe({0, -0.815f, 0}, {{0, 0.1f}, {0.34f, 0}}, 24);
  return lamp;
}

Shape Spots() {
  Shape lamp;
  lamp.Of(kBeech).SoftBox({-0.62f, -0.09f, -0.06f}, {0.62f, 0, 0.06f}, 0.03f);
  for (float x : {-0.42f, 0.f, 0.42f}) {
    lamp.Of(kCoal).Cylinder({x, -0.17f, 0}, 0.024f, 0.1f, 8);
    Shape spot;
    spot.Of(kTint).Lathe({}, {{0.16f, 0}, {0.15f, 0.08f}, {0.1f, 0.22f}, {0.06f, 0.26f}, {0, 0.27f}}, 18);
    spot.Of(kLampGlow).Lathe({}, {{0, 0.01f}, {0.15f, 0}}, 18);
    spot.Ball({0, 0.02f, 0}, {0.08f, 0.07f, 0.08f}, 10);
    // The outer ones also lean sideways by 0.42 * 30, about 12.6 degrees, the middle one by none.
    lamp.Add(spot, {x, -0.4f, 0.05f}, {-16, 0, x * 30});
  }
  return lamp;
}

Shape Fan() {
  Shape lamp;
  lamp.Of(kTint).Cylinder({0, -0.26f, 0}, 0.035f, 0.26f, 10);
  lamp.Lathe({0, -0.42f, 0}, {{0.12f, 0}, {0.19f, 0.04f}, {0.19f, 0.12f}, {0.1f, 0.17f}, {0.03f, 0.19f}}, 20);
  lamp.Of(kLampGlow).Ball({0, -0.46f, 0}, {0.17f, 0.13f, 0.17f}, 14);
  for (int blade = 0; blade < 5; ++blade) {
    Shape board;
    // Begins at 0.17, inside the hub's radius of 0.19, so that no gap shows between them.
    board.Of(kBeech).SoftBox({-0.12f, -0.016f, 0.17f}, {0.12f, 0.016f, 0.74f}, 0.014f);
    lamp.Add(board, {0, -0.34f, 0}, {0, float(blade) * 72, 10});
  }
  return lamp;
}

Shape Chandelier() {
  constexpr std::array<Vector2, 5> bow = {
      {{0.04f, -0.7f}, {0.14f, -0.81f}, {0.26f, -0.85f}, {0.37f, -0.82f}, {0.44f, -0.75f}}};
  // The arms stay apart until both shapes are smoothed: 100 degrees is enough to round the square
  // edges of beams, and would round the lamp's own edges too.
  Shape lamp, arms;
  AddCord(lamp, 0.45f);
  lamp.Of(kTint).Lathe({0, -0.95f, 0},
                       {{0, 0},
                        {0.08f, 0.04f},
                        {0.05f, 0.1f},
                        {0.12f, 0.18f},
                        {0.05f, 0.28f},
                        {0.08f, 0.34f},
                        {0.035f, 0.42f},
                        {0.035f, 0.5f}},
                       12);
  for (int arm = 0; arm < 6; ++arm) {
    const float angle = float(arm) * 1.0472f, x = std::cos(angle), z = std::sin(angle);
    arms.Of(kTint);
    for (size_t i = 1; i < bow.size(); ++i)
      arms.Beam({x * bow[i - 1].x, bow[i - 1].y, z * bow[i - 1].x}, {x * bow[i].x, bow[i].y, z * bow[i].x},
                0.045f, 0.045f);
    lamp.Of(kTint).Lathe({x * 0.44f, -0.77f, z * 0.44f}, {{0, 0}, {0.05f, 0}, {0.1f, 0.03f}, {0.06f, 0.05f}},
                         12);
    lamp.Of(kLampGlow).Ball({x * 0.44f, -0.62f, z * 0.44f}, {0.105f, 0.115f, 0.105f}, 14);
  }
  SmoothNormals(arms, 100);  // as if they were tubes
  lamp = Smooth(lamp);
  lamp.Add(arms);
  // Shrinks about the origin, which lies at the ceiling, so the top stays there while the lowest
  // point goes from -0.95 to about -0.74.
  return lamp.Moved({}, 0, 0.78f);
}

}  // namespace

// The order of the array is the order of the levels, from 0 to 5. Any other level, a negative one
// too, makes at() throw std::out_of_range.
Shape CeilingLamp(int level) {
  constexpr std::array lamps = {BareBulb, Globe, Bell, Spots, Fan, Chandelier};
  return Glowing(lamps.at(size_t(level))());
}

}  // namespace content::furniture
