/*
 * Models two pets for a room, a cat asleep in its basket and a dog lying down, out of balls and
 * turned profiles. Both functions fill a Shape piece by piece and return it; Of picks the colour,
 * and calls that follow without Of go on in that colour. The caller chooses the coats, while
 * details such as noses and eyes have fixed colours. Pieces overlap, so a marking has to stand out
 * of the body below it to be seen.
 */
#include "contentbuilder/art/RoomPets.h"

#include <array>
#include <cmath>

#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Joinery.h"

namespace content {

// Has its place near the stove. Its tail hangs over the rim.
Shape SleepingCat(std::string_view fur, std::string_view stripes) {
  constexpr std::string_view white = "#FFF6E8", pink = "#FFB3B8";
  Shape cat;
  // The pairs are radius and height. The profile goes up the outside to 0.17, over the rim and
  // down the inside to 0.08, so the basket is open above and the cushion can fill it.
  cat.Of(kOak).Lathe({}, std::array<Vector2, 4>{{{0.36f, 0}, {0.42f, 0.17f}, {0.36f, 0.17f}, {0.33f, 0.08f}}},
                     18);
  cat.Of(kPaleCoral).Lathe({}, std::array<Vector2, 2>{{{0.35f, 0.1f}, {0, 0.13f}}}, 18);
  FootShade(cat, {}, 0.78f, 0.78f);
  cat.Of(fur).Ball({-0.06f, 0.2f, -0.04f}, {0.26f, 0.14f, 0.2f}, 12);
  // The half height shrinks away from x = -0.08, as the back does: 0.104, 0.134 and 0.116 for the
  // three stripes. With one height for all, the outer ones would stick out too far.
  for (float x : {-0.2f, -0.1f, 0.f})
    cat.Of(stripes).Ball({x, 0.215f, -0.04f}, {0.022f, 0.14f - 0.3f * std::abs(x + 0.08f), 0.17f}, 8);
  const Vector3 head{0.15f, 0.27f, 0.12f};
  cat.Of(fur).Ball(head, {0.15f, 0.125f, 0.13f}, 12);
  for (float side : {-1.f, 1.f}) {
    const Vector3 ear = head + Vector3{side * 0.085f, 0.07f, 0};
    cat.Of(fur).Lathe(ear, std::array<Vector2, 2>{{{0.065f, 0}, {0, 0.15f}}}, 4);
    cat.Of(pink).Lathe(ear + Vector3{0, 0, 0.025f}, std::array<Vector2, 2>{{{0.042f, 0}, {0, 0.1f}}}, 4);
    Lay(cat, "#3B4254", {0.055f, 0.014f, 0.02f}, head + Vector3{side * 0.06f, 0.02f, 0.118f},
        {0, 0, side * 14}, 0.004f);
  }
  cat.Of(white).Ball(head + Vector3{0, -0.035f, 0.1f}, {0.06f, 0.045f, 0.045f}, 8);
  cat.Of(pink).Ball(head + Vector3{0, -0.01f, 0.14f}, {0.018f, 0.014f, 0.012f}, 6);
  constexpr std::array<Vector3, 6> tail = {{{-0.26f, 0.2f, 0},
                                            {-0.3f, 0.22f, 0.12f},
                                            {-0.27f, 0.22f, 0.24f},
                                            {-0.2f, 0.21f, 0.34f},
                                            {-0.13f, 0.14f, 0.42f},
                                            {-0.1f, 0.06f, 0.45f}}};
  // Five balls for each of the five stretches overlap into one tail. The last stretch, i = 5, is
  // white.
  for (size_t i = 1; i < tail.size(); ++i)
    for (float part : {0.f, 0.25f, 0.5f, 0.75f, 1.f})
      cat.Of(i + 1 == tail.size() ? white : fur)
          .Ball(tail[i - 1] + (tail[i] - tail[i - 1]) * part, {0.045f, 0.045f, 0.045f}, 7);
  return cat;
}

// Has seen who comes in, and waits for the ball.
Shape Dog(const Coat& coat) {
  constexpr std::string_view dark = "#3B2A22";
  const auto& [fur, ears, white] = coat;
  Shape dog;
  dog.Of(fur).Ball({0.02f, 0.17f, -0.1f}, {0.36f, 0.17f, 0.19f}, 12);
  dog.Ball({0.24f, 0.15f, -0.06f}, {0.17f, 0.14f, 0.2f}, 10);  // a hind leg
  dog.Ball({-0.2f, 0.2f, -0.04f}, {0.16f, 0.17f, 0.17f}, 10);
  for (float paw : {-0.3f, -0.12f}) {
    dog.Of(fur).Ball({paw, 0.07f, 0.16f}, {0.06f, 0.055f, 0.17f}, 8);
    dog.Of(white).Ball({paw, 0.065f, 0.28f}, {0.065f, 0.055f, 0.07f}, 8);
  }
  for (int i = 0; i < 6; ++i) {  // the tail
    const float way = float(i) / 5;
    dog.Of(i > 3 ? white : fur)
        .Ball({0.36f + 0.14f * way, 0.1f + 0.16f * way * way, 0.02f + 0.12f * way}, {0.05f, 0.05f, 0.05f}, 7);
  }
  // The head is modelled around its own middle, so that the whole of it can be tilted by one turn
  // when it is added to the body.
  Shape head;
  head.Of(kCoral).Lathe({0, -0.16f, -0.03f}, std::array<Vector2, 2>{{{0.14f, 0}, {0.13f, 0.06f}}}, 12);
  head.Of(fur).Ball({}, {0.16f, 0.15f, 0.15f}, 12);
  head.Of(white).Ball({0, -0.045f, 0.12f}, {0.085f, 0.07f, 0.1f}, 10);
  head.Of(dark).Ball({0, -0.005f, 0.21f}, {0.035f, 0.027f, 0.025f}, 8);
  for (float side : {-1.f, 1.f}) {
    head.Of(ears).Ball({side * 0.165f, -0.03f, -0.01f}, {0.045f, 0.13f, 0.08f}, 8);
    head.Of(dark).Ball({side * 0.065f, 0.04f, 0.135f}, {0.02f, 0.026f, 0.015f}, 7);
  }
  dog.Add(head, {-0.22f, 0.4f, 0.08f}, -8);
  dog.Of(kCoral).Ball({0.28f, 0.09f, 0.26f}, {0.08f, 0.08f, 0.08f}, 10);
  FootShade(dog, {0, 0, -0.04f}, 0.95f, 0.6f);
  return dog;
}

}  // namespace content
