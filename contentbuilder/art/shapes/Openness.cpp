#include "contentbuilder/art/shapes/Openness.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <optional>

namespace content {
namespace {

constexpr int kRays = 24;
constexpr float kShare = 0.25f, kNearest = 0.12f, kFarthest = 1;  // how far is looked, of a shape's size
constexpr float kDarkest = 0.4f, kStrength = 1.4f, kSteps = 24;   // few steps: they are packed better
constexpr float kOnGround = 0.06f, kThing = 7;
constexpr float kWithin = 0.15f;  // the cover of corners that another solid hides

struct Triangle {
  Vector3 corner, a, b, outside, middle;
  float radius;
};

// One as a point sees it. What is worked out here holds for all rays from there.
struct SeenTriangle {
  Vector3 outside, alongA, alongB;
  float distance;
};

// All rays from a point, each number in a row of its own: the processor works on several at once.
struct Looks {
  using Row = std::array<float, kRays>;
  Row x, y, z;
  Row nearest, side = {};  // of what they have met: how far away it is, and whether from within

  void Meet(const SeenTriangle& triangle) {
    const auto& [o, a, b, distance] = triangle;
    for (int i = 0; i < kRays; ++i) {
      const float size = o.x * x[i] + o.y * y[i] + o.z * z[i], share = 1 / size;
      const float u = (a.x * x[i] + a.y * y[i] + a.z * z[i]) * share,
                  v = (b.x * x[i] + b.y * y[i] + b.z * z[i]) * share, away = distance * share;
      const bool isMet = (u >= 0) & (v >= 0) & (u + v <= 1) & (away > 0) & (away < nearest[i]);
      nearest[i] = isMet ? away : nearest[i];
      side[i] = isMet ? size : side[i];
    }
  }
};

// Spread evenly over the half of a ball around y, more of them near its top.
std::array<Vector3, kRays> Rays() {
  std::array<Vector3, kRays> rays;
  constexpr float golden = 2.399963f;
  for (int i = 0; i < kRays; ++i) {
    const float share = (float(i) + 0.5f) / kRays, across = std::sqrt(share), angle = golden * float(i);
    rays[i] = {across * std::cos(angle), std::sqrt(1 - share), across * std::sin(angle)};
  }
  return rays;
}

// The triangles by the cells of a grid that they may touch.
class Solids {
 public:
  Solids(const Shape& shape, float reach) : reach_(reach) {
    for (const Part& part : shape.parts) {
      if (part.material.find("shad") != std::string::npos) continue;  // painted ones are no things
      for (size_t i = 0; i + 2 < part.corners.size(); i += 3) Add(&part.corners[i]);
    }
    const Bounds extent = shape.Extent();
    if (std::abs(extent.min.y) < kOnGround) ground_ = extent.min.y;
  }

  // 0 in the open; nothing for a point that lies within a solid.
  std::optional<float> Cover(const Vector3& point, const Vector3& normal) const {
    static const auto rays = Rays();
    const Vector3 along = std::abs(normal.y) < 0.9f ? normal.Cross({0, 1, 0}).Normalized()
                                                    : normal.Cross({1, 0, 0}).Normalized(),
                  across = normal.Cross(along);
    const Vector3 from = point + normal * (reach_ * 0.02f);
    Looks looks;
    for (int i = 0; i < kRays; ++i) {
      const Vector3 way = along * rays[i].x + normal * rays[i].y + across * rays[i].z;
      looks.x[i] = way.x, looks.y[i] = way.y, looks.z[i] = way.z;
      looks.nearest[i] = reach_;
      if (ground_ && way.y < 0)
        looks.nearest[i] = std::min(reach_, std::max(from.y - *ground_, 0.f) / -way.y);
    }
    for (const SeenTriangle& triangle : Near(from, normal)) looks.Meet(triangle);
    float cover = 0;
    int within = 0;
    for (int i = 0; i < kRays; ++i) {
      cover += 1 - looks.nearest[i] / reach_;
      within += looks.side[i] > 0;
    }
    if (within > kRays / 2) return {};
    return cover / kRays;
  }

 private:
  using Cell = std::array<int, 3>;

  Cell CellOf(const Vector3& p) const {
    return {int(std::floor(p.x / reach_)), int(std::floor(p.y / reach_)), int(std::floor(p.z / reach_))};
  }

