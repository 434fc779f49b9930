#pragma once
#include <span>

#include "engine/render/Mesh.h"

namespace engine {

// Puts a mesh together from simple shapes, part by part.
class MeshBuilder {
 public:
  MeshBuilder& Box(const Vector3& center, const Vector3& size);
  MeshBuilder& Sphere(const Vector3& center, float radius, int segments = 16);
  // Round bodies stand upright on their base; a cone has no upper radius.
  MeshBuilder& Cylinder(const Vector3& base, float lowerRadius, float upperRadius, float height,
                        int segments = 16);
  // Corners clockwise when seen from the front, the first one lower left.
  MeshBuilder& Face(const Vector3& a, const Vector3& b, const Vector3& c, const Vector3& d);
  MeshBuilder& Triangle(const Vertex& a, const Vertex& b, const Vertex& c);

  MeshBuilder& Place(const Matrix& placement);  // moves what follows
  MeshBuilder& Tint(const Color& color);        // colours what follows
  MeshBuilder& NextPart();

  MeshPtr Build();

 private:
  uint32_t Add(const Vertex& vertex);
  void Add(std::initializer_list<uint32_t> corners);

  Matrix placement_{1};
  Color tint_;
  bool tinted_ = false;
  std::vector<Vertex> vertices_;
  std::vector<uint32_t> indices_;
  std::vector<Color> colors_;
  std::vector<Mesh::Part> parts_{{}};
};

}  // namespace engine
