/*
 * Lets a ring grow at a given place, then fill, and hides it when longTapTime is up.
 */
#include "houseui/LongTapIndicatorUIScript.h"

namespace casmora {

DESCRIBE(LongTapIndicatorUIScript) {
  Field("indicator", &LongTapIndicatorUIScript::indicator);
  Field("longTapTime", &LongTapIndicatorUIScript::longTapTime);
}

namespace {

constexpr float kGrows = 0.25f;  // share of the time; then it fills

}  // namespace

void LongTapIndicatorUIScript::ShowIndicator(Vector2 position) {
  GetTransform()->SetPosition(position);
  SetActive(true);
  Show(0);
}

void LongTapIndicatorUIScript::OnUpdate() {
  // The time is capped at longTapTime below, so the full ring stays for a frame before it is
  // hidden.
  if (time_ >= longTapTime) return HideIndicator();
  Show(std::min(time_ + Clock::Delta(), longTapTime));
}

void LongTapIndicatorUIScript::Show(float time) {
  time_ = time;
  float share = time / longTapTime;
  GetTransform()->SetLocalScale(Vector3::One() * std::min(share / kGrows, 1.0f));
  // With 0.4 seconds, the ring is full-sized and empty at 0.1, and half filled at 0.25.
  indicator->SetFillAmount(std::max(0.0f, (share - kGrows) / (1 - kGrows)));
}

}  // namespace casmora
