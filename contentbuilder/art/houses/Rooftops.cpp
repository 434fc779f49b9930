// Chimneys, skylights and gutters of houses that players buy.
#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/houses/Parts.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::houses {
namespace {

// Built in the slope's own axes, which OnRoof later turns: x across, y out of the roof, z down the
// slope. The frame begins at y -0.1, below the slope, so that no gap shows under it.
Shape Skylight() {
  constexpr float wide = 0.5f, deep = 0.72f, rim = 0.1f, high = 0.06f;  // in the slope
  Shape window;
  window.Of(kTrim).SoftBox({-wide - rim, -0.1f, -deep - rim}, {wide + rim, high, deep + rim}, 0.04f);
  // The upper left corner moves down by above and the lower right one up by below, so a pane can
  // become a slanting stripe. The lift keeps panes apart in height, as two in the same plane would
  // flicker.
  auto Pane = [&](std::string_view color, float above, float below, float lift) {
    window.Of(color);
    FaceToward(window,
               {{-wide, high + lift, -deep + above},
                {wide, high + lift, -deep},
                {wide, high + lift, deep - below},
                {-wide, high + lift, deep}},
               {0, 1, 0});
  };
  Pane("#5D8CA8", 0, 0, 0.01f);
  // A gleam across the glass: its left edge runs from z -0.22 to 0.72 and its right edge from
  // -0.72 to -0.03. It lies 0.005 above the darker pane.
  Pane("#A8D3E2", 0.5f, 0.75f, 0.015f);
  return window;
}

// Flat on the slope.
Shape OnRoof(const Roof& r, const SlopePlace& place, const Shape& thing) {
  constexpr float thick = 0.2f;
  // place.down goes from 0 at the ridge to 1 above the wall. With a half span of 4 and down at
  // 0.25, away is -3: three units in from the wall, and a quarter of the rise below the ridge. The
  // added thick lifts the place from the roof's underside to its upper face.
  const float half = r.HalfSpan(), away = place.down * half - half,
              height = r.Ridge() + thick - r.rise * place.down;
  // Three unit axes at right angles carry the thing onto the slope. With rise 3 and half 4, up is
  // 0.8 upwards and 0.6 outwards, while below is 0.8 outwards and 0.6 downwards. The order of the
  // cross product matters: swapped, it would mirror the thing.
  const Vector3 out = place.isAtDrive ? Vector3::Right() : Vector3::Forward(),
                at = place.isAtDrive ? Vector3{r.area.right + away, height, place.along}
                                     : Vector3{place.along, height, r.area.front + away},
                up = (Vector3{0, half, 0} + out * r.rise).Normalized(),
                below = (out * half - Vector3{0, r.rise, 0}).Normalized(), across = up.Cross(below);
  Shape placed = thing;
  for (Part& part : placed.parts)
    for (Vertex& corner : part.corners) {
      // A pure turn, without stretching, so normals can go through it as they are and keep their
      // length. Only positions are moved by at as well.
      auto Turned = [&](const Vector3& v) { return across * v.x + up * v.y + below * v.z; };
      corner.position = at + Turned(corner.position), corner.normal = Turned(corner.normal);
    }
  return placed;
}

// Larger than a skylight, so that nothing finds even ground there.
Shape Tent() {
  // The half sizes have to stay above those of the skylight with its rim, 0.6 and 0.82, if that
  // one changes.
  constexpr float wide = 0.75f, deep = 0.95f, high = 0.4f;
  const std::array<Vector3, 4> rim = {
      {{-wide, 0, -deep}, {wide, 0, -deep}, {wide, 0, deep}, {-wide, 0, deep}}};
  Shape tent;
  tent.Of(kRoof);
  // Four triangles from the rim to one peak; the remainder leads the last one back to the first
  // corner. There is no floor.
  for (size_t i = 0; i < 4; ++i) FaceToward(tent, {rim[i], rim[(i + 1) % 4], {0, high, 0}}, Vector3::Up());
  return tent;
}

// Below the eaves of the main roof.
struct GutterLine {
  // Gutters follow the two eaves that run along the ridge. They end a little short of the roof's
  // own ends, 0.5 on a hipped roof and 0.3 on a gabled one, and hang 0.05 outside the eaves and
  // 0.12 below the edge.
  explicit GutterLine(const Roof& r)
      : alongX(r.alongX),
        half(r.HalfLength() + (r.isHipped ? r.overhang - 0.5f : r.gableOverhang - 0.3f)),
        out(r.HalfSpan() + r.overhang + 0.05f),
        middle{r.area.MiddleX(), r.Edge() - 0.12f, r.area.MiddleZ()} {}

