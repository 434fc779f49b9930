#include "contentbuilder/art/Upholstery.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Joinery.h"
#include "contentbuilder/art/Models.h"

namespace content {
namespace {

constexpr std::string_view kLinen = "#FFFDF8", kWeave = "#F1E3C9", kStraw = "#E3D3A4";

// A soft box whose edges are round from near, too.
void Cushion(Shape& shape, std::string_view color, const Vector3& min, const Vector3& max, float round) {
  const Vector3 middle = (min + max) / 2, half = (max - min) / 2;
  round = std::min({round, half.x * 0.8f, half.y * 0.8f, half.z * 0.8f});
  const Vector3 inner = half - Vector3::One() * round;
  // Steps of -3, -1, 1 and 3 lead from one side of the box over the edges of its flat parts to the other.
  auto Away = [](float step, float most, float flat) {
    return step / std::abs(step) * (std::abs(step) > 1 ? most : flat);
  };
  auto At = [&](const Vector3& step) {
    const Vector3 flat{Away(step.x, inner.x, inner.x), Away(step.y, inner.y, inner.y),
                       Away(step.z, inner.z, inner.z)},
        edge{Away(step.x, half.x, inner.x), Away(step.y, half.y, inner.y), Away(step.z, half.z, inner.z)};
    return middle + flat + (edge - flat).Normalized() * round;
  };
  shape.Of(color);
  for (int axis = 0; axis < 3; ++axis) {
    auto Corner = [&](float side, float i, float j) {
      return At(axis == 0 ? Vector3{side, i, j} : axis == 1 ? Vector3{j, side, i} : Vector3{i, j, side});
    };
    for (float side : {-3.f, 3.f})
      for (float i : {-3.f, -1.f, 1.f})
        for (float j : {-3.f, -1.f, 1.f}) {
          const Vector3 a = Corner(side, i, j), c = Corner(side, i + 2, j + 2);
          FaceToward(shape, {a, Corner(side, i + 2, j), c, Corner(side, i, j + 2)}, (a + c) / 2 - middle);
        }
  }
}

void LayCushion(Shape& shape, std::string_view color, const Vector3& size, const Vector3& at,
                const Vector3& turn, float round) {
  Shape cushion;
  Cushion(cushion, color, size * -0.5f, size * 0.5f, round);
  shape.Add(cushion, engine::Placement(at, engine::Quaternion::FromEuler(turn), Vector3::One()));
}

// Thick in the middle, thin along its seam, and with four pointed corners.
void LayPillow(Shape& shape, std::string_view color, const Vector3& size, const Vector3& at,
               const Vector3& turn, bool leans = false) {
  constexpr int cells = 5;
  constexpr float pinch = 0.1f, seam = 0.08f;
  auto At = [&](int column, int row, float side) {
    const float x = std::sin(1.5708f * (2 * float(column) / cells - 1)),
                y = std::sin(1.5708f * (2 * float(row) / cells - 1)),
                thick = std::sqrt((1 - x * x * x * x) * (1 - y * y * y * y));
    return Vector3{x * (1 - pinch * (1 - y * y)) * size.x / 2, y * (1 - pinch * (1 - x * x)) * size.y / 2,
                   side * std::max(thick, seam) * size.z / 2};
  };
  Shape pillow;
  pillow.Of(color);
  for (float side : {1.f, -1.f}) {
    if (leans && side < 0) break;  // nobody sees its back
    for (int column = 0; column < cells; ++column)
      for (int row = 0; row < cells; ++row)
        FaceToward(pillow,
                   {At(column, row, side), At(column + 1, row, side), At(column + 1, row + 1, side),
                    At(column, row + 1, side)},
                   {0, 0, side});
  }
  shape.Add(pillow, engine::Placement(at, engine::Quaternion::FromEuler(turn), Vector3::One()));
}

// Something soft that lies across a bed and hangs down at both sides.
struct Cover {
  float half, back, front;  // of the bed, and from where to where along it
  float above = 0;          // other covers
  float puff = 0;           // between its seams
  bool hangsOverFoot = false;
};

void LayCover(Shape& shape, std::string_view color, const Cover& cover) {
  constexpr float top = 0.7f, hem = 0.34f, reach = 0.075f, round = 0.1f, fold = 0.028f;
  constexpr int across = 12, beside = 3, quilt = 3;  // steps on the bed, down from it, and between seams
  const int along = std::max(1, int((cover.front - cover.back) / 0.145f));
  auto At = [&](int column, int row) {
    const float z = engine::Lerp(cover.back, cover.front, float(row) / float(along));
    const int aside = std::max(beside - column, column - beside - across);
    const float side = column < beside + across / 2 ? -1.f : 1.f;
    Vector3 at{0, top + cover.above, z};
    if (aside <= 0) {
      at.x = (2 * float(column - beside) / across - 1) * (cover.half - round + reach);
      if ((column - beside) % quilt && row % quilt) at.y += cover.puff;
    } else {
      const float down = float(aside) / beside, turn = std::min(down * 2, 1.f) * 1.5708f;
      at.x = side * (cover.half - round + reach + round * std::sin(turn) + cover.above / 3 +
                     fold * down * std::sin(z * 15));
      at.y -= round * (1 - std::cos(turn)) + std::max(down - 0.5f, 0.f) * 2 * (top - round - hem);
    }
    if (aside >= 0) at.y -= 0.85f * cover.above;  // the quilt below it is seamed there
    if (cover.hangsOverFoot && row == along) at.y = std::min(at.y, 0.44f);
    if (cover.hangsOverFoot && row == along - 1) at.y -= 0.03f;
    return at;
  };
  const Vector3 middle{0, 0.2f, (cover.back + cover.front) / 2};
  shape.Of(color);
  for (int column = 0; column < across + 2 * beside; ++column)
    for (int row = 0; row < along; ++row) {
      const Vector3 a = At(column, row), c = At(column + 1, row + 1);
      FaceToward(
          shape, {a, At(column + 1, row), c, At(column, row + 1)},
          Vector3{((a + c) / 2 - middle).x, 0.8f, row + 1 == along && cover.hangsOverFoot ? 2.f : 0.f});
    }
}

// A roll of cloth, lying from front to back or from left to right.
void Roll(Shape& shape, const Vector3& middle, float radius, float length, bool across) {
  Shape roll;
  roll.Of(kTint).Lathe({0, -length / 2, 0},
                       std::array<Vector2, 4>{{{0, 0}, {radius, 0}, {radius, length}, {0, length}}}, 12);
  const Vector3 turn = across ? Vector3{0, 0, 90} : Vector3{90, 0, 0};
  shape.Add(roll, engine::Placement(middle, engine::Quaternion::FromEuler(turn), Vector3::One()));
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
    default:
      return {0.12f, 0.26f, 0.72f, 1.02f};
  }
}

void Arm(Shape& seat, Craft::Seat kind, const SeatShape& size, float side, float half, float deep) {
  const float outer = side * half, inner = side * (half - size.arm), left = std::min(outer, inner),
              right = std::max(outer, inner), middle = (left + right) / 2;
  if (kind == Craft::Seat::Platform) return Roll(seat, {middle, 0.5f, 0.05f}, 0.13f, 0.9f, false);
  if (kind == Craft::Seat::Wooden) {
    seat.Of(kOak).SoftBox({left, size.armTop - 0.07f, -deep}, {right, size.armTop, deep}, 0.025f);
    for (float z : {-0.36f, -0.12f, 0.12f, 0.36f})
      seat.Box({middle - 0.03f, size.foot, z - 0.03f}, {middle + 0.03f, size.armTop - 0.05f, z + 0.03f});
    return;
  }
  const float soft = kind == Craft::Seat::Boxy ? 0.035f : 0.085f;
  Cushion(seat, kTint, {left, size.foot, -deep + 0.02f}, {right, size.armTop, deep - 0.02f}, soft);
  if (kind == Craft::Seat::Rolled)
    Roll(seat, {middle + side * 0.02f, size.armTop, 0}, 0.15f, 2 * deep - 0.08f, false);
}

// So low that one still sees the window above it.
void Headboard(Shape& bed, Craft::Head head, std::string_view color, float half, float at) {
  if (head == Craft::Head::Panel)
    return bed.Of(kTint).SoftBox({-half - 0.12f, 0.1f, at - 0.04f}, {half + 0.12f, 1.08f, at + 0.14f}, 0.06f);
  if (head == Craft::Head::Low)
    return bed.Of(kOak).SoftBox({-half - 0.2f, 0.1f, at - 0.02f}, {half + 0.2f, 0.84f, at + 0.08f}, 0.03f);
  if (head == Craft::Head::Arch) {
    for (float inset : {0.f, 0.12f}) {
      std::vector<Vector2> arch{{-half - 0.08f + inset, 0.2f}, {half + 0.08f - inset, 0.2f}};
      for (int i = 0; i <= 10; ++i) {
        const float angle = float(i) * 0.314159f;
        arch.emplace_back((half + 0.08f - inset) * std::cos(angle),
                          0.82f + (0.42f - inset) * std::sin(angle));
      }
      bed.Of(inset > 0 ? kTint : kOak).Prism(arch, at - 0.02f, at + 0.08f + inset / 3);
    }
    return;
  }
  if (head == Craft::Head::Bars) {
    bed.Of(color).SoftBox({-half - 0.08f, 0.99f, at}, {half + 0.08f, 1.1f, at + 0.1f}, 0.03f);
    for (int bar = 0; bar < 9; ++bar) {
      const float x = half * (float(bar) / 4 - 1);
      bed.Box({x - 0.035f, 0.2f, at + 0.02f}, {x + 0.035f, 1.01f, at + 0.08f});
    }
    return;
  }
  bed.Of(kOak).SoftBox({-half - 0.06f, 0.2f, at}, {half + 0.06f, 1.05f, at + 0.1f}, 0.04f);
  for (float side : {-half - 0.04f, half + 0.04f}) {
    bed.SoftBox({side - 0.07f, 0, at - 0.01f}, {side + 0.07f, 1.18f, at + 0.12f}, 0.04f);
    bed.Ball({side, 1.24f, at + 0.055f}, {0.08f, 0.08f, 0.08f}, 6);
  }
}

}  // namespace

