#pragma once
#include "core/EventSystem.h"
#include "core/GameEvents.h"

namespace casmora::CMEventSystem {

// The bus on which the whole game tells what has happened, for those who listen. It makes itself on first use
// and outlives every scene.
class GlobalEventSystem : public Component {
 public:
  static GlobalEventSystem* Instance();  // null once the game is quitting

  CMEventSystem::EventSystem<Events> EventSystem;
  CMEventSystem::EventSystemWithParam<Events, EventParam> EventSystemWithParam;
};

}  // namespace casmora::CMEventSystem

namespace casmora {

using CMEventSystem::GlobalEventSystem;

}  // namespace casmora
