// Pictures and mirrors, whose rims are as a style ends its backs.
#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/furniture/Bathroom.h"
#include "contentbuilder/art/furniture/Crests.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Models.h"

namespace content::furniture {

using Crest = Craft::Crest;

namespace {

// How far its rim is from the middle, as seen from there. `around` starts at the right and goes up.
float RimAt(Crest crest, float around, bool isOuter) {
  // The result is a factor on a circle of 1. Cases that split at y = 0 meet there at the same
  // value, 0.94 for Swan and 1 for Arches and Gable, so the outline has no step.
  const float x = std::cos(around), y = std::sin(around);
  // The higher the power, the squarer: with 8 this is 1 along the axes and about 1.3 on the
  // diagonals.
  auto Square = [&](float power) {
    return std::pow(std::pow(std::abs(x), power) + std::pow(std::abs(y), power), -1 / power);
  };
  switch (crest) {
    case Crest::Flat:
    case Crest::Pipes:
      return Square(8) * 0.94f;
    case Crest::Camel:
      return 0.96f + 0.1f * y * y;
    case Crest::Swan:
      return y > 0 ? 0.94f + 0.24f * std::pow(y, 8.f) : Square(3) * 0.94f;
    case Crest::Arches:
    case Crest::Logs:
      return y > 0 ? 1 : Square(9);
    case Crest::Gable:
      // Two slopes meet in a peak at 1.15, between upright sides at 1. The floor of 0.01 avoids a
      // division by zero straight above the middle.
      return y > 0 ? std::min(1.15f / (std::abs(x) + y), 1 / std::max(std::abs(x), 0.01f)) : Square(9);
    case Crest::Slats:
      // An octagon: the angle is folded into an eighth of a turn, which gives 1 amid a side and
      // about 1.08 at a corner. The full turn added first keeps fmod's input positive for negative
      // angles from atan2.
      return 1 / std::cos(std::fmod(around + 6.2832f + 0.3927f, 0.7854f) - 0.3927f);
    case Crest::Shell:
      return 0.96f + (isOuter ? 0.1f * std::abs(std::cos(4 * around)) : 0);
    case Crest::Fan:
      return isOuter ? 1 + 0.13f * std::cos(12 * around) : 0.9f;
    case Crest::Wave:
      return 0.97f + 0.09f * std::sin(2 * around + 0.8f) + 0.04f * std::cos(3 * around);
    default:
      return 1;
  }
}

// The outline of a picture, in so many corners.
class Rim {
 public:
  static constexpr int kCorners = 40;
  static constexpr float kCanvas = 0.74f;  // as far from the middle

  explicit Rim(Crest crest) : crest_(crest) {}

  Vector3 At(int corner, float share, float z) const {
    constexpr float half = 0.42f, high = 0.3f;
    // The half step gives 4.5, 13.5, 22.5 degrees and so on, which meets the octagon's corners.
    // The modulo closes the ring when callers ask for corner i + 1.
    const float around = 6.2832f * (float(corner % kCorners) + 0.5f) / kCorners,
                out = RimAt(crest_, around, share > 0.9f) * share;
    return {out * std::cos(around) * half, out * std::sin(around) * high, z};
  }

  // Of the canvas, at a place from left to right: below or above.
  float EdgeAt(float x, bool isAbove) const {
    for (int i = 0; i < kCorners; ++i) {
      const Vector3 a = At(i, kCanvas, 0), b = At(i + 1, kCanvas, 0);
      // Upright edges are skipped because the interpolation would divide by zero. Where no edge
      // spans x, the result is 0.
      if ((a.y + b.y > 0) != isAbove || (a.x - x) * (b.x - x) > 0 || a.x == b.x) continue;
      return engine::Lerp(a.y, b.y, (x - a.x) / (b.x - a.x));
    }
    return 0;
  }

