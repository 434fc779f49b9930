// Hands at the end of a forearm, which is given as a direction. They belong to the side where x is `side`, 1
// or -1.
#pragma once
#include "contentbuilder/art/clay/Clay.h"

namespace content::people {

using clay::Solid;
using engine::Vector3;

// Around whatever it holds. The thumb lies towards the other hand.
Solid Fist(const Vector3& hand, const Vector3& forearm, float side, float thick = 1);

// Its palm looks to the front.
Solid OpenHand(const Vector3& hand, const Vector3& forearm, float side, float thick = 1);

// ---- Large left hands that say something, upright above the wrist

Solid Waving();
Solid Pointing();
Solid Winning();
Solid Praising();

}  // namespace content::people