Shape Seat(float width, int places, const Craft& craft) {
  const SeatShape size = ShapeOf(craft.seat);
  const float half = width / 2, deep = 0.55f, room = 2 * (half - size.arm) / float(places);
  Shape seat;
  Legs(seat, craft.legs, half - 0.1f, deep - 0.1f, size.foot, 0.11f);
  const bool isPlatform = craft.seat == Craft::Seat::Platform;
  seat.Of(isPlatform || craft.seat == Craft::Seat::Wooden ? kOak : kTint)
      .SoftBox({-half + 0.03f, size.foot - 0.02f, -deep}, {half - 0.03f, 0.36f, deep - 0.05f}, 0.04f);
  Cushion(seat, kTint, {-half + 0.06f, 0.3f, -deep}, {half - 0.06f, size.back, -deep + 0.28f}, 0.09f);
  if (craft.seat == Craft::Seat::Rolled)
    Roll(seat, {0, size.back - 0.02f, -deep + 0.15f}, 0.13f, width - 0.2f, true);
  for (float side : {-1.f, 1.f}) Arm(seat, craft.seat, size, side, half, deep);
  for (int i = 0; i < places; ++i) {
    const float left = -half + size.arm + room * float(i);
    Cushion(seat, kTint, {left + 0.01f, 0.36f, -deep + 0.24f}, {left + room - 0.01f, 0.56f, deep + 0.02f},
            0.07f);
    LayCushion(seat, kTint, {room - 0.04f, size.back - 0.52f, 0.2f},
               {left + room / 2, (size.back + 0.54f) / 2, -deep + 0.36f}, {-12, 0, 0}, 0.075f);
  }
  const float pillow = half - size.arm - 0.25f;
  LayCushion(seat, kYellow, {0.42f, 0.42f, 0.15f}, {places > 1 ? -pillow : 0.05f, 0.76f, -0.02f},
             {-20, 14, 8}, 0.06f);
  if (places == 1) return Smooth(seat);
  LayCushion(seat, kCream, {0.46f, 0.46f, 0.15f}, {pillow, 0.78f, -0.06f}, {-18, -12, -6}, 0.06f);
  LayCushion(seat, kCoral, {0.36f, 0.34f, 0.14f}, {pillow - 0.28f, 0.72f, 0.06f}, {-24, -6, 10}, 0.055f);
  if (craft.seat == Craft::Seat::Soft) {  // a blanket over the arm
    auto Wrap = [&](std::string_view color, float back, float front, float thick) {
      Cushion(seat, color, {half - size.arm - thick, 0.3f - thick, back},
              {half + thick, size.armTop + thick, front}, 0.085f + thick);
    };
    Wrap(kCream, -0.12f, 0.36f, 0.012f);
    Wrap(kCoral, 0.18f, 0.27f, 0.016f);
  }
  return Smooth(seat);
}

