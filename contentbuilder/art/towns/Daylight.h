#pragma once
#include "contentbuilder/Lists.h"
#include "contentbuilder/art/shapes/Prefab.h"

namespace content::towns {

// The sun over a city at the hour that it is known for, the shade it leaves, and the haze before what is far
// away.
Prefab Daylight(const City& city);
bool IsEvening(const City& city);      // then: lamps and windows are lit
Prefab WinterLight(const City& city);  // takes its place when there is snow

// Evenings that holidays bring. Windows and street lamps are lit then.
Prefab SnowyChristmasLight();
Prefab HalloweenLight();

// Light on the ground as lamps throw it, in a colour of its own.
Prefab LightOnGround(const std::string& name, const Vector3& middle, float halfWidth, float halfDepth,
                     const Color& color);

}  // namespace content::towns
