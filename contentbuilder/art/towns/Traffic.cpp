// What moves through a town by itself.
#include <fmt/format.h>

#include <algorithm>
#include <cmath>

#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/towns/Parts.h"
#include "contentbuilder/art/towns/Square.h"

namespace content::towns {

// The component finds its points by name, so the names listed must be those of the children, in
// the order of travel.
Prefab Path(const std::string& name, const std::vector<Vector3>& points) {
  Prefab path{.name = name};
  std::vector<std::string> names;
  for (const Vector3& point : points) {
    names.push_back(fmt::format("Point{}", names.size()));
    path.Add({.name = names.back(), .at = point});
  }
  path.components.push_back({{"type", "EditorPathScript"}, {"path_objs", names}});
  return path;
}

namespace {

// The way round the block in one of its lanes, and how many points each corner has.
constexpr int kBends = 5;
// Gives 20 points, five to each quarter circle and 22.5 degrees apart. The straights need none of
// their own: they run from the last point of a corner to the first of the next.
std::vector<Vector3> LaneAround(bool isOuter) {
  constexpr float lane = 1.6f;
  const float away = isOuter ? lane : -lane, radius = isOuter ? 4.4f : 2.6f;
  std::vector<Vector3> points;
  for (int corner = 0; corner < 4; ++corner)
    for (int i = 0; i < kBends; ++i) {
      const float angle = engine::Radians(180 + 90 * (float(corner) + float(i) / (kBends - 1)));
      const Vector3 side{corner == 0 || corner == 3 ? -1.f : 1.f, 0, corner < 2 ? -1.f : 1.f};
      // Moving the arc's centre in by the radius puts the straights exactly 1.6 outside or inside
      // the street's middle line.
      points.push_back(side * Vector3{land::kStreetX + away - radius, 0, land::kStreetZ + away - radius} +
                       Vector3{std::cos(angle) * radius, 0.1f, std::sin(angle) * radius});
    }
  return points;
}

}  // namespace

// The path is given by the name of its prefab, and next counts its points from 0.
Json MoveOn(const std::string& path, int next, const Json& speed, double reach) {
  return {{"type", "MoveOnPathScript"},
          {"PathToFollow", path},
          {"CurrentWayPointID", next},
          {"speed", speed},
          {"reachDistance", reach}};
}

// The name has to be one that DrawScenery knows, as the box is measured from that drawing.
Prefab Car(const std::string& name, const Vector3& at, float turn) {
  Prefab car = Thing(name, at, turn);
  car.materials.emplace_back("art/soft_shadow");
  car.AddBox(scenery::DrawScenery(name).Extent());
  car.components.push_back({{"type", "PlaySoundOnTap"}, {"SoundType", "CAR_HONK"}});
  return car;
}

// Cars go round the block, all of a lane at the same speed, so that none runs into another.
void AddTraffic(Prefab& scenery, const City& city) {
  for (int direction : {0, 1}) {
    // Direction 1 runs backwards through its points. Which direction gets the outer lane depends
    // on the side the land drives on.
    std::vector<Vector3> points = LaneAround(direction == (land::LandNamed(city.land).keepsLeft ? 1 : 0));
    if (direction) std::ranges::reverse(points);
    const std::string path = fmt::format("Path{}", direction);
    scenery.Add(Path(path, points));
    for (int i = 0; i < 4; ++i) {
      // Each car starts on another straight: car 0 between points 4 and 5, car 3 between 19 and 0,
      // where the remainder closes the ring. The share keeps it off the corners.
      const size_t next = size_t(i + 1) * kBends % points.size();
      const Vector3 &from = points[size_t(i + 1) * kBends - 1], &to = points[next], along = to - from;
      const float share = 0.2f + 0.6f * Noise::Random(unsigned(city.index * 8 + i), unsigned(direction));
      const bool isStreetcar = city.key == "new_orleans" && i % 2 == 0;
      Prefab& car = scenery.Add(
          Car(isStreetcar ? "streetcar"
                          : fmt::format("car_{}", (i * 2 + direction + city.index) % scenery::kVehicles),
              engine::Lerp(from, to, share), engine::Degrees(std::atan2(along.x, along.z))));
      // Next is the point ahead of the car, so it does not turn back first. The speed depends on
      // the lane only, 5 or 6; cars of different speeds in one lane would catch up with each
      // other.
      car.components.push_back(MoveOn(path, int(next), 5 + direction, 0.3));
    }
  }
}

}  // namespace content::towns
