/*
 * Models a dog, a poodle and a sleeping cat as soft solids and turns them into meshes. Body and
 * head are gathered in two Models, each around its own origin; Sculpture makes a Shape of each,
 * and only then is the head set on the body, tilted. Dog and Poodle leave that step to Sitting,
 * which also adds a ball and the shade on the floor, while SleepingCat does it itself over a
 * basket.
 */
#include "contentbuilder/art/signatures/Pets.h"

#include <array>
#include <cmath>

#include "contentbuilder/art/clay/Sculpture.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::signatures {

using namespace clay;
using enum Finish;

namespace {

constexpr std::string_view kWhite = "#FFF8EC", kDark = "#35261F", kPink = "#FFAEB0";
constexpr float kDetail = 26;
constexpr int kTriangles = 1900;  // of a body, and of a head

// A ball of wool.
Solid Curls(const Vector3& at, float radius) {
  constexpr int count = 16;
  Solid wool = Ball(at, radius * 0.86f);
  for (int i = 0; i < count; ++i) {
    // Centres step evenly from up = 0.9375 down to -0.9375, turning by 2.4 radians, close to the
    // golden angle, so that they don't line up in columns. The half step keeps the root's argument
    // positive. Lumps lie 0.7 of the radius out and are 0.4 thick, hence wool reaches about 1.1
    // times the radius asked for.
    const float up = 1 - 2 * (float(i) + 0.5f) / count, out = std::sqrt(1 - up * up), angle = 2.4f * float(i);
    wool = Join(
        wool,
        Ball(at + Vector3{out * std::cos(angle), up, out * std::sin(angle)} * radius * 0.7f, radius * 0.4f),
        radius * 0.2f);
  }
  return wool;
}

void AddLook(Model& head, const Vector3& eye) {
  for (float side : {-1.f, 1.f}) {
    const Vector3 at{side * eye.x, eye.y, eye.z};
    head.Add(kDark, Glass, Egg(at, {0.085f, 0.105f, 0.06f}));
    // The glint shifts by -0.03 on both eyes instead of being mirrored, as a single light would
    // have it.
    head.Add("#FFFFFF", Glass, Ball(at + Vector3{-0.03f, 0.04f, 0.045f}, 0.03f));
  }
}

// Sits, looks up and waits for the ball.
Shape Sitting(const Model& body, const Model& head, int triangles = kTriangles) {
  constexpr float size = 0.4f;
  Shape dog = Sculpture(body, kDetail, triangles).Moved({}, 0, size);
  // The head is modelled at the body's scale, so its offset shrinks with it: 1.62 * 0.4 puts it
  // 0.648 above the floor. That way size can change without parting the two.
  dog.Add(Sculpture(head, kDetail, triangles),
          engine::Placement(Vector3{0, 1.62f, 0.16f} * size, engine::Quaternion::FromEuler({-16, 10, 5}),
                            Vector3::One() * size));
  Shape place;
  place.Add(dog, {-0.06f, 0, -0.06f}, -14);
  place.Of(furniture::kCoral).Ball({0.4f, 0.09f, 0.24f}, {0.09f, 0.09f, 0.09f}, 16);
  FootShade(place, {-0.06f, 0, -0.02f}, 0.75f, 0.7f);
  return place;
}

}  // namespace

