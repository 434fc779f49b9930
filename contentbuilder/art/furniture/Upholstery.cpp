/*
 * Builds soft furniture from cushions, pillows, covers and cords: sofas, armchairs, beds, and pads
 * for other pieces. Seat and Bed gather frame, backrest and cloth in one Shape and pass it through
 * Upholstered last, which smooths it and makes the cloth's texture finer. Cushions, pillows and
 * rolls are modelled around the origin, then turned and moved into place; covers and arms are
 * built where they belong. Parts are not joined but sink into one another, so heights they share,
 * such as the bed's surface in LayCover, must change together. A colour set with Of holds for what
 * is drawn until the next one.
 */
#include "contentbuilder/art/furniture/Upholstery.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/furniture/Crests.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Models.h"

namespace content::furniture {
namespace {

constexpr std::string_view kLinen = "#FFFDF8";

// A soft box whose edges are round from near, too. What it is filled with may puff out its sides.
void Cushion(Shape& shape, std::string_view color, const Vector3& min, const Vector3& max, float round,
             float puff = 0) {
  const Vector3 middle = (min + max) / 2, half = (max - min) / 2;
  // Held to 0.8 of the smallest half size, so that the inner box, from which the rounding grows,
  // keeps some extent: a half height of 0.05 allows 0.04 at most.
  round = std::min({round, half.x * 0.8f, half.y * 0.8f, half.z * 0.8f});
  const Vector3 inner = half - Vector3::One() * round;
  // Steps of -3, -1, 1 and 3 lead from one side of the box over the edges of its flat parts to the other,
  // those of a side that is puffed out by 0 too.
  const std::vector<float> plain{-3, -1, 1, 3}, full{-3, -1, 0, 1, 3};
  // Turns a step into a distance from the middle: with a half of 0.5 and a round of 0.1, steps of
  // 3, 1 and 0 give 0.5, 0.4 and 0.
  auto Away = [](float step, float most, float flat) {
    return step == 0 ? 0 : std::copysign(std::abs(step) > 1 ? most : flat, step);
  };
  // flat is a point on the inner box, and the surface lies round away from it towards edge:
  // straight out on a face, diagonally on an edge or corner, which makes those round. At least one
  // step has to be 3 or -3, or the two points coincide and give no direction; Corner sees to that
  // with side.
  auto At = [&](const Vector3& step) {
    const Vector3 flat{Away(step.x, inner.x, inner.x), Away(step.y, inner.y, inner.y),
                       Away(step.z, inner.z, inner.z)},
        edge{Away(step.x, half.x, inner.x), Away(step.y, half.y, inner.y), Away(step.z, half.z, inner.z)};
    float fill = puff;
    // Points beside the middle get half of the puff and those diagonal to it a quarter: 0.04, 0.02
    // and 0.01. isFace leaves out the points on the rim, so the seam stays in place.
    for (float way : {step.x, step.y, step.z}) fill *= way == 0 ? 1 : std::abs(way) > 1 ? 1 : 0.5f;
    const bool isFace = (std::abs(step.x) > 1) + (std::abs(step.y) > 1) + (std::abs(step.z) > 1) == 1;
    return middle + flat + (edge - flat).Normalized() * (round + (isFace && std::abs(step.z) > 1 ? fill : 0));
  };
  shape.Of(color);
  for (int axis = 0; axis < 3; ++axis) {
    auto Corner = [&](float side, float i, float j) {
      return At(axis == 0 ? Vector3{side, i, j} : axis == 1 ? Vector3{j, side, i} : Vector3{i, j, side});
    };
    for (float side : {-3.f, 3.f}) {
      if (puff > 0 && axis == 2 && side < 0) continue;  // it lies on that
      // The extra points with a step of 0 fall on the straight rim between their neighbours, so
      // the finer front meets the plain sides without a gap.
      const std::vector<float>& steps = puff > 0 && axis == 2 ? full : plain;
      for (size_t i = 1; i < steps.size(); ++i)
        for (size_t j = 1; j < steps.size(); ++j) {
          const Vector3 a = Corner(side, steps[i - 1], steps[j - 1]), c = Corner(side, steps[i], steps[j]);
          FaceToward(shape,
                     {a, Corner(side, steps[i], steps[j - 1]), c, Corner(side, steps[i - 1], steps[j])},
                     (a + c) / 2 - middle);
        }
    }
  }
}

// A cord in a seam, around a field that looks towards +z.
void Piping(Shape& shape, std::string_view color, const Vector2& half, float round, float z) {
  constexpr float thick = 0.019f;
  constexpr int sides = 3, bends = 2;
  std::vector<Vector2> way, out;
  for (int corner = 0; corner < 4; ++corner)
    for (int bend = 0; bend <= bends; ++bend) {
      // Each corner takes a quarter turn in steps of 45 degrees, beginning with (+, +), and the
      // signs of x and y follow the same quadrants. The 12 points form a closed loop.
      const float angle = 1.5708f * (float(corner) + float(bend) / bends);
      const Vector2 away{std::cos(angle), std::sin(angle)};
      const float x = corner == 0 || corner == 3 ? 1.f : -1.f, y = corner < 2 ? 1.f : -1.f;
      way.push_back(Vector2{x * (half.x - round), y * (half.y - round)} + away * round);
      out.push_back(away);
    }
  Shape cord;
  cord.Of(color);
  // i wraps to close the loop, and side does so through the angle. The 0.75 puts side 0 at 90
  // degrees, so one ridge of the three-sided cord points to +z.
  auto At = [&](size_t i, int side) {
    const float angle = 6.2832f * (float(side) + 0.75f) / sides;
    const Vector2 at = way[i % way.size()] + out[i % way.size()] * (thick * std::cos(angle));
    return Vector3{at.x, at.y, z + thick * std::sin(angle)};
  };
  for (size_t i = 0; i < way.size(); ++i)
    for (int side = 0; side < sides; ++side) {
      const Vector3 a = At(i, side), c = At(i + 1, side + 1);
      const Vector2 middle = (way[i] + way[(i + 1) % way.size()]) / 2;
      FaceToward(cord, {a, At(i + 1, side), c, At(i, side + 1)},
                 (a + c) / 2 - Vector3{middle.x, middle.y, z});
    }
  shape.Add(cord);
}

// A puff above 0 also makes Cushion leave out the back, so it suits cushions whose back is hidden.
// A button takes the colour of the piping, or is of brass without one.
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
    const float front = size.z / 2 + trim.puff;
    cushion.Of(trim.piping.empty() ? kBrass : trim.piping).Ball({0, 0, front}, {0.036f, 0.036f, 0.02f}, 6);
  }
  if (!trim.piping.empty())
    Piping(cushion, trim.piping, {size.x / 2 - 0.012f, size.y / 2 - 0.012f}, round,
           size.z / 2 - round * 0.35f);
  shape.Add(cushion, at, turn);
}

