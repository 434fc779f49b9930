#pragma once
#include <vector>

#include "engine/render/Renderer.h"
#include "house/BuiltHouse.h"

namespace casmora {

// Who flies into the house sees it lifted off its rooms, like a lid: first the roof, then the walls swing
// away. Its garden fades into the lawn. On the way out all of it comes back.
class HouseLid {
 public:
  void Hold(BuiltHouse& house);  // it stands there, over whatever is shown of its rooms
  void Lift(float share);        // 1: it is gone
  bool IsHeld() const { return !parts_.empty(); }
  bool FadesGarden() const;  // another one may take its place

 private:
  struct Part {
    Ref<Object> object;
    Vector3 place;
    Quaternion turn;
    float begins;  // as a share of the whole
  };
  struct Paint {
    Color color, glow;
  };
  struct Thing {
    Ref<Renderer> part;
    std::vector<MaterialProperties> own;  // which it gets back
    std::vector<Paint> paints = {};       // of each material
  };
  void Add(Object& part, float begins);
  void AddGarden(const Object& piece, const std::vector<const Object*>& clinging);  // but not what clings
  void FadeGarden(float share) const;

  std::vector<Part> parts_;
  std::vector<Thing> garden_;
  std::vector<Ref<Object>> furniture_;
  Ref<Object> house_;
  Vector3 middle_, away_;  // of the house, and from who looks at it
  bool isUnderSnow_ = false;
  float share_ = 1;
};

}  // namespace casmora
