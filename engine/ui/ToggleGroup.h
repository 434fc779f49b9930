/*
 * A component that ties toggles together; they register themselves and ask it before going off.
 */
#pragma once
#include <vector>

#include "engine/scene/Component.h"

namespace engine {

class Toggle;

// Of its toggles only one is on.
class ToggleGroup : public Component {
 public:
  // While false, the last toggle that is on refuses to go off. Nothing here switches a first one
  // on.
  bool allowsAllOff = false;

  bool AnyOn() const { return On() != nullptr; }
  Toggle* On() const;
  std::vector<Toggle*> Toggles() const;

 private:
  friend class Toggle;
  void Add(Toggle* toggle);
  void Remove(Toggle* toggle);
  void SwitchOthersOff(const Toggle& on, bool raise);

  std::vector<Ref<Toggle>> toggles_;
};

}  // namespace engine
