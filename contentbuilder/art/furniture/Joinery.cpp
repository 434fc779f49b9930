/*
 * Builds the parts that furniture is joined from and appends them to a shape of the caller's. Legs
 * picks the material, then has AddLeg draw one leg at each of four corners, by way of a profile, a
 * tube, a beam or a box. Tube draws in whatever material is current, so that has to be chosen
 * first. Rods, Wheels and Lay make a small shape of their own and add it when done, so that
 * turning or smoothing leaves the rest of the piece alone.
 */
#include "contentbuilder/art/furniture/Joinery.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/furniture/Crests.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::furniture {

// Only a suggestion: Legs doesn't ask for it and takes its height from the caller, who has to
// raise the piece by the same amount.
float FootOf(Craft::Legs legs) {
  switch (legs) {
    case Craft::Legs::Base:
      return 0.07f;
    case Craft::Legs::Splayed:
    case Craft::Legs::Pegs:
      return 0.23f;
    case Craft::Legs::Curved:
      return 0.21f;
    case Craft::Legs::Steel:
    case Craft::Legs::Spools:
      return 0.19f;
    default:
      return 0.15f;
  }
}

namespace {

// Turned in wood: shares of its thickness and height.
void AddTurnedLeg(Shape& shape, const Vector3& foot, std::initializer_list<Vector2> profile, int sides,
                  float half, float height) {
  // The same profile serves any size. With a thickness of 0.07 and a height of 0.42, the point
  // {1.25, 0.8} becomes a radius of 0.044 at a height of 0.336.
  std::vector<Vector2> scaled;
  for (const Vector2& at : profile) scaled.emplace_back(half * at.x, height * at.y);
  shape.Lathe(foot, scaled, sides);
}

// Its knee and its foot look outwards.
void AddCurvedLeg(Shape& shape, const Vector3& foot, const Vector3& out, float half, float height) {
  const Vector3 up{0, height, 0};
  Tube(shape,
       {foot + out * 0.6f, foot + out * 0.6f + up * 0.18f, foot - out * 0.25f + up * 0.34f,
        foot + out * 0.15f + up * 0.72f, foot + up},
       {half * 0.85f, half * 0.75f, half * 0.6f, half * 1.15f, half * 1.3f});
}

// `side` and `end` are -1 or 1 and tell which corner this is, so that curved legs bend outwards
// and splayed ones lean the right way.
void AddLeg(Shape& shape, Craft::Legs legs, const Vector3& foot, float side, float end, float height,
            float thick) {
  const float half = thick / 2;
  switch (legs) {
    case Craft::Legs::Turned:
      return AddTurnedLeg(shape, foot, {{0.6f, 0}, {1.2f, 0.3f}, {0.7f, 0.45f}, {1.25f, 0.8f}, {1.25f, 1}}, 6,
                          half, height);
    case Craft::Legs::Spools:
      return AddTurnedLeg(
          shape, foot,
          {{0.7f, 0}, {1.3f, 0.17f}, {0.6f, 0.34f}, {1.3f, 0.51f}, {0.6f, 0.68f}, {1.3f, 0.85f}, {1, 1}}, 7,
          half, height);
    case Craft::Legs::Pegs:
      return AddTurnedLeg(shape, foot, {{0.45f, 0}, {0.55f, 0}, {0.95f, 1}}, 8, half, height);
    case Craft::Legs::Logs:
      AddLog(shape, foot, foot + Vector3{0, height, 0}, half * 1.25f);
      // Back to oak after the log, so that what is drawn next doesn't depend on the material
      // AddLog used.
      shape.Of(kOak);
      return;
    case Craft::Legs::Curved:
      return AddCurvedLeg(shape, foot, Vector3{side, 0, end} * half, half, height);
    case Craft::Legs::Splayed: {
      // The foot stays at the corner asked for and the top leans inwards: by 0.08 at a height of
      // 0.23, and by no more than 0.16 for high pieces, whose legs would otherwise meet. The beam
      // starts slightly above the floor because its tilted end reaches lower than its starting
      // point.
      const float lean = std::min(0.35f * height, 0.16f);
      return shape.Beam(foot + Vector3{0, 0.1f * thick, 0}, foot + Vector3{-side * lean, height, -end * lean},
                        thick * 0.7f, thick * 0.7f);
    }
    default: {
      const float slim = legs == Craft::Legs::Steel ? half * 0.5f : half;
      return shape.Box(foot - Vector3{slim, 0, slim}, foot + Vector3{slim, height, slim});
    }
  }
}

}  // namespace

