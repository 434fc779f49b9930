/*
 * A damped spring drives the scale: Hit adds speed, the update pulls flat_ back to 0, and Show
 * adds to the width what it takes from the height.
 */
#include "ui/effects/Squash.h"

namespace casmora {

DESCRIBE(Squash) {
  Field("swells", &Squash::swells);
}

Squash& Squash::Of(Object& thing) {
  auto* squash = thing.Get<Squash>();
  return squash ? *squash : *thing.Add<Squash>();
}

void Squash::Hit() {
  constexpr float kBlow = 3.2f, kHardest = 4;
  speed_ = std::min(speed_ + kBlow, kHardest);
  size_ += swells;
}

void Squash::OnUpdate() {
  constexpr float kStiff = 620, kCalms = 17, kLongest = 1 / 30.0f, kStill = 0.002f;
  if (flat_ == 0 && speed_ == 0) return;
  // Longer frames count as a thirtieth of a second, because far bigger steps would make this stiff
  // spring swing ever wider.
  const float seconds = std::min(Clock::UnscaledDelta(), kLongest);
  speed_ -= (kStiff * flat_ + kCalms * speed_) * seconds;
  flat_ += speed_ * seconds;
  if (std::abs(flat_) < kStill && std::abs(speed_) < kStill * kStiff / kCalms) flat_ = speed_ = 0;
  Show();
}

void Squash::OnDisable() {
  flat_ = speed_ = 0;
  size_ = 1;
  Show();
}

void Squash::Show() {
  GetTransform()->SetLocalScale(Vector3(1 + flat_, 1 - flat_, 1) * size_);
}

}  // namespace casmora