// Thick in the middle, thin along its seam, and with four pointed corners. Some have stripes.
void LayPillow(Shape& shape, std::string_view color, const Vector3& size, const Vector3& at,
               const Vector3& turn, bool leans = false, std::string_view stripes = {}) {
  constexpr int cells = 5;
  constexpr float pinch = 0.1f, seam = 0.08f;
  auto At = [&](int column, int row, float side) {
    // The sine crowds the points towards the seams, where the shape bends most: they lie at -1,
    // -0.81, -0.31 and mirrored. pinch pulls in the middle of each side while the corners keep the
    // full size, and so stick out. seam keeps the rim from getting thinner than 0.08 of the depth.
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
  shape.Add(pillow, at, turn);
}

// The colour of a patch of cloth, which is so far across and along it.
using Patches = std::string_view (*)(int across, int along);

// Something soft that lies across a bed and hangs down at both sides.
struct Cover {
  float half, back, front;  // of the bed, and from where to where along it
  float above = 0;          // other covers
  float puff = 0;           // between its seams
  bool hangsOverFoot = false;
  Patches patches = nullptr;  // instead of one colour
};

void LayCover(Shape& shape, std::string_view color, const Cover& cover) {
  constexpr float top = 0.7f, hem = 0.34f, reach = 0.075f, round = 0.1f, fold = 0.028f;
  constexpr int across = 12, beside = 3, quilt = 4;  // steps on the bed, down from it, and between seams
  constexpr std::array<float, quilt> full = {0, 0.74f, 1, 0.74f};
  // Rows of about 0.145, one at least. The cover in Bed is 1.78 long and gets 12, which the row
  // numbers in CoverOf count on.
  const int along = std::max(1, int((cover.front - cover.back) / 0.145f));
  auto At = [&](int column, int row) {
    const float z = engine::Lerp(cover.back, cover.front, float(row) / float(along));
    // Steps down from the edge of the bed, negative on top of it: columns 0, 3, 9, 15 and 18 give
    // 3, 0, -6, 0 and 3.
    const int aside = std::max(beside - column, column - beside - across);
    const float side = column < beside + across / 2 ? -1.f : 1.f;
    Vector3 at{0, top + cover.above, z};
    if (aside <= 0) {
      at.x = (2 * float(column - beside) / across - 1) * (cover.half - round + reach);
      // One factor is 0 in each fourth column and row, and these are the seams. A puff of 0.11
      // rises to its full height in the middle between them.
      at.y += cover.puff * full[size_t(column - beside) % quilt] * full[size_t(row) % quilt];
    } else {
      const float down = float(aside) / beside, turn = std::min(down * 2, 1.f) * 1.5708f;
      // The bend is over halfway down, after which the cloth hangs straight, to 0.34 for the
      // lowest cover. Folds grow with down, from nothing at the edge to their deepest at the hem.
      // A third of above pushes an upper cover outside the one it lies on.
      at.x = side * (cover.half - round + reach + round * std::sin(turn) + cover.above / 3 +
                     fold * down * std::sin(z * 15));
      at.y -= round * (1 - std::cos(turn)) + std::max(down - 0.5f, 0.f) * 2 * (top - round - hem);
    }
    if (aside >= 0) at.y -= 0.85f * cover.above;  // the quilt below it is seamed there
    // The last row drops to 0.44 and the one before it sinks by 0.03, which softens the bend over
    // the foot. The min leaves the sides alone where they hang lower already.
    if (cover.hangsOverFoot && row == along) at.y = std::min(at.y, 0.44f);
    if (cover.hangsOverFoot && row == along - 1) at.y -= 0.03f;
    return at;
  };
  const Vector3 middle{0, 0.2f, (cover.back + cover.front) / 2};
  shape.Of(color);
  for (int column = 0; column < across + 2 * beside; ++column)
    for (int row = 0; row < along; ++row) {
      const Vector3 a = At(column, row), c = At(column + 1, row + 1);
      // The hanging sides count too, so across runs from -3 to 14, with 0 to 11 on top of the bed.
      // A Patches function has to cope with the negative numbers.
      if (cover.patches) shape.Of(cover.patches(column - beside, row));
      FaceToward(
          shape, {a, At(column + 1, row), c, At(column, row + 1)},
          Vector3{((a + c) / 2 - middle).x, 0.8f, row + 1 == along && cover.hangsOverFoot ? 2.f : 0.f});
    }
}

// A roll of cloth, lying from front to back.
void Roll(Shape& shape, const Vector3& middle, float radius, float length) {
  Shape roll;
  roll.Of(kTint).Lathe({0, -length / 2, 0}, {{0, 0}, {radius, 0}, {radius, length}, {0, length}}, 12);
  shape.Add(roll, middle, {90, 0, 0});
}

struct SeatShape {
  float foot, arm, armTop, back;  // heights, and how wide an arm is
};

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

// One arm, drawn straight into the seat's Shape, which has to outlive it. The constructor works
// out the range in x that the arm takes up, and Add builds the form for the kind of seat around
// it.
class Arm {
 public:
  // At a side of a seat, which reaches so far to the sides and to the front.
  Arm(Shape& seat, const SeatShape& size, float side, float half, float deep)
      : seat_(seat), side_(side), deep_(deep), foot_(size.foot), top_(size.armTop) {
    // With half = 1, an arm of 0.26 and side = -1, outer is -1 and inner is -0.74. The min and max
    // sort them, so left_ is below right_ on both sides of the seat.
    const float outer = side * half, inner = side * (half - size.arm);
    left_ = std::min(outer, inner), right_ = std::max(outer, inner), middle_ = (left_ + right_) / 2;
  }

  void Add(Craft::Seat kind) {
    switch (kind) {
      case Craft::Seat::Platform:
        return Roll(seat_, {middle_, 0.5f, 0.05f}, 0.13f, 0.9f);
      case Craft::Seat::Wooden:
        return AddRailOnBars();
      case Craft::Seat::Logs:
        return AddLogs();
      case Craft::Seat::Cane:
        return AddCane();
      case Craft::Seat::Carved:
        return AddScroll();
      case Craft::Seat::Rolled:
        AddCushion(0.085f);
        return Roll(seat_, {middle_ + side_ * 0.02f, top_, 0}, 0.15f, 2 * deep_ - 0.08f);
      case Craft::Seat::Boxy:
        return AddCushion(0.035f);
      default:
        return AddCushion(0.085f);
    }
  }

 private:
  void AddCushion(float round) {
    Cushion(seat_, kTint, {left_, foot_, -deep_ + 0.02f}, {right_, top_, deep_ - 0.02f}, round);
  }

  void AddRailOnBars() {
    seat_.Of(kOak).SoftBox({left_, top_ - 0.07f, -deep_}, {right_, top_, deep_}, 0.025f);
    for (float z : {-0.36f, -0.12f, 0.12f, 0.36f})
      seat_.Box({middle_ - 0.03f, foot_, z - 0.03f}, {middle_ + 0.03f, top_ - 0.05f, z + 0.03f});
  }

  void AddLogs() {
    for (const float z : {-deep_ + 0.1f, deep_ - 0.1f})
      AddLog(seat_, {middle_, 0, z}, {middle_, top_, z}, 0.075f);
    AddLog(seat_, {middle_, top_, -deep_}, {middle_, top_, deep_}, 0.09f);
  }

  // It bends down to the floor.
  void AddCane() {
    Tube(seat_.Of("#E3B777"),
         {{middle_, top_ + 0.12f, -deep_},
          {middle_, top_, 0.1f},
          {middle_, top_ - 0.1f, deep_ - 0.1f},
          {middle_, 0.42f, deep_},
          {middle_, 0.02f, deep_ - 0.06f}},
         {0.06f});
    for (const float z : {-0.3f, -0.06f, 0.18f, 0.38f})
      Tube(seat_, {{middle_, foot_, z * 0.9f}, {middle_, top_ - 0.04f, z}}, {0.032f}, 4);
  }

  // Below a small pad.
  void AddScroll() {
    const float out = middle_ + side_ * 0.03f;
    Tube(seat_.Of(kOak),
         {{middle_, top_ + 0.04f, -deep_},
          {middle_, top_ - 0.02f, 0.05f},
          {out, top_, deep_ - 0.16f},
          {out, top_ - 0.09f, deep_ - 0.09f}},
         {0.05f, 0.045f, 0.06f, 0.05f});
    Tube(seat_,
         {{middle_, 0.3f, deep_ - 0.1f}, {out, 0.5f, deep_ - 0.2f}, {middle_, top_ - 0.02f, deep_ - 0.3f}},
         {0.065f, 0.045f, 0.045f});
    Cushion(seat_, kTint, {middle_ - 0.07f, top_, -0.26f}, {middle_ + 0.07f, top_ + 0.08f, 0.18f}, 0.035f);
  }

  Shape& seat_;
  const float side_, deep_, foot_, top_;
  float left_, right_, middle_;
};

// One at each end, and a small one.
void AddPillows(Shape& sofa, float away, bool lean) {
  // away is how far the outer two are from the middle. Seat stops it 0.25 short of the arms, about
  // half a pillow. The third lies 0.28 further in and a little in front of the right one.
  LayPillow(sofa, kYellow, {0.5f, 0.5f, 0.24f}, {-away, 0.78f, 0}, {-20, 14, 8}, lean, kCream);
  LayPillow(sofa, kCream, {0.54f, 0.54f, 0.24f}, {away, 0.8f, -0.04f}, {-18, -12, -6}, lean);
  LayPillow(sofa, kCoral, {0.44f, 0.42f, 0.22f}, {away - 0.28f, 0.74f, 0.1f}, {-24, -6, 10}, lean, kCream);
}

// Over the right arm.
void AddBlanket(Shape& sofa, float half, const SeatShape& size) {
  // Both pieces wrap the arm, larger by thick in x and upwards, and the stripe's 0.016 lifts it
  // out of the blanket's 0.012. The rounding starts from the 0.085 of a Soft seat's arm, so the
  // cloth follows its edges; Seat adds a blanket to that kind alone.
  for (const auto& [color, back, front, thick] :
       {std::tuple{kCream, -0.12f, 0.36f, 0.012f}, {kCoral, 0.18f, 0.27f, 0.016f}})
    Cushion(sofa, color, {half - size.arm - thick, 0.3f - thick, back},
            {half + thick, size.armTop + thick, front}, 0.085f + thick);
}

}  // namespace

