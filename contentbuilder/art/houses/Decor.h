// What players put up in their gardens, and the places where they may.
#pragma once
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "contentbuilder/Houses.h"
#include "contentbuilder/art/houses/Toy.h"
#include "contentbuilder/art/shapes/Prefab.h"

namespace content::houses {

const std::map<std::string, std::function<Toy()>>& GardenDecor();  // by id

// Around a house, where nothing else ever stands. Houses that players own count on their ids.
std::vector<Prefab> DecorAnchors(const Plan& plan);

}  // namespace content::houses