// Has its place near the stove.
Shape SleepingCat(std::string_view fur, std::string_view stripes) {
  Shape basket;
  basket.Of(furniture::kOak)
      .Lathe({},
             std::array<Vector2, 10>{{{0.34f, 0},
                                      {0.39f, 0.025f},
                                      {0.375f, 0.05f},
                                      {0.41f, 0.075f},
                                      {0.395f, 0.1f},
                                      {0.43f, 0.125f},
                                      {0.43f, 0.16f},
                                      {0.4f, 0.175f},
                                      {0.37f, 0.16f},
                                      {0.34f, 0.09f}}},
             30);
  // Comes before the cushion and the cat are added, so that it works on the wicker alone.
  SmoothNormals(basket, 80);
  // The edge at 0.36 goes into the basket's inner wall, which is about 0.349 from the middle at
  // this height, so no gap shows.
  basket.Of(furniture::kPaleCoral).Lathe({}, std::array<Vector2, 2>{{{0.36f, 0.11f}, {0, 0.14f}}}, 24);
  FootShade(basket, {}, 0.86f, 0.86f);

  Model cat;
  const Solid body = Join(Egg({0.06f, 0.3f, -0.16f}, {0.88f, 0.46f, 0.6f}),
                          Egg({0.5f, 0.28f, 0.1f}, {0.42f, 0.36f, 0.44f}), 0.16f);
  cat.Add(fur, Skin, body);
  // Bands are cut from the body grown by 0.016, so they follow its curve just outside the fur,
  // even if body changes.
  for (float x : {-0.16f, 0.14f, 0.44f})
    cat.Add(stripes, Skin,
            Meet(Grown(body, 0.016f), Box({x, 0.9f, -0.2f}, {0.06f, 0.5f, 0.5f}, 0.05f), 0.02f));
  constexpr std::array<Vector3, 6> tail = {{{0.86f, 0.2f, 0.1f},
                                            {0.8f, 0.2f, 0.48f},
                                            {0.5f, 0.2f, 0.74f},
                                            {0.16f, 0.2f, 0.84f},
                                            {-0.1f, 0.2f, 0.84f},
                                            {-0.28f, 0.2f, 0.8f}}};
  Solid curl = Rod(tail[0], tail[1], 0.14f);
  // Stops before the last pair of points, which is left for the white tip. That is 0.145 thick
  // against 0.14, to cover the end of the fur.
  for (size_t i = 2; i < 5; ++i) curl = Join(curl, Rod(tail[i - 1], tail[i], 0.14f), 0.03f);
  cat.Add(fur, Skin, curl);
  cat.Add(kWhite, Skin, Rod(tail[4], tail[5], 0.145f));

  Model head;
  const Solid skull = Egg({}, {0.46f, 0.38f, 0.38f});
  for (float side : {-1.f, 1.f}) {
    head.Add(fur, Skin, Rod({side * 0.24f, 0.2f, 0}, {side * 0.34f, 0.5f, 0}, 0.17f, 0.03f));
    head.Add(kPink, Skin, Rod({side * 0.25f, 0.24f, 0.1f}, {side * 0.33f, 0.43f, 0.05f}, 0.1f, 0.02f));
  }
  head.Add(fur, Skin, skull);
  head.Draw(stripes, Stroke({{0, 0.2f}, {0, 0.4f}}, 0.035f));
  // A line that dips between its ends reads as a shut lid, so this head does without AddLook.
  head.Draw(kDark, Mirrored(Stroke({{0.11f, 0.03f}, {0.19f, -0.02f}, {0.27f, 0.03f}}, 0.022f)));
  head.Add(kWhite, Skin, Mirrored(Egg({0.07f, -0.14f, 0.32f}, {0.12f, 0.09f, 0.09f})));
  head.Add(kPink, Glass, Egg({0, -0.07f, 0.4f}, {0.05f, 0.036f, 0.04f}));
  constexpr float size = 0.36f;
  basket.Add(Sculpture(cat, kDetail, kTriangles), {0, 0.11f, 0}, 0, size);
  // Unlike in Sitting, this offset isn't multiplied by size: another size means placing the head
  // anew.
  basket.Add(Sculpture(head, kDetail, kTriangles),
             engine::Placement({0.15f, 0.28f, 0.13f}, engine::Quaternion::FromEuler({-8, -12, -10}),
                               Vector3::One() * size));
  return basket;
}

// Colours left out of a coat keep their defaults, so Dog({fur, ears}) still gets its white chest,
// muzzle and paws.
Shape Dog(const Coat& coat) {
  const auto& [fur, ears, white] = coat;
  Model body, head;
  body.Add(fur, Skin,
           Join(Join(Egg({0, 0.52f, -0.26f}, {0.56f, 0.52f, 0.52f}),
                     Egg({0, 0.86f, 0.04f}, {0.4f, 0.56f, 0.38f}), 0.2f),
                Join(Mirrored(Egg({0.46f, 0.34f, 0}, {0.24f, 0.34f, 0.4f})),
                     Mirrored(Rod({0.2f, 0.8f, 0.26f}, {0.2f, 0.14f, 0.42f}, 0.15f, 0.13f)), 0.04f),
                0.08f));
  body.Add(white, Skin, Egg({0, 0.92f, 0.22f}, {0.26f, 0.34f, 0.25f}));
  body.Add(white, Skin,
           Join(Mirrored(Egg({0.2f, 0.1f, 0.5f}, {0.16f, 0.12f, 0.2f})),
                Mirrored(Egg({0.54f, 0.1f, 0.32f}, {0.16f, 0.12f, 0.24f}))));
  body.Add(fur, Skin, Rod({0.3f, 0.2f, -0.6f}, {0.74f, 0.44f, -0.62f}, 0.13f, 0.1f));
  // Starts at 0.7, inside the fur that ends at 0.74, so the tail doesn't break where its colour
  // changes.
  body.Add(white, Skin, Rod({0.7f, 0.42f, -0.62f}, {0.88f, 0.6f, -0.6f}, 0.11f, 0.07f));
  // Lies where two separate meshes meet: the chest ends at 0.86 + 0.56 = 1.42, and Sitting puts
  // the head's origin at 1.62.
  body.Add(furniture::kCoral, Enamel, Egg({0, 1.24f, 0.1f}, {0.36f, 0.09f, 0.34f}));

  const Solid skull =
      Join(Egg({0, 0.08f, 0}, {0.52f, 0.46f, 0.44f}), Egg({0, -0.12f, 0.2f}, {0.36f, 0.28f, 0.32f}), 0.14f);
  head.Add(fur, Skin, skull);
  head.Add(white, Skin, Egg({0, -0.14f, 0.42f}, {0.26f, 0.2f, 0.24f}));
  head.Add(kDark, Glass, Egg({0, -0.02f, 0.64f}, {0.11f, 0.08f, 0.07f}));
  head.Add("#F4828A", Skin, Egg({0, -0.31f, 0.5f}, {0.09f, 0.1f, 0.08f}));
  head.Add(ears, Skin,
           Mirrored(Join(Egg({0.5f, 0.24f, -0.02f}, {0.16f, 0.17f, 0.18f}),
                         Egg({0.6f, -0.08f, 0.02f}, {0.13f, 0.32f, 0.2f}), 0.1f)));
  AddLook(head, {0.22f, 0.13f, 0.41f});
  return Sitting(body, head);
}

