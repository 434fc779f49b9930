#pragma once
#include <string>
#include <vector>

#include "core/Engine.h"

namespace casmora {

// A path through the places of its objects.
class EditorPathScript : public Component {
 public:
  std::vector<Ref<Object>> path_objs;
};

// Moves its object along a path, round and round: the cars of a city.
class MoveOnPathScript : public Component {
 public:
  Ref<EditorPathScript> PathToFollow;
  int CurrentWayPointID = 0;  // where it is heading
  float speed = 0;            // units a second
  float rotationSpeed = 5;
  float reachDistance = 1;  // so near it heads for the next one

 protected:
  void OnCreate() override;
  void OnUpdate() override;
};

}  // namespace casmora
