// Tables, and what one sits on beside them.
#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/furniture/Crests.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/furniture/Upholstery.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Models.h"

namespace content::furniture {
namespace {

// At both ends of a board one sees its rings, and its edges are worn bright.
void ShowEndGrain(Shape& board) {
  constexpr float fine = 2.5f, dark = 0.8f, bright = 1.2f;
  // Triangles that face along x count as the board's ends, and those that face no axis squarely as
  // its worn edges. The direction comes from the corners' positions, and as just its size is used,
  // their winding doesn't matter. Corners are read in threes, so a part must hold whole triangles.
  for (Part& part : board.parts) {
    if (part.material != kTint) continue;
    for (auto corner = part.corners.begin(); corner != part.corners.end(); corner += 3) {
      const Vector3 side = (corner[2].position - corner[0].position)
                               .Cross(corner[1].position - corner[0].position)
                               .Normalized();
      const bool isEnd = std::abs(side.x) > 0.95f,
                 isEdge = std::max({std::abs(side.x), std::abs(side.y), std::abs(side.z)}) < 0.95f;
      const float light = isEnd ? dark : isEdge ? bright : 1;
      for (auto at = corner; at != corner + 3; ++at) {
        // An end lies in the plane of y and z, so these two coordinates spread the texture over it
        // without stretching.
        if (isEnd) at->uv = Vector2{at->position.y, at->position.z} * (fine / kTextureSpan);
        at->color = at->color * Grey(light);
      }
    }
  }
}

// How far its edge is from the middle, as a share of its half width and depth.
float EdgeAt(Craft::Crest crest, float around, bool isLow) {
  const float x = std::abs(std::cos(around)), z = std::abs(std::sin(around));
  // The distance at which x^power + z^power comes to 1 in this direction. A power of 2 would be a
  // circle; at 45 degrees 4 gives 1.19 and 12 gives 1.34, close to a square's corner at 1.41.
  auto Square = [&](float power) { return std::pow(std::pow(x, power) + std::pow(z, power), -1 / power); };
  switch (crest) {
    case Craft::Crest::Wings:  // three round corners
      // Swings between 0.8 and 1 three times on the way around, with its tips at 30, 150 and 270
      // degrees.
      return isLow ? 0.9f + 0.1f * std::cos(3 * around - 1.5708f) : Square(2.8f);
    case Craft::Crest::Swan:
      return Square(4);
    case Craft::Crest::Shell:  // a surfboard
      return isLow ? 1 / (std::pow(x, 1.3f) + std::pow(z, 2.f)) : Square(5);
    case Craft::Crest::Wave:
      return Square(2.8f) * (0.96f + 0.04f * std::sin(3 * around + 1) + 0.03f * std::cos(5 * around));
    case Craft::Crest::Round:
      return Square(3);
    case Craft::Crest::Torii:
    case Craft::Crest::Pipes:
      return Square(12);
    default:
      return 1;
  }
}

void AddPlate(Shape& table, float width, float depth, float height, const Craft& craft) {
  constexpr int sides = 32;
  constexpr std::array<Vector2, 4> rim = {{{0.96f, -0.09f}, {1, -0.06f}, {1, -0.025f}, {0.97f, 0}}};
  // i wraps around, so the last segment ends exactly where the first began. p.x scales the outline
  // and p.y is measured from the table's height: the underside is 0.09 below it and a little
  // narrower.
  auto At = [&](int i, const Vector2& p) {
    const float around = 6.2832f * (float(i % sides) + 0.5f) / sides,
                out = EdgeAt(craft.crest, around, height < 0.6f) * p.x;
    return Vector3{out * std::cos(around) * width / 2, height + p.y, out * std::sin(around) * depth / 2};
  };
  table.Of(kTint);
  for (int i = 0; i < sides; ++i) {
    // Underside and top are fans around the middle. The 0.04 tells them apart: -0.09 becomes -0.05
    // and faces down, 0 becomes 0.04 and faces up.
    for (const Vector2& ring : {rim.front(), rim.back()})
      FaceToward(table, {{0, height + ring.y, 0}, At(i, ring), At(i + 1, ring)}, {0, ring.y + 0.04f, 0});
    for (size_t ring = 1; ring < rim.size(); ++ring)
      FaceToward(table,
                 {At(i, rim[ring - 1]), At(i + 1, rim[ring - 1]), At(i + 1, rim[ring]), At(i, rim[ring])},
                 At(i, rim[1]) * Vector3{1, 0, 1} + Vector3{0, ring == 3 ? 0.5f : 0, 0});
  }
}

// What carries the plate: between its legs, or in their place.
class TableFrame {
 public:
  TableFrame(Shape& table, float x, float z, float height)
      : table_(table), x_(x), z_(z), height_(height), isLow_(height < 0.6f) {}

