// Pictures for offers, news and prizes: icons on a bright plate, views of cities, gift boxes.
#include <fmt/format.h>

#include <array>

#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/Icons.h"
#include "contentbuilder/art/Sources.h"
#include "contentbuilder/art/Svg.h"

namespace content {
namespace {

// Read anew on each call, so a recipe sees the picture as it is when the recipe runs.
std::string PictureFile(const char* name) {
  return ReadFile(RecipeFolder() / "pictures" / name);
}

// The first word is the plate's colour; without one the icons stand alone in a square.
engine::Image DrawPlate(const std::vector<std::string>& words) {
  std::string icons;
  // There has to be a first word, even an empty one: without any, the subtraction would wrap
  // around to a huge count.
  size_t count = words.size() - 1;
  bool plate = !words[0].empty();
  // Backwards, because SVG paints later elements over earlier ones: the first icon comes last and
  // lies in front of the others.
  for (size_t i = count; i-- > 0;) {
    float size = plate ? (i == 0 ? 190.f : 130.f) : (i == 0 ? 232.f : 128.f);
    // A single icon on a plate is centred: 256 - 190 / 2 = 161. With more of them the first moves
    // 52 to the left, the second goes to its right and any further one to its left.
    float x = plate ? 256 - size / 2 +
                          (count == 1 ? 0
                           : i == 0   ? -52.f
                           : i == 1   ? 108.f
                                      : -168.f)
              : i == 0 ? 4.f
              : i == 1 ? 126.f
                       : 0;
    // On a plate all icons stand on the line at 262, so a size of 190 starts at 72 and one of 130
    // at 132.
    float y = plate ? 262 - size : i == 0 ? 4.f : 124.f;
    icons += Icons().Element(words[i + 1], x, y, size);
  }
  if (plate)
    return DrawSvg(FillIn(PictureFile("plate.svg"), {{"color", words[0]}, {"icons", icons}}), 512, 320);
  return DrawSvg(
      fmt::format(R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256">{}</svg>)", icons), 256,
      256);
}

void AddPlates(const Lists&, Recipes& recipes) {
  const Json book = RecipeFile("plates");
  for (const auto& [bundle, plates] : book.items()) {
    for (const auto& [name, words] : plates.items()) {
      std::string file = bundle + "/" + name + ".png";
      // The words are also the settings, so the recipe tells of any change to them. Its function
      // keeps copies of the file name and the words, since the book is gone once AddPlates
      // returns.
      recipes.push_back({.name = file,
                         .version = "plate 1",
                         .settings = words.dump(),
                         .sources = IconSources({RecipeFolder() / "pictures/plate.svg"}),
                         .make = [file, words = words.get<std::vector<std::string>>()](const Made&) {
                           return MadeFiles{{file, engine::EncodePng(DrawPlate(words))}};
                         }});
    }
  }
}

struct Box {
  // These fill the places of the same names in the drawing of the crate.
  const char *light, *color, *dark, *ribbon;
};
constexpr std::array<Box, 5> kBoxes = {{{"#FFD15F", "#F5B83D", "#C98A1C", "#F2786B"},
                                        {"#DCE3E7", "#C3CDD3", "#97A4AC", "#559FCB"},
                                        {"#E0A070", "#C9825A", "#9C5E3C", "#FFF8EC"},
                                        {"#43C3B6", "#2BA59A", "#1D7C74", "#FFF8EC"},
                                        {"#B9A0D6", "#9C7BB5", "#755A8C", "#FFE08A"}}};

void AddBoxes(const Lists&, Recipes& recipes) {
  // One recipe for all ten pictures, as they come from the same drawing.
  recipes.push_back({.name = "images-common/boxes",
                     .version = "box 1",
                     .sources = {RecipeFolder() / "pictures/crate.svg"},
                     .make = [](const Made&) {
                       MadeFiles files;
                       for (size_t tier = 0; tier < kBoxes.size(); ++tier) {
                         const Box& box = kBoxes[tier];
                         // Both halves come from one drawing: the two marks, always opposite, tell
                         // which of them is to be seen. The files count tiers from 1, so the first
                         // box gives tier1_base and tier1_lid.
                         for (bool lid : {false, true}) {
                           std::string text = FillIn(PictureFile("crate.svg"), {{"light", box.light},
                                                                                {"color", box.color},
                                                                                {"dark", box.dark},
                                                                                {"ribbon", box.ribbon},
                                                                                {"base", lid ? "0" : "1"},
                                                                                {"lid", lid ? "1" : "0"}});
                           files.emplace_back(
                               fmt::format("images-common/tier{}_{}.png", tier + 1, lid ? "lid" : "base"),
                               engine::EncodePng(DrawSvg(text, 256, 256)));
                         }
                       }
                       return files;
                     }});
}

// Nothing else here calls AddPlates; it is handed over through this object, which is built when
// the program starts.
const RecipeBook plates{AddPlates};
const RecipeBook boxes{AddBoxes};

}  // namespace
}  // namespace content