Shape Upholstered(const Shape& piece) {
  // Put to use on a copy, but a piece that came through here twice would have its cloth scaled
  // twice, 2.89 times in all. So this is the last step for a finished piece.
  constexpr float finer = 1.7f;
  Shape smooth = Smooth(piece);
  for (Part& part : smooth.parts)
    for (Vertex& corner : part.corners)
      if (part.material == kTint) corner.uv = corner.uv * finer;
  return smooth;
}

Shape Seat(float width, int places, const Craft& craft) {
  const SeatShape size = ShapeOf(craft.seat);
  // room is what one place gets between the arms: a width of 2, arms of 0.26 and two places give
  // 0.74 each.
  const float half = width / 2, deep = 0.55f, room = 2 * (half - size.arm) / float(places);
  Shape seat;
  Legs(seat, craft.legs, half - 0.1f, deep - 0.1f, size.foot, 0.11f);
  const bool isOfWood = craft.seat == Craft::Seat::Platform || craft.seat == Craft::Seat::Wooden ||
                        craft.seat == Craft::Seat::Logs || craft.seat == Craft::Seat::Carved;
  seat.Of(isOfWood ? kOak : kTint)
      .SoftBox({-half + 0.03f, size.foot - 0.02f, -deep}, {half - 0.03f, 0.36f, deep - 0.05f}, 0.04f);
  if (craft.crest == Craft::Crest::Flat) {
    Cushion(seat, kTint, {-half + 0.06f, 0.3f, -deep}, {half - 0.06f, size.back, -deep + 0.28f}, 0.09f);
  } else {
    const float above = places == 1 ? 0.3f : 0.22f;
    seat.Of(kTint).SoftBox({-half + 0.08f, 0.3f, -deep + 0.06f},
                           {half - 0.08f, size.back - 0.06f, -deep + 0.3f}, 0.06f);
    AddBackrest(seat, {half - 0.05f, size.foot, size.back + above, -deep + 0.005f}, craft);
  }
  for (float side : {-1.f, 1.f}) Arm(seat, size, side, half, deep).Add(craft.seat);
  for (int i = 0; i < places; ++i) {
    const float middle = -half + size.arm + room * (float(i) + 0.5f);
    // Turned by -90, its front looks up and the 0.88 becomes depth. The thickness of 0.2 around
    // 0.46 begins at 0.36, exactly where the base ends, and taking 0.02 off room leaves a gap to
    // the next cushion.
    LayCushion(seat, kTint, {room - 0.02f, 0.88f, 0.2f}, {middle, 0.46f, 0.13f}, {-90, 0, 0}, 0.07f,
               {.piping = kCream, .puff = 0.035f});
    // Before it is tilted it reaches from 0.53, just below the seat cushion's 0.56, to 0.01 above
    // the back. A back of 1.02 gives a height of 0.5 around 0.78.
    LayCushion(seat, kTint, {room - 0.04f, size.back - 0.52f, 0.2f},
               {middle, (size.back + 0.54f) / 2, -deep + 0.36f}, {-12, 0, 0}, 0.075f,
               {.piping = kCream, .hasButton = true, .puff = 0.045f});
  }
  if (places == 1)
    LayPillow(seat, kYellow, {0.5f, 0.5f, 0.24f}, {0.05f, 0.78f, 0}, {-20, 14, 8}, false, kCream);
  else
    AddPillows(seat, half - size.arm - 0.25f, craft.crest != Craft::Crest::Flat);
  if (places > 1 && craft.seat == Craft::Seat::Soft && craft.crest == Craft::Crest::Flat)
    AddBlanket(seat, half, size);
  return Upholstered(seat);
}

