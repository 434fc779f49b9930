#pragma once
#include "core/Singleton.h"

namespace casmora {

// The hosts who explain the game to the player, and the faces that they make.
class TutorialDialogueSystem : public Singleton<TutorialDialogueSystem> {
 public:
  enum class Character { Vorrel, Perrix, Corvane, Lisendra, Ovessa, Ulvey, Both };
  enum class Expression {
    HAPPY,
    DETERMINED,
    ANNOYED,
    CONGRATULATORY,
    EXCITED,
    EXPLAINING,
    NERVOUS,
    SERIOUS,
    SURPRISED,
    TRIUMPH,
    WORRIED,
    WOW,
  };
};

}  // namespace casmora
