#pragma once
#include <vector>

#include "house/BuiltHouse.h"

namespace casmora {

// Who flies into the house sees it lifted off its rooms, like a lid: first the roof, then the walls. Its
// garden sinks into the ground. On the way out all of it comes back.
class HouseLid {
 public:
  void Hold(BuiltHouse& house);  // it stands there, over whatever is shown of its rooms
  void Lift(float share);        // 1: it is gone
  bool IsHeld() const { return !parts_.empty(); }

 private:
  struct Part {
    Ref<Object> object;
    Vector3 place;
    float begins;  // as a share of the whole
    bool sinks;
  };
  void Add(Object& part, float begins, bool sinks);

  std::vector<Part> parts_;
  std::vector<Ref<Object>> furniture_;
  Ref<Object> house_;
};

}  // namespace casmora
