// The ground around a visited house: meadows between its street and the hills, in summer and in winter.
#pragma once
#include "contentbuilder/art/Shape.h"

namespace content {

// Fresher than towns are from afar, and never of one tone.
inline constexpr std::string_view kFreshGrass = "#8AC363";
Color MeadowAt(const Color& color, const Vector3& at);
// Every other stripe is more yellow, but no lighter: snow hides them.
Color Mown(const Color& color, bool isOther);
Shape DrawMeadows(std::string_view color, const Shape& relief = {});

// Tufts, wherever there is neither a house nor a way.
Shape DrawTufts();

// What a street is made of besides asphalt: kerbs, slabs, a crossing and covers.
Shape DrawKerbs();

// Soft mounds, banks that the plough has left along the street, and where somebody went.
Shape DrawSnowDrifts();
void Footprints(Shape& all, const Vector3& from, const Vector3& to);

}  // namespace content
