/*
 * Holds a triangle mesh, derives bent or cut copies from it, and brings it to the graphics card
 * when it is first needed. The constructor checks parts, indices and colours once, so the other
 * methods can use them as indices without looking again. The copies go through the same
 * constructor and get their own id. VertexArray uploads whenever the current session is not the
 * one the buffers were made in, and the destructor deletes them only within that session.
 */
#include "engine/render/Mesh.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <limits>
#include <stdexcept>

#include "engine/render/MeshPieces.h"
#include "engine/render/gl/Session.h"

namespace engine {

Mesh::Mesh(std::vector<Vertex> vertices, std::vector<uint32_t> indices, std::vector<Part> parts,
           std::vector<Color> colors)
    : vertices_(std::move(vertices)),
      indices_(std::move(indices)),
      parts_(std::move(parts)),
      colors_(std::move(colors)) {
  static uint32_t lastId = 0;
  id_ = ++lastId;
  if (parts_.empty()) parts_ = {{0, static_cast<uint32_t>(indices_.size())}};
  for (const Part& part : parts_) {
    // Added in 64 bits, because a first of 4294967295 and a count of 2 would wrap to 1 in 32 bits
    // and pass.
    if (uint64_t{part.first} + part.count > indices_.size()) {
      throw std::runtime_error("mesh: a part reaches past the indices");
    }
  }
  for (uint32_t index : indices_) {
    if (index >= vertices_.size()) throw std::runtime_error("mesh: an index without a vertex");
  }
  if (!colors_.empty() && colors_.size() != vertices_.size()) {
    throw std::runtime_error("mesh: not one colour a vertex");
  }
  if (vertices_.empty()) return;
  // Starts at a vertex and not at the origin, which may lie outside the mesh.
  bounds_ = {vertices_[0].position, vertices_[0].position};
  for (const Vertex& vertex : vertices_) bounds_.Include(vertex.position);
}

Mesh::~Mesh() {
  // Zero means never uploaded. In another session the same names could belong to other objects.
  if (!session_ || session_ != gl::Session()) return;
  glDeleteVertexArrays(1, &array_);
  glDeleteBuffers(3, buffers_);
}

// Calls bend once a vertex. Vertices in one place, split for their normals or uvs, need the same
// answer each time, or the surface tears there.
std::shared_ptr<const Mesh> Mesh::Bent(const std::function<Vector3(const Vector3&)>& bend) const {
  std::vector<Vertex> vertices = vertices_;
  for (Vertex& vertex : vertices) vertex.position = bend(vertex.position);
  return std::make_shared<Mesh>(std::move(vertices), indices_, parts_, colors_);
}

// Clips each triangle at the height and leaves the cut open, without a lid. Old vertices all stay
// in the list so that their indices hold; new ones come behind them. A corner exactly at the
// height is kept on either side.
std::shared_ptr<const Mesh> Mesh::CutAt(float height, bool above) const {
  std::vector<Vertex> vertices = vertices_;
  std::vector<Color> colors = colors_;
  std::vector<uint32_t> indices;
  std::vector<Part> parts;
  // How far a corner lies on the side that is kept; below 0 it goes.
  auto inside = [&](uint32_t corner) {
    const float over = vertices_[corner].position.y - height;
    return above ? over : -over;
  };
  auto addBetween = [&](uint32_t from, uint32_t to) {
    // From 3 inside to 1 outside it is 3 / (3 + 1) = 0.75 of the way. Only called when one end is
    // at least 0 and the other below, so the divisor is never 0.
    const float way = inside(from) / (inside(from) - inside(to));
    const Vertex &a = vertices_[from], &b = vertices_[to];
    vertices.push_back(
        {Lerp(a.position, b.position, way), Lerp(a.normal, b.normal, way), a.uv + (b.uv - a.uv) * way});
    if (!colors_.empty()) colors.push_back(Lerp(colors_[from], colors_[to], way));
    return static_cast<uint32_t>(vertices.size() - 1);
  };
  for (const Part& part : parts_) {
    const auto first = static_cast<uint32_t>(indices.size());
    for (uint32_t i = part.first; i < part.first + part.count; i += 3) {
      // Four are enough: one corner kept gives 3, two give 4, and three give 3 again.
      uint32_t left[4], count = 0;  // corners of what is left of the triangle
      for (uint32_t side = 0; side < 3; ++side) {
        const uint32_t from = indices_[i + side], to = indices_[i + (side + 1) % 3];
        if (inside(from) >= 0) left[count++] = from;
        if ((inside(from) >= 0) != (inside(to) >= 0)) left[count++] = addBetween(from, to);
      }
      // A fan from the first corner, which keeps the winding: four corners become 0 1 2 and 0 2 3.
      for (uint32_t corner = 2; corner < count; ++corner)
        indices.insert(indices.end(), {left[0], left[corner - 1], left[corner]});
    }
    // Added even when empty, so that the parts keep their numbers.
    parts.push_back({first, static_cast<uint32_t>(indices.size()) - first});
  }
  return std::make_shared<Mesh>(std::move(vertices), std::move(indices), std::move(parts), std::move(colors));
}

// Solves origin + at * direction = corner + along * side + aside * other for each triangle. With a
// direction of length 2, a hit 6 units away gives 3. Backs are hit as well, since dividing by size
// cancels its sign.
float Mesh::Meet(const Vector3& origin, const Vector3& direction) const {
  float nearest = std::numeric_limits<float>::infinity();
  for (size_t i = 0; i + 2 < indices_.size(); i += 3) {
    const Vector3 &corner = vertices_[indices_[i]].position,
                  side = vertices_[indices_[i + 1]].position - corner,
                  other = vertices_[indices_[i + 2]].position - corner, across = direction.Cross(other),
                  from = origin - corner, up = from.Cross(side);
    const float size = side.Dot(across);
    // The ray runs parallel to the triangle, or the triangle has no area; there is nothing to
    // divide by.
    if (size == 0) continue;
    const float along = from.Dot(across) / size, aside = direction.Dot(up) / size, at = other.Dot(up) / size;
    if (along >= 0 && aside >= 0 && along + aside <= 1 && at > 0) nearest = std::min(nearest, at);
  }
  return nearest;
}

unsigned Mesh::VertexArray() const {
  if (session_ != gl::Session()) Upload();
  return array_;
}

void Mesh::Upload() const {
  session_ = gl::Session();
  glGenVertexArrays(1, &array_);
  glGenBuffers(3, buffers_);
  // Bound first, as it records the attributes and the index buffer that are set while it is
  // current. It is still bound on return.
  glBindVertexArray(array_);
  glBindBuffer(GL_ARRAY_BUFFER, buffers_[0]);
  glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(vertices_.size() * sizeof(Vertex)), vertices_.data(),
               GL_STATIC_DRAW);
  // The numbers are the attribute locations that a shader has to read from.
  for (auto [place, count, offset] : {std::tuple{0, 3, offsetof(Vertex, position)},
                                      {1, 3, offsetof(Vertex, normal)},
                                      {2, 2, offsetof(Vertex, uv)}}) {
    glEnableVertexAttribArray(static_cast<GLuint>(place));
    glVertexAttribPointer(static_cast<GLuint>(place), count, GL_FLOAT, GL_FALSE, sizeof(Vertex),
                          reinterpret_cast<const void*>(offset));
  }
  if (!colors_.empty()) {
    // Has to be bound before the pointer is set, which remembers the buffer bound at that time.
    // Without colours, attribute 3 stays off and a shader reads one constant value for all
    // vertices.
    glBindBuffer(GL_ARRAY_BUFFER, buffers_[1]);
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(colors_.size() * sizeof(Color)), colors_.data(),
                 GL_STATIC_DRAW);
    glEnableVertexAttribArray(3);
    glVertexAttribPointer(3, 4, GL_FLOAT, GL_FALSE, 0, nullptr);
  }
  glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, buffers_[2]);
  glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(indices_.size() * sizeof(uint32_t)),
               indices_.data(), GL_STATIC_DRAW);
}

}  // namespace engine
