/*
 * Builds the meshes of seats, beds and rugs out of flat faces and simple solids that are gathered
 * in a Shape. Seat and Bed put a frame together first and then lay soft things on it, and both
 * hand their result through Smooth at the end. The soft parts are modelled around the origin with
 * their front towards +z and are turned into place afterwards. Rugs are drawn by Weaving, which
 * makes a thin slab and stacks flat coloured pieces above it in layers. Pile later finds the bare
 * top of that slab again by its height, so the heights used by the two must stay in step.
 */
#include "contentbuilder/art/Upholstery.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Crests.h"
#include "contentbuilder/art/Joinery.h"
#include "contentbuilder/art/Models.h"

namespace content {
namespace {

// The slab's top height is where Weaving starts its layers and what Pile looks for. The tassel
// length is counted from the rug's edge outwards, and Rug takes it off both ends beforehand.
constexpr float kTop = 0.02f, kTassel = 0.17f;  // of a rug
constexpr std::string_view kLinen = "#FFFDF8", kWeave = "#F1E3C9", kStraw = "#DDC48E";

// A soft box whose edges are round from near, too. What it is filled with may puff out its sides.
void Cushion(Shape& shape, std::string_view color, const Vector3& min, const Vector3& max, float round,
             float puff = 0) {
  const Vector3 middle = (min + max) / 2, half = (max - min) / 2;
  // Capping the rounding at 0.8 of the smallest half size keeps the flat core below from shrinking
  // to nothing or turning inside out. With a half depth of 0.1, a rounding of 0.2 becomes 0.08 and
  // leaves a core of 0.02.
  round = std::min({round, half.x * 0.8f, half.y * 0.8f, half.z * 0.8f});
  const Vector3 inner = half - Vector3::One() * round;
  // Steps of -3, -1, 1 and 3 lead from one side of the box over the edges of its flat parts to the other,
  // those of a side that is puffed out by 0 too.
  const std::vector<float> plain{-3, -1, 1, 3}, full{-3, -1, 0, 1, 3};
  // Turns a step into a distance along one axis: 0 stays in the middle, 1 gives the second
  // argument's partner for flat parts, 3 the outermost distance, and the sign is kept.
  auto Away = [](float step, float most, float flat) {
    return step == 0 ? 0 : std::copysign(std::abs(step) > 1 ? most : flat, step);
  };
  // Finds a point by going to the nearest spot of the core and from there the rounding's length
  // outwards. Axes with a step of 3 make up the direction: one of them points straight out of a
  // side, two point diagonally over an edge, three over a corner. Callers must pass 3 or -3 on at
  // least one axis, or there would be no direction to normalize.
  auto At = [&](const Vector3& step) {
    const Vector3 flat{Away(step.x, inner.x, inner.x), Away(step.y, inner.y, inner.y),
                       Away(step.z, inner.z, inner.z)},
        edge{Away(step.x, half.x, inner.x), Away(step.y, half.y, inner.y), Away(step.z, half.z, inner.z)};
    float fill = puff;
    // The puff is full in the middle of a side and halves for each axis on which the point sits at
    // the rim of the flat part. A puff of 0.04 gives 0.04 in the middle, 0.02 halfway along a rim
    // and 0.01 at the flat part's corners.
    for (float way : {step.x, step.y, step.z}) fill *= way == 0 ? 1 : std::abs(way) > 1 ? 1 : 0.5f;
    // Just the points with a single outer axis belong to a side proper. Those on the round edges
    // get no puff, so they still meet the neighbouring sides.
    const bool isFace = (std::abs(step.x) > 1) + (std::abs(step.y) > 1) + (std::abs(step.z) > 1) == 1;
    return middle + flat + (edge - flat).Normalized() * (round + (isFace && std::abs(step.z) > 1 ? fill : 0));
  };
  shape.Of(color);
  for (int axis = 0; axis < 3; ++axis) {
    auto Corner = [&](float side, float i, float j) {
      return At(axis == 0 ? Vector3{side, i, j} : axis == 1 ? Vector3{j, side, i} : Vector3{i, j, side});
    };
    for (float side : {-3.f, 3.f}) {
      // A puffed cushion therefore has no face towards -z, and must be laid so that this side is
      // hidden.
      if (puff > 0 && axis == 2 && side < 0) continue;  // it lies on that
      // The extra step at 0 gives the puffed side a middle to bulge at. On the rim it shares with
      // the other sides that point falls on a straight line, so no gap opens.
      const std::vector<float>& steps = puff > 0 && axis == 2 ? full : plain;
      for (size_t i = 1; i < steps.size(); ++i)
        for (size_t j = 1; j < steps.size(); ++j) {
          const Vector3 a = Corner(side, steps[i - 1], steps[j - 1]), c = Corner(side, steps[i], steps[j]);
          // The way from the box's middle to the middle of the face tells which side is outside.
          FaceToward(shape,
                     {a, Corner(side, steps[i], steps[j - 1]), c, Corner(side, steps[i - 1], steps[j])},
                     (a + c) / 2 - middle);
        }
    }
  }
}

// A cord in a seam, around a field that looks towards +z.
void Piping(Shape& shape, std::string_view color, const Vector2& half, float round, float z) {
  // The cord has a triangular section and passes three points at each corner of the field, 12 in
  // total.
  constexpr float thick = 0.019f;
  constexpr int sides = 3, bends = 2;
  std::vector<Vector2> way, out;
  for (int corner = 0; corner < 4; ++corner)
    for (int bend = 0; bend <= bends; ++bend) {
      // Each corner sweeps a quarter circle, and the signs below pick the matching quadrant.
      // Corner 1 runs through 90, 135 and 180 degrees and sits at -x and +y, so the points go
      // around once without crossing.
      const float angle = 1.5708f * (float(corner) + float(bend) / bends);
      const Vector2 away{std::cos(angle), std::sin(angle)};
      const float x = corner == 0 || corner == 3 ? 1.f : -1.f, y = corner < 2 ? 1.f : -1.f;
      way.push_back(Vector2{x * (half.x - round), y * (half.y - round)} + away * round);
      out.push_back(away);
    }
  Shape cord;
  cord.Of(color);
  auto At = [&](size_t i, int side) {
    // The offset of 0.75 puts the three edges at 90, 210 and 330 degrees, so that one ridge points
    // to the front. Side 3 comes to 450 degrees, which is side 0 again and closes the section.
    const float angle = 6.2832f * (float(side) + 0.75f) / sides;
    const Vector2 at = way[i % way.size()] + out[i % way.size()] * (thick * std::cos(angle));
    return Vector3{at.x, at.y, z + thick * std::sin(angle)};
  };
  for (size_t i = 0; i < way.size(); ++i)
    for (int side = 0; side < sides; ++side) {
      const Vector3 a = At(i, side), c = At(i + 1, side + 1);
      // Faces look away from the cord's own axis here, not from the middle of the cushion, since
      // the cord has an inner side too.
      const Vector2 middle = (way[i] + way[(i + 1) % way.size()]) / 2;
      FaceToward(cord, {a, At(i + 1, side), c, At(i, side + 1)},
                 (a + c) / 2 - Vector3{middle.x, middle.y, z});
    }
  shape.Add(cord);
}

// What LayCushion adds to a plain cushion. A puff above 0 also removes the cushion's back, as
// Cushion leaves it out then.
struct Trim {
  std::string_view piping;  // none without one
  bool hasButton = false;
  float puff = 0;
};

// Its front looks towards +z before it is turned.
void LayCushion(Shape& shape, std::string_view color, const Vector3& size, const Vector3& at,
                const Vector3& turn, float round, const Trim& trim = {}) {
  Shape cushion;
  Cushion(cushion, color, size * -0.5f, size * 0.5f, round, trim.puff);
  if (trim.hasButton) {
    // The puffed side reaches its full height in the middle, just where the button sits: a depth
    // of 0.2 with a puff of 0.045 puts it at 0.145.
    const float front = size.z / 2 + trim.puff;
    cushion.Of(trim.piping.empty() ? kBrass : trim.piping).Ball({0, 0, front}, {0.036f, 0.036f, 0.02f}, 6);
  }
  // The cord is set slightly in from the outline and behind the front, where the edge curves away.
  // Piping takes the rounding as given while Cushion may cap it, so the two match as long as it
  // stays below that cap. Seat's cushions are 0.2 deep, which caps at 0.08, and they pass 0.07 and
  // 0.075.
  if (!trim.piping.empty())
    Piping(cushion, trim.piping, {size.x / 2 - 0.012f, size.y / 2 - 0.012f}, round,
           size.z / 2 - round * 0.35f);
  // The turn is applied around the cushion's middle, and its size is measured before the turn.
  shape.Add(cushion, engine::Placement(at, engine::Quaternion::FromEuler(turn), Vector3::One()));
}

// Thick in the middle, thin along its seam, and with four pointed corners. Some have stripes.
void LayPillow(Shape& shape, std::string_view color, const Vector3& size, const Vector3& at,
               const Vector3& turn, bool leans = false, std::string_view stripes = {}) {
  constexpr int cells = 5;
  constexpr float pinch = 0.1f, seam = 0.08f;
  // The sine crowds the grid towards the seam, where the shape bends most: the columns fall at -1,
  // -0.81, -0.31, 0.31, 0.81 and 1. Thickness drops to 0 at the rim, so the seam value holds it at
  // 0.08 of the full one. The pinch draws in the middles of the sides but not the corners, which
  // makes these pointed: at a width of 0.5 a corner lies at 0.25, a point near the middle of the
  // side at about 0.227.
  auto At = [&](int column, int row, float side) {
    const float x = std::sin(1.5708f * (2 * float(column) / cells - 1)),
                y = std::sin(1.5708f * (2 * float(row) / cells - 1)),
                thick = std::sqrt((1 - x * x * x * x) * (1 - y * y * y * y));
    return Vector3{x * (1 - pinch * (1 - y * y)) * size.x / 2, y * (1 - pinch * (1 - x * x)) * size.y / 2,
                   side * std::max(thick, seam) * size.z / 2};
  };
  Shape pillow;
  for (float side : {1.f, -1.f}) {
    if (leans && side < 0) break;  // nobody sees its back
    for (int column = 0; column < cells; ++column)
      for (int row = 0; row < cells; ++row)
        FaceToward(pillow.Of(column % 2 && !stripes.empty() ? stripes : color),
                   {At(column, row, side), At(column + 1, row, side), At(column + 1, row + 1, side),
                    At(column, row + 1, side)},
                   {0, 0, side});
  }
  shape.Add(pillow, engine::Placement(at, engine::Quaternion::FromEuler(turn), Vector3::One()));
}

// Something soft that lies across a bed and hangs down at both sides.
struct Cover {
  // Measured in the bed's own space, where the head is at negative z and the foot at positive z.
  float half, back, front;  // of the bed, and from where to where along it
  // Lifts the cover by this much on top, but far less along the edges and sides. It has to exceed
  // the puff of the cover below for that one to stay hidden.
  float above = 0;          // other covers
  float puff = 0;           // between its seams
  bool hangsOverFoot = false;
};

// Lays a grid of faces over the bed. Columns 0 to 3 climb one side, 3 to 15 cross the top and 15
// to 18 go down the other side, while rows run from back to front.
void LayCover(Shape& shape, std::string_view color, const Cover& cover) {
  constexpr float top = 0.7f, hem = 0.34f, reach = 0.075f, round = 0.1f, fold = 0.028f;
  constexpr int across = 12, beside = 3, quilt = 3;  // steps on the bed, down from it, and between seams
  // Rows are about 0.145 long. The minimum of one serves narrow bands, such as one of 0.09, and
  // keeps the division by the number of rows valid.
  const int along = std::max(1, int((cover.front - cover.back) / 0.145f));
  auto At = [&](int column, int row) {
    const float z = engine::Lerp(cover.back, cover.front, float(row) / float(along));
    // Counts the steps down from the nearer edge of the top: 3 at the hem, 0 at the edge and
    // negative in between.
    const int aside = std::max(beside - column, column - beside - across);
    const float side = column < beside + across / 2 ? -1.f : 1.f;
    Vector3 at{0, top + cover.above, z};
    if (aside <= 0) {
      at.x = (2 * float(column - beside) / across - 1) * (cover.half - round + reach);
      // Points on every third column or row stay low as seams, and the others rise by the puff.
      if ((column - beside) % quilt && row % quilt) at.y += cover.puff;
    } else {
      // The first half of the way down follows a quarter circle, the second half hangs straight.
      // For a cover with nothing below it the three steps reach heights of 0.65, 0.513 and 0.34,
      // the last being the hem.
      const float down = float(aside) / beside, turn = std::min(down * 2, 1.f) * 1.5708f;
      // A third of the lift also pushes the sides outwards, past those of the cover below. The
      // wave grows with the way down, so that folds show most at the hem.
      at.x = side * (cover.half - round + reach + round * std::sin(turn) + cover.above / 3 +
                     fold * down * std::sin(z * 15));
      at.y -= round * (1 - std::cos(turn)) + std::max(down - 0.5f, 0.f) * 2 * (top - round - hem);
    }
    // Takes back most of the lift from the edge of the top downwards. A throw lifted by 0.118
    // clears a puff of 0.11 on top and still lies just 0.018 higher at the edges.
    if (aside >= 0) at.y -= 0.85f * cover.above;  // the quilt below it is seamed there
    // The last row drops over the foot, but points of the sides that already hang lower stay
    // there. The row before it dips a little to soften the bend.
    if (cover.hangsOverFoot && row == along) at.y = std::min(at.y, 0.44f);
    if (cover.hangsOverFoot && row == along - 1) at.y -= 0.03f;
    return at;
  };
  const Vector3 middle{0, 0.2f, (cover.back + cover.front) / 2};
  shape.Of(color);
  for (int column = 0; column < across + 2 * beside; ++column)
    for (int row = 0; row < along; ++row) {
      // The hint for each face mixes outwards and upwards, which suits the top and the hanging
      // sides alike. The last row over the foot is nearly upright, so it gets a strong push
      // towards +z.
      const Vector3 a = At(column, row), c = At(column + 1, row + 1);
      FaceToward(
          shape, {a, At(column + 1, row), c, At(column, row + 1)},
          Vector3{((a + c) / 2 - middle).x, 0.8f, row + 1 == along && cover.hangsOverFoot ? 2.f : 0.f});
    }
}

// A roll of cloth, lying from front to back or from left to right.
void Roll(Shape& shape, const Vector3& middle, float radius, float length, bool across) {
  Shape roll;
  // The outline starts and ends on the axis, so both ends of the roll are closed. It is made
  // upright around the origin, which lets a single quarter turn lay it along x or z.
  roll.Of(kTint).Lathe({0, -length / 2, 0},
                       std::array<Vector2, 4>{{{0, 0}, {radius, 0}, {radius, length}, {0, length}}}, 12);
  const Vector3 turn = across ? Vector3{0, 0, 90} : Vector3{90, 0, 0};
  shape.Add(roll, engine::Placement(middle, engine::Quaternion::FromEuler(turn), Vector3::One()));
}

struct SeatShape {
  float foot, arm, armTop, back;  // heights, and how wide an arm is
};

// The foot height serves both as the length of the legs and as the underside of the body. Soft has
// no case of its own and takes the default.
SeatShape ShapeOf(Craft::Seat seat) {
  switch (seat) {
    case Craft::Seat::Rolled:
      return {0.12f, 0.24f, 0.64f, 1.04f};
    case Craft::Seat::Boxy:
      return {0.16f, 0.15f, 0.78f, 0.8f};
    case Craft::Seat::Wooden:
      return {0.24f, 0.12f, 0.68f, 0.98f};
    case Craft::Seat::Platform:
      return {0.08f, 0.16f, 0.4f, 0.76f};
    case Craft::Seat::Logs:
      return {0.2f, 0.17f, 0.74f, 1};
    case Craft::Seat::Cane:
    case Craft::Seat::Carved:
      return {0.23f, 0.13f, 0.78f, 1};
    case Craft::Seat::Skirted:
      return {0.03f, 0.27f, 0.7f, 1.02f};
    default:
      return {0.12f, 0.26f, 0.72f, 1.02f};
  }
}

// Adds one arm, with a side of -1 or 1. Ordering the two edges keeps the boxes' minimum below
// their maximum on both sides: for a half width of 1 and an arm of 0.26 the left arm spans -1 to
// -0.74.
void Arm(Shape& seat, Craft::Seat kind, const SeatShape& size, float side, float half, float deep) {
  const float outer = side * half, inner = side * (half - size.arm), left = std::min(outer, inner),
              right = std::max(outer, inner), middle = (left + right) / 2;
  if (kind == Craft::Seat::Platform) return Roll(seat, {middle, 0.5f, 0.05f}, 0.13f, 0.9f, false);
  if (kind == Craft::Seat::Wooden) {
    seat.Of(kOak).SoftBox({left, size.armTop - 0.07f, -deep}, {right, size.armTop, deep}, 0.025f);
    // The slats end 0.02 inside the rail above them, so no gap shows.
    for (float z : {-0.36f, -0.12f, 0.12f, 0.36f})
      seat.Box({middle - 0.03f, size.foot, z - 0.03f}, {middle + 0.03f, size.armTop - 0.05f, z + 0.03f});
    return;
  }
  if (kind == Craft::Seat::Logs) {
    // The posts stand on the floor and end on the middle line of the log that lies across them.
    for (const float z : {-deep + 0.1f, deep - 0.1f})
      AddLog(seat, {middle, 0, z}, {middle, size.armTop, z}, 0.075f);
    return AddLog(seat, {middle, size.armTop, -deep}, {middle, size.armTop, deep}, 0.09f);
  }
  if (kind == Craft::Seat::Cane) {  // it bends down to the floor
    const std::string_view cane = "#E3B777";
    Tube(seat.Of(cane),
         {{middle, size.armTop + 0.12f, -deep},
          {middle, size.armTop, 0.1f},
          {middle, size.armTop - 0.1f, deep - 0.1f},
          {middle, 0.42f, deep},
          {middle, 0.02f, deep - 0.06f}},
         {0.06f});
    for (const float z : {-0.3f, -0.06f, 0.18f, 0.38f})
      Tube(seat, {{middle, size.foot, z * 0.9f}, {middle, size.armTop - 0.04f, z}}, {0.032f}, 4);
    return;
  }
  if (kind == Craft::Seat::Carved) {  // it ends in a scroll, and has a small pad
    // The shift by side mirrors the outward curve for the other arm. The last list holds one
    // thickness for each point of the path.
    Tube(seat.Of(kOak),
         {{middle, size.armTop + 0.04f, -deep},
          {middle, size.armTop - 0.02f, 0.05f},
          {middle + side * 0.03f, size.armTop, deep - 0.16f},
          {middle + side * 0.03f, size.armTop - 0.09f, deep - 0.09f}},
         {0.05f, 0.045f, 0.06f, 0.05f});
    Tube(seat,
         {{middle, 0.3f, deep - 0.1f},
          {middle + side * 0.03f, 0.5f, deep - 0.2f},
          {middle, size.armTop - 0.02f, deep - 0.3f}},
         {0.065f, 0.045f, 0.045f});
    return Cushion(seat, kTint, {middle - 0.07f, size.armTop, -0.26f},
                   {middle + 0.07f, size.armTop + 0.08f, 0.18f}, 0.035f);
  }
  // The remaining kinds share one padded arm, with tighter edges if it is boxy. A rolled one also
  // gets a roll along its top, moved slightly outwards.
  const float soft = kind == Craft::Seat::Boxy ? 0.035f : 0.085f;
  Cushion(seat, kTint, {left, size.foot, -deep + 0.02f}, {right, size.armTop, deep - 0.02f}, soft);
  if (kind == Craft::Seat::Rolled)
    Roll(seat, {middle + side * 0.02f, size.armTop, 0}, 0.15f, 2 * deep - 0.08f, false);
}

}  // namespace

Shape Seat(float width, int places, const Craft& craft) {
  const SeatShape size = ShapeOf(craft.seat);
  // The space between the arms is split evenly, so places must be at least 1. A width of 2 with
  // arms of 0.26 and two places gives 0.74 each, with middles at -0.37 and 0.37.
  const float half = width / 2, deep = 0.55f, room = 2 * (half - size.arm) / float(places);
  Shape seat;
  Legs(seat, craft.legs, half - 0.1f, deep - 0.1f, size.foot, 0.11f);
  const bool isOfWood = craft.seat == Craft::Seat::Platform || craft.seat == Craft::Seat::Wooden ||
                        craft.seat == Craft::Seat::Logs || craft.seat == Craft::Seat::Carved;
  seat.Of(isOfWood ? kOak : kTint)
      .SoftBox({-half + 0.03f, size.foot - 0.02f, -deep}, {half - 0.03f, 0.36f, deep - 0.05f}, 0.04f);
  // A flat crest gets a thick padded back that reaches the rear. Otherwise the padding starts 0.06
  // further forward and ends lower, to leave room for the backrest behind it.
  if (craft.crest == Craft::Crest::Flat)
    Cushion(seat, kTint, {-half + 0.06f, 0.3f, -deep}, {half - 0.06f, size.back, -deep + 0.28f}, 0.09f);
  else
    seat.Of(kTint).SoftBox({-half + 0.08f, 0.3f, -deep + 0.06f},
                           {half - 0.08f, size.back - 0.06f, -deep + 0.3f}, 0.06f);
  if (craft.crest != Craft::Crest::Flat)
    AddBackrest(seat, {half - 0.05f, size.foot, size.back + (places == 1 ? 0.3f : 0.22f), -deep + 0.005f},
                craft);
  for (float side : {-1.f, 1.f}) Arm(seat, craft.seat, size, side, half, deep);
  for (int i = 0; i < places; ++i) {
    const float middle = -half + size.arm + room * (float(i) + 0.5f);
    // The turn by -90 degrees lets the puffed front look up and the missing back face down. At 0.2
    // thick around a height of 0.46, the cushion rests on the body's top at 0.36 and ends at 0.56.
    LayCushion(seat, kTint, {room - 0.02f, 0.88f, 0.2f}, {middle, 0.46f, 0.13f}, {-90, 0, 0}, 0.07f,
               {.piping = kCream, .puff = 0.035f});
    // Whatever the height of the back, this cushion begins at 0.53, slightly inside the seat
    // cushion, and ends 0.01 above the back, both before it is tilted.
    LayCushion(seat, kTint, {room - 0.04f, size.back - 0.52f, 0.2f},
               {middle, (size.back + 0.54f) / 2, -deep + 0.36f}, {-12, 0, 0}, 0.075f,
               {.piping = kCream, .hasButton = true, .puff = 0.045f});
  }
  // Half a pillow's width in from the arm, so that a pillow of 0.5 just reaches it before it is
  // turned.
  const float pillow = half - size.arm - 0.25f;
  const bool leans = places > 1 && craft.crest != Craft::Crest::Flat;
  LayPillow(seat, kYellow, {0.5f, 0.5f, 0.24f}, {places > 1 ? -pillow : 0.05f, 0.78f, 0}, {-20, 14, 8}, leans,
            kCream);
  // A single place has room for one pillow, and leaves before the other pillows and the blanket.
  if (places == 1) return Smooth(seat);
  LayPillow(seat, kCream, {0.54f, 0.54f, 0.24f}, {pillow, 0.8f, -0.04f}, {-18, -12, -6}, leans);
  LayPillow(seat, kCoral, {0.44f, 0.42f, 0.22f}, {pillow - 0.28f, 0.74f, 0.1f}, {-24, -6, 10}, leans, kCream);
  if (craft.seat == Craft::Seat::Soft && craft.crest == Craft::Crest::Flat) {  // a blanket over the arm
    // Wraps the arm on the +x side in a slightly larger cushion. The thickness is also added to
    // the arm's own rounding of 0.085, and the coral strip is 0.004 thicker than the cream cloth,
    // so that it lies on top.
    auto Wrap = [&](std::string_view color, float back, float front, float thick) {
      Cushion(seat, color, {half - size.arm - thick, 0.3f - thick, back},
              {half + thick, size.armTop + thick, front}, 0.085f + thick);
    };
    Wrap(kCream, -0.12f, 0.36f, 0.012f);
    Wrap(kCoral, 0.18f, 0.27f, 0.016f);
  }
  return Smooth(seat);
}

// Fills an upright box with a lying cushion. Depth and height are swapped because the cushion is
// turned by -90 degrees, and its puff rises 0.03 above the box. The pad is smoothed alone, before
// it joins the rest.
void AddPad(Shape& shape, std::string_view color, std::string_view piping, const Vector3& min,
            const Vector3& max) {
  const Vector3 size = max - min;
  constexpr float round = 0.04f;
  Shape pad;
  LayCushion(pad, color, {size.x, size.z, size.y}, (min + max) / 2, {-90, 0, 0}, round,
             {.piping = piping, .puff = 0.03f});
  shape.Add(Smooth(pad));
}

Shape Bed(const Craft& craft) {
  constexpr float half = 1.05f, head = -1.32f, foot = 1.3f;
  Shape bed;
  // So low that one still sees the window above it.
  AddBackrest(bed, {half + 0.12f, 0.12f, 1.26f, head - 0.01f, 0.1f}, craft);
  if (craft.seat == Craft::Seat::Platform) {
    bed.Of(kOak).SoftBox({-half - 0.2f, 0.12f, head}, {half + 0.2f, 0.3f, foot + 0.05f}, 0.03f);
    // A narrower plinth carries the frame, set back from its edges.
    bed.Box({-half + 0.1f, 0, head + 0.1f}, {half - 0.1f, 0.14f, foot - 0.15f});
  } else {
    Legs(bed, craft.legs, half - 0.06f, foot - 0.1f, 0.2f, 0.14f);
    bed.Of(kOak).SoftBox({-half - 0.04f, 0.18f, head + 0.05f}, {half + 0.04f, 0.38f, foot}, 0.03f);
  }
  if (!craft.modern || craft.legs == Craft::Legs::Steel)
    AddBackrest(bed, {half + 0.1f, 0.18f, 0.74f, foot - 0.05f, 0.08f, false}, craft);
  bed.Of(kCream).SoftBox({-half + 0.01f, 0.32f, head + 0.1f}, {half - 0.01f, 0.62f, foot - 0.2f}, 0.07f);
  // The quilt comes before the throw because the throw's lift is chosen to clear its puff of 0.11.
  LayCover(bed, kTint, {half, -0.52f, foot - 0.04f, 0, 0.11f, true});
  // Turned back below the pillows, and a throw across the foot.
  Cushion(bed, kLinen, {-half - 0.06f, 0.42f, -0.76f}, {half + 0.06f, 0.8f, -0.42f}, 0.12f);
  constexpr float from = 0.46f, to = 1.02f, edge = 0.09f;
  LayCover(bed, kCoral, {half, from, to, 0.118f});
  // The two bands run from 0.55 to 0.64 and from 0.84 to 0.93, which leaves 0.09 of the throw's
  // own colour along either edge. They lie 0.008 above it on top.
  for (float line : {from + edge, to - 2 * edge}) LayCover(bed, kYellow, {half, line, line + edge, 0.126f});
  // Tufts at the hem of the throw, four on each side. Their distance of 1.16 from the middle
  // follows the hanging cloth, which is at about 1.164 before its folds.
  for (float side : {-1.f, 1.f})
    for (float z = from + 0.03f; z < to; z += 0.14f)
      bed.Of(kCream).Box({side * (half + 0.11f) - 0.012f, 0.24f, z},
                         {side * (half + 0.11f) + 0.012f, 0.35f, z + 0.04f});
  for (float side : {-0.52f, 0.52f}) {
    LayPillow(bed, kLinen, {0.98f, 0.66f, 0.36f}, {side, 0.88f, head + 0.3f}, {-30, 0, 0});
    // These lean on the linen pillows, which hide the backs that are left out. The turn by side
    // mirrors the pair.
    LayPillow(bed, kTint, {0.8f, 0.54f, 0.32f}, {side * 0.96f, 0.88f, head + 0.52f}, {-38, side * 8, 0},
              true);
  }
  LayPillow(bed, kCoral, {0.52f, 0.44f, 0.28f}, {0.04f, 0.9f, head + 0.72f}, {-44, 6, 4}, true);
  return Smooth(bed);
}

namespace {

// Wool as thick as a finger, with a picture woven into it.
class Weaving {
 public:
  // The stored sizes are halves, and everything drawn later is measured from the middle or from
  // the edge.
  Weaving(float width, float depth) : x_(width / 2), z_(depth / 2) {
    Shape edge;
    edge.Of(kTint).SoftBox({-x_, 0, -z_}, {x_, kTop, z_}, 0.016f);
    rug_.Add(edge);
  }
  // The outline goes up the rim, over a small bevel and in to the middle at full height; there is
  // no underside. Both halves equal the radius, so Border, Field and Tassels would treat the rug
  // as a square, and round rugs use Ring and Petals instead.
  explicit Weaving(float radius, std::string_view color = kTint) : x_(radius), z_(radius) {
    rug_.Of(color).Lathe(
        {}, std::array<Vector2, 4>{{{radius, 0}, {radius, 0.6f * kTop}, {radius - 0.016f, kTop}, {0, kTop}}},
        Sides(radius));
  }

