#pragma once
#include <vector>

#include "core/Engine.h"
#include "engine/render/Renderer.h"

namespace casmora {

// A house that nobody cares for leans, its ridge sinks, and stands in the low sun of an early morning. Once
// all is mended it stands up, and the day is bright.
class Disrepair : public Component {
 public:
  void Show(bool isNeglected);
  bool IsNeglected() const { return isNeglected_; }

 protected:
  void OnLateUpdate() override;

 private:
  struct Part {
    Ref<Renderer> renderer;
    MeshPtr straight;
  };

  void Gather();
  void Bend(float strength);
  void Soil(float share);

  std::vector<Part> parts_;
  Bounds house_;
  float mended_ = 0;  // seconds since then
  bool isNeglected_ = false;
};

}  // namespace casmora
