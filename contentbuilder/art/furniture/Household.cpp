// What stands and hangs about in a house that somebody lives in.
#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/clay/Sculpture.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/land/Foliage.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Models.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::furniture {

// The screen is 0.58 times as high as wide and starts 0.1 above the floor: a width of 1 gives a
// panel from 0.1 to 0.68. TelevisionPicture counts on these measures and on the panel being the
// widest and highest part. The foot spans 0.6, so the width has to be more than that.
Shape Television(float width) {
  const float half = width / 2, height = width * 0.58f;
  Shape tv;
  tv.Of(kTint).SoftBox({-0.3f, 0, -0.12f}, {0.3f, 0.04f, 0.12f}, 0.015f);
  tv.Box({-0.06f, 0.03f, -0.05f}, {0.06f, 0.14f, 0});
  tv.SoftBox({-half, 0.1f, -0.05f}, {half, 0.1f + height, 0.04f}, 0.03f);
  // Who looks over a low wall sees its other side.
  tv.SoftBox({-0.6f * half, 0.2f, -0.13f}, {0.6f * half, 0.72f * height, 0}, 0.05f);
  // The slots start just behind the housing's back at -0.13, so that they show instead of sharing
  // its plane. Their heights don't grow with the width: the topmost ends at 0.632, while the
  // housing is 0.4176 times the width high, so a width of about 1.52 is needed to back them all.
  for (int slot = 0; slot < 5; ++slot) {
    const float y = 0.3f + 0.075f * float(slot);
    tv.Of("#4A5560").Box({-0.4f * half, y, -0.134f}, {0.4f * half, y + 0.032f, -0.1f});
  }
  tv.Of("#2B3138").SoftBox({-half + 0.03f, 0.13f, 0}, {half - 0.03f, 0.07f + height, 0.046f}, 0.01f);
  return Smooth(tv);
}

// Finds the screen again from the bounds alone. For a width of 1 they end at x 0.5 and y 0.68, so
// the picture spans x from -0.445 to 0.445 and y from 0.155 to 0.625. At 0.049 it lies just ahead
// of the dark glass, which ends at 0.046. When Television changes its foot height, rim or depth,
// these constants have to follow.
Shape TelevisionPicture(const Bounds& television) {
  constexpr float rim = 0.055f, foot = 0.1f, ahead = 0.049f;
  const float half = television.max.x - rim, low = foot + rim, high = television.max.y - rim;
  Shape picture;
  FrontPicture(picture.Of("art/television"), {-half, low}, {half, high}, ahead);
  // Each corner lies at an extreme of the picture, so comparing it with the middle is enough to
  // tell which one it is. The picture's u runs against x: 0 at positive x, 1 at negative x.
  for (Vertex& corner : picture.parts[0].corners)
    corner.uv = {corner.position.x > 0 ? 0.f : 1.f, corner.position.y > (low + high) / 2 ? 1.f : 0.f};
  return picture;
}

namespace {

// How wide a basket is at its foot, in its middle and at its rim, and whether it has corners.
struct Weave {
  float foot, middle, rim;
  bool isSquare = false;
};
// The numbers are shares of the basket's half width, not lengths. Where the middle exceeds foot
// and rim, as with 0.7, 1.08 and 0.84, the basket bulges; where they rise, as with 0.6, 0.76 and
// 1.04, it opens like a funnel. A flat crest gives corners to modern styles only.
Weave WeaveOf(const Craft& craft) {
  switch (craft.crest) {
    case Craft::Crest::Flat:
      return {0.9f, 0.94f, 1, craft.modern};
    case Craft::Crest::Gable:
    case Craft::Crest::Slats:
    case Craft::Crest::Torii:
      return {0.9f, 0.94f, 1, true};
    case Craft::Crest::Shell:
    case Craft::Crest::Fan:
    case Craft::Crest::Wave:
      return {0.7f, 1.08f, 0.84f};
    case Craft::Crest::Wings:
    case Craft::Crest::Swan:
      return {0.6f, 0.76f, 1.04f};
    case Craft::Crest::Round:
    case Craft::Crest::Pipes:
      return {0.98f, 0.98f, 0.98f};
    case Craft::Crest::Logs:
    case Craft::Crest::Arches:
      return {0.82f, 1.02f, 0.9f};
    default:
      return {0.82f, 0.92f, 1};
  }
}

}  // namespace