  // Between two distances from the edge.
  void Border(std::string_view color, float from, float to, int layer = 0) {
    // The front and back strips run the full width, and those at the sides fit between them, so no
    // two faces overlap at the same height. With a half depth of 1 and a border from 0.1 to 0.3,
    // the side strips end at 0.7.
    const float x = x_ - from, z = z_ - from, wide = to - from;
    for (float side : {-1.f, 1.f}) {
      Patch(color, -x, x, std::min(side * z, side * (z - wide)), std::max(side * z, side * (z - wide)),
            layer);
      Patch(color, std::min(side * x, side * (x - wide)), std::max(side * x, side * (x - wide)), wide - z,
            z - wide, layer);
    }
  }
  void Field(std::string_view color, float inset) {
    Patch(color, inset - x_, x_ - inset, inset - z_, z_ - inset);
  }
  void Patch(std::string_view color, float left, float right, float back, float front, int layer = 0) {
    Piece(color, {{left, back}, {right, back}, {right, front}, {left, front}}, layer);
  }
  // Lies at the height of layer 0, so petals and diamonds with their default layer come out above
  // it.
  void Ring(std::string_view color, float outer, float inner) {
    rug_.Of(color).Lathe({0, kTop + kLayer, 0}, std::array<Vector2, 2>{{{outer, 0}, {inner, 0}}},
                         Sides(outer));
  }
  void Diamond(std::string_view color, const Vector2& at, float wide, float deep, int layer = 1) {
    Piece(color, {{at.x - wide, at.y}, {at.x, at.y + deep}, {at.x + wide, at.y}, {at.x, at.y - deep}}, layer);
  }
  // Around the middle, pointed at both ends.
  void Petals(std::string_view color, int count, float from, float to, float wide, int layer = 1) {
    for (int i = 0; i < count; ++i) {
      const float angle = 6.2832f * (float(i) + 0.5f) / float(count);
      const Vector2 out{std::cos(angle), std::sin(angle)}, aside{-out.y, out.x};
      std::vector<Vector2> petal;
      // The outline goes from the inner tip along one side to the outer tip and back along the
      // other, and is widest at 0.62 of the length. The first pair names its type, from which the
      // bare braces after it take theirs.
      for (const auto& [along, half] : {std::pair{0.f, 0.f},
                                        {0.3f, 0.7f},
                                        {0.62f, 1.f},
                                        {0.86f, 0.66f},
                                        {1.f, 0.f},
                                        {0.86f, -0.66f},
                                        {0.62f, -1.f},
                                        {0.3f, -0.7f}})
        petal.push_back(out * engine::Lerp(from, to, along) + aside * (half * wide));
      Piece(color, petal, layer);
    }
  }
  // At the short ends.
  void Tassels(std::string_view color) {
    constexpr float apart = 0.11f;
    // The ends to fringe are those across the longer direction, and Place swaps the axes
    // accordingly. A tassel starts 0.01 inside the edge, widens outwards, and lies flat below the
    // rug's top.
    const bool isAcross = x_ >= z_;
    const float half = isAcross ? z_ : x_, end = isAcross ? x_ : z_;
    for (float side : {-1.f, 1.f})
      for (float at = -half + 0.04f; at < half - 0.02f; at += apart) {
        auto Place = [&](float along, float out) {
          return isAcross ? Vector3{side * (end + out), 0.012f, along}
                          : Vector3{along, 0.012f, side * (end + out)};
        };
        FaceToward(rug_.Of(color),
                   {Place(at - 0.022f, -0.01f), Place(at + 0.022f, -0.01f), Place(at + 0.042f, kTassel),
                    Place(at - 0.042f, kTassel)},
                   Vector3::Up());
      }
  }
  const Shape& Result() const { return rug_; }