// Comes from the hairdresser.
Shape Poodle() {
  constexpr std::string_view wool = "#FFF6EE", skin = "#F6D9CC";
  Model body, head;
  body.Add(
      skin, Skin,
      Join(Join(Egg({0, 0.5f, -0.26f}, {0.44f, 0.42f, 0.46f}), Egg({0, 0.8f, 0}, {0.3f, 0.5f, 0.3f}), 0.2f),
           Join(Mirrored(Egg({0.4f, 0.32f, 0}, {0.2f, 0.3f, 0.36f})),
                Mirrored(Rod({0.19f, 0.8f, 0.26f}, {0.2f, 0.12f, 0.42f}, 0.11f)), 0.04f),
           0.08f));
  body.Add(wool, Skin, Curls({0, 0.94f, 0.1f}, 0.5f));
  body.Add(wool, Skin, Mirrored(Ball({0.21f, 0.22f, 0.42f}, 0.2f)));
  body.Add(wool, Skin, Mirrored(Ball({0.56f, 0.2f, 0.16f}, 0.21f)));
  body.Add(skin, Skin, Mirrored(Egg({0.2f, 0.07f, 0.58f}, {0.12f, 0.08f, 0.15f})));
  body.Add(skin, Skin, Rod({0.2f, 0.4f, -0.62f}, {0.6f, 0.8f, -0.62f}, 0.07f));
  body.Add(wool, Skin, Ball({0.66f, 0.9f, -0.62f}, 0.21f));

  head.Add(skin, Skin,
           Join(Egg({0, 0.04f, 0.02f}, {0.36f, 0.36f, 0.36f}),
                Rod({0, -0.06f, 0.2f}, {0, -0.12f, 0.56f}, 0.19f, 0.14f), 0.1f));
  head.Add(kDark, Glass, Egg({0, -0.05f, 0.69f}, {0.09f, 0.07f, 0.06f}));
  head.Add(wool, Skin, Curls({0, 0.42f, -0.04f}, 0.4f));
  head.Add(wool, Skin, Join(Curls({0.48f, -0.08f, -0.04f}, 0.27f), Curls({-0.48f, -0.08f, -0.04f}, 0.27f)));
  head.Add(
      furniture::kPaleCoral, Enamel,
      Join(Mirrored(Egg({0.13f, 0.7f, 0.26f}, {0.13f, 0.1f, 0.07f})), Ball({0, 0.7f, 0.3f}, 0.06f), 0.02f));
  AddLook(head, {0.17f, 0.1f, 0.35f});
  // Counts for the body and for the head, in place of kTriangles: each of the four calls of Curls
  // joins 17 balls, too many lumps for the usual number.
  constexpr int forCurls = 2800;
  Shape poodle = Sitting(body, head, forCurls);
  for (Part& part : poodle.parts)
    for (Vertex& corner : part.corners) {  // light goes through white wool
      Color& color = corner.color;
      if (part.material != kPlain || color.b < 0.25f || color.r > color.b + 0.2f) continue;  // eyes and bow
      // Blue serves as brightness: up to about 0.28 gives the darker cream, from about 0.91 the
      // lighter one, and 0.5 a mix of 0.35. Skin that passes the test above is lifted along with
      // the wool.
      color = engine::Lerp(Color::Parse("#F3E2D6").value(), Color::Parse("#F7F0E8").value(),
                           std::clamp(1.6f * color.b - 0.45f, 0.f, 1.f));
      // A sideways normal (1, 0, 0) becomes about (0.95, 0.32, 0). As 0.75 outweighs 0.25, even
      // one pointing straight down can't cancel to zero before Normalized.
      corner.normal = (corner.normal * 0.75f + Vector3::Up() * 0.25f).Normalized();
    }
  return poodle;
}

}  // namespace content::signatures
