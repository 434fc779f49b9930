#pragma once
#include "tutorial/TutorialDialogueSystem.h"

namespace casmora {

// What a host says when the player comes to a new city.
struct NewCityWelcomeRow {
  bool isUnlockedMsg;  // on unlocking the city, or else on entering it
  int neighborhoodLvl;
  TutorialDialogueSystem::Character speaker;
  TutorialDialogueSystem::Expression expression;
  TutorialDialogueSystem::Character visibleCharacter;
};

}  // namespace casmora