  // Cases that return carry the top on their own. Those that break get legs from AddLegs too, as
  // Slats do beside their bars. The oak set here serves the helpers that choose no colour
  // themselves, such as AddTrestles and AddGates.
  void Add(const Craft& craft) {
    table_.Of(kOak);
    switch (craft.crest) {
      case Craft::Crest::Flat:
        if (craft.legs == Craft::Legs::Base) return table_.Cylinder({}, x_ * 0.5f, height_, 16);
        break;
      case Craft::Crest::Gable:
        return AddTrestles();
      case Craft::Crest::Arches:
        return AddGates();
      case Craft::Crest::Fan:
        return AddBasket();
      case Craft::Crest::Wave:
        return AddStones();
      case Craft::Crest::Torii:
        return AddPaperBox();
      case Craft::Crest::Slats:
        AddSlats();
        break;
      case Craft::Crest::Pipes:
        if (isLow_) return AddCart();
        break;
      default:
        break;
    }
    AddLegs(craft);
  }

 private:
  std::array<float, 2> Ends() const { return {-x_ * 0.8f, x_ * 0.8f}; }

  // Two crosses and a beam.
  void AddTrestles() {
    // The beams of a cross swap sides between foot and top and meet at z = 0, a little above half
    // height, near the long beam. Their lower ends start at 0.04, inside the foot bar.
    for (const float side : Ends()) {
      for (const float way : {-1.f, 1.f})
        table_.Beam({side, 0.04f, way * z_ * 0.8f}, {side, height_, -way * z_ * 0.7f}, 0.11f, 0.11f);
      table_.SoftBox({side - 0.07f, 0, -z_ * 0.9f}, {side + 0.07f, 0.07f, z_ * 0.9f}, 0.015f);
    }
    table_.Beam({-x_ * 0.8f, height_ * 0.5f, 0}, {x_ * 0.8f, height_ * 0.5f, 0}, 0.1f, 0.1f);
  }

  // Two boards, each with a gate.
  void AddGates() {
    for (const float side : Ends()) {
      for (const float way : {-1.f, 1.f}) {
        table_.SoftBox({side - 0.06f, 0, way > 0 ? z_ * 0.45f : -z_ * 0.85f},
                       {side + 0.06f, height_, way > 0 ? z_ * 0.85f : -z_ * 0.45f}, 0.02f);
        table_.Beam({side, height_ * 0.6f, way * z_ * 0.5f}, {side, height_ - 0.04f, way * z_ * 0.12f}, 0.1f,
                    0.1f);
      }
      table_.Box({side - 0.05f, height_ - 0.1f, -z_ * 0.8f}, {side + 0.05f, height_, z_ * 0.8f});
    }
  }

  void AddSlats() {
    for (const float side : Ends()) {
      // Five bars, centred from -0.6 to 0.6 of z_. They start at 0.1, inside the rail that spans
      // 0.06 to 0.15.
      for (int bar = -2; bar <= 2; ++bar)
        table_.Box({side - 0.035f, 0.1f, 0.3f * z_ * float(bar) - 0.04f},
                   {side + 0.035f, height_, 0.3f * z_ * float(bar) + 0.04f});
      table_.SoftBox({side - 0.06f, 0.06f, -z_ * 0.8f}, {side + 0.06f, 0.15f, z_ * 0.8f}, 0.015f);
    }
  }

