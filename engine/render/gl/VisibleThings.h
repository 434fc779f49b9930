#pragma once
#include <vector>

#include "engine/render/View.h"
#include "engine/render/gl/Instances.h"

namespace engine {
class Camera;
}

namespace engine::gl {

// What a camera sees, in the order of drawing.
struct VisibleThings {
  Instances opaque, blended;
  std::vector<const QuadDrawable*> quads;

  void CollectMeshes(const Camera& camera, const View& view, const Rect& part);  // of the view's pixels
  void CollectQuads(const Camera& camera, const View& view);

 private:
  struct Item {
    const DrawItem* item;
    float distance;
  };
  void AddOpaque(const Frustum& frustum);
  void AddPieces(const Item& item, const Frustum& frustum);

  std::vector<Item> solid_, clear_;  // kept for their memory
  std::vector<std::pair<const QuadDrawable*, float>> quadsByDistance_;
};

}  // namespace engine::gl
