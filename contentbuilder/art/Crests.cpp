/*
 * Gives furniture, paintings and mirrors the outline of one crest, chosen by `craft.crest`. Two
 * functions hold the outlines: LineAt gives the upper edge of a board from end to end, and RimAt
 * gives the distance of a rim from its middle in each direction. AddBackrest and AddCrown switch
 * on the crest and append boards, fans, logs or bars to the caller's shape, while Painting and
 * DresserMirror return shapes of their own. Helpers that take no colour, such as AddBars, draw in
 * the one last chosen with Of, so that call has to come first.
 */
#include "contentbuilder/art/Crests.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/Bathroom.h"
#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Joinery.h"
#include "contentbuilder/art/Models.h"

namespace content {
namespace {

using Crest = Craft::Crest;

constexpr std::string_view kCane = "#E3B777", kRings = "#F0D3A2";

// Heights from 0 to 1, between its ends at -1 and 1.
float LineAt(Crest crest, float x) {
  // `x` has to stay within -1 and 1: beyond that the root for Swan would be of a negative number.
  const float away = std::abs(x);
  switch (crest) {
    case Crest::Camel:
      // Reaches 0 at about 0.87 of the way out and stays there, which leaves a flat shoulder at
      // each end.
      return 0.5f + 0.5f * std::cos(3.1416f * std::min(away * 1.15f, 1.f));
    case Crest::Swan:  // swings up to a point
      // The root alone would be a smooth dome. The square term falls steeply on both sides of the
      // middle and so makes the point.
      return 0.55f * std::sqrt(1 - std::pow(away, 4.f)) + 0.45f * std::pow(1 - away, 2.f);
    case Crest::Gable:
      return 1 - away;
    case Crest::Torii:
      return std::pow(away, 3.f);
    case Crest::Wave:
      return 0.5f + 0.4f * std::sin(2.4f * x + 0.7f) - 0.1f * std::cos(5 * x);
    case Crest::Arches:
      return std::sqrt(std::max(1 - x * x, 0.f));
    case Crest::Wings:
      return 0.75f + 0.25f * away;
    default:  // straight, with round corners
      // Nearly 1 for most of the way: still 0.78 at 0.9, then down to 0 at the end.
      return std::pow(std::max(1 - std::pow(away, 9.f), 0.f), 0.5f);
  }
}

// `rise` is the part of the height that the line shapes: where the line is 0, the top lies at high
// - rise. `at` moves the whole board along x.
struct Board {
  float half, low, high, rise, back, front;
  float flare = 0;  // wider above
  float at = 0;
  bool hasBack = true;
};

// Ends above in the line.
void AddBoard(Shape& shape, std::string_view color, const Board& b, Crest line) {
  // Both counts are even, so one column border falls on x = 0, where Gable and Swan have their
  // point. An odd count would cut it off.
  const int columns = b.half > 0.6f ? 14 : 10;
  auto At = [&](int column, bool isTop, float z) {
    // The sine crowds the columns at the ends, where round lines drop fastest. With 10 columns the
    // first covers 0.05 of the half width, and one beside the middle 0.31.
    const float x = std::sin(1.5708f * (2 * float(column) / float(columns) - 1));
    return Vector3{b.at + x * (b.half + (isTop ? b.flare : 0)),
                   isTop ? b.high - b.rise * (1 - LineAt(line, x)) : b.low, z};
  };
  shape.Of(color);
  for (int i = 0; i < columns; ++i) {
    FaceToward(
        shape,
        {At(i, false, b.front), At(i + 1, false, b.front), At(i + 1, true, b.front), At(i, true, b.front)},
        {0, 0, 1});
    // There is no face below in either case, so the foot of a board has to be out of sight.
    if (b.hasBack)
      FaceToward(
          shape,
          {At(i, false, b.back), At(i + 1, false, b.back), At(i + 1, true, b.back), At(i, true, b.back)},
          {0, 0, -1});
    FaceToward(shape,
               {At(i, true, b.back), At(i + 1, true, b.back), At(i + 1, true, b.front), At(i, true, b.front)},
               {0, 1, 0});
  }
  for (const int end : {0, columns})
    FaceToward(
        shape,
        {At(end, false, b.back), At(end, true, b.back), At(end, true, b.front), At(end, false, b.front)},
        {end ? 1.f : -1.f, 0, 0});
}

// Ribs that spread from the middle of its foot, each with a round end.
struct Fan {
  // The middle of the straight lower edge. Ribs fill the half ellipse above it, `half` to each
  // side and `high` upwards.
  Vector3 foot;
  float half, high, thick;
  int ribs;
  float from = 0, share = 1;  // of the way out, and of the room that each rib has
};
void AddFan(Shape& shape, std::string_view color, std::string_view other, const Fan& f) {
  for (int rib = 0; rib < f.ribs; ++rib) {
    // Ribs run from left to right. With an odd count, as all calls here pass, one stands upright
    // and both outermost have the first colour. For 7 ribs the step is 0.449, and rib 3 has its
    // middle at 1.571, straight up.
    const float step = 3.1416f / float(f.ribs), middle = step * (float(rib) + 0.5f),
                half = step * f.share / 2;
    std::vector<Vector2> outline;
    auto Add = [&](float angle, float out) {
      outline.emplace_back(f.foot.x - std::cos(angle) * f.half * out,
                           f.foot.y + std::sin(angle) * f.high * out);
    };
    // A rib that starts away from the foot needs two inner corners. One that starts at the foot
    // has a single corner there, as both would coincide.
    if (f.from > 0) Add(middle + half, f.from);
    Add(middle - (f.from > 0 ? half : 0), f.from);
    for (const auto& [turn, out] :
         {std::pair{-1.f, 0.88f}, {-0.6f, 0.97f}, {0.f, 1.f}, {0.6f, 0.97f}, {1.f, 0.88f}})
      Add(middle + turn * half, out);
    // The points were gathered clockwise as seen from the front. Reversed, they go round the same
    // way as the planks of the gable, which also go to Prism.
    std::ranges::reverse(outline);
    // Every other rib stands out a little, so that the border between neighbours shows as a step
    // and not only as a change of colour.
    const float ahead = rib % 2 ? 0.012f : 0;
    shape.Of(rib % 2 ? other : color).Prism(outline, f.foot.z, f.foot.z + f.thick + ahead);
  }
}

void AddBow(Shape& shape, std::string_view color, const Vector3& foot, float half, float high, float thick) {
  constexpr int steps = 10;
  std::vector<Vector3> way;
  for (int i = 0; i <= steps; ++i) {
    const float angle = 3.1416f * float(i) / steps;
    // Runs over half an ellipse from the left end to the right one, both level with the foot.
    way.push_back(foot + Vector3{-std::cos(angle) * half, std::sin(angle) * high, 0});
  }
  Tube(shape.Of(color), way, {thick / 2});
}

// Between two posts, or under a rail.
void AddBars(Shape& shape, const Back& b, int count, float wide, float high) {
  for (int i = 0; i < count; ++i) {
    // Each bar stands in the middle of an equal share of the width: 4 bars at a half of 1 stand at
    // -0.75, -0.25, 0.25 and 0.75. Bars reach up to the parameter `high`; `b.high` plays no part.
    const float x = b.half * (2 * (float(i) + 0.5f) / float(count) - 1);
    shape.Box({x - wide / 2, b.low, b.z + b.thick * 0.25f}, {x + wide / 2, high, b.z + b.thick * 0.75f});
  }
}

}  // namespace

void AddLog(Shape& shape, const Vector3& from, const Vector3& to, float radius) {
  // Logs run along one axis only, and `from` has to be the end with the smaller coordinate. A
  // slanting pair would give a log of full length along the nearest axis, or along x if none
  // dominates.
  const float length = (to - from).Length();
  Shape log;
  log.Of(kOak).Lathe({}, std::array<Vector2, 2>{{{radius, 0}, {radius, length}}}, 8);
  // The ends are flat cones that stand out by 0.012 in the middle.
  log.Of(kRings).Lathe({}, std::array<Vector2, 2>{{{0, -0.012f}, {radius, 0}}}, 8);
  log.Lathe({0, length, 0}, std::array<Vector2, 2>{{{radius, 0}, {0, 0.012f}}}, 8);
  const bool isUpright = std::abs(to.y - from.y) > 0.5f * length;
  // The log was built along +y. 90 degrees about x lays it towards +z, and -90 about z towards +x.
  const Vector3 turn = isUpright                                 ? Vector3{}
                       : std::abs(to.z - from.z) > 0.5f * length ? Vector3{90, 0, 0}
                                                                 : Vector3{0, 0, -90};
  shape.Add(log, engine::Placement(from, engine::Quaternion::FromEuler(turn), Vector3::One()));
}

void AddBackrest(Shape& shape, const Back& b, const Craft& craft) {
  // Limits by both height and width keep small backs in proportion. With tall 0.5 and half 0.3,
  // the rim is 0.06 and the rise min(0.21, 0.18) = 0.18.
  const float tall = b.high - b.low, front = b.z + b.thick, rim = std::min(0.09f, 0.2f * b.half),
              rise = std::min(0.42f * tall, 0.6f * b.half);
  const bool isWide = b.half > 0.8f;
  // A frame of wood around a pad.
  auto Framed = [&](const Board& part) {
    AddBoard(shape, kOak, part, craft.crest);
    // Only crests that are drawn through Framed heed this; the others look the same, soft or not.
    if (!b.isSoft) return;
    // The pad keeps a rim of wood around it and stands out in front. On a narrow back it also
    // stands out behind. On a wide one it ends level with the wood, so its back face is left out,
    // as the two would lie in one plane and flicker.
    AddBoard(shape, kTint,
             {part.half - rim, part.low + rim, part.high - rim, part.rise * (1 - rim / part.half),
              part.back - (isWide ? 0 : 0.015f), part.front + 0.035f, 0.7f * part.flare, part.at, !isWide},
             craft.crest);
  };
  switch (craft.crest) {
    case Crest::Camel: {
      // This is where the shoulders of the board end. The posts go 0.03 higher, and each ball
      // sinks into its post by 0.4 of `post`.
      const float post = isWide ? 0.05f : 0.035f, top = b.high - rise * 0.7f;
      Framed({b.half - post, b.low, b.high, rise * 0.7f, b.z, front});
      for (const float side : {post - b.half, b.half - post}) {
        shape.Of(kOak).Box({side - post, b.low, b.z}, {side + post, top + 0.03f, front + 0.02f});
        shape.Ball({side, top + 0.03f + post, (b.z + front) / 2}, Vector3::One() * (1.4f * post), 8);
      }
      break;
    }
    case Crest::Swan:
      // Lowered by 0.05 to make room for the knob, which sits on the point.
      Framed({b.half, b.low, b.high - 0.05f, rise, b.z, front});
      shape.Of(kBrass).Ball({0, b.high - 0.03f, (b.z + front) / 2}, {0.08f, 0.07f, 0.06f}, 8);
      break;
    case Crest::Wings:
      Framed({b.half * 0.92f, b.low, b.high, rise * 0.3f, b.z, front, 0.14f * b.half});
      break;
    case Crest::Wave:
      Framed({b.half, b.low, b.high, rise * 0.8f, b.z, front});
      break;
    case Crest::Shell:
      AddFan(shape, kTint, kCream, {{0, b.low, b.z}, b.half, tall, b.thick, isWide ? 9 : 7});
      break;
    case Crest::Fan:
      // The open ribs begin at 0.3 of the way out. The small solid fan below, 0.42 of the size,
      // hides their inner ends.
      AddFan(shape, kCane, kOak,
             {{0, b.low, b.z + 0.01f},
              b.half * 0.95f,
              tall * 0.95f,
              b.thick * 0.6f,
              isWide ? 15 : 9,
              0.3f,
              0.62f});
      AddBow(shape, kCane, {0, b.low, b.z + b.thick / 2}, b.half, tall - 0.02f, std::max(0.06f, b.thick));
      AddFan(shape, kTint, kTint, {{0, b.low, b.z}, b.half * 0.42f, tall * 0.42f, b.thick + 0.02f, 3});
      break;
    case Crest::Arches:
      // A wide back has three arches side by side, the middle one higher by 0.12. For a half of
      // 1.2 each has a half of 0.4, and they stand at -0.8, 0 and 0.8. The rise is at most that
      // half, so no arch is taller than a half circle.
      for (int count = isWide ? 3 : 1, i = 0; i < count; ++i) {
        const float half = b.half / float(count);
        Framed({half, b.low, b.high - (count > 1 && i != 1 ? 0.12f : 0), std::min(half, tall * 0.7f), b.z,
                front, 0, half * float(2 * i + 1 - count)});
      }
      break;
    case Crest::Gable: {
      // An even count puts the ridge between two planks, so each plank has one straight slanting
      // top.
      const int planks = isWide ? 8 : 4;
      const float slope = rise * 0.9f;
      auto TopAt = [&](float x) { return b.high - 0.06f - slope * std::abs(x) / b.half; };
      for (int i = 0; i < planks; ++i) {
        const float left = b.half * (2 * float(i) / float(planks) - 1),
                    right = left + 2 * b.half / float(planks), gap = 0.008f;
        shape.Of(kCream).Prism(std::array<Vector2, 4>{{{left + gap, b.low},
                                                       {right - gap, b.low},
                                                       {right - gap, TopAt(right)},
                                                       {left + gap, TopAt(left)}}},
                               b.z, front);
      }
      // The roof beams follow the slope of the planks 0.03 above their tops, and go on past the
      // sides by 0.07 at the same slope.
      for (const float side : {-1.f, 1.f})
        shape.Of(kOak).Beam(
            {0, b.high - 0.03f, (b.z + front) / 2},
            {side * (b.half + 0.07f), b.high - 0.03f - slope * (b.half + 0.07f) / b.half, (b.z + front) / 2},
            b.thick + 0.07f, 0.075f);
      break;
    }
    case Crest::Logs: {
      // Grows with the root of the width: 0.065 at a half of 1, while a half of 0.25 would give
      // 0.033 and is held at 0.04.
      const float thick = std::max(0.04f, 0.065f * std::sqrt(b.half)), z = b.z + b.thick / 2;
      for (const float side : {-b.half, b.half})
        AddLog(shape, {side, b.low, z}, {side, b.high, z}, thick * 1.3f);
      for (const float y : {0.3f, 0.56f, 0.82f})
        AddLog(shape, {-b.half, b.low + tall * y, z}, {b.half, b.low + tall * y, z}, thick);
      break;
    }
    case Crest::Slats: {
      const float top = b.high - 0.07f;
      shape.Of(kOak);
      // The bars are spread over a narrower width to stay clear of the posts, and end 0.05 below
      // the top of the rail, which hides their ends unless the back is very low.
      AddBars(shape, {b.half - 0.05f, b.low, b.high, b.z, b.thick}, isWide ? 9 : 4, isWide ? 0.1f : 0.055f,
              top - 0.05f);
      shape.SoftBox({-b.half, top - 0.14f * std::min(1.f, tall), b.z}, {b.half, top, front}, 0.015f);
      for (const float side : {-b.half, b.half}) {
        shape.SoftBox({side - 0.05f, b.low, b.z - 0.02f}, {side + 0.05f, b.high, front + 0.02f}, 0.015f);
        shape.SoftBox({side - 0.075f, b.high - 0.02f, b.z - 0.04f},
                      {side + 0.075f, b.high + 0.03f, front + 0.04f}, 0.015f);
      }
      break;
    }
    case Crest::Pipes: {
      // The upper corners are cut by a slanting piece, `bend` wide and high. It shrinks below a
      // half of 0.5: a half of 0.3 gives 0.096. `top` is the middle of the pipe, so its upper side
      // ends at b.high.
      const float bend = 0.16f * std::min(1.f, b.half * 2), thick = isWide ? 0.065f : 0.05f,
                  z = b.z + b.thick / 2, top = b.high - thick / 2;
      Shape pipes;
      pipes.Of(kGunmetal);
      const std::array<Vector3, 6> way = {{{-b.half, b.low, z},
                                           {-b.half, top - bend, z},
                                           {-b.half + bend, top, z},
                                           {b.half - bend, top, z},
                                           {b.half, top - bend, z},
                                           {b.half, b.low, z}}};
      for (size_t i = 1; i < way.size(); ++i) pipes.Beam(way[i - 1], way[i], thick, thick);
      if (isWide) AddBars(pipes, b, 7, 0.04f, top - 0.24f);
      pipes.Beam({-b.half, top - 0.24f, z}, {b.half, top - 0.24f, z}, thick * 0.8f, thick * 0.8f);
      shape.Add(pipes);
      // A narrow back has a wooden panel where a wide one has bars under its second rail.
      if (!isWide)
        shape.Of(kOak).SoftBox({-b.half + 0.02f, top - 0.2f, b.z - 0.01f},
                               {b.half - 0.02f, top - 0.05f, front}, 0.02f);
      break;
    }
    case Crest::Round:  // a bent rail on thin staves
      shape.Of(kOak);
      AddBars(shape, {b.half * 0.86f, b.low, b.high, b.z, b.thick}, isWide ? 9 : 4, 0.045f, b.high - 0.1f);
      // The rail is 0.26 high once the back is at least 0.67 tall, and lower in proportion below
      // that. The staves end inside it.
      AddBoard(
          shape, isWide ? kTint : kOak,
          {b.half, b.high - 0.26f * std::min(1.f, 1.5f * tall), b.high, 0.12f, b.z - 0.02f, front + 0.02f},
          craft.crest);
      break;
    case Crest::Torii: {
      const float z = b.z + b.thick / 2, top = b.high - 0.06f, out = 0.12f * std::min(1.f, 2 * b.half),
                  in = b.half * 0.7f;
      shape.Of(kCream).Box({-b.half, b.low + 0.04f, z - 0.015f}, {b.half, top - 0.1f, z + 0.015f});
      shape.Of(kOak);
      AddBars(shape, b, isWide ? 8 : 3, 0.03f, top);
      for (const float side : {-b.half, b.half})
        shape.Box({side - 0.035f, b.low, b.z}, {side + 0.035f, top, front});
      shape.Box({-b.half, top - 0.15f, b.z + 0.01f}, {b.half, top - 0.1f, front - 0.01f});
      // The lintel is three beams: a level one, and two that rise to the tips beyond the posts.
      // The outer ones start 0.01 further in, so that the joints overlap.
      shape.Beam({-in, top, z}, {in, top, z}, b.thick + 0.05f, 0.08f);
      for (const float side : {-1.f, 1.f})
        shape.Beam({side * (in - 0.01f), top, z}, {side * (b.half + out), b.high + 0.02f, z}, b.thick + 0.05f,
                   0.08f);
      break;
    }
    default:  // two long cushions
      // Each cushion takes half of the height, less 0.01 for the seam.
      for (int row = 0; row < 2; ++row) {
        const float low = b.low + tall * 0.5f * float(row);
        shape.Of(kTint).SoftBox({-b.half, low, b.z}, {b.half, low + tall * 0.5f - 0.01f, front + 0.04f},
                                0.045f);
      }
  }
}

bool AddCrown(Shape& shape, float half, float height, float back, float front, const Craft& craft) {
  constexpr float rise = 0.24f;
  // Starts 0.02 below `height`, so that it sits in the piece beneath without a gap. As its rise
  // equals its height above that piece, a line that falls to 0 comes down right onto it.
  const Board board{half, height - 0.02f, height + rise, rise, back, front};
  switch (craft.crest) {
    case Crest::Camel:
      AddBoard(shape, kTint, board, craft.crest);
      for (const float side : {-half + 0.06f, half - 0.06f})
        shape.Of(kBrass).Ball({side, height + 0.07f, front - 0.08f}, {0.06f, 0.08f, 0.06f}, 8);
      break;
    case Crest::Swan:
      AddBoard(shape, kTint, board, craft.crest);
      shape.Of(kBrass).Ball({0, height + rise + 0.03f, front - 0.06f}, {0.06f, 0.07f, 0.05f}, 8);
      break;
    case Crest::Arches:
      AddBoard(shape, kTint, board, craft.crest);
      break;
    case Crest::Wave:
      AddBoard(shape, kTint, {half, height - 0.02f, height + 0.12f, 0.12f, back, front}, craft.crest);
      break;
    case Crest::Shell:
      AddFan(shape, kTint, kCoral, {{0, height - 0.02f, front - 0.1f}, half * 0.62f, rise + 0.08f, 0.08f, 7});
      break;
    case Crest::Fan:
      AddFan(shape, kCane, kCoral, {{0, height - 0.02f, front - 0.1f}, half * 0.8f, rise + 0.1f, 0.06f, 11});
      break;
    case Crest::Logs:
      AddLog(shape, {-half - 0.1f, height + 0.06f, front - 0.08f},
             {half + 0.1f, height + 0.06f, front - 0.08f}, 0.085f);
      break;
    case Crest::Gable:
      AddBoard(shape, kTint, {half, height - 0.02f, height + rise + 0.06f, rise + 0.06f, back, front - 0.03f},
               craft.crest);
      // The roof is deeper than the gable below by 0.03 at each side and more in front, and it
      // comes down to `height` at 0.08 past the ends.
      for (const float side : {-1.f, 1.f})
        shape.Of(kCoral).Beam({0, height + rise + 0.08f, (back + front) / 2},
                              {side * (half + 0.08f), height, (back + front) / 2}, front - back + 0.06f,
                              0.07f);
      break;
    case Crest::Torii:
      shape.Of(kOak);
      for (const float side : {-1.f, 1.f})
        shape.Beam({side * half * 0.6f, height + 0.03f, (back + front) / 2},
                   {side * (half + 0.14f), height + 0.13f, (back + front) / 2}, front - back + 0.08f, 0.07f);
      shape.Beam({-half * 0.61f, height + 0.03f, (back + front) / 2},
                 {half * 0.61f, height + 0.03f, (back + front) / 2}, front - back + 0.08f, 0.07f);
      break;
    case Crest::Slats:  // their edges are enough
    case Crest::Round:
      break;
    default:
      // Tells the caller that this crest has no crown and nothing was added, as for Flat, Pipes
      // and Wings. Slats and Round add nothing either, but count as done.
      return false;
  }
  return true;
}

namespace {

// How far its rim is from the middle, as seen from there. `around` starts at the right and goes up.
float RimAt(Crest crest, float around, bool isOuter) {
  const float x = std::cos(around), y = std::sin(around);
  auto Square = [&](float power) {
    // The distance at which |x|^power + |y|^power is 1: a circle for 2, and closer to a square the
    // higher the power. At 45 degrees a power of 8 gives 1.30, where a true square has 1.41.
    return std::pow(std::pow(std::abs(x), power) + std::pow(std::abs(y), power), -1 / power);
  };
  switch (crest) {
    case Crest::Flat:
    case Crest::Pipes:
      return Square(8) * 0.94f;
    case Crest::Camel:
      return 0.96f + 0.1f * y * y;
    case Crest::Swan:
      // Both halves give 0.94 where y is 0, so they join without a step. Arches and Gable likewise
      // meet at 1.
      return y > 0 ? 0.94f + 0.24f * std::pow(y, 8.f) : Square(3) * 0.94f;
    case Crest::Arches:
    case Crest::Logs:
      return y > 0 ? 1 : Square(9);
    case Crest::Gable:
      // The nearer of roof and wall counts. Straight up the roof gives 1.15, and the 0.01 keeps
      // the wall from dividing by zero.
      return y > 0 ? std::min(1.15f / (std::abs(x) + y), 1 / std::max(std::abs(x), 0.01f)) : Square(9);
    case Crest::Slats:
      // An octagon: the remainder is the angle from the middle of the nearest side, so the result
      // goes from 1 there to 1.08 at a corner. The full turn is added because atan2 also gives
      // negative angles, for which fmod would return a negative remainder.
      return 1 / std::cos(std::fmod(around + 6.2832f + 0.3927f, 0.7854f) - 0.3927f);
    case Crest::Shell:
      return 0.96f + (isOuter ? 0.1f * std::abs(std::cos(4 * around)) : 0);
    case Crest::Fan:
      return isOuter ? 1 + 0.13f * std::cos(12 * around) : 0.9f;
    case Crest::Wave:
      // Whole multiples of the angle make the rim close after a full turn.
      return 0.97f + 0.09f * std::sin(2 * around + 0.8f) + 0.04f * std::cos(3 * around);
    default:
      return 1;
  }
}

}  // namespace

Shape Painting(const Craft& craft) {
  constexpr int corners = 40;
  constexpr float half = 0.42f, high = 0.3f, canvas = 0.74f;
  auto At = [&](int i, float share, float z) {
    // The modulo leads the last corner back to the first. Shares above 0.9 get the outer rim, so
    // the petals of Shell and Fan shape the frame but not the picture.
    const float around = 6.2832f * (float(i % corners) + 0.5f) / corners,
                rim = RimAt(craft.crest, around, share > 0.9f) * share;
    return Vector3{rim * std::cos(around) * half, rim * std::sin(around) * high, z};
  };
  Shape art;
  auto Ring = [&](std::string_view color, float outer, float from, float inner, float to,
                  const Vector3& facing) {
    for (int i = 0; i < corners; ++i)
      FaceToward(art.Of(color),
                 {At(i, outer, from), At(i + 1, outer, from), At(i + 1, inner, to), At(i, inner, to)},
                 facing + At(i, 1, 0) * (1 - facing.z));
  };
  // Each ring starts at the share and depth where the one before ended, so the frame has no gaps.
  // The last one closes in the middle and is the sky.
  Ring(kTint, 1, 0, 1, 0.04f, {});
  Ring(kTint, 1, 0.04f, 0.85f, 0.03f, Vector3::Forward());
  Ring("#FFFDF6", 0.85f, 0.03f, canvas, 0.028f, Vector3::Forward());
  Ring("#CFEAF2", canvas, 0.028f, 0, 0.028f, Vector3::Forward());
  // Its edge at a place from left to right, below or above.
  auto EdgeAt = [&](float x, bool isAbove) {
    for (int i = 0; i < corners; ++i) {
      const Vector3 a = At(i, canvas, 0), b = At(i + 1, canvas, 0);
      // Skips edges in the other half, edges that do not cross x, and upright ones, which would
      // divide by zero.
      if ((a.y + b.y > 0) != isAbove || (a.x - x) * (b.x - x) > 0 || a.x == b.x) continue;
      return engine::Lerp(a.y, b.y, (x - a.x) / (b.x - a.x));
    }
    return 0.f;
  };
  const float kind = float(int(craft.crest));
  Vector2 ends;
  for (int i = 0; i < corners; ++i)
    ends = {std::min(ends.x, At(i, canvas, 0).x), std::max(ends.y, At(i, canvas, 0).x)};
  // Flattened so that its front is at 0.034, just behind the first hill at 0.035, which can
  // therefore cover it.
  art.Of(kYellow).Ball({0.1f * std::cos(2 * kind), 0.07f, 0.028f}, {0.062f, 0.062f, 0.006f}, 12);
  constexpr std::array<std::string_view, 3> calm = {"#A9D18E", "#7FB56F", kTeal},
                                            bold = {kCoral, kYellow, kTeal};
  constexpr int columns = 12;
  auto AcrossAt = [&](int column) {  // closer to each other at both ends
    // The factor 0.499 in place of 0.5 holds the outermost columns just inside the outline, where
    // EdgeAt has edges to find.
    return engine::Lerp(ends.x, ends.y, 0.5f - 0.499f * std::cos(3.1416f * float(column) / columns));
  };
  for (size_t hill = 0; hill < calm.size(); ++hill) {
    auto TopAt = [&](float x) {
      const float line =
          0.03f - 0.07f * float(hill) + 0.045f * std::sin(9 * x + kind * 1.7f + 2.2f * float(hill));
      // Held between both edges, so that a hill never leaves the canvas. Where its line would run
      // below the canvas, the face has no height.
      return std::clamp(line, EdgeAt(x, false), EdgeAt(x, true));
    };
    // Later hills lie lower and nearer, and so overlap the earlier ones.
    const float z = 0.035f + 0.003f * float(hill);
    for (int i = 0; i < columns; ++i) {
      const float left = AcrossAt(i), right = AcrossAt(i + 1);
      FaceToward(art.Of((craft.modern ? bold : calm)[hill]),
                 {{left, EdgeAt(left, false), z},
                  {right, EdgeAt(right, false), z},
                  {right, TopAt(right), z},
                  {left, TopAt(left), z}},
                 Vector3::Forward());
    }
  }
  return art;
}

Shape DresserMirror(const Craft& craft) {
  constexpr float radius = 0.36f, high = 0.44f;
  Shape mirror = RoundMirror(radius);
  for (Part& part : mirror.parts)
    for (Vertex& corner : part.corners) {
      Vector3& at = corner.position;
      // Corners further out than 1.1 of the radius count as frame and take the outer rim. The
      // middle stays in place, as its offset of 0 is only multiplied.
      const float out = std::hypot(at.x, at.y),
                  rim = RimAt(craft.crest, std::atan2(at.y, at.x), out > 1.1f * radius);
      at = {at.x * rim, at.y * rim, at.z};
    }
  return mirror.Moved({0, high, 0});
}

}  // namespace content