Shape Basket(bool tall, const Craft& craft) {
  const float high = tall ? 0.7f : 0.46f, wide = tall ? 0.29f : 0.36f;
  const Weave o = WeaveOf(craft);
  const int sides = o.isSquare ? 4 : 20;
  // A square basket is a lathe of four sides, whose corners lie at the given radius and whose flat
  // sides lie at only 0.71 of it. The factor 1.25 makes up for most of that: the sides come to
  // about 0.88 of the round radius.
  const float corner = o.isSquare ? 1.25f : 1, rim = wide * o.rim * corner;
  Shape weave, basket;
  weave.Of(kTint).Lathe({},
                        {{wide * o.foot * corner, 0},
                         {wide * o.middle * corner, high * 0.5f},
                         {rim, high - 0.08f},
                         {rim + 0.04f, high - 0.06f},
                         {rim + 0.04f, high},
                         {rim - 0.04f, high}},
                        sides);
  // The band lies 0.012 outside the weave's middle radius and covers 0.42 to 0.58 of the height,
  // around the point where that radius is reached. Without the extra it would sink into the weave.
  const float band = wide * o.middle * corner + 0.012f;
  weave.Of(kCream).Lathe({0, high * 0.42f, 0}, {{band, 0}, {band, high * 0.16f}}, sides);
  // A disc just below the rim closes the basket, so the laundry on top needs no depth and nobody
  // looks into an empty shell.
  weave.Of("#8A6440").Lathe({0, high - 0.05f, 0}, {{rim, 0}, {0, 0}}, sides);
  // The four-sided lathe is turned by 45 degrees to bring its flat sides parallel to the axes. The
  // handles are added to the basket afterwards and therefore stay unturned.
  basket.Add(weave, {}, o.isSquare ? 45 : 0);
  if (craft.crest == Craft::Crest::Shell || craft.crest == Craft::Crest::Fan ||
      craft.crest == Craft::Crest::Gable)
    for (const float side : {-1.f, 1.f}) {
      // Handles sit on the flat side of a square basket, at about 0.71 of its corner radius, and
      // on the rim itself of a round one. The single radius given to Tube serves all four points.
      const float x = side * (o.isSquare ? rim * 0.72f : rim);
      Tube(basket.Of(kOak),
           {{x, high - 0.04f, -0.11f},
            {x + side * 0.03f, high + 0.1f, -0.06f},
            {x + side * 0.03f, high + 0.1f, 0.06f},
            {x, high - 0.04f, 0.11f}},
           {0.026f}, 5);
    }
  basket.Of(kCream).Ball({-0.08f, high, 0.04f}, {wide * 0.62f, 0.12f, wide * 0.6f}, 12);
  basket.Of(kCoral).Ball({0.12f, high, -0.08f}, {wide * 0.5f, 0.15f, wide * 0.5f}, 12);
  return Smooth(basket);
}

// Made for a wall: its back is at z 0 and its origin at the middle of its width, with the towels
// reaching below y 0. The rail stands off at 0.09 to 0.13, and the towels enclose it from 0.06 to
// 0.16.
Shape Towels() {
  Shape towels;
  towels.Of(kOak).SoftBox({-0.42f, 0.3f, 0}, {0.42f, 0.42f, 0.03f}, 0.01f);
  towels.Box({-0.4f, 0.28f, 0.09f}, {0.4f, 0.32f, 0.13f});
  for (float side : {-0.38f, 0.38f}) towels.Box({side - 0.02f, 0.28f, 0}, {side + 0.02f, 0.32f, 0.12f});
  towels.Of(kTint).SoftBox({-0.34f, -0.36f, 0.06f}, {-0.02f, 0.34f, 0.16f}, 0.03f);
  towels.Of(kCream).SoftBox({0.03f, -0.2f, 0.06f}, {0.33f, 0.34f, 0.16f}, 0.03f);
  // The stripe is 0.002 to 0.003 larger than the cream towel at its sides, back and front, so it
  // shows all around without flickering against the cloth.
  towels.Of(kCoral).Box({0.028f, -0.08f, 0.058f}, {0.332f, -0.02f, 0.163f});
  return Smooth(towels);
}