  void Add(const Vertex* corner) {
    const Vector3 &p = corner[0].position, &q = corner[1].position, &r = corner[2].position;
    Bounds box{p, p};
    box.Include(q);
    box.Include(r);
    const Vector3 around = Vector3::One() * reach_;
    const Cell low = CellOf(box.min - around), high = CellOf(box.max + around);
    const int index = int(triangles_.size());
    const Vector3 middle = box.Center();
    triangles_.push_back({p, q - p, r - p, (r - p).Cross(q - p), middle, (box.max - middle).Length()});
    for (int x = low[0]; x <= high[0]; ++x)
      for (int y = low[1]; y <= high[1]; ++y)
        for (int z = low[2]; z <= high[2]; ++z) cells_[{x, y, z}].push_back(index);
  }

  // Those that any ray from there can meet.
  std::vector<SeenTriangle> Near(const Vector3& from, const Vector3& normal) const {
    std::vector<SeenTriangle> near;
    const auto cell = cells_.find(CellOf(from));
    if (cell == cells_.end()) return near;
    for (int index : cell->second) {
      const Triangle& triangle = triangles_[index];
      const Vector3 toMiddle = triangle.middle - from, to = triangle.corner - from;
      const float farthest = reach_ + triangle.radius;
      if (toMiddle.Dot(toMiddle) >= farthest * farthest) continue;
      const float highest = to.Dot(normal) + std::max({0.f, triangle.a.Dot(normal), triangle.b.Dot(normal)});
      if (highest <= 0) continue;
      const Vector3 alongB = triangle.a.Cross(to);
      near.push_back({triangle.outside, to.Cross(triangle.b), alongB, triangle.b.Dot(alongB)});
    }
    return near;
  }

  float reach_;
  std::vector<Triangle> triangles_;
  std::map<Cell, std::vector<int>> cells_;
  std::optional<float> ground_;
};

struct Place {
  Vector3 position, normal;
  Vector3 toMiddles;
  float sides = 0;
  int triangles = 0;
};

float LongestSide(const Vertex* corner) {
  float longest = 0;
  for (int i = 0; i < 3; ++i)
    longest = std::max(longest, (corner[i].position - corner[(i + 1) % 3].position).Length());
  return longest;
}

}  // namespace

void FindOpenness(Shape& shape) {
  const float size = shape.Extent().Size().Length();
  if (size > kThing) return;
  const float reach = std::clamp(size * kShare, kNearest, kFarthest);
  const Solids all(shape, reach);

  std::map<std::array<float, 6>, Place> places;
  auto KeyOf = [](const Vertex& v) {
    return std::array{v.position.x, v.position.y, v.position.z, v.normal.x, v.normal.y, v.normal.z};
  };
  for (const Part& part : shape.parts) {
    for (size_t i = 0; i + 2 < part.corners.size(); i += 3) {
      const Vertex* corner = &part.corners[i];
      const Vector3 middle = (corner[0].position + corner[1].position + corner[2].position) / 3;
      for (int j = 0; j < 3; ++j) {
        Place& place = places[KeyOf(corner[j])];
        place.position = corner[j].position;
        place.normal = corner[j].normal;
        place.toMiddles += middle - corner[j].position;
        place.sides += LongestSide(corner);
        ++place.triangles;
      }
    }
  }
  std::map<std::array<float, 6>, float> light;
  for (const auto& [key, place] : places) {
    // Looked for a little within the face: its very edge lies in the next one.
    const Vector3 inwards = place.toMiddles / float(place.triangles);
    const Vector3 from =
        place.position + inwards * std::min(0.15f, 0.2f * reach / std::max(inwards.Length(), 1e-4f));
    const float cover = all.Cover(from, place.normal).value_or(kWithin);
    // Light changes evenly over a face, so what is dark at the corner of a large one would reach too far.
    const float share = std::min(1.0f, 2 * reach * float(place.triangles) / place.sides);
    const float open = std::max(1 - cover * kStrength * share, kDarkest);
    light[key] = std::round(open * kSteps) / kSteps;
  }
  for (Part& part : shape.parts)
    for (Vertex& corner : part.corners) corner.normal = corner.normal * light[KeyOf(corner)];
}

}  // namespace content
