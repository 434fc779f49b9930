// What people do with their arms when they sit at a table, and what they hold.
#pragma once
#include "contentbuilder/art/people/Bust.h"

namespace content::people {

enum class Doing {
  FoldsArms,
  LeansOnHand,
  // One hand is raised …
  Waves,
  Points,
  Wins,
  Praises,
  Listens,
  // … or holds something up, …
  LiftsMug,
  LiftsBrush,
  LiftsIce,
  LiftsTulip,
  // … or both hold it.
  WarmsHands,
  HoldsHouse,
  Reads
};

// "side" is where the one hand is, 1 or -1.
void PutArmsOnTable(Bust& b, const char* skin, const char* clothes, Doing doing, float side);

}  // namespace content::people
