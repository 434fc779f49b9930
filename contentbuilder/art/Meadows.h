// The ground around a visited house: meadows between its street and the hills, in summer and in winter.
#pragma once
#include "contentbuilder/art/Lands.h"
#include "contentbuilder/art/Shape.h"

namespace content {

// Fresher than towns from afar, and never of one tone.
Color MeadowAt(const Color& ground, const Vector3& at);
Shape DrawMeadows(const Land& land);

// Tufts, wherever there is neither a house nor a way.
Shape DrawTufts();

// Soft mounds, banks that the plough has left along the street, and where somebody went.
Shape DrawSnowDrifts();

}  // namespace content
