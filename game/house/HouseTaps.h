#pragma once
#include <optional>

#include "core/Engine.h"
#include "data/Renovation.h"
#include "engine/physics/Physics.h"

namespace casmora {

// A tap on something in the house opens the choice for it.
class HouseTaps : public Component {
 public:
  void Click(Vector2 screenPosition);

 private:
  // A floor, a wall or a furniture set of the room that the player is in.
  struct Target {
    RenovatedElement element;
    int set = -1;
    bool isStaging = false;
  };
  static bool TapSpecial(Object& object);
  static bool MayRenovate();
  static std::optional<Target> FindTarget(const RayHit& hit, const Ray& ray);
  static void Open(const Target& target);
};

}  // namespace casmora
