// Bodies from the shoulders to the soles, for pictures of people who stand. Everything is measured as in a
// Bust, whose head belongs on top; the viewer's right is where x is more than 0.
#pragma once
#include <array>

#include "contentbuilder/art/people/Clothes.h"

namespace content::people {

inline constexpr float kSoles = -3.62f;

struct Arm {
  Vector3 elbow, wrist;
};
struct Leg {
  Vector3 knee, ankle;
  float out = 0;    // degrees that the toe points away
  float heel = -1;  // of a foot in the air: how far its toe points down
};
using PairOfLegs = std::array<Leg, 2>;

struct Below {
  const char *cloth, *shoes;
  bool isSkirt = false;
};

// A chest that tapers to the waist, in whatever people wear.
void DressBody(Bust& b, Clothes wear, const char* color);
void AddLegs(Bust& b, const Below& below, const PairOfLegs& legs);
void AddArm(Bust& b, const char* cloth, const char* cuff, const Arm& arm);

// A hand around something upright or nearly so: the palm lies beside it, fingers close in front of it.
Solid Grip(const Vector3& at, const Vector3& upwards, const Arm& arm, float radius, float size = 1);
Solid Cradle(const Vector3& foot, float radius, const Arm& arm);  // from below, fingers around its edge
Solid OnHip(const Arm& arm);
Solid Greeting(const Arm& arm);

}  // namespace content::people