void AddPad(Shape& shape, std::string_view color, std::string_view piping, const Vector3& min,
            const Vector3& max) {
  // The cushion is made with its front to +z and turned up afterwards, so y and z of the size
  // change places and the pad's height becomes its thickness. The front puffs up 0.03 above max.
  // It is smoothed here, so callers needn't do it.
  const Vector3 size = max - min;
  constexpr float round = 0.04f;
  Shape pad;
  LayCushion(pad, color, {size.x, size.z, size.y}, (min + max) / 2, {-90, 0, 0}, round,
             {.piping = piping, .puff = 0.03f});
  shape.Add(Smooth(pad));
}

namespace {

// Cloth, pillows, posts and frame all go by these. The head is at the negative end of z and the
// foot at the positive one.
constexpr float kBedHalf = 1.05f, kBedHead = -1.32f, kBedFoot = 1.3f;

// What a style covers its beds with.
Patches CoverOf(Craft::Crest crest) {
  constexpr int across = 12;                                                           // as many patches
  // Counts from the nearer side: columns 0 to 6 give 0, 1, 1, 2, 2, 3 and 3, and 11 gives 0 again.
  // Being static, it needs no capture, and only lambdas without one turn into the plain function
  // pointer that Patches is.
  static constexpr auto Pair = [](int x) { return std::min(x + 1, across - x) / 2; };  // from both sides
  switch (crest) {
    case Craft::Crest::Shell:  // as sails and deck chairs have them
      return [](int x, int) { return Pair(x) % 2 ? kCream : kTint; };
    case Craft::Crest::Wings:
      return [](int x, int) { return x == 2 || x == 9 ? kCoral : x == 3 || x == 8 ? kYellow : kTint; };
    case Craft::Crest::Gable:  // sewn from old dresses
      return [](int x, int z) {
        constexpr std::array<std::string_view, 4> cloth = {kTint, kCoral, kCream, kTeal};
        // The 4 keeps the sum from going negative on the hanging side, where x starts at -3.
        // Cloths come in patches of two by two, and the 3 shifts them from one row of patches to
        // the next: x = 0 has kCream at z = 0 and kCoral at z = 2.
        return cloth[size_t((x + 4) / 2 + 3 * (z / 2)) % cloth.size()];
      };
    case Craft::Crest::Logs:
      return [](int x, int z) { return (x + 4) / 2 % 2 && z / 2 % 2 ? kCream : kTint; };
    case Craft::Crest::Torii:
      return [](int x, int) { return x > 3 && x < 8 ? (x == 4 || x == 7 ? kCream : kCoral) : kTint; };
    case Craft::Crest::Round:  // half in another colour
      return [](int, int z) { return z > 6 ? kTeal : z == 6 ? kCream : kTint; };
    case Craft::Crest::Flat:
      return [](int, int z) { return z == 8 || z == 9 ? kCoral : z > 9 ? kCream : kTint; };
    case Craft::Crest::Swan:  // with a broad pale rim
      return [](int x, int z) {
        return x < 1 || x > 10 || z > 10 ? kCream : x == 1 || x == 10 || z == 10 ? kCoral : kTint;
      };
    case Craft::Crest::Slats:
      return [](int x, int z) { return Pair(x) == 2 || z / 2 == 4 ? kYellow : kTint; };
    case Craft::Crest::Arches:
      return [](int x, int) { return Pair(x) == 1 ? kCoral : x == 3 || x == 8 ? kYellow : kTint; };
    case Craft::Crest::Wave:
      return [](int, int z) { return z > 7 ? kCream : kTint; };
    default:
      return nullptr;
  }
}

// Across the foot, with fringes.
void AddThrow(Shape& bed) {
  constexpr float from = 0.46f, to = 1.02f, edge = 0.09f;
  // The quilt puffs up to 0.11, so a throw at 0.118 lies just clear of it, and the stripes at
  // 0.126 clear the throw in turn.
  LayCover(bed, kCoral, {kBedHalf, from, to, 0.118f});
  for (float line : {from + edge, to - 2 * edge})
    LayCover(bed, kYellow, {kBedHalf, line, line + edge, 0.126f});
  for (float side : {-1.f, 1.f})
    for (float z = from + 0.03f; z < to; z += 0.14f)
      bed.Of(kCream).Box({side * (kBedHalf + 0.11f) - 0.012f, 0.24f, z},
                         {side * (kBedHalf + 0.11f) + 0.012f, 0.35f, z + 0.04f});
}

void AddBedPillows(Shape& bed, const Craft& craft) {
  for (float side : {-0.52f, 0.52f}) {
    LayPillow(bed, kLinen, {0.98f, 0.66f, 0.36f}, {side, 0.88f, kBedHead + 0.3f}, {-30, 0, 0});
    LayPillow(bed, kTint, {0.8f, 0.54f, 0.32f}, {side * 0.96f, 0.88f, kBedHead + 0.52f}, {-38, side * 8, 0},
              true);
  }
  if (!craft.modern) {
    LayPillow(bed, kCoral, {0.52f, 0.44f, 0.28f}, {0.04f, 0.9f, kBedHead + 0.72f}, {-44, 6, 4}, true);
    return;
  }
  Shape roll;  // as long as both
  roll.Of(kCoral).Lathe(
      {0, -0.55f, 0}, {{0, 0}, {0.1f, 0.01f}, {0.13f, 0.05f}, {0.13f, 1.05f}, {0.1f, 1.09f}, {0, 1.1f}}, 12);
  bed.Add(roll, {0, 0.92f, kBedHead + 0.78f}, {0, 0, 90});
}

// Four slender posts carry a frame with a cloth around it; curtains are tied to those at the head.
void AddCanopy(Shape& bed) {
  constexpr float x = kBedHalf + 0.08f, back = kBedHead + 0.04f, front = kBedFoot - 0.02f, high = 2.1f,
                  falls = 0.27f, out = 0.04f;
  for (const float side : {-x, x})
    for (const float z : {back, front}) {
      bed.Of(kOak).Lathe({side, 0, z},
                         {{0.075f, 0}, {0.06f, 0.7f}, {0.09f, 0.78f}, {0.055f, 0.88f}, {0.05f, high}}, 8);
      bed.Of(kBrass).Ball({side, high + 0.08f, z}, {0.085f, 0.095f, 0.085f}, 8);
    }
  for (const float side : {-x, x}) {
    bed.Of(kOak).Beam({side, high, back}, {side, high, front}, 0.085f, 0.085f);
    // The curtain is narrowest, 0.055, at a height of 1. The tie goes around that place from 0.97
    // to 1.03 with a slightly larger radius.
    bed.Of(kCream).Lathe({side * 0.97f, 0.5f, back + 0.1f},
                         {{0.15f, 0}, {0.1f, 0.3f}, {0.055f, 0.5f}, {0.1f, 0.8f}, {0.14f, high - 0.5f}}, 8);
    bed.Of(kCoral).Lathe({side * 0.97f, 0.97f, back + 0.1f}, {{0.066f, 0}, {0.07f, 0.06f}}, 8);
  }
  for (const float z : {back, front}) bed.Of(kOak).Beam({-x, high, z}, {x, high, z}, 0.085f, 0.085f);
  // In scallops, seen from both sides.
  auto Hang = [&](const Vector3& from, const Vector3& to, int scallops) {
    const Vector3 step = (to - from) / float(scallops), away = Vector3::Up().Cross(step).Normalized();
    for (int i = 0; i < scallops; ++i) {
      const Vector3 start = from + step * float(i);
      // One scallop's outline runs along the beam and back in an arc. It hangs down 0.15 at its
      // ends and 0.27 in the middle.
      std::vector<Vector3> cloth{start, start + step};
      for (int bend = 0; bend <= 4; ++bend)
        cloth.push_back(start + step * (1 - float(bend) / 4) -
                        Vector3{0, falls * (0.55f + 0.45f * std::sin(0.7854f * float(bend))), 0});
      // Two sheets 0.016 apart face opposite ways, so the cloth shows from both sides and they
      // don't flicker through each other.
      for (const float face : {-1.f, 1.f}) {
        std::vector<Vector3> side;
        for (const Vector3& corner : cloth) side.push_back(corner + away * (face * 0.008f));
        FaceToward(bed.Of(i % 2 ? kCream : kTint), side, away * face);
      }
    }
  };
  for (const float side : {-1.f, 1.f})
    Hang({side * (x + out), high, back}, {side * (x + out), high, front}, 5);
  Hang({-x, high, front + out}, {x, high, front + out}, 5);
}

// The outline of a house around whoever sleeps there.
void AddHouseFrame(Shape& bed) {
  constexpr float x = kBedHalf + 0.1f, back = kBedHead + 0.04f, front = kBedFoot, eave = 1.5f, ridge = 2.1f,
                  thick = 0.115f;
  bed.Of(kOak);
  for (const float z : {back, front})
    for (const float side : {-x, x}) {
      bed.Box({side - thick / 2, 0, z - thick / 2}, {side + thick / 2, eave, z + thick / 2});
      bed.Beam({side * 1.06f, eave - 0.04f, z}, {0, ridge, z}, thick, thick);
    }
  for (const float side : {-x, x}) bed.Beam({side, eave, back}, {side, eave, front}, thick, thick);
  bed.Beam({0, ridge, back - 0.05f}, {0, ridge, front + 0.05f}, thick, thick);
}

}  // namespace

