/*
 * Gathers draw items into batches and draws each batch with one instanced call. Adding puts the
 * instance data into one flat array, while a batch remembers its range there. The buffer has to be
 * uploaded after the last addition and before the first draw, since drawing merely points into it.
 */
#include "engine/render/gl/Instances.h"

#include <epoxy/gl.h>

#include <algorithm>

#include "engine/render/gl/Session.h"

namespace engine::gl {

void Instances::Clear() {
  instances_.clear();
  batches_.clear();
}

void Instances::Add(const DrawItem& item, const Mesh::Part& part, float distance) {
  // Only the last batch is compared, so the order of adding decides the number of calls. Keys A,
  // A, B, A with the same part give three batches, which start at 0, 2 and 3.
  if (batches_.empty() || batches_.back().key != item.key || batches_.back().part.first != part.first ||
      batches_.back().part.count != part.count) {
    batches_.push_back({item.key, item.surface, item.mesh, part, instances_.size(), 0, distance});
  }
  Batch& batch = batches_.back();
  ++batch.count;
  batch.nearest = std::min(batch.nearest, distance);
  instances_.push_back(item.instance);
}

void Instances::Upload() {
  if (session_ != Session()) {
    session_ = Session();
    glGenBuffers(1, &buffer_);
  }
  glBindBuffer(GL_ARRAY_BUFFER, buffer_);
  glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(instances_.size() * sizeof(Instance)),
               instances_.data(), GL_STREAM_DRAW);
}

void Instances::Draw(const Batch& batch) const {
  glBindVertexArray(batch.mesh->VertexArray());
  glBindBuffer(GL_ARRAY_BUFFER, buffer_);
  auto read = [&](GLuint place, GLenum type, GLboolean normalized, size_t offset) {
    glEnableVertexAttribArray(place);
    glVertexAttribDivisor(place, 1);
    // The start of the batch goes into the pointer, so the attributes are set anew for each batch.
    // A batch that starts at 2 skips two whole instances.
    glVertexAttribPointer(place, 4, type, normalized, sizeof(Instance),
                          reinterpret_cast<const void*>(batch.first * sizeof(Instance) + offset));
  };
  for (GLuint row = 0; row < 3; ++row) read(4 + row, GL_FLOAT, GL_FALSE, row * 4 * sizeof(float));
  read(10, GL_FLOAT, GL_FALSE, offsetof(Instance, tiling));
  read(7, GL_UNSIGNED_BYTE, GL_TRUE, offsetof(Instance, color));
  read(8, GL_UNSIGNED_BYTE, GL_TRUE, offsetof(Instance, rim));
  read(9, GL_UNSIGNED_BYTE, GL_TRUE, offsetof(Instance, emission));
  glDrawElementsInstanced(GL_TRIANGLES, static_cast<GLsizei>(batch.part.count), GL_UNSIGNED_INT,
                          reinterpret_cast<const void*>(batch.part.first * sizeof(uint32_t)),
                          static_cast<GLsizei>(batch.count));
  ++Calls();
}

}  // namespace engine::gl