 private:
  // The step in height between layers, which keeps stacked pieces from flickering through each
  // other. Layer 0 lies at 0.0225 and layer 3 at 0.03.
  static constexpr float kLayer = 0.0025f;
  static int Sides(float radius) { return std::max(32, int(40 * radius)); }

  void Piece(std::string_view color, const std::vector<Vector2>& outline, int layer) {
    std::vector<Vector3> corners;
    for (const Vector2& at : outline) corners.emplace_back(at.x, kTop + kLayer * float(layer + 1), at.y);
    FaceToward(rug_.Of(color), corners, Vector3::Up());
  }

  float x_, z_;
  Shape rug_;
};

// Some distances scale with the radius and others are fixed from the edge, so a small radius would
// turn petals inside out. Rug asks for this with a half depth above 1, thus a radius above 1.17.
// At 1.2 the wide petals run from 0.48 to 0.9 and the coral ones on them from 0.6 to 0.78.
Shape Rosette(float radius, bool withPetals) {
  Weaving rug(radius);
  rug.Ring(kWeave, radius - 0.1f, radius - 0.17f);
  if (withPetals) {
    rug.Ring(kYellow, radius - 0.22f, radius - 0.25f);
    rug.Petals(kWeave, 14, radius * 0.4f, radius - 0.3f, radius * 0.085f);
    rug.Petals(kCoral, 14, radius * 0.5f, radius - 0.42f, radius * 0.04f, 2);
    rug.Ring(kYellow, radius * 0.36f, radius * 0.33f);
    rug.Petals(kWeave, 8, radius * 0.06f, radius * 0.3f, radius * 0.06f);
  } else {  // rays, as of a sun
    rug.Petals(kWeave, 20, radius * 0.42f, radius - 0.28f, radius * 0.045f);
    rug.Ring(kCoral, radius * 0.36f, radius * 0.3f);
  }
  return rug.Result();
}

// Borders around a medallion.
void Medallion(Weaving& rug, float x, float z) {
  // The coral band lies between two thin lines, and its diamonds are centred at 0.265 from the
  // edge.
  constexpr float line = 0.03f, from = 0.11f, to = 0.42f, middle = (from + to) / 2, apart = 0.38f;
  rug.Border(kWeave, from - line, from);
  rug.Border(kCoral, from, to);
  rug.Border(kWeave, to, to + line);
  for (const auto& [half, end, isLong] :
       {std::tuple{x - middle, z - middle, true}, {z - middle, x - middle, false}}) {
    // Rounding down spreads the diamonds slightly wider than asked: a half of 1.235 gives 6 steps
    // of about 0.41. The count must not be 0, as it divides below. Rug calls this with both sides
    // above 2, which gives at least 3.
    const int count = int(2 * half / apart);
    for (int i = 0; i <= count; ++i)
      for (float side : {-end, end}) {
        const float along = half * (2 * float(i) / float(count) - 1);
        if (!isLong && i % count == 0) continue;  // corners have theirs
        rug.Diamond(kWeave, isLong ? Vector2{along, side} : Vector2{side, along}, 0.1f, 0.1f);
      }
  }
  const float wide = x - to - 0.25f, deep = z - to - 0.2f;
  rug.Diamond(kWeave, {}, wide, deep, 0);
  // The depth shrinks by the same share as the width, so the diamonds keep parallel edges. Smaller
  // ones lie on higher layers.
  rug.Diamond(kCoral, {}, wide - 0.1f, deep - 0.1f * deep / wide, 1);
  rug.Diamond(kTint, {}, wide * 0.66f, deep * 0.66f, 2);
  rug.Diamond(kYellow, {}, wide * 0.3f, deep * 0.3f, 3);
}

}  // namespace

Shape Rug(float width, float depth, Craft::Rug pattern) {
  const bool hasTassels =
      pattern == Craft::Rug::Stripes || pattern == Craft::Rug::Checks || pattern == Craft::Rug::Diamonds;
  // Shortens the longer side to make room for the fringe: a rug of 3 by 2 is woven 2.66 long and
  // has 0.17 of tassels at both ends. The sizes below, and the test for a large rug, use what is
  // left.
  if (hasTassels) (width < depth ? depth : width) -= 2 * kTassel;
  const float x = width / 2, z = depth / 2;
  const bool isLarge = std::min(width, depth) > 2;
  if (isLarge && (pattern == Craft::Rug::Rings || pattern == Craft::Rug::Flower))
    return Rosette(z * 1.17f, pattern == Craft::Rug::Flower);
  Weaving rug(width, depth);
  switch (pattern) {
    case Craft::Rug::Rings:
    case Craft::Rug::Flower:
    case Craft::Rug::Plain:
      rug.Field(kStraw, isLarge ? 0.24f : 0.08f);
      // On layer 1, because it lies within the field on layer 0.
      if (isLarge) rug.Border(kTint, 0.32f, 0.36f, 1);
      break;
    case Craft::Rug::Stripes:
      if (isLarge) {  // calm between those at both ends
        // The second start mirrors the first. With a half width of 1.5, the outermost stripes run
        // from -1.34 to -1.17 and from 1.17 to 1.34.
        for (const float at : {0.16f, 0.5f, 0.84f})
          for (const float from : {at - x, x - at - 0.17f}) rug.Patch(kWeave, from, from + 0.17f, -z, z);
      } else {
        for (float at = -x + 0.16f; at < x - 0.1f; at += 0.32f) rug.Patch(kWeave, at, at + 0.16f, -z, z);
      }
      rug.Tassels(kWeave);
      break;
    case Craft::Rug::Checks: {
      const int columns = std::max(2, int(width / 0.4f)), rows = std::max(2, int(depth / 0.4f));
      // One index counts through the rows, and cells with an odd sum of row and column stay bare.
      // A width of 1.7 gives 4 columns of 0.395 inside the margin.
      for (int i = 0; i < columns * rows; ++i) {
        if ((i % columns + i / columns) % 2) continue;
        const float left = -x + 0.06f + (width - 0.12f) * float(i % columns) / float(columns),
                    back = -z + 0.06f + (depth - 0.12f) * float(i / columns) / float(rows);
        rug.Patch(kWeave, left, left + (width - 0.12f) / float(columns), back,
                  back + (depth - 0.12f) / float(rows));
      }
      if (isLarge) rug.Border(kCoral, 0.1f, 0.3f, 1);
      rug.Tassels(kWeave);
      break;
    }
    case Craft::Rug::Mats: {  // of straw, with cloth along their edges
      const bool isLong = depth > width;
      // Stretches the mats to a whole number: a length of 3.4 makes 3 of about 1.13, and one below
      // 1 makes a single mat. The margin in the loop keeps rounding errors from adding a sliver at
      // the end.
      const float length = std::max(width, depth), step = length / std::max(1.f, std::floor(length));
      for (float at = -length / 2; at < length / 2 - 0.1f; at += step) {
        const float from = at + 0.06f, to = at + step - 0.06f;
        isLong ? rug.Patch(kStraw, -x + 0.06f, x - 0.06f, from, to) : rug.Patch(kStraw, from, to, -z, z);
      }
      break;
    }
    case Craft::Rug::Diamonds:
      if (isLarge) {
        Medallion(rug, x, z);
      } else {
        rug.Border(kWeave, 0.1f, 0.15f);
        const bool isLong = depth > width;
        const float half = std::max(x, z) - 0.3f;
        const int count = std::max(1, int(half / 0.25f));
        for (int i = 0; i < count; ++i) {
          // Centres each diamond in its share of the length, so a half of 0.6 with two of them
          // gives -0.3 and 0.3. The width stays clear of the border, which ends at 0.15.
          const float along = half * (2 * (float(i) + 0.5f) / float(count) - 1),
                      wide = std::min(0.3f, std::min(x, z) - 0.22f);
          rug.Diamond(kWeave, isLong ? Vector2{0, along} : Vector2{along, 0}, isLong ? wide : 0.17f,
                      isLong ? 0.17f : wide);
        }
      }
      rug.Tassels(kWeave);
      break;
  }
  return rug.Result();
}

Shape RoundRug(float radius, std::string_view color, std::string_view ring) {
  // The radius must exceed 0.2, the inner edge of the second ring.
  Weaving rug(radius, color);
  rug.Ring(ring, radius - 0.08f, radius - 0.14f);
  rug.Ring(ring, radius - 0.18f, radius - 0.2f);
  return WithPile(rug.Result());
}

Shape Pile(const Shape& rug) {
  // Above layers 0 to 2, the highest of which lies at 0.0275, but below layer 3 at 0.03.
  constexpr float above = kTop + 0.009f;
  Shape pile;
  for (const Part& part : rug.parts)
    for (size_t i = 0; i < part.corners.size(); i += 3) {
      // The corners are read as triangles, three at a time. One counts as bare top if its three
      // corners are at the slab's height; the tolerance is smaller than a layer, so woven pieces
      // and the sloping rim drop out. The slab continues under the pattern, so the pile covers
      // that too.
      const std::span corners(&part.corners[i], 3);
      if (!std::ranges::all_of(corners,
                               [](const Vertex& at) { return std::abs(at.position.y - kTop) < 0.001f; }))
        continue;
      std::vector<Vector3> places;
      for (const Vertex& at : corners) places.emplace_back(at.position.x, above, at.position.z);
      FaceToward(pile.Of("art/pile"), places, Vector3::Up());
    }
  for (Part& part : pile.parts)
    for (Vertex& corner : part.corners) corner.uv = {corner.position.x, corner.position.z};
  return pile;
}

Shape WithPile(Shape rug) {
  // The pile is finished from the rug as it was before anything is added. Doing this twice would
  // lay a second pile at the same height, and RoundRug has already done it for its result.
  rug.Add(Pile(rug));
  return rug;
}

}  // namespace content
