// What people bring to the beach, and who lies there.
#include <array>
#include <tuple>

#include "contentbuilder/art/land/ShoreParts.h"
#include "contentbuilder/art/people/Townspeople.h"
#include "contentbuilder/art/shapes/Building.h"

namespace content::land {
namespace {

// The towel is drawn around its own origin first, so that one Add turns its stripes along with it.
void AddTowel(Shape& shape, const Vector3& at, float turn, std::string_view color) {
  Shape towel;
  Plate(towel, {-0.7f, -1.3f, 0.7f, 1.3f}, 0.05f, color);
  // The stripes run from -1 to -0.8 and from 0.8 to 1, and lie 0.01 above the cloth so that the
  // two don't share a plane.
  for (float z : {-1.f, 0.8f}) Plate(towel, {-0.7f, z, 0.7f, z + 0.2f}, 0.06f, kCream);
  shape.Add(towel, at, turn);
}

// Each is drawn once, and met in several places.
Shape Guest(int number) {
  const people::Stance reaches{
      .left = Vector3{-0.4f, 1.76f, 0.3f}, .right = Vector3{0.4f, 1.76f, 0.3f}, .nod = -16};
  Shape s;
  switch (number) {
    case 0:  // lies in the sun
      // The quarter turn about x lays a standing figure flat. Its feet are no longer the middle
      // then, so it moves 0.95 along z, and 0.24 up to rest on the ground.
      s.Add(people::DrawPerson(people::Who::Photographer, {.left = Vector3{-0.5f, 0.7f, 0.1f}}),
            engine::Placement({0, 0.24f, 0.95f}, engine::Quaternion::FromEuler({-90, 0, 0}), Vector3::One()));
      return s;
    case 1:
      return people::DrawPerson(people::Who::Neighbour,
                                {.left = Vector3{-0.44f, 0.2f, -0.2f}, .lean = -8, .sits = true});
    case 2:
      return people::DrawPerson(people::Who::Father, reaches);
    default:
      return people::DrawPerson(people::Who::Shopper, reaches);
  }
}

Shape Sunshades(int number) {
  Shape s;
  // The number indexes kCloths directly and has to be below its size, as in OnSand. The second
  // colour is the next one, and wraps to the first after the last.
  const std::string_view color = kCloths[size_t(number)],
                         other = kCloths[size_t(number + 1) % kCloths.size()];
  AddSandShadow(s, {}, 2.5f, 1.9f);
  AddParasol(s, {}, 2.9f, 2.1f, color);
  AddTowel(s, {1.9f, 0, 0.4f}, 14, other);
  AddTowel(s, {-1.7f, 0, -0.5f}, -12, kCream);
  // Odd numbers get a ball. Its band is a second, flatter ball, 0.01 wider, which shows only
  // around the middle.
  if (number % 2) {
    s.Of(other).Ball({2, 0.42f, -1.8f}, {0.42f, 0.42f, 0.42f}, 9);
    s.Of(kCream).Ball({2, 0.42f, -1.8f}, {0.43f, 0.14f, 0.43f}, 9);
  }
  return s;
}

Shape SandCastle() {
  Shape s;
  // The parsed colour is used unchecked, so this text has to stay a valid colour.
  const Color sand = *Color::Parse("#E2BE7C");
  AddSandShadow(s, {}, 0.8f, 1.5f);
  s.Of(sand).Lathe({}, std::array<Vector2, 3>{{{1.7f, 0}, {1.3f, 0.45f}, {0, 0.45f}}}, 10);
  // The first entry spells out std::tuple because it alone sets the type of the list. Towers start
  // at 0.4, a little inside the mound, whose top is at 0.45, so no gap shows.
  for (const auto& [x, z, high] : {std::tuple{-0.75f, -0.6f, 1.f}, {0.75f, -0.6f, 1.2f}, {0.f, 0.6f, 1.5f}})
    s.Of(sand).Lathe({x, 0.4f, z},
                     std::array<Vector2, 4>{{{0.42f, 0}, {0.36f, high}, {0.48f, high}, {0, high + 0.55f}}},
                     8);
  // The pole starts inside the tip of the front tower, which ends at 0.4 + 1.5 + 0.55 = 2.45.
  s.Of(kDarkWood).Beam({0, 2.3f, 0.6f}, {0, 3, 0.6f}, 0.06f, 0.06f);
  s.Of(kCoral).Box({0, 2.65f, 0.58f}, {0.6f, 3, 0.62f});
  s.Of(kTeal).Lathe({2.1f, 0, 0.9f}, std::array<Vector2, 3>{{{0.25f, 0}, {0.36f, 0.55f}, {0, 0.5f}}}, 8);
  return s;
}

Shape Volleyball() {
  Shape s;
  for (float x : {-3.6f, 3.6f}) s.Of(kCoral).Cylinder({x, 0, 0}, 0.1f, 3, 6);
  for (float y : {1.9f, 2.3f, 2.7f}) s.Of(kCream).Box({-3.6f, y, -0.03f}, {3.6f, y + 0.12f, 0.03f});
  // These keep the cream of the bands, as a colour holds until the next Of. They are thinner than
  // the bands and so stay within them.
  for (float x = -3; x < 3.5f; x += 1) s.Box({x, 1.9f, -0.02f}, {x + 0.06f, 2.8f, 0.02f});
  for (float side : {-1.f, 1.f}) {
    Plate(s, {-4, side * 5 - 0.1f, 4, side * 5 + 0.1f}, 0.05f, kTeal);
    Plate(s, {side * 4 - 0.1f, -5, side * 4 + 0.1f, 5}, 0.05f, kTeal);
  }
  s.Of(kGold).Ball({0, 3.9f, 0.7f}, {0.36f, 0.36f, 0.36f}, 9);
  return s;
}

// From where somebody looks after the swimmers.
Shape WatchTower() {
  Shape s;
  AddSandShadow(s, {}, 2.6f, 2.2f);
  // The feet stand 1.25 times as far out as the tops, 1.5 against 1.2 in x, and the tops end
  // inside the platform.
  for (float x : {-1.2f, 1.2f})
    for (float z : {-1.f, 1.f}) s.Of(kCream).Beam({x * 1.25f, 0, z * 1.25f}, {x, 2.3f, z}, 0.2f, 0.2f);
  s.Of(kWood).SoftBox({-1.9f, 2.2f, -2}, {1.9f, 2.42f, 1.6f}, 0.05f);
  s.Of(kCoral).Box({-1.3f, 2.42f, -0.6f}, {1.3f, 4.4f, 1.3f});
  s.Of(kCream).Box({-1.34f, 3.1f, -0.64f}, {1.34f, 3.5f, 1.34f});
  s.Of("#7FAEC2").Box({-0.8f, 3.5f, -0.68f}, {0.8f, 4.1f, -0.6f});
  Slab(s, {{-1.8f, 4.45f, -1.9f}, {1.8f, 4.45f, -1.9f}, {1.8f, 5.1f, 1.7f}, {-1.8f, 5.1f, 1.7f}}, 0.2f, kTeal,
       kCream);
  // The ladder leans: the lowest rung starts at z = 1.6 + 2.2 * 0.7 = 3.14, the highest, at 2, at
  // 1.74, just before the platform's edge at 1.6.
  for (int i = 0; i < 6; ++i) {
    const float rung = float(i) * 0.4f;
    s.Of(kWood).Box({-0.5f, rung, 1.6f + (2.2f - rung) * 0.7f},
                    {0.5f, rung + 0.1f, 1.9f + (2.2f - rung) * 0.7f});
  }
  return s;
}

// Where people change, each in a colour of its own.
Shape BeachHuts() {
  Shape s;
  for (int i = 0; i < 4; ++i) {
    // Centres the row on the origin: -4.65, -1.55, 1.55 and 4.65.
    const float x = 3.1f * float(i) - 4.65f;
    const std::string_view color = kCloths[size_t(i) % kCloths.size()];
    AddSandShadow(s, {x, 0, 0}, 1.9f, 1.8f);
    s.Of(kWood).Box({x - 1.3f, 0, -1.9f}, {x + 1.3f, 0.3f, 1.2f});
    s.Of(kCream).Box({x - 1.15f, 0.3f, -1.1f}, {x + 1.15f, 2.5f, 1.1f});
    s.Of(color);
    // Stripes pass through the whole hut and stand out 0.03 at both ends, so one box paints front
    // and back.
    for (float stripe : {-0.8f, 0.f, 0.8f})
      s.Box({x + stripe - 0.17f, 0.3f, -1.13f}, {x + stripe + 0.15f, 2.5f, 1.13f});
    s.Of(kDarkWood).Box({x - 0.4f, 0.3f, -1.18f}, {x + 0.4f, 2.1f, -1.1f});
    s.Of(kCream).Prism(std::array<Vector2, 3>{{{x - 1.15f, 2.5f}, {x + 1.15f, 2.5f}, {x, 3.7f}}}, -1.1f,
                       1.1f);
    for (float side : {-1.f, 1.f})
      Slab(s,
           {{x + side * 1.5f, 2.25f, -1.5f},
            {x + side * 1.5f, 2.25f, 1.4f},
            {x, 3.9f, 1.4f},
            {x, 3.9f, -1.5f}},
           0.16f, color, kCream);
  }
  return s;
}

Shape Surfboards() {
  Shape s;
  for (int i = 0; i < 4; ++i) {
    Shape board;
    // Its lower end reaches 0.3 into the sand. There have to be at least four cloth colours, as
    // the index doesn't wrap here.
    board.Of(kCloths[size_t(i)]).Ball({0, 1.5f, 0}, {0.45f, 1.8f, 0.09f}, 10);
    board.Of(kCream).Box({-0.06f, -0.1f, -0.11f}, {0.06f, 3.1f, 0.11f});
    s.Add(board, {float(i) * 1.2f - 1.8f, 0, 0.15f * float(i % 2)}, float(i * 9));
    AddSandShadow(s, {float(i) * 1.2f - 1.8f, 0, 0}, 1, 0.5f);
  }
  return s;
}

}  // namespace

// The disc moves by kShadow for each unit of height, the same slant that PaintedShade uses, with
// kShadow.y going along z. It lies at 0.03 whatever at.y is, and is opaque sand colour, so it
// suits sandy ground only.
void AddSandShadow(Shape& shape, const Vector3& at, float height, float wide) {
  shape.Of(Lit(kSand, 0.8f))
      .Lathe({at.x + kShadow.x * height, 0.03f, at.z + kShadow.y * height},
             std::array<Vector2, 2>{{{wide, 0}, {0, 0}}}, 10);
}

const Drawings& OnSand() {
  // Built at the first call and kept, so the reference stays good. It holds functions, and a shape
  // is drawn only when its function is called.
  static const Drawings all = [] {
    Drawings things{{"shore_castle", SandCastle},
                    {"shore_volleyball", Volleyball},
                    {"shore_tower", WatchTower},
                    {"shore_huts", BeachHuts},
                    {"shore_surfboards", Surfboards}};
    for (int i = 0; i < int(kCloths.size()); ++i)
      things.emplace("shore_sunshades_" + std::to_string(i), [i] { return Sunshades(i); });
    // Four, to match the cases of Guest, where the last one falls to the default.
    for (int i = 0; i < 4; ++i) things.emplace("shore_guest_" + std::to_string(i), [i] { return Guest(i); });
    return things;
  }();
  return all;
}

}  // namespace content::land