Shape Bed(const Craft& craft) {
  constexpr float half = 1.05f, head = -1.32f, foot = 1.3f;
  Shape bed;
  const bool isIron = craft.legs == Craft::Legs::Steel;
  Headboard(bed, craft.head, isIron ? kGunmetal : kOak, half, head);
  if (craft.head == Craft::Head::Low) {
    bed.Of(kOak).SoftBox({-half - 0.2f, 0.12f, head}, {half + 0.2f, 0.3f, foot + 0.05f}, 0.03f);
    bed.Box({-half + 0.1f, 0, head + 0.1f}, {half - 0.1f, 0.14f, foot - 0.15f});
  } else {
    Legs(bed, craft.legs, half - 0.06f, foot - 0.1f, 0.2f, 0.14f);
    bed.Of(kOak).SoftBox({-half - 0.04f, 0.18f, head + 0.05f}, {half + 0.04f, 0.38f, foot}, 0.03f);
  }
  if (isIron) {
    constexpr float top = 0.84f, z = foot + 0.05f;
    for (int bar = 0; bar <= 8; ++bar) {
      const float x = (half + 0.06f) * (float(bar) / 4 - 1), thick = bar % 8 ? 0.022f : 0.04f;
      bed.Of(kGunmetal).Cylinder({x, bar % 8 ? 0.3f : 0, z}, thick, top - (bar % 8 ? 0.3f : 0), 10);
      if (bar % 8 == 0) bed.Of(kBrass).Ball({x, top + 0.05f, z}, {0.07f, 0.07f, 0.07f}, 12);
    }
    for (float y : {0.3f, top - 0.03f})
      bed.Of(kGunmetal).Beam({-half - 0.06f, y, z}, {half + 0.06f, y, z}, 0.05f, 0.05f);
  } else if (!craft.modern)
    bed.Of(kOak).SoftBox({-half - 0.08f, 0.18f, foot - 0.04f}, {half + 0.08f, 0.68f, foot + 0.05f}, 0.035f);
  bed.Of(kCream).SoftBox({-half + 0.01f, 0.32f, head + 0.1f}, {half - 0.01f, 0.62f, foot - 0.2f}, 0.07f);
  LayCover(bed, kTint, {half, -0.52f, foot - 0.04f, 0, 0.11f, true});
  // Turned back below the pillows, and a throw across the foot.
  Cushion(bed, kLinen, {-half - 0.06f, 0.42f, -0.76f}, {half + 0.06f, 0.8f, -0.42f}, 0.12f);
  constexpr float from = 0.46f, to = 1.02f, edge = 0.09f;
  LayCover(bed, kCoral, {half, from, to, 0.118f});
  for (float line : {from + edge, to - 2 * edge}) LayCover(bed, kYellow, {half, line, line + edge, 0.126f});
  for (float side : {-1.f, 1.f})
    for (float z = from + 0.03f; z < to; z += 0.14f)
      bed.Of(kCream).Box({side * (half + 0.11f) - 0.012f, 0.24f, z},
                         {side * (half + 0.11f) + 0.012f, 0.35f, z + 0.04f});
  for (float side : {-0.52f, 0.52f}) {
    LayPillow(bed, kLinen, {0.98f, 0.66f, 0.36f}, {side, 0.88f, head + 0.3f}, {-30, 0, 0});
    LayPillow(bed, kTint, {0.8f, 0.54f, 0.32f}, {side * 0.96f, 0.88f, head + 0.52f}, {-38, side * 8, 0},
              true);
  }
  LayPillow(bed, kCoral, {0.52f, 0.44f, 0.28f}, {0.04f, 0.9f, head + 0.72f}, {-44, 6, 4}, true);
  return Smooth(bed);
}

