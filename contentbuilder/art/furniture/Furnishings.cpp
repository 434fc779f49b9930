/*
 * Builds pieces of furniture from boxes, lathed profiles and balls, and finds them by name.
 * DrawFurnishing looks a name up in a table of functions, where sizes are set and the Craft is
 * passed on if it matters. The bookcase is built here: first its case, then shelf by shelf, with
 * books that draw on one running seed. Centrepiece isn't in that table; it is built upwards from y
 * = 0, the top of the table it lies on.
 */
#include "contentbuilder/art/furniture/Furnishings.h"

#include <array>
#include <cmath>
#include <map>
#include <stdexcept>
#include <string>

#include "contentbuilder/art/furniture/Crests.h"
#include "contentbuilder/art/furniture/HousePlants.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/furniture/Lamps.h"
#include "contentbuilder/art/furniture/Upholstery.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Models.h"

namespace content::furniture {
namespace {

constexpr float kCaseDepth = 0.32f;  // of a bookcase

// From one place to another, with some gaps.
void AddBooks(Shape& shelf, float from, float to, float low, float room, unsigned& seed) {
  constexpr std::array colors = {"#D9705B", "#E9B949", "#5E9BA3", "#F3E7D3",
                                 "#7E6AA0", "#6F8F5C", "#C98F6B", "#3F6279"};
  // Only the start of a book is checked, so the last one can stick out past the end by its
  // thickness, at most 0.06 for random numbers up to 1. Bookcase allows for this: its books end
  // 0.065 before the inside of the wall.
  for (float x = from; x < to;) {
    // The seed goes up once for each book, and the second argument gives separate numbers for
    // thickness, height, colour and gap. It is the caller's seed, so the next shelf goes on from
    // there and gets other books.
    const float thick = 0.03f + 0.03f * Noise::Random(++seed, 1),
                tall = room * (0.6f + 0.28f * Noise::Random(seed, 2));
    // With 7.99 instead of 8 the index stays at 7 or less, even for a random number of 1.
    shelf.Of(colors[size_t(Noise::Random(seed, 3) * 7.99f)])
        .Box({x, low, 0.05f - kCaseDepth}, {x + thick, low + tall, -0.07f});
    x += thick + 0.004f;
    if (Noise::Random(seed, 4) > 0.93f) x += 0.1f;
  }
}

// Its front is at z = 0 while it is built.
Shape Bookcase(float width, float height, int shelves, const Craft& craft) {
  constexpr float deep = kCaseDepth, board = 0.035f, lowest = 0.06f;
  // With a flat crest the case stands on the floor without legs. A height of 1.8 and four shelves
  // then give each (1.8 - 0.06) / 4 = 0.435.
  const float half = width / 2, foot = craft.crest == Craft::Crest::Flat ? 0 : FootOf(craft.legs) * 0.8f,
              each = (height - foot - lowest) / float(shelves);
  Shape shelf;
  shelf.Of(kTint);
  shelf.Box({-half, foot, -deep}, {-half + board, height, 0});
  shelf.Box({half - board, foot, -deep}, {half, height, 0});
  shelf.Box({-half, foot, -deep}, {half, height, -deep + 0.02f});
  shelf.Box({-half - 0.02f, height, -deep}, {half + 0.02f, height + board, 0.02f});
  for (float side : {-1.f, 1.f})  // who looks along the wall sees no more of it
    for (const auto& [low, high] :
         {std::pair{foot + 0.1f, height / 2 - 0.04f}, {height / 2 + 0.04f, height - 0.1f}})
      shelf.Of(kPaleTeal).Box({side * half - 0.012f, low, 0.06f - deep},
                              {side * half + 0.012f, high, -0.06f});
  AddBack(shelf, {-half, foot, -deep}, {half, height, 0});
  // This comes before the shelves are added, so that only the case is turned. Its tinted part is
  // parts[0] because it was begun first.
  TurnGrain(shelf.parts[0]);
  unsigned seed = 3;
  for (int i = 0; i < shelves; ++i) {
    // The second shelf from below and every other one after it give up 0.28 at the right to a
    // plant. The pot's widest place starts 0.08 past the end of the books, which is more than the
    // last book can stick out.
    const bool hasPlant = i % 2 == 1;
    const float low = foot + lowest + float(i) * (height - foot - lowest) / float(shelves),
                end = half - 0.1f - (hasPlant ? 0.28f : 0);
    shelf.Of(kTint).Box({-half + board, low - board, -deep}, {half - board, low, 0});
    AddBooks(shelf, -half + 0.06f, end, low, each - board, seed);
    if (!hasPlant) continue;
    const Vector3 pot{end + 0.16f, low, -0.16f};
    shelf.Of("#E7D8C0").Lathe(pot, {{0.04f, 0}, {0.08f, 0.08f}, {0.04f, 0.18f}, {0.05f, 0.2f}}, 10);
    shelf.Of("#76A553").Ball(pot + Vector3{0, 0.22f, 0}, {0.08f, 0.06f, 0.08f}, 6);
  }
  if (foot > 0) {
    Shape legs;
    Legs(legs, craft.legs, half - 0.07f, deep / 2 - 0.06f, foot, 0.1f);
    shelf.Add(Smooth(legs), {0, 0, -deep / 2});
  }
  if (craft.crest == Craft::Crest::Pipes)
    for (const float x : {-half, half})
      shelf.Of(kGunmetal).Box({x - 0.03f, foot, -0.05f}, {x + 0.03f, height + 0.02f, 0.03f});
  AddCrown(shelf, half, height + board, -deep, 0, craft);
  // The case lay between z = -0.32 and 0; now it lies between -0.16 and 0.16, with the origin in
  // its middle.
  return shelf.Moved({0, 0, deep / 2});
}

// With three arms.
void AddCandlestick(Shape& things, const Vector3& foot) {
  Shape stick;
  stick.Of(kBrass).Lathe(
      foot, {{0.1f, 0}, {0.085f, 0.025f}, {0.025f, 0.06f}, {0.04f, 0.16f}, {0.022f, 0.26f}, {0, 0.27f}}, 8);
  for (float arm : {-1.f, 0.f, 1.f}) {
    // The middle cup is 0.08 higher than the others, and its arm goes straight up, as its bend is
    // right over the stem. The bend is at z = 0, so the foot has to be there too.
    const Vector3 cup = foot + Vector3{0.15f * arm, arm == 0 ? 0.36f : 0.28f, 0},
                  stem = foot + Vector3{0, 0.17f, 0}, bend{cup.x, stem.y + 0.02f, 0};
    stick.Of(kBrass).Beam(stem, bend, 0.03f, 0.03f);
    stick.Beam(bend, cup, 0.03f, 0.03f);
    stick.Lathe(cup, {{0, 0}, {0.05f, 0.02f}, {0.04f, 0.03f}}, 6);
    stick.Of(kIvory).Lathe(cup + Vector3{0, 0.02f, 0}, {{0.028f, 0}, {0.028f, 0.16f}}, 6);
    stick.Of(kLampGlow).Lathe(cup + Vector3{0, 0.18f, 0}, {{0, 0}, {0.032f, 0.045f}, {0, 0.14f}}, 6);
  }
  things.Add(stick);
}

}  // namespace

Shape Centrepiece(float width) {
  constexpr float top = 0.012f, apart = 0.1f;
  const float half = width / 2;
  Shape things;
  things.Of(kCream).Box({-half, 0, -0.21f}, {half, top, 0.21f});
  // Its top is 0.002 above that of the cloth under it, as two faces at one height would flicker.
  things.Of(kCoral).Box({-half + 0.04f, 0, -0.17f}, {half - 0.04f, top + 0.002f, 0.17f});
  Shape bowl;
  bowl.Of(kTeal).Lathe({0, top, 0}, {{0.08f, 0}, {0.1f, 0.03f}, {0.19f, 0.11f}, {0.17f, 0.11f}, {0, 0.05f}},
                       16);
  things.Add(Smooth(bowl));
  for (int i = 0; i < 5; ++i) {
    // Four fruits lie a quarter turn apart, and the fifth sits in the middle, 0.07 higher, on top
    // of them.
    const float angle = 1.57f * float(i), away = i < 4 ? 0.085f : 0;
    things.Of(i % 2 ? kYellow : kCoral)
        .Ball({away * std::cos(angle), top + (i < 4 ? 0.12f : 0.19f), away * std::sin(angle)},
              {0.07f, 0.07f, 0.07f}, 10);
  }
  for (float side : {-1.f, 1.f}) AddCandlestick(things, {side * (half - apart), top, 0});
  Shape light;
  // The light lies at 0.024, over the runner's 0.014, so that the cloth doesn't cover it.
  FloorPicture(light.Of(kRoomLamplight), {-half - 0.3f, -0.75f}, {half + 0.3f, 0.75f}, top + 0.012f);
  things.Add(light);
  return things;
}

// The table is built at the first call and kept; its keys are views of literals, which last as
// long as the program. Draw is a plain function pointer, so an entry is a function that takes just
// the Craft, or a lambda without captures. A name that isn't in the table throws
// std::runtime_error.
Shape DrawFurnishing(std::string_view name, const Craft& craft) {
  using Draw = Shape (*)(const Craft& craft);
  static const std::map<std::string_view, Draw> furnishings = {
      {"rug", [](const Craft& c) { return Rug(4, 3.6f, c.rug); }},
      {"large rug", [](const Craft& c) { return Rug(4.7f, 3.7f, c.rug); }},
      {"small rug", [](const Craft& c) { return Rug(1.3f, 0.72f, c.rug); }},
      {"runner", [](const Craft& c) { return Rug(1.2f, 3.4f, c.rug); }},
      {"bookcase",
       [](const Craft& c) { return c.modern ? Bookcase(0.84f, 1.8f, 4, c) : Bookcase(0.84f, 2.2f, 5, c); }},
      {"bed", Bed},
      {"nightstand", Nightstand},
      {"dresser", Dresser},
      {"wardrobe", Wardrobe},
      {"sofa", [](const Craft& c) { return Seat(2.8f, 3, c).Moved({}, 0, 1.12f); }},
      {"armchair", [](const Craft& c) { return Seat(1.2f, 1, c); }},
      {"coffee table", CoffeeTable},
      {"low cupboard",
       [](const Craft& c) {
         return DrawCupboard({1.7f, 0.6f, 0.52f, c.modern ? 2 : 3, 1}, c);
       }},
      {"television", [](const Craft& c) { return Television(c.modern ? 1.6f : 1.45f); }},
      {"dining table",
       [](const Craft& c) { return c.modern ? Table(1.8f, 1.8f, 0.86f, c) : Table(2.7f, 1.35f, 0.86f, c); }},
      {"chair", Chair},
      {"small chair", SmallChair},
      {"small table", [](const Craft& c) { return Table(1.17f, 0.84f, 0.65f, c); }},
      {"sideboard",
       [](const Craft& c) {
         return DrawCupboard({1.9f, 0.92f, 0.58f, c.modern ? 4 : 3, c.modern ? 1 : 2}, c);
       }},
      {"stools", Stools},
      {"towels", [](const Craft&) { return WithoutBack(Towels()); }},
      {"basket", [](const Craft& c) { return Basket(false, c); }},
      {"tall basket", [](const Craft& c) { return Basket(true, c); }},
      {"umbrellas", [](const Craft&) { return UmbrellaStand(); }},
      {"plant", [](const Craft& c) { return HousePlant(c, 1.1f); }},
      {"flowers", CutFlowers},
      {"second plant", [](const Craft& c) { return SecondPlant(c, 1.1f); }},
      {"drying rack", [](const Craft&) { return DryingRack(); }},
      {"clothes rail", [](const Craft&) { return ClothesRail(); }},
      {"floor lamp", [](const Craft& c) { return Shining(FloorLamp(c.lamp)).Moved({}, 0, 1.3f); }},
      {"table lamp", [](const Craft& c) { return Shining(TableLamp(c.lamp)).Moved({}, 0, 1.3f); }},
      {"picture", [](const Craft& c) { return WithoutBack(Painting(c)).Moved({}, 0, 1.3f); }},
      {"bench", [](const Craft& c) { return Bench(c).Moved({}, 0, 1.3f); }},
      {"coats", [](const Craft&) { return WithoutBack(Coats()).Moved({}, 0, 1.3f); }},
      {"toy chest", [](const Craft&) { return ToyChest().Moved({}, 0, 1.3f); }},
      {"bottles", [](const Craft& c) { return Bottles(c).Moved({}, 0, 1.3f); }},
  };
  auto drawing = furnishings.find(name);
  if (drawing == furnishings.end()) throw std::runtime_error("no furnishing " + std::string(name));
  return drawing->second(craft);
}

}  // namespace content::furniture
