/*
 * Offers eight pointer events to scene data and tells which of them have listeners. Hears() finds
 * the event by the type of its handler interface, so a new kind needs a row in that table too.
 */
#include "engine/ui/EventTrigger.h"

#include "engine/scene/Describe.h"

namespace engine {

DESCRIBE(EventTrigger) {
  Field("onEnter", &EventTrigger::onEnter);
  Field("onExit", &EventTrigger::onExit);
  Field("onDown", &EventTrigger::onDown);
  Field("onUp", &EventTrigger::onUp);
  Field("onClick", &EventTrigger::onClick);
  Field("onDragBegin", &EventTrigger::onDragBegin);
  Field("onDrag", &EventTrigger::onDrag);
  Field("onDragEnd", &EventTrigger::onDragEnd);
}

bool EventTrigger::Hears(const std::type_info& handler) const {
  // Holds references, so no event is copied for the question.
  const std::pair<const std::type_info&, const Event<PointerEvent>&> events[] = {
      {typeid(IPointerEnter), onEnter}, {typeid(IPointerExit), onExit},   {typeid(IPointerDown), onDown},
      {typeid(IPointerUp), onUp},       {typeid(IPointerClick), onClick}, {typeid(IDragBegin), onDragBegin},
      {typeid(IDrag), onDrag},          {typeid(IDragEnd), onDragEnd}};
  for (const auto& [type, event] : events) {
    if (type == handler) return !event.IsEmpty();
  }
  // Types that aren't in the table count as unheard.
  return false;
}

}  // namespace engine
