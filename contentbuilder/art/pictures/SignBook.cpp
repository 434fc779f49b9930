// The sign on which buyers lift their price. Its corners keep their size, what is between them is stretched.
#include "contentbuilder/Files.h"
#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/clay/Common.h"
#include "contentbuilder/art/things/Things.h"

namespace content::pictures {

using namespace clay;

namespace {

// Models a plate with a smaller, lighter one on it, photographs it from straight ahead and encodes
// the picture. One recipe returns the PNG together with a JSON file of its borders, so both come
// from the same run.
engine::Image DrawSign() {
  constexpr Vector2 half{1.5f, 0.8f}, inside{1.36f, 0.66f};
  Model m;
  m.Add("#E0A45E", Enamel, Plate(Field({}, half, 0.24f), 0.1f, 0.07f));
  m.Add("#FFFBF2", Enamel, Plate(Field({}, inside, 0.13f), 0.02f, 0.02f, 0.09f));
  return Photograph(m, {.width = 496,
                        .height = 272,
                        .turn = 0,
                        .pitch = 0,
                        .view = {-1.55f, -0.85f, 3.1f, 1.7f},
                        .light = {.sun = {0.82f, 0.78f, 0.68f}, .sky = {0.6f, 0.6f, 0.6f}}});
}

void AddSign(Recipes& recipes) {
  recipes.push_back({.name = "sign", .code = things::kCode, .make = [](const Made&) {
                       // At 160 pixels to a unit (496 / 3.1), a border of 64 is 0.4 units: 0.05 of
                       // margin, then 0.35 of sign, well past its 0.14 wide rim. If view or size
                       // change, the borders must follow.
                       const std::string file = "resources/ui/sprites/ui/sign";
                       return MadeFiles{{file + ".png", engine::EncodePng(DrawSign())},
                                        {file + ".sprite", Json{{"borders", {64, 64, 64, 64}}}.dump()}};
                     }});
}

const RecipeBook sign{AddSign};

}  // namespace
}  // namespace content::pictures