namespace {

// Each layer lies a little higher than the one before.
class Weaving {
 public:
  Weaving(float width, float depth) : width_(width), depth_(depth) {}

  void Field(std::string_view color, float inset) {
    Rise();
    rug_.Of(color).Box({-width_ / 2 + inset, 0, -depth_ / 2 + inset},
                       {width_ / 2 - inset, height_, depth_ / 2 - inset});
  }
  void Patch(std::string_view color, float left, float right, float back, float front) {
    rug_.Of(color).Box({left, 0, back}, {right, height_ + kLayer, front});
  }
  void Disc(std::string_view color, float radius, const Vector2& at = {}) {
    Rise();
    rug_.Of(color).Lathe({at.x, 0, at.y},
                         std::array<Vector2, 3>{{{radius, 0}, {radius, height_}, {0, height_}}},
                         std::max(28, int(40 * radius)));
  }
  void Diamond(std::string_view color, float wide, float deep, float z) {
    const float y = height_ + 0.003f;
    rug_.Of(color);
    FaceToward(rug_, {{-wide, y, z}, {0, y, z + deep}, {wide, y, z}, {0, y, z - deep}}, Vector3::Up());
  }
  void Fringes(std::string_view color) {
    for (float side : {-1.f, 1.f}) {
      for (float x = -width_ / 2 + 0.04f; x < width_ / 2; x += 0.09f) {
        const float near = side * depth_ / 2, far = side * (depth_ / 2 + 0.07f);
        rug_.Of(color).Box({x, 0, std::min(near, far)}, {x + 0.03f, 0.008f, std::max(near, far)});
      }
    }
  }
  const Shape& Result() const { return rug_; }

