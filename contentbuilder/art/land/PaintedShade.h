// What the sun leaves dark on the ground beside things that throw no shadow.
#pragma once
#include <optional>
#include <string_view>
#include <vector>

#include "contentbuilder/art/shapes/Shape.h"

namespace content::land {

inline constexpr std::string_view kGroundShade = "art/ground_shade";  // a material; there is one for snow too

struct PaintedShade {
  Vector2 middle;
  std::vector<Vector2> outline;  // from there: in no direction it has two edges

  float At(const Vector2& place) const;  // 0 to 1
};

// Of a tree one tells where its trunk stands.
PaintedShade ShadeOf(const Shape& thing, const std::optional<Vector2>& trunk = {});

// No place gets darker than below one of them: each adds only what those before it have left.
void PaintShade(Shape& ground, const std::vector<PaintedShade>& all, size_t number);

}  // namespace content::land
