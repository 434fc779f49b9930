// Interface elements that belong to things in the world.
#pragma once
#include <vector>

#include "core/Engine.h"
#include "engine/render/Camera.h"
#include "engine/render/Renderer.h"
#include "engine/ui/RawImage.h"

namespace casmora {

// A marker that follows an object of the world while it is near and in sight.
class PositionToTarget : public Component {
 public:
  float Depth() const { return depth_; }

  Ref<Object> target;
  Ref<Renderer> parent;  // whose visibility counts: that of the target's parent without another one

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnUpdate() override;

 private:
  static constexpr float maxDistance = 20;
  bool IsInSight(const Camera& camera) const;

  Ref<Graphic> graphic_;
  float depth_ = 0;
};

// The markers of a scene, nearer ones over farther ones.
class UIPointerManager : public Component {
 public:
  static UIPointerManager* S() { return instance_.Get(); }
  void TogglePointers();
  void Refresh();

  std::vector<Ref<PositionToTarget>> uiPointers;
  bool visible = true;

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  static inline Ref<UIPointerManager> instance_;
};

// Always shows its front to the camera.
class AlwaysFaceCamera : public Component {
 protected:
  void OnUpdate() override;
};

// What a camera sees, as a picture of the interface. All share one texture, so one is shown at a time.
class UIAnimation : public Component {
 public:
  Ref<Camera> animationCamera;
  Ref<RawImage> animationRawImage;

 protected:
  void OnEnable() override;
  void OnDisable() override;
};

// Tells how long something in the world was in view.
class VisibilityTracker : public Component {
 public:
  std::string id;

 protected:
  void OnUpdate() override;

 private:
  bool inView_ = false;
  uint64_t lastBecameVisible_ = 0;
};

}  // namespace casmora
