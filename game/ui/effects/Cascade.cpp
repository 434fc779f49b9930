#include "ui/effects/Cascade.h"

#include "engine/base/Curve.h"
#include "engine/ui/UIImage.h"

namespace casmora {

DESCRIBE(Cascade) {
  Field("movesInside", &Cascade::movesInside);
}

namespace {

constexpr float kBefore = 0.12f, kBetween = 0.03f, kGrows = 0.25f, kFrom = 0.85f;
constexpr float kBetweenPops = 0.045f;
constexpr int kMost = 8;  // all others lie below the edge, or come with the last of these
constexpr float kOver = kBefore + kBetweenPops * static_cast<float>(kMost) + kGrows;

}  // namespace

void Cascade::OnEnable() {
  age_ = 0;
  Show(age_);
}

void Cascade::PopUp() {
  isPopping_ = true;
  age_ = 0;
  Show(age_);
}

void Cascade::OnUpdate() {
  if (age_ >= kOver) return;
  age_ += Clock::UnscaledDelta();
  Show(age_);
  if (age_ >= kOver) isPopping_ = false;
}

// Whoever is closed meanwhile opens whole.
void Cascade::OnDisable() {
  if (age_ < kOver) Show(kOver);
  isPopping_ = false;
}

// A strip slides in from its edge together with the buttons on it.
void Cascade::Show(float age) {
  const bool isStrip = !movesInside && Get<UIImage>();
  if (isStrip) GetTransform()->SetLocalScale({isPopping_ ? Ease(Easing::OutBack, age / kGrows) : 1, 1, 1});
  const float between = isPopping_ ? kBetweenPops : kBetween, from = isPopping_ ? 0 : kFrom,
              before = isPopping_ ? 0 : kBefore;
  for (int i = 0, order = 0; i < Owner()->ChildCount(); ++i) {
    Object* part = movesInside ? Owner()->Child(i)->Child(0) : Owner()->Child(i);
    const float own = (age - before - between * static_cast<float>(std::min(order, kMost))) / kGrows;
    part->GetTransform()->SetLocalScale(Vector3::One() * Lerp(from, 1, Ease(Easing::OutBack, own)));
    order += Owner()->Child(i)->IsActiveSelf();
  }
}

}  // namespace casmora
