#pragma once
#include "contentbuilder/Lists.h"
#include "contentbuilder/art/Prefab.h"

namespace content {

// The sun over a city at the hour that it is known for, the shade it leaves, and the haze before what is far
// away.
Prefab Daylight(const City& city);
bool IsEvening(const City& city);      // then: lamps and windows are lit
Prefab WinterLight(const City& city);  // takes its place when there is snow

// Evenings that holidays bring. Windows and street lamps are lit then.
Prefab SnowyChristmasLight();
Prefab HalloweenLight();

// A picture of light or shade that lies on the ground.
void LayOnGround(Shape& shape, std::string_view material, const Vector3& middle, float halfWidth,
                 float halfDepth);
// As lamps throw it, in a colour of its own.
Prefab LightOnGround(const std::string& name, const Vector3& middle, float halfWidth, float halfDepth,
                     const Color& color);

}  // namespace content
