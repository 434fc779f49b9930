#include "engine/ui/Arrival.h"

#include "engine/scene/Describe.h"
#include "engine/scene/Object.h"

namespace engine {

DESCRIBE(Arrival) {
  Field("seconds", &Arrival::seconds);
}

Arrival& Arrival::Of(Object& object) {
  auto* arrival = object.Get<Arrival>();
  return arrival ? *arrival : *object.Add<Arrival>();
}

void Arrival::Come() {
  Hold(Owner()->IsActiveInHierarchy());
  if (isHeld_) coming_ = StartTask(ComeToRest());
}

Task Arrival::ComeToRest() {
  co_await UnscaledSeconds(seconds);
  isHeld_ = false;
}

void Arrival::Hold(bool isHeld) {
  StopTask(coming_);
  isHeld_ = isHeld;
}

bool Arrival::IsOver(const Object& object) {
  for (const Object* one = &object; one; one = one->Parent()) {
    const auto* arrival = one->Get<Arrival>();
    if (arrival && arrival->isHeld_) return false;
  }
  return true;
}

}  // namespace engine