  // Turns distances from the middle of the roof into a place in the world, so that callers need
  // not know which way the ridge runs. A positive down goes downwards.
  Vector3 At(float along, float across, float down = 0) const {
    return middle + (alongX ? Vector3{along, -down, across} : Vector3{across, -down, along});
  }

  bool alongX;
  float half, out;  // how long it is, and how far from the ridge
  Vector3 middle;
};

// Where the pipe reaches the corner by the street.
Vector3 PipeBend(const House& house, const GutterLine& line) {
  // Measured from the walls and not from the roof, so that the pipe comes back under the eaves and
  // then goes down beside the house. The height still follows the gutter, 0.75 below it.
  return {house.area.right + 0.16f, line.middle.y - 0.75f, house.area.front + 0.02f};
}

// Shared by the new pipe and the old one, so that both stand in the same place at the same
// thickness.
constexpr float kPipe = 0.13f, kPipeFoot = kLawn + 0.1f;

// Half a pipe of old copper, with a green ring at its end.
void AddTrough(Shape& all, const Vector3& from, const Vector3& to) {
  // The ring sits at the end called to, so the order of the two points matters. They must differ
  // and must not lie straight above each other, or there is no sideways direction to find.
  constexpr float radius = 0.17f, wall = 0.045f, ring = 0.14f;
  // One brightness for each of the six strips, the same from both sides; values above 1 make the
  // copper lighter.
  constexpr std::array<float, 6> sheen = {1, 1.16f, 0.84f, 0.84f, 1.16f, 1};
  const Vector3 along = (to - from).Normalized(), out = Vector3::Up().Cross(along).Normalized(),
                up = along.Cross(out);
  auto Half = [&](const Vector3& start, const Vector3& end, float size, const Color& color) {
    for (size_t i = 0; i < sheen.size(); ++i) {
      auto Rim = [&](size_t at) {
        // Half a turn in six steps: 0 is one rim, 3 the bottom and 6 the other rim, which leaves
        // the upper side open.
        const float angle = 3.1416f * float(at) / float(sheen.size());
        return (out * std::cos(angle) - up * std::sin(angle)) * size;
      };
      const Vector3 a = Rim(i), b = Rim(i + 1);
      all.Of(color * Color{sheen[i], sheen[i], sheen[i], 1});
      // The sum of two neighbouring rim points leads away from the axis, so the strip faces
      // outwards.
      FaceToward(all, {start + a, start + b, end + b, end + a}, a + b);
      // Closes the cut edge at the far end with a band from the full radius to 0.8 of it, which
      // makes the sheet look thick.
      FaceToward(all, {end + a, end + b, end + b * 0.8f, end + a * 0.8f}, along);
    }
  };
  const Color copper = *Color::Parse("#EFA477"), edge = *Color::Parse("#8FCDB4");
  Half(from, to, radius, copper);
  // Covers the last 0.14 before the end and is 0.045 wider than the pipe, so that it lies around
  // the copper and not within it.
  Half(to - along * ring, to, radius + wall, edge);
  all.Of("#6B4A3A").Beam(from, to, 2 * radius - wall, 0.03f);  // years of leaves lie in it
}

}  // namespace

// As wide at its foot as at its top, of large stones.
void AddStoneChimney(House& house, const Area& foot, float top) {
  constexpr float piece = 1;
  // The first chimney that is added gives the perch, and later ones leave it alone. The order in
  // which a house adds its chimneys therefore decides where it is.
  if (!house.perch) house.perch = {foot.MiddleX(), top, foot.MiddleZ()};
  Shape& all = house.out.pillars;
  // The shaft is cut into boxes one unit high, which gives it corners all along its height; the
  // last box is cut short at top.
  for (float low = kLawn; low < top; low += piece)  // as it leans, its stones stay on it
    all.Of("#9D8E7B").Box({foot.left, low, foot.back}, {foot.right, std::min(low + piece, top), foot.front});
  all.Of(kTrim).SoftBox({foot.left - 0.12f, top, foot.back - 0.12f},
                        {foot.right + 0.12f, top + 0.18f, foot.front + 0.12f}, 0.05f);
  all.Of("#8C4F3E").Box({foot.MiddleX() - 0.2f, top + 0.18f, foot.MiddleZ() - 0.2f},
                        {foot.MiddleX() + 0.2f, top + 0.5f, foot.MiddleZ() + 0.2f});
  if (!house.isFar) LayStones(all, foot, kLawn, top, {.row = 0.34f});
}

