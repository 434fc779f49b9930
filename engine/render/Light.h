#pragma once
#include "engine/base/Math.h"
#include "engine/scene/Component.h"

namespace engine {

// The sun, shining along its object's forward axis. Only the first enabled one counts, so that rigs can be
// switched by their objects. A scene without any has a friendly noon.
class DirectionalLight : public Component {
 public:
  static DirectionalLight* Current();

  Color color{1, 0.93f, 0.80f, 1};
  float intensity = 1.28f;
  float shadow = 0.9f;  // how much of its light a shadow takes away

 protected:
  void OnEnable() override;
  void OnDisable() override;
};

// The light that comes from everywhere, and the air between. The first enabled one counts.
class Ambience : public Component {
 public:
  static Ambience* Current();

  Color sky{0.58f, 0.67f, 0.80f, 1};
  Color ground{0.62f, 0.53f, 0.46f, 1};
  float front = 0;  // more of it where one looks, so that no wall lies in the dark from any side
  Color fogColor{0.749f, 0.890f, 0.949f, 1};
  float fogStart = 0, fogEnd = 0;  // distances; no fog while the end is not behind the start

  // A cloud takes this share of the sun, but for a clearing so far to both sides of the middle, and the spot.
  float cloud = 0, clearing = 0;
  Vector3 spot;
  float spotlight = 0;  // 0..1: how far the sun has broken through there
  float warmth = 0;     // what comes back from the ground in both

 protected:
  void OnEnable() override;
  void OnDisable() override;
};

}  // namespace engine
