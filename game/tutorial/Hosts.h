#pragma once

namespace casmora {

// Who explains the game to the player, and the faces that they make.
struct Hosts {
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
  enum class Outfit { Default, PaintMixing, Carpentry, Concentration };
  enum class Half { Both, Left, Right };  // of the screen, that they and their words may cover
};

}  // namespace casmora
