#pragma once
#include "engine/base/Math.h"
#include "engine/render/Quads.h"
#include "engine/scene/Component.h"
#include "engine/scene/Event.h"

namespace engine {

class Camera;

Bounds Around(const Bounds& bounds, const Matrix& placement);  // the moved box, in a box along the axes

// What cameras see. Where it is and whether it is in view is known headless too.
class Drawable : public Component {
 public:
  virtual Bounds LocalBounds() const = 0;
  Bounds WorldBounds() const;
  // An enabled camera had it in view in the last frame. False until its first frame is over.
  bool IsVisible() const { return visible_ && IsActiveAndEnabled(); }

  Event<> onCameIntoView, onLeftView;

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  friend class DrawList;
  int listed_ = -1;  // its place among all that may be drawn
  bool visible_ = false;
};

// Pictures, lines, particles and text in the world: quads that blend with what is behind them. They are drawn
// after the meshes, by rising order, and within one order from far to near.
class QuadDrawable : public Drawable {
 public:
  int order = 0;

  // Corners in the space of the world.
  virtual void AddQuads(const Camera& camera, std::vector<QuadBatch>& batches) const = 0;
};

}  // namespace engine
