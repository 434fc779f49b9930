#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Math.h"

namespace engine {

struct MeshPiece;

struct Vertex {
  Vector3 position, normal;
  Vector2 uv;  // 0, 0 is the lower left corner of a texture
};

// A shape. Its parts can have a material each. Triangles are clockwise when seen from their front.
class Mesh {
 public:
  struct Part {
    uint32_t first = 0, count = 0;  // of the indices
  };

  // Without parts it is one. Colours are one a vertex, or none.
  Mesh(std::vector<Vertex> vertices, std::vector<uint32_t> indices, std::vector<Part> parts = {},
       std::vector<Color> colors = {});
  ~Mesh();
  Mesh(const Mesh&) = delete;
  Mesh& operator=(const Mesh&) = delete;

  // The file form of docs/assets.md. Decode throws a std::runtime_error that says what is wrong with the
  // data.
  static std::shared_ptr<const Mesh> Decode(std::string_view bytes);
  std::string Encode() const;

  // The same with each point at another place. Small changes: faces keep their normals.
  std::shared_ptr<const Mesh> Bent(const std::function<Vector3(const Vector3&)>& bend) const;

  const std::vector<Vertex>& Vertices() const { return vertices_; }
  const std::vector<uint32_t>& Indices() const { return indices_; }
  const std::vector<Part>& Parts() const { return parts_; }
  const std::vector<Color>& Colors() const { return colors_; }
  const std::vector<MeshPiece>& Pieces() const { return pieces_; }  // of its large parts, if it was read
  const Bounds& GetBounds() const { return bounds_; }
  // What of it is above this height, or else what is below. Its parts stay, though they may be empty.
  std::shared_ptr<const Mesh> CutAt(float height, bool above) const;
  // Where a ray first meets it, as a multiple of its direction; infinity when it doesn't. Looks at each
  // triangle.
  float Meet(const Vector3& origin, const Vector3& direction) const;
  uint32_t Id() const { return id_; }  // never used twice

  unsigned VertexArray() const;  // on the graphics card, from its first drawing on

 private:
  void Upload() const;

  std::vector<Vertex> vertices_;
  std::vector<uint32_t> indices_;
  std::vector<Part> parts_;
  std::vector<Color> colors_;
  std::vector<MeshPiece> pieces_;
  Bounds bounds_;
  uint32_t id_;
  mutable int session_ = 0;  // of the graphics, that these belong to
  mutable unsigned array_ = 0, buffers_[3] = {};
};

using MeshPtr = std::shared_ptr<const Mesh>;

}  // namespace engine
