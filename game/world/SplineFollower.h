#pragma once
#include <vector>

#include "core/Engine.h"

namespace casmora {

// Leads its object along a smooth curve through some points.
class SplineFollower : public Component {
 public:
  // Missing turns keep the last one.
  void Follow(std::vector<Vector3> points, std::vector<Quaternion> turns, float seconds);
  bool IsUnderWay() const { return passed_ < seconds_; }

 protected:
  void OnUpdate() override;

 private:
  void Place(float share);

  std::vector<Vector3> points_;
  std::vector<Quaternion> turns_;
  float seconds_ = 0, passed_ = 0;
};

}  // namespace casmora
