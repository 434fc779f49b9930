// The small things of a city, each drawn once and then set up hundreds of times.
#pragma once
#include <string>
#include <vector>

#include "contentbuilder/art/Shape.h"

namespace content {

// "tree_oak_0", "person_3", "lamp", "bench", "car_2" …: with these names their meshes lie among the packed
// resources, as "art/<name>".
inline constexpr int kBackyards = 5;
std::vector<std::string> SceneryNames();
Shape DrawScenery(const std::string& name);

// What the land around a city is like.
struct Land {
  std::string name;
  std::string ground, patch, paving;  // colours
  std::vector<std::string> trees;     // kinds, the most usual one first
  int density;                        // trees along the edge
  std::string feature;                // river, lake, sea, mountains, mesas, fields
};
const Land& LandNamed(const std::string& name);

// Ground, streets and pavements between the lots, and the land as far as one sees.
Shape DrawLand(const Land& land, unsigned seed);

inline constexpr float kFirstPath = -66.5f, kBetweenPaths = 19;  // over the square
inline constexpr float kStreetZ = 47, kStreetX = 90, kStreetHalf = 3.2f, kPavement = 1.2f;

}  // namespace content