namespace {

// Rolled up, its folds held by a ribbon, below a crook of wood.
Shape Umbrella(std::string_view color) {
  constexpr int folds = 6, bends = 5;
  constexpr float wide = 0.062f, pole = 0.74f, bow = 0.06f;
  Shape umbrella;
  // Six slim lathes stand in a circle of 0.037 around the pole and overlap, which gives the furled
  // cloth its ridges. Where the ribbon sits they reach out to about 0.072, which is the ribbon's
  // own radius.
  for (int fold = 0; fold < folds; ++fold) {
    const float angle = 6.2832f * float(fold) / folds;
    const Vector3 out{0.6f * wide * std::cos(angle), 0, 0.6f * wide * std::sin(angle)};
    umbrella.Of(color).Lathe(
        out, {{0.006f, 0.04f}, {0.028f, 0.3f}, {0.036f, 0.55f}, {0.026f, 0.68f}, {0, 0.7f}}, 6);
  }
  umbrella.Of(kCream).Lathe({}, {{wide + 0.01f, 0.5f}, {wide + 0.01f, 0.54f}}, 12);
  umbrella.Of(kOak).Cylinder({}, 0.012f, pole + 0.12f, 6);
  // Half a circle in five straight pieces. Bend 0 gives x 0 and y 0.86, just where the pole ends;
  // bend 5 gives x 0.12 at the same height. A change of the pole's length has to be made in both
  // places.
  auto Crook = [&](int bend) {
    const float angle = 3.1416f * float(bend) / bends;
    return Vector3{bow - bow * std::cos(angle), pole + 0.12f + bow * std::sin(angle), 0};
  };
  for (int bend = 0; bend < bends; ++bend) umbrella.Beam(Crook(bend), Crook(bend + 1), 0.03f, 0.03f);
  return umbrella;
}

}  // namespace

Shape UmbrellaStand() {
  Shape stand;
  stand.Of(kOak).SoftBox({-0.2f, 0, -0.14f}, {0.2f, 0.06f, 0.14f}, 0.02f);
  Legs(stand, Craft::Legs::Post, 0.17f, 0.11f, 0.55f, 0.04f);
  stand.SoftBox({-0.2f, 0.5f, -0.14f}, {0.2f, 0.55f, -0.09f}, 0.01f);
  stand.SoftBox({-0.2f, 0.5f, 0.09f}, {0.2f, 0.55f, 0.14f}, 0.01f);
  // Both umbrellas stand on the tray, whose top is at 0.06, and are turned differently so that
  // their crooks don't point the same way.
  stand.Add(Umbrella(kTint), {-0.09f, 0.06f, 0}, -40);
  stand.Add(Umbrella(kCoral), {0.09f, 0.06f, 0}, 30);
  return stand;
}

Shape DryingRack() {
  Shape rack;
  constexpr float half = 0.6f, high = 1.15f;
  rack.Of(kTint);
  // The two beams at each side lean towards each other and cross at about 0.98, shortly below
  // their upper ends, so the rack looks like one that folds.
  for (float side : {-half, half}) {
    rack.Beam({side, 0, -0.34f}, {side, high, 0.06f}, 0.05f, 0.05f);
    rack.Beam({side, 0, 0.34f}, {side, high, -0.06f}, 0.05f, 0.05f);
  }
  constexpr std::array<std::string_view, 3> colors = {kCream, kCoral, "#8CC7D8"};
  // The middle bar is the highest: heights are 1.03, 1.15 and 1.03. The cloths are also shifted
  // sideways by -0.12, 0 and 0.12, so that each one shows behind the next. Each is thicker than
  // its bar and reaches over it, as if hung across.
  for (int i = 0; i < 3; ++i) {
    const float z = -0.2f + 0.2f * float(i), y = high - 0.12f * float(std::abs(i - 1)),
                x = 0.12f * float(i - 1);
    rack.Of(kTint).Box({-half, y - 0.02f, z - 0.02f}, {half, y + 0.02f, z + 0.02f});
    rack.Of(colors[size_t(i)])
        .SoftBox({x - 0.36f, y - 0.6f, z - 0.035f}, {x + 0.36f, y + 0.035f, z + 0.035f}, 0.02f);
  }
  return Smooth(rack);
}