Shape Bed(const Craft& craft) {
  constexpr float half = kBedHalf, head = kBedHead, foot = kBedFoot;
  const bool isCanopy = craft.crest == Craft::Crest::Swan, isHouse = craft.crest == Craft::Crest::Gable;
  Shape bed;
  // One knows the style by what rises above the pillows, and still sees the window.
  AddBackrest(bed, {half + 0.12f, 0.12f, isHouse ? 1.2f : 1.5f, head - 0.01f, 0.1f}, craft);
  if (isCanopy) AddCanopy(bed);
  if (isHouse) AddHouseFrame(bed);
  if (craft.seat == Craft::Seat::Platform) {
    bed.Of(kOak).SoftBox({-half - 0.2f, 0.12f, head}, {half + 0.2f, 0.3f, foot + 0.05f}, 0.03f);
    bed.Box({-half + 0.1f, 0, head + 0.1f}, {half - 0.1f, 0.14f, foot - 0.15f});
  } else {
    // Canopy and house stand on posts of their own, which reach the floor.
    if (!isCanopy && !isHouse) Legs(bed, craft.legs, half - 0.06f, foot - 0.1f, 0.2f, 0.14f);
    bed.Of(kOak).SoftBox({-half - 0.04f, 0.18f, head + 0.05f}, {half + 0.04f, 0.38f, foot}, 0.03f);
  }
  if ((!craft.modern || craft.legs == Craft::Legs::Steel) && !isHouse)
    AddBackrest(bed, {half + 0.1f, 0.18f, 0.74f, foot - 0.05f, 0.08f, false}, craft);
  bed.Of(kCream).SoftBox({-half + 0.01f, 0.32f, head + 0.1f}, {half - 0.01f, 0.62f, foot - 0.2f}, 0.07f);
  const Patches patches = CoverOf(craft.crest);
  // It starts at -0.52, beneath the linen that lies from -0.76 to -0.42. Where the style has no
  // patches it stays in one colour, and a throw is laid across it instead.
  LayCover(bed, kTint, {half, -0.52f, foot - 0.04f, 0, 0.11f, true, patches});
  // Turned back below the pillows, and a throw across the foot.
  Cushion(bed, kLinen, {-half - 0.06f, 0.42f, -0.76f}, {half + 0.06f, 0.8f, -0.42f}, 0.12f);
  if (!patches) AddThrow(bed);
  AddBedPillows(bed, craft);
  return Upholstered(bed);
}

}  // namespace content::furniture
