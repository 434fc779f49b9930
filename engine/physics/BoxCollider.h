#pragma once
#include "engine/base/Math.h"
#include "engine/scene/Component.h"

namespace engine {

// An oriented box that rays and contacts feel, on the layer of its object.
class BoxCollider : public Component {
 public:
  Vector3 center;
  Vector3 size{1, 1, 1};
  bool isTrigger = false;  // rays hit it all the same

  Bounds WorldBounds() const;
  // The box as a unit cube around zero that was moved, turned and stretched into its place.
  const Matrix& Place() const;

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  mutable Matrix place_{1};
  mutable Bounds bounds_;
  mutable unsigned version_ = 0;
  mutable Vector3 placedCenter_, placedSize_;
  mutable bool placed_ = false;
  void Refresh() const;
};

}  // namespace engine
