/*
 * Three small components: one destroys its object after a delay or as soon as it is disabled, one
 * raises an event when a list has moved, and one hides itself outside a certain minute.
 */
#include "ui/layout/SmallHelpers.h"

#include "core/Engine.h"
#include "hub/UISoundType.h"

namespace casmora {

DESCRIBE(SelfDestruct) {
  Field("selfDestructTime", &SelfDestruct::selfDestructTime);
}
DESCRIBE(UICloserScript) {
  Field("contentRect", &UICloserScript::contentRect).Optional();
  Field("scrolled", &UICloserScript::scrolled);
}
DESCRIBE(EasterEggScript) {
  Action("Click", &EasterEggScript::Click);
}

void SelfDestruct::OnEnable() {
  CallLater(selfDestructTime, [this] { Destroy(Owner()); });
}

void SelfDestruct::OnDisable() {
  Destroy(Owner());
}

void UICloserScript::OnStart() {
  if (!contentRect) contentRect = RectTransform::Of(*this);
  posY_ = contentRect->Position().y;
}

void UICloserScript::OnUpdate() {
  constexpr float kFar = 5;
  float height = contentRect->Position().y;
  if (std::abs(height - posY_) <= kFar) return;
  // Stored only when the event is raised, so slow scrolling adds up: from 100, a move to 103 is
  // silent and one to 106 raises it.
  posY_ = height;
  scrolled.Raise();
}

void EasterEggScript::OnStart() {
  std::tm now = Clock::LocalTime();
  // Checked once, at the start, and only within the minute of 12:00.
  if (now.tm_wday != 0 || now.tm_hour != 12 || now.tm_min != 0) SetActive(false);
}

void EasterEggScript::Click() {
  PlayUISound(UISoundType::SWEAT_TOUCH);
  SetActive(false);
}

}  // namespace casmora
