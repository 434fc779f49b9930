/*
 * Gives scene files and bindings the names of the witness's fields and actions, and notes calls on
 * the shared list.
 */
#include "tests/engine/scene/Witness.h"

#include "engine/scene/Describe.h"

namespace engine {

DESCRIBE(Witness) {
  Field("friendObject", &Witness::friendObject);
  Field("others", &Witness::others).Optional();
  Field("number", &Witness::number);
  Field("text", &Witness::text);
  Field("onKnock", &Witness::onKnock);
  Action("Knock", &Witness::Knock);
  Action("Meet", &Witness::Meet);
}

void Witness::Meet(Ref<Object> object, std::string how) {
  Note("meets " + (object ? object->name : "nobody") + " " + how);
}

void Witness::Note(const std::string& call) {
  calls.push_back(Name() + " " + call);
  // Comes last, because the reaction may throw or destroy this witness.
  if (react) react(*this, call);
}

}  // namespace engine
