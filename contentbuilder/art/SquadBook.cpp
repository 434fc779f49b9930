// What squads carry: insignias and flags.
#include <fmt/format.h>

#include <array>
#include <cmath>

#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/Svg.h"
#include "contentbuilder/art/Things.h"
#include "contentbuilder/art/things/Common.h"

namespace content {
namespace {

// The name goes into the file name, the thing is the key by which DrawInsignia looks up the model.
// Changing the first renames pictures, changing the second alters what they show.
struct Emblem {
  const char *name, *thing;
};
constexpr std::array<Emblem, 8> kEmblems = {{{"hammers", "tools"},
                                             {"roller", "roller"},
                                             {"keys", "key"},
                                             {"saw", "saw"},
                                             {"lotus", "lotus"},
                                             {"lighthouse", "lighthouse"},
                                             {"lantern", "paperlantern"},
                                             {"cup", "trophy"}}};

// A thing stands out from a shield, all of it in the same cream.
engine::Image DrawInsignia(const std::string& thing, int look) {
  // Each row has the plate's colour and then that of the mark drawn on it. A look picks the same
  // index here and in the marks below, so a fifth look needs an entry in both.
  constexpr std::array<std::array<const char*, 2>, 4> colors = {
      {{kTeal, "#178A80"}, {kCoral, "#DD5446"}, {"#F5B83D", "#D9951F"}, {kPurple, "#7C4FB8"}}};
  const std::array<Solid, 4> marks = {Field({}, {0.17f, 2}), Field({0, 0.1f}, {2, 0.2f}),
                                      Turned(Field({}, {0.16f, 2}), {0, 0, 40}),
                                      Turned(Field({}, {0.16f, 2}), {0, 0, -40})};
  std::vector<Vector2> edge{{0.84f, 0.74f}, {0, 1}, {-0.84f, 0.74f}};
  // Half an ellipse for the lower edge: 20 steps of 0.157 make about 3.14, so x runs from -0.84 to
  // 0.84 while y sinks to -1.08 at the tenth step and comes back to nearly 0. The outline starts
  // at the right shoulder and goes round by way of the left one.
  for (int i = 0; i <= 20; ++i)
    edge.push_back({-0.84f * std::cos(float(i) * 0.157f), -1.08f * std::sin(float(i) * 0.157f)});
  const Solid shield = Outline(std::move(edge));

  Model m;
  // The shield grown by 0.1 looks out from behind the coloured one as a rim.
  m.Add(kPaper, Enamel, Plate(Grown(shield, 0.1f), 0.14f, 0.08f));
  m.Add(colors[size_t(look)][0], Enamel, Plate(shield, 0.2f, 0.06f));
  m.Draw(colors[size_t(look)][1], marks[size_t(look)]);
  // Built apart from the shield, so that its solids can be taken one by one and their own colours
  // dropped for the cream.
  Model emblem;
  Pose pose;
  Things::All().at(thing).make(emblem, pose);
  // The thing's own lean is turned back, so it stands straight. Depth shrinks to 0.3 but height
  // and width to 0.56, which flattens it into a relief. The shift comes last, so its distances are
  // not scaled.
  for (const Model::Part& part : emblem.parts)
    m.Add(kPaper, Enamel,
          Moved(Scaled(Turned(part.solid, {0, 0, -pose.lean}), {0.56f, 0.56f, 0.3f}), {0, 0.02f, 0.3f}));
  return Photograph(m, {.width = 192, .height = 192, .turn = 16, .pitch = 8});
}

// Stripes from the top or the left; a cross or a disc over them.
struct Flag {
  const char* country;
  // Upright stripes stand side by side from the left; the others lie below one another from the
  // top.
  bool upright;
  std::array<const char*, 3> stripes;
  char mark = ' ';  // '+' a cross, 'n' a northern one, 'o' a disc
  const char* color = "";
};
constexpr std::array<Flag, 26> kFlags = {{
    {"argentina", false, {"#74ACDF", "#FFFFFF", "#74ACDF"}, 'o', "#F6B40E"},
    {"austria", false, {"#C8102E", "#FFFFFF", "#C8102E"}},
    {"belgium", true, {"#2D2926", "#FFCD00", "#C8102E"}},
    {"bangladesh", false, {"#006A4E", "#006A4E", "#006A4E"}, 'o', "#F42A41"},
    {"bulgaria", false, {"#FFFFFF", "#00966E", "#D62612"}},
    {"denmark", false, {"#C8102E", "#C8102E", "#C8102E"}, 'n', "#FFFFFF"},
    {"england", false, {"#FFFFFF", "#FFFFFF", "#FFFFFF"}, '+', "#CE1124"},
    {"estonia", false, {"#0072CE", "#2D2926", "#FFFFFF"}},
    {"finland", false, {"#FFFFFF", "#FFFFFF", "#FFFFFF"}, 'n', "#003580"},
    {"france", true, {"#0055A4", "#FFFFFF", "#EF4135"}},
    {"germany", false, {"#2D2926", "#DD0000", "#FFCE00"}},
    {"hungary", false, {"#CE2939", "#FFFFFF", "#477050"}},
    {"indonesia", false, {"#CE1126", "#CE1126", "#FFFFFF"}},
    {"ireland", true, {"#169B62", "#FFFFFF", "#FF883E"}},
    {"italy", true, {"#009246", "#FFFFFF", "#CE2B37"}},
    {"japan", false, {"#FFFFFF", "#FFFFFF", "#FFFFFF"}, 'o', "#BC002D"},
    {"lithuania", false, {"#FDB913", "#006A44", "#C1272D"}},
    {"netherlands", false, {"#AE1C28", "#FFFFFF", "#21468B"}},
    {"nigeria", true, {"#008751", "#FFFFFF", "#008751"}},
    {"peru", true, {"#D91023", "#FFFFFF", "#D91023"}},
    {"poland", false, {"#FFFFFF", "#FFFFFF", "#DC143C"}},
    {"romania", true, {"#002B7F", "#FCD116", "#CE1126"}},
    {"sweden", false, {"#006AA7", "#006AA7", "#006AA7"}, 'n', "#FECC02"},
    {"switzerland", false, {"#DA291C", "#DA291C", "#DA291C"}, '+', "#FFFFFF"},
    {"ukraine", false, {"#0057B7", "#0057B7", "#FFD700"}},
    {"spain", false, {"#AA151B", "#F1BF00", "#AA151B"}},
}};

// Two equal neighbours are one stripe of half the flag.
std::string DrawFlag(const Flag& flag) {
  constexpr float width = 180, height = 120;
  // Only the first two may be the equal pair. Poland's white, white, red gives halves, while three
  // equal colours, as for Japan, stay thirds that look like one field. The string_view compares
  // the text; bare pointers would compare addresses.
  bool halves = std::string_view(flag.stripes[0]) == flag.stripes[1] &&
                std::string_view(flag.stripes[1]) != flag.stripes[2];
  std::string parts;
  for (size_t i = 0; i < 3; ++i) {
    // With halves the first two stripes fall on the same place, from 0 to 0.5, and the third
    // starts at 0.5. Otherwise they start at 0, a third and two thirds.
    float from = halves ? (i == 2 ? 0.5f : 0) : float(i) / 3, size = halves ? 0.5f : 1.f / 3;
    // One unit longer than its share, so no seam shows between neighbours: level thirds start at
    // 0, 40 and 80 but are 41 high. The next stripe covers the surplus, and the clip path cuts off
    // the last one's.
    parts += flag.upright ? fmt::format(R"(<rect x="{}" width="{}" height="{}" fill="{}"/>)", from * width,
                                        size * width + 1, height, flag.stripes[i])
                          : fmt::format(R"(<rect y="{}" width="{}" height="{}" fill="{}"/>)", from * height,
                                        width, size * height + 1, flag.stripes[i]);
  }
  if (flag.mark == 'o')
    parts += fmt::format(R"(<circle cx="90" cy="60" r="{}" fill="{}"/>)", halves ? 14 : 34, flag.color);
  if (flag.mark == '+')
    parts += fmt::format(R"(<path d="M90 14 V106 M44 60 H136" stroke="{}" stroke-width="24"/>)", flag.color);
  // The upright bar stands at 64 instead of the middle, 90, and both bars reach the edges, where
  // the plain cross stops short of them.
  if (flag.mark == 'n')
    parts += fmt::format(R"(<path d="M64 0 V120 M0 60 H180" stroke="{}" stroke-width="22"/>)", flag.color);
  // The view is 192 by 132, the size asked of DrawSvg, so a unit is a pixel and 6 are left free
  // around the flag. The border comes after the clipped group; inside it, the outer half of its
  // stroke would be lost.
  return fmt::format(
      R"-(<svg xmlns="http://www.w3.org/2000/svg" viewBox="-6 -6 192 132"><clipPath id="c"><rect width="180" height="120" rx="14"/></clipPath><g clip-path="url(#c)">{}</g>)-"
      R"(<rect width="180" height="120" rx="14" fill="none" stroke="#4A3728" stroke-opacity="0.35" stroke-width="4"/></svg>)",
      parts);
}

void AddSquads(const Lists&, Recipes& recipes) {
  for (const Emblem& emblem : kEmblems)
    for (int look = 0; look < 4; ++look) {
      std::string file = fmt::format("guild-insignias/{}_{}.png", emblem.name, look + 1);
      // One recipe for each picture, 32 in all. The function keeps copies of file, look and thing,
      // as the loop's own are gone when it runs.
      recipes.push_back({.name = file,
                         .version = "insignia 3",
                         .sources = ThingSources({emblem.thing}),
                         .make = [=, thing = emblem.thing](const Made&) {
                           return MadeFiles{{file, engine::EncodePng(DrawInsignia(thing, look))}};
                         }});
    }
  // All flags come from a single recipe, so touching one means drawing the whole table again.
  recipes.push_back({.name = "worldflags", .version = "flag 1", .make = [](const Made&) {
                       MadeFiles files;
                       for (const Flag& flag : kFlags)
                         files.emplace_back(fmt::format("worldflags/{}.png", flag.country),
                                            engine::EncodePng(DrawSvg(DrawFlag(flag), 192, 132)));
                       return files;
                     }});
}

// AddSquads is hidden in this unnamed namespace, so handing it to this object is what lets the
// rest of the program reach it.
const RecipeBook squads{AddSquads};

}  // namespace
}  // namespace content