 private:
  const Crest crest_;
};

void AddFrame(Shape& art, const Rim& rim) {
  // Joins two outlines corner by corner. With an empty facing the quads look away from the middle;
  // a facing whose z is 1 drops that part.
  auto Ring = [&](std::string_view color, float outer, float from, float inner, float to,
                  const Vector3& facing) {
    for (int i = 0; i < Rim::kCorners; ++i)
      FaceToward(art.Of(color),
                 {rim.At(i, outer, from), rim.At(i + 1, outer, from), rim.At(i + 1, inner, to),
                  rim.At(i, inner, to)},
                 facing + rim.At(i, 1, 0) * (1 - facing.z));
  };
  Ring(kTint, 1, 0, 1, 0.04f, {});
  Ring(kTint, 1, 0.04f, 0.85f, 0.03f, Vector3::Forward());
  Ring("#FFFDF6", 0.85f, 0.03f, Rim::kCanvas, 0.028f, Vector3::Forward());
  // An inner share of 0 pulls those corners into one point, so the quads fill the canvas as
  // triangles.
  Ring("#CFEAF2", Rim::kCanvas, 0.028f, 0, 0.028f, Vector3::Forward());
}

// They differ with the kind of picture.
void PaintHill(Shape& art, const Rim& rim, std::string_view color, float number, float kind) {
  constexpr int columns = 12;
  const float z = 0.035f + 0.003f * number;
  Vector2 ends;
  for (int i = 0; i < Rim::kCorners; ++i) {
    const float x = rim.At(i, Rim::kCanvas, 0).x;
    ends = {std::min(ends.x, x), std::max(ends.y, x)};
  }
  auto AcrossAt = [&](int column) {  // closer to each other at both ends
    // The first strip takes about 1.7% of the width, a middle one 13%. With 0.499 rather than 0.5
    // both ends stay just inside the canvas, where EdgeAt can find its edges.
    return engine::Lerp(ends.x, ends.y, 0.5f - 0.499f * std::cos(3.1416f * float(column) / columns));
  };
  auto TopAt = [&](float x) {
    const float line = 0.03f - 0.07f * number + 0.045f * std::sin(9 * x + kind * 1.7f + 2.2f * number);
    // The clamp cuts a hill off at the canvas, whatever the crest makes of its outline.
    return std::clamp(line, rim.EdgeAt(x, false), rim.EdgeAt(x, true));
  };
  for (int i = 0; i < columns; ++i) {
    const float left = AcrossAt(i), right = AcrossAt(i + 1);
    FaceToward(art.Of(color),
               {{left, rim.EdgeAt(left, false), z},
                {right, rim.EdgeAt(right, false), z},
                {right, TopAt(right), z},
                {left, TopAt(left), z}},
               Vector3::Forward());
  }
}

}  // namespace

Shape Painting(const Craft& craft) {
  constexpr std::array<std::string_view, 3> calm = {"#A9D18E", "#7FB56F", kTeal},
                                            bold = {kCoral, kYellow, kTeal};
  const Rim rim(craft.crest);
  const float kind = float(int(craft.crest));
  Shape art;
  AddFrame(art, rim);
  // Its front comes no further than 0.034, so the first hill, at 0.035, can cover its lower part.
  art.Of(kYellow).Ball({0.1f * std::cos(2 * kind), 0.07f, 0.028f}, {0.062f, 0.062f, 0.006f}, 12);
  for (size_t hill = 0; hill < calm.size(); ++hill)
    PaintHill(art, rim, (craft.modern ? bold : calm)[hill], float(hill), kind);
  return art;
}

Shape DresserMirror(const Craft& craft) {
  constexpr float radius = 0.36f, high = 0.44f;
  Shape mirror = RoundMirror(radius);
  for (Part& part : mirror.parts)
    for (Vertex& corner : part.corners) {
      Vector3& at = corner.position;
      // Corners beyond 1.1 times the radius take the outer outline, with its scallops for Shell
      // and Fan; those further in take the plain one. This has to happen before the mirror is
      // moved up, as angles are measured from its middle.
      const float out = std::hypot(at.x, at.y),
                  rim = RimAt(craft.crest, std::atan2(at.y, at.x), out > 1.1f * radius);
      at = {at.x * rim, at.y * rim, at.z};
    }
  return mirror.Moved({0, high, 0});
}

}  // namespace content::furniture
