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

// Stripes from the top or the left, and marks over them.
struct Flag {
  const char* country;
  bool upright;
  std::array<const char*, 3> stripes;
  const char* marks = "";  // see AddMark; each has its colour
  std::array<const char*, 2> colors = {};
};
constexpr Flag kFlags[] = {
    {"argentina", false, {"#74ACDF", "#FFFFFF", "#74ACDF"}, "o", {"#F6B40E"}},
    {"austria", false, {"#C8102E", "#FFFFFF", "#C8102E"}},
    {"belgium", true, {"#2D2926", "#FFCD00", "#C8102E"}},
    {"bangladesh", false, {"#006A4E", "#006A4E", "#006A4E"}, "o", {"#F42A41"}},
    {"bulgaria", false, {"#FFFFFF", "#00966E", "#D62612"}},
    {"denmark", false, {"#C8102E", "#C8102E", "#C8102E"}, "n", {"#FFFFFF"}},
    {"england", false, {"#FFFFFF", "#FFFFFF", "#FFFFFF"}, "+", {"#CE1124"}},
    {"estonia", false, {"#0072CE", "#2D2926", "#FFFFFF"}},
    {"finland", false, {"#FFFFFF", "#FFFFFF", "#FFFFFF"}, "n", {"#003580"}},
    {"france", true, {"#0055A4", "#FFFFFF", "#EF4135"}},
    {"germany", false, {"#2D2926", "#DD0000", "#FFCE00"}},
    {"hungary", false, {"#CE2939", "#FFFFFF", "#477050"}},
    {"indonesia", false, {"#CE1126", "#CE1126", "#FFFFFF"}},
    {"ireland", true, {"#169B62", "#FFFFFF", "#FF883E"}},
    {"italy", true, {"#009246", "#FFFFFF", "#CE2B37"}},
    {"japan", false, {"#FFFFFF", "#FFFFFF", "#FFFFFF"}, "o", {"#BC002D"}},
    {"lithuania", false, {"#FDB913", "#006A44", "#C1272D"}},
    {"netherlands", false, {"#AE1C28", "#FFFFFF", "#21468B"}},
    {"nigeria", true, {"#008751", "#FFFFFF", "#008751"}},
    {"peru", true, {"#D91023", "#FFFFFF", "#D91023"}},
    {"poland", false, {"#FFFFFF", "#FFFFFF", "#DC143C"}},
    {"romania", true, {"#002B7F", "#FCD116", "#CE1126"}},
    {"sweden", false, {"#006AA7", "#006AA7", "#006AA7"}, "n", {"#FECC02"}},
    {"switzerland", false, {"#DA291C", "#DA291C", "#DA291C"}, "+", {"#FFFFFF"}},
    {"ukraine", false, {"#0057B7", "#0057B7", "#FFD700"}},
    {"spain", false, {"#AA151B", "#F1BF00", "#AA151B"}},
    {"brazil", false, {"#009C3B", "#009C3B", "#009C3B"}, "do", {"#FFDF00", "#2B3F8C"}},
    {"canada", true, {"#D52B1E", "#FFFFFF", "#D52B1E"}, "m", {"#D52B1E"}},
    {"czechia", false, {"#FFFFFF", "#D7141A", "#D7141A"}, ">", {"#11457E"}},
    {"greece", false, {"#FFFFFF", "#FFFFFF", "#FFFFFF"}, "sq", {"#2F6FC0", "#2F6FC0"}},
    {"iceland", false, {"#02529C", "#02529C", "#02529C"}, "nN", {"#FFFFFF", "#DC1E35"}},
    {"india", false, {"#FF9933", "#FFFFFF", "#138808"}, "w", {"#1A3A8A"}},
    {"norway", false, {"#BA0C2F", "#BA0C2F", "#BA0C2F"}, "nN", {"#FFFFFF", "#00205B"}},
    {"turkey", false, {"#E30A17", "#E30A17", "#E30A17"}, "c", {"#FFFFFF"}},
    {"usa", false, {"#FFFFFF", "#FFFFFF", "#FFFFFF"}, "s*", {"#C8202F", "#2B3F75"}},
};

constexpr Vector2 kHalf{1.2f, 0.8f};  // of a flag

