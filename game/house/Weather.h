#pragma once
#include <optional>

#include "core/Engine.h"

namespace casmora {

// The light in the street of the house, which is at its fullest over the house itself: a fine day, a blue
// evening in snow, or mist.
class Weather : public Component {
 public:
  void SetMist(float share);
  Color SkyInstead(const Color& fair) const;  // of that of a fine day

 protected:
  void OnLateUpdate() override;

 private:
  struct Light {
    Color sun;
    float strength;
    Color sky, ground, haze;
    float clear, hidden;  // how far one sees
    float cloud, warmth;  // around the house, and before it
  };
  static const Light kMist, kWinterEvening;

  void Shine();

  std::optional<Light> fair_;  // as the scene has it
  float mist_ = 0;
  bool isSnow_ = false;
};

}  // namespace casmora