Shape ClothesRail() {
  Shape rail;
  constexpr float half = 0.65f, high = 1.6f;
  rail.Of(kOak);
  for (float side : {-half, half}) {
    rail.Box({side - 0.03f, 0.04f, -0.03f}, {side + 0.03f, high, 0.03f});
    rail.SoftBox({side - 0.04f, 0, -0.26f}, {side + 0.04f, 0.07f, 0.26f}, 0.02f);
  }
  rail.Box({-half, high - 0.05f, -0.025f}, {half, high, 0.025f});
  rail.SoftBox({-half, 0.16f, -0.2f}, {half, 0.2f, 0.2f}, 0.01f);
  constexpr std::array<std::string_view, 5> colors = {kTint, kCream, kCoral, kTint, "#8CC7D8"};
  for (int i = 0; i < 5; ++i) {
    // The remainder mixes the lengths without chance: 0.7, 0.94, 0.82, 0.7 and 0.94. The longest
    // ends at 0.54, well above the folded things on the shelf, which reach 0.32.
    const float x = -0.44f + 0.22f * float(i), length = 0.7f + 0.12f * float(i * 2 % 3);
    rail.Of(colors[size_t(i)])
        .SoftBox({x - 0.06f, high - 0.12f - length, -0.22f}, {x + 0.06f, high - 0.12f, 0.22f}, 0.035f);
  }
  Lay(rail, kTint, {0.4f, 0.12f, 0.3f}, {-0.3f, 0.26f, 0}, {0, 5, 0}, 0.03f);
  Lay(rail, kCream, {0.36f, 0.12f, 0.28f}, {0.25f, 0.26f, 0}, {0, -7, 0}, 0.03f);
  return Smooth(rail);
}

namespace {

// Of thick wool, on its hook; `length` is that of its back.
Shape Coat(std::string_view color, float length) {
  using namespace clay;
  constexpr float size = 0.36f;
  constexpr int enough = 1700;
  // The coat is modelled in units of `size` and scaled at the end, so the wanted length is divided
  // first: 0.82 becomes -2.28. Its origin is the hook, and down is negative.
  const float low = -length / size;
  Solid cloth = Join(Join(Rod({0, -0.3f, 0}, {0, -0.75f, 0}, 0.22f, 0.36f),
                          Rod({0, -0.7f, 0}, {0, low, 0}, 0.38f, 0.5f), 0.2f),
                     Mirrored(Join(Rod({0.1f, -0.34f, 0}, {0.42f, -0.52f, 0}, 0.15f, 0.16f),
                                   Rod({0.42f, -0.52f, 0}, {0.56f, -1.4f, 0.1f}, 0.16f, 0.15f), 0.05f)),
                     0.05f);
  // Flattened before the hem is cut and the folds are carved, so the measures of those cuts hold
  // for the finished depth.
  cloth = Cut(Scaled(cloth, {1, 1, 0.62f}), Box({0, low - 0.5f, 0}, {2, 0.5f, 1}), 0.05f);
  // Each fold spreads on its way down: x 0.4 starts at 0.28 and ends at 0.5. It runs 0.2 past the
  // hem, so that the groove leaves the edge wavy instead of stopping short of it.
  for (const auto& [x, from] :
       {std::pair{-0.36f, -1.1f}, {-0.17f, -0.8f}, {0.04f, -1.2f}, {0.22f, -0.7f}, {0.4f, -1.25f}})  // folds
    cloth = Cut(cloth, Rod({0.7f * x, from, 0.32f}, {x * 1.25f, low - 0.2f, 0.34f}, 0.03f, 0.085f), 0.06f);
  Model coat;
  coat.Add("#FFFFFF", Finish::Matte, Join(cloth, Egg({0, -0.24f, 0.04f}, {0.27f, 0.11f, 0.2f}), 0.04f));
  Shape shape = Sculpture(coat, 34);
  Simplify(shape, enough);
  // A fixed colour is painted into the corners, over white. For the tint the corners carry only
  // the shading, and the material is changed below, so that the player's colour can take effect.
  // Any other colour has to be one that Parse understands.
  const Color tone = color == kTint ? Color{1, 1, 1, 1} : Color::Parse(color).value();
  for (Vertex& corner : shape.parts[0].corners) {  // folds are deepest at the hem
    // Shading starts 0.5 below the hook, is full at 1.5, and at its darkest leaves 0.62 of the
    // light. These are still units of the model, so this has to come before the scaling.
    const float down = std::clamp(-corner.position.y - 0.5f, 0.f, 1.f),
                light = 1 - 0.38f * down * (0.5f + 0.5f * std::cos(15 * corner.position.x));
    corner.color = corner.color * tone * Grey(light);
  }
  if (color == kTint) shape.parts[0].material = kTint;
  shape = shape.Moved({}, 0, size);
  // The buttons come after the scaling and are given in final measures. Added earlier, they would
  // shrink to 0.36 of their size and slide up towards the collar.
  for (float y : {0.34f, 0.48f, 0.62f})
    shape.Of(kBrass).Ball({0.05f, -y, 0.115f}, {0.02f, 0.02f, 0.014f}, 10);
  return shape;
}

}  // namespace

