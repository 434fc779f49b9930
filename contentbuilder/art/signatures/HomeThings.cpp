/*
 * Builds the small things that make a room look lived in, out of boxes, balls, lathed profiles and
 * ready furniture. Each builder fills a new Shape and returns it; Painted brings ready furniture
 * to one colour, PairOfShoes and Satchel fill the shoe rack, and Sunflowers also stand on the
 * console. Of sets the colour for the calls after it, so a line without Of goes on in the last one
 * and the order of lines matters. What is smoothed is gathered in a Shape of its own first, and
 * FootShade, where there is one, comes last.
 */
#include "contentbuilder/art/signatures/HomeThings.h"

#include <array>
#include <cmath>

#include "contentbuilder/art/furniture/Furnishings.h"
#include "contentbuilder/art/furniture/HousePlants.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/furniture/Upholstery.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/signatures/Parts.h"

namespace content::signatures {

// Corners are recoloured only in parts that aren't kPlain yet; what is plain already keeps its own
// colours. Everything leaves here as kPlain, so painting the result a second time changes no
// colour. The colour must be one that Color::Parse accepts, since its value is taken without a
// check.
Shape Painted(const Shape& shape, std::string_view color) {
  Shape painted;
  // Taken by value, so that the caller's shape stays as it is while this copy is repainted and
  // moved away.
  for (Part part : shape.parts) {
    if (part.material != kPlain)
      for (Vertex& corner : part.corners) corner.color = Color::Parse(color).value();
    part.material = kPlain;
    Shape alone;
    alone.parts.push_back(std::move(part));
    painted.Add(alone, Vector3());
  }
  return painted;
}

// Painted comes before WithPile, because it sets the material of whatever it is handed to kPlain
// and would do so to a finished pile as well.
Shape FloorRug(float width, float depth, std::string_view color, Craft::Rug pattern) {
  return furniture::WithPile(Painted(furniture::Rug(width, depth, pattern), color));
}

Shape Sunflowers() {
  Shape jug;
  Turn(jug, kPaper, {}, {{0.09f, 0}, {0.13f, 0.05f}, {0.13f, 0.14f}, {0.08f, 0.23f}, {0.1f, 0.27f}}, 18);
  Turn(jug, furniture::kCoral, {0, 0.06f, 0}, {{0.135f, 0}, {0.136f, 0.03f}}, 18);
  furniture::Leaves(jug, kLeaf, {0, 0.33f, 0}, 0.15f, 2);
  for (int i = 0; i < 7; ++i) {
    // Six flowers stand in a ring, 1.047 radians or 60 degrees apart and by turns 0.41 and 0.46
    // high; the seventh has out = 0 and rises from the middle to 0.54.
    const float angle = 1.047f * float(i), out = i < 6 ? 0.18f : 0;
    const Vector3 at{out * std::cos(angle), i < 6 ? 0.41f + 0.05f * float(i % 2) : 0.54f,
                     out * std::sin(angle)};
    Shape flower;
    for (int petal = 0; petal < 9; ++petal) {
      // Nine petals at 0.698 radians, or 40 degrees, close the circle.
      const float turn = 0.698f * float(petal);
      flower.Of(furniture::kYellow)
          .Ball({0.068f * std::cos(turn), 0, 0.068f * std::sin(turn)}, {0.034f, 0.014f, 0.034f}, 6);
    }
    flower.Of("#7A4A2C").Ball({0, 0.012f, 0}, {0.046f, 0.024f, 0.046f}, 10);
    // The flower is first tilted about z, which leans it towards +x, and then turned about y by
    // its own angle, so that it leans outwards from the jug wherever it stands. The product needs
    // this order. The angle is in radians and FromEuler takes degrees, hence 57.3. The middle one
    // leans by 12 degrees only.
    const float lean = i < 6 ? 42.f : 12.f;
    jug.Add(flower, engine::Placement(at,
                                      engine::Quaternion::FromEuler({0, -angle * 57.3f, 0}) *
                                          engine::Quaternion::FromEuler({0, 0, -lean}),
                                      Vector3::One()));
  }
  return jug;
}

// Read by everybody, and put back by nobody in particular.
Shape Books(float length, unsigned seed) {
  constexpr std::array<std::string_view, 6> colors = {furniture::kTeal,     furniture::kCream,
                                                      furniture::kCoral,    furniture::kYellow,
                                                      furniture::kPaleTeal, furniture::kCoral};
  Shape books;
  unsigned number = seed;
  // The number runs on from the seed and picks thickness, height and colour, so rows with
  // different seeds look different. A book is begun only while x is below length - 0.1; a length
  // of 0.1 or less therefore gives an empty shape.
  for (float x = 0; x < length - 0.1f; ++number) {
    const float thick = 0.075f + 0.03f * Noise::Random(number, 1),
                high = 0.27f + 0.07f * Noise::Random(number, 2);
    books.Of(colors[number % colors.size()]).Box({x, 0, -0.12f}, {x + thick, high, 0.12f});
    x += thick + 0.008f;
  }
  return books;
}

Shape RingTower() {
  constexpr std::array<std::string_view, 5> colors = {furniture::kTeal, furniture::kYellow, furniture::kCoral,
                                                      furniture::kCream, furniture::kTeal};
  constexpr float thick = 0.115f;
  Shape tower;
  tower.Of(furniture::kOak).Cylinder({}, 0.3f, 0.05f, 18);
  for (size_t i = 0; i < colors.size(); ++i) {
    // The rings shrink from 0.28 to 0.14. The profile runs inwards from wide - 0.05 to 0.05 along
    // the top, so wide has to stay above 0.1: five rings keep to that, a seventh at 0.07 would
    // fold over itself.
    const float wide = 0.28f - 0.035f * float(i);
    tower.Of(colors[i]).Lathe({0, 0.05f + thick * float(i), 0},
                              {{wide - 0.05f, 0},
                               {wide, thick * 0.25f},
                               {wide, thick * 0.75f},
                               {wide - 0.05f, thick},
                               {0.05f, thick},
                               {0, thick}},
                              16);
  }
  // This height is written out for five rings, which end at 0.05 + 5 * 0.115 = 0.625. Whoever adds
  // a ring must raise the ball too.
  tower.Of(furniture::kCoral).Ball({0, 0.72f, 0}, {0.085f, 0.085f, 0.085f}, 10);
  FootShade(tower, {}, 0.6f, 0.6f);
  return tower;
}

Shape Castle() {
  constexpr float size = 0.24f;
  Shape castle;
  // Here x and z count in blocks and storey counts from 0; half a block is added because Lay is
  // given the middle. A block on storey 1 has its middle at 0.24 * 1.5 = 0.36. The turn is in
  // degrees, and the small odd ones make it look built by hand.
  auto Put = [&](std::string_view color, float x, float z, int storey, float turn) {
    furniture::Lay(castle, color, {size, size, size}, {x * size, size * (float(storey) + 0.5f), z * size},
                   {0, turn, 0}, 0.02f);
  };
  Put(furniture::kTeal, -1.1f, 0, 0, 4), Put(furniture::kCoral, 0, -0.1f, 0, -3),
      Put(furniture::kYellow, 1.1f, 0, 0, 6);
  Put(furniture::kYellow, -1.1f, 0, 1, -8), Put(furniture::kCream, 1.1f, 0, 1, 3),
      Put(furniture::kCoral, 1.4f, 1.5f, 0, 30);
  // The roofs' y counts blocks below them: two at the sides, one in the middle. It must follow the
  // storeys above. The first entry names the tuple type that the bare braces after it take.
  for (const auto& [x, y, color] : {std::tuple{-1.1f, 2.f, furniture::kCoral},
                                    {0.f, 1.f, furniture::kTeal},
                                    {1.1f, 2.f, furniture::kTeal}})
    castle.Of(color).Lathe({x * size, y * size, 0}, {{size * 0.56f, 0}, {size * 0.5f, 0.02f}, {0, size}}, 16);
  FootShade(castle, {}, 0.9f, 0.4f);
  return castle;
}

Shape Tent() {
  Shape tent = furniture::RoundRug(0.85f, furniture::kPaleCoral, furniture::kCream);
  for (int side = 0; side < 6; ++side) {
    // One side spans 1.0472 radians, a sixth of the circle. The sum of its two lower corners
    // points outwards through the middle of the side, which tells FaceToward which way to turn it.
    const float a = float(side) * 1.0472f, b = a + 1.0472f;
    const Vector3 top{0, 1.7f, 0}, left{0.7f * std::cos(a), 0.02f, 0.7f * std::sin(a)},
        right{0.7f * std::cos(b), 0.02f, 0.7f * std::sin(b)}, out = left + right;
    tent.Of(side % 2 ? furniture::kCream : furniture::kPaleTeal);
    // The entrance is no hole but a dark side; this call replaces the colour chosen just before.
    if (side == 0) tent.Of("#6F5B4E");  // the way in
    FaceToward(tent, {left, right, top}, out);
    // Each pole runs on past the top, 0.3 higher and a fifth of the way over to the opposite side,
    // so that the six cross above the tent.
    tent.Of(furniture::kOak).Beam(left, top + Vector3{-left.x * 0.2f, 0.3f, -left.z * 0.2f}, 0.045f, 0.045f);
  }
  return tent;
}

// Low, with towels on it.
Shape TowelBench() {
  Shape bench;
  bench.Of(furniture::kOak).SoftBox({-0.5f, 0.4f, -0.2f}, {0.5f, 0.48f, 0.2f}, 0.02f);
  // The seat begins at 0.4, where the legs end. The towels are 0.09 thick, and the lowest has its
  // middle at 0.48 + 0.045 = 0.525, right on the seat.
  for (float side : {-0.42f, 0.42f}) bench.Box({side - 0.04f, 0, -0.16f}, {side + 0.04f, 0.4f, 0.16f});
  for (int i = 0; i < 3; ++i)
    furniture::Lay(bench, i % 2 ? furniture::kCream : furniture::kTeal, {0.36f, 0.09f, 0.28f},
                   {-0.24f, 0.525f + 0.09f * float(i), 0}, {0, 6.f * float(i), 0}, 0.03f);
  bench.Of(furniture::kYellow).Cylinder({0.26f, 0.48f, 0}, 0.06f, 0.18f, 10);
  FootShade(bench, {}, 1, 0.4f);
  return bench;
}

Shape BreakfastTable() {
  Shape group = Painted(furniture::Table(1.05f, 1.05f, 0.82f, {.modern = true}), furniture::kOak);
  const Shape chair = Painted(furniture::Chair({.modern = true}), furniture::kCoral);
  group.Add(chair, {-0.72f, 0, 0}, 90);
  group.Add(chair, {0.72f, 0, 0}, 270);
  // The plant stands at 0.82, the height given to the table above; the two have to change
  // together.
  group.Add(land::PottedPlant(3, 1), {0, 0.82f, 0}, 0, 0.34f);
  FootShade(group, {}, 1.9f, 0.8f);
  return group;
}

Shape Groceries() {
  Shape crate;
  crate.Of("#7A6450").Box({-0.4f, 0.04f, -0.24f}, {0.4f, 0.26f, 0.24f});
  // Two rows of slats, from 0 to 0.12 and from 0.15 to 0.27, leave a gap of 0.03 through which the
  // darker box inside shows.
  for (float y : {0.f, 0.15f})
    for (float z : {-0.27f, 0.27f})
      crate.Of(furniture::kOak).Box({-0.44f, y, z - 0.02f}, {0.44f, y + 0.12f, z + 0.02f});
  for (float y : {0.f, 0.15f})
    for (float x : {-0.42f, 0.42f}) crate.Box({x - 0.02f, y, -0.27f}, {x + 0.02f, y + 0.12f, 0.27f});
  constexpr std::string_view leaves = "#6FA34A";
  for (int i = 0; i < 6; ++i) {  // tomatoes
    // Two columns of three rows: i / 2 is meant to drop the remainder, so tomato 5 lies in row 2
    // at z = 0.14. The height goes by i % 3, so that neighbours don't lie level.
    const Vector3 at{-0.27f + 0.15f * float(i % 2), 0.29f + 0.015f * float(i % 3),
                     0.145f * float(i / 2) - 0.15f};
    crate.Of("#E4523C").Ball(at, {0.085f, 0.075f, 0.085f}, 10);
    crate.Of(leaves).Lathe(at + Vector3{0, 0.068f, 0}, {{0.035f, 0}, {0, 0.018f}}, 5);
  }
  // Three balls inside one another, each smaller, paler and higher. Their tops lie at about 0.41,
  // 0.44 and 0.47, so a bit of each inner one looks out.
  for (const auto& [size, color, up] : {std::tuple{0.155f, leaves, 0.f},
                                        {0.125f, std::string_view("#8DBF5E"), 0.05f},
                                        {0.08f, std::string_view("#B5D884"), 0.11f}})
    crate.Of(color).Ball({0.06f, 0.3f + up, 0.07f}, {size, size * 0.72f, size}, 9);  // a lettuce
  for (int i = 0; i < 3; ++i) {  // carrots, their green hanging over the rim
    // Modelled upright with its tip down and its green up; the 78 degrees about x then lay it
    // almost flat, with the green towards +z.
    Shape carrot;
    carrot.Of("#F08A3C").Lathe({}, {{0, -0.28f}, {0.035f, -0.12f}, {0.05f, 0}, {0, 0.02f}}, 9);
    for (float lean : {-0.05f, 0.f, 0.05f})
      carrot.Of(leaves).Beam({0, 0, 0}, {lean, 0.19f, lean / 2}, 0.022f, 0.022f);
    crate.Add(carrot, {0.3f - 0.035f * float(i), 0.31f + 0.02f * float(i % 2), 0.14f - 0.11f * float(i)},
              {78, 0, 8.f * float(i) - 10});
  }
  return crate;
}

Shape Console() {
  constexpr float half = 0.56f, deep = 0.18f, high = 0.86f;
  // The boxes are kept apart so that Smooth reaches them and not the sharp edges of the table.
  // They are 0.24 high around 0.38, so they stand on the lower board, whose top is at 0.26.
  Shape console, boxes;
  console.Of(furniture::kOak).SoftBox({-half, high - 0.08f, -deep}, {half, high, deep}, 0.025f);
  console.SoftBox({-half + 0.06f, 0.2f, -deep + 0.03f}, {half - 0.06f, 0.26f, deep - 0.03f}, 0.02f);
  for (float x : {-half + 0.08f, half - 0.08f})
    for (float z : {-deep + 0.06f, deep - 0.06f})
      console.Box({x - 0.035f, 0, z - 0.035f}, {x + 0.035f, high - 0.05f, z + 0.035f});
  for (const auto& [x, color] : {std::pair{-0.24f, furniture::kPaleCoral}, {0.14f, furniture::kPaleTeal}})
    furniture::Lay(boxes, color, {0.34f, 0.24f, 0.24f}, {x, 0.38f, 0}, {}, 0.04f);
  console.Add(furniture::Smooth(boxes));
  console.Add(Sunflowers(), {-0.34f, high, 0}, 0, 1.1f);
  console.Of(furniture::kTeal)
      .Lathe({0.08f, high, 0.02f}, {{0.06f, 0}, {0.14f, 0.07f}, {0.12f, 0.07f}, {0, 0.03f}}, 14);
  console.Of(furniture::kYellow).Ball({0.08f, high + 0.06f, 0.02f}, {0.05f, 0.03f, 0.04f}, 6);
  console.Add(Painted(furniture::DrawFurnishing("table lamp", {}), furniture::kCream), {0.36f, high, 0}, 0,
              0.8f);
  return console;
}

namespace {

// Seen from the side, where one knows them.
Shape PairOfShoes(std::string_view color, float high = 0.12f) {
  constexpr float half = 0.048f, apart = 0.07f, sole = 0.035f;
  // The outline from the side, with the toe at +x. Only the last two points follow `high`: 0.12
  // gives a low shoe, 0.27 a boot. It begins at the top of the sole.
  const std::array<Vector2, 8> upper = {{{-0.125f, sole},
                                         {0.125f, sole},
                                         {0.135f, 0.06f},
                                         {0.1f, 0.085f},
                                         {0.03f, 0.1f},
                                         {-0.012f, 0.12f},
                                         {-0.03f, high},
                                         {-0.13f, high}}};
  Shape pair;
  // One shoe is a little ahead of the other, as they are when somebody steps out of them.
  for (const auto& [x, z] : {std::pair{-0.012f, -apart}, {0.012f, apart}}) {
    Shape shoe;
    shoe.Of(color).Prism(upper, -half, half);
    shoe.Of(furniture::kCream)
        .SoftBox({-0.138f, 0, -half - 0.008f}, {0.145f, sole + 0.005f, half + 0.008f}, 0.015f);
    // The dark opening rises 0.002 above the upper; level with it, the two faces would lie in the
    // same plane.
    shoe.Of("#5A4634").Box({-0.118f, high - 0.01f, 0.012f - half}, {-0.042f, high + 0.002f, half - 0.012f});
    pair.Add(shoe, {x, 0, z});
  }
  return pair;
}

// With a flap, a pocket and a buckle on both sides: nobody knows how it will lie.
Shape Satchel() {
  constexpr float half = 0.19f, high = 0.34f, deep = 0.1f;
  Shape satchel;
  // Each layer reaches further out than the one below it: body, flap by 0.018, pocket by 0.02,
  // buckle by 0.03. The buckle spans 0.13 to 0.2 and so joins the pocket, which ends at 0.14, to
  // the flap, which begins at 0.17.
  satchel.Of(furniture::kCoral).SoftBox({-half, 0, -deep}, {half, high, deep}, 0.05f);
  satchel.Of(furniture::kTeal)
      .SoftBox({-half - 0.012f, 0.17f, -deep - 0.018f}, {half + 0.012f, high + 0.02f, deep + 0.018f}, 0.045f);
  satchel.Of(furniture::kCream).SoftBox({-0.12f, 0.03f, -deep - 0.02f}, {0.12f, 0.14f, deep + 0.02f}, 0.02f);
  satchel.Of(furniture::kYellow)
      .SoftBox({-0.035f, 0.13f, -deep - 0.03f}, {0.035f, 0.2f, deep + 0.03f}, 0.012f);
  for (float x : {-0.07f, 0.07f})
    satchel.Of(furniture::kOak).SoftBox({x - 0.015f, high, -0.02f}, {x + 0.015f, high + 0.07f, 0.02f}, 0.01f);
  satchel.SoftBox({-0.085f, high + 0.055f, -0.022f}, {0.085f, high + 0.09f, 0.022f}, 0.012f);
  return furniture::Smooth(satchel);
}

}  // namespace

Shape ShoeRack() {
  constexpr float half = 0.5f, deep = 0.18f, high = 0.36f;
  Shape rack;
  for (float y : {0.08f, high})
    rack.Of(furniture::kOak).SoftBox({-half, y, -deep}, {half, y + 0.045f, deep}, 0.015f);
  for (float x : {-half, half - 0.05f}) rack.SoftBox({x, 0, -deep}, {x + 0.05f, high, deep}, 0.015f);
  constexpr std::array<std::string_view, 3> colors = {furniture::kTeal, furniture::kCoral,
                                                      furniture::kYellow};
  for (size_t i = 0; i < colors.size(); ++i)
    rack.Add(PairOfShoes(colors[i]), {0.3f * (float(i) - 1), 0.125f, 0.02f});
  // Boots need the upper board: from 0.125 they would reach 0.395, through the board at 0.36.
  rack.Add(PairOfShoes(furniture::kYellow, 0.27f), {-0.3f, high + 0.045f, 0});
  rack.Add(Satchel(), {0.24f, high + 0.045f, 0}, 6);
  return rack;
}

// Rolled up, for whoever gets cold.
Shape BasketOfBlankets() {
  constexpr float rim = 0.42f, thick = 0.13f;
  Shape basket = Painted(furniture::DrawFurnishing("basket", {}), "#D9AE72");
  for (const auto& [x, z, high, color] : {std::tuple{-0.17f, 0.07f, 0.2f, furniture::kCoral},
                                          {0.13f, 0.12f, 0.13f, furniture::kYellow},
                                          {0.06f, -0.15f, 0.25f, furniture::kTeal}}) {
    // The rolls begin inside the basket at 0.2, and the profile counts from there, hence top -
    // 0.2. The coral one has its top at 0.42 + 0.2 = 0.62. A cream ring just above it shows how it
    // is rolled.
    const float top = rim + high;
    basket.Of(color).Lathe(
        {x, 0.2f, z}, {{thick, 0}, {thick, top - 0.23f}, {thick - 0.03f, top - 0.2f}, {0, top - 0.2f}}, 16);
    basket.Of(furniture::kCream).Lathe({x, top + 0.002f, z}, {{0.07f, 0}, {0.045f, 0.001f}}, 14);
  }
  FootShade(basket, {}, 0.75f, 0.75f);
  return basket;
}

// For long evenings by the fire: wool, needles and a jumper that grows.
Shape Knitting() {
  Shape corner;
  corner.Add(Painted(furniture::DrawFurnishing("basket", {}), "#D9AE72"), {-0.06f, 0, -0.08f}, 0, 0.9f);
  // The first three lie in the basket. The last has rolled out: its middle is as high as its
  // radius, 0.13, so it touches the floor.
  for (const auto& [x, y, z, color] : {std::tuple{-0.2f, 0.46f, -0.04f, furniture::kCoral},
                                       {0.07f, 0.46f, -0.18f, furniture::kTeal},
                                       {0, 0.47f, 0.08f, furniture::kYellow},
                                       {0.36f, 0.13f, 0.2f, furniture::kCoral}}) {
    Shape ball;
    ball.Of(color).Ball({}, {0.13f, 0.13f, 0.13f}, 14);
    corner.Add(ball, {x, y, z});
  }
  for (const float lean : {-0.12f, 0.16f}) {
    corner.Of(furniture::kOak).Beam({0.02f, 0.44f, 0}, {0.02f + lean, 0.86f, -0.06f}, 0.035f, 0.035f);
    corner.Of(furniture::kCream).Ball({0.02f + lean, 0.88f, -0.06f}, {0.035f, 0.035f, 0.035f}, 8);
  }
  furniture::Lay(corner, furniture::kTeal, {0.4f, 0.05f, 0.28f}, {-0.18f, 0.045f, 0.36f}, {0, 24, 0}, 0.012f);
  furniture::Lay(corner, furniture::kYellow, {0.34f, 0.05f, 0.25f}, {-0.17f, 0.095f, 0.36f}, {0, 8, 0},
                 0.012f);
  FootShade(corner, {-0.06f, 0.03f, -0.08f}, 0.7f, 0.7f);
  return corner;
}

Shape Pouf(std::string_view color) {
  constexpr float half = 0.32f, high = 0.33f;
  Shape pouf, base;
  base.Of(color).SoftBox({-half, 0, -half}, {half, 0.24f, half}, 0.06f);
  pouf.Add(furniture::Smooth(base));
  // The pad begins at 0.2, below the top of the base at 0.24, and is 0.01 wider on each side, so
  // that no gap shows between them.
  furniture::AddPad(pouf, color, furniture::kCream, {-half - 0.01f, 0.2f, -half - 0.01f},
                    {half + 0.01f, high, half + 0.01f});
  FootShade(pouf, {}, 2 * half, 2 * half);
  return pouf;
}

// Lower than the bed that it stands before, with a blanket for cold nights and a book for the others.
Shape Ottoman() {
  constexpr float half = 0.78f, deep = 0.29f, foot = 0.09f, high = 0.4f;
  Shape ottoman;
  for (float x : {-half + 0.1f, half - 0.1f})
    for (float z : {-deep + 0.08f, deep - 0.08f})
      ottoman.Of(furniture::kOak).Lathe({x, 0, z}, {{0.04f, 0}, {0.06f, foot}, {0, foot}}, 10);
  Shape seat;
  seat.Of(furniture::kCoral).SoftBox({-half, foot, -deep}, {half, 0.3f, deep}, 0.04f);
  ottoman.Add(furniture::Smooth(seat));
  for (float x : {-half / 2, half / 2})
    furniture::AddPad(ottoman, furniture::kCoral, furniture::kCream, {x - half / 2 + 0.01f, 0.27f, -deep},
                      {x + half / 2 - 0.01f, high, deep});
  for (int fold = 0; fold < 3; ++fold)
    furniture::Lay(ottoman, fold == 1 ? furniture::kCream : furniture::kYellow, {0.5f, 0.06f, 0.4f},
                   {-0.36f, high + 0.04f + 0.055f * float(fold), 0}, {0, 4.f * float(fold) - 4, 0}, 0.025f);
  furniture::Lay(ottoman, furniture::kTeal, {0.3f, 0.05f, 0.22f}, {0.36f, high + 0.035f, 0.02f}, {0, 18, 0},
                 0.012f);
  FootShade(ottoman, {}, 2 * half, 2 * deep);
  return ottoman;
}

}  // namespace content::signatures