// `x` and `z` are the distances to the middles of the legs, but to the outer faces of a base,
// which is one block. The shape is left in oak or gunmetal, so callers choose their material anew.
void Legs(Shape& shape, Craft::Legs legs, float x, float z, float height, float thick) {
  const bool isSteel = legs == Craft::Legs::Steel;
  shape.Of(isSteel ? kGunmetal : kOak);
  if (legs == Craft::Legs::Base) return shape.Box({-x, 0, -z}, {x, height, z});
  for (float side : {-1.f, 1.f}) {
    for (float end : {-1.f, 1.f}) AddLeg(shape, legs, {side * x, 0, end * z}, side, end, height, thick);
    if (isSteel)  // they stand on a bar
      shape.Box({side * x - thick / 4, 0, -z}, {side * x + thick / 4, thick / 2, z});
  }
}

// Of iron, so that one can push the whole thing through a workshop.
void Wheels(Shape& shape, float x, float z, float height) {
  constexpr float thick = 0.06f;
  const float radius = height / 2;
  for (const float side : {-x, x})
    for (const float end : {-z, z}) {
      // Modelled lying flat and then turned by 90 degrees onto its rim; the shift by half the
      // thickness centres it again. With a radius of half the height it touches the floor. The
      // brass hub sticks out by 0.006 on both sides.
      Shape wheel;
      wheel.Of(kGunmetal).Cylinder({}, radius, thick, 12);
      wheel.Of(kBrass).Cylinder({0, -0.006f, 0}, radius * 0.45f, thick + 0.012f, 8);
      shape.Add(wheel, {side + thick / 2, radius, end}, {0, 0, 90});
      shape.Of(kGunmetal).Box({side - 0.05f, height * 0.8f, end - 0.05f},
                              {side + 0.05f, height, end + 0.05f});
    }
}

void Rods(Shape& shape, std::string_view color, const std::vector<Vector3>& way, float thick) {
  Shape rod;
  rod.Of(color);
  for (size_t i = 1; i < way.size(); ++i) rod.Beam(way[i - 1], way[i], thick, thick);
  SmoothNormals(rod, 100);
  shape.Add(rod);
}

// Needs two points or more, neighbours that differ, and at least one radius; the last radius
// serves all further points.
void Tube(Shape& shape, const std::vector<Vector3>& way, const std::vector<float>& radii, int sides) {
  auto At = [&](size_t i, int side) {
    // The direction at a point runs from its predecessor to its successor, so both pieces that
    // meet at a bend share one ring and no gap opens. The second axis changes for tubes that run
    // mostly along z, where a cross product with Forward would nearly vanish.
    const Vector3 along = (way[std::min(i + 1, way.size() - 1)] - way[i ? i - 1 : 0]).Normalized(),
                  across = along.Cross(std::abs(along.z) > 0.8f ? Vector3::Right() : Vector3::Forward())
                               .Normalized(),
                  up = across.Cross(along);
    const float angle = 6.2832f * float(side) / float(sides);
    return way[i] + (across * std::cos(angle) + up * std::sin(angle)) * radii[std::min(i, radii.size() - 1)];
  };
  for (size_t i = 1; i < way.size(); ++i)
    for (int side = 0; side < sides; ++side) {
      const Vector3 a = At(i - 1, side), c = At(i, side + 1);
      FaceToward(shape, {a, At(i - 1, side + 1), c, At(i, side)}, (a + c - way[i - 1] - way[i]) / 2);
    }
  for (const size_t end : {size_t(0), way.size() - 1}) {
    std::vector<Vector3> cap;
    for (int side = 0; side < sides; ++side) cap.push_back(At(end, side));
    FaceToward(shape, cap, end ? way[end] - way[end - 1] : way[0] - way[1]);
  }
}

// Built around its own middle, so it turns in place and `at` is its centre, not its foot.
void Lay(Shape& shape, std::string_view color, const Vector3& size, const Vector3& at, const Vector3& turn,
         float round) {
  Shape box;
  box.Of(color).SoftBox(size * -0.5f, size * 0.5f, round);
  shape.Add(box, at, turn);
}

void PileBooks(Shape& shape, const Vector3& at) {
  constexpr std::array<std::string_view, 3> colors = {kTeal, kCream, kCoral};
  for (int i = 0; i < 3; ++i)
    Lay(shape, colors[size_t(i)], {0.3f - 0.03f * float(i), 0.05f, 0.21f},
        at + Vector3{0, 0.025f + 0.05f * float(i), 0}, {0, float(i * 37 % 30) - 12, 0}, 0.01f);
}

}  // namespace content::furniture
