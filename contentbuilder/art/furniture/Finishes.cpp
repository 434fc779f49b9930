// How furniture is finished once it has its shape: smooth, polished, and without a back.
#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Models.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::furniture {

Shape Smooth(Shape shape) {
  constexpr float round = 56;  // degrees: the bevels of soft boxes melt into their sides, corners too
  SmoothNormals(shape, round);
  // Only the tinted parts have their texture spread, and they get there with their normals already
  // smoothed.
  for (Part& part : shape.parts)
    if (part.material == kTint) SpreadTexture(part);  // threads and grain go on around edges
  return shape;
}

Shape Glazed(Shape shape) {
  for (Part& part : shape.parts)
    if (part.material == kPlain) part.material = kGlazed;
  return shape;
}

namespace {

// Only the x of the palette position is compared, so a colour that isn't in the list still counts
// as metal if it shares an x with one that is.
bool IsMetal(const Color& color) {
  constexpr std::array<std::string_view, 6> metals = {kBrass,  kGunmetal, "#E8BE58",
                                                      kChrome, "#D2DCE4", "#8E979C"};
  return std::ranges::any_of(metals, [&](std::string_view metal) {
    return PaletteUV(Color::Parse(metal).value()).x == PaletteUV(color).x;
  });
}

// Metal is bright where it looks at a window, and dark beside that.
float Reflection(const Vector3& normal) {
  constexpr float dark = 0.5f, bright = 1.25f;
  // Doubling the angle gives two bright sides per turn, facing each other: at 0.45 radians from +z
  // towards +x, and straight behind that. The darkest directions lie a quarter turn away.
  const float around = 0.5f + 0.5f * std::cos(2 * std::atan2(normal.x, normal.z) - 0.9f);
  // Straight up gives 0.55 + 0.75 * 0.81, about 1.16, and straight down about 0.06, so tops shine
  // and undersides stay dark.
  return engine::Lerp(dark, bright, Rise(0, 1, 0.55f * normal.y + 0.75f * around));
}

}  // namespace

// Plain parts are split triangle by triangle: metal gathers in one glazed part with its reflection
// multiplied into the corner colours, the rest stays as it was. A second call changes nothing, as
// the metal is no longer plain.
Shape Polished(const Shape& shape) {
  Shape polished;
  Part metal{std::string(kGlazed), {}};
  for (const Part& part : shape.parts) {
    if (part.material != kPlain) {
      polished.parts.push_back(part);
      continue;
    }
    Part rest{part.material, {}};
    for (auto corner = part.corners.begin(); corner != part.corners.end(); corner += 3) {
      // The first corner decides for all three, so a triangle is never torn between two parts. The
      // corner count must be a multiple of three.
      const bool isMetal = IsMetal(corner->color);
      for (auto at = corner; at != corner + 3; ++at) {
        Vertex own = *at;
        const float light = Reflection(own.normal.Normalized()) * (own.color.r < 0.4f ? 1.5f : 1);
        if (isMetal) own.color = own.color * Grey(light);
        (isMetal ? metal : rest).corners.push_back(own);
      }
    }
    if (!rest.corners.empty()) polished.parts.push_back(std::move(rest));
  }
  if (metal.corners.empty()) return polished;
  // Metal joins the first glazed part if the shape already has one, instead of adding another.
  auto glazed = std::ranges::find(polished.parts, kGlazed, &Part::material);
  if (glazed == polished.parts.end())
    polished.parts.push_back(std::move(metal));
  else
    glazed->corners.insert(glazed->corners.end(), metal.corners.begin(), metal.corners.end());
  return polished;
}

Shape WithoutBack(const Shape& shape, float least) {
  Shape front;
  for (const Part& part : shape.parts) {
    // A part is kept even if it loses all its triangles, so part indices stay the same as in the
    // given shape.
    Part& kept = front.parts.emplace_back(Part{part.material, {}});
    for (auto corner = part.corners.begin(); corner != part.corners.end(); corner += 3) {
      const Vector3 &a = corner[0].position, &b = corner[1].position, &c = corner[2].position;
      // The direction comes from the winding and not from the stored normals, so smoothing doesn't
      // alter what is dropped. With least at 0, a triangle seen edge-on or from behind goes.
      if ((c - a).Cross(b - a).Normalized().z > least)
        kept.corners.insert(kept.corners.end(), corner, corner + 3);
    }
  }
  return front;
}

// Swapping u and v turns the grain by a quarter on upright faces, while tops and undersides keep
// theirs. A second call would swap it back.
void TurnGrain(Part& wood) {
  for (Vertex& corner : wood.corners)
    if (std::abs(corner.normal.Normalized().y) < 0.6f) std::swap(corner.uv.x, corner.uv.y);
}

}  // namespace content::furniture
