/*
 * Keeps the list of toggles that belong together and switches the others off when one goes on. The
 * toggles enter and leave it themselves through SetGroup.
 */
#include "engine/ui/ToggleGroup.h"

#include "engine/scene/Describe.h"
#include "engine/ui/Toggle.h"

namespace engine {

DESCRIBE(ToggleGroup) {
  Field("allowsAllOff", &ToggleGroup::allowsAllOff);
}

// Gives a copy without toggles that are gone, so a change handler may alter the group's list
// during a loop over it.
std::vector<Toggle*> ToggleGroup::Toggles() const {
  std::vector<Toggle*> toggles;
  for (const Ref<Toggle>& toggle : toggles_) {
    if (toggle) toggles.push_back(toggle.Get());
  }
  return toggles;
}

Toggle* ToggleGroup::On() const {
  for (Toggle* toggle : Toggles()) {
    if (toggle->IsOn()) return toggle;
  }
  return nullptr;
}

void ToggleGroup::Add(Toggle* toggle) {
  std::erase(toggles_, nullptr);
  toggles_.push_back(toggle);
}

void ToggleGroup::Remove(Toggle* toggle) {
  std::erase(toggles_, toggle);
}

void ToggleGroup::SwitchOthersOff(const Toggle& on, bool raise) {
  for (Toggle* toggle : Toggles()) {
    if (toggle != &on) toggle->Set(false, raise);
  }
}

}  // namespace engine
