/*
 * Switches a sign between a small and a large size, and plays the matching animation.
 */
#include "world/ForSaleSign.h"

namespace casmora {

DESCRIBE(ForSaleSign) {
  Field("typeText", &ForSaleSign::typeText);
  Field("tree", &ForSaleSign::tree);
  Field("look", &ForSaleSign::look);
}

namespace {

constexpr Vector2 kSmall{208, 88}, kLarge{300, 160};

}  // namespace

void ForSaleSign::OnCreate() {
  IconUIScript::OnCreate();
  largest_ = kLarge;
}

// Its look begins anew, too.
void ForSaleSign::OnEnable() {
  isCalling_ = false;
  SetSize(kSmall);
}

void ForSaleSign::Call(bool calls) {
  // A repeated call with the same value must not start the animation again.
  if (calls == isCalling_) return;
  isCalling_ = calls;
  SetSize(calls ? kLarge : kSmall);
  look->Play(calls ? "Grows" : "Shrinks");
}

}  // namespace casmora
