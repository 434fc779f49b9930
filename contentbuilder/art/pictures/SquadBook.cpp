// What squads carry: insignias and flags.
#include <fmt/format.h>

#include <array>
#include <cmath>
#include <sstream>

#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/clay/Clay.h"
#include "contentbuilder/art/pictures/Insignias.h"
#include "contentbuilder/art/shapes/Sources.h"
#include "contentbuilder/art/things/Things.h"

namespace content::pictures {
namespace {

using namespace clay;
using enum Finish;

// Builds the recipes for two sets of pictures. Insignias are read from a JSON list, one recipe for
// each look, while the flags come from a table here and are all made by a single recipe. A flag
// starts as a waving cloth in its first color; further stripes and then an optional emblem are
// drawn on it, later ones covering earlier ones. Emblems are placed in flag units around the
// center, so they depend on the two half sizes below.
constexpr Vector2 kHalf{1.2f, 0.8f};  // of a flag
constexpr float kHigh = 2 * kHalf.y, kLong = 2 * kHalf.x;

// A cross from edge to edge. Its arms are a share of the flag's height, and it stands at a share of its
// length.
void Cross(Model& m, const char* color, float arms, float at = 0.5f) {
  // With arms of 1/7 the half width is 0.114, so an arm is 0.229 of the height of 1.6. A share of
  // 0.38 moves the upright arm to x = -0.288. The length of 2 each way overshoots the edges at 1.2
  // and 0.8.
  const float half = arms * kHalf.y;
  m.Draw(color, Join(Field({(at - 0.5f) * kLong, 0}, {half, 2}), Field({}, {2, half})));
}

void ShortCross(Model& m) {
  m.Draw("#FFFFFF", Join(Field({}, {0.15f, 0.5f}), Field({}, {0.5f, 0.15f})));
}

void Disc(Model& m, const char* color, float radius, float x = 0) {
  m.Draw(color, Circle({x, 0}, radius));
}

void Wedge(Model& m) {
  // The tip is at the center. The long sides pass almost exactly through the left corners: at x =
  // -1.2 they are at 0.803, and the corner is at 0.8.
  m.Draw("#11457E", Outline({{-1.3f, 0.87f}, {0, 0}, {-1.3f, -0.87f}}));
}

// Every second one of so many, but neither the first nor the last.
void WhiteStripes(Model& m, int count) {
  // The count must be odd for the last stripe to keep the ground color. With 9, a stripe is 0.178
  // high and those numbered 1, 3, 5 and 7 from zero turn white.
  const float each = kHigh / float(count);
  for (int i = 1; i < count; i += 2)
    m.Draw("#FFFFFF", Field({0, kHalf.y - (float(i) + 0.5f) * each}, {2, each / 2}));
}

// At the upper left.
void Canton(Model& m, const char* color, Vector2 size) {
  // The size is measured from the flag's corner: the right edge lands at size.x - 1.2 and the
  // lower one at 0.8 - size.y. The square has sides of 2 and hangs over the rest, so neither size
  // may exceed 2.
  m.Draw(color, Field({size.x - kHalf.x - 1, kHalf.y - size.y + 1}, {1, 1}));
}

void SunOfMay(Model& m) {
  m.Draw("#F6B40E", Join(Star(16, 0.23f, 0.13f), Circle({}, 0.14f)));
}

void Globe(Model& m) {
  const Solid globe = Circle({}, 0.4f);
  const Vector2 below{-0.23f, -0.8f};
  m.Draw("#FFDF00", Outline({{-1, 0}, {0, 0.62f}, {1, 0}, {0, -0.62f}}));
  m.Draw("#2B3F8C", globe);
  // The band is a ring 0.08 wide around a point far below, kept only where it lies on the globe.
  // That makes it arch, highest at x = -0.23 and falling to the right.
  m.Draw("#FFFFFF", Meet(globe, Cut(Circle(below, 0.98f), Circle(below, 0.9f))));
}

void MapleLeaf(Model& m) {
  // The right half, from tip to stem. It starts and ends at x = 0, so that it closes against its
  // mirror image.
  const Solid half = Outline({{0, 0.53f},
                              {0.1f, 0.35f},
                              {0.2f, 0.4f},
                              {0.155f, 0.11f},
                              {0.285f, 0.225f},
                              {0.32f, 0.155f},
                              {0.475f, 0.18f},
                              {0.43f, 0.02f},
                              {0.49f, -0.02f},
                              {0.24f, -0.225f},
                              {0.27f, -0.32f},
                              {0.03f, -0.285f},
                              {0.03f, -0.53f},
                              {0, -0.53f}});
  m.Draw("#D52B1E", Mirrored(half));
}

void CrossAndStripes(Model& m) {
  constexpr float kStripe = kHigh / 9, kField = 5 * kStripe;
  const Vector2 middle{kField / 2 - kHalf.x, kHalf.y - kField / 2};
  // Order matters: the canton has to cover the stripes behind it, and the cross goes on top. The
  // arms are one stripe wide and end at the canton's right and lower edges, five stripes from the
  // corner.
  WhiteStripes(m, 9);
  Canton(m, "#2F6FC0", {kField, kField});
  m.Draw("#FFFFFF", Join(Field({middle.x + kField / 2 - 1, middle.y}, {1, kStripe / 2}),
                         Field({middle.x, middle.y - kField / 2 + 1}, {kStripe / 2, 1})));
}

void Wheel(Model& m) {
  // The spokes reach 0.2, the middle of the rim between 0.18 and 0.22, so no gap shows.
  m.Draw("#1A3A8A", Join(Cut(Circle({}, 0.22f), Circle({}, 0.18f)), Star(24, 0.2f, 0.05f)));
}

void CrescentAndStar(Model& m) {
  // The hole is smaller and sits 0.1 further right, which leaves 0.18 at the left and opens the
  // right side.
  m.Draw("#FFFFFF", Cut(Circle({-0.4f, 0}, 0.4f), Circle({-0.3f, 0}, 0.32f)));
  m.Draw("#FFFFFF", Moved(Turned(Star(5, 0.2f, 0.08f), {0, 0, 90}), {0.11f, 0, 0}));
}

void StarsAndStripes(Model& m) {
  constexpr Vector2 kField{0.4f * kLong, kHigh * 7 / 13};
  const Solid star = Star(5, 0.055f, 0.022f);
  WhiteStripes(m, 13);
  Canton(m, "#2B3F75", kField);
  // Odd rows take the six odd columns and even rows the five even ones: 5 * 6 + 4 * 5 = 50 stars.
  // Dividing by 12 and 10 keeps a free step at each edge.
  for (int row = 1; row <= 9; ++row)
    for (int column = row % 2 ? 1 : 2; column <= 11; column += 2)
      m.Draw("#FFFFFF",
             Moved(star, {kField.x * float(column) / 12 - kHalf.x, kHalf.y - kField.y * float(row) / 10, 0}));
}

// Up to three stripes, from the top or the left, and what is drawn over them. All but a square one are
// equally long, since they stand in rows.
struct Flag {
  const char* country;
  bool upright;
  // Colors left out are null, and a null ends the stripes: one color fills the flag, two halve it.
  std::array<const char*, 3> stripes;
  void (*draw)(Model& m) = nullptr;
  float middle = 1 / 3.f;  // the share of the second stripe
  bool isSquare = false;
};
// The country becomes the file name, so it has to be unique. A new row is enough to add a flag.
constexpr Flag kFlags[] = {
    {"argentina", false, {"#74ACDF", "#FFFFFF", "#74ACDF"}, SunOfMay},
    {"austria", false, {"#C8102E", "#FFFFFF", "#C8102E"}},
    {"belgium", true, {"#2D2926", "#FFCD00", "#C8102E"}},
    {"bangladesh", false, {"#006A4E"}, [](Model& m) { Disc(m, "#F42A41", 0.5f, -0.12f); }},
    {"bulgaria", false, {"#FFFFFF", "#00966E", "#D62612"}},
    {"denmark", false, {"#C8102E"}, [](Model& m) { Cross(m, "#FFFFFF", 1 / 7.f, 0.38f); }},
    {"england", false, {"#FFFFFF"}, [](Model& m) { Cross(m, "#CE1124", 0.2f); }},
    {"estonia", false, {"#0072CE", "#2D2926", "#FFFFFF"}},
    {"finland", false, {"#FFFFFF"}, [](Model& m) { Cross(m, "#003580", 3 / 11.f, 0.36f); }},
    {"france", true, {"#0055A4", "#FFFFFF", "#EF4135"}},
    {"germany", false, {"#2D2926", "#DD0000", "#FFCE00"}},
    {"hungary", false, {"#CE2939", "#FFFFFF", "#477050"}},
    {"indonesia", false, {"#CE1126", "#FFFFFF"}},
    {"ireland", true, {"#169B62", "#FFFFFF", "#FF883E"}},
    {"italy", true, {"#009246", "#FFFFFF", "#CE2B37"}},
    {"japan", false, {"#FFFFFF"}, [](Model& m) { Disc(m, "#BC002D", 0.48f); }},
    {"lithuania", false, {"#FDB913", "#006A44", "#C1272D"}},
    {"netherlands", false, {"#AE1C28", "#FFFFFF", "#21468B"}},
    {"nigeria", true, {"#008751", "#FFFFFF", "#008751"}},
    {"peru", true, {"#D91023", "#FFFFFF", "#D91023"}},
    {"poland", false, {"#FFFFFF", "#DC143C"}},
    {"romania", true, {"#002B7F", "#FCD116", "#CE1126"}},
    {"sweden", false, {"#006AA7"}, [](Model& m) { Cross(m, "#FECC02", 0.2f, 0.375f); }},
    {.country = "switzerland", .stripes = {"#DA291C"}, .draw = ShortCross, .isSquare = true},
    {"ukraine", false, {"#0057B7", "#FFD700"}},
    {"spain", false, {"#AA151B", "#F1BF00", "#AA151B"}, nullptr, 0.5f},
    {"brazil", false, {"#009C3B"}, Globe},
    {"canada", true, {"#D52B1E", "#FFFFFF", "#D52B1E"}, MapleLeaf, 0.5f},
    {"czechia", false, {"#FFFFFF", "#D7141A"}, Wedge},
    {"greece", false, {"#2F6FC0"}, CrossAndStripes},
    {"iceland",
     false,
     {"#02529C"},
     [](Model& m) { Cross(m, "#FFFFFF", 2 / 9.f, 0.36f), Cross(m, "#DC1E35", 1 / 9.f, 0.36f); }},
    {"india", false, {"#FF9933", "#FFFFFF", "#138808"}, Wheel},
    {"norway",
     false,
     {"#BA0C2F"},
     [](Model& m) { Cross(m, "#FFFFFF", 1 / 4.f, 0.36f), Cross(m, "#00205B", 1 / 8.f, 0.36f); }},
    {"turkey", false, {"#E30A17"}, CrescentAndStar},
    {"usa", false, {"#C8202F"}, StarsAndStripes},
};

// A piece of cloth in the wind.
engine::Image DrawFlag(const Flag& flag) {
  Model m;
  const auto& [first, second, third] = flag.stripes;
  const Solid cloth = Box({}, {flag.isSquare ? kHalf.y : kHalf.x, kHalf.y, 0.07f}, 0.05f);
  // The point is shifted by sine waves before the flat cloth is asked, which bends the cloth.
  // Bending stretches distances, since the depth changes by up to 0.13 * 3.2 = 0.42 per unit, and
  // the factor of 0.88 shrinks the result to offset that.
  m.Add(first, Enamel, [=](const Vector3& p) {
    return cloth(
               {p.x, p.y - 0.03f * std::sin(p.x * 2.4f), p.z - 0.3f - 0.13f * std::sin(p.x * 3.2f + 0.8f)}) *
           0.88f;
  });
  // The edge runs from -1 at the left or top to 1 at the right or bottom; y points up, hence the
  // minus signs.
  auto Stripe = [&](const char* color, float edge) {  // and all beyond it
    m.Draw(color,
           flag.upright ? Field({edge * kHalf.x + 2, 0}, {2, 2}) : Field({0, -edge * kHalf.y - 2}, {2, 2}));
  };
  // A middle share of 0.5 puts the edges at -0.5 and 0.5, so the stripes are 0.4, 0.8 and 0.4
  // high. The second also paints the third's place, so the third must come after it.
  if (second) Stripe(second, third ? -flag.middle : 0);
  if (third) Stripe(third, flag.middle);
  if (flag.draw) flag.draw(m);
  return Photograph(
      m, {.width = 192, .height = 136, .turn = 8, .pitch = 4, .view = {-1.29f, -0.914f, 2.58f, 1.828f}});
}

// "fox": ["fox", "shield green", "round night family", …] in content/recipes/insignias.json makes fox_1 …
void AddSquads(Recipes& recipes) {
  const Json book = RecipeFile("insignias");
  for (const auto& [name, entry] : book.items())
    for (size_t i = 1; i < entry.size(); ++i) {
      // Entry 0 is the subject, so looks count from 1 and that number is in the file name.
      // Inserting a look renumbers those after it.
      const std::string look = entry[i], file = fmt::format("guild-insignias/{}_{}.png", name, i);
      Insignia insignia{entry[0]};
      // Words are split at spaces. With only two, as in "shield green", the last read fails and
      // the group keeps its initial value.
      std::istringstream(look) >> insignia.base >> insignia.color >> insignia.group;
      Recipe recipe{.name = file,
                    .settings = look,
                    .code = things::kCode,
                    .standsAlone = true,
                    .make = [=](const Made&) {
                      return MadeFiles{{file, engine::EncodePng(DrawInsignia(insignia))}};
                    }};
      recipes.push_back(std::move(recipe));
    }
  recipes.push_back({.name = "worldflags", .standsAlone = true, .make = [](const Made&) {
                       MadeFiles files;
                       for (const Flag& flag : kFlags)
                         files.emplace_back(fmt::format("worldflags/{}.png", flag.country),
                                            engine::EncodePng(DrawFlag(flag)));
                       return files;
                     }});
}

const RecipeBook squads{AddSquads};

}  // namespace
}  // namespace content::pictures
