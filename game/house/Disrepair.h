#pragma once
#include <vector>

#include "core/Engine.h"
#include "engine/render/Renderer.h"

namespace casmora {

// A house that nobody cares for leans, its ridge sinks, and mist lies over its street. Once all is mended it
// stands up, and the sun comes out.
class Disrepair : public Component {
 public:
  void Show(bool isNeglected);
  bool IsNeglected() const { return isNeglected_; }
  Color SkyInstead(const Color& fair) const;

 protected:
  void OnLateUpdate() override;

 private:
  struct Part {
    Ref<Renderer> renderer;
    MeshPtr straight;
  };
  struct Weather {
    Color sun;
    float strength;
    Color sky, ground, haze;
    float clear, hidden;  // how far one sees
  };
  static const Weather kMist;

  void Gather();
  void Bend(float strength);
  void Cloud(float share);

  std::vector<Part> parts_;
  Bounds house_;
  std::optional<Weather> fair_;
  float mended_ = 0, mist_ = 0;  // seconds since then; how much of it there is
  bool isNeglected_ = false;
};

}  // namespace casmora