// With two pots, between bricks that stand out at its upper end.
void AddBrickChimney(House& house, const Vector3& foot, float height) {
  constexpr float half = 0.45f, deep = 0.35f;
  // Here foot is a point and height counts from it, while the stone chimney takes an area and the
  // height of its top in the world. The perch is the top of the shaft, below the cap and the pots.
  if (!house.perch) house.perch = foot + Vector3{0, height, 0};
  Shape& all = house.out.roofing;
  auto Part = [&](std::string_view color, const Vector3& min, const Vector3& max) {
    all.Of(color).Box(foot + min, foot + max);
  };
  Part("#A9614B", {-half, 0, -deep}, {half, height, deep});
  Part("#D9CFC2", {-0.54f, height, -0.44f}, {0.54f, height + 0.14f, 0.44f});
  Part("#8C4F3E", {-0.3f, height + 0.14f, -0.14f}, {-0.04f, height + 0.42f, 0.14f});
  Part("#8C4F3E", {0.06f, height + 0.14f, -0.14f}, {0.32f, height + 0.34f, 0.14f});
  // The bricks cover the upper 60 percent: with a foot at 6 and a height of 2 they go from 6.8 to
  // 8. From afar they are left out.
  if (!house.isFar)
    LayStones(all, {foot.x - half, foot.z - deep, foot.x + half, foot.z + deep}, foot.y + 0.4f * height,
              foot.y + height, kBricks);
}

// The roof has to be set before this if the style lists skylights. Each window gets a tent at the
// same place, kept in a list of its own and not among what is drawn as roofing.
void AddRoofWindows(House& house) {
  for (const SlopePlace& place : house.style.skylights) {
    house.out.roofing.Add(OnRoof(*house.roof, place, Skylight()));
    house.tents.Add(OnRoof(*house.roof, place, Tent()));
  }
}

void AddGutters(House& house) {
  constexpr float lowest = 3.2f;  // below that porches begin at the corner
  if (!house.roof) return;
  const GutterLine line(*house.roof);
  Shape& all = house.out.care;
  all.Of("#F7F3EA");
  for (float side : {-line.out, line.out})
    all.Beam(line.At(-line.half, side), line.At(line.half, side), 0.22f, 0.17f);
  // Low eaves keep their gutters and go without a pipe.
  if (line.middle.y < lowest) return;
  const Vector3 bend = PipeBend(house, line);
  // At the positive ends of along and across lies the front right corner, whichever way the ridge
  // runs, and there PipeBend has its place too. The pipe starts 0.35 before the gutter's end and
  // 0.1 lower, then slants to the wall.
  all.Beam(line.At(line.half - 0.35f, line.out, 0.1f), bend, kPipe, kPipe);
  all.Beam(bend, {bend.x, kPipeFoot, bend.z}, kPipe, kPipe);
}

// They sag, one end hangs down, and weeds grow in them.
void AddOldGutters(House& house) {
  constexpr int pieces = 8;
  if (!house.roof) return;
  const GutterLine line(*house.roof);
  // The gutter holds up to here and hangs beyond it. With a half length of 5, the sagging part
  // goes from -5 to 3.1 and the loose one from 3.2 to 4.9.
  const float broken = 0.62f * line.half,
              falls = house.roof->isHipped ? 0.3f : 1.5f;  // there a porch holds it
  Shape& all = house.out.neglect;
  for (float side : {-1.f, 1.f}) {
    // The sine is 0 at both ends and 1 in the middle, so piece 4 of 8 hangs deepest, 0.26 down and
    // 0.05 farther out.
    auto Sagging = [&](int piece) {
      const float share = float(piece) / pieces, sag = std::sin(3.1416f * share);
      return line.At(engine::Lerp(-line.half, broken, share), side * (line.out + 0.05f * sag), 0.26f * sag);
    };
    // Each trough ends where the next begins, so the eight need nine points and leave no gaps.
    for (int i = 0; i < pieces; ++i) AddTrough(all, Sagging(i), Sagging(i + 1));
    AddTrough(all, line.At(broken + 0.1f, side * line.out, 0.05f),
              line.At(line.half - 0.1f, side * (line.out + 0.1f), falls));
    // Weeds stand at 0, 0.3 and 0.6 of the way from the broken end to the middle, along a straight
    // line that is close to the sag.
    for (unsigned i = 0; i < 3; ++i)
      all.Add(land::Weeds(i, 0.55f), engine::Lerp(Sagging(pieces), Sagging(pieces / 2), 0.3f * float(i)));
  }
  // Only the lower part of the pipe is left: it ends 1.4 below the bend, and nothing joins it to
  // the gutter.
  const Vector3 bend = PipeBend(house, line);
  all.Of("#9C8B7A").Beam({bend.x, kPipeFoot, bend.z}, bend - Vector3{0, 1.4f, 0}, kPipe, kPipe);
}

