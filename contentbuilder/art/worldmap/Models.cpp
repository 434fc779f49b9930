/*
 * Gathers the small models of a world map into one shape: the cities' landmarks, homes, peaks,
 * rocks, hills, trees, cars and boats. Models leads the way through the layout's lists and appends
 * to a single shape, which the helpers share by reference. Places come in as points on the paper,
 * and the relief turns them into feet on the risen land. Seeds and running counts choose the
 * variants, turns and sizes.
 */
#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/land/Lands.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/landmarks/Landmarks.h"
#include "contentbuilder/art/landmarks/Monuments.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/scenery/Scenery.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/worldmap/Parts.h"

namespace content::worldmap {
namespace {

constexpr float kTurn = 22;  // of all buildings, so that one sees their depth

// All fill about as much of the picture, whether they are wide or tall.
float LandmarkScale(const Vector3& size) {
  // Three limits compete and the smallest wins. A sight seen as 10 by 10 gets the square root of
  // 335 / 100, about 1.83, by its area; one of 30 by 5 would get 1.49 but is held to 22.5 / 30 =
  // 0.75 by its width.
  constexpr float widest = 22.5f, highest = 21.5f, area = 335;
  const float turn = engine::Radians(kTurn), pitch = engine::Radians(kPitch),
              wide = size.x * std::cos(turn) + size.z * std::sin(turn),
              deep = size.x * std::sin(turn) + size.z * std::cos(turn),
              high = size.y * std::cos(pitch) + deep * std::sin(pitch);
  return std::min({std::sqrt(area / (wide * high)), widest / wide, highest / high});
}

void AddLandmark(Shape& all, const City& city, const Relief& relief) {
  constexpr float light = 1.2f;  // they are what one looks for
  Shape sight =
      city.landmarks.empty() ? landmarks::DrawSight(city.key) : landmarks::DrawLandmark(city.landmarks[0]);
  scenery::TakeLawn(sight, true);
  AddCourses(sight);
  for (Part& part : sight.parts)
    for (Vertex& corner : part.corners) {
      // One factor for all three channels keeps the hue. It is 1.2 unless the strongest channel
      // would pass 1: at 0.9 it is 1.11. The floor of 0.01 keeps black from dividing by zero.
      const float most = std::max({corner.color.r, corner.color.g, corner.color.b, 0.01f}),
                  own = std::min(light, 1 / most);
      corner.color = corner.color * Color{own, own, own, 1};
    }
  // Measured after the lawn and courses are dealt with, so that the scale fits the shape that is
  // really added.
  const Vector3 size = sight.Extent().Size();
  all.Add(sight, relief.FootAt(OnPaper(city)), kTurn, LandmarkScale(size));
}

// What of it is above the water.
Shape Whale() {
  Shape whale;
  whale.Of("#4C7FA8").Ball({}, {1.9f, 1, 0.9f}, 12);
  for (float side : {-1.f, 1.f}) whale.Beam({-2.1f, 0.1f, 0}, {-2.9f, 0.8f, side * 0.8f}, 0.5f, 0.16f);
  whale.Beam({-1.5f, 0.2f, 0}, {-2.2f, 0.2f, 0}, 0.4f, 0.4f);
  whale.Of("#33231E").Ball({1.35f, 0.45f, 0.58f}, {0.12f, 0.14f, 0.08f}, 6);
  whale.Of("#FFFFFF").Cylinder({0.6f, 0.9f, 0}, 0.12f, 0.9f, 6);
  for (float side : {-1.f, 0.f, 1.f}) whale.Ball({0.6f + side * 0.4f, 1.9f, 0}, {0.32f, 0.24f, 0.3f}, 6);
  scenery::TakeLawn(whale, true);
  return whale;
}

// On the roads of one continent: further on, ferries take over.
void AddCars(Shape& all, const std::vector<const City*>& cities, const Relief& relief) {
  // At least one city is needed here, as the first is read without a check.
  if (cities.front()->map != "worldmap") return;
  for (int number = 0; const auto& road : Roads(cities)) {
    // The heading comes from two neighbouring points, so a road needs at least seven of them.
    const Vector2 at = road[5], way = road[6] - road[5];
    Shape car = scenery::DrawScenery("car_" + std::to_string(number++ % 7));
    std::erase_if(car.parts, [](const Part& part) { return part.material != kPlain; });
    // Paper x is negated as in FootAt: a road straight down the paper gives 0 degrees, one to the
    // right -90.
    all.Add(car, relief.FootAt(at), engine::Degrees(std::atan2(-way.x, way.y)), 0.5f);
  }
}

}  // namespace

Shape Models(const Layout& layout, const std::vector<const City*>& cities, const Relief& relief) {
  Shape all;
  for (const City* city : cities) AddLandmark(all, *city, relief);
  for (const Spot& home : layout.homes)
    all.Add(Dwelling(*home.nearest, land::LandNamed(home.nearest->land).style, home.seed),
            relief.FootAt(home.at), kTurn, 0.43f);
  for (const Spot& peak : layout.peaks) all.Add(Peak(peak), relief.FootAt(peak.at));
  for (const Spot& rocks : layout.rocks) all.Add(Rocks(rocks), relief.FootAt(rocks.at));
  for (const Spot& hills : layout.hills) all.Add(Hills(hills), relief.FootAt(hills.at));
  for (const Spot& tree : layout.trees) {
    const auto& kinds = land::LandNamed(tree.nearest->land).trees;
    all.Add(land::Tree(kinds[tree.seed % kinds.size()], tree.seed % 5, 5), relief.FootAt(tree.at),
            float(tree.seed * 70 % 360), 0.5f + 0.16f * Noise::Random(tree.seed, 13));
  }
  AddCars(all, cities, relief);
  for (size_t i = 0; i < layout.boats.size(); ++i) {
    const Spot& boat = layout.boats[i];
    Shape sail;
    // Boats 2, 8, 14 and so on become whales.
    i % 6 == 2 ? sail.Add(Whale()) : landmarks::Boat(sail, {}, Noise::Random(boat.seed, 73) * 60 - 30);
    all.Add(sail, relief.FootAt(boat.at), boat.seed % 2 ? 0.f : 180.f, 1.4f);
  }
  return all;
}

}  // namespace content::worldmap
