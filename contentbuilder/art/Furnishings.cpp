/*
 * Builds the models of furniture, kitchens, laundries, lamps and fireplaces from boxes, lathed
 * profiles, balls and a few sculpted solids. DrawFurnishing finds a free-standing piece by its
 * name and runs its builder, with a Craft for its style; the fixed pieces have functions of their
 * own that take a room's width or a level. The kitchen is drawn in layers by several of these,
 * which fit together only because they share CabinetRow, FreeWall and the same offsets from the
 * back wall. Apart from the table of names, nothing is kept between calls, so equal arguments lead
 * through the same steps.
 */
#include "contentbuilder/art/Furnishings.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <stdexcept>
#include <string>

#include "contentbuilder/Houses.h"
#include "contentbuilder/art/Bathroom.h"
#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Crests.h"
#include "contentbuilder/art/HousePlants.h"
#include "contentbuilder/art/Joinery.h"
#include "contentbuilder/art/Lamps.h"
#include "contentbuilder/art/Models.h"
#include "contentbuilder/art/Noise.h"
#include "contentbuilder/art/Plants.h"
#include "contentbuilder/art/Sculpture.h"
#include "contentbuilder/art/Simplify.h"
#include "contentbuilder/art/Upholstery.h"

namespace content {
namespace {

constexpr std::string_view kWhite = "#F7F1E6", kWood = "#B98152", kDark = "#4A4643", kSteel = "#C9CED1",
                           kGold = kBrass, kGlow = kLampGlow;

Shape Bookcase(float width, float height, int shelves, const Craft& craft) {
  Shape shelf;
  constexpr float deep = 0.32f, board = 0.035f;
  // Height at which the case starts above the floor: a flat crest stands right on it, the others
  // on legs.
  const float foot = craft.crest == Craft::Crest::Flat ? 0 : FootOf(craft.legs) * 0.8f;
  shelf.Of(kTint);
  shelf.Box({-width / 2, foot, -deep}, {-width / 2 + board, height, 0});
  shelf.Box({width / 2 - board, foot, -deep}, {width / 2, height, 0});
  shelf.Box({-width / 2, foot, -deep}, {width / 2, height, -deep + 0.02f});
  shelf.Box({-width / 2 - 0.02f, height, -deep}, {width / 2 + 0.02f, height + board, 0.02f});
  for (float side : {-1.f, 1.f})  // who looks along the wall sees no more of it
    for (const auto& [low, high] :
         {std::pair{foot + 0.1f, height / 2 - 0.04f}, {height / 2 + 0.04f, height - 0.1f}})
      shelf.Of(kPaleTeal).Box({side * width / 2 - 0.012f, low, 0.06f - deep},
                              {side * width / 2 + 0.012f, high, -0.06f});
  AddBack(shelf, {-width / 2, foot, -deep}, {width / 2, height, 0});
  // Runs before the shelves are added, so that only the upright boards have their grain turned.
  // The tinted part is the first one, since it was begun first.
  TurnGrain(shelf.parts[0]);
  constexpr std::array colors = {"#D9705B", "#E9B949", "#5E9BA3", "#F3E7D3",
                                 "#7E6AA0", "#6F8F5C", "#C98F6B", "#3F6279"};
  unsigned seed = 3;
  for (int i = 0; i < shelves; ++i) {
    // Shares out the height evenly: 1.8 without legs and with 4 shelves gives steps of 0.435, so
    // the shelves lie at 0.06, 0.495, 0.93 and 1.365, with 0.4 of room on each.
    float low = foot + 0.06f + float(i) * (height - foot - 0.06f) / float(shelves),
          room = (height - foot - 0.06f) / float(shelves) - board;
    shelf.Of(kTint).Box({-width / 2 + board, low - board, -deep}, {width / 2 - board, low, 0});
    float x = -width / 2 + 0.06f, end = width / 2 - 0.1f;
    // The second shelf, the fourth and so on keep 0.28 free at their right end for a pot.
    bool pot = i % 2 == 1;
    if (pot) end -= 0.28f;
    // A book starts before `end` and is at most 0.06 thick, so the last one ends 0.04 or more from
    // the outer edge, still clear of the side board, which is 0.035 thick.
    while (x < end) {
      // The seed moves on once for each book, and the second argument draws thickness, height,
      // color and gap separately from it. It always starts at 3, so equal bookcases hold the same
      // books.
      float thick = 0.03f + 0.03f * Noise::Random(++seed, 1),
            tall = room * (0.6f + 0.28f * Noise::Random(seed, 2));
      // Times 7.99 rather than 8, so that even a draw of 1 stays within the eight colors.
      shelf.Of(colors[size_t(Noise::Random(seed, 3) * 7.99f)])
          .Box({x, low, -deep + 0.05f}, {x + thick, low + tall, -0.07f});
      x += thick + 0.004f;
      // Now and then a gap of 0.1, so that the row doesn't look packed.
      if (Noise::Random(seed, 4) > 0.93f) x += 0.1f;
    }
    if (!pot) continue;
    shelf.Of("#E7D8C0").Lathe(
        {end + 0.16f, low, -0.16f},
        std::array<Vector2, 4>{{{0.04f, 0}, {0.08f, 0.08f}, {0.04f, 0.18f}, {0.05f, 0.2f}}}, 10);
    shelf.Of("#76A553").Ball({end + 0.16f, low + 0.22f, -0.16f}, {0.08f, 0.06f, 0.08f}, 6);
  }
  if (foot > 0) {
    Shape legs;
    Legs(legs, craft.legs, width / 2 - 0.07f, deep / 2 - 0.06f, foot, 0.1f);
    // Legs are made around the middle, while the case still lies between `-deep` and 0, hence the
    // shift back by half the depth.
    shelf.Add(Smooth(legs), {0, 0, -deep / 2});
  }
  if (craft.crest == Craft::Crest::Pipes)
    for (const float x : {-width / 2, width / 2})
      shelf.Of(kGunmetal).Box({x - 0.03f, foot, -0.05f}, {x + 0.03f, height + 0.02f, 0.03f});
  AddCrown(shelf, width / 2, height + board, -deep, 0, craft);
  // Only now does the case come to stand around the middle in depth too.
  return shelf.Moved({0, 0, deep / 2});
}

Shape Bench(const Craft& craft) {
  Shape bench;
  constexpr float w = 0.6f, d = 0.2f;
  bench.Of(kTint).SoftBox({-w, 0.4f, -d}, {w, 0.46f, d}, 0.02f);
  Shape frame;
  // This style stands on two solid boards; the others get legs that reach 0.41, a little into the
  // seat, which starts at 0.4.
  if (craft.legs == Craft::Legs::Base) {
    for (float x : {-w + 0.06f, w - 0.06f})
      frame.Of(kTint).Box({x - 0.035f, 0, -d + 0.02f}, {x + 0.035f, 0.4f, d - 0.02f});
  } else {
    Legs(frame, craft.legs, w - 0.08f, d - 0.06f, 0.41f, 0.09f);
  }
  bench.Add(Smooth(frame));
  AddPad(bench, kCream, kCoral, {-w + 0.03f, 0.455f, -d + 0.02f}, {w - 0.03f, 0.55f, d - 0.02f});
  return bench;
}

// Of thick wool, on its hook; `length` is that of its back.
Shape Coat(std::string_view color, float length) {
  using namespace clay;
  constexpr float size = 0.36f;
  constexpr int enough = 1700;
  // The coat is modelled in its own units, and `size` turns them into those of the room at the
  // end: a length of 0.82 is about 2.28 here.
  const float low = -length / size;
  // Body and skirt widen downward, and one sleeve is mirrored for the other. The last number of
  // each Join is how softly the two run together.
  Solid cloth = Join(Join(Rod({0, -0.3f, 0}, {0, -0.75f, 0}, 0.22f, 0.36f),
                          Rod({0, -0.7f, 0}, {0, low, 0}, 0.38f, 0.5f), 0.2f),
                     Mirrored(Join(Rod({0.1f, -0.34f, 0}, {0.42f, -0.52f, 0}, 0.15f, 0.16f),
                                   Rod({0.42f, -0.52f, 0}, {0.56f, -1.4f, 0.1f}, 0.16f, 0.15f), 0.05f)),
                     0.05f);
  // First flattened from front to back, then cut off level at `low`, as the rods would otherwise
  // end in a round hem.
  cloth = Cut(Scaled(cloth, {1, 1, 0.62f}), Box({0, low - 0.5f, 0}, {2, 0.5f, 1}), 0.05f);
  // Five grooves in the front, each starting at another height. They widen and spread downward,
  // and go on past the hem so that they are open there.
  for (const auto& [x, from] :
       {std::pair{-0.36f, -1.1f}, {-0.17f, -0.8f}, {0.04f, -1.2f}, {0.22f, -0.7f}, {0.4f, -1.25f}})  // folds
    cloth = Cut(cloth, Rod({0.7f * x, from, 0.32f}, {x * 1.25f, low - 0.2f, 0.34f}, 0.03f, 0.085f), 0.06f);
  Model coat;
  // The collar is joined after the folds are cut, and so stays smooth. White lets the colors set
  // below come out unchanged.
  coat.Add("#FFFFFF", Finish::Matte, Join(cloth, Egg({0, -0.24f, 0.04f}, {0.27f, 0.11f, 0.2f}), 0.04f));
  Shape shape = Sculpture(coat, 34);
  Simplify(shape, enough);
  // `kTint` is a material and no color, so such a coat stays white here and gets its tint from the
  // part. Any other text must be a color, or value() throws.
  const Color tone = color == kTint ? Color{1, 1, 1, 1} : Color::Parse(color).value();
  for (Vertex& corner : shape.parts[0].corners) {  // folds are deepest at the hem
    // Counted in the model's units, so it has to come before the scaling. Shade starts 0.5 below
    // the hook and is full at 1.5, where the darkest folds keep 0.62 of the light.
    const float down = std::clamp(-corner.position.y - 0.5f, 0.f, 1.f),
                light = 1 - 0.38f * down * (0.5f + 0.5f * std::cos(15 * corner.position.x));
    corner.color = corner.color * tone * Color{light, light, light, 1};
  }
  if (color == kTint) shape.parts[0].material = kTint;
  shape = shape.Moved({}, 0, size);
  // Added after the scaling, so these places are in the units of the room.
  for (float y : {0.34f, 0.48f, 0.62f}) shape.Of(kGold).Ball({0.05f, -y, 0.115f}, {0.02f, 0.02f, 0.014f}, 10);
  return shape;
}

Shape Coats() {
  Shape coats;
  coats.Of(kWood).SoftBox({-0.52f, -0.06f, 0}, {0.52f, 0.06f, 0.03f}, 0.01f);
  constexpr float apart = 0.36f;
  for (float x : {-apart, 0.f, apart}) {
    coats.Of(kGold).Box({x - 0.015f, -0.03f, 0.02f}, {x + 0.015f, 0, 0.13f});
    coats.Ball({x, 0, 0.13f}, {0.025f, 0.025f, 0.025f}, 8);
  }
  // Hangs a little behind the knob of its peg, so that the knob shows before the collar.
  coats.Add(Coat(kTint, 0.82f), {-apart, 0.01f, 0.11f});
  coats.Add(Coat(kCoral, 0.7f), {apart, 0.01f, 0.11f});
  // Between them a straw hat.
  constexpr std::string_view straw = "#E9C98A";
  Shape hat;
  hat.Of(straw).Ball({0, -0.02f, 0.13f}, {0.2f, 0.2f, 0.025f}, 20);
  // A ribbon slightly wider than the crown but less deep: the crown comes out through it and
  // leaves just a ring at its foot.
  hat.Of(kCoral).Ball({0, -0.02f, 0.14f}, {0.118f, 0.118f, 0.05f}, 16);
  hat.Of(straw).Ball({0, -0.02f, 0.15f}, {0.108f, 0.108f, 0.09f}, 16);
  SmoothNormals(hat, 80);
  coats.Add(hat);
  return coats;
}

// For children, painted all over.
Shape SmallChair(const Craft& craft) {
  constexpr float size = 0.74f;
  constexpr Color wood{0.84f, 0.84f, 0.84f, 1};
  Shape chair, painted;
  chair.Add(Chair(craft), {}, 0, size);
  for (Part& part : chair.parts) {
    // What isn't tinted gets a grey of 0.84 before all parts take the tint: the wood is then
    // painted in the same color, a shade darker than the rest.
    if (part.material != kTint)
      for (Vertex& corner : part.corners) corner.color = wood;
    part.material = kTint;
    SpreadTexture(part);
  }
  painted.Add(chair);
  return painted;
}

Shape ToyChest() {
  Shape chest;
  chest.Of(kTint).SoftBox({-0.45f, 0, -0.24f}, {0.45f, 0.42f, 0.24f}, 0.03f);
  chest.SoftBox({-0.47f, 0.42f, -0.26f}, {0.47f, 0.5f, 0.26f}, 0.03f);
  constexpr std::array colors = {"#F2786B", "#F5B83D", "#2BA59A"};
  // Most of each ball is sunk into the chest, and only about 0.015 stands out, as a button.
  for (int i = 0; i < 3; ++i)
    chest.Of(colors[size_t(i)]).Ball({-0.24f + 0.24f * float(i), 0.23f, 0.235f}, {0.07f, 0.07f, 0.02f}, 10);
  return chest;
}

Shape Bottles() {
  Shape group;
  group.Of(kTint).Lathe(
      {-0.07f, 0, 0},
      std::array<Vector2, 5>{{{0.035f, 0}, {0.035f, 0.13f}, {0.012f, 0.16f}, {0.012f, 0.19f}, {0, 0.19f}}},
      10);
  group.Of("#FBF3E4").Lathe(
      {0.03f, 0, 0.03f}, std::array<Vector2, 4>{{{0.04f, 0}, {0.04f, 0.09f}, {0.03f, 0.1f}, {0, 0.1f}}}, 10);
  group.Of("#E9B949").Lathe(
      {0.09f, 0, -0.04f},
      std::array<Vector2, 5>{{{0.028f, 0}, {0.028f, 0.15f}, {0.015f, 0.17f}, {0.018f, 0.2f}, {0, 0.2f}}}, 10);
  return group;
}

// Both forms have their top at 0.455, which is the height at which DrawFurnishing puts the
// bottles.
Shape Stool(const Craft& craft) {  // that the bottles stand on
  Shape stool;
  if (craft.legs != Craft::Legs::Post && craft.legs != Craft::Legs::Base) {
    Legs(stool, craft.legs, 0.12f, 0.12f, 0.42f, 0.07f);
    stool.Of(kWood).Lathe({0, 0.41f, 0},
                          std::array<Vector2, 4>{{{0, 0}, {0.2f, 0}, {0.2f, 0.045f}, {0, 0.045f}}}, 18);
    return Smooth(stool);
  }
  stool.Of(kWood).Lathe({},
                        std::array<Vector2, 8>{{{0.15f, 0},
                                                {0.15f, 0.05f},
                                                {0.09f, 0.1f},
                                                {0.08f, 0.3f},
                                                {0.13f, 0.41f},
                                                {0.2f, 0.42f},
                                                {0.2f, 0.455f},
                                                {0, 0.455f}}},
                        18);
  return Smooth(stool);
}

// ---- kitchen

struct Stretch {
  // A piece of wall from left to right, in the room's x, whose 0 is the middle.
  float from, to;
  float Width() const { return to - from; }
};

constexpr float kTallCabinet = 0.56f, kWorktop = 0.075f;  // how thick it is
constexpr std::string_view kHandle = "#8A5A2E";           // of old brass

Stretch CabinetRow(int roomWidth) {
  float half = float(roomWidth) / 2;
  // The row ends where the appliances begin. In a room 6 wide it starts at -2.87.
  return {-half + 0.13f, half - applianceWidth - 0.02f};
}

// Where nothing hangs before a window.
std::vector<Stretch> FreeWall(int roomWidth, Stretch row) {
  std::vector<Stretch> free;
  // Everything left of `at` is dealt with. The windows must come from left to right, as each free
  // piece is what lies between the last one and the next.
  float at = row.from;
  for (const Opening& window : WindowsIn(roomWidth)) {
    float left = window.at - window.width / 2 - 0.32f, right = window.at + window.width / 2 + 0.32f;
    // Each window keeps 0.32 free on both sides, and pieces of 0.45 or less are left bare. With a
    // window 1 wide at 0, the cabinets stop at -0.82 and go on at 0.82.
    if (std::min(left, row.to) - at > 0.45f) free.push_back({at, std::min(left, row.to)});
    at = std::max(at, right);
  }
  if (row.to - at > 0.45f) free.push_back({at, row.to});
  return free;
}

// Doors and drawers, from their edge inwards: how far that is, and how far ahead they lie there.
constexpr std::array<Vector2, 5> kNarrowRim = {
    {{0, 0}, {0, 0.018f}, {0.01f, 0.03f}, {0.045f, 0.03f}, {0.06f, 0.016f}}};
// Falls back to 0.004 at 0.1 from the edge and rises again: the groove around a raised field.
constexpr std::array<Vector2, 6> kRaisedPanel = {
    {{0, 0}, {0, 0.018f}, {0.014f, 0.032f}, {0.07f, 0.032f}, {0.1f, 0.004f}, {0.145f, 0.028f}}};

void Panel(Shape& shape, const Vector3& low, const Vector3& high, std::span<const Vector2> profile,
           std::string_view middle) {
  constexpr Color shade{0.86f, 0.8f, 0.75f, 1};
  auto Outline = [&](const Vector2& at) {
    // Inward steps stop at 0.4 of the width or height, or the outlines would cross in small
    // fronts: with a height of 0.2, the step of 0.145 becomes 0.08 and a fifth is left in the
    // middle.
    const float x = std::min(at.x, (high.x - low.x) * 0.4f), y = std::min(at.x, (high.y - low.y) * 0.4f),
                z = low.z + at.y;
    return std::array<Vector3, 4>{{{low.x + x, low.y + y, z},
                                   {high.x - x, low.y + y, z},
                                   {high.x - x, high.y - y, z},
                                   {low.x + x, high.y - y, z}}};
  };
  for (size_t i = 1; i < profile.size(); ++i) {
    const auto outer = Outline(profile[i - 1]), inner = Outline(profile[i]);
    // A shape of its own for each step of the profile, so that the shade below reaches only this
    // ring.
    Shape ring;
    ring.Of(kTint);
    for (size_t a = 0; a < 4; ++a) {
      const size_t b = (a + 1) % 4;
      // Toward the viewer and a little away from the middle. That little decides for the outer
      // rim, whose faces stand at right angles to the viewer.
      FaceToward(ring, {outer[a], outer[b], inner[b], inner[a]},
                 (outer[a] + outer[b] - low - high) * 0.01f + Vector3{0, 0, 1});
    }
    // Steps that lead back, away from the viewer, are the inner slopes of a groove and get darker.
    if (profile[i].y < profile[i - 1].y)
      for (Vertex& corner : ring.parts[0].corners) corner.color = shade;
    shape.Add(ring);
  }
  const auto last = Outline(profile.back());
  // Closes what the rings leave open; this is where glass goes in.
  FaceToward(shape.Of(middle), {last.begin(), last.end()}, {0, 0, 1});
}

void Front(Shape& shape, const Vector3& low, const Vector3& high, bool framed, bool glass, bool drawer) {
  constexpr float gap = 0.011f, face = 0.03f;
  // Both neighbours give up 0.011, so a gap of 0.022 stays between two fronts, through which the
  // dark face behind them shows. Only the z of `low` counts.
  const Vector3 a{low.x + gap, low.y + gap, low.z}, b{high.x - gap, high.y - gap, low.z};
  // Glass gets the narrow rim even in the framed style, as a raised field would make no sense in a
  // pane.
  if (framed && !glass)
    Panel(shape, a, b, kRaisedPanel, kTint);
  else
    Panel(shape, a, b, kNarrowRim, glass ? "#BCDCE4" : kTint);
  shape.Of(kHandle);
  // Drawers have the handle in the middle. Doors have it near the right edge, where a hand reaches
  // it: low on those that start above 1.2, and near the top on those that stand on the floor.
  const float x = drawer ? (a.x + b.x) / 2 : b.x - 0.04f, z = low.z + face,
              y = drawer       ? (a.y + b.y) / 2
                  : a.y > 1.2f ? a.y + 0.16f
                               : b.y - 0.18f;
  if (framed) {
    shape.Ball({x, y, z + 0.025f}, {0.03f, 0.03f, 0.025f}, 10);
  } else {
    // Long across a drawer, upright on a door. Its z is 0, so the depth comes from the 0.045
    // alone.
    const Vector3 half = drawer ? Vector3{0.1f, 0.014f, 0} : Vector3{0.014f, 0.1f, 0};
    shape.SoftBox(Vector3{x, y, z} - half, Vector3{x, y, z + 0.045f} + half, 0.01f);
  }
}

// It is dark in the gaps between them.
void BehindFronts(Shape& shape, const Vector3& low, const Vector3& high) {
  // Just enough to keep it from flickering against the cabinet's own front, which lies in the same
  // plane.
  constexpr float ahead = 0.002f;
  const float z = low.z + ahead;
  FaceToward(shape.Of("#A38A74"),
             {{low.x, low.y, z}, {high.x, low.y, z}, {high.x, high.y, z}, {low.x, high.y, z}}, {0, 0, 1});
}

void Row(Shape& shape, Stretch s, float low, float high, float depth, bool framed, int glassEvery,
         bool drawers) {
  float wall = -roomDepth / 2 + 0.1f;
  shape.Of(kTint).Box({s.from, low, wall}, {s.to, high, wall + depth});
  BehindFronts(shape, {s.from, low, wall + depth}, {s.to, high, wall + depth});
  // As many doors as come nearest to 0.56 wide, and at least one: 3.2 gives 6 doors of about 0.53.
  int count = std::max(1, int(std::lround(s.Width() / 0.56f)));
  for (int i = 0; i < count; ++i) {
    float left = s.from + s.Width() * float(i) / float(count),
          right = s.from + s.Width() * float(i + 1) / float(count);
    float z = wall + depth;
    // The second place, the fifth and so on hold three drawers, one above the other, instead of a
    // door.
    if (drawers && i % 3 == 1) {
      for (int d = 0; d < 3; ++d) {
        float step = (high - low) / 3;
        Front(shape, {left, low + step * float(d), z}, {right, low + step * float(d + 1), z}, framed, false,
              true);
      }
      continue;
    }
    // With `glassEvery` at 2, the first door, the third and so on are of glass. The test for more
    // than 0 comes first, since it keeps 0 out of the division.
    Front(shape, {left, low, z}, {right, high, z}, framed, glassEvery > 0 && i % glassEvery == 0, false);
  }
}

void Burners(Shape& shape, float left, float width, float y, float depth, int count) {
  for (int i = 0; i < count; ++i) {
    // Burners come in pairs, one behind the other: `i / 2` is the column and `i % 2` the depth, so
    // 6 burners make 3 columns. An odd count rounds up, and its last column holds just one.
    float x = left + width * (float(i / 2) + 0.5f) / float((count + 1) / 2),
          z = depth * (i % 2 ? 0.72f : 0.3f);
    shape.Of(kDark).Lathe({x, y, z}, std::array<Vector2, 3>{{{0.09f, 0}, {0.09f, 0.012f}, {0, 0.012f}}}, 12);
    shape.Of("#7C7A78").Lathe({x, y, z}, std::array<Vector2, 3>{{{0.045f, 0}, {0.045f, 0.018f}, {0, 0.018f}}},
                              10);
  }
}

void Stove(Shape& shape, float left, float width, int burners) {
  constexpr float deep = kCounterDepth, top = kCounterHeight;
  shape.Of(kTint).SoftBox({left, 0.04f, 0.02f}, {left + width, top - 0.02f, deep}, 0.02f);
  shape.Of(kDark).Box({left + 0.03f, top - 0.02f, 0.05f}, {left + width - 0.03f, top, deep - 0.02f});
  Burners(shape, left, width, top, deep, burners);
  shape.Of("#3A3F45").Box({left + 0.08f, 0.22f, deep}, {left + width - 0.08f, 0.62f, deep + 0.012f});
  shape.Of("#5B7480").Box({left + 0.13f, 0.28f, deep}, {left + width - 0.13f, 0.56f, deep + 0.016f});
  shape.Of(kSteel).Box({left + 0.08f, 0.66f, deep + 0.02f}, {left + width - 0.08f, 0.69f, deep + 0.05f});
  // One knob for each burner, spread evenly over the width.
  for (int i = 0; i < burners; ++i) {
    shape.Of(kDark).Ball({left + width * (float(i) + 0.5f) / float(burners), 0.81f, deep + 0.01f},
                         {0.024f, 0.024f, 0.024f}, 8);
  }
}

// Doors may be 1, 2 or 3; with any other count just the body is drawn. Three means a wide one
// below and a pair above it.
void Fridge(Shape& shape, float left, float width, float height, int doors, bool dispenser) {
  constexpr float deep = 0.84f;
  shape.Of(kTint).SoftBox({left, 0.03f, 0.02f}, {left + width, height, deep - 0.04f}, 0.07f);
  auto Door = [&](float x0, float x1, float y0, float y1, bool handleRight) {
    shape.Of(kTint).SoftBox({x0 + 0.006f, y0, deep - 0.06f}, {x1 - 0.006f, y1, deep + 0.05f}, 0.045f);
    // The handle sits at the edge that opens, and covers the middle half of the door's height.
    float x = handleRight ? x1 - 0.11f : x0 + 0.07f;
    shape.Of(kSteel).SoftBox({x, y0 + (y1 - y0) * 0.25f, deep + 0.04f},
                             {x + 0.04f, y0 + (y1 - y0) * 0.75f, deep + 0.1f}, 0.015f);
  };
  float split = doors == 1 ? height : height * 0.34f, middle = left + width / 2;
  if (doors == 1) Door(left, left + width, 0.06f, height - 0.01f, false);
  if (doors == 2)
    Door(left, left + width, 0.06f, split, false),
        Door(left, left + width, split + 0.01f, height - 0.01f, false);
  if (doors == 3) {
    Door(left, left + width, 0.06f, split, false);
    // The pair have their handles side by side where they meet, so the left door has its own at
    // the right.
    Door(left, middle, split + 0.01f, height - 0.01f, true);
    Door(middle, left + width, split + 0.01f, height - 0.01f, false);
  }
  // Between 0.14 and 0.36 of the width, so it stays on the left door of a pair, and comes 0.008
  // ahead of its face.
  if (dispenser)
    shape.Of(kDark).Box({left + width * 0.14f, height * 0.62f, deep + 0.045f},
                        {left + width * 0.36f, height * 0.8f, deep + 0.058f});
}

void Drum(Shape& shape, float left, bool dryer) {
  constexpr float width = 0.62f, deep = 0.6f;
  shape.Of(kTint).SoftBox({left, 0.03f, 0.03f}, {left + width, 0.88f, deep}, 0.025f);
  shape.Of("#EDF0F0").Box({left + 0.03f, 0.74f, deep}, {left + width - 0.03f, 0.85f, deep + 0.01f});
  shape.Of("#2BA59A").Ball({left + width - 0.12f, 0.795f, deep + 0.015f}, {0.03f, 0.03f, 0.02f}, 8);
  shape.Of(kDark).Box({left + 0.08f, 0.775f, deep + 0.01f}, {left + 0.26f, 0.82f, deep + 0.014f});
  // A lathe turns around the upright axis, so the door is made lying down and then tipped by 90
  // degrees to face the room.
  Shape door;
  door.Of(kSteel).Lathe(
      {}, std::array<Vector2, 4>{{{0.22f, 0}, {0.22f, 0.03f}, {0.16f, 0.045f}, {0.16f, 0.02f}}}, 20);
  // The glass is wider than the ring's inner edge by 0.005, so no slit shows between them.
  door.Of(dryer ? "#E7E2DA" : "#6F95A6")
      .Lathe({}, std::array<Vector2, 2>{{{0.165f, 0.025f}, {0, 0.05f}}}, 20);
  shape.Add(door, engine::Placement({left + width / 2, 0.4f, deep}, engine::Quaternion::FromEuler({90, 0, 0}),
                                    Vector3::One()));
}

// Of amber glass, which mirrors a window on each side.
void AddBulb(Shape& lamp, const Vector3& middle) {
  constexpr float wide = 0.115f, neck = 0.14f;
  std::vector<Vector2> outline;
  // Below the middle it is a ball. Above, the wider of the ball and a straight taper counts, which
  // runs into the neck without a dent. The square root never gets less than 0.
  auto RadiusAt = [&](float y) {
    const float round = std::sqrt(std::max(wide * wide - y * y, 0.f));
    return y < 0 ? round : std::max(round, engine::Lerp(wide, 0.045f, std::min(y / neck * 1.1f, 1.f)));
  };
  for (int i = 0; i <= 10; ++i) {
    // Six points climb the lower half by equal angles, from -0.115 to about 0, and five more go up
    // the neck in equal steps. The first has radius 0, which closes the tip.
    const float y = i < 6 ? -wide * std::cos(0.3142f * float(i)) : neck * float(i - 5) / 5;
    outline.emplace_back(i ? RadiusAt(y) : 0, y);
  }
  Shape glass;
  glass.Of("#FFD27A").Lathe({}, outline, 24);
  SmoothNormals(glass, 60);
  // Has to come before the panes are added; then the first part is the only one, and they keep
  // their own white.
  for (Vertex& corner : glass.parts[0].corners) {  // brightest where the thread would be
    const float light = 1 - 0.16f * std::min(std::abs(corner.position.y - 0.01f) / wide, 1.f);
    corner.color = {light, 0.86f * light, 0.56f * light, 1};
    // Bent upward, so that the glass is lit alike all around and seems to shine by itself.
    corner.normal = (corner.normal * 0.7f + Vector3::Up()).Normalized();
  }
  glass.Of("#FFFDF6");
  for (int side = 0; side < 4; ++side)
    for (int pane = 0; pane < 4; ++pane) {
      auto At = [&](float across, float up) {
        // Each window spans half a radian to both sides of its axis and follows the curve of the
        // glass, 0.003 outside it.
        const float angle = 1.5708f * float(side) + 0.5f * across, y = 0.018f + 0.05f * up,
                    r = RadiusAt(y) + 0.003f;
        return Vector3{r * std::cos(angle), y, r * std::sin(angle)};
      };
      // Panes are 0.84 wide and start at -0.92 or 0.08, which leaves a bar of 0.16 between them.
      const float x = pane % 2 ? 0.08f : -0.92f, y = pane / 2 ? 0.08f : -0.92f;
      FaceToward(glass, {At(x, y), At(x + 0.84f, y), At(x + 0.84f, y + 0.84f), At(x, y + 0.84f)}, At(x, y));
    }
  lamp.Add(glass, middle);
}

}  // namespace

Shape Cabinets(int roomWidth, int level, bool framedDoors) {
  Shape shape;
  Stretch row = CabinetRow(roomWidth);
  float wall = -roomDepth / 2 + 0.1f;
  if (level == 4) {  // a tall one for brooms and supplies
    // Deeper than the worktop, whose row doesn't know about this cabinet and runs on into it; its
    // front hides that end.
    Row(shape, {row.from, row.from + kTallCabinet - 0.01f}, 0.1f, 2.35f, kCounterDepth + 0.04f, framedDoors,
        0, false);
    // ShadeBelowWorktops and WallCabinets move the start of their rows by the same amount, and all
    // three have to agree.
    row.from += kTallCabinet;
  }
  Row(shape, row, 0.1f, kCounterHeight - 0.05f, kCounterDepth - 0.06f, framedDoors, 0, true);
  // Set back below the doors, where the feet of someone at the worktop go.
  shape.Of(kDark).Box({row.from, 0, wall}, {row.to, 0.1f, wall + kCounterDepth - 0.12f});
  shape.Of(kTint).SoftBox({-kIslandWidth / 2 + 0.1f, 0, kIslandZ - 0.36f},
                          {kIslandWidth / 2 - 0.1f, kCounterHeight - 0.05f, kIslandZ + 0.16f}, 0.01f);
  constexpr float half = kIslandWidth / 2 - 0.12f, foot = 0.1f, top = kCounterHeight - 0.07f;
  constexpr int panels = 4;
  Shape doors, boards;
  // Both are drawn at depth 0 and facing forward, as Front and Panel can do nothing else. The
  // doors are then turned around toward the wall.
  for (Shape* side : {&doors, &boards}) BehindFronts(*side, {-half, foot, 0}, {half, top, 0});
  for (int i = 0; i < panels; ++i) {
    // Four equal pieces from `-half` to `half`, so each is `half / 2` wide.
    const float left = half * (2 * float(i) / panels - 1), right = left + 2 * half / panels;
    Front(doors, {left, foot, 0}, {right, top, 0}, framedDoors, false, false);
    Panel(boards, {left + 0.008f, foot, 0}, {right - 0.008f, top, 0}, kNarrowRim, kTint);
  }
  shape.Add(doors, {0, 0, kIslandZ - 0.36f}, 180);
  shape.Add(boards, {0, 0, kIslandZ + 0.16f});  // where one sits
  return shape;
}

Shape ShadeBelowWorktops(int roomWidth, int level) {
  constexpr Color dark{0.3f, 0.27f, 0.27f, 1}, clear{0.5f, 0.5f, 0.5f, 1};
  // The fronts stand out by up to 0.032, so the shade at 0.036 lies just before them.
  constexpr float top = kCounterHeight - 0.05f, deep = 0.3f, ahead = 0.036f;
  Stretch row = CabinetRow(roomWidth);
  if (level == 4) row.from += kTallCabinet;
  Shape shade;
  shade.Of("art/daylight");
  for (const auto& [left, right, z] : {std::tuple{row.from, row.to, 0.04f - roomDepth / 2 + kCounterDepth},
                                       {0.1f - kIslandWidth / 2, kIslandWidth / 2 - 0.1f, kIslandZ + 0.16f}})
    FaceToward(shade,
               {{left, top - deep, z + ahead},
                {right, top - deep, z + ahead},
                {right, top, z + ahead},
                {left, top, z + ahead}},
               {0, 0, 1});
  // Comparing for equality works here, as the upper corners were given this very number.
  for (Vertex& corner : shade.parts[0].corners) corner.color = corner.position.y == top ? dark : clear;
  return shade;
}

Shape WallCabinets(int roomWidth, int level, bool framedDoors) {
  Shape shape;
  Stretch row = CabinetRow(roomWidth);
  if (level == 4) row.from += kTallCabinet;
  const float wall = -roomDepth / 2 + 0.1f, top = level == 1 ? 2.2f : 2.4f;
  for (Stretch free : FreeWall(roomWidth, row)) {
    // From level 3 on, every other door is of glass, and a cornice closes the top.
    Row(shape, free, 1.55f, top, 0.38f, framedDoors, level >= 3 ? 2 : 0, false);
    if (level >= 3)
      shape.Of(kTint).Box({free.from - 0.02f, top, wall}, {free.to + 0.02f, top + 0.07f, wall + 0.44f});
  }
  return shape;
}

// Glazed tiles, above the worktop's own edge.
Shape Splashback(const Stretch& wall, float low, float high) {
  constexpr std::array<std::string_view, 3> glaze = {"#BFDFD6", "#D3EAE2", "#ABD2C8"};
  constexpr int rows = 4;
  constexpr float joint = 0.008f, thick = 0.016f;
  // Tiles are fitted to the piece of wall: 2.05 gives 10 columns of 0.205.
  const int columns = std::max(1, int(std::lround((wall.to - wall.from) / 0.2f)));
  const float wide = (wall.to - wall.from) / float(columns), tall = (high - low) / rows;
  Shape tiles;
  // The board behind them is what shows as joints.
  tiles.Of("#F7EEDD").Box({wall.from, low, 0}, {wall.to, high, thick});
  for (int row = 0; row < rows; ++row)
    for (int column = 0; column < columns; ++column) {
      const float left = wall.from + wide * float(column) + joint, right = left + wide - 2 * joint,
                  foot = low + tall * float(row) + joint, top = foot + tall - 2 * joint,
                  face = thick + 0.003f;
      // Along a row the glaze changes with every tile. The square of the row shifts the start by
      // 0, 1, 1 and 0, so that the pattern isn't plain stripes.
      tiles.Of(glaze[size_t(2 * column + row * row) % glaze.size()]);
      FaceToward(tiles, {{left, foot, face}, {right, foot, face}, {right, top, face}, {left, top, face}},
                 Vector3::Forward());
    }
  return tiles;
}

// Of white enamel, let into the worktop and a little ahead of it. Its back is at the wall.
Shape Sink() {
  // Height 0 is the top of the worktop, in which no hole is cut: the bottom of the basin lies
  // 0.004 above it, and the rim makes it look deep.
  constexpr float half = 0.31f, back = 0.17f, front = kCounterDepth + 0.025f, rim = 0.05f, high = 0.045f;
  Shape sink;
  sink.Of("#8FB4C2").Box({-half + rim, 0, back + rim}, {half - rim, 0.004f, front - rim});
  sink.Of("#FFFBF2");
  for (const float x : {-half, half - rim}) sink.SoftBox({x, -0.02f, back}, {x + rim, high, front}, 0.016f);
  sink.SoftBox({-half, -0.02f, back}, {half, high, back + rim}, 0.016f);
  // Reaches down to -0.13, past the worktop's thickness, and so covers its edge in front.
  sink.SoftBox({-half, -0.13f, front - rim}, {half, high, front}, 0.016f);
  sink.Of(kDark).Cylinder({0, 0.004f, (back + front) / 2}, 0.03f, 0.003f, 10);
  AddTap(sink, {0, 0, 0.1f}, 0.36f, 0.26f);
  return sink;
}

// What a worktop takes from the light of the fronts below it: most at its edge.
void ShadeFronts(Shape& shape, const Stretch& row, float z, float reach) {
  // The underside of the worktop, from which the shade runs down by `reach`.
  constexpr float high = kCounterHeight - kWorktop;
  const float low = high - reach;
  Shape shade;
  FaceToward(shade.Of("art/soft_shadow"),
             {{row.from, low, z}, {row.to, low, z}, {row.to, high, z}, {row.from, high, z}},
             Vector3::Forward());
  for (Vertex& corner : shade.parts[0].corners) {
    // Uses just the lower half of the texture's middle column: from its edge at the bottom, where
    // the shade ends, to its middle at the top.
    corner.uv = {0.5f, corner.position.y > low ? 0.5f : 0.f};
    corner.color = {1, 0.6f, 0.4f, 0.75f};  // warm, and lighter than on a floor
  }
  shape.Add(shade);
}

Shape Countertop(int roomWidth) {
  Shape shape;
  Stretch row = CabinetRow(roomWidth);
  row.from += 0.01f;  // within the cabinets, which close it from behind too
  float wall = -roomDepth / 2 + 0.11f, y = kCounterHeight;
  shape.Of(kTint).SoftBox({row.from, y - kWorktop, wall}, {row.to, y, wall + kCounterDepth}, 0.02f);
  shape.Box({row.from, y, wall}, {row.to, y + 0.1f, wall + 0.03f});
  // From the top of the worktop's own edge up to 1.55, where WallCabinets begins. Both ask
  // FreeWall, so tiles and cabinets leave out the same windows.
  for (Stretch free : FreeWall(roomWidth, row)) shape.Add(Splashback(free, y + 0.1f, 1.55f), {0, 0, wall});
  shape.Of(kTint);
  shape.SoftBox({-kIslandWidth / 2, y - kWorktop, kIslandZ - 0.42f}, {kIslandWidth / 2, y, kIslandZ + 0.48f},
                0.02f);
  shape.Add(Sink(), {(row.from + row.to) / 2, y, wall});
  ShadeFronts(shape, row, wall + kCounterDepth - 0.005f, 0.2f);
  // The island's top sticks out much further on the side where people sit, so its shade reaches
  // down 0.55 instead of 0.2.
  ShadeFronts(shape, {0.1f - kIslandWidth / 2, kIslandWidth / 2 - 0.1f}, kIslandZ + 0.2f, 0.55f);
  return shape;
}

Shape CountertopEdges(int roomWidth) {
  // Higher than the worktop by 0.015 and centred on it, so the beam stands out by 0.0075 above and
  // below.
  constexpr float thick = 0.03f, high = kWorktop + 0.015f, y = kCounterHeight - kWorktop / 2;
  const Stretch row = CabinetRow(roomWidth);
  const float wall = -roomDepth / 2 + 0.11f, front = wall + kCounterDepth;
  constexpr float half = kIslandWidth / 2, back = kIslandZ - 0.42f, near = kIslandZ + 0.48f;
  Shape edges;
  edges.Of("art/glow");
  auto Along = [&](const Vector3& from, const Vector3& to) { edges.Beam(from, to, thick, high); };
  // Along the wall only the front edge gets a beam; the island gets all four.
  Along({row.from, y, front}, {row.to, y, front});
  for (const float z : {back, near}) Along({-half, y, z}, {half, y, z});
  for (const float x : {-half, half}) Along({x, y, back}, {x, y, near});
  for (Vertex& corner : edges.parts[0].corners) corner.color = {1, 0.74f, 0.12f, 1};
  return edges;
}

Shape CountertopGlow(int roomWidth) {
  constexpr float reach = 0.6f, y = kCounterHeight + 0.012f, ahead = 0.03f;
  constexpr float edge = 0.1f, gone = 0.97f;  // as far from the middle of the painted glow
  Shape glow;
  auto Add = [&](const std::array<Vector3, 4>& at, const std::array<float, 4>& away) {
    glow.Of("art/pride").PictureQuad(at[0], at[1], at[2], at[3]);
    // Taken anew after each quad, since adding corners may move the others in memory. A quad is
    // two triangles, so its corners are the last six.
    const std::span corners = std::span(glow.parts[0].corners).last(6);
    for (size_t i = 0; i < 6; ++i)
      corners[i].uv = {0.5f + 0.5f * away[std::array<size_t, 6>{0, 1, 2, 0, 2, 3}[i]], 0.5f};
    for (Vertex& corner : corners) corner.color = {1, 0.9f, 0.5f, 1};
  };
  auto Lay = [&](float left, float right, float back, float front) {
    const std::array<float, 4> x = {left, right, right, left}, z = {front, front, back, back};
    // In the same order as the corners above. Each moves out along both axes, so neighbouring
    // strips share a slanted edge and leave no gap at the corners.
    constexpr std::array<Vector2, 4> out = {
        {{-reach, reach}, {reach, reach}, {reach, -reach}, {-reach, -reach}}};
    auto At = [&](size_t corner, float share) {
      return Vector3{x[corner] + share * out[corner].x, y, z[corner] + share * out[corner].y};
    };
    for (size_t i = 0; i < 4; ++i) {
      const size_t next = (i + 1) % 4;
      Add({At(i, 0), At(i, 1), At(next, 1), At(next, 0)}, {edge, gone, gone, edge});
    }
    // One more strip hangs down in front, so that the fronts catch the glow too.
    const float near = front + ahead;  // on the fronts below
    Add({Vector3{left, y, near}, {left, y - reach, near}, {right, y - reach, near}, {right, y, near}},
        {edge, gone, gone, edge});
  };
  const Stretch row = CabinetRow(roomWidth);
  const float wall = -roomDepth / 2 + 0.11f;
  Lay(row.from, row.to, wall, wall + kCounterDepth);
  Lay(-kIslandWidth / 2, kIslandWidth / 2, kIslandZ - 0.42f, kIslandZ + 0.48f);
  return glow;
}

Shape KitchenAppliances(int level) {
  Shape shape;
  // Ends at 0.88 or at 1.0, and the fridge starts at 0.98 or 1.05: a wider stove has to move it as
  // well.
  Stove(shape, 0.06f, level < 3 ? 0.82f : 0.94f, level < 3 ? 4 : 6);
  float left = level < 3 ? 0.98f : 1.05f;
  // Two doors up to level 2 and three from level 3 on; level 2 differs from those below only by
  // its height.
  Fridge(shape, left, 0.86f, level < 2 ? 1.75f : 2.05f, level < 2 ? 2 : 3 - (level == 2), level >= 3);
  return shape;
}

Shape Hood() {
  // With four sides, `corner` is the distance to a corner: turned by 45 degrees, 0.707 makes a
  // square with sides of 1. The scale then gives exactly the width of 0.54 and the depth of 0.4.
  constexpr float middle = 0.73f, width = 0.54f, foot = 1.66f, corner = 0.707f, neck = 0.24f, deep = 0.4f,
                  pipe = 0.11f, top = storeyHeight - 0.24f;  // below the moulding
  Shape square, hood;                                        // a lathe of four sides
  square.Of(kTint).Lathe(
      {}, std::array<Vector2, 4>{{{corner, 0}, {corner, 0.07f}, {neck, 0.24f}, {0, 0.24f}}}, 4);
  hood.Add(square.Moved({}, 45), engine::Placement({middle, foot, deep / 2 + 0.02f}, {}, {width, 1, deep}));
  // Starts 0.1 above the foot, inside the hood, so that no gap shows where it comes out.
  hood.Of(kTint).Box({middle - pipe, foot + 0.1f, 0.02f}, {middle + pipe, top, 0.02f + 2 * pipe});
  SmoothNormals(hood, 10);
  SpreadTexture(hood.parts[0]);
  return hood;
}

Shape LaundryAppliances(int level) {
  Shape shape;
  Drum(shape, 0.05f, false);
  Drum(shape, 0.72f, true);
  // Each level adds to the one before: first a top over both machines, then a shelf with things on
  // it, then a basket.
  if (level >= 2) shape.Of(kWood).Box({0.02f, 0.89f, 0.02f}, {1.38f, 0.93f, 0.64f});
  if (level >= 3) {
    shape.Of(kTint).Box({0.02f, 1.5f, 0.02f}, {1.38f, 1.55f, 0.3f});
    shape.Of("#FBF3E4").SoftBox({0.15f, 1.55f, 0.05f}, {0.5f, 1.75f, 0.27f}, 0.04f);
    shape.Of("#7E9AA6").SoftBox({0.6f, 1.55f, 0.05f}, {0.95f, 1.7f, 0.27f}, 0.04f);
  }
  if (level >= 4)
    shape.Of("#B98152").Lathe({1.15f, 0.93f, 0.3f},
                              std::array<Vector2, 3>{{{0.13f, 0}, {0.17f, 0.2f}, {0.15f, 0.2f}}}, 12);
  return shape;
}

Shape Centrepiece(float width) {
  constexpr float top = 0.012f, apart = 0.1f;
  const float half = width / 2;
  Shape things;
  things.Of(kCream).Box({-half, 0, -0.21f}, {half, top, 0.21f});
  things.Of(kCoral).Box({-half + 0.04f, 0, -0.17f}, {half - 0.04f, top + 0.002f, 0.17f});
  Shape bowl;
  bowl.Of(kTeal).Lathe(
      {0, top, 0},
      std::array<Vector2, 5>{{{0.08f, 0}, {0.1f, 0.03f}, {0.19f, 0.11f}, {0.17f, 0.11f}, {0, 0.05f}}}, 16);
  things.Add(Smooth(bowl));
  for (int i = 0; i < 5; ++i) {
    // Four fruits lie in a ring, a quarter turn apart, and the fifth on top in the middle.
    const float angle = 1.57f * float(i), away = i < 4 ? 0.085f : 0;
    things.Of(i % 2 ? kYellow : kCoral)
        .Ball({away * std::cos(angle), top + (i < 4 ? 0.12f : 0.19f), away * std::sin(angle)},
              {0.07f, 0.07f, 0.07f}, 10);
  }
  for (float side : {-1.f, 1.f}) {  // three candles on each
    const Vector3 foot{side * (half - apart), top, 0};
    Shape holder;
    holder.Of(kGold).Lathe(
        foot,
        std::array<Vector2, 6>{
            {{0.1f, 0}, {0.085f, 0.025f}, {0.025f, 0.06f}, {0.04f, 0.16f}, {0.022f, 0.26f}, {0, 0.27f}}},
        8);
    for (float arm : {-1.f, 0.f, 1.f}) {
      // The middle candle stands higher than the others. Each arm goes out almost level to below
      // its cup and then straight up; for the middle one, both parts are upright.
      const Vector3 cup = foot + Vector3{0.15f * arm, arm == 0 ? 0.36f : 0.28f, 0},
                    stem = foot + Vector3{0, 0.17f, 0}, bend{cup.x, stem.y + 0.02f, 0};
      holder.Of(kGold).Beam(stem, bend, 0.03f, 0.03f);
      holder.Beam(bend, cup, 0.03f, 0.03f);
      holder.Lathe(cup, std::array<Vector2, 3>{{{0, 0}, {0.05f, 0.02f}, {0.04f, 0.03f}}}, 6);
      holder.Of(kWhite).Lathe(cup + Vector3{0, 0.02f, 0},
                              std::array<Vector2, 2>{{{0.028f, 0}, {0.028f, 0.16f}}}, 6);
      holder.Of(kGlow).Lathe(cup + Vector3{0, 0.18f, 0},
                             std::array<Vector2, 3>{{{0, 0}, {0.032f, 0.045f}, {0, 0.14f}}}, 6);
    }
    things.Add(holder);
  }
  // Above the cloth and wider than it, so that the light falls on the table around it too.
  constexpr float high = top + 0.012f, deep = 0.75f;
  Shape light;
  light.Of("art/lamplight")
      .PictureQuad({-half - 0.3f, high, -deep}, {half + 0.3f, high, -deep}, {half + 0.3f, high, deep},
                   {-half - 0.3f, high, deep});
  things.Add(light);
  return things;
}

// Height 0 is the ceiling, and everything hangs below it. Levels 0 to 4 have a form each, and any
// other gets the chandelier.
Shape CeilingLamp(int level) {
  Shape lamp;
  auto Cord = [&](float x, float length) {
    lamp.Of(kDark).Cylinder({x, -length, 0}, level == 0 ? 0.016f : 0.024f, length, 8);
    lamp.Of(kTint).Lathe({x, -0.05f, 0}, std::array<Vector2, 3>{{{0, 0}, {0.08f, 0.01f}, {0.1f, 0.05f}}}, 12);
  };
  if (level == 0) {  // just a bulb
    Cord(0, 0.6f);
    // Reaches up to -0.58, over the end of the cord at -0.6.
    lamp.Of(kDark).Cylinder({0, -0.7f, 0}, 0.045f, 0.12f, 10);
    AddBulb(lamp, {0, -0.85f, 0});
  } else if (level == 1) {
    Cord(0, 0.26f);
    lamp.Of(kTint).Lathe({0, -0.36f, 0},
                         std::array<Vector2, 4>{{{0.17f, 0}, {0.16f, 0.05f}, {0.08f, 0.1f}, {0.02f, 0.13f}}},
                         20);
    lamp.Of(kGlow).Ball({0, -0.51f, 0}, {0.25f, 0.22f, 0.25f}, 18);
  } else if (level == 2) {
    Cord(0, 0.42f);
    lamp.Of(kTint).Lathe({0, -0.82f, 0},
                         std::array<Vector2, 8>{{{0.35f, 0},
                                                 {0.36f, 0.03f},
                                                 {0.33f, 0.14f},
                                                 {0.25f, 0.25f},
                                                 {0.14f, 0.32f},
                                                 {0.07f, 0.35f},
                                                 {0.06f, 0.42f},
                                                 {0.02f, 0.45f}}},
                         24);
    lamp.Of(kGlow).Ball({0, -0.8f, 0}, {0.14f, 0.13f, 0.14f}, 12);
    // A shallow cone just within the rim, which closes the shade from below with light.
    lamp.Of(kGlow).Lathe({0, -0.815f, 0}, std::array<Vector2, 2>{{{0, 0.1f}, {0.34f, 0}}}, 24);
  } else if (level == 3) {
    lamp.Of(kWood).SoftBox({-0.62f, -0.09f, -0.06f}, {0.62f, 0, 0.06f}, 0.03f);
    for (float x : {-0.42f, 0.f, 0.42f}) {
      lamp.Of(kDark).Cylinder({x, -0.17f, 0}, 0.024f, 0.1f, 8);
      Shape spot;
      spot.Of(kTint).Lathe(
          {}, std::array<Vector2, 5>{{{0.16f, 0}, {0.15f, 0.08f}, {0.1f, 0.22f}, {0.06f, 0.26f}, {0, 0.27f}}},
          18);
      spot.Of(kGlow).Lathe({}, std::array<Vector2, 2>{{{0, 0.01f}, {0.15f, 0}}}, 18);
      spot.Ball({0, 0.02f, 0}, {0.08f, 0.07f, 0.08f}, 10);
      // All three tip by 16 degrees, and the outer ones also lean by 0.42 * 30 = 12.6 degrees to
      // either side.
      lamp.Add(spot, engine::Placement({x, -0.4f, 0.05f}, engine::Quaternion::FromEuler({-16, 0, x * 30}),
                                       Vector3::One()));
    }
  } else if (level == 4) {
    lamp.Of(kTint).Cylinder({0, -0.26f, 0}, 0.035f, 0.26f, 10);
    lamp.Lathe(
        {0, -0.42f, 0},
        std::array<Vector2, 5>{{{0.12f, 0}, {0.19f, 0.04f}, {0.19f, 0.12f}, {0.1f, 0.17f}, {0.03f, 0.19f}}},
        20);
    lamp.Of(kGlow).Ball({0, -0.46f, 0}, {0.17f, 0.13f, 0.17f}, 14);
    for (int blade = 0; blade < 5; ++blade) {
      Shape board;
      // Starts 0.17 from the middle, inside the housing with its radius of 0.19, so the blade
      // seems fixed to it. Five turns of 72 degrees make the circle.
      board.Of(kWood).SoftBox({-0.12f, -0.016f, 0.17f}, {0.12f, 0.016f, 0.74f}, 0.014f);
      lamp.Add(board,
               engine::Placement({0, -0.34f, 0}, engine::Quaternion::FromEuler({0, float(blade) * 72, 10}),
                                 Vector3::One()));
    }
  } else {
    Cord(0, 0.45f);
    lamp.Of(kTint).Lathe({0, -0.95f, 0},
                         std::array<Vector2, 8>{{{0, 0},
                                                 {0.08f, 0.04f},
                                                 {0.05f, 0.1f},
                                                 {0.12f, 0.18f},
                                                 {0.05f, 0.28f},
                                                 {0.08f, 0.34f},
                                                 {0.035f, 0.42f},
                                                 {0.035f, 0.5f}}},
                         12);
    Shape arms;
    for (int arm = 0; arm < 6; ++arm) {
      float angle = float(arm) * 1.0472f, x = std::cos(angle), z = std::sin(angle);
      // Distance from the middle and height. Each of the six arms, 60 degrees apart, follows this
      // one curve.
      constexpr std::array<Vector2, 5> bow = {
          {{0.04f, -0.7f}, {0.14f, -0.81f}, {0.26f, -0.85f}, {0.37f, -0.82f}, {0.44f, -0.75f}}};
      arms.Of(kTint);
      for (size_t i = 1; i < bow.size(); ++i)
        arms.Beam({x * bow[i - 1].x, bow[i - 1].y, z * bow[i - 1].x}, {x * bow[i].x, bow[i].y, z * bow[i].x},
                  0.045f, 0.045f);
      lamp.Of(kTint).Lathe({x * 0.44f, -0.77f, z * 0.44f},
                           std::array<Vector2, 4>{{{0, 0}, {0.05f, 0}, {0.1f, 0.03f}, {0.06f, 0.05f}}}, 12);
      lamp.Of(kGlow).Ball({x * 0.44f, -0.62f, z * 0.44f}, {0.105f, 0.115f, 0.105f}, 14);
    }
    SmoothNormals(arms, 100);  // as if they were tubes
    // Smoothed before the arms are added, since these have been given their own, rounder normals.
    lamp = Smooth(lamp);
    lamp.Add(arms);
    lamp = lamp.Moved({}, 0, 0.78f);
  }
  return Glowing(lamp);
}

// Bricks run on around the edges of a front.
void TurnBricks(Part& bricks, float front) {
  for (Vertex& corner : bricks.corners) {
    const Vector3 &at = corner.position, &side = corner.normal;
    // Only on faces that look sideways. With the front at 0.38 and the edge at x = 0.6, a corner
    // at z = 0.1 gets -0.88 over the span: the width so far and 0.28 more around the edge. It
    // needs the sides to be straight boxes.
    if (std::abs(side.x) > 0.9f) corner.uv.x = (side.x * (at.z - front) - at.x) / kTextureSpan;
  }
}

Shape Chimney(int level) {
  Shape chimney;
  // Higher levels get an empty shape, to which nothing is added.
  if (level > 1) return chimney;
  chimney.Of(kTint).Box({-0.6f, kMantelHeight, 0.1f}, {0.6f, storeyHeight, 0.38f});
  // So far the part holds just this one box, and its front is the one given here.
  TurnBricks(chimney.parts[0], 0.38f);
  chimney.Of("#E9DFCF").Box({-0.6f, storeyHeight, 0.1f}, {0.6f, storeyHeight + 0.02f, 0.38f});  // as on walls
  return chimney;
}

// Bricks that have seen many fires, the lowest the most.
void AddFirebox(Shape& fire) {
  constexpr float half = 0.42f, high = 0.8f, back = 0.14f, joint = 0.012f;
  constexpr int rows = 6, columns = 4;
  constexpr float tall = high / rows, wide = 2 * half / columns;
  fire.Of("#3A2C26").Box({-half, 0, 0.1f}, {half, high, back});
  for (int row = 0; row < rows; ++row)
    for (int column = 0; column <= columns; ++column) {
      // Cut off at both sides: the first brick of a shifted row starts at -0.525 and is trimmed to
      // -0.42.
      const float from = -half + wide * (float(column) - (row % 2 ? 0.5f : 0.f)),
                  left = std::max(from + joint, -half), right = std::min(from + wide - joint, half);
      // In the rows that aren't shifted, the fifth brick would start beyond the edge, and its
      // width comes out negative.
      if (right - left < joint) continue;
      // From about 0.72 in the lowest row to 1.02 in the highest, and a little by chance for each
      // brick.
      const float light = 0.72f + 0.06f * float(row) + 0.08f * Noise::Random(unsigned(row * 9 + column), 5);
      fire.Of(Color::Parse("#8A6250").value() * Color{light, light, light, 1})
          .Box({left, tall * float(row) + joint, back},
               {right, tall * float(row + 1) - joint, back + 0.012f});
    }
}

Shape Fireplace(int level) {
  Shape fire;
  if (level == 3) {  // a wide one in white stone, below a wall of the player's tiles
    constexpr float half = 0.66f, low = 0.3f, high = 1.02f, side = 1, top = 2.6f, front = 0.42f;
    // Mirrored by the sign of `x`, which swaps the inner and the outer edge, so the smaller has to
    // be found for each side.
    for (float x : {-1.f, 1.f})
      fire.Of(kTint).Box({std::min(x * half, x * side), 0, 0.1f},
                         {std::max(x * half, x * side), high, front});
    fire.Box({-side, high, 0.1f}, {side, top, front});
    fire.Of("#4B352C").Box({-half, low, 0.1f}, {half, high, 0.13f});
    for (float x : {-half, half}) fire.Of("#6B4A3A").Box({x - 0.015f, low, 0.1f}, {x + 0.015f, high, front});
    Shape stone;
    for (float x : {-1.f, 1.f}) {
      const float in = x * (half - 0.02f), out = x * (side + 0.02f);
      stone.Of(kWhite).SoftBox({std::min(in, out), 0, 0.3f}, {std::max(in, out), high + 0.02f, front + 0.07f},
                               0.035f);
      const float left = x * (half + side) / 2 - 0.09f;
      stone.Of("#DCD3C6").SoftBox({left, 0.2f, 0.4f}, {left + 0.18f, high - 0.1f, front + 0.1f}, 0.03f);
    }
    stone.Of(kWhite).SoftBox({-side - 0.02f, high - 0.02f, 0.3f},
                             {side + 0.02f, kMantelHeight - 0.08f, front + 0.09f}, 0.03f);
    for (float x : {-0.42f, 0.f, 0.42f})
      stone.Of("#DCD3C6").Ball({x, high + 0.1f, front + 0.09f}, {x == 0 ? 0.14f : 0.08f, 0.06f, 0.03f}, 12);
    stone.Of(kWhite).SoftBox({-side - 0.12f, kMantelHeight - 0.1f, 0.3f},
                             {side + 0.12f, kMantelHeight, front + 0.24f}, 0.035f);
    stone.Of("#EDE6DB").SoftBox({-side - 0.08f, 0, 0.14f}, {side + 0.08f, low, 0.74f}, 0.04f);
    fire.Add(Smooth(stone));
    // Two logs lie side by side on the raised hearth, and the third, the one at 0, on top of them.
    for (const auto& [x, turn] : {std::pair{-0.22f, -8.f}, {0.2f, 10.f}, {0, 2}}) {
      Shape log;
      log.Of("#6F4A35").Beam({-0.34f, 0, 0}, {0.34f, 0, 0}, 0.11f, 0.11f);
      fire.Add(log, {x, low + (x == 0 ? 0.13f : 0.06f), 0.3f}, turn);
    }
    return fire;
  }
  bool brick = level <= 1;
  // Two pillars and a lintel leave an opening 0.84 wide and 0.8 high, the very size of the bricks
  // that AddFirebox puts at its back.
  fire.Of(kTint).Box({-0.8f, 0, 0.1f}, {-0.42f, kMantelHeight - 0.09f, 0.5f});
  fire.Box({0.42f, 0, 0.1f}, {0.8f, kMantelHeight - 0.09f, 0.5f});
  fire.Box({-0.42f, 0.8f, 0.1f}, {0.42f, kMantelHeight - 0.09f, 0.5f});
  TurnBricks(fire.parts[0], 0.5f);
  AddFirebox(fire);
  fire.Of(brick ? kWood : kWhite)
      .SoftBox({-0.95f, kMantelHeight - 0.09f, 0.1f}, {0.95f, kMantelHeight, 0.62f}, 0.03f);
  if (!brick) {
    // Levels above 1 that come here have white boards on the pillars, to go with a white mantel.
    for (float x : {-0.61f, 0.61f})
      fire.Of(kWhite).SoftBox({x - 0.13f, 0.08f, 0.48f}, {x + 0.13f, 1.16f, 0.53f}, 0.012f);
  }
  fire.Of("#8E8B88").Box({-0.9f, 0, 0.5f}, {0.9f, 0.05f, 0.85f});
  for (float turn : {-12.f, 14.f}) {
    Shape log;
    log.Of("#7D5A41").Beam({-0.24f, 0.1f, 0}, {0.24f, 0.1f, 0}, 0.1f, 0.1f);
    fire.Add(log, {0, 0, 0.32f}, turn);
  }
  return fire;
}

Shape DrawFurnishing(std::string_view name, const Craft& craft) {
  using Draw = Shape (*)(const Craft& craft);
  // Made at the first call and kept. Its keys are literals, so the views stay valid, and its
  // lambdas capture nothing, which lets them become plain function pointers. A new piece needs
  // just an entry here.
  static const std::map<std::string_view, Draw> furnishings = {
      {"rug", [](const Craft& c) { return Rug(4, 3.6f, c.rug); }},
      {"large rug", [](const Craft& c) { return Rug(4.7f, 3.7f, c.rug); }},
      {"small rug", [](const Craft& c) { return Rug(1.3f, 0.72f, c.rug); }},
      {"runner", [](const Craft& c) { return Rug(1.2f, 3.4f, c.rug); }},
      {"bookcase",
       [](const Craft& c) { return c.modern ? Bookcase(0.84f, 1.8f, 4, c) : Bookcase(0.84f, 2.2f, 5, c); }},
      {"bed", Bed},
      {"nightstand",
       [](const Craft& c) {
         return DrawCupboard({0.62f, 0.64f, 0.52f, 1, c.modern ? 1 : 2}, c);
       }},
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
      {"floor lamp", [](const Craft& c) { return FloorLamp(c.lamp).Moved({}, 0, 1.3f); }},
      {"table lamp", [](const Craft& c) { return TableLamp(c.lamp).Moved({}, 0, 1.3f); }},
      {"picture", [](const Craft& c) { return WithoutBack(Painting(c)).Moved({}, 0, 1.3f); }},
      {"bench", [](const Craft& c) { return Bench(c).Moved({}, 0, 1.3f); }},
      {"coats", [](const Craft&) { return WithoutBack(Coats()).Moved({}, 0, 1.3f); }},
      {"toy chest", [](const Craft&) { return ToyChest().Moved({}, 0, 1.3f); }},
      {"bottles",
       [](const Craft& c) {
         // Stool and bottles are put together first and enlarged as one, or the bottles would no
         // longer stand on its top.
         Shape all = Stool(c);
         all.Add(Bottles(), {0, 0.455f, 0});
         return all.Moved({}, 0, 1.3f);
       }},
  };
  auto drawing = furnishings.find(name);
  // A misspelt name stops the build of the furnishing with its name in the message, rather than
  // giving an empty shape.
  if (drawing == furnishings.end()) throw std::runtime_error("no furnishing " + std::string(name));
  return drawing->second(craft);
}

}  // namespace content
