// Rugs of wool as thick as a finger.
#include <algorithm>
#include <cmath>

#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/furniture/Upholstery.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Models.h"

namespace content::furniture {
namespace {

constexpr float kTop = 0.02f, kTassel = 0.17f;
constexpr std::string_view kWeave = "#F1E3C9", kStraw = "#DDC48E";

// Wool as thick as a finger, with a picture woven into it.
class Weaving {
 public:
  Weaving(float width, float depth) : x_(width / 2), z_(depth / 2) {
    Shape edge;
    edge.Of(kTint).SoftBox({-x_, 0, -z_}, {x_, kTop, z_}, 0.016f);
    rug_.Add(edge);
  }
  explicit Weaving(float radius, std::string_view color = kTint) : x_(radius), z_(radius) {
    rug_.Of(color).Lathe({}, {{radius, 0}, {radius, 0.6f * kTop}, {radius - 0.016f, kTop}, {0, kTop}},
                         Sides(radius));
  }

  // Between two distances from the edge.
  void Border(std::string_view color, float from, float to, int layer = 0) {
    // Two strips run the full width and the other two stop short by wide at both ends, so no
    // corner is covered twice at one height. With x_ = 1, z_ = 1.5, from = 0.11 and to = 0.42, the
    // front strip spans x from -0.89 to 0.89 and z from 1.08 to 1.39, and the side strips end at
    // 1.08.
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
  void Ring(std::string_view color, float outer, float inner) {
    rug_.Of(color).Lathe({0, kTop + kLayer, 0}, {{outer, 0}, {inner, 0}}, Sides(outer));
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
      // The outline goes out along one side and back along the other. It is broadest at 0.62 of
      // the way, where it measures twice wide: between 0.6 and 1.2 that is at 0.972.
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
    const bool isAcross = x_ >= z_;
    const float half = isAcross ? z_ : x_, end = isAcross ? x_ : z_;
    for (float side : {-1.f, 1.f})
      for (float at = -half + 0.04f; at < half - 0.02f; at += apart) {
        // along runs beside the edge and out leads away from it, whichever axis the ends lie on.
        // The height of 0.012 is within the wool's thickness, and the root at -0.01 is inside its
        // outline.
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
  // The step between layers keeps overlapping pieces from flickering through each other: layer 0
  // lies at 0.0225 and layer 3 at 0.03. It has to stay above the 0.001 that Pile tolerates, or
  // patterns would count as bare wool.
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
  constexpr float line = 0.03f, from = 0.11f, to = 0.42f, middle = (from + to) / 2, apart = 0.38f;
  rug.Border(kWeave, from - line, from);
  rug.Border(kCoral, from, to);
  rug.Border(kWeave, to, to + line);
  for (const auto& [half, end, isLong] :
       {std::tuple{x - middle, z - middle, true}, {z - middle, x - middle, false}}) {
    // Rounded down, so the spacing is no less than apart: a half of 1.235 gives 6 steps of 0.41
    // and 7 diamonds. Rug calls this with both sides above 2, so count is at least 3 when it
    // divides below.
    const int count = int(2 * half / apart);
    for (int i = 0; i <= count; ++i)
      for (float side : {-end, end}) {
        const float along = half * (2 * float(i) / float(count) - 1);
        // The long pass has put diamonds at both of its ends, which are the corners of the border.
        // A second one there would lie in the same plane.
        if (!isLong && i % count == 0) continue;  // corners have theirs
        rug.Diamond(kWeave, isLong ? Vector2{along, side} : Vector2{side, along}, 0.1f, 0.1f);
      }
  }
  const float wide = x - to - 0.25f, deep = z - to - 0.2f;
  rug.Diamond(kWeave, {}, wide, deep, 0);
  // deep shrinks in proportion to wide, which keeps the edges parallel to those of the diamond
  // below: 0.83 by 1 becomes 0.73 by 0.88. Each of the four lies one layer above the one it
  // covers.
  rug.Diamond(kCoral, {}, wide - 0.1f, deep - 0.1f * deep / wide, 1);
  rug.Diamond(kTint, {}, wide * 0.66f, deep * 0.66f, 2);
  rug.Diamond(kYellow, {}, wide * 0.3f, deep * 0.3f, 3);
}

// In a row along its length.
void Diamonds(Weaving& rug, float x, float z) {
  const bool isLong = z > x;
  // Where there are several diamonds, each gets at least 0.5 of the length and is 0.34 long, so
  // they don't touch. With x = 0.7 and z = 1.1, half is 0.8 and three lie at -0.53, 0 and 0.53.
  // The shorter half must be above 0.22 for wide to be positive.
  const float half = std::max(x, z) - 0.3f, wide = std::min(0.3f, std::min(x, z) - 0.22f);
  const int count = std::max(1, int(half / 0.25f));
  rug.Border(kWeave, 0.1f, 0.15f);
  for (int i = 0; i < count; ++i) {
    const float along = half * (2 * (float(i) + 0.5f) / float(count) - 1);
    if (isLong)
      rug.Diamond(kWeave, {0, along}, wide, 0.17f);
    else
      rug.Diamond(kWeave, {along, 0}, 0.17f, wide);
  }
}

// Large rugs are calm between those at both ends.
void Stripes(Weaving& rug, float x, float z, bool isLarge) {
  constexpr float wide = 0.16f, wideAtEnds = 0.17f;
  if (isLarge) {
    // at is a stripe's distance from its end of the rug, and the second start mirrors the first.
    // With x = 1.5 they start at -1.34, -1 and -0.66, and at 1.17, 0.83 and 0.49.
    for (const float at : {0.16f, 0.5f, 0.84f})
      for (const float from : {at - x, x - at - wideAtEnds})
        rug.Patch(kWeave, from, from + wideAtEnds, -z, z);
  } else {
    for (float at = -x + wide; at < x - 0.1f; at += 2 * wide) rug.Patch(kWeave, at, at + wide, -z, z);
  }
}

void Checks(Weaving& rug, float width, float depth, bool isLarge) {
  constexpr float rim = 0.06f;
  const int columns = std::max(2, int(width / 0.4f)), rows = std::max(2, int(depth / 0.4f));
  const float wide = (width - 2 * rim) / float(columns), deep = (depth - 2 * rim) / float(rows);
  for (int i = 0; i < columns * rows; ++i) {
    if ((i % columns + i / columns) % 2) continue;
    const float left = -width / 2 + rim + (width - 2 * rim) * float(i % columns) / float(columns),
                back = -depth / 2 + rim + (depth - 2 * rim) * float(i / columns) / float(rows);
    rug.Patch(kWeave, left, left + wide, back, back + deep);
  }
  // On layer 1, as it crosses squares that lie on layer 0.
  if (isLarge) rug.Border(kCoral, 0.1f, 0.3f, 1);
}

// Of straw, with cloth along their edges.
void Mats(Weaving& rug, float x, float z) {
  constexpr float edge = 0.06f;
  // A whole number of mats fills the longer side, one at least: 2.4 is cut into two of 1.2. The
  // 0.1 in the loop's condition absorbs rounding, which could otherwise add a mat at the very end.
  const float half = std::max(x, z), step = 2 * half / std::max(1.f, std::floor(2 * half));
  for (float at = -half; at < half - 0.1f; at += step) {
    const float from = at + edge, to = at + step - edge;
    if (z > x)
      rug.Patch(kStraw, -x + edge, x - edge, from, to);
    else
      rug.Patch(kStraw, from, to, -z, z);
  }
}

}  // namespace

Shape Rug(float width, float depth, Craft::Rug pattern) {
  const bool hasTassels =
      pattern == Craft::Rug::Stripes || pattern == Craft::Rug::Checks || pattern == Craft::Rug::Diamonds;
  // The longer side gives up a tassel's length at both ends before anything is measured, so a
  // depth of 3 becomes 2.66; a square rug loses it from its width. The size test below sees the
  // result: 2.3 by 2.3 is small with tassels and large without.
  if (hasTassels) (width < depth ? depth : width) -= 2 * kTassel;
  const float x = width / 2, z = depth / 2;
  const bool isLarge = std::min(width, depth) > 2;
  // Small rugs of these two patterns go on to the plain field in the default case. The radius
  // follows depth alone and goes 17 percent past its half: a depth of 2.4 gives 1.4.
  if (isLarge && (pattern == Craft::Rug::Rings || pattern == Craft::Rug::Flower))
    return Rosette(z * 1.17f, pattern == Craft::Rug::Flower);
  Weaving rug(width, depth);
  switch (pattern) {
    case Craft::Rug::Stripes:
      Stripes(rug, x, z, isLarge);
      break;
    case Craft::Rug::Checks:
      Checks(rug, width, depth, isLarge);
      break;
    case Craft::Rug::Diamonds:
      (isLarge ? Medallion : Diamonds)(rug, x, z);
      break;
    case Craft::Rug::Mats:
      Mats(rug, x, z);
      break;
    default:
      rug.Field(kStraw, isLarge ? 0.24f : 0.08f);
      if (isLarge) rug.Border(kTint, 0.32f, 0.36f, 1);
  }
  if (hasTassels) rug.Tassels(kWeave);
  return rug.Result();
}

Shape RoundRug(float radius, std::string_view color, std::string_view ring) {
  Weaving rug(radius, color);
  rug.Ring(ring, radius - 0.08f, radius - 0.14f);
  rug.Ring(ring, radius - 0.18f, radius - 0.2f);
  return WithPile(rug.Result());
}

// Copies the bare upper surface as a second sheet at 0.029. A triangle qualifies when all three
// corners are at kTop: those of the sloping rim have lower ones, and patterns start 0.0025 higher.
// The sheet still passes over patterns up to layer 2, as the wool runs on beneath them.
Shape Pile(const Shape& rug) {
  constexpr float above = kTop + 0.009f;
  Shape pile;
  for (const Part& part : rug.parts)
    for (size_t i = 0; i < part.corners.size(); i += 3) {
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
  // Pile finishes a Shape of its own before Add changes rug, so its parts are not read while they
  // grow.
  rug.Add(Pile(rug));
  return rug;
}

}  // namespace content::furniture
