#pragma once
#include <vector>

#include "house/BuiltHouse.h"

namespace casmora {

// Who flies into the house sees it lifted off its rooms, like a lid, with its garden and all that stands
// there. On the way out it comes back.
class HouseLid {
 public:
  void Hold(BuiltHouse& house);  // it stands there, over whatever is shown of its rooms
  void Lift(float share);        // 1: it is gone
  bool IsHeld() const { return !parts_.empty(); }

 private:
  struct Part {
    Ref<Object> object;
    Vector3 place;
  };
  std::vector<Part> parts_;
  Ref<Object> house_;
};

}  // namespace casmora
