#pragma once
#include <vector>

#include "house/BuiltHouse.h"

namespace casmora {

// Who flies into the house sees its shell lifted off its rooms with all that clings to it, and its garden
// sink. On the way out all of it comes back.
class HouseLid {
 public:
  void Hold(BuiltHouse& house);  // it stands there, over whatever is shown of its rooms
  void Lift(float share);        // 1: it is gone
  bool IsHeld() const { return !parts_.empty(); }

 private:
  void Add(const Ref<Object>& object, float way);

  struct Part {
    Ref<Object> object;
    Vector3 place;
    float way;  // upwards
  };
  std::vector<Part> parts_;
  Ref<Object> house_;
};

}  // namespace casmora
