// What players put up in their gardens, and the places where they may.
#pragma once
#include <string>
#include <vector>

#include "contentbuilder/Houses.h"
#include "contentbuilder/art/Prefab.h"

namespace content {

// Around a house, where nothing else ever stands. Houses that players own count on their ids.
std::vector<Prefab> DecorAnchors(const Plan& plan);

}  // namespace content