Shape Coats() {
  Shape coats;
  coats.Of(kBeech).SoftBox({-0.52f, -0.06f, 0}, {0.52f, 0.06f, 0.03f}, 0.01f);
  constexpr float apart = 0.36f;
  for (float x : {-apart, 0.f, apart}) {
    coats.Of(kBrass).Box({x - 0.015f, -0.03f, 0.02f}, {x + 0.015f, 0, 0.13f});
    coats.Ball({x, 0, 0.13f}, {0.025f, 0.025f, 0.025f}, 8);
  }
  // A coat's origin is its hook, so placing it at 0.11 hangs it on a peg that reaches out to 0.13.
  coats.Add(Coat(kTint, 0.82f), {-apart, 0.01f, 0.11f});
  coats.Add(Coat(kCoral, 0.7f), {apart, 0.01f, 0.11f});
  // Between them a straw hat.
  constexpr std::string_view straw = "#E9C98A";
  // Three flattened balls, each reaching farther ahead than the one before: brim, ribbon, crown.
  // The ribbon is 0.01 wider than the crown and so remains visible as a ring around it.
  Shape hat;
  hat.Of(straw).Ball({0, -0.02f, 0.13f}, {0.2f, 0.2f, 0.025f}, 20);
  hat.Of(kCoral).Ball({0, -0.02f, 0.14f}, {0.118f, 0.118f, 0.05f}, 16);
  hat.Of(straw).Ball({0, -0.02f, 0.15f}, {0.108f, 0.108f, 0.09f}, 16);
  SmoothNormals(hat, 80);
  coats.Add(hat);
  return coats;
}

Shape ToyChest() {
  Shape chest;
  chest.Of(kTint).SoftBox({-0.45f, 0, -0.24f}, {0.45f, 0.42f, 0.24f}, 0.03f);
  chest.SoftBox({-0.47f, 0.42f, -0.26f}, {0.47f, 0.5f, 0.26f}, 0.03f);
  constexpr std::array colors = {"#F2786B", "#F5B83D", "#2BA59A"};
  for (int i = 0; i < 3; ++i)
    chest.Of(colors[size_t(i)]).Ball({-0.24f + 0.24f * float(i), 0.23f, 0.235f}, {0.07f, 0.07f, 0.02f}, 10);
  return chest;
}