  // With a waist, around which it has a ribbon.
  void AddBasket() {
    // Both outlines go by x_ alone, so the basket is round whatever the depth. The ribbon spans
    // 0.42 to 0.58 of the height and bulges to 0.4 of x_, where the waist has 0.34.
    const float wide = x_ * 0.62f;
    table_.Of("#E3B777").Lathe(
        {},
        {{wide, 0}, {wide, 0.05f}, {x_ * 0.34f, height_ * 0.5f}, {wide, height_ - 0.05f}, {wide, height_}},
        18);
    table_.Of(kCoral).Lathe({0, height_ * 0.42f, 0},
                            {{x_ * 0.38f, 0}, {x_ * 0.4f, height_ * 0.08f}, {x_ * 0.38f, height_ * 0.16f}},
                            18);
  }

  // A pile of them.
  void AddStones() {
    // Each stone is 0.4 of the height tall and begins before the one under it ends: 0 to 0.4, 0.36
    // to 0.76 and 0.7 to 1.1. The last rises past height_ into the table's top. Sideways they
    // shift by -0.054, 0 and 0.051 of x_, so the pile leans.
    for (const auto& [wide, low, color] :
         {std::tuple{0.66f, 0.f, "#B9A48A"}, {0.54f, 0.36f, "#CDBB9F"}, {0.44f, 0.7f, "#A8957D"}})
      table_.Of(color).Ball({(low - 0.36f) * 0.15f * x_, height_ * (low + 0.2f), 0},
                            {x_ * wide, height_ * 0.2f, z_ * wide}, 14);
  }

  void AddPaperBox() {
    table_.Of(kCream).Box({-x_ * 0.6f, 0.05f, -z_ * 0.6f}, {x_ * 0.6f, height_, z_ * 0.6f});
    table_.Of(kOak).SoftBox({-x_ * 0.7f, 0, -z_ * 0.7f}, {x_ * 0.7f, 0.07f, z_ * 0.7f}, 0.015f);
    for (int i = -2; i <= 2; ++i)
      for (const float side : {-1.f, 1.f}) {
        const float at = 0.29f * float(i);
        table_.Box({at * x_ - 0.025f, 0.05f, side * z_ * 0.61f - 0.02f},
                   {at * x_ + 0.025f, height_, side * z_ * 0.61f + 0.02f});
        table_.Box({side * x_ * 0.61f - 0.02f, 0.05f, at * z_ - 0.025f},
                   {side * x_ * 0.61f + 0.02f, height_, at * z_ + 0.025f});
      }
  }

  void AddCart() {
    table_.Of(kGunmetal).Box({-x_ * 0.86f, height_ - 0.1f, -z_ * 0.86f}, {x_ * 0.86f, height_, z_ * 0.86f});
    table_.Of(kOak).SoftBox({-x_ * 0.8f, height_ * 0.5f - 0.03f, -z_ * 0.8f},
                            {x_ * 0.8f, height_ * 0.5f + 0.03f, z_ * 0.8f}, 0.015f);
    for (const float side : {-x_ * 0.7f, x_ * 0.7f})
      for (const float end : {-z_ * 0.7f, z_ * 0.7f})
        table_.Of(kGunmetal).Box({side - 0.03f, 0.16f, end - 0.03f}, {side + 0.03f, height_, end + 0.03f});
    Wheels(table_, x_ * 0.7f, z_ * 0.7f, 0.21f);
  }

  // Round tables hide no boards between them.
  void AddLegs(const Craft& craft) {
    const bool isRound = craft.crest == Craft::Crest::Wings || craft.crest == Craft::Crest::Round ||
                         (craft.crest == Craft::Crest::Shell && isLow_) ||
                         (craft.crest == Craft::Crest::Flat && craft.modern);
    // Under a curved top the legs move in with its size, by 0.23 for halves of 0.55. With the
    // fixed 0.14 they would stand 0.58 from the middle, outside a circle of 0.55.
    const float in = isRound ? 0.42f * std::min(x_, z_) : 0.14f;
    // Base has no legs of its own here and is given posts; together with Flat it has already
    // become a column in Add.
    Legs(table_, craft.legs == Craft::Legs::Base ? Craft::Legs::Post : craft.legs, x_ - in, z_ - in, height_,
         isLow_ ? 0.13f : 0.15f);
    if (isRound) return;
    table_.Of(craft.legs == Craft::Legs::Steel ? kGunmetal : kOak)
        .Box({-x_ + 0.12f, height_ - 0.12f, -z_ + 0.12f}, {x_ - 0.12f, height_, z_ - 0.12f});
  }

