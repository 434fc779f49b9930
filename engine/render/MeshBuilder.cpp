/*
 * Collects vertices, indices, colours and parts from simple shapes until Build hands them to a
 * Mesh. Vertices pass through Add, which applies the current placement and tint, so Place and Tint
 * come before the shapes they are meant for and hold until they are called again. Indices go to
 * the last part, and NextPart begins another. Corners are listed clockwise as seen from the front,
 * as Mesh wants them.
 */
#include "engine/render/MeshBuilder.h"

#include <cmath>
#include <numbers>

namespace engine {
namespace {

constexpr float kTurn = 2 * std::numbers::pi_v<float>;

}  // namespace

MeshBuilder& MeshBuilder::Place(const Matrix& placement) {
  placement_ = placement;
  return *this;
}

MeshBuilder& MeshBuilder::Tint(const Color& color) {
  tint_ = color;
  tinted_ = true;
  return *this;
}

MeshBuilder& MeshBuilder::NextPart() {
  // Starts where the indices end now, with a count that grows as corners are added.
  parts_.push_back({static_cast<uint32_t>(indices_.size()), 0});
  return *this;
}

uint32_t MeshBuilder::Add(const Vertex& vertex) {
  Vertex placed = vertex;
  placed.position = TransformPoint(placement_, vertex.position);
  // A placement that scales may change the length of the normal, so it is made 1 again.
  placed.normal = TransformDirection(placement_, vertex.normal).Normalized();
  vertices_.push_back(placed);
  // Kept even before the first Tint: if one follows, Mesh needs a colour for the earlier vertices
  // too.
  colors_.push_back(tint_);
  return static_cast<uint32_t>(vertices_.size()) - 1;
}

void MeshBuilder::Add(std::initializer_list<uint32_t> corners) {
  indices_.insert(indices_.end(), corners);
  parts_.back().count += static_cast<uint32_t>(corners.size());
}

MeshBuilder& MeshBuilder::Triangle(const Vertex& a, const Vertex& b, const Vertex& c) {
  uint32_t first = Add(a), second = Add(b), third = Add(c);
  Add({first, second, third});
  return *this;
}

// From the texture's lower left corner by the upper left and upper right to the lower right. The
// normal comes from the first three, so the fourth belongs in their plane. For (0, 0, 0), (0, 1,
// 0), (1, 1, 0) it is (0, 0, -1), towards the one who sees them clockwise.
MeshBuilder& MeshBuilder::Face(const Vector3& a, const Vector3& b, const Vector3& c, const Vector3& d) {
  Vector3 normal = (b - a).Cross(c - a).Normalized();
  uint32_t first = Add({a, normal, {0, 0}});
  Add({b, normal, {0, 1}});
  Add({c, normal, {1, 1}});
  Add({d, normal, {1, 0}});
  Add({first, first + 1, first + 2, first, first + 2, first + 3});
  return *this;
}

MeshBuilder& MeshBuilder::Box(const Vector3& center, const Vector3& size) {
  Vector3 low = center - size * 0.5f, high = center + size * 0.5f;
  auto at = [&](int x, int y, int z) {
    return Vector3(x ? high.x : low.x, y ? high.y : low.y, z ? high.z : low.z);
  };
  // The sides in turn: -z, +z, +x, -x, +y, -y. They share no vertices, 24 instead of 8, because a
  // corner needs another normal in each of its three faces.
  Face(at(0, 0, 0), at(0, 1, 0), at(1, 1, 0), at(1, 0, 0));
  Face(at(1, 0, 1), at(1, 1, 1), at(0, 1, 1), at(0, 0, 1));
  Face(at(1, 0, 0), at(1, 1, 0), at(1, 1, 1), at(1, 0, 1));
  Face(at(0, 0, 1), at(0, 1, 1), at(0, 1, 0), at(0, 0, 0));
  Face(at(0, 1, 0), at(0, 1, 1), at(1, 1, 1), at(1, 1, 0));
  return Face(at(0, 0, 1), at(0, 0, 0), at(1, 0, 0), at(1, 0, 1));
}

// Rows run from the lower pole to the upper one. 8 segments give 4 rings, so 5 rows of 9 vertices;
// the ninth lies on the first but has u = 1, without which the last strip would run through the
// texture backwards.
MeshBuilder& MeshBuilder::Sphere(const Vector3& center, float radius, int segments) {
  int rings = std::max(segments / 2, 2);
  // Shapes may have been added before, so the indices count from here.
  uint32_t first = static_cast<uint32_t>(vertices_.size());
  for (int ring = 0; ring <= rings; ++ring) {
    float v = static_cast<float>(ring) / static_cast<float>(rings), height = -std::cos(v * kTurn / 2);
    for (int i = 0; i <= segments; ++i) {
      float u = static_cast<float>(i) / static_cast<float>(segments);
      float width = std::sin(v * kTurn / 2);
      Vector3 normal(std::cos(u * kTurn) * width, height, std::sin(u * kTurn) * width);
      Add({center + normal * radius, normal, {u, v}});
    }
  }
  uint32_t row = static_cast<uint32_t>(segments) + 1;
  for (uint32_t ring = 0; ring < static_cast<uint32_t>(rings); ++ring) {
    for (uint32_t i = 0; i < row - 1; ++i) {
      uint32_t a = first + ring * row + i, above = a + row;
      // At a pole a whole row falls into one point, and one of the two triangles would have no
      // area. The lowest ring leaves out this one, the highest the next.
      if (ring > 0) Add({a, above, a + 1});
      if (ring + 1 < static_cast<uint32_t>(rings)) Add({a + 1, above, above + 1});
    }
  }
  return *this;
}

MeshBuilder& MeshBuilder::Cylinder(const Vector3& base, float lowerRadius, float upperRadius, float height,
                                   int segments) {
  auto along = [&](int i) {
    float angle = kTurn * static_cast<float>(i) / static_cast<float>(segments);
    return Vector3(std::cos(angle), 0, std::sin(angle));
  };
  Vector3 top = base + Vector3(0, height, 0);
  // Tilts the normals to stand square on the side: radii 2 and 1 at height 2 give 0.5, and (1,
  // 0.5) is square to the side's (-1, 2). A height of 0 would divide by zero.
  float slope = height != 0 ? (lowerRadius - upperRadius) / height : 0;
  for (int i = 0; i < segments; ++i) {
    Vector3 a = along(i), b = along(i + 1), up(0, slope, 0);
    Vector3 normalA = (a + up).Normalized(), normalB = (b + up).Normalized();
    float u = static_cast<float>(i) / static_cast<float>(segments);
    float next = static_cast<float>(i + 1) / static_cast<float>(segments);
    uint32_t first = Add({base + a * lowerRadius, normalA, {u, 0}});
    Add({top + a * upperRadius, normalA, {u, 1}});
    Add({top + b * upperRadius, normalB, {next, 1}});
    Add({base + b * lowerRadius, normalB, {next, 0}});
    Add({first, first + 1, first + 2, first, first + 2, first + 3});
    // Takes a direction on the unit circle from -1..1 to 0..1, so a cap shows the round middle of
    // the texture whatever its radius.
    auto onDisc = [](const Vector3& v) { return Vector2(0.5f + v.x / 2, 0.5f + v.z / 2); };
    auto cap = [&](const Vector3& center, float radius, const Vector3& normal, const Vector3& p,
                   const Vector3& q) {
      // A radius of 0 makes a cone, which has no cap at its tip.
      if (radius <= 0) return;
      Triangle({center, normal, {0.5f, 0.5f}}, {center + p * radius, normal, onDisc(p)},
               {center + q * radius, normal, onDisc(q)});
    };
    // The two caps face opposite ways, so their corners go round in opposite order.
    cap(top, upperRadius, Vector3::Up(), b, a);
    cap(base, lowerRadius, -Vector3::Up(), a, b);
  }
  return *this;
}

// Moves the lists out, so this is the builder's last call: a shape added later would have no part
// to go to. Without any Tint the mesh gets no colours at all.
MeshPtr MeshBuilder::Build() {
  return std::make_shared<Mesh>(std::move(vertices_), std::move(indices_), std::move(parts_),
                                tinted_ ? std::move(colors_) : std::vector<Color>());
}

}  // namespace engine