namespace {

// Both kinds of stool have to end at this height, since Bottles sets its things down there: the
// seat on legs reaches it as 0.41 plus 0.045, the turned one has it in its profile.
constexpr float kStool = 0.455f;  // how high it is

Shape Stool(const Craft& craft) {
  Shape stool;
  // Posts and bases don't suit something this small, so those styles get a single turned foot.
  // Legs are 0.42 high and end inside the seat, which begins at 0.41, leaving no gap.
  if (craft.legs != Craft::Legs::Post && craft.legs != Craft::Legs::Base) {
    Legs(stool, craft.legs, 0.12f, 0.12f, 0.42f, 0.07f);
    stool.Of(kBeech).Lathe({0, 0.41f, 0}, {{0, 0}, {0.2f, 0}, {0.2f, 0.045f}, {0, 0.045f}}, 18);
    return Smooth(stool);
  }
  stool.Of(kBeech).Lathe({},
                         {{0.15f, 0},
                          {0.15f, 0.05f},
                          {0.09f, 0.1f},
                          {0.08f, 0.3f},
                          {0.13f, 0.41f},
                          {0.2f, 0.42f},
                          {0.2f, kStool},
                          {0, kStool}},
                         18);
  return Smooth(stool);
}

}  // namespace

Shape Bottles(const Craft& craft) {
  Shape group;
  group.Of(kTint).Lathe({-0.07f, 0, 0},
                        {{0.035f, 0}, {0.035f, 0.13f}, {0.012f, 0.16f}, {0.012f, 0.19f}, {0, 0.19f}}, 10);
  group.Of("#FBF3E4").Lathe({0.03f, 0, 0.03f}, {{0.04f, 0}, {0.04f, 0.09f}, {0.03f, 0.1f}, {0, 0.1f}}, 10);
  group.Of("#E9B949").Lathe({0.09f, 0, -0.04f},
                            {{0.028f, 0}, {0.028f, 0.15f}, {0.015f, 0.17f}, {0.018f, 0.2f}, {0, 0.2f}}, 10);
  Shape all = Stool(craft);
  all.Add(group, {0, kStool, 0});
  return all;
}

// `height` counts from the floor and includes the pot, so it has to exceed 0.42. The highest leaf
// stays a little below it: 1.42 gives a plant of about 1.33.
Shape LeafyPlant(float height, std::string_view pot) {
  Shape plant;
  plant.Of(pot).Lathe({}, {{0.16f, 0}, {0.24f, 0.34f}, {0.27f, 0.34f}, {0.27f, 0.42f}}, 24);
  plant.Of("#6B4C39").Lathe({0, 0.38f, 0}, {{0.26f, 0}, {0, 0.02f}}, 24);
  constexpr std::array<std::string_view, 3> greens = {"#4F9150", "#69AE58", "#86C468"};
  constexpr int leaves = 12;
  // The lowest hang farthest out.
  for (int leaf = 0; leaf < leaves; ++leaf) {
    // Turning by 2.4 radians, about 137.5 degrees, from leaf to leaf keeps later ones from
    // standing right above earlier ones. From the first leaf to the last, `tall` grows from 0.34
    // to 0.96 of the space above the pot while `out` shrinks from 0.5 to 0.2.
    const float share = float(leaf) / (leaves - 1), angle = 2.4f * float(leaf),
                tall = (height - 0.42f) * (0.34f + 0.62f * share), out = 0.5f - 0.3f * share,
                size = 0.8f + 0.25f * Noise::Random(unsigned(leaf), 6);
    land::Blade blade;
    constexpr int parts = 8;
    // `open` stays 0 until t is about 0.23, so the first two points have just the stalk's half
    // width of 0.014. The height peaks near t 0.7 and falls to 0.8 at the end, which lets the tip
    // droop. The last width is set to 0 outright, or the leaf would end as blunt as its stalk.
    for (int i = 0; i <= parts; ++i) {  // a stalk that bends over, and the leaf from a quarter of it on
      const float t = float(i) / parts, away = 1.3f * std::pow(t, 1.2f), up = 2.75f * t - 1.95f * t * t,
                  open = std::max(t * 1.3f - 0.3f, 0.f);
      blade.spine.push_back({std::cos(angle) * out * away, 0.4f + up * tall, std::sin(angle) * out * away});
      blade.half.push_back(i == parts ? 0
                                      : 0.014f + 0.135f * size * std::sin(3.1416f * std::pow(open, 0.8f)));
    }
    // Four leaves share each green, from the darkest for the low outer ones to the lightest at the
    // top.
    land::AddBlade(plant, blade, *Color::Parse(greens[size_t(leaf) * 3 / leaves]));
  }
  return plant;
}

}  // namespace content::furniture
