#pragma once
#include <vector>

#include "engine/render/DrawList.h"

namespace engine::gl {

// Many placements of few meshes: those that follow each other with one key are drawn with one call.
class Instances {
 public:
  struct Batch {
    uint64_t key = 0;
    int surface = 0;
    const Mesh* mesh = nullptr;
    Mesh::Part part;
    size_t first = 0, count = 0;
    float nearest = 0;
  };

  void Clear();
  void Add(const DrawItem& item, float distance = 0) { Add(item, item.part, distance); }
  void Add(const DrawItem& item, const Mesh::Part& part, float distance);  // a piece of it
  bool IsEmpty() const { return batches_.empty(); }

  void Upload();
  std::vector<Batch>& Batches() { return batches_; }
  void Draw(const Batch& batch) const;

 private:
  std::vector<Instance> instances_;
  std::vector<Batch> batches_;
  int session_ = 0;
  unsigned buffer_ = 0;
};

}  // namespace engine::gl
