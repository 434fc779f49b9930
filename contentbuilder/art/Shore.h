// Where a town ends at the sea: water that deepens, a boardwalk, and whoever enjoys the beach between them.
#pragma once
#include <string>
#include <vector>

#include "contentbuilder/art/Lands.h"
#include "contentbuilder/art/Prefab.h"

namespace content {

float ShoreAt(float x);  // where the water begins; it lies towards -z
void AddSea(Shape& ground, const Land& land, unsigned seed);
void AddRiver(Shape& ground, unsigned seed);

std::vector<std::string> SeasideNames();
Shape DrawSeaside(const std::string& name);

// All that stands and swims there.
void AddSeaside(Prefab& scenery, const Land& land);

}  // namespace content
