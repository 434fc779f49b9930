/*
 * Keeps a grid of the ground of a city's square and finds free places on it. The constructor marks
 * cells as taken for what stands there for good, down to the triangles of each prefab, and for
 * beds, paths and water. Take looks for the free place nearest to a wish and marks that too. So
 * the order of calls matters: each place given away narrows the choice of later callers.
 */
#include "contentbuilder/art/towns/Square.h"

#include <algorithm>
#include <cmath>

#include "contentbuilder/art/scenery/Scenery.h"

namespace content::towns {
namespace {

constexpr float kCell = 0.5f;

// Zero lies at cell count / 2: with 52 cells, -12.1 gives floor(-24.2) + 26 = 1. What lies outside
// the grid falls into its outermost cells.
int CellAt(float at, int count) {
  return std::clamp(int(std::floor(at / kCell)) + count / 2, 0, count - 1);
}

}  // namespace

std::vector<Vector2> FlowerBeds(const City& city) {
  std::vector<Vector2> beds;
  for (int path = 1; path < 8; path += 4)
    for (float z : {-12.1f, 12.1f})
      for (float side : {-3.6f, 3.6f})
        beds.push_back({land::kFirstPath + land::kBetweenPaths * float(path) + side, z});
  // Only the centre of a bed is tested, so fewer than eight may come back.
  std::erase_if(
      beds, [&](const Vector2& bed) { return land::IsInWater(land::LandNamed(city.land), bed.x, bed.y); });
  return beds;
}

Square::Square(const City& city, bool hidesSight) {
  Block(Landmarks(city), Matrix(1));
  for (const Vector2& bed : FlowerBeds(city)) {
    const Vector2 half = kFlowerBed / 2;
    Block({bed.x - half.x, bed.y - half.y, bed.x + half.x, bed.y + half.y});
  }
  for (int path = 0; path < 8; ++path) {
    const float x = land::kFirstPath + land::kBetweenPaths * float(path);
    Block({x - 1.2f, -13, x + 1.2f, 13});
  }
  for (const Area& water : land::WaterOnSquare(land::LandNamed(city.land))) Block(water);
  const float club = land::LandNamed(city.land).ClubPlace();
  Block({club - 1, 2, club + 1, 13});
  Block({kGoldenHouse.x - 1, kGoldenHouse.z - 1, 84, 13});
  if (hidesSight) return;
  const float sight = land::LandNamed(city.land).LandmarkPlace();
  Block({sight - land::kBetweenPaths + 2, -11, sight + land::kBetweenPaths - 2, 11});
}

// Both end cells are included, so an edge right on a cell's border takes the next cell as well.
void Square::Block(const Area& area) {
  for (int x = CellAt(area.left, kWidth); x <= CellAt(area.right, kWidth); ++x)
    for (int z = CellAt(area.back, kDepth); z <= CellAt(area.front, kDepth); ++z)
      taken_.set(size_t(z * kWidth + x));
}

void Square::Block(const Prefab& thing, const Matrix& placement) {
  const Matrix place =
      placement * engine::Placement(thing.at, engine::Quaternion::FromEuler({0, thing.turn, 0}), thing.scale);
  Shape shape = thing.shape;
  if (thing.mesh.starts_with("art/")) shape = scenery::DrawScenery(thing.mesh.substr(4));
  constexpr float lowest = 0.155f;  // water is in the way, but no lawn
  Shape placed;
  placed.Add(shape, place);
  for (const Part& part : placed.parts) {
    // Every three corners are a triangle, which takes its whole bounding rectangle, even if it
    // slants or hangs high above the ground.
    for (size_t i = 0; i + 2 < part.corners.size(); i += 3) {
      Bounds face{part.corners[i].position, part.corners[i].position};
      for (size_t corner : {i + 1, i + 2}) face.Include(part.corners[corner].position);
      if (face.max.y > lowest) Block({face.min.x, face.min.z, face.max.x, face.max.z});
    }
  }
  for (const Prefab& child : thing.children)
    if (child.active) Block(child, place);  // other seasons need no more room
}

bool Square::IsFree(const Vector2& at, float radius) const {
  for (int x = CellAt(at.x - radius, kWidth); x <= CellAt(at.x + radius, kWidth); ++x)
    for (int z = CellAt(at.y - radius, kDepth); z <= CellAt(at.y + radius, kDepth); ++z)
      if (taken_.test(size_t(z * kWidth + x))) return false;
  return true;
}

// Tries centres half a unit apart, so that the square around them stays inside; on a tie the first
// one found wins. Nothing is marked if no place is free. Since cells count whole, two places of
// radius 1 in a row lie 2.5 apart, not 2: the first at 0 takes cells 166 to 170, and one at 2
// would begin in cell 170.
std::optional<Vector2> Square::Take(const Vector2& wish, float radius) {
  constexpr float width = kWidth * kCell / 2, depth = kDepth * kCell / 2;
  std::optional<Vector2> nearest;
  for (float x = -width + radius; x <= width - radius; x += kCell)
    for (float z = -depth + radius; z <= depth - radius; z += kCell)
      if (const Vector2 at{x, z};
          (!nearest || (at - wish).Length() < (*nearest - wish).Length()) && IsFree(at, radius))
        nearest = at;
  if (nearest) Block({nearest->x - radius, nearest->y - radius, nearest->x + radius, nearest->y + radius});
  return nearest;
}

}  // namespace content::towns