 private:
  static constexpr float kLayer = 0.0035f;
  void Rise() { height_ += height_ == 0 ? 0.014f : kLayer; }

  float width_, depth_, height_ = 0;
  Shape rug_;
};

void Rings(Weaving& rug, float radius, bool withPetals) {
  rug.Disc(kTint, radius);
  rug.Disc(kWeave, radius - 0.12f);
  rug.Disc(kTint, radius - 0.2f);
  if (!withPetals) {
    rug.Disc(kWeave, radius / 2);
    return rug.Disc(kTint, radius / 2 - 0.07f);
  }
  for (int petal = 0; petal < 8; ++petal) {
    const float angle = float(petal) * 0.7854f, out = radius * 0.5f;
    rug.Disc(petal % 2 ? kYellow : kWeave, radius * 0.17f, {out * std::cos(angle), out * std::sin(angle)});
  }
  rug.Disc(kCoral, radius * 0.26f);
}

}  // namespace

Shape Rug(float width, float depth, Craft::Rug pattern) {
  Weaving rug(width, depth);
  const float x = width / 2, z = depth / 2;
  const bool isLarge = std::min(width, depth) > 2;
  switch (pattern) {
    case Craft::Rug::Rings:
    case Craft::Rug::Flower:
      if (isLarge) {
        Rings(rug, z * 1.22f, pattern == Craft::Rug::Flower);
        break;
      }
      [[fallthrough]];
    case Craft::Rug::Plain:
      rug.Field(kTint, 0);
      rug.Field(kStraw, isLarge ? 0.2f : 0.08f);
      rug.Field(kTint, isLarge ? 0.3f : 0.13f);
      if (isLarge) rug.Field(kStraw, 0.34f);
      break;
    case Craft::Rug::Stripes:
      rug.Field(kTint, 0);
      if (isLarge) {  // calm between those at both ends
        for (const float at : {-x + 0.16f, x - 0.32f}) rug.Patch(kWeave, at, at + 0.16f, -z, z);
        rug.Patch(kWeave, -x + 0.48f, x - 0.48f, -z, z);
        break;
      }
      for (float at = -x + 0.16f; at < x - 0.1f; at += 0.32f) rug.Patch(kWeave, at, at + 0.16f, -z, z);
      break;
    case Craft::Rug::Checks: {
      rug.Field(kTint, 0);
      const int columns = std::max(2, int(width / 0.4f)), rows = std::max(2, int(depth / 0.4f));
      for (int i = 0; i < columns * rows; ++i) {
        if ((i % columns + i / columns) % 2) continue;
        const float left = -x + 0.06f + (width - 0.12f) * float(i % columns) / float(columns),
                    back = -z + 0.06f + (depth - 0.12f) * float(i / columns) / float(rows);
        rug.Patch(kWeave, left, left + (width - 0.12f) / float(columns), back,
                  back + (depth - 0.12f) / float(rows));
      }
      break;
    }
    case Craft::Rug::Mats: {  // of straw, with cloth along their edges
      rug.Field(kTint, 0);
      const bool isLong = depth > width;
      const float length = std::max(width, depth), step = length / std::max(1.f, std::floor(length));
      for (float at = -length / 2; at < length / 2 - 0.1f; at += step) {
        const float from = at + 0.06f, to = at + step - 0.06f;
        isLong ? rug.Patch(kStraw, -x + 0.06f, x - 0.06f, from, to) : rug.Patch(kStraw, from, to, -z, z);
      }
      break;
    }
    case Craft::Rug::Diamonds: {
      rug.Field(kTint, 0);
      rug.Field(kWeave, isLarge ? 0.2f : 0.1f);
      rug.Field(kTint, isLarge ? 0.28f : 0.15f);
      const int count = std::max(1, int(depth / 0.5f));
      for (int i = 0; i < count; ++i)
        rug.Diamond(kWeave, std::min(0.3f, x - 0.3f), 0.17f,
                    (float(i) + 0.5f) / float(count) * (depth - 0.6f) - z + 0.3f);
      rug.Fringes(kWeave);
      break;
    }
  }
  return rug.Result();
}

}  // namespace content
