/*
 * Sculpts two figures, a seller and a customer, from soft solids. Both start from a Bust, which
 * brings head and face, then add hair, clothes, sleeves and hands to its model as coloured solids,
 * and at last hand the model to Sculpture, which gives the Shape. They are modelled with their
 * feet at kFeet, below zero, and the final move and scale bring them to the ground.
 */
#include "contentbuilder/art/ShopPeople.h"

#include "contentbuilder/art/Clothes.h"
#include "contentbuilder/art/Hair.h"
#include "contentbuilder/art/Sculpture.h"

namespace content {
namespace {

// Drawn 2.5 below zero and scaled by 0.58, the feet are 1.45 too low, which the last move in both
// figures makes good.
constexpr float kFeet = -2.5f, kSize = 0.58f;
constexpr auto kJeans = "#4A74A8", kLinen = "#FFF1DA", kCoral = "#FF6F5E", kTeal = "#1FB0A2";

// The box reaches up to -3.45 + 0.95 = -2.5, which is kFeet, and cuts the shoes flat there; move
// both together.
void AddLegs(Bust& b) {
  b.model.Add(kJeans, Matte, Mirrored(Rod({0.27f, -1.8f, 0}, {0.28f, -2.24f, 0}, 0.22f, 0.21f)));
  b.model.Add(
      "#C08A55", Matte,
      Mirrored(Cut(Egg({0.3f, -2.4f, 0.12f}, {0.24f, 0.2f, 0.37f}), Box({0, -3.45f, 0}, {2, 0.95f, 2}, 0))));
}

// The wrist must differ from the elbow, as their line gives the cuff its direction. At 0.17 the
// cuff is thicker than the sleeve's end of 0.15 and so shows around it.
void AddSleeve(Bust& b, const char* cloth, const char* cuff, Vector3 shoulder, Vector3 elbow, Vector3 wrist) {
  b.model.Add(cloth, Matte, Join(Rod(shoulder, elbow, 0.19f, 0.17f), Rod(elbow, wrist, 0.17f, 0.15f), 0.06f));
  const Vector3 along = (wrist - elbow).Normalized();
  b.model.Add(cuff, Matte, Rod(wrist - along * 0.02f, wrist + along * 0.03f, 0.17f));
}

}  // namespace

Shape DrawSeller() {
  constexpr auto skin = "#F2C096";
  Bust b(true, skin, "#A8482C");
  b.Blush();
  b.Show({0.04f, 0, Eyes::Open, Mouth::Grin});
  Bun(b);
  Earrings(b);
  b.hasLegs = true;
  Apron(b, kTeal);
  b.model.Add(kCoral, Matte,
              Moved(Turned(clay::Lathe(Field({0.33f, 0}, {0.11f, 0.1f}, 0.09f)), {12, 0, 0}), {0, -0.6f, 0}));
  b.model.Add(kCoral, Matte,
              Join(Ball({0, -0.72f, 0.45f}, 0.09f),
                   Mirrored(Rod({0.05f, -0.74f, 0.46f}, {0.2f, -0.88f, 0.48f}, 0.06f, 0.1f)), 0.04f));
  AddSleeve(b, kLinen, kTeal, {-0.42f, -0.9f, 0}, {-0.9f, -1.02f, 0.1f}, {-1.08f, -0.58f, 0.16f});
  Solid hand = Egg({-1.14f, -0.3f, 0.18f}, {0.17f, 0.19f, 0.1f});
  for (int finger = 0; finger < 4; ++finger) {
    // Runs from -1.5 to 1.5. The tips lie further apart than the roots, 0.135 against 0.08, which
    // spreads the fingers, and the square makes the outer ones end 0.06 lower.
    const float side = float(finger) - 1.5f;
    hand = Join(hand,
                Rod({-1.15f + side * 0.08f, -0.2f, 0.18f},
                    {-1.18f + side * 0.135f, 0.08f - 0.03f * side * side, 0.2f}, 0.055f, 0.05f),
                0.03f);
  }
  hand = Join(hand, Rod({-1.04f, -0.36f, 0.2f}, {-0.9f, -0.2f, 0.24f}, 0.065f, 0.055f), 0.05f);
  b.model.Add(skin, Skin, hand);
  AddSleeve(b, kLinen, kTeal, {0.42f, -0.9f, 0}, {0.78f, -1.4f, 0.06f}, {0.6f, -1.66f, 0.4f});
  b.model.Add(skin, Skin, Egg({0.54f, -1.74f, 0.52f}, {0.15f, 0.12f, 0.18f}));
  return Sculpture(b.model).Moved({0, -kFeet * kSize, 0}, 0, kSize);
}

Shape DrawCustomer() {
  constexpr auto skin = "#F6C8A0";
  Bust b(false, skin, "#6A422C", {.jaw = 0.6f});
  b.Blush();
  b.Show({0.04f, 0, Eyes::Open, Mouth::Grin});
  Parted(b);
  b.hasLegs = true;
  b.model.Add(kCoral, Matte, b.Torso());
  b.model.Add(kLinen, Matte,
              Moved(Turned(clay::Lathe(Circle({0.33f, 0}, 0.085f)), {14, 0, 0}), {0, -0.6f, 0.01f}));
  AddLegs(b);
  for (float side : {-1.f, 1.f}) {
    AddSleeve(b, kCoral, kLinen, {side * 0.44f, -0.9f, 0}, {side * 0.82f, -1.3f, 0.2f},
              {side * 0.62f, -1.26f, 0.72f});
    const Solid palm = Join(Egg({side * 0.48f, -1.24f, 1}, {0.13f, 0.2f, 0.27f}),
                            Egg({side * 0.34f, -1.25f, 1.26f}, {0.17f, 0.18f, 0.09f}), 0.14f);
    b.model.Add(
        skin, Skin,
        Join(palm, Rod({side * 0.48f, -1.1f, 0.98f}, {side * 0.36f, -0.92f, 1.14f}, 0.085f, 0.075f), 0.06f));
  }
  return Sculpture(b.model).Moved({0, -kFeet * kSize, 0}, 0, kSize);
}

}  // namespace content
