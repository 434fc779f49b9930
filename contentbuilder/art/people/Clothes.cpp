/*
 * Dresses a Bust by adding coloured solids to its model. Garments start from the bust's torso, and
 * pieces such as bibs, stripes and pockets are cut from a slightly grown copy of it, so they
 * follow the body whatever its build. Hats, scarves and jewellery sit at fixed places around the
 * head and neck. Parts pile up in the order of the calls, so the hair has to be in the model
 * before CutHair runs. Knitted, Folded and the sleeves get their relief from Raised.
 */
#include "contentbuilder/art/people/Clothes.h"

#include <algorithm>
#include <cmath>
#include <tuple>

#include "contentbuilder/art/clay/Common.h"

namespace content::people {
namespace {

constexpr auto kLinen = "#FFF8EC", kDenim = "#4A74A8";

// A layer over the clothes, as far as a figure reaches.
Solid Over(const Bust& b, Solid figure, float thick = 0.045f) {
  // The grown torso gives the layer its outer surface, the figure says how much of it is kept.
  return Meet(Grown(b.Torso(), thick), std::move(figure), 0.03f);
}

// With the hosts' house sewn onto it.
void Pocket(Bust& b, const char* color) {
  constexpr Vector2 at{0.27f, -1.02f};
  // A flat figure runs through the body from front to back. Meeting it with -p.z, which is
  // negative in front, keeps the patch off the back.
  b.model.Add(color, Matte,
              Over(b, Meet(Field(at, {0.15f, 0.15f}, 0.06f), [](const Vector3& p) { return -p.z; })));
  b.model.Draw(kTeal, Moved(HouseSign(0.135f), {at, 0}), 0.008f);
}

void Button(Bust& b, const char* color, Vector2 at, float size = 0.05f) {
  b.model.Add(color, Enamel, Ball(b.OnChest(at), size));
}

Solid Crown() {
  Solid dome = Join(Egg({0, 0.6f, -0.02f}, {0.81f, 0.62f, 0.8f}),
                    Egg({0, 0.82f, -0.02f}, {0.7f, 0.38f, 0.66f}), 0.14f);
  // Boxes are given by their middle and half their size, so the top of this one, at -0.36 + 1 =
  // 0.64, is where the hat ends.
  return Cut(dome, Box({0, -0.36f, 0}, {2, 1, 2}, 0), 0.05f);
}

Solid Dome() {
  return Cut(Egg({0, 0.62f, -0.04f}, {0.83f, 0.66f, 0.82f}), Box({0, -1.4f, 0}, {3, 2, 3}, 0));
}

// Lifts a surface a little, by what a function says of a place.
template <typename Height>
Solid Raised(Solid cloth, Height height) {
  // Taking the height off the distance moves the surface outwards where the height is above 0 and
  // inwards where it is below. The relief makes the value change faster than the distance itself,
  // and 0.8 holds that back, so that a search along it is less likely to step past the surface.
  // Near has to wrap the nearer cloth in the same height, or the relief would be lost there.
  return {[=](const Vector3& p) { return 0.8f * (cloth(p) - height(p)); },
          [=](const Vector3& at, float reach) { return Raised(cloth.Near(at, reach), height); }};
}

}  // namespace

Solid Knitted(Solid cloth) {
  return Raised(std::move(cloth), [](const Vector3& p) {
    constexpr float wide = 0.13f, high = 0.105f;
    // How far it is to the middle of the nearest column, in columns: x = 0.156 lies at 1.2, so 0.2
    // aside.
    const float column = p.x / wide, aside = std::abs(column - std::round(column));  // up to 0.5
    // 6.2832 is a full turn, so the stitches repeat every 0.105 in height. Taking aside off lifts
    // a crest by half a row from the middle of a column to its border, which bends the rows into
    // Vs. Beyond 0.38 a groove parts the columns, 0.04 * 0.12 = 0.0048 deep at the border.
    return 0.0075f * std::cos(6.2832f * (p.y / high - aside)) - 0.04f * std::max(aside - 0.38f, 0.f);
  });
}

Solid Folded(Solid cloth) {
  return Raised(std::move(cloth), [](const Vector3& p) {
    // There are no folds within 0.2 of the middle or above y = -0.95. They have their full depth
    // from 0.5 outwards and below -1.15.
    const float aside = std::clamp((std::abs(p.x) - 0.2f) / 0.3f, 0.f, 1.f),
                low = std::clamp((-0.95f - p.y) / 0.2f, 0.f, 1.f);
    // A crest keeps y + 0.55 * |x| the same, so the folds slope down towards the sides, about 0.31
    // apart in height.
    return 0.02f * aside * low * std::cos(20 * (p.y + 0.55f * std::abs(p.x)));
  });
}

Solid Neckband(float thick) {
  return Moved(Turned(Lathe(Circle({0.32f, 0}, thick)), {14, 0, 0}), {0, -0.57f, 0.01f});
}

void Jumper(Bust& b, const char* color) {
  b.model.Add(color, Matte, b.Torso());
  b.model.Add(color, Matte, Neckband(0.075f));
}

void Shirt(Bust& b, const char* color) {
  b.Dress(color);
  // Here and in Stripes hasLegs is read while dressing, so it has to be set before.
  if (b.hasLegs) Pocket(b, kLinen);
  for (float down : {0.8f, 0.97f, 1.2f, 1.43f}) Button(b, kLinen, {0, -down});
}

void Stripes(Bust& b, const char* color) {
  b.model.Add(kLinen, Matte, b.Torso());
  for (float down : {0.74f, 0.94f, 1.18f, 1.42f, 1.66f})
    b.model.Add(color, Matte, Over(b, Field({0, -down}, {2, 0.05f}), b.hasLegs ? 0.045f : 0.012f));
  b.model.Add(color, Matte, Neckband(0.06f));
}

void Dungarees(Bust& b, const char* color) {
  b.model.Add(color, Matte, b.Torso());
  const Solid straps = Mirrored(Field({0.36f, -0.7f}, {0.085f, 0.5f})),
              bib = Field({0, -1.1f}, {0.46f, 0.22f});
  // Joined first and laid on together, the pieces make one layer. The bib ends at -1.32 and the
  // trousers begin at -1.3, so no gap shows between them.
  b.model.Add(kDenim, Matte, Over(b, Join(Join(straps, bib), Field({0, -1.8f}, {2, 0.5f}))));
  for (float side : {-1.f, 1.f}) Button(b, kGold, {side * 0.36f, -0.9f}, 0.06f);
  b.model.Add(color, Matte, Neckband(0.055f));
}

void Jacket(Bust& b, const char* color) {
  b.model.Add(kLinen, Matte, b.Torso());
  // The diamond leaves a neckline that narrows to a point at y = -1. At -0.75 it is still 0.13
  // wide to each side.
  b.model.Add(
      color, Matte,
      Cut(Grown(b.Torso(), 0.05f), Outline({{0, -1}, {0.26f, -0.5f}, {0, 0}, {-0.26f, -0.5f}}), 0.04f));
  b.model.Add(kLinen, Matte, b.Collar(0.065f));
  if (!b.woman) b.model.Add(kCoral, Matte, Rod({0, -0.68f, 0.36f}, {0, -1, 0.44f}, 0.06f, 0.09f));
}

void Hoodie(Bust& b, const char* color) {
  b.model.Add(color, Matte, b.Torso());
  b.model.Add(color, Matte, Moved(Turned(Lathe(Circle({0.4f, 0}, 0.13f)), {20, 0, 0}), {0, -0.6f, -0.02f}));
  b.model.Add(kLinen, Matte, Mirrored(Rod({0.13f, -0.72f, 0.46f}, {0.14f, -0.92f, 0.46f}, 0.026f)));
}

void RollNeck(Bust& b, const char* color) {
  b.model.Add(color, Matte, b.Torso());
  b.model.Add(color, Matte, Moved(Lathe(Field({}, {0.36f, 0.11f}, 0.08f)), {0, -0.56f, -0.03f}));
}

void Dots(Bust& b, const char* color) {
  b.model.Add(color, Matte, b.Torso());
  // The middle row is shifted by 0.085, half the distance between two dots, so its dots stand
  // between those of the other rows.
  for (int i = -6; i <= 6; ++i)
    for (int row = 0; row < 3; ++row)
      b.model.Draw(kLinen,
                   Circle({0.17f * float(i) + 0.085f * float(row % 2), -0.7f - 0.14f * float(row)}, 0.035f));
  b.model.Add(kLinen, Matte, b.Collar(0.07f));
}

void Apron(Bust& b, const char* color) {
  b.model.Add(kLinen, Matte, b.Torso());
  // The straps are flat figures and go over the back as well. The boxes start at z = 0 and -0.1,
  // which keeps bib and skirt to the front.
  const Solid straps = Mirrored(Field({0.3f, -0.8f}, {0.07f, 0.4f})),
              front = Meet(Join(Box({0, -1.3f, 0.6f}, {0.36f, 0.36f, 0.6f}, 0.08f),
                                Box({0, -1.9f, 0.5f}, {0.7f, 0.4f, 0.6f}, 0.08f), 0.06f),
                           Grown(b.Torso(), 0.045f), 0.03f);
  b.model.Add(color, Matte, Join(Over(b, straps), front));
  for (float side : {-1.f, 1.f}) Button(b, kGold, {side * 0.3f, -1.02f}, 0.06f);
  b.model.Add(kLinen, Matte, b.Collar());
}

void AddSleeve(Bust& b, const char* cloth, const char* cuff, const Vector3& shoulder, const Vector3& elbow,
               const Vector3& wrist) {
  // The inside of the bend is the way from the elbow to the middle between shoulder and wrist. The
  // elbow must not lie on that middle, or there is no such direction.
  const Vector3 along = (wrist - elbow).Normalized(), across = (wrist - shoulder).Normalized(),
                inside = ((shoulder + wrist) / 2 - elbow).Normalized();
  // Cloth folds where an arm is bent.
  b.model.Add(cloth, Matte,
              Raised(Join(Rod(shoulder, elbow, 0.19f, 0.17f), Rod(elbow, wrist, 0.17f, 0.14f), 0.1f),
                     [=](const Vector3& p) {
                       // The folds are strongest on the inside: share is 0.6 at the elbow, 1 from
                       // 0.13 inwards and 0 from 0.2 outwards. Along the arm they fade within
                       // about 0.3.
                       const float way = (p - elbow).Dot(across),
                                   share = std::clamp((p - elbow).Dot(inside) * 3 + 0.6f, 0.f, 1.f);
                       return 0.024f * share * std::exp(-way * way * 30) * std::cos(38 * way);
                     }));
  // The cuff has to stay the last part added, as DrawFigureSleeve gives parts.back() another
  // solid.
  b.model.Add(cuff, Matte, Rod(wrist - along * 0.02f, wrist + along * 0.04f, 0.165f));
}

void CutHair(Bust& b) {
  // The underside lies at 2.62 - 2 = 0.62. The box turns about a point on it, so the cut tilts but
  // keeps its height in the middle.
  const Solid above = Turned(Box({0, 2.62f, 0}, {3, 2, 3}, 0), {-6, 0, 0}, {0, 0.62f, 0});
  // Hair is known by its colour alone, so whatever else has that colour by now is cut too. A hat
  // added afterwards stays whole.
  for (Model::Part& part : b.model.parts)
    if (part.color == Color::Parse(b.hair).value())  // long hair is round below a hat; brows stay as they are
      part.solid = Cut(part.solid, above, part.finish == Combed ? 0.3f : 0);
}

void PeakedCap(Bust& b) {
  b.model.Add(kTeal, Matte, Crown());
  b.model.Draw(kLinen, Moved(HouseSign(0.24f), {0, 0.96f, 0}));
  Solid peak = Scaled(Plate(Circle({}, 0.6f), 0.05f, 0.05f), {1, 0.85f, 1});
  b.model.Add("#178A80", Matte, Moved(Turned(peak, {66, 0, 0}), {0, 0.6f, 0.78f}));
}

void WoollyHat(Bust& b, const char* color) {
  b.model.Add(color, Matte, Crown());
  // The brim reaches from 0.55 to 0.81 and covers the edge of the crown at 0.64.
  b.model.Add(kLinen, Matte, Scaled(Lathe(Circle({0.74f, 0.68f}, 0.13f)), {1.03f, 1, 1}));
  b.model.Add(kLinen, Matte, Ball({0, 1.24f, -0.04f}, 0.14f));
}

void WoollyHat(Bust& b) {
  WoollyHat(b, kCoral);
}

void SunHat(Bust& b) {
  b.model.Add("#F0CD84", Matte,
              Cut(Egg({0, 0.7f, -0.06f}, {0.82f, 0.64f, 0.8f}), Box({0, -0.36f, 0}, {2, 1, 2}, 0)));
  b.model.Add("#F0CD84", Matte,
              Moved(Turned(Lathe(Field({}, {1.1f, 0.05f}, 0.05f)), {8, 0, 0}), {0, 0.74f, -0.06f}));
  b.model.Add(kCoral, Matte, Moved(Lathe(Field({0.74f, 0}, {0.1f, 0.07f}, 0.04f)), {0, 0.86f, -0.06f}));
}

void HardHat(Bust& b, const char* color, const char* ridge) {
  const Solid dome = Dome();
  // The brim is a flat egg that reaches forward to z = 1.12. The box begins at z = -0.7 and so
  // takes away its rearmost part.
  b.model.Add(
      color, Enamel,
      Join(dome,
           Meet(Egg({0, 0.64f, 0.1f}, {0.94f, 0.1f, 1.02f}), Box({0, 0.64f, 0.5f}, {2, 1, 1.2f}, 0), 0.05f),
           0.05f));
  // Grown by 0.06, the dome stands out from the shell, and the box leaves a strip 0.3 wide of it.
  b.model.Add(ridge, Enamel, Meet(Grown(dome, 0.06f), Box({0, 1, 0}, {0.15f, 1, 2}, 0.05f), 0.03f));
  b.model.Add(kTeal, Enamel, Moved(Turned(Disc({}, 0.17f, 0.06f), {-14, 0, 0}), {0, 0.9f, 0.78f}));
}

void HardHat(Bust& b) {
  HardHat(b, kGold, "#FFD966");
}

void PaintersCap(Bust& b) {
  b.model.Add("#FFFAF0", Matte, Dome());
  for (const auto& [x, y, size, color] :
       {std::tuple{-0.34f, 0.94f, 0.12f, kCoral}, {0.1f, 1.08f, 0.09f, kTeal}, {0.42f, 0.86f, 0.1f, kGold}})
    b.model.Draw(color, Circle({x, y}, size), 0.01f);
  // The box begins at z = 0.2, so the peak is in front alone.
  b.model.Add(
      "#E9DCC6", Matte,
      Meet(Egg({0, 0.64f, 0.32f}, {0.74f, 0.09f, 0.78f}), Box({0, 0.64f, 1.2f}, {2, 1, 1}, 0.1f), 0.05f));
}

void Scarf(Bust& b, const char* color) {
  b.model.Add(color, Matte,
              Moved(Turned(Lathe(Field({}, {0.5f, 0.15f}, 0.15f)), {10, 0, 0}), {0, -0.56f, 0}));
  b.model.Add(color, Matte, Rod({0.3f, -0.62f, 0.42f}, {0.38f, -1.1f, 0.5f}, 0.13f));
}

void Scarf(Bust& b) {
  Scarf(b, kCoral);
}

void Headphones(Bust& b) {
  // The box opens the ring below y = 0.2. Its ends are hidden in the cups, which reach from -0.06
  // to 0.42.
  b.model.Add(kTeal, Enamel, Cut(Ring({0, 0.3f, 0}, 0.84f, 0.06f), Box({0, -0.8f, 0}, {2, 1, 2}, 0)));
  b.model.Add(kTeal, Enamel, Mirrored(Egg({0.86f, 0.18f, 0}, {0.1f, 0.24f, 0.22f})));
  b.model.Add(kLinen, Matte, Mirrored(Egg({0.78f, 0.18f, 0}, {0.09f, 0.26f, 0.25f})));
}

void Flower(Bust& b) {
  Vector3 at{0.56f, 0.8f, 0.58f};
  for (int i = 0; i < 5; ++i) {
    // A fifth of a full turn, with the first petal pointing straight up. Neighbours are about 0.15
    // apart and 0.2 wide, so they overlap.
    float angle = float(i) * 1.2566f;
    b.model.Add(kCoral, Enamel,
                Egg(at + Vector3{std::sin(angle), std::cos(angle), 0} * 0.13f, {0.1f, 0.1f, 0.07f}));
  }
  b.model.Add(kGold, Enamel, Ball(at + Vector3{0, 0, 0.05f}, 0.075f));
}

void Pearls(Bust& b) {
  for (int i = -4; i <= 4; ++i) {
    // Nine pearls reach 1.2 radians to each side of the front. A step of 0.3 is about as long as a
    // pearl is wide, so they lie close together; the middle one hangs lowest, at -0.72.
    float angle = float(i) * 0.3f;
    b.model.Add(
        "#FFFAF2", Enamel,
        Ball({std::sin(angle) * 0.4f, -0.62f - 0.1f * std::cos(angle), std::cos(angle) * 0.46f}, 0.065f));
  }
}

}  // namespace content::people