  Shape& table_;
  const float x_, z_, height_;
  const bool isLow_;
};

}  // namespace

Shape Table(float width, float depth, float height, const Craft& craft) {
  Shape table;
  const bool isBoard =
      !craft.modern && craft.crest != Craft::Crest::Swan && craft.crest != Craft::Crest::Shell;
  // The frame ends 0.07 below the table's height, while the board starts 0.1 below it and the
  // plate 0.09, so the frame's upper end is hidden inside the top. ShowEndGrain comes last, on the
  // smoothed shape.
  TableFrame(table, width / 2, depth / 2, height - 0.07f).Add(craft);
  if (isBoard)
    table.Of(kTint).SoftBox({-width / 2, height - 0.1f, -depth / 2}, {width / 2, height, depth / 2}, 0.022f);
  else
    AddPlate(table, width, depth, height, craft);
  table = Smooth(table);
  if (isBoard) ShowEndGrain(table);
  return table;
}

Shape CoffeeTable(const Craft& craft) {
  constexpr float height = 0.46f;
  Shape table = Table(craft.modern ? 1.1f : 1.4f, craft.modern ? 1.1f : 0.85f, height, craft);
  // The shelf is 1.2 long, which suits the top of 1.4 by 0.85. A modern top is 1.1 wide, and the
  // shelf would stick out from under it.
  if (!craft.modern && craft.crest != Craft::Crest::Shell)
    table.Of(kOak).SoftBox({-0.6f, 0.14f, -0.32f}, {0.6f, 0.19f, 0.32f}, 0.015f);
  PileBooks(table, {-0.3f, height, 0.05f});
  Shape vase;
  vase.Of("#FFFDF8").Lathe({0.32f, height, -0.08f},
                           {{0.06f, 0}, {0.1f, 0.1f}, {0.05f, 0.22f}, {0.07f, 0.25f}}, 14);
  table.Add(Glazed(vase));
  for (int i = 0; i < 5; ++i) {
    // The first one sits in the middle, and the other four stand around it at steps of a fifth of
    // a turn. The coloured balls go 0.09 above the green ones and a tenth further out.
    const float angle = float(i) * 1.257f, out = i ? 0.09f : 0;
    table.Of("#6FA04C").Ball({0.32f + out * std::cos(angle), height + 0.33f, -0.08f + out * std::sin(angle)},
                             {0.08f, 0.07f, 0.08f}, 5);
    table.Of(i % 2 ? kCoral : kYellow)
        .Ball({0.32f + out * 1.1f * std::cos(angle), height + 0.42f, -0.08f + out * 1.1f * std::sin(angle)},
              {0.05f, 0.045f, 0.05f}, 5);
  }
  return table;
}

Shape Chair(const Craft& craft) {
  constexpr float half = 0.27f, seat = 0.5f;
  // With a Flat crest the back is built here, a cushion if modern and a rail with bars if not.
  // Other crests leave it to AddBackrest.
  const bool isPlain = craft.crest == Craft::Crest::Flat, isSoft = isPlain && craft.modern;
  Shape chair;
  if (craft.legs == Craft::Legs::Base) {
    for (const float side : {0.04f - half, half - 0.04f})
      chair.Of(kOak).SoftBox({side - 0.04f, 0, -half}, {side + 0.04f, seat - 0.05f, half}, 0.02f);
  } else {
    Legs(chair, craft.legs, half - 0.03f, half - 0.03f, seat - 0.06f, 0.08f);
  }
  chair.Of(craft.legs == Craft::Legs::Steel ? kGunmetal : kOak);
  // These posts are for plain chairs, and they end inside what they carry: at 0.9 in the cushion
  // that reaches 1.02, or at 1.08 in the rail from 0.96 to 1.1.
  for (float x : {-half + 0.04f, half - 0.04f})
    if (isPlain)
      chair.Box({x - 0.035f, seat - 0.06f, -half}, {x + 0.035f, isSoft ? 0.9f : 1.08f, -half + 0.07f});
  chair.SoftBox({-half, seat - 0.08f, -half}, {half, seat - 0.02f, half}, 0.02f);
  chair.Of(kTint).SoftBox({-half + 0.02f, seat - 0.03f, -half + 0.05f},
                          {half - 0.02f, seat + 0.06f, half + 0.01f}, 0.03f);
  if (isSoft) {
    chair.SoftBox({-half, seat + 0.08f, -half - 0.02f}, {half, 1.02f, -half + 0.08f}, 0.035f);
  } else if (isPlain) {
    chair.Of(kOak).SoftBox({-half, 0.96f, -half - 0.01f}, {half, 1.1f, -half + 0.07f}, 0.025f);
    for (float x : {-0.11f, 0.f, 0.11f})
      chair.Box({x - 0.025f, seat, -half + 0.01f}, {x + 0.025f, 0.98f, -half + 0.05f});
  } else {
    AddBackrest(chair, {half, seat - 0.04f, 1.18f, -half, 0.07f}, craft);
  }
  return Upholstered(chair);
}

Shape SmallChair(const Craft& craft) {
  constexpr float size = 0.74f;
  constexpr Color wood = Grey(0.84f);
  Shape chair, painted;
  chair.Add(Chair(craft), {}, 0, size);
  // The old material decides which corners turn grey, so it must be read before it is overwritten.
  // In the end the whole chair is of kTint, and what was wood is told apart by its 0.84.
  for (Part& part : chair.parts) {
    if (part.material != kTint)
      for (Vertex& corner : part.corners) corner.color = wood;
    part.material = kTint;
    SpreadTexture(part);
  }
  painted.Add(chair);
  return painted;
}

Shape Stools(const Craft& craft) {
  Shape stools;
  for (float at : {-0.5f, 0.5f}) {
    Shape stool;
    stool.Of(craft.legs == Craft::Legs::Steel ? kGunmetal : kOak);
    for (int leg = 0; leg < 4; ++leg) {
      // The two bits of leg give the four corners: 0 is (-1, -1), 1 is (1, -1), 2 is (-1, 1) and 3
      // is (1, 1). Legs lean in from 0.2 at the floor to 0.12 inside the seat.
      const float x = leg & 1 ? 1.f : -1.f, z = leg & 2 ? 1.f : -1.f;
      stool.Beam({x * 0.2f, 0, z * 0.2f}, {x * 0.12f, 0.68f, z * 0.12f}, 0.05f, 0.05f);
    }
    stool.SoftBox({-0.19f, 0.24f, -0.19f}, {0.19f, 0.28f, 0.19f}, 0.01f);
    stool.Of(kTint).Lathe({0, 0.66f, 0},
                          {{0.17f, 0}, {0.22f, 0.03f}, {0.22f, 0.09f}, {0.17f, 0.13f}, {0, 0.14f}}, 24);
    // A crest gets a backrest, a modern stool with a Flat one a pad on a post, and other Flat ones
    // have no back.
    if (craft.crest != Craft::Crest::Flat) AddBackrest(stool, {0.2f, 0.7f, 1.12f, -0.21f, 0.06f}, craft);
    if (craft.crest == Craft::Crest::Flat && craft.modern) {
      stool.SoftBox({-0.2f, 0.86f, -0.2f}, {0.2f, 1.06f, -0.14f}, 0.03f);
      stool.Of(kOak).Box({-0.03f, 0.7f, -0.19f}, {0.03f, 0.9f, -0.16f});
    }
    // Finished before it joins the other, since Upholstered scales the texture again with each
    // call.
    stools.Add(Upholstered(stool), {at, 0, 0});
  }
  return stools;
}

Shape Bench(const Craft& craft) {
  Shape bench;
  constexpr float half = 0.6f, deep = 0.2f;
  bench.Of(kTint).SoftBox({-half, 0.4f, -deep}, {half, 0.46f, deep}, 0.02f);
  Shape frame;
  if (craft.legs == Craft::Legs::Base) {
    for (float x : {-half + 0.06f, half - 0.06f})
      frame.Of(kTint).Box({x - 0.035f, 0, -deep + 0.02f}, {x + 0.035f, 0.4f, deep - 0.02f});
  } else {
    Legs(frame, craft.legs, half - 0.08f, deep - 0.06f, 0.41f, 0.09f);
  }
  bench.Add(Smooth(frame));
  AddPad(bench, kCream, kCoral, {-half + 0.03f, 0.455f, -deep + 0.02f}, {half - 0.03f, 0.55f, deep - 0.02f});
  return bench;
}

}  // namespace content::furniture
