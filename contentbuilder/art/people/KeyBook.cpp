// The key of a sold house, and hands that close around it, for figures from head to foot. Both stand upright
// on the shoulder, as other arms do.
#include <fmt/format.h>

#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/clay/Common.h"
#include "contentbuilder/art/clay/Sculpture.h"
#include "contentbuilder/art/people/Avatars.h"
#include "contentbuilder/art/shapes/Prefab.h"

namespace content::people {

using namespace clay;

namespace {

constexpr float kSize = 0.52f;  // metres a unit, as of the figures
constexpr Vector3 kWrist{0, 0.84f, 0}, kFist{0, 1.1f, 0.04f};
constexpr float kLean = 38;  // of what it holds, so that it stands upright in a raised hand

Solid Held(Solid solid) {
  return Moved(Turned(std::move(solid), {0, 0, kLean}), kFist);
}

Shape DrawKey() {
  constexpr float size = 0.95f, grip = -0.46f;  // where one holds it
  auto InHand = [&](const Solid& solid) {
    return Held(Scaled(Moved(solid, {0, -grip, 0}), Vector3::One() * size));
  };
  Model m;
  m.Add(kGold, Metal,
        InHand(Join(Ring({0, 0.72f, 0}, 0.4f, 0.17f), Rod({0, 0.2f, 0}, {0, -1.2f, 0}, 0.13f), 0.08f)));
  m.Add(kGold, Metal, InHand(Lathe(Field({0.1f, 0.12f}, {0.14f, 0.07f}, 0.05f))));
  m.Add(kGold, Metal,
        InHand(Join(Box({0.26f, -1.1f, 0}, {0.24f, 0.1f, 0.09f}, 0.05f),
                    Box({0.22f, -0.8f, 0}, {0.2f, 0.1f, 0.09f}, 0.05f))));
  return FineSculpture(m, 1400).Moved({}, 0, kSize);
}

// Four fingers lie upon each other around it, and the thumb lies along it.
Shape DrawHand(const char* skin) {
  Solid hand = Egg({-0.1f, 0, -0.06f}, {0.17f, 0.25f, 0.15f});
  for (int finger = 0; finger < 4; ++finger) {
    const float up = 0.125f * (float(finger) - 1.5f), reach = finger == 0 ? 0.1f : 0.15f;
    const Vector3 knuckle{-0.14f, up, 0.14f};
    hand = Join(hand,
                Join(Rod({-0.2f, up, -0.02f}, knuckle, 0.075f),
                     Rod(knuckle, {reach, up, 0.17f}, 0.075f, 0.066f), 0.03f),
                0.02f);
  }
  hand = Join(hand, Rod({0.06f, 0.02f, -0.06f}, {0.13f, 0.3f, 0.08f}, 0.09f, 0.075f), 0.04f);
  Model m;
  m.Add(skin, Skin,
        Join(Held(std::move(hand)), Rod(kWrist - Vector3{0, 0.04f, 0}, kFist, 0.12f, 0.13f), 0.08f));
  return FineSculpture(m, 1200).Moved({}, 0, kSize);
}

void AddKeys(Recipes& recipes) {
  auto Add = [&](const std::string& name, auto draw) {
    recipes.push_back({.name = "figure/" + name, .make = [=](const Made&) {
                         return MadeFiles{WriteMesh(draw(), "shared-art", "figure_" + name)};
                       }});
  };
  Add("key", DrawKey);
  for (bool woman : {false, true}) {
    int number = 0;
    for (const char* skin : AvatarSkins(woman))
      Add(fmt::format("holds_Head_{}_{:02}", woman ? 'F' : 'M', number++), [=] { return DrawHand(skin); });
  }
}

const RecipeBook keys{AddKeys};

}  // namespace
}  // namespace content::people
