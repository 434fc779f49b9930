// The small things of a city, each drawn once and then set up hundreds of times.
#pragma once
#include <string>
#include <vector>

#include "contentbuilder/art/Shape.h"

namespace content {

// "tree_oak_0", "person_3", "lamp", "bench", "car_2" …: with these names their meshes lie among the packed
// resources, as "art/<name>".
// The last shape of each tree is round enough to stand near.
inline constexpr int kNearTree = 2;
inline constexpr int kBackyards = 5, kStoryCount = 6, kRoofGuests = 4;
std::vector<std::string> SceneryNames();
Shape DrawScenery(const std::string& name);

// Takes away what faces the ground and is too low for anybody to see.
void OpenBelow(Shape& shape);

}  // namespace content
