#pragma once
#include <vector>

#include "core/Engine.h"
#include "engine/render/Renderer.h"

namespace casmora {

// Where it is evening, the lamps of a city go on one after another, from a place on.
class Lamplighter : public Component {
 public:
  void Begin(const Vector3& from, float after);  // beside the city's map

 protected:
  void OnUpdate() override;

 private:
  struct Unlit {
    Ref<Renderer> thing;
    std::vector<MaterialPtr> lit;
    float waits;  // seconds
  };
  std::vector<Unlit> unlit_;
};

}  // namespace casmora
