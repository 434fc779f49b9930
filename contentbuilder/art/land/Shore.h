// Where a town ends at the sea: water that deepens, a boardwalk, and whoever enjoys the beach between them.
#pragma once
#include <string>
#include <vector>

#include "contentbuilder/art/land/Lands.h"
#include "contentbuilder/art/shapes/Prefab.h"

namespace content::land {

float ShoreAt(float x);  // where the water begins; it lies towards -z
void AddSea(Shape& ground, const Land& land, unsigned seed);
void AddRiver(Shape& ground, unsigned seed);

std::vector<std::string> SeasideNames();
Shape DrawSeaside(const std::string& name);

// All that stands and swims there.
void AddSeaside(Prefab& scenery, const Land& land);

}  // namespace content::land
