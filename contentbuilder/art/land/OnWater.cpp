// Swimmers, boats, and the pier with a wheel at its end that turns.
#include <array>
#include <cmath>
#include <vector>

#include "contentbuilder/art/land/ShoreParts.h"
#include "contentbuilder/art/people/Townspeople.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::land {
namespace {

// The smaller disc lies 0.01 higher and hides the middle of the larger one, which leaves a pale
// rim: for a width of 1.4, from 1.148 to 1.4. Comparing size with wide is exact, as the first
// entry is a plain copy of it.
void AddRipple(Shape& shape, const Vector3& at, float wide) {
  for (const auto& [size, color] : {std::pair{wide, "#D8F4F1"}, {wide * 0.82f, "#8FDDE2"}})
    shape.Of(color).Lathe({at.x, size == wide ? 0.1f : 0.11f, at.z},
                          std::array<Vector2, 2>{{{size, 0}, {0, 0}}}, 12);
}

Shape Swimmer(int number) {
  Shape s;
  // Number 0 swims without a ring and is sunk 0.95 deep; 1 is the toddler, and higher numbers are
  // the girl, who sit only 0.34 deep in their rings.
  const bool hasRing = number > 0;
  constexpr float looksUp = -28;
  if (hasRing)
    s.Add(people::DrawPerson(
              number == 1 ? people::Who::Toddler : people::Who::Girl,
              {.left = Vector3{-0.46f, 0.74f, 0.2f}, .right = Vector3{0.46f, 0.74f, 0.2f}, .nod = looksUp}),
          {0, -0.34f, 0});
  else
    s.Add(people::DrawPerson(
              people::Who::Neighbour,
              {.left = Vector3{-0.6f, 1.1f, 0.2f}, .right = Vector3{0.6f, 1.1f, 0.2f}, .nod = looksUp}),
          {0, -0.95f, 0});
  // Has to come after the figure is lowered, as it goes by the final height, and before the ripple
  // and the ring, so that only the body is cut.
  TakeFacesWithin(s, [](const Vertex& v) { return v.position.y <= 0; });  // below the water
  AddRipple(s, {}, 1.4f);
  // The profile stops at a radius of 0.34 and leaves a hole for the body. Nothing of the ring is
  // drawn below the water.
  if (hasRing)
    s.Of(number == 1 ? kCoral : kGold)
        .Lathe({}, std::array<Vector2, 4>{{{0.85f, 0}, {0.76f, 0.24f}, {0.54f, 0.28f}, {0.34f, 0.1f}}}, 12);
  return s;
}

// Of a hull and its sail.
void AddSeaShadow(Shape& shape, float length, float mast) {
  // Just under the foam and the ripples, which start at 0.1, so those cover the shadow where they
  // meet.
  constexpr float height = 0.085f;
  const Vector3 middle{0.5f * kShadow.x, height, 1.2f * kShadow.y};
  std::vector<Vector3> hull;
  // Ten steps of a tenth of a turn make an ellipse. The length is its half axis: 3.7 gives a
  // shadow 7.4 long.
  for (int i = 0; i < 10; ++i) {
    const float angle = 0.6283f * float(i);
    hull.push_back(middle + Vector3{length * std::cos(angle), 0, 0.42f * length * std::sin(angle)});
  }
  FaceToward(shape.Of("#2579AC"), hull, Vector3::Up());
  // The tip is the mast's top, moved along kShadow by its height. A mast of zero leaves only the
  // hull, and the sail keeps the hull's colour.
  if (mast > 0)
    FaceToward(shape,
               {{1.8f, height, 0.6f}, {-2.6f, height, 0.6f}, {mast * kShadow.x, height, mast * kShadow.y}},
               Vector3::Up());
}

Shape SailingBoat(int number) {
  Shape s;
  AddSeaShadow(s, 3.7f, 8);
  // Has to be below the size of kCloths; InWater makes one boat for each colour.
  const std::string_view color = kCloths[size_t(number)];
  s.Of(kFoam).Lathe({}, std::array<Vector2, 2>{{{1.7f, 0.1f}, {0, 0.1f}}}, 12);
  const std::vector<Vector3> deck{
      {-2.6f, 1, -0.9f}, {1.4f, 1, -1}, {3.6f, 1.25f, 0}, {1.4f, 1, 1}, {-2.6f, 1, 0.9f}};
  s.Of(kCream);
  FaceToward(s, deck, Vector3::Up());
  s.Of(color);
  for (size_t i = 0; i < deck.size(); ++i) {
    // Multiplying by this goes axis by axis: it drops a corner to the water and pulls it inward,
    // so {1.4, 1, -1} becomes {1.12, 0, -0.7}. The sum of two corners, made level, points outward
    // because the origin lies inside the deck.
    const Vector3 &a = deck[i], &b = deck[(i + 1) % deck.size()], in{0.8f, 0, 0.7f};
    FaceToward(s, {a, b, b * in, a * in}, (a + b) * Vector3{1, 0, 1});
  }
  s.Of(kWood).Cylinder({0.5f, 1, 0}, 0.11f, 7.4f, 6);
  s.Beam({0.5f, 1.9f, 0}, {-2.6f, 1.9f, 0.5f}, 0.12f, 0.12f);
  // A face shows from one side only, so the sails are drawn twice, once toward each side. The
  // mainsail is split at a height of 5 to give it two colours.
  for (float side : {-1.f, 1.f}) {
    const Vector3 out{0, 0, side};
    s.Of(kCream);
    FaceToward(s, {{0.35f, 2, 0}, {-2.5f, 2, 0.5f}, {-1.1f, 5, 0.35f}, {0.35f, 5, 0}}, out);
    s.Of(color);
    FaceToward(s, {{0.35f, 5, 0}, {-1.1f, 5, 0.35f}, {0.35f, 8.2f, 0}}, out);
    FaceToward(s, {{0.7f, 1.8f, 0}, {3.3f, 1.5f, 0.3f}, {0.7f, 7, 0}}, out);
  }
  // Has to run after the sails are added. It goes by the normal alone, in each part of the boat,
  // so whatever else faces nearly along z is lit from above too.
  for (Part& part : s.parts)
    for (Vertex& corner : part.corners)  // the sun shines through the cloth
      if (std::abs(corner.normal.z) > 0.9f) corner.normal = Vector3::Up();
  return s;
}

Shape RowingBoat() {
  Shape s;
  AddSandShadow(s, {}, 0.5f, 1.5f);
  const std::vector<Vector3> rim{
      {-2, 0.9f, -0.8f}, {1, 0.9f, -0.9f}, {2.5f, 1.1f, 0}, {1, 0.9f, 0.9f}, {-2, 0.9f, 0.8f}};
  for (size_t i = 0; i < rim.size(); ++i) {
    // The same narrowing as on the sailing boat. Each side gets an outer face and an inner one,
    // whose lower edge is 0.2 higher so that the two don't lie in one plane; the beam hides the
    // seam at the rim.
    const Vector3 &a = rim[i], &b = rim[(i + 1) % rim.size()], in{0.75f, 0, 0.6f},
                  out = (a + b) * Vector3{1, 0, 1};
    s.Of(kTeal);
    FaceToward(s, {a, b, b * in, a * in}, out);
    s.Of(kWood);
    FaceToward(s, {a, b, b * in + Vector3{0, 0.2f, 0}, a * in + Vector3{0, 0.2f, 0}}, -out);
    s.Of(kCream).Beam(a, b, 0.2f, 0.16f);
  }
  for (float x : {-1.f, 0.7f}) s.Of(kWood).Box({x - 0.2f, 0.6f, -0.75f}, {x + 0.2f, 0.72f, 0.75f});
  s.Of(kDarkWood).Beam({-1.6f, 1, -0.4f}, {1.6f, 1, 0.5f}, 0.1f, 0.08f);
  return s;
}

// Where fishermen keep their boats, on stilts, and a jetty before it.
Shape BoatHouse() {
  Shape s;
  for (float x : {-2.2f, 2.2f})
    for (float z : {-3.f, 0.f, 3.f}) s.Of(kDarkWood).Cylinder({x, 0, z}, 0.2f, 1, 6);
  s.Of(kWood).Box({-2.9f, 0.8f, -4.4f}, {2.9f, 1, 3.6f});
  s.Box({-0.8f, 0.8f, -11}, {0.8f, 1, -4.4f});
  for (float z : {-10.6f, -7.6f})
    for (float x : {-0.8f, 0.8f}) s.Of(kDarkWood).Cylinder({x, 0, z}, 0.14f, 1.5f, 6);
  // In the order left, back, right, front. The walls, posts, windows and roof take their places
  // from it, but the door is set by hand at z = -3 and has to move along with the back.
  const Area walls{-2.5f, -3, 2.5f, 3.2f};
  s.Of("#C2473D").Box({walls.left, 1, walls.back}, {walls.right, 3.8f, walls.front});
  s.Of(kCream);
  for (float x : {walls.left, walls.right})
    for (float z : {walls.back, walls.front}) s.Box({x - 0.14f, 1, z - 0.14f}, {x + 0.14f, 3.8f, z + 0.14f});
  s.Box({-1, 1, -3.08f}, {1, 3.3f, -3});
  s.Of("#47708C").Box({-0.8f, 1, -3.14f}, {0.8f, 3.1f, -3});
  for (float side : {-1.f, 1.f})
    for (float z : {-1.2f, 1.4f}) {
      // Works for both walls only while left and right are equally far from zero. The pane is
      // thicker than its frame by 0.02 on either face, so it shows from outside.
      const float x = side * walls.right;
      s.Of(kCream).Box({x - 0.08f, 2, z - 0.6f}, {x + 0.08f, 3.3f, z + 0.6f});
      s.Of("#FFD98A").Box({x - 0.1f, 2.12f, z - 0.46f}, {x + 0.1f, 3.18f, z + 0.46f});
    }
  // The eave has to equal the height of the walls, 3.8.
  GableRoof(s, s,
            {.area = walls,
             .eave = 3.8f,
             .rise = 2.4f,
             .alongX = false,
             .gable = "#C2473D",
             .material = "#5B6670"});
  return s;
}

constexpr float kPierHalf = 2.2f;

Shape Pier() {
  Shape s;
  // The pier leaves the shore at z = 0 and runs toward negative z. Beyond this point comes a
  // platform 12 wide and 11 deep for the wheel.
  const float end = -kPierLength;
  // The stilts begin at -0.5 and end at kDeck - 0.1, inside the deck, which is 0.3 thick.
  for (float z = -3; z > end - 8; z -= 6)
    for (float x : {-kPierHalf + 0.3f, kPierHalf - 0.3f})
      s.Of(kDarkWood).Cylinder({x, -0.5f, z}, 0.24f, kDeck + 0.4f, 6);
  s.Of("#E3BB88").Box({-kPierHalf, kDeck - 0.3f, end}, {kPierHalf, kDeck, 0});
  s.Box({-6, kDeck - 0.3f, end - 11}, {6, kDeck, end});
  // Planks are painted as strips: one of 1, then a gap of 1 where the deck's own colour shows.
  // They lie 0.02 above it.
  for (float z = end + 0.5f; z < -0.7f; z += 2)
    Plate(s, {-kPierHalf, z, kPierHalf, z + 1}, kDeck + 0.02f, "#D6A970");
  for (float z = end - 10.5f; z < end - 0.7f; z += 2) Plate(s, {-6, z, 6, z + 1}, kDeck + 0.02f, "#D6A970");
  // A ramp from the sand, 4 before the deck, up to its edge.
  FaceToward(s.Of("#D6A970"),
             {{-kPierHalf, 0, 4}, {kPierHalf, 0, 4}, {kPierHalf, kDeck, 0}, {-kPierHalf, kDeck, 0}},
             Vector3::Up());
  s.Of(kCream);
  for (float x : {-kPierHalf, kPierHalf}) {
    s.Beam({x, kDeck + 0.9f, 0}, {x, kDeck + 0.9f, end}, 0.14f, 0.14f);
    for (float z = 0; z >= end; z -= 4)
      s.Box({x - 0.08f, kDeck, z - 0.08f}, {x + 0.08f, kDeck + 0.95f, z + 0.08f});
  }
  for (float side : {-1.f, 1.f}) {  // the wheel's legs
    // The hubs stand around z = end - 5.5, the middle of the platform, and the drawing of the
    // wheel has to be placed there at kHub. Their inner sides are at 1.1 - 0.4 = 0.7, just clear
    // of the spokes, which reach 0.67.
    const Vector3 hub{0, kHub, end - 5.5f + side * 1.1f};
    for (float x : {-3.4f, 3.4f}) s.Of(kCream).Beam({x, kDeck, hub.z + side * 0.5f}, hub, 0.34f, 0.34f);
    s.Of(kGold).Ball(hub, {0.7f, 0.7f, 0.4f}, 8);
  }
  // Ices on the way.
  const float shop = end + 11;
  s.Of(kCream).Box({-kPierHalf - 3, kDeck - 0.3f, shop - 2.4f}, {-kPierHalf, kDeck, shop + 2.4f});
  s.Of(kTeal).Box({-kPierHalf - 2.6f, kDeck, shop - 1.7f}, {-kPierHalf - 0.4f, kDeck + 2.4f, shop + 1.7f});
  s.Of(kCream).Box({-kPierHalf - 0.5f, kDeck + 1, shop - 1.2f},
                   {-kPierHalf - 0.2f, kDeck + 2.1f, shop + 1.2f});
  s.Of(kCoral).Lathe({-kPierHalf - 1.5f, kDeck + 2.4f, shop}, std::array<Vector2, 2>{{{2.5f, 0}, {0, 1.5f}}},
                     8);
  return s;
}

// Drawn around its own axle at the origin and kept apart from the pier, so that it can turn about
// z.
Shape Wheel() {
  Shape s;
  constexpr int cars = 8;
  constexpr float radius = 5.8f;
  for (int i = 0; i < cars; ++i) {
    // Corner number of eight, 45 degrees apart: number 1 is at about {4.1, 4.1}. Number 8 falls on
    // number 0 again, which closes the rim.
    auto At = [&](int number, float z) {
      const float a = float(number) * 2 * engine::Radians(180) / cars;
      return Vector3{radius * std::cos(a), radius * std::sin(a), z};
    };
    for (float z : {-0.6f, 0.6f}) {
      s.Of(kCoral).Beam(At(i, z), At(i + 1, z), 0.26f, 0.26f);
      s.Of(kCream).Beam({0, 0, z}, At(i, z), 0.14f, 0.14f);
    }
    s.Of(kCloths[size_t(i) % kCloths.size()]).Ball(At(i, 0), {0.95f, 0.95f, 0.8f}, 8);
  }
  return s;
}

}  // namespace

// Drawings are made as in OnSand, and here too the numbers are captured by value, as the loop is
// over when they are used.
const Drawings& InWater() {
  static const Drawings all = [] {
    Drawings things{{"shore_rowing", RowingBoat},
                    {"shore_boathouse", BoatHouse},
                    {"shore_pier", Pier},
                    {"shore_wheel", Wheel}};
    for (int i = 0; i < int(kCloths.size()); ++i)
      things.emplace("shore_sails_" + std::to_string(i), [i] { return SailingBoat(i); });
    for (int i = 0; i < kSwimmers; ++i)
      things.emplace("shore_swimmer_" + std::to_string(i), [i] { return Swimmer(i); });
    return things;
  }();
  return all;
}

}  // namespace content::land
