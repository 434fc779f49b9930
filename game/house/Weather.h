#pragma once
#include <array>

#include "core/Engine.h"
#include "engine/render/Light.h"

namespace casmora {

inline constexpr size_t kDayHours = 3;

// The light in the street of the house, which is at its fullest over the house itself: an hour of a fine day,
// an evening, or a golden morning. Between the street and the rooms it changes softly.
class Weather : public Component {
 public:
  static constexpr float kForenoon = 0.3f;  // so much of the dawn is left then, whatever evening comes

  void SetDawn(float share);
  float Dawn() const { return dawn_; }
  Color SkyInstead(const Color& fair) const;  // of that of a fine day

 protected:
  void OnLateUpdate() override;

 private:
  struct Light {
    Color sun;
    float strength = 0;
    Color sky, ground, haze;
    float clear = 0, hidden = 0;  // how far one sees
    float cloud = 0, warmth = 0;  // around the house, and before it
    float front = 0;
  };
  struct Hour {
    Light light;
    float height, bearing;  // of the sun's rays, in degrees
  };
  static const std::array<Hour, kDayHours> kHours;
  static const Light kDawn, kEvening, kWinterEvening;

  static Light Between(Light a, Light b, float share);
  void Shine(const Light& light) const;

  Ref<Ambience> air_;  // that counts now
  Light own_, before_, shown_;
  float share_ = 1;  // of the way from the light before to its own
  float dawn_ = 0;
  bool isSnow_ = false, isEvening_ = false;
};

}  // namespace casmora
