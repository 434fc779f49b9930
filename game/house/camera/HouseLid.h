#pragma once
#include <vector>

#include "engine/render/Renderer.h"
#include "house/BuiltHouse.h"

namespace casmora {

// Who flies into the house sees it taken off its rooms: it crouches, then the roof hops off and flies away,
// then the upper storeys, then the walls. What stands in its garden sinks into the lawn. On the way out all
// of it comes back.
class HouseLid {
 public:
  void Hold(BuiltHouse& house, int floor);  // it stands there, over whatever is shown of its rooms
  void Lift(float share);                   // 1: it is gone
  bool IsHeld() const { return !parts_.empty(); }
  bool ClearsGarden() const;  // another one may take its place

 private:
  enum class Way { SwingsLeft, SwingsRight, Sinks };
  struct Part {
    Ref<Object> object;
    Vector3 place;
    Quaternion turn;
    float begins;  // as a share of the whole
    Way way;
  };
  struct Cut {
    Ref<Renderer> part;
    MeshPtr whole, left;
  };
  struct Paint {
    Color color, glow;
  };
  struct Ground {
    Ref<Renderer> part;
    std::vector<MaterialProperties> own;  // which it gets back
    std::vector<Paint> paints = {};       // of each material
  };
  struct Plant {
    Ref<Object> object;
    Vector3 place;
    float height;
  };
  void Add(Object& part, float begins, Way way);
  void AddRoof(Object& piece, int topFloor);
  void AddGarden(const Object& piece, const std::vector<const Object*>& clinging);  // but not what clings
  void AddGround(Renderer& part);
  void CutOff(const Object& part, float height, Object& upper);
  void FadeGround(float share) const;
  void SinkGarden(float share) const;
  void LetGo();

  std::vector<Part> parts_;
  std::vector<Cut> cuts_;
  std::vector<Ground> grounds_;
  std::vector<Plant> plants_;
  Ref<Object> house_, upper_, roof_;
  Vector3 middle_, away_;  // of the house, and from who looks at it
  bool isUnderSnow_ = false;
  float share_ = 1;
};

}  // namespace casmora