void AddMark(Model& m, char mark, const char* color) {
  const Vector2 corner{-0.66f, 0.36f};  // the middle of the field at the upper left
  switch (mark) {
    case 'o':
      return m.Draw(color, Circle({}, 0.4f));
    case 'd':
      return m.Draw(color, Outline({{-1, 0}, {0, 0.64f}, {1, 0}, {0, -0.64f}}));
    case '+':
      return m.Draw(color, Join(Field({}, {0.16f, 0.6f}), Field({}, {0.6f, 0.16f})));
    case 'n':  // a northern cross, and a narrow one
    case 'N': {
      const float half = mark == 'n' ? 0.17f : 0.08f;
      return m.Draw(color, Join(Field({-0.36f, 0}, {half, 2}), Field({}, {2, half})));
    }
    case '>':
      return m.Draw(color, Outline({{-1.3f, 0.87f}, {0, 0}, {-1.3f, -0.87f}}));
    case 'c':
      m.Draw(color, Cut(Circle({-0.24f, 0}, 0.42f), Circle({-0.12f, 0}, 0.34f)));
      return m.Draw(color, Moved(Star(5, 0.2f, 0.09f), {0.36f, 0, 0}));
    case 's':
      for (int i = -2; i <= 2; ++i) m.Draw(color, Field({0, 0.32f * float(i)}, {2, 0.08f}));
      return;
    case '*':
      m.Draw(color, Field(corner, {0.56f, 0.45f}));
      for (int i = 0; i < 5; ++i)
        m.Draw("#FFFFFF", Moved(Star(5, 0.13f, 0.06f),
                                {corner.x + 0.18f * float(i - 2), corner.y + (i % 2 ? 0.18f : -0.16f), 0}));
      return;
    case 'q':
      m.Draw(color, Field(corner, {0.56f, 0.45f}));
      return m.Draw("#FFFFFF",
                    Moved(Join(Field({}, {0.09f, 0.45f}), Field({}, {0.56f, 0.09f})), {corner, 0}));
    case 'w':
      return m.Draw(color, Cut(Circle({}, 0.22f), Circle({}, 0.15f)));
    case 'm': {
      const Solid leaf = Outline({{0, 0.5f},
                                  {0.1f, 0.3f},
                                  {0.2f, 0.34f},
                                  {0.16f, 0.06f},
                                  {0.3f, 0.2f},
                                  {0.5f, 0.14f},
                                  {0.42f, -0.02f},
                                  {0.2f, -0.24f},
                                  {0.06f, -0.22f},
                                  {0.05f, -0.46f},
                                  {0, -0.46f}});
      return m.Draw(color, Mirrored(leaf));
    }
  }
}

// A piece of cloth in the wind. Two equal neighbours are one stripe of half the flag.
engine::Image DrawFlag(const Flag& flag) {
  Model m;
  const Solid cloth = Box({}, {kHalf, 0.07f}, 0.05f);
  m.Add(flag.stripes[0], Enamel, [=](const Vector3& p) {
    return cloth(
               {p.x, p.y - 0.03f * std::sin(p.x * 2.4f), p.z - 0.3f - 0.13f * std::sin(p.x * 3.2f + 0.8f)}) *
           0.88f;
  });
  const std::string_view second = flag.stripes[1];
  const bool halves = (second == flag.stripes[0]) != (second == flag.stripes[2]);
  auto Stripe = [&](const char* color, float edge) {  // and all beyond it
    m.Draw(color,
           flag.upright ? Field({edge * kHalf.x + 2, 0}, {2, 2}) : Field({0, -edge * kHalf.y - 2}, {2, 2}));
  };
  if (!halves) Stripe(flag.stripes[1], -1 / 3.f);
  Stripe(flag.stripes[2], halves ? 0 : 1 / 3.f);
  for (size_t i = 0; flag.marks[i]; ++i) AddMark(m, flag.marks[i], flag.colors[i]);
  return Photograph(
      m, {.width = 192, .height = 136, .turn = 8, .pitch = 4, .view = {-1.29f, -0.914f, 2.58f, 1.828f}});
}

// "fox": ["fox", "shield green", "round night family", …] in content/recipes/insignias.json makes fox_1 …
void AddSquads(Recipes& recipes) {
  const Json book = RecipeFile("insignias");
  for (const auto& [name, entry] : book.items())
    for (size_t i = 1; i < entry.size(); ++i) {
      const std::string look = entry[i], file = fmt::format("guild-insignias/{}_{}.png", name, i);
      Insignia insignia{entry[0]};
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
