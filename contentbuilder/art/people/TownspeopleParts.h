// What everybody in town is made of, from head to foot.
#pragma once
#include "contentbuilder/art/people/Clothes.h"
#include "contentbuilder/art/people/Hair.h"
#include "contentbuilder/art/people/Townspeople.h"

namespace content::people {

inline constexpr auto kJeans = "#4A74A8", kNavy = "#3D5A86", kSand = "#D9B98A", kBrown = "#8A5A3A",
                      kLinen = "#FFF1DA", kLeather = "#C08A55", kTeal = "#1FB0A2", kCoral = "#FF6F5E",
                      kGold = "#FFCB3D", kPurple = "#9B6BD6";

enum class Age { Toddler, Child, Grown, Old };
enum class Garment { Trousers, Shorts, Skirt, Dress, Coat };

struct Person {
  Who who;
  bool woman;
  Age age;
  const char *skin, *hair;
  Hairstyle style;
  Clothes wear;
  const char* color;
  Garment below;
  const char *lower, *shoes;
  void (*worn)(Bust&) = nullptr;
  // Below the neck, beside others of his age. Nobody has his neighbour's outline.
  float wide = 1, tall = 1;
  float belly = 0;  // less than 0: broad shoulders
};

const Person& PersonOf(Who who);

struct Character {
  HeadShape head;
  Face face;
};
const Character& CharacterOf(Who who);

// Heads are modelled around 0, larger than life.
Shape HeadOf(Who who, Seen seen);

// ---- Measures. Figures are modelled below their bust, which stays as large as it is.

struct Build {
  float wide, tall;  // of what is below the neck
  float size;        // metres a unit
  Vector3 head = Vector3::One();
};
Build BuildOf(const Person& person);
// A point of the figure, modelled as grown-up; x runs to the left in a model.
Vector3 Fitted(const Vector3& at, const Build& build);
Solid Fitted(const Solid& solid, const Build& build);
Vector3 Leant(const Vector3& at, const Stance& stance, const Build& build);
Solid Leant(Solid solid, const Stance& stance, const Build& build);
Shape OnNeck(const Shape& head, const Stance& stance, const Build& build);
Shape Standing(const Shape& person, const Stance& stance, const Build& build);  // in metres

}  // namespace content::people
