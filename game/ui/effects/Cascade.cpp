#include "ui/effects/Cascade.h"

#include "engine/base/Curve.h"

namespace casmora {

DESCRIBE(Cascade) {}

namespace {

constexpr float kBefore = 0.12f, kBetween = 0.03f, kGrows = 0.25f, kFrom = 0.85f;
constexpr int kMost = 8;  // all others lie below the edge, or come with the last of these
constexpr float kOver = kBefore + kBetween * static_cast<float>(kMost) + kGrows;

}  // namespace

void Cascade::OnEnable() {
  age_ = 0;
  Show(age_);
}

void Cascade::OnUpdate() {
  if (age_ >= kOver) return;
  age_ += Clock::UnscaledDelta();
  Show(age_);
}

// Whoever is closed meanwhile opens whole.
void Cascade::OnDisable() {
  if (age_ < kOver) Show(kOver);
}

void Cascade::Show(float age) {
  for (int i = 0; i < Owner()->ChildCount(); ++i) {
    const float own = (age - kBefore - kBetween * static_cast<float>(std::min(i, kMost))) / kGrows;
    Owner()->Child(i)->GetTransform()->SetLocalScale(Vector3::One() *
                                                     Lerp(kFrom, 1, Ease(Easing::OutBack, own)));
  }
}

}  // namespace casmora
