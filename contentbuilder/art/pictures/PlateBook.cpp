// Pictures for offers, news and prizes: things on a bright plate.
#include <fmt/format.h>

#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/paint/Svg.h"
#include "contentbuilder/art/shapes/Sources.h"
#include "contentbuilder/art/things/Icons.h"
#include "contentbuilder/art/things/Things.h"

namespace content::pictures {
namespace {

// Makes each entry of the plates file, a list with a colour first and the names of its things
// after it, into a recipe for one PNG. DrawPlate writes the things as SVG elements, then sets them
// into plate.svg, or into a bare square if the colour is empty. It needs at least one thing, and
// at most three when there is a colour.
std::string PictureFile(const char* name) {
  return ReadFile(RecipeFolder() / "pictures" / name);
}

// The first thing stands in front on a plate. Without one, the second lies before it.
engine::Image DrawPlate(const std::string& color, const std::vector<std::string>& things) {
  std::string icons;
  if (color.empty()) {
    icons = things::ThingElement(things[0], 4, 4, 232);
    if (things.size() > 1) icons += things::ThingElement(things[1], 126, 124, 128);
    return DrawSvg(
        fmt::format(R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256">{}</svg>)", icons), 256,
        256);
  }
  struct Place {
    float middle, ground, size;
  };
  static constexpr Place kPlaces[][3] = {{{256, 304, 280}},
                                         {{186, 304, 252}, {370, 288, 186}},
                                         {{256, 308, 232}, {420, 290, 176}, {92, 290, 176}}};
  // Runs backwards because SVG paints later elements over earlier ones, so the first thing comes
  // out in front. The test looks at i before it is lowered, which ends the loop at 0 although i is
  // unsigned.
  for (size_t i = things.size(); i-- > 0;) {
    const Place& place = kPlaces[things.size() - 1][i];
    // The dash in the delimiter is needed: the text has a bracket and a quote after #shade, which
    // would end a plain raw string.
    icons += fmt::format(R"-(<ellipse cx="{}" cy="{}" rx="{}" ry="{}" fill="url(#shade)"/>)-", place.middle,
                         place.ground - place.size * 0.07f, place.size * 0.5f, place.size * 0.09f);
    // For the front one of two, middle 186, ground 304 and size 252 give a left edge of 60 and a
    // top of 52.
    icons +=
        things::ThingElement(things[i], place.middle - place.size / 2, place.ground - place.size, place.size);
  }
  return DrawSvg(FillIn(PictureFile("plate.svg"), {{"color", color}, {"icons", icons}}), 512, 320);
}

void AddPlates(Recipes& recipes) {
  const Json book = RecipeFile("plates");
  const std::filesystem::path plate = RecipeFolder() / "pictures/plate.svg";
  for (const auto& [bundle, plates] : book.items()) {
    for (const auto& [name, entry] : plates.items()) {
      const std::string color = entry.at(0);
      const std::vector<std::string> things(entry.begin() + 1, entry.end());
      std::string file = bundle + "/" + name + ".png";
      Recipe recipe{.name = file,
                    .settings = entry.dump(),
                    .code = things::kCode,
                    .standsAlone = true,
                    .make = [=](const Made&) {
                      return MadeFiles{{file, engine::EncodePng(DrawPlate(color, things))}};
                    }};
      recipe.sources.push_back(plate);
      recipes.push_back(std::move(recipe));
    }
  }
}

const RecipeBook plates{AddPlates};

}  // namespace
}  // namespace content::pictures
