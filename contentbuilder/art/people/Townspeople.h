// People from head to foot: the hosts' heads, hair and clothes on short legs, light enough for a crowd.
#pragma once
#include <optional>

#include "contentbuilder/art/shapes/Shape.h"

namespace content::people {

enum class Who {
  DogOwner,
  Shopper,
  Father,
  Grandfather,
  Roofer,
  Gardener,
  Singer,
  Neighbour,
  Girl,
  Boy,
  Toddler,
  Grandmother,
  Mover,
  IceCreamMan,
  Fireman,
  Painter,
  Lady,
  Contractor,
  SnowGirl,  // they are out in winter
  SnowBoy,
  SnowFather,
  Runner,
  Florist,
  Reader,
  Photographer,
  Baker,
  Mother,
  LittleSister
};

// In metres and degrees, of somebody who stands at 0 and looks towards +z.
struct Stance {
  static constexpr Vector3 kDown{0.37f, 0.56f, 0.06f};

  // Hands; without one the arm is drawn apart, so that it can move.
  std::optional<Vector3> left = Vector3{-kDown.x, kDown.y, kDown.z}, right = kDown;
  float turn = 0, nod = 0, tilt = 0;  // of the head: to the right, down, to the right shoulder
  float lean = 0, sway = 0;           // forward, to the left
  float stride = 0;                   // of the right foot
  bool sits = false;
  float seat = 0;      // how high it is
  bool walks = false;  // on legs that are drawn apart
};

// Whoever is seen from near has fingers and a window in his eyes. In town eyes are large and dark, and there
// are fingers once one comes close. Groups of friends look the same from everywhere.
enum class Seen { FromAfar, InGroup, CloseUp, FromNear };

Shape DrawPerson(Who who, const Stance& stance, Seen seen = Seen::FromAfar);

// A scarf, and a hat for whoever has none.
Shape DrawWarmClothes(Who who, const Stance& stance);
// A hat and a cape, for Halloween.
Shape DrawCostume(Who who, const Stance& stance);

// Limbs that move: the right arm from its shoulder, and a leg from its hip.
Shape DrawArm(Who who, const Vector3& hand, Seen seen, bool isOpen = false);
Shape DrawLeg(Who who, Seen seen);
Vector3 ShoulderOf(Who who);
Vector3 HipOf(Who who);

}  // namespace content::people