// What melts on the roof drips from the gutters, in plump drops, each between two smaller ones.
void AddIcicles(House& house) {
  constexpr float step = 0.44f, thick = 0.2f, below = 0.26f;
  constexpr Color blue{0.8f, 0.92f, 1, 1};
  // Radius and height from the tip at 0 to the top at 1; each icicle stretches both to its own
  // size.
  constexpr std::array<Vector2, 7> drop = {
      {{0, 0}, {0.05f, 0.03f}, {0.08f, 0.12f}, {0.11f, 0.4f}, {0.15f, 0.72f}, {0.19f, 0.92f}, {0.2f, 1}}};
  if (!house.roof) return;
  const Roof& r = *house.roof;
  const float eave = r.Edge() + thick;
  auto IsHidden = [&](const Vector3& at) {  // by a smaller roof
    if (house.tower && std::hypot(at.x - house.tower->x, at.z - house.tower->z) < kTowerRadius + 0.4f)
      return true;
    return std::ranges::any_of(house.smallRoofs, [&](const Roof& roof) {
      // Such a flat roof must not hide anything here, though its area may reach below the eaves.
      if (roof.rise == 0) return false;  // the tower's surroundings
      const Area area = roof.area.Grown(roof.overhang - 0.1f);
      // A smaller roof counts only if its ridge rises above these eaves; a lower one leaves the
      // icicles in sight.
      return roof.Ridge() > eave && at.x > area.left && at.x < area.right && at.z > area.back &&
             at.z < area.front + 0.3f;
    });
  };
  auto Along = [&](const Vector3& from, const Vector3& to, const Vector3& out) {
    // A length of 9 gives 20 steps of 0.45. Both ends stay free, so that no two icicles meet at a
    // corner, and a length below two steps gets none.
    const int count = int((to - from).Length() / step);
    for (int i = 1; i < count; ++i) {
      const Vector3 at = from + (to - from) * (float(i) / float(count));
      // Leaves out 3, 8, 13 and so on, so that the row has gaps.
      if (i % 5 == 3 || IsHidden(at)) continue;
      // Odd ones start at 0.34 and even ones at 0.72 before the noise is added. Longer ones are
      // also wider, but not in proportion.
      const float tall = (i % 2 ? 0.34f : 0.72f) + 0.3f * Noise::Random(unsigned(i), 69),
                  wide = 0.6f + 0.5f * tall;
      Profile profile;
      for (const Vector2& rim : drop) profile.push_back({wide * rim.x, tall * rim.y});
      Shape icicle;
      icicle.Of("#EAF6FF").Lathe({}, profile, 8);
      SmoothNormals(icicle, 80);
      // From blue at the tip to white at the top. This has to come before the icicle is moved,
      // while y still counts from its tip; it colours the one part that the Lathe has made.
      for (Vertex& corner : icicle.parts[0].corners)
        corner.color = corner.color * engine::Lerp(blue, Color::White(), corner.position.y / tall);
      // Taking off its own height puts the top of each icicle 0.26 below the eave, however long it
      // is. It also moves 0.2 inwards, under the roof's edge.
      house.out.ice.Add(icicle, at - out * 0.2f - Vector3{0, below + tall, 0});
    }
  };
  const Area edge = r.area.Grown(r.overhang);
  const float end = r.isHipped ? r.overhang : r.gableOverhang;
  // A hipped roof has eaves on four sides and enters both branches. A gabled one enters only the
  // branch of its ridge, as its gable ends have no eaves.
  if (r.alongX || r.isHipped) {
    const float left = r.area.left - end, right = r.area.right + end;
    Along({left, eave, edge.front}, {right, eave, edge.front}, {0, 0, 1});
    Along({left, eave, edge.back}, {right, eave, edge.back}, {0, 0, -1});
  }
  if (!r.alongX || r.isHipped) {
    const float back = r.area.back - end, front = r.area.front + end;
    Along({edge.right, eave, back}, {edge.right, eave, front}, {1, 0, 0});
    Along({edge.left, eave, back}, {edge.left, eave, front}, {-1, 0, 0});
  }
}

}  // namespace content::houses
